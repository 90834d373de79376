#pragma once
// The three manuals: on the career, on the controls, on the styles.

class Fields;
class oCareer;

struct ManualsScreen {
    int manualIndex = 0, sectionIndex = 0;

    void fields(Fields& f);
};

void updateManuals(oCareer& hub);
void drawManuals(oCareer& hub);
