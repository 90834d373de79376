// Where they fight, and by which rules.

#include <algorithm>
#include <array>
#include <cmath>

#include "data/bout.h"
#include "data/career/booking.h"
#include "data/career/record.h"
#include "data/palette.h"
#include "data/pictures/career.h"
#include "data/pictures/interface.h"
#include "data/sounds/interface.h"
#include "data/tables.h"
#include "data/tuning.h"
#include "engine/num.h"
#include "engine/screen.h"
#include "frontend/quick/fight.h"
#include "input/players.h"
#include "input/verbs.h"
#include "shell/fight_rules.h"
#include "shell/sfx.h"
#include "shell/transition.h"
#include "text/draw_text.h"
#include "text/kit.h"
#include "text/labels.h"
#include "text/letters.h"

namespace {
// The values double as quickIndex, as the index into texts in drawRules and as a third of a tap
// number. A new rule needs its place in this order, a case in changeRule, an entry in texts and a
// larger rows.
enum Row {
    arenaRow,
    boutRow,
    refereeRow,
    stoppagesRow,
    doctorRow,
    knockdownRow,
    bloodRow,
    timeRow
};
}
// Must match the number of entries in Row. The cursor wraps at rows - 1, and drawRules sizes its
// table and its panel by it.
constexpr int rows = 8;
// Keep these rising: changeRule treats the next index as the longer time, and nearestRoundTime
// settles ties in favour of the earlier entry.
constexpr std::array roundTimes = {30, 60, 120, 180};

// The shorter one when two are as near.
static int nearestRoundTime() {
    // A stored time of 90 is 60 away from 30, then 30 away from 60, so index 1 wins. 120 is also
    // 30 away, but the strict comparison does not let it take over.
    int nearest = 0;
    for (int i = 1; i < int(roundTimes.size()); ++i) {
        if (std::abs(roundTimes[i] - bout.roundTime) <
            std::abs(roundTimes[nearest] - bout.roundTime))
            nearest = i;
    }
    return nearest;
}

void oQuickGame::changeRule(int row, int step) {
    // The second argument is the last valid index, not the count. On the bout row, stepping right
    // from 2 gives wrap(3, 2), which is back to 0.
    const auto turn = [&](int& value, int last) { value = num::wrap(value + step, last); };
    switch (row) {
        case arenaRow: return turn(arenaIndex, 9);
        case boutRow: return turn(boutIndex, 2);
        case refereeRow: return turn(refIndex, 3);
        case stoppagesRow: return turn(stoppagesIndex, 1);
        case doctorRow: return turn(doctorIndex, 1);
        // The new preset goes through a call here, while the blood row writes its index straight
        // into tuning.
        case knockdownRow: return ApplyKnockdownPreset(num::wrap(tuning.currentPreset + step, 2));
        case bloodRow: return turn(tuning.currentBloodPreset, 3);
        // This row stops at its ends instead of wrapping: from 180 a step right stays at 180, and
        // from 30 a step left stays at 30. Starting from the nearest entry lets a stored time
        // outside the list be stepped too.
        case timeRow:
            ::bout.roundTime =
                roundTimes[std::clamp(nearestRoundTime() + step, 0, int(roundTimes.size()) - 1)];
    }
}

// Keys are handled first, then taps, then leaving the screen. A rule changed in this update is
// therefore already in place if startBout runs at the end of the same one.
void oQuickGame::updateRules() {
    KeyState& player = keys[0];
    get_input(player);
    get_input_ring(keys[1], 1);
    if (const int step = nav_repeat(player.keyDownBoth, player.keyUpBoth, navUD)) {
        quickIndex = num::wrap(quickIndex + step, rows - 1);
        playUi(scroll2);
    }
    // As soon as the cursor rests on this row, a time outside the list is replaced by its nearest
    // entry, so 90 becomes 60 before a key is pressed. The leading :: is needed because inside the
    // class plain bout is the list of labels that drawRules reads.
    if (quickIndex == timeRow) ::bout.roundTime = roundTimes[nearestRoundTime()];
    if (const int step = nav_repeat(player.keyRightBoth, player.keyLeftBoth, navLR)) {
        changeRule(quickIndex, step);
        playUi(scroll2);
    }
    // Undoes the numbering of drawRules, three areas to a row. Tap 16 gives row 5 and remainder 1,
    // a step down; 17 gives remainder 2, a step up; 15 has no remainder and just moves the cursor.
    if (const int tapped = taps.tapped(); tapped >= 0) {
        quickIndex = tapped / 3;
        if (tapped % 3 != 0) changeRule(quickIndex, tapped % 3 == 1 ? -1 : 1);
        playUi(scroll2);
    }
    // Returns at once, because startBout ends in destroy() and the back key must not change the
    // state after that.
    if (player.keySelect) return startBout();
    if (backAsked(0)) {
        playUi(back);
        // Goes back to the last of the three steps of that screen, with both players unconfirmed
        // so that they choose their places again. The chosen rules stay in their members.
        state = "controllers";
        controllerStateIndex = pads;
        p1ready = p2ready = false;
    }
}

// Hands the choices held as indices over to the globals. Round time, knockdowns and blood are not
// copied here, since changeRule has set them along the way.
void oQuickGame::startBout() {
    multiplayer_begin();
    booking.thisArena = tables.arena[arenaIndex];
    ::bout.stoppages = stoppagesIndex;
    ::bout.doctor = doctorIndex;
    // A plain cast, so the order of the bout choices has to follow the order of
    // ProfessionalStatus.
    record.professionalStatus = ProfessionalStatus(boutIndex);
    Transition(booking.thisArena);
    // One entry for each bout choice: 0 gives 10 rounds, 1 gives 5 and 2 gives 12. If changeRule
    // lets boutIndex go past 2, this list must grow with it.
    constexpr int rounds[] = {10, 5, 12};
    ::bout.numberOfRounds = rounds[boutIndex];
    ::bout.quickRef = tables.ref[refIndex];
    playUi(snd_select);
    destroy();
}

// ---- Drawing ----

static std::string roundTimeText() {
    // Whole minutes are taken for granted above 60: 180 shows as 3, but an entry of 90 would show
    // as 1 because the division drops the rest.
    const int seconds = bout.roundTime;
    return seconds < 60    ? LocF("UI_Quick_RoundTimeSeconds", seconds)
           : seconds == 60 ? LocF("UI_Quick_RoundTimeMinute", 1)
                           : LocF("UI_Quick_RoundTimeMinutes", seconds / 60);
}

// The ring of the chosen place, and the two in it.
void oQuickGame::drawArena(double left, double top, double height) {
    constexpr double sky = 24;  // of the picture, cut off
    const double width = arenas->width;
    drawPanel(area(left, top, width + 6, height));
    pen.colour = white;
    // The picture sits 3 pixels inside the panel on every side, hence the 6 taken off. At a height
    // of 128 it shows picture rows 24 to 146.
    draw::part(arenas, arenaIndex, {0, sky, width, sky + height - 6}, left + 3, top + 3);
    for (int side : {0, 1})
        drawFigure(side, left + 3 + width / 2 + (side == 0 ? -30 : 30), top + height - 20, 1);
}

// Who will go by these rules, and who plays them.
void oQuickGame::drawCard(double left, double top, double width, double height) {
    const double middle = left + width / 2;
    drawPanel(area(left, top, width, height));
    const bool watching = !isPlayed(0) && !isPlayed(1);
    // With nobody playing, 36 pixels at the bottom are kept for the note. At a height of 128 each
    // boxer gets 64 pixels, or 46 when the note is there.
    const double each = (height - (watching ? 36 : 0)) / 2;
    for (int side : {0, 1}) {
        const double y = top + each * side;
        draw::stretched(side == 0 ? sBoxNewTitleRed : sBoxNewTitleBlue, 0, left, y, width, 22);
        LocSetFont(Font::caps);
        TextShadowNameTicker(middle, y + 3, width - 12, pal::white, pal::ink,
                             nameInCapitals(fighterOf(side).nameID), true);
        // The label is centred in what the 22 pixel name strip leaves free: (22 + each) / 2 is the
        // 11 + each / 2 used below. The font is fitted anew for each side, as the name above has
        // set its own.
        const auto [who, colour] = playedBy(side);
        setFontToFit(who, width - 12);
        TextShadow(middle, y + 11 + each / 2, Align::centre, Align::middle, colour, pal::ink, who,
                   1);
    }
    if (!watching) return;
    draw::stretched(sBoxBlack, 0, left, top + 2 * each, width, 36);
    LocSetFont(Font::body);
    pen.halign = pen.valign = Align::centre;
    pen.colour = pal::lemon;
    draw::markup(middle, top + height - 20, wrapText(Loc("UI_Quick_OnlyWatching"), width - 8),
                 {.width = width - 8});
}

// All that is read lies above the thumbs, or between them.
void oQuickGame::drawRules() {
    constexpr double top = 38, topHeight = 128, margin = 8, gap = 6;
    constexpr double listLeft = 196, listTop = 170, listWidth = 408, rowHeight = 18;
    const int knockdowns = tuning.currentPreset, blood = tuning.currentBloodPreset;
    // Indexed by Row, so the entries must stand in the order of that enum.
    struct {
        std::string value, description;
    } const texts[rows] = {
        {arena[arenaIndex], arenaDesc[arenaIndex]},
        {bout[boutIndex], boutDesc[boutIndex]},
        {ref[refIndex], labels.refAttributes[refIndex]},
        {stoppages[stoppagesIndex], stoppagesDesc[stoppagesIndex]},
        {doctor[doctorIndex], doctorDesc[doctorIndex]},
        {knockdownPreset[knockdowns], Loc("UI_Quick_DescKDPreset")},
        {bloodPreset[blood], bloodDesc[blood]},
        {roundTimeText(), Loc("UI_Quick_DescRoundTime")},
    };
    drawNames();
    drawHeader(Loc("UI_Quick_HeaderBoutOptions"));

    const double arenaLeft = (canvasWidth - arenas->width - 6) / 2;
    // The arena picture sets the layout: it is centred, and the card and the description share
    // what is left on both sides equally.
    const double sideWidth = arenaLeft - gap - margin, noteLeft = canvasWidth - margin - sideWidth;
    drawCard(margin, top, sideWidth, topHeight);
    drawArena(arenaLeft, top, topHeight);
    drawPanel(area(noteLeft, top, sideWidth, topHeight), Loc("UI_Quick_HeaderDescription"));
    LocSetFont(Font::body);
    TextShadowExt(noteLeft + 10, top + 28, Align::left, Align::top, pal::chalk, pal::ink,
                  texts[quickIndex].description, 16, sideWidth - 20, 1);

    // Values have the space from 366 to 604, with the middle at 485. That middle is also where the
    // tap areas for stepping down and up meet.
    constexpr double valueLeft = listLeft + 170;
    constexpr double valueMiddle = (valueLeft + listLeft + listWidth) / 2;
    drawPanel(area(listLeft, listTop, listWidth, 6 + rows * rowHeight));
    for (int row = 0; row < rows; ++row) {
        const double y = listTop + 3 + rowHeight * row, middle = y + rowHeight / 2 + 1;
        const bool chosen = row == quickIndex;
        if (chosen) drawChosenRow(area(listLeft + 3, y - 1, listWidth - 6, rowHeight + 2));
        LocSetFont(Font::caps);
        TextShadow(listLeft + 16, middle, Align::left, Align::middle,
                   chosen ? ink::heading : pal::fog, black, quick[row], 1);
        // The arrows are added before the font is fitted, so they count towards the width.
        const std::string value = chosen ? "< " + texts[row].value + " >" : texts[row].value;
        setFontToFit(value, listWidth - 178);
        TextShadow(valueMiddle, middle, Align::centre, Align::middle, rowColour(chosen), black,
                   value, 1);
        // The label area picks the row without changing it; the left half of the value steps down
        // and the right half steps up. updateRules relies on this numbering.
        taps.add(3 * row, {listLeft, y, valueLeft, y + rowHeight});
        taps.add(3 * row + 1, {valueLeft, y, valueMiddle, y + rowHeight});
        taps.add(3 * row + 2, {valueMiddle, y, listLeft + listWidth, y + rowHeight});
    }

    constexpr double bellWidth = 196, bellHeight = 44, bellTop = 336;
    constexpr double bellLeft = (canvasWidth - bellWidth) / 2;
    const std::string start = Loc("UI_Quick_StartBout");
    draw::stretched(sBoxButton, 0, bellLeft, bellTop, bellWidth, bellHeight);
    LocSetFont(Font::caps);
    // The width is measured in the font set just above, so the smaller choice has to come after
    // it.
    if (markupSize(start).width > bellWidth - 12) LocSetFont(Font::bodyBold);
    TextShadowMarkup(canvasWidth / 2, bellTop + bellHeight / 2, Align::centre, Align::middle,
                     pal::gold, black, start, 1);
    tapButton(Verb::accept, {bellLeft, bellTop, bellLeft + bellWidth, bellTop + bellHeight});
}
