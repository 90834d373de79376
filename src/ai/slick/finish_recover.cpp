/*
 * Runs two modes that take charge of a whole step: going for the finish, and getting through a bad
 * spell. Both drop the current intent, try the hands first, and turn to the feet when nothing
 * went; the result then says whether the walk was taken.
 */
#include "ai/slick/finish_recover.h"

#include "ai/family.h"
#include "ai/punching/chase.h"
#include "ai/punching/combo_pick.h"
#include "ai/punching/openings.h"
#include "ai/punching/punch_words.h"
#include "ai/ring/dashes.h"
#include "ai/ring/footwork.h"
#include "ai/ring/ropes.h"
#include "ai/ring/walk.h"
#include "ai/words.h"

static bool goesForTheFinish(Mind& ai) {
    const bool rocked = isRocked(ai.you);
    // The breath test depends on your state: a rocked opponent is judged by a rule of its own.
    const bool hasBreath = rocked ? !PugilistRockBreath(ai) : hasBreathToPunch(ai);
    if (!hasBreath || !handsAreFree(ai)) return false;
    const Combo finish =
        rocked ? PugilistLevelCombo(ai, PugilistSlickStyle(ai)) : PugilistPickFinish(ai);
    if (!ai.aligned) return false;
    if (canReachYou(ai)) return comboTaken(ai, finish);
    // Out of reach he punches only behind a dash, from a fitting distance. Otherwise the mode
    // falls back to walking.
    return isADashAway(ai) && PugilistDashIn(ai, finish);
}

bool PugilistFinishMode(Mind& ai) {
    PugilistState& pug = ai.pug;
    pug.mode = PugilistMode::finish;
    pug.intent = Intent::none;
    dropHolds(ai);
    pug.edgePull = 0;
    pug.keepOffJudge = pug.setTrap = false;
    if (goesForTheFinish(ai)) return true;
    PugilistMove(ai);
    return walkTaken(ai);
}

static bool holdsOn(Mind& ai) {
    // The clinch itself stands last, so it is tried only in reach and without a warning.
    return inClinchReach(ai, 6) && !isWarnedForHolding(ai) && PugilistClinch(ai);
}

static bool keepsYouOff(Mind& ai) {
    return within(ai, ai.plan.punchRange) && ai.aligned && youPressOver(ai, 0.3) &&
           since(ai, ai.pug.lastAttackClock) > 40 && comboTaken(ai, {{jab}});
}

bool PugilistRecoverMode(Mind& ai) {
    ai.pug.mode = PugilistMode::recover;
    ai.pug.intent = Intent::none;
    ai.pug.footTimer = 0;
    if (handsAreFree(ai) && (holdsOn(ai) || keepsYouOff(ai))) return true;
    PugilistMove(ai);
    return walkTaken(ai);
}

int PugilistSkCuts(Mind& ai) { return PugilistDrovik(ai) ? 1 : 2; }

bool PugilistSkDropRoll(Mind& ai) {
    PugilistState& pug = ai.pug;
    if (!PugilistDrovik(ai)) return true;
    // The roll is tied to your attackID, so repeated questions about one punch get one answer.
    // Rolling afresh each time would push the odds toward yes.
    if (pug.cnDropID != ai.you.attackID) {
        pug.cnDropID = ai.you.attackID;
        pug.cnDropYes = roll(0.5);
    }
    return pug.cnDropYes;
}
