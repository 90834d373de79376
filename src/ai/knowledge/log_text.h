/*
 * Turns numbers into fixed-decimal text for log lines; whole numbers and percentages are rounded
 * by the engine's own function before they are printed.
 */
#pragma once
// Numbers as the log's lines show them.

#include <cstdio>
#include <string>

#include "engine/num.h"

inline std::string withDecimals(double number, int decimals) {
    char text[32];
    std::snprintf(text, sizeof text, "%.*f", decimals, number);
    return text;
}
inline std::string wholeText(double number) { return withDecimals(num::round(number), 0); }
inline std::string percentText(double share) { return wholeText(share * 100) + "%"; }
