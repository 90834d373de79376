// Every test finds the game started, with a window that nobody sees and without loudspeakers.

#include <gtest/gtest.h>
#include <stdlib.h>

#include <filesystem>

#include "engine/files.h"
#include "shell/start.h"

class Started : public testing::Environment {
    void SetUp() override {
        std::string folder = testing::TempDir() + "thudders-game-XXXXXX";
        files::setSaveArea(mkdtemp(folder.data()));  // not the player's own
        startGame({.simulated = true, .empty = true});
    }
    void TearDown() override {
        endGame();
        std::filesystem::remove_all(files::inSaveArea(""));
    }
};
static const auto* const started = testing::AddGlobalTestEnvironment(new Started);
