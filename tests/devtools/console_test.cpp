/*
 * Drives the developer console both as a user would, with key, pad and mouse events followed by
 * frames of the game, and directly, by handing it a line of text. The answer is read from the end
 * of the shared list of console lines, and the effect is read back by name through the fields of
 * the game state. The fixture therefore rebuilds the world and empties the list before each test.
 * Later tests cover what commands leave behind: saved settings, files, objects in the room and a
 * bout in the ring.
 */
#include "devtools/console.h"

#include <algorithm>

#include "app/game.h"
#include "app/game_state.h"
#include "data/career/people.h"
#include "data/career/record.h"
#include "data/career/training.h"
#include "devtools/countdown.h"
#include "devtools/measuring_box.h"
#include "engine/dialogs.h"
#include "engine/files.h"
#include "engine/json.h"
#include "engine/names.h"
#include "fight/punch_start.h"
#include "fight/ring.h"
#include "input/controls.h"
#include "input/verbs.h"
#include "shell/save_slots.h"
#include "shell/settings_file.h"
#include "text/terms.h"

namespace key = devices::key;

// Presses the keys together, so two of them make a chord, and gives the press and the release a
// frame each. Without the frame between them the game could not see the keys down.
static void strike(std::initializer_list<int> keys) {
    for (const int key : keys) devices::keyChanged(key, true);
    runFrame();
    for (const int key : keys) devices::keyChanged(key, false);
    runFrame();
}

// The last line that it brings.
static consoleLine run(const std::string& line) {
    // A command may bring several lines; only its last one is returned, so the command must print
    // something.
    consoleInput(line);
    return consoleLines.back();
}

static std::string valueOf(const std::string& name) {
    // The list is built anew for each question, because a command can replace the objects that an
    // older list refers to. An unknown name comes back as a text that matches no expected value.
    Fields all;
    gameState(all);
    return readName(all, name).value_or("no such name");
}

// One long text of all values, meant only to be compared with another one. A field that cannot be
// read throws here instead of being passed over.
static std::string everything() {
    Fields all;
    gameState(all);
    std::string values;
    for (const Field& field : all) values += readName(all, field.name).value();
    return values;
}

namespace {

class Console : public EmptyRoom {
protected:
    void SetUp() override {
        // The base fixture comes first, as the world and the controls are set up on top of it.
        EmptyRoom::SetUp();
        makeWorld();
        CustomControlsInit();
        session.careerMode = true;
        // The lines and the flag for drawing boxes are global and would otherwise carry over from
        // the test before.
        consoleLines.clear();
        debug_bboxDrawEnabled = false;
    }
};

}  // namespace

TEST_F(Console, HasTheKeysWhileItIsOpen) {
    devices::padFound(0);
    hold(0, PadInput::south);
    frames(2);
    release(0, PadInput::south);

    // Text typed before the console opens, including the letter of the opening chord itself, must
    // not end up in the input line.
    devices::textTyped("q");
    strike({'z', 'q'});
    ASSERT_TRUE(consoleIsOpen());
    // The extra spaces are dropped. The backspace that follows must remove the whole last letter,
    // which takes two bytes in UTF-8, to leave a valid 5.
    devices::textTyped("  add  cash 5ü");
    strike({key::backspace});
    // The pad button is held down while the command runs, yet the game must not take it as accept,
    // because the open console has all the input.
    hold(0, PadInput::south);
    strike({key::enter});
    EXPECT_EQ(consoleLines.back().text, "add cash 5 - cash now 105");
    EXPECT_EQ(consoleInputText, "");
    EXPECT_FALSE(held(Verb::accept));

    release(0, PadInput::south);
    devices::keyChanged(key::escape, true);
    runFrame();
    EXPECT_FALSE(consoleIsOpen());
    // The key that closes the console is used up by it; otherwise the same press would also act on
    // the game below.
    EXPECT_FALSE(devices::keyPressed(key::escape));
    devices::keyChanged(key::escape, false);
    frames(1);
    hold(0, PadInput::south);
    frames(1);
    // The same button works again once the console is shut, so the earlier false came from the
    // console and not from the pad.
    EXPECT_TRUE(held(Verb::accept));
}

TEST_F(Console, KeepsItsNewestLines) {
    run("help me");
    // The help is longer than the list may grow, so its first lines have been pushed out and the
    // oldest one left is from the middle of it.
    ASSERT_EQ(consoleLines.size(), 32);
    EXPECT_TRUE(consoleLines.front().text.starts_with("remove record {1-20}"));
    EXPECT_TRUE(consoleLines.back().text.starts_with("show input"));
}

// The lines run in order on one world, so each starts from what those before it left, and moving
// or adding a row changes later reports. Cash shows it: 2000 goes to 2200, 2050 and 2001 through
// the bets, the mob then skims 35 percent, 700, and drains 1101 to leave 200.
TEST_F(Console, CommandsDoWhatTheySay) {
    const struct {
        // The line to run, its full answer, and a field with the value expected afterwards. Values
        // are written as JSON, so a name has its quotation marks inside the string.
        const char *line, *report, *name, *value;
    } lines[] = {
        // clang-format off
        {"add cash", "add cash 1000 - cash now 1100", "cash", "1100"},
        {"remove cash 5000", "remove cash 5000 - cash now 0", "cash", "0"},
        {"add level 3", "add level 3 - level now 3", "level_show", "3"},
        {"add week 20", "add week 20 - active week now 20", "activeWeek", "20"},
        {"add skill 2", "add skill 2 - skill points now 22", "skillPointsNew", "2"},
        {"remove skill", "remove skill 1 - skill points now 21", "skillPointsNew", "2"},
        {"add win PRO 3", "Pro record now 3-0-0 (wins-losses-draws)", "fighterPlayer.wins", "3"},
        {"add loss am", "Amateur record now 0-1-0 (wins-losses-draws)", "lossesAmateur", "1"},
        {"add draw bk 2", "Bareknuckle record now 0-0-2 (wins-losses-draws)", "drawsBareknuckle", "2"},
        {"remove draw bk 9", "Bareknuckle record now 0-0-0 (wins-losses-draws)", "drawsBareknuckle", "0"},
        {"add record 3", "add record 3 - 3 fight(s) in the log", "length(fightLog)", "3"},
        {"remove record 5", "remove record 3 - 0 fight(s) left in the log", "length(fightLog)", "0"},
        {"go pro", "Player status professional", "licenseOwned[1]", "true"},
        {"rank down", "Pro ranking now 60", "fighterPlayer.ranking", "60"},
        {"rank up 20", "Pro ranking now 40", "proFighter[40].nameID", "\"Default\""},
        {"set weight 210", "Weight set to 210", "fighterPlayer.weight", "210"},
        {"set weight", "Weight set to 200", "fighterPlayer.weight", "200"},
        {"skip week", "Day set to Saturday", "activeDay", "6"},
        {"skip year", "Skipping to the end of 2026", "activeWeek", "53"},
        {"go banned", "Player status banned", "banned", "true"},
        {"fight res", "Fight resolution now 960x540", "fightSurfaceH", "540"},
        {"bounding box", "Bounding box view Enabled", "count(oBoundingBoxes)", "1"},
        {"boundingBox", "Bounding box view Disabled", "count(oBoundingBoxes)", "0"},
        {"add cash 2000", "add cash 2000 - cash now 2000", "cash", "2000"},
        {"bet placed win", "Fake bet of 100: won and paid - cash 2000 -> 2200", "betsWon", "1"},
        {"bet placed stiff 150", "Fake bet of 150: won but STIFFED by Paulie - cash 2200 -> 2050", "initialBet", "0"},
        {"bet placed lose 49", "Fake bet of 49: lost - cash 2050 -> 2001", "emailList[0].msgid", "34"},
        {"mob skim", "Mob took 700 (35%) - cash 2001 -> 1301", "cash", "1301"},
        {"mob drain", "Mob drained 1101 - cash 1301 -> 200", "mobDrained", "true"},
        {"mob happiness 2.7", "Mob happiness 2 (happy - the mob leaves cash alone)", "mobStats.friendliness", "2"},
        {"mob unhappy", "Mob happiness -3 (unhappy - the mob can take cash)", "mobStats.friendliness", "-3"},
        {"mob quests", "Mob quests", "mobQuest[0]", "0"},
        {"rivals test", "Rivals met in 2026, player now pro. Use skip year to move on.", "foughtJHardman", "true"},
        // clang-format on
    };
    // Amounts are cut to what is there: removing 5000 from 1100 leaves 0, and removing 5 records
    // from 3 reports 3. A line without a number uses a default of its own, such as 1000 for cash
    // and 1 for skill.
    for (const auto& [line, report, name, value] : lines) {
        EXPECT_EQ(run(line).text, report);
        EXPECT_EQ(valueOf(name), value) << line;
    }
}

TEST_F(Console, WhatItRefusesChangesNothing) {
    const std::pair<const char*, const char*> cases[] = {
        {"Add Cash 5", "Command Add Cash 5 not recognised"},
        {"add cash -5", "add cash takes a number from 1 to 100000, e.g. add cash 5"},
        {"add cash 100001", "add cash takes a number from 1 to 100000, e.g. add cash 5"},
        {"add level 0", "add level takes a number from 1 to 20, e.g. add level 5"},
        {"add win", "add win needs am, pro or bk, e.g. add win pro 5"},
        {"add win pro TRUE", "add win pro takes a number from 1 to 20, e.g. add win pro 5"},
        {"remove record", "remove record: the log is already empty"},
        {"rank up", "rank up only works on the pro ladder - use go pro first"},
        {"set weight 210.5", "set weight takes a weight in lbs"},
        {"fight res 600", "fight res takes 540, 720 or 900, e.g. fight res 720"},
        {"bind key jab j 2", "The player is 0 or 1"},
        {"show binds -1", "The player is 0 or 1"},
        {"bet placed win 101", "bet placed: stake 101 is more than your cash (100)"},
        {"bet placed draw", "bet placed takes win, lose or stiff"},
        {"mob happiness abc", "mob happiness: give a number from -5 to 5"},
        {"opponent dirty", "opponent dirty needs a pro career with a fight booked"},
        {"trigger event 3", "trigger event needs the career hub open"},
        {"war force now", "war force takes years, retire or none"},
        {"playSundayScene 3", "playSundayScene needs the career hub open"},
        {"saveGame 3", "The slot is 0, 1 or 2"},
        {"Transition nowhere", "Transition takes a room"},
    };
    // Taken once for all rows: as no refused line may change anything, the same snapshot stays
    // valid to the end.
    const std::string before = everything();
    for (const auto& [line, reason] : cases) {
        const consoleLine answer = run(line);
        EXPECT_TRUE(answer.text.starts_with(reason)) << answer.text;
        EXPECT_EQ(answer.colour, errorRed) << line;
        // Compared inside EXPECT_TRUE, since EXPECT_EQ would print the whole state twice when it
        // fails.
        EXPECT_TRUE(everything() == before) << line;
    }
    // The same command works in a career, as the table of the test before shows; without one it is
    // refused.
    session.careerMode = false;
    EXPECT_EQ(run("add record").text, "add record needs a career loaded");
}

TEST_F(Console, AWarCostsYearsOrTheCareer) {
    // The war commands act on men of the pro ladder, so the player has to be a professional first.
    run("go pro");
    // The opponent is the very man in place 30. Years taken from him therefore show on the ladder,
    // and his retirement can be checked there by reference, even after the booking is gone.
    const FighterRef man = people.fighterOpponent = people.proFighter[30];
    booking.nextGame = BoutKind::professional;
    booking.hasOpponent = true;

    EXPECT_TRUE(run("war now years").text.ends_with("check the inbox for the trainer's email"));
    EXPECT_GE(man->careerYearsLost, 1);
    run("war force years");
    EXPECT_EQ(
        run("war status").text,
        "1 pro fighter(s) carrying years lost - war force years is set for the next pro fight");

    EXPECT_TRUE(run("war now retire").text.ends_with("Booking cancelled - check the inbox"));
    EXPECT_EQ(std::ranges::count(people.proFighter, man), 0);
    // Neither may stay set: the bout is off, and the mark that a war ended a career has been dealt
    // with.
    EXPECT_FALSE(booking.hasOpponent || lastBout.lastFightWarRetired);
    // The man who carried the lost years has left the ladder, and the forced outcome is no longer
    // mentioned either.
    EXPECT_EQ(run("war status").text, "0 pro fighter(s) carrying years lost");
}

TEST_F(Console, ABoundKeyIsKeptAndBoxes) {
    EXPECT_EQ(run("bind key hookL f1 1").text, "hookL bound to key F1 for player 2");
    EXPECT_TRUE(run("bind key jab ?").text.starts_with("Key ? (63) is not bindable"));
    // Emptying the second player's controls and loading them again shows that the command has
    // stored the binding and not just changed it in memory.
    settings.customControls2 = {};
    loadSettings();
    run("show binds 1");
    EXPECT_EQ(consoleLines.end()[-19].text, "  hookL = key F");

    devices::keyChanged('f', true);
    runFrame();
    EXPECT_TRUE(CustomInputResolve(1).pressed[int(Action::hookL)]);
    EXPECT_FALSE(CustomInputResolve(0).pressed[int(Action::hookL)]);
    // The key is still down at this point, so the action is dropped because the console is open
    // and not because of a release.
    consoleOpen();
    EXPECT_FALSE(CustomInputResolve(1).held[int(Action::hookL)]);
    devices::keyChanged('f', false);
}

TEST_F(Console, ResetClearsTheCareersAndKeepsThePreferences) {
    // Slots 0 and 2 are filled through the two spellings of the command, so the reset has exactly
    // two slots to clear.
    run("save game 0");
    run("saveGame 2");
    settings.hallOfFameFighters = {RecordFighterHOF::ofCareer()};
    settings.progressTracking.playedSlick = true;
    settings.touchSize = 120;
    training.bestScores.scoreWood = 300;

    strike({'z', 'r'});
    EXPECT_TRUE(consoleLines.back().text.starts_with("Career reset: 2 slot(s) cleared"));
    EXPECT_FALSE(saveExists(0) || saveExists(2) || loadGameMeta(0));
    EXPECT_EQ(training.bestScores.scoreWood, 0);
    // The settings in memory are thrown away and read from the file, so the checks below see what
    // the reset has stored: the touch size kept, the hall and the progress emptied.
    settings = {};
    loadSettings();
    EXPECT_EQ(settings.touchSize, 120);
    EXPECT_EQ(settings.totalHOF, 0);
    EXPECT_TRUE(settings.hallOfFameFighters.empty());
    EXPECT_FALSE(settings.progressTracking.playedSlick);
}

TEST_F(Console, ExportsBothLadders) {
    run("export fighters");
    const std::vector<std::string> names = files::list("", ".txt");
    // The names are used by index right after this, bare-knuckle file first and professional file
    // second, so a wrong number of files has to end the test.
    ASSERT_EQ(names.size(), 2);
    EXPECT_TRUE(files::read(names[0])->starts_with(people.bkFighter[0]->nameID + ", proRank: "));
    EXPECT_TRUE(files::read(names[1])->starts_with(people.proFighter[0]->nameID + ", proRank: 0"));
}

TEST_F(Console, ReviewsAScreenInEveryLanguage) {
    strike({'z', '0'});
    const std::string second = allLanguages()[1];
    // The chord has moved on from the first language, so the last check can tell a restored
    // language from a reset to the default.
    EXPECT_EQ(LocGetLanguage(), second);
    strike({'z', 'p'});
    // Enough frames for the pictures of all languages; the language is switched for each of them
    // and must be back afterwards.
    frames(20);
    EXPECT_EQ(files::list("loc_review", ".png").size(), allLanguages().size());
    EXPECT_EQ(LocGetLanguage(), second);
}

TEST_F(Console, TheMouseMovesAndStretchesTheMeasuringBox) {
    const struct {
        const char* what;
        double fromX, fromY, toX, toY;
        // Left, top, width and height. The box starts at 100, 100 with sides of 64, so its right
        // and bottom edges are at 164. Dragging the middle moves it by the distance of the mouse.
        // A dragged edge goes to the mouse itself while the opposite one stays: left to 50 gives a
        // width of 164 - 50 = 114. Sides stay between 16 and 350, so a left edge pulled to 400
        // stops at 148.
        std::array<double, 4> box;
    } drags[] = {
        {"middle", 130, 130, 230, 140, {200, 110, 64, 64}},
        {"corner", 164, 164, 300, 999, {100, 100, 200, 350}},
        {"left edge past the right", 100, 130, 400, 130, {148, 100, 16, 64}},
        {"left and top", 110, 110, 50, 60, {50, 60, 114, 104}},
        {"beside it", 300, 300, 100, 100, {100, 100, 64, 64}},
    };
    for (const auto& [what, fromX, fromY, toX, toY, box] : drags) {
        devices::mouseAt(100, 100);
        frames(1);
        EXPECT_EQ(run("measure box").text, "UI Measuring box Enabled");
        devices::mouseAt(fromX, fromY);
        frames(2);
        // Over the box the mouse must not count as a finger on the game; beside it, it does. The
        // text is compared through std::string, since two char pointers would be compared by
        // address.
        EXPECT_EQ(devices::mouseIsFinger, what == std::string("beside it"));
        devices::mouseButton(true);
        frames(1);
        // The last move and the release fall into the same frame, and the box must still reach the
        // final position.
        devices::mouseAt(toX, toY);
        devices::mouseButton(false);
        frames(1);
        // The button is up by now, so the box must not follow the mouse any more.
        devices::mouseAt(0, 0);
        frames(1);
        const oMeasuringBox& is = *dbg_measuring;
        EXPECT_EQ((std::array{is.x, is.y, is.spriteW, is.spriteH}), box) << what;
        // The command is a switch. Closing the box at the end of each drag lets the next row start
        // with a new one at 100, 100.
        EXPECT_EQ(run("measure box").text, "UI Measuring box Disabled");
    }
}

TEST_F(Console, TheCountdownShowsEverySecond) {
    run("create con_countdown 100 100");
    const con_countdown& watch = *first<con_countdown>();
    strike({'c'});  // 1:10 is offered
    // The seconds are added up and not counted from the start each time: 1, 9 and 1 lead from 1:10
    // to 0:59. The last 65 are more than the 59 left, so the watch must stop at 0:00 and not go
    // below it.
    const std::pair<int, const char*> times[] = {
        {1, "1:09"}, {9, "1:00"}, {1, "0:59"}, {65, "0:00"}};
    for (const auto& [seconds, time] : times) {
        frames(seconds * second);
        EXPECT_EQ(watch.shown(), std::string("Countdown: ") + time);
    }
}

using GodMode = Ring;

TEST_F(GodMode, SparesOnlyTheFirstPlayer) {
    // Tells whether a straight from the puncher costs the other man hitpoints. The lowest value
    // over 60 frames is kept, because looking only at the end could miss a loss that has been
    // recovered since.
    const auto hurts = [&](pBoxer& puncher, pBoxer& struck) {
        place(38);
        const double before = struck.hitpoints;
        double least = before;
        BoxerPunchStart(puncher, straight);
        for (int i = 0; i < 60; ++i, frames(1)) least = std::min(least, struck.hitpoints);
        return least < before;
    };
    EXPECT_EQ(run("god mode").text, "God mode Enabled");
    EXPECT_FALSE(hurts(*blue, *red));
    EXPECT_TRUE(hurts(*red, *blue));
    EXPECT_EQ(run("god mode").text, "God mode Disabled");
    // With the mode off the same punch does hurt, which shows that the first check passed because
    // of the mode and not because the blow missed.
    EXPECT_TRUE(hurts(*blue, *red));
}
