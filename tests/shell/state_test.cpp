// All shared records together: the names that files and scripts use, and what comes back of them.

#include <gtest/gtest.h>

#include <set>

#include "app/game.h"
#include "app/game_state.h"
#include "data/career/body.h"
#include "data/career/inbox.h"
#include "data/career/training.h"
#include "engine/fields.h"
#include "engine/json.h"
#include "engine/names.h"
#include "shell/settings.h"

static Fields allFields() {
    Fields fields;
    gameState(fields);
    return fields;
}

TEST(State, EveryNameStandsForOneMember) {
    // Members are found by their names in files, so two may not share one. insert returns false in
    // second for a name that is already there.
    std::set<std::string> names;
    for (const Field& field : allFields())
        EXPECT_TRUE(names.insert(field.name).second) << field.name;
}

TEST(State, EverythingComesBackAsItWas) {
    makeWorld();
    body.mealInventory[3] = Meal{.weight = 0.5, .names = {"Trout"}, .mealID = {11}};
    training.sparInjuries["B. Crowder"] = 7;
    settings.gfxPotatoBackup = PotatoBackup{.res = 85};
    settings.hallOfFameFighters = {RecordFighterHOF::ofCareer()};
    // An argument can itself be a record with arguments. The mail below holds a text beside such a
    // record, so reading has to follow the nesting.
    const LocArgRecord nested{.key = "NEWS_Rank", .args = {{LocArg(3.0)}}};
    inbox.emailList = {Email{.name = "Sid", .locArgs = {{LocArg("Bo"), LocArg(nested)}}}};

    std::vector<const char*> names;
    for (const Field& field : allFields()) names.push_back(field.name);
    const std::string before = toJson(allFields(), names);
    makeWorld();
    settings = {};
    // Without this the last comparison would prove nothing: if the reset left the same values, it
    // would pass even with a fromJson that did nothing.
    ASSERT_NE(toJson(allFields(), names), before);
    ASSERT_TRUE(fromJson(allFields(), names, before));
    EXPECT_EQ(toJson(allFields(), names), before);
    EXPECT_EQ(before.find("customID"), before.npos);  // nobody has one
    // The records are shared by all tests, so the changed values are cleared away.
    settings = {};
    makeWorld();
}
