#pragma once
// The reads he acts on, and what your corner makes of them when it reviews the round.

#include <initializer_list>
#include <string>
#include <string_view>

#include "ai/mind.h"

// He acts on a read. It counts for your corner's advice, and the first time the log tells it.
void PugilistUnlock(Mind& ai, std::string_view key, std::string_view text);

// The same with a text in pieces, which are joined only for the log.
void PugilistUnlock(Mind& ai, std::string_view key, std::initializer_list<std::string_view> text);
// The key of a read that comes in several kinds: "streak2".
inline std::string readKey(const std::string& read, int kind) {
    return read + std::to_string(kind);
}

bool PugilistOppHurt(Mind& ai);
bool PugilistOppTired(Mind& ai);
bool PugilistPressing(Mind& ai);  // you have just stepped towards him
