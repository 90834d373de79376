// Where the drawing helpers put their texts, read back from small surfaces.

#include "text/draw_text.h"

#include <gtest/gtest.h>

#include <cmath>
#include <functional>

#include "engine/clock.h"

// The box round all pixels of one colour; none: zeros.
static Rect boxOf(const Surface& surface, int colour) {
    const std::vector<int> pixels = surface.pixels();
    // The box starts inside out, so the first pixel found sets all four sides.
    Rect box{1e9, 1e9, 0, 0};
    for (int i = 0; i < int(pixels.size()); ++i) {
        // The top byte is the alpha. Only opaque pixels of exactly this colour count, so blended
        // edges are left out.
        if (pixels[i] != int(colour | 0xff000000)) continue;
        const double x = i % surface->width, y = i / surface->width;
        // Right and bottom lie one past the last pixel: a single pixel at 3, 5 gives the box 3, 5,
        // 4, 6.
        box = {std::min(box.left, x), std::min(box.top, y), std::max(box.right, x + 1),
               std::max(box.bottom, y + 1)};
    }
    // One pixel is enough to make right at least 1, so zero means that none was found.
    return box.right ? box : Rect();
}

// Runs the drawing on a new surface of 200 by 60 and returns it. What falls outside is lost, so
// the tests keep their coordinates within that size.
static Surface drawn(const std::function<void()>& draw) {
    const Surface surface(200, 60);
    const DrawOn on(surface);
    LocSetFont(Font::body);
    draw();
    return surface;
}

constexpr int red = rgb(255, 0, 0), blue = rgb(0, 0, 255), green = rgb(0, 255, 0);

class DrawText : public testing::Test {
protected:
    void SetUp() override {
        // Tests rely on the details of these terms: the dollar sign right before the place of the
        // value, a term without such a place, and the spare blanks in ROUNDS.
        useTermsFile(
            "Keys\tEnglish\n"
            "CASH\tI have ${0}!\n"
            "NO_PLACE\tIII\n"
            "ROUNDS\tFights   {0}   rounds\n");
        LocSetFont(Font::body);
    }
};

TEST_F(DrawText, ShadowsStandTwoUnitsLower) {
    const Rect plain = boxOf(drawn([] { draw::text(10, 20, "I"); }), white);
    const Surface text = drawn([] { Text(10, 20, Align::left, Align::top, red, "I"); });
    // The text stands one unit above plain drawing and its shadow one below, which makes two
    // between them.
    EXPECT_EQ(boxOf(text, red).top, plain.top - 1);
    const Surface both = drawn([] { TextShadow(10, 20, Align::left, Align::top, red, blue, "I"); });
    EXPECT_EQ(boxOf(both, red).top, plain.top - 1);
    EXPECT_EQ(boxOf(both, blue).bottom, plain.bottom + 1);
    drawn([] {
        TextShadow(10, 20, Align::right, Align::bottom, red, blue, "I");
        // The colour goes back to white, but the alignment of the call stays in the pen for
        // whatever is drawn next.
        EXPECT_EQ(pen.colour, white);
        EXPECT_EQ(pen.halign, Align::right);
        EXPECT_EQ(pen.valign, Align::bottom);
    });
}

TEST_F(DrawText, AValueHasAColourOfItsOwn) {
    const auto row = [](const char* key, Align halign, double x) {
        return drawn([=] { TextShadowLocValue(x, 20, halign, key, "II", red, green, blue); });
    };
    const double head = textSize("I have ").width, tail = textSize("!").width;
    const double all = head + textSize("$II").width + tail;
    const Rect left = boxOf(row("CASH", Align::left, 0), red);
    EXPECT_NEAR(left.left, head, 1) << "the dollar sign belongs to the value";
    const Rect right = boxOf(row("CASH", Align::right, 190), red);
    // Comparing two rows cancels the gap between a letter's edge and its ink. What remains is the
    // row's start, which moves from 0 to 190 less its full width.
    EXPECT_EQ(right.left - left.left, 190 - all);
    const Rect centre = boxOf(row("CASH", Align::centre, 100), red);
    // The half is rounded down to a whole unit: a width of 51 would start 25 to the left of the
    // centre.
    EXPECT_EQ(centre.left - left.left, 100 - std::floor(all / 2));
    const Surface noPlace = row("NO_PLACE", Align::left, 0);
    // Without a place in the term, the value follows after the label.
    EXPECT_GE(boxOf(noPlace, red).left, boxOf(noPlace, green).right);
}

TEST_F(DrawText, RowsHaveALabelAndAValue) {
    const auto ink = [](const std::function<void()>& draw) { return boxOf(drawn(draw), white); };
    // The term is split at its place for the value: the label is what stands before it, and the
    // value takes the rest along. The spare blanks vanish, so the row must match Fights and 12
    // rounds.
    const Rect row = ink([] { DrawLabelValueRow(10, 190, 20, "ROUNDS", 12); });
    const Rect label = ink([] { draw::text(10, 20, "Fights"); });
    const Rect value = ink([] {
        pen.halign = Align::right;
        draw::text(190, 20, "12 rounds");
    });
    EXPECT_EQ(row.left, label.left);
    EXPECT_EQ(row.right, value.right);
    EXPECT_EQ(row.top, label.top);
}

TEST_F(DrawText, LongTextsMoveInTheirField) {
    // Only the last character reaches below the others' feet, so the height of the ink tells
    // whether the end of the text is in view.
    const std::string text = std::string(60, 'I') + "_";
    const double width = textSize(text).width - 20;  // a second long on the way
    gameClock = {};
    const auto showsTheEnd = [&](double seconds) {
        // The clock counts 60 frames a second, so 2.5 seconds are frame 150.
        gameClock.frame = int(seconds * 60);
        const Surface surface(int(width) + 40, 40);
        {
            const DrawOn on(surface);
            LocSetFont(Font::body);
            TextScrollFit(10, 10, width, red, text);
        }
        const Rect box = boxOf(surface, red);
        EXPECT_GE(box.left, 10);
        EXPECT_LE(box.right, 10 + width);
        return box.bottom - box.top > 10;  // with the line under the others' feet
    };
    // The movement repeats every five seconds: 5.0 is like 0.0, 6.5 like 1.5 and 7.5 like 2.5. At
    // 4.95 the text is already back at its beginning.
    for (double seconds : {0.0, 1.5, 4.95, 5.0, 6.5}) EXPECT_FALSE(showsTheEnd(seconds)) << seconds;
    for (double seconds : {2.5, 4.0, 7.5}) EXPECT_TRUE(showsTheEnd(seconds)) << seconds;
}

TEST_F(DrawText, NobodyStandsAloneOnTheLastLine) {
    LocSetFont(Font::body);
    struct Case {
        const char *text, *widest, *lines;  // in a field as wide as the widest line
    };
    // A single word on the last line gets company from the line above. In the first case hook
    // would stand alone below three jabs, so one jab moves down. An amount such as 5 000 $ moves
    // as a whole, a Chinese full stop stays with its character, and marks in brackets take no
    // width.
    const Case cases[] = {
        {"jab jab jab hook", "jab jab jab", "jab jab\njab hook"},
        {"jab jab jab hook", "jab jab jab hook", "jab jab jab hook"},
        {"one two\n\njab jab hook", "jab hook", "one two\n\njab\njab hook"},
        {"He pays 5 000 $ now", "He pays 5 000 $", "He pays\n5 000 $ now"},
        {"jab uppercut", "uppercut", "jab uppercut"},      // there is nobody to spare
        {"a jab uppercut", "uppercut", "a jab uppercut"},  // nor room
        {"拳拳拳。拳。", "拳拳拳。", "拳拳\n拳。拳。"},
        {"Hold [scale, 1]it and [scale, 1]wait", "Hold it and",
         "Hold [scale, 1]it\nand [scale, 1]wait"},
    };
    for (const Case& one : cases) {
        const double width = textSize(one.widest).width;
        EXPECT_EQ(wrapText(one.text, width), one.lines);
        // Moving a word down must not cost another line. Texts that come back unchanged are still
        // broken by the width given here.
        EXPECT_EQ(markupSize(wrapText(one.text, width), {.width = width}).height,
                  markupSize(one.text, {.width = width}).height);
    }
}

TEST_F(DrawText, FitsABox) {
    const Size size = textSize("jab");
    EXPECT_EQ(TextFitScale("jab", size.width, size.height), 1);
    // The scale is rounded down from 0.72, so the text can't outgrow the box.
    EXPECT_NEAR(TextFitScale("jab", size.width * 0.72, size.height), 0.7, 1e-9);
    // It never falls below 0.4, even if the text is then too large for the box.
    EXPECT_EQ(TextFitScale("jab", 1, 1), 0.4);
}

TEST_F(DrawText, PiesFillFromTheTopToTheLeft) {
    // The centre is at 100, 30 and the radius is 20, so a full pie reaches from 80 to 120 across
    // and from 10 to 50 down.
    const auto pie = [](double value) {
        return boxOf(drawn([=] { Draw_Pie(100, 30, value, 100, red, 20, 1); }), red);
    };
    // One hundredth is too little to be drawn; two are enough.
    EXPECT_EQ(pie(1), Rect());
    EXPECT_GT(pie(2).right, 0);
    const Rect quarter = pie(25), full = pie(100);
    // A quarter fills only the upper left part, from the top anticlockwise to the left.
    EXPECT_NEAR(quarter.left, 80, 1);
    EXPECT_NEAR(quarter.right, 100, 1);
    EXPECT_NEAR(quarter.top, 10, 1);
    EXPECT_NEAR(quarter.bottom, 30, 1);
    EXPECT_NEAR(full.right, 120, 1);
    EXPECT_NEAR(full.bottom, 50, 1);
}
