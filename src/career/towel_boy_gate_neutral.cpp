// While the towel boy gives no tips.

#include "career/towel_boy_gate.h"

void dismissTowelBoyTips() {}
void removeTowelBoyTips() {}
void changeTowelBoyTip(const std::string&) {}
void TowelBoyTip(const std::string&, const TipManner&) {}
bool TowelBoyRemindersOn() { return true; }
