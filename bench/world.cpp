// How long frames, the world and the state take, and how often a frame asks for memory.

#include <benchmark/benchmark.h>

#include <cstdlib>
#include <filesystem>

#include "app/game_state.h"
#include "app/start.h"
#include "data/room_names.h"
#include "engine/devices.h"
#include "engine/fields.h"
#include "engine/files.h"
#include "engine/frame.h"
#include "engine/json.h"
#include "engine/names.h"
#include "engine/random.h"
#include "engine/rooms.h"
#include "engine/world.h"
#include "match/tapes/replay_gate.h"
#include "match/tapes/tape_recorder.h"

// Measures the engine and the game with Google Benchmark: frames of several rooms, questions about
// instances, saving, loading and the fight's tape. main() starts the game once, and the benchmarks
// share that one world in the order they are registered. What one leaves behind is there for the
// next, so moving one can change the others' figures. runFrames() is the common loop and also
// reports the memory requests per frame.
extern long requests;  // for memory, see memory.cpp

using benchmark::State;

static void runFrames(State& state) {
    const long before = requests;
    for (auto _ : state) {
        runFrame();
        devices::present();
    }
    state.SetItemsProcessed(state.iterations());  // frames a second
    // The average over all frames: 300 requests in 100 frames show as 3.
    state.counters["memory"] = double(requests - before) / double(state.iterations());
}

static void frameOfAnEmptyRoom(State& state) { runFrames(state); }
// Registered first, since the later benchmarks leave instances behind or change the room.
BENCHMARK(frameOfAnEmptyRoom);

namespace {
class Prop : public Instance {
    void onCreate() override { depth = fancy.between(-100, 900); }
};
class FancyProp : public Prop {};
class Rare : public Instance {};
}  // namespace

static void frameWith500Instances(State& state) {
    // The library may call this function several times while it looks for a good number of
    // iterations. Without this the Props of earlier calls would pile up beyond 500.
    for (Prop& prop : all<Prop>()) prop.destroy();
    for (int i = 0; i < 250; ++i) {
        create<Prop>();
        create<FancyProp>();
    }
    runFrames(state);
}
BENCHMARK(frameWith500Instances);

static void questionsByType(State& state) {
    create<Rare>();
    for (auto _ : state) {
        // The Props asked about are those that frameWith500Instances() left; only the Rare is made
        // here.
        benchmark::DoNotOptimize(exists<FancyProp>() + count<Prop>() + bool(first<Rare>()));
    }
}
BENCHMARK(questionsByType);

static void frameThatMakesAndEnds1000(State& state) {
    for (auto _ : state) {
        for (int i = 0; i < 1000; ++i) create<Rare>();
        for (Rare& rare : all<Rare>()) rare.destroy();
        runFrame();
    }
}
BENCHMARK(frameThatMakesAndEnds1000);

// The only fields that the two benchmarks below write to JSON and read back.
static const char* const saved[] = {"fighterPlayer", "proFighter", "existingFighter"};

static void enter(RoomId room, int frames) {
    goToRoom(room);
    for (int i = 0; i < frames; ++i) runFrame();
}

static void savingTheFighters(State& state) {
    enter(rm_init, 10);  // makes them
    Fields fields;
    gameState(fields);
    std::size_t size = 0;
    for (auto _ : state) size = toJson(fields, saved).size();
    state.counters["bytes"] = double(size);
}
BENCHMARK(savingTheFighters)->Unit(benchmark::kMillisecond);

static void loadingThem(State& state) {
    Fields fields;
    gameState(fields);
    // The text is made from the current state, so each pass loads the values that are already
    // there.
    const std::string text = toJson(fields, saved);
    for (auto _ : state) fromJson(fields, saved, text);
}
BENCHMARK(loadingThem)->Unit(benchmark::kMillisecond);

// Two computers box, and nobody falls.
static void frameOfAFight(State& state) {
    Fields fields;
    gameState(fields);
    enter(rm_init, 2);
    writeName(fields, "oInit.state", "1");  // the title doesn't interrupt
    enter(rm_match, 2);
    constexpr const char* settings[][2] = {
        {"oControl.state", "4"},    {"pBoxer.state", "0"},         {"pBoxer[1].state", "0"},
        {"pBoxer.controller", "0"}, {"pBoxer[1].controller", "0"}, {"pRef.state", "3"},
        {"oCamera.startY", "0"},    {"oCamera.x", "328"},          {"oCamera.y", "248"}};
    for (const auto& [name, value] : settings) {
        // A name that can't be written ends the benchmark with that name as its error, instead of
        // measuring some other situation.
        if (!writeName(fields, name, value)) return state.SkipWithError(name);
    }
    for (int i = 0; i < 600; ++i) runFrame();
    runFrames(state);
}
// The fixed number keeps the library from choosing its own, which could run on past the bell.
BENCHMARK(frameOfAFight)->Iterations(3000);  // then the bell rings

// What the fight's tape adds to such a frame: the same commands once more. `MB` is how much the
// last eight seconds of a bout take.
static void recordingAFight(State& state) {
    Fields fields;
    gameState(fields);
    writeName(fields, "thisArena", "14");  // now the bout is on television
    enter(rm_match, 2);
    writeName(fields, "oControl.state", "4");
    // Runs one frame for each place in the ring, so that the size below is taken from a ring that
    // had time to fill.
    for (int i = 0; i < TapeRingSize; ++i) runFrame();
    // frameNo - 1 is the last frame recorded, and the remainder finds its place in the ring. This
    // is a copy, because the timed loop goes on recording while it reads from it.
    const TapeFrame seen = *tapeState.ring[std::size_t(tapeState.frameNo - 1) % TapeRingSize];
    double bytes = 0;
    for (const auto& frame : tapeState.ring) {
        // Counts the capacity and not the size, as the vector holds on to what it has reserved.
        // Empty places add nothing.
        if (frame) bytes += double(frame->commands.capacity() * sizeof(TapeValue) + sizeof *frame);
    }
    for (auto _ : state) {
        TapeStep();
        eachCommand(seen, [](int kind, const TapeValue* v) {
            // Only sprites are recorded again, each with its kind and nine values; other commands
            // are passed over.
            if (kind == TapeCommand::sprite)
                recordOnTape({kind, v[0], v[1], v[2], v[3], v[4], v[5], v[6], v[7], v[8]});
        });
        TapeFrameEnd();
    }
    state.counters["MB"] = bytes / (1 << 20);
}
BENCHMARK(recordingAFight);

// BENCH_DRAWING=1 draws everything as well.
int main(int count, char** arguments) {
    // Set before the start, so that the game works in a temporary folder from the beginning.
    files::setSaveArea(std::filesystem::temp_directory_path() / "thudders-bench");
    startGame(
        {.drawing = std::getenv("BENCH_DRAWING") != nullptr, .simulated = true, .empty = true});
    benchmark::Initialize(&count, arguments);
    benchmark::RunSpecifiedBenchmarks();
    endGame();
}
