#pragma once
// The referee: one behaviour, four personalities.

#include "engine/instance.h"

namespace RefState {
enum { walking = 3, breaking = 6, wavingOff = 7, toOne = 8, toTwo = 9, warning = 10 };
}

class pRef : public Instance {
public:
    int state = RefState::walking;             // boxers and the match command him by it
    int deductionIndex = 0, warningIndex = 0;  // the next line to call

    void fields(Fields& f) override;

    // Calls the next of his lines, at the fight's volume.
    void callWarning();
    void callDeduction();
};
