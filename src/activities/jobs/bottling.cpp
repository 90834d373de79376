/*
 * Runs a bottling shift: bottles fall onto a moving belt, the gun sprays drops, bottles take those
 * that reach their mouths, and the capper closes a bottle and pays for what is in it. The belt
 * object is the hub: it holds the keys, score, pay and drill state, and the others reach it
 * through job(), so it must exist whenever they run. A bottle's capacity carries the result from
 * gun to capper, and drops that miss take a little off score and pay.
 */
#include "activities/jobs/bottling.h"

#include <algorithm>
#include <cmath>

#include "activities/gym/drill_overlay.h"
#include "data/pictures/jobs.h"
#include "data/pictures/training.h"
#include "data/sounds/career.h"
#include "data/sounds/fight.h"
#include "data/sounds/work.h"
#include "engine/clock.h"
#include "engine/fields.h"
#include "engine/num.h"
#include "engine/random.h"
#include "engine/screen.h"
#include "engine/world.h"
#include "input/glyphs.h"
#include "shell/sfx.h"
#include "text/kit.h"

static const Placeable<oTread> belt;
static const Placeable<oCapper> capper;
static const Placeable<oSodaGun> gun;

static oTread& job() { return *first<oTread>(); }

static void askFor(Verb button, double x, double y) {
    if (gameClock.frame / 10 % 2 == 0) drawDrillButton(IconPadIconForVerb(button), x, y);
}

// ---- The belt ----

constexpr int framesBetweenBottles = 84;

void oTread::onCreate() {
    pDrill::onCreate();
    sprite = sConveyor;
    frameSpeed = 0;
    supply.set(framesBetweenBottles);
}

void oTread::dropBottle() {
    // Set again before running is looked at, so the timer keeps going while no bottle may fall.
    supply.set(framesBetweenBottles);
    if (running) create<oBottle>(522, 252 + chance.real(-2, 4), depth - 3);
}

void oTread::trainingBegins() {
    frameSpeed = 1;
    loopEffect(aConBelt);
}

void oTread::trainingEnds() {
    running = false;
    frameSpeed = 0;
    sound::stop(aConBelt);
}

void oTread::spill() {
    // Drops still in the air when the training is over cost nothing.
    if (!isTraining()) return;
    losePoints(0.02);
    moneyMade = std::max(0.0, moneyMade - 0.01);
}

void oTread::onCleanUp() {
    pDrill::onCleanUp();
    sound::stop(aConBelt);
}

void oTread::fields(Fields& f) {
    pDrill::fields(f);
    f("running", running);
}

// ---- A drop ----

namespace {

class oSodaSplash : public Instance {
public:
    void onCreate() override {
        sprite = sSodaSplash;
        dried.set(15);
    }

private:
    Timer dried{this, &oSodaSplash::destroy};
};

class oSodaJuice : public Instance {
public:
    void onCreate() override {
        sprite = sSodaDrop;
        // What decides how the drop falls is drawn from chance, while its spin and the place of
        // its splash, which are for show, come from fancy.
        yThresh = chance.between(240, 265);
        speed = chance.real(1.5, 1.9);
        direction = 270 + chance.real(-4, 4);
        gravity = 0.12;
    }
    void onUpdate() override {
        angle += spin;
        if (y <= yThresh) return;
        create<oSodaSplash>(x + fancy.real(-3, 3), y, depth);
        job().spill();
        destroy();
    }
    void onDraw() override { draw::sprite(sprite, 0, x, y, {.angle = angle}); }

private:
    double yThresh = 0;  // below this it has missed
    const double spin = fancy.oneOf({-2, 2});
    double angle = 0;
};

}  // namespace

// ---- A bottle ----

void oBottle::onCreate() {
    sprite = sBottle;
    mainPitch = 0.85 + fancy.real(0, 0.1);
}

// capacity is a height in pixels of the contents picture, so full means as tall as that picture.
bool oBottle::isFull() const { return num::ge(capacity, sBottleContents->height); }

void oBottle::catchDrop() {
    const Ref<oSodaJuice> drop = within<oSodaJuice>(x, mouthY(), 6).first();
    // A full open bottle leaves the drop to fall on and spill. A capped one destroys it without
    // filling, so that drop costs nothing.
    if (!drop || (isFull() && !capped)) return;
    drop->destroy();
    if (capped) return;
    capacity = std::min<double>(capacity + 0.6, sBottleContents->height);
    if (!sound::isPlaying(aBottleSwill))
        playEffect(aBottleSwill, 0.6 * (mainPitch + capacity * 0.04), mainPitch + capacity * 0.03);
}

void oBottle::onUpdate() {
    if (z > 0) {
        z -= 2;
        if (z <= 0) playEffect(aBottleFall, 0.12);
        return;
    }
    if (job().running && !held) x -= oTread::moveSpd;
    catchDrop();
    if (x < view.x - 8) destroy();
}

void oBottle::onDraw() {
    const double width = sBottleContents->width, height = sBottleContents->height;
    // The belt is dark under it, and on the side that the window's light doesn't reach.
    fillPlace(area(x - 6, y, 14, 1), pal::ink);
    fillPlace(area(x + 5, y - 2, 7, 2), pal::ink);
    // Cuts the picture from below: a capacity of 6 shows its lowest 6 rows, with their foot kept
    // at y - 1.
    draw::part(sBottleContents, 0, {0, height - capacity, width, height}, x - width / 2,
               y - 1 - capacity);
    draw::sprite(sprite, 0, x, y - z);
    if (capped) draw::sprite(sBottleCap, 0, x, y - 27);
}

void oBottle::fields(Fields& f) {
    f("capacity", capacity);
    f("capped", capped);
}

// ---- The capper ----

void oCapper::grip() {
    heldItem = {};
    const auto distanceTo = [&](const oBottle& one) { return std::hypot(one.x - x, one.y - y); };
    for (oBottle& bottle : within<oBottle>(x, y, 4)) {
        // Takes the nearest open bottle within 4 px; capped ones are skipped, so none can be paid
        // for twice.
        if (!bottle.capped && (!heldItem || distanceTo(bottle) < distanceTo(*heldItem)))
            heldItem = bottle;
    }
    state = heldItem ? State::holding : State::goingUp;
    if (!heldItem) return;
    for (const Sound sound : {aBottleRattle, aCan, impactPunch}) playEffect(sound);
    heldItem->x = x;
    // From here catchDrop adds nothing more, so the amount paid in letGo is fixed now.
    heldItem->held = heldItem->capped = true;
    capperTimer = 20;
}

void oCapper::letGo(oTread& job) {
    heldItem->held = false;
    state = State::goingUp;
    playEffect(aCreak);
    if (!job.isTraining()) return;
    // A capacity of 10 gives 9.5 points and 3 in pay; an empty bottle gives nothing and sends no
    // cash.
    job.currentScore += heldItem->capacity * 0.95;
    job.moneyMade += heldItem->capacity * 0.3;
    if (heldItem->capacity > 0) sendCashToPay(x, heldItem->mouthY(), 7);
}

// Once sent down, the arm finishes its round without further keys: 6 frames down, 20 holding if it
// found a bottle, and 6 up.
void oCapper::onUpdate() {
    switch (state) {
        case State::idle:
            if (!job().keyL2 || !job().isTraining()) break;
            state = State::goingDown;
            playEffect(aCreak);
            playEffect(_4__Creak);
            break;
        case State::goingDown:
            if (++armY == 6) grip();
            break;
        case State::holding:
            if (--capperTimer == 0) letGo(job());
            break;
        case State::goingUp:
            if (--armY == 0) state = State::idle;
            break;
    }
}

void oCapper::onDraw() {
    draw::sprite(sCappingArm, 0, x, y + armY);
    draw::sprite(sCappingMachine, 0, x, y);
}

void oCapper::fields(Fields& f) { f("state", state); }

// ---- The gun ----

void oSodaGun::onCreate() {
    sprite = sSodaGun;
    depth -= 2;  // behind the bottles, or its hose would hide how full they are
    // xx and yy are where the gun is steered to, and x and y follow. Starting them equal keeps it
    // from sliding off at first.
    xx = x;
    yy = y;
}

void oSodaGun::onUpdate() {
    const oTread& keys = job();
    // The camera is still on its way down before the countdown.
    if (keys.state != DrillState::start) {
        xx = num::clamp(xx + 3 * (keys.keyRight - keys.keyLeft), view.x, view.x + view.width);
        yy = num::clamp(yy + 2 * (keys.keyDown - keys.keyUp), view.y, view.y + view.height);
    }
    x = num::lerp(x, xx, 0.2);
    y = num::lerp(y, yy, 0.2);
    if (!keys.keyR2 || !keys.isTraining()) return sound::stop(aSprayLoop);
    create<oSodaJuice>(x + nozzleRight, y - nozzleUp, depth + 1);
    // A drop leaves on every frame that the key is down, but the loop is started only when it
    // isn't already playing.
    if (!sound::isPlaying(aSprayLoop)) loopEffect(aSprayLoop, 0.15);
}

void oSodaGun::onDraw() {
    // The hose hangs from the capper's side, and sags most when the gun is near.
    const oCapper& machine = *first<oCapper>();
    const double right = machine.x + 20 - x, down = machine.y - 34 - y;
    // A distance of 80 px gives a sag of 8; from 96 px on it stays at 6.
    const double length = std::hypot(right, down), sag = std::max(6.0, 18 - length / 8);
    // Two px to a link. Even with no distance at all the sag makes 18 links, so the division below
    // can't be by zero.
    const int links = int(length + 2 * sag) / 2;
    for (int link = links; link >= 0; --link) {
        const double share = double(link) / links;
        // The last term is 0 at both ends and equals sag in the middle.
        draw::sprite(sSodaHose, 0, std::round(x + right * share),
                     std::round(y + down * share + 4 * sag * share * (1 - share)));
    }
    draw::sprite(sprite, 0, x, y);
    drawTrainee(sBottler, job().keyR2 && job().isTraining(), x, y);
    if (!job().keyR2 && job().state != DrillState::result) askFor(Verb::buttonR2, x + 10, y - 38);
    // The gun may hang before the capper, whose button shows all the same.
    if (job().isTraining()) askFor(Verb::buttonL2, machine.x, machine.y - 34);
    if (job().state != DrillState::timer) return;
    // While he is counted in, arrows say that his seat can be steered.
    for (const double side : {-1, 1})
        draw::sprite(sGreenArrow, 0, x - 8 + side * (44 + gameClock.frame / 4 % 6), y - 8, {side});
}

void oSodaGun::onCleanUp() { sound::stop(aSprayLoop); }

void oSodaGun::fields(Fields& f) {
    f("xx", xx);
    f("yy", yy);
}
