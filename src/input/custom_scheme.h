#pragma once
// The Custom control scheme: each player binds the fight actions to buttons of his own, one button
// or a chord of two.

#include <map>
#include <string>
#include <vector>

class Fields;

// Names of verbs (input/verbs.h): none, one, or a modifier to hold and a trigger to press.
using Binding = std::vector<std::string>;

// As the settings file keeps it, once for each player.
struct CustomScheme {
    double v = 1;                        // version; files that don't say are of the first
    std::map<std::string, Binding> map;  // by action

    void fields(Fields& f);
};
