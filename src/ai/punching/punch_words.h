#pragma once
// The words that the rules of his hands share.

#include "ai/words.h"

// ---- Where he stands ----

inline bool atCloseQuarters(const Mind& ai) { return closerThan(ai, ai.plan.closeRange + 2); }
inline bool canReachYou(const Mind& ai) { return within(ai, ai.plan.punchRange); }
inline bool isADashAway(const Mind& ai) { return inBand(ai, ai.plan.dashInMin, ai.plan.dashInMax); }
// A punch from farther off your line misses.
inline bool onPunchingLine(const Mind& ai) { return onLine(ai, 5); }

// Walks one frame towards your line, when 12 frames will get him there. False: he gives it up.
bool linesUpToPunch(Mind& ai, int& framesSpent);

// Sets `vspd` to close this share of the way to a line of the ring.
void easeToLine(Mind& ai, double y, double share);
// Whatever he begins, he gives up his guard, his planted feet and the measuring hand for it.
inline void leaveStance(Mind& ai) { ai.me.measure = ai.me.planting = ai.me.blocking = false; }

// ---- What shape they are in ----

// Out of breath, parried or shoved: for a moment he can do nothing.
inline bool isReeling(const pBoxer& boxer) {
    return boxer.state == BoxerState::gassed || boxer.state == BoxerState::stunned ||
           boxer.state == BoxerState::stumble;
}
inline bool isWipingBlood(const pBoxer& boxer) { return boxer.state == BoxerState::wipeBlood; }
// His punch is at most one picture past the one on which the fist is there.
inline bool fistStillComing(const pBoxer& boxer) {
    return num::le(boxer.frame, PugilistHitFrame(boxer) + 1);
}
inline double picturesPerFrame(const pBoxer& boxer) {
    return boxer.frameSpeed * boxer.sprite->rate / 60;
}
inline bool youGiveGround(const Mind& ai) { return num::lt(yourStepIn(ai), -0.3); }

inline bool studyRoundsOver(const Mind& ai) { return ai.match.currentRound > ai.plan.studyRounds; }
inline bool takesRoundOff(const Mind& ai) { return ai.pug.roundPlan == RoundPlan::rest; }
inline bool restsUndisturbed(const Mind& ai) { return takesRoundOff(ai) && ai.pug.rushTimer <= 0; }
bool isBusyGettingOut(const Mind& ai);  // off the ropes, past you, or out of a punch's way
bool holdsBackForBreath(Mind& ai);      // he is under his punch line, and minds it; keeps books
bool slickBidesHisTime(Mind& ai);       // he may not let his hands go, and has no reason to

// ---- Punches ----

constexpr int leftHand = 0, rightHand = 1;
constexpr int handOf(AttackType punch) { return isLeft(punch) ? leftHand : rightHand; }
constexpr bool isStraightPunch(AttackType punch) { return punch == jab || punch == straight; }
// The jab or the straight of the same hand.
constexpr AttackType straightened(AttackType punch) { return withHand(jab, handOf(punch)); }
// The same punch with the other hand.
constexpr AttackType mirrored(AttackType punch) {
    return AttackType(isLeft(punch) ? punch + 1 : punch - 1);
}
inline AttackType bentArmPunch(int hand) {
    return withHand(chance.oneOf({leftHook, leftUppercut}), hand);
}
