#pragma once
// Pictures that show only where a boxer is: the flag on his trunks and the blood on his body. They
// take all they need as values, so that the fight's tape can draw them again.

#include "match/tapes/tape_draw_gate.h"

// Kept from frame to frame by whoever draws one: it is made anew only when something has changed.
template <class Values>
struct MaskedSheet {
    Surface surface;
    Values drawn;
};

void BoxerShortsFlag(MaskedSheet<ShortsFlag>& sheet, const ShortsFlag& flag);
void BoxerBloodMask(MaskedSheet<BloodMask>& sheet, const BloodMask& blood);

// The flag of a menu's figure, whose trunks are drawn `xscale` and `yscale` as large.
void draw_shorts_flag_ui(Sprite shorts, int flag, double frame, double xscale, double yscale,
                         double x, double y);
