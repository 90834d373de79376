#include "app/start.h"

#include <unistd.h>

#include <ctime>

#include "activities/gym/drill.h"
#include "activities/jobs/boat.h"
#include "activities/sparring_gate.h"
#include "career/hub_gate.h"
#include "data/career/body.h"
#include "data/room_names.h"
#include "engine/clock.h"
#include "engine/devices.h"
#include "engine/files.h"
#include "engine/fonts.h"
#include "engine/frame.h"
#include "engine/life.h"
#include "engine/pictures.h"
#include "engine/random.h"
#include "engine/rooms.h"
#include "engine/screen.h"
#include "engine/sound.h"
#include "engine/world.h"
#include "match/running_gate.h"
#include "shell/session.h"
#include "shell/transition.h"

static void requireData() {
    for (const char* name : {"rooms.txt", "pages/0.page", "fonts/sans.ttf", "loc/loc_terms.tsv"}) {
        const std::string path = files::inGameData(name);
        if (!files::exists(path))
            screen::giveUp("The game's data is missing", path + " isn't there. Install it again.");
    }
}

void startGame(const StartUp& how) {
    requireData();
    if (!how.simulated && !files::holdSaveArea())
        screen::giveUp("Thudders", "The game is already running. Look for its window.");
    gameClock.simulated = how.simulated;
    if (how.drawing) {
        screen::open("Thudders", how.windowWidth, how.windowHeight);
    } else {
        screen::openNothing();
    }
    if (!how.simulated) devices::open();
    pictures::open(files::inGameData("pages"));
    openFonts(files::inGameData("fonts"));
    if (!how.simulated) sound::open(files::inGameData("sounds.pack"));
    if (const auto rooms = files::read(files::inGameData("rooms.txt"))) addRooms(*rooms);
    if (!how.simulated) {
        chance.seed(std::uint64_t(std::time(nullptr)));
        fancy.seed(std::uint64_t(std::time(nullptr)));
    }
    if (how.empty) return;
    goToRoom(rm_init);
    engine::changeRoom();
}

// A drill or a job is over and only waits for Start, or fish lie in the boat.
static bool workIsDone() {
    const Ref<pDrill> drill = first<pDrill>();
    return (drill && drill->state == DrillState::result) ||
           (exists<oBoat>() && !body.fishCaught.empty());
}

// The hub saves a career bout, and the boxer who comes from his lesson, as soon as it opens. Until
// then, from the verdict and from the wipe that ends the lesson on, they could be lost. So could a
// day's work until he goes home.
static bool hubHasToSave() {
    const auto followsBout = [](RoomId room) {
        return room == rm_champion || room == rm_aftermatch;
    };
    if (workIsDone()) return true;
    if (!session.careerMode && !SparActive()) return false;
    if (boutIsDecided()) return true;
    const RoomId here = currentRoom().id;
    if (const Ref<oTransition> wipe = first<oTransition>()) {
        const RoomId next = wipe->targetRoom;
        if (followsBout(next) || (next == rm_career && here != rm_career)) return true;
    }
    return followsBout(here);
}

// What follows from a bout happens step by step on the way home. Whoever closes the game there
// still gets it all: the game plays on, undrawn, as if he pressed Select again and again, and Start
// in the ring and at work.
static void comeHome() {
    constexpr int longest = 60 * second;
    if (!hubHasToSave()) return;
    screen::openNothing();
    for (int slot = 0; slot < devices::padSlots; ++slot) devices::padLost(slot);
    devices::padFound(0);
    for (int frame = 0; frame < longest && hubHasToSave(); ++frame) {
        const bool presses = frame % 2 == 0, works = workIsDone();
        devices::padButton(0, devices::PadInput::south, presses);
        devices::padButton(0, devices::PadInput::start, presses && (boutIsDecided() || works));
        // The fish in his hand goes into the boat or, if the fridge is full, back into the lake.
        for (const auto input : {devices::PadInput::west, devices::PadInput::east})
            devices::padButton(0, input, presses && works);
        runFrame();
    }
}

void endGame() {
    sound::stopAll();
    sound::hold(true);
    comeHome();
    saveHome();
    closeWorld();
    screen::close();
    // All is saved. Even if the sound server hangs, the game ends, and so can be started again.
    alarm(3);
    sound::close();
    alarm(0);
}
