#include "career/home/creation.h"

#include "engine/fields.h"

void Creation::fields(Fields& f) {
    f("displayTutorial", displayTutorial);
    f("tutorialPointsSpent", tutorialPointsSpent);
    f("charReEdit", charReEdit);
    f("transitioning", transitioning);
    f("transitionOutTimer", transitionOutTimer);
    f("exitState", exitState);
}
