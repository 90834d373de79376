#pragma once
// Where the player has put the controls of the on-screen gamepad.

#include <map>
#include <string>

class Fields;

struct TouchPlace {
    double nx = 0, ny = 0;  // the centre, as a part of the canvas
    double s = 1;           // its size beside the size of all

    void fields(Fields& f);
};

// By control. Those that aren't here stand at their own place. The mark says that the layout was
// made for this gamepad; one without it is dropped.
using TouchLayout = std::map<std::string, TouchPlace>;
inline constexpr const char* touchLayoutMark = "__pad2";
