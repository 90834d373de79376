/*
 * Decides a bout between two men of the professional ladder and turns it into records, places and
 * a headline. The order is drawPair, recheckPair, simulate, recordResult and moveLadder. The men
 * are kept as places, not as fighters, so records and headline must be made while both still stand
 * where they were drawn. A smaller place is a better one.
 */
#include "career/world/ladder/world_news.h"

#include <utility>

#include "career/world/ladder/rankings.h"
#include "data/career/people.h"
#include "data/ladder.h"
#include "engine/fields.h"
#include "engine/num.h"
#include "engine/random.h"
#include "text/terms.h"

void NewsBout::fields(Fields& f) {
    f("fighter", fighter).index(proFighterNum);
    f("fighterPoints", fighterPoints);
    f("winner", winner).in(-1, 1);
    f("loser", loser).in(-1, 1);
    f("simPending", simPending);
}

static Fighter& at(int place) { return *people.proFighter[place]; }

void NewsBout::drawPair() {
    *this = {};
    fighter[0] = chance.upTo(59);
    // A man from the top sixteen meets somebody from places 0 to 20: place 7 can't draw place 40,
    // while place 30 can. Both draws may hit the same place, which recheckPair settles.
    fighter[1] = chance.upTo(fighter[0] <= 15 ? 20 : 59);
}

void NewsBout::recheckPair() {
    const int player = people.fighterPlayer->ranking, opponent = people.fighterOpponent->ranking;
    const auto redrawIf = [&](auto isOut) {
        for (int& place : fighter)
            if (isOut(place)) place = chance.upTo(58);
    };
    // The passes run one after the other, so a man who steps in for the player is still tested as
    // opponent and as champion.
    redrawIf([&](int place) { return place == player; });
    redrawIf([&](int place) { return place == opponent; });
    redrawIf([](int place) {
        const auto& belt = at(place).belt;
        return belt[0] != -1 || belt[1] != -1 || belt[2] != -1;
    });
    // A man can't box himself: 12 against 12 becomes 12 against 13, unless 13 is the player, his
    // opponent or past the end of the ladder.
    if (fighter[0] != fighter[1]) return;
    const int next = fighter[0] + 1;
    const bool taken = next == player || next == opponent || next == proFighterNum;
    fighter[1] = taken ? chance.upTo(58) : next;
}

static void declare(NewsBout& bout, int winner) {
    bout.winner = winner;
    bout.loser = winner < 0 ? -1 : 1 - winner;
}

void NewsBout::simulate() {
    const auto skill = [&](int side, SkillIndex which) { return at(fighter[side]).skill[which]; };
    // The second man leads if he is faster by 5 or more; otherwise the first does. Speeds of 60
    // and 64 leave side 0 in the lead, 60 and 65 give it to side 1.
    const int leads = skill(1, speedSkill) >= skill(0, speedSkill) + 5, trails = 1 - leads;
    if (skill(trails, agilitySkill) < skill(leads, agilitySkill))
        fighterPoints[leads] += chance.real(1, 4);
    if (skill(leads, staminaSkill) > skill(trails, staminaSkill))
        fighterPoints[trails] += chance.real(2, 4);
    else
        fighterPoints[leads] += chance.real(1, 4);
    for (const int side : {0, 1}) {
        if (fighter[side] < fighter[1 - side]) fighterPoints[side] += 3;
        // With the 3 points for the better place, the man at the top gets 9. The skills give 8 at
        // most, so on points alone he can't be beaten.
        if (fighter[side] == 0) fighterPoints[side] += 6;
    }

    // Of sixteen equal chances, two hand the win to one side or the other whatever the points say,
    // and a third makes a draw half the time.
    const int luck = chance.upTo(15);
    if (luck == 1 || luck == 2)
        declare(*this, luck - 1);
    else if ((luck == 3 && chance.upTo(1) == 0) || num::eq(fighterPoints[0], fighterPoints[1]))
        declare(*this, -1);
    else
        declare(*this, fighterPoints[0] > fighterPoints[1] ? 0 : 1);
    simPending = true;
}

void NewsBout::recordResult() {
    // The flag is taken down as it is read, so a second call adds nothing to the records.
    if (!std::exchange(simPending, false)) return;
    // Overrules even a draw. Side 0 is looked at last, so he wins if both are avoided.
    for (const int side : {1, 0})
        if (at(fighter[side]).avoided.value_or(false)) declare(*this, side);
    fightersRecordMatch(at(fighter[0]), at(fighter[1]),
                        winner < 0    ? MatchResult::draw
                        : winner == 0 ? MatchResult::firstWins
                                      : MatchResult::secondWins);
}

void NewsBout::moveLadder() const {
    // A winner who already stood higher keeps his place, and a draw moves nobody.
    if (winner >= 0 && fighter[1 - winner] < fighter[winner])
        RankAIFighterSwap(fighter[winner], fighter[1 - winner]);
}

std::string NewsBout::headline() const {
    if (winner < 0) return LocF("NEWS_World_Draw", at(fighter[0]).nameID, at(fighter[1]).nameID);
    const int won = fighter[winner], lost = fighter[1 - winner];
    // Above zero when the winner came from below. Place 30 beating place 5 gives 25, an upset; 12
    // beating 18 gives -6, a comfortable win. Gaps of 10 to 19 either way get the plain wording.
    const int placesBelow = won - lost;
    const char* key = placesBelow >= 20                      ? "NEWS_World_Upset"
                      : placesBelow > 0 && placesBelow < 10  ? "NEWS_World_Surprise"
                      : placesBelow < 0 && placesBelow > -10 ? "NEWS_World_Comfortable"
                      : placesBelow <= -20                   ? "NEWS_World_Demolition"
                                                             : "NEWS_World_Beats";
    return LocF(key, at(won).nameID, at(lost).nameID);
}
