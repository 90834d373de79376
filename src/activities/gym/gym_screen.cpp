// The gym's two panels in the hub: the skills beside the list of equipment, and the choice of
// drills.

#include <algorithm>
#include <cmath>

#include "activities/gym/auto_train.h"
#include "activities/gym/drill_overlay.h"
#include "activities/gym/drill_specs.h"
#include "activities/gym_gate.h"
#include "career/hub/hub.h"
#include "career/hub/skill_pips.h"
#include "career/hub_gate.h"
#include "career/world/skills.h"
#include "data/career/body.h"
#include "data/career/people.h"
#include "data/career/progress.h"
#include "data/sounds/interface.h"
#include "engine/num.h"
#include "engine/world.h"
#include "shell/save_slots.h"
#include "shell/session.h"
#include "shell/sfx.h"
#include "shell/transition.h"
#include "text/kit.h"
#include "text/letters.h"
#include "text/terms.h"

// ---- The skills ----

void GymPedBadgeDraw(double x, double y, double size, double alpha) {
    // Centres a stroke 3 px thick: at size 13 it starts at 5 and leaves 5 px on either side.
    const double offset = std::floor((size - 3) / 2);
    fillPlace(area(x - 1, y - 1, size + 2, size + 2), black, alpha);
    fillPlace(area(x, y, size, size), rgb(255, 255, 0), alpha);
    fillPlace(area(x + 3, y + offset, size - 6, 3), black, alpha);
    fillPlace(area(x + offset, y + 3, 3, size - 6), black, alpha);
}

// The skill's number is also its row, so skill 2 starts 7 + 56 = 63 px below the top of the panel.
Rect gymSkillRowPlace(const Rect& panel, int skill) {
    return area(panel.left + 3, panel.top + 7 + 28 * skill, widthOf(panel) - 6, 28);
}

// After an auto-training the bar fills, and rolls over once for each new level.
static void easeBar(double& shown, int& levelShown, int level, double experience) {
    // The floor of 1 keeps a price of zero from dividing, and the clamp keeps surplus experience
    // inside the bar.
    const double target = num::clamp(experience / std::max(1.0, skillPrice(level)), 0, 1);
    // A negative value marks a bar that has not been set yet. The easing can only climb through
    // levels, so a shown level above the real one has to jump too.
    if (shown < 0 || levelShown > level) {
        shown = target;
        levelShown = level;
        return;
    }
    // While levels are still owed the bar aims for full, whatever the real share is. From empty
    // that takes about 29 draws.
    shown = num::lerp(shown, levelShown < level ? 1 : target, 0.15);
    // The easing never quite reaches 1, so 0.99 counts as full. At the right level the bar stays
    // put, even if its share is that high.
    if (levelShown == level || num::lt(shown, 0.99)) return;
    shown = 0;
    ++levelShown;
}

static void drawSkill(const oCareer& hub, const Rect& row, SkillIndex skill, bool lit) {
    constexpr double pipPitch = 9;
    const double top = row.top + 7, pipsLeft = row.right - 8 - mostPips * pipPitch;
    if (lit) {
        fillPlace(row, pal::navy);
        fillPlace(inset(row, 2), pal::blue, 0.6);
    }
    if (drugBoosts(skill)) GymPedBadgeDraw(row.left + 8, top, 13, lit ? 1 : 0.8);
    // On any drug every name moves over, boosted or not, so the names stay in line. The badge ends
    // at 8 + 13 = 21, short of the 27.
    const double indent = body.currentDrug == Drug::none ? 12 : 27;
    drawFitted({row.left + indent, row.top, pipsLeft - 4, row.bottom}, Align::left, Font::caps,
               lit ? ink::heading : ink::label, hub.skill[skill]);

    // The bar is as long as this skill's own pips, while pipsLeft allows for mostPips, so every
    // row starts its pips at the same place. The level passed on is the shown one, which keeps the
    // pips in step with the bar as it rolls over.
    const int pips = SkillBarPips(skill);
    drawSkillPips(area(pipsLeft, top, mostPips * pipPitch, 8), {hub.gymXpBarLevel[skill], pips});
    drawBar(area(pipsLeft - 1, top + 10, pips * pipPitch + 1, 5), hub.gymXpBarShow[skill],
            pal::sky);
}

// Drawing also moves the bars on, so this sets their pace: a second call in the same frame would
// make them fill twice as fast.
void GymSkillsDraw(oCareer& hub, const Rect& place) {
    const std::vector<SkillIndex> trained = GymTrainedSkills(hub.gymIndex);
    drawPanel(place);
    for (int skill = speedSkill; skill <= gritSkill; ++skill) {
        easeBar(hub.gymXpBarShow[skill], hub.gymXpBarLevel[skill],
                people.fighterPlayer->skill[skill], progress.xpSkill[skill]);
        drawSkill(hub, gymSkillRowPlace(place, skill), SkillIndex(skill),
                  std::ranges::count(trained, skill) > 0);
    }
}

// ---- The choice of drills. Its last line is auto-training. ----

void GymDrillPanelOpen(oCareer& hub) {
    // Another piece of equipment may have fewer drills, so an old choice could lie past the end of
    // its list.
    hub.drillIndex = 0;
    hub.drillPick = true;
    playUi(key1);
}

static void startDrill(const DrillSpec& drill) {
    playUi(snd_select);
    saveHome();
    body.trainedToday = true;
    // Compared by address, so `drill` has to be the table's own entry and not a copy. It is
    // written for every drill, which clears the mark of an earlier freestyle.
    training.heavyBagFreestyle = &drill == &drillSpec(DrillId::freestyle);
    Transition(drill.room);
}

// Stays in the hub, unlike a drill. The save comes last, so that it follows both the mark for the
// day and the training itself.
static void autoTrain(int row) {
    playUi(key1);
    body.trainedToday = true;
    GymAutoTrain(row);
    saveGame(session.loadIndex);
}

void GymDrillPanelStep(oCareer& hub, int step) {
    const std::span<const DrillSpec> drills = GymDrills(hub.gymIndex);
    // One past the last drill: with two drills, 0 and 1 are drills and 2 is auto-training. That
    // line must never be used to index `drills`.
    const int autoLine = int(drills.size());
    hub.drillIndex = num::wrap(hub.drillIndex + step, autoLine);
    if (step) playUi(scroll2);
    // A running transition blocks the choice, or a second press could start another drill on the
    // way out.
    if (hub.keySelect && !exists<oTransition>()) {
        // A locked choice only makes its sound; the panel stays open.
        if (hub.drillIndex == autoLine && !AutoTrainUnlocked()) return playUi(skillBlocked);
        hub.drillIndex == autoLine ? autoTrain(hub.gymIndex) : startDrill(drills[hub.drillIndex]);
        hub.drillPick = false;
    } else if (hub.keyBack) {
        hub.drillPick = false;
        playUi(back);
    }
}

static void drawDrillLine(const Rect& line, const DrillSpec& drill, bool chosen) {
    // A best score of 0 is shown as not yet played.
    const bool played = drill.bestScore() > 0;
    drawListRow(line, Loc(drill.name), chosen);
    drawWords(line.right - 10, middleOf(line), Align::right, Font::caps,
              played ? ink::good : ink::plain, played ? wholeText(drill.bestScore()) : "--");
}

static std::string aboutLine(std::span<const DrillSpec> drills, int line) {
    if (line < int(drills.size())) return Loc(drills[line].desc);
    return AutoTrainUnlocked() ? LocF("UI_Gym_AutoTrainInfo", autoTrainShare * 100)
                               : Loc("UI_Gym_AutoTrainLocked");
}

void GymDrillPanelDraw(oCareer& hub) {
    if (!hub.drillPick) return;
    constexpr double pitch = 26, headings = 20, divider = 7, about = 54;
    const std::span<const DrillSpec> drills = GymDrills(hub.gymIndex);
    const int count = int(drills.size());
    // The extra line is auto-training. Three drills take 20 + 4 * 26 + 7 + 54 + 6 = 191 px below
    // the title, and any new row has to be added here as well.
    const double height = titleHeight + headings + (count + 1) * pitch + divider + about + 6;
    const Rect panel = area(200, middleOf(room::centre) - int(height) / 2, 400, height);
    const double left = panel.left + 24, right = panel.right - 24;
    dimScreen(0.6);
    drawPanel(panel, hub.skill[hub.gymIndex]);

    double top = panel.top + titleHeight;
    if (count > 1) {
        drawFitted({left + 12, top, centreOf(panel), top + headings}, Align::left, Font::small,
                   ink::label, LocUpper(hub.trainingTitle[hub.gymIndex]));
    }
    drawFitted({centreOf(panel), top, right - 10, top + headings}, Align::right, Font::small,
               ink::label, LocUpper(Loc("UI_Common_BestScore")));
    top += headings;
    for (int i = 0; i < count; ++i, top += pitch)
        drawDrillLine({left, top, right, top + pitch - 2}, drills[i], i == hub.drillIndex);
    fillPlace({left, top + 2, right, top + 3}, pal::slate);
    top += divider;
    drawListRow({left, top, right, top + pitch - 2}, Loc("UI_Gym_AutoTrain"),
                hub.drillIndex == count, !AutoTrainUnlocked());
    // The text gets what is left of `about`: 54 less the gap of 4, so 50 px.
    drawParagraph({left, top + pitch + 4, right, panel.bottom - 6},
                  aboutLine(drills, hub.drillIndex), ink::label, Align::centre);
}
