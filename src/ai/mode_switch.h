#pragma once
// The switch of the opponent who learns, and what sparring asks about him. He boxes every spar,
// whatever the switch says.

struct Fighter;
class Fields;

// The fourth difficulty is Hard with this switch on. It has a small file of its own.
struct PugilistModeSwitch {
    bool pugilist = false;
    bool pugilistLoaded = false;  // the file has been looked for in this run

    void fields(Fields& f);
};

extern PugilistModeSwitch pugilistSwitch;

// Reads the file, once in a run.
void PugilistSettingsLoad();

double PugilistSmartsFloor(const Fighter& fighter);  // the least smartness he fights with, 0.5 to 1
bool PugilistPlayerIsChamp();                        // he holds a professional belt
