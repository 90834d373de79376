/*
 * Draws the bar of button hints at the foot of a screen. Most screens have a function here that
 * only chooses the keys; bar fetches the texts, and drawBar picks the layout: nothing while the
 * screen waits, two lines beside the towel boy, hints around the thumbs on a touch screen, or else
 * one plain line. The old computer has its own path through its taskbar. Draw_Menu_Quick and
 * Draw_Menu_Icons place label by label instead. Texts are split at three blanks into views, so the
 * string has to outlive the drawing.
 */
#include "text/hint_bars.h"

#include <algorithm>
#include <cmath>
#include <string>
#include <vector>

#include "career/hub_gate.h"
#include "career/towel_boy_gate.h"
#include "data/career/story.h"
#include "data/pictures/computer.h"
#include "data/pictures/interface.h"
#include "engine/clock.h"
#include "engine/num.h"
#include "engine/screen.h"
#include "input/tap_areas.h"
#include "input/touch_pad.h"
#include "input/verbs.h"
#include "shell/session.h"
#include "shell/settings.h"
#include "text/dialog.h"
#include "text/draw_text.h"
#include "text/letters.h"

// The blue field lies 3 units inside the frame on each side.
static void box(double x, double y, double width, double height = 42) {
    draw::stretched(sBoxNew1, 0, x, y, width, height);
    draw::stretched(sBoxNewTitleBlueLight, 0, x + 3, y + 3, width - 6, height - 6);
}

// The hints of a text stand three blanks apart.
constexpr std::string_view hintGap = "   ";

// The hints are views into the text, and the functions below work out their places in it from
// their pointers. An empty text gives one empty hint.
static std::vector<std::string_view> hintsOf(std::string_view text) {
    std::vector<std::string_view> hints;
    for (std::size_t end; (end = text.find(hintGap)) != text.npos;) {
        hints.push_back(text.substr(0, end));
        text.remove_prefix(end + hintGap.size());
    }
    hints.push_back(text);
    return hints;
}

// The first hint of a text, and the others.
static std::pair<std::string_view, std::string_view> splitFirstHint(std::string_view text) {
    const std::size_t end = text.find(hintGap);
    if (end == text.npos) return {text, ""};
    return {text.substr(0, end), text.substr(end + hintGap.size())};
}

// The d-pad and the right stick on the screen reach down into the bar. The hints run inwards from
// its ends, and one that would lie under them goes on beyond, if there is room for it.
constexpr double dpadLeft = 230, dpadRight = 290, stickLeft = 508, stickRight = 592;
// The same ends as the default x of DrawNavHintLeftString and DrawNavHintRightString.
constexpr double leftEnd = 48, rightEnd = 750;

// Gives the x up to which the bar is taken.
static double drawLeftHints(std::string_view text, double limit) {
    double x = leftEnd;
    const std::vector<std::string_view> hints = hintsOf(text);
    for (const std::string_view hint : hints) {
        const double width = markupSize(hint).width;
        // This hint and all behind it, with their gaps: if one goes beyond the d-pad, the others
        // have to fit there too.
        const double rest = markupSize(text.substr(hint.data() - text.data())).width;
        // A hint at 180 that is 70 wide would end at 250, past 230, so it moves to 290 if the rest
        // still ends before the limit. The first hint keeps its place at the end of the bar.
        if (x > leftEnd && x + width > dpadLeft && dpadRight + rest < limit)
            x = std::max(x, dpadRight);
        DrawNavHintLeftString(hint, navHintY, x);
        x += width + textSize(hintGap).width;
    }
    return x;
}

static void drawRightHints(std::string_view text, double limit) {
    std::vector<std::string_view> hints = hintsOf(text);
    // Drawn from the right end inwards, so the last hint comes first.
    std::ranges::reverse(hints);
    double x = rightEnd;
    for (const std::string_view hint : hints) {
        const double width = markupSize(hint).width;
        // What stands before this hint in the text, with the gaps, and the hint itself.
        const double rest = markupSize(text.substr(0, hint.data() - text.data())).width + width;
        // The mirror of the left side: a hint that ends at 640 and is 100 wide would begin at 540,
        // under the stick, so it ends at 508 instead, if all that remains stays clear of the
        // limit.
        if (x < rightEnd && x - width < stickRight && stickLeft - rest > limit)
            x = std::min(x, stickLeft);
        DrawNavHintRightString(hint, navHintY, x);
        x -= width + textSize(hintGap).width;
    }
}

// The towel boy and his bubble take the middle of the bar. It grows a second line, which passes
// below the thumbs, for the hints that he would hide.
static void drawBarBesideTip(std::string_view right, std::string_view left,
                             std::string_view middle) {
    auto [upperLeft, lowerLeft] = splitFirstHint(left);
    // The middle text takes the second line at the left, in place of the other left hints.
    if (!middle.empty()) lowerLeft = middle;
    // Beside the stick there are 750 - 592 = 158 units; only a wider text is split.
    const auto [upperRight, lowerRight] = markupSize(right).width > rightEnd - stickRight
                                              ? splitFirstHint(right)
                                              : std::pair{right, std::string_view()};

    constexpr double lowerY = navHintY + 26;
    // The box grows from 42 to 63 only if something stands on the second line.
    box(34, 386, 730, lowerLeft.empty() && lowerRight.empty() ? 42 : 63);
    DrawNavHintLeftString(upperLeft);
    DrawNavHintLeftString(lowerLeft, lowerY);
    DrawNavHintRightString(upperRight);
    DrawNavHintRightString(lowerRight, lowerY);
}

// No hint holds while somebody talks or a card is open.
static bool screenWaits() { return exists<oDialogBox>() || popupIsOpen(); }

static void drawBar(std::string_view right, std::string_view left, double yOffset = 0,
                    std::string_view middle = "") {
    // Set before the return, so the pen is left with the same alignment whether or not a bar is
    // drawn.
    pen.halign = pen.valign = Align::left;
    if (screenWaits()) return;
    // Only a bar in its usual place gives way to the tip.
    if (yOffset == 0 && tipLiesOnHints()) return drawBarBesideTip(right, left, middle);
    box(34, 386 + yOffset, 730);
    if (yOffset == 0 && touchPadIsSeen()) {  // a lowered bar passes below the thumbs
        // The left hints may run up to where the right ones would begin if they stood in one row.
        const double taken = drawLeftHints(left, rightEnd - markupSize(right).width);
        // The right hints and the middle text stay clear of the d-pad even if the left hints end
        // before it.
        const double free = std::max(taken, dpadRight);
        if (middle.empty()) return drawRightHints(right, free);
        DrawNavHintLeftString(middle, navHintY, free + 6);
        // 6 units on each side of the middle text.
        return drawRightHints(right, free + 12 + markupSize(middle).width);
    }
    // Centred on 392 and rounded to a whole unit: a width of 120 begins at 332.
    DrawNavHintLeftString(middle, navHintY, num::round(392 - markupSize(middle).width / 2));
    DrawNavHintRightString(right, navHintY + yOffset);
    DrawNavHintLeftString(left, navHintY + yOffset);
}

static void bar(const char* rightKey, const char* leftKey, double yOffset = 0,
                std::string_view middle = "") {
    drawBar(Loc(rightKey), Loc(leftKey), yOffset, middle);
}

// Functions here that do not call LocSetFont measure and draw in the font that the pen has, so
// their callers choose it.
void Draw_Menu_No_Modify_No_Back() { bar("UI_Nav_SelectOnly", "UI_Nav_Navigate46"); }
void Draw_Menu_Name() { bar("UI_Nav_SelectBack", "UI_Nav_Navigate4567"); }
void drawManualHints() { bar("UI_Nav_ManualBack", "UI_Nav_TurnPage"); }
void Draw_Menu_Health() { bar("UI_Nav_RepairBack", "UI_Nav_Navigate46"); }
void Draw_Menu_No_Modify_AdvanceScreen(bool mayGoOn) {
    // Held in a variable because the view that drawBar gets points into it. When the player may
    // not go on, the first hint is dropped and the others stay.
    const std::string hints = Loc("UI_Nav_AdvanceBackTab");
    drawBar(mayGoOn ? hints : splitFirstHint(hints).second, "");
}
void drawTapeHints(bool some) {
    LocSetFont(Font::caps);
    bar(some ? "UI_Nav_TapesList" : "UI_Nav_Back", "UI_Nav_Navigate46");
}
void Draw_Menu_Full_Navigate(double yOffset) {
    bar("UI_Nav_SelectBackTab", "UI_Nav_Navigate4567", yOffset);
}
void Draw_Menu_Full_Navigate_No_Tab(double yOffset) {
    bar("UI_Nav_SelectBack", "UI_Nav_Navigate4567", yOffset);
}
void Draw_Menu_No_ModifyLR() {
    LocSetFont(Font::caps);
    bar("UI_Nav_SelectBack", "UI_Nav_Navigate57");
}
void Draw_Menu_Navigate_Back() {
    LocSetFont(Font::caps);
    bar("UI_Nav_Back", "UI_Nav_Navigate46");
}

void Draw_Menu_Lic() { bar("UI_Nav_PurchaseBack", "UI_Nav_Navigate57"); }
void Draw_Menu_Email() { bar("UI_Nav_SelectBackTab", "UI_Nav_Navigate46"); }
// Does not ask screenWaits, so it also shows while somebody talks or a card is open.
void Draw_Just_Back() {
    box(34, 386, 730);
    DrawNavHintLeftString(Loc("UI_Nav_Back"), navHintY, canvasWidth - 164);
}

// ---- On the guided tour the way back opens step by step ----

static const char* continueOrBack(bool stepShown) {
    // The way back is left out only in the career of a new player, and only until the step has
    // been shown.
    const bool onTour = session.careerMode && settings.newPlayer;
    return onTour && !stepShown ? "UI_Nav_ContinueOnly" : "UI_Nav_ContinueBack";
}

// Until the player may continue, the right side stays empty.
void Draw_Menu_Skills(bool mayContinue) {
    drawBar(mayContinue ? Loc(continueOrBack(story.tutorial.showChar)) : "",
            Loc("UI_Nav_NavigateModify"));
}
// An open tip comes before the tour: its hint replaces the one for going on.
void Draw_Edit_Char_Icons(bool tipFirst) {
    bar(tipFirst ? "UI_Nav_CloseTip" : continueOrBack(story.tutorial.showSchedule),
        "UI_Nav_NavigateModify");
}

// ---- On the old computer they stand in its taskbar ----

static std::string clockText(int minutes) {
    const auto twoDigits = [](int number) {
        return (number < 10 ? "0" : "") + std::to_string(number);
    };
    // Twelve-hour time: 0 minutes gives hour 0, shown as 12:00, and 785 minutes give 13 % 12 = 1,
    // shown as 01:05.
    const int hour = minutes / 60 % 12;
    return twoDigits(hour == 0 ? 12 : hour) + ":" + twoDigits(minutes % 60);
}

static void taskbarArt() {
    constexpr int nearlyBlack = rgb(22, 22, 22);
    draw::stretched(sComputerTaskbar, 0, -14, 421, canvasWidth + 28, 29);
    draw::sprite(sBell, 0, 716, 428, {.xscale = 0.5, .yscale = 0.5});
    // The fraction of the date is the time of day, so 0.5 is 720 minutes, noon. The tolerance
    // keeps a value just below a whole minute from being cut to the one before.
    const int minutes = int(std::fmod(gameClock.date(), 1) * 24 * 60 + num::tolerance);
    const KeepPen kept;
    pen.colour = nearlyBlack;
    // Clock and word share the space from 737 to 796. Whichever comes first starts at the left
    // end, and the other ends at the right one, so neither width has to be measured.
    const bool wordFirst = halfOfDayComesFirst();
    pen.halign = wordFirst ? Align::right : Align::left;
    draw::text(wordFirst ? 796 : 737, 426, clockText(minutes));
    LocSetFont(Font::small);
    pen.halign = wordFirst ? Align::left : Align::right;
    draw::text(wordFirst ? 737 : 796, 430, Loc(minutes < 12 * 60 ? "UI_Clock_AM" : "UI_Clock_PM"));
}

// There is no room for a second line: a hint that the towel boy would hide takes the place of the
// d-pad's.
static void drawTaskbarHints(const char* key) {
    const std::string hints = Loc(key);
    constexpr double y = navHintY + 28, besideClock = 704, besideBoy = 548;
    // Beside the towel boy there are 704 - 548 = 156 units. Narrower hints stay where they are,
    // and the d-pad's hint with them.
    if (tipLiesOnHints() && markupSize(hints).width > besideClock - besideBoy) {
        const auto [first, others] = splitFirstHint(hints);
        DrawNavHintLeftString(first, y);
        return DrawNavHintRightString(others, y, besideClock);
    }
    DrawNavHintRight(key, y, besideClock);
    DrawNavHintLeftString(Loc("UI_Nav_Navigate4657"), y, 104);
}

static const char* selectOrBack(bool maySkipTour) {
    // Skipping is offered only while the tour's progress is 0 or 1, and only where the caller
    // allows it.
    const bool skips = settings.newPlayer && maySkipTour && story.tutorial.progress < 2;
    return skips ? "UI_Nav_SkipTutorialSelectBack" : "UI_Nav_SelectBack";
}

void drawHubMenuHints() {
    LocSetFont(Font::caps);
    // The label for the manuals goes in as the middle text, so drawBar moves it beside the thumbs
    // or to the second line when it has to.
    bar(selectOrBack(true), "UI_Nav_Navigate46", 0,
        LocIconTag("action") + " " + Loc("UI_Nav_ManualsLabel"));
}

void Draw_Menu_No_Modify(bool taskbar, bool noTaskbarArt, bool maySkipTour) {
    LocSetFont(Font::caps);
    const char* right = selectOrBack(maySkipTour);
    if (!taskbar) return bar(right, "UI_Nav_Navigate46");
    pen.halign = pen.valign = Align::left;
    // The art comes before the question whether the screen waits: the taskbar stays while somebody
    // talks, and only its hints go.
    if (!noTaskbarArt) taskbarArt();
    if (screenWaits()) return;
    drawTaskbarHints(right);
}

// ---- Labels with the buttons behind them ----

void Draw_Menu_Quick(double yOffset, bool edit) {
    constexpr double gap = 4, apart = 16, height = 42;
    // Labels are drawn from their top, 10 units above the line on which the other bars centre
    // their hints.
    const double top = 386 + yOffset, y = navHintY + yOffset - 10;
    box(32, top, 736);
    // Where DrawNavLabelWithIcon puts the first arrow: the label's x, its width and the gap. All
    // have to match the call below, or the tap areas lie beside the pictures.
    const double arrows = 54 + LocWidth("UI_Nav_ModifyLabel") + gap;
    const double arrowWidth = VerbIconWidth(Verb::leftdpad);
    DrawNavLabelWithIcon(54, y, "UI_Nav_ModifyLabel", Verb::leftdpad, gap, -6, Font::caps,
                         Verb::rightdpad);
    tapButton(Verb::leftdpad, {arrows, top, arrows + arrowWidth, top + height});
    // The width of the left arrow serves for both, as the second is drawn right behind the first.
    tapButton(Verb::rightdpad, {arrows + arrowWidth, top, arrows + 2 * arrowWidth, top + height});

    // The hints run from the right end inwards. One 90 wide takes 664 to 754, and the next ends 16
    // units before it, at 648. The tap areas are as high as the bar, not only as the letters.
    double x = 754;
    const auto hint = [&](const char* key, Verb verb) {
        const double width = LocWidth(key) + gap + VerbIconWidth(verb);
        DrawNavLabelWithIcon(x - width, y, key, verb, gap, -6);
        tapButton(verb, {x - width, top, x, top + height});
        x -= width + apart;
    };
    hint("UI_Nav_BackLabel", Verb::cancel);
    hint("UI_Nav_SelectLabel", Verb::accept);
    // Last, so that the other two keep their places whether or not it is shown.
    if (edit) hint("UI_Nav_EditFighterLabel", Verb::start);
}

void Draw_Menu_Icons() {
    constexpr double gap = 4, y = navHintY - 10;
    const KeepPen kept;
    // Only for the bar: the labels set their own colours through TextShadow.
    pen.colour = rgb(172, 51, 51);
    draw::fill(rounded(34, 386, 730, 42, 8));
    // The labels stand at fixed places and are not measured against each other, so a longer text
    // can reach into the next.
    DrawNavLabelWithIcon(48, y, "UI_Nav_NavigateLabel", Verb::updpad, gap, -6, Font::caps,
                         Verb::downdpad);
    DrawNavLabelWithIcon(220, y, "UI_Nav_ModifyLabel", Verb::leftdpad, gap, -6, Font::caps,
                         Verb::rightdpad);
    DrawNavLabelWithIcon(520, y, "UI_Nav_SelectLabel", Verb::accept, gap, -6);
    DrawNavLabelWithIcon(650, y, "UI_Nav_DoneLabel", Verb::cancel, gap, -6);
}
