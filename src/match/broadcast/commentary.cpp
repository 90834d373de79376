#include "match/broadcast/commentary.h"

#include "engine/fields.h"
#include "engine/world.h"

void oCommentary::fields(Fields& f) {
    f("state", state);
    f("weirdCounter", weirdCounter);
    f("bodyCounter", bodyCounter);
    f("bodyComment", bodyComment);
}

void cue(int cue) {
    if (const Ref<oCommentary> he = first<oCommentary>()) he->state = cue;
}

void cueIfIdle(int cue) {
    if (const Ref<oCommentary> he = first<oCommentary>(); he && he->state == Cue::idle)
        he->state = cue;
}

void cueIfQuiet(int cue) {
    const Ref<oCommentary> he = first<oCommentary>();
    if (he && !sound::isPlaying(he->currentSound)) cueIfIdle(cue);
}
