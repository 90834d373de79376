#pragma once
// The moment in which a punch arrives. The rules let it count anywhere between chest to chest and
// the end of the reach, on tall men and on short ones, so no one picture has the glove where the
// chin is. For a few frames the two show the pair of pictures that has. No rule ever sees it.

#include "fight/attack_type.h"

class pBoxer;

void stepInFront(pBoxer& boxer, pBoxer& other);  // he is drawn over the other
bool belongsInFront(const pBoxer& boxer, const pBoxer& other);

void showCaught(pBoxer& struck, pBoxer& owner, AttackType attackType, bool toBody);
void showCovered(pBoxer& struck, pBoxer& owner);

bool showsImpact(const pBoxer& boxer);
bool showsAimedPunch(const pBoxer& boxer);  // his glove lies on the other man, so he is in front
double aimedHigher(const pBoxer& owner);    // how far that glove is above the one of the rules
double shownHeight(const pBoxer& boxer);    // 1: as his pictures are drawn
