#pragma once
// Shows tapes in the arena in which they were recorded: after a bout its highlights, and one from
// the library on the television.

#include <optional>

#include "engine/instance.h"
#include "engine/rooms.h"
#include "engine/sound.h"
#include "fight/art/masked.h"
#include "match/tapes/tape.h"
#include "shell/menu_nav.h"

// The tape from the library that is being watched.
struct TapeViewer {
    TapeClipRef clip;
    int index = 0;                // its place in the library
    RoomId arena = RoomId::none;  // booking.thisArena, as it was
};
extern std::optional<TapeViewer> tapeViewer;

// Leaves for the tape's arena. False when the tape can't be shown.
bool TapeViewerOpen(int index);

class oTapePlayer : public Instance {
public:
    enum { reel, library };
    int mode = reel;
    std::vector<TapeClipRef> clips;
    int clipIndex = 0;
    double playhead = 0;  // in frames of the clip
    bool paused = false;
    int noise = noiseInit;  // frames of static that are left
    int inputDelay = 2;
    bool closing = false;
    bool hideText = false;

    void onCreate() override;
    void onUpdate() override;
    void onEndUpdate() override;
    void onDraw() override;
    void onDrawScreen() override;
    void onCleanUp() override;
    void fields(Fields& f) override;

private:
    static constexpr int noiseInit = 8;

    TapeClip& clip() const { return *clips[std::size_t(clipIndex)]; }
    const TapeFrame& shown() const;
    void goTo(int index);
    void step(int frames);
    bool readReel();
    bool readLibrary();
    void playSounds();
    void stopSounds();
    void closeViewer();
    void drawReel();
    void drawViewer();
    void drawNoise(const Rect& place) const;

    NavRepeatState stepRepeat;
    MaskedSheet<ShortsFlag> flagSurf;
    MaskedSheet<BloodMask> bloodSurf;
    int soundNext = 0;  // the next frame whose sounds are to be heard
    std::vector<Voice> soundsPlaying;
};
