// What a boxer shows, in which colours and in which order.

#include "fight/art/painters.h"

#include <algorithm>

#include "data/career/record.h"
#include "data/pictures/poses.h"
#include "data/tables.h"
#include "fight/art/art_check.h"
#include "ring.h"

namespace {

// Asks outfitOf for the layers of the red boxer and checks which pictures are in them and in what
// order. The tests set his status, the bout, his looks and his sprite by hand and then look
// through shows(), which gives the names in order, or find(), which looks for one picture. Most
// need no frame to run in between, since the layers are worked out anew at each look. The last two
// tests leave the layers and check the pose that waits to be drawn and the pictures themselves.
class Painters : public Ring {
protected:
    std::vector<std::string> shows() {
        std::vector<std::string> names;
        for (const BoxerLayer& layer : outfitOf(*red, red->sprite))
            names.push_back(layer.picture->name);
        return names;
    }
    // Gives null when the picture isn't worn. The result points into `layers`, which is static so
    // that it outlives the call, but the next find() fills it anew; use the result before that.
    const BoxerLayer* find(Sprite picture) {
        static Outfit layers;
        layers = outfitOf(*red, red->sprite);
        const auto found = std::find_if(layers.begin(), layers.end(), [&](const auto& layer) {
            return layer.picture == picture;
        });
        return found == layers.end() ? nullptr : &*found;
    }
};

TEST_F(Painters, FromTheSkinOutwards) {
    record.professionalStatus = ProfessionalStatus::professional;
    booking.nextGame = BoutKind::professional;
    Fighter& man = *people.fighterPlayer;
    man.faceStyle = 2;
    man.hairStyle = 3;
    man.patternStyle = man.tattooStyle = 1;
    red->sprite = sBoxerIdle;
    red->myShortsFlag = 4;
    red->cutOpen = red->amIFat = true;
    using Names = std::vector<std::string>;
    // Compares the whole list, so a wrong order or an extra layer fails too. The body and the
    // shorts stand in it twice, and the repeats count.
    EXPECT_EQ(shows(),
              (Names{"sBoxerIdle", "faceIdle2", "sBoxerIdle", "sBootsIdle", "sLacesIdle",
                     "sShortsIdle", "sShortsIdle", "sBeltlineIdle", "sStripeIdle", "glovesIdle",
                     "glovesIdleS", "glovesIdleH", "wrapsIdle", "bruiseIdle", "HairIdle3",
                     "HairIdle3Light", "sFatIdle", "sFatIdleLight", "sBoxerIdleTattoo1"}));

    // With the styles at zero and the flags down, ten of the nineteen layers go, among them the
    // second body and the second shorts.
    man.faceStyle = man.hairStyle = man.patternStyle = man.tattooStyle = 0;
    red->myShortsFlag = 0;
    red->cutOpen = red->amIFat = false;
    EXPECT_EQ(shows(),
              (Names{"sBoxerIdle", "sBootsIdle", "sLacesIdle", "sShortsIdle", "sBeltlineIdle",
                     "glovesIdle", "glovesIdleS", "glovesIdleH", "wrapsIdle"}));
}

TEST_F(Painters, WhatHisHandsAndHeadWearDependsOnTheBout) {
    const auto bare = ProfessionalStatus::bareKnuckle, amateur = ProfessionalStatus::amateur,
               professional = ProfessionalStatus::professional;
    // Status and bout work together: an amateur has gloves in an amateur bout but not in a
    // bare-knuckle one, where he keeps wraps and headgear. The room counts as well: his wraps in a
    // street bout are gone in rm_streetArena.
    const struct {
        ProfessionalStatus status;
        BoutKind bout;
        RoomId room;
        bool gloves, wraps, headgear;
    } rows[] = {
        {bare, BoutKind::bareKnuckle, rm_backyard, false, false, false},
        {bare, BoutKind::amateur, rm_match, false, false, false},
        {amateur, BoutKind::amateur, rm_match, true, true, true},
        {amateur, BoutKind::bareKnuckle, rm_match, false, true, true},
        {amateur, BoutKind::street, rm_streetArena, false, false, false},
        {amateur, BoutKind::street, rm_match, false, true, false},
        {professional, BoutKind::professional, rm_match, true, true, false},
        {professional, BoutKind::street, rm_match, false, true, false},
    };
    // A haircut that would be seen, so that its absence below proves the headgear covers it.
    people.fighterPlayer->hairStyle = 1;
    for (const auto& row : rows) {
        record.professionalStatus = row.status;
        booking.nextGame = row.bout;
        // Status and bout are set before the room is entered, as the boxers are made with it. The
        // old `red` belongs to the room that was left and has to be fetched again.
        goToRoom(row.room);
        frames(2);
        red = first<pBoxer>();
        red->sprite = sBoxerIdle;
        EXPECT_EQ(!!find(glovesIdle), row.gloves);
        // The bare body stands in exactly when there are no gloves, never beside them.
        EXPECT_EQ(!!find(sBoxerIdleBare), !row.gloves);
        // Wraps are a layer of their own under gloves but another picture on bare hands, so either
        // one counts.
        EXPECT_EQ(find(wrapsIdle) || find(sBoxerIdleBareWraps), row.wraps);
        EXPECT_EQ(!!find(headgearIdle), row.headgear);
        EXPECT_EQ(!!find(hairIdle1), !row.headgear);
    }
}

TEST_F(Painters, SomeThingsDontShowInSomePoses) {
    record.professionalStatus = ProfessionalStatus::professional;
    people.fighterPlayer->tattooStyle = 1;
    people.fighterPlayer->hairStyle = 4;
    red->amIFat = red->cutOpen = true;
    // Each row names a picture that must be there in the pose and one that must not, such as the
    // belly of the idle pose during a close punch.
    const struct {
        Sprite body, shown, hidden;
    } rows[] = {{sBoxerCloseLeftHigh, sFatCloseLeftHigh, sFatIdle},
                {sBoxerHurtSmallBody, hairHurtSmallBody2, bruiseIdle},
                {sBoxerOverhand, bruiseOverhand, sFatIdle},
                {sBoxerWipe, sBoxerWipeHair, glovesIdleH},
                {belly_floor, hairBellyFloor4, hairBackFloor4}};
    for (const auto& row : rows) {
        red->sprite = row.body;
        EXPECT_TRUE(find(row.shown)) << row.body->name;
        EXPECT_FALSE(find(row.hidden)) << row.body->name;
    }
    red->sprite = sBoxerWipe;  // no face, belly, tattoo or bruises
    // The number catches a layer too many that the rows above don't ask for by name.
    EXPECT_EQ(shows().size(), 12u);
}

TEST_F(Painters, OnlyTheComputersPosesWaitToBeShown) {
    for (const Controller who : {Controller::playerOne, Controller::computer}) {
        red->controller = who;
        red->settledPose = sBoxerIdle;
        // The wait starts on this very frame and no frame runs before the drawing, so no time has
        // passed for the computer's pose.
        red->poseWaitsSince = gameClock.frame;
        red->sprite = red->spriteMove;
        // Drawing is what updates settledPose: for a player it takes the new sprite at once, for
        // the computer it keeps the old one.
        BoxerDrawLayers(*red);
        EXPECT_EQ(red->settledPose, who == Controller::computer ? sBoxerIdle : red->spriteMove);
    }
}

TEST_F(Painters, HisPicturesKeepTheRules) {
    // Compared with an empty list rather than counted, so that a failure prints the faults
    // themselves.
    EXPECT_EQ(boxerArtFaults(), std::vector<std::string>{});
}

}  // namespace
