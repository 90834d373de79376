#include "fight/art/figures.h"

#include <algorithm>
#include <cmath>

#include "data/boxer_art.h"
#include "data/career/people.h"
#include "data/sprites.h"
#include "data/tables.h"
#include "engine/clock.h"
#include "engine/num.h"
#include "engine/rooms.h"
#include "fight/art/masked.h"
#include "input/tap_areas.h"
#include "shell/session.h"
#include "text/draw_text.h"
#include "text/letters.h"

// ---- As in the ring ----

void draw_figure(const Fighter& fighter, const Figure& figure, double x, double y) {
    const BoxerArt& art = boxerArt(figure.body);
    const auto paint = [&](Sprite layer, int colour, double alpha = 1) {
        if (layer == hairBald || alpha <= 0) return;
        draw::sprite(layer, figure.frame, x, y,
                     {figure.xscale, figure.yscale, 0, figure.silhouette ? black : colour, alpha});
    };
    const int skin = tables.skinCol[fighter.skinCol];
    const auto& cloth = tables.clothingCol;
    const bool coloured = !figure.silhouette;

    paint(figure.body, skin);
    paint(art.face[fighter.faceStyle], skin);
    if (figure.pigment < 1) paint(art.hair[fighter.hairStyle], white);
    paint(art.hair[fighter.hairStyle], tables.hairCol[fighter.hairCol], figure.pigment);
    paint(art.gloves, tables.glovesCol[fighter.glovesCol]);
    paint(art.glovesS, black, 0.5);
    paint(art.glovesH, white);
    paint(art.wraps, cloth[fighter.wrapsCol]);
    paint(art.shorts, cloth[fighter.shortsCol]);
    if (figure.flag && coloured && fighter.flagStyle > 0)
        draw_shorts_flag_ui(art.shorts, fighter.flagStyle, figure.frame, figure.xscale,
                            figure.yscale, x, y);
    paint(art.pattern[fighter.patternStyle], cloth[fighter.patternCol]);
    paint(art.waistband, cloth[std::max(fighter.waistbandCol, 0)]);
    paint(art.boots, cloth[fighter.bootsCol]);
    paint(art.laces, cloth[fighter.lacesCol]);
    if (fighter.fat) paint(art.fat, skin);
    if (figure.tattoo && coloured) paint(art.tattoo[fighter.tattooStyle], white);
}

// ---- Large figures, of pictures with one frame for each pose ----

struct Colours {
    int skin, hair, gloves, shorts, waistband, wraps;
};

// A record without looks has the first colour of everything.
static Colours coloursOf(const Fighter& fighter) {
    const auto& cloth = tables.clothingCol;
    if (fighter.waistbandCol < 0)
        return {tables.skinCol[0], tables.hairCol[0], tables.glovesCol[0],
                cloth[0],          cloth[0],          cloth[0]};
    return {tables.skinCol[fighter.skinCol],     tables.hairCol[fighter.hairCol],
            tables.glovesCol[fighter.glovesCol], cloth[fighter.shortsCol],
            cloth[fighter.waistbandCol],         cloth[fighter.wrapsCol]};
}

// Null when the style has no picture of its own.
template <std::size_t Count>
static Sprite styled(const Sprite (&pictures)[Count], int style) {
    return style >= 0 && style < int(Count) ? pictures[style] : nullptr;
}

static double middleOfRoom() { return currentRoom().width / 2.0; }
static double footOfRoom() { return currentRoom().height; }

static void drawPose(double scale, const Fighter& fighter, const Colours& colours, int pose,
                     double x, double y) {
    constexpr Sprite faces[] = {sTOTFace0, sTOTFace1, sTOTFace2, sTOTFace3, sTOTFace4};
    constexpr Sprite hairs[] = {nullptr,   sTOTHair1, sTOTHair2, sTOTHair3,
                                sTOTHair4, sTOTHair5, sTOTHair6, sTOTHair7};
    const auto paint = [&](Sprite layer, int colour) {
        if (layer) draw::sprite(layer, pose, x, y, {scale, scale, 0, colour});
    };
    paint(sTOTBase, colours.skin);
    paint(sTOTShorts, colours.shorts);
    paint(sTOTWaistband, colours.waistband);
    paint(sTOTArms, colours.skin);
    paint(sTOTGloves, colours.gloves);
    paint(sTOTWraps, colours.wraps);
    paint(styled(faces, fighter.faceStyle), colours.skin);
    paint(styled(hairs, fighter.hairStyle), colours.hair);
}

void draw_char_pose(double scale, const Fighter& fighter, int pose, double x, double y,
                    bool silhouette) {
    if (!silhouette) return drawPose(scale, fighter, coloursOf(fighter), pose, x, y);
    for (Sprite shape : {sTOTBase, sTOTArms, sTOTGloves, sTOTWraps})
        draw::sprite(shape, pose, x, y, {scale, scale, 0, black});
}

void draw_char_pose(double scale, const Fighter& fighter, int pose) {
    draw_char_pose(scale, fighter, pose, middleOfRoom(), footOfRoom());
}

static Shader greyscale("greyscale", R"(
    void main() {
        vec4 seen = picture(uv) * tint;
        pixel = vec4(vec3(dot(seen.rgb, vec3(0.299, 0.587, 0.114))), seen.a);
    })");

void draw_char_pose_gilded(double scale, const Fighter& fighter, int pose, double x, double y,
                           int tint, double amount, std::optional<Rect> clip) {
    const double xorigin = sTOTBase->xorigin * scale, yorigin = sTOTBase->yorigin * scale;
    const Surface statue(int(std::ceil(sTOTBase->width * scale)),
                         int(std::ceil(sTOTBase->height * scale)));
    {
        // Metal shines alike on skin, hair and gloves.
        constexpr Colours metal{white, white, white, white, white, white};
        const DrawOn on(statue);
        pen.shader = &greyscale;
        drawPose(scale, fighter, metal, pose, xorigin, yorigin);
        pen.shader = nullptr;
        pen.blend = blend::multiply;
        draw::stretched(sPixel, 0, 0, 0, statue->width, statue->height, {.tint = tint});
    }
    const KeepPen kept;
    if (clip) pen.clip = *clip;
    if (num::lt(amount, 1)) draw_char_pose(scale, fighter, pose, x, y);
    draw::sprite(statue, 0, x - xorigin, y - yorigin, {.alpha = amount});
}

static void drawOnTheScales(double scale, const Fighter& fighter, bool belt, double x, double y) {
    const auto paint = [&](Sprite layer, int colour) {
        if (layer) draw::sprite(layer, 0, x, y, {scale, scale, 0, colour});
    };
    constexpr Sprite faces[] = {weighinFace1, weighinFace2, weighinFace3, weighinFace4,
                                weighinFace5};
    constexpr Sprite hairs[] = {nullptr,      weighinHair1, weighinHair2, weighinHair3,
                                weighinHair4, weighinHair5, weighinHair6, weighinHair7};
    const Colours colours = coloursOf(fighter);
    paint(weighinBodySuccess, colours.skin);
    paint(weightinShorts, colours.shorts);
    paint(weightinGlovesUp, colours.gloves);
    paint(weightinWrapsUp, colours.wraps);
    paint(styled(faces, fighter.faceStyle), colours.skin);
    paint(styled(hairs, fighter.hairStyle), colours.hair);
    if (belt) paint(beltCloseup, white);
}

void draw_winning_character(double scale, bool belt, double x, double y) {
    if (people.fighterPlayer) drawOnTheScales(scale, *people.fighterPlayer, belt, x, y);
}

void draw_winning_character(double scale, bool belt) {
    draw_winning_character(scale, belt, middleOfRoom(), footOfRoom());
}

void draw_newspaper_character(double scale, bool belt, int index, double x, double y) {
    draw::stretched(sCrowdNews, 0, 243, y - 120, 176, 120);
    if (index >= 0 && index < int(people.proFighter.size()) && people.proFighter[index])
        drawOnTheScales(scale, *people.proFighter[index], belt, x, y);
}

// ---- The editor ----

void DrawCharEditPreview(const Fighter& fighter) {
    constexpr double size = 3, left = GUIWidth / 1.8, floor = GUIHeight / 1.5;
    const double clock = gameClock.microseconds() * 0.000009;
    const auto show = [&](Sprite body, double x) {
        draw_figure(fighter,
                    {.body = body,
                     .frame = std::floor(clock),
                     .xscale = size,
                     .yscale = size + fighter.height,
                     .pigment = fighter.pigment},
                    x, floor);
    };
    show(sBoxerIdle, left + 64);
    show(sBoxerJab, left + 192);
}

constexpr int chosenColour = rgb(255, 160, 64);

void DrawCharEditRows(const CharEditRows& rows) {
    constexpr double rowHeight = 24, textX = 32, further = 8, top = GUIHeight / 5;
    constexpr double valueX = GUIWidth / 4 - 16;
    const int count = int(rows.labels.size());
    for (int i = 0; i < count; ++i) {
        const double down = rowHeight * i;
        const bool selected = i == rows.selected;
        draw::stretched(sUnderGloveLine, selected, 116, 98 + down, 220, 16, {.tint = black});
        draw::stretched(sBoxTitlePanel, 0, 1, 94 + down, selected ? 140 : 130, 22,
                        {.tint = rgb(73, 106, 135)});
    }
    LocSetFont(21);
    for (int i = 0; i < int(rows.values.size()); ++i)
        TextShadow(valueX, top + 17 + rowHeight * i, Align::left, Align::middle,
                   i < int(rows.valueColours.size()) ? rows.valueColours[i] : white, black,
                   LocUpper(rows.values[i]));
    for (int i = 0; i < int(rows.swatches.size()); ++i) {
        const double y = top + 4 + rowHeight * i;
        draw::sprite(sColBox, 0, valueX, y, {.xscale = 2, .tint = rows.swatches[i]});
        draw::sprite(sColBoxOverlay, 0, valueX, y, {.xscale = 2});
    }
    LocSetFont(20);
    for (int i = 0; i < count; ++i) {
        const double y = top + fontMargin + rowHeight * i;
        const std::string label = LocUpper(rows.labels[i]);
        if (i != rows.selected) {
            TextShadow(textX, y, Align::left, Align::top, white, black, label);
            continue;
        }
        const double glove = gameClock.microseconds() * 0.000008;
        draw::sprite(sGlove, glove, textX + further - 24, top + 16 + rowHeight * i);
        Text(textX + further, y, Align::left, Align::top, chosenColour, label);
    }
}

void DrawPopupMenu(std::string_view title, std::span<const std::string> rows, int selected,
                   double x, double y, TapAreas* taps) {
    constexpr double rowHeight = 24, margin = 25, titleHeight = 24;
    LocSetFont(20);
    double width = textSize(title).width;
    for (const std::string& row : rows) width = std::max(width, textSize(row).width);
    width += 2 * margin;
    const double height = 43 + rowHeight * double(rows.size()) + 8;
    if (x == -1) x = (GUIWidth - width) / 2;
    if (y == -1) y = (GUIHeight - height) / 2;
    y = std::min(y, GUIHeight - height - 4);

    draw::stretched(sBoxNew1, 0, x, y + 19, width, height - 19);
    draw::stretched(sBoxNew1, 0, x, y, width, titleHeight);
    draw::stretched(sBoxNewTitleBlueLight, 0, x + 3, y + 3, width - 6, 18);
    TextShadow(x + width / 2, y + 11, Align::centre, Align::middle, white, black, title);
    for (int i = 0; i < int(rows.size()); ++i) {
        const double top = y + 43 + rowHeight * i;
        Text(x + width / 2, top, Align::centre, Align::top, i == selected ? chosenColour : white,
             rows[i]);
        if (taps) taps->add(i, {x, top - 3, x + width, top - 3 + rowHeight});
    }
    pen.halign = Align::left;
    pen.valign = Align::top;
    pen.colour = white;
}
