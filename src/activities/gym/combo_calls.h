#pragma once
// The combinations that are called at the heavy bag, and what they score. Three clean ones make the
// next longer, up to six punches; one fault, and it is two again. The first of each length extends
// the first of the length before: these are the rungs of a ladder.

#include <array>
#include <vector>

#include "fight/attack_type.h"

class Fields;

struct ComboEntry {
    std::vector<int> punches;  // as trainers count them: 1 jab, 2 straight ... 6 right uppercut
    bool rare = false;         // it holds a right hook, and scores double

    void fields(Fields& f);
};
constexpr AttackType punchType(int number) { return AttackType(number - 1); }

// All that can be called at a length: the rungs, in the order of their ladders, then the others.
std::vector<ComboEntry> comboPool(int length);

struct ComboCalls {
    static constexpr int shortestCombo = 2, longestCombo = 6, cleanForNextLength = 3;
    int comboLength = shortestCombo;
    int cleanAtLength = 0;
    int ladder = 0;

    ComboEntry combo;
    int comboStep = 0;   // the punch that is due
    int gapTimer = 0;    // frames in which he has stood idle since the last one
    int pauseTimer = 0;  // frames until the next call
    enum Result { broken = -1, open, clean };
    Result callResult = open;
    bool levelledUp = false;                          // that has made them longer
    std::array<double, longestCombo> cardFlash = {};  // 1 right, -1 wrong; fades

    int streak = 0, bestStreak = 0, cleanCombos = 0, longestClean = 0;

    double ComboBagStreakMult() const;  // for the next clean one

    void ComboBagNewLadder();
    void ComboBagNextCombo();
    // A punch has landed: `callResult` tells what came of it. Gives the points, if it was the last.
    double answerCall(AttackType punch);
    bool paceCalls(bool boxerIdles);  // once a frame; false: he has waited too long

    void fields(Fields& f);

private:
    double ComboBagClean();
    void ComboBagBreak();
};
