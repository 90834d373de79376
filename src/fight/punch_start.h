#pragma once
// How every punch begins.

class pBoxer;

// Who throws it decides what its start leaves out.
struct PunchStart {
    bool windsUp = true;  // a haymaker winds up anew
    bool newBaseId = true;
    enum Lunge { byRange, longRange, always, beyond48, none } lunge = byRange;
};
void BoxerPunchStart(pBoxer& boxer, int attackType, const PunchStart& how = {});

// The last frames of a punch, in which the next one may begin.
constexpr int chainWindow(int attackType) { return attackType > 1 ? 5 : 3 + attackType; }
