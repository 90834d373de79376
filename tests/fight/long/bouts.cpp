// Hundreds of whole bouts, computer against computer, over all styles and difficulties, and a table
// of how they went. Fails when a bout hangs, or when the boxers never do something that they can.
//
//     bouts [COUNT [SEED [standard|fourth]]]

#include <algorithm>
#include <cstdio>
#include <cstdlib>
#include <map>
#include <set>
#include <string>
#include <vector>

#include "app/game.h"
#include "app/start.h"
#include "course.h"
#include "data/bout.h"
#include "data/career/booking.h"
#include "data/career/people.h"
#include "data/career/record.h"
#include "data/cast.h"
#include "data/room_names.h"
#include "data/tables.h"
#include "engine/clock.h"
#include "engine/files.h"
#include "engine/random.h"
#include "fight/difficulty.h"
#include "own_saves.h"
#include "shell/settings.h"

namespace {

// ---- The table ----

struct Row {
    // Sums over the bouts of one row; the averages and shares are worked out only in print().
    int bouts = 0, knockouts = 0, stoppages = 0, decisions = 0, disqualified = 0, firstWins = 0;
    double knockdowns = 0, rocks = 0, rounds = 0, wholeRounds = 0;
    Round all;                // of the rounds that weren't cut short
    std::map<int, Round> by;  // some of them
    std::map<int, int> count;

    // A knockout is known by the ending itself. Whatever else isn't a decision was stopped by the
    // referee, and the stoppage type separates disqualifications from the rest.
    void add(const Course& course) {
        ++bouts;
        const int ending = course.ending;
        const bool knockout =
            ending == MatchState::knockedOutOne || ending == MatchState::knockedOutTwo;
        knockouts += knockout;
        if (ending == MatchState::decision)
            ++decisions;
        else if (!knockout)
            ++(course.stoppage == StoppageType::disqualification ? disqualified : stoppages);
        firstWins += course.winner == 0;
        knockdowns += course.knockdowns;
        rocks += course.rocks;
        rounds += double(course.rounds.size());
        // Only a decision comes after a complete last round. A bout stopped in the fifth counts 5
        // rounds but 4 whole ones, so that short rounds don't pull down the averages.
        const std::size_t whole = course.rounds.size() - (ending != MatchState::decision);
        wholeRounds += double(whole);
        for (std::size_t i = 0; i < whole; ++i) {
            const Round& one = course.rounds[i];
            // Each whole round goes into the total and into the sum for its own number, counted
            // from 1.
            for (Round* const sum : {&all, &by[int(i) + 1]}) {
                sum->thrown += one.thrown;
                sum->landed += one.landed;
                sum->stamina += one.stamina;
                sum->health += one.health;
            }
            ++count[int(i) + 1];
        }
    }
    void print(const std::string& name) const {
        const auto share = [&](int some) { return 100.0 * some / bouts; };
        std::printf("%-20s%6d%7.1f%7.1f%7.1f%6.0f%%%6.0f%%%6.0f%%%6.0f%%%6.0f%%%8.0f%7.0f%%",
                    name.c_str(), bouts, rounds / bouts, knockdowns / bouts, rocks / bouts,
                    share(knockouts), share(stoppages), share(disqualified), share(decisions),
                    share(firstWins), all.thrown / wholeRounds, 100 * all.landed / all.thrown);
        // Later rounds are reached by fewer bouts, so each is divided by its own count and not by
        // that of all bouts. A round that no bout completed is left out.
        for (const int round : {1, 5, 9, 12}) {
            const auto found = by.find(round);
            if (found == by.end()) continue;
            const int many = count.at(round);
            std::printf("  %4.0f%4.0f%4.0f", found->second.thrown / many,
                        found->second.stamina / many, found->second.health / many);
        }
        std::printf("\n");
    }
};

bool fightStandardOpponent(int bouts, std::uint64_t seed) {
    const char* const styles[] = {"balanced", "slick", "bully"};
    const char* const difficulties[] = {"easy", "normal", "hard"};
    std::map<std::string, Row> byStyles;
    Row byDifficulty[3], all;
    std::set<BoxerState> reached;
    bool good = true;
    const double began = threadSeconds();
    for (int i = 0; i < bouts; ++i) {
        // Each bout gets its own seed, for instance 1 + 2 * 7919 = 15839 for the third bout of
        // seed 1. How many random numbers one bout uses therefore doesn't shift the draws of the
        // next.
        chance.seed(seed + std::uint64_t(i) * 7919);
        // Difficulties go round in threes and referees in fours, so twelve bouts in a row contain
        // each pairing once.
        settings.difficulty = Difficulty(i % 3);
        ApplyDifficultyTuning();
        bout.quickRef = tables.ref[i % 4];
        // Each boxer is a copy of his own, so the same man can be drawn for both corners.
        const auto anybody = [] {
            return clone(cast.existingFighter[chance.upTo(cast.existingFighterBaseCount - 1)]);
        };
        people.fighterPlayer = anybody();
        people.fighterOpponent = anybody();
        const Course course = fightBout();
        if (course.silentMinute) std::printf("bout %d: a minute without a punch\n", i);
        good &= course.wentOn && !course.silentMinute;
        reached.insert(course.reached.begin(), course.reached.end());

        // The two styles are put in order, so that slick against bully and bully against slick
        // share a row.
        const auto [one, other] = std::minmax(
            {int(people.fighterPlayer->boxingStyle), int(people.fighterOpponent->boxingStyle)});
        byStyles[std::string(styles[one]) + ", " + styles[other]].add(course);
        byDifficulty[i % 3].add(course);
        all.add(course);
    }
    // At 60 frames a second, 3600 frames are a minute of the game. The figure printed is processor
    // time per such minute.
    const double minutes = gameClock.frame / 3600.0,
                 perMinute = (threadSeconds() - began) / minutes;

    std::printf(
        "                     bouts rounds  downs  rocks     KO   stop     DQ  points  first "
        "punches"
        "  landed  rounds 1, 5, 9, 12: punches, stamina, health\n");
    for (const auto& [name, row] : byStyles) row.print(name);
    for (int i = 0; i < 3; ++i) byDifficulty[i].print(difficulties[i]);
    all.print("all");
    std::printf("60 seconds take %.3f s\n", perMinute);

    // Every state listed must occur in at least one bout. With a small COUNT a rare one may be
    // absent by mere chance, and the run then fails too.
    for (const int state :
         {0, 1, 2, 3, 4, 5, 6, 8, 9, 10, 11, 12, 13, 14, 15, 16, 19, 20, 21, 22}) {
        if (reached.contains(BoxerState(state))) continue;
        std::printf("state %d was never reached\n", state);
        good = false;
    }
    return good;
}

}  // namespace

int main(int count, char** words) {
    const int bouts = count > 1 ? std::atoi(words[1]) : 1000;
    const std::uint64_t seed = count > 2 ? std::strtoull(words[2], nullptr, 10) : 1;
    const std::string only = count > 3 ? words[3] : "";
    useOwnSaveArea();
    startGame({.drawing = false, .simulated = true, .empty = true});
    makeWorld();
    booking.thisArena = rm_match;
    record.professionalStatus = ProfessionalStatus::professional;
    bout.numberOfRounds = 12;
    bout.quickController1 = bout.quickController2 = 0;

    bool good = true;
    // Without a third word both kinds of bout are played. The &= still calls the second after the
    // first has failed, so both tables are printed.
    if (only != "fourth") good &= fightStandardOpponent(bouts, seed);
    if (only != "standard") good &= fightInTheFourth(bouts, seed);
    endGame();
    return good ? 0 : 1;
}
