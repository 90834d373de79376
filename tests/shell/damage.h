/*
 * Takes JSON that the game has written and breaks it in two ways: first its values, by damage()
 * and nonsense(), then now and then the text itself, in damaged(). The result goes to the save
 * area with put(). All the chances come from one generator, so the same seed and the same calls
 * give the same harm.
 */
#pragma once
// Random harm to the game's files.

#include <fstream>
#include <nlohmann/json.hpp>
#include <random>
#include <string>

#include "engine/files.h"

using Json = nlohmann::ordered_json;

inline std::mt19937 dice(1);
// From 0 to highest, both included. A highest of -1 would divide by zero, so callers have to rule
// out empty containers first.
inline int upTo(int highest) { return int(dice() % unsigned(highest + 1)); }

// Wrong types, numbers too large for an int, broken UTF-8, unclosed markup, a path that leads
// upwards and a very long text: each is valid as a JSON value until it is read as something else.
inline Json nonsense() {
    static const Json values[] = {nullptr,
                                  true,
                                  -1,
                                  99,
                                  1e300,
                                  -1e18,
                                  0.5,
                                  2147483648.0,
                                  "",
                                  "[c_red",
                                  "\xc3\x28",
                                  "../../x",
                                  std::string(3000, 'W'),
                                  Json::array(),
                                  Json::object(),
                                  {1, {2, {3, nullptr}}},
                                  {{"nameID", 7}}};
    return values[upTo(int(std::size(values)) - 1)];
}

// Changes something inside, however deep.
inline void damage(Json& values) {
    if (values.empty()) return;
    auto member = std::next(values.begin(), upTo(int(values.size()) - 1));
    // One time in ten the member goes. Otherwise a container is entered five times out of six and
    // replaced as a whole the sixth time; plain values are replaced.
    if (upTo(9) == 0)
        values.erase(member);
    else if (member->is_structured() && upTo(5) > 0)
        damage(*member);
    else
        *member = nonsense();
}

inline std::string damaged(Json all) {
    // One to thirteen changes, made to a copy, so the caller's values stay whole.
    for (int i = upTo(12); i >= 0; --i) damage(all);
    // Without the replace handler, dump would throw on the broken UTF-8 from nonsense().
    std::string text = all.dump(upTo(1) * 4, ' ', false, Json::error_handler_t::replace);
    if (upTo(9) == 0) text.resize(std::size_t(upTo(int(text.size()))));
    // The cut above may have left nothing, hence the check before the modulo.
    if (upTo(9) == 0 && !text.empty()) text[dice() % text.size()] = char(dice());
    return text;
}

inline void put(const std::string& name, const std::string& text) {
    std::ofstream(files::inSaveArea("savedata/" + name)) << text;
}

// The game puts aside what it can't read.
inline void removeDamagedFiles() {
    for (const std::string& name : files::list("savedata", "")) {
        if (name.find("damaged") != name.npos) files::remove("savedata/" + name);
    }
}
