/*
 * Runs the infirmary, where the player moves over the parts of his body and holds Select to have
 * the chosen one treated for money. The update turns keys into a chosen part and a hold; a
 * completed hold takes the price and restores the part, while a looping hum follows the hold.
 * Drawing reads the same index and hold, along with the fighter's vitals, the cash and the heart's
 * values. The row geometry is shared, so that bars, prices, the gauge and the burst of cash line
 * up.
 */
#include "career/home/health.h"

#include <algorithm>
#include <cmath>

#include "career/hub/header.h"
#include "career/hub/hub.h"
#include "career/hub/tour.h"
#include "career/screens/cash_particle.h"
#include "career/towel_boy_gate.h"
#include "data/career/body.h"
#include "data/career/economy.h"
#include "data/career/people.h"
#include "data/pictures/career.h"
#include "data/pictures/interface.h"
#include "data/sounds/interface.h"
#include "engine/fields.h"
#include "engine/num.h"
#include "shell/flash.h"
#include "shell/settings.h"
#include "shell/sfx.h"
#include "text/draw_text.h"
#include "text/hint_bars.h"
#include "text/kit.h"
#include "text/letters.h"
#include "text/terms.h"

// Taken from the type, so that the loops, the wrap of the cursor and the bound of the stored index
// keep to one count.
constexpr int partCount = std::tuple_size_v<Vitals>;

constexpr Rect descriptionPlace = {30, 94, 470, 166}, heartPlace = {476, 94, 770, 166};
constexpr Rect figurePlace = {160, 170, 252, 340}, listPlace = {256, 170, 620, 340};

Rect vitalRowPlace(int part) {
    return area(listPlace.left + 12, listPlace.top + titleHeight + 4 + 20 * part, 342, 20);
}
Rect vitalDescriptionPlace() { return descriptionPlace; }
Rect heartPanelPlace() { return heartPlace; }
static Rect heartRowPlace(int row) {
    return area(heartPlace.left + 50, heartPlace.top + titleHeight + 2 + 15 * row, 240, 15);
}
Rect scarTissuePlace() { return heartRowPlace(2); }
// Rows start at 268, which puts the gauge at 510. The burst of cash and the column of prices are
// placed from it too.
static double gaugeX(int part) { return vitalRowPlace(part).left + 242; }

static Fighter& player() { return *people.fighterPlayer; }
// Measured against the part's own maximum, which may be under 100, so a part that can recover no
// further counts as healthy.
static bool isHurt(int part) {
    return num::lt(fighterVitals(player(), part), fighterVitalsMax(player(), part));
}

// ---- Treatment ----

static void treat(oCareer& hub) {
    const int part = hub.vitalsIndex;
    const double price = fighterVitalsTreatCost(player(), part);
    const bool canPay = num::ge(economy.cash, price);
    if (canPay && isHurt(part)) {
        create_cash(gaugeX(part), middleOf(vitalRowPlace(part)), 6);
        economy.cash -= price;
        fighterVitalsSet(player(), part, fighterVitalsMax(player(), part));
        playUi(skillup);
        flash.bloom = 0.5;
    } else if (hub.playBlockedSound) {
        // The flag is used up here, so a hold that goes on does not repeat the sound until
        // something sets it again. A healthy part that he could pay for gets the sound without the
        // tip.
        hub.playBlockedSound = false;
        if (!canPay) TowelBoyTip(Loc("D_CareerTip_NotEnoughMoney"));
        playUi(skillBlocked);
    }
}

static void humWhileHeld(oCareer& hub) {
    if (hub.skillHeld <= 1 || hub.skillHeld >= oCareer::fullHold) return sound::stop(XP);
    if (!sound::isPlaying(hub.treatmentHum)) {
        hub.treatmentHum = sound::play(XP, {.loop = true, .gain = 0});
        sound::setGain(hub.treatmentHum, 0.6 * settings.UIGain, 1000);
    }
    // A full hold has already returned above, so the ratio stays below 1 and the pitch below 2.
    sound::setPitch(hub.treatmentHum, 1 + hub.skillHeld / oCareer::fullHold);
}

void updateHealth(oCareer& hub) {
    if (const int move = nav_repeat(hub.keyDownBoth, hub.keyUpBoth, hub.navUD)) {
        hub.vitalsIndex = num::wrap(hub.vitalsIndex + move, partCount - 1);
        playUi(scroll2);
    }
    // While the tour holds the screen the cursor still moves, but Select and Back are not looked
    // at, so he can neither pay nor leave.
    if (tourHoldsHealth()) return;

    // Start may bring up a prompt, under which the hum would go on.
    if (hub.holds(hub.keySelectHeld && !hub.keyStart, 3)) treat(hub);
    humWhileHeld(hub);
    if (!hub.keyBack) return;
    // The hum loops and is otherwise stopped by the next update, which does not come once the menu
    // has taken over.
    sound::stop(XP);
    hub.backToMenu();
}

// ---- Drawing ----

static void drawPart(const oCareer& hub) {
    const Rect& place = descriptionPlace;
    drawPanel(place, hub.vitalPart[hub.vitalsIndex]);
    drawParagraph({place.left + 10, place.top + 29, place.right - 10, place.bottom - 2},
                  hub.vitalDesc[hub.vitalsIndex]);

    drawPanel(figurePlace);
    const double x = centreOf(figurePlace) - sVitalsBase->width / 2;
    const double y = middleOf(figurePlace) - sVitalsBase->height / 2;
    draw::sprite(sVitalsBase, 0, x, y);
    // Laid over the base at the same corner, so the frames must share its size and follow the
    // order of the parts.
    draw::sprite(sVitalsElements, hub.vitalsIndex, x, y);
}

// What lies beyond the part's maximum is lost for good.
static void drawVitalBar(const Rect& place, double value, double maximum) {
    // With a place 120 wide and a maximum of 80 the track is 118 * 80 / 100, rounded to 94, and
    // the steel beyond it shows the loss. A value of 60 then fills 60 / 80 of that track.
    const double track = std::round((widthOf(place) - 2) * maximum / 100);
    // Judged by the value itself and not by its share of the maximum: a part healed to a maximum
    // of 70 is full, yet gold.
    const int colour = value > 75 ? pal::lime : value > 50 ? pal::gold : pal::scarlet;
    drawBar(place, 0, colour);
    fillPlace(inset(place, 1), pal::steel);
    drawBar(area(place.left, place.top, track + 2, heightOf(place)), value / maximum, colour);
}

static Rect treatmentPlace(int part) {
    const Rect row = vitalRowPlace(part);
    return {gaugeX(part) + 12, row.top, row.right - 2, row.bottom};
}
static std::string priceText(int part) {
    return LocF("UI_Vitals_RepairCost", LocThousands(fighterVitalsTreatCost(player(), part)));
}

static void drawTreatment(const oCareer& hub, const Rect& row) {
    const int part = hub.vitalsIndex;
    const double x = gaugeX(part), price = fighterVitalsTreatCost(player(), part);
    drawHoldGauge(x, middleOf(row), 6, hub.skillHeld);
    if (hub.skillHeld <= 0) {
        const KeepPen kept;
        pen.colour = white;
        pen.alpha = 0.25;
        draw::fill(circle(x, middleOf(row), 6));
    }
    const Rect words = treatmentPlace(part);
    if (isHurt(part))
        drawFitted(words, Align::left, Font::bodyBold,
                   num::ge(economy.cash, price) ? pal::lemon : ink::label, priceText(part));
    else
        drawFitted(words, Align::left, Font::bodyBold, ink::plain, Loc("UI_Vitals_Healthy"));
}

// Over the column of prices, or further left, so that a large sum ends before the title's slashes.
static void drawPriceOfAll() {
    double price = 0;
    for (int part = 0; part < partCount; ++part)
        if (isHurt(part)) price += fighterVitalsTreatCost(player(), part);
    if (num::le(price, 0)) return;
    const std::string words = LocF("UI_Vitals_RepairAll", LocThousands(price));
    // The words must end at 582. A sum 50 wide could start at 532 and so keeps to the column at
    // 522; one 70 wide has to start at 512.
    const double rightmost = listPlace.right - 38 - LocStringWidth(words, Font::bodyBold);
    drawWords(std::min(treatmentPlace(0).left, rightmost), listPlace.top + titleHeight / 2,
              Align::left, Font::bodyBold, ink::plain, words);
}

static void drawParts(const oCareer& hub) {
    drawPanel(listPlace, Loc("UI_Vitals_Header"));
    drawPriceOfAll();
    for (int part = 0; part < partCount; ++part) {
        const Rect row = vitalRowPlace(part);
        const double value = fighterVitals(player(), part);
        drawListRow(row, LocVitalPartShort(part), part == hub.vitalsIndex);
        drawVitalBar(area(row.left + 80, row.top + 5, 120, 10), value,
                     fighterVitalsMax(player(), part));
        drawWords(row.left + 230, middleOf(row), Align::right, Font::bodyBold, ink::plain,
                  LocThousands(value));
        if (part == hub.vitalsIndex)
            drawTreatment(hub, row);
        else if (isHurt(part))
            drawFitted(treatmentPlace(part), Align::left, Font::body, ink::label, priceText(part));
    }
}

static void drawHeart() {
    const Rect& place = heartPlace;
    // The stored number runs the other way from the one shown: 80 is displayed as 70.
    drawPanel(place, LocF("UI_Career_Heartrate", 150 - std::floor(body.heartrate)));
    const double size = 0.5 + body.pulse;
    draw::sprite(sHeart, 0, place.left + 28, middleOf(place) + titleHeight / 2,
                 {size, size, 0, pal::scarlet});

    int rows = 0;
    // Each call takes the next row, so the order of the calls matters: scarTissuePlace() points at
    // row 2, the third.
    const auto row = [&](const char* key, double share, int colour) {
        const double top = heartRowPlace(rows++).top;
        drawFitted({place.left + 56, top, place.right - 116, top + 15}, Align::left, Font::body,
                   ink::plain, Loc(key));
        drawBar(area(place.right - 112, top + 4, 102, 8), share, colour);
    };
    row("UI_Vitals_HeartDamage", body.heartDamage / 100, pal::scarlet);
    // The bar fills as the timer runs down: 20 left of 80 gives 0.75. The lower limit of 1 keeps
    // the division from zero.
    row("UI_Vitals_RestingPulse", 1 - body.heartrateTimer / std::max(body.heartrate, 1.0),
        pal::lime);
    row("UI_Vitals_ScarTissue", player().scarTissue / 10.0, pal::pink);
}

void drawHealth(oCareer& hub) {
    drawPart(hub);
    drawParts(hub);
    drawHeart();
    drawHeader(hub, {.banner = sBannerVitals});
    Draw_Menu_Health();
}

void HealthScreen::fields(Fields& f) { f("vitalsIndex", vitalsIndex).index(partCount); }
