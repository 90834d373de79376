#pragma once
// What all scenes of the guided tour share. A scene comes up over the hub, has the trainer say some
// lines, frames what he talks of, and waits until the player has done as he was told. It never
// leads the player anywhere: it only follows him. The words are in assets/texts/tour.tsv.

#include <initializer_list>
#include <optional>

#include "activities/tour_gate.h"
#include "engine/instance.h"
#include "text/dialog.h"

// The hub's panels would hide a speaker who stands in the room, so this one stands before them.
class oTourDialogBox : public oDialogBox {
public:
    void onDraw() override {}
    void onDrawScreenLast() override;
};

namespace tour {

enum Pose { plain, explaining, lively };  // of the trainer's portrait

struct Line {
    const char* key;
    Pose pose = plain;
    int identity = 0;  // tells the scene what to frame meanwhile
};
void say(std::initializer_list<Line> lines);       // after those that are still to be read
void sayClose(std::initializer_list<Line> lines);  // with the trainer twice as large
bool trainerTalks();
bool lineIs(int identity);           // of the one that shows
bool lineIsOrWasLast(int identity);  // or all have been read

void tipNow(const char* key);
void tipLater(const char* key);  // if the player lingers on this screen

void hold(oCareer& hub);      // it takes no input for a moment
bool heardOut(oCareer& hub);  // false while he talks, and the hub is held meanwhile

// A yellow frame round something on the hub's screen. It flashes and ticks once a second.
struct Tick {
    double pitch = 1, gain = 0.5;
};
void pointAt(const oCareer& hub, const Rect& place, const Tick& tick = {});
void pointAtMenuEntry(const oCareer& hub, int entry, const Tick& tick);
Rect around(const Rect& first, const Rect& last);

}  // namespace tour

class pTourScene : public Instance {
public:
    std::optional<TourScene> id;
    int scene = 0;  // the step; the hub knows some of them by their numbers
    bool finished = false;

    void onCreate() override;
    void onUpdate() final;
    void onDrawScreen() final;
    void fields(Fields& f) override;

protected:
    enum Step { opening, waiting };

    virtual void play(oCareer& hub) = 0;
    virtual void point(const oCareer& /*hub*/) const {}  // draws its frames

    // The player has done it, and the trainer has more to say: no further press slips in before.
    void speakUpAt(oCareer& hub, int step);
    void finish();
    void handOver(oCareer& hub, TourScene next, bool& begun);  // finishes, and starts that one
};
