#pragma once
// Freestyle at the heavy bag: each punch scores by its kind, and less when it is the same as the
// last. To the head and to the body are two different punches.

class Fields;

// The kinds of punch beside those of AttackType.
inline constexpr int overhandKind = 100, haymakerKind = 101;

struct FreeBag {
    int freeLastFamily = -1;  // its kind, and 1000 more to the body
    int freeRepeat = 0;       // how often that has come again
    int freeLastPoints = 0;
    double freePop = 0;  // 1 to 0, while those rise over the bag
    int freeLanded = 0, freePowerShots = 0, freeRepeats = 0;

    int FreeBagScore(int kind, bool toBody);  // gives the points

    void fields(Fields& f);
};
