/*
 * Keeps one shared roster for both corners: the built-in fighters, then copies of the player's
 * own, then copies from his hall of fame. The brackets are ranges of places in that roster, and a
 * pick is such a place, kept in the bout. So whatever changes the saved fighters has to rebuild
 * roster and brackets first, correct the picks next, and read the two fighters from the roster
 * last. Removing a custom fighter goes through all these steps in that order.
 */
#include "frontend/quick/brackets.h"

#include <algorithm>

#include "data/bout.h"
#include "data/career/people.h"
#include "data/cast.h"
#include "data/fighter.h"
#include "engine/fields.h"
#include "shell/settings.h"
#include "shell/settings_file.h"

// Hands out the bout's own variable, so that writing to the result changes the pick itself.
int& quickPick(int side) { return side == 0 ? bout.quickPlayer1 : bout.quickPlayer2; }

void InitQuickGameContender() { people.fighterPlayer = cast.existingFighter[quickPick(0)]; }

// A man who meets himself is told apart by gloves and shorts: red or white ones become blue, all
// others red and white.
static void dressAsTwin(Fighter& twin) {
    // Each branch yields a value other than the one it tested, so the twin differs in both gloves
    // and shorts whatever he wore.
    constexpr int redGloves = 0, blueGloves = 1, white = 0, blue = 2;
    twin.glovesCol = twin.glovesCol == redGloves ? blueGloves : redGloves;
    twin.shortsCol = twin.shortsCol == white ? blue : white;
}

void InitQuickGameOpponent() {
    people.fighterOpponent = cast.existingFighter[quickPick(1)];
    if (quickPick(0) != quickPick(1)) return;
    // Dressing him without a copy of his own would change the roster's record, and with it the man
    // in the left corner.
    people.fighterOpponent = clone(people.fighterOpponent);
    dressAsTwin(*people.fighterOpponent);
}

// ---- The roster behind the built-in fighters ----

void QuickGameAddSavedFighter(const Fighter& fighter) {
    const FighterRef copy = std::make_shared<Fighter>(clone(fighter));
    copy->vitals = vitals_init(100, 100);
    // He takes the weight of the first man in the roster, which therefore must not be empty.
    copy->weight = cast.existingFighter[0]->weight;
    cast.existingFighter.push_back(copy);
}

SavedBrackets InitQuickGameSavedBrackets() {
    SavedBrackets saved;
    // Cutting back to the built-in fighters first lets this run again and again without adding the
    // saved ones twice.
    cast.existingFighter.resize(cast.existingFighterBaseCount);
    for (const FighterRef& fighter : settings.customFighters) {
        QuickGameAddSavedFighter(*fighter);
        ++saved.custom;
    }
    for (const RecordFighterHOF& entry : settings.hallOfFameFighters) {
        // An entry without a fighter isn't counted either, so the count stays equal to the places
        // that were filled.
        if (!entry.fighter) continue;
        QuickGameAddSavedFighter(*entry.fighter);
        ++saved.hof;
    }
    for (int side : {0, 1}) {
        // The picks outlast the screen, and the saved fighters may have become fewer since. A
        // place past the end would be read outside the roster.
        if (quickPick(side) >= int(cast.existingFighter.size())) quickPick(side) = 0;
    }
    return saved;
}

// ---- Brackets ----

// The last five boxers of the roster are in none: they only fill in.
static constexpr int firsts[] = {0, 10, 60, 101}, lasts[] = {9, 59, 100, 113};

void QuickGameSetupSavedBrackets(QuickBrackets& screen) {
    screen.savedBrackets = InitQuickGameSavedBrackets();
    screen.bracketBottom.assign(std::begin(firsts), std::end(firsts));
    screen.bracketTop.assign(std::begin(lasts), std::end(lasts));

    // With 119 built-in fighters, 2 custom ones and 3 in the hall of fame, the custom bracket
    // covers 119 to 120 at index 4 and the hall of fame 121 to 123 at index 5. An empty group gets
    // no bracket but the index -1. The order has to be the one in which the roster was filled.
    int next = cast.existingFighterBaseCount;
    const auto add = [&](int fighters) {
        if (fighters == 0) return -1;
        screen.bracketBottom.push_back(next);
        next += fighters;
        screen.bracketTop.push_back(next - 1);
        return int(screen.bracketTop.size()) - 1;
    };
    screen.customBracket = add(screen.savedBrackets.custom);
    screen.hofBracket = add(screen.savedBrackets.hof);
    QuickGameLocRefresh(&screen);

    for (int side : {0, 1}) {
        int& bracket = screen.currentBracket[side];
        bracket = QuickGameBracketOf(screen, quickPick(side));
        if (bracket >= 0) continue;
        // A pick that lies in no bracket moves to the first man of the first one.
        bracket = 0;
        quickPick(side) = screen.bracketBottom[0];
    }
}

int QuickGameBracketOf(const QuickBrackets& screen, int place) {
    for (int i = 0; i < int(screen.bracketTop.size()); ++i) {
        if (place >= screen.bracketBottom[i] && place <= screen.bracketTop[i]) return i;
    }
    return -1;
}

// ---- The player's own fighters ----

int pickedCustomFighter(const QuickBrackets& screen) {
    // Holds only while there is a custom bracket and the left pick lies in it; otherwise the
    // result is no valid index.
    return quickPick(0) - screen.bracketBottom[screen.customBracket];
}

void copyToCareerRoster(const QuickBrackets& screen, int slot) {
    const FighterRef copy = clone(settings.customFighters[pickedCustomFighter(screen)]);
    FighterRef& place = cast.rosterFighter[slot];
    // The newcomer takes over the ranking of the man he replaces, so it has to be read before the
    // place is overwritten.
    copy->ranking = place->ranking;
    copy->rankingBK = place->rankingBK;
    place = copy;
}

void removeCustomFighter(QuickBrackets& screen) {
    const int removed = quickPick(0);
    settings.customFighters.erase(settings.customFighters.begin() + pickedCustomFighter(screen));
    saveSettings();

    int& opponent = quickPick(1);
    const bool opponentRemoved = opponent == removed;
    if (opponent > removed) --opponent;  // he stays who he is
    // Asked before the rebuild below, which sets both the bracket of this corner and the index of
    // the custom one anew.
    const bool leftWasThere = screen.currentBracket[0] == screen.customBracket;
    QuickGameSetupSavedBrackets(screen);

    const auto send = [&](int side, int bracket, int place) {
        screen.currentBracket[side] = bracket;
        quickPick(side) = place;
    };
    // The next man moves up into the freed place. If the last one of 119 to 121 went, the bracket
    // now ends at 120 and the pick becomes 120.
    if (leftWasThere && screen.customBracket >= 0)
        send(0, screen.customBracket, std::min(removed, screen.bracketTop[screen.customBracket]));
    else
        send(0, 0, 0);
    if (opponentRemoved) send(1, 0, 0);
    InitQuickGameContender();
    InitQuickGameOpponent();
}

void SavedBrackets::fields(Fields& f) {
    f("custom", custom);
    f("hof", hof);
}

void QuickBrackets::fields(Fields& f) {
    f("bracketBottom", bracketBottom);
    f("bracketTop", bracketTop);
    f("currentBracket", currentBracket);
    f("savedBrackets", savedBrackets);
    QuickGameLabels::fields(f);
}
