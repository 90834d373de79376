/*
 * Carries a punch from the fist's arrival to its bill. HitManager waits for the picture at which
 * the current punch strikes and has CreateHitbox place the volume; from then on it follows its
 * owner, hands the boxers it touches to meetBoxer, and is destroyed by its timer, by a second
 * volume or by a state that breaks off. bookThrown charges heart and arm after the first frame,
 * onDestroy charges stamina however the volume ends. Both do nothing once the owner is gone, so he
 * must outlive the volume for the punch to be paid.
 */
#include "fight/hit_volume.h"

#include <algorithm>
#include <cmath>

#include "ai/hooks.h"
#include "data/career/body.h"
#include "data/drug.h"
#include "data/pictures/fight.h"
#include "data/sounds/fight.h"
#include "data/tuning.h"
#include "engine/clock.h"
#include "engine/fields.h"
#include "engine/num.h"
#include "engine/random.h"
#include "engine/world.h"
#include "fight/contact.h"
#include "fight/punch_count.h"
#include "shell/session.h"

// ---- Throwing ----

// What the fist is worth: a hurt hand still does a quarter.
static double handStrength(const pBoxer& boxer) {
    const BodyPart hand = isLeft(boxer.attackType) ? leftHandPart : rightHandPart;
    return num::clamp(fighterVitals(*boxer.fighter, hand), 25, 100) * 0.01;
}

static double damageFactor(pBoxer& boxer) {
    return (boxer.haymaker ? 2 : 1) * PugilistPFPerk(boxer, PFPerk::damage) * PugilistPower(boxer) *
           (boxer.opponent ? PugilistDurable(*boxer.opponent) : 1) * PugilistDrovikCombo(boxer) *
           PugilistBullyJab(boxer) * PugilistHayPower(boxer, boxer.haymaker);
}

void HitManager(pBoxer& boxer) {
    if (boxer.state != BoxerState::punch) return;
    const AttackTable& table = boxer.of(boxer.inFighting, boxer.ducking);
    const AttackType type = boxer.attackType;
    // The frame may be fractional; 2.6 counts as picture 3, which lets the test for equality below
    // succeed.
    const double picture = num::round(boxer.frame);
    // A new punch, or a wind-up that sets this one back, may strike again.
    if (picture < table.frame[type]) boxer.passMadeHitbox = false;
    // Several game frames can fall on one picture, and passMadeHitbox keeps them to a single
    // volume even if createdHitbox is cleared meanwhile.
    if (boxer.createdHitbox || boxer.passMadeHitbox || picture != table.frame[type] ||
        PugilistFeintNoHit(boxer))
        return;
    boxer.passMadeHitbox = true;
    CreateHitbox(boxer, {.damage = table.damage[type] * handStrength(boxer) * damageFactor(boxer),
                         .x_offset = table.length[type] * boxer.facing,
                         .y_offset = table.height[type],
                         .hurt_type = table.hurtType,
                         .scale_x = table.xscale[type],
                         .scale_y = table.yscale[type],
                         .knockback = table.shift[type],
                         .haymaker = boxer.haymaker,
                         .attType = type});
}

oHitbox& CreateHitbox(pBoxer& owner, const HitVolume& volume) {
    oHitbox& made =
        create<oHitbox>(owner.x + volume.x_offset, owner.y - volume.y_offset, "Hitboxes");
    // Copies the punch alone, leaving the id and the draws of onCreate in place. The owner comes
    // after, as this copy overwrites it too.
    static_cast<HitVolume&>(made) = volume;
    made.owner = owner;
    made.maskXscale = volume.scale_x;
    made.maskYscale = volume.scale_y;
    owner.createdHitbox = true;
    if (!volume.headbutt) CompuPunchThrown(owner, volume.attType, volume.hurt_type);
    return made;
}

// ---- Its life ----

void oHitbox::onCreate() {
    mask = sHitbox;
    frameSpeed = 0;
    // 1001 lies just past the highest base id that RandomizeBaseId leaves.
    _id = 1001 + int(membership.age);
    chanceOfKnockout = chance.upTo(400);
    hitSoundHead = fancy.oneOf(headHits);
    hitSoundBody = fancy.oneOf(bodyHits);
    hitSoundBare = fancy.oneOf(punchBare);
    expire.set(3);
    thrown.set(1);
}

void oHitbox::onBeginUpdate() { still = session.paused; }

double staminaDrugFactor(const pBoxer& boxer) {
    const Ref<pControl> control = first<pControl>();
    const Drug drug = drugOf(control ? control->sideOf(boxer) : 0);
    return drug == Drug::ephedrine ? 0.9 : drug == Drug::epo ? 0.75 : 1;
}

void oHitbox::onUpdate() {
    if (still || !owner) return;
    // Two fists on their way at once get in each other's way, whoever threw first.
    static int crowdedFrame = -1;
    // Shared by all volumes: the first one to see two marks the frame and goes, and the second
    // then finds a lower count but still the mark, so it goes as well.
    if (count<oHitbox>() > 1) crowdedFrame = gameClock.frame;
    if (crowdedFrame == gameClock.frame) destroy();

    x = owner->x + x_offset;
    y = owner->y - y_offset;
    // Charged at each update while the volume lives, on top of the price in onDestroy.
    if (owner->state == BoxerState::overhand)
        owner->stamina -= 30 * staminaDrugFactor(*owner) * owner->punchStaminaMult;
}

void oHitbox::onCollision() {
    const Ref<pControl> control = first<pControl>();
    if (!control || !owner) return;
    for (pBoxer& boxer : touching<pBoxer>(*this)) meetBoxer({*this, *owner, boxer, *control});
}

// ---- Its price ----

// A punch that hasn't landed at once costs heart, and a haymaker hurts the arm that threw it.
// Gloves without padding tell only on such a punch.
void oHitbox::bookThrown() {
    if (!owner) return;
    pBoxer& boxer = *owner;
    boxer.pointsShort += 0.2;
    if (const Ref<pControl> control = first<pControl>())
        ++control->missedPunches[control->sideOf(boxer)];
    if (boxer.fighter->contraband[paddingRemoved]) {
        damage *= 3;
        vulnExtra = chance.between(6, 8);
    }
    if (haymaker) {
        const bool left = isLeft(attType);
        double& arm = left ? boxer.injuryStatus.leftArm : boxer.injuryStatus.rightArm;
        // A fitter man hurts his arm less, though slightly: at a ceiling of 100 a draw of 5
        // becomes 4.9.
        arm += (chance.real(left ? 3 : 4, left ? 6 : 8) - 0.001 * boxer.maxStamina) *
               PugilistPFPerk(boxer, PFPerk::injury);
        PugilistPFArmGuard(boxer);
    }
    // Player one's heart in a career is kept in `body`, not in the boxer, so both values below
    // must be picked by the same test.
    const bool career = session.careerMode && boxer.controller == Controller::playerOne;
    double& heart = career ? body.heartrate : boxer.heartrate;
    heart -= 1.5 / (0.1 * boxer.effectiveSkill(staminaSkill));
    if (num::le(heart, 45))
        (career ? body.thisMatchRestingHeartFactor : boxer.thisMatchRestingHeartFactor) -= 0.01;
}

// A bully pays less in the first two rounds, and more from the tenth on.
double missPrice(const pBoxer& boxer, bool haymaker) {
    struct Band {
        double skill;  // the band holds up to this stamina skill
        double slick, usual, freshBully, tiredBully;
        double relief;  // each point of skill takes 1 / relief off the price
    };
    constexpr Band bands[] = {{5, 17, 19, 16, 22, 28},
                              {10, 16, 18, 15, 20, 30},
                              {15, 15, 17, 14, 19, 38},
                              {20, 14, 16, 13, 18, 42},
                              {INFINITY, 13, 15, 12, 17, 45}};
    const double skill = boxer.effectiveSkill(staminaSkill);
    // The bands rise, and the first that holds the skill is taken; the infinite one at the end
    // means the search finds a band however high the skill.
    const Band& band = *std::find_if(std::begin(bands), std::end(bands),
                                     [&](const Band& one) { return num::le(skill, one.skill); });
    const Ref<pControl> control = first<pControl>();
    const int round = control ? control->currentRound : 1;
    double base = band.usual;
    if (boxer.fighter->boxingStyle == BoxingStyle::slick) base = band.slick;
    // From the third round to the ninth he pays the usual price.
    if (boxer.fighter->boxingStyle == BoxingStyle::bully)
        base = round < 3 ? band.freshBully : round < 10 ? band.usual : band.tiredBully;
    // The relief comes off after the haymaker's factor. Usual style with skill 10: 18 - 11 / 30 =
    // 17.63, and 72 - 0.37 = 71.63 for a haymaker.
    return base * (haymaker ? 4 : 1) - (skill + 1) / band.relief;
}

void oHitbox::onDestroy() {
    if (!owner) return;
    pBoxer& boxer = *owner;
    const double hayShare = PugilistHayShare(boxer, haymaker);
    // A haymaker share under 1 replaces the stamina perk; the two are not multiplied.
    boxer.stamina -= missPrice(boxer, haymaker) * staminaDrugFactor(boxer) * deductionPercent *
                     tuning.staminaAttackShortTermRemoval * boxer.punchStaminaMult *
                     (hayShare < 1 ? hayShare : PugilistPFPerk(boxer, PFPerk::stamina));
    boxer.enduranceShort -= tuning.enduranceRemovalBase /
                            (0.1 * boxer.effectiveSkill(staminaSkill)) *
                            tuning.enduranceRemovalFactor * PugilistJabEndurance(attType, haymaker);

    const double tired = PugilistTiredPunchShare(boxer, attType, haymaker);
    // Skill 39 gives 10 - 40 / 20 = 8 before the other factors.
    if (tired > 0)
        boxer.maxStamina -= std::abs(10 - (boxer.effectiveSkill(staminaSkill) + 1) / 20) *
                            tuning.maxStaminaRemovalFactor * PugilistBloodShare(boxer) * tired *
                            hayShare;
    // Runs whether he is tired or not, and so also bounds what windHim has taken from him
    // meanwhile.
    boxer.maxStamina = num::clamp(boxer.maxStamina, 25, 100);
    PugilistBigMiss(boxer, pugTouched, haymaker);
}

void oHitbox::fields(Fields& f) {
    f("owner", owner);
    f("damage", damage);
    f("x_offset", x_offset);
    f("y_offset", y_offset);
    f("hurt_type", hurt_type);
    f("scale_x", scale_x);
    f("scale_y", scale_y);
    f("knockback", knockback);
    f("haymaker", haymaker);
    f("attType", attType);
    f("headbutt", headbutt);
    f("_id", _id);
    f("chanceOfKnockout", chanceOfKnockout);
    f("vulnerableChance", vulnerableChance);
    f("vulnExtra", vulnExtra);
    f("deductionPercent", deductionPercent);
    f("pugTouched", pugTouched);
    f("KOCheck", KOCheck);
}

// ---- For the states of the boxers ----

void RandomizeBaseId(pBoxer& boxer) {
    // Steps by ten and not at random: 990, 1000, then 10 again, as 1010 is too high.
    boxer.hitbox_base_id += 10;
    if (boxer.hitbox_base_id > 1000) boxer.hitbox_base_id = 10;
}

bool ShoveReaches(const pBoxer& boxer) {
    if (!boxer.opponent || boxer.opponent->isDown()) return false;
    // Signed by his facing: an opponent 20 px to the left of a man facing left is 20 ahead, and
    // one behind him is negative.
    const double ahead = (boxer.opponent->x - boxer.x) * boxer.facing;
    return num::ge(ahead, 0) && num::le(std::abs(boxer.opponent->y - boxer.y), 5) &&
           num::lt(boxer.distanceToOpponent(), 32);
}

void HitFreeze(double milliseconds) { gameClock.hitStop(milliseconds); }
