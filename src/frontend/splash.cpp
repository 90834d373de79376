/*
 * Runs the opening in three steps counted by introPhase: the studio's name, black, then the film
 * or a still. onUpdate hands the first two to showName, which loads pictures while the screen is
 * black, and SplashBegin starts the third. From then on the start key, the end of the film or
 * still, or a film that gives no picture makes leave go on to rm_intro. Drawing takes part in this
 * too, as it sets the gotFrame that onUpdate waits for.
 */
#include "frontend/splash.h"

#include <algorithm>

#include "data/pictures/career.h"
#include "data/pictures/displays.h"
#include "data/pictures/fight.h"
#include "data/pictures/interface.h"
#include "data/pictures/intro.h"
#include "data/pictures/menus.h"
#include "data/room_names.h"
#include "data/sounds/television.h"
#include "engine/devices.h"
#include "engine/fields.h"
#include "engine/files.h"
#include "engine/num.h"
#include "engine/pictures.h"
#include "engine/rooms.h"
#include "engine/screen.h"
#include "engine/world.h"
#include "frontend/splash_gate.h"
#include "frontend/studio_logo.h"
#include "shell/flash.h"
#include "shell/session.h"
#include "shell/settings.h"

static const Placeable<oSplash> placeable;

bool splashCoversScreen() {
    const auto splash = first<oSplash>();
    return splash && splash->introPhase < 2;
}

// What title and menu show, in this order. True when all of it is there.
// clang-format off
static bool PrefetchStep(double milliseconds) {
    return pictures::loadAhead(
        {sIntroBG1, sIntroBG2, sIntroBG3, sOverIdle, sOverPunched, sOverPunched2, sUnderIdle,
         sUnderPunch, sAttackFX, sBlood, sCrowdNew, sFrontRopes, sLightMaskLight, sSolid,
         sMenuBgBlur, sStartScreen, sThuddersTitleTest, sLogoLeft, sLogoRight, sLogoTop, sBoxNew1,
         sBoxNew1Outline, sBoxNewTitle, sBoxNewTitleBlue, sBoxNewTitleBlueLight, sBoxOutline,
         sBanner, sBannerSmall, sGlove, sUnderGloveLine, sRingStack, sSkillBG, sSkillTop, sTaskbar,
         sPixel, sBlack, sButtonIconsGamepadXbox, sBox2, sBoxHiYell, sSplashStill},
        milliseconds);
}
// clang-format on

void oSplash::onCreate() { useVideo = !devices::onHandheldPc(); }

void oSplash::onUpdate() {
    get_input(*this);
    if (introPhase < 2) return showName();
    if (keyStart) return leave();
    if (!useVideo) {
        // stillTimer starts at 180, so the whoosh comes in the second update and the victory sound
        // about a third of the way through.
        static constexpr std::pair<int, const char*> words[] = {{179, "whoosh1"}, {120, "victory"}};
        for (const auto& [time, word] : words) {
            if (stillTimer == time) onMessage(word);
        }
        if (--stillTimer <= 0) leave();
    } else if (gotFrame) {
        // A film that has not started may not be playing either, so its end counts only once a
        // picture has been drawn. Until then frameWaitTimer runs down, and 300 updates without a
        // picture give up.
        if (!movie.isPlaying()) leave();
    } else if (--frameWaitTimer <= 0) {
        videoFailed = true;
        leave();
    }
}

void oSplash::showName() {
    constexpr double frame = 1.0 / second;
    introT += frame;
    if (introPhase == 0 && num::ge(introT, 0.36)) {
        if (num::ge(introT, 3)) introPhase = 1;
        return;
    }
    // All is black: time to load, though nobody waits for longer than this.
    constexpr double longestHold = 1.5;
    // Not reset between the black before the letters and the black after them, so both share the
    // same 1.5 seconds.
    prefetchHold += frame;
    const bool loaded = PrefetchStep(40) || num::gt(prefetchHold, longestHold);
    // Held at 0.3, the clock stays short of 0.36, where the letters' part begins and loading
    // pauses until 3.
    if (introPhase == 0 && !loaded) introT = std::min(introT, 0.3);
    if (introPhase == 1 && num::ge(introT, 3.25) && loaded) SplashBegin();
}

void oSplash::SplashBegin() {
    introPhase = 2;
    if (!useVideo) return;
    movie.setGain(settings.SFXGain / 2);
    movie.open(files::inGameData("splash_quillmere_sports.mp4"));
}

void oSplash::leave() {
    goToRoom(rm_intro);
    destroy();
}

void oSplash::onDrawScreen() {
    if (introPhase < 2) return PeltoIntroDraw(introT);
    const KeepPen kept;
    pen.smooth = true;
    const Surface film = movie.picture();
    // Once set it stays set, so a later frame without a picture does not start the wait again.
    gotFrame |= bool(film);
    const Sprite shown = useVideo ? film : sSplashStill;
    if (!shown) return;
    // The smaller ratio fits the whole picture in: 1000 by 1000 on a canvas of 800 by 450 gives
    // 0.45, so it is drawn 450 by 450 with bars at the sides.
    const double scale = std::min(canvasWidth / shown->width, canvasHeight / shown->height);
    const double width = shown->width * scale, height = shown->height * scale;
    draw::stretched(shown, 0, (canvasWidth - width) / 2, (canvasHeight - height) / 2, width,
                    height);
}

void oSplash::onMessage(std::string_view word) {
    struct Effect {
        std::string_view word;
        Sound sound;
        double bloom = 0, chromatic = 0;
    };
    static constexpr Effect effects[] = {
        {"victory", splashVictory},   {"whoosh1", splashWhoosh1}, {"whoosh2", splashWhoosh2, 0.25},
        {"splat", splashSplat, 0, 3}, {"creak", splashCreak},     {"thud", splashThud, 1},
    };
    for (const Effect& effect : effects) {
        if (effect.word != word) continue;
        sound::play(effect.sound, {.gain = settings.SFXGain / 2});
        // Zero leaves a running flash as it is: splat sets chromatic to 3 and does not touch
        // bloom.
        if (effect.bloom > 0) flash.bloom = effect.bloom;
        if (effect.chromatic > 0) flash.chromatic = effect.chromatic;
    }
}

void oSplash::fields(Fields& f) {
    f("introT", introT);
    f("introPhase", introPhase);
    f("useVideo", useVideo);
    f("videoFailed", videoFailed);
    f("gotFrame", gotFrame);
    f("frameWaitTimer", frameWaitTimer);
    f("stillTimer", stillTimer);
    f("prefetchHold", prefetchHold);
    KeyState::fields(f);
}
