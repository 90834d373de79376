#pragma once
// Heads large enough to know a man by: five faces with moods, seven haircuts, wounds.

#include "figure.h"
#include "pixels.h"
#include "ramps.h"

struct Mood {
    float eyes = 1;   // 1 open, 0 shut
    float anger = 0;  // brows: 1 knitted, -1 raised
    float mouth = 0;  // 1 wide open, mouthguard showing
    float smile = 0;
};

Figure buildPortrait(const Skeleton&, int face, const Mood&);  // 0 to 4: the fighters' face styles
// 1 to 7. `pixel` is the size of one: small pictures have bolder curls and features.
Figure buildPortraitHair(const Skeleton&, int style, float pixel);

// Places are given from the skull's middle.
bool hairGrows(int style, Vec);
float hairGrain(int style, Vec);  // how much more light its strands catch there, or less

// What is painted on a place of a face, a bit each.
unsigned facePaint(int face, const Mood&, Vec, float pixel);
constexpr unsigned Stubble = 1, Lips = 2, Whiskers = 4, White = 8, Ink = 16;

// The colours of a paint; of skin, when there is none.
const Ramp& rampOf(unsigned paint);
