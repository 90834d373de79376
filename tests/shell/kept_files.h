#pragma once
// Each test begins with an empty save area and a new world.

#include <gtest/gtest.h>

#include <filesystem>
#include <fstream>

#include "app/game.h"
#include "engine/files.h"
#include "engine/frame.h"
#include "shell/settings.h"
#include "shell/settings_file.h"

class KeptFiles : public testing::Test {
protected:
    void SetUp() override {
        std::filesystem::create_directories(files::inSaveArea("savedata"));
        makeWorld();
    }

    static void put(const std::string& name, const std::string& text) {
        std::ofstream(files::inSaveArea("savedata/" + name)) << text;
    }
    // Nothing can be written under this name any more: a folder stands in its way.
    static void block(const std::string& name) {
        std::filesystem::create_directories(files::inSaveArea("savedata/" + name + "/x"));
    }
    static void unblock(const std::string& name) {
        std::filesystem::remove_all(files::inSaveArea("savedata/" + name));
    }
};
