#pragma once
// What is written down about fights and careers: the lines of the fight log, and the entries of
// the hall of fame.

#include <optional>
#include <string>

#include "data/fighter.h"

// A result as a fighter's own record counts it. The bout's `didIWin` counts otherwise.
enum class RecordResult { win, loss, draw };

enum class FightEnding { other, knockout, stoppage, disqualification, decision };

enum class League { amateur, professional, bareKnuckle, street };

struct FightLogEntry {
    std::string name;  // the opponent's, and his record before the bout
    int wins = 0;
    int losses = 0;
    int draws = 0;
    int overall = 0;  // his overall rating
    RecordResult result = RecordResult::win;
    FightEnding ending = FightEnding::other;
    int endRound = 1;
    League league = League::amateur;
    int month = -1;  // 0 January; -1 only in old saves
    int year = 0;

    void fields(Fields& f);
};

struct RecordFighterHOF {
    int wins = 0;  // as a professional
    int losses = 0;
    int draws = 0;
    int winsAmateur = 0;
    int lossesAmateur = 0;
    int drawsAmateur = 0;
    int winsBK = 0;
    int lossesBK = 0;
    int drawsBK = 0;
    int knockouts = 0;
    std::optional<int> titleDefenses;  // none in old entries, as the waistband
    int age = 0;
    std::string namesake;
    int startYear = 0;
    int displayYear = 0;
    int faceStyle = 0;
    int hairStyle = 0;
    int hairCol = 0;
    int skinCol = 0;
    int glovesCol = 0;
    int wrapsCol = 0;
    std::optional<int> waistbandCol;
    int shortsCol = 0;
    FighterRef fighter;  // a copy of its own

    static RecordFighterHOF ofCareer();  // of the career that ends now

    void fields(Fields& f);
};

// Adds the career bout that was just fought to the fight log, with the opponent's record before it.
enum class BoutResult;
void careerFightLogAdd(BoutResult playersResult);
void careerFightLogPush(const Fighter& opponent, RecordResult result, FightEnding ending,
                        int endRound, League league);  // in the current month
void careerFightLogPush(const Fighter& opponent, RecordResult result, FightEnding ending,
                        int endRound, League league, int month, int year);
int careerMonthIndex(int week);  // 0 January

// Into the hall; when it is full, the entry waits for the player's choice.
void HallOfFameInduct(const RecordFighterHOF& entry);
inline constexpr int hallOfFameSize = 15;

void contrabandResetP1();  // the player's
void contrabandResetP2();  // the opponent's
