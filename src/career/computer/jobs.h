#pragma once
// The jobs board: wood, bottles, fish.

class Fields;
class oCareer;

struct JobsBoard {
    int jobIndex = 0;

    void fields(Fields& f);
};

void updateJobs(oCareer& hub);
void drawJobs(oCareer& hub);
