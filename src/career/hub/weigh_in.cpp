#include "career/hub/weigh_in.h"

#include "career/hub/hub.h"
#include "engine/fields.h"

void WeighIn::fields(Fields& f) {
    f("madeWeight", madeWeight);
    f("madeWeightSound", madeWeightSound);
    f("weightTimer", weightTimer);
}

void updateWeighIn(oCareer& hub) {
    if (hub.keyBack) hub.backToMenu();
}

void drawWeighIn(oCareer&) {}
