#include "match/officials/referee.h"

#include "data/career_booking.h"
#include "data/sounds.h"
#include "engine/fields.h"
#include "match/tapes/tape_draw.h"
#include "shell/settings.h"
#include "shell/sfx.h"

void pRef::fields(Fields& f) {
    f("state", state);
    f("deductionIndex", deductionIndex);
    f("warningIndex", warningIndex);
}

static void callNext(const Sounds (&lines)[4], int& next) {
    const Sounds his = lines[std::max(0, int(booking.thisRef))];
    TapeSound(his[next % his.size()], 10, false, sfx.refSFX * settings.SFXGain);
    next = (next + 1) % int(his.size());
}

void pRef::callWarning() { callNext(refWarning, warningIndex); }
void pRef::callDeduction() { callNext(refDeduction, deductionIndex); }
