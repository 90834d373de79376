#pragma once
// Where the player stands under each of his licences.

#include <string>

#include "data/career/record.h"

struct Fighter;

struct FightRecord {
    int wins = 0, losses = 0, draws = 0;

    int bouts() const { return wins + losses + draws; }
    std::string text() const;  // "12 - 3 - 1"
};
FightRecord recordOf(const Fighter& fighter);
FightRecord playersRecord(ProfessionalStatus licence = record.professionalStatus);

inline bool isAmateur() { return record.professionalStatus == ProfessionalStatus::amateur; }
inline bool isProfessional() {
    return record.professionalStatus == ProfessionalStatus::professional;
}
inline bool isBareKnuckle() { return record.professionalStatus == ProfessionalStatus::bareKnuckle; }

// The places of `record.licenseOwned`.
enum Licence { amateurLicence, proLicence, bareKnuckleLicence };

// An amateur never books, and always has a bout ahead.
bool hasBoutAhead();

// What people call him: the key of "Gym rookie", "Contender", "Undisputed".
const char* rankTitleKey();
