#pragma once
// Does he really hang up his gloves?

class Fields;
class oCareer;

struct RetirePrompt {
    int retireIndex = 0;        // 0 yes, 1 no
    double retirementX = -385;  // the backdrop slides to what each answer would mean

    void fields(Fields& f);
};

void updateRetirePrompt(oCareer& hub);
void drawRetirePrompt(oCareer& hub);
