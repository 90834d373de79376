/*
 * Runs and draws a prompt with a column of answers. The caller's ConfirmState holds labels,
 * visibility and choice; ConfirmMenuNavigate moves the choice, and ConfirmMenuDraw lays out the
 * box around its content. Drawing also records where each answer lies, and the next
 * ConfirmMenuNavigate checks taps against those areas, so the answer numbers on both sides must
 * agree.
 */
#include "text/confirm.h"

#include <algorithm>

#include "career/towel_boy_gate.h"
#include "data/palette.h"
#include "data/pictures/interface.h"
#include "engine/fields.h"
#include "engine/screen.h"
#include "input/key_state.h"
#include "input/tap_areas.h"
#include "text/draw_text.h"
#include "text/kit.h"

constexpr double halfWidth = 230, line = 16, textWidth = 2 * halfWidth - 48;

void ConfirmMenuInit(ConfirmState& state, std::string_view yesLabel, std::string_view noLabel) {
    // The label is copied into the state now; a later change of language doesn't reach it until
    // this runs again.
    state.confirm[0] = yesLabel.empty() ? Loc("UI_Common_Yes") : yesLabel;
    state.confirm[1] = noLabel.empty() ? Loc("UI_Common_No") : noLabel;
    state.confirmDisplay = false;
    state.confirmIndex = 0;
}

void ConfirmMenuEnable(ConfirmState& state, bool show, bool dismissTips) {
    state.confirmDisplay = show;
    state.confirmIndex = 0;
    if (show && dismissTips) dismissTowelBoyTips();
}

// Shared by all prompts: each one drawn clears it and enters its own answers.
static TapAreas answers;  // of the one prompt that shows

// Doesn't look at confirmDisplay, so the caller must. It has to run before the caller reads
// keySelect, because a tap sets that key here.
void ConfirmMenuNavigate(ConfirmState& state, KeyState& keys, int count, bool touches) {
    if (keys.keyDownPress || keys.keyDownPressUI) ++state.confirmIndex;
    if (keys.keyUpPress || keys.keyUpPressUI) --state.confirmIndex;
    // The choice stops at both ends instead of wrapping round. With a count of 0 the upper bound
    // stays 0, since std::clamp needs bounds in order.
    state.confirmIndex = std::clamp(state.confirmIndex, 0, std::max(count - 1, 0));
    if (const int tapped = answers.tapped(); touches && tapped >= 0 && tapped < count) {
        state.confirmIndex = tapped;
        keys.keySelect = 1;
    }
}

void ConfirmMenuDraw(const ConfirmState& state, const ConfirmLook& look) {
    if (!state.confirmDisplay) return;
    const std::string title =
        look.title.empty() ? Loc("UI_Confirm_Default") : std::string(look.title);
    const std::span<const std::string> options =
        look.options.empty() ? std::span<const std::string>(state.confirm) : look.options;
    constexpr double middle = canvasWidth / 2;

    // Each option beyond two, and the description, make room for themselves at both ends.
    const double extra = (double(options.size()) - 2) * 8;
    double descriptionHeight = 0;
    if (!look.description.empty()) {
        const KeepPen kept;
        // Measured with the font, width and line distance that the drawing below uses; if they
        // differed, the box wouldn't fit its text.
        LocSetFont(Font::body);
        const draw::TextLook lines{.width = textWidth, .separation = line};
        descriptionHeight = textSize(wrapText(look.description, textWidth), lines).height + 12;
    }
    // Two options and no description give a box 120 high; four options add 16 to each half and
    // make it 152.
    const double halfHeight = 60 + extra + descriptionHeight / 2;
    const double left = middle - halfWidth, top = canvasHeight / 2 - halfHeight;
    {
        const KeepPen kept;  // all else steps back
        pen.colour = pal::ink;
        pen.alpha = look.shade;
        draw::fill(rectangle(0, 0, canvasWidth, canvasHeight));
    }
    draw::stretched(sBoxNew1, 0, left, top, 2 * halfWidth, 2 * halfHeight);
    draw::stretched(sBoxNewTitleBlueLight, 0, left + 3, top + 3, 2 * halfWidth - 6,
                    2 * halfHeight - 6);

    answers.clear();
    const double said = top + 28 + descriptionHeight;  // a finger on the question is no answer
    const auto option = [&](double y, const std::string& label, bool chosen, int number) {
        // A dead strip parts the answers; the first and the last grow outwards to a thumb's size.
        constexpr double strip = 8, outwards = 70 - line + strip / 2;
        // With infoOnly just one answer is drawn, while options still holds the usual two, so the
        // number alone wouldn't tell that it is the last.
        const bool isLast = look.infoOnly || number == int(options.size()) - 1;
        // Two options without a description, measured from the middle of the screen: the first row
        // starts at -8, and its area would begin at -66 but is held at -32, below the title, and
        // ends at 4. The second begins at 12, which leaves the strip of 8, and ends at 82, beyond
        // the box's edge at 60.
        answers.add(number,
                    {left, number == 0 ? std::max(y - outwards, said) : y + strip / 2,
                     left + 2 * halfWidth, isLast ? y + line + outwards : y + line - strip / 2});
        if (chosen) drawChosenRow(area(middle - 110, y - 1, 220, line + 2));
        TextShadow(middle, y, Align::centre, Align::top, rowColour(chosen, look.locked), black,
                   chosen ? label + " <" : label);
    };
    // A sentence is read sooner in normal letters than in capitals.
    const auto lines = [&](double y, std::string_view text) {
        const KeepPen kept;
        LocSetFont(Font::body);
        TextShadowExt(middle, y, Align::centre, Align::top, white, black, text, line, textWidth);
    };
    if (look.infoOnly) {
        lines(top + 16, title);
        option(canvasHeight / 2 + 8, Loc("UI_Common_OK"), true, 0);
    } else {
        ConfirmMenuTitleDraw(title, left, top, 2 * halfWidth);
        if (!look.description.empty()) lines(top + 28 + 12, look.description);
        // Options and description shift the first row just so far that 36 stay free below the last
        // one: with two options it ends at 24 in a half of 60, with four at 40 in a half of 76.
        const double first = canvasHeight / 2 - 8 - extra + descriptionHeight / 2;
        for (int i = 0; i < int(options.size()); ++i)
            option(first + line * i, options[i], i == state.confirmIndex, i);
    }
    pen.halign = Align::left;
}

void ConfirmMenuTitleDraw(std::string_view title, double x, double y, double width) {
    draw::stretched(sBoxNew1, 0, x, y, width, 28);
    draw::stretched(sBoxNewTitleBlue, 0, x + 3, y + 3, width - 6, 22);
    const Font before = penFont();
    // A title that fits keeps the caller's font; a changed one is put back below.
    if (textSize(title).width > width - 12) setFontToFit(title, width - 12);
    TextShadow(x + width / 2, y + 6, Align::centre, Align::top, white, black, title);
    LocSetFont(before);
}

void ConfirmState::fields(Fields& f) {
    f("confirm", confirm);
    f("confirmDisplay", confirmDisplay);
    f("confirmIndex", confirmIndex);
}
