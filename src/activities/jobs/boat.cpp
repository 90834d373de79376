/*
 * Drives a fishing trip as a state machine: the boat glides in, then the player rows, stands,
 * casts, works the line and decides about the catch. Popup, instructions and confirm menu are
 * looked at in that order before the state, so the boat waits while one of them is up. The bobber
 * made by the cast carries the bite, which passes to thisCatch when landed. Leaving by the menu or
 * by rowing off the edge ends in the same closing step, which settles the day and saves.
 */
#include "activities/jobs/boat.h"

#include <cmath>
#include <numbers>

#include "career/screens/popups.h"
#include "career/world/drugs.h"
#include "career/world/meals.h"
#include "data/career/economy.h"
#include "data/career/people.h"
#include "data/pictures/computer.h"
#include "data/pictures/jobs.h"
#include "data/room_names.h"
#include "data/sounds/career.h"
#include "data/sounds/work.h"
#include "engine/devices.h"
#include "engine/fields.h"
#include "engine/num.h"
#include "engine/random.h"
#include "engine/world.h"
#include "input/players.h"
#include "input/verbs.h"
#include "shell/music.h"
#include "shell/save_slots.h"
#include "shell/session.h"
#include "shell/sfx.h"
#include "shell/transition.h"

static const Placeable<oBoat> placeable;

// Rowing settles where a push equals the drag, at about 1.19 px a frame: 0.03 * 0.9755 / 0.0245.
// Only the arrival, which has no drag, can climb to maxSpd.
constexpr double accel = 0.03, fric = 0.0245, maxSpd = 2;

void oBoat::onCreate() {
    sprite = sBoat;
    sound::stop(computerhum);
    loopEffect(aFishingLoop);
    ConfirmMenuInit(*this);
}

void oBoat::onCleanUp() { sound::stop(aFishingLoop); }

void oBoat::become(State next) {
    state = next;
    // For these 30 frames keyBack is ignored, so one press can't flip him straight back between
    // rowing and standing.
    inputTimer = 30;
    powerMiniGame = false;
    rodPower = 0;
}

// ---- Rowing ----

void oBoat::drift() {
    hspd = num::clamp(num::lerp(hspd, 0, fric), -maxSpd, maxSpd);
    x += hspd;
}

void oBoat::row() {
    playerFrame = seated;
    const bool ready = --inputTimer <= 0;
    xInput = ready ? keyRight - keyLeft : 0;
    if (ready && keyBack) become(State::standing);
    hspd += xInput * accel;
    drift();
    if (!num::eq(hspd, 0)) facing = hspd > 0 ? 1 : -1;
}

void oBoat::splashOars() {
    // A slow boat skips the count and only resets the timer, so a stroke sounds just when the full
    // 80 frames have run at speed and he is rowing at that moment.
    if (std::abs(hspd) >= 0.2 && --rowTimer > 0) return;
    if (rowTimer == 0 && xInput != 0)
        playEffect(fancy.oneOf({aRow1, aRow2, aRow3}), 0.4, fancy.real(1, 1.1));
    rowTimer = rowTimerInit;
}

// ---- Casting ----

void oBoat::cast() {
    line = create<oFishingBobber>(x + 40 * facing, lake::waterLine - 62, depth - 1);
    line->hspd = rodPower * 4 * facing;
    // The boat must lie still while the line is out: that state does not drift, and the check for
    // rowing off needs a speed.
    hspd = 0;
    powerMiniGame = false;
    rodPower = 0;
    state = State::lineOut;
}

void oBoat::stand() {
    playerFrame = powerMiniGame ? heaving : withRod;
    drift();
    if (powerMiniGame) {
        if (num::ge(rodPower, 1)) powerMiniGameDir = -1;
        if (num::le(rodPower, 0.2)) powerMiniGameDir = 1;
        rodPower += 0.05 * powerMiniGameDir;
    }
    rodPower = num::clamp(rodPower, 0.2, 1);
    if (pressed(Verb::action)) {
        if (powerMiniGame) return cast();
        powerMiniGame = true;
    }
    if (--inputTimer <= 0 && keyBack) become(State::rowing);
}

// ---- With the line out ----

// The stick on the screen can't turn it.
bool oBoat::hasReel() const { return PlayerLiveGamepad().has_value(); }

// One for every 110 degrees that the right stick goes round, either way.
bool oBoat::reelPulse() {
    constexpr double reelThreshold = 110, reelDeadzone = 0.25;
    const std::optional<int> pad = PlayerLiveGamepad();
    const devices::Stick stick = pad ? devices::pad(*pad).rightStick : devices::Stick{};
    if (std::hypot(stick.x, stick.y) <= reelDeadzone) {
        reelAccum = std::max(0.0, reelAccum - 5);
        return false;
    }
    const double angle = std::atan2(stick.y, stick.x) * 180 / std::numbers::pi;
    // remainder takes the short way round: from 170 to -170 degrees counts as 20, not 340. The
    // first reading is compared with itself and adds nothing.
    reelAccum += std::abs(std::remainder(angle - reelAnglePrev.value_or(angle), 360));
    reelAnglePrev = angle;
    if (reelAccum < reelThreshold) return false;
    reelAccum -= reelThreshold;
    return true;
}

void oBoat::snap() {
    playEffect(aSnap);
    if (line->bite->weight >= lake::monsterWeight) first<oFishSpawner>()->FishSpawnBackup();
    line->bite->release();
    state = State::standing;
}

void oBoat::land() {
    thisCatch = line->bite;
    thisCatch->x = x;
    thisCatch->y = lake::waterLine - 72;
    thisCatch->depth = depth - 1;
    catchTimer = 80;
    state = State::catchInHand;
}

void oBoat::workLine(bool reels) {
    canCatch = line->bite && std::abs(line->x - x) <= landingReach;
    const bool pulling = keyRight - keyLeft == -facing;
    playerFrame = pulling ? fighting : waiting;
    if (!line->fight(pulling, reels)) {
        snap();
    } else if (!keyCancel) {
        return;
    } else if (playEffect(aSplash); canCatch) {
        land();
    } else {
        if (line->bite) line->bite->release();
        state = State::rowing;
    }
    // Reached when the line has snapped, the fish is landed or he takes the line in. snap and land
    // need the bobber's bite, so the bobber is destroyed last.
    line->destroy();
}

void oBoat::holdCatch() {
    thisCatch->visible = catchTimer > 0;
    playerFrame = catchTimer > 0 ? proud : withRod;
    if (catchTimer > 0) {
        --catchTimer;
    } else if (pressed(Verb::action) && FridgeRoomForFish() > 0) {
        // The popup still needs the fish's weight and type, so the fish is destroyed after it.
        // With a full fridge, letting go is the only way on.
        const Meal& meal = body.fishCaught.emplace_back(thisCatch->meal);
        NewPopupFish(meal.names[0], thisCatch->weight, meal.calorie, sFishesClose, thisCatch->type);
        thisCatch->destroy();
        state = State::rowing;
    } else if (keyBack) {
        thisCatch->release();
        state = State::rowing;
    }
}

// ---- Going home ----

void oBoat::FishingEnd() {
    // A boat past the edge calls this every frame, and a second run would take the day's toll
    // again.
    if (exists<oTransition>()) return;
    economy.energyBetweenMatch = 0;
    DegradeRandomNutrition();
    people.fighterPlayer->weight += body.currentDrug == Drug::growthHormone ? 1 : 2;
    if (RestingHeartChange(-1) != 0) body.fishingHeartMessage = true;
    music.musicActive = false;
    storeCaughtFish();
    saveGame(session.loadIndex);
    Transition(rm_career);
}

// ---- Each frame ----

void oBoat::onUpdate() {
    if (popupIsOpen()) return;
    get_input(*this);
    if (fishingIntro) {
        fishingIntro = !keyStart;
        return;
    }
    if (confirmDisplay) {
        ConfirmMenuNavigate(*this, *this);
        if (keySelect && confirmIndex == 0) FishingEnd();
        if (keySelect || keyBack) ConfirmMenuEnable(*this, false);
        return;
    }
    // This relies on the enum's order: rowing, standing and lineOut come before arriving and
    // catchInHand, where the menu can't be opened.
    if (keyStart && state <= State::lineOut) return ConfirmMenuEnable(*this, true);

    const bool reels = reelPulse();
    switch (state) {
        case State::arriving:
            hspd = std::min(hspd + accel, maxSpd);
            x += hspd;
            if (x >= 80) state = State::rowing;
            return splashOars();
        case State::rowing: row(); break;
        case State::standing: stand(); break;
        case State::lineOut: workLine(reels); break;
        case State::catchInHand: holdCatch(); break;
    }
    splashOars();
    if (!num::eq(hspd, 0) && (facing < 0 ? x < 0 : x > 2 * currentRoom().width)) FishingEnd();
}

void oBoat::fields(Fields& f) {
    ConfirmState::fields(f);
    f("state", state);
    f("fishingIntro", fishingIntro);
    f("hspd", hspd);
    f("facing", facing);
    f("rodPower", rodPower);
    f("line", line);
    f("canCatch", canCatch);
    f("catchTimer", catchTimer);
}
