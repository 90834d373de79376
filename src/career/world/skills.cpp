/*
 * Turns experience into skill levels up to a cap for each skill, and takes levels away again
 * through age or idleness. Each skill has a true level and a shown one: growth raises the true
 * level and countUpSkillBar() lets the shown one catch up frame by frame, while a loss lowers both
 * at once. With destiny on, the caps are rolled and stay hidden until a skill fills its last bar
 * or all are revealed together.
 */
#include "career/world/skills.h"

#include <algorithm>
#include <utility>
#include <vector>

#include "career/mail_gate.h"
#include "career/world_gate.h"
#include "data/career/people.h"
#include "data/career/progress.h"
#include "engine/num.h"
#include "engine/random.h"
#include "shell/settings.h"
#include "text/letters.h"

static constexpr int skillCount = int(std::tuple_size_v<Skills>);
static constexpr int lowestCap = 15, highestCap = 24;

static LocArg skillName(int skill) { return keyArg(skillKey(skill)); }

// ---- Caps ----

int SkillCap(int skill) { return progress.skillCap[skill]; }

// With destiny on, no rolled cap is below 15, so creation stops at 15 for every skill and gives
// nothing away. Later the limit is the cap the player knows, which is 24 while the true one is
// hidden.
int SkillPointCap(int skill, bool creating) {
    if (!progress.destiny) return SkillCap(skill);
    return creating ? std::min(SkillCap(skill), lowestCap) : SkillBarPips(skill);
}

int SkillBarPips(int skill) {
    return progress.skillCapRevealed[skill] ? SkillCap(skill) : highestCap;
}

// ---- Growing ----

void SkillXPApply(int skill) {
    int& value = people.fighterPlayer->skill[skill];
    double& experience = progress.xpSkill[skill];
    const int cap = SkillCap(skill);
    // Each level costs its own price: from level 3 with 750 experience, 300 buys level 4 and 400
    // level 5; the 50 left are short of the next 500.
    while (value < cap && num::ge(experience, skillPrice(value))) {
        experience = std::max(experience - skillPrice(value), 0.0);
        ++value;
    }
    // Goes on only at the cap with a full bar.
    if (value < cap || num::lt(experience, skillPrice(cap))) return;
    // Surplus experience is dropped, so a capped skill keeps exactly one full bar.
    experience = skillPrice(cap);
    DestinyRevealSkill(skill);
}

// Ten points a call, and never past the target.
void XPShowCountUp(int skill, double target) {
    progress.xpSkillShow[skill] = std::min(progress.xpSkillShow[skill] + 10, target);
}

bool countUpSkillBar(int skill) {
    double &levelShown = progress.pointShow[skill], &shown = progress.xpSkillShow[skill];
    const bool levelsToCome = people.fighterPlayer->skill[skill] > levelShown;
    // While levels are to come, the bar runs to the full price of the level shown; on the last one
    // it stops at the experience really left.
    const double target = levelsToCome ? skillPrice(levelShown) : progress.xpSkill[skill];
    if (num::lt(shown, target)) {
        XPShowCountUp(skill, target);
        return false;
    }
    if (!levelsToCome) return true;
    // The rollover takes a call of its own: from level 3 an empty bar needs 30 calls to reach 300,
    // and the next one shows level 4 with an empty bar.
    ++levelShown;
    shown = 0;
    return false;
}

// ---- Fading ----

static bool canFade(int value) { return value > 1; }

bool hasSkillToLose() { return std::ranges::any_of(people.fighterPlayer->skill, canFade); }

// Skills that have something to lose, so many at most, in no order.
static std::vector<int> skillsAtRisk(int count) {
    std::vector<int> skills;
    for (int skill = 0; skill < skillCount; ++skill) {
        if (canFade(people.fighterPlayer->skill[skill])) skills.push_back(skill);
    }
    // A shuffle from the end down, so that callers who take the first entries get random skills.
    for (int last = int(skills.size()) - 1; last > 0; --last)
        std::swap(skills[last], skills[chance.upTo(last)]);
    // With six at risk and a count of 2, four are struck out at random. Fewer than the count are
    // all kept.
    while (std::ssize(skills) > count)
        skills.erase(skills.begin() + chance.upTo(double(skills.size()) - 1));
    return skills;
}

// One time in so many, by the difficulty.
static bool befalls(const std::array<int, 3>& odds) {
    // upTo() includes its bound, so odds of 3 draw 0, 1 or 2, and odds of 1 always hit.
    return chance.upTo(odds[int(settings.difficulty)] - 1) == 0;
}

// The shown level falls too, since the count-up can only raise it. The result may drop below 1;
// DegradeRandomSkillpoints() lifts it afterwards.
static void lose(int skill, int points) {
    people.fighterPlayer->skill[skill] -= points;
    progress.pointShow[skill] -= points;
}

// Names two skills at most, and sends nothing if none was at risk.
static void mailAboutAge(const std::vector<int>& skills, double loss) {
    const std::string trainer = senderName(Sender::trainer);
    if (skills.size() == 1)
        emailAddKey(trainer, "EMAIL_Trainer_AgingSkillLossOne", {loss, skillName(skills[0])});
    if (skills.size() >= 2)
        emailAddKey(trainer, "EMAIL_Trainer_AgingSkillLoss",
                    {loss, skillName(skills[0]), skillName(skills[1])});
}

static void ageBody(Fighter& player) {
    // The head loses 20 of its present vitals besides the maximum below; keepVitalsInRange() mends
    // a value under 0.
    fighterVitalsSet(player, headPart, fighterVitals(player, headPart) - 20);
    for (int part = headPart; part <= rightHandPart; ++part) {
        // Each part's maximum falls by 2 to 5, the head's by 4 to 10.
        const double wear = chance.real(2, 5) * (part == headPart ? 1 : 2);
        fighterVitalsMaxSet(player, part, fighterVitalsMax(player, part) - wear);
    }
}

void DegradeRandomSkillpoints(int count, bool mail, bool aging) {
    Fighter& player = *people.fighterPlayer;
    const std::vector<int> skills = skillsAtRisk(count);
    if (aging) {
        // The loss grows with each year: at 37 with a threshold of 35 it is 3 points from each
        // chosen skill.
        const int loss = befalls({3, 2, 1}) ? player.age - progress.ageThresh + 1 : 0;
        for (const int skill : skills) lose(skill, loss);
        if (mail && loss > 0) mailAboutAge(skills, loss);
        // The body ages even when the dice spare the skills.
        ageBody(player);
    } else if (befalls({10, 8, 2}) && !skills.empty()) {
        lose(skills.front(), 1);
    }
    // Every skill keeps at least 1, in both the true and the shown level.
    for (int skill = 0; skill < skillCount; ++skill) {
        if (player.skill[skill] <= 1) progress.pointShow[skill] = player.skill[skill] = 1;
    }
}

// ---- Destiny ----

// The higher a cap, the likelier: 15 comes six times in 105, and 24 fifteen times.
static int DestinyCapRoll() {
    double draw = chance.real(0, 105);
    for (int cap = lowestCap; cap < highestCap; ++cap) {
        // Each cap weighs nine less than itself, from 6 to 15, which makes 105 in all. A draw of
        // 10 becomes 4 after cap 15 and -3 after cap 16, so 16 it is.
        draw -= cap - 9;
        if (draw < 0) return cap;
    }
    return highestCap;
}

void DestinyRoll() {
    progress.destiny = true;
    // New caps are secret again, whatever was known of the old ones.
    progress.skillCapRevealed = {};
    for (int& cap : progress.skillCap) cap = DestinyCapRoll();
}

void DestinyRevealSkill(int skill) {
    // SkillXPApply() calls this in each frame while a bar is full; the flag keeps it to one mail.
    if (!progress.destiny || progress.skillCapRevealed[skill]) return;
    progress.skillCapRevealed[skill] = true;
    emailAddKey(senderName(Sender::trainer), "EMAIL_Trainer_DestinyCapFound",
                {skillName(skill), double(SkillCap(skill))});
}

void DestinyRevealAll() {
    // Also called in each frame once the level is high enough, and does nothing when no cap is
    // hidden.
    if (!progress.destiny || std::ranges::count(progress.skillCapRevealed, false) == 0) return;
    progress.skillCapRevealed.fill(true);
    std::vector<LocArg> lines;
    // Lists every skill, including those revealed before.
    for (int skill = 0; skill < skillCount; ++skill) {
        lines.push_back(
            keyArg("EMAIL_Trainer_DestinyCapLine", {skillName(skill), double(SkillCap(skill))}));
    }
    emailAddKey(senderName(Sender::trainer), "EMAIL_Trainer_DestinyReveal",
                {listArg(std::move(lines))});
}
