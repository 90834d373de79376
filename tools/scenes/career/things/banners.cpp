// The banners in the hub's header. Each has a colour of its own, and tells its screen without a
// word.

#include "../../props.h"
#include "../families.h"
#include "../kit/furniture.h"
#include "../kit/goods.h"
#include "../kit/lighting.h"

namespace career {
using namespace pal;

// Paints the hub's header sprites, each banner 256 by 60, from two layers: a function that builds
// a ground image, and a painter that draws things with a pen. banner() joins the two, so a ground
// can serve several screens with other tones. Painters measure from the middle of the banner,
// while the grounds count from the upper left corner, which is why the same spot has two sets of
// numbers. drawBanners pairs grounds with painters and puts the results on the shelf, together
// with an outline and a plate that are painted straight onto the image they are given.
constexpr int width = 256, height = 60;

// Rays and disc share the point (128, 40), ten rows below the middle, and one tone, so the disc
// hides the spot where the rays run together.
static Image sunburst(const Tones& t) {
    Image on(width, height, t[1]);
    const Pen pen{on};
    rays(pen.at(width / 2, 40), 20, t[2]);
    pen.oval(width / 2, 40, 44, 44, t[2]);
    return on;
}

// A wall, and a board on which things stand 21 below the middle.
static Image counter(const Tones& wall) {
    Image on(width, height);
    panelling(on, -4, height, wall);
    // The board starts at row 50. The middle is row 30, so things standing at 21 have their feet
    // in row 51, just on the board. Move it and the 21s in shop, products and jobs must move too.
    Pen{on}.slab(0, 50, width, 5, tones::wood);
    on.rect(0, 55, width, 5, umber);
    return on;
}

static Image graphPaper() {
    Image on(width, height, pine);
    // One counter serves both directions: columns 0, 8, 16 and rows 2, 10, 18. From i = 64 on the
    // row lies below the image and only the column still counts. The shift by 2 puts a line in row
    // 34, just where the heartbeat in vitals has its rest line (30 + 4).
    for (int i = 0; i < width; i += 8)
        on.rect(i, 0, 1, height, moss), on.rect(0, i + 2, width, 1, moss);
    return on;
}

static Image tablecloth() {
    constexpr Colour weave[] = {coral, red, maroon};
    Image on(width, height, white);
    // Adds the parity of the column stripe and of the row stripe, each 10 wide: both even gives
    // coral, one odd gives red, both odd gives maroon. Pixel (15, 25) has 1 + 0, so it is red.
    on.change([&](int x, int y, Colour) { return weave[x / 10 % 2 + y / 10 % 2]; });
    return on;
}

static Image fallingDigits() {
    Image on(width, height, ink);
    // The dice start from a fixed number, so the digits fall the same way on each run. One more
    // roll anywhere in the loop changes all that follows it.
    Dice dice(4);
    // Each column rolls its start and its length. A start above 0 lets a column come in cut off by
    // the top edge. A frame 4 wide reads as a nought, one 1 wide as a one. The lowest digit is
    // lime, the two above it green, the rest moss.
    for (int x = 4; x < width; x += 6)
        for (int y = dice.range(-20, 30), left = dice.range(4, 9); left > 0; y += 7, --left)
            on.frame(x, y, dice.chance(0.5) ? 4 : 1, 5, left == 1 ? lime : left < 4 ? green : moss);
    return on;
}

// The pen starts in the middle.
static Image banner(Image ground, void (*paint)(const Pen&)) {
    // The things are painted on an image of the ground's size first and then cast on it as a
    // whole. As paint is a plain function pointer, a painter can't capture anything and must hold
    // its own colours.
    castOn(ground, icon(width, height, paint));
    return ground;
}

static void vitals(const Pen& pen) {
    const Points beat = {{-10, 0}, {8, 0},  {12, -5}, {16, 0},  {22, 0}, {25, 8}, {30, -22},
                         {35, 15}, {38, 0}, {46, 0},  {50, -4}, {54, 0}, {64, 0}};
    // The beat runs from -10 to 64, so the two copies cover -86 to -12 and 12 to 86. The gap in
    // the middle is left for the heart. Both ends of the beat lie at 0, which keeps the outer ends
    // level.
    for (double x : {-76.0, 22.0}) pen.at(x, 4).line(beat, mint, 2);
    heart(pen.at(0, 1, 2.2), relit(tones::red, 1));
    firstAidKit(pen.at(-101, 0));
    bottle(pen.at(110, 20, 3), tones::brass);
    capsule(pen.at(94, 14).turned(-0.6), tones::blue);
}

static void shop(const Pen& pen) {
    shoppingBag(pen.at(-100, 4, 0.85), tones::brass);
    parcel(pen.at(-58, 7, 0.85));
    parcel(pen.at(3, -2, 0.6));
    trolley(pen.at(0, 4, 0.9));
    for (int x : {44, 57}) boot(pen.at(x, 21, 1.7), stuff::paper);
    shoppingBag(pen.at(102, 4, 0.85), tones::red);
    // Sixteen ovals of radius 8, 16 apart from -120 to 120, span -128 to 128, the full width.
    // Their centre is in row 1, so just the lower halves show, as a scalloped awning. They come
    // last to hang over the goods.
    for (int stripe = 0; stripe < 16; ++stripe)
        pen.oval(-120 + stripe * 16, -29, 8, 11, stripe % 2 ? white : scarlet);
}

static void products(const Pen& pen) {
    bucket(pen.at(-102, 21, 2.2));
    bottle(pen.at(-72, 21, 3), tones::blue);
    bottle(pen.at(-54, 21, 2.4), tones::leaves);
    // The flipped pen mirrors about the middle of the banner, so one set of numbers gives a glove
    // at 15 and its mirror image at -15.
    for (const Pen& side : {pen, pen.flipped()}) glove(side.at(15, 0, 2.8), relit(tones::red, 1));
    dumbbell(pen.at(62, 11, 2), tones::chalk);
    parcel(pen.at(104, 5));
}

static void licences(const Pen& pen) {
    licenceCard(pen.at(-104, -17, 0.25), Licence::amateur);
    licenceCard(pen.at(44, -17, 0.25), Licence::bareKnuckle);
    // Larger than its neighbours and drawn after them, so that it lies on top where they meet.
    licenceCard(pen.at(-37, -23, 0.31), Licence::professional);
    rosette(pen.at(29, 12, 0.65), stuff::gilt, tones::red);
}

static void meals(const Pen& pen) {
    dish(pen.at(-92, 0, 0.85), Dish::cucumberSalad);
    dish(pen.at(0, -4), Dish::steak);
    dish(pen.at(92, 2, 0.85), Dish::cheesecake);
    fork(pen.at(-42, 1));
    knife(pen.at(42, 1));
}

static void jobs(const Pen& pen) {
    axe(pen.at(-84, -3).turned(0.5));
    for (int x : {-108, -92}) {
        pen.ball(x, 13, 9, 9, tones::leather);
        pen.oval(x, 13, 7, 7, canvas);
        pen.ring(x, 13, 4, 4, sand);
    }
    for (int x : {-58, -45}) bottle(pen.at(x, 21, 2.4), tones::leaves);
    hardHat(pen.at(0, 7, 1.45));
    briefcase(pen.at(56, 6, 0.95));
    // A fan: the notes lie at 12, 4 and -4, turned by 0, -0.2 and -0.4, each over the one before.
    for (int note = 0; note < 3; ++note) banknote(pen.at(100, 12 - note * 8).turned(-0.2 * note));
    coin(pen.at(114, 15, 1.2));
}

static void mail(const Pen& pen) {
    envelope(pen.at(-100, 6, 0.7).turned(0.3));
    envelope(pen.at(-58, -6, 0.85).turned(-0.25));
    envelope(pen.at(0, 0, 1.45));
    const Pen plane = pen.at(92, 0);
    // The square bends the trail upwards: the dashes sit at heights 14, 13, 10 and 5, and the last
    // ends at -18, where the plane begins.
    for (int dash = 0; dash < 4; ++dash) plane.rect(-54 + dash * 10, 14 - dash * dash, 6, 2, ice);
    // The three shapes share the nose at (24, -18). The grey one goes first, and what the white
    // wings leave of it shows as the fold.
    plane.shape({{-18, -2}, {24, -18}, {-2, 18}}, fog);
    plane.shape({{-18, -2}, {24, -18}, {-6, 5}}, white);
    plane.shape({{-1, 7}, {24, -18}, {14, 14}}, white);
}

static void underCounter(const Pen& pen) {
    pen.oval(0, 4, 34, 34, green);
    hatAndShades(pen.at(0, 2, 1.3));
    pillBottle(pen.at(-86, 0));
    capsule(pen.at(-66, 14).turned(-0.5), tones::red);
    playingCard(pen.at(92, 0).turned(0.2), false);
    die(pen.at(72, 10).turned(0.3));
}

// ---- The three leagues ----

// Heads along the lower edge, dark against the light.
static void onlookers(const Pen& pen, Colour c) {
    // Started afresh from the same number on each call, so the three league grounds get the same
    // crowd.
    Dice dice(3);
    for (int x = 2; x < width; x += dice.range(11, 15)) {
        // The pen must start in the image's upper left corner, not in the middle. A body reaches
        // 15 below its head, to row 63 at least, so no ground shows under it.
        const Pen man = pen.at(x, dice.range(48, 53));
        man.oval(0, 0, 3.6, 4.2, c);
        man.shape(arch(-7, 3, 14, 12), c);
        if (dice.chance(0.3)) man.line({{5, 6}, {8, -8}}, c, 3);
    }
}

static Image cellarWall() {
    Image on(width, height);
    bricks(on, 0, 0, width, height, {soot, umber, walnut, cocoa, leather}, 2);
    Lighting bulb(on, -1.2);
    bulb.pool({width / 2, 24}, 130, 70, 2.8);
    bulb.apply();
    // The crowd comes after apply(), or the bulb would light it too and it would no longer be flat
    // ink.
    onlookers(Pen{on}, ink);
    return on;
}

static Image hallOf(const Tones& t) {
    Image on(width, height, t[0]);
    const Pen pen{on};
    // Beams 6 wide at the top and 90 at the bottom. The factor 0.6 draws them inwards: the one
    // from 20 ends around 63, the one from 236 around 193. They relight what is there already, so
    // the ropes and the crowd must follow.
    for (int x : {20, 84, 172, 236})
        pen.relight({{x - 3, 0}, {x + 3, 0}, {x * 0.6 + 96, height}, {x * 0.6 + 6, height}}, 1);
    for (int y : {22, 34}) pen.rect(0, y, width, 2, t[3]), pen.rect(0, y + 2, width, 1, t[0]);
    onlookers(pen, ink);
    return on;
}

static void bareKnuckles(const Pen& pen) {
    // Both arms use the left one's numbers, and the pen's mirrored flag picks the skin. The second
    // limb starts with the point and radius where the first ends, which leaves no step at the
    // joint.
    for (const Pen& side : {pen, pen.flipped()}) {
        const Tones& skin = side.mirrored ? tones::darkSkin : tones::fairSkin;
        side.limb({-118, 12, 15}, {-72, 5, 13}, skin);
        side.limb({-72, 5, 13}, {-40, 0, 9}, skin);
        fist(side.at(-20, 0).turned(1.57), skin);
        for (int x : {-54, -48, -42}) side.limb({x, -8, 2.8}, {x + 2, 9, 2.8}, stuff::paper);
    }
    sparkle(pen.at(0, -20, 1.3), lemon);
}

static void amateurs(const Pen& pen) {
    glove(pen.at(-36, 0, 2.7).turned(1.3), relit(tones::red, 1));
    // Placed first, then flipped, so the glove turns over on its own spot at 36. Flipped first,
    // the pen would count to the other side and land on the red glove.
    glove(pen.at(36, 0, 2.7).flipped().turned(1.3), relit(tones::blue, 1));
    rosette(pen.at(0, 0, 1.05), stuff::enamel, tones::red);
}

static void professionals(const Pen& pen) {
    belt(pen.at(0, -1, 0.62), Belt::globe);
    for (const Pen& side : {pen, pen.flipped()})
        for (int i = 0; i < 2; ++i) side.star(70 + i * 22, -1, 10 - i * 2, gold);
}

// ---- Frame and plate ----

static void bannerOutline(Image& on, int) {
    on.frame(0, 0, width, height, ink);
    on.frame(1, 1, width - 2, height - 2, fog);
    on.frame(2, 2, width - 4, height - 4, ink);
}

// Goes by the image's own size, since the plate, 264 by 20, doesn't share the banners' width and
// height. The slab keeps one pixel off the edge, which leaves an ink outline.
static void plate(Image& on, int) {
    on.rect(0, 0, on.width, on.height, ink);
    Pen{on}.slab(1, 1, on.width - 2, on.height - 2, {ink, ink, night, slate, steel});
}

void drawBanners(const Shelf& shelf) {
    // The order in the list is the frame number: 0 is the cellar, 1 the blue hall, 2 the red one.
    shelf.put("sBannerLeague",
              {banner(cellarWall(), bareKnuckles), banner(hallOf(tones::blue), amateurs),
               banner(hallOf(tones::red), professionals)});
    shelf.put("sBannerVitals", banner(graphPaper(), vitals));
    shelf.put("sBannerShop", banner(counter(tones::blue), shop));
    shelf.put("sBannerDarkWeb", banner(fallingDigits(), underCounter));
    shelf.put("sBannerProduct", banner(counter(stuff::velvet), products));
    shelf.put("sBannerLicences", banner(sunburst(stuff::denim), licences));
    shelf.put("sBannerMeal", banner(tablecloth(), meals));
    shelf.put("sBannerJobs", banner(counter(stuff::baize), jobs));
    shelf.put("sBannerMail", banner(sunburst(tones::blue), mail));
    shelf.put("sBannerOutline", width, height, 1, bannerOutline);
    shelf.put("sBannerPlate", 264, 20, 1, plate);
}

}  // namespace career
