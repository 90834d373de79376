// Where they fight, and by which rules.

#include <algorithm>
#include <array>
#include <cmath>

#include "data/bout.h"
#include "data/career/booking.h"
#include "data/career/record.h"
#include "data/palette.h"
#include "data/sounds.h"
#include "data/sprites.h"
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
#include "text/labels.h"
#include "text/letters.h"
#include "text/panels.h"

namespace {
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
constexpr int rows = 8;
constexpr std::array roundTimes = {30, 60, 120, 180};

// The shorter one when two are as near.
static int nearestRoundTime() {
    int nearest = 0;
    for (int i = 1; i < int(roundTimes.size()); ++i) {
        if (std::abs(roundTimes[i] - bout.roundTime) <
            std::abs(roundTimes[nearest] - bout.roundTime))
            nearest = i;
    }
    return nearest;
}

void oQuickGame::changeRule(int row, int step) {
    const auto turn = [&](int& value, int last) { value = num::wrap(value + step, last); };
    switch (row) {
        case arenaRow: return turn(arenaIndex, 9);
        case boutRow: return turn(boutIndex, 2);
        case refereeRow: return turn(refIndex, 3);
        case stoppagesRow: return turn(stoppagesIndex, 1);
        case doctorRow: return turn(doctorIndex, 1);
        case knockdownRow: return ApplyKnockdownPreset(num::wrap(tuning.currentPreset + step, 2));
        case bloodRow: return turn(tuning.currentBloodPreset, 3);
        case timeRow:
            ::bout.roundTime =
                roundTimes[std::clamp(nearestRoundTime() + step, 0, int(roundTimes.size()) - 1)];
    }
}

void oQuickGame::updateRules() {
    KeyState& player = keys[0];
    get_input(player);
    if (const int step = nav_repeat(player.keyDownBoth, player.keyUpBoth, navUD)) {
        quickIndex = num::wrap(quickIndex + step, rows - 1);
        playUi(scroll2);
    }
    if (quickIndex == timeRow) ::bout.roundTime = roundTimes[nearestRoundTime()];
    if (const int step = nav_repeat(player.keyRightBoth, player.keyLeftBoth, navLR)) {
        changeRule(quickIndex, step);
        playUi(scroll2);
    }
    if (const int tapped = taps.tapped(); tapped >= 0) {
        quickIndex = tapped / 3;
        if (tapped % 3 != 0) changeRule(quickIndex, tapped % 3 == 1 ? -1 : 1);
        playUi(scroll2);
    }
    if (player.keySelect) return startBout();
    if (player.keyBack) {
        playUi(back);
        state = "controllers";
        controllerStateIndex = pads;
        p1ready = p2ready = false;
    }
}

void oQuickGame::startBout() {
    multiplayer_begin();
    booking.thisArena = tables.arena[arenaIndex];
    ::bout.stoppages = stoppagesIndex;
    ::bout.doctor = doctorIndex;
    record.professionalStatus = ProfessionalStatus(boutIndex);
    Transition(booking.thisArena);
    constexpr int rounds[] = {10, 5, 12};
    ::bout.numberOfRounds = rounds[boutIndex];
    ::bout.quickRef = tables.ref[refIndex];
    playUi(snd_select);
    destroy();
}

// ---- Drawing ----

static std::string roundTimeText() {
    const int seconds = bout.roundTime;
    return seconds < 60    ? LocF("UI_Quick_RoundTimeSeconds", seconds)
           : seconds == 60 ? LocF("UI_Quick_RoundTimeMinute", 1)
                           : LocF("UI_Quick_RoundTimeMinutes", seconds / 60);
}

// Who will go by these rules.
void oQuickGame::drawCard(double left, double top, double width, double height) {
    DrawPanel(left, top, width, height);
    const double middle = left + width / 2, half = width / 2 - 3, floor = top + height - 25;
    for (int side : {0, 1}) {
        const double x = side == 0 ? left + 3 : middle;
        pen.colour = pal::dusk;
        draw::fill(rectangle(x, floor, half, 22));
        pen.colour = side == 0 ? pal::scarlet : pal::azure;
        draw::fill(rectangle(x, floor, half, 2));
        pen.colour = white;
        drawFigure(side, middle + (side == 0 ? -52 : 52), floor);
        const std::string name = NameUpper(fighterOf(side).nameID);
        SetFontToFit(name, half - 12);
        TextShadowNameTicker(x + half / 2, floor + 6, half - 12, pal::white, pal::ink, name, true);
    }
}

void oQuickGame::drawRules() {
    constexpr double top = 42, foot = 376, gap = 12, listLeft = 354, rowHeight = 22;
    const int knockdowns = tuning.currentPreset, blood = tuning.currentBloodPreset;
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

    DrawPanel(16, top, arenas->width + 6, arenas->height + 6);
    draw::sprite(arenas, arenaIndex, 19, top + 3);
    const double cardTop = top + arenas->height + 6 + gap;
    drawCard(16, cardTop, arenas->width + 6, foot - cardTop);

    constexpr double listWidth = canvasWidth - 16 - listLeft, valueLeft = listLeft + 160;
    constexpr double valueMiddle = (valueLeft + listLeft + listWidth) / 2;
    DrawPanel(listLeft, top, listWidth, 6 + rows * rowHeight);
    for (int row = 0; row < rows; ++row) {
        const double y = top + 3 + rowHeight * row, middle = y + rowHeight / 2;
        const bool chosen = row == quickIndex;
        if (chosen) DrawChosenRow(listLeft + 3, y, listWidth - 6, rowHeight);
        LocSetFont(Font::caps);
        TextShadow(listLeft + 16, middle, Align::left, Align::middle, RowColour(chosen), black,
                   quick[row], 1);
        const std::string value = chosen ? "< " + texts[row].value + " >" : texts[row].value;
        SetFontToFit(value, listWidth - 168);
        TextShadow(valueMiddle, middle, Align::centre, Align::middle, RowColour(chosen), black,
                   value, 1);
        taps.add(3 * row, {listLeft, y, valueLeft, y + rowHeight});
        taps.add(3 * row + 1, {valueLeft, y, valueMiddle, y + rowHeight});
        taps.add(3 * row + 2, {valueMiddle, y, listLeft + listWidth, y + rowHeight});
    }

    constexpr double noteTop = top + 6 + rows * rowHeight + gap, bellHeight = 36;
    constexpr double bellTop = foot - bellHeight;
    DrawPanel(listLeft, noteTop, listWidth, bellTop - gap - noteTop,
              Loc("UI_Quick_HeaderDescription"));
    LocSetFont(Font::body);
    TextShadowExt(listLeft + 10, noteTop + 30, Align::left, Align::top, pal::chalk, pal::ink,
                  texts[quickIndex].description, 16, listWidth - 20, 1);

    draw::stretched(sBoxButton, 0, listLeft, bellTop, listWidth, bellHeight);
    LocSetFont(Font::caps);
    TextShadowMarkup(listLeft + listWidth / 2, bellTop + bellHeight / 2, Align::centre,
                     Align::middle, pal::gold, black, Loc("UI_Quick_StartBout"), 1);
    tapButton(Verb::accept, {listLeft, bellTop, listLeft + listWidth, bellTop + bellHeight});
}
