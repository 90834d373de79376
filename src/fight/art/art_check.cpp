/*
 * Checks that the boxer's pictures agree with each other and with the punch tables that the fight
 * uses. Each helper adds a text for every mismatch and goes on, so one run names them all.
 * boxerArtFaults gathers the list, and checkBoxerArt reports it.
 */
#include "fight/art/art_check.h"

#include "data/boxer_art.h"
#include "data/pictures/boxer.h"
#include "data/pictures/poses.h"
#include "engine/log.h"
#include "fight/attack_tables.h"
#include "fight/boxer/punch.h"
#include "fight/punch_start.h"

using Faults = std::vector<std::string>;

static void expectFrames(Faults& faults, Sprite picture, int least) {
    if (picture->frames < least)
        faults.push_back(std::string(picture->name) + " has " + std::to_string(picture->frames) +
                         " frames and needs " + std::to_string(least));
}

// Everything that a boxer wears needs pictures that match those of his body.
static void expectLayers(Faults& faults, Sprite body) {
    const BoxerArt& art = boxerArt(body);
    // boxerArt gives the entry of another body if this one has none of its own.
    if (art.body != body) faults.push_back(std::string(body->name) + " has no layers");
    for (Sprite layer : {art.boots, art.shorts, art.waistband, art.gloves, art.hair[1]}) {
        if (layer != hairBald &&
            (layer->frames != body->frames || layer->width != body->width ||
             layer->xorigin != body->xorigin || layer->yorigin != body->yorigin))
            faults.push_back(std::string(layer->name) + " doesn't fit " + body->name);
    }
}

// Pictures count from 0, hence the 1 that is added: a punch that lands in picture 3 and has a
// chain window of 2 needs 6 pictures, and one that doesn't chain needs 5.
static void expectPunches(Faults& faults, const AttackTable& punches, bool chains) {
    for (int type = 0; type < attackTypes; ++type) {
        const Sprite body = punches.sprite[type];
        const BoxerArt& art = boxerArt(body);
        // The next punch may follow in the last pictures, but not before this one has landed.
        expectFrames(faults, body,
                     punches.frame[type] + 1 + (chains ? chainWindow(AttackType(type)) : 1));
        expectLayers(faults, body);
        // The table says when and where the punch hits, the art where the drawn fist is; if only
        // one of them is changed, it shows here.
        if (art.lands != punches.frame[type] || art.xlands != punches.length[type] ||
            art.ylands != punches.height[type])
            faults.push_back(std::string(body->name) + " doesn't land where its fist is");
    }
}

Faults boxerArtFaults() {
    Faults faults;
    const AttackTables punches = standardAttacks(false);
    expectPunches(faults, punches.attack, true);
    expectPunches(faults, punches.attackBody, true);
    // Close punches don't chain, so one picture after the landing is enough.
    expectPunches(faults, punches.attackClose, false);
    expectPunches(faults, punches.attackCloseBody, false);

    // The least each movement can do with. The floor pictures need 4, for instance, because
    // showDown goes up to picture 3.
    const struct {
        Sprite body;
        int least;
    } moves[] = {{sBoxerHurtSmall, 5}, {sBoxerHurtSmallBody, 5},
                 {sBoxerClinchIn, 6},  {sBoxerPush, 6},
                 {sBoxerOverhand, 6},  {sHeadbuttBase, 8},
                 {sBoxerSlipLeft, 6},  {sBoxerSlipRight, 6},
                 {back_floor, 4},      {belly_floor, 4},
                 {sBoxerIdle, 1},      {sBoxerMove, 4},
                 {head_ko, 2},         {belly_ko, 2}};
    for (const auto& [body, least] : moves) {
        expectFrames(faults, body, least);
        expectLayers(faults, body);
    }
    return faults;
}

void checkBoxerArt() {
    static bool checked = false;
    if (checked) return;
    // Set before the work, so later calls report nothing again.
    checked = true;
    for (const std::string& one : boxerArtFaults()) fault(one);
}
