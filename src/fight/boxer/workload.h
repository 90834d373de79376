#pragma once
// How hard a boxer has worked, and been worked on. Belongs to pBoxer; the rules of the fourth
// difficulty keep it, for players too. Punches are weighted: a jab a half, a haymaker four.

class Fields;

struct BoxerWorkload {
    double pugWr = 0;   // his punches, fading with time
    double pugWrT = 0;  // when that was last worked out, in milliseconds
    double pugRoundPunches = 0, pugRoundWeighted = 0;  // since the last break
    double pugBodyLanded = 0;                          // body punches he has taken,
    double pugBodyPower = 0;                           // and those on a body already worn

    // The last punch that was counted as thrown, was charged for, and hit his body. -1: none.
    int pugCountKey = -1, pugWrKey = -1, pugBodyKey = -1;

    void fields(Fields& f);
};
