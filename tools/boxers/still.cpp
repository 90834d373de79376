/*
 * Casts a posed man into a surface of samples, resolves them into pixels that carry a part, a tone
 * and marks, and cuts single layers out of these. Build a body first, then a Still from that body
 * with a face: only the second step fills the pixels from which the layers of skin, cloth and
 * leather are taken. Hair, painted and worn go back to the samples and resolve them afresh.
 * Quintet shares one body among five faces, and Album keeps callbacks until draw runs them.
 */
#include "still.h"

#include "workers.h"

static constexpr Colour softLight{255, 255, 255, 110};

static Figure withLargeGloves(const Skeleton& s) {
    Figure body = buildBody(s, true);
    std::erase_if(body, [](const Shape& shape) { return isGlove(shape.part); });
    return body + LargeGloves(s).figure;
}

Still::Still(const Skeleton& s, const Camera& c) : Still(s, c, withLargeGloves(s)) {}

// The head is passed only among the shapes that throw shade, so the body is darkened as if face 0
// were there, though no head is seen yet. The surface is built from the member figure, which must
// stay declared before it.
Still::Still(const Skeleton& s, const Camera& c, const Figure& body)
    : skeleton(s), camera(c), figure(body), surface(c, figure, figure + buildPortrait(s, 0, calm)) {
    style.steps = {0.27f, 0.44f, 0.62f, 0.80f};
    style.share = 0.4f;
    style.step = 1.2f;
}

// Copying the body saves casting it again: only the head and the extra shapes are cast, and the
// body's samples keep their light whatever the face. Hair and worn later need the head in figure,
// for its shade.
Still::Still(const Still& body, int face, const Mood& mood, const Figure& more) : Still(body) {
    const Figure head = buildPortrait(skeleton, face, mood) + more;
    figure = figure + head;
    surface = surface.with(head, figure, true);
    // The marks refer to locals of this constructor, so they go into a copy; in the member they
    // would outlive what they point to.
    Style marked = style;
    const LargeGloves gloves(skeleton);
    marked.marks = [&](const Sample& p) {
        if (isHead(p.part))
            return facePaint(face, mood, skeleton.head.local(p.at - skeleton.skull),
                             1 / camera.scale);
        return isGlove(p.part) || isCuff(p.part) ? gloves.paint(p)
                                                 : markingsAt(skeleton, p.part, p.at);
    };
    pixels = resolve(surface, marked);
}

Image Still::skin(const Wanted& wanted) const {
    return draw([&](const Pixel& p) {
        // Marks on other parts come from the gloves or from markingsAt and don't choose a skin
        // ramp, so those parts take ramp 0.
        return wanted(p.part) ? &rampOf(isHead(p.part) ? p.marks : 0) : nullptr;
    });
}

Image Still::light(const Wanted& wanted) const {
    return draw([&](const Pixel& p) -> const Ramp* {
        const unsigned paint = isHead(p.part) ? p.marks : 0;
        if (!wanted(p.part) || paint & Ink) return nullptr;
        if (paint & White) return &eyeLightRamp;
        if (paint & Whiskers) return nullptr;
        return paint & (Lips | Stubble) ? &lipLightRamp : &skinLightRamp;
    });
}

Image Still::trunks() const {
    return draw([](const Pixel& p) { return p.part == Part::Trunks ? &clothRamp : nullptr; });
}

Image Still::waistband() const {
    return draw([](const Pixel& p) {
        return p.part == Part::Trunks && p.marks & Waistband ? &clothRamp : nullptr;
    });
}

// Round the thumb, where the cuff is sewn on, and where both gloves touch.
static bool isSeam(const Pixels& pixels, int x, int y) {
    const Pixel& p = *pixels.at(x, y);
    if (!isGlove(p.part) || p.marks & LargeGloves::Thumb) return false;
    const Part cuff = p.part == Part::LeftGlove ? Part::LeftWrap : Part::RightWrap;
    for (auto [dx, dy] : {std::pair{1, 0}, {-1, 0}, {0, 1}, {0, -1}}) {
        const Pixel* beside = pixels.at(x + dx, y + dy);
        if (!beside) continue;
        if (beside->part == cuff) return true;
        // Only the left glove is marked where the two touch, which keeps the seam one pixel wide.
        // For the same reason the leather beside the thumb is marked, but not the thumb itself.
        if (p.part == Part::LeftGlove && beside->part == Part::RightGlove) return true;
        if (beside->part == p.part && beside->marks & LargeGloves::Thumb) return true;
    }
    return false;
}

// Both gloves() and wraps() ask this, so a cuff pixel falls to one of them and not to both.
static bool isBand(const Pixel& p) { return isCuff(p.part) && p.marks & LargeGloves::Band; }

Image Still::gloves() const {
    Image image =
        draw([](const Pixel& p) { return isGlove(p.part) || isBand(p) ? &leatherRamp : nullptr; });
    pixels.each([&](int x, int y, const Pixel&) {
        if (isSeam(pixels, x, y)) image.at(x, y) = leatherRamp[0];
    });
    return image;
}

// A lamp in the leather, given from the middle of a glove whose radius is 1: a soft spot, as round
// as the glove, on the side from which the light comes, and a short bright line in it.
static Colour lampAt(float right, float up) {
    // The axes are turned by 45 degrees: out runs to the upper left, along to the upper right. For
    // right -0.5 and up 0.5, out is 0.71 and along is 0, so arc is 0.71 and the point lies on the
    // bright line.
    const float out = (up - right) * 0.71f, along = (up + right) * 0.71f;
    const float arc = out + 0.35f * along * along;
    if (arc > 0.64f && arc < 0.76f && std::abs(along) < 0.26f) return {255, 255, 255, 255};
    const bool near = std::hypot((arc - 0.58f) / 0.27f, along / 0.5f) < 1;
    return near ? softLight : Colour{};
}

Image Still::glovesLight() const {
    Image image(camera.width, camera.height);
    const float radius = 3.6f * camera.scale;
    pixels.each([&](int x, int y, const Pixel& p) {
        if (!isGlove(p.part) || p.tone < 3 || isSeam(pixels, x, y)) return;
        const int side = p.part == Part::RightGlove;
        const Vec middle = camera.seen(skeleton.fist[side] + skeleton.hand[side].forward);
        // Measured from the middle of the pixel, with y turned round because it grows downwards.
        // At a scale of 2.75 the radius is 9.9, so 4.5 pixels left of and above the middle gives
        // -0.45 and 0.45.
        if (!(p.marks & LargeGloves::Thumb))
            image.at(x, y) = lampAt((float(x) + 0.5f - middle.x) / radius,
                                    (middle.y - float(y) - 0.5f) / radius);
        else if (p.tone == 5)
            image.at(x, y) = softLight;
    });
    return image;
}

Image Still::wraps() const {
    Image image =
        draw([](const Pixel& p) { return isCuff(p.part) && !isBand(p) ? &clothRamp : nullptr; });
    // A hem beside the band, which may be as white as they are.
    pixels.each([&](int x, int y, const Pixel& p) {
        if (!isCuff(p.part) || isBand(p)) return;
        for (auto [dx, dy] : {std::pair{1, 0}, {-1, 0}, {0, 1}, {0, -1}})
            if (const Pixel* beside = pixels.at(x + dx, y + dy); beside && isBand(*beside))
                image.at(x, y) = clothRamp[1];
    });
    return image;
}

Image Still::hair(int cut, const Ramp& ramp) const {
    const Figure hair = buildPortraitHair(skeleton, cut, 1 / camera.scale);
    const auto place = [&](const Sample& p) { return skeleton.head.local(p.at - skeleton.skull); };
    // The hair is cast onto the man's own samples, so whatever lies nearer hides it. The result is
    // a new surface, and the grain changes no other picture.
    Surface lit = surface.with(hair, figure + hair);
    lit.change([&](Sample& p) {
        if (p.part == Part::Hair) p.light += hairGrain(cut, place(p));
    });
    Style glossy = style;
    glossy.steps = {0.3f, 0.5f, 0.76f, 0.9f};
    return draw(lit, glossy, [&](const Sample& p) {
        return p.part == Part::Hair && hairGrows(cut, place(p)) ? &ramp : nullptr;
    });
}

// Hair that looks out behind an ear or his neck would be a speck there.
static void dropSpecks(Image& image) {
    constexpr size_t speck = 12;
    std::vector<bool> seen(image.pixels.size());
    for (size_t start = 0; start < seen.size(); ++start) {
        std::vector<size_t> patch;
        const auto reach = [&](int x, int y) {
            const size_t i = size_t(y) * size_t(image.width) + size_t(x);
            if (!image.inside(x, y) || seen[i] || !image.pixels[i].a) return;
            seen[i] = true;
            patch.push_back(i);
        };
        const auto width = size_t(image.width);
        reach(int(start % width), int(start / width));
        // Walked by index, since reach appends to the patch meanwhile.
        for (size_t next = 0; next < patch.size(); ++next) {
            const int x = int(patch[next] % width), y = int(patch[next] / width);
            for (auto [dx, dy] : {std::pair{1, 0}, {-1, 0}, {0, 1}, {0, -1}}) reach(x + dx, y + dy);
        }
        if (patch.size() < speck)
            for (size_t i : patch) image.pixels[i] = {};
    }
}

Image Still::hair(int cut) const {
    Image image = hair(cut, hairRamp);
    dropSpecks(image);
    return image;
}
Image Still::hairLight(int cut) const { return hair(cut, hairLightRamp); }

Image Still::painted(const PartPaint& paint) const {
    return draw(surface, style, [&](const Sample& p) { return paint(p.part, p.at); });
}

Image Still::worn(const Figure& shapes, const Paint& paint) const {
    // The shapes must not be empty. Samples are chosen by part alone, so these parts must be ones
    // that the man lacks, or he would be painted too.
    const Part first = shapes.front().part, last = shapes.back().part;
    return draw(surface.with(shapes, figure + shapes), style, [&](const Sample& p) {
        return p.part == first || p.part == last ? paint(p.at) : nullptr;
    });
}

Image Still::draw(const std::function<const Ramp*(const Pixel&)>& rampOf) const {
    Image image(camera.width, camera.height);
    pixels.each([&](int x, int y, const Pixel& p) {
        if (const Ramp* ramp = p.part == Part::None ? nullptr : rampOf(p))
            image.at(x, y) = (*ramp)[size_t(p.tone)];
    });
    return image;
}

Image Still::draw(const Surface& from, const Style& style,
                  const std::function<const Ramp*(const Sample&)>& rampOf) const {
    Style marked = style;
    std::vector<const Ramp*> ramps;  // a bit for each that occurs
    // Ramps get their bits in the order in which they first occur, so the list is complete only
    // after resolve. A 32-bit mark has room for 32 of them. Where a pixel carries several bits,
    // the highest is drawn last and wins.
    marked.marks = [&](const Sample& p) {
        const Ramp* ramp = rampOf(p);
        if (!ramp) return 0u;
        const auto bit = std::find(ramps.begin(), ramps.end(), ramp) - ramps.begin();
        if (bit == std::ssize(ramps)) ramps.push_back(ramp);
        return 1u << bit;
    };
    Image image(camera.width, camera.height);
    resolve(from, marked).each([&](int x, int y, const Pixel& p) {
        for (size_t bit = 0; bit < ramps.size(); ++bit)
            if (p.marks >> bit & 1) image.at(x, y) = (*ramps[bit])[size_t(p.tone)];
    });
    return image;
}

Quintet::Quintet(const Still& body, const Mood& mood) : men(5, body) {
    inParallel(5, [&](size_t face) { men[face] = Still(body, int(face), mood); });
}

Image Quintet::body(const Still::Wanted& wanted) const {
    // A pixel of head 0 may stay only where all five faces cover it, or it would stick out from
    // under another. If face 2 alone leaves it free, the result takes what man 2 shows there.
    Image result = men[0].skin(wanted);
    const Image head = men[0].skin(isHead);
    for (const Still& man : men) {
        const Image face = man.skin(isHead), whole = man.skin(wanted);
        for (size_t i = 0; i < face.pixels.size(); ++i)  // his throat, or nothing
            if (head.pixels[i].a && !face.pixels[i].a) result.pixels[i] = whole.pixels[i];
    }
    return result;
}

void Album::add(const std::string& name, std::function<Image()> frame) {
    // Only the last strip is compared, so frames of one name have to be added in a run.
    if (strips.empty() || strips.back().name != name) strips.push_back({name, {}});
    strips.back().frames.push_back(std::move(frame));
}

void Album::draw() {
    // The callbacks run only now, so what they refer to must still be alive. Each strip has a
    // frame from the start, and its first frame sets the size for the rest.
    inParallel(strips.size(), [&](size_t i) {
        std::vector<Image> frames;
        for (const auto& frame : strips[i].frames) frames.push_back(frame());
        const int width = frames[0].width;
        Image strip(width * int(frames.size()), frames[0].height);
        for (size_t f = 0; f < frames.size(); ++f) ::draw(strip, frames[f], width * int(f), 0);
        writePng(folder + "/" + strips[i].name + ".png", strip);
    });
}
