#pragma once
// Which kind of boxer he is. The balanced one belongs to two families by turns: he boxes by the
// slick man's rules and presses by the bully's. Without a plan all of these are false.

#include "ai/mind.h"

// Balanced.
inline bool PugilistDrovik(const Mind& ai) { return ai.plan.adaptive; }

// A pressure fighter right now: any bully, and the balanced boxer while he presses.
inline bool PugilistPF(const Mind& ai) {
    return ai.plan.pressure || (ai.plan.adaptive && ai.pug.balMode == BalMode::pressing);
}
// A bully by style, of whatever build.
inline bool PugilistPFStyle(const Mind& ai) {
    return PugilistPF(ai) && ai.me.fighter->boxingStyle == BoxingStyle::bully;
}
// A bully who is no giant.
inline bool PugilistPFBully(const Mind& ai) { return ai.plan.bully; }
// Nobody asks this at present.
inline bool PugilistPFSmart(const Mind& ai) { return ai.plan.smart; }

inline bool PugilistSlickStyle(const Mind& ai) {
    return ai.hasPlan && !ai.plan.pressure && !ai.plan.adaptive &&
           ai.me.fighter->boxingStyle == BoxingStyle::slick;
}
// Slick or balanced: they share their defence, and the way they go after blood.
inline bool PugilistSkDef(const Mind& ai) { return PugilistSlickStyle(ai) || PugilistDrovik(ai); }

// The rounds in which a pressure fighter looks for the knockout.
inline bool PugilistPFKO(const Mind& ai) {
    return PugilistPF(ai) && ai.match.currentRound <= ai.plan.koRounds;
}
inline bool PugilistBullyEarly(const Mind& ai) {
    return PugilistPFBully(ai) && ai.match.currentRound <= 3;
}
