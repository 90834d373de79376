/*
 * Runs the two drills at the speed bag, frame by frame. train() plays the first phase, which each
 * drill defines for itself, until beginButtonPhase() switches to the shared phase of asked-for
 * buttons; nothing here switches back. Hand speed links the two: the first phase builds it up,
 * punches score by it, and settle() lets it fade at the end of each trained frame. A timer springs
 * surprises during the first phase only, turning the drift of the focus bar or swapping the lit
 * hand.
 */
#include "activities/gym/speed_bag.h"

#include <algorithm>
#include <cmath>

#include "data/pictures/training.h"
#include "data/sounds/fight.h"
#include "data/sounds/interface.h"
#include "data/sounds/work.h"
#include "engine/fields.h"
#include "engine/random.h"
#include "engine/world.h"
#include "input/verbs.h"
#include "shell/settings.h"
#include "shell/sfx.h"
#include "text/kit.h"

static const Placeable<oSpeedBag> rhythm;
static const Placeable<oSpeedBagMash> mash;

constexpr double fullSpeed = 90;  // from this hand speed on, each punch scores the same

void oSpeedBag::onCreate() {
    pDrill::onCreate();
    sprite = sSpeedBag;
    frameSpeed = 0;
    driftDir = chance.oneOf({-1, 1});
    nextSurprise.set(120);
}

void oSpeedBag::scheduleSurprise() {
    // Returning without setting the timer again ends the surprises for good once the button phase
    // has begun.
    if (phase == buttonPhase) return;
    // Outside training the surprise is left out, but the timer goes on.
    if (isTraining()) surprise();
    nextSurprise.set(chance.between(120, 240));
}

// ---- A punch ----

double speedBagPoints(double handSpeed, bool boosted) {
    if (num::ge(handSpeed, fullSpeed)) return boosted ? 4 : 2;
    return handSpeed * (boosted ? 0.1 : 0.02);
}

static void playRattle() {
    playEffect(fancy.oneOf(aSpeedbag), 0.15, 1.75);
    playEffect(fancy.oneOf({hit6, hit2, hit5, hit4}), 0.35, fancy.real(0.9, 1.1));
}

void oSpeedBag::PunchBag(int hand) {
    // Cuts off the rattle of the last punch, so that quick punches do not pile up their sounds.
    for (const Sound rattle : aSpeedbag) sound::stop(rattle);
    gloves[hand].strike(0.8);
    squash = struckBag;
    frameSpeed += 2;
}

// The scoring punch. The rhythm drill's automatic punches call PunchBag() alone, as that phase
// scores by the focus bar.
void oSpeedBag::HandAndScore(int hand) {
    PunchBag(hand);
    currentScore += speedBagPoints(handSpeed, drugBoosts(speedSkill)) * scoreMult;
}

// ---- The rhythm drill's first phase ----

void oSpeedBag::scoreFocus() {
    const double points = tickFocus();
    currentScore += points * (drugBoosts(speedSkill) ? 1 : 0.5) * scoreMult;
    // The sound comes only with a tick that reached the yellow zone and for which flashFocus()
    // agreed.
    if (points < focusYellowPoints || !flashFocus()) return;
    sound::stop(audioSelected);
    sound::play(audioSelected, {.gain = 0.6 * settings.UIGain, .pitch = 1.1});
}

void oSpeedBag::playFirstPhase() {
    constexpr int punchLoopFrames = 8;
    if (timeLeft % focusTickFrames == 0) scoreFocus();
    // train() picks the phase anew in each frame, so this happens once. An accuracy of 0.7 starts
    // the button phase at a hand speed of 70.
    if (timer <= 10) {
        beginButtonPhase();
        handSpeed = 100 * focusAccuracy();
    }
    // Clearing the timer lets the bag be struck in this same frame; after that a punch follows
    // every 8 frames while a direction is held.
    if (steer(keyJab, keyStraight)) punchLoopTimer = 0;
    if (focusDir != 0 && --punchLoopTimer <= 0) {
        PunchBag(focusDir > 0);
        playRattle();
        punchLoopTimer = punchLoopFrames;
    }
    moveFocus();
}

void oSpeedBag::surprise() { driftDir = -driftDir; }

// ---- The mash drill's ----

void oSpeedBagMash::playFirstPhase() {
    if (timer <= 20) beginButtonPhase();
    // Only the key of the lit hand is read; the other does nothing.
    if (handToUse == 0 ? keyJab : keyStraight) {
        HandAndScore(handToUse);
        secondsSinceLastPunch = 0;
    }
    // The count starts at 0 in the frame of the punch, so that frame and the next each add 2: a
    // single punch is worth 4 of hand speed. Its score was taken before the gain.
    if (secondsSinceLastPunch++ < 2) {
        handSpeed += 2;
        playRattle();
    }
}

void oSpeedBagMash::surprise() {
    handToUse = 1 - handToUse;
    playEffect(beeptraining);
}

// ---- The button phase ----

void oSpeedBag::beginButtonPhase() {
    phase = buttonPhase;
    playEffect(beeptraining, 0.5, 0.75, 1);
}

void oSpeedBag::playButtonPhase() {
    // Both tables are indexed by `button`: the first two buttons punch with the right hand, the
    // last two with the left.
    constexpr Verb verbs[] = {Verb::special, Verb::cancel, Verb::accept, Verb::action};
    constexpr int hands[] = {1, 1, 0, 0};
    // A press sets 12 and loses 1 at once, so it counts in its own frame and the ten after. A
    // button pressed a little before it is asked for still lands.
    for (int i = 0; i < 4; ++i)
        buttonBuffer[i] = std::max(0, (pressed(verbs[i]) ? bufferWindow : buttonBuffer[i]) - 1);
    if (buttonBuffer[button] > 0) {
        HandAndScore(hands[button]);
        handSpeed += 6;
        playEffect(fancy.oneOf(aSpeedbag), 0.35, 1.5);
        // Emptied so that one press gives one punch.
        buttonBuffer[button] = 0;
    }

    // Counting down from 60, it pops at 40, 20 and 0, a warning before the button changes.
    if (--buttonChangeTimer % 20 == 0) playEffect(aPop, 2, 4, 1);
    if (buttonChangeTimer > 0) return;
    playEffect(beeptraining, 0.5, 3, 1);
    button = (button + 1) % 4;
    buttonChangeTimer = buttonChangeTimerInit;
}

// ---- Each frame ----

void oSpeedBag::train() {
    if (phase == firstPhase)
        playFirstPhase();
    else
        playButtonPhase();
    settle();
}

void oSpeedBag::trainingEnds() { playEffect(aSpeedbagEnd); }

void oSpeedBag::settle() {
    constexpr double speedDragFactor = 0.005;
    // The cap keeps a run of punches, each adding 2, from speeding the bag up without end.
    frameSpeed = std::min(frameSpeed * 0.95, 2.5);
    // When nearly still, the bag goes back to its resting frame.
    if (num::le(frameSpeed, 0.4)) frame = 0;
    // Half a percent is lost per frame, 80 falling to 79.6. The cap also trims what a punch added
    // above 100.
    handSpeed = std::min(handSpeed * (1 - speedDragFactor), 100.0);
    for (GloveImage& glove : gloves) glove.fade();
    squash.ease(0.3);
}

// ---- In the room ----

constexpr double bagCentre = 20, cueLine = 45, hood = 71;  // px below the hook

static double beside(int hand) { return hand == 0 ? -48 : 48; }

void oSpeedBag::drawArrow(int hand, bool lit) const {
    draw::sprite(sArrowLight, lit, x + beside(hand), y + bagCentre, {hand == 0 ? -1.0 : 1.0});
}

void oSpeedBag::drawFirstCue() const {
    for (const int hand : {0, 1}) {
        drawArrow(hand, showButton);
        if (showButton) drawPunchButton(hand, x + beside(hand), y + bagCentre + 22);
    }
}

void oSpeedBagMash::drawFirstCue() const {
    for (const int hand : {0, 1}) drawArrow(hand, hand == handToUse);
    if (showButton) drawPunchButton(handToUse, x, y + cueLine);
}

void oSpeedBag::onDraw() {
    draw::sprite(sprite, frame, x, y, {squash.xscale, squash.yscale});
    // He leans into the punch.
    const double lean = std::round(2 * (gloves[0].alpha - gloves[1].alpha));
    for (const int side : {-1, 1}) {
        // Side -1 is glove 0, the left, and side 1 is glove 1.
        const GloveImage& glove = gloves[side > 0];
        glove.draw(x + 8 * side, y + 16 + glove.slide, side, 45);
        drawTrainee(sSpeedBagArm, glove.armPose(), x + lean, y + hood, {.xscale = double(side)});
    }
    drawTrainee(sTraineeBack, 0, x + lean, y + hood);
    if (!isTraining()) return;
    if (phase == firstPhase)
        drawFirstCue();
    else if (showButton)
        drawDrillButton(button, x, y + cueLine);
}

// ---- On the canvas ----

constexpr Rect gauge = area(250, 102, 300, 16);

// Turns shares of the gauge into pixels: 0.5 lies at 250 + 150 = 400.
static Rect stretchOf(double from, double to) {
    const auto place = [](double share) { return std::round(gauge.left + share * widthOf(gauge)); };
    return {place(from), gauge.top, place(to), gauge.bottom};
}

void oSpeedBag::drawFocusBar() const {
    const double half = targetWidth / 2, wide = half + orangeMargin;
    const Rect zone = stretchOf(targetPos - half, targetPos + half);
    // Falls from 1 to 0 as focusFlash runs out.
    const double glow = std::min(1.0, double(focusFlash) / focusFlashFade);
    drawBar(inset(gauge, -1), 0, pal::ink);
    // Painted from the widest to the narrowest: margin, halo, target zone, and the fading flash
    // over it. The marker comes last, to stay visible.
    fillPlace(stretchOf(targetPos - wide, targetPos + wide), pal::amber);
    fillPlace(inset(zone, -3), pal::lemon, 0.6 * glow);
    fillPlace(zone, pal::gold);
    fillPlace(zone, pal::lemon, glow);
    draw::sprite(sGaugeMarker, 0, stretchOf(0, focusPos).right, middleOf(gauge));
}

void oSpeedBag::drawHandSpeed() const {
    drawBar(inset(gauge, -1), handSpeed / 100,
            num::ge(handSpeed, fullSpeed) ? pal::gold : pal::azure);
    drawTrainee(sTraineeGlove, 0, stretchOf(0, handSpeed / 100).right, middleOf(gauge),
                {.angle = -90});
}

void oSpeedBag::drawGauges() const { phase == firstPhase ? drawFocusBar() : drawHandSpeed(); }

void oSpeedBag::fields(Fields& f) {
    pDrill::fields(f);
    FocusBar::fields(f);
    f("phase", phase).in(firstPhase, buttonPhase);
    f("handSpeed", handSpeed);
    f("button", button).index(4);
    f("buttonChangeTimer", buttonChangeTimer);
    f("buttonBuffer", buttonBuffer);
}

void oSpeedBagMash::fields(Fields& f) {
    // The base lists its own state first; only the mash drill's two additions follow.
    oSpeedBag::fields(f);
    f("handToUse", handToUse).index(2);
    f("secondsSinceLastPunch", secondsSinceLastPunch);
}
