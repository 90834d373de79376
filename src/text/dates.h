#pragma once
// Days since 30 December 1899, as the player's system writes a date and a time.

#include <string>

std::string DateText(double days);
std::string TimeText(double days);  // hours and minutes
