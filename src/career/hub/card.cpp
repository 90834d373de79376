/*
 * Shows the two fighters side by side and lets the player end the day once he has confirmed it.
 * updateCard opens the prompt and, on a yes, calls callItADay, which runs the day's action for his
 * stage of the career and moves to the screen its outcome names. The drawing picks its words by
 * the same calendar day, so the bar and the prompt name the same step. drawCardHeader also serves
 * the bag, which takes over when preMatchInventory is set.
 */
#include "career/hub/card.h"

#include <algorithm>

#include "career/hub/header.h"
#include "career/hub/hub.h"
#include "career/hub/portrait.h"
#include "career/hub/skill_pips.h"
#include "career/hub/tour.h"
#include "career/hub_gate.h"
#include "career/towel_boy_gate.h"
#include "career/world/calendar.h"
#include "career/world/fight_week.h"
#include "career/world/standing.h"
#include "career/world/weight_edge.h"
#include "data/career/booking.h"
#include "data/career/calendar.h"
#include "data/career/people.h"
#include "data/career/story.h"
#include "data/pictures/interface.h"
#include "data/sounds/interface.h"
#include "engine/fields.h"
#include "engine/screen.h"
#include "engine/world.h"
#include "input/tap_areas.h"
#include "input/verbs.h"
#include "shell/settings.h"
#include "shell/sfx.h"
#include "shell/transition.h"
#include "text/draw_text.h"
#include "text/hint_bars.h"
#include "text/kit.h"
#include "text/letters.h"

void FightCard::fields(Fields& f) { f("preMatchInventory", preMatchInventory); }

void callItADay(oCareer& hub) {
    // Read before the day's action runs, since that may move the calendar on; showDayChange needs
    // the day being left.
    const int today = calendar.activeDay;
    // This too has to come before the action, while the home is as he leaves it for the bout.
    if (today == fightDay) saveHome();
    switch (isAmateur() ? DayActionAmateur() : isProfessional() ? DayActionPro() : DayActionBK()) {
        case DayOutcome::nothing: break;
        case DayOutcome::dayEnded: showDayChange(hub, today); break;
        case DayOutcome::weighIn: stepOnTheScales(hub); break;
        case DayOutcome::arena: Transition(booking.thisArena); break;
    }
}

void updateCard(oCareer& hub) {
    if (hub.confirmDisplay) {
        const oCareer::Answer answer = hub.answer();
        // Yes and no both close the prompt, and it closes before callItADay may change the screen.
        // With no answer yet, it stays open and the other keys are ignored.
        if (answer != oCareer::Answer::none) ConfirmMenuEnable(hub, false);
        if (answer == oCareer::Answer::yes) callItADay(hub);
    } else if (hub.keyShoulderRightPress) {
        playUi(scroll);
        // From here the bag's own update has to clear the flag to bring this tab back.
        hub.preMatchInventory = true;
    } else if (!CareerGoBackToMenuHub(hub) && hub.keySelect) {
        // An amateur can't end the day while the tutorial's progress is below 1.
        // CareerGoBackToMenuHub is tried first, and select counts only if it returns false.
        if (!isAmateur() || story.tutorial.progress >= 1) ConfirmMenuEnable(hub, true);
    }
}

// ---- Drawing ----

constexpr Rect playersColumn{194, 66, 398, 316}, opponentsColumn{402, 66, 606, 316};

Rect cardOpponentPlace() { return opponentsColumn; }

namespace {
// Holds the fighter by reference, so it must not outlive him. The pips start empty and are filled
// in by PreGameFighterBoxes.
struct Corner {
    const Fighter& fighter;
    std::string name, weight;
    FightRecord record;
    std::array<SkillPips, 6> pips = {};
};
}  // namespace

static void PreGameFighterInfo(const Rect& column, int colour, const Corner& corner) {
    const double left = column.left + 10, width = widthOf(column) - 20;
    // Rows are given from the top of the column, so both columns share one layout. The record's
    // row, 28 to 62, spans the weight and the age to its left.
    const auto line = [&](double y, double height) {
        return area(left, column.top + y, width, height);
    };
    drawPanel(column);
    fillPlace({column.left + 1, column.top + 1, column.right - 1, column.top + titleHeight + 1},
              colour);
    drawFitted(line(1, titleHeight), Align::centre, Font::caps, ink::heading,
               nameInCapitals(corner.name));

    drawFitted(line(28, 16), Align::left, Font::body, ink::plain, corner.weight);
    drawFitted(line(46, 16), Align::left, Font::body, ink::plain,
               LocF("UI_Career_Age", corner.fighter.age));
    drawFitted(line(28, 34), Align::right, Font::caps, ink::plain, corner.record.text());

    fillPlace(line(68, 26), pal::dusk);
    drawFitted(line(68, 26), Align::centre, Font::caps, pal::gold,
               LocF("UI_Career_Overall", fighterGetOverallRating(corner.fighter)));
    // The sixth row starts at 104 + 115 = 219 and ends at 239, within the panel's height of 250. A
    // seventh would not fit.
    for (int skill = 0; skill < 6; ++skill)
        drawSkillRow(line(104 + 23 * skill, 20), skill, 144, corner.pips[skill]);
}

// Both fighters are dereferenced at once, so an opponent must be set before the card is drawn.
static void PreGameFighterBoxes() {
    const Fighter &player = *people.fighterPlayer, &opponent = *people.fighterOpponent;
    drawPortrait(player, PortraitSide::left);
    drawPortrait(opponent, PortraitSide::right);
    Corner his{player, people.myName, LocF("UI_Career_WeightLbs", player.weight), playersRecord()};
    Corner other{opponent, opponent.nameID, OpponentWeightText(), recordOf(opponent)};
    // Fetched once for all six skills. Only the opponent's pips take this edge; the player's come
    // complete from playersPips.
    const std::array<double, 6> edge = OpponentWeightEdgeSkillMods();
    for (int skill = 0; skill < 6; ++skill) {
        his.pips[skill] = playersPips(skill);
        other.pips[skill] = {.value = opponent.skill[skill], .edge = edge[skill]};
    }
    PreGameFighterInfo(playersColumn, pal::navy, his);
    PreGameFighterInfo(opponentsColumn, pal::maroon, other);
}

// Takes text keys, not texts, and looks up just the one that fits today.
static std::string byDay(const char* ordinary, const char* ofWeighIn, const char* ofFight) {
    const int day = calendar.activeDay;
    return Loc(day == fightDay ? ofFight : day == weighInDay ? ofWeighIn : ordinary);
}

// On the guided tour, not before the trainer has come to it.
static bool offersToGoOn() {
    return !settings.newPlayer || story.tutorial.progress >= 1 ||
           tourSceneExists(TourScene::showAdvance);
}

static void drawAdvanceBar() {
    // It makes room for the towel boy's bubble.
    const double bottom = std::min(368.0, tipTop() - 1);
    // With no bubble in the way the bar runs from 330 to 368. If the bubble's top is at 340, the
    // bottom moves to 339 and the top to 308, so the bar keeps at least 31 units of height.
    const Rect bar{284, std::min(330.0, bottom - 31), 516, bottom};
    drawBox(sBoxRowChosen, bar);
    drawBox(sBoxHiYell, bar);
    // While the hub is asking something the bar is no tap area, so a tap there can't count as
    // accepting the prompt.
    if (!first<oCareer>()->asks()) tapButton(Verb::accept, bar);
    LocSetFont(Font::caps);
    TextShadowMarkup(
        centreOf(bar), middleOf(bar), Align::centre, Align::middle, white, black,
        byDay("UI_Career_AdvanceEndDay", "UI_Career_AdvanceToWeighIn", "UI_Career_AdvanceToFight"),
        1);
}

// Empty if a night's sleep costs nothing.
static std::string priceOfTheNight() {
    const Idleness idleness = idlenessToday();
    std::string price;
    if (idleness.costsWeight) price = Loc("UI_Confirm_DayWithoutFood");
    // The line break is added only between two warnings, never after a single one.
    if (idleness.costsWeight && idleness.mayCostSkill) price += "\n";
    if (idleness.mayCostSkill) price += Loc("UI_Confirm_DayWithoutTraining");
    return price;
}

void drawCardHeader(oCareer& hub) {
    drawHeader(hub, {.plate = true, .lowerRow = false});
    drawTabs(Loc("UI_Career_TabOpponent"), Loc("UI_Career_TabInventory"), hub.preMatchInventory);
}

void drawCard(oCareer& hub) {
    PreGameFighterBoxes();
    // The bar and the hint further down ask the same question, so the hint offers the step just
    // when the bar shows.
    if (offersToGoOn()) drawAdvanceBar();
    drawCardHeader(hub);
    LocSetFont(Font::caps);
    Draw_Menu_No_Modify_AdvanceScreen(offersToGoOn());
    const std::string price = priceOfTheNight();
    // Drawn last, over the columns and the header, with the cost of an idle day under the
    // question.
    ConfirmMenuDraw(hub, {.title = byDay("UI_Confirm_AdvanceDay", "UI_Confirm_GoToWeighIn",
                                         "UI_Confirm_GoToFight"),
                          .description = price});
}
