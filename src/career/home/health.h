#pragma once
// The infirmary: seven parts of the body, the heart, and treatment for money.

#include "engine/sound.h"
#include "engine/sprite.h"

class Fields;
class oCareer;

struct HealthScreen {
    int vitalsIndex = 0;  // a BodyPart
    Voice treatmentHum;   // rises while Select is held

    void fields(Fields& f);
};

void updateHealth(oCareer& hub);
void drawHealth(oCareer& hub);
Rect vitalRowPlace(int part);
Rect vitalDescriptionPlace();
Rect heartPanelPlace();
Rect scarTissuePlace();
