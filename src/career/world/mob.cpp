/*
 * Takes money from the player when the mob is displeased, and judges his bouts by what it asked of
 * him. Two paths meet in `mob.mobStats.friendliness`: mobSettlesUp() moves it after a bout, and
 * mobWatchesMoney(), called once a frame, reads it to decide whether cash goes missing. Because of
 * the frame calls, each event there carries its own flag or week key. Those marks keep it from
 * happening again in the next frame.
 */
#include "career/world/mob.h"

#include <algorithm>
#include <cmath>

#include "career/mail_gate.h"
#include "career/results_gate.h"
#include "career/world/calendar.h"
#include "career/world/story_triggers.h"
#include "data/career/calendar.h"
#include "data/career/economy.h"
#include "data/career/mob.h"
#include "data/career/story.h"
#include "data/pictures/computer.h"
#include "data/room_names.h"
#include "engine/num.h"
#include "engine/random.h"

bool MobActive() {
    return !story.cutsceneMobTimeToKill.completed && !story.cutsceneMobHospital.completed;
}
bool MobInvolved() { return MobActive() && economy.darkWebUsed; }
void DarkWebEngage() { economy.darkWebUsed = true; }

// ---- The player's money ----

void MobSkimTake() {
    // Rounded down, so whole units go: of 1001 the share is 350.35, 350 is taken and 651 stays.
    economy.cash -= std::floor(economy.cash * 35 / 100);
    emailAddKey(senderName(Sender::paulie), "EMAIL_Paulie_MobSkim");
}

void MobDrainTake() {
    // The minimum leaves a player who has less than 200 what he has.
    economy.cash = std::min(economy.cash, 200.0);
    emailAddKey(senderName(Sender::paulie), "EMAIL_Paulie_MobDrain", {}, sPaulieFlorida->name);
    mob.mobDrained = true;
}

static void MobSkimWeekly() {
    if (!economy.codeEntered || !inRoom(rm_career) || !MobInvolved()) return;
    // A new week draws the day from which the mob may act and clears the mark of last week's roll.
    if (mob.mobSkimWeek != weekKey()) {
        mob.mobSkimWeek = weekKey();
        mob.mobSkimDay = chance.upTo(6);
        mob.mobSkimRolled = false;
    }
    if (mob.mobSkimRolled || calendar.activeDay < mob.mobSkimDay) return;
    // Leaves before the roll is spent: if the mob turns cross later in the week, this week's roll
    // is still to come.
    if (num::le(economy.cash, 0) || num::ge(mob.mobStats.friendliness, 0)) return;
    // Marked before the dice fall, whatever they say; otherwise the odds would be tried again in
    // each frame.
    mob.mobSkimRolled = true;
    // Above 1000 there is one chance in 100 of the drain; failing that, as for smaller sums, one
    // in 20 of the skim.
    if (num::gt(economy.cash, 1000) && chance.upTo(99) == 0)
        MobDrainTake();
    else if (chance.upTo(19) == 0)
        MobSkimTake();
}

// First a mail; on the Tuesday after it the visit is arranged.
static void resentWinnings() {
    constexpr int tuesday = 2;
    MobStats& stats = mob.mobStats;
    if (!stats.casinoThreat) {
        if (num::lt(economy.casinoTurnaround, stats.casinoPayoutThreshold)) return;
        emailAddKey(senderName(Sender::paulie), "EMAIL_Paulie_CasinoThreat");
        // Ends the mail branch for good; from the next call on only the visit is considered.
        stats.casinoThreat = true;
    } else if (calendar.activeDay == tuesday && !sceneIsQueued() &&
               !story.cutsceneMobMoney.activated) {
        // beginArc() overwrites the queued scene, hence the check for a free queue above. It also
        // sets `activated`, so the visit is arranged once.
        beginArc(story.cutsceneMobMoney);
    }
}

void mobWatchesMoney() {
    MobSkimWeekly();
    resentWinnings();
}

// ---- After a bout ----

namespace {

// One outcome: the change in friendliness, the pay and the mail that goes with it.
struct Verdict {
    int friendliness;
    int rewards;  // how many times the promised sum is paid
    int mail;
};

// clang-format off
// By BoutResult: loss, win, draw.
constexpr Verdict onTitleBout[3] =
    {{+2, 1, Mail::champHappy},        {-2, 0, Mail::familyDisappointed}, {-1, 0, Mail::drawNotEnough}};
// One row for each quest, in the order of `mob.mobQuest`; the columns follow BoutResult, so
// neither may be reordered alone.
constexpr Verdict onQuest[4][3] = {
    {{+1, 1, Mail::bossHappy},         {-1, 0, Mail::notGoodLook},        {-1, 0, Mail::notGoodLook}},
    {{-1, 0, Mail::lackOfLoyalty},     {+1, 1, Mail::rememberLoyalty},    {-1, 0, Mail::lackOfLoyalty}},
    {{+1, 1, Mail::wiseChoice},        {-1, 0, Mail::notWisestChoice},    {-1, 0, Mail::notWisestChoice}},
    {{+1, 1, Mail::complyAppreciated}, {-1, 0, Mail::bossUnhappy},        {-1, 0, Mail::bossUnhappy}},
};
// clang-format on
constexpr int questCount = int(std::size(onQuest));
constexpr int questToWin = 1;  // in the others the player is to lose
constexpr double titleReward = 1'000'000;

// A beating pays the better the worse it was.
Verdict verdictOn(int quest, BoutResult result) {
    // The double case must be tested first, or either single one would catch it. With a promised
    // 5000, a bloody TKO pays 20000 and a plain TKO 10000.
    if (quest == questToWin && result == BoutResult::win) {
        if (lastBout.TKOWin && lastBout.bloodfest) return {+3, 4, Mail::payoutCanvasAndBlood};
        if (lastBout.TKOWin) return {+2, 2, Mail::payoutCanvas};
        if (lastBout.bloodfest) return {+2, 2, Mail::payoutBlood};
    }
    return onQuest[quest][int(result)];
}

void carryOut(const Verdict& verdict, double reward) {
    // May leave the range of -5 to 5 here; careerUpdate() clamps it.
    mob.mobStats.friendliness += verdict.friendliness;
    economy.cash += verdict.rewards * reward;
    emailAdd(senderName(Sender::paulie), verdict.mail);
}

// `mobLoseChamp` means that the title bout has been settled, whichever way it went.
bool titleBoutIsFixed() { return mob.mobTitleShotFight && !mob.mobLoseChamp; }

}  // namespace

bool mobWantsLoss() {
    for (int quest = 0; quest < questCount; ++quest) {
        if (quest != questToWin && mob.mobQuest[quest] == MobQuest::open) return true;
    }
    return titleBoutIsFixed();
}

// One bout can settle the title deal and one quest as well. Of several open quests only the first
// in the array is settled; the others wait for later bouts.
void mobSettlesUp(BoutResult playersResult) {
    if (titleBoutIsFixed()) {
        carryOut(onTitleBout[int(playersResult)], titleReward);
        // Set after a win or a draw too, so the deal is judged once.
        mob.mobLoseChamp = true;
    }
    for (int quest = 0; quest < questCount; ++quest) {
        if (mob.mobQuest[quest] != MobQuest::open) continue;
        carryOut(verdictOn(quest, playersResult), mob.mobReward[quest]);
        mob.mobQuest[quest] = MobQuest::settled;
        return;
    }
}
