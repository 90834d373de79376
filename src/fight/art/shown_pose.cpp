#include "fight/art/shown_pose.h"

#include <algorithm>

#include "data/boxer_art.h"
#include "data/sprites.h"
#include "engine/clock.h"
#include "engine/num.h"
#include "fight/art/animation.h"
#include "fight/art/impact.h"
#include "fight/boxer.h"

double loopFrame(Sprite picture) {
    return int(gameClock.frame * picture->rate / 60) % picture->frames;
}

// ---- As the rules have it ----

// A computer boxer who stands or walks may change his mind with every frame: a pose of his that
// doesn't last isn't shown, but his guard is up at once. A player sees at once what he does.
static Sprite settledPose(pBoxer& boxer) {
    constexpr int settles = 3;
    const int now = gameClock.frame;
    const bool atOnce = boxer.controller != Controller::computer ||
                        boxer.state != BoxerState::free || boxer.sprite == boxer.spriteBlock;
    if (atOnce || !boxer.shownPose || boxer.sprite == boxer.shownPose) {
        boxer.shownPose = boxer.sprite;
        boxer.poseWaitsSince = now;
    } else if (now - boxer.poseWaitsSince >= settles) {
        boxer.shownPose = boxer.sprite;
    }
    return boxer.shownPose;
}

// A punch lands when the picture of its contact is the nearest one, so that one shows. And who
// steps backwards still springs in the first half of his step: its pictures run backwards from
// there.
static double ruleFrame(const pBoxer& boxer, Sprite pose) {
    const int frames = pose->frames;
    if (boxerArt(pose).lands >= 0) return std::min(num::round(boxer.frame), frames - 1.0);
    const bool backwards =
        pose == boxer.spriteMove && boxer.frameSpeed > 0 && num::sign(boxer.hspd) == -boxer.facing;
    if (!backwards) return boxer.frame;
    return (frames / 2 - int(boxer.frame) + frames) % frames;
}

// ---- The way to the canvas ----

// The rules let the fall begin anew with each punch that hits him on the way, and once more when he
// bounces off the ropes. What is seen only goes down: each punch beats him a picture lower, but
// until the last moments he is on his feet, or hangs in the ropes. Then he drops, and lies when he
// hits the canvas.
static void fallFurther(pBoxer& boxer) {
    constexpr double onHisFeet = 3, dropFrames = 15, fastest = 0.5;
    if (!boxer.fallPose) {
        boxer.fallPose = boxer.spriteKO;
        boxer.fallFrame = 0;
        boxer.fallSeen = gameClock.frame;
    }
    const bool ropes = hasRopesBehind(boxer);
    if (boxer.fallPose == head_ko && boxer.fallFrame <= onHisFeet && ropes)
        boxer.fallPose = sBoxerRopes;
    const double last = boxer.fallPose->frames - 1.0;
    const double left = boxer.state == BoxerState::falling ? boxer.knockoutTimer : 0;
    double due = left > dropFrames ? onHisFeet * (boxer.knockoutTimerInit - left) /
                                         (boxer.knockoutTimerInit - dropFrames)
                                   : last - (last - onHisFeet) * left / dropFrames;
    if (boxer.state == BoxerState::falling)
        due = std::max(due, std::min<double>(boxer.knockdownHitCount, onHisFeet));
    if (boxer.fallPose == sBoxerRopes && !ropes) due = std::max(due, onHisFeet + 1);

    const int passed = gameClock.frame - boxer.fallSeen;
    boxer.fallSeen = gameClock.frame;
    boxer.fallFrame = std::clamp(due, boxer.fallFrame, boxer.fallFrame + fastest * passed);
}

static ShownPose shownFall(pBoxer& boxer) {
    fallFurther(boxer);
    const bool lies = num::ge(boxer.fallFrame, boxer.fallPose->frames - 1);
    if (boxer.state == BoxerState::falling || !lies) return {boxer.fallPose, boxer.fallFrame};
    return {boxer.fallPose == head_ko ? back_floor : belly_floor, boxer.frame};
}

// ---- How he fares ----

// Swept aside, his arm flies for a moment; then he sways.
static ShownPose shownOpen(const pBoxer& boxer) {
    constexpr int flies = 4, sways = 8, perArm = 3, perHeight = 6;
    const int since = gameClock.frame - boxer.opponent->parriedAt;
    const int arm = isLeft(boxer.attackType) ? 0 : perArm, low = boxer.ducking ? perHeight : 0;
    return {sBoxerParried, double(arm + low + (since < flies ? 0 : 1 + since / sways % 2))};
}

// The hand that has parried stays out for a moment, if he does nothing else.
static bool sweepsAside(const pBoxer& boxer) {
    return gameClock.frame - boxer.parriedAt < 14 && boxer.state == BoxerState::free;
}

static ShownPose shownParry(const pBoxer& boxer) {
    constexpr int sweeps = 7;
    const bool out = gameClock.frame - boxer.parriedAt >= sweeps;
    return {sBoxerParries, double((boxer.ducking ? 2 : 0) + out)};
}

static ShownPose shownFree(const pBoxer& boxer, Sprite pose) {
    constexpr double breathless = 8;
    const bool stands = pose == sBoxerIdle || pose == sBoxerCloseIdle;
    if (boxer.isVulnerable && (stands || pose == sBoxerMove)) {
        const Sprite reels = stands ? sBoxerRocked : sBoxerRockedMove;
        return {reels, loopFrame(reels)};
    }
    if (stands && num::lt(boxer.stamina, breathless)) return {sBoxerSpent, loopFrame(sBoxerSpent)};
    return {pose, ruleFrame(boxer, pose)};
}

ShownPose shownPose(pBoxer& boxer) {
    const Sprite settled = settledPose(boxer);
    if (!boxer.isDown()) boxer.fallPose = nullptr;
    if (showsImpact(boxer)) return {boxer.impactPose, double(boxer.impactFrame)};
    if (sweepsAside(boxer)) return shownParry(boxer);
    switch (boxer.state) {
        case BoxerState::falling:
        case BoxerState::down: return shownFall(boxer);
        case BoxerState::stunned: return shownOpen(boxer);
        case BoxerState::gassed: return {sBoxerSpent, loopFrame(sBoxerSpent)};
        case BoxerState::free: return shownFree(boxer, settled);
        default: return {settled, ruleFrame(boxer, settled)};
    }
}
