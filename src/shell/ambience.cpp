#include "shell/ambience.h"

#include "data/sounds.h"

void stopHallAmbience() {
    for (Sound loop : {audience, excitedcrowdloop, undergroundCrowd, emptyArena, a_nightambience,
                       aDayAmbience, bassloop})
        sound::stop(loop);
}
