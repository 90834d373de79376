// The two faces, the tools on them, and what the players have to know.

#include <algorithm>
#include <cmath>
#include <string>

#include "data/halls.h"
#include "data/palette.h"
#include "data/pictures/corner.h"
#include "data/pictures/interface.h"
#include "data/tables.h"
#include "engine/clock.h"
#include "engine/num.h"
#include "engine/rooms.h"
#include "engine/screen.h"
#include "engine/world.h"
#include "fight/art/figures.h"
#include "fight/boxer.h"
#include "input/glyphs.h"
#include "input/touch_pad.h"
#include "match/control.h"
#include "match/cutman/cutman_game.h"
#include "shell/settings.h"
#include "text/draw_text.h"

// ---- The room ----

void oCornerMiniGame::onDraw() {
    const PerSide<int> pictures = currentHall().cutmanRoom;
    const double middle = view.x + view.width / 2;
    for (int side : {0, 1}) {
        const KeepPen kept;
        // Each picture is cut off at the middle, so that neither reaches into the other's half;
        // the outer edges get 8 to spare. The pen is kept anew for each side, so the clip ends
        // with it.
        pen.clip =
            side == 0 ? Rect{view.x - 8, view.y - 8, middle, view.y + view.height + 8}
                      : Rect{middle, view.y - 8, view.x + view.width + 8, view.y + view.height + 8};
        // The pictures are centred a quarter of the view from the middle: 64 to the left and right
        // when it is 256 wide.
        draw::sprite(sCornerArenas, pictures[side], middle + (side - 0.5) * view.width / 2,
                     view.y + view.height / 2);
    }
    pen.colour = pal::ink;
    draw::fill(rectangle(middle - 1, view.y, 2, view.height));
    pen.colour = white;
}

// Builds the face from back to front. All layers share the wince's offset, so they move as one,
// and the damage is read from the boxer in each frame, so treatment shows at once.
void oCornerPlayer::onDraw() {
    constexpr Sprite faces[] = {sCutmanFace0, sCutmanFace1, sCutmanFace2, sCutmanFace3,
                                sCutmanFace4};
    constexpr Sprite winces[] = {sCutmanWince0, sCutmanWince1, sCutmanWince2, sCutmanWince3,
                                 sCutmanWince4};
    // Style 0 has no hair; the empty entry is passed over by layer.
    constexpr Sprite hairs[] = {nullptr,      sCutmanHair1, sCutmanHair2, sCutmanHair3,
                                sCutmanHair4, sCutmanHair5, sCutmanHair6, sCutmanHair7};
    const oControl& control = *first<oControl>();
    const pBoxer& boxer = control.boxerOf(side);
    const int skin = tables.skinCol[skinCol];
    const auto layer = [&](Sprite picture, int frame = 0, int tint = white) {
        if (picture) draw::sprite(picture, frame, x, y + winceOff, {.tint = tint});
    };

    layer(sCutmanHead, 0, skin);
    layer(winceOff != 0 ? winces[faceStyle] : faces[faceStyle], 0, skin);
    // The lights of the plain faces come first in the strip and those of the wincing ones after
    // them: style 2 is frame 2, or 7 when he winces.
    layer(sCutmanLight, faceStyle + (winceOff != 0 ? int(std::size(faces)) : 0));
    const double open = boxer.damageThresh;
    for (const FacePart& part : faceParts) {
        // The swelling's share of the way to a cut. The test keeps a threshold of 0 from being
        // divided by.
        const double share =
            open > 0 ? num::clamp(boxer.facialDamage.*part.damage / open, 0, 1) : 0;
        // Four pictures: half way is frame 2, and a full share would give 4, so it is held at 3.
        layer(part.swelling, std::min(int(4 * share), 3), skin);
    }
    layer(hairs[hairStyle], 0, tables.hairCol[hairCol]);
    // The strip of lights has no picture for style 0, so it starts one lower than the hair.
    if (hairStyle > 0) layer(sCutmanHairLight, hairStyle - 1, litHair(tables.hairCol[hairCol]));
    // A second pass over the parts, so that cuts and blood lie over the hair, while the swellings
    // lie under it. The cut is shown even when blood is switched off.
    for (const FacePart& part : faceParts) {
        if (num::lt(boxer.facialDamage.*part.damage, open)) continue;
        layer(part.cut);
        if (settings.blood) layer(part.blood, int((control.*part.bloodFrame)[side]));
    }
    if (alreadyCut && settings.blood) layer(sCutmanBloodChest);
}

// A lifted tool is nearer to us, and half gone, so that the face can be seen.
void oCornerArm::onDraw() {
    const oCornerMiniGame& game = *first<oCornerMiniGame>();
    // Nothing is drawn before the lesson is finished, or for a side that is idle.
    if (!first<oControl>()->cornerGameTutorial.finished || game.isIdle(side)) return;
    pen.colour = pal::lemon;
    draw::outline(circle(x, y, radius));
    pen.colour = white;

    // Slides a tenth of the way in each drawn frame, towards 200 in state 1, else towards the
    // resting place of the tool in hand. It is added to both x and y below, so the tool moves
    // along a diagonal.
    yadd = num::lerp(yadd, state == 1 ? 200 : mode == CutmanTool::cut ? 6 : 0, 0.1);
    // Without pressure the lift is 1 and the tool twice its size; at 5 it is 0.5 and one and a
    // half times; from 10 on the tool lies flat.
    const double lift = 1 - std::fmin(pressure / 10, 1);
    draw::Look look = {.xscale = 1 + lift, .yscale = 1 + lift, .angle = -lift, .alpha = opacity};
    const double left = x + yadd, top = y + yadd + pressureJitter + lift;
    draw::sprite(sCutmanTool, mode, left, top, look);
    // The used picture goes over the clean one, and shows more the fuller this tool is: at half of
    // saturationMax it has half the opacity.
    look.alpha *= saturation[mode] / saturationMax;
    draw::sprite(sCutmanToolUsed, mode, left, top, look);
}

// ---- The labels ----

// Both corners have a column in the middle, where no thumb lies on it.
constexpr double columnWidth = 150, columnTop = 44;
static double columnOf(int side) {
    return side == 0 ? canvasWidth / 2 - 6 - columnWidth : canvasWidth / 2 + 6;
}

// The steps follow the boxer's own threshold: at 60 the words change at 10, 30 and 60. The tests
// go from the worst down, so the first that fits is right.
static const char* conditionOf(double damage, double open) {
    if (num::ge(damage, open)) return "UI_CornerGame_CondCutOpen";
    if (num::ge(damage, open / 2)) return "UI_CornerGame_CondBadSwelling";
    if (num::ge(damage, open / 6)) return "UI_CornerGame_CondSwelling";
    return "UI_CornerGame_CondFine";
}

static void drawBar(double x, double y, double height, double share, int colour) {
    pen.colour = colour;
    // A full bar is 134 wide, the column less 8 on either side; a share of 0.4 gives 54. The share
    // is not limited here, so one above 1 would run out of the column.
    draw::fill(rectangle(x, y, std::round((columnWidth - 16) * share), height));
    pen.colour = white;
}

static void drawPressure(const oCornerArm& arm, double x, double y) {
    constexpr double height = 12;
    // The widest goes first and the shorter ones over it, which leaves navy up to 0.4, moss up to
    // 0.76 and maroon beyond.
    drawBar(x, y, height, 1, pal::maroon);
    drawBar(x, y, height, 0.76, pal::moss);
    drawBar(x, y, height, 0.4, pal::navy);
    // The colour comes from the arm's own limits, but the zones behind it from the fixed shares
    // above; a change to heals, hurts or pressureMax has to be carried over to them. The bar is
    // lower than the zones, so that they show round it.
    const int colour = num::ge(arm.pressure, arm.hurts)   ? pal::scarlet
                       : num::ge(arm.pressure, arm.heals) ? pal::green
                                                          : pal::azure;
    drawBar(x, y + 2, height - 4, arm.pressure / arm.pressureMax, colour);
}

static void DrawDamageLabel(const oCornerMiniGame& game, int side) {
    const oCornerArm& arm = *game.cornerArm[side];
    // No label without a part under the tool; the negative area must not reach faceParts.
    if (arm.area < 0 || game.isIdle(side)) return;
    const pBoxer& boxer = game.boxerOf(side);
    const FacePart& part = faceParts[arm.area];
    const double damage = boxer.facialDamage.*part.damage;

    const double left = columnOf(side), x = left + 8;
    draw::stretched(sBoxNew1, 0, left, columnTop, columnWidth, 112);
    const auto line = [&](double y, int colour, std::string_view text) {
        TextShadowMarkup(left + columnWidth / 2, columnTop + y, Align::centre, Align::top, colour,
                         pal::ink, text, 1);
    };
    // The computer's side shows no button, as nobody there can press it.
    const std::string button = game.cm_is_cpu(side) ? "" : Icon(Verb::special, side) + " ";
    const std::string fresh = button + Loc("UI_CornerGame_WarnRefreshTool");
    LocSetFont(Font::caps);
    constexpr const char* modeName[] = {"UI_CornerGame_ToolSwell", "UI_CornerGame_ToolCut"};
    if (!arm.usedUp())
        line(5, pal::orange, Loc(modeName[arm.mode]));
    else if (arm.blinking)
        line(5, pal::orange, fresh);
    if (num::lt(arm.pressure, arm.hurts))
        line(23, white, Loc("UI_CornerGame_PressureLabel"));
    else if (arm.blinking)
        line(23, pal::coral, Loc("UI_CornerGame_TooMuchPressure"));
    drawPressure(arm, x, columnTop + 41);

    line(58, white, LocF("UI_CornerGame_ZoneLabel", Loc(part.label)));
    drawBar(x, columnTop + 78, 22, 1, pal::ink);
    // Measured against 150, so damage of 60 fills 0.4 of the bar. The colours change at fixed
    // amounts, whatever the boxer's threshold is.
    drawBar(x, columnTop + 78, 22, damage / 150,
            num::lt(damage, 10)   ? pal::green
            : num::lt(damage, 60) ? pal::violet
                                  : pal::red);
    line(81, white, Loc(conditionOf(damage, boxer.damageThresh)));

    // A used-up tool goes before any advice on the part, and that hint blinks while the others
    // stand still.
    const std::string hint = arm.usedUp()          ? fresh
                             : num::ge(damage, 60) ? Loc("UI_CornerGame_UseCottonSwab")
                             : num::gt(damage, 0)  ? Loc("UI_CornerGame_UseSwellPad")
                                                   : Loc("UI_CornerGame_InGoodShape");
    // The hint has its own box at the outer edge of the screen, away from the column in the
    // middle.
    const double edge = side == 0 ? 8 : canvasWidth - 8 - columnWidth;
    draw::stretched(sBoxBlack, 0, edge, columnTop, columnWidth, 26);
    if (!arm.usedUp() || arm.blinking)
        TextShadowMarkup(edge + columnWidth / 2, columnTop + 5, Align::centre, Align::top, white,
                         pal::ink, hint, 1);
}

// ---- What the buttons do ----

static void DrawInstructions(int side) {
    // Starts 6 under the label's box. The box is made for four lines, so a fifth key needs a
    // larger one.
    constexpr double top = columnTop + 118, step = 18;
    draw::stretched(sBoxBlack, 0, columnOf(side), top, columnWidth, 4 * step + 8);
    LocSetFont(Font::body);
    double y = top + 5;
    for (const char* key : {"UI_CornerGame_HintMoveTool", "UI_CornerGame_HintSwitchTool",
                            "UI_CornerGame_HintApplyPressure", "UI_CornerGame_HintRefreshTool"}) {
        TextShadowMarkup(columnOf(side) + 8, y, Align::left, Align::top, white, pal::ink,
                         Loc(key, side), 1);
        y += step;
    }
}

static void drawSkipPrompt(const oCornerMiniGame& game, int side) {
    const double agreed = game.startHeld[side];
    const KeepPen kept;
    // Fully opaque from 25 on, so that the first moments of holding can be seen.
    pen.alpha = std::fmin(0.75 + agreed / 100, 1);
    const double x = side == 0 ? 16 : canvasWidth - 16;
    const Align align = side == 0 ? Align::left : Align::right;
    // At 100 this side has agreed, and the text names the other player: 2 for side 0 and 1 for
    // side 1.
    const std::string text = agreed < 100 ? Loc("UI_CornerGame_SkipHold", side)
                                          : LocF("UI_CornerGame_SkipWaiting", 2 - side);
    TextShadowMarkup(x, 12, align, Align::top, white, pal::ink, text);
    if (game.cm_is_cpu(1 - side)) takeTapsOnPrompt(x, 12, align, text);
}

static void drawLesson(TapAreas& ready) {
    constexpr double width = 693, height = 393;
    constexpr double left = (canvasWidth - width) / 2, top = (canvasHeight - height) / 2;
    draw::stretched(sBoxBlack, 0, left, top, width, height);
    draw::stretched(sBoxNewTitleRed, 0, left + 3, top + 15, width - 6, 26);
    LocSetFont(Font::body);
    pen.colour = white;
    pen.halign = Align::centre;
    pen.valign = Align::top;
    draw::markup(canvasWidth / 2, top + 20,
                 Loc("UI_CornerGame_InstrTitle") + "\n\n" + Loc("UI_CornerGame_InstrSubtitle"));

    // With the touch pad on the screen the text starts further in and is wrapped to a narrower
    // width.
    const bool thumbs = touchPadIsSeen();  // then the lesson stands between them
    // The empty lines push the text down, clear of the title, which is drawn separately.
    std::string text = "\n\n\n\n";
    for (const char* step : {"1", "2", "3"})
        text += Loc("UI_CornerGame_InstrStep" + std::string(step)) + "\n\n";
    text += Loc("UI_CornerGame_InstrStep4") + "\n";
    for (const auto& [zone, colour] :
         {std::pair{"Green", "[c_green]"}, {"Red", "[c_red]"}, {"Blue", "[c_blue]"}})
        text += std::string(12, ' ') + colour + Loc("UI_CornerGame_InstrZone" + std::string(zone)) +
                "[/c]\n";
    // The spaces move the last words to the right; a narrower text needs fewer.
    text += "\n" + Loc("UI_CornerGame_InstrStep5") + "\n\n" + std::string(thumbs ? 64 : 80, ' ') +
            Loc("UI_CornerGame_InstrGoodLuck");
    pen.halign = Align::left;
    pen.valign = Align::middle;
    const double x = thumbs ? 200 : left + 32;
    const draw::TextLook wrapped{.width = left + width - 32 - x};
    draw::markup(x, canvasHeight / 2, text, wrapped);
    // The text is centred on the screen, so its foot is half its height below the middle. It has
    // to be measured with the same wrapping it was drawn with.
    const double foot = canvasHeight / 2 + markupSize(text, wrapped).height / 2;
    // The area is made anew in each frame, as it follows the foot of the text, whose height
    // depends on the language and the wrapping.
    ready.clear();
    ready.add(0, {x + 120, foot - 36, left + width, foot + 12});
}

void oCornerMiniGame::onDrawScreen() {
    const KeepPen kept;
    // Until the lesson is finished it takes the place of all labels and prompts.
    if (!first<oControl>()->cornerGameTutorial.finished) return drawLesson(ready);
    for (int side : {0, 1}) DrawDamageLabel(*this, side);
    LocSetFont(Font::caps);
    for (int side : {0, 1}) {
        if (cm_is_cpu(side)) continue;
        DrawInstructions(side);
        // DrawInstructions has left the body font set, and the prompt is to be in capitals.
        LocSetFont(Font::caps);
        drawSkipPrompt(*this, side);
    }
    // With the computer in both corners the loop has drawn no prompt, so side 0 gets one here,
    // which can also be tapped.
    if (cm_is_cpu(0) && cm_is_cpu(1)) drawSkipPrompt(*this, 0);
}
