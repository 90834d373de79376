#pragma once
// Who comes into the ring. Each set-up makes two boxers and, but for the control tutorial, a
// referee, from what the screen before the bout has chosen.

#include "fight/boxer/identity.h"
#include "match/control.h"

// The one that is asked for: a spar, a career bout or a quick fight.
void setUpBout(oControl& control);

void init_match(oControl& control, Controller one, Controller two);  // a career bout
void init_quickmatch(oControl& control, Controller one, Controller two);
void init_spar(oControl& control);
void init_training(oControl& control, const PerSide<double>& xStart);  // the control tutorial

// A computer boxer whose record says so loses his temper, and uses his head.
void QuickFightHotHead(pBoxer& boxer);
