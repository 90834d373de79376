#include "career/hub/retire_prompt.h"

#include "career/hub/hub.h"
#include "engine/fields.h"

void RetirePrompt::fields(Fields& f) {
    f("retireIndex", retireIndex);
    f("retirementX", retirementX);
}

void updateRetirePrompt(oCareer& hub) {
    if (hub.keyBack) hub.backToMenu();
}

void drawRetirePrompt(oCareer&) {}
