/*
 * Holds the colour ramps for skin, hair and cloth, and a table that finds the dyed ones by name. A
 * ramp is indexed by tone, so code that takes one from a tone to darken it depends on each row
 * running from dark to light. Being inline, each constant has a single address in the whole
 * program, which matters because `Sketch` tells materials apart by address.
 */
#pragma once
// What people in close-up are made of. Each run goes line, deep shade, shade, base, light.

#include <utility>

#include "../colours.h"

// clang-format off
namespace skin {
using namespace pal;
// Tan, brown and dark are one ladder moved down a step each time: bark is the line of tan, the
// deep shade of brown and the shade of dark. Fair and olive share base and light and differ only
// in their shadows.
inline constexpr Tones fair  = {cocoa, clay,    honey, peach,  cream},
                       olive = {umber, leather, sand,  peach,  cream},
                       tan   = {bark,  cocoa,   clay,  honey,  peach},
                       brown = {soot,  bark,    cocoa, clay,   honey},
                       dark  = {ink,   soot,    bark,  cocoa,  clay};
}  // namespace skin

namespace dyed {
// The `pal::` can't be dropped here, because names such as `navy` or `gold` would then mean the
// ramps of this namespace. Black has ink both as line and as deep shade, so these two can't be
// told apart on it. `wardrobe` below holds copies: its red equals `dyed::red` in colour but has
// another address.
inline constexpr Tones
    black    = {pal::ink,     pal::ink,     pal::night,   pal::dusk,    pal::slate},
    charcoal = {pal::ink,     pal::night,   pal::dusk,    pal::slate,   pal::steel},
    grey     = {pal::dusk,    pal::slate,   pal::steel,   pal::mist,    pal::fog},
    silver   = {pal::slate,   pal::steel,   pal::mist,    pal::fog,     pal::chalk},
    white    = {pal::steel,   pal::mist,    pal::fog,     pal::chalk,   pal::white},
    coffee   = {pal::ink,     pal::soot,    pal::umber,   pal::walnut,  pal::leather},
    brown    = {pal::soot,    pal::umber,   pal::walnut,  pal::leather, pal::sand},
    straw    = {pal::walnut,  pal::leather, pal::sand,    pal::canvas,  pal::cream},
    wine     = {pal::ink,     pal::oxblood, pal::maroon,  pal::red,     pal::scarlet},
    red      = {pal::oxblood, pal::maroon,  pal::red,     pal::scarlet, pal::coral},
    ginger   = {pal::soot,    pal::umber,   pal::rust,    pal::amber,   pal::orange},
    gold     = {pal::rust,    pal::amber,   pal::orange,  pal::gold,    pal::lemon},
    navy     = {pal::ink,     pal::night,   pal::abyss,   pal::navy,    pal::blue},
    blue     = {pal::night,   pal::abyss,   pal::navy,    pal::blue,    pal::azure},
    sky      = {pal::navy,    pal::blue,    pal::azure,   pal::sky,     pal::ice},
    green    = {pal::ink,     pal::pine,    pal::moss,    pal::green,   pal::lime},
    lime     = {pal::pine,    pal::moss,    pal::green,   pal::lime,    pal::mint},
    violet   = {pal::ink,     pal::night,   pal::plum,    pal::violet,  pal::magenta},
    pink     = {pal::plum,    pal::violet,  pal::magenta, pal::pink,    pal::salmon};
}  // namespace dyed

// By the names that patterns use.
inline constexpr std::pair<const char*, Tones> wardrobe[] = {
    {"black", dyed::black},   {"charcoal", dyed::charcoal}, {"grey", dyed::grey},
    {"silver", dyed::silver}, {"white", dyed::white},       {"coffee", dyed::coffee},
    {"brown", dyed::brown},   {"straw", dyed::straw},       {"wine", dyed::wine},
    {"red", dyed::red},       {"ginger", dyed::ginger},     {"gold", dyed::gold},
    {"navy", dyed::navy},     {"blue", dyed::blue},         {"sky", dyed::sky},
    {"green", dyed::green},   {"lime", dyed::lime},         {"violet", dyed::violet},
    {"pink", dyed::pink}};
// clang-format on
