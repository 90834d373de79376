#include "fight/art/shown_pose.h"

#include <algorithm>
#include <cmath>

#include "data/boxer_art.h"
#include "data/pictures/poses.h"
#include "engine/clock.h"
#include "engine/num.h"
#include "fight/art/animation.h"
#include "fight/art/impact.h"
#include "fight/boxer.h"

static double loopOf(Sprite picture, int frames) {
    return int(gameClock.frame * picture->rate / 60) % frames;
}

double loopFrame(Sprite picture) { return loopOf(picture, picture->frames); }

static bool stands(Sprite pose) { return pose == sBoxerIdle || pose == sBoxerCloseIdle; }

// ---- As the rules have it ----

// A computer boxer who stands or walks may change his mind with every frame: a pose of his that
// doesn't last isn't shown, but his guard is up at once. A player sees at once what he does.
static Sprite settledPose(pBoxer& boxer) {
    constexpr int settles = 3;
    const int now = gameClock.frame;
    const bool atOnce = boxer.controller != Controller::computer ||
                        boxer.state != BoxerState::free || boxer.sprite == boxer.spriteBlock;
    if (atOnce || !boxer.settledPose || boxer.sprite == boxer.settledPose) {
        boxer.settledPose = boxer.sprite;
        boxer.poseWaitsSince = now;
    } else if (now - boxer.poseWaitsSince >= settles) {
        boxer.settledPose = boxer.sprite;
    }
    return boxer.settledPose;
}

// A punch lands when the picture of its contact is the nearest one, so that one shows.
static double ruleFrame(const pBoxer& boxer, Sprite pose) {
    if (boxerArt(pose).lands < 0) return boxer.frame;
    return std::min(num::round(boxer.frame), pose->frames - 1.0);
}

// ---- On his feet ----

// His stride is as long as his way, so that a foot which stands stays where it is. Halted in the
// middle of it, he still sets down the foot that he has lifted.
static void strideOn(pBoxer& boxer) {
    constexpr double whole = 17, slowest = 0.5;
    const int passed = gameClock.frame - boxer.strodeAt;
    if (passed == 0) return;
    boxer.strodeAt = gameClock.frame;
    const double ahead = (boxer.x - boxer.strideX) * boxer.facing,
                 aside = std::abs(boxer.y - boxer.strideY);
    boxer.strideX = boxer.x, boxer.strideY = boxer.y;
    if (passed > 1) {
        boxer.stride = 0;
        return;
    }
    const double way = std::abs(ahead) < aside ? aside : ahead;
    if (boxer.stride > 0 && std::abs(way) < slowest) {
        boxer.stride += way < 0 ? -slowest : slowest;
        if (boxer.stride < 0 || boxer.stride >= whole) boxer.stride = 0;
    } else {
        boxer.stride = std::fmod(std::fmod(boxer.stride + way, whole) + whole, whole);
    }
}

static ShownPose shownAsRuled(pBoxer& boxer, Sprite pose) {
    if (pose != sBoxerMove) return {pose, ruleFrame(boxer, pose)};
    strideOn(boxer);
    return {sBoxerWalks, std::floor(boxer.stride / 1.7)};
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
    const int passed = std::min(gameClock.frame - boxer.fallSeen, 1);  // a pause counts for nothing
    double due = left > dropFrames ? onHisFeet * (boxer.knockoutTimerInit - left) /
                                         (boxer.knockoutTimerInit - dropFrames)
                                   : last - (last - onHisFeet) * left / dropFrames;
    if (boxer.fallFrame > onHisFeet)  // no punch holds him up in the air
        due = boxer.fallFrame + passed * (last - boxer.fallFrame) / (left + 1);
    else if (boxer.state == BoxerState::falling)
        due = std::max(due, std::min<double>(boxer.knockdownHitCount, onHisFeet));
    if (boxer.fallPose == sBoxerRopes && !ropes) due = std::max(due, onHisFeet + 1);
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

// No head thrown back is up again in the next frame. His guard is, for it counts; and who is rocked
// doesn't find back.
static bool recovers(const pBoxer& boxer) {
    constexpr int frames = 8;
    return gameClock.frame - boxer.reeledAt <= frames && !boxer.blocking && !boxer.ducking &&
           !boxer.isVulnerable;
}

static ShownPose shownRecovery(pBoxer& boxer, Sprite pose) {
    constexpr int halfWay = 4, forwards = 4, backwards = 8;
    const bool nearly = gameClock.frame - boxer.reeledAt > halfWay;
    int picture = 2 * boxer.reeledBent + nearly;
    if (pose == sBoxerMove) {
        const bool back = num::sign(boxer.hspd) == -boxer.facing;
        picture += back ? backwards : forwards;
        strideOn(boxer);
    }
    return {sBoxerRecovers, double(picture)};
}

// He sinks there and comes up again: no punch ends bent over his knees.
static ShownPose shownSpent(pBoxer& boxer) {
    constexpr int heaving = 4, perPicture = 5;
    if (gameClock.frame - boxer.spentAt > 1) boxer.spentSince = gameClock.frame;
    boxer.spentAt = gameClock.frame;
    const int sinks = (gameClock.frame - boxer.spentSince) / perPicture;
    return {sBoxerSpent, double(sinks < 2 ? heaving + sinks : loopOf(sBoxerSpent, heaving))};
}

// Rocked, he is known by his outline, whatever he does: his knees give, and he reels over them.
static ShownPose shownRocked(pBoxer& boxer, Sprite pose) {
    constexpr int standing = 8, ducked = 4;
    if (pose == sBoxerBlock) return {sBoxerRockedBlock, loopOf(sBoxerRockedBlock, standing)};
    if (pose == sKneelingIdle)
        return {sBoxerRockedBlock, standing + loopOf(sBoxerRockedBlock, ducked)};
    if (pose == sKneelingBlockIdle)
        return {sBoxerRockedBlock, standing + ducked + loopOf(sBoxerRockedBlock, ducked)};
    if (stands(pose) || pose == sBoxerPlantIdle) return {sBoxerRocked, loopFrame(sBoxerRocked)};
    if (pose == sBoxerMove) return {sBoxerRockedMove, loopFrame(sBoxerRockedMove)};
    const double reels = 4 * (std::abs(gameClock.frame / 8 % 6 - 3) - 1.5);
    return {pose, ruleFrame(boxer, pose), 0, reels};
}

// Rocked, he falls into his punch, and hangs over his knees as soon as it is thrown.
constexpr double fallsForwards = -10;
static ShownPose shownRockedPunch(const pBoxer& boxer, Sprite pose) {
    const int lands = boxerArt(pose).lands;
    if (lands >= 0 && boxer.frame > lands + 1) return {sBoxerRocked, loopFrame(sBoxerRocked)};
    return {pose, ruleFrame(boxer, pose), 0, fallsForwards};
}

// An overhand that misses: he takes his head back, or the glove would seem to have grazed it.
static bool leansAway(const pBoxer& boxer) {
    constexpr int near = 60, hitBefore = 30;
    const Ref<pBoxer> other = boxer.opponent;
    return other && other->state == BoxerState::overhand &&
           num::round(other->frame) >= boxerArt(sBoxerOverhand).lands &&
           std::abs(other->x - boxer.x) < near && gameClock.frame - boxer.reeledAt > hitBefore;
}

static ShownPose shownFree(pBoxer& boxer, Sprite pose) {
    constexpr double breathless = 8;
    if (boxer.isVulnerable) return shownRocked(boxer, pose);
    if (!stands(pose)) return shownAsRuled(boxer, pose);
    // Once bent he stays so until half his breath is back, or he does something else.
    const int bentBefore = gameClock.frame - boxer.spentAt;
    if (num::lt(boxer.stamina, bentBefore <= 1 ? boxer.maxStamina / 2 : breathless))
        return shownSpent(boxer);
    constexpr int bent = 2, perPicture = 4;
    if (bentBefore <= 2 * perPicture)
        return {sBoxerRecovers, double(bent + (bentBefore > perPicture))};
    if (leansAway(boxer)) {
        const double since = boxer.opponent->frame - boxerArt(sBoxerOverhand).lands;
        return {sBoxerDodge, since < 0 ? 0 : std::min(since + 1, 5.0)};
    }
    return {pose, ruleFrame(boxer, pose)};
}

// ---- What he does, told more plainly ----

// In some poses of the rules all men have much the same hair, and no beard. Here he keeps his own.
static Sprite asHimself(Sprite pose) {
    return pose == sBoxerHurtSmall       ? sBoxerReels
           : pose == sBoxerHurtSmallBody ? sBoxerDoublesUp
           : pose == sBoxerWipe          ? sBoxerWipesBlood
                                         : pose;
}

// The fist that is stopped by a guard still drives it back, and its owner follows it.
static ShownPose shownImpact(const pBoxer& boxer) {
    constexpr int drivenBack = 5, lowOnes = 12;
    const int picture = boxer.impactFrame;
    if (givesWay(boxer))
        return {
            sBoxerPressed,
            double(picture + (boxer.impactPose == sBoxerCovered ? 0 : lowOnes)),
        };
    if (!showsAimedPunch(boxer)) return {boxer.impactPose, double(picture)};
    const bool follows = boxer.opponent && givesWay(*boxer.opponent);
    return {boxer.impactPose, double(picture), follows ? drivenBack : 0,
            boxer.isVulnerable ? fallsForwards : 0};
}

// The rules have him dash there as he dashes in. He slows down all the way, and each picture has
// its share of it.
static ShownPose shownSideStep(const pBoxer& boxer) {
    constexpr double slowerThan[] = {1.1, 0.75, 0.5, 0.33, 0.2};
    constexpr int towardsUs = 0, away = 6;
    int picture = boxer.vspd < 0 ? away : towardsUs;
    for (const double speed : slowerThan) picture += std::abs(boxer.vspd) < speed;
    return {sBoxerSideSteps, double(picture)};
}

// The longest wait of all punches: the other one sees it coming, and when.
static ShownPose shownOverhand(const pBoxer& boxer, Sprite pose) {
    constexpr int further = 4, trembles = 8, flies = 3;
    const int waited = boxer.overhandTimerInit - boxer.overhandTimer;
    if (boxer.overhandTimer <= 0 || boxer.frame >= 1) return {pose, ruleFrame(boxer, pose)};
    if (boxer.overhandTimer <= flies) return {sBoxerWindsUp, 4};
    return {sBoxerWindsUp, double(waited < further    ? 0
                                  : waited < trembles ? 1
                                                      : 2 + waited / 2 % 2)};
}

ShownPose shownPose(pBoxer& boxer) {
    const Sprite settled = asHimself(settledPose(boxer));
    if (!boxer.isDown()) boxer.fallPose = nullptr;
    if (boxer.state == BoxerState::hurt || boxer.state == BoxerState::stumble ||
        boxer.state == BoxerState::stunned) {
        boxer.reeledAt = gameClock.frame;
        boxer.reeledBent = boxer.sprite == sBoxerHurtSmallBody;
    }
    if (showsImpact(boxer)) return shownImpact(boxer);
    if (sweepsAside(boxer)) return shownParry(boxer);
    switch (boxer.state) {
        case BoxerState::falling:
        case BoxerState::down: return shownFall(boxer);
        case BoxerState::stunned: return shownOpen(boxer);
        case BoxerState::gassed: return shownSpent(boxer);
        case BoxerState::sideStep: return shownSideStep(boxer);
        case BoxerState::overhand: return shownOverhand(boxer, settled);
        case BoxerState::punch:
            if (boxer.isVulnerable) return shownRockedPunch(boxer, settled);
            return shownAsRuled(boxer, settled);
        case BoxerState::inactive:  // the bell heals nobody
            if (boxer.isVulnerable && (stands(settled) || settled == sBoxerMove))
                return shownRocked(boxer, settled);
            return shownAsRuled(boxer, settled);
        case BoxerState::free:
            return recovers(boxer) ? shownRecovery(boxer, settled) : shownFree(boxer, settled);
        default: return shownAsRuled(boxer, settled);
    }
}
