#pragma once
// A spar: up to three rounds in the gym's ring against the opponent who learns. The bout works on a
// copy of the player's boxer, and when it is over the career gets its own notes back.

#include <optional>
#include <string>

#include "data/bout.h"
#include "data/career/booking.h"

// clang-format off
namespace SparSkill   { enum { yours, opponents, elite, count }; }
namespace SparPartner { enum { outboxer, pressure, boxerPuncher, tape, count }; }
// clang-format on

struct SparChoice {
    int skill = SparSkill::yours, style = SparPartner::outboxer, rounds = 1;
};

struct Spar {
    enum class End { distance, playerStopped, partnerStopped };

    bool inRing = false;  // from the hub's end until that of the bout
    FighterRef partner;
    End ended = End::distance;
    BoxingStyle style = {};  // the partner's
    std::string injuryKey;   // his, in `sparInjuries`
    double fine = 0;         // if he gets hurt
    bool koBody = false;     // a punch to the body stopped the player
    int rounds = 1, roundsBoxed = 0;
    double smartsFloor = 0;

    // What the bout overwrites.
    struct Saved {
        bool careerMode;
        FighterRef fighterPlayer, fighterOpponent;
        Bout bout;
        LastBout lastBout;
        RoomId thisArena;
        Referee thisRef;
        double points, refSFX, bloom, chromatic;
        double heartrate, thisMatchRestingHeartFactor, heartDamage, heartRecoverySpeed;
    } saved = {};

    void fields(Fields& f);
};

struct Sparring {
    std::optional<Spar> spar;  // never saved

    void fields(Fields& f);
};
extern Sparring sparring;

void SparStart(const SparChoice& choice, double fine);
bool SparStyleInjured(int style);  // that partner sits out the rest of the week
