#pragma once
// Paints a boxer: his body and all that he wears, in his fighter's colours. Each picture lies over
// the ones before it, at the body's frame and place.

#include "engine/draw.h"
#include "engine/short_list.h"

class pBoxer;
struct ShownPose;

struct BoxerLayer {
    enum Kind { tinted, flag, blood };  // the last two show only where their picture is

    Sprite picture;
    int colour = white;
    double alpha = 1;
    Kind kind = tinted;
};
using Outfit = ShortList<BoxerLayer, 24>;

// What he shows in a pose of his body, from the skin outwards. Of the bout it matters whether it is
// fought with bare hands and who wears a headguard.
Outfit outfitOf(const pBoxer& boxer, Sprite pose);

// Where his pictures lie in the ring, and how.
struct BoxerPlacing {
    double x, y, xscale, yscale, angle;
};
BoxerPlacing placingOf(const pBoxer& boxer, const ShownPose& shown);

void BoxerDrawLayers(pBoxer& boxer);
