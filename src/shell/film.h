#pragma once
// The film on which the room is shown: grain, scanlines, a worn tape, a bulging tube. Scenes with a
// look of their own change it, and switch it off when they end:
//
//     film = {.noise = 0.09, .scanlines = 0.18, .vhs = 0.25};

#include "engine/draw.h"

class Fields;
struct Flash;

struct Film {
    // How strong each is; 0 is off. The grain that the player chose in the options comes by itself.
    double noise = 0;
    double scanlines = 0;
    double vhs = 0;
    double crt = 0;

    void fields(Fields& f);
};

extern Film film;

// Most of the time there is only grain and a little wear. showProcessed() adds these by itself,
// with the grain of this piece of program.
bool filmIsPlain(const Flash& flash);
extern const char* const filmGrain;
void setFilm(Shader& shader);

// Else a picture is put on the film first, with its flashes. While the player's health is low, the
// edges darken by `danger`, 0 to 1.
void expose(Sprite picture, const Surface& onto, const Flash& flash, double danger);
void prepareFilm();  // the first pictures have time to, a punch hasn't
