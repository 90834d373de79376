// Damages a slot from the middle of a career, and the opponent's files, and enters it from the main
// menu. It is refused, or every door of the hub opens; whatever is pressed there, the game plays
// on.
//
//     test_damaged_career 120 [SEED]      so many seconds

#include <sys/wait.h>
#include <unistd.h>

#include <chrono>
#include <cstdlib>

#include "ai/knowledge/memory_file.h"
#include "ai/knowledge/mode.h"
#include "app/start.h"
#include "data/room_names.h"
#include "engine/world.h"
#include "errands.h"
#include "hands.h"
#include "own_saves.h"
#include "shell/damage.h"
#include "shell/transition.h"

// Most of a slot is its two ladders, so that is where random harm would go.
static std::string damagedSlot(Json slot) {
    Json rest = slot;
    for (const char* ladder : {"proFighter", "bkFighter"}) {
        rest.erase(ladder);
        for (int i = upTo(3); i > 0; --i) damage(slot[ladder][std::size_t(60 - upTo(8))]);
    }
    for (int i = upTo(40); i >= 0; --i) damage(rest);
    slot.update(rest);
    return upTo(3) == 0 ? damaged(slot) : slot.dump(-1, ' ', false, Json::error_handler_t::replace);
}

// In a game of its own that draws nothing, for drawn it would take longer than all the rest.
static void saveAGrownCareer() {
    if (fork() == 0) {
        switchOn(false);
        beginCareer();
        growUp();
        endGame();
        _exit(0);  // the save area stays
    }
    int status = -1;
    wait(&status);
    require(status == 0, "no career has grown up");
}

static void toMainMenu() {
    await("through the wipe", [] { return !exists<oTransition>(); });
    Transition(rm_menu);
    await("out", [] { return inRoom(rm_menu) && !exists<oTransition>(); });
}

static void tryDoors() {
    const int firstDoor = upTo(MenuEntry::champions);
    for (int door = 0; door <= MenuEntry::champions && exists<oCareer>(); ++door) {
        for (int i = 0; i < 4 && hub().state != HubState::menu; ++i) press(Button::east);
        hub().careerIndex = (firstDoor + door) % MenuEntry::options;
        press(Button::south);
        monkeyAround(16);
        if (exists<oTransition>()) frames(120);  // into a bout, a drill or a job
        devices::present();
    }
}

int main(int count, char** words) {
    const int seconds = count > 1 ? std::atoi(words[1]) : 5;
    if (count > 2) dice.seed(unsigned(std::atoi(words[2])));
    useOwnSaveArea();
    habits.roundSeconds = 1;
    saveAGrownCareer();
    switchOn(true);
    const auto read = [](const char* name) { return Json::parse(files::read(name).value()); };
    const Json slot = read("savedata/slot_0.json"), summary = read("savedata/slot_md_0.json"),
               memory = read("savedata/pugilist_memory_0.json");

    int tried = 0, entered = 0;
    const auto end = std::chrono::steady_clock::now() + std::chrono::seconds(seconds);
    for (; std::chrono::steady_clock::now() < end; ++tried) {
        put("slot_0.json", damagedSlot(slot));
        put("slot_md_0.json", summary.dump());
        put("pugilist_memory_0.json", damaged(memory));
        put("pugilist.json", damaged({{"on", true}}));
        toMainMenu();
        memoryCache = {};
        pugilistSwitch.pugilistLoaded = false;
        enterFirstSlot();
        frames(150);
        if (exists<oCareer>()) {
            ++entered;
            PugilistMemoryLoad();
            tryDoors();
        }
        removeDamagedFiles();
    }
    std::printf("%d damaged careers, %d of them entered\n", tried, entered);
    require(entered > 0 || tried < 10, "not one was entered");
    endGame();
}
