// While the career has no pop-ups.

#include "career/popup_gate.h"

void NewPopupConsumed(Sprite, int, std::optional<std::pair<double, double>>,
                      std::span<const StatChange>) {}
void NewPopupContrabandApplied(int) {}
void NewPopupPedTaken(int, Drug) {}
