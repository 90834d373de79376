#include "ai/plans/identity.h"

void PugilistPickIdentity(Mind&) {}
const PugilistTemperament& PugilistPFTemperament(Mind& ai) {
    return ai.pug.tm ? *ai.pug.tm : ai.pug.tm.emplace();
}
