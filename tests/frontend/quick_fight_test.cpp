// Who stands in the quick fight's brackets, and what two corners take from there to the bell.

#include "frontend/quick/fight.h"

#include "../input/controls.h"
#include "../shell/kept_files.h"
#include "data/bout.h"
#include "data/career/booking.h"
#include "data/career/people.h"
#include "data/career/record.h"
#include "data/cast.h"
#include "data/room_names.h"
#include "data/tuning.h"
#include "engine/life.h"
#include "engine/rooms.h"
#include "shell/transition.h"

// Plays the quick fight's screen from the choice of two boxers through their corners and the house
// rules to the start of the match. The custom fighters and the hall of fame in the settings join
// the cast when the room is entered, so a test that adds some calls enter() again before it looks
// for them. A pick is a place in cast.existingFighter, and each side also keeps the bracket its
// pick lies in. One pad is paired from the start; tests with a second player let another pad join.
class QuickFight : public KeptFiles {
protected:
    void SetUp() override {
        KeptFiles::SetUp();
        create<oInput>();
        devices::padFound(0);
        hold(0, PadInput::select);
        runFrame();
        release(0, PadInput::select);
        enter();
    }
    // Can be called again within a test, and then builds the screen anew. It is looked up afresh
    // by screen() each time, as the old one is gone after that.
    static void enter() {
        goToRoom(rm_quick);
        engine::changeRoom();
    }
    static oQuickGame& screen() { return *first<oQuickGame>(); }
    static void press(PadInput button, int pad = 0) {
        hold(pad, button);
        runFrame();
        release(pad, button);
        runFrame();
    }
    // Changes the settings alone; they stand in a bracket after the next enter().
    static void own(std::initializer_list<const char*> names) {
        for (const char* name : names) settings.customFighters.push_back(newFighter(name));
    }
    static void famous(const char* name) {
        settings.hallOfFameFighters.emplace_back().fighter = newFighter(name);
    }
    static const std::string& name(int side) {
        return cast.existingFighter[quickPick(side)]->nameID;
    }
    // Jumps to a place without leafing. The bracket has to be set along with it, or the screen
    // would hold a pick outside the bracket it shows.
    static void pick(int side, int place) {
        quickPick(side) = place;
        screen().currentBracket[side] = QuickGameBracketOf(screen(), place);
    }
};

TEST_F(QuickFight, BracketsForThoseWhoAreThere) {
    EXPECT_EQ(screen().bracket.size(), 4u);
    // The 119 of the game take places 0 to 118, so Grandpa makes it 120. The entry without a
    // fighter adds nobody.
    famous("Grandpa");
    settings.hallOfFameFighters.emplace_back();  // an entry that lost its fighter
    enter();
    EXPECT_EQ(screen().customBracket, -1);
    EXPECT_EQ(screen().hofBracket, 4);
    EXPECT_EQ(cast.existingFighter.size(), 120u);
    own({"One", "Two"});
    enter();
    // The players' own fighters come before the hall: they take 119 and 120, and Grandpa moves to
    // 121, where his bracket, now the sixth, begins.
    EXPECT_EQ(screen().customBracket, 4);
    EXPECT_EQ(screen().hofBracket, 5);
    EXPECT_EQ(screen().bracketBottom[5], 121);

    // Whom the game keeps to itself, and who is gone since the last visit.
    quickPick(0) = 116;
    // Far beyond the end, as a pick may be when the list has shrunk. Like the one before it, it
    // falls back to the first place.
    quickPick(1) = 500;
    enter();
    EXPECT_EQ(quickPick(0), 0);
    EXPECT_EQ(quickPick(1), 0);
}

// The waits between steps shrink from 20 frames to 8, 7, 6, 5, 4 and at last 3.
TEST_F(QuickFight, AHeldDirectionLeafsFasterAndFaster) {
    quickPick(0) = 8;
    std::vector<int> steps;
    hold(0, PadInput::right);
    for (int frame = 1; frame <= 75; ++frame) {
        const int before = quickPick(0);
        runFrame();
        if (quickPick(0) != before) steps.push_back(frame);
    }
    release(0, PadInput::right);
    EXPECT_EQ(steps, (std::vector{1, 21, 29, 37, 44, 50, 55, 60, 64, 68, 72, 75}));
    EXPECT_EQ(quickPick(0), 0) << "twelve steps from 8 go round the ten of the first bracket";
    press(PadInput::l1);
    EXPECT_EQ(quickPick(0), 101) << "from the first bracket back to the last one";
}

// While both sides point at place 0, one of them gets a copy, so that the two don't share one
// body. As soon as the picks differ, the opponent is the cast's own entry again.
TEST_F(QuickFight, TheSameManTwiceIsTwoMen) {
    press(PadInput::south);
    runFrame();
    EXPECT_EQ(people.fighterPlayer->nameID, people.fighterOpponent->nameID);
    EXPECT_NE(people.fighterPlayer, people.fighterOpponent);
    press(PadInput::right);
    EXPECT_EQ(people.fighterOpponent, cast.existingFighter[1]);
}

// Places close up when somebody is removed, so the other side's pick has to move with its man.
// Three goes from 121: Grandpa slides from 122 to 121, and side 0 falls back to Two at 120.
TEST_F(QuickFight, WhoThrowsOneOutKeepsTheOthers) {
    own({"One", "Two", "Three"});
    famous("Grandpa");
    enter();
    pick(0, 121);
    pick(1, 122);
    removeCustomFighter(screen());
    EXPECT_EQ(name(0), "Two") << "the last one that is left";
    EXPECT_EQ(name(1), "Grandpa");
    // Now both sides stand on Two. With him gone, side 0 steps back to One, while side 1 starts
    // over at the first place.
    pick(1, 120);
    removeCustomFighter(screen());
    EXPECT_EQ(name(0), "One");
    EXPECT_EQ(quickPick(1), 0) << "it was he";
    // One has 119, so Grandpa is at 120 here and at 119 once One is gone.
    pick(1, 120);
    removeCustomFighter(screen());
    EXPECT_EQ(quickPick(0), 0);
    EXPECT_EQ(screen().hofBracket, 4);
    EXPECT_EQ(name(1), "Grandpa");
    // Put in without saving and then loaded over: the list comes back empty, which shows that the
    // removals themselves were written.
    settings.customFighters.push_back(newFighter("Not saved"));
    ASSERT_TRUE(loadSettings());
    EXPECT_TRUE(settings.customFighters.empty());
}

TEST_F(QuickFight, OneOfTheirOwnGoesToTheCareer) {
    own({"One"});
    // A rank that must not come along: in the career he takes that of his new place, 59.
    settings.customFighters[0]->ranking = 3;
    enter();
    pick(0, 119);
    press(PadInput::start);
    EXPECT_EQ(screen().customMenu, "options");
    press(PadInput::south);
    // More than enough to reach the last place of the roster. The cursor stops there, with 50 to
    // 59 in view.
    for (int i = 0; i < 7; ++i) press(PadInput::right);
    EXPECT_EQ(screen().customSlot, 59);
    EXPECT_EQ(screen().customSlotTop, 50);
    press(PadInput::south);
    press(PadInput::south);
    EXPECT_EQ(screen().customMenu, "slot") << "the first answer is no";
    // Asks again; up then moves from no to yes.
    press(PadInput::south);
    press(PadInput::up);
    press(PadInput::south);
    EXPECT_EQ(cast.rosterFighter[59]->nameID, "One");
    EXPECT_EQ(cast.rosterFighter[59]->ranking, 59);
    EXPECT_EQ(screen().customMenu, "");
}

TEST_F(QuickFight, WhatACornerCarriesStaysInTheCorner) {
    press(PadInput::south);
    press(PadInput::right);
    press(PadInput::south);
    // The loadout takes no presses while its timer runs, so they would be lost before this.
    for (int i = 0; i < QuickLoadout::timerNewInit; ++i) runFrame();
    press(PadInput::down);
    press(PadInput::down);  // the grid ends there
    press(PadInput::south);
    // Held on to, since fighterPlayer points to somebody else after the next choice.
    const FighterRef before = people.fighterPlayer;
    EXPECT_TRUE(before->contraband[paddingRemoved]);
    press(PadInput::east);
    press(PadInput::east);
    EXPECT_EQ(screen().state, "charSelect1");
    press(PadInput::right);
    press(PadInput::south);
    // Both corners are confirmed again. What was chosen for the first one now lies on its new man,
    // is taken off the old one, and doesn't reach the opponent.
    press(PadInput::south);
    EXPECT_NE(people.fighterPlayer, before);
    EXPECT_FALSE(before->contraband[paddingRemoved]);
    EXPECT_TRUE(people.fighterPlayer->contraband[paddingRemoved]);
    EXPECT_FALSE(people.fighterOpponent->contraband[paddingRemoved]);
}

// From the moment a second pad has joined, each pad rules its own corner: the first can neither
// choose the second man nor tick anything in his loadout.
TEST_F(QuickFight, TheSecondPlayerLooksAfterHisCorner) {
    press(PadInput::south);
    devices::padFound(1);
    press(PadInput::south, 1);  // he joins, and nothing else
    EXPECT_EQ(screen().state, "charSelect2");
    press(PadInput::south);
    EXPECT_EQ(screen().state, "charSelect2") << "it isn't the first player's choice";
    press(PadInput::south, 1);
    EXPECT_EQ(screen().state, "controllers");
    for (int i = 0; i < QuickLoadout::timerNewInit; ++i) runFrame();
    press(PadInput::start);
    press(PadInput::south);
    EXPECT_FALSE(screen().contrabandValue[1][0]);
    press(PadInput::south, 1);
    EXPECT_TRUE(screen().contrabandValue[1][0]);
}

// Normally the second pad can't leave the page with the rules. Once the first is lost he must be
// able to, or nobody could.
TEST_F(QuickFight, TheSecondPlayerGetsOutWhenTheFirstPadIsDead) {
    press(PadInput::south);
    devices::padFound(1);
    press(PadInput::south, 1);
    screen().state = "selectArena";
    press(PadInput::east, 1);
    EXPECT_EQ(screen().state, "selectArena") << "the first player makes the rules";
    devices::padLost(0);
    // Bounded, so that a screen that doesn't move fails the test instead of running forever.
    for (int i = 0; i < 20 && screen().state != "charSelect1"; ++i) press(PadInput::east, 1);
    EXPECT_EQ(screen().state, "charSelect1");
}

TEST_F(QuickFight, HouseRules) {
    screen().state = "selectArena";
    screen().quickIndex = 7;
    // A length that isn't offered drops to the next lower one: 150 becomes 120, and 999 the
    // longest, 180.
    for (const auto& [asked, given] : {std::pair{45, 30}, {90, 60}, {150, 120}, {999, 180}}) {
        bout.roundTime = asked;
        runFrame();
        EXPECT_EQ(bout.roundTime, given);
    }
    press(PadInput::right);
    EXPECT_EQ(bout.roundTime, 180) << "there is no longer one";
    press(PadInput::left);
    EXPECT_EQ(bout.roundTime, 120);
    screen().quickIndex = 5;
    press(PadInput::right);
    press(PadInput::right);
    EXPECT_EQ(tuning.currentPreset, 0);

    // Starting the match destroys the screen, so each kind of bout enters the room again. The kind
    // sets the rounds: 10, 5 or 12.
    for (const auto& [kind, rounds] : {std::pair{0, 10}, {1, 5}, {2, 12}}) {
        SCOPED_TRACE(kind);
        enter();
        screen().state = "selectArena";
        screen().boutIndex = kind;
        press(PadInput::south);
        EXPECT_EQ(bout.numberOfRounds, rounds);
        EXPECT_EQ(int(record.professionalStatus), kind);
        EXPECT_EQ(booking.thisArena, rm_match);
        EXPECT_EQ(bout.quickRef, Referee::pRef);
        EXPECT_TRUE(bout.stoppages && bout.doctor);
        ASSERT_TRUE(exists<oTransition>());
        EXPECT_FALSE(exists<oQuickGame>());
        // Otherwise the next pass would find this transition and take it for its own.
        first<oTransition>()->destroy();
    }
}
