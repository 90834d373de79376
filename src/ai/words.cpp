/*
 * Draws the advanced opponent's chances, reads a few facts about the bout, and hands his
 * combinations on, either straight to PugilistStartCombo or as an order in ai.pug that his intent
 * carries out later.
 */
#include "ai/words.h"

#include "ai/family.h"
#include "ai/knowledge/mode.h"
#include "ai/punching/combo_run.h"
#include "ai/ring/moves.h"

int PugilistVary(double frames) { return int(num::round(frames * chance.real(0.6, 1.4))); }

int PugilistSkVary(const Mind& ai, double frames) {
    return PugilistSkDef(ai) ? PugilistVary(frames) : int(num::round(frames));
}

int PugilistPick(std::span<const double> weights) {
    double sum = 0;
    for (const double weight : weights) sum += std::max(0.0, weight);
    if (sum <= 0) return -1;
    // Takes the weights off the draw one after another until it falls below 0. With {1, 0, 3} a
    // draw of 2.5 leaves 1.5, then 1.5 again, and the last index, 2, is returned without a test.
    double left = chance.real(0, sum);
    const int last = int(weights.size()) - 1;
    for (int index = 0; index < last; ++index) {
        left -= std::max(0.0, weights[index]);
        if (left < 0) return index;
    }
    return last;
}

int roundsLeft(const Mind& ai) { return PugilistRounds() - ai.match.currentRound + 1; }

double smarts(const Mind& ai) { return PugilistSmarts(*ai.me.fighter); }

bool handsAreFree(Mind& ai) { return !ai.pug.combo && !PugilistLivePunch(ai); }

bool comboTaken(Mind& ai, const Combo& combo) {
    PugilistStartCombo(ai, combo);
    return true;
}

bool comboWent(Mind& ai, const Combo& combo) {
    PugilistStartCombo(ai, combo);
    return ai.pug.combo || isPunching(ai.me);
}

void orderCombo(Mind& ai, const Combo& combo, int frames, ComboExit exit) {
    ai.pug.intent = Intent::combo;
    ai.pug.intentTimer = frames;
    ai.pug.forced = combo;
    ai.pug.forcedExit = exit;
}
