#pragma once
// How the player's language writes: capitals, large numbers, weekdays, short names.

#include <string>
#include <string_view>

std::string LocUpper(std::string_view text);
std::string LocLower(std::string_view text);
std::string nameInCapitals(std::string_view name);  // names are written alike in every language

std::string LocThousands(double number);  // 1,234,567
const char* LocThousandsSep();
std::string tenthsText(double number);  // 2.5
const char* colonSign();
bool halfOfDayComesFirst();  // AM and PM stand before the hour

std::string LocDayInSentence(int day);  // 0 is Sunday
const char* skillKey(int skill);        // 0 to 5
std::string skillText(int skill);
std::string LocSkillShort(int skill);
std::string LocVitalPartShort(int part);  // 0 to 6
