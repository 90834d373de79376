// Starts the game and keeps it running.

#include <SDL.h>

#include <string>

#include "engine/devices.h"
#include "engine/fonts.h"
#include "engine/frame.h"
#include "engine/pictures.h"
#include "engine/screen.h"

int main(int, char** arguments) {
    const std::string program = arguments[0];
    const std::string data = program.substr(0, program.rfind('/') + 1) + "game";
    screen::open("Thudders", 1600, 900);
    devices::open();
    pictures::open(data + "/pages");
    openFonts(data + "/fonts");
    while (!devices::quitAsked) tick();
    closeWorld();
    screen::close();
}
