#pragma once
// Which music plays. The tracks and the player are the shell's; scenes and games set these.

class Fields;

struct Music {
    int currentTrack = 10;         // the game's theme
    int currentTrackGambling = 0;  // 0 to 2
    bool musicActive = false;      // false: silence
    double volAlt = 1;             // ducks the music under fanfares and stings

    void fields(Fields& f);
};

extern Music music;
