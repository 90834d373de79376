#include "shell/sfx.h"

#include "engine/fields.h"

Sfx sfx;

void Sfx::fields(Fields& f) {
    f("cornerSound", cornerSound);
    f("bloodSound", bloodSound);
    f("chopSound", chopSound);
    f("tumbleSound", tumbleSound);
    f("creakSound", creakSound);
    f("bigwoodSound", bigwoodSound);
    f("sendSound", sendSound);
    f("loadSound", loadSound);
    f("newspaperSound", newspaperSound);
    f("crowdGain", crowdGain);
    f("crowdGainSpd", crowdGainSpd);
    f("refSFX", refSFX);
}
