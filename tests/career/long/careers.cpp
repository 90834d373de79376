// Whole careers, played from the main menu to retirement, with a line for each bout. The players
// take turns: a climber, a cheat, an idler, and a monkey who presses anything.
//
//     careers [COUNT [SEED [YEARS [SECONDS [DRAWN [LEARNER]]]]]]
//
// So many years each, after the guided tour, which only the climber takes; rounds of so many
// seconds (0: as the game has them); DRAWN 1 draws it all; LEARNER 1 sets the fourth difficulty, in
// which every opponent learns.

#include <algorithm>
#include <fstream>
#include <set>
#include <utility>

#include "ai/difficulty_menu_gate.h"
#include "app/start.h"
#include "career/results_gate.h"
#include "career/world/ladder/ladders.h"
#include "career/world/ladder/matchmaking.h"
#include "career/world/standing.h"
#include "data/career/body.h"
#include "data/career/booking.h"
#include "data/career/economy.h"
#include "data/career/mob.h"
#include "data/career/progress.h"
#include "data/career/story.h"
#include "data/career/training.h"
#include "data/room_names.h"
#include "data/tables.h"
#include "errands.h"
#include "fight/difficulty.h"
#include "hands.h"
#include "own_saves.h"
#include "shell/session.h"
#include "truths.h"

// What has happened in all careers, for the last line.
static std::set<std::string> seen;

// The set outlives each career, so an event in any of them counts for the whole run.
static void note(bool happened, const std::string& what) {
    if (happened) seen.insert(what);
}

// The insertion succeeds only the first time, which keeps the costly check to one for each kind of
// moment.
static void checkSaveOnce(const std::string& kind) {
    if (seen.insert("saved " + kind).second) checkSaveComesBack(kind.c_str());
}

// ---- Whom to fight ----

static bool holdsBelt(int place) { return LadderFighterHoldsBelt(*playersLadder()[place]); }

// The bottom place is left out before challenge() is asked.
static bool canBook(int place) {
    return place < lastPlace && challenge(place) == Challenge::accepted;
}

// The search goes from the top down, so the answer is the best-placed man who both accepts and
// suits. It gives -1 if there is none, which callers must tell from place 0.
static int firstOf(auto suits) {
    for (int place = 0; place < lastPlace; ++place) {
        if (canBook(place) && suits(place)) return place;
    }
    return -1;
}

static int bestMan() {
    const int champion = firstOf(holdsBelt);
    return champion >= 0 ? champion : firstOf([](int) { return true; });
}

static int mobsMan() {
    const int ally = firstOf([](int place) {
        // A place that belongs to no ally gives the end of the list, and the test against 4 must
        // come first to keep that out of mobQuest.
        const auto quest = std::ranges::find(mob.mobAlly, place) - mob.mobAlly.begin();
        return quest < 4 && mob.mobQuest[quest] == MobQuest::notOffered;
    });
    return isProfessional() && ally >= 0 ? ally : bestMan();
}

// ---- Ways of life: what each does on a day, before he ends it ----

static bool isSunday() { return calendar.activeDay == 0; }

// Sunday's business goes in this order for a reason: points are spent first, and isAmateur() is
// asked again after the licence, so a man who has just turned professional can see the doctor the
// same day.
static void getOn() {
    if (!isSunday()) return;
    spendSkillPoints();
    if (isAmateur() && progress.level >= 7 && economy.cash >= 5000) takeLicence(proLicence);
    if (!isAmateur()) seeDoctor();
}

static void sparWithAnybody() {
    Random& luck = habits.luck;
    // Values in braces are worked out from left to right, so the three draws keep their order and
    // a seed repeats the same career.
    const SparChoice choice{luck.upTo(SparSkill::count - 1), luck.upTo(SparPartner::count - 1),
                            luck.between(1, 3)};
    note(spar(choice), "spar");
}

constexpr const char* jobs[] = {"wood", "bottles", "lake"};

static void workAnywhere() {
    const int job = habits.luck.upTo(std::size(jobs) - 1);
    note(work(job), jobs[job]);
}

static void climb() {
    habits.boxing =
        record.fightLog.size() % 9 == 8 ? Boxing::randomButtons : Boxing::computerAgainstTiredMan;
    getOn();
    if (calendar.activeDay == 1) note(train(habits.luck.upTo(3), habits.luck.upTo(1)), "drill");
    if (calendar.activeDay == 2 && !isAmateur()) orderMealAndEat();
    if (calendar.activeDay == 3) workAnywhere();
    if (calendar.activeDay == 4 && !isAmateur()) sparWithAnybody();
}

static bool carries(int item) { return std::ranges::count(economy.inventory, item) > 0; }

// Any one item of the range is enough: if he carries one he buys nothing, otherwise he tries them
// in order and stops at the first that is sold to him.
static void stockUp(int firstItem, int lastItem) {
    for (int item = firstItem; item <= lastItem; ++item) {
        if (carries(item)) return;
    }
    for (int item = firstItem; item <= lastItem && !buy(item); ++item) continue;
}

// He dopes until he is caught, takes the bare-knuckle belt, and buys his way back.
static void cheat() {
    static bool wasCaught;
    // Remembered beyond the ban: after buying his licence back he is still a professional, so he
    // stays caught and leaves drugs alone. It is cleared once he is an amateur without a ban, as
    // in his next career.
    wasCaught = record.banned || (wasCaught && !isAmateur());
    habits.boxing = Boxing::computerAgainstTiredMan;
    getOn();
    if (isAmateur()) return;
    if (!economy.codeEntered) enterCodeFromMail();
    if (record.banned) {
        if (!record.licenseOwned[bareKnuckleLicence]) takeLicence(bareKnuckleLicence);
        // The fourth belt is his way back, and he waits until no bout is booked.
        if (record.champion[3] && !booking.hasOpponent) buyBackLicence();
        note(!record.banned, "buy-back");
    } else if (!wasCaught && economy.cash > 20000) {
        // Until a sample has been swapped in some career, he won't dope without clean urine and
        // buys no forbidden gear. Afterwards that path is covered and he turns to the contraband
        // too.
        const bool hasSwapped = seen.contains("swapped sample");
        if (!hasSwapped) stockUp(itemCleanUrine, itemCleanUrine);
        stockUp(itemStanozolol, itemEPO);
        if (hasSwapped) stockUp(itemPlasterOfParis, itemHazeOil);
        // He buys on any day but uses things only on Sundays.
        if (!isSunday() || (!hasSwapped && !carries(itemCleanUrine))) return;
        for (int item = itemPlasterOfParis; item <= itemEPO; ++item) use(item);
    }
}

static void idle() { habits.boxing = Boxing::randomButtons; }

// No monkey wins enough at the casino, or crosses the mob often enough: so it is done for him.
static void provokeTheMob() {
    if (!isProfessional() || !MobActive()) return;
    // The larger figure is kept, so real winnings above 2000 aren't reduced.
    economy.casinoTurnaround = std::max(economy.casinoTurnaround, 2000.0);
    if (story.cutsceneMobMoney.completed) mob.mobStats.friendliness = -5;
}

static void monkey() {
    provokeTheMob();
    habits.boxing = Boxing::computerAgainstTiredMan;
    getOn();
    if (!isAmateur() && !economy.codeEntered) enterCodeFromMail();
    // By himself he seldom strays this far.
    const int whim = habits.luck.upTo(20);
    if (whim < std::ssize(jobs)) return note(applyFor(whim), std::string("monkey: ") + jobs[whim]);
    if (whim == std::ssize(jobs)) {
        // The random buttons are for the spar alone; the habit is put back before he goes on, or
        // his next bout would be fought that way.
        habits.boxing = Boxing::randomButtons;
        note(spar({}), "monkey: spar");
        habits.boxing = Boxing::computerAgainstTiredMan;
    }
    monkeyAround(120);
}

// The order decides who plays: career number i gets row i modulo 4, so the default of four careers
// takes each life once. beginning runs once, day before every step, and opponent gives a place or
// -1.
static constexpr struct Life {
    const char* name;
    void (*beginning)();
    void (*day)();
    int (*opponent)();
} lives[] = {
    {"climber", takeTour, climb, bestMan},
    {"cheat", skipTour, cheat, mobsMan},
    {"idler", skipTour, idle, bestMan},
    {"monkey", skipTour, monkey, bestMan},
};

// ---- A career ----

static void noteProgress() {
    note(isProfessional(), "licence");
    note(record.champion[0] && record.champion[1] && record.champion[2], "three belts");
    note(record.careerDefenses > 0, "defence");
    note(record.champion[3], "bare-knuckle belt");
    note(record.banned, "ban");
    note(body.currentDrug != Drug::none, "drug");
    note(std::ranges::count(people.fighterPlayer->contraband, true) > 0, "contraband");
    note(economy.cash < 0, "debt");
    note(!training.sparInjuries.empty(), "hurt partner");
    note(mob.mobChampEmail, "mob's title offer");
    for (int quest = 0; quest < 4; ++quest)
        note(mob.mobQuest[quest] == MobQuest::settled, "mob's offer " + std::to_string(quest));
    note(story.cutsceneletsgo.completed, "rival");
    note(story.cutsceneDadFirst.completed, "father");
    note(story.cutsceneDadResult.completed, "father's fate");
    note(story.cutsceneMobMoney.completed, "collector");
    note(story.cutsceneMobTimeToKill.completed, "shootout");
}

static void printBout(const char* life, const FightLogEntry& bout) {
    // These tables are indexed by the enums' values, so they must follow the same order. The first
    // ending is blank.
    constexpr const char* leagues[] = {"amateur", "pro", "bare", "street"};
    constexpr const char* results[] = {"won", "lost", "drew"};
    constexpr const char* endings[] = {"", "KO", "TKO", "DQ", "points"};
    std::printf("%-7s %d %-7s %-4s %-6s %2d  %-24s level %2d  place %2d  belts %d  $%.0f\n", life,
                bout.year, leagues[int(bout.league)], results[int(bout.result)],
                endings[int(bout.ending)], bout.endRound, bout.name.c_str(), progress.level,
                playersPlace(), int(std::ranges::count(record.champion, true)), economy.cash);
}

// False: the career has ended.
static bool liveDay(const Life& life) {
    life.day();
    if (!backToMenu()) return false;
    const bool mayBox = !record.banned || record.licenseOwned[bareKnuckleLicence];
    // Booking takes a turn of its own: the function returns without ending the day, and the next
    // call lives the same date again, now with a bout ahead. A banned man without the bare-knuckle
    // licence skips this and lets the days pass.
    if (!hasBoutAhead() && mayBox) {
        if (callOut(life.opponent())) checkSaveOnce("a booking");
        return session.careerMode;
    }
    // Looked up before the day ends, because a sample that has vanished by the next morning is the
    // only sign that it was swapped.
    const bool hadSample = carries(itemCleanUrine);
    if (!endDay()) return false;
    note(hadSample && !carries(itemCleanUrine), "swapped sample");
    checkSaveOnce(isSunday() ? "a bout" : "a day's end");
    return true;
}

static void live(const Life& life, int years) {
    std::size_t printed = 0;
    int lastWeek = 0;
    // The hook refers to local variables here, so it is good only while this career runs; the next
    // one must set its own before reaching the menu.
    habits.atMenu = [&] {
        checkAtMenu();
        noteProgress();
        // Counting 53 weeks to a year keeps the sum rising over New Year: week 52 of year 0 gives
        // 52, week 0 of year 1 gives 53.
        const int week = calendar.activeYear * 53 + calendar.activeWeek;
        // The new week is stored in the same step in which it is compared with the old one.
        require(week >= std::exchange(lastWeek, week), "time runs backwards");
        // Several bouts may have been logged since the last menu; the counter prints each one
        // once.
        for (; printed < record.fightLog.size(); ++printed)
            printBout(life.name, record.fightLog[printed]);
    };
    nameBoxer();
    checkNewCareer();
    years > 1 ? life.beginning() : skipTour();  // the tour alone lasts over a year
    checkSaveOnce("a new career");
    // Taken after the beginning, so the years of the tour don't shorten the career.
    const int lastYear = calendar.activeYear + years;
    for (int day = 1; calendar.activeYear < lastYear; ++day) {
        if (!liveDay(life)) return note(true, "death");
        // Every 37th turn he leaves the game and comes back. As 37 is no multiple of 7, this falls
        // on changing days of the week.
        if (day % 37 != 0) continue;
        leaveAndReturn();
        checkSaveComesBack("leaving");
    }
    std::printf("%s retires at %d\n", life.name, people.fighterPlayer->age);
    retire();
}

// An errand that is refused does nothing, so a long career could pass without it.
static void checkNothingLeftOut() {
    for (const char* what : {"licence", "drill", "spar", "wood", "bottles", "lake", "father"})
        require(seen.contains(what), std::string("no career has come to this: ") + what);
}

// What the system says of this program's memory. A software driver's pictures count with it.
static long megabytes(std::string_view figure) {
    std::ifstream status("/proc/self/status");
    for (std::string word; status >> word && word != figure;) {
    }
    long kilobytes = 0;
    status >> kilobytes;
    return kilobytes / 1024;
}

int main(int count, char** words) {
    // In this mode one save is loaded and written back and nothing is played. It is settled before
    // the save area is set up and the game switched on.
    if (count == 3 && words[1] == std::string("again")) return loadAndSave(words[2]);
    // A missing argument takes the default, but one that isn't a number becomes 0.
    const auto number = [&](int place, int otherwise) {
        return count > place ? std::atoi(words[place]) : otherwise;
    };
    useOwnSaveArea();
    switchOn(number(5, 0) > 0);
    // The game's chance and the player's own luck are separate generators with one seed, so the
    // same arguments can repeat a run.
    chance.seed(number(2, 1));
    habits.luck.seed(number(2, 1));
    habits.roundSeconds = number(4, 0);
    const bool againstLearner = number(6, 0) > 0;
    if (againstLearner) {
        PugilistMenuStep(PugilistMenuCount());
        ApplyDifficultyTuning();
    }

    for (int i = 0; i < number(1, 4); ++i) live(lives[i % std::size(lives)], number(3, 23));
    // Shorter careers may rightly end before a licence or the father's scene, so they aren't held
    // to the list.
    if (number(3, 23) >= 10) checkNothingLeftOut();
    // Asked for the learner, a run that met none would otherwise pass without having tested
    // anything.
    require(!againstLearner || habits.metLearner, "no opponent has learnt");
    for (const std::string& what : seen) std::printf("%s; ", what.c_str());
    std::printf("all was true; the game holds %ld MB, and held %ld at most\n", megabytes("VmRSS:"),
                megabytes("VmHWM:"));
    endGame();
}
