/*
 * Checks how large the room's picture becomes, how flashes fade, when a reflection may begin, and
 * that scenery drawn in parts looks like scenery drawn whole. The tests set the shared settings,
 * gfx and flash directly and read the result from roomPicture, from the pen or from pixels. Since
 * these outlive a test, the fixture puts them back before and after each one.
 */
#include "shell/presentation.h"

#include <gtest/gtest.h>

#include "engine/frame.h"
#include "engine/pictures.h"
#include "engine/screen.h"
#include "engine/world.h"
#include "match/hall/ring_camera.h"
#include "shell/flash.h"
#include "shell/gfx.h"
#include "shell/settings.h"

class Presentation : public testing::Test {
protected:
    void SetUp() override {
        settings = {};
        gfx = {};
        create<oGfxPipeline>();
    }
    // AppSurfaceApply comes last, so that the picture's size follows the restored settings and not
    // those of the test.
    void TearDown() override {
        closeWorld();
        settings = {};
        gfx = {};
        flash = {};
        AppSurfaceApply();
    }
    // The value is a reference because runFrame changes it meanwhile. The limit of 1000 ends the
    // test if it never fades.
    static int updatesUntilOff(const double& value, double off) {
        int updates = 0;
        for (; value > off && updates < 1000; ++updates) runFrame();
        return updates;
    }
};

TEST_F(Presentation, RoomsPictureFitsTheMachine) {
    struct Case {
        bool inRing;
        int fightRows, percent, width, height;
    };
    // In the ring the rows of the fight count: 540 at 50 percent are 270, and 16:9 makes that 480
    // wide. Elsewhere it is 900 rows whatever the fight has, so 85 percent give 765. 100 rows are
    // raised to 180.
    const Case cases[] = {{true, 900, 100, 1600, 900}, {true, 540, 100, 960, 540},
                          {true, 540, 50, 480, 270},   {false, 540, 50, 800, 450},
                          {false, 540, 85, 1360, 765}, {true, 100, 100, 320, 180}};
    for (const auto& [inRing, fightRows, percent, width, height] : cases) {
        oCamera& camera = create<oCamera>();
        camera._h = inRing ? 180 : 450;
        gfx.fightSurfaceH = fightRows;
        settings.gfxResScale = percent;
        AppSurfaceApply();
        EXPECT_EQ(roomPicture->width, width);
        EXPECT_EQ(roomPicture->height, height);
        // The next case makes its own camera, and this one must not be there beside it.
        camera.destroy();
    }
}

TEST_F(Presentation, FlashesFade) {
    flash.chromatic = 3;
    flash.bloom = 1;
    EXPECT_EQ(updatesUntilOff(flash.chromatic, 0), 113);
    // Set again, as it has been fading during the 113 frames above.
    flash.bloom = 1;
    EXPECT_EQ(updatesUntilOff(flash.bloom, 0.01), 152);
}

TEST_F(Presentation, ReflectionsDontReflect) {
    ASSERT_TRUE(GfxReflectBegin(300));
    EXPECT_FALSE(GfxReflectBegin(200));
    // A mirror at 300 moves everything by twice that, so that the line at 300 stays where it is.
    EXPECT_EQ(pen.transform.y, 600);
    GfxReflectEnd();
    EXPECT_EQ(pen.transform.yy, 1);
    settings.gfxReflections = 0;
    EXPECT_FALSE(GfxReflectBegin(300));
}

// The largest difference in any of the four bytes of a pixel: 255 against 253 is 2. Both pictures
// must be of the same size.
static int mostApart(const std::vector<int>& one, const std::vector<int>& other) {
    int most = 0;
    for (std::size_t i = 0; i < one.size(); ++i) {
        for (const int shift : {0, 8, 16, 24})
            most = std::max(most, std::abs((one[i] >> shift & 255) - (other[i] >> shift & 255)));
    }
    return most;
}

// Large scenery is drawn in parts, of which the opaque ones go without blending. draw::part doesn't
// do that.
TEST_F(Presentation, SceneryLooksTheSameInParts) {
    constexpr double left = 71.25, top = -7.75, zoom = 1.5;  // no pixel on a seam
    const auto drawn = [](bool smooth, const auto& show) {
        const Surface surface(1100, 500);
        {
            // The inner block ends the drawing before the pixels are read.
            const DrawOn on(surface);
            // A loud, opaque ground, so that a part which is wrongly drawn as opaque, or left out,
            // shows in the comparison.
            draw::clear(rgb(255, 0, 255), 1);
            pen.smooth = smooth;
            show();
        }
        return surface.pixels();
    };
    for (Sprite picture : art::allPictures) {
        if (!std::string_view(picture->name).starts_with("rm_match")) continue;
        const Rect whole{0, 0, double(picture->width), double(picture->height)};
        // draw::sprite puts the picture's origin at the given place, draw::part its corner. So the
        // origin goes off, enlarged: with an origin of 100, 71.25 - 150 = -78.75.
        const double x = left - picture->xorigin * zoom, y = top - picture->yorigin * zoom;
        for (const bool smooth : {false, true}) {
            const auto inParts = drawn(smooth, [&] {
                draw::sprite(picture, 0, left, top, {zoom, zoom});
            });
            const auto asOne = drawn(smooth, [&] {
                draw::part(picture, 0, whole, x, y, {zoom, zoom});
            });
            // Without smoothing the pixels must be the same; with it, rounding may make 2 of 255
            // steps.
            EXPECT_LE(mostApart(inParts, asOne), smooth ? 2 : 0) << picture->name;
        }
    }
}
