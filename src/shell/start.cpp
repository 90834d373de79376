/*
 * Opens the engine's parts for a run and closes them again. A simulated run opens neither devices
 * nor sound, and one without drawing gets screen::openNothing in place of a window. endGame closes
 * the world first, while sound and screen are still open.
 */
#include "shell/start.h"

#include "engine/clock.h"
#include "engine/devices.h"
#include "engine/files.h"
#include "engine/fonts.h"
#include "engine/frame.h"
#include "engine/pictures.h"
#include "engine/rooms.h"
#include "engine/screen.h"
#include "engine/sound.h"

void startGame(const StartUp& how) {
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
}

void endGame() {
    closeWorld();
    sound::close();
    screen::close();
}
