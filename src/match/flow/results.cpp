/*
 * Pays the player for a career bout, enters it in his record and picks the room that follows.
 * `bookResult()` has to come first, since it leaves the result in `lastBout`, where
 * `roomAfterBout()` reads it. Points and purse are added to running totals, so a second call for
 * the same bout would pay twice. Outside the career nothing is booked, and only the way out is
 * chosen.
 */
#include "match/flow/results.h"

#include <algorithm>

#include "career/results_gate.h"
#include "data/career/booking.h"
#include "data/career/economy.h"
#include "data/career/people.h"
#include "data/career/progress.h"
#include "data/career/record.h"
#include "data/room_names.h"
#include "match/control.h"
#include "match/flow/sparring.h"
#include "shell/session.h"

// What a career bout earns the player.
struct Award {
    double points, perLevel;  // experience: always, and for every three of his levels
    double purse;             // his share of the purse
};
static Award awardOf(BoutResult result, Terms terms) {
    switch (result) {
        case BoutResult::win: return {50, 50, 1};
        case BoutResult::draw: return {30, 20, 0.5};
        // Being knocked out halves a loser's experience, but his quarter of the purse stays the
        // same.
        default: return terms == Terms::knockout ? Award{10, 10, 0.25} : Award{20, 20, 0.25};
    }
}

// The ladder moves first: it settles the bet, and may raise the level.
static void bookRecord(BoutResult result, Terms terms) {
    Fighter& player = *people.fighterPlayer;
    struct League {
        void (*win)(Terms);
        void (*loss)(Terms);
        void (*draw)(Terms);
        // These are references, so that counting through the table changes the real record.
        int &wins, &losses, &draws;
    };
    constexpr auto nobody = [](Terms) {};
    const League leagues[] = {
        {WinStatusBareknuckle, LoseStatusBareknuckle, DrawStatus, record.winsBareknuckle,
         record.lossesBareknuckle, record.drawsBareknuckle},
        {nobody, nobody, nobody, record.winsAmateur, record.lossesAmateur, record.drawsAmateur},
        {WinStatusPro, LoseStatusPro, DrawStatus, player.wins, player.losses, player.draws},
    };
    // The status is the row number, so the rows must stay in the order of the enum. Amateurs are
    // counted but move no ladder.
    const League& league = leagues[int(record.professionalStatus)];
    switch (result) {
        case BoutResult::win:
            league.win(terms);
            ++league.wins;
            break;
        case BoutResult::loss:
            league.loss(terms);
            ++league.losses;
            break;
        case BoutResult::draw:
            league.draw(terms);
            ++league.draws;
            break;
    }
}

void bookResult(BoutResult result, Terms terms) {
    if (!session.careerMode) return;
    const Award award = awardOf(result, terms);
    lastBout.didIWin = result;
    // Reckoned before `bookRecord()`, which may raise the level. A win at level 3 brings 50 + 50 *
    // 3 / 3 = 100 points. A street bout pays as well, but leaves the record alone.
    progress.points += award.points + award.perLevel * progress.level / 3;
    economy.cash += booking.purseThisFight * award.purse;
    if (booking.nextGame != BoutKind::street) bookRecord(result, terms);
}

bool BeltWonThisFight(const oControl& control) {
    // A belt he already held at the first bell doesn't count as won.
    for (std::size_t belt = 0; belt < record.champion.size(); ++belt)
        lastBout.beltsWon[belt] = record.champion[belt] && !control.beltsAtFightStart[belt];
    return std::ranges::count(lastBout.beltsWon, true) > 0;
}

RoomId roomAfterBout(const oControl& control) {
    if (!session.careerMode) return FightQuickExitRoom();
    // Belts are looked at only after a win; after any other result `beltsWon` is not touched here.
    const bool champion = lastBout.didIWin == BoutResult::win && BeltWonThisFight(control);
    return champion ? rm_champion : rm_aftermatch;
}
