#pragma once
// Pictures that show only where a boxer is: the flag on his trunks and the blood on his body. They
// take all they need as values, so that the fight's tape can draw them again.

#include "match/tapes/tape_draw.h"

// `sheet` is there to work on; the caller keeps it for the next frame.
void BoxerShortsFlag(Surface& sheet, const ShortsFlag& flag);
void BoxerBloodMask(Surface& sheet, const BloodMask& blood);

// The flag of a menu's figure, whose trunks are drawn `xscale` and `yscale` as large.
void draw_shorts_flag_ui(Sprite shorts, int flag, double frame, double xscale, double yscale,
                         double x, double y);
