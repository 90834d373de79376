#pragma once
// The quick fight's boxers in brackets: four that come with the game, then the player's own
// fighters and his hall of fame, when there are any. Both corners pick from the same roster,
// cast.existingFighter, by place; the picks outlast the screen.
//
//     QuickGameSetupSavedBrackets(*this);
//     currentBracket[0] = QuickGameBracketOf(*this, quickPick(0));

#include <array>
#include <vector>

#include "text/labels/quick_game.h"

struct Fighter;

struct SavedBrackets {  // how many fighters each of them holds
    int custom = 0, hof = 0;

    void fields(Fields& f);
};

struct QuickBrackets : QuickGameLabels {
    std::vector<int> bracketBottom, bracketTop;  // the first and the last place of each
    std::array<int, 2> currentBracket = {};      // that each corner looks at
    SavedBrackets savedBrackets;

    void fields(Fields& f);
};

int& quickPick(int side);  // 0 left, 1 right

// The roster's record itself. When both corners pick the same man, the right one is his double.
void InitQuickGameContender();
void InitQuickGameOpponent();

// Fighters from the settings join the roster as copies in full health.
void QuickGameAddSavedFighter(const Fighter& fighter);
SavedBrackets InitQuickGameSavedBrackets();
void QuickGameSetupSavedBrackets(QuickBrackets& screen);
int QuickGameBracketOf(const QuickBrackets& screen, int place);  // -1: in none

// ---- The player's own fighters; the left corner has picked one ----

int pickedCustomFighter(const QuickBrackets& screen);  // his place in settings.customFighters
void copyToCareerRoster(const QuickBrackets& screen, int slot);
void removeCustomFighter(QuickBrackets& screen);
