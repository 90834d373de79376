#pragma once
// What the rooms of one run tell each other. Only two of these notes are in a career's file, too.

#include "engine/draw.h"

class Fields;

inline constexpr int GUIWidth = 800, GUIHeight = 450;  // the canvas of menus and displays
inline constexpr int fontMargin = 8;                   // vertical margin of texts
inline constexpr int second = 60;                      // frames
inline constexpr double commentaryVolMax = 0.5;

struct Session {
    bool careerMode = false;  // a career is played, not a quick fight
    int loadIndex = 0;        // its slot, 0 to 2
    bool paused = false;
    double ropeAlpha = 0.5;  // of the ropes in front

    // Notes for the next room
    bool finishedMatch = false;   // a career bout has just ended; in the file
    bool sundayEventDue = false;  // for the hub; in the file
    bool skipSundayEvent = false;
    bool creditsAfterRetire = false;
    int tapeViewerReturn = -1;  // the tape that the viewer showed; -1 none

    void fields(Fields& f);
};

extern Session session;

// A still of the bout's key moment, for the newspaper; empty: none.
extern Surface screenshot;
