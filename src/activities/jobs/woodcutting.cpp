/*
 * Runs the woodcutting as three objects that look one another up in the world: the block lays logs
 * and keeps the score, the axe swings and has to be worked free, and the barrow counts what was
 * split. The axe goes from raised to swinging to stuck and back, and a new log comes only while it
 * is raised. A swing that touches a log asks the block to strike, which splits it into the barrow
 * or just chips it. A full barrow holds up the supply until the player sends it off.
 */
#include "activities/jobs/woodcutting.h"

#include <cmath>

#include "activities/gym/drill_overlay.h"
#include "career/towel_boy_gate.h"
#include "data/pictures/jobs.h"
#include "data/pictures/training.h"
#include "data/sounds/crowd.h"
#include "data/sounds/fight.h"
#include "engine/clock.h"
#include "engine/fields.h"
#include "engine/num.h"
#include "engine/random.h"
#include "engine/world.h"
#include "input/glyphs.h"
#include "match/hall/camera_gate.h"
#include "shell/flash.h"
#include "shell/sfx.h"
#include "text/terms.h"

static const Placeable<oWoodBlock> block;
static const Placeable<oAxe> axe;
static const Placeable<oWheelbarrow> barrow;

static oWoodBlock& job() { return *first<oWoodBlock>(); }

static void askFor(int icon, double x, double y) {
    if (job().isTraining() && job().showButton) drawDrillButton(icon, x, y);
}

// ---- What flies off ----

namespace {

class oWoodPieces : public Instance {
public:
    double scale = 1;

    void onCreate() override {
        sprite = sWoodDebris;
        frameSpeed = 0;
        speed = 2;
        direction = fancy.real(45, 135);
        gravity = 0.1;
    }
    // A piece fades out in 34 frames and then removes itself. The spin turns its flight as well as
    // its picture.
    void onUpdate() override {
        direction += spin;
        angle += spin;
        alpha -= 0.03;
        if (alpha <= 0) destroy();
    }
    void onDraw() override {
        draw::sprite(sprite, frame, x, y, {scale, scale, angle, white, alpha});
    }

private:
    const double spin = fancy.oneOf({-2, 2});
    double angle = 0, alpha = 1;
};

}  // namespace

// A piece's number is also its frame, so the six of a split show frames 0 to 5.
static void burst(const oWood& log, int pieces, double scale) {
    for (int i = 0; i < pieces; ++i) {
        oWoodPieces& piece = create<oWoodPieces>(log.x, log.y - 14, log.depth - 2);
        piece.frame = i;
        piece.scale = scale;
    }
}

// ---- Block and log ----

void oWood::onCreate() {
    sprite = sLog;
    frame = fancy.upTo(2);
    frameSpeed = 0;
}

void oWood::onDraw() {
    Instance::onDraw();
    if (first<oAxe>()->state == oAxe::State::raised)
        askFor(IconPadIconForVerb(Verb::buttonR1), x, y - 42);
}

void oWoodBlock::onCreate() {
    pDrill::onCreate();
    sprite = sWoodBlock;
    loopEffect(aBackyardLoop);
}

void oWoodBlock::onCleanUp() {
    pDrill::onCleanUp();
    sound::stop(aBackyardLoop);
}

// While a log lies there only woodTimer runs, and it stops at 0. The wait for the next log begins
// when this one is gone.
void oWoodBlock::train() {
    if (log) {
        woodTimer = std::max(woodTimer - 1, 0);
        return;
    }
    if (first<oWheelbarrow>()->isFull()) return;
    // The countdown comes first in the test, so it goes on while the axe is stuck; the log then
    // appears as soon as the axe is raised. A full barrow returns earlier and stops the countdown
    // too.
    if (--spawnTimer > 0 || first<oAxe>()->state != oAxe::State::raised) return;
    log = create<oWood>(x, y, depth - 2);
    playEffect(beeptraining);
    spawnTimer = 60;
    woodTimer = woodTimerInit;
}

void oWoodBlock::split() {
    screenShake(0.125, 3.5);
    flash.bloom = 0.5;
    gameClock.hitStop(80);
    sfx.bigwoodSound = sfx.tumbleSound = true;
    // A quick blow at 30 earns 20 points. A log that was chipped first may split at 0 and earn
    // nothing here.
    currentScore += woodTimer * 2 / 3.0;
    moneyMade += 2;
    sendCashToPay(log->x, log->y - 14, 5);
    burst(*log, 6, 1);
    // Only now, because the cash and the pieces start from its place.
    log->destroy();

    oWheelbarrow& barrow = *first<oWheelbarrow>();
    ++barrow.logAmount;
    if (!barrow.isFull()) return;
    TowelBoyTip("[shake]" + LocRaw("D_Gym_AxeSendWheelbarrow") + "[/shake]",
                {.x = 616, .y = 250, .showBoy = false});
    sfx.loadSound = true;
}

// Needs a log on the block; the axe makes sure by testing the touch first. The timer starts at 40,
// so a blow splits at once down to 23. From 22 on the first blow takes hp from 1 to 0, and the
// next one splits whatever the timer says.
bool oWoodBlock::strike() {
    if (woodTimer > quickUntil || log->hp <= 0) {
        split();
        return true;
    }
    --log->hp;
    screenShake(0.125, 2);
    currentScore += 2;
    burst(*log, 4, 0.4);
    return false;
}

void oWoodBlock::fields(Fields& f) {
    pDrill::fields(f);
    f("spawnTimer", spawnTimer);
    f("woodTimer", woodTimer);
    f("log", log);
}

// ---- The axe ----

constexpr double swingReach = 16;  // px that his hands go forward

void oAxe::onCreate() {
    sprite = sAxe;
    startX = x;
    startY = y;
    depth -= 3;  // before block and log, so that its head is seen where it bites
}

void oAxe::stick() {
    angle = -90;
    state = State::stuck;
    sfx.chopSound = true;
}

void oAxe::swing(oWoodBlock& block) {
    x = startX + swingReach;
    // At 2 px a frame a swing that meets nothing reaches its 16 px after 8 frames.
    y += 2;
    // The order matters: strike runs only in training and on a touch. A split leaves chips false,
    // so the axe carries on down to the block, while a chip stops it in the log.
    const bool chips = block.isTraining() && touching<oWood>(*this) && !block.strike();
    if (chips || y >= startY + 16) stick();
}

// Takes four calls at 15 each to reach 60. They lift the axe by only 8 px, so the last one puts it
// back at its exact start, or the next swing would begin too low.
void oAxe::wrench() {
    sfx.creakSound = true;
    y -= 2;
    angle += 5 * std::sin(gameClock.microseconds() * 0.0001);
    removeCurrent += 15;
    if (removeCurrent < 60) return;
    removeCurrent = 0;
    x = startX;
    y = startY;
    angle = 45;
    state = State::raised;
}

void oAxe::onUpdate() {
    oWoodBlock& block = job();
    if (state == State::swinging) {
        swing(block);
    } else if (state == State::stuck) {
        // Working the axe free doesn't depend on training, but starting a swing does.
        if (block.keySelect) wrench();
    } else if (block.keyShoulderRightPress && block.isTraining()) {
        state = State::swinging;
        angle = -100;
    }
}

void oAxe::onDraw() {
    // The woodcutter's hands follow it down, a frame for each 4 px.
    const int lowered = 1 + int(num::clamp(std::round((y - startY + 4) / 4), 0, 5));
    // It is in his hands from the first frame of the swing, before it has moved.
    const double haft = state == State::raised ? x : startX + swingReach;
    if (state == State::swinging) draw::sprite(sAxeStreak, 0, haft, y);
    draw::sprite(sprite, 0, haft, y, {.angle = angle});
    // Frame 0 is kept for the raised axe; at the full 16 px lowered is 1 + 5 = 6.
    drawTrainee(sWoodcutter, state == State::raised ? 0 : lowered, startX - 13, startY + 67);
    if (state == State::stuck) askFor(IconPadIconForVerb(Verb::accept), startX + 22, startY - 22);
}

void oAxe::fields(Fields& f) { f("state", state); }

// ---- The barrow ----

void oWheelbarrow::onCreate() {
    sprite = sWheelbarrow;
    startX = x;
}

void oWheelbarrow::onUpdate() {
    if (state == State::loading) {
        if (!isFull() || !job().keyRight || !job().isTraining()) return;
        removeTowelBoyTips();
        sfx.sendSound = true;
        job().currentScore += 10;
        // Leaving the loading state here keeps a held key from scoring the same load twice.
        state = State::away;
        return;
    }
    // Rolls off for about 50 frames, some 150 px, while it fades, then stands empty at its start
    // again.
    x += 3;
    alpha -= 0.02;
    if (num::gt(alpha, 0)) return;
    x = startX;
    alpha = 1;
    logAmount = 0;
    state = State::loading;
    sfx.loadSound = true;
}

void oWheelbarrow::onDraw() {
    // The number of logs is the frame itself, with 0 for the empty barrow, which is why the last
    // frame means full.
    draw::sprite(sprite, logAmount, x, y,
                 {.angle = state == State::away ? -15.0 : 0, .alpha = alpha});
    if (state != State::loading || !isFull() || !job().isTraining()) return;
    askFor(PadIcon::leftStickRight, x - 16, y - 52);
    // The arrow moves on 1 px every 4 frames and jumps back after 24.
    draw::sprite(sGreenArrow, 0, x + 10 + gameClock.frame / 4 % 6, y - 52);
}

void oWheelbarrow::fields(Fields& f) {
    f("state", state);
    f("logAmount", logAmount);
}
