#pragma once
// All that a bout knows about itself, in groups. The match controller is made of them, and so are
// its members everywhere: `control->towelThrown`. Referee, judges, commentary, tapes and displays
// read it, and write the members that concern them; each group says who. What the boxers read and
// write, too, stands in fight/control.h.

#include <string>
#include <vector>

#include "engine/instance.h"
#include "engine/sound.h"
#include "fight/match_types.h"
#include "input/key_state.h"

class Fields;
class oCameraFollowIcon;
class oCornerMiniGame;
class oRoundPoints;
class oSequence;
class pRef;

// Who else is at the ring, and what the controller notes for itself.
struct Ringside {
    Ref<pRef> ref;  // none in the control tutorial
    Ref<oRoundPoints> scoreSystem;
    Ref<oCameraFollowIcon> cameraIcon;
    double distanceToOpponent = 0;
    int roundReached = 1;
    double fatigueIncrement = 0;
    std::array<bool, 4> beltsAtFightStart = {};  // the player's
    PerSide<KeyState> keys;                      // both players', read once a frame

    void fields(Fields& f);
};

// What is shown before the first bell (flow/opening.cpp), and the Start that skips each part.
struct Opening {
    int commercial = -1;  // 0 to 3; -1 none, or over
    bool commercialStart = false;
    int controllerTimer = 10, controllerTimerInit = 10;  // frames until Start skips it
    bool whiteNoise = false;                             // static after the commercial
    int whiteNoiseTimer = 6, whiteNoiseTimerInit = 6;
    IntroState introState = IntroState::over;
    bool introStarted = false, announcerStarted = false;
    int introTimer = 6, introTimerInit = 6;
    int annoTimer = 6, annoTimerInit = 6;
    int intVid = 11;       // the host's sequence
    bool taleTape = true;  // the tale of the tape is over
    int taleTapeTimer = 6, taleTapeTimerInit = 6;
    double controlDiagramPan = -1;

    void fields(Fields& f);
};

// What follows the result, in the halls that are on the air.
struct Outro {
    OutroState outroState = OutroState::statistics;
    bool outroStarted = false;
    int outroTimer = 6, outroTimerInit = 6;
    int outroVid = 4;  // its sequence
    Ref<oSequence> outro;

    void fields(Fields& f);
};

// The strips along the top and the bottom, and the girl with the round's number.
struct Banner {
    double scrollX = 0;
    double currentX = 0, currentY = 0;
    double roundNumberX = -100;

    void fields(Fields& f);
};

// Whoever stops the bout writes it, the pause menu too.
struct BoutEnd {
    int winner = -1;  // 0 player one, 1 player two, 2 a draw
    Terms terms = Terms::decision;
    StoppageType stoppageType = StoppageType::referee;
    bool towelThrown = false;
    bool endComment = false;
    int exitTimer = 80, exitTimerInit = 80;
    int warFightFrames = 0, warBleedFrames = 0;
    PerSide<bool> bloodRemarked = {};  // the commentary has noticed that cut

    void fields(Fields& f);
};

// The time that is left stands in fight/control.h.
struct RoundClock {
    bool roundOver = false;
    Sound bellSound = nullptr;
    int showRoundNumberTimer = 120, showRoundNumberTimerInit = 120;
    int sparCountdown = -1;
    double roundCardY = 0, targetYcard = 0, maxYCard = 78, initYCard = 0;
    int tick = 0, tick2 = 0;    // blink every 60 and every 30 frames
    double injuryTutPhase = 0;  // what the tutorial points at: head, jaw, body, arms, hands

    void fields(Fields& f);
};

// What the referee makes of clinches and headbutts.
struct FoulCall {
    PerSide<int> headbuttDeductions = {};        // in this round
    int breakTimer = 100, breakTimerInit = 100;  // frames a clinch may last
    bool takePoint = false;                      // a foul is being announced
    bool foulCosts = false;                      // it isn't only a warning
    int takePointTimer = 80, takePointTimerInit = 80;
    std::string warningName;  // who fouled; empty: nobody
    int warningID = 0;

    void fields(Fields& f);
};

// Punches of the whole bout or of one round, for the statistics.
struct CompuTotals {
    PerSide<double> jabs = {}, straights = {}, hooks = {}, uppercuts = {};
    PerSide<double> jabsThrown = {}, straightsThrown = {}, hooksThrown = {}, uppercutsThrown = {};
    PerSide<double> counters = {}, criticals = {}, knockdowns = {};
    PerSide<double> headLanded = {}, headThrown = {}, bodyLanded = {}, bodyThrown = {};

    void fields(Fields& f);
};

struct FightTotals {
    PerSide<double> totalPunchesLanded = {};
    PerSide<double> totalCounterPunchesLanded = {}, totalCriticalPunchesLanded = {};
    PerSide<double> totalKnockdowns = {};  // scored by that side
    PerSide<double> totalJabs = {}, totalStraights = {}, totalHooks = {}, totalUppercuts = {};
    PerSide<double> totalJabsThrown = {}, totalStraightsThrown = {}, totalHooksThrown = {},
                    totalUppercutsThrown = {};
    PerSide<double> totalHeadLanded = {}, totalBodyLanded = {}, totalHeadThrown = {},
                    totalBodyThrown = {};
    std::vector<CompuTotals> compuRoundTotals;  // as they stood after each break

    void fields(Fields& f);
};

struct CountState {
    bool deathCheck = false, willDieOnCanvas = false;
    bool playGetupSound = false;
    bool eightRemarked = false;  // the commentary has noticed the count
    int knockdownIndex = 0;
    Voice knockdownInstance;
    int alphaTick = 8, alphaTickInit = 8;
    double show = 1;

    void fields(Fields& f);
};

// What the cut-man's work asks of the player; told once a bout.
struct CornerGameTutorial {
    bool finished = false;

    void fields(Fields& f);
};

struct CornerState {
    double cornerTimeSeconds = 20, cornerTimeMinutes = 0;
    bool cornerOver = false;
    bool secondsOut = false;
    int cornerState = 0;  // the tab
    double skipCorner = 0;
    int inventoryIndex = 0;
    PerSide<int> inventoryQPIndex = {};
    PerSide<std::vector<int>> inventoryItemsQP = {{{7, 4, 6, 5}, {7, 4, 6, 5}}};  // -1: used
    PerSide<bool> cpuCornerItemsDone = {};
    PerSide<bool> cpuKitPugRolled = {};
    PerSide<int> trainer = {0, 3};
    PerSide<std::string> trainerMessage;
    int cornerGameIndex = 0;  // 0 while the cut-man works, 1 on the corner screen
    Ref<oCornerMiniGame> cornerGame;
    int cornerGameTime = 20, cornerGameTimeInit = 20;
    int cornerGameDelay = 60, cornerGameDelayInit = 60;
    CornerGameTutorial cornerGameTutorial;

    void fields(Fields& f);
};

// Blood over player one's eyes, and bleeding faces.
struct EyeBlood {
    double bloodAlpha = 0;
    int bloodFrame = 0;
    double bloodSecondaryAlpha = 0;
    int bframeTimer = 20, bframeTimerInit = 20;
    int wipePromptTimer = 0;
    double wipePromptBounce = 0;
    int wipePromptBounceTick = 8;
    PerSide<double> bleedingFrame = {}, bleedingFrameLE = {}, bleedingFrameRE = {},
                    bleedingFrameLips = {};
    double bleedSpeed = 0.015;

    void fields(Fields& f);
};

struct PauseGags {
    int pausedAmount = 0;
    int pausedAmountTimer = 400, pausedAmountTimerInit = 400;
    int pausedWarningAmount = 3;
    bool pausedABunchGag = false, pausedIdleGag = false;

    void fields(Fields& f);
};
