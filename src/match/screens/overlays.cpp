/*
 * Draws what lies over the match picture, chosen by the match's state. drawOverlays is the entry:
 * wounds and the wipe prompt come first, then timer and health bars, and last whatever drawState
 * picks for the state, so that later parts cover earlier ones. Drawing also moves the animations:
 * positions such as currentX, currentY, show and scrollX live in oControl and advance by one step
 * per call, so their speed depends on one call per frame. Helpers may leave the pen's alignment
 * changed, because drawOverlays keeps the pen for its whole run.
 */
#include "match/screens/overlays.h"

#include <algorithm>
#include <cmath>
#include <numbers>
#include <string>

#include "activities/sparring_gate.h"
#include "data/career/record.h"
#include "data/palette.h"
#include "data/pictures/broadcast.h"
#include "data/pictures/career.h"
#include "data/pictures/displays.h"
#include "data/pictures/interface.h"
#include "engine/clock.h"
#include "engine/num.h"
#include "engine/screen.h"
#include "engine/world.h"
#include "fight/boxer.h"
#include "input/diagram.h"
#include "input/glyphs.h"
#include "input/players.h"
#include "match/control.h"
#include "match/officials/referee.h"
#include "match/screens/corner_screen.h"
#include "match/screens/health_bars.h"
#include "match/screens/injury_view.h"
#include "match/screens/result_sheet.h"
#include "match/screens/round_timer.h"
#include "match/screens/stats_report.h"
#include "match/tapes/reel.h"
#include "match/tapes/replay_gate.h"
#include "shell/fight_rules.h"
#include "shell/session.h"
#include "shell/settings.h"
#include "text/draw_text.h"
#include "text/kit.h"

static double seconds() { return gameClock.milliseconds() / 1000; }

// Leaves the pen white and opaque, whatever it was before.
static void cover(int colour, double alpha) {
    pen.colour = colour;
    pen.alpha = alpha;
    draw::fill(rectangle(0, 0, canvasWidth, canvasHeight));
    pen.colour = white;
    pen.alpha = 1;
}

// Moves the banner's height by `share` of the way that is left: from 0 with 0.1 it becomes 3, then
// 5.7, towards 30. A share of 0 holds it where it is.
void drawTopBanner(oControl& control, double share, bool open) {
    control.currentY = num::lerp(control.currentY, open ? 30 : 0, share);
    if (num::lt(control.currentY, 0.5)) return;
    // Two canvas widths long, because scrollX pulls it left by up to about one width and it must
    // still reach the right edge.
    draw::stretched(sBannerSmall, int(record.professionalStatus), control.scrollX, 0,
                    2 * canvasWidth, control.currentY);
}

// The band slides in from the left and out again the same way. It closes faster than it opens:
// half of the remaining way per call instead of a fifth.
void drawLowBand(oControl& control, bool open) {
    control.currentX = num::lerp(control.currentX, open ? canvasWidth : 0, open ? 0.2 : 0.5);
    if (num::lt(control.currentX, 0.5)) return;
    draw::stretched(sBanner, int(record.professionalStatus), control.currentX - canvasWidth,
                    lowBandTop, canvasWidth, canvasHeight - lowBandTop);
}

// ---- The broadcast's opening, on a television that stands in the dark ----

void drawSet(Sprite frame) {
    draw::stretched(frame, 0, 0, 0, canvasWidth, canvasHeight, {.tint = rgb(150, 140, 165)});
}

// While the guard is still above 0 there is neither prompt nor tap area. The tap area gets the
// same place and text as the words, so change both together.
static void drawSkipPrompt(int guard, const char* key) {
    if (guard > 0) return;
    LocSetFont(Font::caps);
    TextShadowMarkup(20, 16, Align::left, Align::top, white, black, Loc(key));
    takeTapsOnPrompt(20, 16, Align::left, Loc(key));
}

// The tests are in order of precedence: a commercial hides everything else, then the noise,
// titles, host and tale of the tape. The control diagram is what remains when none of them
// applies.
static void drawOpening(oControl& control) {
    if (control.commercial != -1) {
        drawSet(sTV);
        drawSkipPrompt(control.controllerTimer, "UI_Nav_PressToSkipCommercial");
    } else if (control.whiteNoise) {
        // The noise comes before the set, whose frame then lies over its edges.
        draw::stretched(sTVNoise, seconds() * sTVNoise->rate, 0, 0, canvasWidth, canvasHeight);
        drawSet(sTV);
    } else if (control.introState == IntroState::titles) {
        drawSet(sTV);
        drawSkipPrompt(control.introTimer, "UI_Nav_PressToSkipIntro");
    } else if (control.introState == IntroState::host) {
        drawSet(sTV);
        drawSkipPrompt(control.annoTimer, "UI_Nav_PressToSkipAnnouncer");
    } else if (!control.taleTape) {
        drawSet(sTV2);
        drawSkipPrompt(control.taleTapeTimer, "UI_Nav_PressToSkipTot");
    } else {
        cover(black, 1);
        DrawControlDiagram(control.controlDiagramPan);
        // The diagram can be seen at once, but the prompt to start waits until controllerTimer has
        // run out.
        if (control.controllerTimer <= 0) DrawControlDiagramStartPrompt(Loc("UI_Nav_PressToStart"));
    }
}

// ---- Before a round ----

// The card girl walks through the picture with the round's number, while the corner's band closes
// behind her. She rises and sinks once with each step.
static void drawRoundCard(oControl& control) {
    if (SparActive()) return;
    drawLowBand(control, false);
    // Drawn after the band and before the girl, so it dims the band and the picture but not her or
    // the banner.
    cover(black, 0.5);
    // One pixel per call, counted from the middle of the canvas.
    ++control.roundNumberX;
    const double step = 8 * seconds();  // an angle: each step is a full turn
    const double x = canvasWidth / 2 + control.roundNumberX;
    const double y = canvasHeight + 4 + 4 * std::sin(step);
    draw::sprite(sRingGirl, control.currentRound - 1, x, y, {.xscale = 3, .yscale = 3});
    // A full turn of `step` is 2 pi, which gives 4 here: four frames of walking for each rise and
    // fall.
    draw::sprite(sRingGirlWalks, 2 * step / std::numbers::pi, x, y, {.xscale = 3, .yscale = 3});
    drawTopBanner(control, 0.1);
}

static void drawSparCountdown(const oControl& control) {
    if (!SparActive() || control.sparCountdown <= 0) return;
    // Rounds up, so the count shows 1 until it is over. If `second` were 60, 61 ticks would show 2
    // and 60 would show 1.
    const std::string left = std::to_string((control.sparCountdown + second - 1) / second);
    LocSetFont(Font::large);
    pen.halign = pen.valign = Align::centre;
    // The darker copy goes first and 4 pixels lower, as a shadow under the orange one.
    for (const auto& [colour, lower] : {std::pair{pal::maroon, 4}, std::pair{pal::orange, 0}}) {
        pen.colour = colour;
        draw::text(canvasWidth / 2, canvasHeight / 2 - 100 + lower, left,
                   {.xscale = 3, .yscale = 3});
    }
}

// ---- The referee has something to say ----

static void drawFoulCard(const oControl& control) {
    if (!control.takePoint || control.warningName.empty()) return;
    const bool costs = control.foulCosts;
    const std::string text =
        LocF(costs ? "UI_Fight_PointDeduction" : "UI_Fight_Warning", control.warningName);

    // As large as the line allows.
    constexpr double top = 84, height = 44, sign = 44;  // above the referee's head
    LocSetFont(Font::ringside);
    // Doubled only if the card still fits: the text gets 40 pixels of padding and 44 for the sign,
    // and the test leaves at least 8 more for the canvas edges. Otherwise it stays at single size,
    // however long it is.
    const double size = markupSize(text).width * 2 < canvasWidth - sign - 48 ? 2 : 1;
    const double width = markupSize(text).width * size + sign + 40, x = (canvasWidth - width) / 2;
    draw::stretched(sFoulCard, 0, x, top, width, height);
    pen.colour = costs ? pal::scarlet : pal::orange;
    draw::fill(rectangle(x + 1, top, width - 2, 2));
    draw::fill(rectangle(x + 1, top + height - 2, width - 2, 2));
    draw::fill(rectangle(x + 1, top, sign, height));
    pen.colour = white;
    pen.halign = pen.valign = Align::centre;
    // Centred in the part to the right of the sign, which is why half of the sign's width is added
    // to the middle of the canvas.
    draw::markup((canvasWidth + sign) / 2, top + height / 2, text,
                 {.xscale = size, .yscale = size});
    LocSetFont(Font::large);
    Text(x + 1 + sign / 2, top + height / 2, Align::centre, Align::middle, pal::ink,
         costs ? "-1" : "!");
}

// `x` and `y` are the upper left corner of the button, which is treated as 64 pixels wide. Each
// call also moves the bounce on, so draw only one such prompt per frame from the same oControl.
void drawGetupPrompt(oControl& control, int side, double x, double y, bool wordsAbove) {
    if (--control.alphaTick <= 0) {
        control.show = 3;
        control.alphaTick = control.alphaTickInit;
    }
    // Eased in the same call that sets it, so a bounce starts at 2.4 and goes on to 1.92.
    control.show = num::lerp(control.show, 0, 0.2);

    const pBoxer& boxer = control.boxerOf(side);
    const auto gates = RecoverGates(boxer);
    // An index past the end stays at the last gate. There must be at least one gate, or the upper
    // bound would be -1.
    const int gate = gates[std::clamp(boxer.recoverGateIndex, 0, int(gates.size()) - 1)];
    // The push is asked for from 3 below the gate: with a gate at 50, from 47 on. Once the gate is
    // unlocked the prompt goes back to mashing.
    const bool locked = num::ge(boxer.recoverCurrent, gate - 3) && !boxer.recoverGateUnlocked;
    const int button = locked ? PadIcon::dpadUp : PadIcon::south;
    // A player who is down must find the button at once: it stands on a plate of its own, ringed in
    // gold, in front of crowd and replay.
    for (const auto& [colour, radius] :
         {std::pair{pal::ink, 38}, std::pair{pal::gold, 36}, std::pair{pal::ink, 33}}) {
        pen.colour = colour;
        draw::fill(circle(x + 32, y + 32, radius));
    }
    pen.colour = white;
    // The black copy stays put while the white one jumps, so the gap between them shows the
    // bounce.
    IconDrawExt(button, x, y + 2, 2, 2, 0, black, 1, side);
    IconDrawExt(button, x, y - control.show, 2, 2, 0, white, 1, side);
    const std::string words = Loc(locked ? "HUD_GetupPush" : "HUD_GetupMash");
    // 216 plus the 16 of padding below makes 232, the panelWidth of the health bars.
    setFontToFit(words, 216);  // in a box as wide as a boxer's panel
    const double width = textSize(words).width + 16;
    const double inwards = wordsAbove ? -10 : 76;  // from the outer edge of the button
    // Mirrored for side 1, where the box is measured from its right end. Above the button it
    // reaches 10 pixels past the button's outer edge; beside it, it starts 12 pixels from the
    // inner edge.
    const double left = side == 0 ? x + inwards : x + 64 - inwards - width;
    const double top = wordsAbove ? y - 40 : y + 19;
    draw::stretched(sBoxBlack, 0, left, top, width, 26);
    TextShadow(left + 8, top + 14, Align::left, Align::middle, pal::lemon, black, words, 1);
    if (locked) return;
    // 150 degrees a second, a full circle in 2.4 seconds. The sine is subtracted below because y
    // grows downwards, so the picture goes round anticlockwise.
    const double turn = 150 * seconds() * std::numbers::pi / 180;
    draw::sprite(sMASH, gameClock.milliseconds() / 10, x + 32 + 32 * std::cos(turn),
                 y + 32 - 32 * std::sin(turn));
}

static void drawCount(oControl& control, int downed) {
    // Without a referee the count is 0, and then neither the number nor the prompt is drawn.
    const int count = control.ref ? control.ref->refCount : 0;
    if (count <= 0 || count > 10) return;
    LocSetFont(Font::large);
    ReplayCountDraw(count);
    // A prompt is only for a boxer steered by the player of his own side; the computer gets none.
    const Controller his = downed == 0 ? Controller::playerOne : Controller::playerTwo;
    if (control.boxerOf(downed).controller != his) return;
    // Under his own panel and close to the edge, the prompt hides nothing of the counting referee.
    // While a replay plays, its label takes the place of player one's words.
    const bool labelled = downed == 0 && ReplayPlaying();
    // 84 is the button's 64 plus the same margin of 20 that player one has at the left.
    drawGetupPrompt(control, downed, downed == 0 ? 20 : canvasWidth - 84, 104, !labelled);
}

// ---- It is over ----

static void drawEnd(oControl& control, int winType) {
    if (control.outroState == OutroState::statistics && boutIsOnAir()) {
        // This runs every frame, so the check keeps it from creating a second one.
        if (!exists<oCompuBruise>()) create<oCompuBruise>(0, 0, "GUI");
        return;
    }
    DrawWinner(control, canvasHeight / 5, winType);
}

static int howItWasStopped(StoppageType type) {
    // Indexed by the value of StoppageType, so the two must keep the same order.
    constexpr int words[] = {WinType::referee, WinType::doctor, WinType::quit,
                             WinType::disqualification};
    return words[int(type)];
}

// ---- Everything, in this order ----

static void drawState(oControl& control) {
    // States that are not listed draw nothing here. In toMarks the share of 0 keeps the banner at
    // the height it had reached during the round card; it closes only once the fight is on.
    switch (control.state) {
        case MatchState::presentation: return drawOpening(control);
        case MatchState::roundCard: return drawRoundCard(control);
        case MatchState::toMarks: drawTopBanner(control, 0); return drawSparCountdown(control);
        case MatchState::fighting: return drawTopBanner(control, 0.2, false);
        case MatchState::backToMarks: return drawFoulCard(control);
        case MatchState::corner: return drawCorner(control);
        case MatchState::countOne: return drawCount(control, 0);
        case MatchState::countTwo: return drawCount(control, 1);
        case MatchState::knockedOutOne:
        case MatchState::knockedOutTwo: return drawEnd(control, WinType::knockout);
        case MatchState::stoppedOne:
        case MatchState::stoppedTwo: return drawEnd(control, howItWasStopped(control.stoppageType));
        case MatchState::decision: return drawEnd(control, WinType::decision);
    }
}

// The states in which player one's blood and swellings lie over the picture.
static bool inTheRing(int state) {
    // Compares by order: a state inserted between toMarks and toCorners counts as in the ring too.
    return (state >= MatchState::toMarks && state <= MatchState::toCorners) ||
           state == MatchState::countOne || state == MatchState::countTwo;
}

void drawOverlays(oControl& control) {
    const KeepPen kept;
    // Both early returns also skip the steps below, so scrollX and the eased positions stand still
    // meanwhile.
    if (control.outroState == OutroState::titles) return drawSet(sTV);
    if (TapeReelPlaying()) return;

    // First of all, so that blood and lids never cover the wipe prompt, timer or health bars.
    if (inTheRing(control.state)) drawInjuryView(control);
    if (control.wipePromptTimer >= second) DisplayWipePrompt(control);
    const bool boxing = control.state == MatchState::fighting ||
                        control.state == MatchState::countOne ||
                        control.state == MatchState::countTwo;
    if (boxing && settings.HUD) {
        if (!IsStreetFight()) DrawRoundTimer(control);
        DrawHealthBars(control);
    }
    // Drifts left by a pixel every four calls, and jumps one canvas width back to the right once
    // it has passed that width.
    control.scrollX += control.scrollX < -canvasWidth ? canvasWidth : -0.25;
    drawState(control);
}
