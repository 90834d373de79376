// How the player's skills grow, where they end, and how they fade.

#include "career/world/skills.h"

#include <map>
#include <numeric>

#include "running_career.h"

class Talent : public RunningCareer {
protected:
    static int total() { return std::accumulate(player().skill.begin(), player().skill.end(), 0); }
};

TEST_F(Talent, ExperienceBecomesLevelsUpToTheCap) {
    // A level costs 100 times the current one: from 5, 1200 points pay 500 and 600 and leave 100
    // at level 7. At the cap of 18 the rest is held at 1800, and reaching that brings the
    // trainer's mail; 1799 doesn't yet.
    const struct {
        int skill, cap;
        double experience;
        int becomes;
        double left;
        bool revealed;
    } cases[] = {
        {5, 24, 499, 5, 499, false},
        {5, 24, 1200, 7, 100, false},
        {17, 18, 3499, 18, 1799, false},
        {18, 18, 2000, 18, 1800, true},
    };
    progress.destiny = true;
    // The rows share one career and its inbox, so the row that brings the mail has to be last.
    for (const auto& one : cases) {
        player().skill[gritSkill] = one.skill;
        progress.skillCap[gritSkill] = one.cap;
        progress.xpSkill[gritSkill] = one.experience;
        tick(2);
        EXPECT_EQ(player().skill[gritSkill], one.becomes);
        EXPECT_EQ(progress.xpSkill[gritSkill], one.left);
        EXPECT_EQ(mails("EMAIL_Trainer_DestinyCapFound"), one.revealed);
    }
    EXPECT_TRUE(newestMailSays("Grit stops at 18"));
}

TEST_F(Talent, DestinyHidesItsCapsUntilLevelSeven) {
    DestinyRoll();
    // Replaces the drawn cap with a known one. Until it is revealed, the two calls below give only
    // the ends of the possible range, 15 and 24.
    progress.skillCap[powerSkill] = 19;
    EXPECT_EQ(SkillPointCap(powerSkill, true), 15);
    EXPECT_EQ(SkillPointCap(powerSkill, false), 24);
    EXPECT_EQ(SkillBarPips(powerSkill), 24);
    progress.level = 7;
    tick(2);
    EXPECT_EQ(SkillPointCap(powerSkill, false), 19);
    EXPECT_EQ(SkillBarPips(powerSkill), 19);
    EXPECT_EQ(mails("EMAIL_Trainer_DestinyReveal"), 1);
    // The line break and the next skill's name pin down where Power's line ends.
    EXPECT_TRUE(newestMailSays("\nPower: up to 19\nAgility"));
}

TEST_F(Talent, HighCapsAreTheLikelier) {
    std::map<int, int> drawn;
    // Six caps a roll make 21000 draws. The weights, cap minus 9, run from 6 to 15 and add up to
    // 105, so each unit of weight is worth 200 draws: 1200 for a cap of 15 and 3000 for 24.
    for (int i = 0; i < 3500; ++i) {
        DestinyRoll();
        for (const int cap : progress.skillCap) ++drawn[cap];
    }
    EXPECT_EQ(drawn.size(), 10u);
    for (int cap = 15; cap <= 24; ++cap) EXPECT_NEAR(drawn[cap], (cap - 9) * 200, 150) << cap;
}

TEST_F(Talent, AgeTakesFromTwoSkillsAndFromTheBody) {
    // The loss is 1 point at 29, 2 at 30 and 3 at 31, and no skill falls below 1. At 31 the skill
    // of 2 can lose only one point, yet the mail speaks of 3 for both. With a single skill above 1
    // only that one is named, and with none there is no mail.
    const struct {
        int age;
        Skills before, after;
        const char* mail;
    } cases[] = {
        {29, {1, 9, 1, 1, 9, 1}, {1, 8, 1, 1, 8, 1}, "are both down by 1"},
        {31, {2, 1, 1, 1, 1, 9}, {1, 1, 1, 1, 1, 6}, "are both down by 3"},
        {30, {1, 1, 9, 1, 1, 1}, {1, 1, 7, 1, 1, 1}, "Agility is down by 2"},
        {35, {1, 1, 1, 1, 1, 1}, {1, 1, 1, 1, 1, 1}, nullptr},
    };
    // On hard the yearly loss is certain, and no row has more than two skills above 1, so chance
    // can't change which skills fall.
    settings.difficulty = Difficulty::hard;
    for (const auto& one : cases) {
        SCOPED_TRACE(one.age);
        beginAgain();
        player().age = one.age;
        player().skill = one.before;
        std::ranges::copy(one.before, progress.pointShow.begin());
        DegradeRandomSkillpoints();
        EXPECT_EQ(player().skill, one.after);
        EXPECT_TRUE(std::ranges::equal(progress.pointShow, one.after));
        EXPECT_TRUE(one.mail ? newestMailSays(one.mail) : inbox.emailList.empty());
        EXPECT_EQ(fighterVitals(player(), headPart), 80);
        EXPECT_NEAR(fighterVitalsMax(player(), headPart), 96.5, 1.5);
        EXPECT_NEAR(fighterVitalsMax(player(), rightHandPart), 93, 3);
    }
}

TEST_F(Talent, FadesByTheDifficulty) {
    const struct {
        Difficulty difficulty;
        double idleDay, year;
    } odds[] = {{Difficulty::easy, 1 / 10.0, 1 / 3.0},
                {Difficulty::normal, 1 / 8.0, 1 / 2.0},
                {Difficulty::hard, 1 / 2.0, 1}};
    constexpr int tries = 10000;
    // Average points lost in one call. Six skills of 10 make 60, and refilling them on each try
    // keeps the floor of 1 out of reach.
    const auto meanLoss = [](int count, bool aging) {
        double lost = 0;
        for (int i = 0; i < tries; ++i) {
            player().skill.fill(10);
            DegradeRandomSkillpoints(count, false, aging);
            lost += 60 - total();
        }
        return lost / tries;
    };
    // At 29 a skill loses one point at a time, so the yearly mean is the odds times the two
    // skills: 2/3 on easy, 1 on normal and 2 on hard. The idle day's odds are for the whole call,
    // even with a count of six.
    player().age = 29;
    for (const auto& one : odds) {
        settings.difficulty = one.difficulty;
        EXPECT_NEAR(meanLoss(6, false), one.idleDay, 0.012);
        EXPECT_NEAR(meanLoss(2, true), 2 * one.year, 0.04);
    }
}
