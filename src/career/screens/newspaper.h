#pragma once
// A front page that spins onto the screen. Whoever makes it writes its headline, and takes it away.

#include <string>

#include "engine/instance.h"

class oNewspaper : public Instance {
public:
    std::string headline;      // empty: none yet
    int winnerPlace = -1;      // on the professional ladder, of the man in the picture; -1: a crowd
    bool showAdvance = false;  // says which button goes on

    void fields(Fields& f) override;
};
