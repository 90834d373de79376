// The round's card, the walk to the marks, and the bell.

#include <cmath>

#include "activities/sparring_gate.h"
#include "ai/hooks.h"
#include "data/bout.h"
#include "data/career/booking.h"
#include "data/career/people.h"
#include "data/career/record.h"
#include "data/career/story.h"
#include "data/cast.h"
#include "data/halls.h"
#include "data/ring.h"
#include "data/sounds/ring.h"
#include "engine/num.h"
#include "engine/random.h"
#include "engine/world.h"
#include "fight/boxer.h"
#include "match/broadcast/commentary.h"
#include "match/flow/flow.h"
#include "match/flow/sparring.h"
#include "match/hall/fanman.h"
#include "match/officials/referee.h"
#include "shell/session.h"
#include "shell/settings.h"
#include "shell/sfx.h"

// The control tutorial has no referee, so callers needn't ask. The frame goes back to 0 so that
// the new state starts from its beginning.
void refereeTo(oControl& control, int refState) {
    if (!control.ref) return;
    control.ref->state = refState;
    control.ref->frame = 0;
}

// Sets only the speed, so it has to be called again until it returns true. Within 2 units he
// counts as there and stops: for a mark at 300 he still walks at 297 and stands at 298. Without
// that slack he could step to and fro across the mark.
bool walkTo(pBoxer& boxer, double x) {
    const bool there = num::le(std::abs(x - boxer.x), 2);
    boxer.hspd = there ? 0 : boxer.walkSpd * num::sign(x - boxer.x);
    return there;
}

void roundCard(oControl& control) {
    const bool spar = SparActive();
    if (!spar) {
        // True only on the card's first frame, so the round is called once. Rounds count from 1,
        // the calls from 0.
        if (control.showRoundNumberTimer == control.showRoundNumberTimerInit)
            sound::play(roundCalls[control.currentRound - 1], {.gain = settings.SFXGain});
        Crowd(0.1, 0.1);
        if (--control.showRoundNumberTimer > 0) return;
    }
    // Winding the timer back is also what lets the next round be called. A spar comes here on its
    // first frame, without card or call.
    control.showRoundNumberTimer = control.showRoundNumberTimerInit;
    control.state = MatchState::toMarks;
    refereeTo(control, RefState::breaking);
    control.p1->state = control.p2->state = BoxerState::inactive;
}

// ---- The man on the parachute: once in a career, early in a professional's bout ----

static void maybeSendFanman(oControl& control) {
    // A reference, so that `activated` is set in the story itself and he can't be sent a second
    // time.
    CutsceneFlags& news = story.cutsceneParachuteGuyNews;
    const bool professional = record.professionalStatus == ProfessionalStatus::professional &&
                              booking.nextGame == BoutKind::professional;
    if (!session.careerMode || !professional || control.currentRound >= 4 || news.completed ||
        news.activated || !currentHall().roofless)
        return;
    create<oFanman>(632, -32, "Instances");
    news.activated = true;
}

// ---- The bell ----

static double staminaTax(BoxingStyle style, int round) {
    struct Tax {
        double factor, early, middle, tenth;
    };
    constexpr Tax taxes[] = {{0.2, 1, 2, 3}, {0.4, 1, 2, 4}, {0.5, 1, 2, 4}};  // by style
    // Only rounds 4 to 10 cost anything. For the first style round 5 takes 1 + 5 * 0.2 = 2; for
    // the second, round 10 takes 4 + 10 * 0.4 = 8.
    if (round < 4 || round > 10) return 0;
    const Tax& tax = taxes[int(style)];
    return (round < 6 ? tax.early : round < 10 ? tax.middle : tax.tenth) + round * tax.factor;
}

static void startRound(oControl& control) {
    if (control.currentRound > 1) cueIfSilent(Cue::roundStarts);
    for (int side : {0, 1}) {
        pBoxer& boxer = control.boxerOf(side);
        // This lowers the ceiling, not the stamina of the moment, so the tax adds up from round to
        // round. It must be taken once a round; leaving the walking state below sees to that.
        boxer.maxStamina -=
            staminaTax(boxer.fighter->boxingStyle, control.currentRound) * PugilistTaxShare(boxer);
        boxer.state = BoxerState::free;
    }
    control.state = MatchState::fighting;
    FightBell(control.bellSound);
    control.roundClock.set(second);
    control.roundOver = false;
    // The whole round is counted in seconds, with the minutes left at 0.
    control.countdown_seconds = bout.roundTime;
    control.countdown_minutes = 0;
    refereeTo(control, RefState::signal);
}

void walkToMarks(oControl& control) {
    // Both walks are called before either is tested. Joined in one condition, the second man would
    // wait until the first had arrived. The spar's countdown comes last, so that it starts with
    // both at their marks.
    const bool one = walkTo(*control.p1, ring::cornerX[0]);
    const bool two = walkTo(*control.p2, ring::cornerX[1]);
    if (!one || !two || !SparRoundCountdown(control)) return;
    // A draw of 1 puts the bell off by a frame, whether or not the man on the parachute may come.
    // Not in a spar: its three seconds would begin again.
    const bool rival = people.fighterOpponent->nameID == cast.vadaze->nameID;
    // The draw stands first, so a number is taken from `chance` even for the rival or a spar.
    // Changing the order would shift the draws that follow.
    if (chance.upTo(60) == 1 && !rival && !SparActive()) return maybeSendFanman(control);
    startRound(control);
}
