// Swollen lids over the picture.

#include "match/screens/injury_view.h"

#include "data/career/record.h"
#include "engine/draw.h"
#include "engine/screen.h"
#include "fight/ring.h"

// Draws the injury view over an empty canvas and samples single pixels to see where a swollen lid
// covers the picture. Red is the human player and blue the computer, so the lids are his. Each
// test sets his facial damage and then asks isDark about the left edge, the right edge and his own
// place.
class InjuryView : public Ring {
protected:
    void SetUp() override {
        Ring::SetUp();
        record.professionalStatus = ProfessionalStatus::professional;
        red->controller = Controller::playerOne;
        blue->controller = Controller::computer;
    }
    // Half-way up the picture, so far from its left edge.
    bool isDark(double x) const {
        const Surface canvas(GUIWidth, GUIHeight);
        {
            // The inner block ends the drawing before the pixels are read.
            const DrawOn on(canvas);
            drawInjuryView(*control);
        }
        return canvas.pixels()[GUIHeight / 2 * GUIWidth + int(x)] != 0;
    }
};

TEST_F(InjuryView, WithOneEyeHeStillSeesHimself) {
    constexpr double left = 20, right = GUIWidth - 20;
    for (const double distance : {50, -50}) {  // he stands on the left, then on the right
        SCOPED_TRACE(distance);
        place(distance);
        // Converts his place in the world to a column of the picture: half-way across the view
        // becomes GUIWidth / 2.
        const double himself = (red->x - view.x) * GUIWidth / view.width;
        red->facialDamage = {.leftEye = 90};
        EXPECT_TRUE(isDark(left));
        EXPECT_FALSE(isDark(himself) || isDark(right));
        red->facialDamage = {.rightEye = 90};
        EXPECT_TRUE(isDark(right));
        EXPECT_FALSE(isDark(himself) || isDark(left));
        red->facialDamage = {.leftEye = 90, .rightEye = 40};  // half shut
        EXPECT_FALSE(isDark(himself));
        red->facialDamage = {.leftEye = 90, .rightEye = 90};
        EXPECT_TRUE(isDark(left) && isDark(himself) && isDark(right));
    }
}
