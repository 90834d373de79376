/*
 * Gives a new boxer his first set of body pictures.
 */
#include "fight/art/poses.h"

#include "data/pictures/poses.h"

// shownPose compares poses with some of these very pictures: sBoxerMove brings the stride, and
// head_ko leads to the ropes and to back_floor, where another fall ends on belly_floor.
BoxerPoses::BoxerPoses()
    : spriteIdle(sBoxerIdle),
      spriteMove(sBoxerMove),
      spriteBlock(sBoxerBlock),
      spriteDodge(sBoxerDodge),
      spriteBlockBody(sKneelingBlockIdle),
      spriteHurt(sBoxerHurtSmall),
      spriteKO(head_ko),
      spriteFloor(back_floor),
      spriteClinch(sBoxerClinchIn),
      spritePush(sBoxerPush),
      spriteStumble(sBoxerStumble),
      spriteClinchHold(sBoxerClinchHold),
      spriteDuckDash(boxerDuckDash),
      spriteOverhand(sBoxerOverhand),
      spritePlantLean(sBoxerPlantLean),
      spritePlantDuck(sBoxerPlantDuck),
      spriteSlipLeft(sBoxerSlipLeft),
      spriteSlipRight(sBoxerSlipRight),
      spriteStomp(sBoxerStomp),
      spriteWipe(sBoxerWipe),
      spriteHeadbutt(sHeadbuttBase) {}
