/*
 * Carries a finished bout over into the career by changing the shared records of people, progress,
 * booking, body and story in place. Nothing here keeps state of its own, so the caller must hold
 * on to the rolled wear and to whether the trainer has written, and hand both back to
 * leaveBoutBehind. The order matters: rivals are noted and the body is examined while the old
 * opponent and the bout's damage still stand, experience is banked before the bar counts it, and
 * the flags of the last bout are wiped at the very end.
 */
#include "career/screens/aftermath.h"

#include <algorithm>

#include "career/mail_gate.h"
#include "career/world/calendar.h"
#include "career/world/drugs.h"
#include "career/world/fight_week.h"
#include "career/world/ladder/avoided.h"
#include "career/world/ladder/rivals.h"
#include "career/world/standing.h"
#include "career/world_gate.h"
#include "data/career/body.h"
#include "data/career/booking.h"
#include "data/career/calendar.h"
#include "data/career/mob.h"
#include "data/career/progress.h"
#include "data/career/story.h"
#include "data/cast.h"
#include "engine/num.h"
#include "engine/random.h"
#include "match/officials/judges.h"
#include "shell/session.h"
#include "shell/settings.h"

// These two sign alike in every language.
constexpr const char *doctorsName = "Dr. Dravel", *vadazesName = "A. Vadaze";

// Compares by nameID, not by identity. An empty place in the cast matches nobody, but the career's
// own opponent must exist.
static bool opponentIs(const FighterRef& man) {
    return man && man->nameID == people.fighterOpponent->nameID;
}

static void trainerWrites(int mail) { emailAdd(senderName(Sender::trainer), mail); }

static const char* byResult(BoutResult result, const char* win, const char* loss,
                            const char* draw) {
    return result == BoutResult::win ? win : result == BoutResult::loss ? loss : draw;
}

// ---- When the paper comes ----

bool noteRivalry() {
    // Or-ing keeps these true for good: a later bout against somebody else doesn't clear them.
    people.foughtCrandle |= opponentIs(cast.crandle);
    people.foughtJHardman |= opponentIs(cast.jHardman);
    people.foughtRivera |= opponentIs(cast.rivera);
    people.foughtKHardman |= opponentIs(cast.kHardman);

    bool written = false;
    for (int i = 0; i < int(cast.rivals.size()); ++i) {
        if (!opponentIs(cast.rivals[i])) continue;
        // -1 stands for never met, so a second bout leaves the first year alone. The year is noted
        // even when the next line holds the letter back.
        if (people.rivalMetYear[i] == -1) people.rivalMetYear[i] = calendar.displayYear;
        if (!people.rivalProEntered[i] || !isProfessional()) continue;
        emailAddKey(senderName(Sender::trainer),
                    byResult(lastBout.didIWin, "EMAIL_Trainer_RivalWin", "EMAIL_Trainer_RivalLoss",
                             "EMAIL_Trainer_RivalDraw"),
                    {cast.rivals[i]->nameID});
        written = true;
    }
    // The call stands first so that it runs even when a rival's letter has gone out; the other way
    // round, `||` would skip it.
    return AvoidedResultEmail() || written;
}

void beginSundayAfterBout() {
    calendar.activeDay = sunday;
    booking.weightEdgeLocked = 0;
    booking.weightEdgeBonusLost = false;
    booking.oppWeightPlanName.clear();
    // Takes back what was added to the skills for this bout: 57 with an add-on of 5 returns to 52.
    // The add-ons themselves are zeroed only in leaveBoutBehind, so a second call before that
    // would subtract them twice.
    for (int skill = 0; skill < int(progress.addOn.size()); ++skill)
        people.fighterPlayer->skill[skill] -= progress.addOn[skill];
    contrabandResetP1();
    session.finishedMatch = true;
}

void bankExperience() {
    // The points are emptied once banked, so banking again adds nothing.
    progress.xp += progress.points;
    progress.points = 0;
    // The tour explains levels only after the second bout.
    const bool firstOfTour = settings.newPlayer && story.tutorial.progress <= 2 &&
                             playersRecord(ProfessionalStatus::amateur).bouts() <= 1;
    // Holds him one point short of the next level: at level 1, 130 becomes 99, and the rest is
    // lost.
    if (firstOfTour) progress.xp = num::clamp(progress.xp, 0, progress.level * 100.0 - 1);
}

// Measures each part from head to right hand against its own maximum, not against a common figure.
static int partsBelow(double share) {
    Fighter& player = *people.fighterPlayer;
    int count = 0;
    for (int part = headPart; part <= rightHandPart; ++part)
        count += num::lt(fighterVitals(player, part), fighterVitalsMax(player, part) * share);
    return count;
}

// One part under three quarters is enough to move the resting heart, while the letter needs three
// parts under a quarter. With maxima of 100, a single part at 70 does the first only; three at 20
// do both. The wear is not yet taken off at this point, so only the bout's own damage counts.
void examineAfterBout() {
    if (partsBelow(0.75) > 0) RestingHeartChange(1);
    if (partsBelow(0.25) >= 3 && mailIsWanted(MailFilter::health))
        emailAddKey(doctorsName, "EMAIL_DrDravel_Vitals");
}

// Only rolls the loss for each part; the vitals stay as they are until leaveBoutBehind subtracts
// it.
Wear rollWear() {
    Wear wear;
    for (int& lost : wear) lost = chance.upTo(15);
    return wear;
}

// The limit lies within 8 of the player's present weight, and the opponent is put exactly on it:
// at 150 with a factor of -3, both the limit and the opponent come to 147.
void setNextWeightLimit() {
    booking.weightChangeFactor = chance.between(-8, 8);
    booking.weightToMake = people.fighterPlayer->weight + booking.weightChangeFactor;
    people.fighterOpponent->weight = booking.weightToMake;
}

// ---- While it lies there ----

static int shownLevel() { return std::max(progress.level_show, 1); }
// Level 4 takes 400. A shown level of 0 counts as 1, so the length never drops below 100 and can
// be divided by.
double shownLevelLength() { return shownLevel() * 100.0; }

// The mails go by the level reached, the counters by the level shown. When several levels are
// gained at once this runs once for each, and emailAdd drops the mail that is already in the
// inbox.
static void passLevel() {
    constexpr int levelToTurnPro = 7;
    if (progress.level == 2) trainerWrites(Mail::levelUp);
    if (progress.level >= levelToTurnPro && isAmateur() && !record.licenseOwned[proLicence] &&
        !record.banned)
        trainerWrites(Mail::turnProReady);
    ++progress.level_show;
    progress.xp_show = 0;
    ++progress.skillPoints;
    ++progress.skillPointsNew;
}

// Fills the bar to its end for each level still owed, spends one call on passing it, then fills up
// to the experience held. From shown level 2 with level 3 and 40 experience, it climbs by 2 to
// 200, restarts at 0 and climbs by 3 to 42, the first step not below 40.
bool countExperienceUp() {
    const bool behind = progress.level > progress.level_show;
    if (num::lt(progress.xp_show, behind ? shownLevelLength() : progress.xp))
        progress.xp_show += shownLevel();  // so a whole bar takes 100 frames at any level
    else if (behind)
        passLevel();
    else
        return true;
    return false;
}

// ---- When the player puts it down ----

// The first in the record that this bout has changed. A street fight changes none.
static void mailFirstResult(BoutResult result) {
    if (booking.nextGame == BoutKind::street) return;
    const auto byLicence = [](int bareKnuckle, int amateur, int professional) {
        return isProfessional() ? professional : isAmateur() ? amateur : bareKnuckle;
    };
    using enum BoutResult;
    // This bout must be in the record by now: a count of exactly 1 is what marks it as the first
    // of its kind.
    const FightRecord bouts = playersRecord();
    if (result == win && bouts.wins == 1)
        trainerWrites(
            byLicence(Mail::firstWinBareKnuckle, Mail::firstWinAmateur, Mail::firstWinPro));
    if (result == loss && bouts.losses == 1)
        trainerWrites(
            byLicence(Mail::firstLossBareKnuckle, Mail::firstLossAmateur, Mail::firstLossPro));
    if (result == draw && bouts.draws == 1) trainerWrites(Mail::firstDraw);
}

void leaveBoutBehind(BoutResult result, const Wear& wear, bool trainerHasWritten) {
    // Must come before InitRandomOpponent, as it asks about the man just fought.
    if (opponentIsVadaze())
        emailAddKey(vadazesName,
                    byResult(result, "EMAIL_Vadaze_Win", "EMAIL_Vadaze_Lose", "EMAIL_Vadaze_Draw"));
    Fighter& player = *people.fighterPlayer;
    for (int part = headPart; part <= rightHandPart; ++part)
        fighterVitalsSet(player, part, fighterVitals(player, part) - wear[part]);

    booking.hasOpponent = false;
    progress.addOn = {};
    booking.thisRef = Referee::none;
    booking.newRef = chance.upTo(3);
    SetJudge();
    contrabandResetP1();

    // After a win the trainer looks ahead to the next man; otherwise he talks of the last one.
    const bool won = result == BoutResult::win;
    if (won && isAmateur()) InitRandomOpponent();
    // A letter about a rival takes the place of the one about a first result.
    if (!trainerHasWritten) mailFirstResult(result);
    if (!won && isAmateur()) InitRandomOpponent();

    calendar.activeWeek += 10;
    session.sundayEventDue = true;
}

// The two days are drawn separately and may coincide. Clearing the flags lets the coming week
// decide and warn afresh.
static void rollChecks() {
    booking.urineCheckDay = chance.oneOf({2, 3, 4});
    booking.gearCheckDay = chance.oneOf({2, 3, 4});
    booking.urineCheckChance = chance.upTo(2);
    booking.gearCheckChance = chance.upTo(2);
    booking.checksDecided = booking.checksWarned = false;
    booking.urineCheckScheduled = booking.gearCheckScheduled = false;
}

void prepareNextFightWeek() {
    rollChecks();
    // A professional's cycle ends here at once; anybody else's runs on by a day and is then
    // checked.
    if (body.currentDrug != Drug::none && isProfessional()) {
        PedCycleEnd();
    } else if (body.currentDrug != Drug::none) {
        ++body.dayTookDrug;
        PedCycleCheck();
    }

    // The level-up screen copied the flags of the bout when it opened, so wiping them no longer
    // alters its paper.
    lastBout.bloodfest = lastBout.multiKO = lastBout.TKOWin = lastBout.decision = false;
    lastBout.itWasStopped = lastBout.doctorStopped = mob.mobTitleShotFight = false;
    SetJudge();
    if (isAmateur()) RefNextBoutAssign();

    const CutsceneFlags& death = story.cutsceneDeathInRing;
    // The scene is lined up after each bout until it is marked completed.
    if (death.activated && !death.completed) story.cutsceneIndex = StoryScene::oCutsceneDeathInRing;
    // Completed here, so that the next draw gets the ordinary headline again.
    if (story.cutsceneParachuteGuyNews.activated) story.cutsceneParachuteGuyNews.completed = true;
    session.finishedMatch = true;
}
