/*
 * Paints fighters for menus as stacks of tinted layers. drawBoxerFigure takes its layers from the
 * art that belongs to the given body; the larger figures use fixed sets of pictures, with colours
 * gathered by coloursOf and lights mixed by litHair and litLeather. Later layers cover earlier
 * ones, so the order of the calls is part of the picture. The winner and newspaper functions look
 * their man up in people and hand him to drawOnTheScales.
 */
#include "fight/art/figures.h"

#include <algorithm>
#include <cmath>

#include "data/boxer_art.h"
#include "data/career/people.h"
#include "data/pictures/boxer.h"
#include "data/pictures/career.h"
#include "data/pictures/interface.h"
#include "data/tables.h"
#include "engine/num.h"
#include "engine/rooms.h"
#include "fight/art/masked.h"

// ---- As in the ring ----

void drawBoxerFigure(const Fighter& fighter, const Figure& figure, double x, double y) {
    const BoxerArt& art = boxerArt(figure.body);
    const auto paint = [&](Sprite layer, int colour, double alpha = 1) {
        // hairBald stands for no layer at all. Hair with pigment 0 stops here too, and only the
        // white below it is left.
        if (layer == hairBald || alpha <= 0) return;
        draw::sprite(layer, figure.frame, x, y,
                     {figure.xscale, figure.yscale, 0, figure.silhouette ? black : colour, alpha});
    };
    const int skin = tables.skinCol[fighter.skinCol];
    const auto& cloth = tables.clothingCol;
    const bool coloured = !figure.silhouette;

    paint(figure.body, skin);
    paint(art.face[fighter.faceStyle], skin);
    paint(art.shorts, cloth[fighter.shortsCol]);
    if (figure.flag && coloured && fighter.flagStyle > 0)
        draw_shorts_flag_ui(art.shorts, fighter.flagStyle, figure.frame, figure.xscale,
                            figure.yscale, x, y);
    paint(art.pattern[fighter.patternStyle], cloth[fighter.patternCol]);
    // Below 0 in a record without looks (see coloursOf), which would read before the table's
    // start.
    paint(art.waistband, cloth[std::max(fighter.waistbandCol, 0)]);
    paint(art.boots, cloth[fighter.bootsCol]);
    paint(art.laces, cloth[fighter.lacesCol]);
    // Bare fists are this same layer in the colour of his skin, without shade, highlight or wraps.
    paint(art.gloves, figure.bareFists ? skin : tables.glovesCol[fighter.glovesCol]);
    if (!figure.bareFists) {
        paint(art.glovesS, black, 0.5);
        paint(art.glovesH, white);
        paint(art.wraps, cloth[fighter.wrapsCol]);
    }
    // After the light on him, which the gloves' layer brings: it would shine through black hair.
    if (figure.pigment < 1) paint(art.hair[fighter.hairStyle], white);
    // At pigment 0.7 the colour covers the white below it by 70 percent.
    paint(art.hair[fighter.hairStyle], tables.hairCol[fighter.hairCol], figure.pigment);
    paint(art.hairH[fighter.hairStyle], white);
    if (fighter.fat) {
        paint(art.fat, skin);
        paint(art.fatH, white);
    }
    if (figure.tattoo && coloured) paint(art.tattoo[fighter.tattooStyle], white);
}

// ---- Large figures, of pictures with one frame for each pose ----

// Black stays black however much light is multiplied with it. So what shines on hair is a lighter
// tone of its own, in a layer of its own. Black shines blue, red stays red.
int litHair(int colour) {
    // Only tones whose brightest channel is under 150 get the extra shine. Black has darkness 150
    // and becomes (33, 34, 51), a dark blue; (180, 30, 20) has none and becomes (240, 40, 26).
    const int brightest = std::max({colour & 255, colour >> 8 & 255, colour >> 16 & 255});
    const int darkness = std::max(150 - brightest, 0);
    const auto channel = [&](int shift, double shine) {
        return std::min((colour >> shift & 255) * 4 / 3 + int(darkness * shine), 255);
    };
    return rgb(channel(0, 0.22), channel(8, 0.23), channel(16, 0.34));
}

struct Colours {
    int skin, hair, gloves, shorts, waistband, wraps;
};

// A record without looks has the first colour of everything.
static Colours coloursOf(const Fighter& fighter) {
    const auto& cloth = tables.clothingCol;
    // A negative waistband marks such a record, and its other colour fields are then not read.
    if (fighter.waistbandCol < 0)
        return {tables.skinCol[0], tables.hairCol[0], tables.glovesCol[0],
                cloth[0],          cloth[0],          cloth[0]};
    return {tables.skinCol[fighter.skinCol],     tables.hairCol[fighter.hairCol],
            tables.glovesCol[fighter.glovesCol], cloth[fighter.shortsCol],
            cloth[fighter.waistbandCol],         cloth[fighter.wrapsCol]};
}

// A lamp in gloves of this colour.
static int litLeather(int colour) {
    // Black leather gives (54, 50, 44), a warm grey. A red of 200 would reach 304 and stops at
    // 255.
    const auto channel = [&](int shift, int more) {
        return std::min((colour >> shift & 255) * 5 / 4 + more, 255);
    };
    return rgb(channel(0, 54), channel(8, 50), channel(16, 44));
}

// Null when the style has no picture of its own.
template <std::size_t Count>
static Sprite styled(const Sprite (&pictures)[Count], int style) {
    // The hair tables hold null for style 0 as well, so one test covers the bald and numbers
    // outside the table.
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
    paint(sTOTGlovesLight, litLeather(colours.gloves));
    paint(styled(faces, fighter.faceStyle), colours.skin);
    // One picture holds the lights of all faces, a run of poses for each: with three poses, face 2
    // in pose 1 takes frame 2 * 3 + 1 = 7.
    if (styled(faces, fighter.faceStyle))
        draw::sprite(sTOTLight, fighter.faceStyle * sTOTBase->frames + pose % sTOTBase->frames, x,
                     y, {scale, scale});
    paint(sTOTWraps, colours.wraps);
    // The bald end here, so only hair may follow this line.
    if (!styled(hairs, fighter.hairStyle)) return;
    paint(hairs[fighter.hairStyle], colours.hair);
    // The runs begin with style 1, as style 0 has no hair: with three poses, style 3 in pose 2
    // takes frame 8.
    draw::sprite(sTOTHairLight,
                 (fighter.hairStyle - 1) * sTOTBase->frames + pose % sTOTBase->frames, x, y,
                 {scale, scale, 0, litHair(colours.hair)});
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

// The weights add up to 1, so white stays white. The tint goes in before the grey is taken, so it
// can change the brightness but bring no colour.
Shader greyscale("greyscale", R"(
    void main() {
        vec4 seen = picture(uv) * tint;
        pixel = vec4(vec3(dot(seen.rgb, vec3(0.299, 0.587, 0.114))), seen.a);
    })");

void draw_char_pose_gilded(double scale, const Fighter& fighter, int pose, double x, double y,
                           int tint, double amount, std::optional<Rect> clip) {
    // Drawn this far in, the pose fits a sheet that begins at its top left corner. The last line
    // takes the same off again, which puts the statue's origin at x, y.
    const double xorigin = sTOTBase->xorigin * scale, yorigin = sTOTBase->yorigin * scale;
    const Surface statue(int(std::ceil(sTOTBase->width * scale)),
                         int(std::ceil(sTOTBase->height * scale)));
    {
        // Metal shines alike on skin, hair and gloves.
        constexpr Colours metal{white, white, white, white, white, white};
        const DrawOn on(statue);
        pen.shader = &greyscale;
        drawPose(scale, fighter, metal, pose, xorigin, yorigin);
        // Off before the tint is multiplied in, or the tint would turn grey too.
        pen.shader = nullptr;
        pen.blend = blend::multiply;
        draw::stretched(sPixel, 0, 0, 0, statue->width, statue->height, {.tint = tint});
    }
    const KeepPen kept;
    // Set once the sheet is done, so it cuts the coloured man and the statue alike, but not the
    // sheet.
    if (clip) pen.clip = *clip;
    // At amount 0.6 the statue covers his colours by 60 percent.
    if (num::lt(amount, 1)) draw_char_pose(scale, fighter, pose, x, y);
    draw::sprite(statue, 0, x - xorigin, y - yorigin, {.alpha = amount});
}

constexpr Sprite weighInFaces[] = {weighinFace1, weighinFace2, weighinFace3, weighinFace4,
                                   weighinFace5};
constexpr Sprite weighInHairs[] = {nullptr,      weighinHair1, weighinHair2, weighinHair3,
                                   weighinHair4, weighinHair5, weighinHair6, weighinHair7};

// Pigment below 1: it turns white with age.
static void drawWeighInHair(double scale, const Fighter& fighter, double pigment, double x,
                            double y) {
    const Sprite hair = styled(weighInHairs, fighter.hairStyle);
    if (!hair) return;
    const int colour = coloursOf(fighter).hair;
    const auto faded = [&](int shift) {
        return int(num::lerp(255, colour >> shift & 255, pigment));
    };
    // At pigment 0.5 a channel of 55 becomes 155, halfway to 255. The light is mixed from this
    // faded tone, so that it suits the hair as it is seen.
    const int seen = rgb(faded(0), faded(8), faded(16));
    draw::sprite(hair, 0, x, y, {scale, scale, 0, seen});
    draw::sprite(weighinHairLight, fighter.hairStyle - 1, x, y, {scale, scale, 0, litHair(seen)});
}

// Hair gets full pigment here, whatever his record says, unlike in drawOnScales. The belt comes
// last and lies over everything.
static void drawOnTheScales(double scale, const Fighter& fighter, bool belt, double x, double y) {
    const auto paint = [&](Sprite layer, int colour) {
        if (layer) draw::sprite(layer, 0, x, y, {scale, scale, 0, colour});
    };
    const Colours colours = coloursOf(fighter);
    paint(weighinBodySuccess, colours.skin);
    paint(weightinShorts, colours.shorts);
    paint(weightinGlovesUp, colours.gloves);
    paint(weighinGlovesLight, litLeather(colours.gloves));
    paint(styled(weighInFaces, fighter.faceStyle), colours.skin);
    if (styled(weighInFaces, fighter.faceStyle))
        draw::sprite(weighinLight, fighter.faceStyle, x, y, {scale, scale});
    paint(weightinWrapsUp, colours.wraps);
    drawWeighInHair(scale, fighter, 1, x, y);
    if (belt) paint(beltCloseup, white);
}

void drawOnScales(double scale, const Fighter& fighter, bool madeWeight, double x, double y) {
    const auto paint = [&](Sprite layer, int colour) {
        if (layer) draw::sprite(layer, madeWeight ? 0 : 1, x, y, {scale, scale, 0, colour});
    };
    const Colours colours = coloursOf(fighter);
    draw::sprite(weighinmachine, madeWeight ? 0 : 1, x + 12 * scale, y, {scale, scale});
    paint(madeWeight ? weighinBodyMade : weighinBodyFail, colours.skin);
    if (madeWeight)
        paint(styled(weighInFaces, fighter.faceStyle), colours.skin);
    else
        draw::sprite(weighinFaceFail, fighter.faceStyle, x, y, {scale, scale, 0, colours.skin});
    // The lights for a made weight come first, one for each of five faces, then those for a failed
    // one: face 2 takes frame 2 or 7.
    const int light = fighter.faceStyle + (madeWeight ? 0 : int(std::size(weighInFaces)));
    draw::sprite(weighinVerdictLight, light, x, y, {scale, scale});
    drawWeighInHair(scale, fighter, fighter.pigment, x, y);
    paint(weighinBodyTrousers, colours.shorts);
}

void draw_winning_character(double scale, bool belt, double x, double y) {
    if (people.fighterPlayer) drawOnTheScales(scale, *people.fighterPlayer, belt, x, y);
}

void draw_winning_character(double scale, bool belt) {
    draw_winning_character(scale, belt, middleOfRoom(), footOfRoom());
}

void draw_newspaper_character(double scale, bool belt, int index, double x, double y) {
    // The crowd keeps its place across, whatever x is, and its foot is at y. An index out of range
    // or an empty place leaves it without a man.
    draw::stretched(sCrowdNews, 0, 243, y - 120, 176, 120);
    if (index >= 0 && index < int(people.proFighter.size()) && people.proFighter[index])
        drawOnTheScales(scale, *people.proFighter[index], belt, x, y);
}
