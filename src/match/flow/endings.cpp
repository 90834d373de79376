// The bout is over: the result, the highlights, good night, the figures, and out of the hall.

#include "data/career/record.h"
#include "data/ring.h"
#include "data/room_names.h"
#include "engine/screen.h"
#include "engine/world.h"
#include "fight/boxer.h"
#include "match/broadcast/commentary.h"
#include "match/broadcast/sequences.h"
#include "match/flow/flow.h"
#include "match/flow/results.h"
#include "match/officials/scorecard.h"
#include "match/tapes/reel.h"
#include "shell/flash.h"
#include "shell/session.h"
#include "shell/sfx.h"
#include "shell/transition.h"

// Runs the outro, one step a frame. True on the Start that ends its last step.
static bool lastStart(oControl& control) {
    switch (control.outroState) {
        case OutroState::result:
            // Start hushes the commentary and asks for the reel. As long as a reel starts, the
            // state stays here and the next Start after it asks again; the titles follow when
            // there is none to start.
            if (!control.startPressed() || TapeReelPlaying()) return false;
            hushCommentary();
            if (!TapeReelStart()) control.outroState = OutroState::titles;
            return false;
        case OutroState::titles:
            // The sequence is created once. From the next frame on the timer runs, and Start
            // counts only when it has run out.
            if (!control.outroStarted) {
                control.outro = playSequence(control.outroVid, view.x + 128, view.y + 92, 0.6);
                control.outroStarted = true;
            } else if (--control.outroTimer <= 0 && control.startPressed()) {
                OutroKill();
            }
            return false;
        case OutroState::statistics: break;
    }
    // A Start during a running transition is ignored, so the callers do not book the result or
    // leave a second time.
    return control.startPressed() && !exists<oTransition>();
}

static void leave(oControl& control) {
    flash.vignette = false;
    Transition(roomAfterBout(control));
}

void afterKnockout(oControl& control, int loser) {
    Crowd(0.1, 0.1);
    // This runs every frame, so the flag lets the comment come only once.
    if (!control.endComment) {
        control.endComment = true;
        if (control.outroState == OutroState::result) cue(Cue::knockout);
    }
    if (!lastStart(control)) return;
    // Only the knockout tally is raised here. The result was booked when the bout ended, in
    // streetKnockout or countOut.
    if (session.careerMode && loser == 1) ++record.knockouts;
    leave(control);
}

void afterStoppage(oControl& control, int loser) {
    --control.exitTimer;
    control.terms = Terms::stoppage;
    Crowd(0.1, 0.1);
    control.winner = 1 - loser;
    // Until the timer has run out, only the terms and the winner are set; the boxers keep moving
    // and Start is not read.
    if (control.exitTimer > 0) return;
    for (int side : {0, 1}) {
        pBoxer& boxer = control.boxerOf(side);
        BoxerToCutsceneUnlessDown(boxer);
        boxer.hspd = boxer.vspd = 0;
    }
    if (!lastStart(control)) return;
    control.exitTimer = control.exitTimerInit;
    if (session.careerMode) lastBout.itWasStopped = true;
    // Unlike a knockout, a stoppage is booked only here, on the Start that leaves the hall.
    bookResult(loser == 0 ? BoutResult::loss : BoutResult::win, control.terms);
    leave(control);
}

void decision(oControl& control) {
    Crowd(0.1, 0.1);
    for (int side : {0, 1}) walkTo(control.boxerOf(side), ring::startX[side]);
    const oRoundPoints& card = *control.scoreSystem;
    const int lead = card.myTotal - card.opponentTotal;
    // Totals of 96 and 94 give a lead of 2 and winner 0; equal totals give 2, which stands for a
    // draw.
    control.winner = lead > 0 ? 0 : lead < 0 ? 1 : 2;
    if (!control.endComment) {
        control.endComment = true;
        cue(lead ? Cue::decision : Cue::draw);
    }
    if (!lastStart(control)) return;
    control.terms = Terms::decision;
    if (session.careerMode) lastBout.decision = true;
    // The order must match the numbers of control.winner, which is the index: side 0, side 1,
    // draw.
    constexpr BoutResult results[] = {BoutResult::win, BoutResult::loss, BoutResult::draw};
    bookResult(results[control.winner], control.terms);
    leave(control);
}
