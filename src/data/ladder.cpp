/*
 * Looks up a fighter's entry on the ladder that fits the booked bout, keeps win and loss counts,
 * and lets the other fighters meet off screen. Lookups start from the booking and the player's
 * status, and the questions about an opponent are answered from his ladder entry, not from the
 * copy passed in. A simulated bout turns place and skill into a weight, draws a result by it and
 * books that on both men.
 */
#include "data/ladder.h"

#include <algorithm>
#include <cmath>
#include <vector>

#include "data/career/booking.h"
#include "data/career/record.h"
#include "data/cast.h"
#include "engine/log.h"
#include "engine/num.h"
#include "engine/random.h"
#include "shell/session.h"

// ---- Finding ----

Ladder* careerLadder() {
    // Tested before the status, so a professional who is booked for a street fight gets no ladder
    // either.
    if (booking.nextGame == BoutKind::street) return nullptr;
    switch (record.professionalStatus) {
        case ProfessionalStatus::professional: return &people.proFighter;
        case ProfessionalStatus::bareKnuckle: return &people.bkFighter;
        case ProfessionalStatus::amateur: break;
    }
    return nullptr;
}

FighterRef ladderFindFighter(const Ladder& ladder, const Fighter& fighter) {
    for (const FighterRef& entry : ladder) {
        if (entry.get() == &fighter) return entry;
    }
    // A second pass of its own, so that a namesake higher up can't win over the very same record
    // further down. Empty places are skipped here.
    for (const FighterRef& entry : ladder) {
        if (entry && entry->nameID == fighter.nameID) return entry;
    }
    return nullptr;
}

static FighterRef entryOf(const Fighter& fighter) {
    const Ladder* ladder = careerLadder();
    return ladder ? ladderFindFighter(*ladder, fighter) : nullptr;
}

// ---- Records ----

void fighterRecordResult(Fighter& fighter, RecordResult result) {
    switch (result) {
        case RecordResult::win: ++fighter.wins; break;
        case RecordResult::loss: ++fighter.losses; break;
        case RecordResult::draw: ++fighter.draws; break;
    }
    ++fighter.fightsCount;
}

void fightersRecordMatch(Fighter& first, Fighter& second, MatchResult result) {
    using enum RecordResult;
    const bool drawn = result == MatchResult::draw, won = result == MatchResult::firstWins;
    fighterRecordResult(first, drawn ? draw : won ? win : loss);
    fighterRecordResult(second, drawn ? draw : won ? loss : win);
}

void ladderOpponentRecord(BoutResult playersResult) {
    // The booked opponent may be a copy, so the result goes to his ladder entry. With no opponent
    // or no entry nothing is counted.
    const FighterRef entry = people.fighterOpponent ? entryOf(*people.fighterOpponent) : nullptr;
    if (!entry) return;
    switch (playersResult) {
        case BoutResult::win: return fighterRecordResult(*entry, RecordResult::loss);
        case BoutResult::loss: return fighterRecordResult(*entry, RecordResult::win);
        case BoutResult::draw: return fighterRecordResult(*entry, RecordResult::draw);
    }
}

// ---- Bouts off screen ----

double rankGetWinChance(int ranking) {
    // Place 0 gives 1 * 10, squared 100; place 1 gives 0.983 * 9, squared about 78; place 9 about
    // 0.72 and place 10 about 0.69, so the curve runs on smoothly where the factor ends. The
    // square drops the sign, so places must not go beyond 60.
    double strength = (60 - ranking) / 60.0;
    if (ranking < 10) strength *= 10 - ranking;
    return strength * strength;
}

static MatchResult matchResult(const Fighter& first, const Fighter& second) {
    // If both are avoided, the first wins, as he is asked about first.
    if (fighterIsAvoided(first)) return MatchResult::firstWins;
    if (fighterIsAvoided(second)) return MatchResult::secondWins;

    // Skills decide only low on the ladder.
    const auto value = [](const Fighter& fighter) {
        return fighterGetAverageSkill(fighter) / 25 * 0.2 + rankGetWinChance(fighter.ranking);
    };
    const double one = value(first), other = value(second);
    // The gap in percent of both weights together. Equal men draw 4 times in 100, a gap of 9 makes
    // it 2, and at 18 the chance reaches 0; beyond that it would be negative, hence the test.
    const double apart = std::abs(one - other) / (one + other) * 100;
    const double drawChance = (1 - apart / 18) * 0.04;
    if (num::le(apart, 18) && num::le(chance.real(0, 1), drawChance)) return MatchResult::draw;
    // A point on a line as long as both weights: with 3 against 1, the first wins three times in
    // four.
    return num::le(chance.real(0, one + other), one) ? MatchResult::firstWins
                                                     : MatchResult::secondWins;
}

MatchResult fightersSimulateMatch(Fighter& first, Fighter& second) {
    const MatchResult result = matchResult(first, second);
    fightersRecordMatch(first, second, result);
    return result;
}

void fightersSimulateAllMatches(const Ladder& ladder, const FighterRef& leftOut) {
    std::vector<FighterRef> waiting(ladder.begin(), ladder.end());
    if (leftOut && std::erase(waiting, leftOut))
        logLine("Player is fighting " + leftOut->nameID + ", removed from simulation");

    const auto takeOne = [&] {
        const auto one = waiting.begin() + chance.upTo(double(waiting.size()) - 1);
        // Copied out before the erase, which makes the iterator invalid.
        const FighterRef fighter = *one;
        waiting.erase(one);
        return fighter;
    };
    while (waiting.size() >= 2) {
        const FighterRef first = takeOne(), second = takeOne();
        fightersSimulateMatch(*first, *second);
    }
}

void FightersRerollVitals() {
    for (int i = 0; i < proFighterNum; ++i) {
        // The two rankings serve as indexes into their ladders, so both must hold proFighterNum
        // filled places.
        if (i != people.fighterPlayer->ranking) people.proFighter[i]->vitals = vitals_init();
        if (i != people.fighterPlayer->rankingBK) people.bkFighter[i]->vitals = vitals_init();
    }
    for (const FighterRef& fighter :
         {cast.crandle, cast.vadaze, cast.jHardman, cast.rivera, cast.kHardman}) {
        fighter->vitals = vitals_init();
    }
}

// ---- What an opponent is like ----

static int hotHeadedScore(const Fighter& entry) {
    return entry.temper + entry.ego - entry.composure - entry.professionalism +
           (entry.mobAffiliated > 6);
}

std::optional<int> ladderHotHeadedScore(const Fighter& fighter) {
    const FighterRef entry = entryOf(fighter);
    return entry ? std::optional(hotHeadedScore(*entry)) : std::nullopt;
}

bool ladderEarlyKO(const Fighter& fighter) {
    if (!session.careerMode || fighter.boxingStyle != BoxingStyle::bully) return false;
    const FighterRef entry = entryOf(fighter);
    if (!entry) return false;
    // Returns before the roll, so a hot-headed man keeps his roll for a day when his score is
    // below 5.
    if (hotHeadedScore(*entry) >= 5) return true;
    if (!entry->earlyKORolled) {  // once in his life
        entry->earlyKORolled = true;
        // A mark that was already set stays; the roll can add it but not take it away.
        entry->earlyKO = entry->earlyKO || num::lt(chance.real(0, 1), 0.25);
    }
    return entry->earlyKO;
}
