/*
 * Builds three manuals of titled sections and lets the player leaf through them as a book with
 * tabs, a picture and neighbouring pages. The texts go into labels.manuals, while the pictures
 * stay in static tables here; the two are joined by nothing but manual and section index, so their
 * order must agree. InitManuals has to run before updating or drawing, which index that list
 * directly. The update moves the two indices, and drawing turns them into a page whose layout
 * depends on how much room the text needs.
 */
#include "career/home/manuals.h"

#include <algorithm>
#include <cmath>
#include <span>

#include "career/hub/header.h"
#include "career/hub/hub.h"
#include "career/hub_gate.h"
#include "data/career/people.h"
#include "data/cast.h"
#include "data/pictures/career.h"
#include "data/pictures/poses.h"
#include "data/sounds/interface.h"
#include "engine/clock.h"
#include "engine/fields.h"
#include "fight/art/figures.h"
#include "shell/sfx.h"
#include "text/draw_text.h"
#include "text/hint_bars.h"
#include "text/kit.h"
#include "text/labels.h"
#include "text/letters.h"

// ---- What is in them ----

namespace {
// The career's pages use frames 0 to 24 of the same sprite, so a page added there moves these two
// along.
constexpr int pulsePlate = 25, towelPlate = 26;  // after those of the career's pages

// Three kinds of picture come from this: no move shows the plate, a move alone shows one boxer,
// and a move with an answer shows two if the text leaves room. The plate number is ignored as soon
// as there is a move.
struct Topic {
    const char* name;
    Sprite move = nullptr;    // the player's own boxer shows it; or else:
    int plate = 0;            // a frame of sManualPlates
    Sprite answer = nullptr;  // what his sparring partner does meanwhile, if it takes two
    double distance = 0;      // between them
};

// Measured on the page between the feet of the two figures and split evenly about the middle: at
// 78 each stands 39 from it.
constexpr double inside = 48, midRange = 64, longRange = 78, outOfRange = 94;
}  // namespace

// clang-format off
static const Topic careerTopics[] = {
    {"Overview",         nullptr, 0},
    {"Year",             nullptr, 1},
    {"Cash",             nullptr, 2},
    {"Purse",            nullptr, 3},
    {"Energy",           nullptr, 4},
    {"Form",             nullptr, 5},
    {"Level",            nullptr, 6},
    {"Schedule",         nullptr, 7},
    {"AdvanceDay",       nullptr, 8},
    {"OpponentCompare",  nullptr, 9},
    {"EditAppearance",   nullptr, 10},
    {"UpgradeSkills",    nullptr, 11},
    {"Computer",         nullptr, 12},
    {"Inbox",            nullptr, 13},
    {"Shopping",         nullptr, 14},
    {"DarkNet",          nullptr, 15},
    {"Jobs",             nullptr, 16},
    {"Gym",              nullptr, 17},
    {"Weight",           nullptr, 18},
    {"Meals",            nullptr, 19},
    {"Vitals",           nullptr, 20},
    {"Champions",        nullptr, 21},
    {"Licenses",         nullptr, 22},
    {"Manuals",          nullptr, 23},
    {"Retire",           nullptr, 24},
};
// Rows that stop after the move have no partner, and so get the narrow picture.
static const Topic ringTopics[] = {
    {"CorePrinciple",    sBoxerJab,              0, sBoxerIdle,          longRange},
    {"Punching",         sBoxerStraight,         0, sBoxerHurtSmall,     midRange},
    {"BodyPunching",     sBoxerStraightBody,     0, sBoxerHurtSmallBody, longRange},
    {"Blocking",         sBoxerBlock,            0, sBoxerStraight,      longRange},
    {"Ducking",          sBoxerCoveredLow,       0, sBoxerStraight,      longRange},
    {"Slipping",         sBoxerSlipLeft,         0, sBoxerJab,           longRange},
    {"Dashing",          sBoxerStepBack,         0, sBoxerRightHook,     longRange},
    {"CatchAndShoot",    sBoxerLeftUppercut,     0, sBoxerHurtSmall,     midRange},
    {"InsideFighting",   sBoxerCloseRightHigh,   0, sBoxerCloseIdle,     inside},
    {"OutsideFighting",  sBoxerJab,              0, sBoxerIdle,          outOfRange},
    {"Clinching",        sBoxerClinchHold,       0, sBoxerCloseIdle,     inside},
    {"Pushing",          sBoxerPush,             0, sBoxerStumble,       midRange},
    {"BlockBreaking",    sBoxerRightUppercut,    0, sBoxerBlock,         midRange},
    {"PlantingFeet",     sBoxerPlantLean,        0, sBoxerJab,           longRange},
    {"ProbingJabs",      sBoxerPlantIdleMeasure, 0, sBoxerIdle,          longRange},
    {"Feints",           sBoxerJabBody,          0, sBoxerBlock,         longRange},
    {"FootPlacement",    sBoxerMove},
    {"Stamina",          sBoxerCovered},
    {"HeartRate",        nullptr, pulsePlate},
    {"RockedStates",     sBoxerStumble},
    {"Knockdowns",       sBoxerOverhand,         0, sBoxerHurtSmall,     midRange},
    {"FightStoppages",   nullptr, towelPlate},
};
// The names here are not used to find the texts, since InitManuals spells out this manual's
// sections itself. The rows must keep the order given there, or a style would be shown with
// another's picture.
static const Topic styleTopics[] = {
    {"Slick",            sBoxerSlipRight,        0, sBoxerStraight,      longRange},
    {"Balanced",         sBoxerStraight,         0, sBoxerBlock,         longRange},
    {"Bully",            sBoxerLeftHook,         0, sBoxerCovered,       midRange},
};
// clang-format on
static const std::span<const Topic> topicsOfManual[] = {careerTopics, ringTopics, styleTopics};

// A section's text has the key of its title, and "Body".
static Manual bindManual(const std::string& prefix, std::span<const Topic> topics) {
    // Sections are added in the order of the topics, which is what lets drawing use one index for
    // both. A topic "Cash" under the career's prefix reads UI_Manual_Career_Cash and
    // UI_Manual_Career_CashBody.
    Manual manual{Loc(prefix + "Title"), {}};
    for (const Topic& topic : topics)
        manual.sections.push_back({Loc(prefix + topic.name), Loc(prefix + topic.name + "Body")});
    return manual;
}

// Appends without clearing, so it counts on an empty list and on a single call. The order is that
// of topicsOfManual and of the cover colours.
void InitManuals() {
    labels.manuals.push_back(bindManual("UI_Manual_Career_", careerTopics));
    labels.manuals.push_back(bindManual("UI_Manual_Controls_", ringTopics));
    // The titles are borrowed from the names of the styles used elsewhere and put in capitals, so
    // this manual does not go through bindManual.
    labels.manuals.push_back(
        {Loc("UI_Manual_FighterStyle_Title"),
         {{LocUpper(Loc("UI_Style_Slick")), Loc("UI_Manual_FighterStyle_SlickBody")},
          {LocUpper(Loc("UI_Style_Balanced")), Loc("UI_Manual_FighterStyle_BalancedBody")},
          {LocUpper(Loc("UI_Style_Bully")), Loc("UI_Manual_FighterStyle_BullyBody")}}});
}

// ---- Leafing through them ----

// False: there is nothing further that way.
static bool turn(int& index, int step, std::size_t count) {
    const int before = index;
    // Stops at both ends instead of wrapping: a step of -1 from 0 leaves 0 and reports no change,
    // so no sound is played. The count must be at least 1, or the upper limit would fall below the
    // lower.
    index = std::clamp(index + step, 0, int(count) - 1);
    return index != before;
}

void updateManuals(oCareer& hub) {
    if (turn(hub.manualIndex, hub.keyShoulderRightPress - hub.keyShoulderLeftPress,
             labels.manuals.size())) {
        // The manuals differ in length, 22 sections against 3 for instance, so an old section
        // number might not exist in the new one.
        hub.sectionIndex = 0;
        playUi(scroll);
    }
    // Comes after the change of manual, so that the limit is the number of sections in the one now
    // open.
    if (turn(hub.sectionIndex, nav_repeat(hub.keyRightBoth, hub.keyLeftBoth, hub.navLR),
             labels.manuals[hub.manualIndex].sections.size()))
        playUi(scroll2);
    if (!hub.keyBack) return;
    // The book is closed on leaving, and the next visit begins at the first page of the first
    // manual.
    hub.manualIndex = hub.sectionIndex = 0;
    hub.backToMenu();
}

// ---- Drawing ----

constexpr Rect page = {180, 92, 620, 326};
// One for each manual; the length also bounds the stored manualIndex.
constexpr int coverColours[] = {pal::navy, pal::maroon, pal::moss};

static int coverOf(int manual) { return coverColours[manual % std::size(coverColours)]; }

static void drawIndexTabs(int open) {
    constexpr double width = 120, gap = 4, top = page.top - 26;
    const int count = int(labels.manuals.size());
    // Centres the row of tabs: three take 3 * 124 - 4 = 368, so they start at 216 on a page
    // centred at 400.
    const double left = centreOf(page) - (count * (width + gap) - gap) / 2;
    for (int i = 0; i < count; ++i) {
        const Rect tab = {left + i * (width + gap), top + (i == open ? 0 : 3),
                          left + i * (width + gap) + width, page.top - 4};
        fillPlace(inset(tab, -1), pal::ink);
        // The open tab reaches one further down, over its own ink edge, and so runs into the cover
        // of the same colour. That needs the cover to be drawn before the tabs.
        fillPlace({tab.left, tab.top, tab.right, tab.bottom + (i == open)}, coverOf(i));
        if (i != open) fillPlace(tab, black, 0.4);
        drawFitted(inset(tab, 2), Align::centre, Font::caps, i == open ? ink::heading : ink::label,
                   labels.manuals[i].title);
    }
    LocSetFont(Font::caps);
    TextShadowMarkup(left - 6, top + 10, Align::right, Align::middle, white, black,
                     LocIconTag("buttonL1"));
    // Mirrors the left icon: the tabs start 36 inside the page, so they end at 584 and this one
    // stands at 590.
    TextShadowMarkup(page.right - (left - page.left) + 6, top + 10, Align::left, Align::middle,
                     white, black, LocIconTag("buttonR1"));
}

// A move takes its time however many frames it has, so that two men keep in step. One who is hit
// stands on guard until the blow has arrived.
static void drawMove(const Fighter& fighter, Sprite move, double facing, double x, double y) {
    constexpr int period = 64;
    constexpr double blowArrives = 0.4;
    // Runs from 0 up to but not including 1, so the frame worked out below stays short of the
    // sprite's frame count. Clock frame 16 gives 0.25, which is frame 2 of a move of eight.
    double done = double(gameClock.frame % period) / period;
    // The rest of the period is stretched over the whole reaction: at 0.75 he is (0.75 - 0.4) /
    // 0.6, or about 0.58, through it. A stumble shown without a partner waits on guard in the same
    // way.
    if (move == sBoxerHurtSmall || move == sBoxerHurtSmallBody || move == sBoxerStumble) {
        if (done < blowArrives)
            move = sBoxerIdle;
        else
            done = (done - blowArrives) / (1 - blowArrives);
    }
    drawBoxerFigure(fighter,
                    {.body = move,
                     .frame = done * move->frames,
                     .xscale = 2 * facing,
                     .pigment = fighter.pigment},
                    x, y);
}

// The width also tells drawPlate how many figures to show, so a picture for two must not be
// narrower than the second value.
constexpr double plateForOne = 120, plateForTwo = 168;

static void drawPlate(const Rect& frame, const Topic& topic, int colour) {
    const Rect plate = inset(frame, 4);
    const KeepPen kept;
    fillPlace(frame, pal::leather);
    fillPlace(inset(frame, 1), pal::cream);
    fillPlace(plate, colour);
    // Figures and light are cut off at the plate, so they cannot spill into the text beside it.
    pen.clip = plate;
    drawSpotlight(centreOf(plate), plate.bottom, 170, heightOf(plate), pal::ice);
    const double x = centreOf(plate), floor = plate.bottom - 10;
    if (!topic.move) {
        draw::sprite(sManualPlates, topic.plate, x, middleOf(plate));
    } else if (widthOf(frame) < plateForTwo) {
        // There is no partner to balance him, so he stands a little left of the middle.
        drawMove(*people.fighterPlayer, topic.move, 1, x - 12, floor);
    } else {
        // The partner is drawn first, so that the player's gloves and arms lie over him where they
        // meet.
        drawMove(*cast.sparringPartner, topic.answer, -1, x + topic.distance / 2, floor);
        drawMove(*people.fighterPlayer, topic.move, 1, x - topic.distance / 2, floor);
    }
}

static void drawPage(const Manual& manual, int index, const Topic& topic, int colour) {
    const Manual::Section& section = manual.sections[index];
    fillPlace({page.left, page.bottom - 3, page.right, page.bottom}, pal::leather);
    fillPlace({page.left, page.top, page.right, page.bottom - 3}, pal::sand);
    constexpr int paper = rgb(222, 206, 168);  // a lighter one would glow over its letters
    fillPlace({page.left, page.top, page.right - 2, page.bottom - 5}, paper);
    const Rect text = {page.left + 16, page.top + 34, page.right - 16, page.bottom - 10};
    fillPlace({text.left, text.top - 7, text.right, text.top - 5}, colour);

    const KeepPen kept;
    pen.valign = Align::middle;
    pen.colour = colour;
    LocSetFont(Font::caps);
    pen.halign = Align::left;
    draw::text(text.left, page.top + 15, section.title);
    pen.halign = Align::right;
    draw::text(text.right, page.top + 15,
               std::to_string(index + 1) + " / " + std::to_string(manual.sections.size()));

    // A long text takes the partner's room, then the picture's, before it goes into small print.
    constexpr double besidePlate = 10;
    draw::TextLook look;
    // Measures with the font set at that moment and the current width, so it has to be asked again
    // after either changes.
    const auto fits = [&] {
        return markupSize(wrapText(section.body, look.width), look).height <= heightOf(text);
    };
    LocSetFont(Font::body);
    // The text column is 408 wide, which leaves 230 beside two figures or 278 beside one. The
    // first width that fits draws its picture and ends the search; a topic without a partner
    // merely tries the same width twice.
    for (const double width : {topic.answer ? plateForTwo : plateForOne, plateForOne}) {
        look.width = widthOf(text) - width - besidePlate;
        if (!fits()) continue;
        drawPlate(area(text.right - width, text.top + 2, width, 148), topic, colour);
        break;
    }
    // If a picture was placed, the text still fits and neither line does anything. Otherwise the
    // text first gets the full 408, and is measured anew before the font shrinks.
    if (!fits()) look.width = widthOf(text);
    if (!fits()) LocSetFont(Font::small);
    pen.halign = Align::left;
    pen.valign = Align::top;
    pen.colour = pal::ink;
    draw::markup(text.left, text.top, wrapText(section.body, look.width), look);
}

// The page before (side -1) or after (1), beside the book.
static void drawNeighbour(const Manual& manual, int index, int side) {
    // The first page has nothing before it and the last nothing after, so that side stays empty.
    if (index + side < 0 || index + side >= int(manual.sections.size())) return;
    const Rect plate = area(side < 0 ? page.left - 164 : page.right + 12, page.top + 2, 152, 26);
    drawPanel(plate);
    const KeepPen kept;
    const double x = side < 0 ? plate.left + 14 : plate.right - 14, y = middleOf(plate);
    pen.colour = pal::gold;
    // The side's sign turns the tip of the arrow outwards, away from the book.
    draw::fill(triangle(x + 7 * side, y, x, y - 6, x, y + 6));
    drawFitted({plate.left + (side < 0 ? 20 : 8), plate.top, plate.right - (side < 0 ? 8 : 20),
                plate.bottom},
               Align::centre, Font::body, ink::plain, manual.sections[index + side].title);
}

void drawManuals(oCareer& hub) {
    const Manual& manual = labels.manuals[hub.manualIndex];
    // sectionIndex is stored without a bound, so it is brought into the open manual's range before
    // it picks a section and a topic.
    const int index = std::clamp(hub.sectionIndex, 0, int(manual.sections.size()) - 1);
    draw::sprite(sHubIntroBG, 0, 0, 0);
    dimScreen(0.35);
    fillPlace(inset(page, -5), pal::ink);
    fillPlace(inset(page, -4), coverOf(hub.manualIndex));
    drawIndexTabs(hub.manualIndex);
    drawPage(manual, index, topicsOfManual[hub.manualIndex][index], coverOf(hub.manualIndex));
    for (int side : {-1, 1}) drawNeighbour(manual, index, side);
    drawHeader(hub, {.lowerRow = false});
    drawManualHints();
}

void ManualsScreen::fields(Fields& f) {
    f("manualIndex", manualIndex).index(std::size(coverColours));
    // No bound is given, as the limit depends on which manual is open; updating and drawing both
    // clamp it.
    f("sectionIndex", sectionIndex);
}
