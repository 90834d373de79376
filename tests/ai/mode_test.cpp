// The fourth entry of the difficulty menu, and whom it gives to the advanced opponent.

#include "ai/difficulty_menu_gate.h"
#include "ai/hooks.h"
#include "data/tuning.h"
#include "fourth.h"

using Mode = Fourth;

static std::array<double, 4> computersValues() {
    return {tuning.cpuPunchOutput, tuning.cpuStaminaDrain, tuning.cpuPunchDamage,
            tuning.cpuPunchResistance};
}

TEST_F(Mode, TheChoiceAndItsValuesSurviveARestart) {
    // The switch is cleared and then filled again by ApplyDifficultyTuning, so the entry returned
    // is the one that was kept, not the one in memory.
    const auto entryAfterRestart = [] {
        pugilistSwitch = {};
        ApplyDifficultyTuning();
        return PugilistMenuIndex();
    };
    ASSERT_EQ(entryAfterRestart(), 2);
    const std::array onHard = computersValues();

    // Entries count from 0, so the fourth is 3, and a step of five from 2 must land there and not
    // beyond the menu.
    PugilistMenuStep(5);
    EXPECT_EQ(entryAfterRestart(), 3);
    EXPECT_EQ(computersValues(), (std::array{1.1, 1.5, 1.1, 1.4}));

    PugilistMenuStep(-1);
    EXPECT_EQ(entryAfterRestart(), 2);
    EXPECT_EQ(computersValues(), onHard);
}

TEST_F(Mode, OnlyABullyGetsItsHelpAndTheAvoidedManBringsItAlong) {
    const auto values = [this] {
        return std::array{PugilistCPUValue(*blue, CpuValue::punchDamage),
                          PugilistCPUValue(*blue, CpuValue::punchResistance),
                          PugilistCPUValue(*blue, CpuValue::staminaDrain)};
    };
    // The second pass goes down three entries, where he is inactive until the man is marked as
    // avoided. From then on the same checks must hold as on the fourth entry.
    for (const bool avoidedOnEasy : {false, true}) {
        if (avoidedOnEasy) {
            PugilistMenuStep(-3);
            ApplyDifficultyTuning();
            session.careerMode = true;
            ASSERT_FALSE(PugilistActive(*blue));
            blue->fighter->avoided = true;
        }
        EXPECT_TRUE(PugilistActive(*blue));
        EXPECT_FALSE(PugilistActive(*red));
        blue->fighter->boxingStyle = BoxingStyle::bully;
        EXPECT_EQ(values(), (std::array{1.1, 1.4, 1.5}));
        blue->fighter->boxingStyle = BoxingStyle::slick;
        // Without the bully's help damage and resistance are neutral, but the stamina drain of 1.5
        // stays.
        EXPECT_EQ(values(), (std::array{1.0, 1.0, 1.5}));
    }
}
