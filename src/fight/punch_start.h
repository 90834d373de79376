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
