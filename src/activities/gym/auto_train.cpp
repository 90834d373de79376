/*
 * Pays out a gym session without playing it. GymAutoTrain records how the player stands, adds the
 * experience, charges for the drill and changes his vitals; showWorkout comes last, because it
 * turns the new experience into levels as well as drawing the comparison. The results live in the
 * shared progress, economy and people data, so a snapshot taken late would hide part of the
 * change.
 */
#include "activities/gym/auto_train.h"

#include <algorithm>

#include "activities/gym/drill_overlay.h"
#include "activities/gym/drill_specs.h"
#include "activities/gym_gate.h"
#include "career/screens/popups.h"
#include "career/world/drugs.h"
#include "career/world/skills.h"
#include "career/world/standing.h"
#include "data/career/body.h"
#include "data/career/economy.h"
#include "data/career/people.h"
#include "data/career/progress.h"
#include "data/pictures/training.h"
#include "data/sounds/fight.h"
#include "engine/draw.h"
#include "engine/num.h"
#include "engine/random.h"
#include "shell/settings.h"
#include "shell/sfx.h"
#include "text/letters.h"
#include "text/terms.h"

constexpr int barColour = rgb(50, 110, 220);

std::vector<SkillIndex> GymTrainedSkills(int row) {
    // Sparring is caught before the casts below, since its row stands for no single skill.
    if (row == sparringRow) return {heartSkill, gritSkill};
    if (body.currentDrug == Drug::nandrolone) return {SkillIndex(row), heartSkill, gritSkill};
    return {SkillIndex(row)};
}

bool drugHelps(GymRow row) { return std::ranges::any_of(GymTrainedSkills(row), drugBoosts); }

bool AutoTrainUnlocked() {
    using enum ProfessionalStatus;
    return !settings.newPlayer || playersRecord(amateur).bouts() > 0 ||
           playersRecord(professional).bouts() > 0 || playersRecord(bareKnuckle).bouts() > 0;
}

double GymAutoTrainScore(int row) {
    // A best run worth 400 gives 400 * 0.75 = 300 at a gymBonus of 1. With no record the product
    // is 0, and the random floor of 150 to 200 pays instead, so two calls may differ.
    double best = 0;
    for (const DrillSpec& drill : GymDrills(row))
        best = std::max(best, drill.bestScore() * drill.xp);
    return std::max(double(chance.between(150, 200)), num::round(best * autoTrainShare * gymBonus));
}

// Turns a skill's new experience into levels at once, and gives its bars before and after.
static PopupStatRow applyExperience(SkillIndex skill, double before) {
    // A reference, so label and figures show the old level before SkillXPApply and the new one
    // after it.
    const int& level = people.fighterPlayer->skill[skill];
    const auto label = [&] { return LocUpper(LocSkillShort(skill)) + " " + std::to_string(level); };
    const auto figures = [&](double experience) {
        return wholeText(experience) + " / " + wholeText(skillPrice(level));
    };
    const int levelBefore = level;
    PopupStatRow row{.label = label(),
                     .max = skillPrice(level),
                     .col = barColour,
                     .before = before,
                     .textBefore = figures(before)};
    SkillXPApply(skill);
    progress.pointShow[skill] = level;
    row.after = progress.xpSkillShow[skill] = progress.xpSkill[skill];
    row.labelAfter = label();
    row.maxAfter = skillPrice(level);
    row.textAfter = figures(row.after);
    // After a rise the figure counts towards another level's price, so the bar fills from empty
    // and not from the old amount.
    row.animFrom = level > levelBefore ? 0 : before;
    return row;
}

WorkoutStart::WorkoutStart()
    : weight(people.fighterPlayer->weight),
      energy(economy.energyBetweenMatch),
      experience(progress.xpSkill) {}

void showWorkout(const WorkoutStart& before, int row, Sprite picture, int frame,
                 const std::string& title) {
    std::vector<PopupStatRow> rows{StatDef(0)};
    rows[0].col = barColour;
    rows[0].before = before.energy;
    rows[0].after = economy.energyBetweenMatch;
    // Building a row also applies that skill's experience, so the old amount has to come from the
    // snapshot.
    for (const SkillIndex skill : GymTrainedSkills(row))
        rows.push_back(applyExperience(skill, before.experience[skill]));
    playUi(beeptraining);
    PopupBeforeAfterOpen(picture, frame, std::pair{before.weight, people.fighterPlayer->weight},
                         rows, title);
}

void GymAutoTrain(int row) {
    const WorkoutStart before;

    const double experience = experienceOf(GymAutoTrainScore(row));
    progress.xpSkill[row] += experience;
    NandroloneXP(experience);
    // The price is that of the row's first drill, whichever drill held the best score; the list
    // must not be empty.
    payForDrill(GymDrills(row).front());
    GymDrillVitalsBoost(row);
    showWorkout(before, row, sGymIcons, row, Loc("UI_Popup_AutoTrain"));
}
