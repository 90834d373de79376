#include "ai/knowledge/observe.h"

void PugilistObserve(pBoxer& boxer) {
    if (boxer.opponent) {
        PugilistInit(boxer);
        ++boxer.pug->clock;
    }
}
