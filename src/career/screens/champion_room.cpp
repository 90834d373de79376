// The player has won a belt, and shows it to the crowd until he has had enough.

#include <cmath>
#include <numbers>

#include "career/screens/continue_hint.h"
#include "career/screens/popups.h"
#include "data/bout.h"
#include "data/pictures/career.h"
#include "data/room_names.h"
#include "data/sounds/crowd.h"
#include "data/sounds/ring.h"
#include "engine/clock.h"
#include "engine/fields.h"
#include "engine/screen.h"
#include "engine/world.h"
#include "fight/art/figures.h"
#include "input/key_state.h"
#include "shell/ambience.h"
#include "shell/sfx.h"
#include "shell/transition.h"
#include "text/draw_text.h"
#include "text/kit.h"
#include "text/letters.h"

// Rays that turn slowly behind his head.
static void drawGlory() {
    constexpr double x = canvasWidth / 2, y = 210, reach = 640, rays = 14;
    // Half the share of one ray, so rays and gaps are equally wide: with 14 rays, about 12.9
    // degrees each.
    constexpr double slice = std::numbers::pi / rays;
    fillPlace(area(0, 0, canvasWidth, canvasHeight), pal::abyss);
    pen.colour = pal::navy;
    for (int i = 0; i < rays; ++i) {
        // In radians. After some 224 frames each ray stands where its neighbour stood, and the
        // picture repeats.
        const double from = 2 * slice * i + gameClock.frame * 0.002;
        draw::fill(triangle(x, y, x + reach * std::cos(from), y + reach * std::sin(from),
                            x + reach * std::cos(from + slice),
                            y + reach * std::sin(from + slice)));
    }
    pen.colour = pal::azure;
    pen.alpha = 0.14;
    // The discs lie on one another, so the glow thickens inwards: one coat at the rim, four in the
    // middle, which cover about 45 per cent.
    for (double radius : {290, 230, 180, 140}) draw::fill(circle(x, y, radius));
    pen.alpha = 1;
}

// Against the light, on their feet. They are made of the same large pixels as he is.
static void drawCrowdRow(double top, double pitch, int colour) {
    constexpr double pixel = 4;
    // Runs a full pitch past the right edge, so that swaying leaves no hole there.
    for (int i = 0; i * pitch < canvasWidth + pitch; ++i) {
        const double own = i * 2.4 + top;  // no two jump alike
        // Rounded to whole blocks of 4. The shift has no frame in it: it breaks up the even
        // spacing but stays put.
        const double x = pixel * std::round(i * pitch / pixel + 2 * std::sin(own * 3));
        // The absolute sine only ever lifts, by up to two blocks, since a smaller y is higher; the
        // plain sine gives each a height of his own.
        const double y =
            top + pixel * std::round(2 * std::sin(own) -
                                     2 * std::abs(std::sin(own + gameClock.frame * 0.09)));
        // Places are counted in blocks from the figure's own x and y, so the whole body moves as
        // one.
        const auto block = [&](int left, int down, int width, int height) {
            fillPlace(area(x + left * pixel, y + down * pixel, width * pixel, height * pixel),
                      colour);
        };
        block(-2, 0, 4, 8);  // head
        block(-3, 1, 6, 5);
        block(-5, 8, 10, 1);  // shoulders
        block(-6, 9, 12, 30);
        for (int side : {-7, 5}) {
            // No frame here either: whoever has an arm up keeps it up. The side is a factor, so
            // the left and the right arm are decided apart.
            if (std::sin(own * side) < 0.2) continue;
            block(side, -3, 2, 13);  // a fist in the air
            // The fist is one block wider than the arm, and the extra block points outwards: from
            // -8 on the left, up to 7 on the right.
            block(side - (side < 0), -6, 3, 3);
        }
    }
}

// One as large as it hangs on the wall; of several, each half as large.
static void drawBeltsWon(double x, double y) {
    std::vector<int> won;
    for (int belt = 0; belt < int(lastBout.beltsWon.size()); ++belt)
        if (lastBout.beltsWon[belt]) won.push_back(belt);
    if (won.empty()) return;
    const double scale = won.size() == 1 ? 1 : 0.5, pitch = sBelts->width * scale + 8;
    // Steps back half the row's length to keep it centred: three belts stand at x less one pitch,
    // x, and x plus one pitch; a single one stays on x.
    x -= pitch * double(won.size() - 1) / 2;
    for (const int belt : won) {
        draw::sprite(sBelts, belt, x, y, {.xscale = scale, .yscale = scale});
        drawWords(x, y + sBelts->height * scale / 2 + 5, Align::centre, Font::caps, ink::plain,
                  BeltShortName(belt));
        x += pitch;
    }
}

// Loops the cheering from the start until Select is pressed, then moves on to the aftermatch room.
// The picture of him and the crowd goes into the room, the words and belts onto the screen.
class oChampion : public Instance, public KeyState {
public:
    void onCreate() override {
        stopHallAmbience();
        sound::play(audienceCheerLoop, {.loop = true, .gain = effectsGain()});
    }

    void onUpdate() override {
        get_input(*this);
        if (!keySelect) return;
        sound::stop(theChampionAudio);
        sound::stop(audienceCheerLoop);
        Transition(rm_aftermatch);
    }

    // Ends the loop also when the room is left without Select.
    void onCleanUp() override { sound::stop(audienceCheerLoop); }

    void onDraw() override {
        const KeepPen kept;
        // From back to front: the far row is higher, closer packed and of another colour, the near
        // row overlaps it, and he stands before both.
        drawGlory();
        drawCrowdRow(320, 44, pal::night);
        drawCrowdRow(372, 56, pal::ink);
        draw_winning_character(4, true);
    }

    void onDrawScreen() override {
        const KeepPen kept;
        constexpr double besideHim = 602;
        LocSetFont(Font::title);
        TextShadow(besideHim, 50, Align::centre, Align::middle, pal::gold, pal::ink,
                   LocUpper(Loc("UI_Champion_Title")), 4);
        drawBeltsWon(besideHim, 120);
        drawContinueButton(besideHim, 195);
    }

    void fields(Fields& f) override { KeyState::fields(f); }
};

static const Placeable<oChampion> placeable;
