#pragma once
// Gloves large enough to show their thumb, their seams and a cuff.

#include "figure.h"
#include "surface.h"

inline bool isGlove(Part part) { return part == Part::LeftGlove || part == Part::RightGlove; }
inline bool isCuff(Part part) { return part == Part::LeftWrap || part == Part::RightWrap; }

class LargeGloves {
public:
    explicit LargeGloves(const Skeleton&);

    Figure figure;  // gloves and cuffs

    // What is painted on a place of them, a bit each.
    static constexpr unsigned Thumb = 1, Band = 2;
    unsigned paint(const Sample&) const;

private:
    struct Hand {
        Vec fist;
        Frame frame;  // forward to the knuckles, up to the thumb
        Figure mitt, thumb;
    };
    Hand hands[2];
};
