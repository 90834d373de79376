#include "shell/start.h"

#include "engine/devices.h"
#include "engine/files.h"
#include "engine/fonts.h"
#include "engine/frame.h"
#include "engine/pictures.h"
#include "engine/rooms.h"
#include "engine/screen.h"

void startGame(const StartUp& how) {
    screen::open("Thudders", how.windowWidth, how.windowHeight);
    devices::open();
    pictures::open(files::inGameData("pages"));
    openFonts(files::inGameData("fonts"));
    if (const auto rooms = files::read(files::inGameData("rooms.txt"))) addRooms(*rooms);
}

void endGame() {
    closeWorld();
    screen::close();
}
