// What the advanced opponent does with his hands: combinations, openings, holding, and defence.

#include "ai/defence/guard.h"
#include "ai/defence/notice.h"
#include "ai/defence/respond.h"
#include "ai/defence/straight_runs.h"
#include "ai/hooks.h"
#include "ai/punching/blood.h"
#include "ai/punching/chase.h"
#include "ai/punching/combo_end.h"
#include "ai/punching/combo_pick.h"
#include "ai/punching/combo_run.h"
#include "ai/punching/open_spot.h"
#include "ai/punching/openings.h"
#include "ai/punching/return_fire.h"
#include "ai/punching/ropes_work.h"
#include "ai/punching/your_state.h"
#include "ai/ring/dashes.h"
#include "ai/ring/moves.h"
#include "data/bout.h"
#include "fight/hit_volume.h"
#include "fourth.h"
#include "match/officials/referee.h"

namespace {

// Most of these ask one rule at a time, with the world standing still.
class Hands : public Fourth {
protected:
    // Past the study rounds, and with nothing in hand.
    Mind facing(BoxingStyle style, double distance) {
        meet(style, distance);
        // These come after meet, which starts a new bout. Round five of twelve is late enough that
        // the study rules, tried below in round one, don't shorten his combinations.
        control->currentRound = pug().round = 5;
        control->numberOfRounds = 12;
        pug().clock = 2000;
        pug().roundPlanDue = false;
        plan().brokenRhythm = 0;
        return standing(distance);
    }
    Mind standing(double distance) {
        place(distance);
        blue->state = BoxerState::free;
        pug().combo.reset();
        // The Mind is taken last, once the men are placed, because it describes them as they stand
        // at that moment. Tests that change the distance need a new one.
        return mind();
    }

    void redGuards(Level level, int forFrames) {
        red->blocking = true;
        // The guard he sees and the guard red holds are kept the same. No frames run here to count
        // how long it has been up, so the caller gives the count.
        red->ducking = pug().oppGuardLow = level == Level::body;
        pug().oppGuardFrames = forFrames;
    }
};

// As long as the longest answer expected from the moments below, so that whatever the rules cut
// off can be seen in the size.
constexpr Combo sixStraight = {{jab}, {straight}, {jab}, {straight}, {jab}, {straight}};

// ---- Choosing ----

TEST_F(Hands, TheLibraryKeepsToTheBandAndNeverRepeatsARow) {
    Mind ai = facing(BoxingStyle::slick, 41);
    for (int pick = 0; pick < 200; ++pick) {
        const int before = pug().lastEntry;
        // Even picks are made without study and odd ones with full study, where a row may hold at
        // most two punches, both straight.
        const double study = pick % 2;
        const Combo combo = PugilistPickCombo(ai, study, 0.5);
        ASSERT_NE(pug().lastEntry, before);
        const PugilistLibraryEntry& row = comboLibrary[pug().lastEntry];
        EXPECT_EQ(row.range, RangeBand::far);
        // This leans on the order of ComboPurpose: finishers and whatever stands after them must
        // not come up in an ordinary pick.
        EXPECT_LT(row.purpose, ComboPurpose::finisher);
        EXPECT_EQ(pug().nextExit, row.exit);
        EXPECT_TRUE(study == 0 || (combo.size() <= 2 && PugilistStraightsOnly(combo)));
    }
    Mind inside = standing(28);
    EXPECT_EQ(PugilistPickCombo(inside, 0, 1), Combo{{rightUppercut}});
    EXPECT_EQ(pug().nextExit, ComboExit::pivot);
}

TEST_F(Hands, TheWorstCutIsHisTargetAndTheLaterPartWinsATie) {
    Mind ai = facing(BoxingStyle::slick, 36);
    // A cut counts from 45, so 44 is none. At 70, 50 and 60 the left eye is worst, but with 70 on
    // both the eye and the nose the nose is taken, being later in the order.
    const std::pair<FacialDamage, CutAt> cases[] = {{{44, 0, 0, 0}, CutAt::none},
                                                    {{45, 0, 0, 0}, CutAt::leftEye},
                                                    {{70, 50, 60, 0}, CutAt::leftEye},
                                                    {{70, 0, 70, 0}, CutAt::nose}};
    for (const auto& [damage, cut] : cases) {
        red->facialDamage = damage;
        EXPECT_EQ(PugilistCut(ai), cut);
    }
    red->facialDamage = {.leftEye = 70};
    // A punch marked open may be changed to suit the cut: the right hook asked for becomes a left
    // hook to the head.
    PugilistStartCombo(ai, {{rightHook, Level::open}});
    EXPECT_EQ(blue->attackType, leftHook);
    EXPECT_FALSE(blue->ducking);
}

// ---- Throwing ----

TEST_F(Hands, APunchIsFittedToTheDistance) {
    // The hand is kept and the punch changed. Close in, a jab becomes a left hook and a straight a
    // right uppercut; at 40 the short punches turn back into a straight or a jab, while a right
    // hook still passes at 39.5.
    const struct {
        double distance;
        AttackType meant, thrown;
    } cases[] = {{28, jab, leftHook},          {28, straight, rightUppercut}, {36, jab, jab},
                 {39.5, rightHook, rightHook}, {40, rightUppercut, straight}, {40, leftHook, jab}};
    facing(BoxingStyle::balanced, 36);
    for (const auto& [distance, meant, thrown] : cases) {
        Mind ai = standing(distance);
        PugilistStartCombo(ai, {{meant, Level::body}});
        EXPECT_EQ(blue->attackType, thrown) << distance;
        // At 28 he punches from where he stands; from 36 outwards he has to move with the punch.
        EXPECT_EQ(blue->hspd == 0, distance <= 32) << distance;
    }
}

TEST_F(Hands, ASlickManWontTradeInsideUnlessYouAreRocked) {
    Mind ai = facing(BoxingStyle::slick, 33);
    // The first attempt is refused and must leave this exit unused, so that the second one can
    // take it over into comboExit.
    pug().nextExit = ComboExit::pivot;
    EXPECT_FALSE(comboWent(ai, {{leftHook}}));
    red->isVulnerable = true;
    EXPECT_TRUE(comboWent(ai, {{leftHook}}));
    EXPECT_EQ(pug().comboExit, ComboExit::pivot);  // the exit has waited
}

TEST_F(Hands, ABalancedManCutsHisCombinationsToTheMoment) {
    // Each row starts from a new bout, so the changes don't add up. The same six punches are cut
    // to 3 in ordinary times, grow with the dial or when he sits down, stay whole against a rocked
    // man, and shrink to 1 when he is out of breath.
    const struct {
        const char* moment;
        void (*prepare)(Mind&);
        int punches;
    } cases[] = {
        {"ordinary", [](Mind&) {}, 3},
        {"dialled up", [](Mind& ai) { ai.pug.cnDial = 0.8; }, 4},
        {"sitting down", [](Mind& ai) { ai.pug.cnSitting = true; }, 5},
        {"rocked man", [](Mind& ai) { ai.you.isVulnerable = true; }, 6},
        {"short of breath", [](Mind& ai) { ai.me.stamina = 30, ai.pug.lnDip = true; }, 1},
    };
    for (const auto& [moment, prepare, punches] : cases) {
        Mind ai = facing(BoxingStyle::balanced, 38);
        prepare(ai);
        PugilistStartCombo(ai, sixStraight);
        // lastCombo holds the combination after cutting, not the one that was asked for.
        EXPECT_EQ(pug().lastCombo->size(), punches) << moment;
    }
}

TEST_F(Hands, WhileHeStudiesHeShowsTwoStraightPunchesAtMost) {
    Mind ai = facing(BoxingStyle::slick, 36);
    control->currentRound = 1;
    pug().skPace = 1;
    // Both bent punches are swapped for straight ones of the same hand, hook to jab and uppercut
    // to straight. The third punch is dropped: the next step throws nothing, so attackID stays,
    // and the combination is cleared.
    PugilistStartCombo(ai, {{leftHook}, {rightUppercut}, {jab}});
    EXPECT_EQ(blue->attackType, jab);
    PugilistThrowStep(ai);
    EXPECT_EQ(blue->attackType, straight);
    const int second = blue->attackID;
    PugilistThrowStep(ai);
    EXPECT_EQ(blue->attackID, second);
    EXPECT_FALSE(pug().combo);
}

// With the ropes behind him he can't make room for it, and would only watch you pant.
TEST_F(Hands, AManWhoIsThereToBeFinishedIsHitAtCloseQuartersInTheFirstRoundToo) {
    Mind ai = facing(BoxingStyle::balanced, 28);
    control->currentRound = 1;
    PugilistStartCombo(ai, {{straight}});
    EXPECT_FALSE(isPunching(*blue));
    // The answer is set by hand on this Mind, so distance and round are the same as in the refused
    // attempt and it alone makes the difference.
    ai.answers.finish = true;
    PugilistStartCombo(ai, {{straight}});
    EXPECT_TRUE(isPunching(*blue));
}

TEST_F(Hands, AHoldIsWaitedOutBeforeItsPunch) {
    Mind ai = facing(BoxingStyle::slick, 38);
    PugilistStartCombo(ai, {{jab, Level::head, 30}, {straight, Level::head, 12}});
    ASSERT_TRUE(isPunching(*blue));  // but never the first one's
    // No frames run to finish the jab, so he is freed by hand, and the hold is counted from
    // lastAttackClock.
    blue->state = BoxerState::free;
    blue->hspd = 0;
    pug().lastAttackClock = pug().clock;
    int waited = 0;
    for (; waited < 50 && PugilistCommitted(ai) && isFree(*blue); ++waited) ++pug().clock;
    // The hold is 12: at a gap of 12 frames he still waits, and at 13 he throws. PugilistCommitted
    // stays true meanwhile, which keeps other decisions out.
    EXPECT_EQ(waited, 13);
    EXPECT_EQ(blue->attackType, straight);
}

TEST_F(Hands, OnlyACombinationThatRunsOutTakesItsExit) {
    // Two frames after the last punch the combination counts as run out and he leaves. At three it
    // counts as broken off: it is still dropped, but without the exit.
    for (const auto& [stalled, leaves] : {std::pair(2, true), {3, false}}) {
        Mind ai = facing(BoxingStyle::balanced, 38);
        PugilistStartCombo(ai, {{jab}});
        pug().lastAttackClock = pug().clock - stalled;
        // Cleared because the punch may have set it; a value above 0 below can then come only from
        // PugilistCommitted.
        pug().leaveTimer = 0;
        EXPECT_FALSE(PugilistCommitted(ai));
        EXPECT_FALSE(pug().combo);
        EXPECT_EQ(pug().leaveTimer > 0, leaves);
    }
}

TEST_F(Hands, AFeintHitsNothingAndThePunchBehindItFollows) {
    Mind ai = facing(BoxingStyle::slick, 38);
    plan().punchFeints = true;
    PugilistStartCombo(ai, {feintOf(jab), {straight}});
    ASSERT_TRUE(pug().feint);
    for (int frame = 0; frame < 30 && isPunching(*blue); ++frame) {
        frames(1);
        // Looked at after each frame of the feint, since a hitbox that lived for a single frame
        // could still land.
        EXPECT_FALSE(exists<oHitbox>());
    }
    EXPECT_TRUE(blue->blocking);
    // He is free for three frames between the feint and the real punch, which also clears the
    // feint mark.
    EXPECT_EQ(framesIn(blue, BoxerState::free), 3);
    EXPECT_EQ(blue->attackType, straight);
    EXPECT_FALSE(pug().feint);
}

TEST_F(Hands, APlanWithoutFeintsSkipsThemOrThrowsTheLastForReal) {
    // Both end in a real straight: in the first the feint is skipped and the next punch moves up,
    // and in the second the feint is the last punch left, so it is thrown in earnest.
    for (const Combo& combo : {Combo{feintOf(jab), {straight}}, Combo{feintOf(straight)}}) {
        Mind ai = facing(BoxingStyle::slick, 38);
        PugilistStartCombo(ai, combo);
        EXPECT_TRUE(isPunching(*blue));
        EXPECT_EQ(blue->attackType, straight);
        EXPECT_FALSE(pug().feint);
    }
}

// ---- Openings ----

TEST_F(Hands, ReturnFireComesOneLookAfterYourRun) {
    Mind ai = facing(BoxingStyle::slick, 38);
    pug().pinFrames = 1;  // on the ropes it is certain
    // While the run goes on he only keeps count of it, and PugilistReturnFire refuses after each
    // punch.
    for (int punch = 0; punch < 3; ++punch) {
        redThrows(jab);
        PugilistReturnFireTrack(ai);
        EXPECT_FALSE(PugilistReturnFire(ai));
    }
    red->state = BoxerState::free;
    int waited = 0;
    // Track comes before the question in each round, and the clock moves only after a refusal.
    // Waited is thus the time since red stopped, which has to match his perception delay.
    for (; waited < 99; ++waited, ++pug().clock) {
        PugilistReturnFireTrack(ai);
        if (PugilistReturnFire(ai)) break;
    }
    EXPECT_EQ(waited, PugilistPerceiveFrames(ai));
    ASSERT_TRUE(pug().combo);
    EXPECT_GE(pug().combo->size(), 3);

    // This punch comes while blue is still attacking, so it must not arm a reply, even after he is
    // free again.
    redThrows(jab);  // into his attack
    PugilistReturnFireTrack(ai);
    standing(38);
    PugilistReturnFireTrack(ai);
    EXPECT_FALSE(pug().rfArmed);
}

TEST_F(Hands, HeGoesWhereYourGuardIsNotAndSwitchesWhenItFollows) {
    Mind ai = facing(BoxingStyle::slick, 38);
    redGuards(Level::head, 30);
    // The first shot at an open spot comes by chance, so he gets up to 999 frames for it. With the
    // guard held high he ducks to the body.
    for (int frame = 0; frame < 999 && !PugilistOpenSpotStep(ai); ++frame) ++pug().clock;
    ASSERT_TRUE(isPunching(*blue));
    EXPECT_TRUE(blue->ducking);

    standing(38);
    // One frame short of his perception delay he doesn't know that the guard has dropped. On the
    // next he switches at once, upstairs and with a single punch.
    redGuards(Level::body, PugilistPerceiveFrames(ai) - 1);
    EXPECT_FALSE(PugilistOpenSpotStep(ai));
    ++pug().oppGuardFrames;
    EXPECT_TRUE(PugilistOpenSpotStep(ai));
    EXPECT_FALSE(blue->ducking);
    EXPECT_EQ(pug().lastCombo->size(), 1);
}

TEST_F(Hands, AClinchNeedsItsAllowanceAndWorksFromTheSameSpot) {
    Mind ai = facing(BoxingStyle::slick, 0);
    // At the cap he may not hold, and one below it he may. Standing on the same spot gives him no
    // direction to step across, so vspd has to come out as 0.
    control->clinchAmount[1] = plan().clinchCap;
    EXPECT_FALSE(PugilistClinch(ai));
    --control->clinchAmount[1];
    EXPECT_TRUE(PugilistClinch(ai));
    EXPECT_EQ(blue->vspd, 0);
}

// ---- Blood and ropes ----

TEST_F(Hands, BloodTiersGoByStyle) {
    // After a wipe the slick man asks for more blood: 0.7 is tier 3 before it and 0 after it, and
    // 0.75 reaches 3 again. The bully stays at 2 even at 0.7, and with legs at 39 the balanced man
    // falls to 1.
    const struct {
        BoxingStyle style;
        double fill;
        bool wiped;
        double legs;
        int tier;
    } cases[] = {
        {BoxingStyle::slick, 0.24, false, 100, 0},  {BoxingStyle::slick, 0.5, false, 100, 2},
        {BoxingStyle::slick, 0.7, false, 100, 3},   {BoxingStyle::slick, 0.7, true, 100, 0},
        {BoxingStyle::slick, 0.75, true, 100, 3},   {BoxingStyle::bully, 0.2, true, 100, 1},
        {BoxingStyle::bully, 0.7, false, 100, 2},   {BoxingStyle::balanced, 0.6, true, 100, 3},
        {BoxingStyle::balanced, 0.6, false, 39, 1},
    };
    for (const auto& [style, fill, wiped, legs, tier] : cases) {
        Mind ai = facing(style, 40);
        control->bloodAlpha = fill * fullScreenOfBlood;
        pug().pfBloodWiped = wiped;
        blue->maxStamina = legs;
        EXPECT_EQ(PugilistBloodTier(ai), tier) << int(style) << " at " << fill;
    }
}

TEST_F(Hands, HeWaitsForRoomToWipeButNotForEver) {
    Mind ai = facing(BoxingStyle::slick, 40);
    PugilistWipeStepOut(ai);
    // Read after the step out, which is when his patience for this wipe is settled.
    const int patience = pug().wipeWaitMax;
    int waited = 0;
    for (; waited < 200 && !PugilistWipeReady(*blue); ++waited) ++pug().clock;
    EXPECT_EQ(waited, patience);
    place(120);
    EXPECT_TRUE(PugilistWipeReady(*blue));
    // By now he has both waited long enough and got his room; a rocked man in front of him still
    // overrules the two.
    red->isVulnerable = true;
    EXPECT_FALSE(PugilistWipeReady(*blue));
}

TEST_F(Hands, TheLongestFlurryAlternatesHands) {
    Mind ai = facing(BoxingStyle::balanced, 38);
    const Combo flurry = PugilistRopesCombo(ai, longestCombo, longestCombo, true);
    ASSERT_EQ(flurry.size(), longestCombo);
    for (int punch = 0; punch < longestCombo; ++punch) {
        EXPECT_EQ(isLeft(flurry[punch].type), punch % 2 == 0);
        // Punch types are compared by their order: the first two go no further than straight, the
        // rest no further than rightHook.
        EXPECT_LE(flurry[punch].type, punch < 2 ? straight : rightHook);
        EXPECT_EQ(flurry[punch].level, Level::head);
    }
}

TEST_F(Hands, AStoppageWithinReachSendsEveryStyleAllOut) {
    for (const BoxingStyle style :
         {BoxingStyle::slick, BoxingStyle::balanced, BoxingStyle::bully}) {
        Mind ai = facing(style, 38);
        bout.doctor = true;
        // The damage alone, though twice the threshold, isn't enough. The hits since the cut must
        // also reach the number at which the referee calls it off.
        red->facialDamage.nose = 2 * red->damageThresh;
        EXPECT_FALSE(PugilistAllOut(ai)) << int(style);
        red->hitCountSinceCut = control->ref->cutCallOffAmount;
        EXPECT_TRUE(PugilistAllOut(ai)) << int(style);
    }
}

TEST_F(Hands, HisBreatherEndsWhenYourHeadClears) {
    Mind ai = facing(BoxingStyle::balanced, 80);
    // The order of the rows matters, because he remembers his breather. He stops at 0.2 and still
    // rests at 0.6 while you are rocked; once your head has cleared, the same 0.6 against a rocked
    // man sends him in again.
    const struct {
        bool rocked;
        double stamina;
        bool chases;
    } moments[] = {{true, 0.3, true},
                   {true, 0.2, false},
                   {true, 0.6, false},
                   {false, 0.6, false},
                   {true, 0.6, true}};
    for (const auto& [rocked, stamina, chases] : moments) {
        red->isVulnerable = rocked;
        blue->stamina = stamina * blue->maxStamina;
        EXPECT_EQ(PugilistRockChase(ai), chases) << rocked << ' ' << stamina;
    }
}

TEST_F(Hands, HeReckonsWhetherHisLegsWillLast) {
    Mind ai = facing(BoxingStyle::balanced, 38);  // four rounds done, eight to go
    const struct {
        double legs;
        bool water, fallsShort;
    } cases[] = {{64, true, false}, {63, true, true}, {94, false, false}, {93, false, true}};
    // With water in the corner he needs 64 to last the eight rounds; without it he needs 94, so
    // the water is worth 30.
    for (const auto& [legs, water, fallsShort] : cases) {
        blue->maxStamina = legs;
        control->inventoryItemsQP[1] = {water ? 5 : -1};
        EXPECT_EQ(PugilistLongTermShort(ai), fallsShort) << legs;
    }
}

// ---- Holding ----

TEST_F(Hands, TheStrongerManResistsOneShoveAndLetsGoBeforeAWarning) {
    facing(BoxingStyle::slick, 18);
    blue->state = BoxerState::clinchHolder;
    red->state = BoxerState::clinchHeld;
    red->stamina = 50;
    PugilistClinchHold(*blue);
    // The first shove is resisted and uses up his resistance, so the second, in the very same
    // position, gets no help.
    EXPECT_TRUE(PugilistPushHeld(*red));
    EXPECT_FALSE(PugilistPushHeld(*red));

    // One hold past the threshold a warning is near, so he cuts it short: at 23 frames he still
    // holds, and at 24 he pushes off and red is free.
    control->clinchAmount[1] = control->clinchMaxThresh + 1;
    blue->clinchHoldTimer = 23;
    PugilistClinchHold(*blue);
    EXPECT_EQ(blue->state, BoxerState::clinchHolder);
    blue->clinchHoldTimer = 24;
    PugilistClinchHold(*blue);
    EXPECT_EQ(blue->state, BoxerState::push);
    EXPECT_EQ(red->state, BoxerState::free);
}

TEST_F(Hands, HeldHeRestsWhenHeNeedsItMoreThanYou) {
    // Against a fresh man at 100, he breaks out within 9 to 15 frames when fresh himself, rests
    // for exactly 90 at 95, and takes 130 to 160 at 50.
    const struct {
        double stamina;
        int soonest, latest;
    } cases[] = {{100, 9, 15}, {95, 90, 90}, {50, 130, 160}};  // the last one struggles first
    for (const auto& [stamina, soonest, latest] : cases) {
        facing(BoxingStyle::balanced, 18);
        blue->state = BoxerState::clinchHeld;
        red->state = BoxerState::clinchHolder;
        red->stamina = red->maxStamina = blue->maxStamina = 100;
        blue->stamina = stamina;
        const int caught = pug().clock;
        // The clock starts at 2000, so the limit gives him at most 1000 frames to get out.
        while (PugilistClinchHeld(*blue) && blue->state != BoxerState::push && pug().clock < 3000)
            ++pug().clock;
        EXPECT_GE(pug().clock - caught, soonest);
        EXPECT_LE(pug().clock - caught, latest);
    }
}

// ---- Moving ----

TEST_F(Hands, ThePunchLineSinksThroughTheBout) {
    Mind ai = facing(BoxingStyle::bully, 40);
    blue->ekoTrait = false;
    // Over six rounds the third is already the middle of the bout and the fourth is late.
    control->numberOfRounds = 6;
    const std::pair<int, double> lines[] = {
        {2, plan().lineEarly}, {3, plan().lineMid}, {4, plan().lineLate}};
    for (const auto& [round, line] : lines) {
        control->currentRound = round;
        EXPECT_DOUBLE_EQ(PugilistPunchLine(ai), line) << round;
    }
}

TEST_F(Hands, AMoveMustLeaveHisReserveExceptInAnEmergency) {
    Mind ai = facing(BoxingStyle::balanced, 60);
    blue->maxStamina = 100;
    // Of 100, a probe may be started from 38 but not from 37. Being rocked lifts that limit.
    blue->stamina = 38;
    EXPECT_TRUE(PugilistAfford(ai, MoveKind::probe));
    blue->stamina = 37;
    EXPECT_FALSE(PugilistAfford(ai, MoveKind::probe));
    blue->isVulnerable = true;
    EXPECT_TRUE(PugilistAfford(ai, MoveKind::probe));
}

TEST_F(Hands, DashesBackAreRationed) {
    Mind ai = facing(BoxingStyle::slick, 60);
    const auto mayDashBackAfter = [&](int frames) {
        // The waits add up: a second call counts on from where the first one left the clock.
        pug().clock += frames;
        return PugilistDBCan(ai, DashKind::back);
    };
    PugilistDBUsed(ai, DashKind::in);
    // The way out stays open for 120 frames after a dash in and is shut on the next one.
    EXPECT_TRUE(mayDashBackAfter(120));  // in and out again
    EXPECT_FALSE(mayDashBackAfter(1));
    for (int dash = 0; dash < 3; ++dash) {
        pug().lastAttackClock = pug().clock + 1;
        EXPECT_TRUE(mayDashBackAfter(300));
        PugilistDBUsed(ai, DashKind::back);
        EXPECT_FALSE(mayDashBackAfter(300));  // not twice without a punch between
    }
    // He has punched since his last dash back and has waited long enough, so this refusal comes
    // from the ration of three a round. The next round gives it back without a wait.
    pug().lastAttackClock = pug().clock;
    EXPECT_FALSE(mayDashBackAfter(300));
    ++control->currentRound;
    EXPECT_TRUE(mayDashBackAfter(0));
}

TEST_F(Hands, ADashInEndsInThePunchItCarries) {
    Mind ai = facing(BoxingStyle::balanced, 58);
    EXPECT_FALSE(PugilistDashIn(ai));  // a walker needs a reason
    plan().walkOnly = false;
    ASSERT_TRUE(PugilistDashIn(ai, Combo{{straight, Level::body}}));
    // Runs the dash to its end, where the punch handed over at the start has to begin, at the
    // height it was given.
    framesIn(blue, BoxerState::dashIn);
    EXPECT_TRUE(isPunching(*blue));
    EXPECT_EQ(blue->attackType, straight);
    EXPECT_TRUE(blue->ducking);
}

TEST_F(Hands, HisCutManStopsTheBloodFirst) {
    blue->facialDamage = {.leftEye = 5, .nose = 12, .lips = 40};
    EXPECT_EQ(PugilistCornerTarget(*blue, "nose"), "nose");
    // The left eye, at 5, is too little hurt to be worth the work, so he turns to the worst part,
    // the lips at 40. The nose at 12 was accepted when asked for.
    EXPECT_EQ(PugilistCornerTarget(*blue, "leftEye"), "lips");
    blue->facialBleeding.leftEye = true;
    EXPECT_EQ(PugilistCornerTarget(*blue, "nose"), "leftEye");
    // Red isn't driven by the advanced opponent, so no part is named for him.
    EXPECT_FALSE(PugilistCornerTarget(*red, "nose"));
}

// ---- Defence ----

TEST_F(Hands, AQuickAnswerThatCantWorkAgainstABodyPunchBecomesALowCatch) {
    for (const QuickAnswer answer : {QuickAnswer::leanBack, QuickAnswer::slip}) {
        Mind ai = facing(BoxingStyle::slick, 40);
        redThrows(jab, Level::body);
        pug().skFast = true;
        pug().skFastKind = answer;
        EXPECT_TRUE(PugilistRespond(ai));
        EXPECT_TRUE(blue->blocking && blue->ducking);

        int parrying = 0;
        for (int frame = 0; frame < 15; ++frame)
            parrying += PugilistCatchStep(ai) && blue->canParry;
        EXPECT_EQ(parrying, 9);
    }
}

TEST_F(Hands, WhileHisGuardRecoversHeNeverAnswersWithIt) {
    facing(BoxingStyle::slick, 40);
    pug().guardReset = true;
    redThrows(leftHook);
    for (int punch = 0; punch < 100; ++punch) {
        Mind ai = standing(40);
        // Stamina changes after two punches and reactRead after each, so four punches in a row
        // cover the four pairings, and a hundred give chance its say.
        blue->stamina = punch % 4 < 2 ? 100 : 20;
        pug().reactRead = punch % 2;
        PugilistRespond(ai);
        // An ID of -1 means that he has set no catch, the one answer that needs his guard.
        EXPECT_EQ(pug().catchID, -1);
    }
}

TEST_F(Hands, BeforeHeSeesAPunchHeGuardsAtYourUsualHeight) {
    Mind ai = facing(BoxingStyle::slick, 40);
    for (const Level usual : {Level::body, Level::head}) {
        ai.answers.guardLevel = usual;
        // The punch comes at the other height from the usual one, so following the punch and
        // following the habit give different results.
        redThrows(jab, usual == Level::body ? Level::head : Level::body);
        pug().lastOppPunchClock = pug().clock;
        // He will see the punch one frame from now, so for the present he can go only by habit.
        pug().reactSeenClock = pug().clock + 1;
        ASSERT_TRUE(PugilistGuardStep(ai));
        EXPECT_EQ(blue->ducking, usual == Level::body);
    }
}

TEST_F(Hands, TheFifthJabRunningIsParriedAndCountered) {
    Mind ai = facing(BoxingStyle::balanced, 38);
    for (int punch = 1; punch <= 5; ++punch) {
        // Ninety frames is still close enough to belong to the same run; the next test breaks one
        // with 91.
        pug().clock += 90;
        redThrows(jab);
        PugilistFlinchStep(ai);
        if (punch < 5) {
            // He flinches from the third jab on, and the fourth marks the parry as pending for the
            // fifth.
            EXPECT_EQ(PugilistFlinch(*blue, red->attackID), punch >= 3) << punch;
            EXPECT_EQ(pug().flPending, punch == 4) << punch;
        }
    }
    // He is put in the middle of being hit. The forced parry must undo that: he is free again, and
    // his parry is open.
    blue->state = BoxerState::hurt;
    blue->blockAmount = 1;
    EXPECT_TRUE(PugilistForceParry(*blue, red->attackID));
    EXPECT_TRUE(isFree(*blue) && blue->canParry && guardOver(*blue, 0.25));
    // The counter waits for the next catch step, with red's punch over.
    red->state = BoxerState::free;
    EXPECT_TRUE(PugilistCatchStep(ai));
    EXPECT_TRUE(isPunching(*blue));
}

TEST_F(Hands, AHookOrAPauseEndsARunOfStraightPunches) {
    Mind ai = facing(BoxingStyle::slick, 38);
    const auto runAfter = [&](int frames, AttackType punch, Level level) {
        pug().clock += frames;
        redThrows(punch, level);
        PugilistFlinchStep(ai);
        // The three count the same punch in a row, straight punches at one height, and straight
        // punches at whatever height. A straight after a jab gives 1, 2, 2; dropping to the body
        // starts the second count again but not the third.
        return std::array{pug().flSame, pug().flRun, pug().flAny};
    };
    runAfter(30, jab, Level::head);
    EXPECT_EQ(runAfter(30, straight, Level::head), (std::array{1, 2, 2}));
    EXPECT_EQ(runAfter(30, straight, Level::body), (std::array{1, 1, 3}));
    // Three punches are too few to judge by, and -1 says so.
    EXPECT_EQ(PugilistBodyShare(ai), -1);
    EXPECT_EQ(runAfter(91, straight, Level::body), (std::array{1, 1, 1}));
    EXPECT_EQ(runAfter(30, leftHook, Level::body), (std::array{0, 0, 0}));
    // Breaking the run doesn't clear this tally: three of the five punches went to the body, which
    // is 0.6.
    EXPECT_DOUBLE_EQ(PugilistBodyShare(ai), 0.6);
}

}  // namespace
