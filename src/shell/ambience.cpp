/*
 * Stops all seven loops, so a caller needn't know which was playing.
 */
#include "shell/ambience.h"

#include "data/sounds/crowd.h"

void stopHallAmbience() {
    for (Sound loop : {audience, excitedcrowdloop, undergroundCrowd, emptyArena, a_nightambience,
                       aDayAmbience, bassloop})
        sound::stop(loop);
}
