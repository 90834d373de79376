// A small room, by picture: who stands in front of whom, in the room and on the screen.

#include <gtest/gtest.h>
#include <png.h>

#include "data/sprites.h"
#include "engine/devices.h"
#include "engine/fields.h"
#include "engine/frame.h"
#include "engine/rooms.h"
#include "engine/screen.h"
#include "engine/sound.h"
#include "engine/world.h"

// Nobody plays here, and nothing is heard.
void devices::pump() {}
std::vector<devices::PadChange> devices::beginFrame() { return {}; }
void devices::readVerbs() {}
void sound::update() {}

namespace {

// A coloured square of two units.
class Corner : public Instance {
public:
    int colour = white;

    void onDraw() override {
        const KeepPen kept;
        pen.colour = colour;
        draw::fill(rectangle(x, y, 2, 2));
    }
    void fields(Fields& f) override { f("colour", colour); }
};
const Placeable<Corner> placeable;

class Television : public Instance {
    void onDrawScreenFirst() override {
        draw::stretched(roomPicture, 0, 0, 0, canvasWidth, canvasHeight);
    }
    void onDrawScreen() override { draw::fill(rectangle(0, 0, canvasWidth / 4, canvasHeight)); }
};

char letter(int pixel) {
    const int colour = pixel & 0xffffff;
    return colour == white ? 'W' : colour == 0xff ? 'R' : colour == 0xff00 ? 'G' : '.';
}

std::string rowOf(const Surface& picture, int row) {
    std::string seen;
    const std::vector<int> pixels = picture.pixels();
    for (int x = 0; x < picture->width; ++x)
        seen += letter(pixels[std::size_t(row * picture->width + x)]);
    return seen;
}

// The tests' window is 900 x 900.
std::vector<int> savedWindow() {
    const char* const file = ART "/window.png";
    std::vector<int> pixels(900 * 900);
    png_image image{};
    image.version = PNG_IMAGE_VERSION;
    EXPECT_TRUE(screen::savePng(file) && png_image_begin_read_from_file(&image, file));
    image.format = PNG_FORMAT_RGBA;
    EXPECT_TRUE(png_image_finish_read(&image, nullptr, pixels.data(), 0, nullptr));
    return pixels;
}

TEST(ARoom, ShowsWhatIsNearInFrontOfWhatIsFar) {
    ASSERT_TRUE(
        addRooms("room 60 rm_small 8 2\n"
                 "layer Near -5\nlayer Far 5\n"
                 "place Corner 1 0 Near colour=255\n"
                 "place Corner 2 0 Far colour=65280\n"
                 "place Corner 5 0 Far\n"
                 "place Corner 6 0 Far colour=65280\n"));
    goToRoom(RoomId(60));
    roomPicture.fit(8, 2);
    view = {0, 0, 8, 2};
    runFrame();
    runFrame();
    EXPECT_EQ(rowOf(roomPicture, 0), ".RRG.WGG") << "the younger one covers the older";

    // The camera moves, and one of them comes forward.
    view.x = 1;
    for (Corner& one : all<Corner>()) {
        if (one.x == 5) one.depth = 0;
    }
    runFrame();
    EXPECT_EQ(rowOf(roomPicture, 1), "RRG.WWG.");

    // The television shows that, and its own band in front of it. Above and below stays black.
    create<Television>();
    runFrame();
    const std::vector<int> window = savedWindow();
    std::string seen;
    for (int x = 50; x < 900; x += 900 / 8) seen += letter(window[std::size_t(450 * 900 + x)]);
    EXPECT_EQ(seen, "WWG.WWG.");
    EXPECT_EQ(letter(window[100 * 900 + 50]), '.');
    closeWorld();
}

}  // namespace
