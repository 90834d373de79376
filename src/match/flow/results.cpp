#include "match/flow/results.h"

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
static Award awardOf(BoutResult result, Ending ending) {
    switch (result) {
        case BoutResult::win: return {50, 50, 1};
        case BoutResult::draw: return {30, 20, 0.5};
        default: return ending == Ending::knockout ? Award{10, 10, 0.25} : Award{20, 20, 0.25};
    }
}

// The ladder moves first: it settles the bet, and may raise the level.
static void bookRecord(BoutResult result) {
    Fighter& player = *people.fighterPlayer;
    struct League {
        void (*win)();
        void (*loss)();
        void (*draw)();
        int &wins, &losses, &draws;
    };
    constexpr auto nobody = [] {};
    const League leagues[] = {
        {WinStatusBareknuckle, LoseStatusBareknuckle, DrawStatus, record.winsBareknuckle,
         record.lossesBareknuckle, record.drawsBareknuckle},
        {nobody, nobody, nobody, record.winsAmateur, record.lossesAmateur, record.drawsAmateur},
        {WinStatusPro, LoseStatusPro, DrawStatus, player.wins, player.losses, player.draws},
    };
    const League& league = leagues[int(record.professionalStatus)];
    switch (result) {
        case BoutResult::win:
            league.win();
            ++league.wins;
            break;
        case BoutResult::loss:
            league.loss();
            ++league.losses;
            break;
        case BoutResult::draw:
            league.draw();
            ++league.draws;
            break;
    }
}

void bookResult(BoutResult result, Ending ending) {
    if (!session.careerMode) return;
    const Award award = awardOf(result, ending);
    lastBout.didIWin = result;
    progress.points += award.points + award.perLevel * progress.level / 3;
    economy.cash += booking.purseThisFight * award.purse;
    if (booking.nextGame != BoutKind::street) bookRecord(result);
}

bool BeltWonThisFight(const oControl& control) {
    for (std::size_t belt = 0; belt < record.champion.size(); ++belt) {
        if (record.champion[belt] && !control.beltsAtFightStart[belt]) return true;
    }
    return false;
}

RoomId roomAfterBout(const oControl& control) {
    if (!session.careerMode) return FightQuickExitRoom();
    const bool champion = lastBout.didIWin == BoutResult::win && BeltWonThisFight(control);
    return champion ? rm_champion : rm_aftermatch;
}
