/*
 * Plays the presenters of the commercials and the flicker over the titles. A sequence creates
 * these actors, places them on each of its updates and sends them words; the words switch the
 * moving mouth or end the whole commercial. While an actor lives, its update sets the shared
 * `film` and `flash` looks anew, and its cleanup clears `film`.
 */
#include "match/broadcast/presenters.h"

#include "data/pictures/commercials.h"
#include "data/sounds/television.h"
#include "engine/fields.h"
#include "engine/random.h"
#include "engine/world.h"
#include "match/control.h"
#include "shell/film.h"
#include "shell/flash.h"
#include "shell/sfx.h"

static const Placeable<oCommercialGuy1> one;
static const Placeable<oCommercialGuy2> two;
static const Placeable<oCommercialGuy3> three;
static const Placeable<oCommercialGuy4> four;
static const Placeable<oIntroFight> titles;

void oCommercialGuy1::onCreate() { enter(sCommercialGuy1, cutscene_commercial_mouth); }
void oCommercialGuy2::onCreate() { enter(sCommercialGuy2, cutsceneComSurferMouth); }
void oCommercialGuy3::onCreate() { enter(sCommercialGuy3, cutsceneComOutlineSodaGuyMouths); }
void oCommercialGuy4::onCreate() { enter(sCommercialGuy4, cutscene_commercial_ice_guy_mouths); }

void oCommercialGuy::enter(Sprite man, Sprite openMouth) {
    sprite = man;
    mouth = openMouth;
    frameSpeed = 0;
    // This draws the first mouthTimerInit, so it has to run before mouthTimer is filled from it.
    babble();
    mouthTimer = mouthTimerInit;
}

// The presenter's mouth changes its pace every few frames, so that it doesn't move like a clock.
void oCommercialGuy::babble() {
    // Only the length of the next spell changes; the one that is running in mouthTimer is left to
    // finish.
    mouthTimerInit = fancy.between(8, 12);
    rhythm.set(3);
}

void oCommercialGuy::onUpdate() {
    flash.bloom = 0.35 + fancy.real(-0.02, 0.02);
    flash.chromatic = 0.35 + fancy.real(-0.02, 0.02);
    ::film = {.noise = 0.09, .scanlines = 0.18, .vhs = 0.25};
}

void oCommercialGuy::onMessage(std::string_view text) {
    if (text == "on") {
        showMouth = true;
    } else if (text == "off") {
        showMouth = false;
        // The next speech starts with a full spell instead of the rest of the last one.
        mouthTimer = mouthTimerInit;
    } else if (text == "kill") {
        endCommercial();
    }
}

void oCommercialGuy::onDraw() {
    const draw::Look look{.xscale = scale, .yscale = scale};
    draw::sprite(sprite, frame, x, y, look);
    if (!showMouth) return;
    // The count runs in drawing and only while he talks, so the mouth turns over every 8 to 12
    // draws.
    if (--mouthTimer <= 0) {
        mouthSine = !mouthSine;
        mouthTimer = mouthTimerInit;
    }
    if (mouthSine) draw::sprite(mouth, frame, x, y, look);
}

void oCommercialGuy::onCleanUp() { ::film = {}; }

void oCommercialGuy::fields(Fields& f) {
    f("showMouth", showMouth);
    f("mouthSine", mouthSine);
    f("mouthTimerInit", mouthTimerInit);
    f("mouthTimer", mouthTimer);
}

void endCommercial() {
    endSequences();
    // There has to be an oControl here, as it is used without a test.
    oControl& control = *first<oControl>();
    control.commercial = -1;
    control.whiteNoise = true;
    control.whiteNoiseTimer = control.whiteNoiseTimerInit;
    sound::play(aTVstatic, {.gain = 2 * effectsGain()});
}

void oIntroFight::onUpdate() {
    flash.chromatic = 0.35 + fancy.real(-0.05, 0.05);
    flash.bloom = 0.45 + fancy.real(-0.075, 0.075);
    ::film = {.noise = 0.12, .scanlines = 0.25, .vhs = 0.45};
}

void oIntroFight::onCleanUp() { ::film = {}; }
