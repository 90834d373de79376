/*
 * Maps four menu entries onto three stored difficulties. The fourth is kept as the third one plus
 * showsLast, which counts only while the stored difficulty is still the third.
 */
#include "ai/difficulty_menu_gate.h"

#include <algorithm>

#include "shell/settings.h"
#include "text/terms.h"

constexpr int last = PugilistMenuCount() - 1;

// The player only looks at the fourth one.
static bool showsLast = false;

int PugilistMenuIndex() {
    const int difficulty = int(settings.difficulty);
    return showsLast && difficulty == last - 1 ? last : difficulty;
}

void PugilistMenuStep(int step) {
    // From index 2 a step of 1 gives 3: showsLast goes on and the setting stays at 2. A step back
    // only clears the flag.
    const int index = std::clamp(PugilistMenuIndex() + step, 0, last);
    showsLast = index == last;
    settings.difficulty = Difficulty(std::min(index, last - 1));
}

std::string PugilistDifficultyName() {
    constexpr const char* keys[] = {"UI_Options_DiffEasy", "UI_Options_DiffMedium",
                                    "UI_Options_DiffHard", "UI_Options_DiffPugilist"};
    return Loc(keys[PugilistMenuIndex()]);
}

std::string PugilistDifficultyText() {
    const int index = PugilistMenuIndex();
    return (index > 0 ? "< " : "") + PugilistDifficultyName() + (index < last ? " >" : "");
}

bool PugilistMenuLocked() { return PugilistMenuIndex() == last; }
