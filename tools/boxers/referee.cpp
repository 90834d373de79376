/*
 * Draws a strip of pictures for each pair of a pose and an official, with dress, hair and build
 * taken from a table. drawReferees shares the pairs out to the workers, builds the skeletons of a
 * pose and sets their pictures side by side. picture puts the shapes together, slims them and has
 * them rendered with a colour for each part and tone. The tie and the moustache are dotted on
 * last, straight into the finished image.
 */
#include "referee.h"

#include <array>
#include <functional>

#include "render.h"
#include "surface.h"
#include "workers.h"

using Tones = std::array<int, 5>;  // 0xRRGGBB: the line round a part, then from shade to light

struct Official {
    Tones skin, shirt, hair;
    int hairStyle;  // as a boxer's; 0 bald
    bool belly, moustache;
    int bow;
};

constexpr Tones trousers = {0x0C0A14, 0x0C0A14, 0x171429, 0x242244, 0x3A3A63};
constexpr Tones shoes = {0x0C0A14, 0x0C0A14, 0x171429, 0x3A3A63, 0x7E8CAB};
// Tones 1 and 2 have the same colour, so this skin shows three steps from shade to light and not
// four.
constexpr Tones fair = {0x6D3D2B, 0x9F6342, 0x9F6342, 0xD09367, 0xF0BF92};
constexpr Tones brown = {0x3F231D, 0x6D3D2B, 0x6D3D2B, 0x9F6342, 0xD09367};
constexpr Tones dark = {0x201618, 0x3F231D, 0x3F231D, 0x6D3D2B, 0x9F6342};
// He is not whom people came to see: his shirt stays darker than the canvas.
constexpr Tones greyShirt = {0x242244, 0x3A3A63, 0x56608A, 0x7E8CAB, 0x7E8CAB};
constexpr Tones blueShirt = {0x0F1B3C, 0x183468, 0x215FA6, 0x215FA6, 0x348BD8};

constexpr Official officials[] = {
    // Lets them fight while the face holds.
    {fair,
     greyShirt,
     {0x3A3A63, 0x56608A, 0x7E8CAB, 0xACBCCB, 0xACBCCB},
     1,
     false,
     false,
     0x0C0A14},
    // Has seen worse, and ate well afterwards.
    {dark, greyShirt, {0x0C0A14, 0x0C0A14, 0x171429, 0x201618, 0x3D2726}, 0, true, true, 0xAB2231},
    // Calls the doctor for a nosebleed.
    {fair,
     blueShirt,
     {0x7B3517, 0xB65B1C, 0xB65B1C, 0xE68A21, 0xFBBB32},
     5,
     false,
     false,
     0x0C0A14},
    // By the book.
    {brown,
     blueShirt,
     {0x0C0A14, 0x0C0A14, 0x171429, 0x201618, 0x3D2726},
     2,
     false,
     false,
     0x0C0A14},
};

// 0xAB2231 gives 0xAB, 0x22 and 0x31, as each cast keeps only the lowest eight bits; the result is
// opaque.
static Colour rgb(int c) { return {uint8_t(c >> 16), uint8_t(c >> 8), uint8_t(c), 255}; }

// He has no boxer's muscles, and hides less of a boxer for it.
static void slim(Figure& figure) {
    constexpr float share = 0.78f;
    for (Shape& shape : figure) {
        // The torso counts as a limb here. The head keeps its size, and so does what is neither
        // skin, trunks nor belly, such as hair and boots.
        const bool limbs = isSkin(shape.part) && shape.part != Part::Head;
        if (!limbs && shape.part != Part::Trunks && shape.part != Part::Belly) continue;
        shape.ra *= share, shape.rb *= share;
        if (!shape.round) continue;
        shape.radii = shape.radii * share;
        // The distance to an ellipsoid uses both radii and inverse, so they must change together:
        // a radius of 2 becomes 1.56, and its inverse goes from 0.5 to about 0.64. A cone's
        // inverse depends on its length alone and stays.
        shape.inverse = shape.inverse * (1 / share);
    }
}

static Image picture(const Skeleton& posed, const Official& who) {
    const Skeleton skeleton = onGrid(posed);
    const Vec neck = skeleton.neck;
    const bool faces = skeleton.chest.forward.z > 0;
    // From behind the line is 2.6 higher, so the shirt covers more of the neck.
    const float collar =  // above it the throat is bare, or the nape
        neck.y - viewTilt * neck.z + (faces ? 0.6f : 3.2f);
    const Paint paint = [&](Part part, int tone, Vec at) {
        const auto of = [tone](const Tones& tones) { return rgb(tones[size_t(tone)]); };
        switch (part) {
            case Part::Torso: return of(at.y > collar ? who.skin : who.shirt);
            case Part::LeftArm:
            case Part::RightArm: return of(who.shirt);
            case Part::Trunks:
            case Part::LeftLeg:
            case Part::RightLeg: return of(trousers);
            case Part::LeftBoot:
            case Part::RightBoot: return of(shoes);
            case Part::Belly: return of(who.shirt);
            case Part::Hair: return of(who.hair);
            // Parts without a case of their own, the head among them, are bare skin.
            default: return of(who.skin);
        }
    };
    Figure figure = buildClothed(skeleton);
    if (who.hairStyle) figure = figure + buildHair(skeleton, who.hairStyle);
    if (who.belly) figure = figure + buildBelly(skeleton);
    // This has to follow the belly, which is slimmed along with the rest.
    slim(figure);
    Image out = renderDressed(skeleton, figure, rgb(who.skin[3]), paint);

    const auto dot = [&](Vec p, int colour) {
        const Vec seen = Camera{}.seen(p);
        const int x = int(seen.x), y = int(seen.y);
        // Only pixels that already show something are coloured, so a dot cannot stick out of the
        // figure. Depth is not compared, which is why the dots are kept for the front view.
        if (out.inside(x, y) && out.at(x, y).a) out.at(x, y) = rgb(colour);
    };
    if (faces) {  // a bow tie, a moustache
        for (float l : {-1.6f, -0.6f, 0.6f, 1.6f})
            dot(neck + skeleton.chest.at(3.6f, -0.6f, l), who.bow);
        if (who.moustache)
            for (float l : {-1.6f, -0.6f, 0.4f})
                dot(skeleton.skull + skeleton.head.at(5.0f, -1.9f, l), who.hair[1]);
    }
    return out;
}

void drawReferees(const std::vector<Pose>& poses, const std::string& out) {
    inParallel(poses.size() * std::size(officials), [&](size_t job) {
        // The officials change fastest: with four of them, job 6 is the second pose and the third
        // man, whose file begins with referee3.
        const Pose& pose = poses[job / std::size(officials)];
        const size_t man = job % std::size(officials);
        const std::vector<Skeleton> skeletons = buildSkeletons(pose.frames);
        // Each frame gets a cell 96 wide, so five frames make a strip of 480 by 96.
        Image strip(96 * int(skeletons.size()), 96);
        for (size_t i = 0; i < skeletons.size(); ++i)
            draw(strip, picture(skeletons[i], officials[man]), 96 * int(i), 0);
        writePng(out + "/referee" + std::to_string(man + 1) + pose.name + ".png", strip);
    });
}
