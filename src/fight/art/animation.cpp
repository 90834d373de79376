/*
 * Gives a boxer his picture and its speed for the frame, according to his state. animation_control
 * first clears what an interrupted dash or blow has left behind, then hands over to one show
 * function. Those functions also move him, charge his stamina and run down timers, so a second
 * call in a frame would do all that twice. When the movement is over they change the state, mostly
 * back to free. Most find that moment with AnimationEnd, which reads the picture and speed of the
 * boxer, so both must be set before it is asked.
 */
#include "fight/art/animation.h"

#include <algorithm>
#include <cmath>

#include "activities/tutorial_gate.h"
#include "data/career/booking.h"
#include "data/career/people.h"
#include "data/drug.h"
#include "data/pictures/poses.h"
#include "data/room_names.h"
#include "data/sounds/fight.h"
#include "engine/clock.h"
#include "engine/num.h"
#include "engine/random.h"
#include "engine/world.h"
#include "fight/boxer.h"
#include "fight/control.h"
#include "fight/fight_sound.h"
#include "fight/hit_volume.h"
#include "fight/ring/ring_props.h"
#include "fight/states.h"
#include "match/broadcast/cue_gate.h"

// A frame lasts a sixtieth of a second. With 6 pictures at a rate of 15 and a frameSpeed of 1 the
// advance is 0.25, so this holds from 5.75 to just under 6. At speed 0, or backwards, the range is
// empty and the animation never ends.
bool AnimationEnd(const Instance& one) {
    const double frames = one.sprite->frames;
    const double advance = one.frameSpeed * one.sprite->rate / 60;
    return num::ge(one.frame, frames - advance) && num::lt(one.frame, frames);
}

bool AnimationEndFrameSooner(const Instance& one) {
    // With 6 pictures this holds from about 4.5 on, however fast they play.
    return num::round(one.frame) > one.sprite->frames - 2;
}

static bool stands(const pBoxer& boxer, double slowest) {
    return num::le(std::abs(boxer.hspd), slowest) && num::le(std::abs(boxer.vspd), slowest);
}

bool hasRopesBehind(const pBoxer& boxer) {
    // Tries his box one unit further back, against the way he faces.
    return bool(touching<oSolid>(boxer, boxer.x - boxer.facing, boxer.y));
}

static bool isPlayerOne(const pBoxer& boxer) {
    // Without a pControl nobody is player one.
    const Ref<pControl> control = first<pControl>();
    return control && control->p1 == boxer;
}

// ---- Free, and out of play ----

// His feet are set: he leans, or holds the other one off with his glove.
static void showPlanted(pBoxer& boxer) {
    struct Stance {
        Sprite idle, duck, lean;
    };
    constexpr Stance plain{sBoxerPlantIdle, sBoxerPlantDuck, sBoxerPlantLean},
        reachesOut{sBoxerPlantIdleMeasureEntry, sBoxerPlantDuckMeasureEntry,
                   sBoxerPlantLeanMeasureEntry},
        measures{sBoxerPlantIdleMeasure, sBoxerPlantDuckMeasure, sBoxerPlantLeanMeasure};
    // The timer runs only while he measures; when it is used up, the reaching out gives way to the
    // held glove.
    if (boxer.measure && --boxer.measureTimer <= 0) boxer.measurePhase = 1;
    const Stance& stance = !boxer.measure ? plain : boxer.measurePhase == 0 ? reachesOut : measures;
    boxer.spriteIdle = stance.idle;
    boxer.spritePlantDuck = stance.duck;
    boxer.spritePlantLean = stance.lean;
    // Up to 0.5 either way counts as upright. Beyond that the sign decides: facing -1 with a lean
    // of -2 is towards the opponent, so he ducks; a lean of 2 takes him away.
    boxer.sprite = num::le(std::abs(boxer.lean), 0.5)      ? stance.idle
                   : num::sign(boxer.lean) == boxer.facing ? stance.duck
                                                           : stance.lean;
}

// Planted feet come before all else. Otherwise moving wins over blocking, and blocking over
// idling, so a boxer who blocks while he walks shows the walk.
void BoxerFreeSprites(pBoxer& boxer) {
    boxer.frameSpeed = 1;
    if (boxer.planting) return showPlanted(boxer);
    boxer.spriteIdle = boxer.inFighting ? sBoxerCloseIdle
                       : boxer.ducking  ? sKneelingIdle
                                        : sBoxerIdle;
    boxer.spriteBlock = boxer.ducking ? sKneelingBlockIdle : sBoxerBlock;
    boxer.sprite = !stands(boxer, 0.3) ? boxer.spriteMove
                   : boxer.blocking    ? boxer.spriteBlock
                                       : boxer.spriteIdle;
}

static void showInactive(pBoxer& boxer) {
    boxer.frameSpeed = boxer.walksBackwards ? -1 : 1;
    // Whatever stance the fight left him in is dropped, so he stands upright.
    boxer.ducking = boxer.blocking = boxer.inFighting = false;
    boxer.vspd = boxer.z = 0;
    boxer.spriteIdle = sBoxerIdle;
    boxer.spriteBlock = sBoxerBlock;
    const bool still = stands(boxer, 0.2);
    boxer.sprite = still ? boxer.spriteIdle : boxer.spriteMove;
    if (boxer.cutsceneWipeTimer <= 0) return;
    // Walking breaks off the wipe for good; it doesn't go on when he stops.
    if (!still) {
        boxer.cutsceneWipeTimer = 0;
        return;
    }
    boxer.sprite = boxer.spriteWipe;
    // The next picture has to start from its beginning, not from where the wipe was.
    if (--boxer.cutsceneWipeTimer <= 0) boxer.frame = 0;
}

static void showWipe(pBoxer& boxer) {
    boxer.blocking = boxer.ducking = boxer.planting = false;
    boxer.sprite = boxer.spriteWipe;
    if (--boxer.wipeTimer > 0) return;
    boxer.wipeDetectTimer += chance.between(480, 720);
    // Filled up again here, ready for the next wipe.
    boxer.wipeTimer = boxer.wipeTimerInit;
    boxer.frame = 0;
    boxer.state = BoxerState::free;
}

// ---- Punches ----

double punchSpeed(const pBoxer& boxer, AttackType punch, bool toBody) {
    constexpr double inside[] = {1.6275, 1.725, 1.63};  // by style
    // Where there is no pControl he counts as the first fighter, although isPlayerOne says no.
    const bool opponent = exists<pControl>() && !isPlayerOne(boxer);
    const bool stanozolol = drugOf(opponent ? 1 : 0) == Drug::stanozolol;
    // The drug goes into the arm and so into both parts of the sum; the factors for close and body
    // punches touch only the first.
    const double arm = fighterVitals(*boxer.fighter, isLeft(punch) ? leftArmPart : rightArmPart) *
                       (stanozolol ? 1.2 : 1);
    const double base = arm * (boxer.inFighting ? inside[int(boxer.fighter->boxingStyle)] : 1) *
                        (toBody ? 1.05 : 1);
    const double skill = boxer.effectiveSkill(speedSkill) + boxer.weightOffMod.speed;
    const bool fresh = num::gt(boxer.stamina, 55);
    // Limited from below, so that even a ruined arm finishes its punch: the first part is at least
    // 0.9 when fresh and 0.72 when tired.
    return (fresh ? 0.01 : 0.008) * num::clamp(base, 90, 200) +
           (fresh ? 0.00025 : 0.000225) * skill * num::clamp(arm, 5, 100);
}

// A haymaker stands on its first picture until the boxer has wound up. Returns the share of its
// speed at which the punch plays.
static double windUp(pBoxer& boxer) {
    if (!boxer.haymaker) return 1;
    if (boxer.throwHaymaker) return 0.8;
    boxer.z = std::abs(std::sin(0.0001 * gameClock.microseconds()) * 2.2);
    // Set anew in each frame, since the speed isn't 0 and the picture would move on.
    boxer.frame = 1;
    if (--boxer.haymakerTimer <= 0) {
        fightSoundOnce(fancy.oneOf(aHaymakerGrunt), 0.05, fancy.real(0.99, 1.1));
        boxer.z = 0;
        // From the next frame on the punch runs at 0.8. The timer is filled up for the next
        // haymaker.
        boxer.throwHaymaker = true;
        boxer.haymakerTimer = boxer.haymakerTimerInit;
    }
    return 0.15;
}

// He steps in with the punch, and back with the arm.
static void lunge(pBoxer& boxer, double share) {
    const pBoxer& opponent = *boxer.opponent;
    if (opponent.state == BoxerState::stunned) {
        const double distance = boxer.distanceToOpponent();
        // Two units a frame along the line to him, of which only the sideways part is used: at a
        // distance of 40 with 30 of it sideways he moves 1.5. At 22 he is close enough and stops.
        if (num::gt(distance, 22)) boxer.x += 2 * (opponent.x - boxer.x) / distance;
        return;
    }
    const bool steppingIn = num::ge(boxer.frame, 1) && num::le(boxer.frame, 3);
    // With 7 pictures he comes back after picture 3, just when the step in is over. With fewer the
    // two overlap, and a quarter of the step is taken off again.
    const bool comingBack = num::gt(boxer.frame, (boxer.sprite->frames - 1) / 2.0);
    // The share slows the step along with the arm, so a haymaker being wound up hardly moves him.
    const double step = boxer.hspd * boxer.facing * share;
    if (steppingIn) boxer.x += step * boxer.hurtFactor;
    if (comingBack) boxer.x -= step / 4;
    // gassed keeps the picture he has, so he stops in the middle of this punch.
    if ((steppingIn || comingBack) && num::le(boxer.stamina, 5)) boxer.state = BoxerState::gassed;
}

// A punch out of a clinch ends in that clinch again, unless it has put the opponent down.
static void endPunch(pBoxer& boxer) {
    RandomizeBaseId(boxer);
    if (boxer.wasClinching && !boxer.opponent->isDown()) {
        pBoxer& opponent = *boxer.opponent;
        // Both states are set together, so that one holds and the other is held. The two clinch
        // marks stay, and the next punch out of this clinch comes back here too; they are cleared
        // only when he goes free.
        boxer.state = boxer.clinchMaster ? BoxerState::clinchHolder : BoxerState::clinchHeld;
        opponent.state = boxer.clinchMaster ? BoxerState::clinchHeld : BoxerState::clinchHolder;
        return;
    }
    boxer.wasClinching = boxer.clinchMaster = false;
    boxer.state = BoxerState::free;
}

static void showPunch(pBoxer& boxer) {
    // The speed is still the one from the frame before, as this one's is set below. Slow punches
    // make no hiss.
    if (boxer.frame == 0 && num::gt(boxer.frameSpeed, 0.75))
        fightSoundOnce(fancy.oneOf(aHiss), fancy.real(0.1, 0.12), fancy.real(0.98, 1.1));
    const double share = windUp(boxer);
    boxer.frameSpeed = share * punchSpeed(boxer, boxer.attackType, boxer.ducking);
    // Has to come before lunge and AnimationEnd, which both count the pictures of this sprite.
    boxer.sprite = boxer.of(boxer.inFighting, boxer.ducking).sprite[boxer.attackType];
    lunge(boxer, share);
    if (AnimationEnd(boxer)) endPunch(boxer);
}

static void showOverhand(pBoxer& boxer) {
    struct Swing {
        double speed, ease, step;
    };
    // The ease is how much of the way to the speed is made in one frame. In the lesson the arm
    // goes from 0 to 0.15 * 1.25 = 0.1875 at first and then nearer to 1.25; a tired boxer's has
    // its 1.5 at once.
    constexpr Swing lesson{1.25, 0.15, 1}, strong{2.25, 1.15, 1.1}, tired{1.5, 1, 0.75};
    const bool taught = controlTutorial() && first<pControl>()->state < LessonStep::spar;
    const Swing& swing = taught                                            ? lesson
                         : num::gt(boxer.stamina, 0.75 * boxer.maxStamina) ? strong
                                                                           : tired;
    boxer.sprite = boxer.spriteOverhand;
    // This also wears down during the wind-up, so the longer that lasts, the shorter the step that
    // follows.
    boxer.hspd *= 0.95;
    if (--boxer.overhandTimer > 0) {
        // At speed 0 AnimationEnd can't be true, so the wind-up never ends the blow.
        boxer.frameSpeed = 0;
    } else {
        boxer.frameSpeed = num::lerp(boxer.frameSpeed, swing.speed, swing.ease);
        boxer.x += boxer.hspd * swing.step;
    }
    if (!AnimationEnd(boxer)) return;
    boxer.frameSpeed = 1;
    boxer.state = BoxerState::free;
    boxer.overhandHitbox = false;
    boxer.overhandTimer = boxer.overhandTimerInit;
}

static void showHeadbutt(pBoxer& boxer) {
    boxer.sprite = boxer.spriteHeadbutt;
    boxer.hspd *= 0.95;
    boxer.frameSpeed = num::lerp(boxer.frameSpeed, 2, 1.15);
    // He stays in place for the first two pictures and moves only with the blow itself.
    if (num::ge(boxer.frame, 2)) boxer.x += boxer.hspd * 0.75;
    if (!AnimationEnd(boxer)) return;
    boxer.frameSpeed = 1;
    boxer.state = BoxerState::free;
    boxer.headbuttHitbox = false;
}

// ---- Dashes ----

static void payForDash(pBoxer& boxer, double price) {
    // Called in each frame of a dash, but dodgeStamina lets it charge only the first. A price of
    // 16 with a skill of 49 costs 16 - 50 / 50 = 15.
    if (!boxer.dodgeStamina) boxer.stamina -= price - (boxer.effectiveSkill(staminaSkill) + 1) / 50;
    boxer.dodgeStamina = true;
}

static void endDash(pBoxer& boxer) {
    boxer.frameSpeed = 1;
    boxer.state = BoxerState::free;
    boxer.hspd = 0;
    boxer.dodgeStamina = false;
}

static void showBackDash(pBoxer& boxer) {
    boxer.frameSpeed = 1.1;
    payForDash(boxer, 16);
    // Unlike the stamina, this is taken in every frame of the dash.
    boxer.enduranceShort -= movementEndurance(boxer);
    // With the ropes behind him there is no room to step back, so he dodges on the spot. Asked in
    // each frame, so the picture changes if he reaches them on the way.
    boxer.spriteDodge = hasRopesBehind(boxer) ? sBoxerDodge : sBoxerStepBack;
    boxer.sprite = boxer.spriteDodge;
    boxer.hspd *= 0.9;
    boxer.vspd *= 0.9;
    if (!AnimationEnd(boxer)) return;
    // Only a dash that comes to its end is counted.
    countMovement(boxer);
    endDash(boxer);
    boxer.vspd = 0;
}

// Costs half of a dash back, and keeps its full speed until endDash stops him.
static void showDashIn(pBoxer& boxer) {
    boxer.frameSpeed = 1.5;
    payForDash(boxer, 8);
    boxer.sprite = boxer.spriteDuckDash;
    if (AnimationEnd(boxer)) endDash(boxer);
}

// ---- Hurt ----

static bool facesHazeOil(const pBoxer& boxer) {
    // It is the other one's contraband that counts, not his own. An empty fighter has none.
    const FighterRef& other = isPlayerOne(boxer) ? people.fighterOpponent : people.fighterPlayer;
    return other && other->contraband[hazeOil];
}

// He reels back, stands a moment at the end of it, and has himself in hand again. The less breath
// he has, the farther he reels.
static void showHurt(pBoxer& boxer) {
    boxer.sprite = boxer.spriteHurt;
    const double breath = boxer.stamina / boxer.maxStamina;
    // The picture at which he stops reeling; -1 means that the hit has named none. With half his
    // stamina left it is picture 3.
    const int reels = boxer.hurtFrame != -1   ? boxer.hurtFrame
                      : num::ge(breath, 0.75) ? 1
                      : num::gt(breath, 0.25) ? 3
                                              : 4;
    const bool dazzled = facesHazeOil(boxer);
    const bool holds = dazzled ? AnimationEndFrameSooner(boxer)
                               : num::ge(boxer.frame, std::min(reels, boxer.sprite->frames - 1));
    if (AnimationEnd(boxer)) boxer.frameSpeed = 0;  // he reels only once
    if (!holds) return;
    boxer.hspd = boxer.z = 0;
    --boxer.hurtTimer;
    // The timer starts only once he has stopped reeling. From 30 he is free at 20, so after 10
    // frames; dazzled he waits for all 30.
    if (num::gt(boxer.hurtTimer, dazzled ? 0 : boxer.hurtTimerInit / 1.5)) return;
    if (dazzled) wonderAtRecovery();
    boxer.state = BoxerState::free;
    boxer.hurtTimer = boxer.hurtTimerInit;
}

static void showFall(pBoxer& boxer) {
    // The ropes throw him forward again.
    if (boxer.spriteKO == head_ko && num::ge(boxer.frame, head_ko->frames / 2.0 + 1) &&
        hasRopesBehind(boxer)) {
        // With this picture the condition no longer holds, so he is thrown only once. showDown
        // also sees from it that he lies on his belly.
        boxer.spriteKO = belly_ko;
        boxer.frame = 0;
        boxer.hspd = -2;
    }
    boxer.sprite = boxer.spriteKO;
    if (AnimationEnd(boxer)) boxer.frameSpeed = 0;
}

// He comes up as the get-up meter fills.
static void showDown(pBoxer& boxer) {
    boxer.frameSpeed = 0;
    const double up = boxer.recoverCurrent, target = boxer.recoverTarget;
    // For a target of 100 the steps are 25, 50 and 66: up to 25 he lies, above 26 comes picture 1,
    // above 51 picture 2, and above 67 picture 3. Between the steps, as from 25 to 26, he keeps
    // the picture and height he had.
    const double first = std::floor(target / 4), second = std::floor(target / 2),
                 third = std::floor(target / 1.5);
    const double trembles = 0.4 * std::sin(8 * gameClock.microseconds());
    const auto between = [&](double above, double upTo) {
        return num::gt(up, above) && num::le(up, upTo);
    };
    if (num::le(up, first)) {
        // True counts as 1: in rm_streetArena he starts from the second picture, elsewhere from
        // the first.
        boxer.frame = booking.thisArena == rm_streetArena;
        boxer.z = 0;
    } else if (between(first + 1, second)) {
        boxer.frame = 1;
        boxer.z = trembles;
    } else if (between(second + 1, third)) {
        boxer.frame = 2;
    } else if (num::gt(up, third + 1)) {
        boxer.frame = 3;
        boxer.z = trembles;
    }
    boxer.spriteFloor = boxer.spriteKO == head_ko ? back_floor : belly_floor;
    boxer.sprite = boxer.spriteFloor;
}

// ---- All states ----

static void showOnce(pBoxer& boxer, Sprite picture) {
    boxer.frameSpeed = 1;
    boxer.sprite = picture;
    if (!AnimationEnd(boxer)) return;
    // Asked before the state is set free. Of the movements shown here only a push is counted and
    // has a penalty.
    if (boxer.state == BoxerState::push) {
        countMovement(boxer);
        boxer.staminaPenalty = true;
    }
    boxer.state = BoxerState::free;
}

// The state is read once, at the start. If a show function changes it, the new state gets its
// picture in the next frame.
void animation_control(pBoxer& boxer) {
    using enum BoxerState;
    const BoxerState state = boxer.state;
    // A dash that was broken off never reached endDash; without this the next one would cost
    // nothing.
    if (state != backDash && state != dashIn) boxer.dodgeStamina = false;
    // In these states a blow has been cut short, and showOverhand or showHeadbutt no longer gets
    // to its end to switch off its hitbox.
    constexpr BoxerState noBlows[] = {hurt,       falling, stunned,       gassed,   clinchHolder,
                                      clinchHeld, stumble, clinchAttempt, wipeBlood};
    if (std::find(std::begin(noBlows), std::end(noBlows), state) != std::end(noBlows))
        boxer.overhandHitbox = boxer.headbuttHitbox = false;

    switch (state) {
        case free: return BoxerFreeSprites(boxer);
        case inactive: return showInactive(boxer);
        case punch: return showPunch(boxer);
        case overhand: return showOverhand(boxer);
        case headbutt: return showHeadbutt(boxer);
        case backDash: return showBackDash(boxer);
        case dashIn: return showDashIn(boxer);
        case hurt: return showHurt(boxer);
        case falling: return showFall(boxer);
        case down: return showDown(boxer);
        case wipeBlood: return showWipe(boxer);
        case push: return showOnce(boxer, boxer.spritePush);
        case stumble: return showOnce(boxer, boxer.spriteStumble);
        case clinchAttempt: return showOnce(boxer, boxer.spriteClinch);
        case clinchHolder:
        // The speed stays as the state before left it.
        case clinchHeld: boxer.sprite = boxer.spriteClinchHold; return;
        // The picture of the parried punch, or of the one that took his last breath.
        case stunned:
        case gassed:
            boxer.frameSpeed = state == stunned ? 0.2 : 0.4;
            boxer.hspd = 0;
            return;
        // The rule that starts one of these states also chooses its picture.
        case slip:
        case sideStep:
        case hold:
        case stomp: return;
    }
}
