// The banners in the hub's header. Each has a colour of its own and its things at the two ends, so
// that a title can stand between them.

#include "../dice.h"
#include "families.h"
#include "goods.h"
#include "lighting.h"

namespace career {
using namespace pal;

// All positions in this file are pixels of this size; the pens at the ends stand 32 from the sides
// and halfway down.
constexpr int width = 256, height = 60;

// `paint` gets a pen at the middle of each end.
template <class Paint>
static Image banner(const Tones& ground, Paint paint) {
    // The things get a clear picture of their own, so that outline() follows their shapes and not
    // the ground. They are joined to it at the end by castOn().
    Image on(width, height, ground[1]), things(width, height);
    const Pen pen{on};
    // The rays start at y 74, below the lower edge at 60, so the picture holds just their upper
    // parts.
    rays(pen.at(width / 2, 74), 26, ground[2]);
    pen.relight(box(0, height - 8, width, 8), -1);
    paint(Pen{things, {32, 30}}, Pen{things, {width - 32, 30}});
    outline(things, ink);
    castOn(on, things);
    return on;
}

static void vitals(const Pen& left, const Pen& right) {
    // Points count from the left pen at (32, 30). The trace of a heartbeat thus runs from x 52 to
    // 208 and along y 49, under both things, which are painted after it.
    left.line({{20, 19},
               {70, 19},
               {74, 15},
               {78, 19},
               {88, 19},
               {91, 24},
               {96, 10},
               {101, 25},
               {104, 19},
               {116, 19},
               {120, 16},
               {124, 19},
               {176, 19}},
              mint);
    firstAidKit(left);
    heart(right.at(0, 0, 2), tones::red);
}

static void shop(const Pen& left, const Pen& right) {
    // An awning across the whole banner: the first oval has its middle at 32 - 24 = 8 and the last
    // at 248, and with 8 to either side they fill 0 to 256 without a gap.
    for (int stripe = 0; stripe < 16; ++stripe)
        left.oval(-24 + stripe * 16, -29, 8, 10, stripe % 2 ? white : scarlet);
    shoppingBag(left.at(0, 5), tones::brass);
    parcel(right.at(3, -3, 0.7));
    trolley(right.at(0, 5));
}

static void products(const Pen& left, const Pen& right) {
    bucket(left.at(-6, 22, 2.2));
    bottle(left.at(15, 23, 3), tones::blue);
    parcel(right.at(-6, 8));
    glove(right.at(10, -2, 2.4).turned(0.4), tones::red);
}

static void licences(const Pen& left, const Pen& right) {
    licenceCard(left.at(-25, -16, 0.22), Licence::professional);
    rosette(right.at(0, 0, 1.15), stuff::gilt, tones::red);
}

static void meals(const Pen& left, const Pen& right) {
    dish(left.at(2, 0, 0.9), Dish::steak);
    carrot(right.at(9, -2).turned(0.5));
    apple(right.at(-6, 7, 1.4), tones::red);
}

static void jobs(const Pen& left, const Pen& right) {
    axe(left.at(8, -2).turned(0.5));
    hardHat(left.at(-4, 10));
    // A fan of notes: the first lies at (-4, 8) unturned, the third at (0, -6) turned by -0.4, on
    // top of the others.
    for (int note = 0; note < 3; ++note)
        banknote(right.at(note * 2 - 4, 8 - note * 7).turned(-0.2 * note));
    coin(right.at(15, 15, 1.3));
}

static void mail(const Pen& left, const Pen& right) {
    envelope(left.at(2, 0, 1.1).turned(-0.2));
    for (int y : {-6, 1, 8}) right.rect(-32 + y / 2, y, 12, 1, ice);
    // The three faces meet in the nose at (24, -18). The grey one comes first, as the white wings
    // have to cover its edges.
    right.shape({{-18, -2}, {24, -18}, {-2, 18}}, fog);  // a paper plane
    right.shape({{-18, -2}, {24, -18}, {-6, 5}}, white);
    right.shape({{-1, 7}, {24, -18}, {14, 14}}, white);
}

static void underCounter(const Pen& left, const Pen& right) {
    hatAndShades(left.at(0, 2, 1.15));
    pillBottle(right.at(6, 0));
    die(right.at(-13, 11).turned(0.3));
}

static Image darkWeb() {
    Image on = banner({ink, ink, ink, pine, moss}, underCounter);
    Dice dice(4);
    // Columns of digits between the two ends, 62 pixels of which stay free on either side. A frame
    // 4 wide looks like a 0, one 1 wide like a 1.
    for (int x = 62; x < width - 62; x += 6)
        for (int y = dice.range(-20, 30), left = dice.range(3, 8); left > 0; y += 7, --left) {
            // left counts down to the lowest digit, which is the brightest: a column of five goes
            // pine, pine, moss, moss, lime.
            const Colour c = left == 1 ? lime : left < 4 ? moss : pine;
            on.frame(x, y, dice.chance(0.5) ? 4 : 1, 5, c);
        }
    return on;
}

// Three frames, one inside the other. The middle is left alone, so that it can lie over any banner
// of the same size.
static void bannerOutline(Image& on, int) {
    on.frame(0, 0, width, height, ink);
    on.frame(1, 1, width - 2, height - 2, fog);
    on.frame(2, 2, width - 4, height - 4, ink);
}

static void plate(Image& on, int) {
    on.rect(0, 0, on.width, on.height, ink);
    Pen{on}.slab(1, 1, on.width - 2, on.height - 2, {ink, ink, night, slate, steel});
}

void drawBanners(const Shelf& shelf) {
    shelf.put("sBannerVitals", banner(stuff::baize, vitals));
    shelf.put("sBannerShop", banner(tones::blue, shop));
    // Made by its own function because its digits go onto the finished banner, over the ground and
    // the rays.
    shelf.put("sBannerDarkWeb", darkWeb());
    shelf.put("sBannerProduct", banner(stuff::velvet, products));
    shelf.put("sBannerLicences", banner(stuff::denim, licences));
    shelf.put("sBannerMeal", banner(tones::leaves, meals));
    shelf.put("sBannerJobs", banner({soot, umber, rust, amber, orange}, jobs));
    shelf.put("sBannerMail", banner(tones::blue, mail));
    shelf.put("sBannerOutline", width, height, 1, bannerOutline);
    shelf.put("sBannerPlate", 264, 20, 1, plate);
}

}  // namespace career
