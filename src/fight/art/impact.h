#pragma once
// The moment in which a punch arrives. The rules let it count anywhere between chest to chest and
// the end of the reach, on tall men and on short ones, so no one picture has the glove where the
// chin is. For a few frames the two show the pair of pictures that has. No rule ever sees it.

#include "data/boxer_art.h"
#include "engine/instance.h"
#include "fight/attack_type.h"

class pBoxer;

void stepInFront(pBoxer& boxer, pBoxer& other);  // he is drawn over the other
bool belongsInFront(const pBoxer& boxer, const pBoxer& other);

void showCaught(pBoxer& struck, pBoxer& owner, AttackType attackType, bool toBody);
void showCovered(pBoxer& struck, pBoxer& owner);
void showParried(pBoxer& struck, pBoxer& owner);  // after showCovered

bool showsImpact(const pBoxer& boxer);
bool givesWay(const pBoxer& boxer);            // the punch drives his guard into his face
bool showsAimedPunch(const pBoxer& boxer);     // his glove lies on the other man, so he is in front
BoxerArt::Spot seenFist(const pBoxer& owner);  // as he lands it
double shownHeight(const pBoxer& boxer);       // 1: as his pictures are drawn

// The ring that spreads from the gloves when a punch is parried.
class oParryRing : public Instance {
public:
    void onCreate() override;
    void onBeginUpdate() override;
    void onUpdate() override;
    void onDraw() override;
};
