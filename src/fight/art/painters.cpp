#include "fight/art/painters.h"

#include <algorithm>

#include "activities/sparring_gate.h"
#include "data/boxer_art.h"
#include "data/career/booking.h"
#include "data/career/record.h"
#include "data/room_names.h"
#include "data/sprites.h"
#include "data/tables.h"
#include "engine/clock.h"
#include "fight/art/impact.h"
#include "fight/art/masked.h"
#include "fight/boxer.h"
#include "shell/gfx.h"

// ---- What he shows ----

// The kind of bout that was booked. IsStreetFight() asks for the place instead.
static bool bookedAsBrawl() { return booking.nextGame == BoutKind::street; }

enum class Hands { gloved, wrapped, bare };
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

Outfit BoxerLayers(const pBoxer& boxer, Sprite pose) {
    const BoxerArt& art = boxerArt(pose);
    const Fighter& man = *boxer.fighter;
    const int skin = tables.skinCol[man.skinCol];
    const auto& cloth = tables.clothingCol;

    Outfit layers;
    const auto add = [&](Sprite picture, int colour, double alpha = 1,
                         BoxerLayer::Kind kind = BoxerLayer::tinted) {
        if (picture != hairBald) layers.push_back({picture, colour, alpha, kind});
    };
    const Sprite body = hands() == Hands::gloved || art.bare == hairBald ? pose : art.bare;
    add(body, skin);
    add(art.face[man.faceStyle], skin);
    if (boxer.cutOpen) add(body, white, boxer.bodyBloodAlpha, BoxerLayer::blood);
    add(art.boots, cloth[man.bootsCol]);
    add(art.laces, cloth[man.lacesCol]);
    add(art.shorts, cloth[man.shortsCol]);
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

// A computer boxer who stands or walks may change his mind with every frame: a pose of his that
// doesn't last isn't shown, but his guard is up at once. A player sees at once what he does.
static Sprite settledPose(pBoxer& boxer) {
    constexpr int settles = 3;
    const int now = gameClock.frame;
    const bool atOnce = boxer.controller != Controller::computer ||
                        boxer.state != BoxerState::free || boxer.sprite == boxer.spriteBlock;
    if (atOnce || !boxer.shownPose || boxer.sprite == boxer.shownPose) {
        boxer.shownPose = boxer.sprite;
        boxer.poseWaitsSince = now;
    } else if (now - boxer.poseWaitsSince >= settles) {
        boxer.shownPose = boxer.sprite;
    }
    return boxer.shownPose;
}

// A punch lands when the picture of its contact is the nearest one, so that one shows. And who
// steps backwards still springs in the first half of his step: its pictures run backwards from
// there.
static double shownFrame(const pBoxer& boxer, Sprite pose) {
    const int frames = pose->frames;
    if (boxerArt(pose).lands >= 0) return std::min(num::round(boxer.frame), frames - 1.0);
    const bool backwards =
        pose == boxer.spriteMove && boxer.frameSpeed > 0 && num::sign(boxer.hspd) == -boxer.facing;
    if (!backwards) return boxer.frame;
    return (frames / 2 - int(boxer.frame) + frames) % frames;
}

void BoxerDrawLayers(pBoxer& boxer) {
    const Sprite settled = settledPose(boxer);
    const bool impact = showsImpact(boxer);
    const Sprite pose = impact ? boxer.impactPose : settled;
    const double frame = impact ? boxer.impactFrame : shownFrame(boxer, pose), x = boxer.x,
                 y = boxer.y + boxer.z, xscale = boxer.facing, yscale = shownHeight(boxer),
                 angle = boxer.rotation;
    for (const BoxerLayer& layer : BoxerLayers(boxer, pose)) {
        if (layer.kind == BoxerLayer::tinted) {
            TapeSprite(layer.picture, frame, x, y, xscale, yscale, angle, layer.colour,
                       layer.alpha);
        } else if (gfx.gfxReflectPass) {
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
}
