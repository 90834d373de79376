// The pressure fighter, and the balanced boxer.

#include <set>

#include "ai/balanced/dial.h"
#include "ai/balanced/work.h"
#include "ai/hooks.h"
#include "ai/pressure/advance.h"
#include "ai/pressure/attack_mix.h"
#include "ai/pressure/bully_rounds.h"
#include "ai/pressure/early_ko.h"
#include "ai/pressure/fight_read.h"
#include "ai/pressure/hunts.h"
#include "ai/pressure/intensity.h"
#include "ai/pressure/intents.h"
#include "ai/pressure/power_shots.h"
#include "ai/pressure/range_work.h"
#include "ai/pressure/reach.h"
#include "ai/pressure/ring_moves.h"
#include "ai/pressure/situations.h"
#include "ai/pressure/weave.h"
#include "ai/punching/openings.h"
#include "ai/ring/ring_sense.h"
#include "fourth.h"
#include "match/officials/scorecard.h"

namespace {

// One fixture for each style, so that the first name of a test tells whom blue boxes as. The bout
// is set to twelve rounds because many rules depend on how many are left.
template <BoxingStyle style>
class Against : public Fourth {
protected:
    void SetUp() override {
        Fourth::SetUp();
        meet(style);
        control->numberOfRounds = 12;
    }

    // One rule, as the two stand now.
    template <class Rule, class... Arguments>
    auto ask(Rule rule, Arguments... arguments) {
        // The mind is built anew for each question, so it sees what the test has just changed.
        // What has to last from one question to the next must be kept in pug() or in the boxers.
        Mind ai = mind();
        return rule(ai, arguments...);
    }

    void blueLeadsBy(int points) {
        // The card is read from red's side: opponentTotal is blue's, and negative points put blue
        // behind.
        control->scoreSystem->myTotal = 50;
        control->scoreSystem->opponentTotal = 50 + points;
    }
};

using Bully = Against<BoxingStyle::bully>;
using Balanced = Against<BoxingStyle::balanced>;

// ---- From the bell ----

// Much of what he does waits until his walk from the bell is over.
TEST_F(Bully, WalksFromTheBellNoLongerThanOthers) {
    struct Case {
        const char* end;
        double red, blue;
        int openTimer, lasts;
    };
    // The first two end at the first call, by a gap of 40 or by blue standing near the centre. In
    // the third the two are 300 apart, and only the timer of 30 ends the walk, at the 30th call.
    for (const Case c : {Case{"he has you", 300, 340, 200, 1},
                         {"he is in the middle", 150, ring::centreX + 6, 200, 1},
                         {"time is up", 150, 450, 30, 30}}) {
        red->x = c.red;
        blue->x = c.blue;
        pug().opening = true;
        pug().openTimer = c.openTimer;
        int lasted = 0;
        // The limit of 100 keeps a walk that doesn't end from hanging the test.
        for (; pug().opening && lasted < 100; ++lasted) ask(openAsPressureFighter);
        EXPECT_EQ(lasted, c.lasts) << c.end;
    }
    pug().roundPlanDue = true;
    // Now by whole frames instead of the one rule, with everything else he does taking part.
    frames(700);
    EXPECT_FALSE(pug().opening);
}

// ---- Reading the fight ----

TEST_F(Bully, AJabTakenCountsAQuarterAndCatchesAreForgotten) {
    pug().rd.reset();
    // The first look only sets the starting point, so these five blows don't count against him.
    pug().roundTaken = 5;  // before his first look
    ask(PugilistPFRead);
    EXPECT_EQ(pug().rd->ex, 0);

    ++pug().roundTaken;
    ++pug().pfJabTk;
    // At clock 2000 the two catches are 901 and 900 frames old. The older one is forgotten, and
    // the one that is left makes a third.
    pug().clock = 2000;
    pug().pfCatches = {1099, 1100};
    ask(PugilistPFRead);
    // A quarter of 0.15 is 0.0375. The jab came from outside, so exOut takes it and exIn stays at
    // 0.
    EXPECT_NEAR(pug().rd->ex, -0.0375, 1e-9);
    EXPECT_NEAR(pug().rd->exOut, -0.0375, 1e-9);
    EXPECT_EQ(pug().rd->exIn, 0);
    EXPECT_NEAR(pug().rd->caught, 1. / 3, 1e-9);
}

TEST_F(Bully, StepsUpInRoundThreeOnlyIfRoundTwoPaid) {
    struct Case {
        int landed, taken, knockdowns;
        bool stepsUp;
    };
    for (const Case c : {Case{4, 4, 0, true}, {3, 4, 0, false}, {3, 4, 1, true}}) {
        // A new meeting for each case, so that no tally is carried over from the one before.
        meet(BoxingStyle::bully);
        control->currentRound = 2;
        pug().rd.reset();
        // The look in round two has to come before the blows and the one in round three after
        // them: what lies between the two is what round two paid.
        ask(PugilistPFRead);
        pug().pfLandTot = c.landed;
        pug().pfTakeTot = c.taken;
        blue->fightKnockdownsScored = c.knockdowns;
        control->currentRound = 3;
        ask(PugilistPFRead);
        // Four landed for four taken is enough, three for four is not, unless he scored a
        // knockdown.
        EXPECT_EQ(ask(PugilistPFStepUp), c.stepsUp) << c.landed << " " << c.knockdowns;
    }
}

TEST_F(Bully, WearNeedsYourLegsGoneAndHisLeft) {
    // At 60 your legs count as whole, however far he is ahead; at 25, with a lead of 25 for him,
    // wear is full. In the third case you are halfway between 60 and 25 and his lead is 12.5, half
    // as much, which leaves a quarter. With equal legs there is none, however tired you are.
    for (const auto& [yours, his, wear] :
         {std::array{60., 100., 0.}, {25., 50., 1.}, {42.5, 55., 0.25}, {25., 25., 0.}}) {
        red->maxStamina = yours;
        blue->maxStamina = his;
        EXPECT_NEAR(ask(PugilistPFWear), wear, 1e-9) << yours << " " << his;
    }
}

TEST_F(Bully, FadesLateInALongBout) {
    struct Case {
        int rounds, round;
        double factor;
    };
    // The factor doesn't fall to the end: it is 0.55 in round 10 of 12 but 0.6 in the last. A bout
    // of ten has him fading by round 5, while one of eight leaves him whole even in its last
    // round.
    for (const Case c :
         {Case{12, 6, 1}, {12, 7, 0.85}, {12, 10, 0.55}, {12, 12, 0.6}, {10, 5, 0.85}, {8, 8, 1}}) {
        control->numberOfRounds = c.rounds;
        control->currentRound = c.round;
        EXPECT_EQ(PugilistRegenMult(*blue), c.factor) << c.round << " of " << c.rounds;
    }
}

// ---- Moves and intents ----

TEST_F(Bully, HisPaceChoosesHisMoves) {
    control->currentRound = 5;
    plan().bully = false;                        // no taste of his own on top
    pug().pfMoveKind = PFMoveKind::counterTrap;  // nor a move that he would repeat
    pug().pfPace = 0.85;
    const PFMoveWeights fast = ask(moveWeights);
    EXPECT_NEAR(fast.beats[PFBeat::pocket], 1.4, 0.01);
    EXPECT_NEAR(fast.beats[PFBeat::edgeCombo], 0.60, 0.01);
    EXPECT_NEAR(fast.ringMoves[PFRingMove::walkDown], 0.79, 0.01);

    // Slowed down, he all but gives up the pocket, from 1.4 to less than 0.02, and prefers to step
    // away or settle.
    pug().pfPace = 0.2;
    const PFMoveWeights slow = ask(moveWeights);
    EXPECT_LT(slow.beats[PFBeat::pocket], 0.02);
    EXPECT_NEAR(slow.beats[PFBeat::stepAway], 0.68, 0.01);
    EXPECT_NEAR(slow.ringMoves[PFRingMove::settle], 1, 0.01);

    // Once his time outside is used up, settling loses most of its weight, from 1 to 0.3, so that
    // he doesn't stay out there.
    pug().pfOutFrames = pug().pfOutCap;
    EXPECT_NEAR(ask(moveWeights).ringMoves[PFRingMove::settle], 0.3, 0.01);
}

TEST_F(Bully, WalkedBackHeSetsATrapAndALandedCounterGivesHimATurn) {
    place(80);
    // The trap is set when the frames he has been walked back reach what he needs, so the test
    // fills the counter instead of walking him.
    pug().pfBackFrames = pug().pfBackNeed;
    EXPECT_TRUE(ask(PugilistPFMoveStep));
    EXPECT_EQ(pug().pfMoveKind, PFMoveKind::counterTrap);
    EXPECT_TRUE(blue->blocking);

    // A blow landed on this very frame counts as the counter that the trap was waiting for, and
    // ends the move.
    pug().pfLastLand = ++pug().clock;
    EXPECT_FALSE(ask(PugilistPFMoveStep));
    for (int frame = 0; frame < 2; ++frame) {
        // He has been walked back far enough again, yet for his turn he must choose something
        // other than a new trap.
        pug().pfBackFrames = pug().pfBackNeed;
        ask(PugilistPFMoveStep);
        EXPECT_NE(pug().pfMoveKind, PFMoveKind::counterTrap);
    }
}

TEST_F(Bully, ATrapThatNobodyWalksIntoEndsInPressure) {
    ask(PugilistPFIntentSet, PFIntent::trap);
    // The step answers true as long as the trap holds. Asking runs no frames, so the clock is
    // moved by hand, and the 200 only bounds the loop.
    int waited = 0;
    while (ask(PugilistPFIntentStep) && waited < 200) ++waited, ++pug().clock;
    EXPECT_GE(waited, 29);
    EXPECT_LE(waited, 60);
    EXPECT_EQ(pug().pfIntent, PFIntent::pressure);
}

TEST_F(Bully, ResettingHeBacksOutChecksInAndReturnsBehindADoubleJab) {
    place(40);
    red->x -= 60;  // he gives no ground in his own half
    blue->x -= 60;
    ask(PugilistPFIntentSet, PFIntent::reset);
    // Put far beyond the frames that follow, so that he doesn't think of another intent in the
    // middle of the reset.
    pug().pfThinkAt = 100000;
    pug().pfFlank = 0;  // he stays on your line
    EXPECT_EQ(ask(PugilistPFComboCap), plan().rethinkCap);
    double farthest = 0;
    // The farthest distance is taken on each frame, since he is close again by the time he
    // punches. He starts at 40 and has to get beyond 50.
    for (int frame = 0; frame < 200 && blue->state != BoxerState::punch; ++frame) {
        frames(1);
        farthest = std::max(farthest, blue->distanceToOpponent());
    }
    EXPECT_GT(farthest, 50);
    EXPECT_EQ(blue->state, BoxerState::punch);

    // The change from reset to pressure sets both flags by itself, before another frame has run.
    ask(PugilistPFIntentSet, PFIntent::pressure);
    EXPECT_TRUE(pug().pfEntryNeed && pug().pfEntryDouble);
}

TEST_F(Bully, HuntsARockedManWithoutACapUntilHeHasRecovered) {
    ask(PugilistPFRead);
    red->isVulnerable = true;
    ask(PugilistPFMind);
    EXPECT_EQ(pug().pfIntent, PFIntent::hunt);
    // 99 is more than any combination here needs, so it works as no cap. Recovered, you face six
    // at most.
    EXPECT_EQ(ask(PugilistPFComboCap), 99);

    red->isVulnerable = false;
    ask(PugilistPFMind);
    EXPECT_EQ(pug().pfIntent, PFIntent::pressure);
    EXPECT_LE(ask(PugilistPFComboCap), 6);
}

// ---- What he throws ----

TEST_F(Bully, FlurriesChangeHandsAndKeepToTheirHaymakers) {
    // With haymakers certain, each flurry must reach its maximum exactly: fewer would be as wrong
    // as more.
    plan().hayChance = 1;
    for (int flurry = 0; flurry < 50; ++flurry) {
        Mind ai = mind();
        const Combo combo = PugilistPFFlurry(ai);
        // This relies on the order of the attack types: the opening blow is a straight or a type
        // listed before it.
        EXPECT_LE(combo.front().type, straight);
        EXPECT_EQ(std::ranges::count_if(combo, &ComboStep::isHaymaker), plan().hayMax);
        for (int step = 1; step < combo.size(); ++step)
            EXPECT_NE(isLeft(combo[step].type), isLeft(combo[step - 1].type));
    }
}

TEST_F(Bully, BreaksHisBeatButNotOnARockedMan) {
    // Both chances are made certain, so the single jab must go to the body and the pair must be
    // broken up.
    plan().offCombo = plan().offLevelMix = 1;
    const Combo oneTwo = {{jab}, {straight}};
    EXPECT_EQ(ask(PugilistOffBeat, Combo{{jab}}), (Combo{{jab, Level::body}}));
    const Combo broken = ask(PugilistOffBeat, oneTwo);
    EXPECT_EQ(broken[0].hold, 0);
    // The pause belongs to the second blow. The first keeps a hold of 0, so the combination still
    // starts at once.
    EXPECT_GE(broken[1].hold, plan().offHoldMin);
    red->isVulnerable = true;
    EXPECT_EQ(ask(PugilistOffBeat, oneTwo)[1].hold, 0);
}

TEST_F(Bully, ComesUpFromAWeavePunchingAndMayGoAgain) {
    plan().weavePunches = 2;
    plan().weaveRepeats = 1;
    pug().pfPace = 1;
    place(45);
    ASSERT_TRUE(ask(PugilistPFWeaveStart));
    std::set<Sprite> sides;
    for (int frame = 0; frame < 100 && blue->state == BoxerState::slip; ++frame) {
        // Sprites are gathered before each frame while he is still slipping, because a weave must
        // show both sides and no single frame does.
        sides.insert(blue->sprite);
        frames(1);
    }
    EXPECT_TRUE(sides.contains(blue->spriteSlipLeft) && sides.contains(blue->spriteSlipRight));
    ASSERT_TRUE(pug().combo);
    EXPECT_EQ(pug().combo->size(), 2);
    // The time in which he may weave again is still open when he comes up.
    EXPECT_GT(pug().pfWeaveAgainUntil, pug().clock);
}

TEST_F(Bully, FiresBackOnlyWhenYourJabsHaveStopped) {
    place(36);
    pug().clock = 100;
    pug().fbPending = true;
    // This time is up at once, and still he waits. The clock moves only while the step says no, so
    // it stops at the first yes: 25 frames after your last jab began.
    pug().fbUntil = 100;
    pug().jbRecent = {true, true};
    pug().flAny = 2;
    pug().flLastStart = pug().lastOppPunchClock = 100;
    while (!ask(PugilistFireBackStep) && pug().clock < 200) ++pug().clock;
    EXPECT_EQ(pug().clock, 125);
}

// ---- His rounds ----

TEST_F(Bully, MakesALastStandWhenBehindInTheLastTwoRounds) {
    struct Case {
        int rounds, round, lead;
        bool earlyFinisher, lastStand;
    };
    // Behind in round 10 of 12 is too early, and level in the last is no reason. The early
    // finisher gets no last stand even when behind in his final round.
    for (const Case c : {Case{12, 10, -1, false, false},
                         {12, 11, -1, false, true},
                         {12, 12, 0, false, false},
                         {3, 3, -1, true, false}}) {
        control->numberOfRounds = c.rounds;
        control->currentRound = c.round;
        blueLeadsBy(c.lead);
        blue->ekoTrait = c.earlyFinisher;
        ask(PugilistBullyRound);
        EXPECT_EQ(pug().bLast, c.lastStand) << c.round << " of " << c.rounds;
    }
}

TEST_F(Bully, GivesUpAHuntThatCostsHimTwiceARoundAtMost) {
    control->currentRound = 4;
    red->hitpoints = 30;
    // Opens the round's account. The tracking below works from the totals as they stand here.
    ask(PugilistBullyRound);
    // Each pass lands three and takes seven, a bad trade. He breaks off for the first two, but the
    // third time he keeps hunting at the same price.
    for (const bool givesUp : {true, true, false}) {
        pug().clock += 1000;
        pug().roundLanded += 3;
        pug().roundTaken += 7;
        ask(PugilistBullyTrack);
        EXPECT_EQ(ask(PugilistPFHuntOff), givesUp);
    }
    // Losing this much of his maximum stamina within the round marks him as burnt.
    blue->maxStamina -= plan().bBurnCap;
    ask(PugilistBullyTrack);
    EXPECT_TRUE(pug().bBurnt);
}

TEST_F(Bully, GivesNoGroundInHisOwnHalfWhileHeHasBreath) {
    struct Case {
        double behindCentre;
        bool low;
        double speed;
    };
    // He stands to the right of the centre, so a positive speed carries him back. At 11 he may
    // still go, at 12 he is stopped, and when he is low he may go again.
    for (const Case c : {Case{11, false, 1}, {12, false, 0}, {12, true, 1}}) {
        blue->x = ringCentreX() + c.behindCentre;
        blue->hspd = 1;
        pug().pfLow = c.low;
        ask(PugilistPFHoldCentre);
        EXPECT_EQ(blue->hspd, c.speed) << c.behindCentre;
    }
}

TEST_F(Bully, LeavesTheRopesSoonerWhenHeIsBattered) {
    place(36);
    // The gap is measured before anyone moves. Both are then shifted by the same amount, which
    // leaves him 5 from the ropes and you still 36 away.
    const double toRopes = PugilistRopeGap(mind()) - 5;
    red->x += toRopes;
    blue->x += toRopes;
    ++pug().clock;
    pug().bSpotNeed = 4;
    ask(PugilistBullySpot, 3.5);
    EXPECT_FALSE(ask(PugilistBullyEscStep));
    // The 3.5 counted so far falls short of the 4 he needs. With half his health gone the same 3.5
    // is enough.
    blue->hitpoints = blue->maxHitpoints / 2;
    EXPECT_TRUE(ask(PugilistBullyEscStep));
}

// ---- Hunts ----

TEST_F(Bully, PushesAtEachNewBandOfYourHealthWhileItWorks) {
    // The frames are those since the question before, so the checks tell one story and depend on
    // their order.
    const auto pushesAfter = [&](int frames, double health) {
        pug().clock += frames;
        red->hitpoints = health;
        return ask(PugilistPFHealthPush);
    };
    EXPECT_FALSE(pushesAfter(200, 26));
    EXPECT_TRUE(pushesAfter(1, 24));
    // The push took you from 24 to 21 and goes on. The next 210 frames bring only two points, and
    // that ends it.
    EXPECT_TRUE(pushesAfter(210, 21));
    EXPECT_FALSE(pushesAfter(210, 19));  // too little
    EXPECT_FALSE(pushesAfter(1, 16));
    // 16 still belongs to the band he has given up on; 15 opens the next one and a new push.
    EXPECT_TRUE(pushesAfter(1, 15));
    EXPECT_FALSE(pushesAfter(210, 15));
    EXPECT_TRUE(pushesAfter(2520, 15));  // he tries again
}

TEST_F(Bully, HuntsAFreshCutAndAgainWhenTheBloodIsBack) {
    const auto hunts = [&] {
        // Tracking goes first, as it has to notice the cut or the wiping before he is asked
        // whether he hunts.
        ask(PugilistBullyHuntTrack);
        return ask(PugilistPFBloodHunting);
    };
    red->controller = Controller::playerOne;
    EXPECT_FALSE(hunts());
    red->cutOpen = true;
    EXPECT_TRUE(hunts());

    blue->stamina = 40;
    EXPECT_TRUE(ask(PugilistPFHuntBreath));
    // Having stopped at 40 to get his breath, he is not content with 85 and throws again at 95.
    blue->stamina = 85;
    EXPECT_FALSE(ask(PugilistPFCanThrow));
    blue->stamina = 95;
    EXPECT_TRUE(ask(PugilistPFCanThrow));

    red->state = BoxerState::wipeBlood;
    EXPECT_FALSE(hunts());
    red->state = BoxerState::free;
    control->bloodAlpha = 1.3;
    // The blood is back, but the pause after the wiping has one more frame to run. It is over when
    // the clock reaches this value.
    pug().bWipeGapUntil = pug().clock + 1;
    EXPECT_FALSE(hunts());
    ++pug().clock;
    EXPECT_TRUE(hunts());
    // With nothing left of this he stops, though the blood still runs. In the next test an attack
    // takes one from it.
    pug().bhLeft = 0;
    EXPECT_FALSE(hunts());
}

TEST_F(Bully, InsideWorkLeftOverFromTheEarlyRoundsDoesNotTieHisHandsInALaterHunt) {
    control->currentRound = 4;
    place(38);
    // Left standing from the early rounds. In round 4 it must not keep him from punching.
    pug().ekoIn = 20;
    pug().bhOn = true;
    pug().bhLeft = 3;
    EXPECT_TRUE(ask(PugilistPFBloodStep));
    EXPECT_TRUE(isPunching(*blue));
    EXPECT_EQ(pug().bhLeft, 2);
}

TEST_F(Bully, GoesForAPlayerWhoTouchesNothingUntilHeSeesHimMove) {
    // Lets the frames pass one by one and returns what he thinks after the last.
    const auto watches = [&](int frames) {
        while (frames-- > 0) ++pug().clock, ask(PugilistPFStillTrack);
        return pug().pfStillKO;
    };
    EXPECT_FALSE(watches(200));  // no player
    red->controller = Controller::playerOne;
    // The 200 frames without a player count for nothing: it takes 180 from here, 179 and then one
    // more.
    EXPECT_FALSE(watches(179));
    EXPECT_TRUE(watches(1));

    red->state = BoxerState::hurt;
    // You move, but while hurt, so it isn't taken for your own doing and he goes on.
    red->movedX = -1;
    EXPECT_TRUE(watches(30));
    red->state = BoxerState::punch;
    // He needs time to notice your punching: nine frames are too few, sixteen are enough.
    EXPECT_TRUE(watches(9));
    EXPECT_FALSE(watches(7));
}

// He gives no ground there, so he can't make room for his punches first.
TEST_F(Bully, ThrowsAtAStillManFromCloseByInHisOwnHalf) {
    control->currentRound = 4;
    place(28);
    pug().pfStillKO = true;
    ask(PugilistPFStillStep);
    EXPECT_TRUE(isPunching(*blue));
}

TEST_F(Bully, TheEarlyFinisherNeverBacksOffInTheFirstThreeRounds) {
    blue->fighter->earlyKO = true;
    // Cleared so that the trait is taken from the fighter again, now that his flag is set.
    blue->ekoTrait.reset();
    for (const auto& [round, speed] : {std::pair{3, 0}, {4, 1}}) {
        control->currentRound = round;
        blue->hspd = 1;
        ask(PugilistEarlyKONoRetreat);
        EXPECT_EQ(blue->hspd, speed) << round;
    }
}

TEST_F(Bully, FromRangeHeStraightensWhatWouldFallShort) {
    EXPECT_EQ(ask(PugilistPunchReach, jab, false), 30);
    pug().pfRangeOn = true;
    // From range the right hook becomes a straight. Below, a guard held for 15 frames also sends
    // the left hook's replacement, a jab, to the body.
    EXPECT_EQ(ask(PugilistEarlyKOReachFit, rightHook, true), ComboStep{straight});
    red->blocking = true;
    pug().oppGuardFrames = 15;
    EXPECT_EQ(ask(PugilistEarlyKOReachFit, leftHook, true), (ComboStep{jab, Level::body}));
    place(32);
    // At 32 the hook arrives, so it stays a hook, but it still goes to the body because of the
    // guard.
    EXPECT_EQ(ask(PugilistEarlyKOReachFit, leftHook, true), (ComboStep{leftHook, Level::body}));
}

// ---- The balanced boxer ----

TEST_F(Balanced, PicksHisModeAtTheBell) {
    struct Case {
        int round;
        double dial;
        RoundPlan plan;
        double legs;
        BalMode mode;
    };
    using enum RoundPlan;
    using enum BalMode;
    // In the first round he boxes even with the dial full and a chase planned. Later he presses
    // from 0.55 on, unless he is resting or his legs are down to 49. A chase makes him press with
    // the dial at 0 and those same legs.
    for (const Case c : {Case{1, 1, chase, 100, boxing},
                         {10, 0.54, ownFight, 100, boxing},
                         {10, 0.55, ownFight, 100, pressing},
                         {10, 1, rest, 100, boxing},
                         {10, 1, ownFight, 49, boxing},
                         {10, 0, chase, 49, pressing}}) {
        control->currentRound = c.round;
        pug().cnDial = c.dial;
        pug().roundPlan = c.plan;
        blue->maxStamina = c.legs;
        ask(PugilistBalRound);
        EXPECT_EQ(pug().balMode, c.mode) << c.round << " " << c.dial << " " << int(c.plan);
    }
}

TEST_F(Balanced, ChangesModeOnlyAfterAWhileAndCoastsWhateverTheFloor) {
    control->currentRound = 10;
    pug().cnDial = pug().cnRead = 1;
    // Everything speaks for pressing, but half the time needed between two changes has passed. The
    // further 504 frames are enough.
    pug().clock += pug().balSwitchNeed / 2;
    ask(PugilistBalTrack);
    EXPECT_EQ(pug().balMode, BalMode::boxing);
    pug().clock += 504;
    ask(PugilistBalTrack);
    EXPECT_EQ(pug().balMode, BalMode::pressing);

    // Both flags are set, and coasting wins: the dial goes down to 0.35, below the 0.55 at which
    // he presses, though his reading is still 1.
    pug().cnCoastRound = pug().workOn = true;
    pug().clock += 504;
    ask(PugilistBalTrack);
    EXPECT_NEAR(pug().cnDial, 0.35, 1e-9);
    EXPECT_EQ(pug().balMode, BalMode::boxing);
}

TEST_F(Balanced, OnceOutOfBreathHeWaitsForMoreThanHeStoppedAt) {
    // The order matters, as 50 comes twice with different answers: he throws on his way down to
    // 45, but after stopping there he needs more than 50.
    for (const auto& [stamina, throws] :
         {std::pair{50, true}, {45, false}, {50, false}, {55, true}}) {
        blue->stamina = stamina;
        EXPECT_EQ(ask(PugilistPFCanThrow), throws) << stamina;
    }
}

TEST_F(Balanced, CountersWithTwoOverhandsARoundEachABlowOfItsOwn) {
    place(40);
    pug().cnDial = 0.4;
    pug().lastOppType = straight;
    for (const bool throws : {true, true, false}) {
        const int before = blue->attackID;
        // He is freed from the last overhand and given 2940 frames, so that only the count for the
        // round can refuse him the third.
        blue->state = BoxerState::free;
        pug().clock += 2940;
        EXPECT_EQ(ask(PugilistOverhand, true), throws);
        // A bool adds 0 or 1, so the number goes up with each overhand thrown and stays when he
        // refuses.
        EXPECT_EQ(blue->attackID, before + throws);
    }
}

TEST_F(Balanced, AdaptsToTheTwoThingsThatBeatHimMost) {
    const auto takes = [&](int punches, AttackType punch, bool toBody = false) {
        red->attackType = punch;
        red->ducking = toBody;
        while (punches-- > 0) ask(PugilistDrovikBeatTrack);
    };
    takes(8, jab);
    takes(7, straight, true);
    takes(9, leftHook);  // from outside: nothing to learn
    place(30);
    // Up close the hooks do count, but six are fewer than the eight jabs and the seven straights
    // to the body, and only the two highest get a half.
    takes(6, leftHook);
    EXPECT_EQ(pug().cnAdapt, (PerBeating{{0.5, 0, 0.5, 0, 0, 0}}));

    // A round in which they beat him adds another half. The next one brings no blows, and half is
    // taken off again.
    ask(PugilistDrovikAdaptRound);
    EXPECT_EQ(pug().cnAdapt, (PerBeating{{1, 0, 1, 0, 0, 0}}));
    ask(PugilistDrovikAdaptRound);
    EXPECT_EQ(pug().cnAdapt, (PerBeating{{0.5, 0, 0.5, 0, 0, 0}}));
}

}  // namespace
