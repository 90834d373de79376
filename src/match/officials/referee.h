#pragma once
// The referee. All four behave alike; what they let pass, how fast they count and what they shout
// is their own. Others command him by his `state`, and set his frame to 0 with it.

#include <array>

#include "data/tables.h"
#include "engine/instance.h"
#include "engine/sound.h"

class oControl;
class pBoxer;

namespace RefState {
enum {
    follow = 0,
    opening = 1,
    counting = 2,
    signal = 3,      // box on
    toDowned = 4,    // walks to who is down, and counts
    announcing = 5,  // stands while the names are read
    breaking = 6,
    wavingOff = 7,
    toOne = 8,  // walks to player one to stop the bout
    toTwo = 9,
    warning = 10,
};
}

// What he lets pass. officials/stop_rules.h says how he judges by it.
struct RefereeManner {
    int stoppageThresh = 0;    // punches of a flurry
    int cutCallOffAmount = 0;  // hits on an open cut

    // What he wants to see before he stops a flurry: knockdowns, a worn man, a worn face.
    bool careAboutKnockdowns = false, careAboutStamina = false, careAboutGeneralWear = false;
    bool knockdownsWholeFight = false;  // not only this round's
    int stopKnockdowns = 0;
    double stopWornStamina = 0;
    std::array<int, 2> stopEitherOf = {-1, -1};  // of the three, one of these two will do

    int stopAnyoneFlurry = 0;   // so long a flurry is enough by itself; 0: none is
    bool doctorAnyCut = false;  // sends for the doctor at once
    double countSpd = 1;
};

struct RefereePictures {
    Sprite spriteBreak, spriteCount, spriteIdle, spriteMove, spriteOneHand, spriteWaveOff;
};

class pRef : public Instance, public RefereeManner, public RefereePictures {
public:
    int state = RefState::opening;
    double hspd = 0, vspd = 0;
    double moveSpd = 0.8;
    int facing = 1;
    double startDepth = 0;  // behind both boxers
    double shade = 0;       // up to 1 while he stands in front of the fight

    int refCount = 0, refCountInit = 0, refCountMax = 10;
    int refLastFrame = -1;
    int breakItIpIndex = 0, deductionIndex = 0, warningIndex = 0;  // the next line to call
    int fightIntroIndex = 0;

    void onCreate() override { become(Referee::pRef); }
    void onUpdate() override;
    void onDraw() override;
    void fields(Fields& f) override;

    // Each calls the next of his lines, at the fight's volume.
    void callCount();
    void callWarning();
    void callDeduction();
    void callBreakItUp();
    void callBackToCorner();
    void callSecondsOut();
    Voice callFightIntro();  // the rules, before the first bell

protected:
    void become(Referee who);

private:
    void standBetween(const oControl& control);
    bool hides(const pBoxer& boxer) const;
    void walkTo(double x, double y);
    void goToDowned(const oControl& control);
    void stopBout(oControl& control, int loser);

    int who = 0;
    Sound ten = nullptr;
};

class pRef2 : public pRef {
public:
    void onCreate() override { become(Referee::pRef2); }
};
class pRef3 : public pRef {
public:
    void onCreate() override { become(Referee::pRef3); }
};
class pRef4 : public pRef {
public:
    void onCreate() override { become(Referee::pRef4); }
};

pRef& createReferee(Referee who, double x, double y);
