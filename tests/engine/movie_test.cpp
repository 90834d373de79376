// A clip of half a second of red and half a second of blue.

#include <gtest/gtest.h>

#include <fstream>
#include <iterator>

#include "engine/clock.h"
#include "engine/movie.h"

static const std::string clip = ART "/clip.mp4";

// Looks at one pixel, column 30 of row 20 in a picture 64 wide. Red is the lowest byte and blue
// the third. The limit of 200 instead of 255 allows for colours that compression has shifted a
// little.
static char colourOf(const Surface& frame) {
    if (!frame) return '-';
    const int pixel = frame.pixels()[20 * 64 + 30];
    return (pixel & 255) > 200 ? 'R' : (pixel >> 16 & 255) > 200 ? 'B' : '?';
}

TEST(Movies, ShowEachPictureAtItsTime) {
    gameClock = {};
    gameClock.simulated = true;
    Movie movie;
    EXPECT_FALSE(movie.isPlaying());
    ASSERT_TRUE(movie.open(clip));
    std::string seen;
    // The bound of 100 ends the loop should the movie never stop. Half a second is 30 frames, so
    // 60 letters are expected.
    for (; movie.isPlaying() && gameClock.frame < 100; ++gameClock.frame)
        seen += colourOf(movie.picture());
    EXPECT_EQ(seen, std::string(30, 'R') + std::string(30, 'B'));
    EXPECT_EQ(colourOf(movie.picture()), 'B') << "the last one stays";
    movie.close();
    EXPECT_EQ(colourOf(movie.picture()), '-');
}

TEST(Movies, WithSoundStopAtAnyTime) {
    gameClock = {};
    Movie movie;
    ASSERT_TRUE(movie.open(clip));
    movie.setGain(0.5);
    for (; gameClock.frame < 10; ++gameClock.frame) EXPECT_EQ(colourOf(movie.picture()), 'R');
    // Opened again while the first clip still plays, and then destroyed without a close.
    ASSERT_TRUE(movie.open(clip));
}

TEST(Movies, DamagedFilesAreRefusedOrEndEarly) {
    std::ifstream file(clip, std::ios::binary);
    const std::string whole(std::istreambuf_iterator<char>(file), {});
    const std::string damaged = ART "/damaged.mp4";
    gameClock = {};
    gameClock.simulated = true;
    Movie movie;
    EXPECT_FALSE(movie.open("/nowhere.mp4"));
    int opened = 0;
    for (std::size_t i = 0; i < 30; ++i) {
        std::string text = whole;
        // Passes 0, 6, 12, 18 and 24 also cut the file, to nothing and to one, two, three and four
        // fifths of its length.
        if (i % 6 == 0) text.resize(whole.size() * i / 30);
        // The list of all pictures stands at the end; without it there is no movie.
        const std::size_t pictures = text.size() * 2 / 3;
        // The value is never zero, so the byte at each place visited does change. Pass 1 hits
        // every 297th byte, pass 29 every 5897th: later passes do less damage.
        for (std::size_t at = 60 + i; at < pictures; at += 200 * i + 97) text[at] ^= char(i + 1);
        std::ofstream(damaged, std::ios::binary) << text;
        if (!movie.open(damaged)) continue;
        ++opened;
        const int start = gameClock.frame;
        for (; movie.isPlaying() && gameClock.frame < start + 600; ++gameClock.frame)
            movie.picture();
        EXPECT_LT(gameClock.frame, start + 600);
    }
    // Guards the loop itself: if nearly all the files were refused, playing damaged ones would go
    // untested.
    EXPECT_GT(opened, 10);
}
