// Back to the marks after the action was stopped, and the minute between two rounds.

#include <algorithm>

#include "activities/sparring_gate.h"
#include "ai/hooks.h"
#include "data/career/body.h"
#include "data/career/economy.h"
#include "data/career/record.h"
#include "data/halls.h"
#include "data/ring.h"
#include "data/sounds/commentary.h"
#include "data/sounds/interface.h"
#include "data/sounds/music.h"
#include "data/tables.h"
#include "engine/num.h"
#include "engine/random.h"
#include "engine/world.h"
#include "fight/boxer.h"
#include "match/broadcast/commentary.h"
#include "match/cutman/cutman_game.h"
#include "match/flow/corner_kits.h"
#include "match/flow/flow.h"
#include "match/officials/judges.h"
#include "match/officials/punch_stats.h"
#include "match/officials/referee.h"
#include "match/tapes/reel.h"
#include "shell/session.h"
#include "shell/settings.h"

// ---- Back to the marks ----

static void boxOn(oControl& control) {
    // Sets match, referee and both boxers together, so that the bout resumes for all in the same
    // call.
    control.state = MatchState::fighting;
    refereeTo(control, RefState::signal);
    for (int side : {0, 1}) control.boxerOf(side).state = BoxerState::free;
}

void backToMarks(oControl& control) {
    if (FightStoppageUnderway()) return;
    const bool held = ReplayHoldsFight();
    bool there = true;
    for (int side : {0, 1}) {
        pBoxer& boxer = control.boxerOf(side);
        // During a replay the goal is the boxer's own place, so he stands still. With &= both
        // boxers walk on every call, even if the first has not arrived.
        there &= walkTo(boxer, held ? boxer.x : ring::startX[side]);
    }
    // A held boxer may count as arrived, so the replay is tested as well.
    if (!there || held) return;
    if (control.takePoint) {
        // The wait for a lost point begins when both stand on their marks. Afterwards the timer is
        // refilled for the next warning, and the bout goes on in the same call.
        if (--control.takePointTimer > 0) return;
        control.takePoint = false;
        control.takePointTimer = control.takePointTimerInit;
        control.warningName.clear();
    }
    boxOn(control);
}

// ---- To the corners ----

// The commentators' own scorer speaks after some rounds.
static void ScorecardLine(const oControl& control) {
    if (JudgeAmateurFight() || SparActive()) return;
    const Ref<oCommentary> commentary = first<oCommentary>();
    if (!commentary) return;
    Sound line = nullptr;
    // The cases are one behind currentRound: at 2 the line Scorecards_Round_1 is taken. Case 6 is
    // left to chance, and other rounds stay silent.
    switch (control.currentRound - 1) {
        case 1: line = Scorecards_Round_1; break;
        case 6: line = chance.upTo(3) == 0 ? Scorecards_Round_6 : nullptr; break;
        case 11: line = Scorecards_Round_11; break;
    }
    if (!line) return;
    // Has to be stored before the cue, which names just the kind of remark and not the sound.
    commentary->scorecardSound = line;
    cue(Cue::scorecard);
}

static void ResetCornerTime(oControl& control) {
    // Called on arrival and again when the cut-man is done, so his work takes nothing from the
    // corner's own 20 seconds.
    control.cornerTimeSeconds = 20;
    control.cornerTimeMinutes = 0;
    control.cornerOver = false;
    control.cornerClock.set(second);
}

static bool cutmanComes() {
    return record.professionalStatus == ProfessionalStatus::professional && currentHall().large;
}

static void openCorner(oControl& control) {
    // 0 means that the cut-man works, 1 that the corner talks; corner() chooses its path by this.
    control.cornerGameIndex = 1;
    ScorecardLine(control);
}

void walkToCorners(oControl& control) {
    bool there = true;
    for (int side : {0, 1}) {
        // Set again on each call of the walk and cleared once both have arrived.
        control.boxerOf(side).walksBackwards = true;
        there &= walkTo(control.boxerOf(side), ring::cornerX[side]);
    }
    if (!there) return;
    if (chance.upTo(2) == 0) cueIfQuiet(Cue::corner);
    control.state = MatchState::corner;
    // The career's body and the boxers keep separate heart values, so both are raised.
    body.thisMatchRestingHeartFactor += 0.2;
    body.heartrate += 5;
    for (int side : {0, 1}) {
        pBoxer& boxer = control.boxerOf(side);
        boxer.walksBackwards = false;
        boxer.thisMatchRestingHeartFactor += 0.2;
        boxer.heartrate += 5;
    }
    if (cutmanComes()) {
        // The scorecard line waits in this case: cutmanWorks calls openCorner when he has
        // finished.
        control.cornerGameIndex = 0;
        control.cornerGame = create<oCornerMiniGame>(0, 0, "GUI");
    } else {
        openCorner(control);
    }
    ResetCornerTime(control);
}

// ---- In the corner ----

static void cutmanWorks(oControl& control) {
    // The delay stands still during the lesson, because the first test fails before the countdown.
    // Later each run of cornerGameDelayInit calls takes one from cornerGameTime.
    if (control.cornerGameTutorial.finished && --control.cornerGameDelay <= 0) {
        control.cornerGameDelay = control.cornerGameDelayInit;
        --control.cornerGameTime;
    }
    // Passed when the time has run out or when the game's skip() has set it to zero.
    if (control.cornerGameTime > 0) return;
    control.cornerGameDelay = control.cornerGameDelayInit;
    // Refilled for the next break, which would otherwise end as soon as it began.
    control.cornerGameTime = control.cornerGameTimeInit;
    ResetCornerTime(control);
    control.cornerGame->destroy();
    openCorner(control);
}

static void useFromBag(oControl& control) {
    std::vector<int>& bag = economy.inventory;
    // Catches the empty bag, for which moveCursor still returns 0.
    if (control.inventoryIndex >= int(bag.size())) return;
    pBoxer& boxer = *control.p1;
    switch (bag[control.inventoryIndex]) {
        case itemCottonBuds:
            boxer.headHitCount = 0;
            boxer.justCut = true;
            boxer.cutOpen = false;
            boxer.facialDamage = {};
            break;
        case itemIceBucket:
            boxer.hitpoints = 100;
            IceBucketHealInjuries(boxer);
            body.thisMatchRestingHeartFactor += 0.2;
            break;
        case itemPetroleumJelly: spreadPetroleumJelly(boxer); break;
        case itemWaterSpray: boxer.maxStamina = boxer.stamina = 100; break;
        // Returns before the erase below, so an item without a use here stays in the bag.
        default: sound::play(skillBlocked, {.gain = settings.UIGain}); return;
    }
    // Later items move up by one, so the cursor now stands on the next; if it was the last,
    // moveCursor pulls it back on the next call.
    bag.erase(bag.begin() + control.inventoryIndex);
}

constexpr int kitTab = 2;

// A cursor over rows of equal length; down only from the first row.
static int moveCursor(int cursor, const KeyState& keys, int rowLength, int count) {
    // Rows are judged by the place before any sideways step, so right and down pressed together
    // still count from the old row.
    const int before = cursor;
    cursor += keys.keyRightBothP - keys.keyLeftBothP;
    if (keys.keyDownBothP && before < rowLength) cursor += rowLength;
    if (keys.keyUpBothP && before >= rowLength) cursor -= rowLength;
    // Stops at the ends and does not wrap. With rows of 4 and 6 items, down from 3 gives 7 and
    // lands on 5. With no items the result is 0.
    return std::max(0, std::min(cursor, count - 1));
}

static void turnTabs(oControl& control, int last) {
    const KeyState& keys = control.keys[0];
    // The first player's shoulder keys turn the tabs for both; at the first and last tab they
    // stop.
    control.cornerState = std::clamp(
        control.cornerState + keys.keyShoulderRightPress - keys.keyShoulderLeftPress, 0, last);
}

static void careerCorner(oControl& control) {
    turnTabs(control, kitTab);
    if (control.cornerState != kitTab) return;
    control.inventoryIndex =
        moveCursor(control.inventoryIndex, control.keys[0], 4, int(economy.inventory.size()));
    // Comes after the cursor has moved, so select takes the item it has just reached.
    if (control.keys[0].keySelect) useFromBag(control);
}

static void quickCorner(oControl& control) {
    // Without a first player on p1 the kit tab is out of reach, and the last tab is the one before
    // it.
    turnTabs(control, control.p1->controller == Controller::playerOne ? kitTab : kitTab - 1);
    if (control.cornerState != kitTab) return;
    for (int side : {0, 1}) {
        const Controller his = side == 0 ? Controller::playerOne : Controller::playerTwo;
        // Each kit answers to its own side's player; a computer's kit is handled in corner().
        if (control.boxerOf(side).controller != his) continue;
        int& cursor = control.inventoryQPIndex[side];
        cursor = moveCursor(cursor, control.keys[side], 2, 4);
        if (control.keys[side].keySelect) QuickPlayCornerUseItem(control, side, cursor);
    }
}

static void recover(oControl& control) {
    // Taken before any step, since the wear and late cap steps need the value from before the
    // recovery.
    const PerSide<double> before = {control.p1->maxStamina, control.p2->maxStamina};
    const auto each = [&](auto step) {
        for (int side : {0, 1}) step(control.boxerOf(side), before[side]);
    };
    each([&](pBoxer& boxer, double) {
        // Up to round 10 the gain follows the current value: 80 with an enduranceLong and a share
        // of 1 gives 8. From 11 on it is a flat 1.
        boxer.maxStamina +=
            control.currentRound < 11
                ? boxer.maxStamina * 0.1 * boxer.enduranceLong * PugilistRecoveryShare(boxer)
                : 1;
    });
    each([](pBoxer& boxer, double) { boxer.maxStamina += PugilistLateRecovery(boxer); });
    each([](pBoxer& boxer, double) { boxer.maxStamina += PugilistRestRecovery(boxer); });
    each([](pBoxer& boxer, double was) { PugilistFightWearApply(boxer, was); });
    each([](pBoxer& boxer, double was) { PugilistLateCapApply(boxer, was); });
    // Last, so that stamina is filled to the limit after all gains and losses.
    each([](pBoxer& boxer, double) { boxer.stamina = boxer.maxStamina; });
}

static void leaveCorner(oControl& control) {
    // Empties just the RoundCounters part of control; everything else in it keeps its value.
    static_cast<RoundCounters&>(control) = {};
    // Lets the computer's corners use their items again in the next break.
    control.cpuCornerItemsDone = {};
    CompuAddRoundTotals();
    control.bloodFrame = 0;
    control.bloodAlpha = 0;
    // Taken after CompuAddRoundTotals, so that the stored totals include the round just added.
    control.compuRoundTotals.push_back(CompuTotalsSnapshot());
    for (const Sound talk :
         {Round_Break_Ring_Out, Scorecards_Round_1, Scorecards_Round_6, Scorecards_Round_11})
        sound::stop(talk);
    // Left at 100, the next corner would begin almost skipped.
    control.skipCorner = 0;
    Reset_Points(control);
    control.state = MatchState::roundCard;
    control.roundNumberX = -100;
    recover(control);
    control.secondsOut = false;
}

void corner(oControl& control) {
    // While the cut-man works nothing below runs: no tabs, no items and no skipping.
    if (control.cornerGameIndex == 0) return cutmanWorks(control);
    if (control.ref) {
        control.ref->state = RefState::follow;
        control.ref->frameSpeed = 1;
    }
    if (!SparActive()) {
        session.careerMode ? careerCorner(control) : quickCorner(control);
        for (int side : {0, 1}) {
            // A computer's corner uses its items once per break, on the first call that gets here;
            // the flag holds until leaveCorner.
            if (control.boxerOf(side).controller != Controller::computer ||
                control.cpuCornerItemsDone[side])
                continue;
            CornerCPUUseItems(control, side);
            control.cpuCornerItemsDone[side] = true;
        }
    }
    // Tested before the skip bar below can set it, so a skipped corner is left on the following
    // call.
    if (control.cornerOver) return leaveCorner(control);
    // Holding start from 0 fills the bar in 34 calls; letting go loses 1 per call.
    control.skipCorner = num::clamp(control.skipCorner + (control.startHeld() ? 3 : -1), 0, 100);
    control.cornerOver = control.skipCorner >= 100;
    const bool soon = control.cornerTimeMinutes == 0 && control.cornerTimeSeconds <= 5;
    if (soon && !control.secondsOut) {
        // Set even without a referee, so the call is made at most once per break.
        control.secondsOut = true;
        if (control.ref) control.ref->callSecondsOut();
    }
}
