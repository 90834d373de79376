/*
 * Plays hands of blackjack as a chain of states, of which onUpdate runs one step per frame: the
 * cards slide in, the stake is set, four cards are dealt, the player and then the dealer take
 * their turns, and the result waits for Select. The hand's own data sits in the BlackjackHand
 * base, which newHand replaces whole. Cash changes in settle alone, and showResult marks that this
 * has happened, so each path must settle before it calls newHand or leaves. The drawing methods
 * read the same fields and change none of them.
 */
#include "activities/casino/blackjack.h"

#include <algorithm>

#include "career/world/mob.h"
#include "data/career/economy.h"
#include "data/pictures/casino.h"
#include "data/sounds/career.h"
#include "data/sounds/interface.h"
#include "engine/fields.h"
#include "match/hall/camera_gate.h"
#include "shell/flash.h"
#include "shell/sfx.h"
#include "text/hint_bars.h"
#include "text/kit.h"
#include "text/terms.h"

namespace {
// The order is that of the rows on screen, from the top down; drawChoices uses these values as
// indices and as row offsets.
enum StakeRow { raiseRow, lowerRow, dealRow };
enum TurnRow { hitRow, stickRow };
}  // namespace

constexpr double pileX = 392, pileY = 225;

// How far a card of the deck starts from the pile.
static double slideOf(int place) { return pileX + 128 * place; }

void oBlackjack::onUpdate() {
    get_input(*this);
    const State before = state;
    switch (state) {
        case State::slideIn: slideIn(); break;
        case State::stake: chooseStake(); break;
        case State::deal: deal(); break;
        case State::playersTurn: playPlayer(); break;
        case State::dealersTurn: playDealer(); break;
        case State::result: awaitNextHand(); break;
    }
    // On the frame that hands the turn to the player, Back is ignored; otherwise a press there
    // would forfeit the stake through getUp.
    const bool dealHasEnded = before == State::deal && state == State::playersTurn;
    if (keyBack && !dealHasEnded) getUp();
}

void oBlackjack::slideIn() {
    if (!introSound) sound::play(aCardDeal, {.priority = 1, .gain = effectsGain()});
    introSound = true;
    slideLeft *= 0.8;
    // The last card has the longest way, 392 + 128 * 51 = 6920, so once its rest is negligible all
    // the others have arrived too. At 0.8 per frame that takes 92 frames.
    if (slideLeft * slideOf(playingCardsMax - 1) < 0.00001) state = State::stake;
}

void oBlackjack::chooseStake() {
    betIndex = std::clamp<int>(betIndex + keyDownPress - keyUpPress, raiseRow, dealRow);
    if (keyDownPress || keyUpPress) playUi(scroll2);
    // Any row but the first two passes 0, which also ends a hold.
    const bool changed = stepStake(betIndex == raiseRow ? 1 : betIndex == lowerRow ? -1 : 0);
    if (changed || keySelect) playUi(aGameSelect);
    if (!keySelect || betIndex != dealRow) return;
    // The stake can exceed the cash, since it never falls below the table's least: with 5 in cash
    // it stays at 10. Accepting a stake takes no money yet.
    if (!canAffordStake()) return playUi(aWrong2);
    playUi(aGameStick);
    DarkWebEngage();
    state = State::deal;
}

void oBlackjack::deal() {
    // The dealer gets the last of the four cards, so his second one means that both hands are
    // complete. The turn passes on the frame after it falls.
    if (dealerCards.size() == 2) {
        state = State::playersTurn;
    } else if (--dealCardTimer <= 0) {
        dealCardTimer = dealCardTimerInit;
        flash.chromatic = 0.25;
        screenShake(0.2, 0.5);
        sound::play(aCardSingle, {.priority = 1, .gain = effectsGain()});
        // On equal counts the player is served, otherwise the dealer: 0-0 player, 1-0 dealer, 1-1
        // player, 2-1 dealer.
        drawCardFrom(deck, playerCards.size() > dealerCards.size() ? dealerCards : playerCards);
    }
}

void oBlackjack::playPlayer() {
    // A hit that goes over 21 is noticed on the next frame. The cards then stay in view while
    // bustTimer runs down, without input, and the hand ends without a dealer's turn.
    if (isBust(playerCards)) {
        if (--bustTimer > 0) return;
        playUi(badSelect);
        screenShake(0.2, 0.8);
        // Must come before newHand, which puts the stake back to the least and clears showResult.
        settle(HandResult::loss);
        return newHand();
    }
    playerIndex = std::clamp<int>(playerIndex + keyDownPress - keyUpPress, hitRow, stickRow);
    if (keyDownPress || keyUpPress) playUi(scroll2);
    if (!keySelect) return;
    playUi(playerIndex == hitRow ? aCardSingle : aGameStick);
    // Reaching 21 doesn't end the turn; he has to stick himself.
    if (playerIndex == hitRow)
        drawCardFrom(deck, playerCards);
    else
        state = State::dealersTurn;
}

static void announce(HandResult result) {
    const bool won = result == HandResult::win;
    screenShake(0.2, won ? 1 : 0.5);
    playUi(won ? kaching : result == HandResult::loss ? badSelect : snd_select);
    if (won) flash.chromatic = 3;
}

// The dealer makes one move each time AITImer runs out, 100 frames apart, so the player can follow
// the cards. A bust pays at once after its own wait and skips the result state.
void oBlackjack::playDealer() {
    if (isBust(dealerCards)) {
        if (--bustTimer > 0) return;
        announce(HandResult::win);
        settle(HandResult::win);
        return newHand();
    }
    if (--AITImer > 0) return;
    AITImer = pause;
    if (dealerDraws(dealerCards)) {
        playUi(aCardSingle);
        drawCardFrom(deck, dealerCards);
    } else {
        playUi(aGameStick);
        state = State::result;
    }
}

void oBlackjack::awaitNextHand() {
    // showResult is set by settle, so the hand is paid on the first frame here and not again while
    // the result stands.
    if (!showResult) {
        const HandResult result = resultOf(playerCards, dealerCards);
        announce(result);
        settle(result);
    }
    if (resultTimer > 0) {
        --resultTimer;
    } else if (keySelect) {
        playUi(snd_select);
        newHand();
    }
}

void oBlackjack::settle(HandResult result) {
    showResult = true;
    // The stake was never taken from the cash, so a win adds it once: 200 in cash with a stake of
    // 50 becomes 250, a loss makes it 150, and a push changes nothing.
    if (result == HandResult::win) collectWinnings(betAmount);
    if (result == HandResult::loss) economy.cash -= betAmount;
}

void oBlackjack::newHand() {
    // Assigning to the base part alone runs its member initialisers again, shuffled deck included,
    // and leaves the pStakedGame part as it was. That is why the stake and the row are reset by
    // hand below.
    static_cast<BlackjackHand&>(*this) = {};
    betAmount = limits.least;
    betIndex = raiseRow;
}

// Settles what is still open before leaving. While cards are being dealt or the player is to move,
// the stake is lost. Once he has stuck, the dealer's hand is played out at once and the true
// result counts. Before the deal, or after showResult, no money moves. The comparison relies on
// the order of State.
void oBlackjack::getUp() {
    if (state == State::deal || state == State::playersTurn) {
        settle(HandResult::loss);
    } else if (state >= State::dealersTurn && !showResult) {
        while (dealerDraws(dealerCards)) drawCardFrom(deck, dealerCards);
        settle(resultOf(playerCards, dealerCards));
    }
    screenShake(0.2, 0.5);
    playUi(back);
    // Comes last, because it saves the game and destroys this object.
    leave();
}

void oBlackjack::fields(Fields& f) {
    pStakedGame::fields(f);
    f("state", state).in(State::slideIn, State::result);
    f("deck", deck);
    f("playerCards", playerCards);
    f("dealerCards", dealerCards);
    f("playerIndex", playerIndex).index(2);
    f("dealCardTimer", dealCardTimer);
    f("AITImer", AITImer);
    f("bustTimer", bustTimer);
    f("resultTimer", resultTimer);
    f("showResult", showResult);
}

// ---- Drawing ----

constexpr int cardBack = playingCardsMax, greyed = rgb(128, 128, 128);
constexpr int cardWidth = 52;  // from one card of a hand to the next
constexpr double dealerX = 340, dealerY = 150, playerTop = 269;
constexpr int dealersPlaces = 6;  // a seventh would lie under the right trigger

int oBlackjack::dealersPose() const {
    // HandResult runs from -1 to 1, so adding it to push gives 4 for a loss, 5 for a push and 6
    // for a win.
    enum { waiting, blinking, watching, dealing, push = 5 };  // a loss lies before, a win after it
    constexpr int reach = 20;                                 // frames before a card falls
    if (isBust(playerCards) || isBust(dealerCards) || showResult)
        return push + int(resultOf(playerCards, dealerCards));
    if (state == State::deal) return dealCardTimer < reach ? dealing : watching;
    // He reaches for a card only if his count makes him draw; before sticking he just watches.
    if (state == State::dealersTurn)
        return AITImer < reach && dealerDraws(dealerCards) ? dealing : watching;
    return blinksNow() ? blinking : waiting;
}

// The stake stands on its star: a stack of hundreds and one of tens.
static void drawChips(int stake) {
    constexpr double x = 252, y = 246, apart = 38, thickness = 4, scale = 2;
    // A stake of 350 gives three hundreds and five tens.
    const int stacks[] = {stake / 100, stake % 100 / 10};
    for (int worth = 0; worth < 2; ++worth) {
        // Two stacks stand 19 to either side of the middle; a single one stands in the middle.
        const double beside = stacks[1 - worth] > 0 ? (worth - 0.5) * apart : 0;
        for (int chip = 0; chip < stacks[worth]; ++chip)
            draw::sprite(sChips, 2 * worth + chip % 2, x + beside, y - thickness * chip,
                         {scale, scale});
    }
}

void oBlackjack::onDraw() {
    draw::tiled(sBlackjackRug, 0, 0, 0, 800, 450);
    drawCasinoBackdrop(sBlackjackTable);
    drawCasinoBackdrop(sDealer, dealersPose());
    // The guests watch in their first picture; then come a loss, a push and a win.
    drawCasinoBackdrop(sTableGuests,
                       dealersWords() ? 2 + int(resultOf(playerCards, dealerCards)) : 0);
    drawChips(int(betAmount));
    for (int place = 0; place < dealersPlaces; ++place)
        draw::sprite(sCardPlace, 0, dealerX + cardWidth * place, dealerY);
    draw::sprite(sCardPlace, 0, pileX, pileY);
}

void oBlackjack::drawPile() const {
    const int cards = int(deck.size());
    for (int place = 0; place < cards; ++place) {
        const bool lit = state != State::slideIn && place == cards - 1;
        // At the start slideLeft is 1 and card 3 lies at 392 - (392 + 384) = -384, off to the
        // left. The pile rises by one pixel for every ten cards.
        draw::sprite(sPlayingCards, cardBack, pileX - int(slideLeft * slideOf(place)),
                     pileY - place / 10, {.tint = lit ? white : greyed});
    }
}

static void drawCard(Sprite cards, int face, double x, double y) {
    draw::sprite(cards, face, x + 2, y + 3, {.tint = black, .alpha = 0.35});
    draw::sprite(cards, face, x, y);
}

// From one card to the next. A long hand closes up to `widest` from its first card to its last.
static int stepOf(std::size_t cards, int widest) {
    // Six dealer's cards keep the full step of 52, while seven get 260 / 6 = 43. The inner max
    // prevents a division by zero for a single card.
    return std::min(cardWidth, widest / std::max(int(cards) - 1, 1));
}

void oBlackjack::drawHands() const {
    const int dealersStep = stepOf(dealerCards.size(), cardWidth * (dealersPlaces - 1));
    for (int i = 0; i < int(dealerCards.size()); ++i) {
        // The dealer's second card stays hidden until his turn, so also when the player goes bust,
        // as that ends the hand within playersTurn.
        const bool faceUp = i == 0 || state >= State::dealersTurn;
        drawCard(sPlayingCards, faceUp ? dealerCards[i] : cardBack, dealerX + dealersStep * i,
                 dealerY);
    }
    // His own lie in the middle. Four large ones fit between the thumbs; more lie above them,
    // small.
    const int gaps = int(playerCards.size()) - 1;
    const Sprite cards = state == State::result || gaps >= 4 ? sPlayingCards : sPlayingCardsLarge;
    const int step = stepOf(playerCards.size(), 352);
    // Centres the row on the pile's x: three cards begin at 392 - 52 * 2 / 2 = 340 and end at 444.
    int x = int(pileX) - step * gaps / 2;
    for (const int card : playerCards) {
        drawCard(cards, card, x, playerTop + cards->height / 2);
        x += step;
    }
}

void oBlackjack::drawChoices() const {
    if (state == State::stake) {
        constexpr const char* rows[] = {"UI_Casino_IncreaseBet", "UI_Casino_DecreaseBet",
                                        "UI_Blackjack_AcceptAndDeal"};
        drawPanel(area(296, 268, 192, 110));
        drawStake(area(302, 272, 180, 22), stakeColour());
        for (int row = raiseRow; row <= dealRow; ++row)
            drawListRow(area(302, 296 + 26 * row, 180, 24), Loc(rows[row]), row == betIndex);
    } else if (state == State::playersTurn && !isBust(playerCards)) {
        // The menu goes away on a bust, when playPlayer no longer reads the keys.
        constexpr const char* rows[] = {"UI_Blackjack_Hit", "UI_Blackjack_Stick"};
        drawPanel(area(452, 192, 150, 62));
        for (int row = hitRow; row <= stickRow; ++row)
            drawListRow(area(458, 198 + 26 * row, 138, 24), Loc(rows[row]), row == playerIndex);
    }
}

// Busts are tested first because their words must show during the bust wait, before showResult is
// set. Null means no bubble, and in onDraw it keeps the guests in their first picture.
const char* oBlackjack::dealersWords() const {
    if (isBust(playerCards)) return "UI_Blackjack_BustHouseWins";
    if (isBust(dealerCards)) return "UI_Blackjack_BustPlayerWins";
    if (!showResult) return nullptr;
    const HandResult result = resultOf(playerCards, dealerCards);
    return result == HandResult::win    ? "UI_Blackjack_PlayerWins"
           : result == HandResult::loss ? "UI_Blackjack_HouseWins"
                                        : "UI_Blackjack_Push";
}

void oBlackjack::onDrawScreen() {
    const KeepPen kept;
    drawPile();
    drawHands();
    drawChoices();
    if (const char* words = dealersWords()) {
        constexpr Rect bubble{284, 62, 540, 94};
        drawBox(sBoxDealer, bubble);
        pen.colour = pal::white;
        draw::fill(triangle(bubble.left + 2, 70, bubble.left + 2, 84, bubble.left - 18, 80));
        drawFitted(inset(bubble, 6), Align::centre, Font::caps, pal::maroon, Loc(words));
    }
    drawCasinoHeader();
    Draw_Menu_No_Modify();
}
