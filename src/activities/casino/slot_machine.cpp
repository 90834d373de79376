/*
 * Runs the slot machine through three states: setting the stake, spinning, and showing the result.
 * The stake leaves the cash as the spin starts, and showResult pays any win once, guarded by
 * payout. The symbols in slotFrame are the outcome itself, so drawing and payment both read them
 * through slotPayout. After a result the stake and the chosen key stay as they were for another
 * spin.
 */
#include "activities/casino/slot_machine.h"

#include <algorithm>
#include <cmath>
#include <map>
#include <ranges>

#include "career/screens/cash_particle.h"
#include "career/world/mob.h"
#include "data/career/economy.h"
#include "data/pictures/casino.h"
#include "data/pictures/interface.h"
#include "data/sounds/career.h"
#include "data/sounds/interface.h"
#include "engine/clock.h"
#include "engine/fields.h"
#include "engine/random.h"
#include "match/hall/camera_gate.h"
#include "shell/flash.h"
#include "shell/sfx.h"
#include "text/hint_bars.h"
#include "text/kit.h"
#include "text/letters.h"
#include "text/terms.h"

namespace {
// Left to right as on screen; the values index the key areas in onDrawScreen.
enum Control { lowerKey, raiseKey, spinKey };
}

constexpr int reelCount = 3;
constexpr double controlsY = 342;

static int anySymbol() { return chance.upTo(symbolCount - 1); }

void oSlotmachine::onCreate() { std::ranges::generate(slotFrame, anySymbol); }

void oSlotmachine::onUpdate() {
    get_input(*this);
    // Capped so that the count can't grow without end; the bounce is over long before 30.
    for (int& frames : sinceStop) frames = std::min(frames + 1, slotTimerInit);
    switch (state) {
        case State::stake: chooseStake(); break;
        case State::spinning: spin(); break;
        case State::result: showResult(); break;
    }
    // Back works in every state. The stake has gone by the time the reels run, so leaving in
    // mid-spin gives it up.
    if (!keyBack) return;
    screenShake(0.2, 0.5);
    leave();
}

void oSlotmachine::chooseStake() {
    betIndex = std::clamp<int>(betIndex + keyRightPress - keyLeftPress, lowerKey, spinKey);
    if (stepStake(betIndex == raiseKey ? 1 : betIndex == lowerKey ? -1 : 0))
        playUi(betIndex == raiseKey ? aSlotBet : aSlotBetDown);
    if (!keySelect || betIndex != spinKey) return;
    if (!canAffordStake()) return playUi(aWrong2);
    playUi(aSlotSpin);
    state = State::spinning;
    // Taken before the outcome is known, which is why a prize has to include the stake.
    economy.cash -= betAmount;
    DarkWebEngage();
    create_cash(400, controlsY, 6);
}

void oSlotmachine::spin() {
    // Reached on the frame after the third reel has stopped. currentSlot returns to 0 for the next
    // spin.
    if (currentSlot == reelCount) {
        currentSlot = 0;
        messTimer = messTimerInit;
        state = State::result;
        return;
    }
    // Every running reel gets a new symbol each frame, while those before currentSlot keep theirs.
    // This comes before the timer test, so the symbol drawn on the stopping frame is the one that
    // stands. Each reel takes 30 frames, the three together 90.
    std::generate(slotFrame.begin() + currentSlot, slotFrame.end(), anySymbol);
    if (--slotTimer > 0) return;
    screenShake(0.2, 0.5);
    flash.chromatic = 0.125;
    flash.bloom = 0.25;
    playUi(aSlotHit);
    sinceStop[currentSlot++] = 0;
    slotTimer = slotTimerInit;
}

void oSlotmachine::showResult() {
    // payout is set with the first payment, or the same win would be paid again on each frame of
    // the result.
    if (const double win = slotPayout(slotFrame, betAmount); win > 0 && !payout) {
        payout = true;
        screenShake(0.2, 1);
        flash.chromatic = 2;
        rainNotes(30);
        playUi(aSlotWin);
        collectWinnings(win);
    }
    if (messTimer > 0) {
        --messTimer;
    } else if (keySelect) {
        // Cleared for the next spin, whose win would otherwise go unpaid.
        payout = false;
        state = State::stake;
    }
}

void oSlotmachine::fields(Fields& f) {
    pStakedGame::fields(f);
    f("state", state).in(State::stake, State::result);
    f("slotFrame", slotFrame).index(symbolCount);
    f("currentSlot", currentSlot).in(0, reelCount);
    f("slotTimer", slotTimer);
    f("messTimer", messTimer);
    f("payout", payout);
}

// ---- Drawing ----

void oSlotmachine::onDraw() {
    drawCasinoBackdrop(sCasinoBG, gameClock.microseconds() * 0.000002);
    // The lever is down until the first reel stops; the bool serves as the frame number.
    const bool leverDown = state == State::spinning && currentSlot == 0;
    drawCasinoBackdrop(sSlotMachine, leverDown);
    draw::sprite(sSlotControls, 0, 0, 270, {.xscale = 2, .yscale = 2});
    // The bulbs race while the reels run, and when they have paid.
    const double bulbsPerSecond = state == State::spinning || payout ? 12 : 2;
    drawCasinoBackdrop(sSlotFrame, gameClock.microseconds() * 0.000001 * bulbsPerSecond);
}

// What counts as the same stands together, beside the stakes that three of it pay.
static void drawPayTable(double stakesWon) {
    // Groups symbols by what three of them pay for a stake of 1, highest first. The twelve symbols
    // give six prizes, 200, 154, 60, 20, 6 and 3, which fill two rows of three cells.
    std::map<double, std::vector<int>, std::greater<>> prizes;
    for (int symbol = 0; symbol < symbolCount; ++symbol)
        prizes[slotPayout({symbol, symbol, symbol}, 1)].push_back(symbol);
    int place = 0;
    for (const auto& [stakes, symbols] : prizes) {
        const Rect cell = area(230 + 114 * (place % 3), 60 + 42 * (place / 3), 112, 40);
        // Comparing doubles exactly works here, since both come from slotPayout with a stake of 1.
        // Without a win stakesWon is 0, which matches no cell.
        drawBox(stakes == stakesWon ? sBoxRowChosen : sBoxRow, cell);
        // The figure keeps close to its symbols, or it would be read with the next ones.
        const double seam = cell.left + 42 + 12 * double(symbols.size());
        double x = seam - 16;
        // Placed from the seam leftwards, so the reversed order makes them read upwards from left
        // to right.
        for (const int symbol : symbols | std::views::reverse) {
            draw::sprite(sFruitLogos, symbol, x, middleOf(cell));
            x -= 21;
        }
        drawFitted({seam + 3, cell.top, cell.right - 2, cell.bottom}, Align::left, Font::caps,
                   pal::gold, LocF("UI_Slots_Pays", stakes));
        ++place;
    }
}

void oSlotmachine::drawReel(int reel) const {
    // A reel that is caught overshoots, and springs back.
    constexpr int bounce[] = {21, 18, 12, 3, -6, -9, -6, -3, 0, 3, 3, 0};
    const double x = 286 + 114 * reel, y = 208;
    const bool spins = state == State::spinning && reel >= currentSlot;
    const draw::Look large{.xscale = 3, .yscale = 3};
    const KeepPen kept;
    draw::sprite(sSlotWindow, 0, x, y, {.tint = payout ? pal::lemon : white});
    // Cuts off the parts of rolling and bouncing symbols that reach beyond the window.
    pen.clip = area(x - 52, y - 55, 104, 110);
    if (spins) {
        // Roll steps through 66, 33 and 0 as slotTimer falls, so the picture moves down 33 pixels
        // a frame. A second copy 99 below fills the gap. Adding the reel's number puts the three
        // out of step.
        const double roll = (slotTimer + reel) % 3 * 33;
        for (const double offset : {-roll, 99 - roll})
            draw::sprite(sFruitLogosBlur, slotFrame[reel], x, y + offset, large);
    } else {
        // Once the bounce has run out, the last entry, 0, holds the symbol in place.
        const int frames = std::min(sinceStop[reel], int(std::size(bounce)) - 1);
        draw::sprite(sFruitLogos, slotFrame[reel], x, y + bounce[frames], large);
    }
}

void oSlotmachine::drawDisplay() const {
    constexpr Rect display{270, 284, 530, 310};
    // While spinning the colour is fixed: the stake is already paid, so stakeColour could turn red
    // after someone staked his last cash.
    if (state != State::result)
        return drawStake(display, state == State::stake ? stakeColour() : pal::lemon);
    const double win = slotPayout(slotFrame, betAmount);
    // A win flickers between two colours, about 1.6 times a second.
    const bool dimmed = win > 0 && std::sin(gameClock.microseconds() * 0.00001) > 0;
    drawFitted(display, Align::centre, Font::caps, dimmed ? pal::amber : pal::lemon,
               win > 0 ? LocF("UI_Slots_Win", LocThousands(win)) : Loc("UI_Slots_NoWin"));
}

void oSlotmachine::onDrawScreen() {
    const KeepPen kept;
    for (int reel = 0; reel < reelCount; ++reel) drawReel(reel);
    // The winning cell lights up once the prize is paid, not as soon as the reels match.
    drawPayTable(payout ? slotPayout(slotFrame, 1) : 0);
    drawDisplay();

    constexpr Rect keys[] = {area(312, 328, 44, 28), area(360, 328, 44, 28),
                             area(408, 328, 80, 28)};
    for (int key = lowerKey; key <= spinKey; ++key) {
        const bool chosen = state == State::stake && key == betIndex;
        drawBox(chosen ? sBoxRowChosen : sBoxRow, keys[key]);
        if (chosen) drawBox(sBoxHiYell, keys[key]);
        const int colour = chosen ? pal::gold : state == State::stake ? ink::plain : ink::off;
        const double x = centreOf(keys[key]), y = middleOf(keys[key]);
        if (key == spinKey)
            drawFitted(inset(keys[key], 3), Align::centre, Font::caps, colour,
                       Loc("UI_Slots_Spin"));
        else
            fillPlace(area(x - 7, y - 2, 14, 4), colour);                   // a minus,
        if (key == raiseKey) fillPlace(area(x - 2, y - 7, 4, 14), colour);  // or a plus
    }
    drawCasinoHeader();
    Draw_Menu_No_ModifyLR();
}
