#pragma once
// What a bout is asked for, and what it gives back. Whoever books a bout fills `bout` and reads
// `lastBout` afterwards; the match does the reverse.

#include <array>
#include <optional>

#include "data/drug.h"
#include "data/records.h"
#include "data/tables.h"

struct Bout {
    int roundTime = 60;  // seconds
    int roundTimeInit = 60;
    int numberOfRounds = 12;
    bool stoppages = true;  // the referee may stop it
    bool doctor = true;     // and so may the ringside doctor
    int thisJudge = 0;      // row of tables.judges

    // The quick fight's choices: fighters by their place in cast.existingFighter
    int quickPlayer1 = 0;
    int quickPlayer2 = 0;
    int quickController1 = 0;
    int quickController2 = 0;
    Referee quickRef = Referee::pRef;
    Drug currentDrugP2 = Drug::none;

    void fields(Fields& f);
};

enum class BoutResult { loss, win, draw };  // the player's

struct InjuryGained {
    double head = 0;
    double jaw = 0;
    double body = 0;
    double leftArm = 0;
    double rightArm = 0;
    double leftHand = 0;
    double rightHand = 0;

    void fields(Fields& f);
};

// How hard a bout was on the opponent.
struct FightWar {
    double damage = 0;
    double health = 1;  // 0 to 1, at the end
    double injury = 0;  // the sum of injuryGained
    InjuryGained injuryGained;
    int knockdowns = 0;
    double bleedShare = 0;  // 0 to 1: of the time in which he fought
    double maxStamina = 100;
    bool stopped = false;

    void fields(Fields& f);
};

struct LastBout {
    BoutResult didIWin = BoutResult::loss;
    FightEnding lastFightMethod = FightEnding::other;
    int lastFightRound = 1;
    std::optional<FightWar> lastFightWar;  // until the room after the match has read it
    bool lastFightWarRetired = false;      // the bout ended the opponent's career
    bool lastFightFlashKO = false;
    bool bloodfest = false;
    bool multiKO = false;
    bool TKOWin = false;
    bool decision = false;
    bool itWasStopped = false;
    bool doctorStopped = false;
    std::array<bool, 4> beltsWon = {};  // by the player, as in record.champion

    void fields(Fields& f);
};

extern Bout bout;
extern LastBout lastBout;
