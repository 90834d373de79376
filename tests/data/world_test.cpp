// The world at the start of the game, and the beginning of a career.

#include <gtest/gtest.h>

#include <map>
#include <set>

#include "app/game.h"
#include "data/bout.h"
#include "data/career/body.h"
#include "data/career/booking.h"
#include "data/career/calendar.h"
#include "data/career/economy.h"
#include "data/career/mob.h"
#include "data/career/people.h"
#include "data/career/progress.h"
#include "data/career/record.h"
#include "data/career/story.h"
#include "data/cast.h"
#include "data/new_career.h"
#include "data/room_names.h"
#include "data/roster.h"
#include "engine/random.h"
#include "shell/settings.h"

class StartTest : public testing::Test {
protected:
    void SetUp() override { makeWorld(); }
};

TEST_F(StartTest, ACareerHasNotBegun) {
    EXPECT_EQ(economy.cash, 100);
    EXPECT_EQ(calendar.activeDay, 4);
    EXPECT_EQ(progress.skillPoints, 20);
    EXPECT_EQ(progress.pointShow, (std::array<double, 6>{2, 2, 2, 2, 2, 2}));
    EXPECT_EQ(record.professionalStatus, ProfessionalStatus::amateur);
    EXPECT_EQ(record.licenseOwned, (std::array{true, false, false}));
    EXPECT_EQ(booking.nextGame, BoutKind::amateur);
    EXPECT_EQ(booking.thisArena, rm_streetArena);
    EXPECT_GE(int(booking.thisRef), 0);
    EXPECT_FALSE(booking.hasOpponent);
    EXPECT_EQ(story.cutsceneIndex, StoryScene::none);
    // The two scenes with the father start from different values: -1 for the intro and false for
    // the result.
    EXPECT_EQ(story.cutsceneDadIntro.result, -1);
    EXPECT_FALSE(story.cutsceneDadResult.result);
    EXPECT_EQ(tuning.gritFactor, 4.3);
    EXPECT_EQ(tuning.cpuPunchOutput, 0.75);

    // The first opponent: a beginner of the player's weight.
    const Fighter& opponent = *people.fighterOpponent;
    EXPECT_EQ(opponent.level, 0);
    EXPECT_EQ(opponent.weight, 200);
    // The weight to make and the purse are taken from the opponent, so he has to exist before the
    // bout is booked.
    EXPECT_EQ(booking.weightToMake, 200);
    EXPECT_EQ(booking.purseThisFight, opponent.purse);
}

TEST_F(StartTest, WhatANewCareerDrawsAndKeeps) {
    settings.newPlayer = false;
    // These settings, the start year and the ladder must outlast a new career, while the cash of 5
    // must go back to 100. Odd values are put in first so that either outcome shows.
    settings.hallOfFameFighters.resize(3);
    calendar.startYear = 2031;
    economy.cash = 5;
    // The copy holds references to the same fighters, so its comparison at the end fails if the
    // ladder is rebuilt, even with equal men.
    const Ladder ladder = people.proFighter;
    std::set<std::string> careers;
    for (int i = 0; i < 200; ++i) {
        InitLoad();
        // The bands of ranks do not overlap, so the four allies are always four different men.
        const std::pair<int, int> bands[] = {{5, 10}, {11, 20}, {21, 30}, {55, 59}};
        for (int ally = 0; ally < 4; ++ally) {
            EXPECT_GE(mob.mobAlly[ally], bands[ally].first);
            EXPECT_LE(mob.mobAlly[ally], bands[ally].second);
        }
        EXPECT_GE(economy.marketCode, 1000);
        EXPECT_LE(economy.marketCode, 9999);
        EXPECT_EQ(economy.marketCodeFirst, economy.marketCode);
        const std::string number = people.careerID.substr(people.careerID.find('_') + 1);
        // Turning the text into a number and back only gives the same text if there are no leading
        // zeros and nothing follows the digits.
        EXPECT_EQ(std::to_string(std::stoi(number)), number);
        careers.insert(people.careerID);
    }
    // The numbers are random and may repeat: up to four repeats in 200 careers are allowed.
    EXPECT_GT(careers.size(), 195u);
    EXPECT_EQ(economy.cash, 100);
    EXPECT_EQ(calendar.startYear, 2031);
    EXPECT_EQ(people.proFighter, ladder);
    EXPECT_EQ(settings.hallOfFameFighters.size(), 3u);
    EXPECT_TRUE(settings.newPlayer);

    settings.newPlayer = false;
    makeWorld();  // a start of the game, however, changes no setting
    EXPECT_FALSE(settings.newPlayer);
}

TEST_F(StartTest, RivalsAreTheSameMenEverywhere) {
    cast.rivals[2]->nameID = "Somebody";
    // The named rival and the entry in the list are one object, so a change through either is seen
    // through both.
    EXPECT_EQ(cast.crandle->nameID, "Somebody");
    people.fighterOpponent->weight = 250;
    progress.level = 3;
    InitLoad();
    // The new career must draw a new opponent; carrying over the old one would keep the weight of
    // 250.
    EXPECT_NE(people.fighterOpponent->weight, 250);
}

TEST_F(StartTest, TheRosterKeepsItsShape) {
    ASSERT_EQ(cast.existingFighter.size(), 119u);
    EXPECT_EQ(cast.existingFighterBaseCount, 119);

    std::set<std::string> names;
    int level = 0;
    for (const FighterRef& one : cast.existingFighter) {
        EXPECT_TRUE(names.insert(one->nameID).second) << one->nameID;
        // Counts the men of exactly average height; it has nothing to do with a fighter's level.
        level += one->height == 0;
    }
    EXPECT_EQ(level, 73);

    constexpr int blackCloth = 16;
    const Fighter& best = *cast.existingFighter[0];
    for (const int colour : {best.shortsCol, best.waistbandCol, best.bootsCol, best.lacesCol})
        EXPECT_EQ(colour, blackCloth);

    const struct {
        int from, to;
        std::array<int, 3> styles;  // balanced, slick, bully
        // The IQ figures are limits, with the lower number being the sharper man, whereas the
        // skills and counts below must be met exactly.
        double sharpest, dullest;
        int weakest, strongest, fat;
        // Place in the roster and flag style, for the men who have one. A flag given to anybody
        // else in the bracket makes the maps differ.
        std::map<int, int> flags;
    } brackets[] = {
        {0, 9, {3, 4, 3}, 5, 18, 7, 23, 1, {{5, 21}}},
        {10, 59, {16, 13, 21}, 5, 40, 6, 25, 4, {{32, 23}, {48, 22}, {56, 18}}},
        {60, 100, {20, 6, 15}, 7, 28, 10, 25, 4, {}},
        {101, 113, {4, 1, 8}, 8, 36, 13, 25, 0, {{102, 27}, {103, 27}}},
        {114, 116, {1, 1, 1}, 20, 40, 5, 7, 3, {}},
    };
    // The brackets run from 0 to 116 without a gap, so the last two of the 119 men are left out of
    // these sums.
    for (const auto& bracket : brackets) {
        std::array<int, 3> styles = {};
        std::map<int, int> flags;
        int weakest = 99, strongest = 0, fat = 0;
        for (int i = bracket.from; i <= bracket.to; ++i) {
            const Fighter& one = *cast.existingFighter[i];
            EXPECT_GE(one.boxingIQ, bracket.sharpest);
            EXPECT_LE(one.boxingIQ, bracket.dullest);
            // Only the first ten carry their place as their ranking; all the others in the
            // brackets have 1.
            EXPECT_EQ(one.ranking, i < 10 ? i : 1);
            ++styles[int(one.boxingStyle)];
            fat += one.fat;
            if (one.flagStyle) flags[i] = one.flagStyle;
            for (int skill : one.skill) {
                weakest = std::min(weakest, skill);
                strongest = std::max(strongest, skill);
            }
        }
        EXPECT_EQ(styles, bracket.styles) << bracket.from;
        EXPECT_EQ(flags, bracket.flags) << bracket.from;
        EXPECT_EQ(fat, bracket.fat) << bracket.from;
        EXPECT_EQ(weakest, bracket.weakest) << bracket.from;
        EXPECT_EQ(strongest, bracket.strongest) << bracket.from;
    }
}

TEST_F(StartTest, TheRosterEditorsSixty) {
    for (int difficulty : {0, 1, 2}) {
        settings.difficulty = Difficulty(difficulty);
        // The sixty are drawn when the world is made, so a change of difficulty shows only after
        // making it again.
        makeWorld();
        // These are the bounds 8 to 10 of the middle difficulty, moved by 2 for the first and by
        // -1 for the last.
        const std::pair<double, double> iq[] = {{10, 12}, {8, 10}, {7, 9}};
        ASSERT_EQ(cast.rosterFighter.size(), 60u);
        for (const FighterRef& one : cast.rosterFighter) {
            EXPECT_GE(one->boxingIQ, iq[difficulty].first);
            EXPECT_LE(one->boxingIQ, iq[difficulty].second);
            // The top three are much stronger than the rest: no skill below 16, against 6 for the
            // others.
            for (int skill : one->skill) EXPECT_GE(skill, one->ranking < 3 ? 16 : 6);
        }
    }
}
