// What differs in the game that players get.

#include <gtest/gtest.h>

#include "engine/world.h"

namespace {

struct Scene : Instance {
    int step = 1;
    virtual int next() = 0;
};
struct Flashback : Scene {
    int next() override { return ++step; }
};
struct Coach : Instance {
    int patience = 9;
};

TEST(Shipped, AForgottenTestCostsThePlayerNothing) {
    Ref<Coach> coach;
    // No Coach was created, yet reading and writing through the reference must work.
    coach->patience -= 4;
    coach->destroy();
    EXPECT_FALSE(coach);
    EXPECT_FALSE(exists<Coach>());

    create<Flashback>().destroy();
    EXPECT_EQ(first<Scene>()->next(), 2) << "a child stands in for what is never made itself";
    create<Coach>();
    EXPECT_EQ(first<Coach>()->patience, 9);
}

}  // namespace
