/*
 * Runs a timing drill in which shoes ride the belt toward a line and each must be answered with
 * its own button. While training, a frame may send a shoe, then picks the one to judge, then sets
 * the window's width, and judges the press last, because each step uses what the ones before have
 * settled. The treadmill sets each shoe's fate, and the shoe reads it to choose its movement, tint
 * and fading.
 */
#include "activities/gym/treadmill.h"

#include <algorithm>
#include <cmath>

#include "data/pictures/training.h"
#include "data/sounds/interface.h"
#include "data/sounds/work.h"
#include "engine/fields.h"
#include "engine/num.h"
#include "engine/random.h"
#include "engine/world.h"
#include "input/glyphs.h"
#include "shell/sfx.h"
#include "text/kit.h"

static const Placeable<oTreadmill> placeable;

// ---- The treadmill ----

double treadmillWindow(int secondsLeft) {
    // Falls from 12 to 6 over the last 30 seconds and is kept to even pixels: with 20 seconds left
    // the lerp gives 10, with 10 left it gives 8.
    return 2 * num::round(num::lerp(12, 6, 1 - secondsLeft / 30.0) / 2);
}

// The integer division lifts the multiplier by 0.1 for each full five: a streak of 4 gives 1, 12
// gives 1.2, and 50 or more stays at 2.
double oTreadmill::TreadmillStreakMult() const { return std::min(1 + streak / 5 * 0.1, 2.0); }

void oTreadmill::onCreate() {
    pDrill::onCreate();
    sprite = sTreadmill;
    frameSpeed = 0;
}

void oTreadmill::trainingBegins() {
    frameSpeed = 1;
    loopEffect(treadmillLoop);
}

void oTreadmill::trainingEnds() {
    frameSpeed = 0;
    sound::stop(treadmillLoop);
}

void oTreadmill::onCleanUp() {
    pDrill::onCleanUp();
    sound::stop(treadmillLoop);
}

void oTreadmill::sendShoe() {
    foot = 1 - foot;
    // A shoe starts 38 px before the line and moves 2 px a frame, so it needs 19 frames to get
    // there.
    create<oTrainer>(x + 38, beltLine(), depth - 1).foot = foot;
    spawnTimer = spawnRate;
}

// The oldest that still waits. One that has left the window is lost, and the streak with it.
void oTreadmill::findNextShoe() {
    nextShoe = {};
    for (oTrainer& shoe : all<oTrainer>()) {
        if (shoe.fate != oTrainer::waiting) continue;
        if (shoe.x >= x - hitWindow) {
            nextShoe = shoe;
            return;
        }
        shoe.fate = oTrainer::letThrough;
        playUi(badSelect);
        spawnRate = slowest;
        streak = 0;
        losePoints(2);
    }
}

void oTreadmill::judgePress() {
    const bool buttons[] = {keySelect != 0, pressed(Verb::action)};
    if (!buttons[0] && !buttons[1]) return;
    if (nextShoe && std::abs(nextShoe->x - x) <= hitWindow && buttons[nextShoe->foot]) {
        nextShoe->fate = oTrainer::caught;
        --spawnRate;
        // Paid before the streak grows, so the fifth catch in a row still earns the plain rate and
        // the sixth earns 1.1 times it.
        currentScore += (drugBoosts(staminaSkill) ? 16 : 8) * TreadmillStreakMult();
        ++streak;
        playUi(audioSelected);
    } else {
        if (!sound::isPlaying(badSelect)) playUi(badSelect);
        // One wrong press undoes five catches' worth of pace, but leaves the streak alone.
        spawnRate += 5;
        losePoints(2);
    }
    spawnRate = std::clamp(spawnRate, fastest, slowest);
}

void oTreadmill::train() {
    strides += 1.0 / spawnRate;
    if (--spawnTimer <= 0) sendShoe();
    findNextShoe();
    // The window never closes on a shoe that is in it.
    if (!nextShoe || nextShoe->x > x + hitWindow) hitWindow = treadmillWindow(timer);
    judgePress();
}

std::array<DrillFigure, 3> oTreadmill::panelFigures() const {
    auto figures = pDrill::panelFigures();
    if (num::gt(TreadmillStreakMult(), 1)) figures[0].multiplier = TreadmillStreakMult();
    return figures;
}

// A gate of light on the belt, as wide as a press counts.
void oTreadmill::drawWindow() const {
    const double top = beltLine() - 30, left = x - hitWindow, right = x + hitWindow;
    const bool due = nextShoe && std::abs(nextShoe->x - x) <= hitWindow;
    const int light = due ? pal::lemon : pal::gold;
    fillPlace({left, top, right, beltLine()}, pal::orange, due ? 0.6 : 0.3);
    for (const double post : {left - 1, right}) fillPlace({post, top, post + 1, beltLine()}, light);
    fillPlace({left - 1, top - 1, right + 1, top}, light);
    fillPlace({left - 1, beltLine(), right + 1, beltLine() + 3}, light);
}

void oTreadmill::onDraw() {
    constexpr int standing = 0, strideFrames = 8;
    const int pose = isTraining() ? 1 + int(strides * strideFrames) % strideFrames : standing;
    draw::sprite(sprite, frame, x, y);
    drawTrainee(sRunner, pose, x - 44, beltLine());
    if (!isTraining()) return;
    drawWindow();
    if (!nextShoe) return;
    drawDrillButton(IconPadIconForVerb(nextShoe->foot == 0 ? Verb::accept : Verb::action), x,
                    beltLine() - 41);
}

void oTreadmill::fields(Fields& f) {
    pDrill::fields(f);
    f("spawnRate", spawnRate);
    f("spawnTimer", spawnTimer);
    f("foot", foot).index(2);
    f("streak", streak);
    f("hitWindow", hitWindow);
    f("nextShoe", nextShoe);
}

// ---- A shoe ----

void oTrainer::onCreate() { sprite = sTreadmillShoe; }

void oTrainer::onUpdate() {
    constexpr double stride = 12;  // px before the line in which it comes down, and after it
    const double ahead = x - first<oTreadmill>()->x;
    if (fate == caught || ahead < -stride) {
        angle = num::lerp(angle, -55, 0.2);
        yOffset = num::lerp(yOffset, 32, 0.08);
    } else {
        // At 6 px before the line aloft is 0.5, giving an angle of 15 and a height of 8; from the
        // line on both are 0.
        const double aloft = num::clamp(ahead / stride, 0, 1);
        angle = 30 * aloft;
        yOffset = 16 * aloft;
    }
    if (!landed && ahead <= 0) {
        landed = true;
        const Sound step = fancy.oneOf(treadmillStep);
        if (!sound::isPlaying(step)) playEffect(step);
    }
    if (fate == caught) ++sinceCaught;
    x -= spd;
    // ahead dates from before the move, so spd is taken off to test where the shoe is now.
    if (ahead - spd < -48) destroy();
}

void oTrainer::onDraw() {
    constexpr int tints[] = {white, pal::lime, pal::scarlet};  // by Fate
    // One that is done with fades, or it would hide the runner.
    const double past = first<oTreadmill>()->x - x;
    const double alpha = fate == waiting ? 1 : num::clamp(1.5 - past / 24, 0, 1);
    draw::sprite(sprite, 0, x, y - yOffset, {.angle = angle, .tint = tints[fate], .alpha = alpha});
    // Adding past gives the treadmill's x, so the burst stays on the line while the shoe moves
    // away, three frames to each of its three pictures.
    if (fate == caught && sinceCaught < 9)
        draw::sprite(sDrillBurst, sinceCaught / 3, x + past, y - 12);
    if (fate == waiting) draw::sprite(sArrowBag, 0, x, y + 6, {.angle = 90});
}

void oTrainer::fields(Fields& f) {
    f("foot", foot).index(2);
    f("fate", fate).in(waiting, letThrough);
}
