/*
 * Takes a bet in five steps: the boxer, win or lose, the terms, the stake and the confirmation. In
 * each frame onUpdate() reads the keys and lets the current step move its cursor or go on, while
 * onDraw() paints the room and onDrawScreen() the slip that belongs to the step. The answers stay
 * in this object until placeBet() takes the stake and copies them to the economy. From then on
 * takesBets() is false, so the slip shows the running bet and only the way out still works.
 */
#include "activities/casino/betting.h"

#include <algorithm>
#include <span>

#include "career/hub/skill_pips.h"
#include "career/towel_boy_gate.h"
#include "career/world/mob.h"
#include "career/world/skills.h"
#include "career/world/standing.h"
#include "career/world/weight_edge.h"
#include "data/career/booking.h"
#include "data/career/economy.h"
#include "data/career/people.h"
#include "data/pictures/career.h"
#include "data/pictures/casino.h"
#include "data/pictures/interface.h"
#include "data/sounds/interface.h"
#include "engine/clock.h"
#include "engine/fields.h"
#include "shell/sfx.h"
#include "text/hint_bars.h"
#include "text/kit.h"
#include "text/letters.h"
#include "text/terms.h"

constexpr int himself = 0, toWin = 0, stakeRow = 0, acceptRow = 0;  // the first of two choices

// Updating and drawing both ask this, so that the opponent is only looked at while one is booked
// and a second bet can't be placed on top of the first.
static bool takesBets() { return isProfessional() && booking.hasOpponent && !economy.betOn; }

void oBetting::onCreate() { BettingLocRefresh(this); }

void oBetting::onUpdate() {
    get_input(*this);
    // Tested before takesBets() sends everyone else away, or there would be no way out while a bet
    // is running.
    if (keyBack && (state == State::boxer || !takesBets())) return leave();
    if (!takesBets()) return;
    if (keyBack) {
        betReturn = 0;
        // Relies on the states being numbered in the order of the steps. The first step can't get
        // here, as it has already left above. The return is cleared because chooseStake() works it
        // out again.
        state = State(int(state) - 1);
        return;
    }
    switch (state) {
        case State::boxer: chooseBoxer(); break;
        case State::winOrLose:
            moveCursor(winloseIndex, 2);
            if (keySelect) state = State::terms;
            break;
        case State::terms:
            moveCursor(termsIndex, 3);
            // Set in each frame of this step, so the next one opens on the stake and not on the
            // highest bet.
            amountRow = stakeRow;
            if (keySelect) state = State::stake;
            break;
        case State::stake: chooseStake(); break;
        case State::confirm: confirm(); break;
    }
}

void oBetting::moveCursor(int& row, int rows) const {
    // The cursor stops at the ends and doesn't wrap: from row 2 of 3, down stays at 2. Up and down
    // in the same frame cancel out.
    row = std::clamp(row + keyDownPress - keyUpPress, 0, rows - 1);
}

void oBetting::chooseBoxer() {
    boxerIndex = std::clamp(boxerIndex + keyRightPress - keyLeftPress, 0, 1);
    if (!keySelect) return;
    // Without the least stake in cash the first step isn't left, so the later ones can count on at
    // least one stake being affordable.
    if (economy.cash < boutStakes.least) {
        TowelBoyTip(Loc("D_CareerTip_NotEnoughMoney"));
        return playUi(aWrong2);
    }
    state = State::winOrLose;
}

void oBetting::chooseStake() {
    moveCursor(amountRow, 2);
    // Left and right count while held, and both together give 0. On the row for the highest bet
    // they do nothing.
    const int direction = amountRow == stakeRow ? bool(keyRightBoth) - bool(keyLeftBoth) : 0;
    // The step gets the number of frames the key was held before this one: 0 at first, then 1, 2
    // and so on. Letting go starts the count again.
    if (direction != 0)
        amountIndex =
            steppedStake(boutStakes, amountIndex, direction, amountHoldFrames++, economy.cash);
    else
        amountHoldFrames = 0;
    // Keeps the limit from falling below the least stake, whatever highestStake() returns.
    const double highest = std::max(boutStakes.least, highestStake(boutStakes, economy.cash));
    // Brings down a stake that was chosen when there was more cash.
    amountIndex = std::min(amountIndex, highest);
    if (!keySelect) return;
    // The second row ignores the stake that was set and takes the highest one.
    if (amountRow != stakeRow) amountIndex = highest;
    // Despite its name, amountIndex is the stake in money. With a multiplier of 3, a stake of 200
    // would return 600.
    betReturn = amountIndex * termsMultiplier[termsIndex];
    state = State::confirm;
}

void oBetting::confirm() {
    moveCursor(finalIndex, 2);
    if (!keySelect) return;
    if (finalIndex == acceptRow) return placeBet();
    // Declining leads back to the stake, and the cursor returns to accepting for the next time.
    finalIndex = acceptRow;
    state = State::stake;
}

void oBetting::placeBet() {
    economy.winlose = winloseIndex;
    // The name is stored along with the flag below, so the slip of a running bet can be written
    // without asking who is booked now.
    economy.boxerBetOn = chosenName();
    economy.terms = termsIndex;
    economy.betOnSelf = boxerIndex == himself;
    economy.cash -= amountIndex;
    DarkWebEngage();
    economy.initialBet = amountIndex;
    economy.betReturn = betReturn;
    // This closes the counter: from here takesBets() is false, and the slip is drawn from the
    // values copied above.
    economy.betOn = true;
    rainNotes(20);
}

const std::string& oBetting::chosenName() const {
    // Needs a booked opponent unless the player bet on himself. Its callers are reached only while
    // takesBets() holds.
    return boxerIndex == himself ? people.myName : people.fighterOpponent->nameID;
}

void oBetting::fields(Fields& f) {
    BettingLabels::fields(f);
    // The ranges are those that the cursors keep to, such as three for the terms and two for yes
    // or no. A new row in a menu has to be added in both places.
    f("state", state).in(State::boxer, State::confirm);
    f("boxerIndex", boxerIndex).index(2);
    f("winloseIndex", winloseIndex).index(2);
    f("termsIndex", termsIndex).index(3);
    f("amountIndex", amountIndex).in(boutStakes.least, boutStakes.most);
    f("amountHoldFrames", amountHoldFrames);
    f("amountRow", amountRow).index(2);
    f("betReturn", betReturn);
    f("finalIndex", finalIndex).index(2);
}

// ---- Drawing ----

static int bookmakersPose() {
    // The values are passed on as the picture number of the bookmaker, so their order must match
    // the sprite.
    enum { listening, blinking, refusing, paid };
    if (takesBets()) return blinksNow() ? blinking : listening;
    // An amateur is refused even if a bet is noted, and so is a professional without an opponent.
    return isProfessional() && economy.betOn ? paid : refusing;
}

void oBetting::onDraw() {
    // A millionth of a second times 0.00001 makes the value grow by 10 a second.
    drawCasinoBackdrop(sBettingBG, gameClock.microseconds() * 0.00001);
    drawCasinoBackdrop(sBookmaker, bookmakersPose());
}

static void drawBoxer(const Rect& column, bool isPlayer, bool chosen) {
    // Dereferences the opponent, so this may only run while one is booked.
    const Fighter& fighter = isPlayer ? *people.fighterPlayer : *people.fighterOpponent;
    // Gives a strip of the column with 10 free on either side: 182 wide in a column of 202.
    const auto line = [&](double y, double height = 16) {
        return area(column.left + 10, column.top + y, widthOf(column) - 20, height);
    };
    const Rect plate = area(column.left, column.top, widthOf(column), 26);
    drawPanel(column);
    drawBox(chosen ? sBoxRowChosen : sBoxRow, plate);
    if (chosen) drawBox(sBoxHiYell, plate);
    drawFitted(line(0, 26), Align::centre, Font::caps, chosen ? pal::gold : ink::plain,
               isPlayer ? people.myName : fighter.nameID);

    // Ranking 0 stands for the champion, who gets a word instead of a number.
    drawFitted(line(30), Align::left, Font::body, ink::plain,
               fighter.ranking == 0 ? Loc("UI_Career_RankChampion")
                                    : LocF("UI_Career_Rank", fighter.ranking));
    drawFitted(line(30), Align::right, Font::body, ink::plain,
               isPlayer ? LocF("UI_Career_WeightLbs", fighter.weight) : OpponentWeightText());
    drawFitted(line(48), Align::left, Font::body, pal::gold,
               LocF("UI_Career_Overall", fighterGetOverallRating(fighter)));
    if (isPlayer)
        drawFitted(line(48), Align::right, Font::body, ink::plain,
                   LocF("UI_Career_Age", fighter.age));
    // The belt hangs over whoever holds the title: the player when he defends it, the opponent
    // when the player challenges. The tab is 37 high and begins 36 above the column, so the two
    // overlap by 1.
    if (booking.nextGame == (isPlayer ? BoutKind::titleDefence : BoutKind::titleShot)) {
        const Rect tab = area(column.left + widthOf(column) / 2 - 32, column.top - 36, 64, 37);
        drawPanel(tab);
        draw::sprite(sBeltsSmall, 0, tab.left + 32, tab.top + 18, {.xscale = 2, .yscale = 2});
    }
    // Six rows 20 apart, from 72 to 190, just fit the column's height of 198.
    for (int skill = 0; skill < 6; ++skill)
        drawSkillRow(line(72 + 20 * skill, 18), skill, 144,
                     {fighter.skill[skill], isPlayer ? SkillBarPips(skill) : mostPips});
}

void oBetting::drawBoxers() const {
    drawBoxer(area(196, 82, 202, 198), true, boxerIndex == himself);
    drawBoxer(area(402, 82, 202, 198), false, boxerIndex != himself);
    constexpr Rect question{196, 286, 604, 316};
    drawPanel(question);
    drawFitted(inset(question, 6), Align::centre, Font::bodyBold, ink::plain,
               LocF("UI_Betting_ChooseBoxer", chosenName()));
}

// The bookmaker's words, a line in green if there is one, and the answers.
static void drawSlip(const std::string& words, const std::string& money = "",
                     std::span<const std::string> rows = {}, int chosen = 0) {
    // The line of money takes the strip from 194 to 216, so the answers move down from 196 to 222.
    // With money and two answers the panel ends at 222 + 56 + 8 = 286.
    const double rowsTop = money.empty() ? 196 : 222;
    drawPanel({220, 110, 580, rowsTop + 28.0 * double(rows.size()) + 8},
              Loc("UI_Email_SenderCasino"));
    drawParagraph({232, 142, 568, 192}, words, ink::plain, Align::centre);
    drawFitted({232, 194, 568, 216}, Align::centre, Font::caps, ink::good, money);
    for (int row = 0; row < int(rows.size()); ++row)
        drawListRow(area(270, rowsTop + 28 * row, 260, 26), rows[row], row == chosen);
}

static std::string winningsText(double amount) {
    return LocF("UI_Betting_Returns", LocThousands(amount));
}

// How the bout ends, as a sentence writes it.
static std::string termsInSentence(int row) {
    // In the order of termsIndex, which is also what the economy keeps for a running bet.
    constexpr const char* keys[] = {"UI_Betting_ByDecision", "UI_Betting_ByKnockout",
                                    "UI_Betting_ByStoppage"};
    return Loc(keys[row]);
}

void oBetting::drawQuestion() const {
    const bool wins = winloseIndex == toWin;
    const std::string name = chosenName(), ending = termsInSentence(termsIndex);
    const std::string stake = LocThousands(amountIndex);
    switch (state) {
        case State::boxer: return drawBoxers();
        case State::winOrLose:
            return drawSlip(LocF("UI_Betting_ChooseWinOrLose", name), "", winlose, winloseIndex);
        case State::terms:
            return drawSlip(
                LocF(wins ? "UI_Betting_ChooseTermsWin" : "UI_Betting_ChooseTermsLose", name), "",
                terms, termsIndex);
        case State::stake: {
            const std::string rows[] = {"<<< " + LocF("UI_Shop_PriceTag", stake) + " >>>",
                                        Loc("UI_Betting_PlaceMaxBet")};
            return drawSlip(
                LocF(wins ? "UI_Betting_HowMuchWin" : "UI_Betting_HowMuchLose", name, ending), "",
                rows, amountRow);
        }
        case State::confirm:
            // Shows the return worked out when the stake was chosen, which is the same value that
            // placeBet() stores.
            return drawSlip(LocF(wins ? "UI_Betting_ConfirmWin" : "UI_Betting_ConfirmLose", stake,
                                 name, ending),
                            winningsText(betReturn), final, finalIndex);
    }
}

void oBetting::onDrawScreen() {
    const KeepPen kept;
    if (!isProfessional()) {
        drawSlip(Loc("UI_Betting_ProOnly"));
    } else if (economy.betOn) {
        // Written from the economy and not from this object's cursors, which needn't match the
        // running bet. It is tested before the missing opponent, so the bet still shows when
        // nobody is booked.
        const std::string bet = LocF(
            economy.winlose == toWin ? "UI_Betting_CurrentWin" : "UI_Betting_CurrentLose",
            LocThousands(economy.initialBet), economy.boxerBetOn, termsInSentence(economy.terms));
        drawSlip(bet + "\n" + Loc("UI_Betting_GoodLuck"), winningsText(economy.betReturn));
    } else if (!booking.hasOpponent) {
        drawSlip(Loc("UI_Betting_NoOpponent"));
    } else {
        // The three tests above rule out just what takesBets() rules out, so an opponent is there
        // to be drawn.
        drawQuestion();
    }
    drawCasinoHeader();
    // The boxer is picked with left and right, so that step gets its own bar of hints.
    if (takesBets() && state == State::boxer)
        Draw_Menu_No_ModifyLR();
    else
        Draw_Menu_No_Modify();
}
