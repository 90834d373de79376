/*
 * Lets the player spread skill points, both when creating his boxer and later in his career.
 * Points are first held in hub.tempPoint, where they can be taken back, and reach the fighter's
 * skills only after a confirmed prompt. Creation adds an introductory card and style presets, bars
 * the way back and insists that the points be placed. Drawing shows the skills with the pending
 * points added, without changing them.
 */
#include "career/home/skills.h"

#include <algorithm>
#include <numeric>

#include "activities/tour_gate.h"
#include "career/hub/header.h"
#include "career/hub/hub.h"
#include "career/hub/skill_pips.h"
#include "career/world/skills.h"
#include "career/world/weight_edge.h"
#include "data/career/people.h"
#include "data/career/progress.h"
#include "data/career/story.h"
#include "data/pictures/career.h"
#include "data/sounds/interface.h"
#include "data/tables.h"
#include "engine/fields.h"
#include "engine/num.h"
#include "shell/settings.h"
#include "shell/sfx.h"
#include "text/draw_text.h"
#include "text/hint_bars.h"
#include "text/kit.h"
#include "text/letters.h"

constexpr int skillCount = std::tuple_size_v<Skills>;

static Skills& skills() { return people.fighterPlayer->skill; }
static bool creating(const oCareer& hub) { return hub.displayTutorial[1]; }

// ---- Points ----

static int pointsLeft(const oCareer& hub) {
    // The total is not reduced until the upgrade is confirmed: 10 points with 3 and 2 pending
    // leave 5.
    return progress.skillPoints - std::accumulate(hub.tempPoint.begin(), hub.tempPoint.end(), 0);
}

// How many more the skill can take.
static int roomIn(const oCareer& hub, int skill) {
    // Uses the cap for placing points, which depends on creation, and not the SkillCap that is
    // applied on confirming. With a cap of 12, a skill of 7 and 2 pending, 3 more fit.
    return SkillPointCap(skill, creating(hub)) - skills()[skill] - hub.tempPoint[skill];
}

static bool pointsCanBePlaced(const oCareer& hub) {
    for (int skill = 0; skill < skillCount; ++skill) {
        // The points left are the same for all skills, so the first one with room settles the
        // answer. With no room anywhere it is false even if points remain.
        if (roomIn(hub, skill) > 0) return pointsLeft(hub) > 0;
    }
    return false;
}

static void apply_style_preset(oCareer& hub, const StylePreset& preset) {
    // Cleared first, because both roomIn and pointsLeft subtract what is pending. Skills are then
    // served in order: with 4 points and a preset asking 3 and 3, the first gets 3 and the second
    // 1.
    hub.tempPoint = {};
    for (int skill = 0; skill < skillCount; ++skill)
        hub.tempPoint[skill] =
            std::max(0, std::min({preset.points[skill], roomIn(hub, skill), pointsLeft(hub)}));
}

// Points that run into a hidden cap give it away, and stay unspent.
static void ConfirmUpgrades(oCareer& hub) {
    for (int skill = 0; skill < skillCount; ++skill) {
        // With a cap of 8, a skill of 6 and 4 pending, 2 are added; the cap is revealed and the
        // other 2 are not charged.
        const int added = std::clamp(SkillCap(skill) - skills()[skill], 0, hub.tempPoint[skill]);
        if (added < hub.tempPoint[skill]) DestinyRevealSkill(skill);
        skills()[skill] += added;
        progress.pointShow[skill] = skills()[skill];
        progress.skillPoints -= added;
    }
    hub.tempPoint = {};
    celebrateAndLeaveFor(hub, creating(hub) ? HubState::appearance : HubState::menu);
}

// ---- Input ----

// At once, then from the 24th frame on in every fourth.
static int sidewaysStep(oCareer& hub) {
    const int held = hub.keyRightBoth - hub.keyLeftBoth;
    // Counts frames in one direction and restarts at 1 when it changes. Left and right together
    // cancel out to 0, which gives no step.
    hub.holdTimer = held == hub.lastInp ? hub.holdTimer + 1 : 1;
    hub.lastInp = held;
    return hub.holdTimer == 1 || (hub.holdTimer >= 24 && hub.holdTimer % 4 == 0) ? held : 0;
}

static void placePoints(oCareer& hub) {
    const int turn = hub.keyShoulderRightPress - hub.keyShoulderLeftPress;
    if (turn && creating(hub)) {
        hub.skillPreset = num::wrap(hub.skillPreset + turn, int(tables.stylePresets.size()) - 1);
        // Replaces whatever was pending, including points placed by hand.
        apply_style_preset(hub, tables.stylePresets[hub.skillPreset]);
        playUi(scroll2);
    }
    if (const int move = nav_repeat(hub.keyDownBoth, hub.keyUpBoth, hub.navUD)) {
        hub.skillIndex = num::wrap(hub.skillIndex + move, skillCount - 1);
        playUi(scroll2);
    }

    const int step = sidewaysStep(hub);
    // Bound after the cursor has moved, so a step in the same frame goes to the newly chosen
    // skill.
    int& pending = hub.tempPoint[hub.skillIndex];
    const bool adds = step > 0 && pointsLeft(hub) > 0 && roomIn(hub, hub.skillIndex) > 0;
    // Taking away stops at no pending points, so skill already earned cannot be sold back.
    if (adds || (step < 0 && pending > 0)) {
        pending += step;
        sound::play(scroll2, {.gain = settings.UIGain / 2, .pitch = 1.5});
    }
    if (hub.keyLeftPress || hub.keyRightPress) playUi(scroll2);
}

static void answerPrompt(oCareer& hub) {
    const oCareer::Answer answer = hub.answer();
    if (answer == oCareer::Answer::none) return;
    if (answer == oCareer::Answer::yes) {
        // Has to be copied before ConfirmUpgrades, which clears the pending points.
        if (creating(hub)) hub.tutorialPointsSpent = hub.tempPoint;
        ConfirmUpgrades(hub);
    } else {
        playUi(back);
    }
    // Either answer closes the prompt. After a no the pending points remain and can still be
    // changed.
    ConfirmMenuEnable(hub, false);
}

static void selectOrBack(oCareer& hub) {
    bool& cardIsUp = hub.displayTutorial[0];
    // The press that puts the card away does nothing else, so it cannot also open the prompt.
    if (cardIsUp && (hub.keySelect || hub.keyBack)) {
        cardIsUp = false;
        playUi(hub.keyBack ? back : snd_select);
    } else if (hub.keyBack && !creating(hub)) {
        // Leaving without confirming drops the pending points; nothing has been charged for them
        // yet.
        hub.tempPoint = {};
        hub.backToMenu();
    } else if (hub.keySelect && creating(hub) && pointsCanBePlaced(hub)) {
        // During creation the prompt is refused as long as a point could still be placed
        // somewhere.
        playUi(aUIError);
    } else if (hub.keySelect) {
        playUi(snd_select);
        ConfirmMenuEnable(hub, true);
    }
}

void updateSkills(oCareer& hub) {
    if (hub.transitioning) return countDownToExit(hub);
    if (!hub.displayTutorial[0] && settings.newPlayer && !story.tutorial.showSkills) {
        // Set before the scene starts, so that it is not started a second time. The scene waits
        // until the card has been put away.
        story.tutorial.showSkills = true;
        startTourScene(hub, TourScene::showSkillpoints);
    }
    // While the scene is up no key reaches the points or the prompt.
    if (tourSceneExists(TourScene::showSkillpoints)) return sound::stop(XP);

    if (hub.confirmDisplay) {
        // The prompt takes the input for itself, so points cannot shift beneath it.
        answerPrompt(hub);
    } else {
        placePoints(hub);
        selectOrBack(hub);
    }
    // Keeps the skills between 0 and their caps on each such update, whatever has changed them.
    for (int skill = 0; skill < skillCount; ++skill)
        skills()[skill] = std::max(0, std::min(skills()[skill], SkillCap(skill)));
    progress.skillPoints = std::max(progress.skillPoints, 0);
}

// ---- Drawing ----

constexpr Rect descriptionPlace = {196, 70, 604, 160}, presetsPlace = {610, 70, 770, 160};
constexpr Rect listPlace = {180, 166, 620, 334};
constexpr double rowHeight = 26;

Rect skillPointsPlace() { return {30, 70, 190, 160}; }
Rect skillListPlace() { return listPlace; }

Rect skillRowPlace(int skill) {
    return area(listPlace.left + 16, listPlace.top + 7 + skill * rowHeight, 408, rowHeight - 2);
}

static void drawPoints(const oCareer& hub) {
    const Rect place = skillPointsPlace();
    const int left = pointsLeft(hub);
    drawPanel(place, Loc("UI_Skills_Header"));
    drawWords(centreOf(place), middleOf(place) + titleHeight / 2, Align::centre, Font::title,
              left > 0 ? pal::gold : ink::off, std::to_string(left));
}

static void drawPresets(const oCareer& hub) {
    const Rect& place = presetsPlace;
    drawPanel(place, Loc("UI_Career_Presets"));
    drawFitted({place.left + 6, place.top + 28, place.right - 6, place.top + 54}, Align::centre,
               Font::caps, ink::heading, Loc(tables.stylePresets[hub.skillPreset].nameKey));

    const double y = place.bottom - 20;
    const int count = int(tables.stylePresets.size());
    // Dots stand 10 apart and are centred: three of them start at 677, 687 and 697 around 690.
    for (int i = 0; i < count; ++i)
        fillPlace(area(centreOf(place) - 5 * count + 10 * i + 2, y - 3, 6, 6),
                  i == hub.skillPreset ? pal::gold : pal::steel);
    LocSetFont(Font::caps);
    TextShadowMarkup(place.left + 10, y, Align::left, Align::middle, white, black,
                     LocIconTag("buttonL1"));
    TextShadowMarkup(place.right - 10, y, Align::right, Align::middle, white, black,
                     LocIconTag("buttonR1"));
}

static void drawDescription(const oCareer& hub) {
    Rect place = descriptionPlace;
    // Without the presets the description takes over their room up to 770.
    if (!creating(hub)) place.right = presetsPlace.right;
    drawPanel(place, hub.skill[hub.skillIndex]);
    draw::sprite(sSkillIcons, hub.skillIndex, place.left + 40, middleOf(place) + titleHeight / 2,
                 {2, 2});
    drawParagraph({place.left + 82, place.top + 31, place.right - 10, place.bottom - 4},
                  hub.skillDescription[hub.skillIndex]);
}

static void drawShareOfCap(double x, double y, int value, int cap) {
    const KeepPen kept;
    pen.colour = pal::ink;
    draw::fill(circle(x, y, 9));
    pen.colour = pal::slate;
    draw::fill(circle(x, y, 7));
    Draw_Pie(x, y, value, cap, pal::fog, 7, 1);
}

static void drawRows(const oCareer& hub) {
    // A copy, so the pending points show without touching the fighter. The weight edge is worked
    // out from it as well, and so answers to points not yet confirmed.
    Skills preview = skills();
    for (int skill = 0; skill < skillCount; ++skill) preview[skill] += hub.tempPoint[skill];
    const auto edge = WeightEdgeSkillMods(preview);

    drawPanel(listPlace);
    for (int skill = 0; skill < skillCount; ++skill) {
        const Rect row = skillRowPlace(skill);
        const double middle = middleOf(row);
        const int pending = hub.tempPoint[skill], pips = SkillBarPips(skill);
        const bool chosen = skill == hub.skillIndex;
        drawListRow(row, "", chosen);
        drawFitted({row.left + 12, row.top, row.left + 102, row.bottom}, Align::left, Font::caps,
                   rowColour(chosen), hub.skill[skill]);
        drawSkillPips(area(row.left + 106, middle - 6, 10 * mostPips, 12),
                      {skills()[skill], pips, edge[skill], pending, 0.65 + 0.35 * hub.tick2});
        if (chosen) drawShareOfCap(row.right - 46, middle, preview[skill], pips);
        drawWords(row.right - 10, middle, Align::right, Font::caps,
                  pending > 0 ? pal::mint : ink::plain, std::to_string(preview[skill]));
    }
}

void drawSkills(oCareer& hub) {
    // The card stands in for the whole screen, so nothing else is drawn while it is up.
    if (hub.displayTutorial[0])
        return drawCreationCard({"UI_SkillIntro_Line1", "UI_SkillIntro_Line2",
                                 "UI_SkillIntro_Line3", "UI_SkillIntro_Line4"});
    drawPoints(hub);
    drawDescription(hub);
    if (creating(hub)) drawPresets(hub);
    drawRows(hub);
    drawHeader(hub, {.lowerRow = false});
    // The same condition under which Select opens the prompt, so the hint and the key agree.
    Draw_Menu_Skills(!creating(hub) || !pointsCanBePlaced(hub));
    ConfirmMenuDraw(hub);
}

void SkillsScreen::fields(Fields& f) {
    f("skillIndex", skillIndex).index(skillCount);
    f("tempPoint", tempPoint);
    f("skillPreset", skillPreset).index(int(tables.stylePresets.size()));
    f("lastInp", lastInp);
    f("holdTimer", holdTimer);
}
