#include "career/screens/newspaper.h"

#include "engine/fields.h"

void oNewspaper::fields(Fields& f) {
    f("headline", headline);
    f("winnerPlace", winnerPlace);
    f("showAdvance", showAdvance);
}
