#pragma once
// The film that the room is shown on: grain, scanlines, a worn tape, a bulging screen. Scenes with
// a look of their own change it, and switch it off when they end:
//
//     film = {.noise = 0.09, .scanlines = 0.18, .vhs = 0.25};

class Fields;

struct Film {
    // How strong each is; 0 is off.
    double noise = 0;
    double scanlines = 0;
    double vhs = 0;
    double crt = 0;

    void fields(Fields& f);
};

extern Film film;

// The grain that the player chose in the options.
void filmGrainApply();
