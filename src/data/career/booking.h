#pragma once
// The next bout of the career: what kind, where, for how much, at which weight, and the tests of
// the week before it.

#include <string>

#include "data/tables.h"

enum class BoutKind { bareKnuckle, street, amateur, professional, titleShot, titleDefence };

struct Booking {
    BoutKind nextGame = BoutKind::amateur;
    RoomId thisArena = RoomId::none;  // one of tables.arena; tables.arena[0] from the start
    Referee thisRef = Referee::none;  // one of the four from the start
    int newRef = 0;                   // the referee announced for the next bout; not saved
    double purseThisFight = 500;
    bool hasOpponent = false;

    double weightToMake = 200;      // pounds
    double weightChangeFactor = 0;  // opponent's weight against the player's; not saved
    bool playerIsFat = false;       // not saved
    int weightEdgeZone = 0;         // -1 light, 1 heavy; not saved
    int weightEdgeLocked = 0;       // the zone of the weigh-in
    double weightAtWeighIn = 0;
    bool weightEdgeBonusLost = false;
    std::string oppWeightPlanName;  // whom the opponent's weight plan is for
    int oppWeightPlanDay = 0;
    double oppWeightStartOff = 0;
    double oppWeightGoalOff = 0;

    int urineCheckDay = 2;  // 2 to 4
    int gearCheckDay = 2;
    int urineCheckChance = 0;  // 0 to 20
    int gearCheckChance = 0;
    bool checksDecided = false;
    bool checksWarned = false;
    bool urineCheckScheduled = false;
    bool gearCheckScheduled = false;

    void fields(Fields& f);
};

extern Booking booking;
