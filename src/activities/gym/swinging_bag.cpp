/*
 * Turns a punch into swing, a squashed bag and a random thud.
 */
#include "activities/gym/swinging_bag.h"

#include "data/sounds/fight.h"
#include "engine/random.h"
#include "shell/sfx.h"

void SwingingBag::takePunch(double push) {
    angleVel += push;
    squash = struckBag;
    playEffect(fancy.oneOf({hit4, hit6, hit7, hit9}));
}
