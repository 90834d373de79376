#pragma once
// What sounds there are, and how each is made.

#include <functional>
#include <string>
#include <vector>

#include "clip.h"

struct Recipe {
    std::string name, kind, table;  // and where it is described: "fight", "music"
    bool loops = false, stereo = false;
    double planned = 1;                  // seconds, while there is no description
    double shortest = 0, longest = 300;  // seconds that the game allows
    // How loud it is in the game, and the gain with which the game usually plays it.
    double heard = -20, played = 1;  // LUFS
    bool overLength = false;         // as loud over its whole length, not only at its loudest
    std::string makings;             // all that its sound depends on, as text
    std::function<Clip()> render;    // none: not described yet
};

// A choice of sounds, or of lists.
struct List {
    std::string name, table;
    std::vector<std::string> members;  // from the same table
};

struct Recipes {
    std::vector<Recipe> sounds;  // by name
    std::vector<List> lists;     // members first
};

// Reads all tables of a folder like assets/sounds. `tools` holds the sources of this program:
// when they change, the sounds do.
Recipes readRecipes(const std::string& assets, const std::string& tools);
