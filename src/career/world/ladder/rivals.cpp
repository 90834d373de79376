/*
 * Brings the rivals of the amateur years onto the professional ladder. RivalsRollProDue draws a
 * due year for those the player has met, and at a year's end RivalsTryEnterPro puts whoever is due
 * in the place of one of that year's newcomers. One index runs through `cast.rivals`, the year
 * arrays in `people` and the tables, so their order must agree. A year of -1 means that none is
 * set.
 */
#include "career/world/ladder/rivals.h"

#include <algorithm>

#include "career/mail_gate.h"
#include "career/world/ladder/ladders.h"
#include "career/world/ladder/newcomers.h"
#include "career/world/standing.h"
#include "data/career/calendar.h"
#include "data/cast.h"
#include "data/fighter_random.h"
#include "data/tables.h"
#include "engine/random.h"

static constexpr int rivalCount = int(std::tuple_size_v<decltype(Cast::rivals)>);
static constexpr int noYear = -1;

bool opponentIsVadaze() { return people.fighterOpponent->nameID == cast.vadaze->nameID; }

void RivalsRollProDue() {
    // Listed in the order of the rival index, by which the loop reads it.
    const bool fought[] = {people.foughtRivera, people.foughtKHardman, people.foughtCrandle,
                           people.foughtJHardman};
    for (int rival = 0; rival < rivalCount; ++rival) {
        int& met = people.rivalMetYear[rival];
        if (fought[rival] && met == noYear) met = calendar.displayYear - calendar.activeYear;
        // Whoever was never met is passed over, and his due year stays as it was.
        if (met != noYear)
            people.rivalProDueYear[rival] = calendar.displayYear + chance.between(1, 5);
    }
    people.rivalsDueRolled = true;
}

// The values of `tables.rivalProMob`.
enum MobTies { clean, mayBeDirty, theMobs };

static void tieToMob(Fighter& fighter, int ties) {
    constexpr int lastClean = 6;  // of `mobAffiliated`
    if (ties == clean) fighter.mobAffiliated = chance.upTo(lastClean);
    if (ties == theMobs) fighter.mobAffiliated = 8;
    fighterRandomiseDirtiness(fighter);
    if (ties == theMobs) {
        // The draw may have left him with nothing, but a man of the mob carries at least one
        // forbidden thing.
        if (std::ranges::count(fighter.contraband, true) == 0)
            fighter.contraband[chance.upTo(hazeOil)] = true;
        fighter.onPeds = true;
    }
    if (ties == mayBeDirty && fighter.mobAffiliated > lastClean) fighter.onPeds = chance.upTo(1);
}

// The changes go to a clone, so the rival in the cast stays the amateur he was. Met in 2030 and
// entering in 2034, he is four years older, and 8 scars become 10, not 12.
static FighterRef RivalMakePro(int rival, int year) {
    const FighterRef pro = clone(cast.rivals[rival]);
    const int years = year - people.rivalMetYear[rival];
    pro->age += years;
    pro->scarTissue = std::min(pro->scarTissue + years, 10);
    pro->skill = tables.rivalProSkill[rival];
    pro->level = 1;
    pro->vitals = vitals_init();
    giveNewcomersIQ(*pro);
    giveNewcomersRecord(*pro);
    tieToMob(*pro, tables.rivalProMob[rival]);
    return pro;
}

static bool canBeSpared(const FighterRef& joiner) {
    return !LadderFighterHoldsBelt(*joiner) && !joiner->phenom.value_or(false);
}

void RivalsTryEnterPro(std::vector<FighterRef> joiners) {
    if (!isProfessional()) return;
    const int newYear = calendar.displayYear + 1;
    for (int rival = 0; rival < rivalCount; ++rival) {
        const int due = people.rivalProDueYear[rival];
        // The year about to begin counts: a rival due in 2033 enters at the end of 2032.
        if (people.rivalProEntered[rival] || due == noYear || newYear < due) continue;
        const auto joiner = std::ranges::find_if(joiners, canBeSpared);
        // With no newcomer left to replace, the later rivals would find none either. Their
        // `rivalProEntered` stays false, so they are tried again next time.
        if (joiner == joiners.end()) return;
        // Read before the erase, which makes the iterator invalid. Taking the newcomer off the
        // list keeps the next rival from getting the same place.
        const int vacancy = (*joiner)->ranking;
        joiners.erase(joiner);

        const FighterRef pro = people.proFighter[vacancy] = RivalMakePro(rival, newYear);
        ladderMove(people.proFighter, vacancy, chance.between(3, 10));
        people.rivalProEntered[rival] = true;
        emailAddKey(senderName(Sender::trainer), "EMAIL_Trainer_RivalTurnedPro", {pro->nameID});
    }
}
