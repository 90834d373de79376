#pragma once
// People in close-up: who somebody is, what he does just now, and the drawing of both.
//
// The words name patterns in assets/drawings/portraits: .hair = "parted" is "@hair parted".
// Lengths are in units of which a head is 40 high. 0, 0 lies between the eyes, the chin at y 20,
// the shoulders at y 38, the belt at y 90.

#include <string>
#include <vector>

#include "wardrobe.h"

struct Character {
    Tones skin = skin::fair;
    std::string skull = "square", nose = "straight";
    Colour iris = pal::walnut;
    bool madeUp = false;  // lashes, fine brows, red lips
    bool bushyBrows = false;
    std::vector<std::string> marks{};  // on the skin: "wrinkles", "stubble", "freckles"

    std::string hair{}, beard{};
    Tones hairColour = dyed::coffee;
    std::string hat{}, glasses{};
    Tones hatColour = dyed::brown;

    double breadth = 1;  // of shoulders and limbs
    double stature = 1;  // of all below the chin: children have large heads
    double stoop = 1;    // how far the head is sunk between the shoulders
    std::string clothes = "tee", sleeves = "long";
    Tones cloth = dyed::blue, shirt = dyed::white, trim = dyed::red;
    std::vector<std::string> wears{};  // over the clothes: "towel", "chain"
};

struct Mood {
    std::string brows = "level", eyes = "open", mouth = "shut";
};

// Written for the arm at the right of the picture; the other one is its mirror image.
struct Arm {
    Point elbow{30, 70}, wrist{29, 100};
    std::string hand = "loose";
    double twist = 0;  // of the hand, in degrees away from the body
    std::string holds{};
};

struct Pose {
    Mood mood{};
    double turn = 0;  // -1 to 1: three quarters to the left or the right of the picture
    double tilt = 0;  // of the head, in degrees clockwise
    int gaze = 0;     // -1 left, 1 right
    Arm left{}, right{};
    double hips = 0, hair = 0;  // how far they swing to the right, in pixels
    Colour backlight{};         // parts him from a dark ground
};

// `eyes` is the point between them; `headHeight` is in pixels, 18 to 80.
void drawCharacter(Image& on, Point eyes, double headHeight, const Character& person,
                   const Pose& pose);
