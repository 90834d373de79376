#pragma once
// The wall between the world and the machine. Input and drawing stand behind it; the frame calls
// through it at the places that its order fixes.

#include <vector>

namespace devices {

struct PadChange {
    int pad;
    bool found;  // false: lost
};

extern bool quitAsked;  // the player closed the window

void pump();                          // takes in what window, pads and touches report
std::vector<PadChange> padChanges();  // since the last frame
void readVerbs();                     // what every player presses, fixed for this frame
void drawToRoom();                    // what follows is drawn into the room's picture
void drawToScreen();                  // what follows is drawn on the canvas of 800 x 450
void present();

}  // namespace devices
