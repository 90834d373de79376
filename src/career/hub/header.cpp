#include "career/hub/header.h"

#include <algorithm>
#include <cmath>
#include <cstdio>

#include "career/hub/hub.h"
#include "career/world/calendar.h"
#include "career/world/standing.h"
#include "data/career/body.h"
#include "data/career/booking.h"
#include "data/career/calendar.h"
#include "data/career/economy.h"
#include "data/career/people.h"
#include "data/career/progress.h"
#include "data/career/story.h"
#include "data/pictures/career.h"
#include "data/pictures/displays.h"
#include "data/pictures/interface.h"
#include "engine/clock.h"
#include "engine/num.h"
#include "engine/screen.h"
#include "input/verbs.h"
#include "text/draw_text.h"
#include "text/kit.h"
#include "text/labels.h"
#include "text/letters.h"

constexpr Rect dayPanel = area(0, 0, 124, 60), bannerPlace = area(124, 0, 256, 60),
               pursePanel = area(378, 0, 168, 60), cashPanel = area(546, 0, 254, 60),
               levelBox = area(378, 59, 106, 31), formBox = area(484, 59, 124, 31),
               energyBox = area(607, 59, 193, 31);

// For a moment the day is 7, before the new week begins.
static int today() { return calendar.activeDay % 7; }

static std::string weekText() { return LocF("UI_Career_WeekNumber", calendar.activeWeek); }

// A line with a value of another colour in it. `y` is its middle.
static void drawValue(double x, double y, Align align, const char* key, const LocValue& value,
                      int colour) {
    const KeepPen kept;
    LocSetFont(Font::body);
    TextShadowLocValue(x, y - 7, align, key, value, colour, ink::plain, pal::ink);
}

// ---- The day ----

static void drawDayAndWeek(int weekColour) {
    drawFitted(area(4, 10, 116, 20), Align::centre, Font::caps, ink::plain,
               labels.daysOfWeek[today()]);
    drawFitted(area(4, 30, 116, 20), Align::centre, Font::body, weekColour, weekText());
}

void Draw_Years_Weeks() {
    drawPanel(dayPanel);
    drawDayAndWeek(ink::heading);
}

void Draw_Years_Weeks_Upgrade() {
    fillPlace(dayPanel, pal::red);
    draw::sprite(sLogoLeft, 0, 0, 0, {.alpha = 0.35});
    draw::sprite(sLogoRight, 0, dayPanel.right - 60, 0, {.alpha = 0.35});
    drawDayAndWeek(ink::plain);
}

void Draw_Calendar() {
    constexpr double iconX = 27, iconY = 68, iconSpace = 54;
    drawPanel(area(0, 0, 378, 90), weekText());
    for (int day = 0; day < 7; ++day) {
        const Rect cell = area(day * iconSpace + 2, 24, iconSpace - 4, 63);
        const bool isToday = day == today(), isPast = day < today();
        fillPlace(cell, isToday ? pal::navy : isPast ? pal::ink : pal::dusk);
        const int icon = day == fightDay ? 2 : day == weighInDay ? 1 : 0;
        draw::sprite(sCareerCalendarIcons, icon, iconX + day * iconSpace, iconY,
                     {.alpha = isPast ? 0.35 : 1});
        drawFitted(area(cell.left + 2, 34, widthOf(cell) - 4, 16), Align::centre, Font::body,
                   isToday ? ink::heading : ink::plain, labels.daysOfWeekShort[day]);
        if (isToday) drawBox(sBoxHiYell, inset(cell, -1));
    }
}

// ---- The next fight ----

void Draw_Purse() {
    drawPanel(pursePanel);
    // A newcomer's first opponent isn't settled until the trainer announces him.
    const Tutorial& tour = story.tutorial;
    const bool booked = hasBoutAhead() && (tour.progress > 0 || tour.showSchedule);
    // The name takes the lowest line: above it the pad has a button.
    drawFitted(area(454, 3, 86, 16), Align::right, Font::body, ink::label,
               Loc("UI_Career_NextFight"));
    drawValue(540, 28, Align::right, "UI_Career_Purse",
              LocThousands(booked ? booking.purseThisFight : 0), ink::good);
    drawFitted(
        area(384, 39, 156, 16), Align::right, Font::bodyBold, booked ? ink::heading : ink::bad,
        booked ? nameInCapitals(people.fighterOpponent->nameID) : Loc("UI_Career_NoOpponent"));
}

// ---- Money, weight, form and energy ----

std::string cashText(double cash) {
    const double whole = std::floor(cash + num::tolerance);
    if (whole >= 1000 && whole < 1e6) return LocThousands(whole);
    return whole >= 1e6 ? tenthsText(whole / 1e6) + "M" : LocValue::written(whole);
}

int playersForm() {
    const double heart = 100 - std::floor(body.heartDamage);
    return int(num::clamp((heart + fighterVitals(*people.fighterPlayer, headPart)) / 2, -1e3, 1e3));
}

int weightColour() {
    if (!hasBoutAhead()) return ink::plain;
    const double over = people.fighterPlayer->weight - booking.weightToMake;
    return num::ge(std::abs(over), 5) ? ink::bad : num::ge(over, 1) ? ink::warning : ink::good;
}

static void drawCashLine() {
    if (num::lt(economy.cash, 0))
        drawValue(556, 19, Align::left, "UI_Career_Debt", cashText(std::ceil(-economy.cash)),
                  ink::bad);
    else
        drawValue(556, 19, Align::left, "UI_Career_Cash", cashText(economy.cash), ink::good);
}

static void drawYearLine() {
    drawValue(556, 41, Align::left, "UI_Career_Year", calendar.displayYear, ink::plain);
}

static void drawWeight() {
    constexpr double right = canvasWidth - 10;
    drawValue(right, 19, Align::right, "UI_Career_Weight", people.fighterPlayer->weight,
              weightColour());
    drawValue(right, 41, Align::right, "UI_Career_TargetWeight",
              hasBoutAhead() ? LocValue(booking.weightToMake) : LocValue("???"), ink::plain);
}

static void drawEnergy() {
    drawPanel(energyBox);
    drawFitted(area(energyBox.left + 10, 66, 72, 16), Align::left, Font::body, ink::plain,
               Loc("UI_Career_Energy"));
    const int colour = economy.energyBetweenMatch > 2 ? pal::lime : pal::orange;
    for (int pip = 0; pip < 5; ++pip) {
        const bool lit = pip < economy.energyBetweenMatch;
        draw::sprite(lit ? sSkillTop : sSkillBG, 0, 694 + 20 * pip, 71,
                     {.tint = lit ? colour : white});
    }
}

static void drawSmallBox(const Rect& box, const std::string& text) {
    drawPanel(box);
    drawFitted(inset(box, 6), Align::centre, Font::body, ink::plain, text);
}

void Draw_Cash(bool energy, bool form, bool weight, bool year) {
    drawPanel(cashPanel);
    drawCashLine();
    if (year) drawYearLine();
    if (weight) drawWeight();
    if (energy) drawEnergy();
    if (form) drawSmallBox(formBox, LocF("UI_Career_Form", playersForm()));
}

void Draw_Just_Cash() {
    Draw_Cash(false, false, false);
    drawBox(sBoxNew1Outline, cashPanel);
}

void Draw_Level() { drawSmallBox(levelBox, LocF("UI_Career_Level", progress.level)); }

// ---- Banners ----

static void moveStrip(double& xscroll) { xscroll += xscroll > -1200 ? -0.05 : 1200; }

static void drawBannerOutline(int tint = white) {
    draw::sprite(sBannerOutline, 0, bannerPlace.left, bannerPlace.top, {.tint = tint});
}

static void drawPlate() { draw::sprite(sBannerPlate, 0, 120, 38); }

void Draw_Banner(double& xscroll) {
    moveStrip(xscroll);
    draw::sprite(sBannerLeague, int(record.professionalStatus), bannerPlace.left, bannerPlace.top);
    drawBannerOutline();
}

void Draw_Banner_Small(double& xscroll) {
    moveStrip(xscroll);
    const KeepPen kept;
    pen.clip = area(0, 60, levelBox.left, 30);
    draw::stretched(sBannerSmall, int(record.professionalStatus), xscroll, 60, 2 * canvasWidth, 30);
}

// A bad signal: bands of the picture jump sideways, and snow falls over it.
static Shader glitch{"glitch", R"(
uniform float time;
float noise(vec2 at) { return fract(sin(dot(at, vec2(12.9898, 78.233))) * 43758.5453); }
void main() {
    float beat = floor(time / 6.0);
    float band = noise(vec2(floor(place.y / 3.0), beat));
    float jump = band < 0.37 * noise(vec2(beat, 1.0)) ? noise(vec2(band, beat)) - 0.5 : 0.0;
    vec4 colour = picture(uv + vec2(dFdx(uv).x * jump * 12.0, 0.0));
    float snow = noise(floor(place) + fract(time * 0.013)) - 0.5;
    pixel = vec4(colour.rgb * (1.0 + 0.55 * snow), colour.a) * tint;
})"};

void drawFixedBanner(Sprite banner) {
    const bool dark = banner == sBannerDarkWeb;
    {
        const KeepPen kept;
        if (dark) {
            glitch.set("time", double(gameClock.frame % 3600));
            pen.shader = &glitch;
        }
        draw::sprite(banner, 0, bannerPlace.left, bannerPlace.top);
    }
    drawBannerOutline(dark ? rgb(0, 128, 0) : white);
}

void drawTabs(const std::string& first, const std::string& second, int open) {
    constexpr double middle = 48, left = tabsPlace.left + 6, right = tabsPlace.right - 6;
    const KeepPen kept;
    LocSetFont(Font::caps);
    const double rightGlyph = VerbIconWidth(Verb::buttonR1);
    const double bandLeft = left + DrawVerbIcon(Verb::buttonL1, left, middle - 15);
    DrawVerbIcon(Verb::buttonR1, right - rightGlyph, middle - 15);

    const double band = right - rightGlyph - bandLeft;
    const auto both = [&](Font font) {
        return LocStringWidth(first, font) + LocStringWidth(second, font);
    };
    const Font font = both(Font::caps) + 10 <= band ? Font::caps : Font::small;
    const double gap = std::clamp(band - both(font), 10.0, 24.0);
    const double x = std::round(bandLeft + (band - both(font) - gap) / 2);
    drawWords(x, middle, Align::left, font, open == 0 ? ink::heading : ink::plain, first);
    drawWords(x + LocStringWidth(first, font) + gap, middle, Align::left, font,
              open == 1 ? ink::heading : ink::plain, second);
}

void drawRecordBoxes(double right, double top, const FightRecord& record) {
    const std::pair<int, int> boxes[] = {
        {record.wins, pal::green}, {record.losses, pal::red}, {record.draws, pal::navy}};
    double x = right - 96;
    for (const auto& [count, colour] : boxes) {
        const Rect box = area(x, top, 32, 18);
        fillPlace(box, pal::ink);
        fillPlace(inset(box, 1), colour);
        drawWords(centreOf(box), middleOf(box), Align::centre, Font::bodyBold, ink::plain,
                  std::to_string(count));
        x += 32;
    }
}

static std::string bannerTitle(const oCareer& hub, Sprite banner) {
    const std::pair<Sprite, const char*> titles[] = {
        {sBannerVitals, "UI_Career_MenuHealth"},     {sBannerShop, "UI_Computer_OnlineShop"},
        {sBannerDarkWeb, "UI_Computer_BlackMarket"}, {sBannerProduct, "UI_PCIcon_Products"},
        {sBannerLicences, "UI_PCIcon_License"},      {sBannerJobs, "UI_Computer_Jobs"},
        {sBannerMail, "UI_Computer_Email"},          {sBannerMeal, "UI_PCIcon_MealPlan"}};
    if (hub.state == HubState::fridge) return hub.career[MenuEntry::nutrition];
    if (hub.state == HubState::gym) return hub.career[MenuEntry::gym];
    if (hub.state == HubState::desktop) return hub.career[MenuEntry::computer];
    for (const auto& [picture, key] : titles)
        if (picture == banner) return Loc(key);
    return Loc(isAmateur()        ? "UI_Career_BannerAmateur"
               : isProfessional() ? "UI_Career_BannerPro"
                                  : "UI_Career_BannerBareknuckle");
}

// On a slanted label across the strip under the banner.
static void drawBannerTitle(const std::string& title) {
    constexpr double centre = centreOf(bannerPlace), middle = 75, slant = 6;
    const double half = std::min(80.0, std::ceil(LocStringWidth(title) / 2) + 4);
    const KeepPen kept;
    Shape label;
    label.add(centre - half - 2 * slant, middle + 12);
    label.add(centre + half + slant, middle + 12);
    label.add(centre + half + 2 * slant, middle - 12);
    label.add(centre - half - slant, middle - 12);
    pen.colour = pal::ink;
    draw::fill(label);
    pen.colour = pal::gold;
    draw::outline(label);
    drawFitted({centre - half, middle - 12, centre + half, middle + 12}, Align::centre, Font::caps,
               ink::plain, title);
}

void drawHeader(oCareer& hub, const Header& header) {
    if (header.calendar) {
        Draw_Calendar();
    } else {
        if (header.lowerRow) Draw_Banner_Small(hub.xscroll);
        Draw_Years_Weeks();
        header.banner ? drawFixedBanner(header.banner) : Draw_Banner(hub.xscroll);
        if (header.lowerRow) drawBannerTitle(bannerTitle(hub, header.banner));
    }
    Draw_Purse();
    Draw_Cash(header.lowerRow, header.lowerRow);
    if (header.lowerRow) Draw_Level();
    if (header.plate) drawPlate();
}
