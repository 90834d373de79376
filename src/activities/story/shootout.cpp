/*
 * Plays a first-person gunfight as a chain of steps: the player kicks a door in, fires at one
 * gunman, and the outcome picks the story scene that follows. The scene object makes the backdrop
 * and the gunman, who runs a small state machine of his own; shots pass between the two through
 * their takeBullet() methods. While aiming, the scene compares the gunman's hitpoints and its own
 * playerHit each frame, and decide() fixes the result. After a pause conclude() writes the outcome
 * to the story, saves, and starts the next scene.
 */
#include "activities/story/shootout.h"

#include <algorithm>
#include <cmath>

#include "career/hub/hub.h"
#include "career/world/ladder/matchmaking.h"
#include "data/career/booking.h"
#include "data/career/people.h"
#include "data/career/story.h"
#include "data/pictures/story.h"
#include "data/records.h"
#include "data/sounds/career.h"
#include "data/sounds/music.h"
#include "data/sounds/work.h"
#include "data/tables.h"
#include "engine/clock.h"
#include "engine/fields.h"
#include "engine/num.h"
#include "engine/random.h"
#include "engine/screen.h"
#include "fight/hit_volume.h"
#include "input/players.h"
#include "match/broadcast/audience.h"
#include "shell/save_slots.h"
#include "shell/session.h"
#include "shell/sfx.h"
#include "text/draw_text.h"
#include "text/kit.h"

constexpr int red = rgb(255, 0, 0);

void oBG::onDraw() { drawBackdrop(sMobHallway); }

// ---- The gunman ----

static double wobble() { return std::sin(gameClock.microseconds() * 0.00001); }

void oMobster::onCreate() {
    sprite = sMobster;
    frameSpeed = 0;
    pose(Pose::standing);
}

// The enum's value is the frame: standing 0, aiming 1, dead 2. The mask scale goes with it and
// sets both how large he is drawn and how high shoot() puts the muzzle flash.
void oMobster::pose(Pose how) {
    frame = int(how);
    maskXscale = maskYscale = how == Pose::standing ? 0.75 : 0.5;
}

void oMobster::takeBullet() {
    if (state == State::falling) return;
    HitFreeze(2);
    playEffect(aGrunt);
    playEffect(aBulletHit);
    // Five hits of 20 use up the 100. Nothing falls here: move() drops him, and the scene's aim()
    // reads the number to declare the win.
    hitpoints -= 20;
    // Starts above 1 while onDraw() caps it at 1: with a tenth lost per frame the overlay stays
    // full for about six frames (2 * 0.9^6 is 1.06) and then fades.
    hitFlash = 2;
    hitShake = 20;
}

void oMobster::headElsewhere() {
    targetX = chance.real(32, 768);
    mobTimer = mobTimerInit;
}

// No aim is tested, so each shot counts as a hit on the player. mobTimer was renewed in this same
// frame, as 60 is three times 20, so the pause that follows lasts a full 20 frames.
void oMobster::shoot() {
    inputs.vibrate[0] = 2;
    for (oCutsceneMobShootout& shootout : all<oCutsceneMobShootout>()) shootout.takeBullet();
    oPhotoFlash& muzzle = create<oPhotoFlash>(x, y - sprite->height * maskYscale / 2, depth - 1);
    muzzle.sprite = sMuzzleFlash;
    muzzle.size = 5;
    state = State::pausing;
    shootTimer = shootTimerInit;
}

void oMobster::move() {
    x = num::lerp(x, targetX, 0.2);
    // Tested before the timers, so a man without hitpoints doesn't fire again. If the last hit
    // comes while he is pausing, he falls when the pause is over and this runs again.
    if (hitpoints <= 0) {
        inputs.vibrate[0] = 2;
        playEffect(aDie);
        pose(Pose::dead);
        state = State::falling;
        return;
    }
    if (--mobTimer <= 0) headElsewhere();
    if (--shootTimer <= 0) shoot();
}

// Twenty updates in the doorway and 60 of moving put his first shot on the 80th. With the pause of
// 20 another follows each 80, so the fourth, which loses the fight, comes on the 320th.
void oMobster::onUpdate() {
    switch (state) {
        case State::doorway:
            if (--mobTimer > 0) break;
            pose(Pose::aiming);
            mobTimer = mobTimerInit;
            state = State::moving;
            break;
        case State::moving: move(); break;
        case State::falling:
            x += 5 * wobble();
            y += 3;
            break;
        case State::pausing:
            if (--mobTimer > 0) break;
            headElsewhere();
            state = State::moving;
            break;
        case State::retreating:
            pose(Pose::standing);
            x = num::lerp(x, 1000, 0.1);
            break;
    }
}

void oMobster::onEndUpdate() {
    hitFlash = num::lerp(hitFlash, 0, 0.1);
    hitShake = num::lerp(hitShake, 0, 0.1);
}

void oMobster::onDraw() {
    const double shakenY = y + wobble() * hitShake;
    draw::sprite(sprite, frame, x, shakenY, {maskXscale, maskYscale});
    // The stung picture may have another width, so its scale is converted to cover the same width
    // as the plain one.
    const double scale = maskXscale * sMobster->width / sMobsterStung->width;
    draw::sprite(sMobsterStung, frame, x, shakenY,
                 {scale, scale, 0, white, std::min(hitFlash, 1.0)});
}

void oMobster::fields(Fields& f) {
    f("state", state);
    f("hitpoints", hitpoints);
    f("hitFlash", hitFlash);
    f("hitShake", hitShake);
    f("targetX", targetX);
    f("mobTimer", mobTimer);
    f("shootTimer", shootTimer);
}

// ---- The player ----

constexpr int hitsSurvived = 3;
constexpr double sightRadius = 16;

oCutsceneMobShootout::oCutsceneMobShootout() : CUTSCENE({.sound = Mob_at_Door, .gain = 0.5}) {}

void oCutsceneMobShootout::onCreate() {
    CUTSCENE::onCreate();
    BG = create<oBG>(0, 0, depth + 10);
}

void oCutsceneMobShootout::kick() {
    playEffect(aBigWood);
    legY = 0;
    flash = 0.5;
    // At depth + 1 he stands behind this scene, whose door is drawn over him while it flies, and
    // before the backdrop at depth + 10.
    mobster = create<oMobster>(672, canvasHeight, depth + 1);
    scene = doorFlying;
}

void oCutsceneMobShootout::shoot() {
    --myAmmo;
    playEffect(aPistol, 0.5);
    flash = 1;
    inputs.vibrate[0] = 1;
    if (mobster && touchesPixels(*mobster, targetX, targetY, sightRadius)) mobster->takeBullet();
}

void oCutsceneMobShootout::takeBullet() {
    playEffect(aPistol);
    ++playerHit;
    flash = 1;
}

void oCutsceneMobShootout::decide(Result how) {
    sound::stop(theme.sound);
    result = how;
    scene = aftermath;
}

void oCutsceneMobShootout::aim() {
    // His hand shakes: he is a boxer.
    targetX += (keyRightBoth - keyLeftBoth) * 10 + chance.real(-8, 8);
    targetY += (keyDownBoth - keyUpBoth) * 8 + chance.real(-8, 8);
    targetX = num::clamp(targetX, 0, canvasWidth);
    targetY = num::clamp(targetY, 0, canvasHeight);
    // Fired after the sight has moved and been clamped, so the shot tests the spot that onDraw()
    // shows. An empty gun doesn't end the fight: he goes on firing until the fourth hit loses it.
    if (myAmmo > 0 && keyR2P) shoot();

    if (!mobster) return;
    // The loss is tested first: a fifth hit in the frame that finds four bullets in the player
    // comes too late.
    if (playerHit > hitsSurvived) {
        mobster->state = oMobster::State::retreating;
        decide(Result::lost);
    } else if (mobster->hitpoints <= 0) {
        HitFreeze(2);
        decide(Result::won);
    }
}

void oCutsceneMobShootout::onUpdate() {
    get_input(*this);
    switch (scene) {
        case opening: scene = atTheDoor; break;
        case atTheDoor:
            if (keyL2) kick();
            break;
        case doorFlying:
            doorX = num::lerp(doorX, -canvasWidth, 0.3);
            // The lerp creeps ever more slowly towards its target, so -760 counts as gone and the
            // rest is skipped.
            if (num::gt(doorX, -760)) break;
            doorX = -canvasWidth;
            scene = aiming;
            break;
        case aiming: aim(); break;
        case aftermath:
            // At 0.02 a frame the red is full after about 50 of the 120 frames; a win waits just
            // as long without it.
            if (result == Result::lost) fadeRed = std::min(fadeRed + 0.02, 1.0);
            if (--endTimer <= 0) scene = handingOver;
            break;
        default: finish();
    }
}

void oCutsceneMobShootout::onEndUpdate() {
    flash = num::lerp(flash, 0, 0.5);
    legY = num::lerp(legY, canvasHeight, 0.045);
}

// Whatever bout he had booked is off.
void oCutsceneMobShootout::conclude() {
    story.cutsceneMobTimeToKill.completed = true;
    story.cutsceneIndex = result == Result::won ? StoryScene::oCutsceneMobShootingPositiveOutcome
                                                : StoryScene::oCutsceneHospitalBed;
    callOffBout();
    booking.thisRef = Referee::none;
    booking.newRef = chance.upTo(3);
    contrabandResetP1();
    // Has to follow the changes above, or the save would lack them.
    saveGame(session.loadIndex);  // the outcome stands, whenever the game is closed
    // The next scene is started from here, and this one then destroys itself instead of waiting to
    // be taken away.
    for (oCareer& hub : all<oCareer>()) playSundayScene(hub, story.cutsceneIndex);
    destroy();
}

void oCutsceneMobShootout::onCleanUp() {
    CUTSCENE::onCleanUp();
    // The gunman doesn't exist before the kick, so his Ref may be empty when the scene is ended
    // early.
    if (mobster) mobster->destroy();
    if (BG) BG->destroy();
}

// ---- Through his eyes ----

static void drawGun(double x, double y) {
    constexpr int pistol = 0, hand = 1, light = 2;
    draw::sprite(sGunHand, pistol, x, y);
    draw::sprite(sGunHand, hand, x, y, {.tint = tables.skinCol[people.fighterPlayer->skinCol]});
    draw::sprite(sGunHand, light, x, y);
}

// They stand along the upper edge, where no thumb hides them.
static void drawBullets(int bullets, int tint) {
    for (int i = 0; i < bullets; ++i)
        draw::sprite(sBullet, 0, 40 + 20 * i, 46, {.angle = 90, .tint = tint});
}

static void drawCracks(int hits) {
    constexpr struct {
        double x, y, angle;
    } cracks[hitsSurvived] = {{128, 88, 0}, {700, 234, 88}, {460, 144, 222}};
    // playerHit reaches 4 on a loss, one more than there are cracks; without the min the loop
    // would read past the array.
    for (int i = 0; i < std::min(hits, hitsSurvived); ++i)
        draw::sprite(screenSmash, 0, cracks[i].x, cracks[i].y, {.angle = cracks[i].angle});
}

void oCutsceneMobShootout::onDraw() {
    constexpr Rect view = area(0, 0, canvasWidth, canvasHeight);
    const KeepPen kept;
    // Relies on the order of Step: aftermath and handingOver come after aiming, so the door
    // doesn't return.
    if (scene < aiming) draw::sprite(sDoor, 0, doorX, 0);
    if (scene == aiming) {
        draw::sprite(sCrossHair, 0, targetX, targetY);
        drawGun(targetX, gunY());
    }
    draw::sprite(sFoot, 0, 0, legY);
    fillPlace(area(26, 16, 20 * myAmmoInit + 8, 36), pal::slate, 0.85);
    // All nine in black, then those left in white on top: after two shots the black ones show at x
    // 180 and 200.
    drawBullets(myAmmoInit, black);
    drawBullets(myAmmo, white);
    fillPlace(view, white, flash);
    drawCracks(playerHit);
    fillPlace(view, red, fadeRed);
}

void oCutsceneMobShootout::onDrawScreen() {
    if (scene != atTheDoor) return;
    drawSceneLines({"UI_Shootout_Caption"}, 64);
    drawSceneLines({"UI_Shootout_Aim", "UI_Shootout_KickDoor", "UI_Shootout_Shoot"}, 354);
}

void oCutsceneMobShootout::fields(Fields& f) {
    CUTSCENE::fields(f);
    f("result", result);
    f("BG", BG);
    f("mobster", mobster);
    f("myAmmo", myAmmo);
    f("playerHit", playerHit);
    f("targetX", targetX);
    f("targetY", targetY);
    f("endTimer", endTimer);
    f("doorX", doorX);
    f("legY", legY);
    f("flash", flash);
    f("fadeRed", fadeRed);
}
