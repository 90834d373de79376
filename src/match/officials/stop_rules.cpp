/*
 * Judges from the fight's figures whether a referee stops a flurry or sends for the doctor, steers
 * him to his place and times his count. The two judgements only read the boxers and the limits
 * held in pRef, and both look at the worst part of the face. The other two functions change the
 * referee in small steps: a call adjusts his speed, or compares the current frame with the last
 * one seen, so they have to be called repeatedly.
 */
#include "match/officials/stop_rules.h"

#include <algorithm>
#include <cmath>

#include "data/ring.h"
#include "engine/num.h"
#include "engine/world.h"
#include "fight/boxer.h"
#include "fight/ring/ring_props.h"
#include "match/control.h"
#include "match/officials/referee.h"

// ---- Has he seen enough? ----

static double worstPart(const pBoxer& boxer) {
    const FacialDamage& face = boxer.facialDamage;
    return std::max({face.nose, face.lips, face.leftEye, face.rightEye});
}

// Each part counts only up to damageThresh, so one ruined part gives at most 25. With a limit of
// 50, parts of 80, 20, 10 and 0 give 80 of 200, which is 40.
double FacialDamagePercent(const pBoxer& boxer) {
    const FacialDamage& face = boxer.facialDamage;
    const double limit = boxer.damageThresh;
    double sum = 0;
    for (const double part : {face.nose, face.lips, face.leftEye, face.rightEye})
        sum += num::clamp(part, 0, limit);
    return sum / (4 * limit) * 100;
}

bool RefWillStopFlurry(const pRef& referee, const pBoxer& attacker, const pBoxer& victim) {
    if (referee.stopAnyoneFlurry > 0 && attacker.flurryCount >= referee.stopAnyoneFlurry)
        return true;

    const int knockdowns =
        referee.knockdownsWholeFight ? attacker.fightKnockdownsScored : attacker.numberOfOpponentKO;
    // The order matters: stopEitherOf holds indices into met and required, 0 for knockdowns, 1 for
    // stamina and 2 for wear.
    const bool met[] = {
        knockdowns >= referee.stopKnockdowns,
        victim.isVulnerable || num::lt(victim.maxStamina, referee.stopWornStamina),
        num::ge(worstPart(victim), victim.damageThresh / 2),
    };
    bool required[] = {referee.careAboutKnockdowns, referee.careAboutStamina,
                       referee.careAboutGeneralWear};
    // One of the pair is enough, so both leave the required list; the third condition still counts
    // if he cares about it.
    if (const auto [one, other] = referee.stopEitherOf; one != -1) {
        if (!met[one] && !met[other]) return false;
        required[one] = required[other] = false;
    }
    for (int i = 0; i < 3; ++i) {
        if (required[i] && !met[i]) return false;
    }
    return true;
}

bool DoctorWillLook(const pRef& referee, const pBoxer& boxer) {
    // A single part can't bring the percentage past 25, so one very bad part needs a limit of its
    // own.
    return (referee.doctorAnyCut && boxer.cutOpen) || num::ge(FacialDamagePercent(boxer), 40) ||
           num::ge(worstPart(boxer), 1.5 * boxer.damageThresh);
}

// ---- His place ----

void RefSetNavPoints(pRef& referee, const pBoxer& one, const pBoxer& two) {
    const Ref<oCentre> centre = first<oCentre>();
    const double cx = centre ? centre->x : ring::centreX, cy = centre ? centre->y : ring::centreY;
    const Ref<oCameraFollowIcon> between = first<oCameraFollowIcon>();
    const auto nearCentre = [&](const pBoxer& boxer) {
        return num::le(std::abs(boxer.x - cx), 64);
    };

    double x = between ? between->x : cx;
    if (num::lt(one.x, cx) && num::lt(two.x, cx))
        x = two.x + 40;
    else if (num::gt(one.x, cx) && num::gt(two.x, cx))
        x = one.x - 40;
    else if (nearCentre(one) && nearCentre(two))
        x = num::le(referee.x, cx) ? one.x - 40 : two.x + 40;

    const double half = cy + 16;  // behind it is the back of the ring
    const bool oneBehind = num::lt(one.y, half), twoBehind = num::lt(two.y, half);
    const bool oneInFront = num::gt(one.y, half), twoInFront = num::gt(two.y, half);
    double y = cy - 4;
    // With a boxer on each side of the line, he takes the height of the one farther from him in x.
    if (oneBehind && twoBehind)
        y = cy + 32;
    else if ((oneBehind && twoInFront) || (oneInFront && twoBehind))
        y = num::gt(std::abs(one.x - referee.x), std::abs(two.x - referee.x)) ? one.y : two.y;

    const double dx = x - referee.x, dy = y - referee.y, distance = std::hypot(dx, dy);
    // The limit of 10 also keeps the divisions by distance away from zero.
    if (num::gt(distance, 10)) {
        // He steps up or down only beside the two, never through them.
        const bool beside = num::lt(referee.x, std::min(one.x, two.x)) ||
                            num::gt(referee.x, std::max(one.x, two.x));
        referee.hspd += 0.02 * dx / distance;
        referee.vspd = beside ? dy / distance : 0;
        referee.sprite = referee.spriteMove;
    } else {
        referee.hspd = num::lerp(referee.hspd, 0, 0.2);
        referee.vspd = num::lerp(referee.vspd, 0, 0.2);
        referee.sprite = referee.spriteIdle;
    }
}

// ---- The count ----

void RefCountTick(pRef& referee) {
    constexpr int armDown = 6;  // the frame of the call
    if (referee.sprite != referee.spriteCount) {
        referee.refLastFrame = -1;
        return;
    }
    const int frame = int(referee.frame);
    if (frame < referee.refLastFrame) referee.refLastFrame = -1;
    // A call needs a frame below 6 seen earlier in the same swing. Frames 4, 5, 6, 7 call once, at
    // 6; at 7 the last frame is no longer below 6.
    const bool wasUp = referee.refLastFrame >= 0 && referee.refLastFrame < armDown;
    if (frame >= armDown && wasUp && referee.refCount < referee.refCountMax) referee.callCount();
    referee.refLastFrame = frame;
}
