/*
 * Draws or plays at once and hands the same values to recordOnTape as one flat command: its kind,
 * then its values in the order that tapeValues gives for that kind.
 */
#include "match/tapes/tape_draw_gate.h"

#include "match/tapes/tape_recorder.h"

void TapeSprite(Sprite sprite, double frame, double x, double y, double xscale, double yscale,
                double angle, int colour, double alpha) {
    // As exact as the tape is, which will show the same picture.
    draw::sprite(sprite, float(frame), x, y, {xscale, yscale, angle, colour, float(alpha)});
    // A sprite at alpha 0 still goes to draw::sprite but leaves no command.
    if (alpha > 0)
        recordOnTape({TapeCommand::sprite, placeOf(sprite), frame, x, y, xscale, yscale, angle,
                      colour, alpha});
}

Voice TapeSound(Sound sound, double priority, bool loop, double gain, double offset, double pitch) {
    // A command holds no length and no stop, so a loop could not be ended from the tape.
    if (!loop) recordOnTape({TapeCommand::sound, placeOf(sound), gain, pitch});
    return sound::play(
        sound,
        {.priority = int(priority), .loop = loop, .gain = gain, .pitch = pitch, .offset = offset});
}

void TapeRecordShortsFlag(const ShortsFlag& f) {
    recordOnTape({TapeCommand::shortsFlag, placeOf(f.shorts), f.frame, placeOf(f.flag), f.flagFrame,
                  f.flagX, f.flagY, f.x, f.y, f.xscale, f.yscale, f.angle, f.alpha});
}

void TapeRecordBloodMask(const BloodMask& b) {
    recordOnTape({TapeCommand::bloodMask, placeOf(b.body), b.frame, b.splatterX, b.splatterY, b.x,
                  b.y, b.xscale, b.yscale, b.angle, b.alpha, b.maskAlpha});
}
