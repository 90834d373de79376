/*
 * Moves the blood over player one's eyes and the bleeding on both faces on by a frame. While his
 * cut is open, bleedOverEyes thickens the blood, hands his wipe key to WipeBlood or
 * WipeBloodCutscene, and counts how long a prompt to wipe has been due. Both wipes take blood away
 * through the same step but start different animations. bleedFaces follows the cut and the damage
 * to each part.
 */
#include "match/flow/eye_blood.h"

#include <algorithm>
#include <cmath>

#include "engine/num.h"
#include "fight/boxer.h"
#include "match/control.h"
#include "shell/session.h"
#include "shell/settings.h"

static bool playerOneAgainstComputer(const oControl& control) {
    return session.careerMode || (control.p1->controller == Controller::playerOne &&
                                  control.p2->controller == Controller::computer);
}

static void wipe(oControl& control) {
    control.bloodFrame = std::max(0, control.bloodFrame - 1);
    // This may fall below zero; bleedOverEyes clamps it later in the same frame.
    control.bloodAlpha -= 0.65;
    control.p1->wipeTimer = control.p1->wipeTimerInit;
}

void WipeBlood(oControl& control) {
    pBoxer& boxer = *control.p1;
    // The wipe itself ends the free state, so a key held down cannot wipe again until he is free.
    if (control.state != MatchState::fighting || boxer.state != BoxerState::free) return;
    wipe(control);
    boxer.state = BoxerState::wipeBlood;
    boxer.hspd = boxer.vspd = boxer.frame = 0;
}

void WipeBloodCutscene(oControl& control) {
    wipe(control);
    pBoxer& boxer = *control.p1;
    const double moved = std::hypot(boxer.hspd, boxer.vspd);
    // The blood is already reduced by now; only the animation needs him to stand nearly still and
    // to have finished the last one.
    if (boxer.state != BoxerState::inactive || num::gt(moved, 0.2) || boxer.cutsceneWipeTimer > 0)
        return;
    boxer.cutsceneWipeTimer = boxer.wipeTimerInit;
    boxer.frame = 0;
}

void bleedOverEyes(oControl& control) {
    if (!playerOneAgainstComputer(control)) return;
    const bool fighting = control.state == MatchState::fighting;
    const bool otherDown = control.p2->state == BoxerState::down;
    if (control.p1->cutOpen) {
        if (control.keys[0].keyWipeBlood) {
            if (fighting)
                WipeBlood(control);
            else if (otherDown)
                WipeBloodCutscene(control);
        }
        // The blood closes in on 2 ever more slowly: from zero, the first frame adds 0.005.
        control.bloodAlpha = num::lerp(control.bloodAlpha, 2, 0.0025);
        if (--control.bframeTimer <= 0) {
            control.bloodFrame = std::min(3, control.bloodFrame + 1);
            control.bframeTimer = control.bframeTimerInit;
        }
    } else {
        control.bloodFrame = 0;
        control.bloodAlpha = 0;
    }
    control.bloodAlpha = num::clamp(control.bloodAlpha, 0, 2);
    // Without a wipe, 5/3 is reached about 716 frames after the alpha starts from zero.
    const bool due = settings.blood && control.p1->cutOpen &&
                     num::ge(control.bloodAlpha, 5.0 / 3) && (fighting || otherDown);
    control.wipePromptTimer = due ? control.wipePromptTimer + 1 : 0;
}

void bleedFaces(oControl& control) {
    for (int side : {0, 1}) {
        const pBoxer& boxer = control.boxerOf(side);
        // A closed cut clears the frame; under an open one, a part that does not bleed keeps the
        // frame it has.
        const auto run = [&](double& frame, bool bleeds) {
            if (!boxer.cutOpen)
                frame = 0;
            else if (bleeds)
                frame = std::min(3.0, frame + control.bleedSpeed);
        };
        const auto open = [&](double damage) {
            // Without the first test, a threshold of zero would make an unhurt part bleed.
            return boxer.damageThresh > 0 && num::ge(damage, boxer.damageThresh);
        };
        run(control.bleedingFrame[side], true);
        run(control.bleedingFrameLE[side], open(boxer.facialDamage.leftEye));
        run(control.bleedingFrameRE[side], open(boxer.facialDamage.rightEye));
        run(control.bleedingFrameLips[side], open(boxer.facialDamage.lips));
    }
}
