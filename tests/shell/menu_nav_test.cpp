/*
 * Checks the three helpers behind the menus: the cursor in a grid, the repeat of a held direction
 * and the scrolling of names that are too long. The first needs nothing but its arguments, the
 * second keeps its progress in the NavRepeatState that is passed in, and the third goes by
 * gameClock.frame, which the test moves on by hand.
 */
#include "shell/menu_nav.h"

#include <gtest/gtest.h>

#include <algorithm>

#include "engine/clock.h"
#include "engine/draw.h"

TEST(MenuNav, CursorRunsThroughAGrid) {
    struct Case {
        int index, count, dx, dy, next;
    };
    // Three columns, so seven entries end with 6 alone in the last row. Down from 5 would be 8 and
    // stops at 6; from 6 it goes on to 0. An index of 9 is pulled back to 6, an empty grid gives
    // 0, and in a single row down stays where it is.
    const Case cases[] = {{5, 7, 0, 1, 6}, {6, 7, 0, 1, 0}, {6, 7, 1, 0, 0},  {0, 7, 0, -1, 6},
                          {0, 0, 1, 0, 0}, {9, 7, 0, 0, 6}, {0, 7, -1, 0, 6}, {1, 3, 0, 1, 1}};
    for (const auto& [index, count, dx, dy, next] : cases)
        EXPECT_EQ(grid_nav_wrap(index, count, 3, dx, dy), next) << index << " of " << count;
}

TEST(MenuNav, HeldDirectionRepeatsFasterAndFaster) {
    NavRepeatState state;
    std::vector<int> steps;
    for (int frame = 0; frame < 40; ++frame) {
        if (nav_repeat(1, 0, state) == 1) steps.push_back(frame);
    }
    // The first step comes at once. Then the gaps are 10, 11 and 6 frames, and 4 from there on.
    EXPECT_EQ(steps, (std::vector{0, 10, 21, 27, 31, 35, 39}));
    EXPECT_EQ(nav_repeat(0, 1, state), -1);  // turned round
    EXPECT_EQ(nav_repeat(1, 1, state), 0);
    // Both directions together gave 0 and ended the repeat, so this one steps at once again.
    EXPECT_EQ(nav_repeat(0, 1, state), -1);
}

TEST(MenuNav, LongNamesScrollAndComeBack) {
    const double width = textSize("Maximilian").width;
    EXPECT_EQ(NameTickerText("Bo", width), "Bo");
    EXPECT_EQ(NameTickerText("Maximilian B", width, false), "Maximilian");
    // The colour tags take no room from the name, while the plain marks in the next case do.
    EXPECT_EQ(NameTickerText("Maximilian B", width, false, true, "[c_red]", "[/c]"), "Maximilian");
    EXPECT_LT(NameTickerText("Maximilian", width, false, false, "<", ">").size(), 10u);
    // Equal to its own first letter, so at most one letter is left where none would fit.
    EXPECT_EQ(NameTickerText("Maximilian", 1), NameTickerText("Maximilian", 1).substr(0, 1));

    std::vector<std::string> seen;
    for (const int frame = gameClock.frame; gameClock.frame < frame + 600; ++gameClock.frame) {
        const std::string part = NameTickerText("Maximilian B", width);
        // Just the changes are kept, as the same part is shown for many frames.
        if (seen.empty() || seen.back() != part) seen.push_back(part);
    }
    EXPECT_GE(std::ranges::count_if(seen, [](auto& part) { return part.ends_with(" B"); }), 1);
    EXPECT_GE(std::ranges::count(seen, "Maximilian"), 1);
}
