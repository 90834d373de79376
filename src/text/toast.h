#pragma once
// Short messages. A toast is a black band with one line of text that slides in across the whole
// screen and out again; several show one after the other. A tooltip is a line in a bottom corner
// for two seconds.

#include <string>
#include <string_view>

#include "engine/instance.h"

// `lower` moves its band down from where it otherwise is, a quarter down the screen.
void NewMessage(std::string_view text, bool outlivesRoom = false, double lower = 0);

class oTooltipMiddle : public Instance {
public:
    std::string textToShow;  // empty: tells how many toasts wait
    double currentX = 0;     // width of the band; the text rides on its edge
    double startX = 0;       // the width towards which it closes
    double yAdd = 0;
    int dir = 1;             // 1 opening, 0 closing
    bool activated = false;  // moves and shows in this frame

    void onBeginUpdate() override;
    void onUpdate() override;
    void onDrawScreenLast() override;
    void fields(Fields& f) override;
};

class oTooltip : public Instance {
public:
    std::string textToShow;
    int player = 0;  // 0 left corner, 1 right corner

    void onCreate() override;
    void onDrawScreen() override;
    void fields(Fields& f) override;

private:
    Timer vanish{this, &oTooltip::destroy};
};
