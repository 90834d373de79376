#pragma once
// The things of a boxer's life. What hangs is drawn from its hook, what stands from the middle of
// its foot, and at scale 1 all fit a room in which a man is 90 pixels tall.

#include "pen.h"

namespace career {

namespace stuff {
using namespace pal;
inline constexpr Tones darkWood = {ink, soot, umber, walnut, leather};
inline constexpr Tones linen = {leather, sand, canvas, cream, white};
inline constexpr Tones enamel = {steel, mist, fog, chalk, white};
inline constexpr Tones velvet = {night, plum, violet, magenta, pink};
inline constexpr Tones wine = {night, oxblood, maroon, red, scarlet};
inline constexpr Tones denim = {night, abyss, navy, blue, azure};
inline constexpr Tones baize = {night, pine, moss, green, lime};
inline constexpr Tones gilt = {amber, orange, gold, lemon, white};
inline constexpr Tones paper = {mist, fog, chalk, white, white};
}  // namespace stuff

void glove(const Pen& pen, const Tones& t);  // knuckles up, 14 high, round its middle
void fist(const Pen& pen, const Tones& t);   // bare, 40 high, round its middle
void hungGloves(const Pen& pen, const Tones& t);
void heavyBag(const Pen& pen, const Tones& t, double chain, bool taped = false);
void speedBag(const Pen& pen);
void skippingRope(const Pen& pen);
void towel(const Pen& pen, double length, Colour stripe);
void robe(const Pen& pen, const Tones& t, Colour trim);
void trunks(const Pen& pen, const Tones& t, Colour band);
void boot(const Pen& pen, const Tones& t);
void kitBag(const Pen& pen, const Tones& t);
void dumbbell(const Pen& pen, const Tones& t);  // round its middle
void medicineBall(const Pen& pen);
void bucket(const Pen& pen);
void stool(const Pen& pen, const Tones& t);
void bottle(const Pen& pen, const Tones& t);
void cup(const Pen& pen, const Tones& t);
void medal(const Pen& pen, Colour ribbon);
void heart(const Pen& pen, const Tones& t);  // 20 wide, round its middle

// A boxer from the waist up, 44 high, facing right.
void boxerInGuard(const Pen& pen, const Tones& skin, const Tones& gloves);
// A bill for a fight, 30 x 42 from its corner: two men, or one before a sunburst.
void fightBill(const Pen& pen, const Tones& ground, bool two);

enum class Belt { league, globe, shield, bareKnuckle };
void belt(const Pen& pen, Belt which);  // 166 x 86, round its middle

}  // namespace career
