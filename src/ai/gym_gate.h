#pragma once
// What sparring asks of the advanced opponent. A spar forces his mode on, and puts it back after.

struct Fighter;
class Fields;

// The fourth difficulty is Hard with this switch on. It has a small file of its own.
struct PugilistModeSwitch {
    bool pugilist = false;
    bool pugilistLoaded = false;  // the file has been looked for in this run

    void fields(Fields& f);
};

extern PugilistModeSwitch pugilistSwitch;

// Reads the file, once in a run. Call it before forcing the switch, or the file would undo that.
void PugilistSettingsLoad();

double PugilistSmartsFloor(const Fighter& fighter);  // the least smartness he fights with, 0.5 to 1
bool PugilistPlayerIsChamp();                        // he holds a professional belt
