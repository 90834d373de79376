// All shared records together: names that files and scripts use.

#include <gtest/gtest.h>

#include <set>

#include "engine/fields.h"
#include "engine/names.h"
#include "shell/game_state.h"

TEST(State, EveryNameStandsForOneMember) {
    Fields state;
    gameState(state);
    std::set<std::string> names;
    for (const Field& field : state) EXPECT_TRUE(names.insert(field.name).second) << field.name;
}
