/*
 * Runs the break in which each corner treats its boxer's face. The game object seats a face and a
 * tool on both sides, turns keys or the computer's choice into a CutmanInput and passes it to the
 * tool, which moves, presses and writes straight into the boxer's damage and bleeding. Faces and
 * tools find their boxer through first<oCornerMiniGame>(), so the game must exist, with p1 and p2
 * set, before they go to work. Until cornerGameTutorial.finished is set, no tool moves. The time
 * left stands in oControl, and agreeing to skip sets it to zero.
 */
#include "match/cutman/cutman_game.h"

#include <algorithm>
#include <cmath>

#include "data/career/booking.h"
#include "data/pictures/corner.h"
#include "data/sounds/corner.h"
#include "data/sounds/music.h"
#include "data/sounds/trainers.h"
#include "engine/clock.h"
#include "engine/fields.h"
#include "engine/num.h"
#include "engine/random.h"
#include "engine/screen.h"
#include "engine/world.h"
#include "fight/boxer.h"
#include "match/broadcast/commentary.h"
#include "match/control.h"
#include "shell/session.h"
#include "shell/settings.h"

// clang-format off
const std::array<FacePart, 4> faceParts = {{
    {"rightEye", "UI_CornerGame_ZoneRightEye", 12, -64, sDamageEye,
     &FacialDamage::rightEye, &FacialBleeding::rightEye, &EyeBlood::bleedingFrameRE,
     sCutmanSwellingRightEye, sCutmanCutRightEye, sCutmanBloodRightEye},
    {"leftEye",  "UI_CornerGame_ZoneLeftEye",  -9, -64, sDamageEye,
     &FacialDamage::leftEye,  &FacialBleeding::leftEye,  &EyeBlood::bleedingFrameLE,
     sCutmanSwellingLeftEye,  sCutmanCutLeftEye,  sCutmanBloodLeftEye},
    {"nose",     "UI_CornerGame_ZoneNose",      2, -55, sDamageNose,
     &FacialDamage::nose,     &FacialBleeding::nose,     &EyeBlood::bleedingFrame,
     sCutmanSwellingNose,     sCutmanCutNose,     sCutmanBloodNose},
    {"lips",     "UI_CornerGame_ZoneLips",      2, -41, sDamageLips,
     &FacialDamage::lips,     &FacialBleeding::lips,     &EyeBlood::bleedingFrameLips,
     sCutmanSwellingLips,     sCutmanCutLips,     sCutmanBloodLips},
}};
// clang-format on

// Until the first break's instructions are read, nobody touches anything.
static bool atWork() {
    const Ref<oControl> control = first<oControl>();
    return control && control->cornerGameTutorial.finished;
}

// ---- The face ----

void oCornerPlayer::sitDown(int which) {
    // The side has to be set first, because boxerOf picks the boxer by it.
    side = which;
    const Fighter& fighter = *first<oCornerMiniGame>()->boxerOf(side).fighter;
    skinCol = fighter.skinCol;
    hairCol = fighter.hairCol;
    faceStyle = fighter.faceStyle;
    hairStyle = fighter.hairStyle;
    for (int part = 0; part < 4; ++part) {
        oDamageArea& area = create<oDamageArea>(x, y, depth - 1);
        area.part = part;
        area.mask = faceParts[part].zone;
        // Areas keep the order of faceParts: placeAreas and treat use the same index for both.
        damageAreas[part] = area;
    }
    placeAreas();
}

void oCornerPlayer::placeAreas() {
    for (int part = 0; part < 4; ++part) {
        // For the left face at (240, 282) the nose, with its offset (2, -55), lies at (242, 227).
        damageAreas[part]->x = x + faceParts[part].x;
        damageAreas[part]->y = y + faceParts[part].y;
    }
}

void oCornerPlayer::onUpdate() {
    placeAreas();
    // Once true it stays true for as long as this face exists, even if cutOpen is cleared later.
    alreadyCut |= first<oCornerMiniGame>()->boxerOf(side).cutOpen;
}

void oCornerPlayer::onDestroy() {
    for (const Ref<oDamageArea>& area : damageAreas) area->destroy();
}

// ---- The tools ----

void oCornerArm::takeSide(int which) {
    side = which;
    blinkTimer.set(10);
    // Side 0 alone is greeted.
    if (side == 0) greetTimer.set(5);
}

void oCornerArm::blink() {
    blinking = !blinking;
    blinkTimer.set(10);
}

// One voice at a time, also when both corners are busy.
static bool somebodySpeaks() {
    const auto any = [](const auto& corners) {
        return std::any_of(std::begin(corners), std::end(corners), [](Sounds lines) {
            return std::any_of(lines.begin(), lines.end(),
                               [](Sound line) { return sound::isPlaying(line); });
        });
    };
    return any(trainerGreeting) || any(trainerSwap) || any(trainerSorry) || commentatorSpeaks();
}

// The player's trainer has a word for him, as soon as he is listened to.
void oCornerArm::greet() {
    // Tries again shortly while the lesson is open or a voice is heard. Once the greeting has
    // played the timer is not set again, so it is said once per break.
    if (!atWork() || somebodySpeaks()) return greetTimer.set(5);
    sound::play(fancy.oneOf(trainer1Greeting), {.gain = 0.25 * settings.SFXGain});
}

void oCornerArm::obey(const CutmanInput& input) {
    // While a fresh tool is taken, all input is dropped. The mode cannot change meanwhile, so
    // onUpdate renews the same tool that was thrown away.
    if (state != 0) return;
    // Dividing by the length makes diagonals no faster: (1, 1) adds 0.3 / 1.41, about 0.21, on
    // each axis. The test also keeps a zero length out of the division.
    if (const double length = std::hypot(input.xinput, input.yinput); length > 0) {
        hspd += accel * input.xinput / length;
        vspd += accel * input.yinput / length;
    }
    const oCornerPlayer& face = *first<oCornerMiniGame>()->player[side];
    // Holds the tool in a box around the face. onUpdate adds the speed without a limit, so it can
    // stand up to maxSpd outside until the next call.
    x = num::clamp(x, face.x - 32, face.x + 32);
    y = num::clamp(y, face.y - 88, face.y - 24);
    if (input.swapmode != 0) {
        // With two tools, either direction means the other one.
        mode = 1 - mode;
        // Stops the loop and clears firstTouchedFace, so that the iron hisses anew at its next
        // contact.
        sizzle(false);
        sound::play(Tool_Clank, {.gain = settings.SFXGain});
    }
    if (input.disposeinput) {
        const bool iron = mode == CutmanTool::swell;
        sound::play(iron ? fancy.oneOf({Ice_1, Ice_2}) : Discard_Item,
                    {.gain = (iron ? 0.15 : 0.35) * settings.SFXGain});
        sizzle(false);
        state = 1;
    }
    // Held from zero, pressure passes touches after 14 calls (21), heals after 27 (40.5) and meets
    // hurts after 50 (75). Let go, it halves in about 9 calls. The upper limit is set in onUpdate.
    pressure = input.applyinput ? pressure + 1.5 : pressure * 0.925;
}

void oCornerArm::onUpdate() {
    if (!atWork()) return;
    // Drag acts before the limit. With a key held the speed goes 0.24, 0.43, 0.59 and would tend
    // to 1.2, so maxSpd is what stops it.
    hspd = num::clamp(hspd * (1 - drag), -maxSpd, maxSpd);
    vspd = num::clamp(vspd * (1 - drag), -maxSpd, maxSpd);
    x += hspd;
    y += vspd;
    if (state == 1) {
        // feel and treat are left out during the exchange, so what they last set is cleared here:
        // no part touched, no shaking.
        area = -1;
        pressureJitter = first<oCornerMiniGame>()->player[side]->winceOff = 0;
        // The exchange takes 60 updates; the last one refills the timer, empties the saturation of
        // the current tool and takes input again.
        if (--disposeTimer > 0) return;
        disposeTimer = disposeTimerInit;
        saturation[mode] = 0;
        state = 0;
        return;
    }
    // Must come before feel and treat, which compute with pressure, as obey adds to it without a
    // limit.
    pressure = num::clamp(pressure, 0, pressureMax);
    feel();
    treat();
}

void oCornerArm::sizzle(bool on) {
    if (on) {
        sound::play(aSizzleContact, {.gain = 0.15 * settings.SFXGain});
        sizzling = sound::play(aSizzleLoop, {.loop = true, .gain = 0.15 * settings.SFXGain});
    } else {
        sound::stop(sizzling);
    }
    // Doubles as the mark that the loop is running: feel starts it only while this is false, so
    // loops do not pile up.
    firstTouchedFace = on;
}

static Sound inTurn(Sounds sounds, int& next) {
    // The list must not be empty. next belongs to the caller and is moved on after the line is
    // taken.
    const Sound sound = sounds[next];
    next = num::wrap(next + 1, int(sounds.size()) - 1);
    return sound;
}

void oCornerArm::remind(Sounds lines, int& next) {
    // A line that cannot be said now is dropped without advancing next, so it is the first to come
    // later.
    if (somebodySpeaks()) return;
    sound::play(inTurn(lines, next), {.gain = 0.25 * settings.SFXGain});
}

void oCornerArm::feel() {
    const bool pressed = num::gt(pressure, touches), tooHard = num::ge(pressure, hurts);
    // Goes a tenth of the way to its goal per update: from 0.15 the first step of a press gives
    // 0.21.
    opacity = num::lerp(opacity, pressed ? 0.75 : 0.15, 0.1);
    double shake = 0;
    if (!pressed) {
        // Lifting the tool ends the hiss, and the next press starts it again.
        if (firstTouchedFace) sizzle(false);
    } else if (usedUp()) {
        // A used-up tool only brings the reminder to swap; shake stays 0, however hard it is
        // pressed.
        remind(trainerSwap[side], swapLine);
    } else {
        if (mode == CutmanTool::swell && !firstTouchedFace) sizzle(true);
        // Swings between plus and minus pressure. At 80 the tool trembles by up to 0.4 and the
        // face by up to 0.24.
        if (tooHard) shake = std::sin(gameClock.milliseconds()) * pressure;
    }
    pressureJitter = 0.005 * shake;
    first<oCornerMiniGame>()->player[side]->winceOff = 0.003 * shake;
}

double damageFromPressure(double damage, bool bleeding, double damageThresh, int mode,
                          double pressure) {
    // Too much pressure hurts with either tool: 80 adds 0.4 per update, far more than the right
    // tool heals. Exactly 75 still falls under the rules below.
    if (num::gt(pressure, oCornerArm::hurts)) return pressure * 0.005;
    if (num::lt(pressure, oCornerArm::heals)) return 0;
    const bool deep = num::ge(damage, 1.5 * damageThresh);
    // A shallow cut takes either tool, a deep one needs cotton, and what does not bleed needs the
    // iron. With damageThresh 10, a bleeding part at 14 accepts both, at 15 cotton alone. At
    // pressure 60 the right tool gives -0.027, the wrong one +0.039.
    const bool right = bleeding ? !deep || mode == CutmanTool::cut : mode == CutmanTool::swell;
    return pressure * (right ? -0.00045 : 0.00065);
}

void oCornerArm::noteBleeding() {
    pBoxer& boxer = first<oCornerMiniGame>()->boxerOf(side);
    for (const FacePart& part : faceParts) {
        double& damage = boxer.facialDamage.*part.damage;
        bool& bleeding = boxer.facialBleeding.*part.bleeding;
        // Healing in treat can take the damage below zero; it is brought back here on the next
        // update.
        damage = std::fmax(0, damage);
        // Two limits keep a part from flickering between states. With damageThresh 12 it bleeds
        // from 12 and stops at 10; between them it stays as it was.
        if (num::ge(damage, boxer.damageThresh)) bleeding = true;
        if (num::le(damage, boxer.damageThresh * 5 / 6)) bleeding = false;
    }
}

int partUnder(const oCornerArm& arm) {
    int nearest = -1;
    double shortest = 0;
    for (const oDamageArea& one : within<oDamageArea>(arm.x, arm.y, arm.radius)) {
        const double distance = std::hypot(one.x - arm.x, one.y - arm.y);
        // Where zones overlap, the one whose origin is nearest wins; at equal distance the first
        // found stays.
        if (nearest >= 0 && distance >= shortest) continue;
        nearest = one.part;
        shortest = distance;
    }
    return nearest;
}

void oCornerArm::treat() {
    // Comes first, so that the healing below sees bleeding flags that fit the current damage.
    noteBleeding();
    area = partUnder(*this);
    if (area < 0) {
        // Off the face both waits start over, so the next dab and the repeated cry need their full
        // time again.
        gruntTimer = 100;
        bloodTimer = second;
        return;
    }
    if (num::gt(pressure, touches)) {
        // The countdown runs while cotton is pressed on a part, which gives one dab sound per
        // second.
        if (mode == CutmanTool::cut && --bloodTimer <= 0) {
            sound::play(inTurn(dabs, bloodLine), {.gain = 0.25 * settings.SFXGain});
            bloodTimer = second;
        }
        // Wear counts on the face alone, and for the tool in use. At 0.02 per update a fresh one
        // lasts about 500 updates of pressing.
        saturation[mode] = num::clamp(saturation[mode] + 0.02, 0, saturationMax);
    }
    // A used-up tool neither heals nor hurts until it is swapped or renewed.
    if (usedUp()) return;

    pBoxer& boxer = first<oCornerMiniGame>()->boxerOf(side);
    const FacePart& part = faceParts[area];
    double& damage = boxer.facialDamage.*part.damage;
    damage += damageFromPressure(damage, boxer.facialBleeding.*part.bleeding, boxer.damageThresh,
                                 mode, pressure);
    if (num::gt(pressure, hurts))
        complain();
    else
        firstContact = false;
}

// The boxer cries out, and the trainer is sorry.
void oCornerArm::complain() {
    // The first hard touch cries at once. After that gruntTimer counts down, and the next cry is
    // due after 100 more hard updates; easing off to hurts or below clears firstContact in treat.
    const bool cries = !firstContact || --gruntTimer <= 0;
    firstContact = true;
    if (sound::isPlaying(grunting)) return;
    if (cries) {
        gruntTimer = 100;
        grunting = sound::play(inTurn(dabGrunts, gruntLine),
                               {.gain = 0.75 * settings.SFXGain, .pitch = fancy.real(0.9, 1.1)});
    } else if (fancy.upTo(5) == 0) {
        // Between cries the trainer apologises now and then, if nobody else is speaking.
        remind(trainerSorry[side], sorryLine);
    }
}

// The hiss is a loop and would go on after its tool is gone.
void oCornerArm::onCleanUp() { sound::stop(sizzling); }

// ---- Who moves them ----

bool oCornerMiniGame::cm_is_cpu(int side) const {
    // A corner is played by hand only if its boxer has the controller of that very side; anything
    // else counts as the computer.
    return boxerOf(side).controller != (side == 0 ? Controller::playerOne : Controller::playerTwo);
}

bool oCornerMiniGame::isIdle(int side) const {
    const FacialDamage& face = boxerOf(side).facialDamage;
    // The left corner is never idle, even when the computer plays it.
    return side == 1 && cm_is_cpu(side) &&
           std::all_of(faceParts.begin(), faceParts.end(),
                       [&](const FacePart& part) { return num::le(face.*part.damage, 0); });
}

static CutmanInput playerInput(const KeyState& keys) {
    // Opposite keys cancel out: left and right together give 0, and so do both shoulder keys.
    return {
        .xinput = double(keys.keyRightBoth - keys.keyLeftBoth),
        .yinput = double(keys.keyDownBoth - keys.keyUpBoth),
        .swapmode = keys.keyShoulderRightPress - keys.keyShoulderLeftPress,
        .applyinput = bool(keys.keySquareHeld),
        .disposeinput = bool(keys.keyCancel),
    };
}

void oCornerMiniGame::CornerGame(int side) {
    oCornerArm& arm = *cornerArm[side];
    // Both kinds of player go through obey, so the computer's tool has the same speed, limits and
    // pressure.
    arm.obey(cm_is_cpu(side) ? cm_ai_input(*this, side)
                             : playerInput(first<oControl>()->keys[side]));
}

// ---- Its course ----

void oCornerMiniGame::onCreate() {
    const oControl& control = *first<oControl>();
    // Both boxers must be known before sitDown, which reads their looks through boxerOf.
    p1 = control.p1;
    p2 = control.p2;
    for (int side : {0, 1}) {
        const double x = side == 0 ? 240 : 420;
        player[side] = create<oCornerPlayer>(x, 282, depth - 1);
        player[side]->sitDown(side);
        // Starts 100 above the face's origin; the first obey pulls it down to the edge of its box,
        // 88 above.
        cornerArm[side] = create<oCornerArm>(x, 182, depth - 2);
        cornerArm[side]->takeSide(side);
    }
}

// True while the players still read.
bool oCornerMiniGame::explain() {
    oControl& control = *first<oControl>();
    if (control.cornerGameTutorial.finished) return false;
    if (control.startPressed() || ready.tapped() >= 0 || (cm_is_cpu(0) && cm_is_cpu(1)))
        control.cornerGameTutorial.finished = true;
    // Also true on the update that ends the lesson, so the key press that closed it is not yet
    // counted towards skipping. Two computers end it by themselves.
    return true;
}

static bool isTitleShot() { return booking.nextGame == BoutKind::titleShot; }

static void playCornerMusic() {
    if (!isTitleShot()) sound::play(Round_Break_Ring_Out, {.gain = settings.currentVol});
}

void oCornerMiniGame::agreeToSkip(int side) {
    const bool cpu = cm_is_cpu(side), otherCpu = cm_is_cpu(1 - side);
    // Between two computers side 1 copies side 0, which follows the first player's start key. A
    // lone computer agrees at once, as does side 1 in a career. Otherwise holding start adds 5 per
    // update against the loss in skip, and reaches 98 after 27 updates.
    if (side == 1 && cpu && otherCpu)
        startHeld[1] = startHeld[0];
    else if ((cpu && !otherCpu) || (side == 1 && session.careerMode))
        startHeld[side] = 100;
    else
        startHeld[side] += 5 * first<oControl>()->keys[side].keyStartHeld;
}

void oCornerMiniGame::skip() {
    oControl& control = *first<oControl>();
    if (num::ge(startHeld[0], 98) && num::ge(startHeld[1], 98) && control.cornerGameTime > 0) {
        // The running second is partly used: with 5 seconds and a delay of 30 left, that makes 4
        // full seconds plus 30 updates.
        const int left = (control.cornerGameTime - 1) * second + control.cornerGameDelay;
        for (int side : {0, 1})
            if (cm_is_cpu(side)) cm_skip_heal(*this, side, left);
        // Lets cutmanWorks end the game, and fails the test above, so the skipped healing is given
        // once.
        control.cornerGameTime = 0;
    }
    // Agreement fades by 2.5 percent per update unless it has reached exactly 100, which holds for
    // good.
    for (double& agreed : startHeld)
        agreed = num::clamp(agreed == 100 ? agreed : agreed * 0.975, 0, 100);
}

void oCornerMiniGame::onUpdate() {
    if (explain()) return;
    if (!playSong) {
        if (!sound::isPlaying(Round_Break_Ring_Out)) playCornerMusic();
        playSong = true;
    }
    // Side 0 goes first because agreeToSkip may copy its value to side 1; skip then judges both.
    for (int side : {0, 1}) {
        agreeToSkip(side);
        CornerGame(side);
    }
    skip();
}

void oCornerMiniGame::onDestroy() {
    for (int side : {0, 1}) {
        player[side]->destroy();
        cornerArm[side]->destroy();
    }
    // Stopping before playing starts the track from its beginning for the talk that follows. A
    // title shot gets none.
    sound::stop(Round_Break_Ring_Out);
    playCornerMusic();
}

// ---- What scripts can read ----

void oDamageArea::fields(Fields& f) { f("part", part); }

void oCornerPlayer::fields(Fields& f) {
    f("side", side);
    f("skinCol", skinCol);
    f("hairCol", hairCol);
    f("faceStyle", faceStyle);
    f("hairStyle", hairStyle);
    f("winceOff", winceOff);
    f("alreadyCut", alreadyCut);
}

void oCornerArm::fields(Fields& f) {
    f("side", side);
    f("state", state);
    f("hspd", hspd);
    f("vspd", vspd);
    f("mode", mode);
    f("pressure", pressure);
    f("saturation", saturation);
    f("disposeTimer", disposeTimer);
    f("blinking", blinking);
    f("area", area);
}

void CutmanMind::fields(Fields& f) {
    f("aiSkill", aiSkill);
    f("aiTargetKey", aiTargetKey);
    f("aiRetargetTimer", aiRetargetTimer);
    f("aiSwapCooldown", aiSwapCooldown);
    f("aiAimOffX", aiAimOffX);
    f("aiAimOffY", aiAimOffY);
    f("aiPressureTarget", aiPressureTarget);
    f("aiPressPhase", aiPressPhase);
    f("aiPressHold", aiPressHold);
    f("aiLeanTimer", aiLeanTimer);
}

void oCornerMiniGame::fields(Fields& f) {
    // CutmanMind is a plain base and no Instance, so its fields have to be passed on by hand.
    CutmanMind::fields(f);
    f("startHeld", startHeld);
    f("playSong", playSong);
}
