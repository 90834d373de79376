#pragma once
// The audience: people put together from drawn heads, chests and legs (assets/drawings/parts), in
// three sizes, and the dark backs of those who sit before the camera.
//
// Everybody has four frames. 0 and 1: he watches, and never sits quite still. 2 and 3: something
// great has happened.

#include "colours.h"
#include "dice.h"

constexpr int crowdFrames = 4;

struct Person {
    int head = 0, chest = 0, legs = 0;                          // which of the drawn parts
    std::array<Colour, 3> skin, hair, cloth, second, trousers;  // shade, base, light
    int calmPose = 0, happyPose = 0;
    int beat = 0;  // when he moves, compared with the others
    bool mirrored = false;
};

// `lively` is the share of people who do more than sit while nothing happens.
Person anyone(Dice& dice, double lively = 0.3);

// The bottom middle of each picture is the seat, or the ground.
Image nearPerson(const Person& who, int frame);      // 34 x 44, head 8 x 9
Image middlePerson(const Person& who, int frame);    // 14 x 18, head 5 x 6
Image farPerson(const Person& who, int frame);       // 7 x 10, head 3 x 3
Image standingPerson(const Person& who, int frame);  // 34 x 62

// People in a row, each in the light of his place. Their lower part lies in the dark.
struct Row {
    int y;     // where the seats stand
    int step;  // from person to person
    Air air;   // light falls off towards the ends of the row
    double lively = 0.3;
    int aisle = 0;  // one place in so many stays free
    int dark = 0;   // rows of pixels from the top that have the full light; 0: all
};
using PersonMaker = Image (*)(const Person&, int frame);
void seatPeople(Image& on, int frame, std::uint32_t seed, const Row& row, PersonMaker maker);

// Head and shoulders from behind, dark, with light along the edge that faces the ring. `size` is
// the width of a head.
Image frontPerson(Dice& dice, int frame, int size, Colour body, Colour edge);
// A row of them along the lower edge of the picture.
void backsInFront(Image& on, int frame, std::uint32_t seed, Colour body, Colour edge);
