// Every test finds the game started, with a window that nobody sees and without loudspeakers.

#include <gtest/gtest.h>
#include <stdlib.h>

#include <filesystem>

#include "app/start.h"
#include "engine/files.h"
#include "engine/random.h"

// Whatever ran before it, a test has the same luck.
class SameLuck : public testing::EmptyTestEventListener {
    void OnTestStart(const testing::TestInfo&) override {
        chance.seed(1);
        fancy.seed(1);
    }
};

class Started : public testing::Environment {
    void SetUp() override {
        std::string folder = testing::TempDir() + "thudders-game-XXXXXX";
        files::setSaveArea(mkdtemp(folder.data()));  // not the player's own
        startGame({.simulated = true, .empty = true});
        testing::UnitTest::GetInstance()->listeners().Append(new SameLuck);
    }
    void TearDown() override {
        endGame();
        std::filesystem::remove_all(files::inSaveArea(""));
    }
};
static const auto* const started = testing::AddGlobalTestEnvironment(new Started);
