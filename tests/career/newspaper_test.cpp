// The Sunday paper's jingle is heard over the music.

#include "career/screens/newspaper.h"

#include "../shell/kept_files.h"
#include "engine/world.h"
#include "shell/music.h"

using Newspaper = KeptFiles;

TEST_F(Newspaper, HoldsTheMusicDownAndNeverTurnsItUp) {
    // playMusic() applies the volume of the moment to the current track, so it has to run before
    // the gain is read.
    const auto heard = [] {
        playMusic();
        return sound::gain(musicTracks[music.currentTrack]);
    };
    // Reading limits the volume to 0.1 and does not set it: 0.8 comes down to 0.1, but 0.05 and
    // silence stay as they are. The chosen setting is left alone, so closing the paper can return
    // to it.
    for (auto [chosen, whileReading] : {std::pair{0.8, 0.1}, {0.05, 0.05}, {0.0, 0.0}}) {
        settings.currentVol = chosen;
        oNewspaper& paper = create<oNewspaper>();
        EXPECT_DOUBLE_EQ(heard(), whileReading);
        EXPECT_EQ(settings.currentVol, chosen);
        paper.destroy();
        EXPECT_DOUBLE_EQ(heard(), chosen);
    }
}
