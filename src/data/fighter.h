#pragma once
// A boxer on paper: name, skills, looks, health and record. The same fighter can be a ladder
// entry, a rival and tonight's opponent at once, and what a bout does to him shows in all three
// places. So fighters are shared: assigning a FighterRef shares, only clone() copies.

#include <array>
#include <limits>
#include <memory>
#include <optional>
#include <string>

class Fields;

enum class BoxingStyle { balanced, slick, bully };

enum SkillIndex { speedSkill, powerSkill, agilitySkill, staminaSkill, heartSkill, gritSkill };
using Skills = std::array<int, 6>;

// The parts of `vitals`.
enum BodyPart {
    headPart,
    jawPart,
    bodyPart,
    leftArmPart,
    rightArmPart,
    leftHandPart,
    rightHandPart
};
using Vitals = std::array<std::array<double, 2>, 7>;  // each its value and its maximum
inline constexpr Vitals noVitals = [] {
    Vitals none = {};
    for (auto& part : none) part.fill(std::numeric_limits<double>::quiet_NaN());
    return none;
}();

enum Contraband { plasterOfParis, ironBelt, paddingRemoved, hazeOil };

struct Fighter {
    std::string nameID = "name";  // the name on display, not an identifier
    int ranking = 60;             // place on the professional ladder, 0 the top
    int rankingBK = 60;           // and on the bare-knuckle ladder
    double boxingIQ = 7;          // lower is sharper
    int level = 1;                // prowess of a generated opponent, 0 to 3
    int nameSoundFirst = -1;      // the announcer's clips for the three pieces of the name
    int nameSoundMiddle = -1;
    int nameSoundLast = -1;
    int age = 17;
    int careerYearsLost = 0;  // to damage
    int fat = 0;              // 1: carries a belly
    int scarTissue = 0;       // 0 to 10
    double weight = 200;      // pounds
    double height = 0;        // -0.1 to 0.2, added to the vertical scale; above 0.1 he is tall
    double purse = 0;
    BoxingStyle boxingStyle = BoxingStyle::balanced;
    std::array<int, 4> belt = {-1, -1, -1,
                               -1};  // slot b holds b while he has belt b; 3 bare-knuckle
    Skills skill = {2, 2, 2, 2, 2, 2};
    std::array<bool, 4> contraband = {};  // carried for the next bout
    bool onPeds = false;
    bool earlyKO = false;  // a bully who may end it in the first minute

    // Looks: styles, and rows of the palettes in data/tables.h
    int faceStyle = 0;
    int hairStyle = 0;  // 0 bald
    int tattooStyle = 0;
    int patternStyle = 0;  // 1: striped shorts
    int flagStyle = 0;     // the flag on the shorts; 0 none
    int skinCol = 0;
    int bootsCol = 0;
    int lacesCol = 0;
    int glovesCol = 0;
    int secondaryCol = 0;  // a colour, not a row: the gloves' second layer
    int shortsCol = 0;
    int waistbandCol = 0;
    int hairCol = 0;
    int wrapsCol = 0;
    int patternCol = 0;
    double pigment = 1;  // of the hair; fades with age

    // Character, 1 to 9 each. 0 stands only in fighters of old saves, until fighterEnsureTraits.
    int charisma = 0;
    int temper = 0;
    int composure = 0;
    int ego = 0;
    int professionalism = 0;

    // Read and written through the functions below: an old or damaged save may hold none.
    Vitals vitals = noVitals;

    int fightsCount = 0;
    int wins = 0;
    int losses = 0;
    int draws = 0;

    int mobAffiliated = -1;  // 0 to 8; above 6 he belongs to the mob

    // Only some fighters have these.
    std::optional<bool> earlyKORolled;  // the chance of earlyKO was drawn
    std::optional<bool> avoided;        // the one professional whom the champions avoid
    std::optional<bool> avoidedWarned;
    std::optional<int> purseVariance;  // -40 to 40
    std::optional<std::string> customID;
    std::optional<std::string> mindName;  // a sparring partner's: whom he imitates
    std::optional<int> hotHeadedScore;
    std::optional<std::string> joinerType;  // how he came to the ladder: "prospect", "typical"...
    std::optional<bool> phenom;

    void fields(Fields& f);
};

using FighterRef = std::shared_ptr<Fighter>;

// A new fighter, with a character, a style and small wounds of his own.
FighterRef newFighter(const std::string& name = "name", double boxingIQ = 7,
                      const Skills& skill = {2, 2, 2, 2, 2, 2}, int ranking = 60);
FighterRef clone(const FighterRef& fighter);

// Gives a fighter of an old save the character that he lacks.
void fighterEnsureTraits(Fighter& fighter);

// ---- Health, by BodyPart: 100 is sound. Reading mends damaged vitals for good. ----

Vitals vitals_init(double lowest = 80, double highest = 100);
// Gives a fighter who was stored without them the vitals of a new one.
void fighterEnsureVitals(Fighter& fighter);
double fighterVitals(Fighter& fighter, int part);
double fighterVitalsMax(Fighter& fighter, int part);
void fighterVitalsSet(Fighter& fighter, int part, double value);
void fighterVitalsMaxSet(Fighter& fighter, int part, double maximum);  // held between 5 and 100
// The doctor's price; it rises with the player's level.
double fighterVitalsTreatCost(Fighter& fighter, int part);

// ---- Skills and dirt ----

double fighterGetAverageSkill(const Fighter& fighter);
int fighterGetOverallRating(const Fighter& fighter);
// Carries contraband or takes drugs.
bool fighterIsDirty(const Fighter& fighter);

// Makes the target the boxer whom the player edited in the roster: name, skills, looks. He gets a
// new record of fights, for his own place on the ladder.
void fighterCopyRosterEdits(const Fighter& source, Fighter& target);
