// Rules hang on the boxer's art: when a punch lands, how long a stagger holds, which layers belong
// together.

#include "data/boxer_art.h"

#include <gtest/gtest.h>

#include "data/pictures/boxer.h"
#include "data/pictures/poses.h"

// The landing frame and the point of contact must match exactly, while the frame count is only a
// lower bound. The jab, for example, needs at least 6 frames and must land on frame 2 at (26, 45).
TEST(BoxerArt, BlowsLandWhereTheRulesExpectThem) {
    const struct {
        Sprite body;
        int frames;  // at least
        int lands, x, y;
    } blows[] = {
        {sBoxerJab, 6, 2, 26, 45},           {sBoxerStraight, 7, 2, 26, 43},
        {sBoxerLeftHook, 9, 3, 23, 39},      {sBoxerRightHook, 9, 3, 23, 43},
        {sBoxerLeftUppercut, 10, 4, 24, 49}, {sBoxerRightUppercut, 10, 4, 24, 49},
        {sBoxerJabBody, 6, 2, 24, 34},       {sBoxerStraightBody, 7, 2, 24, 32},
        {sBoxerLeftHookBody, 9, 3, 22, 32},  {sBoxerRightHookBody, 9, 3, 22, 32},
        {sBoxerLeftCutBody, 10, 4, 23, 38},  {sBoxerRightCutBody, 10, 4, 23, 38},
        {sBoxerCloseLeftHigh, 7, 5, 24, 44}, {sBoxerCloseRightHigh, 7, 5, 24, 44},
        {sBoxerCloseLeftBody, 7, 5, 26, 34}, {sBoxerCloseRightBody, 7, 5, 26, 34},
        {sBoxerOverhand, 6, 2, 22, 40},      {sHeadbuttBase, 8, 4, 16, 40},
    };
    for (const auto& blow : blows) {
        const BoxerArt& art = boxerArt(blow.body);
        // A lookup that returned the art of another body would make the checks below meaningless,
        // so this one ends the whole test; the others go on to the next blow and name the sprite
        // that failed.
        ASSERT_EQ(art.body, blow.body);
        EXPECT_GE(blow.body->frames, blow.frames) << blow.body->name;
        EXPECT_EQ(art.lands, blow.lands) << blow.body->name;
        EXPECT_EQ(art.xlands, blow.x) << blow.body->name;
        EXPECT_EQ(art.ylands, blow.y) << blow.body->name;
    }
}

TEST(BoxerArt, OtherMovesHaveTheFramesThatTheirStatesWaitFor) {
    for (Sprite hurt : {sBoxerHurtSmall, sBoxerHurtSmallBody}) EXPECT_GE(hurt->frames, 5);
    for (Sprite move : {sBoxerClinchIn, sBoxerPush, sBoxerSlipLeft, sBoxerSlipRight})
        EXPECT_GE(move->frames, 6) << move->name;
    for (Sprite floor : {back_floor, belly_floor}) EXPECT_EQ(floor->frames, 4);
    // Frames divided by the rate give seconds, and 60 turns them into game frames, so the fall
    // takes two thirds of a second. Adding frames to the sprite needs a matching rise in its rate.
    EXPECT_EQ(head_ko->frames / head_ko->rate * 60, 40);  // a fall lasts 40 frames of the game
    // The step back borrows the shorts of the dodge (see SharedAndMissingLayers), so the two
    // bodies can only stay in step with that layer if they are equally long.
    EXPECT_EQ(sBoxerDodge->frames, sBoxerStepBack->frames);
}

TEST(BoxerArt, LayersMoveWithTheirBody) {
    for (Sprite body : {sBoxerIdle, sKneelingBlockIdle, sBoxerLeftHook, sBoxerStepBack, head_ko,
                        belly_floor, sBoxerPlantDuckMeasure, sBoxerWipe, sHeadbuttBase}) {
        const BoxerArt& art = boxerArt(body);
        // One index is sampled from each array of styles; together with equal frames, width and
        // vertical origin, one frame number and position then suit body and layer alike.
        for (Sprite layer : {art.fat, art.boots, art.laces, art.shorts, art.waistband,
                             art.pattern[1], art.tattoo[1], art.face[4], art.hair[7], art.bruise,
                             art.headgear, art.gloves, art.glovesS, art.glovesH, art.wraps}) {
            // The bald sprite stands for an absent layer and is shared by all bodies, so it cannot
            // have the measures of each.
            if (layer == hairBald) continue;
            EXPECT_EQ(layer->frames, body->frames) << layer->name;
            EXPECT_EQ(layer->width, body->width) << layer->name;
            EXPECT_EQ(layer->yorigin, body->yorigin) << layer->name;
        }
    }
}

TEST(BoxerArt, SharedAndMissingLayers) {
    EXPECT_EQ(boxerArt(sBoxerIdle).hair[0], hairBald);
    EXPECT_EQ(boxerArt(sBoxerIdle).hair[3], HairIdle3);
    // The number in a sprite's name is not the index of the style: hair 3 is HairIdle3 on the idle
    // body but hairHurtSmall1 here.
    EXPECT_EQ(boxerArt(sBoxerHurtSmall).hair[3], hairHurtSmall1);
    EXPECT_EQ(boxerArt(sBoxerHurtSmallBody).hair[4], hairHurtSmallBody2);
    EXPECT_EQ(boxerArt(sBoxerHurtSmall).face[2], hairBald);
    EXPECT_EQ(boxerArt(back_floor).face[2], faceHeadFloor2);
    EXPECT_EQ(boxerArt(back_floor).hair[5], hairHeadFloor5);
    EXPECT_EQ(boxerArt(belly_floor).face[4], faceBellyFloor3);
    EXPECT_EQ(boxerArt(sBoxerStepBack).shorts, sShortsDodge);
    EXPECT_EQ(boxerArt(sBoxerStepBack).boots, sBoxerStepBackShoes);
    EXPECT_EQ(boxerArt(sBoxerWipe).bruise, hairBald);
    EXPECT_EQ(boxerArt(sBoxerOverhand).fat, hairBald);
    EXPECT_EQ(boxerArt(sBoxerPlantIdleMeasureEntry).wraps, hairBald);
}
