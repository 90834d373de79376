#pragma once
// No test may read or write what a player has saved.

#include <stdlib.h>

#include <cstdio>
#include <filesystem>
#include <string>

#include "engine/files.h"

// A new, empty save area, which goes when the program ends. Before the game is started.
inline void useOwnSaveArea() {
    static std::string folder = std::filesystem::temp_directory_path() / "thudders-test-XXXXXX";
    if (!mkdtemp(folder.data())) {
        std::perror(folder.c_str());
        std::exit(1);
    }
    files::setSaveArea(folder);
    std::atexit([] { std::filesystem::remove_all(folder); });
}
