/*
 * Puts the two boxers into the ring and fits them out for the kind of bout that was chosen.
 * `setUpBout()` picks a spar, a career bout or a quick fight; the control tutorial has its own
 * entry. They all go through `enterRing()`, which takes the men from `people`, so both must be
 * chosen by then. What depends on the fighter or on who controls him comes after it. Wounds are
 * carried in only by a career bout.
 */
#include "match/flow/setup.h"

#include "activities/sparring_gate.h"
#include "career/results_gate.h"
#include "data/bout.h"
#include "data/career/body.h"
#include "data/career/booking.h"
#include "data/career/economy.h"
#include "data/career/mob.h"
#include "data/career/people.h"
#include "data/career/record.h"
#include "data/cast.h"
#include "data/ladder.h"
#include "data/ring.h"
#include "engine/num.h"
#include "engine/random.h"
#include "engine/rooms.h"
#include "engine/world.h"
#include "fight/boxer.h"
#include "fight/ring/ring_props.h"
#include "match/broadcast/audience.h"
#include "match/officials/judges.h"
#include "match/officials/referee.h"
#include "shell/session.h"
#include "text/terms.h"

constexpr int hotHead = 5;  // from this `hotHeadedScore` on a boxer headbutts

static void enterRing(oControl& control, const PerSide<double>& startX, Controller one,
                      Controller two) {
    // Both have to exist before either can be given his opponent. The second man is turned round
    // to face the first.
    control.p1 = create<pBoxer>(startX[0], ring::floorY, "Instances");
    control.p2 = create<pBoxer>(startX[1], ring::floorY, "Instances");
    control.p1->fighter = people.fighterPlayer;
    control.p2->fighter = people.fighterOpponent;
    control.p1->opponent = control.p2;
    control.p2->opponent = control.p1;
    control.p1->controller = one;
    control.p2->controller = two;
    control.p2->facing = -1;
}

static void enterRing(oControl& control, Referee referee, Controller one, Controller two) {
    // The hall's own centre is used where it has one, else the standard one. The referee is
    // written back to `booking`, so that it names the man who is really in the ring.
    const Ref<oCentre> centre = first<oCentre>();
    control.ref = createReferee(referee, centre ? centre->x : ring::centreX, 260);
    booking.thisRef = referee;
    enterRing(control, {ring::startX[0], ring::startX[1]}, one, two);
}

static void wearFlags(oControl& control) {
    for (int side : {0, 1}) {
        pBoxer& boxer = control.boxerOf(side);
        boxer.playerIndex = side;
        boxer.myShortsFlag = boxer.fighter->flagStyle;
    }
}

// ---- A career bout ----

// Old wounds: scars open sooner, and what hurts already can't heal in the ring.
static void bringWounds(pBoxer& boxer) {
    Fighter& fighter = *boxer.fighter;
    // Ten points of scar tissue take the threshold down to 0.7 of itself, five to 0.85.
    boxer.damageThresh *= 1 - 0.3 * fighter.scarTissue / 10;
    // Vitals count down from 100 and injuries up from 0: a jaw at 80 comes in with an injury of
    // 20.
    const auto injury = [&](BodyPart part) { return 100 - fighterVitals(fighter, part); };
    boxer.injuryLowest = {.head = injury(headPart),
                          .jaw = injury(jawPart),
                          .leftHand = injury(leftHandPart),
                          .rightHand = injury(rightHandPart),
                          .leftArm = injury(leftArmPart),
                          .rightArm = injury(rightArmPart),
                          .body = injury(bodyPart)};
    // He starts at the floor just set, so the status can rise from there.
    boxer.injuryStatus = boxer.injuryLowest;
}

void init_match(oControl& control, Controller one, Controller two) {
    SetJudgeForFight(true);
    // A booking may name no referee; `Referee::pRef` then takes the bout.
    const bool booked = booking.thisRef != Referee::none;
    enterRing(control, booked ? booking.thisRef : Referee::pRef, one, two);
    pBoxer &player = *control.p1, &opponent = *control.p2;

    player.amIFat = booking.playerIsFat;
    opponent.amIFat = opponent.fighter->fat || OpponentWeightEdgeZone() == 1;
    player.fightSkillMod = WeightEdgeSkillMods();
    opponent.fightSkillMod = OpponentWeightEdgeSkillMods();
    player.weightOffMod = WeightOffMods(player.fighter->weight);
    opponent.weightOffMod = WeightOffMods(opponent.fighter->weight);

    // The ladder may have no score for this man. With none, or one below 5, his temper is left as
    // he was made.
    const std::optional<int> temper = ladderHotHeadedScore(*opponent.fighter);
    if (temper && *temper >= hotHead) {
        opponent.headbuttProne = true;
        opponent.hotHeadedScore = *temper;
    }
    // This reads the boxer's `fighter`, so it can't come before `enterRing()`.
    bringWounds(player);
    bringWounds(opponent);
}

// What the week before the bout has done to both.
static void careerExtras() {
    bout.stoppages = bout.doctor = true;
    // Energy outside 0 to 5 counts as the nearer end. With 2 left he is 3 short, and the heart
    // rate starts 12 below `idealRestingHeart`; with 5 or more it starts right on it.
    const double tired = 5 - num::clamp(economy.fightEnergy, 0, 5);
    body.heartrate = body.heartrateTimer = body.idealRestingHeart - tired * 4;
    if (people.fighterOpponent->onPeds) bout.currentDrugP2 = Drug(chance.upTo(drugKinds - 1));
    // Worked out afresh for each career bout, so a true from an earlier one doesn't linger. All
    // the conditions must hold, with the player ranked 1 against a man ranked 0.
    mob.mobTitleShotFight = record.professionalStatus == ProfessionalStatus::professional &&
                            people.fighterPlayer->ranking == 1 &&
                            people.fighterOpponent->ranking == 0 && MobActive() &&
                            mob.mobChampEmail;
}

// ---- A quick fight ----

void QuickFightHotHead(pBoxer& boxer) {
    // No score counts as 0, too cool to headbutt. The controller is tested as well, so it must be
    // set before this call; a human never gets the habit.
    const int temper = boxer.fighter->hotHeadedScore.value_or(0);
    if (boxer.controller != Controller::computer || temper < hotHead) return;
    boxer.headbuttProne = true;
    boxer.hotHeadedScore = temper;
}

void init_quickmatch(oControl& control, Controller one, Controller two) {
    SetJudgeForFight();
    enterRing(control, bout.quickRef, one, two);
    wearFlags(control);
    for (int side : {0, 1}) {
        pBoxer& boxer = control.boxerOf(side);
        boxer.amIFat = boxer.fighter->fat != 0;
        QuickFightHotHead(boxer);
        // Heals the fighter himself, not just the boxer in the ring, so that nothing from an
        // earlier bout is brought along. The loop relies on these parts being numbered in one run.
        for (int part = headPart; part <= rightHandPart; ++part)
            fighterVitalsSet(*boxer.fighter, part, 100);
        boxer.injuryStatus = {};
    }
}

// ---- In the gym ----

void init_spar(oControl& control) {
    SetJudgeForFight();
    enterRing(control, Referee::pRef, Controller::playerOne, Controller::computer);
    wearFlags(control);
    control.p1->amIFat = booking.playerIsFat;
    control.p2->amIFat = control.p2->fighter->fat != 0;
    control.p1->sparDownBody = control.p2->sparDownBody = false;
    control.p1->sparWearPeak = SparWear{};
    // A gym need not have this layer, so it may not be found.
    if (Layer* const onlookers = findLayer("PeopleCheering")) onlookers->visible = false;
    for (oCrowd& one : all<oCrowd>()) one.active = false;
}

void init_training(oControl& control, const PerSide<double>& xStart) {
    constexpr double partnerStandsOff = 72;
    cast.sparringPartner->nameID = Loc("UI_ControlTut_SparringPartner");
    // The partner has to be in place before `enterRing()` reads him. With start positions in place
    // of a referee, the call picks the form that makes none.
    people.fighterOpponent = cast.sparringPartner;
    // The partner stands 72 further right than asked: 400 becomes 472.
    enterRing(control, {xStart[0], xStart[1] + partnerStandsOff}, Controller::playerOne,
              Controller::passive);
    control.p1->amIFat = booking.playerIsFat;
    control.p2->amIFat = control.p2->fighter->fat != 0;
}

// ---- Which one ----

void setUpBout(oControl& control) {
    // Asked before the career, because a spar belongs to the career too and would otherwise be set
    // up as a career bout.
    if (SparActive()) return init_spar(control);
    if (session.careerMode) {
        init_match(control, Controller::playerOne, Controller::computer);
        return careerExtras();
    }
    // Nobody has chosen when a ring is entered straight from the console.
    if (!people.fighterPlayer) people.fighterPlayer = cast.existingFighter[bout.quickPlayer1];
    if (!people.fighterOpponent) people.fighterOpponent = cast.existingFighter[bout.quickPlayer2];
    init_quickmatch(control,
                    bout.quickController1 == -1 ? Controller::playerOne : Controller::computer,
                    bout.quickController2 == 1 ? Controller::playerTwo : Controller::computer);
}
