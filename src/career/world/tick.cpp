// One frame of a career's world, in whatever room. Other rules may push a number out of its range
// or the calendar past its end: here it is put right.

#include <algorithm>

#include "career/hub_gate.h"
#include "career/results_gate.h"
#include "career/world/calendar.h"
#include "career/world/heart.h"
#include "career/world/ladder/ladders.h"
#include "career/world/ladder/matchmaking.h"
#include "career/world/ladder/rankings.h"
#include "career/world/ladder/rivals.h"
#include "career/world/meals.h"
#include "career/world/mob.h"
#include "career/world/skills.h"
#include "career/world/standing.h"
#include "career/world/story_triggers.h"
#include "career/world/weight_edge.h"
#include "career/world_gate.h"
#include "data/career/booking.h"
#include "data/career/calendar.h"
#include "data/career/economy.h"
#include "data/career/mob.h"
#include "data/career/progress.h"
#include "data/ladder.h"
#include "engine/num.h"
#include "engine/random.h"
#include "shell/session.h"

// The world's fighters have new aches in each new week.
static void rerollVitalsWeekly() {
    if (calendar.activeWeek == calendar.vitalsRerollWeek) return;
    FightersRerollVitals();
    calendar.vitalsRerollWeek = calendar.activeWeek;
}

// One level a frame. The step to level 1 is free, and no screen celebrates it.
static void gainLevel() {
    const double price = progress.level * 100.0;
    if (num::lt(progress.xp, price)) return;
    progress.xp = std::max(progress.xp - price, 0.0);
    if (++progress.level == 1) progress.level_show = 1;
}

// Until a bout is booked the dice roll anew in each frame: the booking keeps the street or the
// ring.
static BoutKind nextBareKnuckleBout() {
    using enum BoutKind;
    if (PlayerHoldsBelt(bareKnuckleBelts)) return titleDefence;
    const bool aboveTheStreet = people.fighterPlayer->rankingBK <= 1;
    if (!booking.hasOpponent) return !aboveTheStreet && chance.upTo(4) == 1 ? street : bareKnuckle;
    if (!aboveTheStreet && booking.nextGame == street) return street;
    const Fighter& entry = *people.bkFighter[people.fighterOpponent->ranking];
    return LadderFighterHoldsBelt(entry) ? titleShot : bareKnuckle;
}

static BoutKind nextProfessionalBout() {
    using enum BoutKind;
    if (booking.hasOpponent && opponentIsVadaze()) return professional;
    if (PlayerHoldsBelt(proBelts)) return titleDefence;
    const bool meetsChampion =
        booking.hasOpponent && !ProFighterBelts(people.fighterOpponent->ranking).empty();
    return meetsChampion ? titleShot : professional;
}

static BoutKind nextBout() {
    if (isAmateur()) return BoutKind::amateur;
    return isProfessional() ? nextProfessionalBout() : nextBareKnuckleBout();
}

static void keepVitalsInRange(Fighter& player) {
    for (int part = headPart; part <= rightHandPart; ++part) {
        fighterVitalsMaxSet(player, part, fighterVitalsMax(player, part));
        fighterVitalsSet(
            player, part,
            num::clamp(fighterVitals(player, part), 0, fighterVitalsMax(player, part)));
    }
}

constexpr double lowestWeight = 120;  // pounds

void careerUpdate(HeartStrain& strain) {
    if (!session.careerMode) return;
    Fighter& player = *people.fighterPlayer;
    player.scarTissue = std::clamp(player.scarTissue, 0, 10);
    player.weight = std::max(player.weight, lowestWeight);
    mob.mobStats.friendliness = num::clamp(mob.mobStats.friendliness, -5, 5);

    queueDueScene();
    beatHeart(strain);
    if (MobActive()) mobWatchesMoney();

    booking.weightToMake = num::clamp(booking.weightToMake, 200, 260);
    booking.playerIsFat = WeightEdgeZone() == heavyZone;
    economy.energyBetweenMatch = num::clamp(economy.energyBetweenMatch, 0, 5);

    rollWeek();
    if (!people.rivalsDueRolled && isProfessional()) RivalsRollProDue();
    rollYear();
    rerollVitalsWeekly();

    gainLevel();
    if (progress.level >= 7) DestinyRevealAll();
    for (int skill = speedSkill; skill <= gritSkill; ++skill) SkillXPApply(skill);

    if (!booking.hasOpponent) callOffBout();  // whoever has cancelled it
    // A Sunday's event may send the player into the street.
    if (hubExists() && !hubPlaysSunday()) booking.nextGame = nextBout();

    keepVitalsInRange(player);
    keepNutritionInRange();
}
