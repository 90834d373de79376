/*
 * Lists the three values of a flash by name for gameState().
 */
#include "shell/flash.h"

#include "engine/fields.h"

Flash flash;

void Flash::fields(Fields& f) {
    f("chromatic", chromatic);
    f("bloom", bloom);
    f("vignette", vignette);
}
