/*
 * Shows the punch statistics as a page on an old green screen, which the player turns with the
 * shoulder buttons. onUpdate picks the page; onDraw paints it at canvas size onto a surface of its
 * own, then lays that surface over the view. DrawCompuNormal writes the head and foot of the page
 * and leaves the table to DrawCompuStats. The film look and the looping voice are set up in
 * onCreate and end in onCleanUp, while onDrawScreen puts the edges on top.
 */
#include "match/screens/stats_report.h"

#include <algorithm>
#include <cmath>

#include "data/bout.h"
#include "data/pictures/displays.h"
#include "data/sounds/television.h"
#include "engine/fields.h"
#include "engine/num.h"
#include "engine/random.h"
#include "engine/screen.h"
#include "engine/world.h"
#include "fight/boxer.h"
#include "input/glyphs.h"
#include "match/control.h"
#include "match/officials/punch_stats.h"
#include "match/officials/scorecard.h"
#include "shell/film.h"
#include "shell/flash.h"
#include "shell/menu_nav.h"
#include "shell/settings.h"
#include "text/draw_text.h"
#include "text/letters.h"

constexpr int phosphor = rgb(11, 190, 64);

// 11 of 30 gives "37%". The test for nothing thrown also keeps the division from a zero.
std::string CompuPercent(double part, double whole) {
    if (num::le(whole, 0)) return "-";
    return std::to_string(int(num::round(part / whole * 100))) + "%";
}

// ---- The page ----

constexpr double left = 56, right = canvasWidth - left, middle = canvasWidth / 2;
constexpr double tableLeft = 180;  // the figures stand between the thumbs

static void write(double x, double y, Align align, const std::string& text) {
    for (int pass = 0; pass < 2; ++pass)  // thin letters wouldn't outlast the tube's lines
        Text(x + 0.5 * pass, y, align, Align::top, phosphor, text);
}

static void rule(double y, double from = left, double to = right) {
    pen.colour = phosphor;
    draw::fill(rectangle(from, y, to - from, 1));
}

static std::string counted(double landed, double of) {
    return std::to_string(int(landed)) + "/" + std::to_string(int(of));
}

// Writes one table for each side from `top` down: name, eight lines, then the sum and the
// knockdowns. With `top` at 158 the lines start at 182, the sum stands at 310, the knockdowns at
// 325, and the dividing line ends at 342.
static void DrawCompuStats(const oControl& control, const CompuTotals& t, double top) {
    constexpr double rowHeight = 15;
    // The 8 is the number of entries in `lines` below, and the loop there counts to it too; a new
    // line needs all of them changed.
    const double rows = top + 24, sums = rows + 8 * rowHeight + 6;
    for (int side : {0, 1}) {
        const double from = side == 0 ? tableLeft : middle + 8,
                     to = side == 0 ? middle - 8 : canvasWidth - tableLeft;
        const double landed = t.jabs[side] + t.straights[side] + t.hooks[side] + t.uppercuts[side];
        const double thrown = t.jabsThrown[side] + t.straightsThrown[side] + t.hooksThrown[side] +
                              t.uppercutsThrown[side];
        // Three columns: the label from the left edge, "landed/thrown" ending 38 before the right
        // edge, and the percentage ending at that edge.
        const auto row = [&](double y, const char* key, double part, double whole) {
            write(from, y, Align::left, Loc(key));
            write(to - 38, y, Align::right, counted(part, whole));
            write(to, y, Align::right, CompuPercent(part, whole));
        };
        write(from, top, Align::left,
              NameTickerText(control.boxerOf(side).fighter->nameID, to - from));
        rule(top + 18, from, to);
        struct Line {
            const char* key;
            double part, whole;
        };
        // The last two are measured against what landed, not what was thrown: 10 counters among 40
        // landed punches read "10/40" and "25%".
        const Line lines[] = {
            {"UI_Compu_TotalJabs", t.jabs[side], t.jabsThrown[side]},
            {"UI_Compu_TotalStraights", t.straights[side], t.straightsThrown[side]},
            {"UI_Compu_TotalHooks", t.hooks[side], t.hooksThrown[side]},
            {"UI_Compu_TotalUppercuts", t.uppercuts[side], t.uppercutsThrown[side]},
            {"UI_Compu_HeadLanded", t.headLanded[side], t.headThrown[side]},
            {"UI_Compu_BodyLanded", t.bodyLanded[side], t.bodyThrown[side]},
            {"UI_Compu_TotalCounters", t.counters[side], landed},
            {"UI_Compu_TotalCritical", t.criticals[side], landed},
        };
        for (int i = 0; i < 8; ++i)
            row(rows + i * rowHeight, lines[i].key, lines[i].part, lines[i].whole);
        rule(sums - 2, from, to);
        row(sums + 2, "UI_Compu_TotalPunches", landed, thrown);
        write(from, sums + 2 + rowHeight, Align::left, Loc("UI_Compu_TotalKD"));
        write(to - 38, sums + 2 + rowHeight, Align::right, std::to_string(int(t.knockdowns[side])));
    }
    pen.colour = phosphor;
    draw::fill(rectangle(middle, top, 1, sums + 2 * rowHeight + 4 - top));
}

// Page 0 takes the totals and page 3 the entry at index 2, as the rounds are stored from 0. If
// either figure is missing, no score is written at all.
static void drawOfficialScore(const oRoundPoints& card, int page, double y) {
    const int mine = page == 0 ? card.myTotal : card.myRoundPoints[page - 1];
    const int his = page == 0 ? card.opponentTotal : card.opponentRoundPoints[page - 1];
    if (mine == notScored || his == notScored) return;
    write(right, y, Align::right, LocF("UI_Compu_OfficialScore", mine, his));
}

static void DrawCompuNormal(const oControl& control, int page) {
    draw::stretched(sCompubruiseBG, 0, 0, 0, canvasWidth, canvasHeight);
    LocSetFont(Font::title);
    const std::string title = Loc("UI_Compu_Title");
    Text(middle, 60, Align::centre, Align::middle, phosphor, title);
    // Taken while the title's font is still set; the smaller font chosen below would give a
    // narrower width and push the icons into the title.
    const double beside = textSize(title).width / 2 + 34;
    // An icon that leads nowhere is dimmed, not left out, so the head of the page keeps its shape.
    // The alpha is put back because the pen is shared with all that follows.
    const auto turn = [&](int button, double x, bool more) {
        pen.alpha = more ? 1 : 0.35;
        pen.halign = Align::centre;
        draw::markup(x, 52, IconSprite(button));
        pen.alpha = 1;
    };
    LocSetFont(Font::caps);
    turn(PadIcon::leftShoulder, middle - beside, page > 0);
    // The limits are those of onUpdate: the first page dims the left icon, the last round the
    // right one.
    turn(PadIcon::rightShoulder, middle + beside, page < CompuRoundsFought());
    rule(84);

    LocSetFont(Font::body);
    write(middle, 87, Align::centre, Loc("UI_Compu_Tagline"));
    rule(104);
    write(left, 108, Align::left, Loc("UI_Compu_SysLine"));
    write(middle, 108, Align::centre, Loc("UI_Compu_Mode"));
    write(right, 108, Align::right,
          LocF("UI_Compu_Judge", nameInCapitals(tables.judges[bout.thisJudge].nameID)));
    rule(126);

    LocSetFont(Font::caps);
    write(left, 131, Align::left,
          page == 0 ? Loc("UI_Compu_CompleteBoutTotal") : LocUpper(LocF("HUD_RoundNumber", page)));
    drawOfficialScore(*control.scoreSystem, page, 131);
    rule(151);

    LocSetFont(Font::body);
    DrawCompuStats(control, CompuRoundStats(page), 158);
    LocSetFont(Font::bodyBold);
    // draw::markup takes its alignment and colour from the pen, so they are set here; the taps
    // below need the same place and text.
    pen.halign = Align::right;
    pen.colour = phosphor;
    draw::markup(right - 16, 398, Loc("UI_Compu_EndReport"));
    takeTapsOnPrompt(right - 16, 398, Align::right, Loc("UI_Compu_EndReport"));
}

// ---- The machine ----

void oCompuBruise::onCreate() {
    // Each showing differs a little: both values fall between 0.33 and 0.37.
    flash.chromatic = 0.35 + fancy.real(-0.02, 0.02);
    flash.bloom = 0.35 + fancy.real(-0.02, 0.02);
    film = {.noise = 0.07, .scanlines = 0.28, .vhs = 0.15};
    sound::play(Announcer_Talking, {.loop = true, .gain = settings.currentVol});
}

void oCompuBruise::onUpdate() {
    const KeyState& keys = first<oControl>()->keys[0];
    // Both buttons pressed in one frame cancel out. The clamp keeps the page from 0 to the rounds
    // fought, so there is no wrapping round at either end.
    compuRound = std::clamp(compuRound + keys.keyShoulderRightPress - keys.keyShoulderLeftPress, 0,
                            CompuRoundsFought());
    // The instance goes along with the view, wherever that stands in the room.
    x = view.x;
    y = view.y;
}

// In the room, so that the film's look falls on it.
void oCompuBruise::onDraw() {
    page.fit(int(canvasWidth), int(canvasHeight));
    {
        // This block must close before the page is used below: until then, drawing goes to the
        // page itself and not to the room.
        const DrawOn on(page);
        draw::clear();
        DrawCompuNormal(*first<oControl>(), compuRound);
    }
    // The smaller ratio keeps the whole page in sight and in proportion. In a view 2 canvases wide
    // and 1.5 high the scale is 1.5, and a quarter of a canvas stays free on either side.
    const double scale = std::min(view.width / canvasWidth, view.height / canvasHeight);
    const double width = canvasWidth * scale, height = canvasHeight * scale;
    const double x = view.x + (view.width - width) / 2, y = view.y + (view.height - height) / 2;
    draw::stretched(page, 0, x, y, width, height);

    // The tube is turned up by as much as its lines and noise take away.
    const KeepPen kept;
    pen.blend = blend::add;
    // Adding the page again at 170 of 255 makes it about 1.67 times as bright, up to full white;
    // the black stays black.
    draw::stretched(page, 0, x, y, width, height, {.tint = rgb(170, 170, 170)});
}

void oCompuBruise::onDrawScreen() {
    // Placed by the canvas and not by the view, unlike the page itself.
    draw::stretched(sCompubruiseEdges, 0, 0, 0, canvasWidth, canvasHeight);
}

void oCompuBruise::onCleanUp() {
    // The film's look is shared, and the voice loops without end; both would outlast the report if
    // they weren't ended here.
    film = {};
    sound::stop(Announcer_Talking);
}

// Only the page number is listed; the surface is painted anew in each onDraw.
void oCompuBruise::fields(Fields& f) { f("compuRound", compuRound); }
