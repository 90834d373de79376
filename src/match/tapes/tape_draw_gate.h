#pragma once
// Every sprite and every sound of the ring goes through these, so that the fight's tape holds it.

#include "engine/draw.h"
#include "engine/instance.h"
#include "engine/sound.h"

// Draws the sprite, and records it while a tape runs.
void TapeSprite(Sprite sprite, double frame, double x, double y, double xscale = 1,
                double yscale = 1, double angle = 0, int colour = white, double alpha = 1);

// Plays the sound, and records it while a tape runs. Loops aren't recorded.
Voice TapeSound(Sound sound, double priority = 10, bool loop = false, double gain = 1,
                double offset = 0, double pitch = 1);

// A flag tiled over a boxer's shorts, and blood on his body: the values with which the painter has
// just drawn them (fight/art/masked.h).
struct ShortsFlag {
    Sprite shorts = nullptr;
    double frame = 0;
    Sprite flag = nullptr;
    double flagFrame = 0, flagX = 0, flagY = 0;
    double x = 0, y = 0, xscale = 1, yscale = 1, angle = 0, alpha = 1;

    bool operator==(const ShortsFlag&) const = default;
};
struct BloodMask {
    Sprite body = nullptr;
    double frame = 0, splatterX = 0, splatterY = 0;
    double x = 0, y = 0, xscale = 1, yscale = 1, angle = 0, alpha = 1, maskAlpha = 1;

    bool operator==(const BloodMask&) const = default;
};
void TapeRecordShortsFlag(const ShortsFlag& values);
void TapeRecordBloodMask(const BloodMask& values);
