#pragma once
// Who the boxer is and who drives him. Belongs to pBoxer; the match set-up fills it.

#include <array>
#include <optional>

#include "data/fighter.h"

class Fields;

enum class Controller { playerOne = -1, computer = 0, playerTwo = 1, passive = 2 };

// Effects of fighting off his weight.
struct WeightOffMod {
    double stun = 0;      // adds to the attacker's chance to rock
    double chinHalf = 0;  // lowers the defender's chin
    double speed = 0;     // adds to the speed skill in the punch's animation

    void fields(Fields& f);
};

// The worst injuries of a spar so far.
struct SparWear {
    double head = 0, jaw = 0, body = 0;

    void fields(Fields& f);
};

struct BoxerIdentity {
    FighterRef fighter;  // what the bout does to this record stays
    bool fighterInitialised = false;
    Controller controller = Controller::playerOne;
    int playerIndex = 0;  // whose pad he listens to
    double height = 0;    // above 0.1 he counts as tall
    bool amIFat = false;
    std::array<double, 6> fightSkillMod = {};  // for this bout, from the weigh-in
    WeightOffMod weightOffMod;
    double fightIQ = 0;  // lower is sharper; tiredness raises it
    bool headbuttProne = false;
    double hotHeadedScore = 0;
    int myShortsFlag = 0;
    std::optional<SparWear> sparWearPeak;  // in sparring, of player one
    std::optional<bool> sparDownBody;      // in sparring: rocked by a punch to the body

    void fields(Fields& f);
};
