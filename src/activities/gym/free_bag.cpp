/*
 * Prices each landed punch by its kind and by how often it has just been repeated, and keeps the
 * tallies of the session.
 */
#include "activities/gym/free_bag.h"

#include <algorithm>

#include "engine/fields.h"
#include "fight/attack_type.h"

static int FreeBagBase(int kind) { return kind == jab ? 2 : kind <= rightHook ? 4 : 6; }

int FreeBag::FreeBagScore(int kind, bool toBody) {
    const int family = kind + (toBody ? 1000 : 0);
    freeRepeat = family == freeLastFamily ? freeRepeat + 1 : 0;
    freeLastFamily = family;
    // A triple jab is good boxing; only the fourth is a habit.
    const bool repeated = freeRepeat > (kind == jab ? 2 : 0);
    // Each repeat halves the base, twice at most, down to 2: a 6 pays 6, 3, 2 and a 4 pays 4, 2,
    // 2. Jabs pay 2, 2, 2, then 1.
    freeLastPoints =
        kind == jab && repeated ? 1 : std::max(2, FreeBagBase(kind) >> std::min(freeRepeat, 2));
    freeRepeats += repeated;
    freePowerShots += kind >= overhandKind;
    ++freeLanded;
    freePop = 1;
    return freeLastPoints;
}

void FreeBag::fields(Fields& f) {
    f("freeLastFamily", freeLastFamily);
    f("freeRepeat", freeRepeat);
    f("freeLastPoints", freeLastPoints);
    f("freePop", freePop);
    f("freeLanded", freeLanded);
    f("freePowerShots", freePowerShots);
    f("freeRepeats", freeRepeats);
}
