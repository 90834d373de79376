// Starts the game once, with a window that nobody sees and without loudspeakers. Whatever ran
// before it, each case finds the same: an empty room, an empty save area, English texts, no sound,
// no pad, the same luck, and every record of gameState() as it is before makeWorld(). So no case
// needs to tidy these up.

#include <gtest/gtest.h>

#include <fstream>

#include "app/game_state.h"
#include "app/start.h"
#include "career/world/fight_war.h"
#include "engine/binding.h"
#include "engine/clock.h"
#include "engine/devices.h"
#include "engine/fields.h"
#include "engine/frame.h"
#include "engine/life.h"
#include "engine/random.h"
#include "engine/rooms.h"
#include "engine/screen.h"
#include "engine/sound.h"
#include "match/tapes/tape_player.h"
#include "match/tapes/tape_recorder.h"
#include "own_saves.h"
#include "shell/session.h"
#include "shell/settings_file.h"
#include "text/fonts.h"
#include "text/terms.h"

using engine::Type;

namespace {

// The exact value of a member. JSON wouldn't do: loading holds numbers in their range, and leaves
// alone what the text doesn't name.
class Snapshot {
public:
    Snapshot(void* member, const Type& type) {
        if (type.number) number = type.number(member);
        if (type.sort == Type::text) text = engine::as<std::string>(member);
        if (type.sort == Type::record) {
            Fields fields;
            type.fields(member, fields);
            for (const Field& field : fields) parts.emplace_back(field.member, *field.type);
        }
        if (type.sort == Type::either) {
            chosen = type.chosen(member);
            parts.emplace_back(type.choose(member, chosen), *type.choices[chosen]);
        }
        for (int i = 0; type.entry && i < type.length(member); ++i) {
            parts.emplace_back(type.at(member, i), *type.entry);
            if (type.nameAt) parts.back().name = type.nameAt(member, i);
        }
    }

    void restore(void* member, const Type& type) const {
        if (type.number) type.setNumber(member, number);
        if (type.sort == Type::text) engine::as<std::string>(member) = text;
        if (type.sort == Type::record) {
            Fields fields;
            type.fields(member, fields);
            auto part = parts.begin();
            for (const Field& field : fields) part++->restore(field.member, *field.type);
        }
        if (type.sort == Type::either)
            parts[0].restore(type.choose(member, chosen), *type.choices[chosen]);
        if (type.resize) type.resize(member, int(parts.size()));
        for (int i = 0; type.entry && i < int(parts.size()); ++i)
            parts[i].restore(type.make ? type.make(member, parts[i].name) : type.at(member, i),
                             *type.entry);
    }

private:
    double number = 0;
    std::string text;
    std::string name;  // as an entry of a named list
    int chosen = 0;
    std::vector<Snapshot> parts;
};

class SharedRecords {
public:
    SharedRecords() {
        gameState(fields);
        for (const Field& field : fields) asNew.emplace_back(field.member, *field.type);
    }
    void reset() const {
        auto snapshot = asNew.begin();
        for (const Field& field : fields) snapshot++->restore(field.member, *field.type);

        // What holds pictures or frames of a tape has no list of members.
        screenshot = {};
        tapeState = {};
        tapeViewer.reset();
        warDebugForce.reset();  // the console's, and in no file
    }

private:
    Fields fields;
    std::vector<Snapshot> asNew;
};

void emptyRoom() {
    closeWorld();
    goToRoom(findRoom("rm_empty"));
    engine::changeRoom();
    view = {};
    pen = {};
}

void emptySaveArea() {
    for (const auto& entry : std::filesystem::directory_iterator(files::inSaveArea("")))
        std::filesystem::remove_all(entry);
}

// The game remembers what its file of settings holds, and repeats a write that failed. Loading does
// that write; a file without settings then makes it forget the rest.
void forgetSettingsFile() {
    emptySaveArea();
    loadSettings();
    std::filesystem::create_directories(files::inSaveArea("savedata"));
    std::ofstream(files::inSaveArea("savedata/settings.json")) << "{}";
    loadSettings();
    emptySaveArea();
}

void unplugDevices() {
    for (int pad = 0; pad < devices::padSlots; ++pad) devices::padLost(pad);
    for (int point = 0; point < devices::touchPoints; ++point) devices::touchLifted(point);
    for (int player = 0; player < binding::players; ++player) binding::clearSource(player);
    devices::forgetPresses();
    devices::beginFrame();
    devices::readVerbs();
    devices::quitAsked = false;
}

// The game counts on a clock that never runs backwards. On a whole minute, what blinks or sways
// begins alike.
void nextMinute() {
    constexpr int minute = 60 * second;
    const int passed = int(gameClock.milliseconds() / Clock::sixtieth + 0.5);
    gameClock = {};
    gameClock.simulated = true;
    gameClock.frame = (passed / minute + 1) * minute;
}

void silence() {
    sound::stopAll();
    for (Sound one : art::allSounds) {
        sound::setGain(one, 1);
        sound::setPitch(one, 1);
    }
}

class FreshGame : public testing::Environment {
    void SetUp() override {
        useOwnSaveArea();
        startGame({.drawing = !std::getenv("TESTS_UNDRAWN"), .simulated = true, .empty = true});
        addRooms("room 9999 rm_empty 0 0");
        testing::UnitTest::GetInstance()->listeners().Append(new BeforeEachCase);
    }
    void TearDown() override { endGame(); }

    class BeforeEachCase : public testing::EmptyTestEventListener {
        const SharedRecords records;
        const std::string terms = files::read(files::inGameData("loc/loc_terms.tsv")).value();

        void OnTestStart(const testing::TestInfo&) override {
            emptyRoom();
            records.reset();
            forgetSettingsFile();  // also applies the settings, as they are now
            records.reset();
            unplugDevices();
            nextMinute();
            silence();
            setenv("LC_ALL", "C", 1);
            useTermsFile(terms);
            LocSetFont(Font::caps);
            refreshFonts();
            chance.seed(1);
            fancy.seed(1);
        }
    };
};

}  // namespace

int main(int count, char** arguments) {
    setenv("SDL_VIDEODRIVER", "offscreen", 0);
    testing::InitGoogleTest(&count, arguments);
    testing::AddGlobalTestEnvironment(new FreshGame);
    return RUN_ALL_TESTS();
}
