/*
 * Draws each boxer's panel from his current state: portrait, name, stamina bar, heart and a small
 * figure coloured by injury. DrawHealthBars calls drawFighter for the sides asked for; drawFighter
 * gives portrait, figure and name to a Still kept for that side, and draws heart, bar and warning
 * frames outside it. The helpers share one pen, so a colour or alpha set for one part is put back
 * before the next. During the control tutorial the text of the open dialog decides which parts
 * stand out.
 */
#include "match/screens/health_bars.h"

#include <array>
#include <cmath>
#include <numbers>
#include <string>

#include "activities/tutorial_gate.h"
#include "data/palette.h"
#include "data/pictures/displays.h"
#include "data/pictures/interface.h"
#include "data/tables.h"
#include "engine/clock.h"
#include "engine/still.h"
#include "engine/world.h"
#include "fight/art/figures.h"
#include "fight/boxer.h"
#include "match/control.h"
#include "shell/menu_nav.h"
#include "text/dialog.h"
#include "text/draw_text.h"

// ---- Where it all stands ----

constexpr double top = 9, panelWidth = 232, panelHeight = 50;
constexpr double portraitSize = 48, barWidth = 167, barHeight = 14;

struct PanelPlace {
    double panel, heart, figure;  // their left edges
};
// Left to right, side 0 has panel, heart, figure, and side 1 has figure, panel, heart. The hearts
// follow their panels by 4 pixels (10 + 232 + 4 = 246, 504 + 232 + 4 = 740), so a new panelWidth
// needs new numbers here.
constexpr PerSide<PanelPlace> places = {{{10, 246, 300}, {504, 740, 472}}};
constexpr PerSide<int> corners = {pal::scarlet, pal::azure};

// A light that comes and goes so many times a second.
static double glow(double perSecond) {
    // Runs from -1 to 1; a caller that wants an alpha has to shift it, as drawFigure does.
    return std::sin(2 * std::numbers::pi * perSecond * gameClock.milliseconds() / 1000);
}

// True only while the tutorial is on and the first dialog box holds exactly the text of this key.
// With no box open the empty Ref makes it false.
static bool trainerExplains(const char* key) {
    if (!controlTutorial()) return false;
    const Ref<oDialogBoxGUI> box = first<oDialogBoxGUI>();
    return box && box->text == Loc(key);
}

// ---- The heart ----

static void drawHeart(const pBoxer& boxer, double x) {
    const double centre = x + panelHeight / 2, middle = top + 21;
    const double size = 2 * boxer.pulse;
    draw::sprite(sHeart, 0, centre, middle, {.xscale = size, .yscale = size, .tint = pal::scarlet});
    LocSetFont(Font::caps);
    // The number shown falls as heartrate rises: 30.5 is floored to 30 and appears as 120.
    TextShadow(centre, middle - 5, Align::centre, Align::middle, white, black,
               std::to_string(150 - int(std::floor(boxer.heartrate))), 1);
    LocSetFont(Font::ringside);
    TextShadow(centre, middle + 19, Align::centre, Align::middle, white, black, Loc("HUD_BPM"), 1);
}

// ---- The face ----

static int portraitFrame(const oControl& control, const pBoxer& boxer, double shudder) {
    // The order decides which face wins: a visible shudder goes before being down, and being down
    // before being vulnerable.
    if (num::ge(std::abs(shudder), 0.5)) return 1;
    if (boxer.state == BoxerState::down) return 2 + control.tick2;
    return boxer.isVulnerable ? 2 + control.tick : 0;
}

static void drawPortrait(const oControl& control, int side, double x) {
    constexpr Sprite faces[] = {ui_face, sPortrait1, sPortrait2, sPortrait3, sPortrait4};
    constexpr Sprite hairs[] = {sEmpty,         sPortraitHair1, sPortraitHair2, sPortraitHair3,
                                sPortraitHair4, sPortraitHair5, sPortraitHair6, sPortraitHair7};
    const pBoxer& boxer = control.boxerOf(side);
    const Fighter& fighter = *boxer.fighter;
    // Swings by at most half of hitshake, up and down. Below a hitshake of 1 it cannot reach the
    // half pixel that portraitFrame asks for, so the face stays calm while the last of the shaking
    // fades.
    const double shudder = std::sin(boxer.shaketime * 1.2) * boxer.hitshake * 0.5;
    const double y = top + 1 + shudder;
    const int frame = portraitFrame(control, boxer, shudder);
    const int skin = tables.skinCol[fighter.skinCol];
    // Every layer is drawn at the same x and y, so the pictures must share one origin, and all of
    // them shudder together.
    const auto layer = [&](Sprite picture, double frame, int tint = white, double alpha = 1) {
        draw::sprite(picture, frame, x, y, {.tint = tint, .alpha = alpha});
    };

    // While he is down, the ground fills up again as he gathers his wits.
    const double awake = boxer.state == BoxerState::down
                             ? num::clamp(boxer.recoverCurrent / boxer.recoverTarget, 0, 1)
                             : 1;
    // With recoverCurrent at 30 and recoverTarget at 120, awake is 0.25 and the lowest 12 of 48
    // pixels are filled.
    const double filled = portraitSize * awake;
    pen.colour = pal::ink;
    draw::fill(rectangle(x, y, portraitSize, portraitSize));
    pen.colour = pal::moss;
    draw::fill(rectangle(x, y + portraitSize - filled, portraitSize, filled));
    pen.colour = white;

    layer(faces[fighter.faceStyle], frame, skin);
    // The light picture holds the frames of all faces in a row, with ui_face's frame count as the
    // stride. Each face therefore needs as many frames as ui_face.
    layer(sPortraitLight, fighter.faceStyle * ui_face->frames + frame);
    struct Eye {
        double damage, bleeding;
        Sprite swelling, bruise, cut, blood;
    };
    const FacialDamage& face = boxer.facialDamage;
    const Eye eyes[] = {{face.leftEye, control.bleedingFrameLE[side], sPortraitSwellingLeft,
                         sPortraitBruisingLeft, sPortraitCutLeft, sPortraitBleedingLeft},
                        {face.rightEye, control.bleedingFrameRE[side], sPortraitSwellingRight,
                         sPortraitBruisingRight, sPortraitCutRight, sPortraitBleedingRight}};
    const double limit = boxer.damageThresh;
    // Four stages, 0 to 3, one for each quarter of the limit: damage 30 of 100 gives int(1.2) = 1.
    // At the full limit the product is 4, which min brings back to the last stage.
    const auto closed = [&](const Eye& eye) {
        return limit > 0 ? std::min(3, int(4 * num::clamp(eye.damage / limit, 0, 1))) : 0;
    };
    for (const Eye& eye : eyes) layer(eye.swelling, closed(eye), skin);
    // Bruises go by damage itself and not by the limit: unseen up to 25, half strength at 75, full
    // at 125.
    for (const Eye& eye : eyes)
        layer(eye.bruise, closed(eye), white, num::clamp(eye.damage / 100 - 0.25, 0, 1));
    if (num::ge(face.nose, limit) || num::ge(face.lips, limit))
        layer(sPortraitNoseBleeding, std::floor(control.bleedingFrame[side]));
    // Cuts open only once the damage reaches the limit, where closed() is at its last stage; frame
    // 3 of the cut matches that.
    for (const Eye& eye : eyes) {
        if (num::lt(eye.damage, limit)) continue;
        layer(eye.cut, 3);
        layer(eye.blood, std::floor(eye.bleeding));
    }
    const int hair = tables.hairCol[fighter.hairCol];
    layer(hairs[fighter.hairStyle], frame, hair);
    // Style 0 has no light of its own, so the frames of this picture start at style 1.
    if (fighter.hairStyle > 0) layer(sPortraitHairLight, fighter.hairStyle - 1, litHair(hair));
    layer(sPortraitOutline, 0);
}

// ---- The little man ----

struct Pain {
    double from;
    int colour;
    double flashes;  // a second; 0: steady
};
// Must stay sorted from the highest threshold down, because painOf takes the first that fits: an
// injury of 65 passes 100 and 80 and stops at 50. The last entry also serves as the answer when
// nothing fits.
constexpr Pain pains[] = {{100, rgb(255, 0, 0), 0},
                          {80, rgb(255, 160, 64), 5},
                          {50, rgb(255, 160, 64), 1.2},
                          {20, rgb(255, 255, 0), 1.2},
                          {0, rgb(0, 128, 0), 0}};

static const Pain& painOf(double injury) {
    for (const Pain& pain : pains) {
        if (num::ge(injury, pain.from)) return pain;
    }
    return pains[4];
}

// The part that the trainer points at now; -1: none.
static int partExplained(oControl& control) {
    if (!trainerExplains("D_ControlTut_HUDInjury")) {
        control.injuryTutPhase = 0;
        return -1;
    }
    const int part = int(control.injuryTutPhase);
    // Each call moves on by 0.05, so a part stays lit for about 20 calls and all five take about
    // 100 before the phase wraps to the head. This relies on one call per frame.
    control.injuryTutPhase = std::fmod(control.injuryTutPhase + 3.0 / 60, 5);
    return part;
}

static void drawFigure(const oControl& control, int side, double x, int shown) {
    const Injuries& hurt = control.boxerOf(side).injuryStatus;
    struct Part {
        Sprite picture;
        double injury;
        int lesson;  // when the trainer points at it
    };
    // Hands share a lesson, and so do arms, so both light up together. A `shown` of -1 matches
    // none of them.
    const Part parts[] = {
        {sInjuryHandL, hurt.leftHand, 4}, {sInjuryHandR, hurt.rightHand, 4},
        {sInjuryArmL, hurt.leftArm, 3},   {sInjuryArmR, hurt.rightArm, 3},
        {sInjuryBody, hurt.body, 2},      {sInjuryJaw, hurt.jaw, 1},
        {sInjuryHead, hurt.head, 0},
    };
    draw::stretched(sHeartPanel, 0, x - 2, top - 5, 32, panelHeight + 10);
    const double y = top - 3;
    draw::sprite(sInjuryBase, 0, x, y);
    for (const Part& part : parts) {
        const Pain& pain = painOf(part.injury);
        const bool lit = part.lesson == shown;
        // The part being explained is held steady, so that it differs from flashing injuries of
        // the same yellow.
        const double alpha = pain.flashes > 0 && !lit ? 0.5 + 0.5 * glow(pain.flashes) : 1;
        draw::sprite(part.picture, 0, x, y,
                     {.tint = lit ? rgb(255, 255, 0) : pain.colour, .alpha = alpha});
    }
    draw::sprite(sInjuryOutline, 0, x, y);
}

// ---- Name and breath ----

static void drawStamina(const pBoxer& boxer, double x, double y) {
    pen.colour = black;
    draw::fill(rectangle(x, y, barWidth, barHeight));
    pen.colour = white;
    const auto share = [&](Sprite bar, double amount) {
        draw::part(bar, 0, {0, 0, std::round(barWidth * amount / 100), barHeight}, x, y);
    };
    // The bright bar goes first and the dark one over it, so bright remains only between stamina
    // and maxStamina. With 50 and 80 the dark part is 84 pixels wide and the bright one reaches
    // 134.
    share(sStaminaBright, boxer.maxStamina);
    share(sStaminaDark, boxer.stamina);
    draw::sprite(sStaminaOutline, 0, x, y);
    const KeepPen kept;
    const std::string label = Loc("HUD_Stamina");
    LocSetFont(Font::ringside);
    // Measured in the ringside font, so this has to come before the switch to bodyBold.
    const bool tall = textSize(label).height > barHeight;  // as eastern signs are
    if (!tall) LocSetFont(Font::bodyBold);
    const double size = tall ? 0.75 : 1;
    // The transform is not reset by hand below, so `kept` has to be declared before it.
    pen.transform = placed(x + std::floor(barWidth / 2), y + barHeight / 2 + 1, 0, size, size);
    TextShadow(0, 0, Align::centre, Align::middle, white, black, label, 1);
}

static void drawFrame(double x, double y, double width, double height) {
    pen.colour = pal::lemon;
    draw::outline(rectangle(x, y, width, height), 2);
    pen.colour = white;
}

static void drawFighter(oControl& control, int side) {
    const pBoxer& boxer = control.boxerOf(side);
    const PanelPlace& place = places[side];
    const double x = place.panel + 57, y = top + 28;
    // Worked out before the Still is shown, so the lesson moves on once per call whatever the
    // Still does with its lambda.
    const int shown = side == 0 ? partExplained(control) : -1;
    static PerSide<Still> stills;
    stills[side].show([&] {
        draw::stretched(sFighterPanel, 0, place.panel, top, panelWidth, panelHeight);
        draw::stretched(sHeartPanel, 0, place.heart, top, panelHeight, panelHeight);
        pen.colour = corners[side];
        draw::fill(rectangle(place.panel + 1, top, panelWidth - 2, 2));
        pen.colour = white;
        drawPortrait(control, side, place.panel + 1);
        drawFigure(control, side, place.figure, shown);
        LocSetFont(Font::caps);
        TextShadow(x, y, Align::left, Align::bottom, white, black,
                   NameTickerText(boxer.fighter->nameID, barWidth), 1);
    });
    drawHeart(boxer, place.heart);
    drawStamina(boxer, x, y);

    // On for 250 milliseconds, then off for 250: 1100 gives 4 and shows the frames, 1300 gives 5
    // and hides them.
    if (side == 0 && trainerExplains("D_ControlTut_HUDAction") &&
        int(gameClock.milliseconds()) / 250 % 2 == 0) {
        drawFrame(x - 2, y - 2, barWidth + 4, barHeight + 4);
        drawFrame(place.heart, top, panelHeight, panelHeight);
    }
    if (boxer.isVulnerable) {
        // One wave lasts about 0.31 seconds; its negative half is clamped to 0, so the frame is
        // gone for half of that time.
        pen.alpha = num::clamp(std::sin(gameClock.microseconds() * 0.00002), 0, 1);
        drawFrame(place.panel, top, panelWidth, panelHeight);
        pen.alpha = 1;
    }
}

void DrawHealthBars(oControl& control, bool one, bool two) {
    const KeepPen kept;
    if (one) drawFighter(control, 0);
    if (two) drawFighter(control, 1);
}
