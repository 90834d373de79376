#pragma once
// The names under which the game asks for the layers of each pose: assets/boxers/names.txt.

#include <array>
#include <map>
#include <string>

#include "layers.h"

// A pose's picture names; "" where the layer shows nothing. The body's name is the pose's own.
using LayerNames = std::array<std::string, LayerCount>;

using Names = std::map<std::string, LayerNames>;  // by pose

// Throws std::runtime_error with the line number on a mistake.
Names loadNames(const std::string& path);
