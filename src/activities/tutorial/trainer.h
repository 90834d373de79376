#pragma once
// Words in the lesson: the trainer's lines, which the player turns like pages, and the tip that
// says what to press while he works.

#include <initializer_list>
#include <string>
#include <string_view>

#include "text/terms.h"

namespace lesson {

void say(std::initializer_list<const char*> keys);  // after the lines that are still to be read
void sayText(const std::string& text);
void sayClose(const char* key);  // with the trainer twice as large
bool trainerTalks();

void showTip(const std::string& text);
void towelBoySays(const std::string& text);  // a tip with his figure
bool tipShows();
void KillTowelBoy();

// What the player presses for an action in his scheme: for a tip, and for a line of the trainer's.
Markup button(std::string_view action);
Markup buttonInLine(std::string_view action);
Markup punchButtons();  // for a tip: any of these

}  // namespace lesson
