/*
 * Draws the closing screen of a drill or job: scores above, the Start label in the middle, and
 * skills, weight and energy below. DrawResult darkens the room, lays one ground and then sets the
 * panels on it, so its order of calls is the order of the layers. Scores come from the drill, and
 * the skill bars from counters that are still running up. Weight and energy are worked out from
 * the snapshot and the drill's costs, not from the player's present state.
 */
#include "activities/gym/drill_result.h"

#include <algorithm>
#include <cmath>

#include "activities/gym/drill.h"
#include "activities/gym/drill_overlay.h"
#include "career/world/skills.h"
#include "data/career/progress.h"
#include "data/pictures/training.h"
#include "engine/fields.h"
#include "text/draw_text.h"
#include "text/kit.h"
#include "text/letters.h"

// All of it stays clear of the player's thumbs.
constexpr Rect scorePanel{160, 68, 640, 176}, promptLabel{160, 180, 640, 208};
// Side by side with gaps of 3, these span 160 to 640 just as scorePanel does. DrawResult relies on
// it: its ground reaches from the top left of scorePanel to the bottom right of energyPanel.
constexpr Rect skillPanel{160, 212, 356, 292}, weightPanel{359, 212, 489, 292},
    energyPanel{492, 212, 640, 292};

static void DrawResultTitle(bool job) {
    const KeepPen kept;
    LocSetFont(Font::caps);
    TextShadowMarkup(
        centreOf(scorePanel), scorePanel.top - 13, Align::centre, Align::middle, ink::plain, black,
        "[sGlove, 0] " + Loc(job ? "UI_Train_JobComplete" : "UI_Train_WorkoutComplete"));
}

// ---- The score ----

// The panel has two rows, each of so many equal columns.
static Rect cell(int row, int column, int columns) {
    // The panel is 480 wide, less 8 at either side, so two columns get 232 each. The rows begin at
    // 73 and 122 and are 49 high, which ends them at 171, inside the panel's 176. The count of
    // columns must not be 0.
    const double width = (widthOf(scorePanel) - 16) / columns;
    return area(scorePanel.left + 8 + column * width, scorePanel.top + 5 + row * 49, width, 49);
}
// Shared by drawCell and the cash figure, so that all values of a row stand on one line.
static double valueLine(const Rect& place) { return place.top + 33; }

static void drawCell(const Rect& place, const DrillFigure& figure) {
    drawFitted({place.left, place.top, place.right, place.top + 18}, Align::centre, Font::caps,
               ink::heading, Loc(figure.heading));
    drawWords(centreOf(place), valueLine(place), Align::centre, Font::large, figure.colour,
              figure.value);
}

static void drawScores(const pDrill& drill) {
    const DrillFigure score{"UI_Common_Score", wholeText(drill.currentScore), ink::plain};
    // endTraining has raised the best score by now, so after a record score and best read the
    // same.
    const std::string best = wholeText(drill.spec.bestScore());
    const std::vector<DrillFigure> counters = drill.resultCounters();
    drawBox(sDrillPanel, scorePanel);
    if (!counters.empty()) {
        drawCell(cell(0, 0, 2), score);
        drawCell(cell(0, 1, 2), {"UI_Common_Best", best, ink::good});
        const int columns = int(counters.size());
        for (int i = 0; i < columns; ++i) drawCell(cell(1, i, columns), counters[i]);
        return;
    }
    // Without counters one row is enough, in the middle of the panel.
    const int columns = drill.spec.isJob() ? 3 : 2;
    // Moves the upper row down by 25, to 98 through 147, which centres it in the panel's 68 to
    // 176. A job has a third column, and its cash takes the middle one.
    const auto alone = [&](int column) {
        const Rect place = cell(0, column, columns);
        return area(place.left, place.top + 25, widthOf(place), 49);
    };
    for (int column = 1; column < columns; ++column)
        fillPlace(area(std::round(alone(column).left), scorePanel.top + 24, 1, 60), pal::steel);
    drawCell(alone(0), score);
    drawCell(alone(columns - 1), {"UI_Common_BestScore", best, ink::good});
    if (!drill.spec.isJob()) return;
    const Rect pay = alone(1);
    // The cell gives only the heading here; drawPay writes the value, as it needs two colours.
    drawCell(pay, {"UI_Common_Cash", "", ink::plain});
    drawPay(centreOf(pay), valueLine(pay), Font::large, drill.pay());
}

// ---- Skills, weight and energy ----

// Gives the place under its heading.
static Rect drawHeadedPanel(const Rect& panel, const char* heading) {
    drawBox(sDrillPanel, panel);
    drawFitted({panel.left + 6, panel.top + 4, panel.right - 6, panel.top + 22}, Align::centre,
               Font::caps, ink::heading, Loc(heading));
    return {panel.left + 8, panel.top + 24, panel.right - 8, panel.bottom - 6};
}

static void DrawSkillBar(const Rect& line, SkillIndex skill) {
    // These are the values that showResult counts up frame by frame, not the true totals, which
    // endTraining has already raised.
    const double shown = progress.xpSkillShow[skill], level = skillPrice(progress.pointShow[skill]);
    const Rect bar{line.left, line.top, line.left + 92, line.bottom};
    // A price below 1 counts as 1, which keeps the division away from 0. With 30 shown of 120 the
    // bar is a quarter full.
    drawBar(bar, shown / std::max(level, 1.0), pal::blue);
    drawFitted({bar.left + 3, bar.top, bar.right - 3, bar.bottom}, Align::centre, Font::body,
               ink::plain, skillText(skill));
    drawFitted({bar.right + 4, line.top, line.right, line.bottom}, Align::right, Font::body,
               ink::plain, wholeText(shown) + " / " + wholeText(level));
}

static void drawSkills(const DrillSpec& drill) {
    const int count = int(drill.skills.size());
    const Rect place = drawHeadedPanel(skillPanel, count > 1                   ? "UI_Common_Skills"
                                                   : drill.row == treadmillRow ? "UI_Skill_Stamina"
                                                                               : "UI_Common_Skill");
    // The place is 50 high, from 236 to 286. Three bars at a pitch of 17 take 51, begin at 261 -
    // 25 = 236 and end at 286; at 22 they would need 66 and run out of the panel.
    const double pitch = count > 2 ? 17 : 22;
    double top = middleOf(place) - int(count * pitch) / 2;
    for (const SkillIndex skill : drill.skills) {
        DrawSkillBar({place.left, top, place.right, top + pitch - 1}, skill);
        top += pitch;
    }
}

// Writes "Before" or "After", and gives the place beside it.
static Rect drawRowLabel(const Rect& place, bool after, double valueWidth) {
    // As a number after is 0 or 1, so the second row lies 23 below the first. The callers use it
    // in the same way to take off the cost in that row only.
    const double top = place.top + 3 + 23 * after, split = place.right - valueWidth;
    drawFitted({place.left, top, split - 6, top + 20}, Align::right, Font::body, ink::heading,
               Loc(after ? "UI_Common_After" : "UI_Common_Before"));
    return {split, top, place.right, top + 20};
}

static void drawWeight(double before, double lost) {
    const Rect place = drawHeadedPanel(weightPanel, "UI_Common_Weight");
    for (const bool after : {false, true}) {
        // With 180 before and 2 lost, the rows read 180 and 178.
        drawFitted(drawRowLabel(place, after, 58), Align::left, Font::bodyBold, ink::plain,
                   LocValue::written(before - after * lost) + " " + Loc("UI_Common_LbsSuffix"));
    }
}

static void drawEnergy(double before, int cost) {
    constexpr int boxes = 5;
    const Rect place = drawHeadedPanel(energyPanel, "UI_Common_Energy");
    const double pitch = sSkillBlueNick->width + 2;
    for (const bool after : {false, true}) {
        const Rect strip = drawRowLabel(place, after, boxes * pitch);
        for (int i = 0; i < boxes; ++i) {
            const Rect box = area(strip.left + i * pitch, middleOf(strip) - 6, pitch, 12);
            drawBar(box, 0, pal::ink);
            // With 3 before and a cost of 1, boxes 0 to 2 are filled in the first row and 0 to 1
            // in the second. Nothing is filled at 0 or below, and more than 5 fills just the five
            // boxes.
            if (i < before - after * cost)
                draw::sprite(after ? sSkillGoldNick : sSkillBlueNick, 0, box.left + 1, box.top + 1);
        }
    }
}

void DrawResult(const pDrill& drill, const ResultSnap& before) {
    dimScreen(0.35);
    drawDrillVignette();
    // One ground for all the panels, or the room would glint between them.
    fillPlace({scorePanel.left, scorePanel.top, energyPanel.right, energyPanel.bottom}, pal::ink);
    DrawResultTitle(drill.spec.isJob());
    drawScores(drill);
    drawStartLabel(promptLabel, Loc("UI_Nav_PressToFinishTraining"));
    drawSkills(drill.spec);
    drawWeight(before.weight, drill.spec.poundsLost());
    drawEnergy(before.energy, drill.spec.energy);
}

void ResultSnap::fields(Fields& f) {
    f("weight", weight);
    f("energy", energy);
}
