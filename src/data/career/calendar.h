#pragma once
// The date of the running career.

class Fields;

struct Calendar {
    int activeDay = 4;   // 0 Sunday to 6; 7 for the moment before the next week begins
    int activeWeek = 0;  // 0 to 52
    int activeYear = 0;  // years since the career began
    int displayYear = 2026;
    int startYear = 2026;       // not saved
    int vitalsRerollWeek = -1;  // the week in which the world's fighters were last healed

    void fields(Fields& f);
};

extern Calendar calendar;
