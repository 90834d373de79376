#include "fight/art/painters.h"

#include "data/boxer_art.h"
#include "data/tables.h"
#include "fight/boxer.h"
#include "match/tapes/tape_draw.h"

void BoxerDrawLayers(pBoxer& boxer) {
    const BoxerArt& art = boxerArt(boxer.sprite);
    const Fighter& man = *boxer.fighter;
    const auto paint = [&](Sprite layer, int colour) {
        TapeSprite(layer, boxer.frame, boxer.x, boxer.y + boxer.z, boxer.facing,
                   boxer.yscale + boxer.height, 0, colour);
    };
    paint(art.body, tables.skinCol[man.skinCol]);
    paint(art.boots, tables.clothingCol[man.bootsCol]);
    paint(art.shorts, tables.clothingCol[man.shortsCol]);
    paint(art.waistband, tables.clothingCol[man.waistbandCol]);
    paint(art.face[man.faceStyle], white);
    paint(art.hair[man.hairStyle], tables.hairCol[man.hairCol]);
    paint(art.gloves, tables.glovesCol[man.glovesCol]);
}
