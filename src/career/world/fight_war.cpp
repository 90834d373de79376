/*
 * Turns the beating that the opponent took into lasting harm. FightWarRead gathers it from the
 * ring, FightWarScore condenses it into one number, and FightWarApply uses that number to carry
 * injuries over, take years from his career and perhaps end it. FightWarApply takes the toll out
 * of `lastBout`, so that a bout is charged once, and leaves its verdict there in
 * lastFightWarRetired.
 */
#include "career/world/fight_war.h"

#include <algorithm>
#include <sstream>
#include <utility>

#include "career/mail_gate.h"
#include "career/results_gate.h"
#include "career/world/ladder/ladders.h"
#include "career/world/ladder/retirements.h"
#include "career/world/standing.h"
#include "career/world_gate.h"
#include "data/career/booking.h"
#include "data/ladder.h"
#include "engine/log.h"
#include "engine/num.h"
#include "engine/random.h"
#include "fight/boxer.h"

// A bout that FightWarApply turns away leaves this set, and it waits for the next one that is
// scored.
std::optional<WarForce> warDebugForce;

// Scores from which a bout costs years, and may end a career.
static constexpr double hardBout = 0.45, war = 0.8;

// clang-format off
static constexpr struct {
    // A row ties together the lasting vital, the injury in the ring and the injury gained. Both
    // reading and carrying loop over the rows, so a part without one would neither be scored nor
    // taken home.
    BodyPart vital;
    double Injuries::*inRing;
    double InjuryGained::*gained;
} FightWarParts[] = {
    {headPart,      &Injuries::head,      &InjuryGained::head},
    {jawPart,       &Injuries::jaw,       &InjuryGained::jaw},
    {bodyPart,      &Injuries::body,      &InjuryGained::body},
    {leftArmPart,   &Injuries::leftArm,   &InjuryGained::leftArm},
    {rightArmPart,  &Injuries::rightArm,  &InjuryGained::rightArm},
    {leftHandPart,  &Injuries::leftHand,  &InjuryGained::leftHand},
    {rightHandPart, &Injuries::rightHand, &InjuryGained::rightHand},
};
// clang-format on

static double share(double part, double whole) { return num::clamp(part / whole, 0, 1); }

FightWar FightWarRead(pBoxer& boxer, int knockdowns, bool stopped, int framesFought,
                      int framesBled) {
    FightWar toll;
    toll.damage = boxer.damageTakenFight;
    toll.health = share(boxer.hitpoints, boxer.maxHitpoints);
    for (const auto& part : FightWarParts) {
        // What counts is the rise above injuryLowest, not the whole injury: 35 now and 20 at the
        // lowest give 15.
        const double gained = boxer.injuryStatus.*part.inRing - boxer.injuryLowest.*part.inRing;
        toll.injuryGained.*part.gained = num::clamp(gained, 0, 100);
        toll.injury += toll.injuryGained.*part.gained;
    }
    toll.knockdowns = knockdowns;
    // A bout without frames counts as one without bleeding, which avoids a division by zero.
    toll.bleedShare = framesFought > 0 ? share(framesBled, framesFought) : 0;
    toll.maxStamina = std::min(boxer.maxStamina, 100.0);
    toll.stopped = stopped;
    return toll;
}

// share() keeps each measure within its weight, and as the weights add up to 1.1, the sum is
// capped. Damage 200, health 0.5, injury 100, two knockdowns, no bleeding, stamina 70 and no
// stoppage give 0.125 + 0.05 + 0.1 + 0.1 + 0 + 0.075 = 0.45, which is just a hard bout.
double FightWarScore(const FightWar& toll) {
    // clang-format off
    const double score = 0.25 * share(toll.damage,           400) +
                         0.10 * share(1 - toll.health,       1) +
                         0.20 * share(toll.injury,           200) +
                         0.20 * share(toll.knockdowns,       4) +
                         0.10 * share(toll.bleedShare,       0.5) +
                         0.15 * share(100 - toll.maxStamina, 60) +
                         0.10 * toll.stopped;
    // clang-format on
    return std::min(score, 1.0);
}

// The base runs from 0.03 at a score of 0.8 to 0.15 at 1; career years past 28 add a tenth of it
// each, and toughness scales it from 1.3 down to 0.7. With score 0.9, career age 33 and heart and
// grit at 17, that is 0.09 * 1.5 * 1 = 0.135.
double FightWarRetireChance(const Fighter& fighter, double score) {
    const double toughness =
        share((fighter.skill[heartSkill] + fighter.skill[gritSkill]) / 2.0 - 6, 22);
    double odds = num::lerp(0.03, 0.15, (score - war) / (1 - war));
    odds *= 1 + 0.1 * std::max(fighterCareerAge(fighter) - 28, 0);
    odds *= 1.3 - 0.6 * toughness;
    return std::min(odds, 0.5);
}

// ---- What he takes home ----

static void carryInjuries(Fighter& fighter, const InjuryGained& injuries, double score) {
    constexpr double worst = 30;  // a part that was worse before stays as it was
    // A score of 0.5 carries a quarter of the injury home: a gain of 40 lowers a vital of 50 to
    // 40.
    const double carry = 0.1 + 0.3 * score;
    for (const auto& part : FightWarParts) {
        const double before = fighterVitals(fighter, part.vital);
        const double after = before - injuries.*part.gained * carry;
        // The floor is 30, or the old value if that was lower: 32 can't drop below 30, and 20
        // stays 20, so the bout never raises a vital.
        fighterVitalsSet(fighter, part.vital, std::max(after, std::min(before, worst)));
    }
}

static int yearsLostAt(double score) {
    if (num::lt(score, hardBout)) return 0;
    // A score of 0.725 lies halfway and gives 2.5 years, which the random half year turns into 2
    // or 3. The clamp keeps the shift from leaving 1 to 4.
    const double years = num::lerp(1, 4, (score - hardBout) / (1 - hardBout));
    return int(num::clamp(num::round(years + chance.real(-0.5, 0.5)), 1, 4));
}

static void retireHurt(const Fighter& fighter) {
    ProLadderRetire(fighter.ranking);
    AvoidedEnsure();
    LadderPursesRefresh(people.proFighter);
    // This is set before the mail filter is asked, so that the log is right even if the player
    // wants no such mail.
    lastBout.lastFightWarRetired = true;
    if (!mailIsWanted(MailFilter::retirement)) return;
    emailAddKey(senderName(Sender::commissioner), "EMAIL_Commissioner_WarRetirement",
                {fighter.nameID, people.myName, double(fighter.age)});
}

static void logToll(const Fighter& fighter, const FightWar& toll, double score, int years) {
    std::ostringstream line;
    line << std::boolalpha << "WAR " << fighter.nameID << ": score " << score << ", damage "
         << toll.damage << ", health " << toll.health << ", injury " << toll.injury
         << ", knockdowns " << toll.knockdowns << ", bleeding " << toll.bleedShare << ", stamina "
         << toll.maxStamina << ", stopped " << toll.stopped << "; years lost " << years
         << ", career age " << fighterCareerAge(fighter) << ", retired "
         << lastBout.lastFightWarRetired;
    logLine(line.str());
}

void FightWarApply() {
    lastBout.lastFightWarRetired = false;
    // The slot is emptied before the checks, so a toll that is turned away can't be charged to a
    // later opponent.
    const std::optional<FightWar> toll = std::exchange(lastBout.lastFightWar, std::nullopt);
    if (!toll || !isProfessional() || booking.nextGame == BoutKind::street) return;
    // The harm goes to the entry on the professional ladder; an opponent who has none is let off.
    const FighterRef fighter = ladderFindFighter(people.proFighter, *people.fighterOpponent);
    if (!fighter || fighter == playersEntry(people.proFighter)) return;

    const double score = FightWarScore(*toll);
    carryInjuries(*fighter, toll->injuryGained, score);
    const std::optional<WarForce> force = std::exchange(warDebugForce, std::nullopt);
    const int years = std::max(yearsLostAt(score), force ? 1 : 0);
    fighter->careerYearsLost += years;
    // Below 0.8 the chance isn't asked, since its formula is meant for wars alone.
    const bool finished =
        num::ge(score, war) && chance.real(0, 1) < FightWarRetireChance(*fighter, score);
    // A force overrules the dice both ways: `years` keeps him boxing even when `finished` is true,
    // and `retire` ends his career after a mild bout.
    if (force ? force == WarForce::retire : finished)
        retireHurt(*fighter);
    else if (years > 0)
        emailAddKey(senderName(Sender::trainer), "EMAIL_Trainer_WarToll", {fighter->nameID});
    logToll(*fighter, *toll, score, years);
}
