/*
 * Carries out a punch that has landed. landHit runs through it in a fixed order: flash and smack,
 * counters and speed, the dice for a cut, crowd and commentary, damage, the books, injuries, and
 * last the roll for a knockdown, which reads what the earlier steps wrote. A man who stays up is
 * then put into his stagger; one who goes down is left to knockDown. How strongly many of these
 * steps act is looked up in one table by the category of the hit. hitFallingBoxer is the short
 * path for blows on a man already on his way down.
 */
#include "fight/landed_hit.h"

#include <algorithm>
#include <cmath>

#include "activities/sparring_gate.h"
#include "ai/hooks.h"
#include "data/bout.h"
#include "data/career/booking.h"
#include "data/career/progress.h"
#include "data/career/record.h"
#include "data/halls.h"
#include "data/pictures/fight.h"
#include "data/pictures/poses.h"
#include "data/room_names.h"
#include "data/sounds/crowd.h"
#include "data/sounds/fight.h"
#include "data/tables.h"
#include "engine/clock.h"
#include "engine/fields.h"
#include "engine/num.h"
#include "engine/random.h"
#include "fight/art/animation.h"
#include "fight/art/impact.h"
#include "fight/contact.h"
#include "fight/damage.h"
#include "fight/fight_sound.h"
#include "fight/knockdown.h"
#include "fight/punch_count.h"
#include "fight/ring/ring_effects.h"
#include "match/broadcast/cue_gate.h"
#include "match/hall/camera_gate.h"
#include "match/tapes/tape_draw_gate.h"
#include "shell/flash.h"
#include "shell/session.h"
#include "shell/sfx.h"

bool crowdWatches() { return hallOf(booking.thisArena).commentary && !inRoom(rm_gymTutorial); }

static bool bareKnuckles() { return record.professionalStatus == ProfessionalStatus::bareKnuckle; }

// ---- What flies and flashes ----

void oAttackFX::onCreate() { sprite = sAttackFX; }
void oAttackFX::onBeginUpdate() { still = session.paused; }
void oAttackFX::onUpdate() {
    if (AnimationEnd(*this)) destroy();
}
void oAttackFX::onDraw() { draw::sprite(sprite, frame, shownX(), shownY(), {.xscale = xscale}); }
void oAttackFX::fields(Fields& f) {
    f("xscale", xscale);
    f("aside", aside);
    f("rise", rise);
}

// Once the pictures of the two who meet are chosen.
static void flashAtFist(const Hit& hit, Sprite picture) {
    auto& [volume, owner, struck, control] = hit;
    oAttackFX& burst = create<oAttackFX>(volume.x + 6 * owner.facing, volume.y - 4, "FrontRopes");
    burst.sprite = picture;
    burst.xscale = -struck.facing;
    const BoxerArt::Spot fist = seenFist(owner);
    // Offsets from the burst to the fist as drawn. With the fist 40 ahead of an owner at 100 who
    // faces 1, and the hit at 130, the burst stands at 136 and aside is 4, which add up to 140.
    burst.aside = owner.x + fist.ahead * owner.facing - burst.x;
    burst.rise = burst.y - (owner.y - fist.up * shownHeight(owner));
}

void puffAtGuard(const Hit& hit) { flashAtFist(hit, sBlockFX); }

static double inFrontOf(const pBoxer& boxer) { return boxer.depth - 1; }

static void sweat(const Hit& hit, int bursts = 1) {
    while (bursts-- > 0) create_sweat(hit.volume.x, hit.volume.y, inFrontOf(hit.struck));
}

static void bleed(const Hit& hit, int count, int override = 0) {
    create_blood(hit.volume.x, hit.volume.y, count, inFrontOf(hit.struck), override);
}

// A blow on an open cut.
static void splash(const Hit& hit, bool thrillsCrowd) {
    pBoxer& struck = hit.struck;
    Crowd(1);
    if (thrillsCrowd && !sound::isPlaying(excitedcrowdloop)) TapeSound(excitedcrowdloop, 10, true);
    bleed(hit, fancy.oneOf({2, 4, 6}), fancy.between(10, 20));
    fightSound(splat);
    sound::setPitch(splat, fancy.oneOf({1.3, 1.55, 1.0}));
    ++struck.hitCountSinceCut;
    struck.bodyBloodAlpha += 0.025;
}

void openFreshCut(const Hit& hit) {
    Fighter& fighter = *hit.struck.fighter;
    if (session.careerMode) {
        fighter.scarTissue = std::min(fighter.scarTissue + 1, 10);
        lastBout.bloodfest = true;
    }
    cue(hit.owner.fighter->contraband[plasterOfParis] ? Cue::suspiciousCut : Cue::cut);
    bleed(hit, fancy.between(40, 54));
    HitFreeze(120);
    hit.struck.bodyBloodAlpha = fancy.real(0.1, 0.5);
    // Clears what rollCut or knockDown set, so that one cut is opened once.
    hit.struck.justCut = false;
}

// ---- How it caught him ----

struct Category {
    bool hard;                   // he staggers, sweats and may be rocked, and the crowd sees it
    double crowd, crowdRocked;   // how much louder it gets, also at a punch on a rocked man
    double cutShare;             // of the dice for a cut; 0: none opens
    int knockoutDraw;            // up to this draw of the volume all his health is gone
    double jawShare;             // of the damage, for his jaw, when he is rocked
    double shakeSeconds, shake;  // of the picture
    double points;               // for the player, when it is his
};

// clang-format off
static constexpr Category categories[] = {
    //             hard  crowd rocked   cut  draw  jaw   shake       points
    /* counter  */ {true,  0.4,  1,     1,     0,   8,   0.35,  3,    0.3},
    /* trade    */ {false, 0.3,  1,     0,    -1,   0,   0.125, 2.5,  0.1},
    /* critical */ {true,  0.5,  0.5,   0,     0,   8,   0.35,  5,    0.5},
    /* heavy    */ {true,  1,    1,     0.75, 25,   4,   0.35,  5,    0.2},
    /* plain    */ {false, 0.25, 0.25,  0,    -1,   0,   0,     0,    0.1},
};
// clang-format on

// What his style adds to the damage of a hard punch.
static double extraDamage(const pBoxer& owner, HitCategory category) {
    const BoxingStyle style = owner.fighter->boxingStyle;
    const bool slick = style == BoxingStyle::slick, bully = style == BoxingStyle::bully;
    switch (category) {
        case HitCategory::counter:
            if (slick) return owner.inFighting ? 0 : 2.2;
            return bully ? 1 : 1.5;
        case HitCategory::critical: return slick ? 2 : 1;
        case HitCategory::heavy: return bully ? 3 : 0.5;
        default: return 0;
    }
}

static void hurtHim(const Hit& hit, HitCategory category) {
    auto& [volume, owner, struck, control] = hit;
    // The category is the row number, so the rows of the table have to keep the order of
    // HitCategory.
    const Category& kind = categories[int(category)];
    // chanceOfKnockout is a draw, and low is deadly: 25 or less empties his health on a heavy
    // punch, 0 or less on a counter or a critical one. The return also skips the roll for a rock.
    if (volume.chanceOfKnockout <= kind.knockoutDraw) {
        struck.hitpoints = 0;
        return;
    }
    // Read before the damage is done: a man who is already rocked takes no extra damage for style,
    // and isn't rolled for another rock.
    const bool plain = category == HitCategory::plain, rocked = struck.isVulnerable;
    if (rocked &&
        (struck.vulnerableHits >= (kind.hard ? 2 : 4) || (plain && !num::eq(struck.rotation, 0))))
        struck.hitpoints = 0;
    else if (plain && struck.fighter->contraband[ironBelt])
        ApplyDamageHardBelly(hit);
    else
        ApplyDamage(hit, rocked ? 0 : extraDamage(owner, category));
    if (kind.hard && !rocked) rollRock(hit, kind.jawShare);
}

// ---- What is seen and heard of it ----

static void cheer(HitCategory category) {
    if (!crowdWatches()) return;
    if (category != HitCategory::heavy && fancy.upTo(3) == 1) sfx.cornerSound = true;
    fightSoundOnce(excitedcrowd);
}

static void soundOfImpact(HitCategory category) {
    const bool counter = category == HitCategory::counter;
    if (counter || category == HitCategory::heavy) fightSound(crunchPunch, counter ? 0.75 : 1);
    if (counter) return fightSound(hardhit2);
    for (const Sound sound : {hardhit1, grunt3, hit11}) fightSound(sound);
}

// The commentator remarks on one landed punch in three to five; an uppercut also shakes the
// picture.
static void remarkOn(AttackType attackType) {
    // Indexed by AttackType: jab, straight, the two hooks, the two uppercuts. The test for the
    // shake below relies on the uppercuts coming last.
    constexpr struct {
        int cue, die;
    } remarks[] = {{Cue::jab, 2},  {Cue::rightHand, 2}, {Cue::hook, 4},
                   {Cue::hook, 4}, {Cue::uppercut, 3},  {Cue::uppercut, 3}};
    if (fancy.upTo(remarks[attackType].die) == 1) cueIfIdle(remarks[attackType].cue);
    if (attackType >= leftUppercut) screenShake(0.125, 3);
}

// ---- The books ----

static void countLanded(const Hit& hit, HitCategory category) {
    auto& [volume, owner, struck, control] = hit;
    // A headbutt doesn't count as a landed punch.
    const bool firstLanding = !volume.headbutt && CompuPunchLanded(owner);
    if (category == HitCategory::counter)
        owner.counterPunchesLanded += firstLanding;
    else if (categories[int(category)].hard)
        owner.criticalPunchesLanded += firstLanding;
    // Jabs stay out of punchesLanded unless one lands as heavy. Counters and criticals have been
    // counted above, before this return.
    if (category != HitCategory::heavy && volume.attType == jab) return;
    ++owner.punchesLanded;
    owner.haymakersLanded += volume.haymaker;
}

static void countCombo(const Hit& hit) {
    auto& [volume, owner, struck, control] = hit;
    struck.flurryCount = struck.flurryJabRun = struck.flurryBlocked = 0;
    if (!owner.wasClinching) {
        ++owner.comboCounter;
        // Jabs alone don't make a flurry.
        owner.flurryJabRun = volume.attType == jab ? owner.flurryJabRun + 1 : 0;
        // The first three jabs of a run count, later ones don't, and another punch ends the run:
        // four jabs and a hook take flurryCount from 0 to 4.
        if (owner.flurryJabRun <= 3) ++owner.flurryCount;
    }
    owner.comboTimer = owner.comboTimerInit;
}

// ---- Where it caught him ----

static double& facialPart(FacialDamage& face, AttackType attackType) {
    if (attackType == jab) return face.nose;
    if (attackType == straight) return face.lips;
    return isLeft(attackType) ? face.leftEye : face.rightEye;
}

static void soundOfPlace(const Hit& hit) {
    const Sound place = bareKnuckles() ? hit.volume.hitSoundBare
                        : hit.toHead() ? hit.volume.hitSoundHead
                                       : hit.volume.hitSoundBody;
    fightSound(impactPunch, 1, fancy.real(0.9, 1.2));
    fightSound(place, 1, fancy.real(0.9, 1.2));
}

static void markFace(const Hit& hit) {
    auto& [volume, owner, struck, control] = hit;
    const bool plaster = owner.fighter->contraband[plasterOfParis];
    const bool headgear =
        SparActive() || (record.professionalStatus == ProfessionalStatus::amateur &&
                         booking.nextGame != BoutKind::street);
    // Plaster against headgear gives 6 * 0.5 = 3, so damage 4 marks him with 12 before the owner's
    // scale.
    const double harder = (plaster ? 6 : 1) * (headgear ? 0.5 : 1);
    struck.headHitCount += plaster ? 6 : 1;
    double& part = facialPart(struck.facialDamage, volume.attType);
    // While jelly is left, a punch wears off one unit instead of leaving this mark.
    if (num::le(struck.petroleumJellyAddon, 0))
        part += harder * volume.damage * PugilistFaceDamageScale(owner);
    else
        --struck.petroleumJellyAddon;
    if (bareKnuckles() && num::le(struck.petroleumJellyAddon, 0)) part += volume.damage;
}

static void hitHead(const Hit& hit) {
    hit.struck.injuryStatus.head += hit.volume.damage * 1.55 * PugilistHeadInjuryScale(hit.owner);
    hit.struck.yscale = 1.1;
    markFace(hit);
    soundOfPlace(hit);
    sweat(hit);
    // landHit rolls for a cut before this, so the punch that opens one splashes at once.
    if (hit.struck.cutOpen) splash(hit, crowdWatches());
}

static void hitBody(const Hit& hit) {
    hit.struck.injuryStatus.body += hit.volume.damage - 0.001 * hit.owner.maxStamina;
    hit.struck.yscale = 0.8;
    sweat(hit);
    soundOfPlace(hit);
}

static void showHurt(const Hit& hit) {
    hit.struck.spriteHurt = hit.toHead() ? sBoxerHurtSmall : sBoxerHurtSmallBody;
}

// ---- All of it ----

// Jabs lock nobody up: after two or three his stagger runs on.
static bool restartsHurt(const Hit& hit) {
    auto& [volume, owner, struck, control] = hit;
    const bool chain = !volume.haymaker && PugilistJabChain(struck);
    const bool breaks = !volume.haymaker && !chain && PugilistChainBreak(struck, owner);
    const bool hurt = struck.state == BoxerState::hurt;
    if (!hurt && !chain && !breaks) struck.hurtJabCount = 0;
    if (!chain && !breaks && (volume.haymaker || volume.attType != jab)) return true;
    // In the plain case the first jab finds him standing and starts his stagger, the second, at
    // count 2, restarts it, and the third, at count 3, lets it run on. A chain allows 1 and a
    // chain break 3. The count goes up with the call, so this may be asked only once per punch.
    return ++struck.hurtJabCount <= (chain ? 1 : breaks ? 3 : 2) || !hurt;
}

static void stagger(const Hit& hit, bool restarts, bool shrugsOff) {
    auto& [volume, owner, struck, control] = hit;
    struck.state = BoxerState::hurt;
    struck.sprite = struck.spriteHurt;  // the picture on which a hard hit holds shows it
    struck.stunnedTimer = struck.stunnedTimerInit;
    if (restarts) struck.frame = 0;
    if (PugilistFlinch(struck, owner.attackID) || shrugsOff ||
        PugilistBullyJabFlinch(struck, volume.attType, volume.haymaker)) {
        // These cases begin the stagger anew whatever `restarts` says, with a timer of their own:
        // an init of 20 gives 14 + 2 = 16.
        struck.frame = 0;
        struck.hurtFrame = 0;
        struck.hurtTimer = int(std::ceil(struck.hurtTimerInit / 1.5)) + 2;
    }
    if (struck.controller == Controller::playerOne &&
        control.p2->controller != Controller::playerTwo)
        flash.chromatic = 0.8;
    owner.frameSpeed *= 2;
}

static void flashAndSmack(const Hit& hit, HitCategory category) {
    auto& [volume, owner, struck, control] = hit;
    // showCaught chooses the pictures and flashAtFist measures the fist on them, so this has to
    // come first.
    showCaught(struck, owner, volume.attType, !hit.toHead());
    flashAtFist(hit, categories[int(category)].hard ? sAttackFXHeavy
                     : volume.attType == jab        ? sAttackFXJab
                                                    : sAttackFX);
    if (volume.haymaker) fightSound(aTHUD, 0.15, fancy.real(0.95, 1.1));
    fightSoundOnce(fancy.oneOf(aPunchNew), fancy.real(0.09, 0.11), fancy.real(0.99, 1.1));
}

bool landHit(const Hit& hit, HitCategory category, bool shrugsOff) {
    auto& [volume, owner, struck, control] = hit;
    const Category& kind = categories[int(category)];
    // Asked before anything changes his state: stagger sets it to hurt, and after that a first jab
    // would look like a follow-up.
    const bool restarts = restartsHurt(hit);
    struck.hitshake = 10;
    struck.shaketime = 0;
    flashAndSmack(hit, category);
    if (volume.headbutt) owner.landedHeadbutt = true;
    // Rocked by an earlier punch: this one takes all his health, whatever its category. A rock
    // from this very punch comes later and doesn't count here.
    if (struck.isVulnerable) {
        ++struck.vulnerableHits;
        struck.hitpoints = 0;
    }
    // Stamina softens the loss: a skill of 10 costs 1.15, one of 20 costs 0.575, each times the
    // tuning.
    struck.heartrate -=
        1.15 / (0.1 * struck.effectiveSkill(staminaSkill)) * tuning.heartratePunishment;
    volume.deductionPercent = 0.1;
    struck.last_hit_id = volume._id;
    struck.lastHitFrame = gameClock.frame;
    countCombo(hit);
    ++struck.attack_counter;
    // In an exchange both men can land in one frame. An owner who was already struck in it keeps
    // his knock-back and gets no recoil of his own. The other order ends the same, since being
    // struck afterwards overwrites the recoil.
    const bool knockedBack = owner.lastHitFrame == gameClock.frame;
    if (!knockedBack) owner.hspd = -0.03 * owner.effectiveSkill(agilitySkill);
    struck.hspd = 2;

    // Hard hits enter the stagger at 4, a plain one that restarts it at -1. Otherwise the frame
    // stays where it was and the stagger runs on. stagger may still put it back to 0.
    if (kind.hard || restarts) struck.hurtFrame = kind.hard ? 4 : -1;
    // The share scales the die, so a smaller one means more cuts: with a cutRNG of 200, a counter
    // rolls 200 and a heavy punch 150.
    if (kind.cutShare > 0)
        rollCut(hit, tables.bloodPreset[tuning.currentBloodPreset].cutRNG * kind.cutShare);
    if (kind.hard) {
        sweat(hit, 3);
        cheer(category);
        if (category != HitCategory::counter) cueIfIdle(Cue::heavyShot);
        if (category == HitCategory::heavy && struck.cutOpen) bleed(hit, fancy.between(40, 54));
        soundOfImpact(category);
    }
    HitFreeze(kind.hard ? 80 : 50);
    if (category == HitCategory::plain) {
        // Comes before hurtHim, which then finds him rocked: if his rotation isn't 0 either, this
        // same punch takes all his health.
        if (!struck.isVulnerable && PugilistEarlyKOPlainRock(owner, volume.attType)) rock(hit, 8);
        remarkOn(volume.attType);
    }
    Crowd(struck.isVulnerable ? kind.crowdRocked : kind.crowd);
    hurtHim(hit, category);
    if (category == HitCategory::critical) {
        // Replaces the 2 set above. The hooks also push him across, the left and the right one in
        // opposite directions.
        struck.hspd = chance.oneOf({2, 2, 3, 4});
        if (volume.attType == leftHook) struck.vspd = 5;
        if (volume.attType == rightHook) struck.vspd = -5;
    }
    if (kind.shake > 0) screenShake(kind.shakeSeconds, kind.shake);
    if (hit.side() == 1) progress.points += kind.points;
    countLanded(hit, category);
    if (kind.hard) {
        struck.AIHurt += 0.2;
        struck.hurtForgotten.set(chance.oneOf({48, 60, 90}));
    }

    // Injuries go in before the knockdown is rolled, because gritLeft reads them: the punch that
    // brings his head from 95 to 100 already meets a man without grit.
    hit.toHead() ? hitHead(hit) : hitBody(hit);
    // A knockdown has set his state to falling, which stagger would overwrite with hurt. A punch
    // that was called off ends here too, without a stagger.
    if (rollKnockdown(hit, category == HitCategory::counter) != Knockdown::none) return false;
    // stagger copies spriteHurt into the picture shown, so it has to be chosen first.
    showHurt(hit);
    stagger(hit, restarts, shrugsOff);
    return true;
}

// His health isn't touched and no knockdown is rolled; injuries rise by a flat 5, whatever the
// damage of the punch.
void hitFallingBoxer(const Hit& hit) {
    pBoxer& struck = hit.struck;
    if (hit.toHead()) {
        struck.injuryStatus.head += 5;
        struck.injuryStatus.jaw += 5;
    } else {
        struck.injuryStatus.body += 5;
    }
    struck.sprite = struck.spriteKO = hit.toHead() ? head_ko : belly_ko;
    showHurt(hit);
    fightSound(fancy.oneOf(KOSound), 0.4, fancy.real(1.3, 1.4));
    fightSound(bareKnuckles() ? hit.volume.hitSoundBare : hit.volume.hitSoundHead, 1,
               fancy.real(0.9, 1.2));
    sweat(hit);
    if (struck.cutOpen) splash(hit, hallOf(booking.thisArena).crowd);
    // Blows one to five add 20 each, 100 in all; the sixth sets the timer to 0. knockDown starts
    // the count afresh.
    if (++struck.knockdownHitCount >= 6)
        struck.knockoutTimer = 0;
    else
        struck.knockoutTimer += 20;
    struck.frame = 0;
    struck.frameSpeed = 1;
}
