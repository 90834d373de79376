#pragma once
// The end of a drill or a job: what it has scored, what that does for the skills, what it costs.

class Fields;
class pDrill;

// The player before he pays. The result still shows while the wipe runs, and by then he has paid.
struct ResultSnap {
    double weight = 0, energy = 0;

    void fields(Fields& f);
};

void DrawResult(const pDrill& drill, const ResultSnap& before);
