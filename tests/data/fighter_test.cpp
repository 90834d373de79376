// One fighter: his health, how he is made up, and what his record says.

#include <gtest/gtest.h>

#include <cmath>

#include "data/career/progress.h"
#include "data/fighter_looks.h"
#include "data/fighter_random.h"
#include "data/tables.h"
#include "engine/fields.h"
#include "engine/json.h"
#include "engine/random.h"
#include "shell/settings.h"

// All six skills are equal, so a test can tell the effect of the skill level from that of the
// ranking.
static FighterRef skilled(int skill, int ranking) {
    return newFighter("name", 7, {skill, skill, skill, skill, skill, skill}, ranking);
}

TEST(Fighter, OneDamagedPartHealsAll) {
    Fighter fighter = *newFighter();
    // A field list refers to the fighter that filled it, and reading JSON through the list writes
    // straight into him. That is why each of the two fighters has his own list.
    Fields fields;
    fighter.fields(fields);
    const char* const names[] = {"vitals"};
    Fighter loaded;
    Fields loadedFields;
    loaded.fields(loadedFields);
    fromJson(loadedFields, names,
             R"({"vitals": [[50, 90], [50, 90], [50, 90], 7, [50, 90], [50, 90], [50, 90]]})");
    // The fourth entry is a bare 7 instead of a pair. The good pairs around it are dropped too, so
    // the parts read 100 and not 50.
    EXPECT_EQ(fighterVitals(loaded, leftArmPart), 100);
    EXPECT_EQ(fighterVitals(loaded, headPart), 100);

    // A list that is too short is not damaged: the pairs that are there get used.
    fromJson(fields, names, R"({"vitals": [[50, 90], [50, 90]]})");
    EXPECT_EQ(fighterVitals(fighter, jawPart), 50);
    // The maximum is held between 5 and 100, so 2 becomes 5 and 140 becomes 100. The current value
    // does not follow it down: the head still has 50 at the end, though its maximum was 5 for a
    // while.
    fighterVitalsMaxSet(fighter, headPart, 2);
    EXPECT_EQ(fighterVitalsMax(fighter, headPart), 5);
    fighterVitalsMaxSet(fighter, headPart, 140);
    EXPECT_EQ(fighterVitalsMax(fighter, headPart), 100);
    EXPECT_EQ(fighterVitals(fighter, headPart), 50);
}

TEST(Fighter, NoFileHasAMonster) {
    Fighter fighter;
    // Values out of range do not make the load fail; they are pulled to the nearest limit. The
    // skill list has only two entries, -5 and 999, which become 0 and 40, while the other four
    // skills keep their default of 2.
    ASSERT_TRUE(fromJson(fighter, R"({"fat": 7, "scarTissue": 99, "height": -3,
                                      "skill": [-5, 999], "wins": 1e300, "losses": 1e300,
                                      "draws": 1e300})"));
    EXPECT_EQ(fighter.fat, 1);
    EXPECT_EQ(fighter.scarTissue, 10);
    EXPECT_EQ(fighter.height, -0.1);
    EXPECT_EQ(fighter.skill, (Skills{0, 40, 2, 2, 2, 2}));
    // Three counts at the largest int would overflow when summed, so the limit for a single count
    // has to lie well below that.
    EXPECT_GT(fighter.wins + fighter.losses + fighter.draws, 0) << "they can be added up";
}

TEST(Fighter, TreatmentCostsMoreTheHigherHeStands) {
    const struct {
        int level;
        // The price does not fall evenly with health: at level 0 it is 100 for a part at 0, 29 at
        // 50 and still 5 at 100. Levels 0 and 1 cost the same.
        double value, cost;
    } cases[] = {{0, 50, 29}, {1, 50, 29}, {2, 50, 82}, {4, 0, 800}, {0, 0, 100}, {0, 100, 5}};
    Fighter fighter = *newFighter();
    for (const auto& [level, value, cost] : cases) {
        // The cost takes the level from the global progress, not from the fighter, which is why
        // the test puts progress back to its defaults at the end.
        progress.level = level;
        fighterVitalsSet(fighter, jawPart, value);
        EXPECT_EQ(fighterVitalsTreatCost(fighter, jawPart), cost) << level << " " << value;
    }
    progress = {};
}

TEST(Fighter, LooksInTheEditor) {
    // Height is an offset from six feet: -0.1 takes four inches off and 0.2 adds seven.
    const std::pair<double, const char*> heights[] = {{-0.1, "5'8'"}, {0, "6'0'"}, {0.2, "6'7'"}};
    for (const auto& [height, text] : heights) EXPECT_EQ(CharEditHeightText(height), text);

    Fighter fighter;
    // Row 5 shows up only once a pattern style is chosen. Row 1 is in neither list, yet its colour
    // can still be asked for, as the last check does.
    EXPECT_EQ(CharEditColourRows(fighter), (std::vector{0, 2, 3, 4, 6, 7, 8, 9}));
    fighter.patternStyle = 1;
    EXPECT_EQ(CharEditColourRows(fighter), (std::vector{0, 2, 3, 4, 5, 6, 7, 8, 9}));

    // The hair colours form a ring of seven: one step back from 0 gives 6, and one step on from 6
    // gives 0 again.
    CharEditColourChange(fighter, hairRow, -1);
    EXPECT_EQ(fighter.hairCol, 6);
    EXPECT_EQ(CharEditColourValue(fighter, hairRow), 0x808080);
    CharEditColourChange(fighter, hairRow, 1);
    EXPECT_EQ(fighter.hairCol, 0);
    EXPECT_EQ(CharEditColourValue(fighter, 1), 0xFFFFFF);
}

TEST(Fighter, RecordsFitTheLadder) {
    const FighterRef bottom = skilled(20, 60), top = skilled(20, 0), beyond = skilled(9, 118);
    // The record is drawn at random, so the limits have to hold over many draws. Using the same
    // fighters again also shows that a new record replaces the old one: the last man would
    // otherwise have 200 wins and not 1.
    for (int i = 0; i < 200; ++i) {
        for (const FighterRef& last : {bottom, beyond}) {
            fighterInitialiseFightRecord(*last);
            EXPECT_EQ(last->wins, 1);
            EXPECT_EQ(last->losses, 3);
            EXPECT_EQ(last->fightsCount, 4);
        }
        fighterInitialiseFightRecord(*top);
        EXPECT_EQ(top->losses, 0);
        EXPECT_GE(top->fightsCount, 16);
        EXPECT_EQ(top->fightsCount, top->wins + top->draws);
    }
    // A ranking past the end of the ladder gets the record of the last place, but the ranking
    // itself is left as it was.
    EXPECT_EQ(beyond->ranking, 118);
    // With six equal skills the rating is four times the skill: 2 gives 8 and 24 gives 96.
    EXPECT_EQ(fighterGetOverallRating(*skilled(2, 60)), 8);
    EXPECT_EQ(fighterGetOverallRating(*skilled(24, 60)), 96);
}

TEST(Fighter, OnlyTheMobIsDirty) {
    Fighter fighter = *newFighter();
    // An affiliation of 6 is still below the threshold; 7, used in the loop, is above it.
    fighter.mobAffiliated = 6;
    fighterRandomiseDirtiness(fighter);
    EXPECT_FALSE(fighterIsDirty(fighter));

    int flags = 0;
    for (int i = 0; i < 3000; ++i) {
        Fighter mobster;
        mobster.mobAffiliated = 7;
        fighterRandomiseDirtiness(mobster);
        flags += mobster.onPeds;
        for (bool one : mobster.contraband) flags += one;
    }
    // Each mobster has five flags, onPeds and four kinds of contraband, so 3000 men give 15000
    // draws, each true one time in three.
    EXPECT_NEAR(flags / 15000.0, 1 / 3.0, 0.02);
}

TEST(Fighter, OldSavesGetACharacter) {
    Fighter fighter;
    fighter.temper = 3;
    // Only traits that are not set yet are filled in, so the temper of 3 stays.
    fighterEnsureTraits(fighter);
    EXPECT_EQ(fighter.temper, 3);
    for (int trait : {fighter.charisma, fighter.composure, fighter.ego, fighter.professionalism}) {
        EXPECT_GE(trait, 1);
        EXPECT_LE(trait, 9);
    }
    EXPECT_GE(fighter.mobAffiliated, 0);

    // A second call must change nothing, or a fighter would get a new character each time he is
    // loaded.
    const Fighter complete = fighter;
    fighterEnsureTraits(fighter);
    EXPECT_EQ(fighter.ego, complete.ego);
    EXPECT_EQ(fighter.mobAffiliated, complete.mobAffiliated);
}

// Counts what is drawn, and keeps its ends.
struct Spread {
    // The ends start out crossed, so the first value drawn replaces both.
    double lowest = 1e9, highest = -1e9, sum = 0;
    int count = 0;
    void operator()(double value) {
        lowest = std::min(lowest, value);
        highest = std::max(highest, value);
        sum += value;
        ++count;
    }
    // Needs at least one value; with none it divides zero by zero and gives NaN.
    double mean() const { return sum / count; }
};

// Ten thousand opponents, put together as the career does it.
TEST(Fighter, TenThousandStrangers) {
    const struct {
        int level;
        // The purse bounds lie 20 percent either side of 400 plus 150 for each level: level 2 has
        // 700, so 560 to 840.
        double skillFrom, skillTo, iqFrom, iqTo, purseFrom, purseTo;
    } prowess[] = {
        {0, 1, 9, 10, 14, 320, 480},
        {1, 6, 12, 9, 12, 440, 660},
        {2, 8, 15, 8, 10, 560, 840},
        {3, 12, 24, 4, 9, 680, 1020},
    };
    // Added to both bounds of the boxing IQ, by difficulty. A lower IQ is the better one, as it
    // falls with rising level, so the first difficulty has the dullest opponents.
    const double shifts[] = {2, 0, -1};
    Spread age, scars, fat, height, hair, boots, traits, vitals, mob, styles[4];
    for (int i = 0; i < 10000; ++i) {
        // Level runs with i modulo 4 and difficulty with i modulo 3. The two have no common
        // factor, so all twelve pairs come up equally often, give or take one.
        const auto& expected = prowess[i % 4];
        settings.difficulty = Difficulty(i % 3);
        const double shift = shifts[i % 3];
        Fighter one = *newFighter();
        fighterRandomiseName(one);
        fighterRandomiseColours(one);
        fighterRandomiseStyle(one);
        fighterRandomiseStats(one);
        fighterRandomisePurse(one, 200, expected.level);
        fighterInitialiseProwess(one, expected.level);
        fighterInitialiseFightRecord(one);

        for (int skill : one.skill) {
            ASSERT_GE(skill, expected.skillFrom);
            ASSERT_LE(skill, expected.skillTo);
        }
        ASSERT_GE(one.boxingIQ, expected.iqFrom + shift);
        ASSERT_LE(one.boxingIQ, expected.iqTo + shift);
        ASSERT_GE(one.purse, expected.purseFrom);
        ASSERT_LE(one.purse, expected.purseTo);
        ASSERT_NE(one.nameID.find(' '), std::string::npos);

        for (int trait : {one.charisma, one.temper, one.composure, one.ego, one.professionalism})
            traits(trait);
        for (const auto& [value, maximum] : one.vitals) vitals(value);
        mob(one.mobAffiliated);
        age(one.age);
        scars(one.scarTissue);
        fat(one.fat);
        height(one.height);
        hair(one.hairStyle);
        boots(one.bootsCol);
        // The styles are kept apart by level, because beginners have no choice of style while
        // level 2 draws from all three.
        styles[i % 4](double(one.boxingStyle));
    }
    settings.difficulty = Difficulty::normal;
    // Both ends must really be drawn, and the mean may be off by a sixtieth of the range. For ages
    // 18 to 34 that is 26, give or take 0.27.
    const auto uniform = [](const Spread& spread, double lowest, double highest) {
        EXPECT_EQ(spread.lowest, lowest);
        EXPECT_EQ(spread.highest, highest);
        EXPECT_NEAR(spread.mean(), (lowest + highest) / 2, (highest - lowest) / 60);
    };
    uniform(age, 18, 34);
    uniform(scars, 0, 9);
    uniform(hair, 0, 7);
    uniform(boots, 0, 20);
    uniform(traits, 1, 9);
    uniform(vitals, 80, 100);
    uniform(mob, 0, 8);
    uniform(styles[2], 0, 2);
    EXPECT_EQ(styles[0].highest, 0);  // beginners are balanced
    // Fat is 0 or 1, so the mean is the share of fat men, one in five.
    EXPECT_NEAR(fat.mean(), 0.2, 0.015);
    EXPECT_GE(height.lowest, 0);
    EXPECT_LT(height.highest, 0.15);
}
