#pragma once
// One Sunday in ten something happens to the player outside the ring. He stops a needle, and where
// it stands decides how it ends and which event comes next.

class Fields;
class oCareer;

struct LifeEventPlay {
    static constexpr int noEvent = -4;
    static constexpr int diceTimerInit = 180;
    enum class Status { unheard = -1, story, needle, outcome };

    int eventType = noEvent;
    Status eventStatus = Status::unheard;
    double eventImageAlpha = 0;
    int diceTimer = diceTimerInit;  // frames until the needle stops by itself
    int karmaMeter = 50;            // the needle, about 0 to 100
    int karmaDir = 1;

    bool needleIsTrue() const { return karmaMeter >= 45 && karmaMeter <= 55; }
    void fields(Fields& f);
};

void fillLifeEvents(oCareer& hub);  // their words, the hub's `scenarios`
int chooseLifeEvent();
bool runLifeEvent(oCareer& hub);  // true: it is over, or there is none
void drawLifeEventPicture(const oCareer& hub);
void drawLifeEvent(const oCareer& hub);
