/*
 * Plays the player's burial as a chain of steps and then closes his career. Each update advances
 * the scene at most one step: four lines of talk, a pause until they are over, six falling roses,
 * a timed crossfade, a last line, and then finish(). That call reaches conclude(), which wipes the
 * career and changes rooms. Rain and roses are instances of their own, so they move and draw
 * themselves while the scene only counts. The rose timer drives both the wait and the fade, so the
 * two can't drift apart.
 */
#include "activities/story/funeral.h"

#include <cmath>
#include <numbers>

#include "career/hub/hub.h"
#include "career/screens/retirement.h"
#include "data/career/calendar.h"
#include "data/career/people.h"
#include "data/pictures/story.h"
#include "data/room_names.h"
#include "data/sounds/music.h"
#include "data/sounds/work.h"
#include "engine/fields.h"
#include "engine/random.h"
#include "engine/screen.h"
#include "shell/session.h"
#include "shell/sfx.h"
#include "shell/transition.h"
#include "text/draw_text.h"

// ---- Rain ----

constexpr double rainSlant = 10;    // degrees, to the right
constexpr double rainMargin = 100;  // drops begin so far left of the room, and blow into it

void oRain::onCreate() {
    // The drops start spread over the whole height, so it is already raining in the first frame
    // instead of coming down as a front.
    drops.resize(160);
    for (Drop& drop : drops) {
        drop = {fancy.real(-rainMargin, canvasWidth), fancy.real(0, canvasHeight),
                fancy.real(0.4, 1)};
    }
}

void oRain::onUpdate() {
    for (Drop& drop : drops) {
        // A drop of nearness 0.5 falls 6 units an update and drifts 6 * tan 10°, about 1.06, to
        // the right. Only the lower edge sends it back up, and it keeps its nearness.
        const double fall = 12 * drop.nearness;
        drop.y += fall;
        drop.x += fall * std::tan(rainSlant * std::numbers::pi / 180);
        if (drop.y < canvasHeight) continue;
        drop.x = fancy.real(-rainMargin, canvasWidth);
        drop.y = fancy.real(-60, -30);
    }
}

void oRain::onDraw() {
    for (const Drop& drop : drops) {
        draw::sprite(sRainDrop, 0, drop.x, drop.y,
                     {.yscale = 2 * drop.nearness, .angle = rainSlant, .alpha = drop.nearness / 2});
    }
}

// ---- Roses ----

void oRose::onCreate() {
    sprite = sRose;
    gravity = fancy.real(0.2, 0.5);
    speed = fancy.real(0.2, 0.5);
    direction = fancy.real(260, 280);
    dr = fancy.oneOf({-1, 1});
}

void oRose::onUpdate() {
    angle += dr * 5;
    // It waits a full sprite height below the canvas, so a rose isn't removed while part of it can
    // still show.
    if (y - sprite->height > canvasHeight) destroy();
}

void oRose::onDraw() { draw::sprite(sprite, 0, x, y, {.angle = angle}); }

// ---- The funeral ----

oCutsceneDeathInRing::oCutsceneDeathInRing() : CUTSCENE({.sound = Death, .gain = 0.5}) {}

void oCutsceneDeathInRing::onCreate() {
    CUTSCENE::onCreate();
    _rain = create<oRain>(0, 0, depth - 1);
    loopEffect(aRainLoop, 0.2);
}

void oCutsceneDeathInRing::onUpdate() {
    switch (scene) {
        case opening:
            say({{"D_Funeral_01"}, {"D_Funeral_02"}, {"D_Funeral_03"}, {"D_Funeral_04"}});
            scene = eulogy;
            break;
        case eulogy:
            if (somebodyTalks()) break;
            for (int rose = 0; rose < 6; ++rose) {
                const double across = fancy.real(0, canvasWidth);
                create<oRose>(across, fancy.real(-24, -8), depth - 1);
            }
            scene = roses;
            break;
        case roses:
            // The timer runs only in this step, from 200 to 0 in 200 updates.
            if (--roseTimer <= 0) scene = lastWord;
            break;
        case lastWord:
            say({{"D_Funeral_05"}});
            scene = over;
            break;
        default:
            if (!somebodyTalks()) finish();
    }
}

void layCareerToRest() {
    // The record is an argument, so it is built from the career before endCareer runs.
    endCareer(RecordFighterHOF::ofCareer());
    session.finishedMatch = false;
}

void oCutsceneDeathInRing::conclude() {
    layCareerToRest();
    Transition(rm_menu);
    destroy();
    // Under the wipe the hub would welcome the blank career that is left.
    for (oCareer& hub : all<oCareer>()) hub.destroy();
}

void oCutsceneDeathInRing::onDraw() {
    constexpr int service = 0, alone = 1;
    const Fighter& player = *people.fighterPlayer;
    // Someone who dies at 35 in the year 2040 gets "2005 - 2040".
    const std::string years = std::to_string(calendar.displayYear - player.age) + " - " +
                              std::to_string(calendar.displayYear);
    const KeepPen kept;
    // The mourners go while their roses fall.
    const double gone = 1 - double(roseTimer) / roseTimerInit;
    // gone is 0 while the timer stands at 200, 0.75 at 50 and 1 at 0, where it stays through the
    // last word. The service lies whole beneath, and the empty grave fades in over it.
    drawBackdrop(sGrave, service);
    draw::stretched(sGrave, alone, 0, 0, canvasWidth, canvasHeight, {.alpha = gone});
    LocSetFont(Font::caps);
    TextShadow(402, 161, Align::centre, Align::middle, white, black, player.nameID);
    TextShadow(402, 181, Align::centre, Align::middle, white, black, years);
}

void oCutsceneDeathInRing::onCleanUp() {
    // The base class knows only the theme. The rain and its loop were started by this scene, so
    // they have to be ended here too.
    CUTSCENE::onCleanUp();
    if (_rain) _rain->destroy();
    sound::stop(aRainLoop);
}

void oCutsceneDeathInRing::fields(Fields& f) {
    CUTSCENE::fields(f);
    f("roseTimer", roseTimer);
}
