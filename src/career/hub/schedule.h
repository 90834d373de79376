#pragma once
// The schedule: the ladder, from which the player picks his next opponent. With a bout ahead it
// shows the card instead, career/hub/card.h.

class Fields;
class oCareer;

struct ScheduleList {
    int opponentPickIndex = 0;  // the cursor, a place on the ladder
    int selectionF = 0;         // the place whose man is shown
    int list_positionF = 0;     // the first row that shows
    int scrollTimer = 10;       // frames until a held direction runs on
    bool canScroll = false;     // it does
    bool scrolling = false;     // and its next step is due

    void fields(Fields& f);
};

void pointAtOwnPlace(oCareer& hub);
bool CareerGoBackToMenuHub(oCareer& hub);  // true: Back was pressed, and the tour lets him go

void updateSchedule(oCareer& hub);
void drawSchedule(oCareer& hub);
