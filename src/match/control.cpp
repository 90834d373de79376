#include "match/control.h"

#include "activities/sparring_gate.h"
#include "data/bout.h"
#include "data/career_people.h"
#include "data/ring.h"
#include "data/world.h"
#include "engine/random.h"
#include "engine/world.h"
#include "fight/boxer.h"
#include "match/officials/referee.h"
#include "match/running_gate.h"
#include "shell/fight_rules.h"

static const Placeable<oControl> placeable;

static pBoxer& enterRing(int side, const FighterRef& fighter, int controller) {
    pBoxer& boxer = create<pBoxer>(ring::startX[side], ring::floorY, "Instances");
    boxer.fighter = fighter;
    boxer.controller = Controller(controller);
    boxer.playerIndex = side;
    boxer.amIFat = fighter->fat;
    boxer.myShortsFlag = fighter->flagStyle;
    boxer.state = BoxerState::free;
    return boxer;
}

void oControl::onCreate() {
    if (!people.fighterPlayer) people.fighterPlayer = world.existingFighter[bout.quickPlayer1];
    if (!people.fighterOpponent) people.fighterOpponent = world.existingFighter[bout.quickPlayer2];
    p1 = enterRing(0, people.fighterPlayer, bout.quickController1);
    p2 = enterRing(1, people.fighterOpponent, bout.quickController2);
    p1->opponent = p2;
    p2->opponent = p1;
    p2->facing = -1;
    state = MatchState::fighting;
    clinchMaxThresh = chance.between(4, 7);
    countdown_seconds = bout.roundTime;
    cameraIcon = create<oCameraFollowIcon>(ring::centreX, ring::floorY - 32);
}

void oControl::onUpdate() {
    distanceToOpponent = p1->distanceToOpponent();
    cameraIcon->x = p1->x + distanceToOpponent * 0.5 * p1->facing;
    cameraIcon->y = p1->y - 32;

    // Flag and blood lie on their cloth by who stands on which side.
    const bool left = p1->facing == 1;
    p1->flag_ox = left ? 51 : 48;
    p2->flag_ox = left ? 48 : 51;
    p1->flag_oy = p2->flag_oy = 12;
    p1->bloodxx = left ? 11 : 1;
    p2->bloodxx = left ? 1 : 11;
    p1->bloodyy = p2->bloodyy = -10;
}

int oControl::sideOf(const pBoxer& boxer) const { return p1 == boxer ? 0 : 1; }

bool FightStoppageUnderway() {
    const Ref<oControl> control = first<oControl>();
    if (!control) return false;
    const int referee = control->ref ? control->ref->state : RefState::walking;
    return control->towelThrown || referee == RefState::toOne || referee == RefState::toTwo;
}

bool RefereeCallsFouls() {
    const Ref<oControl> control = first<oControl>();
    return control && control->state == MatchState::fighting && !IsStreetFight() && !SparActive() &&
           !FightStoppageUnderway();
}

void BoxerToCutsceneUnlessDown(pBoxer& boxer) {
    if (!boxer.isDown()) boxer.state = BoxerState::inactive;
}

bool MatchRuns() { return exists<oControl>(); }
