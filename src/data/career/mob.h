#pragma once
// The player and the mob: its mood, its favours, and what it takes.

#include <array>

class Fields;

struct MobStats {
    double friendliness = 0;  // -5 to 5
    double casinoPayoutThreshold = 2000;
    bool casinoThreat = false;  // the threatening mail was sent

    void fields(Fields& f);
};

// The mob's offer about one of its allies. It is made once in a career.
enum class MobQuest { settled = -1, notOffered, open };

struct Mob {
    bool mobDrained = false;
    int mobSkimWeek = -1;
    int mobSkimDay = 0;
    bool mobSkimRolled = false;
    bool mobWarning = false;
    bool mobChampEmail = false;
    bool mobLoseChamp = false;
    bool mobTitleShotFight = false;  // the bout is the one the mob's mail is about; not saved
    std::array<int, 4> mobAlly = {5, 11, 21, 55};  // places on the ladder
    std::array<MobQuest, 4> mobQuest = {};
    std::array<double, 4> mobReward = {10000, 20000, 15000, 16000};
    MobStats mobStats;

    void fields(Fields& f);
};

extern Mob mob;
