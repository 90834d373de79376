/*
 * Lets the player edit his fighter's looks on two tabs, one for types and one for colours,
 * changing the Fighter in people directly. Each update passes a row of gates, from the exit
 * countdown through the tour, the opening card and the confirm prompt, and only when none holds it
 * do the keys reach edit. Saying yes leads to the tour's review or to the menu. Drawing reads the
 * same hub fields, so card, tabs and prompt follow what the update decided.
 */
#include "career/home/appearance.h"

#include <algorithm>

#include "activities/tour_gate.h"
#include "career/hub/header.h"
#include "career/hub/hub.h"
#include "career/hub/tour.h"
#include "data/career/people.h"
#include "data/career/story.h"
#include "data/fighter_looks.h"
#include "data/sounds/interface.h"
#include "data/tables.h"
#include "engine/fields.h"
#include "engine/num.h"
#include "fight/art/char_edit.h"
#include "shell/settings.h"
#include "shell/sfx.h"
#include "text/hint_bars.h"
#include "text/kit.h"
#include "text/terms.h"

// clang-format off
namespace Tab     { enum { type, colour }; }
namespace TypeRow { enum { hair, face, pattern, style, height, count }; }
// clang-format on

static Fighter& player() { return *people.fighterPlayer; }
// Asked anew each time, because the list of rows is worked out from the fighter as he now is.
static int colourRowCount() { return int(CharEditColourRows(player()).size()); }

// Style and height decide how he boxes.
static bool isLocked(int typeRow) {
    // Relies on style and height standing last in TypeRow; a row added after them would be locked
    // as well.
    return typeRow >= TypeRow::style && story.tutorial.showSchedule && tourIsOver();
}

// ---- Input ----

static void changeType(int row, int step) {
    if (isLocked(row)) return;
    Fighter& man = player();
    switch (row) {
        // The limit given to wrap is the last valid value, not a count, as with TypeRow::count - 1
        // in edit.
        case TypeRow::hair: man.hairStyle = num::wrap(man.hairStyle + step, tables.maxHair); break;
        case TypeRow::face: man.faceStyle = num::wrap(man.faceStyle + step, tables.maxFaces); break;
        case TypeRow::pattern:
            man.patternStyle = num::wrap(man.patternStyle + step, tables.maxPattern);
            break;
        case TypeRow::style:
            // bully must stay the last style, since the choice wraps there.
            man.boxingStyle =
                BoxingStyle(num::wrap(int(man.boxingStyle) + step, int(BoxingStyle::bully)));
            break;
        // Height stops at its ends where the other rows wrap. A height of 0.06 is 2.4 notches,
        // rounds to 2, and one step up makes 3 notches, or 0.075. At 0.2, a step up would give
        // 0.225 and is cut back to 0.2.
        case TypeRow::height:
            // By whole notches, so that the same height always reads the same.
            man.height = num::clamp((num::round(man.height / 0.025) + step) * 0.025, -0.1, 0.2);
            break;
    }
}

static void edit(oCareer& hub) {
    if (const int turn = hub.keyShoulderRightPress - hub.keyShoulderLeftPress) {
        hub.charModeIndex = std::clamp<int>(hub.charModeIndex + turn, Tab::type, Tab::colour);
        playUi(scroll);
    }
    const bool onType = hub.charModeIndex == Tab::type;
    const int move = nav_repeat(hub.keyDownBoth, hub.keyUpBoth, hub.navUD);
    // Runs on both tabs and even without a move, which keeps the index within the list before it
    // is used below. On the type tab the colour cursor therefore moves along unseen.
    hub.charIndex = num::wrap(hub.charIndex + move, colourRowCount() - 1);
    if (onType) hub.charStyleIndex = num::wrap(hub.charStyleIndex + move, TypeRow::count - 1);

    const int step = nav_repeat(hub.keyRightBoth, hub.keyLeftBoth, hub.navLR);
    if (step && onType) changeType(hub.charStyleIndex, step);
    if (step && !onType)
        CharEditColourChange(player(), CharEditColourRows(player())[hub.charIndex], step);
    if (move || step) playUi(scroll2);
}

static void answerPrompt(oCareer& hub) {
    const oCareer::Answer answer = hub.answer();
    if (answer == oCareer::Answer::none) return;
    if (answer == oCareer::Answer::yes) {
        // A new player whose trainer has been called, but who hasn't got to the schedule, goes to
        // the review instead of the menu.
        if (settings.newPlayer && story.tutorial.showChar && !story.tutorial.showSchedule)
            openTourReview(hub);
        else if (tourSceneExists(TourScene::showChar))
            return;
        else
            celebrateAndLeaveFor(hub, HubState::menu);
    }
    // The sound follows the key pressed, not the answer.
    playUi(hub.keySelect ? snd_select : back);
    ConfirmMenuEnable(hub, false);
}

static void callTrainer(oCareer& hub) {
    // Set at once, since updateAppearance calls the trainer only while this is false.
    story.tutorial.showChar = true;
    startTourScene(hub, TourScene::showChar);
    // A return for more editing skips straight to the review step. The flag is cleared only after
    // it has been read here.
    if (hub.charReEdit) setTourStep(TourScene::showChar, TourStep::review);
    hub.charReEdit = false;
}

void updateAppearance(oCareer& hub) {
    // The order of these gates matters: once he is leaving, no key may change the fighter or open
    // the prompt again.
    if (hub.transitioning) return countDownToExit(hub);
    if (tourStep(TourScene::showChar) == TourStep::end || tourReviewShows()) return;

    // A reference, so lowering the card below is remembered by the hub.
    bool& cardIsUp = hub.displayTutorial[1];
    // Must come before callTrainer, which clears charReEdit; otherwise a returning player would
    // meet the card again.
    if (hub.charReEdit) cardIsUp = false;
    if (cardIsUp) {
        if (hub.keySelect) playUi(snd_select);
        // The press that closes the card ends the update, so it doesn't open the prompt as well.
        cardIsUp = !hub.keySelect && !hub.keyBack;
        return;
    }
    if (settings.newPlayer && !story.tutorial.showChar) callTrainer(hub);
    if (hub.confirmDisplay) return answerPrompt(hub);

    edit(hub);
    const int trainer = tourStep(TourScene::showChar);
    // Select asks for confirmation without the trainer or at his review step; back works only
    // without him, so the tour can't be left halfway.
    if (hub.keySelect && (trainer == TourStep::none || trainer == TourStep::review)) {
        playUi(snd_select);
        ConfirmMenuEnable(hub, true);
    } else if (hub.keyBack && trainer == TourStep::none) {
        hub.backToMenu();
    }
}

// ---- Drawing ----

Rect appearanceRowPlace(int row) { return area(charEditBesideThumb, 93 + 24 * row, 336, 24); }
Rect reviewFiguresPlace() { return {470, 90, 740, 246}; }

// Style and height are for life: the player is told what he chooses.
static void drawTypeNote(int row) {
    constexpr const char* styleKeys[] = {"UI_Char_NoteBalanced", "UI_Char_NoteSlick",
                                         "UI_Char_NoteBully"};
    if (row < TypeRow::style) return;
    std::string note =
        Loc(row == TypeRow::style ? styleKeys[int(player().boxingStyle)] : "UI_Char_NoteHeight");
    if (isLocked(row)) note += " [c_orange]" + Loc("UI_Char_NoteLocked");
    // The note hangs below the last row, not the chosen one, so it stays put. Row 4 begins at 93 +
    // 96 = 189 and ends at 213, which puts the panel from 223 to 291.
    const Rect last = appearanceRowPlace(TypeRow::count - 1);
    const Rect panel = {room::centre.left - 8, last.bottom + 10, last.right - 4, last.bottom + 78};
    drawPanel(panel);
    drawParagraph({panel.left + 8, panel.top + 8, panel.right - 8, panel.bottom - 4}, note);
}

static void drawTypeRows(const oCareer& hub) {
    const Fighter& man = player();
    // The values stand in the order of TypeRow, as the labels in hub.charStyle must. Hair and face
    // share one list of names.
    const std::string values[TypeRow::count] = {
        hub.type[man.hairStyle], hub.type[man.faceStyle], hub.patternType[man.patternStyle],
        hub.boxingStyleType[int(man.boxingStyle)], CharEditHeightText(man.height)};
    int colours[TypeRow::count];
    for (int row = 0; row < TypeRow::count; ++row) colours[row] = isLocked(row) ? ink::off : white;
    DrawCharEditRows({.labels = hub.charStyle,
                      .selected = hub.charStyleIndex,
                      .values = values,
                      .valueColours = colours},
                     charEditBesideThumb);
    drawTypeNote(hub.charStyleIndex);
}

static void drawColourRows(const oCareer& hub) {
    std::vector<std::string> names;
    std::vector<int> swatches;
    // Names and swatches are filled from the same list that edit indexes, so charIndex marks the
    // row that a step will change.
    for (int row : CharEditColourRows(player())) {
        names.push_back(row == patternRow ? Loc("UI_Char_PatternStripe") : hub.chars[row]);
        swatches.push_back(CharEditColourValue(player(), row));
    }
    DrawCharEditRows({.labels = names, .selected = hub.charIndex, .swatches = swatches},
                     charEditBesideThumb);
}

// He stands in a lamp's light, so that no skin sinks into the room.
static void drawLamplight() {
    constexpr double middle = 578, floor = 300;
    const KeepPen kept;
    pen.colour = pal::chalk;
    pen.alpha = 0.13;
    // Two beams, one inside the other, so the middle is lit twice and the edge once. The wider one
    // runs from 486 to 670 at the top and from 446 to 710 at the floor.
    for (double half : {132, 112}) {
        Shape beam;
        beam.add(middle - half + 40, room::all.top - 8);
        beam.add(middle + half - 40, room::all.top - 8);
        beam.add(middle + half, floor);
        beam.add(middle - half, floor);
        draw::fill(beam);
    }
    // The floor must be solid. Its ellipses go from the lowest to the highest, each covering the
    // last but for a rim at the bottom.
    pen.alpha = 1;
    for (auto [y, colour] :
         {std::pair{floor + 7, pal::ink}, {floor + 4, pal::slate}, {floor - 2, pal::mist}}) {
        pen.colour = colour;
        draw::fill(ellipse(middle, y, 134, 18));
    }
}

void drawAppearance(oCareer& hub) {
    // The same test as in updateAppearance, so the card shows just when it takes the keys.
    if (hub.displayTutorial[1] && !hub.charReEdit)
        return drawCreationCard(
            {"UI_CharCreate_Line1", "UI_CharCreate_Line2", "UI_CharCreate_Line3"});
    const bool review = tourReviewShows();
    hub.charScale = review ? 2 : 3;
    // Goes before the preview, so the light falls behind him.
    if (!review) drawLamplight();
    DrawCharEditPreview(player(), hub.charScale, review ? 64 : 0);
    hub.charModeIndex == Tab::type ? drawTypeRows(hub) : drawColourRows(hub);
    drawHeader(hub, {.plate = !review});
    if (!review) drawTabs(hub.mode[Tab::type], hub.mode[Tab::colour], hub.charModeIndex);
    if (!review) Draw_Edit_Char_Icons(tourStep(TourScene::showChar) == TourStep::closeTip);
    // Last, so that the prompt lies over everything else.
    ConfirmMenuDraw(hub);
}

void AppearanceScreen::fields(Fields& f) {
    f("charModeIndex", charModeIndex).in(Tab::type, Tab::colour);
    f("charStyleIndex", charStyleIndex).index(TypeRow::count);
    // Has no limit here, as the number of colour rows depends on the fighter; edit wraps it
    // instead.
    f("charIndex", charIndex);
    f("charScale", charScale);
}
