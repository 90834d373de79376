/*
 * Drives one bout from the room's opening to its end. Creation resets what is left of the last
 * bout, sets up this one and starts five timers, whose handlers run the round clock, the corner
 * clock, the grunts and the two blinks, each setting its own timer again. In each frame the update
 * reads the input and moves the camera, then hands control to one function according to the state;
 * the end update adds what lies over that. When the room ends, the final state is turned into the
 * record of the last bout. The free functions at the end answer questions from outside, and most
 * look up the controller first, so they also work without one.
 */
#include "match/control.h"

#include <algorithm>
#include <cmath>

#include "activities/sparring_gate.h"
#include "career/results_gate.h"
#include "data/bout.h"
#include "data/career/body.h"
#include "data/career/booking.h"
#include "data/career/progress.h"
#include "data/career/record.h"
#include "data/halls.h"
#include "data/room_names.h"
#include "data/sounds/fight.h"
#include "engine/num.h"
#include "engine/random.h"
#include "engine/screen.h"
#include "engine/world.h"
#include "fight/boxer.h"
#include "fight/difficulty.h"
#include "match/broadcast/commentary.h"
#include "match/broadcast/sequences.h"
#include "match/flow/corner_kits.h"
#include "match/flow/eye_blood.h"
#include "match/flow/flow.h"
#include "match/flow/setup.h"
#include "match/flow/sparring.h"
#include "match/hall/fanman.h"
#include "match/officials/referee.h"
#include "match/officials/scorecard.h"
#include "match/running_gate.h"
#include "match/screens/overlays.h"
#include "match/tapes/reel.h"
#include "match/tapes/replay_gate.h"
#include "shell/fight_rules.h"
#include "shell/music.h"
#include "shell/session.h"
#include "shell/settings.h"
#include "shell/sfx.h"

static const Placeable<oControl> placeable;

// The camera's point lies halfway between the boxers, found from the first one alone: with him at
// x 100, facing 1 and 60 away from the other, it is 130. The distance is stored even when there is
// no icon to move.
void pointCamera(oControl& control) {
    const pBoxer& one = *control.p1;
    control.distanceToOpponent = one.distanceToOpponent();
    if (!control.cameraIcon) return;
    control.cameraIcon->x = one.x + control.distanceToOpponent * 0.5 * one.facing;
    control.cameraIcon->y = one.y - 32;
}

bool boutIsOnAir() { return currentHall().onAir; }

// ---- The room opens ----

void oControl::onCreate() {
    // This comes first, so that opening the tape viewer leaves the points, the screenshot and the
    // sound as they were.
    if (tapeViewerOpens()) return discard();
    progress.points = 0;
    screenshot = {};  // the paper shows this bout, and no spar or quick fight before it
    if (boutIsOnAir()) {
        commercial = chance.upTo(3);
        introState = IntroState::titles;
        taleTape = false;
        outroState = OutroState::result;
    }
    session.paused = false;
    sfx.hushed = true;
    music.muted = boutIsOnAir();
    ControlLocRefresh(this);
    create<oCommentary>(x, y, depth);
    beltsAtFightStart = record.champion;

    setUpBout(*this);

    // The difficulty is the index here, so the table needs one entry for each of its values.
    constexpr int tiredThinking[] = {10, 5, 2};
    fatigueIncrement = tiredThinking[int(difficultyInForce())];
    numberOfRounds = bout.numberOfRounds;
    countdown_seconds = bout.roundTime;
    bellSound = chance.oneOf({bellStart, bellStart2});
    clinchMaxThresh = chance.between(4, 7);
    if (session.careerMode && !SparActive()) CornerCPUKitRandom(*this, 1);
    // If an icon already stands in the room, none is made and cameraIcon is not set here;
    // pointCamera copes with an empty one. Calling it at once puts a new icon between the boxers
    // before the first update.
    if (!exists<oCameraFollowIcon>()) cameraIcon = create<oCameraFollowIcon>(x, y);
    pointCamera(*this);
    scoreSystem = create<oRoundPoints>(0, 0, "GUI");
    roundClock.set(second);
    gruntPause.set(3 * second);
    cornerClock.set(second);
    blink.set(second);
    fastBlink.set(second / 2);
    session.finishedMatch = false;
}

// Which host greets the viewers, and which titles say goodbye.
void oControl::onRoomStart() {
    constexpr int anyHallsHost = 11;
    const Hall& hall = currentHall();
    if (!hall.onAir) return;
    // A draw of 0 replaces the hall's own host with number 11.
    intVid = chance.upTo(3) == 0 ? anyHallsHost : hall.host;
    outroVid = hall.outro;
}

// ---- The clocks ----

// Warns of the bell when 8 seconds are left; in a spar also at 3, 2 and 1.
static void warnOfBell(const oControl& control) {
    // The two counts and the walk back to the marks are included, as the clock is not stopped for
    // them in tickRound.
    const bool boxing =
        control.state == MatchState::fighting || control.state == MatchState::backToMarks ||
        control.state == MatchState::countOne || control.state == MatchState::countTwo;
    if (!boxing) return;
    // This is the time before the tick takes its second off, so 9 here is the 8 the clock is about
    // to show, and 4, 3 and 2 stand for 3, 2 and 1.
    const double left = control.countdown_seconds;
    if (SparActive()) {
        if (left == 9 || (left >= 2 && left <= 4)) sparBeep(2);
    } else if (left == 9 && !sound::isPlaying(a10Second)) {
        sound::play(a10Second, {.gain = settings.SFXGain});
    }
}

// The bell rings a second after the clock has reached 0.
void oControl::tickRound() {
    // Leaving without setting the timer stops the ticking from here: a street fight has no round
    // clock, and a finished bout needs none.
    if (IsStreetFight() || MatchState::isOver(state)) return;
    // The timer runs on during a pause, so it is set again without taking a second off.
    if (session.paused) return roundClock.set(second);
    // The tick that takes 1 to 0 still sets the timer; the next one comes here, raises roundOver
    // and sets no other.
    if (countdown_seconds <= 0) {
        roundOver = true;
        return;
    }
    warnOfBell(*this);
    --countdown_seconds;
    roundClock.set(second);
}

// Sets its own timer again, so the flag is raised anew every two seconds, however often it has
// been taken down in between.
void oControl::allowGrunt() {
    playGetupSound = true;
    gruntPause.set(2 * second);
}

void oControl::tickCorner() {
    if (cornerTimeMinutes > 0) {
        // The minute is borrowed at 1 and not at 0, so 1:01 is followed by 0:60, and 60 stands for
        // the full minute. A start at 1:00 goes to 0:60 as well.
        if (cornerTimeSeconds <= 1) {
            --cornerTimeMinutes;
            cornerTimeSeconds = 60;
        } else {
            --cornerTimeSeconds;
        }
    } else if (cornerTimeSeconds > 0) {
        --cornerTimeSeconds;
    } else {
        // Both parts are at 0. The timer is not set again, so this happens once for each running
        // of the clock.
        cornerOver = true;
        return;
    }
    cornerClock.set(second);
}

// The flag changes every second, so a whole blink takes two; tick2 does the same in one.
void oControl::flipTick() {
    tick = !tick;
    blink.set(second);
}

void oControl::flipTick2() {
    tick2 = !tick2;
    fastBlink.set(second / 2);
}

// ---- Each frame ----

static void forgetPauses(PauseGags& gags) {
    // The timer counts frames only while there are pauses to forget. With pausedAmountTimerInit at
    // 100 and a fresh timer, two pauses are forgotten after 200 frames.
    if (gags.pausedAmount > 0 && --gags.pausedAmountTimer <= 0) {
        --gags.pausedAmount;
        gags.pausedAmountTimer = gags.pausedAmountTimerInit;
    }
    // The upper limit must not be below 0, or std::clamp has no defined result.
    gags.pausedAmount = std::clamp(gags.pausedAmount, 0, gags.pausedWarningAmount);
}

// Only the first boxer's facing decides who stands on the left. The offsets are given out again in
// each frame, so they change over when the boxers change sides.
void placeCloth(pBoxer& one, pBoxer& two) {
    pBoxer& left = one.facing == 1 ? one : two;
    pBoxer& right = one.facing == 1 ? two : one;
    left.flag_ox = 51;
    right.flag_ox = 48;
    left.bloodxx = 11;
    right.bloodxx = 1;
    left.flag_oy = right.flag_oy = 12;
    left.bloodyy = right.bloodyy = -10;
}

void oControl::onUpdate() {
    forgetPauses(*this);
    placeCloth(*p1, *p2);
    // The keys must be read before startPressed, which looks at them.
    for (int player : {0, 1}) get_input_ring(keys[player], player);
    if (startPressed() && ReplayPlaying()) ReplaySkip();
    pointCamera(*this);
    if (!session.paused) bleedOverEyes(*this);

    // Each state belongs to one function, and the counts and endings pass on 0 for One and 1 for
    // Two. There is no default, so a new state does nothing here until it has its own case.
    switch (state) {
        case MatchState::presentation: return presentation(*this);
        case MatchState::roundCard: return roundCard(*this);
        case MatchState::toMarks: return walkToMarks(*this);
        case MatchState::fighting: return fight(*this);
        case MatchState::backToMarks: return backToMarks(*this);
        case MatchState::toCorners: return walkToCorners(*this);
        case MatchState::corner: return corner(*this);
        case MatchState::countOne: return countOver(*this, 0);
        case MatchState::countTwo: return countOver(*this, 1);
        case MatchState::knockedOutOne: return afterKnockout(*this, 0);
        case MatchState::knockedOutTwo: return afterKnockout(*this, 1);
        case MatchState::stoppedOne: return afterStoppage(*this, 0);
        case MatchState::stoppedTwo: return afterStoppage(*this, 1);
        case MatchState::decision: return decision(*this);
    }
}

// The card under the clock comes down at the round's beginning and again near its end.
static void slideRoundCard(oControl& control) {
    // In a round of 180 seconds the card is out from 180 to 177 and from 10 to 7, and only while
    // the state is fighting. It covers a tenth of the remaining way in each frame: a gap of 50
    // becomes 45, then 40.5.
    const double left = control.countdown_seconds;
    const bool open = control.state == MatchState::fighting &&
                      ((left >= 7 && left <= 10) || left >= bout.roundTime - 3);
    control.targetYcard = open ? control.maxYCard : control.initYCard;
    control.roundCardY = num::lerp(control.roundCardY, control.targetYcard, 0.1);
}

// The crowd's flag is only ever added to here, so once raised it stays up even when the tape reel
// stops. The boxers are frozen anew in each frame for as long as the fan man exists.
void oControl::onEndUpdate() {
    if (outroState == OutroState::titles) hushCommentary();
    // On television the crowd steps back from the highlights on.
    sfx.crowdListens |= boutIsOnAir() && (outroState != OutroState::result || TapeReelPlaying());
    if (outro) {  // it stays where it is on the screen
        outro->x = view.x + 128;
        outro->y = view.y + 92;
    }
    if (exists<oFanman>()) freezeBoxers(*this);
    bleedFaces(*this);
    balanceAmbience();
    slideRoundCard(*this);
}

void oControl::onDrawScreen() { drawOverlays(*this); }

// ---- The room ends ----

static FightEnding howItEnded(const oControl& control) {
    // Tells only the manner, not the winner. A room left in the middle of a bout gives other.
    switch (control.state) {
        case MatchState::decision: return FightEnding::decision;
        case MatchState::knockedOutOne:
        case MatchState::knockedOutTwo: return FightEnding::knockout;
        case MatchState::stoppedOne:
        case MatchState::stoppedTwo:
            return control.stoppageType == StoppageType::disqualification
                       ? FightEnding::disqualification
                       : FightEnding::stoppage;
        default: return FightEnding::other;
    }
}

void oControl::onRoomEnd() {
    sound::stop(aVulnerableLoop);
    // Takes back the hush and the muting that onCreate put on.
    sfx.hushed = music.muted = false;
    lastBout.lastFightMethod = howItEnded(*this);
    // The round's number may have gone past the last one: 13 in a bout of 12 is recorded as 12.
    lastBout.lastFightRound = std::min(currentRound, numberOfRounds);
    lastBout.lastFightFlashKO = state == MatchState::knockedOutOne && p1->cleanKO;
    // Emptied first, so that a bout which does not qualify below leaves no reading from an earlier
    // one.
    lastBout.lastFightWar.reset();
    const bool professional = record.professionalStatus == ProfessionalStatus::professional;
    if (session.careerMode && professional && booking.nextGame != BoutKind::street) {
        // A disqualification of the second boxer does not count as stopping him.
        const bool stopped =
            state == MatchState::knockedOutTwo ||
            (state == MatchState::stoppedTwo && stoppageType != StoppageType::disqualification);
        lastBout.lastFightWar =
            FightWarRead(*p2, p1->fightKnockdownsScored, stopped, warFightFrames, warBleedFrames);
    }
    // Comes last, after the result has been read from the controller it is given.
    if (SparActive()) SparRestore(*this);
}

// Drugs wear off with the bout, but for that of the career's player.
void oControl::onCleanUp() {
    bout.currentDrugP2 = Drug::none;
    if (!session.careerMode) body.currentDrug = Drug::none;
}

// ---- Questions ----

bool FightStoppageUnderway() {
    const Ref<oControl> control = first<oControl>();
    if (!control) return false;
    // A bout without a referee counts as one whose referee merely follows, so then only the towel
    // can make this true.
    const int referee = control->ref ? control->ref->state : RefState::follow;
    return control->towelThrown || referee == RefState::toOne || referee == RefState::toTwo;
}

bool RefereeCallsFouls() {
    const Ref<oControl> control = first<oControl>();
    return control && control->state == MatchState::fighting && !IsStreetFight() && !SparActive() &&
           !FightStoppageUnderway();
}

void BoxerToCutsceneUnlessDown(pBoxer& boxer) {
    if (!boxer.isDown()) boxer.state = BoxerState::inactive;
}

bool matchRuns() { return exists<oControl>(); }

bool roundIsOn() {
    const Ref<oControl> control = first<oControl>();
    return control && control->state == MatchState::fighting;
}

// True already while a stoppage is under way, before the state itself is over. In the gym tutorial
// it is false whatever the state.
bool boutIsDecided() {
    const Ref<oControl> control = first<oControl>();
    return control && !inRoom(rm_gymTutorial) &&
           (MatchState::isOver(control->state) || FightStoppageUnderway());
}
