/*
 * Sells the boxing licences, switches the player between those he owns, and lifts a ban for money.
 * licenceOffer decides what a row allows: ask turns its answer into a tip or a question, accept
 * consults it again after a yes and acts on it, and the drawing takes its wording from it. Both a
 * purchase and a switch end in changeTo, which sets the new status and calls off the booked bout.
 * updateLicences gives an open question all the input, and otherwise takes cursor moves, the held
 * button that buys off a ban, and then select and back. The page keeps just the cursor; the rest
 * is read from and written to the shared career state.
 */
#include "career/computer/licences.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "career/computer/browser.h"
#include "career/hub/header.h"
#include "career/hub/hub.h"
#include "career/mail_gate.h"
#include "career/results_gate.h"
#include "career/screens/popups.h"
#include "career/towel_boy_gate.h"
#include "career/world/ladder/matchmaking.h"
#include "career/world/standing.h"
#include "career/world_gate.h"
#include "data/career/booking.h"
#include "data/career/calendar.h"
#include "data/career/economy.h"
#include "data/career/progress.h"
#include "data/fighter_looks.h"
#include "data/pictures/career.h"
#include "data/pictures/computer.h"
#include "data/sounds/interface.h"
#include "data/sounds/music.h"
#include "engine/clock.h"
#include "engine/fields.h"
#include "engine/num.h"
#include "input/verbs.h"
#include "shell/sfx.h"
#include "text/draw_text.h"
#include "text/letters.h"

constexpr int licenceCount = 3, proLevel = 7;
constexpr double licencePrice = 5000, buyBackPrice = 20000;

// By Licence
constexpr ProfessionalStatus statusUnder[] = {
    ProfessionalStatus::amateur, ProfessionalStatus::professional, ProfessionalStatus::bareKnuckle};

// A licence's number is its position in statusUnder, so the two orders must agree. This tells what
// he boxes as, not what he owns: under a ban he can box bare-knuckle without that licence.
static bool boxesUnder(int licence) { return record.professionalStatus == statusUnder[licence]; }

// ---- Buying and changing ----

LicenceOffer licenceOffer(int licence) {
    using enum LicenceOffer;
    const bool owned = record.licenseOwned[licence];
    // There is nothing to ask for on the amateur row, and a ban closes the professional row to
    // select; holdToBuyBack is the way through that one.
    if (licence == amateurLicence || (licence == proLicence && record.banned)) return none;
    // A ban makes a man a bare-knuckle fighter, with that licence or without.
    if (boxesUnder(licence) && (owned || !record.banned)) return none;
    // A licence that is owned but not in use can be taken up again for nothing, with no test of
    // level or cash.
    if (owned) return change;
    // Level is tested before money, so a player at level 6 is told about his level however much
    // cash he has. The bare-knuckle licence has no level to reach.
    if (licence == proLicence && progress.level < proLevel) return levelTooLow;
    // Cash of exactly 5000 is enough to buy.
    return num::ge(economy.cash, licencePrice) ? purchase : tooDear;
}

// Expects the professional or the bare-knuckle licence, since whatever is not professional gets a
// bare-knuckle bout next. The amateur licence does not get here, because licenceOffer answers none
// for it.
static void changeTo(int licence) {
    record.professionalStatus = statusUnder[licence];
    booking.nextGame = licence == proLicence ? BoutKind::professional : BoutKind::bareKnuckle;
    // A bout booked before the change does not carry over: it is called off and its purse is
    // cleared.
    callOffBout();
    booking.purseThisFight = 0;
}

// Takes the money without checking that it is there, so the caller must have compared the price
// with the cash first. accept relies on licenceOffer for that, and holdToBuyBack makes its own
// test.
static void buy(int licence, double price) {
    const bool pro = licence == proLicence;
    // The popup is handed the price and the cash as it stood before paying, so this has to come
    // before the subtraction.
    NewPopup(Loc(pro ? "UI_Popup_LicensePro" : "UI_Popup_LicenseBareknuckle"), price, economy.cash,
             pro ? sLicensePurchasePro : sLicensePurchaseBK, true);
    economy.cash -= price;
    record.licenseOwned[licence] = true;
    changeTo(licence);
    playUi(kaching);
    playUi(pro ? Boxing_License_Fanfare : Bare_knuckle_Fanfare);
}

static void congratulate(int promotersMail, int mobsMail) {
    emailAdd(senderName(Sender::promoter), promotersMail);
    if (MobActive()) emailAdd(senderName(Sender::paulie), mobsMail);
}

static void accept(int licence) {
    // The offer is worked out afresh from the present state and not remembered from when the
    // question was opened.
    const LicenceOffer offer = licenceOffer(licence);
    if (offer == LicenceOffer::change) changeTo(licence);
    // A change stops here, so it costs nothing and brings no letters and no new opponent.
    if (offer != LicenceOffer::purchase) return;
    // Has to be read before buy, which overwrites the professional status.
    const bool wasAmateur = isAmateur();
    buy(licence, licencePrice);
    if (licence == bareKnuckleLicence) {
        congratulate(Mail::bareKnuckleRedirect, Mail::blackMarketWarning);
        InitRandomBareknuckleOpponent();
    } else if (wasAmateur) {
        // The welcome goes to a man who turns professional straight from the amateurs. One who
        // went bare-knuckle first and buys this licence later gets no letters.
        congratulate(Mail::welcomePro, Mail::mobWelcome);
    }
}

static void ask(oCareer& hub) {
    // licenceOffer would answer none here anyway; returning early also keeps the click below from
    // sounding. Other rows with nothing to offer do click.
    if (hub.licenseIndex == proLicence && record.banned) return;
    switch (licenceOffer(hub.licenseIndex)) {
        case LicenceOffer::none: break;
        case LicenceOffer::levelTooLow:
            TowelBoyTip(LocF("D_CareerTip_LevelTooLow", proLevel));
            break;
        case LicenceOffer::tooDear:
            TowelBoyTip(LocF("D_CareerTip_NotEnoughMoneyFor", LocThousands(licencePrice)));
            break;
        // Both a purchase and a free change are put to the player as a question before anything
        // happens.
        default: ConfirmMenuEnable(hub, true);
    }
    playUi(key1);
}

// True: the ban has just been lifted.
static bool holdToBuyBack(oCareer& hub) {
    if (!hub.holds(hub.keySquareHeld, 3)) return false;
    if (num::lt(economy.cash, buyBackPrice)) {
        // Reading the flag also clears it, so a player who keeps holding without the money hears
        // the blocked sound once and not on every update.
        if (std::exchange(hub.playBlockedSound, false)) playUi(skillBlocked);
        return false;
    }
    // Going through buy also grants the professional licence if he had none, makes him a
    // professional and calls off his booked bout. accept is not involved, so no letters are sent.
    buy(proLicence, buyBackPrice);
    record.banned = false;
    return true;
}

void updateLicences(oCareer& hub) {
    if (hub.confirmDisplay) {
        const oCareer::Answer answer = hub.answer();
        if (answer == oCareer::Answer::none) return;
        ConfirmMenuEnable(hub, false);
        if (answer == oCareer::Answer::no) return;
        playUi(key1);
        // The cursor cannot move while the question is open, so licenseIndex is still the row that
        // was asked about.
        return accept(hub.licenseIndex);
    }
    if (const int move = hub.keyDownPress - hub.keyUpPress) {
        // Unlike the jobs board, this list wraps: down on the last row comes back to the first.
        hub.licenseIndex = num::wrap(hub.licenseIndex + move, licenceCount - 1);
        playKeyClick();
    }
    // Once the ban is lifted the update ends, so a select or back pressed at the same moment is
    // not acted on as well.
    if (record.banned && holdToBuyBack(hub)) return;
    if (hub.keySelect) {
        ask(hub);
    } else if (hub.keyBack) {
        playUi(key1);
        // The cursor goes back to the first row, where the page will open next time.
        hub.licenseIndex = 0;
        hub.show(HubState::shopHub);
    }
}

// ---- Drawing ----

constexpr WebSite commission{
    "UI_License_Header", "commission.example/licensing/", statecomIdent, {.accent = pal::navy}};
constexpr Rect listPlace{webPage.left, webPage.top, 389, 278};
constexpr Rect holderPlace{webPage.left, 281, 389, webPage.bottom};
constexpr Rect cardPlace{393, webPage.top, webPage.right, webPage.bottom};
constexpr int notOwned = rgb(120, 120, 128);

// The first case that fits wins, so the order matters: a ban puts the buy-back line on the
// professional row even when that licence is owned.
static void drawTerms(const oCareer& hub, int licence, const Rect& line) {
    const auto& owned = record.licenseOwned;
    const int faint = commission.livery.faint;
    if (licence == proLicence && record.banned) {
        // The sine is positive for half of its period of about 50 frames, so the prompt turns
        // between the two reds roughly every 25 frames.
        const bool lit = std::sin(gameClock.frame / 8.0) > 0;
        printLine(line, Align::left, Font::bodyBold, lit ? pal::scarlet : pal::maroon,
                  Loc("UI_Shop_UnbanPrompt"));
        const double taken = LocWidth("UI_Shop_UnbanPrompt", Font::bodyBold) + 4;
        printLine(margins(line, taken, 0), Align::right, Font::body, lossOnPaper,
                  LocF("UI_Shop_UnbanCost", LocThousands(buyBackPrice)));
    } else if (licence == amateurLicence &&
               (record.banned || owned[proLicence] || owned[bareKnuckleLicence])) {
        // The amateur days count as completed once either of the other licences is owned or a ban
        // has been given; before that the row falls through to the cases below.
        printLine(line, Align::left, Font::bodyBold, faint, Loc("UI_Shop_BadgeCompleted"));
    } else if (owned[licence]) {
        printLine(line, Align::left, Font::bodyBold, gainOnPaper, Loc("UI_Shop_BadgeOwned"));
    } else {
        // The price is coloured by cash alone and the level by the offer. At level 6 with 6000 in
        // cash, the price shows in the gain ink and the level in the loss ink.
        const bool tooLow = licenceOffer(licence) == LicenceOffer::levelTooLow;
        printLine(line, Align::left, Font::bodyBold,
                  num::ge(economy.cash, licencePrice) ? gainOnPaper : lossOnPaper,
                  hub.licenseCost[licence]);
        printLine(margins(line, 52, 0), Align::right, Font::body, tooLow ? lossOnPaper : faint,
                  hub.licenseLevel[licence]);
    }
}

static void drawList(const oCareer& hub) {
    const Rect inside = drawSection(listPlace, Loc("UI_License_ShopMenu"), commission.livery);
    for (int licence = 0; licence < licenceCount; ++licence) {
        const Rect row = area(inside.left + 1, inside.top + 40 * licence, widthOf(inside) - 2, 40);
        const bool chosen = licence == hub.licenseIndex;
        if (chosen) {
            fillPlace(row, pal::ice);
            const KeepPen kept;
            pen.colour = pal::gold;
            draw::outline(rectangle(row.left, row.top, widthOf(row), heightOf(row)), 2);
        }
        // The box is ticked for the licence that is both in use and owned, so a banned man
        // fighting bare-knuckle without the licence sees an empty box.
        draw::sprite(sCheckBox, boxesUnder(licence) && record.licenseOwned[licence], row.left + 6,
                     middleOf(row) - 7);
        draw::sprite(sLicenseIcons, licence, row.left + 39, middleOf(row),
                     {.tint = record.licenseOwned[licence] ? white : notOwned});
        const Rect words = margins(row, 58, 7);
        printLine({words.left, row.top + 3, words.right, row.top + 21}, Align::left, Font::bodyBold,
                  commission.livery.words, hub.licenseText[licence]);
        drawTerms(hub, licence, {words.left, row.top + 20, words.right, row.top + 36});
    }
}

static void drawHolder(int licence) {
    const Fighter& player = *people.fighterPlayer;
    drawFramed(holderPlace, commission.livery.paper, commission.livery.rule);
    const Rect words = margins(holderPlace, 14, 8);
    printLine({words.left, words.top + 4, words.right, words.top + 22}, Align::left, Font::bodyBold,
              commission.livery.words, nameInCapitals(player.nameID));

    const KeepPen kept;
    pen.colour = commission.livery.words;
    const double split = words.left + 78, top = words.top + 25;
    DrawLabelValueRow(words.left, split, top, "UI_License_Age", player.age);
    DrawLabelValueRow(words.left, split, top + 16, "UI_License_Height",
                      CharEditHeightText(player.height));
    // The amateur and professional rows share one ranking; bare-knuckle has its own.
    const int place = licence == bareKnuckleLicence ? player.rankingBK : player.ranking;
    if (place == 0)  // above the first contender, where no number stands
        DrawLabelValueRow(split + 18, words.right, top, "UI_Career_RankChampion", "");
    else
        DrawLabelValueRow(split + 18, words.right, top, "UI_License_WorldRank", place);
    // This is a difference of calendar years, so it reads 0 all through the first year.
    DrawLabelValueRow(split + 18, words.right, top + 16, "UI_License_CareerYears",
                      calendar.displayYear - calendar.startYear);
}

static void drawCard(int licence) {
    // In the order of the licence numbers, as statusUnder is.
    constexpr const char* names[] = {"UI_License_NameAmateur", "UI_License_NamePro",
                                     "UI_License_NameBareknuckle"};
    const Rect inside = drawSection(cardPlace, LocF("UI_License_StatusHeader", Loc(names[licence])),
                                    commission.livery);
    const double x = inside.left + 4, y = inside.top + 5;
    const bool owned = record.licenseOwned[licence];
    draw::sprite(Licenses_Blank, licence, x, y, {.tint = owned ? white : notOwned});
    if (owned) {
        const std::string address[] = {people.fighterPlayer->nameID, Loc("UI_License_Town"),
                                       Loc("UI_License_Galaxy"), "51188"};
        for (int line = 0; line < 4; ++line)
            printLine(area(x + 92, y + 52 + 14 * line, 138, 14), Align::left, Font::small, black,
                      address[line]);
    }
    // Drawn after the card so that the stamp lies over it. The bare-knuckle card is left out, as
    // that is the status a ban leaves open.
    if (record.banned && licence != bareKnuckleLicence) draw::sprite(sBanned, 0, x, y);

    const Rect foot{x + 6, y + 157, x + 212, y + 175};
    printLine(margins(foot, 0, 100), Align::left, Font::body, commission.livery.words,
              Loc("UI_License_Record"));
    // The record shown belongs to the licence under the cursor, not to the status he boxes under
    // now.
    drawRecordBoxes(foot.right, foot.top, playersRecord(statusUnder[licence]));
}

// To lift a ban costs the booked bout too, and can be done on any row.
static bool cancelsBout(int licence) {
    // For a professional with an opponent booked, this is true on the bare-knuckle row and false
    // on the amateur row and his own.
    const bool changes = licence != amateurLicence && !boxesUnder(licence);
    return booking.hasOpponent && (changes || record.banned);
}

// Under the window; a second one stands on the first.
static void drawNotices(const oCareer& hub) {
    Rect place{290, 399, 510, 420};
    if (record.banned) {
        drawFramed(place, pal::ink, pal::scarlet);
        Rect held = inset(place, 1);
        // The red fill grows with the hold: the framed inside is 218 wide, so half of fullHold
        // fills 109 of it.
        held.right = held.left + widthOf(held) * hub.skillHeld / oCareer::fullHold;
        fillPlace(held, pal::red);
        const double glyph = drawButtonAt(place, Align::left, Verb::action);
        drawFitted(margins(place, glyph, 4), Align::centre, Font::body, white,
                   LocF("UI_License_UnbanPrompt", LocThousands(buyBackPrice)));
        // The boxes are 21 high and the step up is 22, which leaves a gap of one between the two
        // notices.
        place = area(place.left, place.top - 22, widthOf(place), heightOf(place));
    }
    if (cancelsBout(hub.licenseIndex)) {
        drawFramed(place, pal::ink, ink::heading);
        drawFitted(margins(place, 4, 4), Align::centre, Font::body, ink::heading,
                   Loc("UI_License_TerminatesFight"));
    }
}

static const char* questionKey(int licence) {
    const bool pro = licence == proLicence;
    switch (licenceOffer(licence)) {
        case LicenceOffer::purchase:
            return pro ? "UI_Confirm_PurchaseProLicense" : "UI_Confirm_PurchaseBKLicense";
        case LicenceOffer::change:
            return pro ? "UI_Confirm_SwitchProLicense" : "UI_Confirm_SwitchBKLicense";
        // drawLicences asks for a title on every draw, so rows that offer nothing to buy or change
        // need a key here too.
        default: return "UI_Confirm_PurchaseLicense";
    }
}

void drawLicences(oCareer& hub) {
    drawBrowser(commission);
    drawList(hub);
    drawHolder(hub.licenseIndex);
    drawCard(hub.licenseIndex);
    drawNotices(hub);
    drawHeaderAndTaskbar(hub, sBannerLicences);
    const std::string notice =
        cancelsBout(hub.licenseIndex) ? Loc("UI_License_TerminatesFight") : "";
    ConfirmMenuDraw(hub, {.title = Loc(questionKey(hub.licenseIndex)), .description = notice});
}

void LicencePage::fields(Fields& f) { f("licenseIndex", licenseIndex).index(licenceCount); }
