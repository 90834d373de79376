#include "match/tapes/tape_draw.h"

void TapeSprite(Sprite sprite, double frame, double x, double y, double xscale, double yscale,
                double angle, int colour, double alpha) {
    draw::sprite(sprite, frame, x, y, {xscale, yscale, angle, colour, alpha});
}

Voice TapeSound(Sound sound, double priority, bool loop, double gain, double offset, double pitch) {
    return sound::play(
        sound,
        {.priority = int(priority), .loop = loop, .gain = gain, .pitch = pitch, .offset = offset});
}

void TapeRecordShortsFlag(const ShortsFlag&) {}
void TapeRecordBloodMask(const BloodMask&) {}
