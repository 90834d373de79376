#pragma once
// The pictures of a boxer's body, one for each thing he can be doing. Everything he wears follows
// his body (data/boxer_art.h), so changing one of these changes the whole man. The pictures of his
// punches stand in his attack tables. Belongs to pBoxer.

#include "engine/sprite.h"

struct BoxerPoses {
    Sprite spriteIdle, spriteMove, spriteBlock, spriteDodge, spriteBlockBody;
    Sprite spriteHurt, spriteKO, spriteFloor;
    Sprite spriteClinch, spritePush, spriteStumble, spriteClinchHold;
    Sprite spriteDuckDash, spriteOverhand;
    Sprite spritePlantLean, spritePlantDuck;
    Sprite spriteSlipLeft, spriteSlipRight;
    Sprite spriteStomp, spriteWipe, spriteHeadbutt;

    BoxerPoses();  // standing, at long range, hurt at the head, falling backwards
};
