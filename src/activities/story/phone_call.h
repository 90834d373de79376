#pragma once
// A call to the player's flat. It rings until he answers; the caller talks and hangs up, he hangs
// up too, and then it is quiet.

#include "activities/story/reward.h"
#include "activities/story/scene.h"

class pPhoneCall : public CUTSCENE, public Reward {
public:
    enum Step { ringing = -1, answered, listening, hungUp, quiet, afterwards, over };

    static constexpr int startTimerInit = 60;
    int startTimer = startTimerInit;  // frames for which it rings at least
    bool dialTone = false;            // the caller has gone

    void onCreate() override;
    void onUpdate() override;
    void onDraw() override;
    void onDrawScreen() override;
    void onCleanUp() override;
    void fields(Fields& f) override;

protected:
    enum class Hour { evening, sunset, rainyNight, morning, beforeDawn };  // the flat's frames

    explicit pPhoneCall(Hour hour, const Theme& theme = {}) : CUTSCENE(theme), hour(hour) {}

    static const Speaker caller;
    virtual void talk() = 0;  // it may grant a reward, which is counted when all is quiet
    virtual void callerHangsUp() {}

private:
    void listen();

    Hour hour;
};
