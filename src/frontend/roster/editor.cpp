/*
 * Runs the roster editor as a row of pages over one chosen fighter. Each update reads the keys,
 * lets an open prompt take them all, and otherwise hands the frame to the page whose state
 * matches; the pages call turnPage to move on or leave. Edits go straight into the fighter in
 * cast.rosterFighter, so nothing is applied later, and leaving only asks about saving to a file.
 * Drawing fills taps with the areas that show, and a later update reads them. The name creator
 * writes its name into the same fighter and sets the editor's state to renamed.
 */
#include "frontend/roster/editor.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "data/career/people.h"
#include "data/cast.h"
#include "data/fighter_looks.h"
#include "data/palette.h"
#include "data/pictures/boxer.h"
#include "data/pictures/career.h"
#include "data/pictures/interface.h"
#include "data/pictures/poses.h"
#include "data/sounds/interface.h"
#include "data/tables.h"
#include "engine/clock.h"
#include "engine/fields.h"
#include "engine/num.h"
#include "engine/screen.h"
#include "engine/utf8.h"
#include "engine/world.h"
#include "fight/art/char_edit.h"
#include "fight/art/figures.h"
#include "frontend/roster/files.h"
#include "input/verbs.h"
#include "shell/settings.h"
#include "shell/settings_file.h"
#include "shell/sfx.h"
#include "text/draw_text.h"
#include "text/hint_bars.h"
#include "text/kit.h"
#include "text/popup_menu.h"

void openRosterEditor(double depth) { create<oRoster>(0, 0, depth); }
bool rosterEditorShows() { return exists<oRoster>(); }

// The last index, not a count: a roster file must hold proFighterNum - 1 fighters, so they run
// from 0 to proFighterNum - 2.
constexpr int lastFighter = proFighterNum - 2;
constexpr int maxOnScreen = 18, marginF = 2;

// The order of the table is the order of the pages and of the steps in the head. The numbers of
// the states play no part in it: attributes (4) comes before colours (2).
struct oRoster::Page {
    int state;
    const char *step, *title;
    void (oRoster::*update)();
    void (oRoster::*draw)();
};
// clang-format off
const oRoster::Page oRoster::pages[] = {
    {names,      "UI_Roster_StepNames",      "UI_Roster_EditNames",      &oRoster::updateNames,      &oRoster::drawNames},
    {skills,     "UI_Roster_StepSkills",     "UI_Roster_EditSkills",     &oRoster::updateSkills,     &oRoster::drawSkills},
    {attributes, "UI_Roster_StepAttributes", "UI_Roster_EditAttributes", &oRoster::updateAttributes, &oRoster::drawAttributes},
    {colours,    "UI_Roster_StepColours",    "UI_Roster_EditColours",    &oRoster::updateColours,    &oRoster::drawColours},
    {finishing,  "UI_Roster_StepFinish",     "UI_Roster_Finish",         &oRoster::updateFinish,     &oRoster::drawFinish},
};
// clang-format on

Fighter& oRoster::fighter() const { return *cast.rosterFighter[rosterPickIndex]; }

void oRoster::onCreate() {
    RosterLocRefresh(this);
    ConfirmMenuInit(*this);
}

void oRoster::onUpdate() {
    get_input(*this);
    // It counts down whether or not a key is held, and is set back at the end of the update, so a
    // page finds it at 0 in one update out of six.
    --moveTimer;
    if (addedMsgTimer > 0) --addedMsgTimer;
    // The prompt takes the whole update, so the page beneath can't react to the same keys.
    if (confirmDisplay) return answerPrompt();
    // No page has the state renamed, so no page reads the keys while waitTimer goes from 5 to 0.
    // Without the wait, the press that confirmed the name could open the options again.
    if (state == renamed && --waitTimer <= 0) {
        waitTimer = waitTimerInit;
        state = names;
    } else {
        for (const Page& page : pages) {
            if (state != page.state) continue;
            (this->*page.update)();
            // The page may just have changed the state. Without this break the loop could reach
            // the new page too and run it with the same key presses.
            break;
        }
    }
    if (moveTimer <= 0) moveTimer = moveTimerInit;
}

// ---- Leaving ----

void oRoster::leave() {
    playUi(back);
    RosterUnsaved() ? ConfirmMenuEnable(*this, true) : destroy();
}

void oRoster::answerPrompt() {
    ConfirmMenuNavigate(*this, *this);
    if (keySelect) {
        const bool saves = confirmIndex == 0;
        ConfirmMenuEnable(*this, false);
        playUi(snd_select);
        // When the save dialog gives false, the editor stays open with its changes. The other
        // answer closes it and writes nothing.
        if (!saves || RosterSaveDialog()) destroy();
    } else if (keyBack) {
        ConfirmMenuEnable(*this, false);
        playUi(back);
    }
}

// The state must be that of a page, or the search ends past the table; so don't call this while
// the state is renamed. A shoulder press at either end changes nothing, and Back is then still
// looked at. True tells the caller to do no more in this update.
bool oRoster::turnPage() {
    const auto page =
        std::ranges::find_if(pages, [&](const Page& one) { return one.state == state; });
    const int step = keyShoulderRightPress - keyShoulderLeftPress;
    const int next = std::clamp(int(page - pages) + step, 0, int(std::size(pages)) - 1);
    if (pages[next].state != state) {
        state = pages[next].state;
        playUi(scroll);
        return true;
    }
    if (keyBack) leave();
    return keyBack;
}

// ---- Who it is ----

void oRoster::updateNames() {
    // The options and the name creator each have the keys to themselves, so the list can't move
    // beneath them and the chosen fighter stays the same.
    if (optionsOpen) return updateOptions();
    if (exists<oNameCreatorRoster>()) return;
    if (keyStart) loadRosterWithDialog();

    const int before = rosterPickIndex;
    const int held = keyDownBoth - keyUpBoth;
    int step = keyDownPress - keyUpPress;
    // A fresh press moves one row at once through step. The list runs only after ten updates of
    // holding, and then by one row each time scrollTimerAgain has set scrolling again. Letting go
    // starts the ten anew.
    if (held == 0) {
        scrollTimer = 10;
    } else if (scrollTimer > 0) {
        --scrollTimer;
    }
    if (scrollTimer == 0 && scrolling) {
        step += held;
        scrolling = false;
        scrollTimerAgain.set(5);
    }
    rosterPickIndex = std::clamp(rosterPickIndex + step, 0, lastFighter);
    // The first tap on a row only chooses it; a tap on the row already chosen counts as Select and
    // opens the options.
    if (const int tapped = taps.tapped(); tapped >= 0) {
        keySelect |= tapped == rosterPickIndex;
        rosterPickIndex = tapped;
    }
    if (rosterPickIndex != before) playUi(scroll2);
    // Keeps two rows in view beyond the chosen one. With 30 chosen and the list at 0 the bounds
    // are 15 and 28, so the list starts at 15 and shows 15 to 32.
    list_positionF = std::clamp(list_positionF, rosterPickIndex - maxOnScreen + 1 + marginF,
                                rosterPickIndex - marginF);
    // At the ends the margin gives way: with 0 chosen the clamp above yields -2, and this one
    // makes it 0. It has to come second, since drawNames reads the fighters from here without a
    // check.
    list_positionF = std::clamp(list_positionF, 0, lastFighter + 1 - maxOnScreen);

    // turnPage goes first, so a change of page or Back wins over Select in the same update.
    if (turnPage() || !keySelect) return;
    playUi(snd_select);
    optionsOpen = true;
    optionsIndex = 0;
    // These numbers are both places in fighterOpt and cases in runOption. Whoever has a copy among
    // the player's own fighters can have it overwritten (2) or removed (3); whoever has none can
    // be added (1). runOption relies on this, as 2 and 3 use the copy's index unchecked.
    options = CustomFighterFind(fighter()) >= 0 ? std::vector{0, 2, 3} : std::vector{0, 1};
}

void oRoster::updateOptions() {
    const int before = optionsIndex;
    optionsIndex = std::clamp(optionsIndex + keyDownPress - keyUpPress, 0, int(options.size()) - 1);
    if (optionsIndex != before) playUi(scroll2);
    // Here one tap both chooses and confirms, unlike in the list of names.
    if (const int tapped = taps.tapped(); tapped >= 0) {
        optionsIndex = tapped;
        keySelect = 1;
    }
    if (!keySelect && !keyBack) return;
    playUi(keySelect ? snd_select : back);
    optionsOpen = false;
    // optionsIndex is a place in the list, not the option itself: with {0, 2, 3}, index 1 runs
    // option 2.
    if (keySelect) runOption(options[optionsIndex]);
}

void oRoster::runOption(int option) {
    auto& own = settings.customFighters;
    const int copy = CustomFighterFind(fighter());
    switch (option) {
        // Returns before the settings are saved, because a new name changes the roster and not the
        // player's own fighters.
        case 0: create<oNameCreatorRoster>(0, 0, depth - 1); return;
        case 1:
            // The ID has to be there before the clone is made. Both then carry the same one, and
            // that is how CustomFighterFind gets from the fighter to his copy.
            fighter().customID = CustomFighterNewID();
            own.push_back(clone(cast.rosterFighter[rosterPickIndex]));
            addedMsgTimer = 180;
            break;
        case 2: own[copy] = clone(cast.rosterFighter[rosterPickIndex]); break;
        // The fighter keeps his customID, but it no longer matches a copy, so the options offer to
        // add him again, and he then gets a new ID.
        case 3: own.erase(own.begin() + copy); break;
    }
    saveSettings();
}

// ---- What he can do ----

void oRoster::updateSkills() {
    const int before = skillIndex;
    skillIndex = std::clamp(skillIndex + keyDownPress - keyUpPress, 0, 5);
    if (const int tapped = taps.tapped(); tapped >= 0) skillIndex = tapped;
    if (skillIndex != before) playUi(scroll2);
    // A held direction adds or takes one each time the timer runs out. It may overshoot, say from
    // 24 to 25, and the next line brings it back.
    if (moveTimer <= 0) fighter().skill[skillIndex] += keyRightBoth - keyLeftBoth;
    for (int& one : fighter().skill) one = std::clamp(one, 1, 24);
    turnPage();
}

// ---- How he looks ----

namespace {
// The switch in updateAttributes, the values in drawAttributes and the labels in editTypeRow go by
// this order. attributeRows isn't a row but their count.
enum AttributeRow { hair, face, pattern, style, height, belly, attributeRows };
}

void oRoster::updateAttributes() {
    const int down = nav_repeat(keyDownBoth, keyUpBoth, navUD);
    const int right = nav_repeat(keyRightBoth, keyLeftBoth, navLR);
    typeIndex = num::wrap(typeIndex + down, attributeRows - 1);
    if (const int tapped = taps.tapped(); tapped >= 0) typeIndex = tapped;
    if (down || right) playUi(scroll2);
    Fighter& one = fighter();
    const auto turn = [right](int& value, int last) { value = num::wrap(value + right, last); };
    switch (typeIndex) {
        case hair: turn(one.hairStyle, tables.maxHair); break;
        case face: turn(one.faceStyle, tables.maxFaces); break;
        case pattern: turn(one.patternStyle, 1); break;
        case style:
            one.boxingStyle = BoxingStyle(num::wrap(int(one.boxingStyle) + right, 2));
            break;
        // Height stops at its ends while the other rows wrap. From -0.1 to 0.2 in steps of 0.025
        // makes twelve steps.
        case height: one.height = num::clamp(one.height + 0.025 * right, -0.1, 0.2); break;
        case belly: turn(one.fat, 1); break;
    }
    turnPage();
}

void oRoster::updateColours() {
    // The rows are asked for anew in each update, as they depend on the fighter. colourIndex is a
    // place among them, and rows[colourIndex] is the number that the CharEdit functions take.
    const std::vector<int> rows = CharEditColourRows(fighter());
    const int last = int(rows.size()) - 1;
    const int down = nav_repeat(keyDownBoth, keyUpBoth, navUD);
    const int right = nav_repeat(keyRightBoth, keyLeftBoth, navLR);
    colourIndex = num::wrap(colourIndex + down, last);
    // The tap areas come from an earlier draw, so the index is held inside the rows as they are
    // now.
    if (const int tapped = taps.tapped(); tapped >= 0) colourIndex = std::min(tapped, last);
    if (down || right) playUi(scroll2);
    if (right) CharEditColourChange(fighter(), rows[colourIndex], right);
    turnPage();
}

// ---- Files ----

void oRoster::updateFinish() {
    const int before = finishIndex;
    finishIndex = std::clamp(finishIndex + keyDownPress - keyUpPress, 0, 1);
    if (const int tapped = taps.tapped(); tapped >= 0) {
        finishIndex = tapped;
        // A tap presses the button at once instead of only choosing it.
        keySelect = 1;
    }
    if (finishIndex != before) playUi(scroll2);
    if (keySelect) {
        playUi(snd_select);
        // The result isn't needed: after a cancelled dialog the page just stays as it was.
        finishIndex == 0 ? RosterSaveDialog() : loadRosterWithDialog();
    }
    turnPage();
}

// ---- Drawing ----

void oRoster::onDrawScreen() {
    const KeepPen kept;
    // Has to come before the page draws, since the page adds the areas of what it shows. Otherwise
    // areas of the former page would go on answering.
    taps.clear();
    draw::sprite(sRosterBG, 0, 0, 0, {.tint = rgb(170, 170, 190)});
    drawHead();
    for (const Page& page : pages) {
        if (state == page.state) (this->*page.draw)();
    }
    pen.colour = white;
    LocSetFont(Font::caps);
    Draw_Menu_Full_Navigate(22);
    ConfirmMenuDraw(*this, {.title = Loc("UI_Roster_UnsavedPrompt")});
}

void oRoster::drawHead() const {
    // renamed has no step of its own, so during the short wait the head goes on showing the names
    // step.
    const int shown = state == renamed ? int(names) : state;
    pen.colour = pal::ink;
    draw::fill(rectangle(0, 0, canvasWidth, 60));
    pen.colour = pal::night;
    draw::fill(rectangle(0, 30, canvasWidth, 30));
    pen.colour = pal::scarlet;
    draw::fill(rectangle(0, 60, canvasWidth, 2));
    LocSetFont(Font::caps);
    const std::string joint = "  >  ";
    const double jointWidth = textSize(joint).width;
    // Starts at minus one joint because the loop adds a joint for each step, and none is drawn
    // after the last.
    double width = -jointWidth;
    for (const Page& page : pages) width += textSize(Loc(page.step)).width + jointWidth;
    double x = (canvasWidth - width) / 2;
    constexpr double y = 47;
    for (const Page& page : pages) {
        const std::string step = Loc(page.step);
        const double stepWidth = textSize(step).width;
        const bool here = page.state == shown;
        TextShadow(x, y, Align::left, Align::middle, here ? ink::heading : white, black, step, 1);
        if (here) {
            TextShadow(16, 14, Align::left, Align::middle, white, black, Loc(page.title), 1);
            draw::sprite(sArrowMark, 0, x + stepWidth / 2, y + 12);
        }
        x += stepWidth;
        if (&page != std::end(pages) - 1)
            TextShadow(x, y, Align::left, Align::middle, pal::mist, black, joint, 1);
        x += jointWidth;
    }
}

void oRoster::drawSkillRows(double x, double y, double labelWidth, double rowHeight, int chosen) {
    constexpr int most = 24;
    // The skills page has rows of 34 and gets strokes of 8, so 24 pips take 192; the small box on
    // the names page has rows of 16, strokes of 4 and takes 96. A pip is drawn one narrower than
    // its stroke, which leaves the gap.
    const int stroke = rowHeight > 20 ? 8 : 4;
    for (int i = 0; i < 6; ++i) {
        const double middle = y + rowHeight * i + rowHeight / 2;
        if (i == chosen)
            drawChosenRow(area(x - 18, middle - 13, labelWidth + stroke * most + 32, 26));
        setFontToFit(skill[i], labelWidth - 8);
        TextShadow(x, middle, Align::left, Align::middle, i == chosen ? ink::heading : white, black,
                   skill[i], 1);
        for (int pip = 0; pip < most; ++pip) {
            pen.colour = pip < fighter().skill[i] ? pal::gold
                         : i == chosen            ? pal::oxblood
                                                  : pal::slate;
            draw::fill(rectangle(x + labelWidth + stroke * pip, middle - rowHeight / 4, stroke - 1,
                                 std::floor(rowHeight / 2)));
        }
    }
}

static void drawAddedNote(double middle) {
    const std::string note = Loc("UI_Roster_FighterAdded");
    const double width = textSize(note).width + 20;
    pen.colour = black;
    draw::fill(rectangle(canvasWidth - 16 - width, middle - 12, width, 24));
    TextShadow(canvasWidth - 26, middle, Align::right, Align::middle, ink::heading, black, note, 1);
}

void oRoster::drawNames() {
    constexpr double left = 290, top = 68, width = 200, rowHeight = 16, right = left + width + 8;
    drawPanel(area(left, top, width, 6 + maxOnScreen * rowHeight));
    LocSetFont(Font::caps);
    for (int row = 0; row < maxOnScreen; ++row) {
        const int place = list_positionF + row;
        const double y = top + 3 + rowHeight * row, middle = y + rowHeight / 2;
        const Fighter& one = *cast.rosterFighter[place];
        const bool chosen = place == rosterPickIndex;
        if (chosen) drawChosenRow(area(left + 3, y, width - 6, rowHeight));
        TextShadow(left + 30, middle, Align::right, Align::middle, white, black,
                   std::to_string(one.ranking), 1);
        TextShadowNameTicker(left + 36 + (width - 42) / 2, middle - 8, width - 42,
                             chosen ? ink::heading : pal::fog, black, one.nameID, chosen, 1);
        // The area carries the place in the roster, not the row on the screen, because updateNames
        // takes it as the new choice. With the options open, only the menu's own areas may answer.
        if (!optionsOpen) taps.add(place, {left, y, left + width, y + rowHeight});
    }

    drawScrollBar(left + width + 2, top + 2, top + 4 + maxOnScreen * rowHeight, list_positionF,
                  maxOnScreen, lastFighter + 1);

    const Fighter& one = fighter();
    draw::sprite(sBoxerShadow, 0, right + 70, 310, {3, 3, 0, pal::ink, 0.5});
    drawBoxerFigure(one,
                    {.body = sBoxerIdle,
                     .frame = gameClock.frame * 0.1,
                     .xscale = 3,
                     .yscale = 3,
                     .pigment = one.pigment,
                     .tattoo = true},
                    right + 70, 310);
    // While a new name is typed, the skills, hints and options are left out.
    if (exists<oNameCreatorRoster>()) return;
    constexpr double boxLeft = 36, boxWidth = 230, boxRow = 16;
    drawPanel(area(boxLeft, top, boxWidth, 10 + 6 * boxRow));
    drawSkillRows(boxLeft + 12, top + 5, 112, boxRow, -1);
    LocSetFont(Font::caps);
    TextShadowMarkup(canvasWidth - 16, 14, Align::right, Align::middle, white, black,
                     Loc("UI_Roster_PushStartToLoad"), 1);
    if (!optionsOpen) {
        const std::string hint = Loc("UI_Roster_NamesHint");
        const double hintWidth = markupSize(hint).width + 16;
        drawPanel(area(canvasWidth - 16 - hintWidth, top, hintWidth, 28));
        TextShadowMarkup(canvasWidth - 24, top + 14, Align::right, Align::middle, white, black,
                         hint, 1);
        // Whole tens that are odd show the note: 179 to 170 gives 17 and shows, 169 to 160 gives
        // 16 and hides. Starting from 180 it flashes nine times and ends hidden.
        if (addedMsgTimer / 10 % 2 == 1) drawAddedNote(top + 46);
        return;
    }
    std::vector<std::string> rows;
    for (int option : options) rows.push_back(fighterOpt[option]);
    double widest = textSize(one.nameID).width;
    for (const std::string& row : rows) widest = std::max(widest, textSize(row).width);
    constexpr double farRight = 656, farDown = 318;  // where the thumbs and the hints begin
    // The menu opens beside the chosen row but is pushed left and up to stay within farRight and
    // farDown. Three options make 51 + 72 = 123, so its top is never below 318 - 123 = 195.
    const double height = 51 + 24 * double(rows.size());
    DrawPopupMenu(one.nameID, rows, optionsIndex, std::min(right, farRight - widest - 50),
                  std::min(top + rowHeight * (rosterPickIndex - list_positionF), farDown - height),
                  &taps);
}

void oRoster::drawSkills() {
    constexpr double left = 196, top = 76, width = 410, rowHeight = 34;
    drawPanel(area(left, top, width, 38 + 6 * rowHeight));
    draw::stretched(sBoxNewTitle, 0, left, top, width, 26);
    LocSetFont(Font::caps);
    TextShadow(left + width / 2, top + 13, Align::centre, Align::middle, ink::heading, black,
               fighter().nameID, 1);
    drawSkillRows(left + 26, top + 32, 170, rowHeight, skillIndex);
    for (int i = 0; i < 6; ++i) {
        const double y = top + 32 + rowHeight * i;
        taps.add(i, {left, y, left + width, y + rowHeight});
    }
}

static void drawEditor(const CharEditRows& rows, const Fighter& fighter, TapAreas& taps) {
    constexpr double left = charEditBesideThumb;
    DrawCharEditRows(rows, left);
    DrawCharEditPreview(fighter);
    for (int i = 0; i < int(rows.labels.size()); ++i)
        taps.add(i, {left, 94.0 + 24 * i, left + 336, 118.0 + 24 * i});
}

void oRoster::drawAttributes() {
    const Fighter& one = fighter();
    // The values must follow the order of AttributeRow, since typeIndex chooses among them.
    const std::string values[attributeRows] = {
        editTypeNum[one.hairStyle], editTypeNum[one.faceStyle],     editPattern[one.patternStyle],
        type[int(one.boxingStyle)], CharEditHeightText(one.height), editFat[one.fat]};
    drawEditor({.labels = editTypeRow, .selected = typeIndex, .values = values}, one, taps);
}

void oRoster::drawColours() {
    std::vector<std::string> rows;
    std::vector<int> swatches;
    // Labels and swatches grow together in the order updateColours uses, so one colourIndex fits
    // them both.
    for (int row : CharEditColourRows(fighter())) {
        rows.push_back(editColLabel[row]);
        swatches.push_back(CharEditColourValue(fighter(), row));
    }
    drawEditor({.labels = rows, .selected = colourIndex, .swatches = swatches}, fighter(), taps);
}

void oRoster::drawFinish() {
    constexpr double width = 260, height = 44, left = (canvasWidth - width) / 2;
    for (int i = 0; i < 2; ++i) {
        const double y = 130 + 64 * i;
        draw::stretched(sBoxButton, 0, left, y, width, height);
        if (i == finishIndex) draw::stretched(sBoxHi, 0, left - 3, y - 3, width + 6, height + 6);
        LocSetFont(Font::caps);
        TextShadow(canvasWidth / 2, y + height / 2, Align::centre, Align::middle,
                   i == finishIndex ? ink::heading : white, black, finish[i], 1);
        taps.add(i, {left, y, left + width, y + height});
    }
}

void oRoster::fields(Fields& f) {
    f("state", state);
    f("waitTimer", waitTimer);
    f("rosterPickIndex", rosterPickIndex);
    f("list_positionF", list_positionF);
    f("scrollTimer", scrollTimer);
    f("scrolling", scrolling);
    f("optionsOpen", optionsOpen);
    f("options", options);
    f("optionsIndex", optionsIndex);
    f("addedMsgTimer", addedMsgTimer);
    f("skillIndex", skillIndex);
    f("typeIndex", typeIndex);
    f("colourIndex", colourIndex);
    f("finishIndex", finishIndex);
    f("moveTimer", moveTimer);
    KeyState::fields(f);
    ConfirmState::fields(f);
    RosterLabels::fields(f);
}

// ---- A new name ----

void oNameCreatorRoster::onCreate() {
    if (const auto editor = first<oRoster>())
        name = cast.rosterFighter[editor->rosterPickIndex]->nameID;
}

void oNameCreatorRoster::onEndUpdate() {
    get_input(*this);
    // exchange gives the former value, so only the first update ends here, after reading the keys.
    if (!std::exchange(begun, true)) return;
    grid.move(*this);
    // The grid has moved already, so the key typed is the one the cursor stands on after this
    // update.
    if (keySelect) return press(grid.key());
    if (pressed(Verb::action)) return press("<");
    if (!keyBack) return;
    playUi(back);
    destroy();
}

void oNameCreatorRoster::press(std::string_view key) {
    if (key == "<") {
        if (name.empty()) return;
        // Counts signs instead of bytes: a letter may take several bytes in UTF-8, and dropping
        // just one would leave a broken text.
        name = signsOf(name, 0, signCount(name) - 1);
        playUi(back);
    } else if (key != "OK") {
        // The longer name is tried first, so one that doesn't fit the field leaves the old name as
        // it was.
        const std::string longer = name + std::string(key);
        if (!NameFitsField(longer)) return playUi(badSelect);
        name = longer;
        playUi(snd_select);
    } else if (!NameHasLetter(name)) {
        warning = true;
        // When the timer ends, calmDown takes the warning away; the creator stays open meanwhile.
        warned.set(80);
        playUi(badSelect);
    } else {
        playUi(snd_select);
        if (const auto editor = first<oRoster>()) {
            cast.rosterFighter[editor->rosterPickIndex]->nameID = trimmed(name);
            // Makes the editor wait a few updates before its names page reads the keys again.
            editor->state = oRoster::renamed;
        }
        destroy();
    }
}

void oNameCreatorRoster::onDrawScreen() {
    const KeepPen kept;
    pen.colour = pal::ink;
    pen.alpha = 0.85;
    draw::fill(rectangle(0, 62, canvasWidth, 346));
    // The veil is partly clear, but the grid has to be drawn at full strength.
    pen.alpha = 1;
    grid.draw(name, warning);
}

void oNameCreatorRoster::fields(Fields& f) {
    f("name", name);
    f.named("gridx", grid.gridx);
    f.named("gridy", grid.gridy);
    f("warning", warning);
    KeyState::fields(f);
}
