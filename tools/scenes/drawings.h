#pragma once
// Small pictures that are written as text, one letter a pixel: assets/drawings/*.txt.
//
//     @sTick           a picture's name
//     ..CC             its rows; the letters are those of the palette (colours.cpp), '.' is nothing
//     CC..
//     -                the next frame
//
// Parts that take their colours when they are used, such as the heads of the audience, have
// letters of their own; their files say which.

#include <functional>
#include <map>
#include <string>

#include "colours.h"

using Rows = std::vector<std::string>;

void readDrawings(const std::filesystem::path& folder);

// Frames of a drawing. A name that isn't there ends the program.
const std::vector<Rows>& drawing(const std::string& name);
const std::map<std::string, std::vector<Rows>>& allDrawings();

// One frame as a picture. `colour` gives the meaning of its letters.
Image drawn(const Rows& rows, const std::function<Colour(char)>& colour = colourOf);
Image drawn(const std::string& name, int frame = 0);
