#include "shell/music.h"

#include "engine/fields.h"

Music music;

void Music::fields(Fields& f) {
    f("currentTrack", currentTrack);
    f("currentTrackGambling", currentTrackGambling).in(0, 2);
    f("musicActive", musicActive);
    f("volAlt", volAlt);
}
