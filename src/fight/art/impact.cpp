#include "fight/art/impact.h"

#include <algorithm>
#include <cmath>

#include "data/boxer_art.h"
#include "data/pictures/boxer.h"
#include "data/pictures/poses.h"
#include "engine/clock.h"
#include "engine/num.h"
#include "engine/world.h"
#include "fight/art/animation.h"
#include "fight/boxer.h"
#include "match/tapes/tape_draw_gate.h"
#include "shell/session.h"

using Spot = BoxerArt::Spot;

void stepInFront(pBoxer& boxer, pBoxer& other) {
    boxer.depth = 700;
    other.depth = 701;
}

// An uppercut from its contact on, if it takes the glove past the other man's chin.
static bool risesPastChin(const pBoxer& boxer, const pBoxer& other) {
    constexpr double chin = 44, followThrough = 5;
    if (boxer.state != BoxerState::punch || boxer.attackType < leftUppercut) return false;
    const BoxerArt& punch = boxerArt(boxer.sprite);
    // He moves on before he is drawn.
    const double picture = num::round(boxer.frame + boxer.frameSpeed * boxer.sprite->rate / 60);
    if (picture < punch.lands) return false;
    const double glove = boxer.y - (punch.ylands + followThrough) * (1 + boxer.fighter->height);
    return glove < other.y - chin * (1 + other.fighter->height);
}

// A glove that has arrived lies on the other man. An uppercut that hasn't passes behind his head,
// which it would hide.
static int claimToFront(const pBoxer& boxer, const pBoxer& other) {
    return showsAimedPunch(boxer) ? 1 : risesPastChin(boxer, other) ? -1 : 0;
}

// Who drops lies at the other one's feet, not under them.
static bool drops(const pBoxer& boxer) {
    constexpr int fromHisFeet = 15;
    return boxer.state == BoxerState::down ||
           (boxer.state == BoxerState::falling && boxer.knockoutTimer < fromHisFeet);
}

bool belongsInFront(const pBoxer& boxer, const pBoxer& other) {
    if (drops(boxer) != drops(other)) return drops(boxer);
    const int his = claimToFront(boxer, other), others = claimToFront(other, boxer);
    return his != others ? his > others : showsAimedPunch(boxer) || num::gt(boxer.y, other.y);
}

static void show(pBoxer& boxer, Sprite pose, int frame, int frames) {
    boxer.impactPose = pose;
    boxer.impactFrame = frame;
    boxer.impactSince = gameClock.frame;
    boxer.impactUntil = gameClock.frame + frames;
}

// Rocked, he hangs over so far (shown_pose.cpp) that his fist comes lower.
static int droop(const pBoxer& owner) { return owner.isVulnerable ? 4 : 0; }

// Of all pairs of their pictures the one in which fist and mark are nearest. Where several would
// do, the one in which the two stretch and stoop least: the first frame of each is the easiest.
static void meetFist(pBoxer& struck, pBoxer& owner, Sprite pose, int frames) {
    const BoxerArt& punch = boxerArt(owner.sprite);
    if (punch.lands < 0) return;  // he was hit himself in this frame, and his arm is gone
    const std::vector<Spot> forehead = {{punch.xlands, punch.ylands}};
    const std::vector<Spot>& fists = punch.aims.empty() ? forehead : punch.aims;
    const std::vector<Spot>& marks = boxerArt(pose).takes;

    const auto cost = [&](Spot fist, Spot mark) {
        const double across =
            owner.x + fist.ahead * owner.facing - (struck.x + mark.ahead * struck.facing);
        const double down = owner.y - (fist.up - droop(owner)) * (1 + owner.fighter->height) -
                            (struck.y - mark.up * (1 + struck.fighter->height));
        const double strain = 0.4 * std::abs(fist.ahead - fists[0].ahead) +
                              0.2 * std::abs(fist.up - fists[0].up) +
                              0.3 * std::abs(mark.up - marks[0].up);
        return std::hypot(across, down) + strain;
    };
    std::size_t fist = 0, mark = 0;
    for (std::size_t f = 0; f < fists.size(); ++f)
        for (std::size_t m = 0; m < marks.size(); ++m)
            if (cost(fists[f], marks[m]) < cost(fists[fist], marks[mark])) fist = f, mark = m;

    show(struck, pose, int(mark), frames);
    if (punch.aims.empty()) return;
    show(owner, sBoxerAimed, punch.firstAim + int(fist), frames);
    stepInFront(owner, struck);
}

// The referee stops the bout in the same frame, and nobody would see why.
static void showHeadbutt(pBoxer& struck, pBoxer& owner) {
    constexpr int frames = 10;
    meetFist(struck, owner, sBoxerCaughtStraight, frames);
    show(owner, sHeadbuttBase, boxerArt(sHeadbuttBase).lands, frames);
}

void showCaught(pBoxer& struck, pBoxer& owner, AttackType attackType, bool toBody) {
    if (owner.state == BoxerState::headbutt) return showHeadbutt(struck, owner);
    constexpr Sprite onTheChin[] = {sBoxerCaughtStraight, sBoxerCaughtStraight,
                                    sBoxerCaughtHook,     sBoxerCaughtHook,
                                    sBoxerCaughtUppercut, sBoxerCaughtUppercut};
    const bool hook = attackType == leftHook || attackType == rightHook;
    const Sprite inTheBody = hook ? sBoxerCaughtRibs : sBoxerCaughtBody;
    meetFist(struck, owner, toBody ? inTheBody : onTheChin[attackType], 4);

    // A glove that has landed low stays there a little longer. Its follow-through would rise into
    // the face of a man who folds, or above the head of a short one.
    const bool stoops = owner.fighter->height - struck.fighter->height > 0.15;
    if (showsAimedPunch(owner) && (toBody || stoops)) owner.impactUntil += 4;
}

// For so many frames the gloves are seen to meet.
constexpr int meets = 2;

// No head snaps away from a blocked punch, so the glove stays on the guard until the arm comes
// back: the pictures of its follow-through would put it in his face.
void showCovered(pBoxer& struck, pBoxer& owner) {
    if (struck.state != BoxerState::free) return;
    constexpr double followThrough = 2, fewest = 6, most = 14;
    const double toGo = boxerArt(owner.sprite).lands + followThrough - owner.frame;
    const double perFrame = std::max(owner.frameSpeed * owner.sprite->rate / 60, 0.01);
    meetFist(struck, owner, struck.ducking ? sBoxerCoveredLow : sBoxerCovered,
             int(std::clamp(toGo / perFrame, fewest, most)));
}

// Once the gloves have met, the arm flies aside: no guard is driven back.
void showParried(pBoxer& struck, pBoxer& owner) {
    struck.parriedAt = gameClock.frame + meets;
    for (pBoxer* const one : {&struck, &owner})
        one->impactUntil = std::min(one->impactUntil, struck.parriedAt);

    const Spot fist = seenFist(owner);
    create<oParryRing>(owner.x + fist.ahead * owner.facing, owner.y - fist.up * shownHeight(owner),
                       "FrontRopes");
}

void oParryRing::onCreate() { sprite = sParryRing; }
void oParryRing::onBeginUpdate() { still = session.paused; }
void oParryRing::onUpdate() {
    if (AnimationEnd(*this)) destroy();
}
void oParryRing::onDraw() { TapeSprite(sprite, frame, x, y); }

Spot seenFist(const pBoxer& owner) {
    // Who was hit himself in this frame no longer shows the punch.
    const Sprite threw = owner.of(owner.inFighting, owner.ducking).sprite[owner.attackType];
    const BoxerArt& punch = boxerArt(boxerArt(owner.sprite).lands < 0 ? threw : owner.sprite);
    const int aim = owner.impactFrame - punch.firstAim;
    if (!showsAimedPunch(owner) || aim < 0 || aim >= int(punch.aims.size()))
        return {punch.xlands, punch.ylands};
    return {punch.aims[aim].ahead, punch.aims[aim].up - droop(owner)};
}

bool showsImpact(const pBoxer& boxer) {
    using enum BoxerState;
    if (gameClock.frame >= boxer.impactUntil) return false;
    const BoxerState state = boxer.state;
    if (boxer.impactPose == sBoxerAimed) {
        const bool windsUpAgain = boxer.frame < boxerArt(boxer.sprite).lands - 1;
        return (state == punch && !windsUpAgain) || state == overhand || state == stunned;
    }
    if (boxer.impactPose == sBoxerCovered || boxer.impactPose == sBoxerCoveredLow)
        return state == free && boxer.blocking;
    if (boxer.impactPose == sHeadbuttBase) return state == headbutt || state == inactive;
    return state == free || state == hurt || state == stumble || state == falling ||
           state == inactive;
}

bool givesWay(const pBoxer& boxer) {
    constexpr int givesWay = 7;
    const bool covered = boxer.impactPose == sBoxerCovered || boxer.impactPose == sBoxerCoveredLow;
    const int since = gameClock.frame - boxer.impactSince;
    return covered && showsImpact(boxer) && since >= meets &&
           (since < givesWay || boxer.isVulnerable);
}

bool showsAimedPunch(const pBoxer& boxer) {
    return boxer.impactPose == sBoxerAimed && showsImpact(boxer);
}

// A blow stretches or squashes him, but only when the glove has been seen on him.
double shownHeight(const pBoxer& boxer) {
    return (showsImpact(boxer) ? 1 : boxer.yscale) + boxer.fighter->height;
}
