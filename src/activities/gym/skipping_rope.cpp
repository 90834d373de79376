/*
 * Runs the rope and the two kinds of object that live beside it: falling arrows and the zones that
 * catch them. Presses speed the rope up and slowDown brakes it; swish turns its motion into sounds
 * and arrows. From then on an arrow is on its own until a zone takes it or it passes the bottom.
 * Arrows and zones look up the first oSkiprope for its state and score without a check, so one
 * must exist while they update.
 */
#include "activities/gym/skipping_rope.h"

#include <algorithm>
#include <cmath>

#include "activities/gym/drill_overlay.h"
#include "data/pictures/training.h"
#include "data/sounds/interface.h"
#include "data/sounds/work.h"
#include "engine/fields.h"
#include "engine/num.h"
#include "engine/random.h"
#include "engine/world.h"
#include "input/glyphs.h"
#include "shell/sfx.h"
#include "text/draw_text.h"
#include "text/kit.h"

static const Placeable<oSkiprope> rope;
static const Placeable<oFootConnector> zones;

// By Foot.
// clang-format off
static constexpr struct ArrowLane {
    double x;
    int KeyState::*key;
    double points;
    Sound step;
} lanes[] = {
    {336, &KeyState::keyLeftPress,  1.5, treadmillStep1},
    {384, &KeyState::keyRightPress, 1.5, treadmillStep1},
    {360, &KeyState::keyUpPress,    2,   treadmillStep2},
};
// clang-format on

// ---- The rope ----

void oSkiprope::onCreate() {
    pDrill::onCreate();
    sprite = sSkipRope;
    frameSpeed = 0;
}

void oSkiprope::dropArrow() {
    // One number is the lane, the arrow's picture and its Foot, so all three must keep the same
    // order.
    const int foot = chance.upTo(2);
    create<oFoot>(lanes[foot].x, y, "Arrows").frame = foot;
}

// It is heard on its way up and on its way down, however many frames it has turned through.
void oSkiprope::swish() {
    constexpr double skip = 3, skip2 = 9;  // frames of the rope
    // How far the rope has turned since the last update. It has to be worked out before this
    // update's press and braking change the speed.
    const double turned = frameSpeed * sprite->rate / second;
    const auto passes = [&](double mark) {
        // Counts the whole turns completed past the mark. Were the rope 12 frames long, going from
        // 2 to 16 passes mark 3 twice: floor(13 / 12) - floor(-1 / 12) = 1 + 1. Cutting towards
        // zero instead would lose the first.
        return int(std::floor((frameBefore + turned - mark) / sprite->frames) -
                   std::floor((frameBefore - mark) / sprite->frames));
    };
    for (int left = passes(skip); left > 0; --left) {
        playEffect(aSwish, 1, 1 + 0.1 * frameSpeed, 0);
        dropArrow();
    }
    for (int left = passes(skip2); left > 0; --left) {
        playEffect(aSwish, 1, 1.2 + 0.1 * frameSpeed, 0);
        if (phase == twoArrowsATurn) dropArrow();
    }
}

void oSkiprope::slowDown(double share) {
    frameSpeed *= 1 - share;
    // A rope almost at a stop is drawn back to its first picture, so it doesn't hang in mid-turn.
    // After a single press of 3 that begins after 26 updates.
    if (num::le(frameSpeed, 0.2)) frame *= 0.7;
}

void oSkiprope::train() {
    if (timer < 15) phase = twoArrowsATurn;
    // Added before the braking, so a press on a still rope leaves 2.7.
    if (keyShoulderRightPress) frameSpeed += 3;
    slowDown(0.1);
}

void oSkiprope::settle() {
    // Arrows still in the air go without costing points.
    for (oFoot& arrow : all<oFoot>()) arrow.destroy();
    slowDown(0.2);
}

void oSkiprope::onUpdate() {
    swish();
    pDrill::onUpdate();
    // Taken last, after slowDown may have pulled the picture back, or the next swish would start
    // from the wrong place.
    frameBefore = frame;
}

void oSkiprope::onDraw() {
    if (isTraining() && showButton)
        drawDrillButton(IconPadIconForVerb(Verb::buttonR1), x + 48, y + 24);
    drawTrainee(sSkipper, int(frame), x, y);
    draw::sprite(sprite, frame, x, y);
}

// Each press of the button over the gauge drives a little skipper down it. His rope turns with the
// real one, and beside him stands what its speed adds to a catch.
void oSkiprope::drawGauges() const {
    constexpr Rect gauge = area(505, 179, 30, 200);
    constexpr int heats[] = {pal::sky, pal::lime, pal::gold, pal::orange, pal::scarlet};
    constexpr int pitch = 10, steps = 19, stepsToAHeat = 4;
    // Stops 20 px short of the gauge's end, which a speed of 6 reaches. At speed 1 the level is
    // 30, and the chevrons at 0, 10 and 20 light up.
    const double level = std::min(std::round(30 * frameSpeed), heightOf(gauge) - 20);
    drawBox(sDrillPanel, gauge);
    for (int step = 0; step < steps; ++step) {
        draw::sprite(
            sGaugeChevron, 0, centreOf(gauge), gauge.top + 4 + step * pitch,
            {.tint = heats[step / stepsToAHeat], .alpha = step * pitch < level ? 1 : 0.25});
    }
    const double badge = gauge.top + std::max(level, 18.0);
    // Scales the rope's frame to the badge's own count of pictures, so both finish a turn
    // together.
    draw::sprite(sRopeBadge, frame * sRopeBadge->frames / sprite->frames, centreOf(gauge), badge);
    if (frameSpeed >= 1) {
        const KeepPen kept;
        LocSetFont(Font::large);
        TextShadow(gauge.right + 9, badge, Align::left, Align::middle, pal::lemon, pal::ink,
                   "+" + wholeText(frameSpeed), 2);
    }
}

void oSkiprope::fields(Fields& f) {
    pDrill::fields(f);
    f("phase", phase).in(oneArrowATurn, twoArrowsATurn);
}

// ---- Arrows ----

void oFoot::onCreate() {
    sprite = sArrowLane;
    frameSpeed = 0;
}

void oFoot::onUpdate() {
    y += fallSpd;
    // A missed arrow goes in any case, but costs points only during the training.
    if (y <= currentRoom().height - 72) return;
    destroy();
    const Ref<oSkiprope> drill = first<oSkiprope>();
    if (!drill->isTraining()) return;
    drill->losePoints(5);
    playUi(badSelect);
}

void oFoot::onDraw() {
    draw::sprite(sprite, frame, x, y + 1, {.tint = black});
    draw::sprite(sprite, frame, x, y, {.tint = pal::lime});  // white would be lost on a white suit
}

// ---- Zones ----

void oFootConnector::onCreate() { mask = sArrowLane; }

void oFootConnector::onUpdate() {
    // After a press the zone is deaf for nine updates; in the tenth the count reaches 0 and the
    // keys are read again at once.
    if (activatedTimer > 0 && --activatedTimer > 0) return;
    oSkiprope& drill = *first<oSkiprope>();
    const ArrowLane& lane = lanes[int(foot)];
    if (!drill.isTraining() || !(drill.*lane.key)) return;
    // Set before looking for an arrow, so a press at nothing also makes the zone deaf for a while.
    activatedTimer = activatedTimerInit;
    const Ref<oFoot> arrow = touching<oFoot>(*this).first();
    caught = bool(arrow);
    if (!arrow) return;
    // The drug doubles the lane's points but not the rope's share: an up arrow at speed 1.5 gives
    // 2 * 2 + 1.5 = 5.5.
    drill.currentScore += lane.points * (drugBoosts(agilitySkill) ? 2 : 1) + drill.frameSpeed;
    arrow->destroy();
    playUi(audioSelected);
    playEffect(lane.step, 0.3);
}

void oFootConnector::onDraw() {
    draw::sprite(sArrowSlot, int(foot), x, y);
    if (activatedTimer == 0) return;
    draw::sprite(sArrowLane, int(foot), x, y, {.tint = pal::gold});
    // As the count runs from 10 down to 1 this goes through pictures 0, 1 and 2.
    if (caught) draw::sprite(sDrillBurst, (activatedTimerInit - activatedTimer) / 4, x, y);
}

void oFootConnector::fields(Fields& f) {
    // onUpdate indexes `lanes` with this unchecked, so it must stay below their number.
    f("foot", foot).index(std::size(lanes));
    f("activatedTimer", activatedTimer);
}
