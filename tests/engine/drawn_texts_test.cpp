// What the play driver is told of the texts on the screen.

#include "engine/drawn_texts.h"

#include <gtest/gtest.h>

#include "engine/devices.h"
#include "engine/screen.h"
#include "text/draw_text.h"

class DrawnTexts : public testing::Test {
protected:
    // Watching is switched on before drawToScreen, so the first text drawn is already noticed.
    void SetUp() override {
        drawnTexts::isWatched = true;
        devices::drawToScreen();
    }
    void TearDown() override { drawnTexts::isWatched = false; }

    // A bar follows every text, so two texts of "Jab" read "Jab|Jab|" and cannot be taken for one
    // longer text.
    static std::string words() {
        std::string all;
        for (const drawnTexts::Text& one : drawnTexts::onScreen()) all += one.text + "|";
        return all;
    }
    static Rect box() { return drawnTexts::onScreen().at(0).box; }
};

TEST_F(DrawnTexts, AreWhatThePlayerReads) {
    const std::pair<const char*, void (*)()> cases[] = {
        {"Jab|", [] { TextShadow(50, 50, Align::left, Align::top, white, black, "Jab"); }},
        {"1|", [] { outline_transformed(50, 50, black, white, "1", 2, 2, 0, penFont()); }},
        {"Jab|Jab|",
         [] {
             for (const int y : {50, 70}) draw::text(50, y, "Jab");
         }},
        {"Big [Al]\nwins|",
         [] { draw::markup(50, 50, "[c_gold]Big[/c] " + asTyped("[Al]") + "\nwins"); }},
        {"Kö|", [] { draw::text(50, 50, "König", {.reveal = 2}); }},
        {"", [] { draw::text(50, 500, "below the screen"); }},
        {"",
         [] {
             pen.alpha = 0;
             draw::text(50, 50, "faded");
         }},
        {"",
         [] {
             pen.clip = {0, 0, 40, 40};
             draw::text(50, 50, "scrolled away");
         }},
    };
    for (const auto& [read, write] : cases) {
        // Two of the cases change the pen's alpha and clip. The guard lives for one pass, so it
        // ends before the next case writes.
        const KeepPen kept;
        devices::drawToScreen();
        write();
        EXPECT_EQ(words(), read);
    }
}

TEST_F(DrawnTexts, HaveTheirPlaceOnTheCanvas) {
    const auto [width, height] = textSize("Hook");
    pen.halign = Align::right;
    pen.valign = Align::bottom;
    draw::text(300, 200, "Hook", {.xscale = 2});
    // Right and bottom alignment make (300, 200) the lower right corner. The xscale of 2 doubles
    // the width to the left and leaves the height alone.
    EXPECT_EQ(box(), (Rect{300 - 2 * width, 200 - height, 300, 200}));
}

TEST_F(DrawnTexts, GoAlongWithThePictureOfTheRoomAndOfASurface) {
    const auto [width, height] = textSize("Hook");
    const Surface paper(100, 50);
    {
        const DrawOn on(paper);
        draw::text(10, 20, "Hook");
    }
    view = {100, 50, 400, 225};
    // The paper was written on once, before the loop, yet its text must turn up again in both
    // frames.
    for (int frame = 0; frame < 2; ++frame) {
        devices::drawToRoom();
        draw::sprite(paper, 0, 150, 100);
        devices::drawToScreen();
        // A text in the room does not count as read until the room's picture itself is drawn to
        // the screen.
        EXPECT_EQ(words(), "");
        draw::stretched(roomPicture, 0, 0, 0, canvasWidth, canvasHeight);
        EXPECT_EQ(words(), "Hook|");
        // The text at (10, 20) on the paper, which lies at (150, 100), is at (160, 120) in the
        // room. Less the view's corner that is (60, 70), and the canvas shows the view at twice
        // its size: (120, 140).
        EXPECT_EQ(box(), (Rect{120, 140, 120 + 2 * width, 140 + 2 * height}));
    }
}
