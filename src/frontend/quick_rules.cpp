// Where they fight, and by which rules.

#include <algorithm>
#include <array>
#include <cmath>

#include "data/bout.h"
#include "data/career_booking.h"
#include "data/career_record.h"
#include "data/sounds.h"
#include "data/sprites.h"
#include "data/tables.h"
#include "data/tuning.h"
#include "engine/num.h"
#include "frontend/quick_fight.h"
#include "input/players.h"
#include "shell/fight_rules.h"
#include "shell/sfx.h"
#include "shell/transition.h"
#include "text/draw_text.h"

namespace {
// The order is shared: drawRules fills its values in this order and draws each beside quick[row],
// so a new rule needs the same place in all three. rows must stay one more than timeRow.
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
        // Only a strictly smaller distance replaces the earlier entry. A time of 90 is 30 away
        // from both 60 and 120, so 60 stays.
        if (std::abs(roundTimes[i] - bout.roundTime) <
            std::abs(roundTimes[nearest] - bout.roundTime))
            nearest = i;
    }
    return nearest;
}

void oQuickGame::changeRule(int row, int step) {
    // The second argument is the last index, not a count: a boutIndex of 2 with a step of 1 goes
    // back to 0.
    const auto turn = [&](int& value, int last) { value = num::wrap(value + step, last); };
    switch (row) {
        case arenaRow: return turn(arenaIndex, 9);
        case boutRow: return turn(boutIndex, 2);
        case refereeRow: return turn(refIndex, 3);
        case stoppagesRow: return turn(stoppagesIndex, 1);
        case doctorRow: return turn(doctorIndex, 1);
        case knockdownRow: return ApplyKnockdownPreset(num::wrap(tuning.currentPreset + step, 2));
        case bloodRow: return turn(tuning.currentBloodPreset, 3);
        // The time stops at either end instead of wrapping, so a step up from 180 stays at 180.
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
    // A time outside the list is replaced as soon as its row is chosen, even without a step, so
    // what shows is what the steps start from: 90 becomes 60.
    if (quickIndex == timeRow) ::bout.roundTime = roundTimes[nearestRoundTime()];
    if (const int step = nav_repeat(player.keyRightBoth, player.keyLeftBoth, navLR)) {
        changeRule(quickIndex, step);
        playUi(scroll2);
    }
    // This comes after changeRule, so a step made in the same frame still counts for the bout.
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
    // Transition is handed this booking, so the arena has to be set before it.
    booking.thisArena = tables.arena[arenaIndex];
    ::bout.stoppages = stoppagesIndex;
    ::bout.doctor = doctorIndex;
    record.professionalStatus = ProfessionalStatus(boutIndex);
    Transition(booking.thisArena);
    // Indexed by boutIndex like the labels: 0 gives 10 rounds, 1 gives 5 and 2 gives 12.
    constexpr int rounds[] = {10, 5, 12};
    ::bout.numberOfRounds = rounds[boutIndex];
    ::bout.quickRef = tables.ref[refIndex];
    playUi(snd_select);
    destroy();
}

void oQuickGame::drawRules() {
    LocSetFont(20);
    // Inside the class, bout is the list of labels; the bout that will be fought needs ::bout.
    const std::string values[rows] = {arena[arenaIndex],
                                      bout[boutIndex],
                                      ref[refIndex],
                                      stoppages[stoppagesIndex],
                                      doctor[doctorIndex],
                                      knockdownPreset[tuning.currentPreset],
                                      bloodPreset[tuning.currentBloodPreset],
                                      std::to_string(::bout.roundTime)};
    draw::sprite(arenas, arenaIndex, 60, 60);
    for (int row = 0; row < rows; ++row) {
        const int colour = row == quickIndex ? rgb(255, 160, 64) : white;
        TextShadow(420, 60 + 24 * row, Align::left, Align::middle, colour, black, quick[row]);
        TextShadow(740, 60 + 24 * row, Align::right, Align::middle, colour, black, values[row]);
    }
}
