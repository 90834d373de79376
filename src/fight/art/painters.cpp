/*
 * Turns a boxer's state into a stack of pictures for the screen and the tape. BoxerDrawLayers
 * takes the pose to show, works out one placing and one frame for all layers, then walks the
 * outfit in order, so that later pictures cover earlier ones. Flag and blood are made on surfaces
 * that the boxer keeps, and are recorded apart. What he wears hangs on the global booking and
 * record as well as on his fighter.
 */
#include "fight/art/painters.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "activities/sparring_gate.h"
#include "data/boxer_art.h"
#include "data/career/booking.h"
#include "data/career/record.h"
#include "data/pictures/boxer.h"
#include "data/room_names.h"
#include "data/tables.h"
#include "engine/num.h"
#include "fight/art/impact.h"
#include "fight/art/masked.h"
#include "fight/art/shown_pose.h"
#include "fight/boxer.h"
#include "shell/gfx.h"

// ---- What he shows ----

// The kind of bout that was booked. IsStreetFight() asks for the place instead.
static bool bookedAsBrawl() { return booking.nextGame == BoutKind::street; }

enum class Hands { gloved, wrapped, bare };
// A street bout bares the hands only in rm_streetArena; in another room it gives wraps, and so
// does a bare-knuckle bout for a man whose own status is a different one.
static Hands hands() {
    if (record.professionalStatus == ProfessionalStatus::bareKnuckle ||
        (bookedAsBrawl() && inRoom(rm_streetArena)))
        return Hands::bare;
    const bool rough = bookedAsBrawl() || booking.nextGame == BoutKind::bareKnuckle;
    return rough ? Hands::wrapped : Hands::gloved;
}

static bool wearsHeadgear() {
    const bool amateur = record.professionalStatus == ProfessionalStatus::amateur;
    return SparActive() || (amateur && !bookedAsBrawl());
}

Outfit outfitOf(const pBoxer& boxer, Sprite pose) {
    const BoxerArt& art = boxerArt(pose);
    const Fighter& man = *boxer.fighter;
    const int skin = tables.skinCol[man.skinCol];
    const auto& cloth = tables.clothingCol;

    Outfit layers;
    // hairBald stands for no picture at all, so an empty entry in the art costs no layer. At most
    // 20 layers come together here, with gloves and hair, and Outfit has room for 24.
    const auto add = [&](Sprite picture, int colour, double alpha = 1,
                         BoxerLayer::Kind kind = BoxerLayer::tinted) {
        if (picture != hairBald) layers.push_back({picture, colour, alpha, kind});
    };
    // A pose without a bare-handed picture keeps its gloved body. The blood below takes the same
    // picture, so it ends at the same outline.
    const Sprite body = hands() == Hands::gloved || art.bare == hairBald ? pose : art.bare;
    add(body, skin);
    add(art.face[man.faceStyle], skin);
    if (boxer.cutOpen) add(body, white, boxer.bodyBloodAlpha, BoxerLayer::blood);
    add(art.boots, cloth[man.bootsCol]);
    add(art.laces, cloth[man.lacesCol]);
    add(art.shorts, cloth[man.shortsCol]);
    // The flag takes the shorts' own picture as its mask, and comes before waistband and pattern
    // so that they lie over it.
    if (boxer.myShortsFlag > 0) add(art.shorts, white, 1, BoxerLayer::flag);
    add(art.waistband, cloth[man.waistbandCol]);
    add(art.pattern[man.patternStyle], cloth[man.patternCol]);
    if (hands() == Hands::gloved) {
        add(art.gloves, tables.glovesCol[man.glovesCol]);
        add(art.glovesS, man.secondaryCol, boxer.secColAlpha);
        add(art.glovesH, white);
        add(art.wraps, cloth[man.wrapsCol]);
    } else {
        add(art.bareH, white);
        if (hands() == Hands::wrapped) add(art.bareWraps, cloth[man.wrapsCol]);
    }
    if (boxer.cutOpen) add(art.bruise, white);
    if (wearsHeadgear()) {
        add(art.headgear, cloth[man.shortsCol]);
        add(art.headgearH, white);
    } else {
        // Hair that has lost pigment is drawn twice, white below and its colour above: at 0.7 the
        // white shows through by 0.3. At 1 it would be covered, so it is left out.
        if (boxer.hairPigment < 1) add(art.hair[man.hairStyle], white);
        add(art.hair[man.hairStyle], tables.hairCol[man.hairCol], boxer.hairPigment);
        add(art.hairH[man.hairStyle], white);
    }
    if (boxer.amIFat) {
        add(hands() == Hands::gloved ? art.fat : art.bareFat, skin);
        add(hands() == Hands::gloved ? art.fatH : art.bareFatH, white);
    }
    add(art.tattoo[man.tattooStyle], white);
    return layers;
}

// ---- Painting it ----

// Who hangs backwards turns about his shoulders: this far is a point of his height moved ahead.
static double hangsAhead(const ShownPose& shown, double height) {
    constexpr double shoulders = 42;
    // With a tilt of 30 the feet, at height 0, move 21 ahead; a point at 42 stays, and what is
    // higher goes back.
    return (shoulders - height) * std::sin(shown.tilt * std::numbers::pi / 180);
}

BoxerPlacing placingOf(const pBoxer& boxer, const ShownPose& shown) {
    return {.x = boxer.x + (shown.ahead + hangsAhead(shown, 0)) * boxer.facing,
            .y = boxer.y + boxer.z,
            .xscale = double(boxer.facing),
            .yscale = shownHeight(boxer),
            .angle = boxer.isDown() ? 0 : boxer.rotation + shown.tilt * boxer.facing};
}

// Who is rocked sees stars, until he lies on the canvas.
static void drawStars(const pBoxer& boxer, const ShownPose& shown) {
    constexpr double above = 4;
    const auto& crowns = boxerArt(shown.pose).crown;
    // A pose may have more frames than crowns: the last crown then serves for the rest. There must
    // be at least one.
    const auto crown = crowns[std::min(std::size_t(shown.frame), crowns.size() - 1)];
    TapeSprite(sDizzyStars, loopFrame(sDizzyStars),
               boxer.x + (crown.ahead + shown.ahead + hangsAhead(shown, crown.up)) * boxer.facing,
               boxer.y + boxer.z - crown.up * shownHeight(boxer) - above);
}

// Inside, skin lies on skin, so the one behind sinks into a cool shade. They change places with
// every punch: who comes forward is in the light at once.
static void shadeBehind(pBoxer& boxer) {
    constexpr double touching = 26, apart = 34;
    const Ref<pBoxer> other = boxer.opponent;
    const bool behind = other && !boxer.isDown() && !other->isDown() &&
                        boxer.depth > other->depth && std::abs(boxer.y - other->y) < 16;
    const double away = behind ? std::abs(boxer.x - other->x) : apart;
    // 26 apart or nearer counts as fully covered, 34 or more as not at all; 30 gives 0.5.
    const double covered = num::clamp((apart - away) / (apart - touching), 0, 1);
    // Light comes back fast and shade creeps in: from 1 towards 0 it is 0.4 after one call, from 0
    // towards 1 only 0.12.
    boxer.shade = num::lerp(boxer.shade, covered, covered < boxer.shade ? 0.6 : 0.12);
}

static int shaded(int colour, double shade) {
    if (shade < 0.02) return colour;
    const auto part = [&](int shift, double loss) {
        return int((colour >> shift & 255) * (1 - loss * shade)) << shift;
    };
    // The highest byte loses least, which keeps the shade cool: white at full shade becomes 204,
    // 209 and 229, from the lowest byte up.
    return part(0, 0.2) | part(8, 0.18) | part(16, 0.1);
}

void BoxerDrawLayers(pBoxer& boxer) {
    // Each call eases the shade by one step, so the reflection pass uses the value as it stands.
    if (!gfx.gfxReflectPass) shadeBehind(boxer);
    const ShownPose shown = shownPose(boxer);
    const double frame = float(shown.frame);  // rounded as a tape rounds it, for all layers alike
    const auto [x, y, xscale, yscale, angle] = placingOf(boxer, shown);
    for (const BoxerLayer& layer : outfitOf(boxer, shown.pose)) {
        if (layer.kind == BoxerLayer::tinted) {
            TapeSprite(layer.picture, frame, x, y, xscale, yscale, angle,
                       shaded(layer.colour, boxer.shade), layer.alpha);
        } else if (gfx.gfxReflectPass) {
            // The reflection goes without flag and blood, and nothing of them is recorded for it.
            continue;
        } else if (layer.kind == BoxerLayer::flag) {
            const ShortsFlag flag{layer.picture, frame,         flags, double(boxer.myShortsFlag),
                                  boxer.flag_ox, boxer.flag_oy, x,     y,
                                  xscale,        yscale,        angle, layer.alpha};
            BoxerShortsFlag(boxer.flagSurf, flag);
            TapeRecordShortsFlag(flag);
        } else {
            const BloodMask blood{
                layer.picture, frame, boxer.bloodxx, boxer.bloodyy, x, y, xscale, yscale,
                angle,         1,     layer.alpha};
            BoxerBloodMask(boxer.bloodSurf, blood);
            TapeRecordBloodMask(blood);
        }
    }
    if (boxer.isVulnerable && boxer.state != BoxerState::down && !gfx.gfxReflectPass)
        drawStars(boxer, shown);
}
