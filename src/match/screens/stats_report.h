#pragma once
// COMPUBRUISE 3000: the punch statistics after a bout on television, on a computer that was old
// when the trainers were young. The first page has the whole bout, each other one a round.

#include <string>

#include "engine/draw.h"
#include "engine/instance.h"

class oCompuBruise : public Instance {
public:
    int compuRound = 0;  // the page: 0 the whole bout

    void onCreate() override;
    void onUpdate() override;
    void onDraw() override;
    void onDrawScreen() override;
    void onCleanUp() override;
    void fields(Fields& f) override;

private:
    Surface page;
};

std::string CompuPercent(double part, double whole);  // "37%", or "-" of nothing
