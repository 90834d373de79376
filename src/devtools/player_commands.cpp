// The console's commands for the player's own numbers. They act at once, and save nothing.

#include <algorithm>

#include "career/world/ladder/rankings.h"
#include "data/career/booking.h"
#include "data/career/calendar.h"
#include "data/career/economy.h"
#include "data/career/people.h"
#include "data/career/progress.h"
#include "data/career/record.h"
#include "devtools/commands.h"
#include "engine/random.h"

// The sign is a template argument, which makes two commands out of one function, and also the
// factor for the amount.
constexpr int more = 1, less = -1;

// "add cash" or "remove cash"
static std::string typedName(int sign, const std::string& what) {
    return (sign == more ? "add " : "remove ") + what;
}

// Works in double and stops at 0 before converting back, so 2 less 5 gives 0 and not a negative
// number. The amount must hold a number, which is why the callers ask consoleAmountValid first.
template <class Number>
static void consoleChange(Number& value, const Word& amount, int sign) {
    value = Number(std::max(0.0, value + *amount.number * sign));
}

// ---- Cash, level, week, skill points ----

template <int sign>
static Report consoleChangeCash(const Arguments& given) {
    const std::string name = typedName(sign, "cash");
    const Word amount = given.at(0, "1000");
    if (!consoleAmountValid(name, amount, 100000)) return {};
    consoleChange(economy.cash, amount, sign);
    return filled("{0} {1} - cash now {2}", name, *amount.number, economy.cash);
}

template <int sign>
static Report consoleChangeLevel(const Arguments& given) {
    const std::string name = typedName(sign, "level");
    const Word amount = given.at(0, "1");
    if (!consoleAmountValid(name, amount)) return {};
    consoleChange(progress.level, amount, sign);
    // Set together with the level, so that the two agree after the command.
    progress.level_show = progress.level;
    return filled("{0} {1} - level now {2}", name, *amount.number, progress.level);
}

template <int sign>
static Report consoleChangeWeek(const Arguments& given) {
    const std::string name = typedName(sign, "week");
    const Word amount = given.at(0, "1");
    if (!consoleAmountValid(name, amount)) return {};
    consoleChange(calendar.activeWeek, amount, sign);
    return filled("{0} {1} - active week now {2}", name, *amount.number, calendar.activeWeek);
}

template <int sign>
static Report consoleChangeSkill(const Arguments& given) {
    const std::string name = typedName(sign, "skill");
    const Word amount = given.at(0, "1");
    if (!consoleAmountValid(name, amount)) return {};
    consoleChange(progress.skillPoints, amount, sign);
    // Only adding touches the count of new points; removing takes from the total alone.
    if (sign == more) consoleChange(progress.skillPointsNew, amount, sign);
    return filled("{0} {1} - skill points now {2}", name, *amount.number, progress.skillPoints);
}

// ---- Records ----

namespace {

// One row for each league. It holds pointers to the live counters, so the change and the report
// after it use the same numbers. Wins, losses and draws must stand in the order of RecordResult,
// because the result is the index.
struct LeagueRecord {
    const char* word;
    const char* name;
    std::array<int*, 3> counts;  // by RecordResult
};

}  // namespace

// The first argument picks the league and the second is the amount. With "pro 5" the add-win
// command finds the pro row, adds 5 to the player's wins and reports all three counts. Pro counts
// live in the player's Fighter, the other two leagues' in the record.
template <int sign, RecordResult which>
static Report consoleChangeResult(const Arguments& given) {
    Fighter& player = *people.fighterPlayer;
    const LeagueRecord leagues[] = {
        {"am", "Amateur", {&record.winsAmateur, &record.lossesAmateur, &record.drawsAmateur}},
        {"pro", "Pro", {&player.wins, &player.losses, &player.draws}},
        {"bk",
         "Bareknuckle",
         {&record.winsBareknuckle, &record.lossesBareknuckle, &record.drawsBareknuckle}},
    };
    constexpr const char* results[] = {"win", "loss", "draw"};
    const std::string name = typedName(sign, results[int(which)]);
    const Word amount = given.at(1, "1");
    for (const auto& [word, league, counts] : leagues) {
        if (lowerCase(given[0].text) != word) continue;
        if (!consoleAmountValid(name + " " + word, amount)) return {};
        consoleChange(*counts[int(which)], amount, sign);
        return filled("{0} record now {1}-{2}-{3} (wins-losses-draws)", league, *counts[0],
                      *counts[1], *counts[2]);
    }
    // Reached when the first word matched no row; nothing has been changed by then.
    return refuse(filled("{0} needs am, pro or bk, e.g. {0} pro 5", name));
}

// Makes up one fight and pushes it to the career's log. chance.upTo(n) gives 0 to n, both
// included, as its use for ladder indices shows.
static void inventFight() {
    const auto league = League(chance.upTo(3));
    const Ladder& ladder = league == League::bareKnuckle ? people.bkFighter : people.proFighter;
    FighterRef opponent;
    // The ladder can hold the player too, so it draws again until the name is another's. It needs
    // at least one other name on the ladder to end.
    do opponent = ladder[chance.upTo(proFighterNum - 1)];
    while (opponent->nameID == people.myName);

    const auto result = RecordResult(chance.upTo(2));
    // A draw is given a decision; a win or a loss takes one of the endings 1 to 4.
    const auto ending =
        result == RecordResult::draw ? FightEnding::decision : FightEnding(1 + chance.upTo(3));
    // A decision gets an even length, 4, 6, 8, 10 or 12 rounds; other endings fall in rounds 1 to
    // 12.
    const int round =
        ending == FightEnding::decision ? 4 + 2 * chance.upTo(4) : 1 + chance.upTo(11);
    const int month = chance.upTo(11);
    // This year or one of the five before it: 2025 to 2030 when the calendar shows 2030.
    const int year = calendar.displayYear - chance.upTo(5);
    careerFightLogPush(*opponent, result, ending, round, league, month, year);
}

static Report addRecord(const Arguments& given) {
    const Word count = given.at(0, "1");
    if (!careerIsLoaded("add record") || !consoleAmountValid("add record", count)) return {};
    for (int i = 0; i < count.number; ++i) inventFight();
    return filled("add record {0} - {1} fight(s) in the log", *count.number,
                  record.fightLog.size());
}

static Report removeRecord(const Arguments& given) {
    const Word count = given.at(0, "1");
    if (!careerIsLoaded("remove record") || !consoleAmountValid("remove record", count)) return {};
    std::vector<FightLogEntry>& log = record.fightLog;
    if (log.empty()) return refuse("remove record: the log is already empty");

    // Copied before the resize, which destroys the entry that the message names.
    const std::string newest = log.back().name;
    // Never more than the log holds: asking for 10 with 3 in the log removes 3. The newest fights
    // stand at the back, so the resize takes them first.
    const std::size_t removed = std::min(std::size_t(*count.number), log.size());
    log.resize(log.size() - removed);
    if (removed > 1)
        return filled("remove record {0} - {1} fight(s) left in the log", removed, log.size());
    return filled("remove record - took off the fight with {0}, {1} fight(s) left in the log",
                  newest, log.size());
}

// ---- Ladder, weight, calendar, licences ----

template <int towardsBottom>
static Report changeRank(const Arguments& given) {
    // Rank 0 is the top of the ladder, so going down adds to the index and going up subtracts.
    const std::string name = towardsBottom == more ? "rank down" : "rank up";
    const Word steps = given.at(0, "1");
    if (!consoleAmountValid(name, steps)) return {};
    if (record.professionalStatus != ProfessionalStatus::professional)
        return refuse(name + " only works on the pro ladder - use go pro first");
    // A reference, so that the report below reads the rank as it is after the swap.
    const int& ranking = people.fighterPlayer->ranking;
    // Steps past either end stop there: 5 up from rank 3 gives 0. If that is where the player
    // already stands, no swap is made.
    const int target =
        std::clamp(ranking + int(*steps.number) * towardsBottom, 0, proFighterNum - 1);
    if (target != ranking) RankPlayerSwap(people.proFighter, target);
    return filled("Pro ranking now {0}", ranking);
}

static Report setWeight(const Arguments& given) {
    // The target weight is used only when nothing was typed. A typed word that is no number leaves
    // this empty, and an empty optional compares as less than 1, so the test below refuses it as
    // well.
    const std::optional<double> weight = given[0] ? given[0].number : booking.weightToMake;
    if (!(weight >= 1))
        return refuse(
            "set weight takes a weight in lbs, e.g. set weight 210 - or nothing for the "
            "target weight");
    people.fighterPlayer->weight = *weight;
    return filled("Weight set to {0}", *weight);
}

// Sets the day and nothing else; no day in between is played out here. skipYear does the same with
// the week.
static Report skipWeek(const Arguments&) {
    calendar.activeDay = 6;
    return "Day set to Saturday";
}

static Report skipYear(const Arguments&) {
    calendar.activeWeek = 53;
    return filled("Skipping to the end of {0}", calendar.displayYear);
}

// Status and licence are set together. The status is also what the rank commands ask for.
void turnProfessional() {
    record.professionalStatus = ProfessionalStatus::professional;
    record.licenseOwned[1] = true;
}

static Report goPro(const Arguments&) {
    turnProfessional();
    return "Player status professional";
}

// No command in the table below lifts the ban again.
static Report goBanned(const Arguments&) {
    record.banned = true;
    return "Player status banned";
}

std::span<const Command> playerCommands() {
    using enum RecordResult;
    // Static, because the span that is returned points into it. The two rank commands take their
    // signs the other way round from the rest: up is less.
    static constexpr Command commands[] = {
        {"addCash", consoleChangeCash<more>},
        {"removeCash", consoleChangeCash<less>},
        {"addLevel", consoleChangeLevel<more>},
        {"removeLevel", consoleChangeLevel<less>},
        {"addWeek", consoleChangeWeek<more>},
        {"removeWeek", consoleChangeWeek<less>},
        {"addSkill", consoleChangeSkill<more>},
        {"removeSkill", consoleChangeSkill<less>},
        {"addWin", consoleChangeResult<more, win>},
        {"addLoss", consoleChangeResult<more, loss>},
        {"addDraw", consoleChangeResult<more, draw>},
        {"removeWin", consoleChangeResult<less, win>},
        {"removeLoss", consoleChangeResult<less, loss>},
        {"removeDraw", consoleChangeResult<less, draw>},
        {"addRecord", addRecord},
        {"removeRecord", removeRecord},
        {"rankUp", changeRank<less>},
        {"rankDown", changeRank<more>},
        {"setWeight", setWeight},
        {"skipWeek", skipWeek},
        {"skipYear", skipYear},
        {"goPro", goPro},
        {"goBanned", goBanned},
    };
    return commands;
}
