// Everything that a career holds outlives the end of the game.

#include <set>

#include "data/career/booking.h"
#include "data/career/people.h"
#include "data/career/record.h"
#include "data/career/state.h"
#include "data/career/story.h"
#include "data/tables.h"
#include "engine/fields.h"
#include "engine/json_values.h"
#include "shell/kept_files.h"
#include "shell/save_slots.h"

using engine::Json;
using engine::Type;

// A new member of a career's record goes into the list of save_slots.cpp, or, when it is made anew
// at every start or lasts only for a moment, into this one.
// clang-format off
static const std::set<std::string> notSaved = {
    "startYear", "ageThresh", "newRef", "weightChangeFactor", "playerIsFat", "weightEdgeZone",
    "fightEnergy", "mobTitleShotFight", "emailAmount", "emailPingPending", "emailMessage",
    "nutritionPercent", "mealPresetIndex", "mealPerDayWeightIncrease", "fishCaught",
    "heartrateTimer", "heartrateTimerInit", "pulse", "fishingHeartMessage", "towelBoyPopups",
    "heavyBagFreestyle", "mealDay", "mealSelectIndex", "mealPerDayTotalCost",
    "mealPerDayCalorieIncrease", "mealPerDayVitaminIncrease", "mealPerDayMineralIncrease",
    "mealPerDayWaterIncrease", "mealPerDayGlucoseIncrease", "lastSceneWeek",
};
// clang-format on

// Gives a member, and all that is in it, another value within its range. Empty lists get an entry.
static void change(const Field& field, int depth = 0) {
    constexpr int deepest = 8;  // a mail's arguments can hold arguments for ever
    const Type& type = *field.type;
    const auto changePart = [&](void* member, const Type* partType) {
        Field part = field;
        part.member = member;
        part.type = partType;
        change(part, depth + 1);
    };
    if (type.number) {
        const double was = type.number(field.member);
        const double lowest = std::max(field.lowest, type.lowest);
        const double highest = std::min(field.highest, type.highest);
        type.setNumber(field.member, std::isnan(was)      ? 1
                                     : was + 1 <= highest ? was + 1
                                     : was > lowest       ? lowest
                                                          : highest);
    } else if (type.sort == Type::text) {
        engine::as<std::string>(field.member) += "x";
    } else if (type.sort == Type::record) {
        Fields members;
        type.fields(field.member, members);
        for (const Field& member : members) change(member, depth + 1);
    } else if (type.sort == Type::either) {
        const int other = (type.chosen(field.member) + 1) % int(type.choices.size());
        changePart(type.choose(field.member, other), type.choices[other]);
    } else if (type.entry) {
        if (type.length(field.member) == 0 && depth < deepest)
            type.make ? void(type.make(field.member, "x")) : type.resize(field.member, 1);
        if (type.copyShared && type.length(field.member)) type.copyShared(field.member);
        for (int i = 0; i < type.length(field.member); ++i)
            changePart(type.at(field.member, i), type.entry);
    }
}

static Json valuesOf(const Fields& fields) {
    Json values;
    for (const Field& field : fields)
        values[field.name] = engine::toJson(*field.type, field.member);
    return values;
}

using WholeCareer = KeptFiles;

TEST_F(WholeCareer, ComesBackFromItsFile) {
    Fields career;
    careerState(career);
    const Json asNew = valuesOf(career);
    for (const Field& field : career) change(field);

    // Loading mends what can't be: a hall that doesn't exist, a belt in the wrong place, a step
    // of the tour that was broken off, scenes that aren't the story's own.
    story.repair();
    story.cutsceneIndex = StoryScene::oCutsceneMobShootout;
    story.tutorial.progress = 6;
    booking.thisArena = tables.arena[1];
    for (const Ladder* ladder : {&people.proFighter, &people.bkFighter}) {
        for (const FighterRef& fighter : *ladder) {
            fighter->belt = {-1, -1, -1, -1};
            fighterEnsureTraits(*fighter);
        }
    }
    const Json played = valuesOf(career);
    ASSERT_TRUE(saveGame(0));

    for (const Field& field : career) engine::fromJson(field, asNew[field.name], field.name);
    const Json beforeLoading = valuesOf(career);
    ASSERT_TRUE(loadGame(0));
    const Json loaded = valuesOf(career);
    for (const Field& field : career) {
        if (field.lowest == field.highest) continue;  // it has only one value
        const std::string name = field.name;
        SCOPED_TRACE(name);
        ASSERT_TRUE(played[name] != beforeLoading[name]) << "the test must give it another value";
        if (notSaved.contains(name)) {
            EXPECT_TRUE(loaded[name] != played[name]) << "it is saved after all";
        } else {
            EXPECT_EQ(Json::diff(loaded[name], played[name]).dump().substr(0, 300), "[]")
                << "it didn't come back: is it in the list of save_slots.cpp?";
        }
    }
}
