/*
 * Decides the checks before a bout, applies a ban, and turns the player's wish to end the day into
 * a DayOutcome. The DayAction functions lead to towardsTheBout, which goes by activeDay: an
 * ordinary day ends through AdvanceDay, while the weigh-in and the fight day get their figures
 * ready and leave the change of scene to the caller. The checks travel from decision to warning in
 * `booking`.
 */
#include "career/world/fight_week.h"

#include "activities/tour_gate.h"
#include "career/mail_gate.h"
#include "career/world/calendar.h"
#include "career/world/drugs.h"
#include "career/world/ladder/matchmaking.h"
#include "career/world/meals.h"
#include "career/world/mob.h"
#include "career/world/standing.h"
#include "data/career/booking.h"
#include "data/career/calendar.h"
#include "data/career/economy.h"
#include "data/career/mob.h"
#include "data/career/story.h"
#include "engine/num.h"
#include "engine/random.h"
#include "shell/settings.h"
#include "text/labels.h"

// ---- Tests, referee and ban ----

bool FightWeekChecksDecide() {
    if (booking.checksDecided) return false;
    booking.checksDecided = true;
    // The draw has six values, 0 to 5, so a chance within that range hits one time in six, and one
    // outside it never does.
    booking.urineCheckScheduled = booking.urineCheckChance == chance.upTo(5);
    // The gear check gives way when both have the same day, even if no urine test came up.
    booking.gearCheckScheduled =
        booking.gearCheckChance == chance.upTo(5) && booking.gearCheckDay != booking.urineCheckDay;
    return true;
}

void FightWeekChecksWarn() {
    // The warnings read the schedule, so it has to be settled first; if it was already, this call
    // changes nothing.
    FightWeekChecksDecide();
    if (!isProfessional() || num::lt(mob.mobStats.friendliness, 0) || !MobInvolved()) return;
    const std::string paulie = senderName(Sender::paulie);
    if (booking.urineCheckScheduled)
        emailAddKey(paulie, "EMAIL_Paulie_UrineTestWarning", {dayArg(booking.urineCheckDay)});
    if (booking.gearCheckScheduled)
        emailAddKey(paulie, "EMAIL_Paulie_GearCheckWarning", {dayArg(booking.gearCheckDay)});
}

void RefNextBoutAssign() {
    const int referee = booking.newRef;
    // One index serves the referee table and both lists of labels, so the three must keep the same
    // order.
    booking.thisRef = tables.ref[referee];
    if (!mailIsWanted(MailFilter::referee)) return;
    emailAddKey(senderName(Sender::promoter), "EMAIL_Ref_Scouting",
                {keyArg(labels.refNameKey[referee]), keyArg(labels.refAttributeKey[referee])});
}

void ProBanApply() {
    // A banned man who boxes bare-knuckle already has nothing taken from him here.
    if (!record.banned || isBareKnuckle()) return;
    record.licenseOwned[proLicence] = false;
    callOffBout();
    emailAddKey(senderName(Sender::trainer), "EMAIL_Trainer_LicenseRevoked");
    record.professionalStatus = ProfessionalStatus::bareKnuckle;
}

// ---- Calling it a day ----

static DayOutcome endDay() {
    AdvanceDay();
    return DayOutcome::dayEnded;
}

// The day doesn't pass yet: endWeighInDay moves the calendar afterwards, and no idleness is
// charged.
static DayOutcome goToWeighIn() {
    CalculateWeightAndCostFromMeal();
    IncreaseDrugAttributesPerDay();
    return DayOutcome::weighIn;
}

static DayOutcome goToArena() {
    // The energy saved up must be copied before the count starts again at 5, or the bout would get
    // 5 however long he had rested.
    economy.fightEnergy = economy.energyBetweenMatch;
    economy.energyBetweenMatch = 5;
    return DayOutcome::arena;
}

static DayOutcome towardsTheBout() {
    if (calendar.activeDay == weighInDay) return goToWeighIn();
    return calendar.activeDay == fightDay ? goToArena() : endDay();
}

// The lesson on ending a day ends with the press that it has taught; the day stays.
static bool tourTakesTheAdvance() {
    // A new player's press does nothing until showAdvance is set. After that it is swallowed while
    // the lesson's scene exists before the weigh-in day, and from restUp on it also closes the
    // lesson. Otherwise the day ends as usual.
    if (!settings.newPlayer) return false;
    if (!story.tutorial.showAdvance) return true;
    if (calendar.activeDay >= weighInDay || !tourSceneExists(TourScene::showAdvance)) return false;
    if (tourStep(TourScene::showAdvance) >= TourStep::restUp)
        setTourStep(TourScene::showAdvance, TourStep::end);
    return true;
}

DayOutcome DayActionAmateur() {
    if (tourTakesTheAdvance()) return DayOutcome::nothing;
    // Ordinary days reach this step through AdvanceDay, but goToWeighIn leaves it out, so the
    // amateur's weigh-in day takes it here.
    if (calendar.activeDay == weighInDay) DegradeRandomNutrition();
    return towardsTheBout();
}

// Under a ban the days just pass, with no weigh-in and no arena; DayActionBK does the same without
// its licence.
DayOutcome DayActionPro() { return record.banned ? endDay() : towardsTheBout(); }

DayOutcome DayActionBK() {
    return record.licenseOwned[bareKnuckleLicence] ? towardsTheBout() : endDay();
}
