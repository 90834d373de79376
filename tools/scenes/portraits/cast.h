/*
 * Holds ready-made descriptions of people and arms, as plain data without any logic. The words in
 * them are halves of pattern names: character.cpp puts the kind before them, so a skull called
 * "square" is looked up as "skull square". A changed word therefore needs a pattern of that name.
 * Fields that aren't named keep the defaults of Character, and those that are must stand in the
 * order in which it declares them.
 */
#pragma once
// Those who are met in more than one picture, and the gestures that everybody makes.

#include "character.h"

// clang-format off
namespace cast {
// He has seen everything twice, and still comes in at six.
inline const Character trainer = {
    .skull = "square", .nose = "bulb", .iris = pal::blue, .bushyBrows = true,
    .marks = {"wrinkles", "rosy"},
    .hair = "fringe", .beard = "walrus",
    .hairColour = {pal::slate, pal::steel, pal::fog, pal::chalk, pal::white}, .hat = "flat cap",
    .breadth = 1.02, .stoop = 4, .clothes = "cardigan", .cloth = dyed::wine, .shirt = dyed::sky,
    .trim = dyed::blue, .wears = {"towel"}};

inline const Character otherTrainer = {
    .skin = skin::brown, .skull = "round", .nose = "broad", .beard = "goatee",
    .hairColour = dyed::black, .breadth = 1.1, .stoop = 3,
    .clothes = "tracksuit", .cloth = dyed::blue, .trim = dyed::red};

inline const Character mobster = {
    .skin = skin::tan, .skull = "round", .nose = "broad", .marks = {"scar"},
    .hair = "slick", .beard = "pencil", .hairColour = dyed::black, .breadth = 1.2, .stoop = 3,
    .clothes = "suit", .cloth = dyed::charcoal, .shirt = dyed::black, .trim = dyed::white};

// From across the landing.
inline const Character neighbour = {
    .skin = skin::tan, .skull = "oval", .nose = "fine", .madeUp = true, .marks = {"wrinkles"},
    .hair = "curls", .hairColour = dyed::white, .breadth = 0.86, .stature = 0.92, .stoop = 3,
    .clothes = "cardigan", .cloth = dyed::pink};

// stature shrinks the body but not the head, which gives him the proportions of a child.
inline const Character towelBoy = {
    .skull = "young", .nose = "fine", .iris = pal::moss, .marks = {"freckles"},
    .hair = "tousled", .hairColour = dyed::ginger, .breadth = 1.15, .stature = 0.52,
    .sleeves = "short", .cloth = dyed::red, .trim = dyed::blue,
    .wears = {"shorts", "shoulder towel"}};
}  // namespace cast

namespace arm {
inline Arm holding(const std::string& thing) { return {{33, 70}, {26, 48}, "grip", -8, thing}; }
// Elbow and wrist are in units of the body, with x outwards and y downwards, so one arm serves
// both sides. No elbow here is above the shoulder, so none lifts it.
inline const Arm microphone = {{31, 72}, {14, 58}, "grip", -14, "microphone"},
                 thumbUp    = {{34, 68}, {30, 46}, "thumb", 4},
                 fingerUp   = {{33, 68}, {30, 42}, "point", 4},
                 fist       = {{33, 70}, {25, 50}, "fist", -12},
                 openHand   = {{31, 72}, {28, 52}, "open", 10},
                 onHip      = {{38, 66}, {26, 90}, "loose", 30};
}  // namespace arm
// clang-format on
