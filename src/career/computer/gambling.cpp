/*
 * Runs the menu that leads into the casino games, and the way back out of them. Each frame
 * updateGambling moves the cursor over casinoTables and hands the chosen row to sitDown, which
 * checks the cash, swaps the music and puts the hub into the game's waiting state before it opens
 * the game. During the wait updateCasinoWait keeps the music going, and returnFromCasino stops it
 * and shows the menu again. BetHoldStep stands apart from this: it works out a stake from its
 * arguments alone.
 */
#include "career/computer/gambling.h"

#include <algorithm>
#include <cmath>

#include "activities/casino_gate.h"
#include "career/computer/icons.h"
#include "career/hub/hub.h"
#include "career/towel_boy_gate.h"
#include "data/career/economy.h"
#include "data/pictures/career.h"
#include "data/pictures/computer.h"
#include "data/sounds/interface.h"
#include "data/sounds/music.h"
#include "engine/fields.h"
#include "engine/num.h"
#include "shell/music.h"
#include "shell/sfx.h"
#include "text/terms.h"

namespace {
struct Table {
    CasinoGame game;
    HubState waiting;
    std::optional<double> leastCash;
};
}  // namespace

// gamblingIndex counts these rows, and the icon window uses the same index for its pictures and
// names, so the order must match theirs. An empty leastCash skips the cash check.
static constexpr Table casinoTables[] = {
    {CasinoGame::blackjack, HubState::blackjack, 10},
    {CasinoGame::slots, HubState::slots, 100},
    {CasinoGame::betting, HubState::betting, {}},
};
constexpr int tableCount = int(std::size(casinoTables));

// Can be called each frame: it returns while the current track plays, and moves on to the next,
// wrapping after the last, once it has ended.
static void playCasinoMusic() {
    if (sound::isPlaying(musicGambling[music.currentTrackGambling])) return;
    music.currentTrackGambling = (music.currentTrackGambling + 1) % int(std::size(musicGambling));
    sound::play(musicGambling[music.currentTrackGambling]);
}

static void sitDown(oCareer& hub, const Table& table) {
    if (table.leastCash && num::lt(economy.cash, *table.leastCash)) {
        TowelBoyTip(Loc("D_CareerTip_NotEnoughMoney"));
        return playUi(aWrong2);
    }
    sound::stop(Dark_Web_Menu);
    playCasinoMusic();
    // The count stands still during the game, so the menu comes back with it full: Back is ignored
    // for nine frames and counts on the tenth.
    hub.gamblingButtonTimer = GamblingMenu::gamblingButtonTimerInit;
    hub.show(table.waiting);
    openCasinoGame(hub, table.game);
}

void updateGambling(oCareer& hub) {
    hub.gamblingIndex =
        std::clamp(hub.gamblingIndex + hub.keyDownPress - hub.keyUpPress, 0, tableCount - 1);
    if (hub.keyDownPress || hub.keyUpPress) playUi(key1);
    if (hub.keySelect) return sitDown(hub, casinoTables[hub.gamblingIndex]);

    // The Back that ends a game must not close this window too.
    hub.gamblingButtonTimer = std::max(0, hub.gamblingButtonTimer - 1);
    if (!hub.keyBack || hub.gamblingButtonTimer > 0) return;
    playUi(key2);
    hub.gamblingButtonTimer = GamblingMenu::gamblingButtonTimerInit;
    hub.show(HubState::darkWeb);
}

void drawGambling(oCareer& hub) {
    drawCoveredDarkWeb(hub);
    drawIconWindow({316, sGamblingIcons, darkLivery}, Loc("UI_Email_SenderCasino"), hub.gambling,
                   hub.gamblingIndex);
    drawHeaderAndTaskbar(hub, sBannerDarkWeb, darkLivery);
}

void updateCasinoWait(oCareer&) { playCasinoMusic(); }

void returnFromCasino(oCareer& hub) {
    sound::stop(musicGambling[music.currentTrackGambling]);
    playDarkWebMusic();
    hub.show(HubState::gambling);
}

// Goes to the next multiple of the step: with steps of 50, 130 goes up to 150 or down to 100. It
// steps on frame 0, then on 18, 22, 26 and so on, so the medium step first shows at frame 62 and
// the large one at 122. No limit is applied: a step down from 0 goes below zero.
double BetHoldStep(double value, int direction, int heldFrames, double small, double medium,
                   double large) {
    constexpr int firstRepeat = 18, between = 4;
    const bool repeats = heldFrames >= firstRepeat && (heldFrames - firstRepeat) % between == 0;
    if (heldFrames > 0 && !repeats) return value;
    const double size = heldFrames >= 120 ? large : heldFrames >= 60 ? medium : small;
    return (direction > 0 ? std::floor(value / size) + 1 : std::ceil(value / size) - 1) * size;
}

void GamblingMenu::fields(Fields& f) {
    f("gamblingIndex", gamblingIndex).index(tableCount);
    f("gamblingButtonTimer", gamblingButtonTimer);
}
