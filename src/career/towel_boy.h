#pragma once
// The towel boy and his one tip. Tips are raised through career/towel_boy_gate.h. One that was sent
// away lives on, so that the player can call it back in the hub.

#include <string>

#include "career/hub/state.h"
#include "engine/draw.h"
#include "engine/instance.h"

class oTowelBoy : public Instance {
public:
    static constexpr int queueDelay = 480;

    std::string textToShow;  // its buttons are looked up as it is drawn
    std::string introduction;
    double currentX = 0, currentY = 0;  // where he stands
    bool showTowelBoy = true;
    bool fade = false;      // only the game sends it away, and then for good
    int dir = 1;            // 1 shown, -1 sent away
    bool activated = true;  // false: out of sight for a while

    bool delay = false;  // nothing shows until the queued text does
    int delayTimer = queueDelay;
    std::string textToQueue;
    bool showStatusToQueue = true;

    HubState currentPage = HubState::none;  // the hub's screen to which the tip belongs
    int dismissalTimer = 30;                // frames at full size before it can be sent away
    double alpha = 1;
    double boxWidthCurrent = 200, boxHeightCurrent = 8;
    double towelBoyX = -16;  // he slides in

    bool isSeen() const;
    double top() const;  // of his bubble at full size

    void onCreate() override;
    void onUpdate() override;
    void onEndUpdate() override;
    void onDrawScreenLast() override;
    void fields(Fields& f) override;

private:
    bool followPage(HubState page);
    void dropQueue();
    bool isOpen() const;
    void greet();

    std::string words;  // greeting and tip, as they are drawn
    Size box;           // at full size
    Timer greeting{this, &oTowelBoy::greet};
};

bool TowelBoyCanReopen();
