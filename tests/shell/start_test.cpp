// Every test finds the game started, with a window that nobody sees and without loudspeakers.

#include <gtest/gtest.h>

#include "engine/files.h"
#include "shell/start.h"

class Started : public testing::Environment {
    void SetUp() override {
        files::setSaveArea(testing::TempDir() + "thudders");  // not the player's own
        startGame({.simulated = true, .empty = true});
    }
    void TearDown() override { endGame(); }
};
static const auto* const started = testing::AddGlobalTestEnvironment(new Started);
