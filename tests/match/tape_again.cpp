// A bout is recorded, the game is closed and started again, and the tape is watched: each picture
// of the two boxers is the one that was seen in the ring, to the pixel.

#include <sys/wait.h>
#include <unistd.h>

#include <array>
#include <cstdio>
#include <cstdlib>
#include <filesystem>
#include <fstream>
#include <map>

#include "app/init.h"
#include "app/start.h"
#include "data/bout.h"
#include "data/career/booking.h"
#include "data/room_names.h"
#include "engine/devices.h"
#include "engine/files.h"
#include "engine/frame.h"
#include "engine/rooms.h"
#include "engine/screen.h"
#include "engine/world.h"
#include "fight/boxer.h"
#include "fight/ring/ring_props.h"
#include "frontend/menu.h"
#include "match/broadcast/audience.h"
#include "match/broadcast/sequences.h"
#include "match/control.h"
#include "match/tapes/tape_player.h"
#include "match/tapes/tape_recorder.h"
#include "shell/gfx.h"
#include "shell/settings.h"

using devices::PadInput;

constexpr int width = 320, height = 180;  // of the window

static void fail(const char* what) {
    std::fprintf(stderr, "%s\n", what);
    std::exit(1);
}

static void press(PadInput button) {
    devices::padButton(0, button, true);
    runFrame();
    devices::padButton(0, button, false);
    runFrame();
}

template <class Condition>
static void runUntil(const char* what, Condition condition) {
    for (int i = 0; i < 5000; ++i) {
        if (condition()) return;
        runFrame();
    }
    fail(what);
}

static void start(const char* saveArea) {
    files::setSaveArea(saveArea);
    startGame({.windowWidth = width, .windowHeight = height, .simulated = true});
    devices::padFound(0);
    press(PadInput::south);
    first<oInit>()->state = 1;  // the welcome has been read
}

// Only what the tape holds is left: the hall has a life of its own.
template <class... Scenery>
static void hide() {
    const auto hideAll = [](auto instances) {
        for (Instance& one : instances) one.visible = false;
    };
    (hideAll(all<Scenery>()), ...);
}
static void emptyHall() {
    hide<oMatt, oFrontRopes, oLight, oLight2, oCrowd>();
    for (Instance& one : all<oPhotographySpawner>()) one.active = false;
    for (Instance& one : all<oPhotographySpawnerSingle>()) one.active = false;
    for (Layer& layer : roomLayers()) layer.visible = false;
    gfx.fightSurfaceH = 180;
}

// What is seen, row by row.
using Picture = std::array<std::size_t, height>;
static Picture picture() {
    const std::vector<int> pixels = roomPicture.pixels();
    Picture rows;
    for (int y = 0; y < height; ++y) {
        rows[y] = std::hash<std::string_view>()(
            {reinterpret_cast<const char*>(&pixels.at(y * width)), width * sizeof pixels[0]});
    }
    return rows;
}

// ---- The bout ----

static void record(const std::string& notes) {
    settings.gfxReflections = 0;  // the floor doesn't shine on tape
    bout.quickController1 = bout.quickController2 = 0;
    booking.thisArena = rm_match;
    goToRoom(rm_match);
    runFrame();
    oControl& control = *first<oControl>();
    control.commercial = -1;
    control.introState = IntroState::over;
    control.taleTape = true;
    endSequences();
    control.state = MatchState::toMarks;
    runUntil("They never fight", [&] { return control.state == MatchState::fighting; });
    emptyHall();

    std::map<int, Picture> pictures;  // by their place on the tape
    const auto watch = [&] {
        runFrame();
        pictures[tapeState.frameNo - 1] = picture();
    };
    for (int i = 0; i < 400; ++i) watch();
    pBoxer& loser = *control.p2;
    loser.cleanKO = loser.pugFlashKO = true;
    loser.state = BoxerState::falling;
    for (int i = 0; i < 400 && tapeState.clips.empty(); ++i) watch();
    if (tapeState.clips.empty()) fail("Nobody has seen him fall");
    const int frames = int(tapeState.clips[0]->frames.size());
    std::ofstream list(notes);
    for (int i = tapeState.frameNo - frames; i < tapeState.frameNo; ++i)
        for (const std::size_t row : pictures[i]) list << row << '\n';

    runUntil("He gets up", [&] { return control.state == MatchState::knockedOutTwo; });
    press(PadInput::start);
    for (int i = 0; i < 4; ++i) runFrame();
    press(PadInput::west);
}

// ---- The next evening ----

static void watch(const std::string& notes) {
    goToRoom(rm_menu);
    runFrame();
    runFrame();
    first<oMenu>()->mainIndex = 4;
    press(PadInput::south);
    press(PadInput::south);
    runUntil("The tape doesn't open", [] { return exists<oTapePlayer>(); });
    emptyHall();
    oTapePlayer& player = *first<oTapePlayer>();
    player.paused = true;
    std::ifstream list(notes);
    int frames = 0, other = 0;
    for (Picture seen; list >> seen[0]; ++frames) {
        for (int y = 1; y < height; ++y) list >> seen[y];
        player.playhead = frames;
        runFrame();
        const Picture shown = picture();
        for (int y = 0; y < height; ++y) other += shown[y] != seen[y];
    }
    std::printf("%d pictures, %d other rows\n", frames, other);
    // Where the edge of a pixel lies in the middle of another one, a GPU may take either: that is
    // a row now and then.
    const bool same = other <= frames;
    if (frames < 300 || frames != int(player.clips[0]->frames.size()) || !same)
        fail("This is another bout");
}

int main(int count, char** arguments) {
    if (count == 3) {
        start(arguments[1]);
        const std::string notes = std::string(arguments[1]) + "/notes";
        arguments[2][0] == 'r' ? record(notes) : watch(notes);
        endGame();
        return 0;
    }
    char saveArea[] = "/tmp/thudders-tape-XXXXXX";
    if (!mkdtemp(saveArea)) return 1;
    for (const char* part : {"record", "watch"}) {
        const pid_t game = fork();
        if (game == 0) execl("/proc/self/exe", "tape", saveArea, part, nullptr);
        int status = 1;
        waitpid(game, &status, 0);
        if (status != 0) return 1;
    }
    std::filesystem::remove_all(saveArea);
}
