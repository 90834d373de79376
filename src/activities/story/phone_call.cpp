/*
 * Runs a phone call from the first ring to the silence after it. The player's key picks up and
 * later hangs up, and in between the derived class supplies the talk through talk(). If that
 * granted a reward, its bar is counted up once the room is quiet; otherwise the scene ends there.
 * The picture and the hints are chosen from the same step and timers that steer the call.
 */
#include "activities/story/phone_call.h"

#include <cmath>
#include <numbers>

#include "data/pictures/story.h"
#include "data/sounds/career.h"
#include "data/sounds/interface.h"
#include "engine/clock.h"
#include "engine/fields.h"
#include "engine/screen.h"
#include "input/verbs.h"
#include "shell/sfx.h"

const Speaker pPhoneCall::caller{.sound = aPhoneTalk2};

void pPhoneCall::onCreate() {
    CUTSCENE::onCreate();
    // The step must be set here, because ringing is -1 and 0 already means answered.
    scene = ringing;
    loopEffect(aPhoneRing);
}

void pPhoneCall::listen() {
    if (somebodyTalks()) return;
    // The first silence after the talk means that the caller has gone. The flag lets this happen
    // once; the key is heard only on a later update, when the click's own box has closed too.
    if (!dialTone) {
        dialTone = true;
        say({{"D_Phone_Click"}});
        if (!sound::isPlaying(aPhoneDialTone)) loopEffect(aPhoneDialTone);
        callerHangsUp();
    } else if (keySelect) {
        sound::stop(aPhoneDialTone);
        playEffect(aPhoneSlam);
        scene = hungUp;
    }
}

void pPhoneCall::onUpdate() {
    get_input(*this);
    switch (scene) {
        case ringing:
            if (startTimer > 0) --startTimer;
            // The timer is lowered before this test, so a press is ignored for 59 updates and
            // counts from the sixtieth.
            if (startTimer > 0 || !keySelect) break;
            sound::stop(aPhoneRing);
            playEffect(aPhonePickup);
            scene = answered;
            break;
        case answered:
            // The step changes in the same update, so talk() runs only once.
            talk();
            scene = listening;
            break;
        case listening: listen(); break;
        case hungUp:
            say({{"D_Phone_Silence"}});
            scene = quiet;
            break;
        case quiet:
            if (!somebodyTalks()) scene = afterwards;
            break;
        case afterwards:
            if (!granted())
                finish();
            else if (countUp(*this))
                scene = over;
            break;
        default: finish();
    }
}

void pPhoneCall::onCleanUp() {
    CUTSCENE::onCleanUp();
    // The scene may be removed in any step, and both sounds are loops that would otherwise go on.
    sound::stop(aPhoneRing);
    sound::stop(aPhoneDialTone);
}

// ---- The picture ----

constexpr double phoneScale = 2, xoff = 64;
constexpr double phoneX = canvasWidth / 2 + xoff, phoneY = canvasHeight / 2 + xoff;

enum class PhonePart { whole, base, handset };  // its frames

static void drawPhone(PhonePart part, int light, double angle = 0) {
    draw::sprite(sDadPhone, int(part), phoneX, phoneY, {phoneScale, phoneScale, angle, light});
}

// It sags out of the picture, to where the player stands with the handset.
static void drawCord(int light) {
    constexpr int curls = 32;
    constexpr double step = 16;
    // The rise is a parabola, 0 at the first curl and 120 at the last. Each curl is turned towards
    // the next one: under half a degree at the phone, about 26 degrees at the far end.
    const auto rise = [](int curl) { return 120 * std::pow(curl / (curls - 1.0), 2); };
    for (int curl = 0; curl < curls; ++curl) {
        const double angle = std::atan2(rise(curl + 1) - rise(curl), step) * 180 / std::numbers::pi;
        draw::sprite(sDadCord, 0, phoneX + curl * step, phoneY - rise(curl),
                     {phoneScale, phoneScale, angle, light});
    }
}

static void drawDrip() {
    constexpr double spoutX = 208, spoutY = 150, roomScale = 2;
    draw::sprite(sTapDrip, gameClock.frame * sTapDrip->rate / 60, spoutX, spoutY,
                 {roomScale, roomScale});
}

void pPhoneCall::onDraw() {
    // Indexed by Hour, so the order must match that enum, as must the frames of the room.
    constexpr int lights[] = {white, rgb(255, 232, 200), rgb(165, 180, 255), white,
                              rgb(160, 175, 200)};  // by the hour
    const int light = lights[int(hour)];
    drawBackdrop(sBackgroundRoom, int(hour));
    drawDrip();
    // This relies on the order of the steps: from hungUp on, the handset is back in place. While
    // it rings, the handset shakes by 2 degrees either way, about eight times a second; during the
    // call only cord and base are seen.
    if (scene >= hungUp) return drawPhone(PhonePart::whole, light);
    if (scene == ringing)
        drawPhone(PhonePart::handset, light, 2 * std::sin(gameClock.microseconds() * 0.00005));
    else
        drawCord(light);
    drawPhone(PhonePart::base, light);
}

void pPhoneCall::onDrawScreen() {
    // The hints repeat the conditions under which the key is obeyed, so none shows while a press
    // would be ignored.
    if (scene == ringing && startTimer == 0) drawSceneHint("UI_Phone_Answer", Verb::accept);
    if (scene == listening && dialTone && !somebodyTalks())
        drawSceneHint("UI_Phone_HangUp", Verb::accept);
    if (scene == afterwards) drawReward();
}

void pPhoneCall::fields(Fields& f) {
    CUTSCENE::fields(f);
    f("startTimer", startTimer);
    f("dialTone", dialTone);
    f("endTimer", endTimer);
}
