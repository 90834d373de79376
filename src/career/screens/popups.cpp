#include "career/screens/popups.h"

bool popupIsOpen() { return {}; }

void NewPopup(const std::string&, double, double, Sprite, bool, int) {}

void NewPopupFish(const std::string&, double, double, Sprite, int) {}

void NewPopupFoodConsumed(double, double, const Nutrition&, const Nutrition&) {}

PopupStatRow StatDef(int) { return {}; }

void PopupBeforeAfterOpen(Sprite, int, WeightChange, std::vector<PopupStatRow>,
                          const std::string&) {}

void NewPopupConsumed(Sprite, int, WeightChange, std::span<const StatChange>) {}

void NewPopupContrabandApplied(int) {}

void NewPopupPedTaken(int, Drug) {}

void NewPopupBelts(const std::array<bool, 4>&, const std::array<int, 4>&, int) {}

std::vector<int> GetInjuredParts(double) { return {}; }

void NewPopupInjuries(std::span<const int>) {}

void NewPopupSkillPoints(int) {}

void NewPopupGearCheckPassed() {}

void NewPopupGearCheckFailed() {}

void NewPopupUrineTestPassed(bool) {}

void NewPopupUrineTestFailed() {}
