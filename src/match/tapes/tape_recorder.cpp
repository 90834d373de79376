/*
 * Records a bout frame by frame into a ring and cuts clips of knockdowns out of it. TapeStep opens
 * a frame, drawing code adds to it through recordOnTape, and TapeFrameEnd completes it, files it
 * in the ring and opens the next. TapeKnockdown only notes which frames are wanted; the clip is
 * cut once the last of them has been recorded, or sooner by TapeClipCutPending. Everything lives
 * in tapeState, where an empty frame pointer means that nothing is recorded. All marks count
 * recorded frames, so a pause leaves no gap in them.
 */
#include "match/tapes/tape_recorder.h"

#include <algorithm>

#include "engine/clock.h"
#include "engine/num.h"
#include "engine/rooms.h"
#include "engine/screen.h"
#include "engine/world.h"
#include "fight/boxer.h"
#include "fight/landed_hit.h"
#include "match/broadcast/commentary.h"
#include "match/control.h"
#include "match/tapes/reel.h"
#include "match/tapes/replay_gate.h"
#include "match/tapes/tape_draw_gate.h"
#include "shell/flash.h"
#include "shell/settings.h"

TapeState tapeState;

bool TapeRecordingAllowed() {
    const Ref<oControl> control = first<oControl>();
    return settings.replays && control && CommentaryArena() &&
           control->outroState == OutroState::result && !tapeState.reelPlaying;
}

// ---- Each frame ----

void TapeStep() {
    TapeState& tape = tapeState;
    const Ref<oControl> control = first<oControl>();
    if (tape.fight != control || !control) {
        // This drops the clips, pending knockdowns and reel flags of the last bout too, and runs
        // in each frame without a bout.
        tape = {};
        tape.fight = control;
    }
    if (!TapeRecordingAllowed() || session.paused) {
        tape.frame = nullptr;
        return;
    }
    if (!tape.frame) tape.frame = std::make_shared<TapeFrame>();
    for (int side : {0, 1}) {
        const bool falls = control->boxerOf(side).state == BoxerState::falling;
        // Only the first frame of a fall is marked, so the mark stays at its start while the boxer
        // goes on falling.
        if (falls && !tape.koLast[side]) tape.koFrame[side] = tape.frameNo;
        tape.koLast[side] = falls;
    }
}

void recordOnTape(std::initializer_list<TapeValue> command) {
    if (!tapeState.frame) return;
    std::vector<TapeValue>& commands = tapeState.frame->commands;
    commands.insert(commands.end(), command);
}

// Calls must come in pairs, as each one swaps. Between the two the live frame is empty, so
// recordOnTape drops what is drawn.
void holdTape(bool) { std::swap(tapeState.frame, tapeState.gfxTapeSaved); }

// Adds what the tape's drawing calls don't catch: the flashes of hits, where the scenery stands,
// and the camera's view.
static void complete(TapeFrame& frame) {
    for (const oAttackFX& effect : all<oAttackFX>()) {
        if (effect.visible)
            recordOnTape({TapeCommand::sprite, placeOf(effect.sprite), effect.frame,
                          effect.shownX(), effect.shownY(), effect.xscale, 1., 0., white, 1.});
    }
    const std::vector<Layer>& layers = roomLayers();
    for (int i = 0; i < int(layers.size()); ++i)
        recordOnTape({TapeCommand::layerOffset, i, layers[i].x, layers[i].y});
    frame.viewX = float(view.x);
    frame.viewY = float(view.y);
    frame.viewWidth = float(view.width);
    frame.viewHeight = float(view.height);
    frame.bloom = float(flash.bloom);
    frame.chromatic = float(flash.chromatic);
}

// Cuts a knockdown out of the tape: from four seconds before the fall, or as far as the tape goes
// back.
static void cut(const TapePendingClip& knockdown) {
    TapeState& tape = tapeState;
    // The ring can be the tighter limit. With a punch 3 seconds before landing, the clip would
    // span 4 + 3 + 1.5 = 8.5 seconds, but the ring holds 8, so it starts 3.5 seconds before the
    // punch.
    const int first = std::max({knockdown.punch - 4 * second, tape.frameNo - TapeRingSize, 0});
    // The end is exclusive. A clip that is cut early ends at the newest finished frame.
    const int last = std::min(knockdown.finish, tape.frameNo);
    if (last - first < second / 2) return;
    TapeClip clip{.fps = second,
                  .punch = std::max(0, knockdown.punch - first),
                  .land = knockdown.land - first,
                  .round = knockdown.round,
                  .names = knockdown.names,
                  .downed = knockdown.downed,
                  .room = currentRoom().name,
                  .date = gameClock.date()};
    // A frame's slot is its number modulo the ring's size, the same sum by which TapeFrameEnd
    // files it.
    for (int i = first; i < last; ++i) clip.frames.push_back(tape.ring[i % TapeRingSize]);
    for (const Layer& layer : roomLayers()) clip.layers.push_back(layer.name);
    tape.clips.push_back(std::make_shared<TapeClip>(std::move(clip)));
}

void TapeClipCutPending() {
    for (const TapePendingClip& one : tapeState.pending) cut(one);
    tapeState.pending.clear();
}

void TapeFrameEnd() {
    TapeState& tape = tapeState;
    if (!tape.frame) return;
    if (session.paused) {
        tape.frame = nullptr;
        return;
    }
    // This must come before the move below, since it adds through recordOnTape to the frame that
    // is still open.
    complete(*tape.frame);
    const std::size_t length = tape.frame->commands.size();
    tape.ring.resize(TapeRingSize);
    tape.ring[tape.frameNo % TapeRingSize] = std::move(tape.frame);
    ++tape.frameNo;
    tape.frame = std::make_shared<TapeFrame>();
    tape.frame->commands.reserve(length);  // the next one will be much like it

    const auto isOver = [&](const TapePendingClip& one) { return one.finish <= tape.frameNo; };
    for (const TapePendingClip& one : tape.pending) {
        if (isOver(one)) cut(one);
    }
    // The frame number hasn't changed since the loop, so exactly the knockdowns that were cut are
    // removed.
    std::erase_if(tape.pending, isOver);
}

// ---- Knockdowns ----

void TapeKnockdown(int side) {
    const Ref<oControl> control = first<oControl>();
    if (!TapeRecordingAllowed()) return;
    TapeState& tape = tapeState;
    const int land = tape.frameNo;
    int punch = tape.koFrame[side];
    // Without a recent fall on the tape, the punch is put 0.6 seconds before the landing. That can
    // be below zero early in a bout; cut() limits it.
    if (punch < 0 || land - punch > 3 * second) punch = land - int(0.6 * second);  // he dropped
    const auto name = [&](int side) { return control->boxerOf(side).fighter->nameID; };
    tape.pending.push_back({punch,
                            land,
                            land + 3 * second / 2,
                            control->currentRound,
                            {name(0), name(1)},
                            name(side)});
}
