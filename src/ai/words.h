#pragma once
// The words that all rules of the advanced opponent use. Those of the ring and its ropes stand in
// ai/ring/ring_sense.h, those of walking in ai/ring/walk.h.

#include <initializer_list>
#include <span>

#include "ai/mind.h"
#include "engine/num.h"
#include "engine/random.h"

// ---- Chance ----

inline bool roll(double odds) { return chance.real(0, 1) < odds; }
inline bool onceIn(int times) { return times > 0 && chance.upTo(times - 1) == 0; }  // 0: never
inline int eitherSide() { return chance.oneOf({-1, 1}); }
inline Level bodyWith(double odds) { return levelOf(roll(odds)); }
inline int drawFrom(WholeRange range) { return chance.between(range.least, range.most); }

// So many frames, give or take two fifths.
int PugilistVary(double frames);
// Only a slick or balanced boxer varies these; a bully's are exact.
int PugilistSkVary(const Mind& ai, double frames);

// The index of one weight, by its share of all. Negative ones count as 0. -1: none has any.
int PugilistPick(std::span<const double> weights);
inline int PugilistPick(std::initializer_list<double> weights) {
    return PugilistPick(std::span(weights.begin(), weights.size()));
}

// ---- Numbers ----

inline double share01(double value) { return num::clamp(value, 0, 1); }
inline void moveToward(double& value, double target, double share) {
    value = num::lerp(value, target, share);
}
inline void countDown(int& timer) {
    if (timer > 0) --timer;
}

// ---- Time, on his own clock ----

inline int since(const Mind& ai, int clock) { return ai.pug.clock - clock; }
inline bool before(const Mind& ai, int clock) { return ai.pug.clock < clock; }
inline int fromNow(const Mind& ai, int frames) { return ai.pug.clock + frames; }

int roundsLeft(const Mind& ai);  // this one included

inline bool youHavePunched(const Mind& ai) { return ai.pug.lastOppPunchClock != 0; }  // this round
// Your last punch was counted at most so many frames ago.
inline bool youPunchedWithin(const Mind& ai, double frames) {
    return youHavePunched(ai) && since(ai, ai.pug.lastOppPunchClock) <= frames;
}

inline bool youPunchedLessThan(const Mind& ai, int framesAgo) {
    return youPunchedWithin(ai, framesAgo - 1);
}

// Your next punch would belong to the same exchange as your last.
inline bool exchangeGoesOn(const Mind& ai) { return youPunchedLessThan(ai, 40); }
// Frames since either of the two punched, the bell rang, or he last broke a stand-off.
inline int standOffFrames(const Mind& ai) {
    return since(ai, std::max({ai.pug.lastOppPunchClock, ai.pug.myPunchEndClock, ai.pug.sbLastGo}));
}
// By your settled rhythm your next exchange is due, give or take so many frames.
inline bool youAreDue(const Mind& ai, double early, double late) {
    const double overdue = since(ai, ai.pug.lastOppPunchClock) - ai.pug.lull.mean;
    return PugilistRhythmSure(ai.pug.lull) && youHavePunched(ai) && num::ge(overdue, -early) &&
           num::le(overdue, late);
}

// ---- Either boxer ----

inline bool isFree(const pBoxer& boxer) { return boxer.state == BoxerState::free; }
inline bool isPunching(const pBoxer& boxer) { return boxer.state == BoxerState::punch; }
inline bool isThrowing(const pBoxer& boxer, int id) {
    return isPunching(boxer) && boxer.attackID == id;
}
inline bool isRocked(const pBoxer& boxer) { return boxer.isVulnerable; }

inline double healthShare(const pBoxer& boxer) {
    return boxer.hitpoints / std::max<double>(1, boxer.maxHitpoints);
}
inline double staminaShare(const pBoxer& boxer) { return boxer.stamina / boxer.maxStamina; }
inline bool staminaOver(const pBoxer& boxer, double share) {
    return num::gt(boxer.stamina, boxer.maxStamina * share);
}
inline bool staminaUnder(const pBoxer& boxer, double share) {
    return num::lt(boxer.stamina, boxer.maxStamina * share);
}
inline bool guardOver(const pBoxer& boxer, double share) {
    return num::gt(boxer.blockAmount, boxer.blockInit * share);
}

// The frame of his present punch's picture on which the fist is there.
inline int PugilistHitFrame(const pBoxer& boxer) {
    return boxer.of(boxer.inFighting, boxer.ducking).frame[boxer.attackType];
}

// ---- The two of them ----

// Along the room, 1 or -1; where he faces when they stand level.
inline int toward(const Mind& ai) {
    const int side = num::sign(ai.you.x - ai.me.x);
    return side != 0 ? side : ai.me.facing;
}
inline bool within(const Mind& ai, double px) { return num::le(ai.d, px); }      // at most
inline bool closerThan(const Mind& ai, double px) { return num::lt(ai.d, px); }  // less than
inline bool inBand(const Mind& ai, double nearest, double farthest) {            // both included
    return !closerThan(ai, nearest) && within(ai, farthest);
}
inline bool onLine(const Mind& ai, double px) { return num::le(std::abs(ai.dy), px); }  // at most
inline bool nearLine(const Mind& ai, double px) {
    return num::lt(std::abs(ai.dy), px);
}  // less than

// Where straight punches land: clear of the inside, and so many px beyond his reach at most.
inline bool atArmsLength(const Mind& ai, double beyond = 0) {
    return inBand(ai, ai.plan.closeRange + 2, ai.plan.punchRange + beyond);
}

// Near enough to reach for a clinch: less than so many px beyond where one begins.
inline bool inClinchReach(const Mind& ai, double beyond = 10) {
    return closerThan(ai, ai.plan.clinchStart + beyond) && nearLine(ai, ai.me.yThresh);
}
// You have lately walked him down for more than this share of the time; for less.
inline bool youPressOver(const Mind& ai, double share) { return num::gt(ai.pug.oppPush, share); }
inline bool youPressUnder(const Mind& ai, double share) { return num::lt(ai.pug.oppPush, share); }

// The side to which your last move took you across the ring; 0: it was no step.
inline int yourStepAcross(const Mind& ai) {
    return num::gt(std::abs(ai.you.movedY), 0.3) ? num::sign(ai.you.movedY) : 0;
}
inline bool youFollowHisLine(const Mind& ai) { return yourStepAcross(ai) * ai.dy < 0; }
// The px that your last move brought you towards him; negative: away.
inline double yourStepIn(const Mind& ai) { return -toward(ai) * ai.you.movedX; }
// The boxer's last move was at most so many px, along the room and across it.
inline bool stoodStill(const pBoxer& boxer, double px) {
    return num::le(std::abs(boxer.movedX), px) && num::le(std::abs(boxer.movedY), px);
}

// ---- Himself ----

double smarts(const Mind& ai);  // 0 to 1
inline int mySide(const Mind& ai) { return ai.match.sideOf(ai.me); }
inline int yourSide(const Mind& ai) { return 1 - mySide(ai); }
inline bool isPinned(const Mind& ai) { return ai.pug.pinFrames > 0; }
inline bool hasBreathToPunch(const Mind& ai) { return staminaOver(ai.me, ai.plan.comboStaminaMin); }

bool handsAreFree(Mind& ai);  // no combination of his is under way, and no punch of yours is live

// What he sticks into a man who is coming on.
inline Combo jabOrOneTwo() { return roll(0.7) ? Combo{{jab}} : Combo{{jab}, {straight}}; }

// Starts a combination and takes the frame, even if he refuses it: `return comboTaken(ai, ...);`
bool comboTaken(Mind& ai, const Combo& combo);
// Starts a combination. True when it went: it is under way, or he is punching.
bool comboWent(Mind& ai, const Combo& combo);
inline void orderIntent(Mind& ai, Intent intent, int frames) {
    ai.pug.intent = intent;
    ai.pug.intentTimer = frames;
}
// Leaves a combination to his next intent, which throws it as soon as he is in range and on line.
void orderCombo(Mind& ai, const Combo& combo, int frames, ComboExit exit);
