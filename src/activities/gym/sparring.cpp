/*
 * Takes a spar from its order to its reward. SparStart() builds the partner and keeps the order in
 * `sparring`; startOrderedSpar() puts the career's state aside and sets up the bout; SparRestore()
 * reads the result and puts that state back; SparFinish() hands out experience, injuries and fines
 * and drops the order. They depend on being called in that sequence, as each works on what the one
 * before left in `sparring.spar`. In between, the fight asks the small functions in the middle for
 * the partner's style, the smarts floor and the damage.
 */
#include "activities/gym/sparring.h"

#include <algorithm>
#include <utility>

#include "activities/gym/auto_train.h"
#include "activities/gym/drill_specs.h"
#include "activities/gym_gate.h"
#include "activities/sparring_gate.h"
#include "ai/mode_switch.h"
#include "career/hub/hub.h"
#include "career/screens/cash_particle.h"
#include "career/world/meals.h"
#include "career/world/standing.h"
#include "data/career/body.h"
#include "data/career/calendar.h"
#include "data/career/economy.h"
#include "data/career/people.h"
#include "data/career/progress.h"
#include "data/cast.h"
#include "data/fighter_random.h"
#include "data/pictures/training.h"
#include "data/room_names.h"
#include "engine/fields.h"
#include "engine/num.h"
#include "fight/boxer.h"
#include "fight/difficulty.h"
#include "match/control.h"
#include "shell/ambience.h"
#include "shell/flash.h"
#include "shell/save_slots.h"
#include "shell/session.h"
#include "shell/sfx.h"
#include "shell/transition.h"

Sparring sparring;

void Sparring::fields(Fields& f) { f("spar", spar); }

void Spar::fields(Fields& f) {
    f("inRing", inRing);
    f("ended", ended);
    f("style", style);
    f("injuryKey", injuryKey);
    f("fine", fine);
    f("koBody", koBody);
    f("rounds", rounds);
    f("roundsBoxed", roundsBoxed);
    f("smartsFloor", smartsFloor);
}

// ---- The partner ----

static const FighterRef& gymPartner(int style) {
    // The tape has no boxer here and would end up as the balanced one, so callers test for it
    // first.
    return style == SparPartner::outboxer   ? cast.sparPartnerOutboxer
           : style == SparPartner::pressure ? cast.sparPartnerPressure
                                            : cast.sparPartnerBalanced;
}

static std::string SparStyleKey(int style) {
    // The tape has one key whoever is booked, so an injured imitator blocks the tape for that week
    // even if the opponent changes.
    return style == SparPartner::tape ? "tape" : gymPartner(style)->nameID;
}

bool SparStyleInjured(int style) {
    const auto hurt = training.sparInjuries.find(SparStyleKey(style));
    // An entry counts only in the week it was written, so old ones can stay in the map.
    return hurt != training.sparInjuries.end() && hurt->second == calendar.activeWeek;
}

// The better the player stands, the sharper the men whom the gym finds for him.
static double gymSmartsFloor() {
    if (isAmateur()) return 0.5;
    if (PugilistPlayerIsChamp()) return 0.9;
    const int ranking = people.fighterPlayer->ranking;
    return ranking <= 10 ? 0.8 : ranking <= 30 ? 0.7 : 0.6;
}

// Another face, and the booked man's mind.
static FighterRef imitatorOf(const FighterRef& opponent) {
    // The copy comes first, so that the new name, colours and style do not fall on the booked
    // opponent himself.
    const FighterRef partner = clone(opponent);
    partner->mindName = opponent->nameID;
    fighterRandomiseName(*partner);
    fighterRandomiseColours(*partner);
    fighterRandomiseStyle(*partner);
    return partner;
}

static FighterRef partnerFor(const SparChoice& choice) {
    const Fighter& player = *people.fighterPlayer;
    FighterRef partner;
    if (choice.style == SparPartner::tape) {
        partner = imitatorOf(people.fighterOpponent);
    } else {
        partner = clone(gymPartner(choice.style));
        partner->boxingIQ = 16;
        partner->ranking = player.ranking;
    }
    // Set for the tape's partner too: he has the opponent's style of thinking but the player's
    // skills, unless the opponent's skills were chosen as well.
    partner->skill =
        choice.skill == SparSkill::opponents ? people.fighterOpponent->skill : player.skill;
    if (choice.skill == SparSkill::elite) fighterRandomiseSkills(*partner, 20, 24);
    partner->vitals = vitals_init(100, 100);
    return partner;
}

// ---- Into the ring ----

// Gives `copy` each note that the spar keeps, and the game's own.
static void forEachNote(Spar::Saved& kept, auto copy) {
    // One list serves both directions: startOrderedSpar() copies from the game to the notes,
    // SparRestore() back. Whatever else a spar comes to overwrite needs a line here and a field in
    // Spar::Saved.
    copy(kept.careerMode, session.careerMode);
    copy(kept.fighterPlayer, people.fighterPlayer);
    copy(kept.fighterOpponent, people.fighterOpponent);
    copy(kept.bout, bout);
    copy(kept.lastBout, lastBout);
    copy(kept.thisArena, booking.thisArena);
    copy(kept.thisRef, booking.thisRef);
    copy(kept.points, progress.points);
    copy(kept.refSFX, sfx.refSFX);
    copy(kept.bloom, flash.bloom);
    copy(kept.chromatic, flash.chromatic);
    copy(kept.heartrate, body.heartrate);
    copy(kept.thisMatchRestingHeartFactor, body.thisMatchRestingHeartFactor);
    copy(kept.heartDamage, body.heartDamage);
    copy(kept.heartRecoverySpeed, body.heartRecoverySpeed);
}

void SparStart(const SparChoice& choice, double fine) {
    double floor = choice.style == SparPartner::tape ? PugilistSmartsFloor(*people.fighterOpponent)
                                                     : gymSmartsFloor();
    // Elite raises the floor but does not lower it: an amateur's 0.5 becomes 0.9.
    if (choice.skill == SparSkill::elite) floor = std::max(floor, 0.9);
    // Built while people.fighterOpponent is still the career's man, whom the tape and the
    // opponent's skills are copied from.
    const FighterRef partner = partnerFor(choice);
    sparring.spar = {.partner = partner,
                     .style = partner->boxingStyle,
                     .injuryKey = SparStyleKey(choice.style),
                     .fine = fine,
                     .rounds = choice.rounds,
                     .smartsFloor = floor};
    Transition(rm_gymArena);
}

void startOrderedSpar() {
    // Without an order the bout's settings stay untouched.
    if (!sparring.spar) return;
    Spar& spar = *sparring.spar;
    // Has to come before the assignments below, which overwrite what is noted here.
    forEachNote(spar.saved, [](auto& kept, const auto& live) { kept = live; });
    spar.inRing = true;
    session.careerMode = false;
    // The notes keep the career's boxer and the ring gets a copy. Wear from the spar reaches the
    // former only through carryWear().
    people.fighterPlayer = clone(people.fighterPlayer);
    people.fighterOpponent = spar.partner;
    booking.thisArena = rm_gymArena;
    bout.numberOfRounds = spar.rounds;
    bout.roundTime = 60;
    bout.stoppages = bout.doctor = false;
    sfx.refSFX = 0;
    ApplyDifficultyTuning();
}

// ---- What the fight asks ----

bool SparActive() { return sparring.spar && sparring.spar->inRing; }
// This and the other getters that read the order directly need one to exist; SparDamageMult() can
// be asked at any time.
BoxingStyle sparPartnerStyle() { return sparring.spar->style; }
double SparSmartsFloor() { return sparring.spar->smartsFloor; }
double SparDamageMult() { return SparActive() ? 0.5 : 1; }
double fineOfThisSpar() { return sparring.spar->fine; }

// Refuses when the struck boxer has no rotation or is not vulnerable. Otherwise it notes whether
// the punch went to the body, which SparRestore() reads for koBody.
bool SparRockedDown(pBoxer& struck, bool toBody) {
    if (num::eq(struck.rotation, 0) || !struck.isVulnerable) return false;
    struck.sparDownBody = toBody;
    return true;
}

// ---- Out of it ----

static void weaken(Fighter& fighter, int part, double loss) {
    fighterVitalsSet(fighter, part, std::max(0.0, fighterVitals(fighter, part) - loss));
}

// What broke stays broken; else head, jaw and body take a little home.
static void carryWear(Fighter& inRing, Fighter& inCareer, const SparWear& peak) {
    // Indexed by body part, so head, jaw and body must be the first three parts, in this order.
    const double worst[] = {peak.head, peak.jaw, peak.body};
    for (int part = headPart; part <= rightHandPart; ++part) {
        // A part at zero in the ring is set to zero in the career. Otherwise half of the worst
        // wear is taken, 10 at most: 14 costs 7, 30 costs 10. Hands lose nothing unless broken.
        if (num::le(fighterVitals(inRing, part), 0))
            fighterVitalsSet(inCareer, part, 0);
        else if (part <= bodyPart)
            weaken(inCareer, part, std::min(worst[part] / 2, 10.0));
    }
}

static Spar::End endOf(int state) {
    using namespace MatchState;
    if (state == knockedOutOne || state == stoppedOne) return Spar::End::playerStopped;
    if (state == knockedOutTwo || state == stoppedTwo) return Spar::End::partnerStopped;
    // Any other final state counts as having gone the distance.
    return Spar::End::distance;
}

void SparRestore(oControl& control) {
    Spar& spar = *sparring.spar;
    const Ref<pBoxer> player = control.p1;
    spar.ended = endOf(control.state);
    spar.koBody =
        spar.ended == Spar::End::playerStopped && player && player->sparDownBody.value_or(false);
    spar.roundsBoxed = std::min(control.currentRound, spar.rounds);
    flash.vignette = false;
    stopHallAmbience();
    // Must run before the notes go back: until then people.fighterPlayer is the copy that boxed,
    // afterwards it is the career's boxer himself.
    carryWear(*people.fighterPlayer, *spar.saved.fighterPlayer,
              player ? player->sparWearPeak.value_or(SparWear{}) : SparWear{});
    forEachNote(spar.saved, [](const auto& kept, auto& live) { live = kept; });
    // The order itself stays, since SparFinish() still needs the result.
    spar.inRing = false;
    ApplyDifficultyTuning();
}

// ---- Back in the gym ----

// The fine takes what he has, at most. It neither adds to his debts nor pays them off.
static void payForPartner(const Spar& spar) {
    // With 30 in hand and a fine of 50 he ends at 0; a debt of 200 stays 200.
    if (economy.cash > 0) economy.cash = std::max(0.0, economy.cash - spar.fine);
    if (spar.fine > 0) rainCash();
    training.sparInjuries[spar.injuryKey] = calendar.activeWeek;
}

void SparFinish(oCareer& hub) {
    if (!sparring.spar) return;
    // Takes the order out as it reads it, so a second call finds none and pays nothing twice.
    const Spar spar = *std::exchange(sparring.spar, std::nullopt);
    hub.show(HubState::gym);
    hub.gymIndex = sparringRow;

    Fighter& player = *people.fighterPlayer;
    const WorkoutStart before;
    // Nutrition at 80% gives 0.8, or 1.6 with the drug.
    double share = body.nutritionPercent / 100 * (body.currentDrug == Drug::nandrolone ? 2 : 1);
    if (spar.ended == Spar::End::playerStopped) {
        // A stopped player learns nothing and loses 10 from the part that was hit, the jaw or the
        // body.
        share = 0;
        weaken(player, spar.koBody ? bodyPart : jawPart, 10);
    } else if (spar.ended == Spar::End::partnerStopped) {
        share /= 4;
        payForPartner(spar);
    }
    // Three rounds over the distance at a share of 0.8 give 50 * 3 * 0.8 * 0.6 = 72 for each
    // skill, or 18 if the partner was stopped.
    for (const SkillIndex skill : GymTrainedSkills(sparringRow))
        progress.xpSkill[skill] += 50 * spar.roundsBoxed * share * 0.6;
    economy.energyBetweenMatch -= 1;
    DegradeRandomNutrition();
    player.weight -= GymWeightLoss(sparringRow) * spar.roundsBoxed;

    showWorkout(before, sparringRow, sSparringIcon, 0, hub.trainingTitle[sparringRow]);
    // Saved last, with the order gone and its rewards and costs in place.
    saveGame(session.loadIndex);
}
