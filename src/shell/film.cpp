#include "shell/film.h"

#include "engine/fields.h"
#include "shell/settings.h"

Film film;

void filmGrainApply() { film.noise = settings.grain ? 0.09 : 0; }

void Film::fields(Fields& f) {
    f("noise", noise);
    f("scanlines", scanlines);
    f("vhs", vhs);
    f("crt", crt);
}
