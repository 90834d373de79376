#pragma once
// Friday, on the scales. Too heavy costs half the purse; the bout goes ahead either way.

#include "engine/sound.h"

class Fields;
class oCareer;

struct WeighIn {
    bool madeWeight = false;
    bool madeWeightSound = false;  // the verdict has sounded
    Voice mwSound;
    int weightTimer = 120;  // frames until he may step down

    void fields(Fields& f);
};

void stepOnTheScales(oCareer& hub);
void stepDown(oCareer& hub);  // whoever missed the weight pays, and the day ends
void drawCommissionsRoom();   // the tests are held there too

void updateWeighIn(oCareer& hub);
void drawWeighIn(oCareer& hub);
