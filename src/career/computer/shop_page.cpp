/*
 * Runs and draws three shop pages with one body of code. The hub's state picks a Shop, a
 * short-lived view of one stock list, one cursor and one site's look, and the functions below work
 * through that view. While buyState is browsing, keys move the cursor, flip to the bag or leave;
 * while it is buying, they answer the box under the shelves. A purchase removes the item from the
 * stock, which can leave the cursor past the end, so the goods are looked up through chosen().
 * Drawing goes from the browser inwards and ends with the header and taskbar.
 */
#include "career/computer/shop_page.h"

#include <algorithm>

#include "career/computer/browser.h"
#include "career/computer/item_panels.h"
#include "career/hub/hub.h"
#include "career/hub/tour.h"
#include "career/screens/popups.h"
#include "career/towel_boy_gate.h"
#include "career/world/items.h"
#include "career/world/mob.h"
#include "data/career/economy.h"
#include "data/pictures/career.h"
#include "data/pictures/computer.h"
#include "data/pictures/interface.h"
#include "data/sounds/interface.h"
#include "data/tables.h"
#include "engine/clock.h"
#include "engine/fields.h"
#include "engine/num.h"
#include "input/verbs.h"
#include "match/flow/corner_kits.h"
#include "shell/settings.h"
#include "shell/sfx.h"
#include "text/draw_text.h"
#include "text/labels.h"
#include "text/letters.h"

// Two rows of four. noItem is negative because item numbers index the tables from 0 up.
constexpr int columns = 4, cells = 8, noItem = -1;

namespace {
// stock and cursor are references into the economy and the hub, so moving or buying changes the
// real ones even through a const Shop. It is built anew for each update or draw and must not
// outlive the hub.
struct Shop {
    std::vector<int>& stock;
    int& cursor;
    WebSite site;

    // The livery decides more than colours: a dark site ignores the tour, calls DarkWebEngage
    // after a sale and leads back to the dark web.
    bool isLegal() const { return !site.livery.dark; }
    int count() const { return int(stock.size()); }
    // Gives noItem for an empty shop and for a cursor left past the end, so callers must test for
    // it before they index a table.
    int chosen() const { return cursor >= 0 && cursor < count() ? stock[cursor] : noItem; }
};
}  // namespace

// The page is a parameter, not read from the hub, because the Draw_ functions below ask for a
// fixed shop whatever the hub shows. Any page but the gear and drug shops gets the item shop.
static Shop shopOn(oCareer& hub, HubState page) {
    if (page == HubState::gearShop)
        return {economy.blackStock,
                hub.blackProductIndex,
                {"UI_Shop_DarknetGearHeader", "x9counter.example/blackshop/", nullptr, darkLivery}};
    if (page == HubState::drugShop)
        return {economy.pedStock,
                hub.pedIndex,
                {"UI_Shop_DarknetPedsHeader", "n1ghtchem.example/PEDs/", nullptr, darkLivery}};
    return {economy.shopStock,
            hub.productIndex,
            {"UI_Shop_BoxnetHeader", "spitbucket.example/shop/", boxnetIdent, {}}};
}

// Cash equal to the price is enough. Purchase, price tag and icon colour all ask here, so they
// agree.
static bool canPayFor(int item) { return num::ge(economy.cash, tables.productCost[item]); }

// ---- Browsing and buying ----

static void browse(oCareer& hub, const Shop& shop) {
    constexpr int tooDear = rgb(29, 35, 51);
    // The tour can hold the player only in the legal shop. It then blocks both the flip to the bag
    // and the way back.
    const bool held = shop.isLegal() && tourHoldsItemShop();
    // There are two tabs, so either shoulder flips to the other one. Both pressed in the same
    // update cancel out.
    if (!held && hub.keyShoulderRightPress != hub.keyShoulderLeftPress)
        hub.showMyInventory = !hub.showMyInventory;
    if (!hub.showMyInventory) {
        const int dx = hub.keyRightPress - hub.keyLeftPress, dy = hub.keyDownPress - hub.keyUpPress;
        // The cursor runs over the goods in stock, not over the eight cells.
        shop.cursor = grid_nav_wrap(shop.cursor, shop.count(), columns, dx, dy);
        if (dx || dy) playKeyClick();
    }
    // Set after the move, so the colour belongs to the item now under the cursor. With no item it
    // keeps its last value.
    if (shop.chosen() != noItem) hub.iconCol = canPayFor(shop.chosen()) ? white : tooDear;

    if (hub.keySelect && !hub.showMyInventory) {
        // Select on a cell without goods does nothing, so the box opens only for a real item.
        if (shop.chosen() == noItem) return;
        hub.buyState = ShopPages::buying;
        playUi(snd_select);
    } else if (hub.keyBack && !held) {
        // The next visit starts on the shelves at the first cell. Only this shop's cursor is
        // reset; the other two keep theirs.
        hub.showMyInventory = false;
        shop.cursor = 0;
        playKeyClick();
        hub.show(shop.isLegal() ? HubState::shopHub : HubState::darkWeb);
    }
}

// Both a sale and a refusal end here; the sound tells them apart. The row goes back to cancel, so
// the next box doesn't open on the buying row.
static void closeBuyBox(oCareer& hub, Sound sound) {
    hub.buyState = ShopPages::browsing;
    hub.buyIndex = ShopPages::cancelRow;
    playUi(sound);
}

// Needs a chosen item, which answerBuyBox has checked. The refusals come first: until inventoryAdd
// succeeds, neither cash nor stock has changed, and an early return leaves buyState as it was, so
// the player can still cancel.
static void buy(oCareer& hub, const Shop& shop) {
    const int item = shop.chosen();
    // In the trainer's soda scene both the money check and the payment are skipped, but the item
    // must still fit in the bag.
    const bool trainerPays = shop.isLegal() && tourSceneExists(TourScene::buySoda);
    if (!trainerPays && !canPayFor(item)) return TowelBoyTip(Loc("D_CareerTip_NotEnoughMoney"));
    // This is the test and the deed in one: if it succeeds the item is in the bag, so payment and
    // removal from stock must follow.
    if (!inventoryAdd(item)) {
        sound::play(aWrong2, {.gain = settings.UIGain / 4});
        return;
    }
    if (trainerPays) {
        // Moves on only from the step that waits for the soda, so a scene at another step isn't
        // thrown back or ahead.
        if (tourStep(TourScene::buySoda) == TourStep::buyTheSoda)
            setTourStep(TourScene::buySoda, TourStep::sodaBought);
    } else {
        const double price = tables.productCost[item];
        // Called before the subtraction, while cash still holds the old sum: with 500 and a price
        // of 120 it is handed 500, and 380 remain afterwards.
        NewPopup(labels.productName[item], price, economy.cash, sItemsStore, false, item);
        economy.cash -= price;
        if (!shop.isLegal()) DarkWebEngage();
    }
    // The goods behind close up. With three items and the cursor on 1, the third slides under it;
    // with the cursor on 2, it now points past the end and chosen() gives noItem until it moves.
    shop.stock.erase(shop.stock.begin() + shop.cursor);
    closeBuyBox(hub, kaching);
}

static void answerBuyBox(oCareer& hub, const Shop& shop) {
    if (const int move = hub.keyDownPress - hub.keyUpPress) {
        // The two rows have ends and don't wrap. The sound plays even when the cursor can't go
        // further.
        hub.buyIndex = std::clamp(hub.buyIndex + move, ShopPages::cancelRow, ShopPages::buyRow);
        playUi(scroll2);
    }
    // The noItem test guards buy, which indexes the price table and erases at the cursor. Without
    // an item, select on the buying row closes the box like a cancel.
    if (hub.keySelect && hub.buyIndex == ShopPages::buyRow && shop.chosen() != noItem)
        buy(hub, shop);
    else if (hub.keySelect || hub.keyBack)
        closeBuyBox(hub, back);
}

void updateShopPage(oCareer& hub) {
    const Shop shop = shopOn(hub, hub.state);
    // Just one of the two runs per update, so the press that opens the box isn't also taken as its
    // answer.
    hub.buyState == ShopPages::browsing ? browse(hub, shop) : answerBuyBox(hub, shop);
}

// ---- Drawing ----

constexpr double cellSize = 64;
// Four cells of 64 and a border of 2 at each side make 260. In height, 19 for the head and two
// rows of 64 come to 147, with 2 to spare.
constexpr Rect shelvesPlace = area(webPage.left, webPage.top, columns* cellSize + 4, 149);
constexpr Rect aboutPlace{shelvesPlace.right + 4, webPage.top, webPage.right, webPage.bottom};

Rect shelfPlace(int cell) {
    // Whole-number division gives the row before the size is multiplied in. Cell 6 is column 2 of
    // row 1, so it stands 2 + 128 right of and 19 + 64 below the corner of the shelves.
    return area(shelvesPlace.left + 2 + cell % columns * cellSize,
                shelvesPlace.top + 19 + cell / columns * cellSize, cellSize, cellSize);
}
Rect buyBoxPlace() {
    return {shelvesPlace.left, shelvesPlace.bottom + 2, shelvesPlace.right, webPage.bottom};
}

static void drawTabLine(bool bagShows) {
    const Rect head = headOf(shelvesPlace);
    const double centre = centreOf(head);
    // The width of the left button's picture is used to keep the words clear at both ends.
    const double glyph = drawButtonAt(head, Align::left, Verb::buttonL1);
    drawButtonAt(head, Align::right, Verb::buttonR1);
    const auto tab = [](const Rect& place, Align align, const char* key, bool open) {
        drawFitted(place, align, open ? Font::bodyBold : Font::body, open ? white : pal::fog,
                   Loc(key));
        if (!open) return;
        // The line under the open tab is as wide as its words, but no wider than the tab's place.
        const double width = std::min(LocWidth(key, Font::bodyBold), widthOf(place));
        const double left = align == Align::left ? place.left : place.right - width;
        fillPlace(area(left, place.bottom - 2, width, 2), pal::lemon);
    };
    // The left tab is aligned right and the right one left, so both lean on the slash, 10 away
    // from the centre.
    tab({head.left + glyph, head.top, centre - 10, head.bottom}, Align::right, "UI_Shop_HeaderShop",
        !bagShows);
    drawFitted(head, Align::centre, Font::body, white, "/");
    tab({centre + 10, head.top, head.right - glyph, head.bottom}, Align::left,
        "UI_Career_TabInventory", bagShows);
}

static void drawPriceTag(const Rect& cell, int item) {
    const std::string price = LocF("UI_Shop_PriceTag", LocThousands(tables.productCost[item]));
    // Rounded up, then 3 of air on each side: words 31.2 wide give a tag of 38. The tag hangs from
    // the right edge, so a longer price grows to the left.
    const double width = std::ceil(LocStringWidth(price, Font::bodyBold)) + 6;
    const Rect tag = area(cell.right - 3 - width, cell.bottom - 18, width, 15);
    fillPlace(tag, pal::ink, 0.85);
    printLine(tag, Align::centre, Font::bodyBold, canPayFor(item) ? white : pal::salmon, price);
}

static void drawEmptyShelf(const Rect& place, const Livery& livery) {
    drawFramed(inset(place, 1), livery.ground, livery.dark ? pal::moss : pal::fog);
}

static void drawShelves(const oCareer& hub, const Shop& shop) {
    const Livery& livery = shop.site.livery;
    // Walks all the cells, not the stock, so that empty shelves are drawn too.
    for (int cell = 0; cell < cells; ++cell) {
        const Rect place = shelfPlace(cell);
        const bool chosen = cell == shop.cursor;
        if (chosen)
            drawFramed(inset(place, 1), livery.dark ? pal::green : pal::lemon, pal::orange);
        else
            drawEmptyShelf(place, livery);
        // Comes after the background: a cursor past the end still shows its bright cell, without
        // goods.
        if (cell >= shop.count()) continue;
        draw::sprite(sItemsStore, shop.stock[cell], centreOf(place), middleOf(place),
                     {.tint = chosen ? hub.iconCol : white});
        drawPriceTag(place, shop.stock[cell]);
        // Drawn last, over goods and price. The sprite's rate counts pictures per 60 frames: at a
        // rate of 15, frame 120 gives picture 30.
        if (chosen)
            draw::sprite(sBoxHiIndicator, gameClock.frame * sBoxHiIndicator->rate / 60, place.left,
                         place.top, {.tint = livery.dark ? white : pal::amber});
    }
}

static void drawBagOnShelves(const Livery& livery) {
    if (!livery.dark) return inventoryDraw(noSlot, {shelfPlace(0).left, shelfPlace(0).top});
    for (int slot = 0; slot < economy.inventoryCapacity; ++slot) {
        const Rect place = shelfPlace(slot);
        drawEmptyShelf(place, livery);  // the windows of other shops would glare here
        // A negative item marks an empty slot, whose shelf stays bare.
        if (const int item = inventoryGetItem(slot); item >= 0)
            draw::sprite(sItemsStore, item, centreOf(place), middleOf(place));
    }
}

static void drawBuyBox(const oCareer& hub, const Shop& shop) {
    const Livery& livery = shop.site.livery;
    const Rect inside = drawSection(buyBoxPlace(), Loc("UI_Computer_StoreMenu"), livery);
    drawFitted(margins(headOf(buyBoxPlace()), 110, 0), Align::right, Font::body, white,
               LocF("UI_Shop_BagCount", economy.inventory.size(), economy.inventoryCapacity));
    // With no question open, the box holds one sentence, and the rows below are not drawn.
    if (hub.buyState == ShopPages::browsing)
        return drawParagraph({inside.left + 14, inside.top + 2, inside.right - 6, inside.bottom},
                             Loc(shop.stock.empty() ? "UI_Shop_SoldOut" : "UI_Shop_Restock"),
                             livery.faint);

    // The row's number serves as its place and as its index into hub.buy. Rows are 18 high but 17
    // apart, so neighbours share a line.
    for (const int row : {ShopPages::cancelRow, ShopPages::buyRow}) {
        const Rect place = area(inside.left, inside.top + 17 * row, widthOf(inside), 18);
        const bool chosen = row == hub.buyIndex,
                   full = row == ShopPages::buyRow && inventoryIsFull();
        // Later lines win: a full bag recolours the buying row whether or not it is chosen.
        int colour = livery.dark ? pal::fog : livery.words;
        if (chosen) colour = livery.dark ? white : ink::heading;
        if (full) colour = livery.dark ? pal::mint : chosen ? pal::coral : pal::red;
        if (chosen) fillPlace(place, livery.dark ? pal::pine : pal::dusk);
        printLine(margins(place, 40, 6), Align::left, Font::caps, colour,
                  (full ? Loc("UI_Shop_Max") : hub.buy[row]) + (chosen ? " < " : ""));
    }
}

// When an item is used, and what it may cost besides money. Food and drink have their table.
static const char* smallPrintKey(int item) {
    // Asked first, so a corner item inside one of the ranges below still gets this text. The
    // ranges rest on the order of the item numbers: a new item put between their ends takes on
    // their small print.
    if (ProductIsCornerItem(item)) return "UI_Confirm_CornerItemOnly";
    if (item >= itemPlasterOfParis && item <= itemHazeOil) return "UI_Shop_GearSmallPrint";
    if (item >= itemStanozolol && item <= itemEPO) return "UI_Shop_DrugSmallPrint";
    return nullptr;
}

static void drawAbout(const Shop& shop) {
    const Livery& livery = shop.site.livery;
    const int item = shop.chosen();
    const Rect inside =
        drawSection(aboutPlace, item == noItem ? "" : labels.productName[item], livery);
    if (item == noItem) return;
    const Rect words = margins(inside, 8, 8);
    const double priceTop = inside.bottom - 30;
    // The description ends where the stats begin. An item with small print gives up a fixed 68
    // above the price instead.
    Rect description{words.left, words.top + 6, words.right, priceTop - productStatsHeight(item)};
    if (const char* key = smallPrintKey(item)) {
        description.bottom = priceTop - 68;
        fillPlace(area(words.left, description.bottom, widthOf(words), 1), livery.rule);
        drawParagraph({words.left, description.bottom + 4, words.right - 12, priceTop}, Loc(key),
                      livery.faint);
    }
    drawParagraph(description, labels.productDescription[item], livery.words);
    DrawProductStats(words.left, priceTop - 4, widthOf(words), item, livery.dark);
    // On paper the price turns red when cash falls short; on a dark site it stays white.
    const int priceColour = livery.dark ? white : canPayFor(item) ? gainOnPaper : lossOnPaper;
    printLine({words.left, priceTop, words.right - 24, priceTop + 24}, Align::right, Font::caps,
              priceColour, LocF("UI_Shop_Cost", LocThousands(tables.productCost[item])));
}

static void drawBagContents(const Livery& livery) {
    const Rect words =
        margins(drawSection(aboutPlace, Loc("UI_Career_InventoryHeader"), livery), 8, 20);
    // Lines go by slot number, so an empty slot leaves a gap and later names keep their places.
    const auto line = [&](int row) {
        return area(words.left, words.top + 6 + 20 * row, widthOf(words), 20);
    };
    if (economy.inventory.empty())
        printLine(line(0), Align::left, Font::body, livery.faint, Loc("UI_Shop_ItemNone"));
    for (int slot = 0; slot < int(economy.inventory.size()); ++slot) {
        if (const int item = inventoryGetItem(slot); item >= 0)
            printLine(line(slot), Align::left, Font::body, livery.words, labels.productName[item]);
    }
}

static void drawDescriptions(oCareer& hub, HubState page) {
    drawTabLine(hub.showMyInventory);
    const Shop shop = shopOn(hub, page);
    hub.showMyInventory ? drawBagContents(shop.site.livery) : drawAbout(shop);
}
void Draw_Shop_Descriptions(oCareer& hub) { drawDescriptions(hub, HubState::itemShop); }
void Draw_Black_Descriptions(oCareer& hub) { drawDescriptions(hub, HubState::gearShop); }
void Draw_PED_Descriptions(oCareer& hub) { drawDescriptions(hub, HubState::drugShop); }

void drawShopPage(oCareer& hub) {
    // The order matters: the shelves' section is drawn with an empty title because the tab line
    // goes over its head, and the header comes last because on a dark site it tints everything
    // already on the canvas.
    const Shop shop = shopOn(hub, hub.state);
    drawBrowser(shop.site);
    drawSection(shelvesPlace, "", shop.site.livery);
    drawDescriptions(hub, hub.state);
    hub.showMyInventory ? drawBagOnShelves(shop.site.livery) : drawShelves(hub, shop);
    drawBuyBox(hub, shop);
    drawHeaderAndTaskbar(hub, shop.isLegal() ? sBannerProduct : sBannerDarkWeb, shop.site.livery);
}

void ShopPages::fields(Fields& f) {
    f("buyState", buyState).index(2);
    f("buyIndex", buyIndex).index(2);
    f("showMyInventory", showMyInventory);
    // The cursors get no limit here, since the stock's length changes; chosen() checks them on
    // use.
    f("productIndex", productIndex);
    f("blackProductIndex", blackProductIndex);
    f("pedIndex", pedIndex);
    f("iconCol", iconCol);
}
