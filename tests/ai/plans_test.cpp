/*
 * Checks how a boxer comes by his plan. PugilistBasePlan picks one of the shared records,
 * PugilistPlanFit returns a changed copy for a man with reach, and what he boxes with is his own,
 * so that changes to it leave the shared record alone.
 */
#include "data/cast.h"
#include "data/roster.h"
#include "fourth.h"

using Plans = Fourth;

TEST_F(Plans, StyleAndBuildChooseThePlan) {
    const struct {
        BoxingStyle style;
        bool heavy, tall;
        const PlanRecord& plan;
    } cases[] = {
        {BoxingStyle::slick, true, true, pugilistPlanSlick},
        {BoxingStyle::balanced, true, false, pugilistPlanBalanced},
        {BoxingStyle::bully, false, true, pugilistPlanBully},
        {BoxingStyle::bully, true, false, pugilistPlanBullyHeavy},
        {BoxingStyle::bully, true, true, pugilistPlanBullyGlenmut},
    };
    for (const auto& one : cases) {
        blue->fighter->boxingStyle = one.style;
        blue->amIFat = one.heavy;
        blue->height = one.tall ? 0.2 : 0;
        // Addresses are compared, so a different record with equal values would fail. On failure
        // the index of the case is printed.
        EXPECT_EQ(&PugilistBasePlan(*blue), &one.plan) << &one - cases;
    }
    // He is still the tall, heavy bully of the last case, so it is the name alone that brings back
    // the plain plan.
    blue->fighter->mindName = cast.existingFighter.at(oskel)->nameID;
    EXPECT_EQ(&PugilistBasePlan(*blue), &pugilistPlanBully);
}

TEST_F(Plans, EachInheritsFromItsOwnParent) {
    EXPECT_EQ(pugilistPlanBalanced.lineMid, 0.55);    // as the slick man boxes
    EXPECT_EQ(pugilistPlanBalanced.bloodFull, 0.95);  // as the bully presses
    EXPECT_EQ(pugilistPlanGlenmut.koRounds, 0);
    EXPECT_EQ(pugilistPlanBullyGlenmut.koRounds, 3);
    EXPECT_EQ(pugilistPlanBullyGlenmut.comboCap, 3);
    EXPECT_FALSE(pugilistPlanBullyGlenmut.bully);
    EXPECT_FALSE(pugilistPlanSlick.perkDamage);
}

TEST_F(Plans, ATallManGetsHisReachInACopyOfHisOwn) {
    const PlanRecord fitted = PugilistPlanFit(pugilistPlanSlick, true, 3);
    EXPECT_EQ(fitted.punchRange, 45);
    EXPECT_EQ(fitted.dashInMax, 67);
    EXPECT_EQ(fitted.closeRange, 32);
    EXPECT_EQ(fitted.power, 1.15);

    plan().rangeOut = 1;
    EXPECT_EQ(mind().plan.rangeOut, 1);
    EXPECT_EQ(pugilistPlanSlick.rangeOut, 54);
    // His own copy is the only source: without it the mind reports no plan at all.
    pug().planOwn.reset();
    EXPECT_FALSE(mind().hasPlan);
}
