#include "fight/art/animation.h"

#include "engine/num.h"
#include "fight/boxer.h"
#include "fight/states.h"

bool AnimationEnd(const Instance& one) {
    const double frames = one.sprite->frames;
    const double advance = one.frameSpeed * one.sprite->rate / 60;
    return num::ge(one.frame, frames - advance) && num::lt(one.frame, frames);
}

bool AnimationEndFrameSooner(const Instance& one) {
    return num::round(one.frame) > one.sprite->frames - 2;
}

void BoxerFreeSprites(pBoxer& boxer) {
    boxer.frameSpeed = 1;
    const bool walks = num::gt(std::abs(boxer.hspd), 0.3) || num::gt(std::abs(boxer.vspd), 0.3);
    boxer.sprite = walks ? boxer.spriteMove : boxer.blocking ? boxer.spriteBlock : boxer.spriteIdle;
}

// The picture of each state that has just one, how fast it plays, and whether it ends the state.
struct StatePicture {
    BoxerState state;
    Sprite BoxerPoses::*pose;
    double speed;  // 0: as it was
    bool endsState;
};
static constexpr StatePicture statePictures[] = {
    {BoxerState::backDash, &BoxerPoses::spriteDodge, 1.1, true},
    {BoxerState::dashIn, &BoxerPoses::spriteDuckDash, 1.5, true},
    {BoxerState::hurt, &BoxerPoses::spriteHurt, 1, true},
    {BoxerState::falling, &BoxerPoses::spriteKO, 0, false},
    {BoxerState::down, &BoxerPoses::spriteFloor, 0, false},
    {BoxerState::clinchHolder, &BoxerPoses::spriteClinchHold, 0, false},
    {BoxerState::clinchHeld, &BoxerPoses::spriteClinchHold, 0, false},
    {BoxerState::push, &BoxerPoses::spritePush, 1, true},
    {BoxerState::stumble, &BoxerPoses::spriteStumble, 1, true},
    {BoxerState::clinchAttempt, &BoxerPoses::spriteClinch, 1, true},
    {BoxerState::overhand, &BoxerPoses::spriteOverhand, 1, true},
    {BoxerState::headbutt, &BoxerPoses::spriteHeadbutt, 2, true},
};

void animation_control(pBoxer& boxer) {
    if (boxer.state == BoxerState::free || boxer.state == BoxerState::inactive)
        return BoxerFreeSprites(boxer);
    if (boxer.state == BoxerState::punch) {
        boxer.sprite = boxer.of(boxer.inFighting, boxer.ducking).sprite[boxer.attackType];
        boxer.frameSpeed = 1;
        if (AnimationEnd(boxer)) boxer.state = BoxerState::free;
        return;
    }
    for (const StatePicture& picture : statePictures) {
        if (picture.state != boxer.state) continue;
        boxer.sprite = boxer.*picture.pose;
        if (picture.speed > 0) boxer.frameSpeed = picture.speed;
        if (!picture.endsState || !AnimationEnd(boxer)) return;
        if (boxer.state == BoxerState::backDash || boxer.state == BoxerState::push)
            countMovement(boxer);
        boxer.state = BoxerState::free;
        return;
    }
}
