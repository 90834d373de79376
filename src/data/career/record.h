#pragma once
// What the player has achieved: bouts, belts, licences, fame. His professional record stands in
// his Fighter.

#include <array>
#include <vector>

#include "data/records.h"

enum class ProfessionalStatus { bareKnuckle, amateur, professional };

struct Record {
    int winsAmateur = 0;
    int lossesAmateur = 0;
    int drawsAmateur = 0;
    int winsBareknuckle = 0;
    int lossesBareknuckle = 0;
    int drawsBareknuckle = 0;
    int knockouts = 0;
    std::vector<FightLogEntry> fightLog;  // oldest first
    std::array<bool, 4> champion = {};    // 0 to 2 professional belts, 3 bare-knuckle
    std::array<int, 4> titleDefenses = {};
    int careerDefenses = 0;
    bool wentPro = false;
    bool wonProBelt = false;
    std::array<bool, 3> licenseOwned = {true, false, false};  // amateur, professional, bare-knuckle
    ProfessionalStatus professionalStatus = ProfessionalStatus::amateur;
    bool banned = false;
    double fans = 0;

    void fields(Fields& f);
};

extern Record record;
