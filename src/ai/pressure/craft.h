#pragma once
// The small change of pressure fighting: what many of its rules ask, throw or do with their feet.

#include "ai/mind.h"

namespace pressure {

// ---- The ring ----

bool hasRingFloor();
double ownHalfRoom();  // px: with no more room than this behind him he is back in his own half
bool isOutOfLane(double y);      // or less than a pixel inside it
bool lacksRoom(const Mind& ai);  // under 70 px of floor behind him

// ---- Himself ----

bool isFreshBully(const Mind& ai);    // no giant, and neither breath nor legs make him patient
bool isSettling(const Mind& ai);      // that is his ring move
double caughtLately(const Mind& ai);  // 0 to 1

// ---- You ----

bool youWalkIn(const Mind& ai);                        // much of the time, lately
bool youArePinned(const Mind& ai, double margin = 0);  // or within so many px of it
bool youAreHelpless(const Mind& ai);  // stunned, gassed, stumbling, or wiping blood away

// ---- Punching ----

constexpr Combo loneJab = {{jab}};
constexpr Combo doubleJab = {{jab}, {jab}};
constexpr Combo oneTwo = {{jab}, {straight}};

bool mayThrow(Mind& ai);  // no punch of yours is live, and he has the breath; keeps books
// Within his punching range, at least `beyondClose` px out of close range, 4 px from your line at
// most, and he may throw.
bool hasShotFrom(Mind& ai, double beyondClose);
bool hasShot(Mind& ai, double linePx = 4);  // the same from however near

// The right hook up to `margin` px beyond close range, else the straight.
AttackType powerHand(const Mind& ai, double margin = 0);
Combo haymakerAndHook(const Mind& ai, double margin = 0);
bool hasTheBigOne(Mind& ai);  // you are open, and he has the legs for a haymaker; keeps books
Combo huntingCombo(Mind& ai, WholeRange punches);  // hand after hand, behind a straight punch
AttackType hookOrUppercut(bool left);              // the hook two times in three
int flurryGap(const Mind& ai, bool lit = true);    // frames until his next attack

// ---- Shoving ----

bool inShoveReach(const Mind& ai);

// ---- Feet. A way is 1 towards you, -1 away or 0; a side is -1 up the ring, 1 down or 0. ----

// The way into a band of distances. He doesn't back into the ropes.
int wayIntoBand(const Mind& ai, double nearEdge, double farEdge, bool ropesBehind);
void goAlong(Mind& ai, int way, double pace = 1);  // `hspd`, as a share of his walking speed
bool givesGround(const Mind& ai);                  // his `hspd` takes him away from you
int sideTo(const Mind& ai, double y, double px);   // 0 when he is less than so far from that line
int sideToMiddle(const Mind& ai);                  // of the lane; 0 within 4 px of it
// One frame of the spells in which he has his hands up or down. True: up, and he stands.
bool spellOfHandsUp(Mind& ai);

// ---- Quiet spells and time out of range ----

void startQuietSpell(Mind& ai);
bool itHasBeenQuiet(const Mind& ai);  // you haven't punched for the whole of that spell
void countFrameOutOfRange(Mind& ai);
bool keptOutLongEnough(const Mind& ai);  // for this round, and he has the breath to come in

// ---- Learning ----

// True once for each later clock value than the one he has noted.
bool isNews(int happened, int& noted);
// Moves a worth, -1 to 1, towards how the fight has gone since these totals, and renews them.
void judgeSpell(const Mind& ai, double& worth, int& landedThen, int& takenThen);

}  // namespace pressure
