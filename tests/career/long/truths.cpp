/*
 * Tests the state of a running career against rules that must hold, and compares new careers and
 * saved files with earlier ones. The static checks read the shared career globals, and checkAtMenu
 * runs them one after the other whenever the hub's menu is idle. checkNewCareer keeps the starting
 * values it met first and holds later careers against them. checkSaveComesBack copies a save into
 * a directory of its own, starts this program again on it, and compares the two files once that
 * process has ended. loadAndSave is the work of that second process, and its return value tells
 * the first whether the slot was loaded and written.
 */
#include "truths.h"

#include <algorithm>
#include <cmath>
#include <filesystem>
#include <map>
#include <set>

#include "app/game.h"
#include "app/start.h"
#include "career/mail_gate.h"
#include "career/world/ladder/ladders.h"
#include "career/world/ladder/matchmaking.h"
#include "career/world/ladder/rivals.h"
#include "career/world/standing.h"
#include "data/career/body.h"
#include "data/career/booking.h"
#include "data/career/economy.h"
#include "data/career/mob.h"
#include "data/career/progress.h"
#include "data/career/state.h"
#include "data/career/story.h"
#include "data/ladder.h"
#include "data/new_career.h"
#include "data/sounds/career.h"
#include "data/sounds/crowd.h"
#include "data/sounds/interface.h"
#include "data/sounds/music.h"
#include "data/sounds/work.h"
#include "engine/fields.h"
#include "engine/files.h"
#include "engine/names.h"
#include "hands.h"
#include "shell/save_slots.h"

// Both ends belong to the range. A value that is not a number fails either comparison, so it
// counts as outside.
static bool within(double value, double least, double most) {
    return value >= least && value <= most;
}

// ---- At the menu ----

static void checkLadder(const Ladder& ladder, std::span<const int> belts) {
    // A set drops equal references, so a man entered at two places makes it smaller than the
    // ladder.
    require(std::set(ladder.begin(), ladder.end()).size() == ladder.size(),
            "somebody stands twice on a ladder");
    for (int place = 0; place < proFighterNum; ++place) {
        const Fighter& man = *ladder[place];
        // A man's place is kept twice, as his index on the ladder and in his own ranking. Code
        // that moves somebody must change both.
        require(man.ranking == place, man.nameID + " doesn't know his place");
        // The purse falls by 150 with each place and may stray by 45. At place 0 that is 14,955 to
        // 15,045, and at place 40 it is 8,955 to 9,045.
        require(std::abs(man.purse - (100 - place) * 150) <= 45, man.nameID + " has a wrong purse");
    }
    require(playersEntry(ladder)->nameID == people.myName, "the player's place has another name");
    // The player's belts are kept in record.champion. If his ladder entry carried one too, the
    // count below would find two holders.
    require(!LadderFighterHoldsBelt(*playersEntry(ladder)), "the player's entry holds a belt");
    for (const int belt : belts) {
        // A belt is held when its own slot contains its own number, so belt 2 is held where
        // belt[2] is 2.
        const auto holds = [&](const FighterRef& man) { return man->belt[belt] == belt; };
        // The flag in record.champion adds one if the player is champion. Then no man on the
        // ladder may hold the belt, and otherwise exactly one must.
        require(std::ranges::count_if(ladder, holds) + record.champion[belt] == 1,
                "belt " + std::to_string(belt) + " hasn't exactly one holder");
    }
}

// Both ladders are checked whichever one the player fights on, because the world goes on for both.
static void checkWorld() {
    checkLadder(people.proFighter, proBelts);
    checkLadder(people.bkFighter, bareKnuckleBelts);
    const auto isAvoided = [](const FighterRef& man) { return fighterIsAvoided(*man); };
    require(std::ranges::count_if(people.proFighter, isAvoided) == 1, "not one man is avoided");
    // An amateur's opponent is left out, since the comparison is with the player's entry on a
    // ladder.
    if (booking.hasOpponent && !isAmateur()) {
        require(people.fighterOpponent != playersEntry(playersLadder()), "he has booked himself");
    }
    require(within(calendar.activeDay, 0, 6) && within(calendar.activeWeek, 0, 52), "no such day");
    // Two years are counted side by side, the career's from 0 and the one on display from 2026.
    // They must advance together, so career year 3 is shown as 2029.
    require(calendar.displayYear - calendar.activeYear == 2026, "the years have come apart");
}

static void checkBoxer() {
    Fighter& player = *people.fighterPlayer;
    // He begins at 17 and ages with the career's year, not with the day of his birth: in year 3 he
    // must be 20.
    require(player.age == 17 + calendar.activeYear, "he has the wrong age");
    // The loop counts through the skills by number, so it relies on speedSkill and gritSkill being
    // the first and last. Each skill has its own cap, and none may fall to 0.
    for (int skill = speedSkill; skill <= gritSkill; ++skill)
        require(within(player.skill[skill], 1, progress.skillCap[skill]),
                "a skill is out of range");
    // Each part is held against its own maximum, which can differ from man to man. Zero is still
    // allowed.
    for (int part = headPart; part <= rightHandPart; ++part) {
        require(within(fighterVitals(player, part), 0, fighterVitalsMax(player, part)),
                "a vital is out of range");
    }
    require(within(economy.energyBetweenMatch, 0, 5), "his energy is out of range");
    require(within(body.nutritionPercent, 1, 100), "his nutrition is out of range");
    require(within(booking.weightToMake, 200, 260), "the limit is out of range");
    require(player.weight >= 120, "he has starved");
    require(economy.inventory.size() <= 8, "his bag overflows");
    // level_show is the level the player has been shown. At the idle menu it must have caught up
    // with the real one.
    require(progress.level_show == progress.level, "a level was never shown");
    // One infinite term, or one that is not a number, spoils the whole sum, so a single test
    // covers all five.
    require(
        std::isfinite(economy.cash + player.weight + progress.xp + record.fans + body.heartrate),
        "a number is none");
}

// The order is wins, losses, draws, as in the arrays that checkBooks compares.
static std::string tally(const std::array<int, 3>& bouts) {
    return std::to_string(bouts[0]) + "-" + std::to_string(bouts[1]) + "-" +
           std::to_string(bouts[2]);
}

// The fight log and the running totals are written separately, so counting the log again shows
// whether a bout was missed or entered twice.
static void checkBooks() {
    std::map<League, std::array<int, 3>> logged;
    // The result serves as the index, so RecordResult must number win, loss and draw as 0, 1 and 2
    // to match the array compared below. A league seen for the first time starts from three zeros.
    for (const FightLogEntry& bout : record.fightLog) ++logged[bout.league][int(bout.result)];
    // The bout that the man on the parachute ends is in the log as a draw, but on no record.
    logged[League::professional][int(RecordResult::draw)] -=
        story.cutsceneParachuteGuyNews.activated;
    for (const auto& [league, licence] : {std::pair{League::amateur, ProfessionalStatus::amateur},
                                          {League::professional, ProfessionalStatus::professional},
                                          {League::bareKnuckle, ProfessionalStatus::bareKnuckle}}) {
        const auto [wins, losses, draws] = playersRecord(licence);
        // Looking up a league without bouts creates 0-0-0, which is what the record of an unused
        // licence must say too.
        require(logged[league] == std::array{wins, losses, draws},
                "the log says " + tally(logged[league]) + ", the record " +
                    tally({wins, losses, draws}));
    }
    // A ban has two effects that must come together: he fights bare-knuckle, and the professional
    // licence is gone.
    require(!record.banned || (isBareKnuckle() && !record.licenseOwned[proLicence]),
            "a banned man has kept his licence");
    require(!economy.betOn || booking.hasOpponent, "a bet rides on no bout");
}

// The rival is due after ten bouts and his news after thirty. Each Sunday after a bout plays one
// scene, and the father and the mob may have theirs first.
static void checkStory() {
    // The slack for scenes that go first moves the limits from 10 to 19 and from 30 to 39. With 18
    // decided bouts the rival may still be missing, with 19 he may not.
    constexpr int othersFirst = 9;
    const FightRecord bouts = playersRecord(ProfessionalStatus::professional);
    // Draws are left out, so a career with many of them gets no nearer to either limit.
    const int decided = bouts.wins + bouts.losses;
    require(decided < 10 + othersFirst || story.cutsceneletsgo.completed, "the rival never came");
    require(decided < 30 + othersFirst || story.cutsceneVadazeResult.completed,
            "the news never told of the rival");
}

static void checkMail() {
    std::set<int> seen;
    for (const Email& mail : inbox.emailList) {
        // Sender and body are joined so that one search covers both, and so that a failure prints
        // the whole mail.
        const std::string text = mail.name + mail.content;
        require(!mail.name.empty() && !mail.content.empty(), "a mail is empty: " + text);
        // The first two are beginnings of text keys that found no text. The others are places that
        // no argument filled.
        for (const char* raw : {"EMAIL_", "UI_", "{0}", "{1}", "{2}"})
            require(text.find(raw) == text.npos, "a mail shows a key or a place: " + text);
        // Mails without a number share msgid -1, so they can't be told apart by it. A numbered
        // mail with an amount may also stand more than once.
        const bool mayRepeat = mail.msgid == -1 || mail.amount;
        // The insertion comes before the test of mayRepeat, so the number is noted even for a mail
        // that may repeat.
        require(seen.insert(mail.msgid).second || mayRepeat, "a mail stands twice: " + text);
    }
}

// These sounds belong to screens and scenes that should be over by now. One that still plays here
// was not stopped on the way out.
static void checkQuiet() {
    for (const Sound loop : {computerhum, Dark_Web_Menu, aTicktock, XP, audience, excitedcrowdloop,
                             audienceCheerLoop, undergroundCrowd, bassloop, aGymLoop, aBackyardLoop,
                             aConBelt, aSprayLoop, aFishingLoop, aRodLoop}) {
        require(!sound::isPlaying(loop), std::string(loop->name) + " sounds on");
    }
}

// The first broken rule ends the program, so the order decides which one is reported when several
// are broken.
void checkAtMenu() {
    checkWorld();
    checkBoxer();
    checkBooks();
    checkStory();
    checkMail();
    checkQuiet();
}

// ---- A new career ----

void checkNewCareer() {
    // A field belongs here only if each career starts it with the same value. One that luck
    // decides would fail at the second career.
    static constexpr const char* alike[] = {"activeDay",
                                            "activeWeek",
                                            "displayYear",
                                            "cash",
                                            "level",
                                            "xp",
                                            "xpSkill",
                                            "fans",
                                            "inventory",
                                            "mealInventory",
                                            "length(emailList)",
                                            "length(fightLog)",
                                            "champion",
                                            "titleDefenses",
                                            "careerDefenses",
                                            "knockouts",
                                            "licenseOwned",
                                            "banned",
                                            "wentPro",
                                            "wonProBelt",
                                            "currentDrug",
                                            "codeEntered",
                                            "darkWebUsed",
                                            "mobQuest",
                                            "mobStats",
                                            "mobChampEmail",
                                            "mobLoseChamp",
                                            "mobDrained",
                                            "betOn",
                                            "casinoTurnaround",
                                            "eventIndex",
                                            "rivalMetYear",
                                            "rivalProEntered",
                                            "foughtRivera",
                                            "heartDamage",
                                            "idealRestingHeart",
                                            "bestScores",
                                            "sparInjuries",
                                            "filterEnabled",
                                            "cutsceneIndex",
                                            "cutsceneletsgo",
                                            "cutsceneDadFirst",
                                            "cutsceneMobTimeToKill",
                                            "cutsceneDeathInRing",
                                            "fighterPlayer.skill",
                                            "fighterPlayer.age",
                                            "fighterPlayer.wins",
                                            "fighterPlayer.contraband",
                                            "fighterPlayer.ranking",
                                            "fighterPlayer.pigment"};
    // Being static, the map outlives the call and carries the first career's values through the
    // whole run.
    static std::map<std::string, std::string> inFirst;
    Fields career;
    careerState(career);
    for (const char* name : alike) {
        const std::string value = readName(career, name).value();
        // try_emplace stores a value only under a name that is new, and returns the stored one
        // either way. The first career is thus compared with itself. If it began with cash 100 and
        // a later one with 250, the old 100 stays and the check fails.
        require(inFirst.try_emplace(name, value).first->second == value,
                std::string(name) + " was inherited: " + value);
    }
}

// ---- Saves ----

constexpr const char* slotFile = "savedata/slot_0.json";

void checkSaveComesBack(const char* kind) {
    // The copy lies in a directory of its own inside the save area, so the second process writes
    // there and leaves the running game's slot as it is.
    const std::string saved = files::read(slotFile).value(), copy = files::inSaveArea("copy");
    files::write(copy + "/" + slotFile, saved);
    // On Linux this link leads to the program now running, so the same build does the loading
    // wherever it was started from.
    const std::string program = std::filesystem::read_symlink("/proc/self/exe");
    // system() waits for the process to end, so the file read below is finished. Zero comes back
    // only if loading and saving both succeeded.
    require(std::system(("'" + program + "' again '" + copy + "'").c_str()) == 0,
            "it can't be loaded");

    const std::string again = files::read(copy + "/" + slotFile).value();
    // This is the offset of the first difference, or the length of the shorter text if one is the
    // beginning of the other.
    const auto same = std::size_t(std::ranges::mismatch(saved, again).in1 - saved.begin());
    // Goes back to the start of the line that differs. With a difference at 57 and the last line
    // break at 50, it is 51. If no break precedes it, npos + 1 wraps to 0, the start of the file.
    const std::size_t from = saved.rfind('\n', same) + 1;
    require(saved == again, std::string("the save of ") + kind + " comes back changed:\n" +
                                saved.substr(from, 100) + "\n" + again.substr(from, 100));
}

// The save area must be set before the game starts, so that nothing is read from or written to the
// usual one.
int loadAndSave(const std::string& saveArea) {
    files::setSaveArea(saveArea);
    startGame({.drawing = false, .simulated = true});
    InitLoad();
    // Saving is tried only after a successful load. Otherwise a state that never came from the
    // slot would overwrite the copy.
    const bool done = loadGame(0) && saveGame(0);
    // The game is shut down after a failure too, and only then is the result handed back as an
    // exit code.
    endGame();
    return done ? 0 : 1;
}
