#pragma once
// Which pictures make up the boxer in the ring. A pose is known by the picture of its body; what he
// wears, his face and his hair lie over it, drawn at the same frame and place:
//
//     const BoxerArt& art = boxerArt(sBoxerJab);
//     draw::sprite(art.shorts, frame, x, y, {.tint = clothingCol[fighter.shortsCol]});
//
// Where a layer shows nothing in a pose, it holds hairBald. The table is made by tools/boxers from
// assets/boxers/names.txt.

#include <vector>

#include "engine/sprite.h"

struct BoxerArt {
    Sprite body;
    Sprite fat, boots, laces, shorts, waistband;
    Sprite pattern[2], tattoo[2], face[5], hair[8];  // by the fighter's style; 0 is none
    Sprite bruise, headgear;
    Sprite gloves, glovesS, glovesH, wraps;  // S: shade, H: highlight
    Sprite bare, bareH, bareWraps;           // instead of body and gloves; H: light
    Sprite bareFat, bareFatH;                // the belly behind bare fists
    Sprite headgearH, hairH[8], fatH;        // their light, never tinted

    // The frame in which a blow meets the opponent, and where: ahead of the feet and above them.
    // -1: this pose strikes nobody.
    int lands, xlands, ylands;

    struct Spot {
        int ahead, up;
    };
    // Of a punch: the frames of sBoxerAimed that can stand for its contact, and the fist in each.
    int firstAim;
    std::vector<Spot> aims;
    // Of a pose that meets a punch: for each frame, where the other one's fist has to be.
    std::vector<Spot> takes;

    std::vector<Spot> crown;  // the top of his head, in each frame
};

// The pose with this body; a picture that is no boxer's body gives that of sBoxerIdle.
const BoxerArt& boxerArt(Sprite body);
