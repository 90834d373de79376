#pragma once
// How a boxer stands and moves. Belongs to pBoxer.

#include "fight/boxer/state.h"

class Fields;

struct BoxerMotion {
    BoxerState state = BoxerState::inactive;
    int facing = 1;           // 1 right, -1 left
    int crossSide = 0;        // where the opponent is; 0 until known. Keeps its value within 8 px
    int crossYieldTimer = 0;  // a computer boxer lets the other one walk through

    // Speeds in px a frame. Punching, dashing, hurt and falling: hspd runs along `facing`;
    // else it runs along the room.
    double hspd = 0, vspd = 0;
    double pushForce = 0;  // from contact, ropes and clinches; fades
    // How far his last finished update took him. Unlike `xprevious` it tells both corners the same.
    double movedX = 0, movedY = 0;
    double walkSpd = 1;
    double walkMult = 1;          // the rhythm of his step
    double agilityAdd = 0;        // of lunges and dashes
    double hurtFactor = 1;        // below 1 while rocked
    bool walksBackwards = false;  // while inactive: the walk's pictures run backwards

    double rotation = 0;  // degrees, counter-clockwise: he sways when rocked, tilts as he falls
    double z = 0;         // drawn so far below his feet; negative lifts
    double yscale = 1;
    double hitshake = 0, shaketime = 0;

    double tx = 0, ty = 0;  // where a computer boxer roams to
    double yThresh = 6;
    double startY = 0;  // the lane that a slip or side-step began in

    void fields(Fields& f);
};
