#pragma once
// People who talk to the player: head and shoulders from the front, as large as a hand. They are
// drawn at half of the panels' density, so that whoever talks stands behind the words.

#include "shapes.h"

struct Face {
    Tones skin = tones::fairSkin;
    Tones hair = {pal::ink, pal::soot, pal::umber, pal::walnut, pal::leather};
    enum Hair { bald, ring, cropped, parted, curls, slick, bun, longHair, surfer } style = cropped;
    enum Hat { none, flatCap, cap, woolly, headset } hat = none;
    Tones hatCloth = tones::leather;
    bool moustache = false, beard = false, glasses = false, old = false, heavy = false;
    int brows = 0;  // -1 sad, 0 level, 1 stern, 2 raised
    enum Mouth { shut, smile, open, wide, grim } mouth = shut;
    int look = 0;  // where he looks: -1 left, 1 right

    enum Cloth { tracksuit, shirtAndTie, cardigan, tee, coat } cloth = tracksuit;
    Tones fabric = tones::blue, second = tones::chalk;
    bool towel = false;
};

// Chin to chest. `middle` is the middle of the face; a head is 28 pixels wide at scale 1.
void drawBust(Image& on, Point middle, const Face& face, double scale = 1);
// Only the mouth, for those who talk; laid over the same face.
void drawMouth(Image& on, Point middle, const Face& face, double scale = 1);
