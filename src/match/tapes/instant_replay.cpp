#include "match/tapes/instant_replay.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <string>

#include "data/palette.h"
#include "data/sounds/commentary.h"
#include "engine/clock.h"
#include "engine/fields.h"
#include "engine/num.h"
#include "engine/screen.h"
#include "engine/world.h"
#include "input/touch_pad.h"
#include "match/broadcast/commentary.h"
#include "match/control.h"
#include "match/tapes/reel.h"
#include "match/tapes/replay_gate.h"
#include "shell/settings.h"
#include "text/draw_text.h"

ReplayState replayState;

constexpr int copyWidth = 480, copyHeight = 270;
static std::array<Surface, ReplayFrameCount> copies;  // each made when it is first needed
static Surface compose;                               // the replay with the live picture in it

// Somebody is counted, or comes back from it.
static bool ReplayKnockdownGoing() {
    const Ref<oControl> control = first<oControl>();
    return control &&
           (control->state == MatchState::countOne || control->state == MatchState::countTwo ||
            control->state == MatchState::backToMarks);
}

// ---- What the commentary says to it ----

// The commentator has one line before a replay and one after it. Each waits until nobody speaks,
// but not for ever.
namespace {
struct ReplayLine {
    Sounds lines;  // in turn
    int next = 0;
    int wait = 0;  // frames; 0: none is to be said

    static constexpr int patience = 3 * second / 2;
};
}  // namespace
static ReplayLine replayLine{comReplay}, replayPostLine{comAfterReplay};
static bool replayLineSaid = false;
static bool replayPostLineUp = false;  // the bout goes on: now it may be said

static bool isOneOf(Sounds lines, Sound line) {
    return std::find(lines.begin(), lines.end(), line) != lines.end();
}

// Called once a frame while a line waits; true when it is said. A line that has waited long enough
// cuts the commentator off, unless he has just made a slip of the tongue: then it is dropped.
static bool say(ReplayLine& line) {
    const Ref<oCommentary> commentary = first<oCommentary>();
    if (!commentary) return false;
    const Sound onAir = commentary->currentSound;
    if (sound::isPlaying(onAir) && (--line.wait > 0 || isOneOf(comSlipUp, onAir))) return false;
    line.wait = 0;
    commentary->scorecardSound = line.lines[std::size_t(line.next++) % line.lines.size()];
    cue(Cue::scorecard);
    return true;
}

static void ReplayPostLineStep() {
    if (!replayPostLine.wait || session.paused) return;
    const Ref<oControl> control = first<oControl>();
    if (control && control->state == MatchState::backToMarks) replayPostLineUp = true;
    if (!replayPostLineUp) {
        if (!ReplayKnockdownGoing()) replayPostLine.wait = 0;  // he didn't get up
        return;
    }
    const Ref<oCommentary> commentary = first<oCommentary>();
    const Sound onAir = commentary ? commentary->currentSound : nullptr;
    if (!isOneOf(comReplay, onAir) || !sound::isPlaying(onAir)) say(replayPostLine);
}

bool ReplayCommentaryHeld() {
    return replayLineSaid && ReplayKnockdownGoing() &&
           (replayState.playing || replayPostLine.wait > 0);
}

// ---- Its course ----

void ReplayStart() {
    ReplayState& replay = replayState;
    const bool enough = replay.count >= second / 2;
    if (settings.replays && CommentaryArena() && !replay.playing && enough) replay.requested = true;
}

static void begin(ReplayState& replay) {
    replay.requested = false;
    replay.playing = true;
    replay.closing = false;
    replay.length = replay.count;
    replay.start = (replay.head - replay.count + ReplayFrameCount) % ReplayFrameCount;
    replay.playhead = replay.inset = 0;
    replayLine.wait = ReplayLine::patience;
    replayPostLine.wait = 0;
    replayLineSaid = false;
}

static void stop(ReplayState& replay) {
    replay.playing = false;
    replay.count = 0;
    replayLine.wait = 0;
    compose = {};
}

void ReplaySkip() {
    if (!replayState.playing || replayState.closing) return;
    replayLine.wait = 0;
    replayState.closing = true;
}

void ReplayStep() {
    ReplayPostLineStep();
    ReplayState& replay = replayState;
    if (!replay.playing) return;
    if (!ReplayKnockdownGoing() || !settings.replays) return stop(replay);
    if (session.paused) return;
    if (replayLine.wait > 0 && say(replayLine)) replayLineSaid = true;

    constexpr double step = 1 / (0.5 * second);
    if (replay.closing) {
        replay.inset -= step;
        if (num::gt(replay.inset, 0)) return;
        stop(replay);
        replayPostLine.wait = ReplayLine::patience;
        replayPostLineUp = false;
        return;
    }
    replay.inset = std::min(replay.inset + step, 1.0);
    replay.playhead += 0.5;
    if (num::lt(replay.playhead, replay.length)) return;
    replay.playhead = replay.length - 1;
    replay.closing = true;
}

bool ReplayPlaying() { return replayState.playing; }
bool ReplayHoldsFight() { return replayState.playing; }

// ---- Its pictures ----

// Fills a whole surface with the picture, replacing what was there.
static void copyOnto(const Surface& paper, Sprite picture) {
    const DrawOn on(paper);
    pen.blend = blend::off;
    draw::stretched(picture, 0, 0, 0, paper->width, paper->height);
}

void ReplayCapture() {
    ReplayState& replay = replayState;
    if (replay.playing) return;
    if (replay.requested) return begin(replay);
    if (!exists<oControl>() || !settings.replays || !CommentaryArena()) {
        copies = {};
        replay = {};
        return;
    }
    Surface& copy = copies[replay.head];
    copy.fit(copyWidth, copyHeight);
    copyOnto(copy, roomPicture);
    replay.head = (replay.head + 1) % ReplayFrameCount;
    replay.count = std::min(replay.count + 1, ReplayFrameCount);
}

// The copy that the replay shows now; empty when the GPU has lost it.
static Surface& ReplayFrame() {
    Surface& copy = copies[(replayState.start + int(replayState.playhead)) % ReplayFrameCount];
    if (copy && copy.fit(copyWidth, copyHeight)) copy = {};
    return copy;
}

static double eased(double share) { return share * share * (3 - 2 * share); }

// Where the live picture stands: it shrinks from the whole screen into the lower right corner.
static Rect insetPlace(double width, double height) {
    const double share = eased(replayState.inset), gap = num::round(width * 0.02);
    const double cornerWidth = num::round(width * 0.25), cornerHeight = num::round(height * 0.25);
    const double left = num::round((width - gap - cornerWidth) * share);
    const double top = num::round((height - gap - cornerHeight) * share);
    return {left, top, left + num::round(num::lerp(width, cornerWidth, share)),
            top + num::round(num::lerp(height, cornerHeight, share))};
}

Surface ReplayCompose(int width, int height) {
    const Surface& copy = ReplayFrame();
    if (!copy) return {};
    compose.fitFrame(width, height);
    copyOnto(compose, copy);
    const DrawOn on(compose);
    const Rect live = insetPlace(width, height);
    const double line = std::max(1.0, num::round(width / 400.0));
    const double across = live.right - live.left, down = live.bottom - live.top;
    draw::fill(rectangle(live.left - line, live.top - line, across + 2 * line, down + 2 * line));
    pen.blend = blend::off;
    draw::stretched(roomPicture, 0, live.left, live.top, across, down);
    return compose;
}

void ReplayDrawLabel() {
    if (!replayState.playing || int(gameClock.milliseconds() / 500) % 2) return;
    const KeepPen kept;
    constexpr double top = 66;  // below the boxers' panels
    LocSetFont(Font::large);
    TextShadow(20, top, Align::left, Align::top, white, black, Loc("UI_Fight_Replay"));
}

static void drawNumber(int number, double x, double y, double scale) {
    const auto write = [&](int colour, double right, double lower) {
        pen.colour = colour;
        draw::text(x + right * scale, y + lower * scale, std::to_string(number),
                   {.xscale = scale, .yscale = scale});
    };
    for (int right : {-1, 0, 1})  // an edge, so that it stands out from the crowd
        for (int lower : {-1, 3}) write(pal::ink, right, lower);
    for (int side : {-1, 1}) write(pal::ink, side, 1);
    write(pal::maroon, 0, 2);
    write(pal::gold, 0, 0);
}

void ReplayCountDraw(int number) {
    const KeepPen kept;
    pen.halign = pen.valign = Align::middle;
    double x = canvasWidth / 2, y = canvasHeight / 3, scale = 3;
    double shimmer = std::sin(gameClock.microseconds() * 0.0002);
    if (replayState.playing) {  // it follows the referee into the corner
        const double share = eased(replayState.inset);
        const Rect live = insetPlace(canvasWidth, canvasHeight);
        x = (live.left + live.right) / 2;
        y = live.top + (live.bottom - live.top) / 3;
        scale *= 1 - 0.75 * share;
        shimmer *= 1 - share;
        // There it lies under the very button that the fallen man's thumb hammers.
        if (touchPadIsSeen() && num::ge(share, 1)) drawNumber(number, canvasWidth / 2, 106, 2);
    }
    drawNumber(number, x + shimmer, y, scale);
}

void ReplayState::fields(Fields& f) {
    f("head", head);
    f("count", count);
    f("requested", requested);
    f("playing", playing);
    f("start", start);
    f("length", length);
    f("playhead", playhead);
    f("inset", inset);
    f("closing", closing);
}
