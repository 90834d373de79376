/*
 * Turns the two punch buttons into pushes on a hanging bag and scores each by the bag's angle.
 * train picks the judge for the current phase, and settle then moves the bag, the line and the
 * gloves on by a frame. The angle is shared by the judging, the swing and the drawing, and the
 * zones are drawn from the same limits that score, so a change to one of those constants alters
 * both.
 */
#include "activities/gym/heavy_bag.h"

#include "data/palette.h"
#include "data/pictures/training.h"
#include "data/sounds/interface.h"
#include "data/sounds/work.h"
#include "engine/fields.h"
#include "engine/random.h"
#include "engine/world.h"
#include "fight/hit_volume.h"
#include "match/hall/camera_gate.h"
#include "shell/flash.h"
#include "shell/sfx.h"

static const Placeable<oHeavyBag> placeable;

constexpr double swungOut = 45, outOfReach = 90, nearLine = 6;  // degrees

void oHeavyBag::onCreate() {
    pDrill::onCreate();
    sprite = sHeavyBag;
    moveTarget();
    // The line starts on its target, not gliding in from 0.
    currentDir = targetDir;
}

void oHeavyBag::moveTarget() {
    targetDir = chance.between(-25, 25);
    // Each call sets the timer for the next, so the one call in onCreate keeps the line wandering.
    nextTarget.set(120);
}

// ---- Punches: each is judged by the picture that the player has seen ----

void oHeavyBag::punch(int hand, double push) {
    gloves[hand].strike(0.7);
    yOffset = fancy.real(50, 64);
    takePunch(push);
}

void oHeavyBag::scoreHit(double points, double freeze, double shake, double bloom) {
    currentScore += points * (drugBoosts(powerSkill) ? 2 : 1);
    HitFreeze(freeze);
    screenShake(0.125, shake);
    flash.bloom = bloom;
}

void oHeavyBag::punchAtLine(int hand) {
    // Beyond this the punch finds no bag: no glove, no push, no score.
    if (num::ge(std::abs(angle), 28)) return;
    punch(hand, hand == 0 ? 0.8 : -0.8);
    // With the line at 10 degrees, a bag at 10.8 scores 10 points, one at 14 scores 1, and one at
    // 17 is only pushed.
    const double gap = std::abs(angle - currentDir);
    if (num::le(gap, 1)) {
        playUi(audioSelected);
        playEffect(aTrainingPunch, 0.15, fancy.real(0.9, 1.05));
        scoreHit(10, 60, 1.6, 0.5);
        flash.chromatic = 0.5;
        // Throws the line to the mirrored angle, from where settle eases it back to its target.
        // From 10 it goes to -10 and, with the target still at 10, is at -8 after that frame.
        currentDir = -currentDir;
    } else if (num::le(gap, nearLine)) {
        scoreHit(1, 40, 1.1, 0.1);
    }
}

void oHeavyBag::punchOutwards(int hand) {
    if (num::ge(std::abs(angle), outOfReach)) return;
    punch(hand, hand == 0 ? 0.3 : -0.4);
    // Jabs score on the right and straights on the left: a jab at 50 degrees pays, at -50 it does
    // not. A punch short of the zone has still pushed, which is how the bag is worked up to it.
    if (num::lt(hand == 0 ? angle : -angle, swungOut)) return;
    AudioSuccess();
    scoreHit(2, 40, 1.1, 0.1);
}

void oHeavyBag::train() {
    if (keyJab || keyStraight) {
        // The flag serves as the index of the hand, so both buttons together count as a straight.
        const int hand = keyStraight;
        phase == linePhase ? punchAtLine(hand) : punchOutwards(hand);
    }
    // Set after the punch, so that a punch in the frame of the change is judged by the zones last
    // drawn.
    if (timer <= 15) phase = swingPhase;
    settle();
}

void oHeavyBag::settle() {
    currentDir = num::lerp(currentDir, targetDir, 0.1);
    // A glove struck in this frame has faded once, to 0.9, before it is first drawn.
    for (GloveImage& glove : gloves) glove.fade();
    fallBack();
    angle += angleVel;
    angleVel *= swingKept;
    squash.ease(0.125);
}

// ---- Drawing. Angles are the bag's: 0 is straight down. ----

static Shape::Point along(const Instance& hook, double angle, double length) {
    // sine(angle + 90) is the cosine, so 0 gives a point straight below the hook and 90 one level
    // with it on the right.
    return {float(hook.x + sine(angle) * length), float(hook.y + sine(angle + 90) * length)};
}

// Edged in ink, to be seen before the bag as well as the night.
static void drawRay(const Instance& hook, double angle, double length, int colour) {
    const Shape::Point end = along(hook, angle, length);
    pen.colour = pal::ink;
    draw::line(hook.x, hook.y, end.x, end.y, 3.5);
    pen.colour = colour;
    draw::line(hook.x, hook.y, end.x, end.y, 2);
}

static void draw_sector(const Instance& hook, double from, double to, double radius) {
    constexpr int steps = 24;
    Shape sector;
    sector.add(hook.x, hook.y);
    for (int step = 0; step <= steps; ++step) {
        const Shape::Point rim = along(hook, num::lerp(from, to, double(step) / steps), radius);
        sector.add(rim.x, rim.y);
    }
    draw::fill(sector);
}

constexpr double reach = 256, pointer = 100;  // px from the hook

void oHeavyBag::drawZones() const {
    const KeepPen kept;
    pen.colour = pal::gold;
    pen.alpha = 0.4;
    if (phase == linePhase)
        return draw_sector(*this, currentDir - nearLine, currentDir + nearLine, reach);
    // Spokes, which light up while the bag is among them.
    constexpr int spokes = 5, lights[] = {pal::orange, pal::gold, pal::lemon};
    // (90 - 45) / 5 = 9 degrees to a spoke.
    constexpr double spoke = (outOfReach - swungOut) / spokes;
    pen.alpha = 0.85;
    for (const int side : {-1, 1}) {
        for (int i = 0; i < spokes; ++i) {
            const double from = swungOut + i * spoke;
            // Even spokes are one light brighter than odd ones, and the bag's presence on that
            // side adds one more: orange and gold at rest, gold and lemon when lit. The index
            // stays within 0 to 2.
            pen.colour = lights[(i % 2 == 0) + (side * angle >= swungOut)];
            draw_sector(*this, side * from, side * (from + spoke), pointer);
        }
    }
}

// Over the bag, which would hide them just when they matter.
void oHeavyBag::drawLines() const {
    const KeepPen kept;
    if (phase == linePhase)
        drawRay(*this, currentDir, reach, pal::gold);
    else
        for (const int side : {-1, 1}) drawRay(*this, side * swungOut, pointer, pal::gold);
    drawRay(*this, angle, pointer, white);
    const Shape::Point tip = along(*this, angle, pointer);
    draw::sprite(sArrowBag, 0, tip.x, tip.y, {.angle = angle - 90});
}

void oHeavyBag::drawArms() const {
    constexpr double usualOffset = 57;
    for (const int side : {-1, 1}) {
        const GloveImage& glove = gloves[side > 0];
        const int pose = glove.armPose();
        glove.draw(x + (24 - glove.slide) * side, y + yOffset, side, 90);
        // The landed picture lasts while alpha is over 0.65, so for four draws (0.9 to the fourth
        // is 0.656). Only then is the arm at the height of the punch; later it is back at its
        // usual place while the glove lingers.
        drawTrainee(sHeavyBagArm, pose, x, y + (pose == 0 ? yOffset : usualOffset),
                    {.xscale = double(side)});
    }
}

// Each hand's button blinks over its glove; in the swing phase, where that hand scores.
void oHeavyBag::drawButtons() const {
    for (const int side : {-1, 1}) {
        const Shape::Point place =
            phase == linePhase ? along(*this, side * 58, 66) : along(*this, -side * 76, 80);
        drawPunchButton(side > 0, place.x, place.y);
    }
}

void oHeavyBag::onDraw() {
    if (isTraining()) drawZones();
    draw::sprite(sprite, 0, x, y, look());
    drawArms();
    if (!isTraining()) return;
    drawLines();
    if (showButton) drawButtons();
}

void oHeavyBag::fields(Fields& f) {
    pDrill::fields(f);
    f("angle", angle);
    f("angleVel", angleVel);
    f("phase", phase).in(linePhase, swingPhase);
    f("currentDir", currentDir);
    f("targetDir", targetDir);
}
