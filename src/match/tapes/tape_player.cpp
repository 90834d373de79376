/*
 * Plays recorded clips in the ring, either as the highlights of a bout or as one tape from the
 * library, with the same oTapePlayer for both. onUpdate reads the keys, starts the sounds that are
 * due and moves the playhead; onEndUpdate sets the recorded camera and layers; onDraw repeats the
 * drawing commands of the frame, and onDrawScreen writes over them. Each way in changes something
 * that its way out must put back: the highlights hide the live boxers through tapeState, and the
 * viewer swaps booking.thisArena.
 */
#include "match/tapes/tape_player.h"

#include <algorithm>
#include <cmath>

#include "data/career/booking.h"
#include "data/palette.h"
#include "data/pictures/broadcast.h"
#include "data/pictures/interface.h"
#include "data/room_names.h"
#include "data/sounds/commentary.h"
#include "data/sounds/interface.h"
#include "data/tables.h"
#include "engine/clock.h"
#include "engine/fields.h"
#include "engine/num.h"
#include "engine/random.h"
#include "engine/screen.h"
#include "engine/world.h"
#include "fight/boxer.h"
#include "fight/landed_hit.h"
#include "fight/ring/ring_effects.h"
#include "fight/ring/ring_props.h"
#include "input/touch_pad.h"
#include "input/verbs.h"
#include "match/control.h"
#include "match/officials/referee.h"
#include "match/screens/overlays.h"
#include "match/tapes/reel.h"
#include "match/tapes/tape_library.h"
#include "match/tapes/tape_recorder.h"
#include "shell/film.h"
#include "shell/flash.h"
#include "shell/music.h"
#include "shell/presentation.h"
#include "shell/session.h"
#include "shell/settings.h"
#include "shell/sfx.h"
#include "shell/transition.h"
#include "text/draw_text.h"
#include "text/toast.h"

constexpr double playerDepth = 699;  // where the boxers were

// ---- The highlights ----

bool TapeReelPlaying() { return tapeState.reelPlaying; }

// The commentator's line for the highlights. A long bout in which both bled and both went down has
// one of its own.
static Sound TapeReelLine() {
    // Kept between calls, so the lines go on in turn from one bout to the next. The line for a
    // long bout doesn't use up a turn.
    static int next = 0;
    const oControl& control = *tapeState.fight;
    // A knockdown counts for the one who scored it, so when this holds for both, both went down.
    const auto foughtOn = [](const pBoxer& boxer) {
        return boxer.bledThisFight && boxer.fightKnockdownsScored > 0;
    };
    if (control.roundReached >= 11 && foughtOn(*control.p1) && foughtOn(*control.p2))
        return comReelWar;
    return comReel[std::size_t(next++) % std::size(comReel)];
}

template <class Kind>
static void hide() {
    for (Kind& one : all<Kind>()) {
        // Only what is visible now is noted, so what was hidden before stays hidden when the bout
        // comes back.
        if (!one.visible) continue;
        one.visible = false;
        tapeState.hidden.push_back(one);
    }
}

// The live bout makes room for the recorded one; the hall stays.
static void TapeLiveHide(bool hides) {
    if (hides) {
        hide<pBoxer>();
        hide<pRef>();
        hide<oBlood>();
        hide<oSweat>();
        hide<oTowel>();
        hide<oTowelPlayer>();
        hide<oAttackFX>();
        return;
    }
    for (const Ref<Instance>& one : tapeState.hidden) {
        // The reference is tested first, as the instance may be gone by now.
        if (one) one->visible = true;
    }
    tapeState.hidden.clear();
}

bool TapeReelStart() {
    TapeState& tape = tapeState;
    // TapeReelEnd leaves reelShown set, so a second call after the highlights is refused.
    if (tape.reelShown || tape.reelPlaying || !tape.fight) return false;
    // Comes before the test for an empty list, since a clip that is still pending may be the only
    // one.
    TapeClipCutPending();
    if (tape.clips.empty()) return false;
    tape.reelShown = tape.reelPlaying = true;
    TapeLiveHide(true);
    create<oTapePlayer>(0, 0, playerDepth);
    tape.reelLine = sound::play(TapeReelLine(), {.gain = settings.SFXGain});
    return true;
}

static void TapeReelEnd(oTapePlayer& player) {
    tapeState.reelPlaying = false;
    sound::stop(tapeState.reelLine);
    tapeState.reelLine = {};
    TapeLiveHide(false);
    player.destroy();
    if (const Ref<oControl> control = first<oControl>()) control->outroState = OutroState::titles;
}

static void TapeReelSave(TapeClip& clip) {
    // The mark sits on the clip itself, so pressing again after a save does nothing, while a
    // failed save can be tried again.
    if (clip.saved) return;
    // The figures of the bout may follow at once: it shows under them.
    const auto tell = [](const std::string& text) { NewMessage(text, false, 254); };
    // No old tape is thrown out to make room: a full library refuses the new one.
    if (int(TapeLibrary().size()) >= tapeLibrarySize)
        return tell(LocF("UI_Tapes_FullMsg", tapeLibrarySize));
    clip.saved = TapeLibraryAdd(clip);
    tell(Loc(clip.saved ? "UI_Tapes_SavedMsg" : "UI_Tapes_SaveFailed"));
}

// ---- A tape from the library ----

std::optional<TapeViewer> tapeViewer;

// `index` must lie within the library. On false neither the booking nor tapeViewer has been
// touched, because both tests come before them.
bool TapeViewerOpen(int index) {
    const TapeLibraryEntry& entry = TapeLibrary()[std::size_t(index)];
    const RoomId room = findRoom(entry.room);
    if (std::ranges::count(tables.arena, room) == 0) return false;
    std::optional<TapeClip> clip = TapeUnpack(entry);
    if (!clip) return false;
    // Takes the arena of the booking before the next line replaces it, so that closeViewer can put
    // it back.
    tapeViewer = {std::make_shared<TapeClip>(std::move(*clip)), index, booking.thisArena};
    booking.thisArena = room;
    Transition(room);
    return true;
}

bool tapeViewerOpens() {
    if (!tapeViewer) return false;
    create<oTapePlayer>(0, 0, playerDepth);
    return true;
}

void oTapePlayer::closeViewer() {
    // From here on the viewer is gone while the player lives on until the room changes. It can
    // still draw, since it holds the clip in its own `clips`.
    closing = true;
    stopSounds();
    // This and the index must be read before the viewer is reset.
    booking.thisArena = tapeViewer->arena;
    session.tapeViewerReturn = tapeViewer->index;
    tapeViewer.reset();
    music.musicActive = true;
    Transition(rm_menu);
}

// ---- Playing ----

void oTapePlayer::onCreate() {
    // A waiting viewer decides the mode, so tapeViewer must be filled before the player is
    // created, and empty for the highlights.
    mode = tapeViewer ? library : reel;
    // The list is copied but its clips are shared, so a clip saved from here is marked in
    // tapeState too.
    clips = tapeViewer ? std::vector{tapeViewer->clip} : tapeState.clips;
}

const TapeFrame& oTapePlayer::shown() const {
    const auto& frames = clip().frames;
    // A playhead of 12.7 shows frame 12. The clip needs at least one frame, or there is nothing to
    // clamp to.
    return *frames[std::size_t(std::clamp(int(playhead), 0, int(frames.size()) - 1))];
}

// How many frames of the tape pass in one of the game: a fall is shown slowly.
static double TapeClipSpeed(const TapeClip& clip, double playhead) {
    // With 60 fps, punch 100 and land 130, the slow stretch runs from frame 85 to 154. Outside it
    // the speed eases over 21 frames: at 74.5 the playhead is 10.5 away, so `near` and `slow` are
    // both 0.5 and the speed is 0.65 of the normal one. Inside it is 0.3. The last factor turns
    // frames of the tape into frames of the game.
    const double begins = clip.punch - 0.25 * clip.fps, ends = clip.land + 0.4 * clip.fps;
    const double away = std::max({begins - playhead, playhead - ends, 0.0});
    const double near = 1 - num::clamp(away / (0.35 * clip.fps), 0, 1);
    const double slow = near * near * (3 - 2 * near);
    return num::lerp(1, 0.3, slow) * clip.fps / second;
}

void oTapePlayer::goTo(int index) {
    clipIndex = num::wrap(index, int(clips.size()) - 1);
    playhead = 0;
    noise = noiseInit;
    // Goes back together with the playhead, or the new clip would stay silent up to where the old
    // one had got.
    soundNext = 0;
}

void oTapePlayer::playSounds() {
    const auto& frames = clip().frames;
    // The playhead moves by fractions, so soundNext keeps which frames have been heard. From 4.2
    // to 4.5 nothing new is played; from 4.9 to 6.1 the sounds of frames 5 and 6 are.
    for (; soundNext <= int(playhead) && soundNext < int(frames.size()); ++soundNext) {
        eachCommand(*frames[std::size_t(soundNext)], [&](int kind, const TapeValue* value) {
            if (kind != TapeCommand::sound || !soundAt(value[0])) return;
            // The tape keeps how loud the effects were when it was recorded.
            soundsPlaying.push_back(sound::play(
                soundAt(value[0]), {.gain = std::min(value[1].number(), settings.SFXGain),
                                    .pitch = value[2].number()}));
        });
    }
    // The list serves stopSounds alone, so voices that have ended may stay in it until it grows
    // past 32.
    if (soundsPlaying.size() > 32)
        std::erase_if(soundsPlaying, [](Voice voice) { return !sound::isPlaying(voice); });
}

void oTapePlayer::stopSounds() {
    for (const Voice voice : soundsPlaying) sound::stop(voice);
    soundsPlaying.clear();
}

static bool TapePressed(Verb verb) { return pressed(verb, 0) || pressed(verb, 1); }

// False when the player has seen enough.
bool oTapePlayer::readReel() {
    if (TapePressed(Verb::start)) {
        // This destroys the player, and false then keeps onUpdate from playing on.
        TapeReelEnd(*this);
        return false;
    }
    // 1 for the next clip, -1 for the one before, and 0 when both or neither are pressed.
    const int change = TapePressed(Verb::buttonR1) - TapePressed(Verb::buttonL1);
    if (change && clips.size() > 1) {
        playUi(scroll2);
        goTo(clipIndex + change);
    }
    if (TapePressed(Verb::action)) TapeReelSave(clip());
    return true;
}

bool oTapePlayer::readLibrary() {
    // The viewer is already reset, so closeViewer must not run a second time.
    if (closing) return true;
    if (TapePressed(Verb::cancel)) {
        playUi(back);
        closeViewer();
        return false;
    }
    if (TapePressed(Verb::accept) || TapePressed(Verb::start)) {
        paused = !paused;
        playUi(snd_select);
    }
    if (TapePressed(Verb::special)) {
        hideText = !hideText;
        playUi(snd_select);
    }
    // The result tells onUpdate whether the tape runs on. Steps by single frames are open only
    // while it is paused.
    if (!paused) return true;
    const int step = nav_repeat(held(Verb::rightdpad) || held(Verb::right),
                                held(Verb::leftdpad) || held(Verb::left), stepRepeat);
    if (step) {
        // Rounding down first makes each step land on a whole frame: from 12.7 it goes to 13 or to
        // 11.
        playhead = num::clamp(std::floor(playhead) + step, 0, double(clip().frames.size()) - 1);
        // Counts the frame stepped to as heard, so stepping is silent and the sound resumes with
        // the frame after it.
        soundNext = int(playhead) + 1;
    }
    return false;
}

void oTapePlayer::onUpdate() {
    // `closing` is asked because closeViewer has just turned the music on again, and this would
    // stop it.
    if (mode == library && music.musicActive && !closing) {
        music.musicActive = false;
        sound::stop(musicTracks[music.currentTrack]);
    }
    if (noise > 0) --noise;
    // The delay and a transition hold back only the keys; a tape that isn't paused plays on
    // meanwhile.
    if (inputDelay > 0)
        --inputDelay;
    else if (!exists<oTransition>() && !(mode == reel ? readReel() : readLibrary()))
        return;
    // Needed besides the result of readLibrary, which isn't called during a transition.
    if (paused) return;
    playSounds();
    playhead += TapeClipSpeed(clip(), playhead);
    // After the last clip comes the first again, so a single tape repeats.
    if (num::ge(playhead, double(clip().frames.size()))) goTo(clipIndex + 1);
}

// What the camera saw then, in place of what it sees now.
void oTapePlayer::onEndUpdate() {
    const TapeFrame& frame = shown();
    view = {frame.viewX, frame.viewY, frame.viewWidth, frame.viewHeight};
    flash.bloom = frame.bloom;
    flash.chromatic = frame.chromatic;
    if (mode == library) {
        // Holds both lights at 0.33 to 0.37, flickering, unless the tape itself has a stronger
        // flash at that moment.
        for (double* light : {&flash.chromatic, &flash.bloom})
            *light = std::max(*light, 0.35 + fancy.real(-0.02, 0.02));
        film = {.noise = 0.09, .scanlines = 0.18, .vhs = 0.25};
    }
    eachCommand(frame, [&](int kind, const TapeValue* value) {
        if (kind != TapeCommand::layerOffset) return;
        // The tape names a layer by its place in the clip's table. One that this room lacks is
        // passed over.
        if (Layer* layer = findLayer(clip().layers[std::size_t(value[0].whole)])) {
            layer->x = value[1].number();
            layer->y = value[2].number();
        }
    });
}

void oTapePlayer::onCleanUp() {
    stopSounds();
    // Only the viewer sets the film, so only the viewer clears it.
    if (mode == library) film = {};
}

// ---- The picture ----

void oTapePlayer::onDraw() {
    eachCommand(shown(), [&](int kind, const TapeValue* value) {
        const auto n = [value](int i) { return value[i].number(); };
        // Relies on the order of TapeCommand: the kinds up to bloodMask begin with a picture,
        // while the first value of the others is a layer or a sound and must not be looked up as
        // one.
        const Sprite sprite = kind <= TapeCommand::bloodMask ? spriteAt(value[0]) : nullptr;
        if (!sprite) return;
        if (kind == TapeCommand::sprite) {
            // The colour is taken as a whole number, since n() would read its bits as a float.
            draw::sprite(sprite, n(1), n(2), n(3), {n(4), n(5), n(6), value[7].whole, n(8)});
        } else if (kind == TapeCommand::bloodMask) {
            BoxerBloodMask(bloodSurf,
                           {sprite, n(1), n(2), n(3), n(4), n(5), n(6), n(7), n(8), n(9), n(10)});
        } else if (const Sprite flag = spriteAt(value[2])) {
            // The values follow the members of ShortsFlag in order. The third is the flag's place,
            // which is why n(2) doesn't appear.
            BoxerShortsFlag(flagSurf, {sprite, n(1), flag, n(3), n(4), n(5), n(6), n(7), n(8), n(9),
                                       n(10), n(11)});
        }
    });
}

// ---- What is written over it ----

void oTapePlayer::drawNoise(const Rect& place) const {
    if (noise <= 0) return;
    // Fades as `noise` counts down: full just after a change of clip, half as strong when half of
    // noiseInit is left.
    draw::stretched(sTVNoise, fancy.upTo(sTVNoise->frames - 1), place.left, place.top,
                    place.right - place.left, place.bottom - place.top,
                    {.alpha = double(noise) / noiseInit});
}

static void darken(const Shape& shape, double alpha) {
    pen.colour = black;
    pen.alpha = alpha;
    draw::fill(shape);
    // Only the alpha is put back; the pen stays black.
    pen.alpha = 1;
}

// A translucent bar with its text in the middle.
static void TapeDrawHintBar(double y, std::string_view text, double x1, double x2) {
    constexpr double height = 26;
    darken(rectangle(x1, y, x2 - x1, height), 0.88);
    const double middle = touchPadIsSeen() ? canvasWidth / 2 : (x1 + x2) / 2;  // between the thumbs
    TextShadowMarkup(middle, y + height / 2, Align::centre, Align::middle, white, black, text);
}

// Draws a panel in the broadcast's look, as wide as its text. Returns its left edge.
static double drawBroadcastPanel(double y, std::string_view text) {
    constexpr double height = 30;
    // Set before the text is measured, since the width depends on the font, and left set for the
    // caller.
    LocSetFont(Font::caps);
    const double width = std::ceil(markupSize(text).width) + 32;
    const double x = std::floor((canvasWidth - width) / 2);
    draw::stretched(sBoxNewTitleBlue, 0, x, y, width, height);
    draw::stretched(sBoxNew1Outline, 0, x, y, width, height);
    TextShadowMarkup(canvasWidth / 2, y + height / 2, Align::centre, Align::middle, white, black,
                     text);
    return x;
}

void oTapePlayer::drawReel() {
    constexpr double left = 24;
    const std::string saved =
        clip().saved ? "[c_gold]" + Loc("UI_Tapes_Saved") + "[/c]" : Loc("UI_Nav_TapesSave");
    // Also leaves Font::caps in use, in which the caption below is measured and drawn.
    drawBroadcastPanel(canvasHeight - 44, Loc("UI_Nav_PressToSkip") + "    " + saved);

    std::string label = Loc("UI_Tapes_Highlights");
    double room = canvasWidth;
    if (clips.size() > 1) {
        label += "  " + std::to_string(clipIndex + 1) + "/" + std::to_string(clips.size());
        // What is left between the label's edge and the panel, less a gap of 12: a panel at 300
        // leaves 264.
        room = drawBroadcastPanel(touchPadIsSeen() ? 40 : 12, Loc("UI_Nav_TapesCycle")) - left - 12;
    }
    // Beside a touch pad the panel stands lower, and a long name goes under it.
    const std::string caption = tapeCaption(clip().round, clip().downed);
    const bool isUnder = touchPadIsSeen() && textSize(caption).width > room;
    TextShadow(left, isUnder ? 74 : 52, Align::left, Align::top, white, black, caption);
    LocSetFont(Font::large);
    if (textSize(label).width > room) LocSetFont(Font::caps);
    // Blinks twice as slowly as the half seconds pass: at 1200 ms the count is 2 and the label
    // shows, at 1700 ms it is 3 and it doesn't.
    if (int(gameClock.milliseconds() / 500) % 2 == 0)
        TextShadow(left, 34, Align::left, Align::middle, white, black, label);
}

// The screen of the television, which itself is as large as the canvas.
static Rect televisionScreen() {
    // The corners below are in the pixels of sTV and grow with it: on a canvas twice as wide as
    // sTV, the left edge of 30 lies at 60.
    const double across = canvasWidth / sTV->width, down = canvasHeight / sTV->height;
    return {30 * across, 32 * down, 301 * across, 246 * down};
}

void oTapePlayer::drawViewer() {
    const Rect window = televisionScreen();
    const double width = window.right - window.left, height = window.bottom - window.top;
    pen.colour = black;
    draw::fill(rectangle(0, 0, canvasWidth, canvasHeight));

    // The middle of the picture, as much as fits.
    const Ref<oGfxPipeline> pipeline = first<oGfxPipeline>();
    // Without a pipeline, or while it has no fxSurface, the room's picture is shown instead.
    const Surface& picture = pipeline && pipeline->fxSurface ? pipeline->fxSurface : roomPicture;
    // For a window of 400 by 300 and a picture of 640 by 360, 480 of its width fit and 80 are cut
    // off on each side, so both scales are equal. A picture too narrow for that is used in its
    // whole width and stretched.
    const double seen = std::min<double>(picture->width, picture->height * width / height);
    const double cut = (picture->width - seen) / 2;
    draw::part(picture, 0, {cut, 0, cut + seen, double(picture->height)}, window.left, window.top,
               {.xscale = width / seen, .yscale = height / picture->height});
    drawNoise(window);
    // Comes after the picture and the noise, so that the set lies over both.
    drawSet(sTV);
    if (hideText) return;

    // The bar is 20 higher while paused, to hold the line with the frame's number.
    darken(rectangle(window.left, window.top, width, paused ? 70 : 50), 0.6);
    const double middle = (window.left + window.right) / 2, line = width - 32;
    LocSetFont(Font::caps);
    TextShadowNameTicker(middle, window.top + 12, line, white, black, TapeNamesString(clip().names),
                         true);
    LocSetFont(Font::body);
    TextShadowNameTicker(
        middle, window.top + 32, line, white, black,
        TapeVenueName(clip().room) + " - " + tapeCaption(clip().round, clip().downed), true);
    if (paused)
        TextShadow(middle, window.top + 52, Align::centre, Align::top, pal::lemon, black,
                   Loc("UI_Pause_Paused") + "  " + std::to_string(int(playhead) + 1) + "/" +
                       std::to_string(clip().frames.size()));
    LocSetFont(Font::caps);
    TapeDrawHintBar(window.bottom - 34,
                    Loc(paused ? "UI_Nav_TapesViewerPaused" : "UI_Nav_TapesViewer"), window.left,
                    window.right);
    TapeDrawHintBar(window.bottom - 64, Loc("UI_Nav_TapesHideText"), window.left + 120,
                    window.right - (touchPadIsSeen() ? 0 : 120));
}

void oTapePlayer::onDrawScreen() {
    // Keeps the pen for whoever draws next, as the methods called here change its colour.
    const KeepPen kept;
    if (mode == library) return drawViewer();
    drawReel();
    drawNoise({0, 0, canvasWidth, canvasHeight});
}

void oTapePlayer::fields(Fields& f) {
    f("mode", mode);
    f("clipIndex", clipIndex);
    f("playhead", playhead);
    f("paused", paused);
    f("noise", noise);
    f("inputDelay", inputDelay);
    f("closing", closing);
    f("hideText", hideText);
}
