#include "still.h"

#include "workers.h"

// The seam round the fingers and the one of the thumb, and a lamp in the leather.
static unsigned glovePaint(const Skeleton& s, const Sample& p) {
    const int side = p.part == Part::RightGlove;
    const Vec q = s.hand[side].local(p.at - s.fist[side]);
    if (p.light > 0.93f) return Gleam;
    const bool fingers = std::abs(q.x - 1.1f + 0.12f * q.y * q.y) < 0.13f;
    return fingers || (q.x < 0.6f && std::abs(q.y - 1.2f) < 0.12f) ? Ink : 0;
}

Still::Still(const Skeleton& s, const Camera& c) : Still(s, c, buildBody(s, true)) {}

Still::Still(const Skeleton& s, const Camera& c, const Figure& body)
    : skeleton(s), camera(c), figure(body), surface(c, figure, figure + buildPortrait(s, 0, calm)) {
    style.steps = {0.27f, 0.44f, 0.62f, 0.80f};
    style.share = 0.4f;
    style.step = 1.2f;
}

Still::Still(const Still& body, int face, const Mood& mood, const Figure& more) : Still(body) {
    const Figure head = buildPortrait(skeleton, face, mood) + more;
    figure = figure + head;
    surface = surface.with(head, figure, true);
    Style marked = style;
    marked.marks = [&](const Sample& p) {
        if (isHead(p.part))
            return facePaint(face, mood, skeleton.head.local(p.at - skeleton.skull),
                             1 / camera.scale);
        return isGlove(p.part) ? glovePaint(skeleton, p) : markingsAt(skeleton, p.part, p.at);
    };
    pixels = resolve(surface, marked);
}

Image Still::skin(const Wanted& wanted) const {
    return draw([&](const Pixel& p) {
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

Image Still::gloves() const {
    return draw([](const Pixel& p) {
        if (!isGlove(p.part)) return static_cast<const Ramp*>(nullptr);
        return p.marks & Gleam ? &whiteRamp : p.marks & Ink ? &seamRamp : &leatherRamp;
    });
}

Image Still::wraps() const {
    return worn(buildWraps(skeleton), [](Vec) { return &clothRamp; });
}

Image Still::hair(int cut, const Ramp& ramp) const {
    const Figure hair = buildPortraitHair(skeleton, cut);
    const auto place = [&](const Sample& p) { return skeleton.head.local(p.at - skeleton.skull); };
    Surface lit = surface.with(hair, figure + hair);
    lit.change([&](Sample& p) {
        if (p.part == Part::Hair) p.light += hairGrain(cut, place(p));
    });
    Style glossy = style;
    glossy.steps = {0.3f, 0.5f, 0.74f, 0.9f};
    return draw(lit, glossy, [&](const Sample& p) {
        return p.part == Part::Hair && hairGrows(cut, place(p)) ? &ramp : nullptr;
    });
}

Image Still::hair(int cut) const { return hair(cut, hairRamp); }
Image Still::hairLight(int cut) const { return hair(cut, hairLightRamp); }

Image Still::painted(const PartPaint& paint) const {
    return draw(surface, style, [&](const Sample& p) { return paint(p.part, p.at); });
}

Image Still::worn(const Figure& shapes, const Paint& paint) const {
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
    if (strips.empty() || strips.back().name != name) strips.push_back({name, {}});
    strips.back().frames.push_back(std::move(frame));
}

void Album::draw() {
    inParallel(strips.size(), [&](size_t i) {
        std::vector<Image> frames;
        for (const auto& frame : strips[i].frames) frames.push_back(frame());
        const int width = frames[0].width;
        Image strip(width * int(frames.size()), frames[0].height);
        for (size_t f = 0; f < frames.size(); ++f) ::draw(strip, frames[f], width * int(f), 0);
        writePng(folder + "/" + strips[i].name + ".png", strip);
    });
}
