// What becomes of a punch.

#include <gtest/gtest.h>

#include "data/career/record.h"
#include "data/pictures/poses.h"
#include "data/sounds/crowd.h"
#include "data/sounds/fight.h"
#include "data/tuning.h"
#include "engine/num.h"
#include "fight/contact.h"
#include "fight/damage.h"
#include "fight/difficulty.h"
#include "fight/heard.h"
#include "fight/knockdown.h"
#include "fight/landed_hit.h"
#include "fight/punch_count.h"
#include "fight/punch_start.h"
#include "fight/spam_guard.h"
#include "ring.h"
#include "shell/sfx.h"

namespace {

using S = BoxerState;

// The tests mostly make a volume by hand and call its onCollision themselves, without running a
// frame. That lets them choose the moment and the order of the contacts.
class Hits : public Ring {
protected:
    void SetUp() override {
        Ring::SetUp();
        control->countdown_seconds = 60;
        place(38);
        blue->frame = 0;
    }

    // Red's punch where blue's head or belly is.
    oHitbox& throwAt(pBoxer& struck, AttackType type, bool low = false, bool haymaker = false) {
        // The thrower is whoever faces the struck man, so passing red makes blue throw.
        pBoxer& owner = *struck.opponent;
        owner.state = S::punch;
        owner.attackType = type;
        owner.ducking = low;
        // The offset is the distance between the two, so the volume lies on the struck man
        // wherever they stand. Height 30 is the belly and 45 the head.
        return CreateHitbox(owner, {.damage = 3,
                                    .x_offset = struck.x - owner.x,
                                    .y_offset = low ? 30.0 : 45.0,
                                    .hurt_type = low,
                                    .scale_x = 4,
                                    .scale_y = 4,
                                    .haymaker = haymaker,
                                    .attType = type});
    }
    // The same, and it meets him. Returns whether it is spent.
    bool strike(AttackType type, bool low = false, bool haymaker = false) {
        oHitbox& volume = throwAt(*blue, type, low, haymaker);
        // The collision may destroy the volume, after which the plain reference must not be
        // touched. This one can be asked whether the volume is still there.
        const Ref<oHitbox> still = volume;
        volume.chanceOfKnockout = 400;
        volume.onCollision();
        const bool spent = !still;
        // A volume that is left over is thrown away, so that it can't meet anybody in a later
        // strike or frame.
        if (!spent) still->discard();
        return spent;
    }
    bool lands(AttackType type, bool low = false) {
        // A hit is told by a new last_hit_id on blue, not by what strike returns, which speaks
        // about the volume and not about the man.
        const int before = blue->last_hit_id;
        strike(type, low);
        return blue->last_hit_id != before;
    }
    // Puts both back between two cases of one test. The flurry counts and the petroleum jelly are
    // left as they are, and the tests below rely on that; whoever needs them clean resets them
    // himself.
    void fresh() {
        for (pBoxer* const boxer : {&*red, &*blue}) {
            boxer->state = S::free;
            boxer->frame = 0;
            boxer->blocking = boxer->ducking = boxer->canParry = boxer->isVulnerable = false;
            boxer->rotation = 0;
            boxer->hitpoints = boxer->stamina = boxer->maxStamina = 100;
            boxer->enduranceShort = 1;
            boxer->blockAmount = 10;
            boxer->injuryStatus = {};
        }
        place(38);
    }
};

// ---- The price ----

TEST_F(Hits, WhatAPunchCosts) {
    using enum BoxingStyle;
    // With equal style, skill and round a haymaker adds 43.2. The bully with skill 25 pays 2.4
    // more in round 3 than in round 2, and 4 more in round 10.
    constexpr struct {
        BoxingStyle style;
        int skill, round;
        bool haymaker;
        double price;
    } rows[] = {
        {slick, 5, 1, false, 13.428571},     {balanced, 10, 1, false, 14.106667},
        {balanced, 11, 1, false, 13.347368}, {balanced, 10, 1, true, 57.306667},
        {bully, 20, 1, false, 10.0},         {bully, 25, 2, false, 9.137778},
        {bully, 25, 3, false, 11.537778},    {bully, 25, 10, false, 13.137778},
    };
    for (const auto& [style, skill, round, haymaker, price] : rows) {
        SCOPED_TRACE(testing::Message() << int(style) << ", " << skill << ", round " << round);
        people.fighterPlayer->boxingStyle = style;
        people.fighterPlayer->skill[staminaSkill] = skill;
        control->currentRound = round;
        const auto paid = [&](double share) {
            fresh();
            oHitbox& volume = throwAt(*blue, jab, false, haymaker);
            volume.deductionPercent = share;
            // It is destroy that makes the thrower pay, here the share set just before. Stamina
            // starts at 100 in each case, so what is missing from 100 is the price.
            volume.destroy();
            return 100 - red->stamina;
        };
        EXPECT_NEAR(paid(1), price, 1e-5);
        EXPECT_NEAR(paid(0.1), price * 0.1, 1e-5);
    }
}

TEST_F(Hits, OnlyTiredPunchesCostForTheWholeBout) {
    throwAt(*blue, jab).destroy();
    EXPECT_EQ(red->maxStamina, 100);
    red->stamina = 80;
    throwAt(*blue, jab).destroy();
    // At full stamina the maximum stays whole. From 80 the punch takes 9.45 * 0.0525, about 0.496,
    // off it.
    EXPECT_NEAR(red->maxStamina, 100 - (10 - 11 / 20.0) * 0.0525, 1e-9);
}

TEST_F(Hits, AMissIsPaidThreeFramesLater) {
    place(100);
    // The volume ends up 26 from red while blue is 100 away, so it meets nobody.
    throwAt(*blue, straight).x_offset = 26;
    runFrame();
    // The miss is booked after the first frame, but the stamina is still whole after the second
    // and goes down with the third. The count must not rise again when the price is paid.
    EXPECT_EQ(control->missedPunches[0], 1);
    frames(1);
    EXPECT_EQ(red->stamina, 100);
    frames(1);
    EXPECT_LT(red->stamina, 90);
    EXPECT_FALSE(exists<oHitbox>());
    EXPECT_EQ(control->missedPunches[0], 1);
}

TEST_F(Hits, TwoPunchesAtOnceSpoilEachOther) {
    place(100);
    throwAt(*blue, jab).x_offset = 26;
    throwAt(*red, jab).x_offset = -26;
    // From 100 apart neither fist reaches a man, as in the miss above, yet both volumes are gone
    // after a single frame.
    runFrame();
    EXPECT_FALSE(exists<oHitbox>());
    EXPECT_NEAR(red->stamina, blue->stamina, 1e-9);
}

// ---- Who can be hit ----

TEST_F(Hits, WhoCanBeHit) {
    // The rows sit on both sides of each limit. A back dash can't be hit up to picture 2 and can
    // at 2.1, a hurt man can't up to 1 and can at 1.1. A slip avoids the punch to the head but not
    // the one to the body.
    constexpr struct {
        S state;
        double picture;
        bool low, lands;
    } rows[] = {{S::free, 0, false, true},       {S::slip, 1, false, false},
                {S::slip, 1, true, true},        {S::backDash, 2, false, false},
                {S::backDash, 2.1, false, true}, {S::hurt, 1, false, false},
                {S::hurt, 1.1, false, true},     {S::stumble, 2, false, false},
                {S::down, 0, false, false},      {S::stunned, 1, false, true},
                {S::gassed, 1, false, true},     {S::clinchHeld, 0, false, true}};
    for (const auto& [state, picture, low, landed] : rows) {
        fresh();
        blue->state = state;
        blue->frame = picture;
        EXPECT_EQ(lands(straight, low), landed) << int(state) << " at " << picture;
    }
    fresh();
    // A difference in depth of exactly 5 is still within reach, 5.1 is not.
    blue->y = red->y + 5;
    EXPECT_TRUE(lands(straight));
    fresh();
    blue->y = red->y + 5.1;
    EXPECT_FALSE(lands(straight));
}

TEST_F(Hits, WhoIsHitHitsNoMore) {
    const auto exchange = [&](int later) {
        fresh();
        // Both volumes exist before the first one lands, so the second has to be stopped by the
        // rule and not by a punch that was never thrown.
        oHitbox &first = throwAt(*blue, straight), &second = throwAt(*red, straight);
        first.onCollision();
        EXPECT_EQ(blue->state, S::hurt);
        // The clock is moved by hand. A frame run instead would move the boxers and the volumes
        // too.
        gameClock.frame += later;
        second.onCollision();
        return red->state;
    };
    EXPECT_EQ(exchange(0), S::hurt);  // in the same moment both land
    EXPECT_EQ(exchange(1), S::punch);
}

TEST_F(Hits, HowItCaughtHim) {
    struct Row {
        S state;
        double picture;
        bool haymaker;
        int hurtFrame;
        double aiHurt;
    };
    const double end = sBoxerJab->frames;
    // Half of the jab's pictures is the border: just past it a hit is a counter, exactly on it a
    // trade. A hurtFrame of -1 means that none was chosen.
    const Row rows[] = {{S::punch, end / 2 + 0.1, false, 4, 0.2},  // counter
                        {S::punch, end / 2, false, -1, 0},         // trade
                        {S::stunned, 1, false, 4, 0.2},            // critical
                        {S::dashIn, 1, true, 4, 0.2},
                        {S::free, 0, true, 4, 0.2},   // heavy
                        {S::free, 0, false, -1, 0}};  // plain
    for (const Row& row : rows) {
        fresh();
        blue->state = row.state;
        // All rows get the jab's picture, since the border above is worked out from its length.
        blue->sprite = sBoxerJab;
        blue->frame = row.picture;
        // This isn't part of fresh, so without the reset the 0.2 of one row would carry over into
        // the next.
        blue->AIHurt = 0;
        strike(straight, false, row.haymaker);
        EXPECT_EQ(blue->hurtFrame, row.hurtFrame) << int(row.state) << " at " << row.picture;
        EXPECT_NEAR(blue->AIHurt, row.aiHurt, 1e-9);
    }
}

// Contact, stop, reaction, sound and spray belong together.
TEST_F(Hits, ALandedPunchIsOneMoment) {
    // Counts how many frames of stop are owed and uses them up in doing so.
    const auto stop = [] {
        int frames = 0;
        while (gameClock.payHitStop()) ++frames;
        return frames;
    };
    // Whatever is owed from before is cleared, so that the first count belongs to the first punch.
    stop();
    strike(straight);
    EXPECT_EQ(blue->sprite, sBoxerHurtSmall);
    EXPECT_EQ(blue->frame, 0);
    EXPECT_TRUE(exists<oAttackFX>());
    EXPECT_TRUE(sound::isPlaying(impactPunch));
    EXPECT_EQ(stop(), 3);
    fresh();
    blue->state = S::stunned;
    strike(straight, true);
    EXPECT_EQ(blue->sprite, sBoxerHurtSmallBody);
    // The stunned man is a critical hit and holds the picture for 5 frames instead of 3.
    EXPECT_EQ(stop(), 5);
    fresh();
    blue->isVulnerable = true;
    strike(straight);
    EXPECT_EQ(blue->sprite, head_ko);
    EXPECT_EQ(stop(), 9);  // the hit, and the fall
}

// ---- Guards ----

TEST_F(Hits, AGuardHoldsAtItsHeight) {
    constexpr struct {
        double guard;
        bool ducks, low, holds;
    } rows[] = {{10, false, false, true}, {10, true, false, false},   {10, false, true, false},
                {10, true, true, true},   {2.5, false, false, false},  // a quarter is too little
                {2.6, false, false, true}};
    for (const auto& [guard, ducks, low, holds] : rows) {
        fresh();
        blue->blocking = true;
        blue->ducking = ducks;
        blue->blockAmount = guard;
        EXPECT_EQ(!lands(leftHook, low), holds) << guard << ducks << low;
        // A guard that holds pays 1.35 for a hook. One that is passed or too weak pays nothing.
        EXPECT_NEAR(blue->blockAmount, guard - (holds ? 1.35 : 0), 1e-9);
        EXPECT_EQ(red->injuryStatus.leftHand, 30);  // whatever becomes of it
    }
    fresh();
    blue->blocking = true;
    for (int i = 0; i < 50; ++i) EXPECT_FALSE(lands(i % 2 ? straight : jab));
    // Fifty of them wear the guard down to 3 and no further, which is still above the 2.5 at which
    // it would fail.
    EXPECT_NEAR(blue->blockAmount, 3, 1e-9);  // jabs and straights alone don't break it
}

TEST_F(Hits, AParryAtTheBellKeepsNobodyFromHisCorner) {
    blue->blocking = blue->canParry = true;
    red->x -= 60;
    blue->x -= 60;
    // The fist must be made before the states are set, because throwAt puts its owner into the
    // punch state.
    oHitbox& fist = throwAt(*blue, jab);
    red->state = blue->state = S::inactive;
    control->state = MatchState::toCorners;
    // The parry comes when both are already on their way. If it stunned red now, he would leave
    // the inactive state in which he walks to his corner.
    fist.onCollision();
    for (int frame = 0; frame < 300 && control->state == MatchState::toCorners; ++frame) runFrame();
    EXPECT_EQ(red->state, S::inactive);
    EXPECT_EQ(control->state, MatchState::corner);
}

TEST_F(Hits, AParriedPunchStunsItsThrower) {
    blue->blocking = blue->canParry = true;
    strike(leftUppercut);
    EXPECT_EQ(red->state, S::stunned);
    EXPECT_EQ(red->stunnedTimer, 30);

    // Against the hardest computer it depends on the punch, and on luck.
    settings.difficulty = Difficulty::hard;
    // Over 300 tries both ends of a range have to turn up, such as 6 and 12 for the jab, so a
    // range that is too narrow fails just like one that is too wide.
    constexpr struct {
        AttackType type;
        bool haymaker;
        int shortest, longest;
    } rows[] = {{jab, false, 6, 12}, {rightHook, false, 11, 21}, {jab, true, 15, 30}};
    for (const auto& [type, haymaker, shortest, longest] : rows) {
        int least = 99, most = 0;
        for (int i = 0; i < 300; ++i) {
            fresh();
            blue->blocking = blue->canParry = true;
            strike(type, false, haymaker);
            least = std::min(least, red->stunnedTimer);
            most = std::max(most, red->stunnedTimer);
        }
        EXPECT_EQ(least, shortest) << type;
        EXPECT_EQ(most, longest) << type;
    }
}

TEST_F(Hits, NobodyLocksTheComputerUpWithJabs) {
    blue->controller = Controller::computer;
    // Returns one digit for each punch: 0 lets it through, 2 comes with a raised guard, and 1 is
    // the step between them, still without a guard. Numbers from attackTypes upwards stand for
    // haymakers, so 6 is a jab thrown as one.
    const auto answers = [&](const std::vector<int>& types, int pauseAt = -1) {
        blue->spam = {};
        std::string found;
        for (std::size_t i = 0; i < types.size(); ++i) {
            blue->state = S::hurt;
            // The guard is lowered before each punch, so that a raised one can come from this
            // answer alone.
            blue->blocking = false;
            ++red->attackID;
            // Punches come 30 frames apart. A gap of 91 is long enough to make the count start
            // over.
            gameClock.frame += int(i) == pauseAt ? 91 : 30;
            const auto punch = AttackType(types[i] % attackTypes);
            const bool haymaker = types[i] >= attackTypes;
            const int answer = int(SpamGuardHit(*blue, *red, punch, haymaker));
            // Asking again about the same attackID must give the same answer and not count the
            // punch twice.
            EXPECT_EQ(int(SpamGuardHit(*blue, *red, punch, haymaker)), answer);
            EXPECT_EQ(blue->blocking, answer == 2);
            found += char('0' + answer);
        }
        return found;
    };
    settings.difficulty = Difficulty::normal;
    // On normal the fifth jab in a row gets the 1 and the guard is up from the sixth. Mixing jabs
    // and straights puts this off by one punch, easy does the same, and hard brings it forward by
    // one.
    EXPECT_EQ(answers({0, 0, 0, 0, 0, 0, 0}), "0000122");
    EXPECT_EQ(answers({0, 1, 0, 1, 0, 1, 0, 1}), "00000122");
    EXPECT_EQ(answers({0, 0, 0, 0, 2, 0, 0, 0}), "00000000");  // a hook between them
    EXPECT_EQ(answers({0, 0, 0, 0, 6, 0, 0, 0}), "00000000");  // so is a haymaker
    EXPECT_EQ(answers({0, 0, 0, 0, 0, 0, 0}, 4), "0000000");   // he took a breath
    settings.difficulty = Difficulty::easy;
    EXPECT_EQ(answers({0, 0, 0, 0, 0, 0, 0}), "0000012");
    settings.difficulty = Difficulty::hard;
    EXPECT_EQ(answers({0, 0, 0, 0, 0, 0}), "000122");
    // A rocked man gets no such help, and neither does one who is led by a player.
    blue->isVulnerable = true;
    EXPECT_EQ(answers({0, 0, 0, 0, 0, 0}), "000000");
    blue->isVulnerable = false;
    blue->controller = Controller::playerTwo;
    EXPECT_EQ(answers({0, 0, 0, 0, 0, 0}), "000000");
}

// ---- Damage ----

TEST_F(Hits, WhatAPunchTakes) {
    using enum BoxingStyle;
    const auto damage = [&](BoxingStyle style, int round, bool inside, double extra) {
        fresh();
        people.fighterPlayer->boxingStyle = style;
        control->currentRound = round;
        red->inFighting = inside;
        oHitbox& volume = throwAt(*blue, straight);
        // The hit is put together by hand and goes straight to ApplyDamage, so no guard, counter
        // or knockdown has a part in the numbers.
        const Hit hit{volume, *red, *blue, *control};
        ApplyDamage(hit, extra);
        const double chance = volume.vulnerableChance;
        // Discarded and not destroyed, as there is no price to test here.
        volume.discard();
        EXPECT_NEAR(blue->damageRecieved, 100 - blue->hitpoints, 1e-9);
        return std::pair(blue->damageRecieved, chance);
    };
    const auto expect = [](std::pair<double, double> got, double loss, double rocks) {
        EXPECT_NEAR(got.first, loss, 1e-4);
        EXPECT_NEAR(got.second, rocks, 1e-9);
    };
    expect(damage(balanced, 1, false, 0), 1.345686, 2);
    // The extra goes in full into both results: 1.5 lifts the loss from 1.345686 to 2.845686 and
    // the chance from 2 to 3.5.
    expect(damage(balanced, 1, false, 1.5), 2.845686, 3.5);
    expect(damage(slick, 1, false, 2), 2.708256, 3);
    // The bully's inside punch in round 2 takes three times his outside one in round 5, and its
    // chance is doubled. In round 6 even his inside punch is down to 0.708256, which is the slick
    // man's loss above without its extra 2.
    expect(damage(bully, 2, true, 0), 2.974675, 14);
    expect(damage(bully, 5, false, 0), 0.991558, 7);
    expect(damage(bully, 6, true, 0), 0.708256, 2);
}

TEST_F(Hits, ShotsToTheBodyTakeBreath) {
    const auto breath = [&](double before) {
        fresh();
        // The stamina is set after fresh, which would put it back to 100.
        blue->stamina = before;
        strike(straight, true);
        return before - blue->stamina;
    };
    EXPECT_NEAR(breath(100), 3 * 4, 1e-9);
    // At 49 the same punch costs 6 instead of 12.
    EXPECT_NEAR(breath(49), 3 * 2, 1e-9);
    // The maximum was put back to 100 before the second shot, so this small loss of 0.063 is from
    // that shot alone.
    EXPECT_NEAR(blue->maxStamina, 100 - 0.12 * 0.525, 1e-9);
    EXPECT_EQ(control->gutShotsTaken[1], 2);
    people.fighterOpponent->contraband[ironBelt] = true;
    EXPECT_EQ(breath(100), 0);
    // With the belt on the shot isn't even counted, so the total stays at the two from before.
    EXPECT_EQ(control->gutShotsTaken[1], 2);
}

TEST_F(Hits, GlovesWithoutPaddingTripleAPunchThatLandsLate) {
    people.fighterPlayer->contraband[paddingRemoved] = true;
    oHitbox& volume = throwAt(*blue, straight);
    EXPECT_EQ(volume.damage, 3);
    // In the frame of the throw the damage is still the plain 3. The clock has to move on before
    // the countdown can make it 9.
    ++gameClock.frame;
    volume.thrown.countDown(volume);
    EXPECT_EQ(volume.damage, 9);
    EXPECT_GE(volume.vulnExtra, 6);
}

TEST_F(Hits, OfTwoPunchesInOneFrameBothKnockBackButAFallingManLandsNothing) {
    const auto trade = [&] {
        // Both volumes are made before either one collides, otherwise the first hit would already
        // have changed the man who is to throw the second.
        oHitbox &first = throwAt(*blue, straight), &second = throwAt(*red, straight);
        for (oHitbox* volume : {&first, &second}) {
            volume->chanceOfKnockout = 400;
            volume->onCollision();
        }
    };
    trade();
    EXPECT_GE(red->hspd, 2);
    EXPECT_GE(blue->hspd, 2);

    fresh();
    red->isVulnerable = blue->isVulnerable = true;
    // Red's volume is the first to collide. Blue falls from it, and his own punch, though already
    // out, must not take red down as well.
    trade();
    EXPECT_TRUE(blue->isDown());
    EXPECT_FALSE(red->isDown());
}

// ---- Down ----

TEST_F(Hits, ARockedManGoesDownFromAnyPunchButAJab) {
    const auto rocked = [&] {
        fresh();
        blue->isVulnerable = true;
    };
    rocked();
    strike(jab);
    EXPECT_EQ(blue->state, S::free);  // it staggers him no more than that
    // The jab does take the last of his hitpoints, so a count of 0 alone doesn't put a man on the
    // floor.
    EXPECT_EQ(blue->hitpoints, 0);
    rocked();
    strike(rightHook);
    EXPECT_EQ(blue->state, S::falling);
    EXPECT_EQ(blue->spriteKO, head_ko);
    rocked();
    strike(rightHook, true);
    EXPECT_EQ(blue->spriteKO, belly_ko);
    rocked();
    // A man held in a clinch doesn't fall, and neither does one hit with no time left on the clock
    // or one hit on the iron belt, as the next cases show.
    blue->state = S::clinchHeld;
    strike(rightHook);
    EXPECT_EQ(blue->state, S::clinchHeld);
    rocked();
    control->countdown_seconds = 0;
    strike(rightHook);
    EXPECT_EQ(blue->state, S::free);
    control->countdown_seconds = 60;
    people.fighterOpponent->contraband[ironBelt] = true;
    rocked();
    strike(rightHook, true);
    EXPECT_EQ(blue->state, S::free);
}

// Whatever he threw before.
TEST_F(Hits, AnOverhandIsNoJab) {
    blue->isVulnerable = true;
    red->state = S::overhand;
    // Red himself still says jab, from which a rocked man stays up. The volume says straight, and
    // that is what must decide.
    red->attackType = jab;
    CreateHitbox(*red, {.damage = 6,
                        .x_offset = blue->x - red->x,
                        .y_offset = 40,
                        .scale_x = 6,
                        .scale_y = 2,
                        .haymaker = true,
                        .attType = straight})
        .onCollision();
    EXPECT_EQ(blue->state, S::falling);
}

TEST_F(Hits, PunchesOnAFallingMan) {
    blue->state = S::falling;
    blue->knockoutTimer = 40;
    // Each of the first five punches adds 20, which takes the timer from 40 to 140. The sixth sets
    // it to 0.
    for (int i = 1; i <= 5; ++i) {
        strike(leftHook);
        EXPECT_EQ(blue->knockoutTimer, 40 + 20 * i);
        EXPECT_EQ(blue->state, S::falling);
    }
    strike(leftHook);
    EXPECT_EQ(blue->knockoutTimer, 0);
    // With 5 seconds left the volume isn't spent on him and the timer stays where it was.
    control->countdown_seconds = 5;
    blue->knockoutTimer = 30;
    EXPECT_FALSE(strike(leftHook));  // with the bell coming nobody touches him
    EXPECT_EQ(blue->knockoutTimer, 30);
}

// ---- The books ----

TEST_F(Hits, AHeadbuttBooksNoPunch) {
    CompuPunchStarted(*red);
    throwAt(*blue, leftHook).discard();  // missed
    // Red's attackType is still the hook that missed, while the headbutt's volume calls itself a
    // straight. Neither may put a punch into his tally: the one hook stays thrown and not landed.
    red->state = S::headbutt;
    CreateHitbox(*red, {.damage = 8,
                        .x_offset = blue->x - red->x,
                        .y_offset = 40,
                        .scale_x = 4,
                        .scale_y = 4,
                        .haymaker = true,
                        .attType = straight,
                        .headbutt = true})
        .onCollision();
    EXPECT_TRUE(red->landedHeadbutt);
    EXPECT_EQ(red->hooksThrown, 1);
    EXPECT_EQ(red->hooksLanded, 0);
}

TEST_F(Hits, JabsAloneMakeNoFlurry) {
    const auto flurry = [&](std::initializer_list<AttackType> punches) {
        red->flurryCount = red->flurryJabRun = 0;
        for (const AttackType type : punches) {
            // The states are put back before each punch, while the count runs on.
            fresh();
            strike(type);
        }
        return red->flurryCount;
    };
    // After three jabs in a row further ones add nothing. In the second row the first four jabs
    // give 3, the hook makes it 4 and lets jabs count again, and the last two bring it to 6.
    EXPECT_EQ(flurry({jab, jab, jab, jab, jab, jab}), 3);
    EXPECT_EQ(flurry({jab, jab, jab, jab, leftHook, jab, jab}), 6);
    fresh();
    blue->blocking = true;
    strike(jab);
    EXPECT_EQ(red->flurryCount, 6);
    strike(jab);  // the second blocked punch ends it
    EXPECT_EQ(red->flurryCount, 0);
}

TEST_F(Hits, FacesAreMarkedWhereTheyAreHit) {
    using Part = double FacialDamage::*;
    // The table is indexed by the attack type, so its entries must keep the order of that enum.
    // Hooks and uppercuts mark the eye on the side of the hand that throws them.
    constexpr Part parts[] = {&FacialDamage::nose,    &FacialDamage::lips,
                              &FacialDamage::leftEye, &FacialDamage::rightEye,
                              &FacialDamage::leftEye, &FacialDamage::rightEye};
    for (const AttackType type :
         {jab, straight, leftHook, rightHook, leftUppercut, rightUppercut}) {
        fresh();
        blue->facialDamage = {};
        record.professionalStatus = ProfessionalStatus::professional;
        strike(type);
        EXPECT_EQ(blue->facialDamage.*parts[type], 3) << type;
        blue->facialDamage = {};
        // One portion keeps the whole mark of 3 off the face and is used up by it.
        blue->petroleumJellyAddon = 1;
        fresh();
        strike(type);
        EXPECT_EQ(blue->facialDamage.*parts[type], 0);
        EXPECT_EQ(blue->petroleumJellyAddon, 0);
    }
}

// The first contact after a cut has opened shows it, and leaves a scar in a career.
TEST_F(Hits, ACutIsSeenWithTheNextPunch) {
    session.careerMode = true;
    blue->cutOpen = true;
    ASSERT_TRUE(blue->justCut);
    // A punch that is caught on the guard is contact enough to show the cut.
    blue->blocking = true;
    strike(jab);
    EXPECT_FALSE(blue->justCut);
    EXPECT_EQ(people.fighterOpponent->scarTissue, 1);
    strike(jab);
    // Showing the cut has cleared justCut, so the second contact adds no other scar.
    EXPECT_EQ(people.fighterOpponent->scarTissue, 1);
}

// The crowd that has seen blood goes on for rounds, in which a paused player may turn it down.
TEST_F(Hits, WhoTurnsTheEffectsDownTurnsTheCrowdDown) {
    create<oSFX>();
    sfx.hushed = false;
    blue->cutOpen = true;
    // With the cut open this contact sets the crowd off. The loop then changes the volume while
    // the sound is already playing, and one frame has to be enough for it to follow.
    strike(jab);
    for (const double volume : {2.0, 0.5, 0.0}) {
        settings.SFXGain = volume;
        frames(1);
        // A sound that doesn't play also has a gain of 0, so the steps at 2 and 0.5 are the ones
        // that show the crowd is really heard.
        EXPECT_NEAR(gainOf(excitedcrowdloop), volume * sfx.crowdShare, 1e-6);
    }
}

}  // namespace
