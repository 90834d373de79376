#pragma once
// What the trainers have seen: one short text for each corner.

#include <string>

class oControl;

constexpr double adviceWidth = 196, adviceHeight = 112;       // the room that a text has
std::string cornerAdvice(const oControl& control, int side);  // the text's key

void DrawCornerMan(oControl& control);
