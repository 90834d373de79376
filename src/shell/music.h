#pragma once
// The music: which track plays where, and how loud. A room brings its track; scenes and drills
// start and stop it through `musicActive`. Nobody else plays a track of these tables, but for the
// casino, which plays its own at gain 1.

#include "engine/sound.h"

class Fields;

struct Music {
    static constexpr int theme = 10;  // the game's, in `musicTracks`

    int currentTrack = theme;
    int currentTrackGambling = 0;  // 0 to 2
    bool musicActive = false;      // false: silence
    double volAlt = 1;             // ducks the music under fanfares and stings
    double ceiling = 1;            // of the volume, while a newspaper is read
    bool muted = false;            // while television has the word

    void fields(Fields& f);
};

extern Music music;

extern const Sound musicTracks[35], musicGambling[3];

void playMusic();        // once a frame
void chooseRoomMusic();  // in each new room
