#include "match/broadcast/commentary.h"

#include <algorithm>

#include "data/career_booking.h"
#include "data/room_names.h"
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
        cueIfQuiet(cue);
}

void cueIfQuiet(int cue) {
    if (const Ref<oCommentary> he = first<oCommentary>(); he && !sound::isPlaying(he->currentSound))
        he->state = cue;
}

bool CommentaryArena() {
    const auto silent = {rm_streetArena, rm_backyard, rm_underground, rm_gymArena, rm_matchEmpty};
    return std::find(silent.begin(), silent.end(), booking.thisArena) == silent.end();
}
