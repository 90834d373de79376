#pragma once
// One day slides out and the next one in. A second later the evening's business is done: the towel
// boy's reminders, drugs, bans, and the save.

class Fields;
class oCareer;

struct DayChange {
    static constexpr int advanceScreenBreakTimerInit = 360;
    static constexpr double xoutStart = 400, xinStart = 864;

    int lastDay = 0;                                            // the one that is left
    int advanceScreenBreakTimer = advanceScreenBreakTimerInit;  // frames until it ends regardless
    double xout = xoutStart, xin = xinStart;                    // where the two names stand
    double advanceBgStart = -1;  // microseconds at which it began; -1: it doesn't show

    void fields(Fields& f);
};

// After a rule has moved the calendar.
void showDayChange(oCareer& hub, int dayLeft);
void finishDay(oCareer& hub);
const char* morningTipKey();  // what the towel boy has to say about yesterday; null: nothing

void updateDayChange(oCareer& hub);
void drawDayChange(oCareer& hub);
