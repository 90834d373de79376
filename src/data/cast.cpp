/*
 * Defines the one global Cast and hands each of its members, under its own name, to a Fields, so a
 * member added to the struct needs a line here too.
 */
#include "data/cast.h"

#include "engine/fields.h"

Cast cast;

void Cast::fields(Fields& f) {
    f("existingFighter", existingFighter);
    f("existingFighterBaseCount", existingFighterBaseCount);
    f("rosterFighter", rosterFighter);
    f("crandle", crandle);
    f("vadaze", vadaze);
    f("jHardman", jHardman);
    f("rivera", rivera);
    f("kHardman", kHardman);
    f("rivals", rivals);
    f("sparringPartner", sparringPartner);
    f("sparPartnerOutboxer", sparPartnerOutboxer);
    f("sparPartnerPressure", sparPartnerPressure);
    f("sparPartnerBalanced", sparPartnerBalanced);
}
