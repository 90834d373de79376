#pragma once
// The boxer in the ring. His members come from several small headers, so that a rule can take just
// what it needs, `BoxerMeters&`. In code they all are plain members of the boxer. Nearly everybody
// in a bout reads and writes them directly; of several writers in one frame the last one counts.
//
// In each frame his update reads the keys, runs the state he is in (fight/states.h), makes the hit
// volume of a punch (fight/hit_volume.h) and chooses his picture (fight/art/animation.h), in this
// order; then it keeps the books of his heart, breath, wounds and ropes.

#include <memory>

#include "engine/instance.h"
#include "engine/num.h"
#include "fight/art/poses.h"
#include "fight/attack_tables.h"
#include "fight/boxer/clinch.h"
#include "fight/boxer/cpu.h"
#include "fight/boxer/down.h"
#include "fight/boxer/guard.h"
#include "fight/boxer/heart.h"
#include "fight/boxer/identity.h"
#include "fight/boxer/look.h"
#include "fight/boxer/meters.h"
#include "fight/boxer/motion.h"
#include "fight/boxer/punch.h"
#include "fight/boxer/tally.h"
#include "fight/boxer/workload.h"
#include "fight/boxer/wounds.h"
#include "input/key_state.h"

struct PugilistState;

class pBoxer : public Instance,
               public BoxerIdentity,
               public BoxerMotion,
               public BoxerGuard,
               public BoxerPunch,
               public BoxerMeters,
               public BoxerHeart,
               public BoxerDown,
               public BoxerWounds,
               public BoxerClinch,
               public BoxerFlurry,
               public BoxerTally,
               public BoxerWorkload,
               public BoxerCpu,
               public BoxerLook,
               public BoxerPoses,
               public AttackTables,
               public KeyState {
public:
    Ref<pBoxer> opponent;
    std::shared_ptr<PugilistState> pug;  // his mind, while the advanced opponent drives him

    void onCreate() override;
    void onUpdate() override;
    void onCollision() override;
    void onEndUpdate() override;
    void onDraw() override;
    void onCleanUp() override;
    void fields(Fields& f) override;

    // His skill with what the weigh-in adds. Stamina is at least 1: rules divide by it.
    double effectiveSkill(SkillIndex skill) const;
    bool isHuman() const {
        return controller == Controller::playerOne || controller == Controller::playerTwo;
    }
    double distanceToOpponent() const;
    bool isTall() const { return num::gt(height, 0.1); }
    bool isHeavy() const { return isTall() || amIFat; }  // he never dashes
    bool isDown() const { return state == BoxerState::falling || state == BoxerState::down; }

    // Timers that are due in the same frame go off in this order.
    Timer clinchRoll{this, &pBoxer::rollClinch};
    Timer getupPace{this, &pBoxer::paceGetup};
    Timer knockdownPhoto{this, &pBoxer::takePhoto};
    Timer switcherFlip{this, &pBoxer::flipSwitcher};
    Timer hurtForgotten{this, &pBoxer::forgetHurt};
    Timer roamRoll{this, &pBoxer::rollRoam};
    Timer clinchMood{this, &pBoxer::rollClinchMood};

private:
    void act();
    void rollClinch();
    void paceGetup();
    void takePhoto();
    void flipSwitcher();
    void forgetHurt();
    void rollRoam();
    void rollClinchMood();
};

// The four gates of his get-up meter.
std::array<int, 4> RecoverGates(const pBoxer& boxer);
