#pragma once
// Days since 30 December 1899, as the player's system writes a date and a time.

#include <string>

std::string dateText(double days);
std::string timeText(double days);  // hours and minutes
