/*
 * Runs the player's boxer at the bag as a small state machine. Each frame onUpdate reads the keys,
 * lets the handler of the current state move him or begin another state, and then restores stamina
 * and keeps him on his floor. A move begins through start() and goes back to rest() when it is
 * over, unless another cuts it short. Punches reach the bag through land(), once apiece, and in
 * freestyle the bag's answer decides what they cost.
 */
#include "activities/gym/bag_boxer.h"

#include <algorithm>
#include <cmath>

#include "activities/gym/combo_bag.h"
#include "career/results_gate.h"
#include "data/career/booking.h"
#include "data/career/people.h"
#include "data/pictures/poses.h"
#include "data/sounds/fight.h"
#include "data/tuning.h"
#include "engine/fields.h"
#include "engine/random.h"
#include "engine/world.h"
#include "fight/art/animation.h"
#include "fight/hit_volume.h"
#include "fight/human_input.h"
#include "fight/punch_start.h"
#include "fight/ring/ring_props.h"
#include "input/schemes.h"
#include "shell/sfx.h"

static bool is(const pBoxer& boxer, BoxingStyle style) {
    return boxer.fighter->boxingStyle == style;
}

void oComboBoxer::onCreate() {
    pBoxer::onCreate();
    for (Timer* timer : {&clinchRoll, &getupPace, &knockdownPhoto, &switcherFlip, &hurtForgotten,
                         &roamRoll, &clinchMood})
        timer->stop();
    // The bag has to exist already: what he may do, where he may stand and whether he listens to
    // the keys are all asked of it.
    bag = first<oHeavyBagCombo>();
    fighter = people.fighterPlayer;
    height = fighter->height;
    amIFat = booking.playerIsFat;
    fightSkillMod = WeightEdgeSkillMods();
    weightOffMod = WeightOffMods(fighter->weight);
    myShortsFlag = fighter->flagStyle;
    flag_ox = 51;  // where it lies on a man who faces right
    flag_oy = 12;
    homeX = x;
    homeY = startY = y;
    // Measured once, so an outstretched arm in a later picture doesn't change where his chest
    // meets the bag.
    bodyFront = box().right - x;
    rest();
}

bool oComboBoxer::canPowerShots() const { return bag->freestyle; }

void oComboBoxer::start(BoxerState move, Sprite picture) {
    state = move;
    sprite = picture;
    // Both speeds are cleared here, so a move that needs one has to set it after this call.
    frame = hspd = vspd = 0;
}

void oComboBoxer::rest() { start(BoxerState::free, spriteIdle); }

// ---- Free ----

void oComboBoxer::plant() {
    blocking = false;
    const bool measures = is(*this, BoxingStyle::slick) && keyDuck;
    // The phase and its timer start afresh only on the frame in which measuring begins; holding
    // the keys lets them run on.
    if (measures && !measure) {
        frame = 0;
        measureTimer = measureTimerInit;
        measurePhase = 0;
    }
    measure = measures;
    leanByKeys(*this);
    // Replaces what freeMoves took from keyDuck: a planted man ducks by leaning.
    ducking = leansIn(*this);
}

// Each slip needs the keys to be let go of first; a dash doesn't.
void oComboBoxer::slipOrDash() {
    if (!keySlipUp && !keySlipDown && !keySlipLeft && !keySlipRight) {
        canSlip = true;
        return;
    }
    if (!canSlip) return;
    // Up and down are asked first, so a diagonal gives a slip and not a dash. Heavy boxers get no
    // further than this.
    if (keySlipUp || keySlipDown) return startSlip(keySlipUp ? -1 : 1);
    if (isHeavy()) return;
    start(keySlipRight ? BoxerState::dashIn : BoxerState::backDash, sprite);
    hspd = 3 + effectiveSkill(agilitySkill) / 15;
    // A stamina skill of 49 takes 1 off: 7 for a dash in, 15 for one back. The result may fall
    // below zero here; breathe clamps it in the same frame.
    stamina -= (keySlipRight ? 8 : 16) - (effectiveSkill(staminaSkill) + 1) / 50;
}

void oComboBoxer::freeMoves() {
    blocking = keyBlock;
    ducking = keyDuck;
    // A bully doesn't plant. For him the same key turns a punch into a haymaker, in startPunch.
    planting = keyPlant && !is(*this, BoxingStyle::bully);
    if (planting) {
        plant();
    } else {
        measure = false;
        lean *= 0.75;
    }
    // A side-step comes before slips and dashes, and a planted man can do neither of those two.
    if (const int side = sideStepAsked(*this); side != 0 && canSideStep)
        startSideStep(side * (planting ? 2 : 1.5));
    else if (!planting)
        slipOrDash();
}

void oComboBoxer::walk() {
    if (blocking || ducking || planting) {
        hspd = vspd = 0;
        return;
    }
    // Pushing and friction balance at nine times walkSpd, unless the limit of 1 comes first.
    // Opposite keys cancel out.
    hspd = num::clamp((hspd + (keyRight - keyLeft) * walkSpd) * 0.9, -1, 1);
    vspd = num::clamp((vspd + (keyDown - keyUp) * walkSpd * 0.1) * 0.9, -0.75, 0.75);
    x += hspd;
    y += vspd;
}

void oComboBoxer::stand() {
    frameSpeed = 1;
    if (canPowerShots()) freeMoves();
    // freeMoves may have begun a slip, dash or side-step; walking on would spoil the speed it has
    // just set.
    if (state != BoxerState::free) return;
    walk();
    if (canPowerShots())
        BoxerFreeSprites(*this);
    else
        sprite = num::le(std::max(std::abs(hspd), std::abs(vspd)), 0.2) ? spriteIdle : spriteMove;

    if (const auto type = blocking ? std::nullopt : readPunch(*this))
        startPunch(*type);
    else if (keyOverhand && canPowerShots() && !is(*this, BoxingStyle::slick))
        startOverhand();
}

// ---- Punches ----

bool oComboBoxer::mayPunch() const {
    if (state != BoxerState::punch) return state == BoxerState::free;
    // With 8 frames and a chain window of 3, the next punch is taken from frame 5 on. Contact must
    // be over too, or a quick second key would swallow the first punch before it lands.
    return punchContact && num::ge(frame, sprite->frames - chainWindow(attackType));
}

void oComboBoxer::freeReadDuck() {
    // In called combinations bodyPunch is left alone and so stays false.
    if (canPowerShots()) bodyPunch = ducking = planting ? leansIn(*this) : keyDuck;
}

void oComboBoxer::startPunch(AttackType type) {
    attackType = type;
    haymaker = canPowerShots() && is(*this, BoxingStyle::bully) && keyPlant;
    // Comes before start(), because bodyPunch chooses the picture.
    freeReadDuck();
    start(BoxerState::punch, of(false, bodyPunch).sprite[type]);
    // Arms land() for this punch.
    punchContact = false;
    const Sound hiss = fancy.oneOf(aHiss);
    if (!sound::isPlaying(hiss)) playEffect(hiss, fancy.real(0.1, 0.12), fancy.real(0.98, 1.1));
}

void oComboBoxer::startOverhand() {
    start(BoxerState::overhand, spriteOverhand);
    // With bodyPunch off, punchReach and punchHeight give the figures for the head.
    bodyPunch = punchContact = haymaker = false;
    playEffect(fancy.oneOf(aHiss), fancy.real(0.1, 0.12), fancy.real(0.9, 0.98));
}

// Lets a slip, dash in or side-step break off into a punch. It needn't ask for freestyle, as those
// moves begin nowhere else.
bool oComboBoxer::freePunchOut() {
    if (const auto type = readPunch(*this))
        startPunch(*type);
    else if (keyOverhand && !is(*this, BoxingStyle::slick))
        startOverhand();
    else
        return false;
    return true;
}

void oComboBoxer::land(AttackType type, int kind) {
    if (punchContact || num::lt(frame, attack.frame[type])) return;
    // Set even if the fist falls short, so a miss isn't tried again on the next frame and still
    // allows a chain.
    punchContact = true;
    const bool reached = bag->ComboBagPunch(*this, type, kind);
    if (canPowerShots()) freeStaminaPunch(reached, kind == overhandKind);
}

void oComboBoxer::punch() {
    // For two frames he may still choose where to punch.
    if (num::lt(frame, 2) && !punchContact && !haymaker) {
        freeReadDuck();
        sprite = of(false, bodyPunch).sprite[attackType];
    }
    frameSpeed = punchSpeed(*this, attackType, bodyPunch);

    // The second button of a chord comes a moment after the first, which began another punch.
    if (ControlSchemeIsCustom() && keyChordPunch && !punchContact &&
        num::le(frame, attack.frame[attackType])) {
        // This is read before land(), so the punch that is replaced never touches the bag or costs
        // stamina.
        if (const auto type = readPunch(*this)) return startPunch(*type);
    }
    // The type gives timing and reach, the kind what freestyle scores.
    land(attackType, haymaker ? haymakerKind : int(attackType));
    if (mayPunch()) {
        if (const auto type = readPunch(*this)) return startPunch(*type);
    }
    if (AnimationEnd(*this)) rest();
}

// To the bag it is a straight that scores more.
void oComboBoxer::overhand() {
    // Nothing reads the punch keys here, so an overhand runs to its end and can't be chained.
    frameSpeed = punchSpeed(*this, straight, false);
    land(straight, overhandKind);
    if (AnimationEnd(*this)) rest();
}

// ---- Slips, dashes and side-steps: a punch may cut most of them short ----

void oComboBoxer::startSlip(int side) {
    start(BoxerState::slip, side < 0 ? sBoxerSlipLeft : sBoxerSlipRight);
    hspd = facing;
    vspd = side * 0.25;
    // slip() eases him back towards this height in its second half, which slipDir 1 marks.
    startY = y;
    slipDir = 0;
    blocking = planting = false;
}

void oComboBoxer::slip() {
    frameSpeed = 1.5;
    // Letting go in the middle of a slip already allows the next one, which is what a weave needs.
    if (!keySlipUp && !keySlipDown && !keySlipLeft && !keySlipRight) canSlip = true;
    if (num::ge(frame, 1) && freePunchOut()) return;
    // With 8 frames the middle is 4: he moves out until frame 3, may weave from frame 5 and is
    // done at frame 7.
    const double middle = sprite->frames / 2.0;
    // A bully weaves on to the other side.
    if (is(*this, BoxingStyle::bully) && canSlip && num::ge(frame, middle + 1) &&
        (keySlipUp || keySlipDown)) {
        startSlip(sprite == sBoxerSlipRight ? -1 : 1);
        // The weave used up this press; a third slip needs the keys released again.
        canSlip = false;
    }
    if (slipDir == 0) {
        freeStaminaMove();
        x += hspd;
        y += vspd;
        if (num::ge(frame, middle - 1)) slipDir = 1;
        return;
    }
    y = num::lerp(y, startY, 0.02);
    if (num::lt(frame, sprite->frames - 1)) return;
    rest();
    slipDir = 0;
    // A key still held must not start another slip at once.
    canSlip = false;
}

void oComboBoxer::dashIn() {
    frameSpeed = 1.5;
    sprite = spriteDuckDash;
    if (keyBlockPressed && num::gt(frame, 0)) return rest();
    if (num::gt(frame, 1) && freePunchOut()) return;
    hspd *= 0.9;
    x += hspd;
    if (AnimationEnd(*this)) rest();
}

void oComboBoxer::backDash() {
    frameSpeed = 1.1;
    sprite = spriteDodge = hasRopesBehind(*this) ? sBoxerDodge : sBoxerStepBack;
    hspd *= 0.9;
    // hspd is positive in both dashes, so it is subtracted here. Unlike the other moves of this
    // section, this one can't be cut short by a punch.
    x -= hspd;
    if (AnimationEnd(*this)) rest();
}

void oComboBoxer::startSideStep(double speed) {
    start(BoxerState::sideStep, spriteDuckDash);
    vspd = speed;
    startY = y;
    // onUpdate gives canSideStep back when sideStepTimer has run down.
    blocking = planting = canSideStep = false;
}

void oComboBoxer::sideStep() {
    if (num::ge(frame, 1) && freePunchOut()) return;
    // The last picture is held until the speed has faded: 1.5 drops below 0.1 after 23 frames.
    frameSpeed = num::ge(frame, sprite->frames - 1) ? 0 : 1.5;
    freeStaminaMove();
    vspd *= 0.8875;
    y += vspd;
    if (num::le(std::abs(vspd), 0.1)) rest();
}

// ---- Stamina ----

void oComboBoxer::freeStaminaPunch(bool reached, bool overhand) {
    // Judged before this punch is paid for. Only a tired man loses maximum stamina as well.
    const bool tired = num::le(stamina, tuning.maxStaminaThresholdBeforeRemoval * maxStamina);
    const double price =
        missPrice(*this, haymaker) * tuning.staminaAttackShortTermRemoval * (reached ? 0.1 : 1);
    stamina -= (price + (overhand ? 30 : 0)) * staminaDrugFactor(*this) * punchStaminaMult;
    if (tired) {
        // A stamina skill of 59 gives 10 - 3 = 7, which is then scaled by the tuning factor.
        const double wear = std::abs(10 - (effectiveSkill(staminaSkill) + 1) / 20);
        maxStamina = num::clamp(maxStamina - wear * tuning.maxStaminaRemovalFactor, 25, 100);
    }
    stamina = num::clamp(stamina, 1, maxStamina);
}

void oComboBoxer::freeStaminaMove() {
    const bool weaves = is(*this, BoxingStyle::bully) && state == BoxerState::slip;
    // Charged on each frame of the move. A skill of 10 leaves 2.7 - 1 = 1.7, or 0.575 for a
    // weaving bully; the floor of 0 keeps a high skill from gaining stamina.
    stamina -= std::max(0.0, 0.9 * (weaves ? 1.75 : 3) - 0.1 * effectiveSkill(staminaSkill));
}

void oComboBoxer::breathe() {
    // Slips, dashes, side-steps and overhands give no recovery.
    if (state == BoxerState::free || state == BoxerState::punch)
        stamina = num::lerp(stamina, maxStamina, tuning.staminaRegenRate * staminaRegenRate);
    stamina = num::clamp(stamina, 1, maxStamina);
}

// ---- Each frame ----

void oComboBoxer::keepPlace() {
    constexpr double shuffle = 6;
    const Rect mat = first<oMatt>()->box();
    const Rect floor =
        canPowerShots() ? Rect{mat.left + 16, mat.top + 2, homeX + shuffle, mat.bottom - 4}
                        : Rect{homeX - shuffle, homeY - shuffle, homeX + shuffle, homeY + shuffle};
    // y is settled first, because chestLine() depends on it. The bag's limit is applied to x last
    // and so wins over the floor: a bag swinging in pushes him back.
    y = num::clamp(y, floor.top, floor.bottom);
    x = std::min(num::clamp(x, floor.left, floor.right),
                 bag->ComboBagNearX(chestLine()) - bodyFront);
    // His left arm is the far one: it goes behind the bag.
    depth = bag->depth + (state == BoxerState::punch && isLeft(attackType) ? 1 : -1);
}

void oComboBoxer::onUpdate() {
    // Outside training the keys are emptied, so held ones don't linger, while a move already begun
    // still plays out.
    if (bag->isTraining())
        get_input_ring(*this, 0);
    else
        KeyState::operator=({});

    switch (state) {
        case BoxerState::punch: punch(); break;
        case BoxerState::overhand: overhand(); break;
        case BoxerState::slip: slip(); break;
        case BoxerState::dashIn: dashIn(); break;
        case BoxerState::backDash: backDash(); break;
        case BoxerState::sideStep: sideStep(); break;
        default: stand();
    }

    breathe();
    if (!canSideStep && --sideStepTimer <= 0) {
        canSideStep = true;
        sideStepTimer = sideStepTimerInit;
    }
    // Comes after the handlers, which change x and y without looking at any limit.
    keepPlace();
}

void oComboBoxer::fields(Fields& f) {
    pBoxer::fields(f);
    f("homeX", homeX);
    f("homeY", homeY);
    f("bodyFront", bodyFront);
    f("punchContact", punchContact);
    f("bodyPunch", bodyPunch);
}
