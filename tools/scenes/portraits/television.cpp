/*
 * Puts together the television people and the sets behind the salesmen. Fixed tables hold the
 * looks and one gesture for each person, and the enum value is used directly as the index. The
 * drawing functions add what changes from picture to picture, such as mouth, turn and the other
 * arm, and hand everything to `drawCharacter`. The sets are painted from back to front by one
 * function per salesman. Their scattered details come from dice with fixed seeds, so a set looks
 * the same each time.
 */
#include "television.h"

#include <cmath>
#include <numbers>

#include "../dice.h"
#include "cast.h"
#include "pattern.h"

// clang-format off
// Somebody, and the gesture that he is known by.
struct Act {
    Character person;
    Arm arm;
};

static const Arm inviting = {{32, 72}, {44, 58}, "open", 52};
// The rows must stay in the order of `Presenter`, as nothing else ties a person to his name.
// Fields that a row leaves out keep the defaults of `Character`, and those it names must follow
// the order of their declaration.
static const Act presenters[] = {
    {{.iris = pal::blue, .hair = "parted", .hairColour = dyed::brown, .clothes = "suit"},
     inviting},
    {{.skin = skin::brown, .skull = "oval", .nose = "fine", .madeUp = true, .marks = {"earrings"},
      .hair = "curls", .breadth = 0.86, .stoop = 3, .clothes = "blazer", .cloth = dyed::lime},
     {{32, 72}, {38, 56}, "grip", 10, "pad"}},
    {{.skin = skin::dark, .skull = "long", .nose = "broad", .hair = "cropped",
      .hairColour = dyed::black, .clothes = "suit", .cloth = dyed::silver, .trim = dyed::violet},
     arm::fingerUp},
    {{.skull = "oval", .nose = "fine", .iris = pal::green, .madeUp = true, .hair = "waves",
      .hairColour = dyed::gold, .breadth = 0.86, .stoop = 3,
      .clothes = "blazer", .cloth = dyed::red},
     inviting},
    {{.skull = "round", .nose = "bulb", .bushyBrows = true, .marks = {"wrinkles"}, .hair = "fringe",
      .hairColour = dyed::silver, .glasses = "round", .breadth = 1.1, .stoop = 3,
      .clothes = "dinner jacket", .cloth = dyed::brown},
     arm::onHip},
    {{.skin = skin::tan, .hair = "slick", .beard = "moustache", .hairColour = dyed::black,
      .clothes = "dinner jacket", .cloth = dyed::white},
     {{40, 62}, {42, 36}, "fist", 4}}};

// In the order of `Salesman`, which `shop` relies on as well: a new salesman needs a row here and
// a set there at the same place.
static const Act pitches[] = {
    {{.skull = "long", .iris = pal::green, .hair = "parted", .beard = "moustache",
      .hairColour = dyed::ginger, .clothes = "suit", .cloth = dyed::gold, .trim = dyed::green},
     {{33, 70}, {33, 50}, "grip", 8, "keys"}},
    {{.skin = skin::tan, .iris = pal::blue, .hair = "mane",
      .hairColour = dyed::gold, .clothes = "holiday shirt", .sleeves = "short",
      .cloth = dyed::pink, .shirt = dyed::gold, .trim = dyed::white},
     arm::thumbUp},
    {{.skin = skin::brown, .nose = "broad", .hair = "cropped", .hairColour = dyed::black,
      .hat = "cap", .hatColour = dyed::green, .clothes = "star tee", .sleeves = "short",
      .cloth = dyed::white, .trim = dyed::green},
     arm::holding("can")},
    {{.skull = "round", .nose = "bulb", .iris = pal::blue, .beard = "full",
      .hairColour = dyed::ginger, .hat = "woolly", .hatColour = dyed::lime, .breadth = 1.05,
      .clothes = "parka", .cloth = dyed::red, .shirt = dyed::straw, .trim = dyed::white},
     {{33, 72}, {32, 54}, "grip", 4, "ice"}}};
// clang-format on

void drawPresenter(Image& on, Point eyes, Presenter who, bool talking) {
    // The right hand always holds the microphone, so the gesture from the table goes to the left.
    // In `salesman` it is the other way round: the table fills the right hand with the goods, and
    // the left one follows the pose.
    const Act& act = presenters[int(who)];
    drawCharacter(on, eyes, 70, act.person,
                  {.mood = {.mouth = talking ? "talk" : "smile"},
                   .turn = 0.35,
                   .left = act.arm,
                   .right = arm::microphone,
                   .backlight = pal::sky});
}

Image salesman(Salesman who, int pose, bool talking) {
    const Act& pitch = pitches[int(who)];
    const bool leans = pose == 1;
    Image on(110, 120);
    // Pose 1 moves the eyes from x 52 to 54, along with the tilt and the stronger turn below. When
    // he is silent, the mouth depends on the beard: the sellers of cars and ice grin, the other
    // two smile.
    drawCharacter(on, {52 + pose * 2, 40}, 46, pitch.person,
                  {.mood = {leans ? "wry" : "raised", leans ? "smiling" : "open",
                            talking                      ? "laugh"
                            : pitch.person.beard.empty() ? "smile"
                                                         : "grin"},
                   .turn = leans ? 0.5 : 0.15,
                   .tilt = leans ? 6.0 : 0.0,
                   .left = leans ? arm::fingerUp : arm::openHand,
                   .right = pitch.arm});
    return on;
}

static void carLot(Image& on) {
    constexpr Tones bunting[] = {dyed::red, dyed::gold, dyed::white};
    trace(on, "shop car lot");
    for (int n = 0; n < 19; ++n) {
        // The 19 pennants run from x 7 to 223 with the tenth at 115, the middle of the picture.
        // The string sags: y is 33 in the middle and about 22 at both ends, where `fromMiddle` is
        // 0.94.
        const double x = 7 + 12 * n, fromMiddle = std::abs(x - 115) / 115;
        stamp(on, "shop pennant", {{x, 33 - 12 * std::pow(fromMiddle, 1.5)}},
              {{"paint", bunting[n % 3]}});
    }
    // The small cars farther back come first, so that the large ones in front can cover them.
    stamp(on, "prop car", {{48, 102}, 0.38, 0.38}, {{"paint", dyed::lime}});
    stamp(on, "prop car", {{186, 102}, -0.38, 0.38}, {{"paint", dyed::pink}});
    stamp(on, "prop car", {{36, 134}, 0.52, 0.52}, {{"paint", dyed::red}});
    stamp(on, "prop car", {{200, 134}, -0.52, 0.52}, {{"paint", dyed::sky}});
    stamp(on, "shop bargain", {{56, 58}});
    stamp(on, "shop bargain", {{180, 56}});
}

static void beach(Image& on) {
    trace(on, "shop surf");
    stamp(on, "prop cloud", {{62, 40}, 0.6, 0.6});
    stamp(on, "prop palm", {{214, 112}, -0.6, 0.6});
    stamp(on, "shop board", {{174, 123}, 0.9, 0.9, -6}, {{"paint", dyed::gold}});
    stamp(on, "shop board", {{192, 124}, 1, 1, 5}, {{"paint", dyed::red}});
}

static void fizz(Image& on) {
    constexpr int rays = 16;
    // Takes a ray number, which may be a fraction, to a point 180 from the centre of the burst.
    // The farthest corner of the picture is only about 140 away, so the rays reach past every
    // edge.
    const auto rim = [](double ray) -> Point {
        const double angle = 2 * std::numbers::pi * ray / rays;
        return {115 + 180 * std::cos(angle), 80 + 180 * std::sin(angle)};
    };
    on.rect(0, 0, on.width, on.height, pal::magenta);
    // Each ray fills half of its 22.5 degrees, and the magenta below shows through as the other
    // half.
    for (int ray = 0; ray < rays; ++ray)
        on.polygon({{115, 80}, rim(ray), rim(ray + 0.5)}, pal::pink);
    Dice dice(3);
    for (int n = 0; n < 40; ++n) {
        const Point at{dice.below(on.width), dice.below(on.height)};
        const double radius = dice.range(2, 4);
        on.ellipse(at.x, at.y, radius, radius, pal::salmon);
        // The glint sits one pixel up and to the left, at half the radius of its bubble.
        on.ellipse(at.x - 1, at.y - 1, radius / 2, radius / 2, pal::white);
    }
    stamp(on, "shop can", {{54, 64}, 1, 1, -14});
    stamp(on, "shop can", {{182, 70}, 1, 1, 14});
}

static void snowfield(Image& on) {
    trace(on, "shop snowfield");
    Dice dice(4);
    for (int n = 0; n < 60; ++n) {
        // Flakes start only in the upper 90 of the 147 rows. They are strewn before the penguin
        // and the ice, which therefore stay clear of them.
        const int x = dice.below(on.width), y = dice.below(90), size = dice.range(1, 2);
        on.rect(x, y, size, size, pal::white);
    }
    stamp(on, "shop penguin", {{50, 122}, 1.2, 1.2});
    for (const Point block : {Point{178, 137}, {198, 138}, {188, 121}})
        stamp(on, "held ice", {block});
}

Image shop(Salesman whose) {
    // Indexed by `Salesman`, so the order has to match the enum.
    constexpr void (*shops[])(Image&) = {carLot, beach, fizz, snowfield};
    Image on(230, 147);
    shops[int(whose)](on);
    return on;
}
