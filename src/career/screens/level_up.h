#pragma once
// The morning after a bout: the paper, the experience it has brought, and all that follows from it.

#include "engine/instance.h"

class oLevelUp : public Instance {
public:
    enum class Result { none = -4, win = 0, loss, draw };
    Result state = Result::none;  // written by whoever makes it

    void fields(Fields& f) override;
};
