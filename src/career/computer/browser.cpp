/*
 * Draws the frame in which a web site shows: wallpaper, window, toolbar with address, and a foot
 * with the site's sign. What differs between sites comes in through WebSite, and nothing is kept
 * between frames. The page itself isn't drawn here; its room is webPage, whose left and right the
 * toolbar shares.
 */
#include "career/computer/browser.h"

#include <vector>

#include "data/pictures/computer.h"
#include "text/draw_text.h"

constexpr Rect browserPlace{152, 94, 648, 398};
constexpr Rect toolbarPlace{webPage.left, 117, webPage.right, 135};
constexpr Rect footPlace{154, 347, 646, 396};

// By the frames of their icons
constexpr const char* toolKeys[] = {
    "UI_Browser_Back",     "UI_Browser_Forward", "UI_Browser_Home",   "UI_Browser_Search",
    "UI_Browser_ViewCart", "UI_Browser_People",  "UI_Browser_Alerts", "UI_Browser_Help",
};

// Gives the x at which they end. Where a language's words don't fit, the icons stand alone.
static double drawTools(const WebSite& site) {
    constexpr double iconWidth = 18, gap = 6, leastForAddress = 110;
    const auto tools = site.sells ? std::vector{0, 1, 2, 3, 4} : std::vector{0, 1, 2, 3, 5, 6, 7};
    double needed = leastForAddress;
    // The toolbar is 643 - 157 = 486 px wide. A shop's five tools need 110 + 5 * 24 = 230 without
    // words, so its words may take 256 together; beyond that all of them go, not just the last.
    for (const int tool : tools) needed += iconWidth + LocWidth(toolKeys[tool], Font::small) + gap;
    const bool labelled = needed <= widthOf(toolbarPlace);

    double x = toolbarPlace.left;
    for (const int tool : tools) {
        draw::sprite(sBrowserIcons, tool, x + 8, middleOf(toolbarPlace));
        x += iconWidth;
        if (labelled) {
            const double width = LocWidth(toolKeys[tool], Font::small);
            printLine(area(x, toolbarPlace.top, width, heightOf(toolbarPlace)), Align::left,
                      Font::small, site.livery.words, Loc(toolKeys[tool]));
            x += width;
        }
        x += gap;
    }
    return x;
}

static void drawFoot(const WebSite& site) {
    fillPlace(footPlace, site.livery.accent);
    // The black dims the accent, so that the stripes of accent, 1 px in every 4, stand out on it.
    fillPlace(footPlace, black, 0.55);
    for (double y = footPlace.top + 2; y < footPlace.bottom; y += 4)
        fillPlace({footPlace.left, y, footPlace.right, y + 1}, site.livery.accent, 0.35);
    if (site.logo)
        draw::sprite(site.logo, 0, centreOf(footPlace) - site.logo->width / 2, footPlace.top + 1);
    else
        printLine(margins(footPlace, 142, 142), Align::centre, Font::body, white,
                  Loc("UI_Shop_DarknetMotto"));
}

void drawBrowser(const WebSite& site) {
    const Livery& livery = site.livery;
    drawWallpaper(livery);
    drawWindow(browserPlace, Loc(site.titleKey), livery);
    // A copy, because its left edge moves to where the tools end; they must be drawn first to know
    // it.
    Rect address = toolbarPlace;
    address.left = drawTools(site);
    drawFramed(address, livery.paper, livery.rule);
    printLine(margins(address, 5, 3), Align::left, Font::small, livery.faint, site.address);
    drawFoot(site);
}
