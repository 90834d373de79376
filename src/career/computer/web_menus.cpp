/*
 * Two windows of three icons each lead from the desktop to the hub's other pages. In both, the
 * cursor lives in the hub, moveInColumn moves it, and select opens the page at the same index of a
 * small table. The dark web also pauses the hub's track and plays its own, and undoes this only
 * when the player goes back to the desktop, not when he opens a page from there.
 */
#include "career/computer/web_menus.h"

#include "career/computer/icons.h"
#include "career/hub/hub.h"
#include "career/hub/tour.h"
#include "career/world/meals.h"
#include "data/pictures/career.h"
#include "data/pictures/computer.h"
#include "data/sounds/interface.h"
#include "data/sounds/music.h"
#include "engine/fields.h"
#include "shell/music.h"
#include "shell/settings.h"
#include "shell/sfx.h"
#include "text/labels.h"

// Bounds both cursors, so each pages table needs this many entries.
constexpr int entryCount = 3;
constexpr IconWindow shopWindow{236, sShopIcons};
constexpr IconWindow darkWebWindow{236, sDarkWebIcons, darkLivery, IconState::glowing};

// ---- The legal shops ----

void updateShopHub(oCareer& hub) {
    // In the order of ShopIcon: mealPlan is 1 and opens pages[1].
    constexpr HubState pages[] = {HubState::licences, HubState::mealPlan, HubState::itemShop};
    moveInColumn(hub, hub.shopIndex, entryCount);
    if (hub.keySelect && tourAllowsShopIcon(hub.shopIndex)) {
        playUi(key2);
        hub.show(pages[hub.shopIndex]);
        if (hub.shopIndex == ShopIcon::mealPlan) MealPlanEnter();
    } else if (hub.keyBack && !tourHoldsShopHub()) {
        playUi(key1);
        hub.show(HubState::desktop);
    }
}

Rect shopIconPlace(int icon) { return iconPlace(shopWindow, icon); }

void drawShopHub(oCareer& hub) {
    drawWallpaper();
    drawCoveredDesktop();
    drawIconWindow(shopWindow, hub.computer[DesktopIcon::shop], labels.shop, hub.shopIndex);
    drawHeaderAndTaskbar(hub, sBannerShop);
}

// ---- The dark web ----

void playDarkWebMusic() {
    // updateDarkWeb calls this on every update; without the test, each one would start another
    // loop.
    if (sound::isPlaying(Dark_Web_Menu)) return;
    sound::play(Dark_Web_Menu,
                {.priority = 1, .loop = true, .gain = settings.currentVol * music.volAlt});
}

void updateDarkWeb(oCareer& hub) {
    // In the order of marketIndex, whose values have no names of their own.
    constexpr HubState pages[] = {HubState::drugShop, HubState::gearShop, HubState::gambling};
    const Sound hubTrack = musicTracks[music.currentTrack];
    sound::pause(hubTrack);
    playDarkWebMusic();
    moveInColumn(hub, hub.marketIndex, entryCount);
    if (hub.keySelect) {
        playUi(key2);
        hub.show(pages[hub.marketIndex]);
        hub.gamblingButtonTimer = GamblingMenu::gamblingButtonTimerInit;
    } else if (hub.keyBack) {
        // The loop has to be stopped by hand, and before the hub's track resumes, so the two don't
        // sound together.
        sound::stop(Dark_Web_Menu);
        sound::resume(hubTrack);
        playUi(key1);
        hub.show(HubState::desktop);
    }
}

static void drawDarkWebWindow(const oCareer& hub, int cursor) {
    drawIconWindow(darkWebWindow, hub.computer[DesktopIcon::darkNet], labels.blackMarket, cursor);
}

// He shines through the window, faintly enough to read its words.
static void drawHackersGlow(const oCareer& hub) {
    // Gives the pen back its blend at the end, or what follows would be added to the canvas too.
    const KeepPen kept;
    pen.blend = blend::add;
    draw::sprite(sHackerFigure, hub.hackerFrame, hub.hacker_x, hub.hacker_y, {.alpha = 0.36});
}

void drawDarkWeb(oCareer& hub) {
    drawWallpaper(darkLivery);
    drawCoveredDesktop();
    // Drawn solid here, then again faintly over the window that covers him.
    draw::sprite(sHackerFigure, hub.hackerFrame, hub.hacker_x, hub.hacker_y);
    drawDarkWebWindow(hub, hub.marketIndex);
    drawHackersGlow(hub);
    drawHeaderAndTaskbar(hub, sBannerDarkWeb, darkLivery);
}

void drawCoveredDarkWeb(const oCareer& hub) {
    // Leaves out figure, header and cursor, so the caller can lay its own window on top.
    drawWallpaper(darkLivery);
    drawCoveredDesktop();
    drawDarkWebWindow(hub, noCursor);
}

void WebMenus::fields(Fields& f) {
    f("shopIndex", shopIndex).index(entryCount);
    f("marketIndex", marketIndex).index(entryCount);
    f("hackerFrame", hackerFrame);
    f("hacker_x", hacker_x);
    f("hacker_y", hacker_y);
    f("hacker_vx", hacker_vx);
    f("hacker_vy", hacker_vy);
}
