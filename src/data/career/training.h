#pragma once
// Drills, jobs and sparring: best scores, and the tips that were shown.

#include <map>
#include <string>

class Fields;

struct BestScores {
    double scoreSpeedbag = 0;
    double scoreSpeedbagMash = 0;
    double scoreHeavybag = 0;
    double scoreHeavybagCombo = 0;
    double scoreHeavybagFree = 0;
    double scoreTreadmill = 0;
    double scoreSkipping = 0;
    double scoreWood = 0;
    double scoreBottler = 0;

    void fields(Fields& f);
};

// True once the drill's tip was shown.
struct TowelBoyPopups {
    bool speedbag = false;
    bool speedbagMash = false;
    bool heavybag = false;
    bool heavybagAccuracy = false;
    bool heavybagFree = false;
    bool skipping = false;
    bool treadmill = false;
    bool chopWood = false;
    bool bottler = false;
    bool fishing = false;

    void fields(Fields& f);
};

struct Training {
    BestScores bestScores;
    std::map<std::string, int> sparInjuries;  // a partner's name, and the week in which he was hurt
    std::string sparTapeOpponent;             // whose tape the player bought
    TowelBoyPopups towelBoyPopups;            // not saved
    bool heavyBagFreestyle = false;           // not saved

    void fields(Fields& f);
};

extern Training training;
