// Damages the game's files at random and loads them. Whatever they say, the game plays on.
//
//     test_damaged 120      so many seconds

#include <unistd.h>

#include <chrono>
#include <cstdlib>
#include <filesystem>

#include "app/game.h"
#include "app/start.h"
#include "data/room_names.h"
#include "engine/devices.h"
#include "engine/files.h"
#include "engine/frame.h"
#include "engine/rooms.h"
#include "input/custom_scheme.h"
#include "shell/damage.h"
#include "shell/gfx_options.h"
#include "shell/save_slots.h"
#include "shell/settings.h"
#include "shell/settings_file.h"

int main(int count, char** arguments) {
    // Two seconds if nothing is said. A second argument seeds the dice, to repeat a run or to have
    // another one.
    const int seconds = count > 1 ? std::atoi(arguments[1]) : 2;
    if (count > 2) dice.seed(unsigned(std::atoi(arguments[2])));
    char saveArea[] = "/tmp/thudders-damaged-XXXXXX";
    if (!mkdtemp(saveArea)) return 1;
    files::setSaveArea(saveArea);
    startGame({.simulated = true});
    CustomControlsInit();
    // The game writes good files first, and every round damages these anew. So the harm doesn't
    // add up, and the files keep up with the game's format.
    saveGame(0);
    saveSettings();
    Json slot = Json::parse(*files::read("savedata/slot_0.json"));
    const Json options = Json::parse(*files::read("savedata/settings.json"));
    const Json summary = Json::parse(*files::read("savedata/slot_md_0.json"));

    for (const char* ladder : {"proFighter", "bkFighter"}) {  // nearly all of it is like this
        // Five entries of each ladder are enough. With all of them, the dice would hardly ever hit
        // anything else.
        slot[ladder].erase(slot[ladder].begin() + 5, slot[ladder].end());
    }

    int files = 0;
    const auto end = std::chrono::steady_clock::now() + std::chrono::seconds(seconds);
    for (; std::chrono::steady_clock::now() < end; ++files) {
        // Back to the defaults, so that values which the last round loaded don't hide what this
        // one does.
        settings = {};
        put("settings.json", damaged(options));
        put("slot_0.json", damaged(slot));
        put("slot_md_0.json", damaged(summary));
        loadSettings();
        CustomControlsInit();
        loadGameMeta(0);
        loadGame(0);
        // Loading alone doesn't show whether the values can be used. So every twentieth round, the
        // first included, also fights, draws and saves what was loaded.
        if (files % 20 == 0) {  // a fight with whoever came out of it
            goToRoom(rm_match);
            for (int frame = 0; frame < 10; ++frame) runFrame();
            devices::present();
            saveSettings();
            saveGame(0);
        }
        // Otherwise the files that were put aside would pile up, round after round.
        removeDamagedFiles();
    }
    std::printf("%d damaged files of each kind\n", files);
    std::filesystem::remove_all(saveArea);
    endGame();
}
