// The rules behind the screens of the old computer and of the fridge.

#include "career/computer/desktop.h"
#include "career/computer/gambling.h"
#include "career/computer/icons.h"
#include "career/computer/inbox.h"
#include "career/computer/licences.h"
#include "career/home/fridge.h"
#include "career/world/standing.h"
#include "running_career.h"

using Computer = RunningCareer;

TEST_F(Computer, TheCommissionAnswersByStatusLevelAndCash) {
    using enum LicenceOffer;
    using enum ProfessionalStatus;
    constexpr Licence pro = proLicence, bare = bareKnuckleLicence;
    // clang-format off
    constexpr struct {
        Licence asked; ProfessionalStatus status; bool owned, banned; int level; double cash; LicenceOffer offer;
    } cases[] = {
        {pro,            amateur,      false, false, 6, 9000, levelTooLow},
        {pro,            amateur,      false, false, 7, 4999, tooDear},
        {pro,            amateur,      false, false, 7, 5000, purchase},
        {pro,            bareKnuckle,  false, false, 7, 5000, purchase},
        {pro,            bareKnuckle,  true,  false, 1,   -5, change},
        {pro,            bareKnuckle,  false, true,  9, 9000, none},
        {pro,            professional, true,  false, 9, 9000, none},
        {bare,           amateur,      false, false, 1, 5000, purchase},
        {bare,           professional, false, false, 9, 4999, tooDear},
        {bare,           professional, true,  false, 9,    0, change},
        {bare,           bareKnuckle,  false, true,  9, 5000, purchase},
        {bare,           bareKnuckle,  true,  true,  9, 5000, none},
        {bare,           bareKnuckle,  true,  false, 9, 5000, none},
        {amateurLicence, professional, true,  false, 9, 9000, none},
    };
    // clang-format on
    for (const auto& one : cases) {
        record.professionalStatus = one.status;
        record.licenseOwned[one.asked] = one.owned;
        record.banned = one.banned;
        progress.level = one.level;
        economy.cash = one.cash;
        EXPECT_EQ(licenceOffer(one.asked), one.offer) << "case " << &one - cases;
    }
}

TEST(Keypad, TheNineHangsUnderTheMiddle) {
    constexpr struct {
        int from, dx, dy, to;
    } cases[] = {{6, 0, 1, 9},  {8, 0, 1, 9}, {9, 0, -1, 7}, {2, 0, -1, 2},
                 {5, 0, -1, 2}, {2, 1, 0, 3}, {0, -1, 0, 0}, {9, 1, 0, 9}};
    // The keys lie in rows of three from 0 to 8, with 9 alone below 7. Down from 6 or 8 therefore
    // leads to 9, and up from 9 to 7. Right from 2 goes on to 3 in the next row, and a move off
    // either end stays put.
    for (const auto& [from, dx, dy, to] : cases) EXPECT_EQ(keypadMove(from, dx, dy), to) << from;
}

TEST(Stakes, StepsComeOnTheBeatAndGrowWithTheHold) {
    constexpr struct {
        int direction, held;
        double to;
    } cases[] = {{1, 0, 200},  {-1, 0, 100},  {1, 14, 130}, {1, 18, 200},  {1, 19, 130},
                 {1, 58, 200}, {1, 62, 1000}, {-1, 62, 0},  {1, 122, 5000}};
    // The first press goes from 130 to the next round hundred, 200 or 100. Held on, nothing
    // happens at 14, a step comes at 18 and none at 19. At 62 the steps are thousands, so 130 goes
    // up to 1000 or down to 0, and at 122 they are five thousands.
    for (const auto& [direction, held, to] : cases)
        EXPECT_EQ(BetHoldStep(130, direction, held, 100, 1000, 5000), to) << held;
    // A stake that is already round moves by a whole step.
    EXPECT_EQ(BetHoldStep(200, -1, 0, 100, 1000, 5000), 100);
}

TEST(ReadingPane, ALongMailGoesDownAndUpUntilTheStickTakesOver) {
    ReadingPane pane{.email_scroll_max = 15};
    const auto after = [&](int frames, double stick = 0) {
        while (frames-- > 0) pane.scrollPane(stick);
        return pane.email_scroll_offset;
    };
    // A push of 0.25 is too weak to count, so the pane just waits out its 180 frames. It then
    // moves 0.15 a frame and rests for 60 frames at the bottom.
    EXPECT_EQ(after(180, 0.25), 0);
    EXPECT_NEAR(after(100), 15, 1e-6);
    EXPECT_NEAR(after(60), 15, 1e-6);
    EXPECT_NEAR(after(100), 0, 1e-6);
    // Half a push moves it 2 a frame. After another rest of 60 frames it goes on down by itself
    // from 6, not from the top.
    EXPECT_NEAR(after(3, 0.5), 6, 1e-6);
    EXPECT_NEAR(after(60), 6, 1e-6);
    EXPECT_NEAR(after(20), 9, 1e-6);
    EXPECT_EQ(after(10, 1), 15);
}

TEST(ComputerIcons, TintsAreRoundedAndCapped) {
    // Glowing doubles each part, with 400 cut to 255. Covered leaves a fifth: 36.6 becomes 37.
    EXPECT_EQ(iconTint(rgb(200, 100, 0), IconState::glowing), rgb(255, 200, 0));
    EXPECT_EQ(iconTint(rgb(183, 183, 183), IconState::covered), rgb(37, 37, 37));
    EXPECT_EQ(iconTint(white, IconState::chosen), rgb(255, 198, 140));
}

TEST(FoodBox, EmptySlotsAreToldByTheirNumberInAnyLanguage) {
    const Meal day{.names = {"Nichts", "Steak", "Nichts", "nothing"}, .mealID = {0, 9, 0, 14}};
    // A mealID of 0 marks an empty slot, whatever its name says. The dish called "nothing" has the
    // number 14 and so stays in.
    EXPECT_EQ(dishesIn(day), (std::vector{9, 14}));
    EXPECT_EQ(dishNamesIn(day), (std::vector<std::string>{"Steak", "nothing"}));
}
