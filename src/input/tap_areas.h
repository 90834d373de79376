#pragma once
// Rows and buttons that a finger or the mouse presses where they stand, for players without a pad.
// The controls on the screen come first: a finger on one of them presses nothing else.
//
//     TapAreas taps;                                       // a member of the screen
//     taps.clear();                                        // in its drawing,
//     taps.add(row, {left, top, right, bottom});           // for each row
//     if (const int row = taps.tapped(); row >= 0) ...     // in its update

//
// What looks like a button of the pad is one: tapButton(Verb::cancel, place) in a screen's drawing,
// and a finger there presses it for whoever plays by touch.

#include <vector>

#include "engine/sprite.h"

enum class Verb;  // input/verbs.h

class TapAreas {
public:
    void clear() { areas.clear(); }
    void add(int what, const Rect& place) { areas.push_back({what, place}); }

    int tapped() const;  // in this frame; -1: nothing
    int held() const;    // by a finger that rests on it

private:
    struct Area {
        int what;
        Rect place;
    };
    int under(bool onlyNew) const;

    std::vector<Area> areas;
};

void tapButton(Verb verb, const Rect& place);
void pressTapButtons(int player);  // for the controls on the screen, before verbs are read
