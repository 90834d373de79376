#pragma once
// The rowing boat and the boxer in it, in oilskins. Both are drawn from the middle of the boat on
// the water line.

#include "../training/trainee.h"

namespace career {

struct AnglerStance {
    Point hip, shoulder, hand;
    Points rod;  // from its butt to its tip, to which the game ties the line
    bool seated = false;
};
namespace angling {
extern const AnglerStance resting, standing, heaving, waiting, fighting, proud;
AnglerStance rowing(double stroke);  // 0 to 1; the blade dips at 0
}  // namespace angling

void rowingBoat(const Pen& pen);
void angler(const Pen& pen, const AnglerStance& stance);
void oar(const Pen& pen, Point hand);
void bobber(const Pen& pen);

}  // namespace career
