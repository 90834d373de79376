#pragma once
// The tape that runs along with each bout on television. It keeps the last eight seconds; when
// somebody goes down, the fall is cut out of it, for the highlights after the last bell.

#include "engine/instance.h"
#include "engine/sound.h"
#include "match/tapes/tape.h"
#include "shell/session.h"

class oControl;

constexpr int TapeRingSize = 8 * second;

// A knockdown that runs on for a moment before it is cut. Marks are numbers of frames.
struct TapePendingClip {
    int punch, land, finish;
    int round;
    std::array<std::string, 2> names;
    std::string downed;
};

// Of one bout; the next one begins with an empty tape.
struct TapeState {
    Ref<oControl> fight;
    std::vector<std::shared_ptr<const TapeFrame>> ring;
    int frameNo = 0;                          // of the frame that is being recorded
    std::shared_ptr<TapeFrame> frame;         // none: nothing is recorded
    std::shared_ptr<TapeFrame> gfxTapeSaved;  // set aside while a reflection is drawn
    std::array<int, 2> koFrame = {-1, -1};    // when each boxer last began to fall
    std::array<bool, 2> koLast = {};          // he was falling in the last frame
    std::vector<TapePendingClip> pending;
    std::vector<TapeClipRef> clips;

    // The highlights, see match/tapes/tape_player.h
    bool reelShown = false, reelPlaying = false;
    std::vector<Ref<Instance>> hidden;  // the live bout behind them
    Voice reelLine;
};
extern TapeState tapeState;

// The player wants replays, and the bout is on the air.
bool TapeRecordingAllowed();

// Adds a command to the frame that is being recorded, if one is: its kind, and then its values.
void recordOnTape(std::initializer_list<TapeValue> command);

// Cuts every knockdown that waits, with the frames that there are.
void TapeClipCutPending();
