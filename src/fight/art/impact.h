#pragma once
// The moment in which a punch arrives. The rules let it count anywhere between chest to chest and
// the end of the reach, on tall men and on short ones, so no one picture has the chin where the
// glove is. For a few frames he shows the one of many that does. No rule ever sees it.

class pBoxer;

void showCaught(pBoxer& struck, const pBoxer& owner, int attackType, bool toBody);
void showCovered(pBoxer& struck, const pBoxer& owner);

bool showsImpact(const pBoxer& boxer);
double shownHeight(const pBoxer& boxer);  // 1: as his pictures are drawn
