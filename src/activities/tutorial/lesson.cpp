/*
 * Runs the lesson as a chain of steps. Each frame onUpdate reads the keys and hands over to the
 * drill that state names, and the drill sets state when the next may begin. onEndUpdate then runs
 * the guards and, through ExitTimer, opens the way out of a finished drill by setting canExit. The
 * drills use the methods here to pause, place and free the two boxers and to make the partner
 * punch. onCreate sets aside the heart damage of the career, and onDestroy puts it back.
 */
#include "activities/tutorial/lesson.h"

#include <cmath>

#include "activities/tutorial/drills.h"
#include "activities/tutorial/pause_menu.h"
#include "career/world/heart.h"
#include "career/world_gate.h"
#include "data/bout.h"
#include "data/career/body.h"
#include "data/pictures/interface.h"
#include "data/sounds/fight.h"
#include "data/sounds/interface.h"
#include "data/sounds/trainers.h"
#include "engine/clock.h"
#include "engine/fields.h"
#include "engine/screen.h"
#include "match/flow/flow.h"
#include "match/flow/setup.h"
#include "match/flow/sparring.h"
#include "match/hall/scenery.h"
#include "shell/flash.h"
#include "shell/session.h"
#include "shell/settings_file.h"
#include "text/dialog.h"

using namespace lesson;

static const Placeable<oControlTutorial> placeable;
static const Placeable<oTutorialMarker> placeableMarker;

// ---- Beginning and end ----

void oControlTutorial::onCreate() {
    session.paused = false;
    // The blows taken here mustn't follow him into his career; onDestroy restores this value.
    heartBefore = body.heartDamage;
    borrowScenery();
    init_training(*this, xStart);
    // Takes over a camera icon that is already there, so there aren't two.
    cameraIcon = first<oCameraFollowIcon>();
    if (!cameraIcon) cameraIcon = create<oCameraFollowIcon>(x, y);

    state = LessonStep::footwork;
    numberOfRounds = bout.numberOfRounds;
    exitTimer = exitTimerInit = 10;
    countdown_seconds = 60;   // for good: no round is ever about to end
    clinchMaxThresh = 10000;  // and holding is no foul
    voice = {.success = lessonSuccess, .finish = lessonFinish, .fail = lessonFail};
    // Must be read now: afterSpar marks the style as played, and after that the answer would be
    // true for everybody.
    skipEnd = played(styleOf(*this)) || knowsTheBasics(*this);
    ConfirmMenuInit(*this);
    cornerClock.set(second);
    blink.set(second);
    fastBlink.set(second / 2);
}

void oControlTutorial::onDestroy() {
    InitRandomOpponent();  // the partner had taken his place
    body.heartDamage = heartBefore;
    restHeart();
    flash.vignette = false;
    // The lesson can end while he is rocked, and the loop would go on without it.
    sound::stop(aVulnerableLoop);
    playUi(back);
    // Comes after the changes that the lesson made to the settings, such as the style marked as
    // played.
    saveSettings();
}

// ---- Each frame ----

void oControlTutorial::togglePause() {
    // The flag and the menu change together: the call that sets one removes or creates the other.
    session.paused = !session.paused;
    if (const Ref<oPauseMenuTraining> menu = first<oPauseMenuTraining>())
        menu->destroy();
    else
        create<oPauseMenuTraining>(0, 0, "GUI");
}

void oControlTutorial::onUpdate() {
    placeCloth(*p1, *p2);
    pointCamera(*this);
    get_input_ring(keys[0], 0);
    // Stands before the return below, since the same key must also end the pause. After a skip
    // there is no more pausing, nor once the spar is over.
    if (keys[0].keyPause && state <= LessonStep::spar && !skipInitiated) togglePause();
    if (session.paused) return;

    switch (state) {
        case LessonStep::footwork: return footwork(*this);
        case LessonStep::displays: return displays(*this);
        case LessonStep::jab: return jabs(*this);
        case LessonStep::straight: return straights(*this);
        case LessonStep::hook: return hooks(*this);
        case LessonStep::uppercut: return uppercuts(*this);
        case LessonStep::bullyOverhand: return bullyOverhands(*this);
        case LessonStep::balancedOverhand: return balancedOverhands(*this);
        case LessonStep::peekABoo: return peekABoo(*this);
        case LessonStep::haymaker: return haymakers(*this);
        case LessonStep::plantAndLean: return planting(*this);
        case LessonStep::sideStep: return sideSteps(*this);
        case LessonStep::duckAndBody: return bodyWork(*this);
        case LessonStep::inside: return insideWork(*this);
        case LessonStep::dash: return dashes(*this);
        case LessonStep::slip: return slips(*this);
        case LessonStep::pushAndClinch: return holding(*this);
        case LessonStep::block: return blocks(*this);
        case LessonStep::rocked: return rocked(*this);
        case LessonStep::knockdown: return floored(*this);
        case LessonStep::spar: return spar(*this);
        case LessonStep::closingQuestion: return closingQuestion(*this);
        case LessonStep::exit: return farewell(*this);
    }
}

// The way out of a drill is shut until it is finished. True while it is.
static bool runs(oControlTutorial& control, const Drill& drill) {
    // ExitTimer may set canExit during onUpdate in an unfinished drill, but it is cleared here at
    // the end of that frame. A drill that waits between its own phases has to use it at once.
    if (drill.finish)
        control.ExitTimer();
    else
        control.canExit = false;
    return !drill.finish;
}

// The steps that are missing here don't wait: they find the way out as the one before left it.
static void watchDrill(oControlTutorial& control) {
    switch (control.state) {
        case LessonStep::jab: runs(control, control.tutJab); break;
        case LessonStep::straight: runs(control, control.tutStraight); break;
        case LessonStep::hook: runs(control, control.tutHook); break;
        case LessonStep::uppercut: runs(control, control.tutUppercut); break;
        case LessonStep::balancedOverhand: runs(control, control.tutOverhand); break;
        case LessonStep::haymaker: runs(control, control.tutHaymaker); break;
        case LessonStep::plantAndLean: runs(control, control.tutPlant); break;
        case LessonStep::sideStep: runs(control, control.tutSidestep); break;
        case LessonStep::duckAndBody: runs(control, control.tutBody); break;
        case LessonStep::dash: runs(control, control.tutDodging); break;
        case LessonStep::rocked: runs(control, control.tutRocked); break;
        case LessonStep::footwork:
            // The second run of the guard, after the boxers have moved. A finished drill needs
            // none, as it holds both still.
            if (runs(control, control.tutIntro)) guardFootwork(control);
            break;
        case LessonStep::inside:
            if (runs(control, control.tutInside)) guardInsideWork(control);
            break;
        case LessonStep::slip:
            if (runs(control, control.tutSlipping)) guardSlips(control);
            break;
        case LessonStep::pushAndClinch:
            if (runs(control, control.tutClinch)) guardHolding(control);
            break;
        case LessonStep::block:
            if (runs(control, control.tutBlock)) guardBlocks(control);
            break;
        case LessonStep::knockdown:
            if (runs(control, control.tutKnockdown)) remindToGetUp(control);
            break;
        case LessonStep::spar:
            // Refilled while the spar lasts, so the pause after it is a full second instead of the
            // short one between drills. The init is set too, because ExitTimer goes back to it
            // whenever the trainer talks.
            if (control.canSpar && runs(control, control.tutSpar))
                control.exitTimer = control.exitTimerInit = second;
            break;
        case LessonStep::closingQuestion: control.ExitTimer(); break;
    }
}

void oControlTutorial::onEndUpdate() {
    constexpr double amp = 3, freq = 0.001;
    // The sine's phase is the time in milliseconds, taken as radians. At 60 frames a second it
    // moves on by 1e6 / 60 * 0.001, about 16.7, each frame. The result is added to yAnchor, not
    // put in its place.
    yAnchor += amp * std::sin(gameClock.frame * (1e6 / second) * freq);

    watchDrill(*this);
    // A dash into the partner ends in a clinch, and no referee is here to break it.
    if (p1->state == BoxerState::clinchHolder && state < LessonStep::spar && !lessonLetsHold())
        startOver();

    // Brings each index back into its list after it has moved on. None of the lists may be empty,
    // as the remainder by zero is undefined.
    voice.successIndex %= int(voice.success.size());
    voice.finishIndex %= int(voice.finish.size());
    voice.failIndex %= int(voice.fail.size());
}

void oControlTutorial::ExitTimer() {
    // Talk starts the count again, so the wait runs from the trainer's last word.
    if (trainerTalks()) return closeExit();
    // With the timer at 10, nine calls leave the way shut and the tenth opens it. Once open it
    // stays so until closeExit, or until a drill that isn't finished clears it.
    if (canExit || --exitTimer > 0) return;
    exitTimer = exitTimerInit;
    canExit = true;
}

void oControlTutorial::closeExit() {
    canExit = false;
    exitTimer = exitTimerInit;
}

// Goes to the end of the spar as if it had been fought. canSpar passes over the counting in,
// progress 1 over the start, and with the timer at 0 the first call of box finishes the drill.
// afterSpar follows as usual, so a skipped lesson also marks the style as played.
void oControlTutorial::skip() {
    for (oDialogBoxGUI& box : all<oDialogBoxGUI>()) box.destroy();
    KillTowelBoy();
    for (oTutorialMarker& marker : all<oTutorialMarker>()) marker.visible = false;
    canSpar = true;
    sparTimer = 1;
    tutSpar.timer = 0;
    tutSpar.progress = 1;
    state = LessonStep::spar;
    skipInitiated = true;
}

// ---- The two boxers ----

void oControlTutorial::PausePlayers() {
    attacksLocked = false;
    PauseAllSpeeds();
    // Replaces whatever state they were in, even hurt, down or a clinch. Callers that want such a
    // state to play out must test for it first.
    p1->state = p2->state = BoxerState::inactive;
}

void oControlTutorial::PausePlayer2() {
    // Unlike PausePlayers, this leaves the player and attacksLocked alone.
    if (p2->state == BoxerState::inactive) return;
    p2->hspd = p2->vspd = 0;
    p2->state = BoxerState::inactive;
}

static void unpause(pBoxer& boxer) {
    // Only a paused boxer is freed. The drills call this every frame, and it mustn't break off a
    // punch or a dash.
    if (boxer.state == BoxerState::inactive) boxer.state = BoxerState::free;
}
void oControlTutorial::UnpausePlayer1() { unpause(*p1); }
void oControlTutorial::UnpausePlayer2() { unpause(*p2); }

void oControlTutorial::PauseAllSpeeds() { p1->hspd = p1->vspd = p2->hspd = p2->vspd = 0; }

void oControlTutorial::placePlayer() {
    p1->x = xStart[0];
    p1->y = yStart;
}

void oControlTutorial::ResetBothPositions() {
    placePlayer();
    p2->x = xStart[1];
    p2->y = yStart;
    p2->visible = true;
}

void oControlTutorial::ResetBothPositionsNoPlayer2() {
    constexpr double outOfReach = 88;
    ResetBothPositions();
    // Added to the fresh mark, so repeated calls leave him at xStart[1] + 88 and don't push him
    // further each time.
    p2->x += outOfReach;
}

void oControlTutorial::startOver() {
    PausePlayers();
    ResetBothPositions();
}

void oControlTutorial::ResetAfterKnockdown() {
    if (p1->state != BoxerState::down && p2->state != BoxerState::down) return;
    say({"D_ControlTut_Oops"});
    // Both can be down at once. One who is still standing keeps his state here, and PausePlayer2
    // below then stops the partner in either case.
    for (const Ref<pBoxer> boxer : {p1, p2}) {
        if (boxer->state != BoxerState::down) continue;
        steady(*boxer);
        boxer->state = BoxerState::inactive;
    }
    PausePlayer2();
    PauseAllSpeeds();
    ResetBothPositions();
    // The partner goes back to waiting for the script, whatever was steering him before.
    p2->controller = Controller::passive;
}

// Call it every frame. It frees the partner, counts him in, throws the punch, and when that is
// over puts both back and starts the count anew.
void oControlTutorial::SetPlayer2ToAttack(const ScriptedPunch& punch) {
    pBoxer& partner = *p2;
    if (opponentAttacking) {
        // The punch isn't over until he has left both states; only then is the next one prepared.
        if (partner.state == BoxerState::punch || partner.state == BoxerState::stunned) return;
        opponentAttackTimer = opponentAttackTimerInit;
        opponentAttacking = false;
        partner.ducking = punch.ducking;
        PauseAllSpeeds();
        return ResetBothPositions();
    }
    if (partner.state != BoxerState::free) {
        partner.ducking = punch.ducking;
        partner.state = BoxerState::free;
        // Freeing him takes one call, and the count begins with the next.
        return;
    }

    // From 120 it beeps at 60 and at 0, and the 60th call is the first to get past the test below.
    // Like countIn, it needs an even start to meet the multiples of 60.
    opponentAttackTimer -= 2;
    if (opponentAttackTimer % 60 == 0) sparBeep(2);
    if (opponentAttackTimer > 0) return;
    partner.frame = 0;
    partner.attackType = punch.attackType;
    // After the count a further wait runs in attackTimer, unless the punch is to come at once.
    if (!punch.atOnce && --attackTimer > 0) return;
    // Sets the wait before the next punch, not this one: the delay given with a punch is felt the
    // time after.
    attackTimer = punch.atOnce ? attackTimerInit : punch.delay;
    partner.state = BoxerState::punch;
    // He steps in with the punch, as far as its kind and his agility carry him.
    partner.hspd = partner.attack.shift[punch.attackType] * partner.agilityAdd * 2;
    opponentAttacking = true;
}

// ---- Markers ----

void oControlTutorial::CreateFootworkMarker(double markerX) {
    // Takes down an older marker first, so there is one at most for the walks.
    DestroyFootworkMarker();
    footworkMarker = create<oTutorialMarker>(markerX, yStart, "Ring");
    // Silent, because walk has the trainer's praise ready when he arrives and a chime would sound
    // on top of it.
    footworkMarker->visible = footworkMarker->silent = true;
}

void oControlTutorial::DestroyFootworkMarker() {
    if (footworkMarker) footworkMarker->destroy();
}

void oTutorialMarker::onUpdate() {
    constexpr double reach = 16;
    const Ref<pBoxer> player = first<pBoxer>();
    // A marker that has been reached stays so, even when he walks away again.
    if (!visible || activated || !player) return;
    // 12 across and 9 down is 15 away and counts; exactly 16 counts too.
    if (num::gt(std::hypot(player->x - x, player->y - y), reach)) return;
    if (!silent) sound::play(audioSelected, {.priority = 1, .gain = settings.UIGain});
    activated = true;
}

void oTutorialMarker::onDraw() {
    constexpr int waiting = rgb(232, 228, 53), reached = rgb(33, 153, 85);
    draw::sprite(sTutorialMarker, 0, x, y, {.tint = activated ? reached : waiting});
    if (activated) return;

    // Out of the camera's sight, an arrow at the picture's edge points to it.
    const int side = x < view.x ? -1 : x > view.x + view.width ? 1 : 0;
    // Within the view from left to right, the marker is seen without help.
    if (side == 0) return;
    const double edge = side < 0 ? view.x : view.x + view.width;
    // The arrow swings between 2 and 6 inside the edge: at a right edge of 400 its tip moves from
    // 394 to 398, and at the left edge the sign of side turns this round.
    const double tip = edge - side * (4 + 2 * std::sin(gameClock.frame / 8.0));
    const KeepPen kept;
    pen.colour = black;
    // The larger black arrow goes first, so the coloured one on top keeps a dark rim.
    draw::fill(triangle(tip + 2 * side, y, tip - 12 * side, y - 10, tip - 12 * side, y + 10));
    pen.colour = waiting;
    draw::fill(triangle(tip, y, tip - 11 * side, y - 8, tip - 11 * side, y + 8));
}

// ---- For scripts ----

void oTutorialMarker::fields(Fields& f) {
    f("activated", activated);
    f("silent", silent);
}

void oControlTutorial::fields(Fields& f) {
    oControl::fields(f);
    // The three groups list their own members, so a new field in one of them needs no line here;
    // one declared outside them does.
    f.all<Records>(*this);
    f.all<Latches>(*this);
    f.all<Waits>(*this);
    ConfirmState::fields(f);
    f("footworkMarker", footworkMarker);
    f("skipEnd", skipEnd);
    f("skipInitiated", skipInitiated);
    f("yAnchor", yAnchor);
    f("transAlpha", transAlpha);
    f("heartBefore", heartBefore);
}
