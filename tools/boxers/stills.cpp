#include "stills.h"

#include "portrait.h"
#include "workers.h"

namespace {

constexpr Vec window{-0.45f, 0.72f,
                     0.55f};  // light from above and from the left, as on all still art
constexpr Mood calm{1, 0.1f, 0, 0};

bool isArm(Part part) { return part == Part::LeftArm || part == Part::RightArm; }
bool isGlove(Part part) { return part == Part::LeftGlove || part == Part::RightGlove; }

// The seam round the fingers and the one of the thumb.
unsigned glovePaint(const Skeleton& s, const Sample& p) {
    const int side = p.part == Part::RightGlove;
    const Vec q = s.hand[side].local(p.at - s.fist[side]);
    if (p.light > 0.93f) return Gleam;
    const bool fingers = std::abs(q.x - 1.1f + 0.12f * q.y * q.y) < 0.13f;
    return fingers || (q.x < 0.6f && std::abs(q.y - 1.2f) < 0.12f) ? Ink : 0;
}

// One man in one pose, of whom any part can be had as a picture.
class Still {
public:
    // Without a head yet; who shares the pose shares the body.
    Still(const Skeleton& s, const Camera& c)
        : skeleton(s),
          camera(c),
          figure(buildBody(s, true)),
          surface(c, figure, figure + buildPortrait(s, 0, calm)) {
        style.steps = {0.27f, 0.44f, 0.62f, 0.80f};
        style.share = 0.4f;
        style.step = 1.2f;
    }
    Still(const Still& body, int face, const Mood& mood, const Figure& more = {}) : Still(body) {
        const Figure head = buildPortrait(skeleton, face, mood) + more;
        figure = figure + head;
        surface = surface.with(head, figure, true);
        Style marked = style;
        marked.marks = [&](const Sample& p) {
            if (p.part == Part::Head)
                return facePaint(face, mood, skeleton.head.local(p.at - skeleton.skull),
                                 1 / camera.scale);
            return isGlove(p.part) ? glovePaint(skeleton, p) : markingsAt(skeleton, p.part, p.at);
        };
        pixels = resolve(surface, marked);
    }

    template <typename Wanted>
    Image skin(Wanted wanted) const {
        return paint([&](const Pixel& p) {
            return wanted(p.part) ? &rampOf(p.part == Part::Head ? p.marks : 0) : nullptr;
        });
    }
    Image trunks() const {
        return paint([](const Pixel& p) { return p.part == Part::Trunks ? &clothRamp : nullptr; });
    }
    Image waistband() const {
        return paint([](const Pixel& p) {
            return p.part == Part::Trunks && p.marks & Waistband ? &clothRamp : nullptr;
        });
    }
    Image gloves() const {
        return paint([](const Pixel& p) -> const Ramp* {
            if (!isGlove(p.part)) return nullptr;
            return p.marks & Gleam ? &whiteRamp : p.marks & Ink ? &seamRamp : &leatherRamp;
        });
    }
    Image wraps() const {
        return worn(buildWraps(skeleton), [](Vec) { return &clothRamp; });
    }
    Image hair(int cut) const {
        return worn(buildPortraitHair(skeleton, cut), [&](Vec p) -> const Ramp* {
            const unsigned paint = hairPaint(cut, skeleton.head.local(p - skeleton.skull));
            return paint & Skin ? nullptr : paint & Strand ? &strandRamp : &hairRamp;
        });
    }

    // Something painted on the man: rampAt(part, place) gives its colours, or null.
    template <typename RampAt>
    Image painted(RampAt rampAt) const {
        return resolved(surface, [&](const Sample& p) { return rampAt(p.part, p.at); });
    }
    // Something worn: the same for the place on it.
    template <typename RampAt>
    Image worn(const Figure& shapes, RampAt rampAt) const {
        return resolved(surface.with(shapes, figure + shapes), [&](const Sample& p) -> const Ramp* {
            return p.part == shapes.front().part || p.part == shapes.back().part ? rampAt(p.at)
                                                                                 : nullptr;
        });
    }

private:
    Skeleton skeleton;
    Camera camera;
    Figure figure;
    Surface surface;
    Style style;
    Pixels pixels;

    template <typename RampOf>
    Image paint(RampOf rampOf) const {
        Image image(camera.width, camera.height);
        pixels.each([&](int x, int y, const Pixel& p) {
            if (const Ramp* ramp = p.part == Part::None ? nullptr : rampOf(p))
                image.at(x, y) = (*ramp)[size_t(p.tone)];
        });
        return image;
    }
    template <typename RampOf>
    Image resolved(const Surface& from, RampOf rampOf) const {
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
};

// Strips of frames, each layer in a file of its own. They are drawn together, at the end.
class Album {
public:
    explicit Album(const std::string& folder) : folder(folder) {}

    void add(const std::string& name, std::function<Image()> frame) {
        if (strips.empty() || strips.back().name != name) strips.push_back({name, {}});
        strips.back().frames.push_back(std::move(frame));
    }
    void draw() {
        inParallel(strips.size(), [&](size_t i) {
            std::vector<Image> frames;
            for (const auto& frame : strips[i].frames) frames.push_back(frame());
            const int width = frames[0].width;
            Image strip(width * int(frames.size()), frames[0].height);
            for (size_t f = 0; f < frames.size(); ++f) ::draw(strip, frames[f], width * int(f), 0);
            writePng(folder + "/" + strips[i].name + ".png", strip);
        });
    }

private:
    struct Strip {
        std::string name;
        std::vector<std::function<Image()>> frames;
    };
    std::string folder;
    std::vector<Strip> strips;
};

const auto isHead = [](Part part) { return part == Part::Head; };

// Five men with one body. Faces are layers of their own: whichever is laid on the body, it must
// cover the head below.
struct Quintet {
    std::vector<Still> men;

    Quintet(const Still& body, const Mood& mood) : men(5, body) {
        inParallel(5, [&](size_t face) { men[face] = Still(body, int(face), mood); });
    }
    template <typename Wanted>
    Image body(Wanted wanted) const {
        Image result = men[0].skin(wanted);
        const Image head = men[0].skin(isHead);
        for (const Still& man : men) {
            const Image face = man.skin(isHead);
            for (size_t i = 0; i < face.pixels.size(); ++i)
                if (head.pixels[i].a && !face.pixels[i].a) result.pixels[i] = {};
        }
        return result;
    }
};

void drawTape(const std::vector<Skeleton>& poses, Album album) {
    const Camera camera{150, 150, 4.4f, 75, 150 + 24 * 4.4f, window};
    std::vector<Quintet> frames;
    for (const Skeleton& pose : poses) frames.emplace_back(Still(pose, camera), calm);
    const auto add = [&](const std::string& name, auto picture) {
        for (const Quintet& frame : frames)
            album.add(name, [picture, &frame] { return picture(frame); });
    };
    const auto trunk = [](Part part) { return isSkin(part) && !isArm(part); };
    add("sTOTBase", [=](const Quintet& q) { return q.body(trunk); });
    add("sTOTShorts", [](const Quintet& q) { return q.men[0].trunks(); });
    add("sTOTWaistband", [](const Quintet& q) { return q.men[0].waistband(); });
    add("sTOTArms", [](const Quintet& q) { return q.men[0].skin(isArm); });
    add("sTOTGloves", [](const Quintet& q) { return q.men[0].gloves(); });
    add("sTOTWraps", [](const Quintet& q) { return q.men[0].wraps(); });
    for (size_t face = 0; face < 5; ++face)
        add("sTOTFace" + std::to_string(face),
            [face](const Quintet& q) { return q.men[face].skin(isHead); });
    for (int cut = 1; cut <= 7; ++cut)
        add("sTOTHair" + std::to_string(cut),
            [cut](const Quintet& q) { return q.men[0].hair(cut); });
    album.draw();
}

// ---- The winner, with his belt ----

constexpr Ramp goldRamp = {{{123, 53, 23, 255},
                            {182, 91, 28, 255},
                            {230, 138, 33, 255},
                            {251, 187, 50, 255},
                            {254, 229, 116, 255},
                            {251, 248, 236, 255}}};
constexpr Ramp strapRamp = {{{59, 15, 32, 255},
                             {112, 24, 41, 255},
                             {112, 24, 41, 255},
                             {171, 34, 49, 255},
                             {171, 34, 49, 255},
                             {221, 59, 58, 255}}};
constexpr Ramp jewelRamp = {{{15, 27, 60, 255},
                             {24, 52, 104, 255},
                             {33, 95, 166, 255},
                             {52, 139, 216, 255},
                             {104, 192, 236, 255},
                             {184, 235, 243, 255}}};

Figure buildBelt(const Skeleton& s) {
    Figure f;
    const Frame& p = s.pelvis;
    const Vec middle = s.hip + p.up * 5.2f;
    Shape& strap = addBall(f, Part::Belt, middle, p, {5.2f, 14, 6.3f}, 0);
    cut(strap, middle + p.up * 1.7f, p.up);
    cut(strap, middle - p.up * 1.7f, -p.up);
    addBall(f, Part::Belt, middle + p.forward * 5.0f, p, {1.0f, 3.6f, 4.4f}, 0.2f);
    for (float out : {1.0f, -1.0f})
        addBall(f, Part::Belt, middle + p.at(3.3f, 0, out * 4.9f), p, {1.4f, 2.4f, 1.6f}, 0.2f);
    return f;
}

void drawWinner(const Skeleton& pose, Album album) {
    const Camera camera{110, 110, 2.75f, 55, 110 + 24 * 2.75f, window};
    const Quintet winners(Still(pose, camera), {0.9f, 0.3f, 0.55f, 0.8f});
    const Still& man = winners.men[0];
    album.add("weighinBodySuccess", [&] { return winners.body(isSkin); });
    album.add("weightinShorts", [&] { return man.trunks(); });
    album.add("weightinGlovesUp", [&] { return man.gloves(); });
    album.add("weightinWrapsUp", [&] { return man.wraps(); });
    for (size_t face = 0; face < 5; ++face)
        album.add("weighinFace" + std::to_string(face + 1),
                  [&, face] { return winners.men[face].skin(isHead); });
    for (int cut = 1; cut <= 7; ++cut)
        album.add("weighinHair" + std::to_string(cut), [&, cut] { return man.hair(cut); });
    album.add("beltCloseup", [&] {
        return man.worn(buildBelt(pose), [&](Vec at) {
            const Vec q = pose.pelvis.local(at - pose.hip) - Vec{5, 5.2f, 0};
            const float plate = length(Vec{0, q.y / 3.6f, q.z / 4.4f});
            const bool side = std::abs(std::abs(q.z) - 4.9f) < 1.6f && std::abs(q.y) < 2.4f;
            if (plate < 0.3f) return &jewelRamp;
            return plate < 0.55f || (plate > 0.66f && plate < 1) || side ? &goldRamp : &strapRamp;
        });
    });
    album.draw();
}

// ---- Wounds ----

constexpr Ramp sore = {{{104, 44, 58, 255},
                        {156, 78, 90, 255},
                        {196, 112, 118, 255},
                        {224, 148, 148, 255},
                        {246, 184, 178, 255},
                        {255, 212, 204, 255}}};
constexpr Ramp bloodRamp = {{{59, 15, 32, 255},
                             {112, 24, 41, 255},
                             {112, 24, 41, 255},
                             {171, 34, 49, 255},
                             {171, 34, 49, 255},
                             {221, 59, 58, 255}}};
constexpr Ramp bruiseRamp = {{{45, 19, 57, 200},
                              {45, 19, 57, 200},
                              {90, 36, 115, 190},
                              {90, 36, 115, 180},
                              {115, 60, 110, 170},
                              {115, 60, 110, 160}}};

constexpr Ramp nightRamp = {{{12, 10, 20, 255},
                             {36, 34, 68, 255},
                             {58, 58, 99, 255},
                             {86, 96, 138, 255},
                             {86, 96, 138, 255},
                             {126, 140, 171, 255}}};
constexpr Ramp woundRamp = {{{59, 15, 32, 255},
                             {171, 34, 49, 255},
                             {171, 34, 49, 255},
                             {221, 59, 58, 255},
                             {221, 59, 58, 255},
                             {244, 112, 78, 255}}};

struct Spot {
    const char* name;
    Vec at;  // from the middle of the skull
    float size;
};
constexpr Spot leftEye{"LeftEye", {3.6f, 0.2f, -1.8f}, 1.0f};  // as the viewer sees them
constexpr Spot rightEye{"RightEye", {3.6f, 0.2f, 1.8f}, 1.0f};
constexpr Spot nose{"Nose", {5.0f, -1.0f, 0}, 0.75f}, lips{"Lips", {4.2f, -3.0f, 0}, 0.95f};

class Sitter {
public:
    Sitter(const Skeleton& pose, const Camera& camera)
        : pose(pose), camera(camera), body(pose, camera), man(body, 0, calm) {}

    Vec onHead(Vec at) const { return pose.head.local(at - pose.skull); }

    // Grows in four steps, from nothing to a shut eye.
    Image swelling(const Spot& spot, int level) const {
        if (!level) return Image(camera.width, camera.height);
        const float size = spot.size * (0.75f + 0.25f * float(level));
        Figure lump;
        addBall(lump, Part::Head, pose.skull + pose.head.at(spot.at.x, spot.at.y, spot.at.z),
                pose.head, Vec{1.0f, 0.95f, 1.35f} * size, 0.8f);
        return Still(body, 0, calm, lump).painted([&](Part part, Vec at) -> const Ramp* {
            const Vec q = onHead(at) - spot.at;
            const float far = length(Vec{0, q.y, q.z * 0.72f}) / size;
            if (part != Part::Head || far > 1.25f) return nullptr;
            const bool slit = std::abs(q.y + 0.15f + 0.1f * q.z * q.z) < 0.17f;
            return slit && far < 0.9f && spot.size > 0.76f ? &rampOf(Ink) : &sore;
        });
    }
    Image bruising(const Spot& spot, int level) const {
        const float size = 0.9f + 0.3f * float(level);
        return man.painted([&](Part part, Vec at) -> const Ramp* {
            const Vec q = onHead(at) - spot.at + Vec{0, 0.5f, 0};
            const float far = length(Vec{0, q.y, q.z * 0.7f}) / size;
            const bool lid = std::abs(q.y - 0.35f) < 0.3f && far < 0.6f;
            return part == Part::Head && far < 1 && !lid ? &bruiseRamp : nullptr;
        });
    }
    Image cut(const Spot& spot) const {
        return man.painted([&](Part part, Vec at) -> const Ramp* {
            const Vec q = onHead(at) - spot.at, from = wound(spot);
            const float along = q.z - from.z, across = q.y - from.y - 0.35f * along;
            return part == Part::Head && std::abs(along) < 0.9f &&
                           std::abs(across) < std::max(0.2f, 0.5f / camera.scale)
                       ? &bloodRamp
                       : nullptr;
        });
    }
    // Runs down from the cut, further in each frame.
    Image blood(const Spot& spot, int frame) const {
        const float length = 1.0f + 1.5f * float(frame);
        return man.painted([&](Part part, Vec at) -> const Ramp* {
            const Vec q = onHead(at) - spot.at - wound(spot);
            const float way = -q.y, wide = std::max(0.26f, 0.6f / camera.scale);
            if ((part != Part::Head && part != Part::Torso) || way < -0.1f || way > length)
                return nullptr;
            const float stray = 0.25f * std::sin(way * 1.9f);
            const bool second = way < length * 0.6f && std::abs(q.z - 0.8f + stray) < wide;
            return std::abs(q.z - stray) < wide * (way > length - 0.8f ? 1.4f : 1) || second
                       ? &bloodRamp
                       : nullptr;
        });
    }
    Image chestBlood() const {
        return man.painted([&](Part part, Vec at) -> const Ramp* {
            const Vec q = pose.chest.local(at - pose.ribs);
            const float spots =
                std::sin(q.z * 2.1f + 1) + std::sin(q.y * 2.7f) + std::sin(q.z * 3.7f - q.y * 1.9f);
            return part == Part::Torso && std::abs(q.z) < 4.5f && spots > 1.7f ? &bloodRamp
                                                                               : nullptr;
        });
    }
    Image hair(int cut) const { return man.hair(cut); }

private:
    Skeleton pose;
    Camera camera;

public:
    Still body, man;

private:
    static Vec wound(const Spot& spot) {  // where the skin breaks, from the middle of the spot
        if (&spot == &leftEye || &spot == &rightEye) return {0, 1.5f, spot.at.z > 0 ? 0.5f : -0.5f};
        return &spot == &nose ? Vec{0, -0.8f, 0.5f} : Vec{0, -0.2f, -0.7f};
    }
};

Camera lookAt(Vec p, int width, int height, float scale, float x, float y) {
    Camera camera{width, height, scale, 0, 0, window};
    const Vec seen = camera.seen(p);
    camera.originX = x - seen.x, camera.originY = y - seen.y;
    return camera;
}

// The fighter in the health bar: well, just hit, and two faces of a man who is going.
void drawPortraits(const Skeleton& pose, Album album) {
    const Sitter sitter(pose, lookAt(pose.skull, 48, 48, 2.85f, 24, 23.5f));
    const Mood moods[] = {calm, {0, 1, 0.6f, 0}, {0.6f, -0.8f, 0.35f, 0}, {0.1f, -0.8f, 0.2f, 0}};
    const auto add = [&](const std::string& name, auto picture) {
        for (int frame = 0; frame < 4; ++frame)
            album.add(name, [picture, frame] { return picture(frame); });
    };
    for (int face = 0; face < 5; ++face)
        add(face ? "sPortrait" + std::to_string(face) : "ui_face",
            [&, face](int frame) { return Still(sitter.body, face, moods[frame]).skin(isSkin); });
    for (int cut = 1; cut <= 7; ++cut)
        add("sPortraitHair" + std::to_string(cut), [&, cut](int) { return sitter.man.hair(cut); });
    for (const auto& [side, eye] : {std::pair{"Left", &leftEye}, {"Right", &rightEye}}) {
        const auto wound = [&](const char* name, Image (Sitter::*draw)(const Spot&, int) const) {
            add(std::string("sPortrait") + name + side,
                [&, draw, eye = eye](int frame) { return (sitter.*draw)(*eye, frame); });
        };
        wound("Swelling", &Sitter::swelling);
        wound("Bruising", &Sitter::bruising);
        wound("Bleeding", &Sitter::blood);
        add(std::string("sPortraitCut") + side, [&, eye = eye](int) { return sitter.cut(*eye); });
    }
    add("sPortraitNoseBleeding", [&](int frame) { return sitter.blood(nose, frame); });
    album.draw();
}

// The boxer on his stool, as his cut man sees him. The rules know where eyes, nose and lips lie.
void drawCorner(const Skeleton& pose, Album album) {
    const Vec eyes = pose.skull + pose.head.at(3.6f, 0.15f, 0);
    const Sitter sitter(pose, lookAt(eyes, 130, 166, 6.0f, 66.5f, 62));
    const Quintet tired(sitter.body, {0.75f, -0.2f, 0, 0}), wincing(sitter.body, {0, 1, 0.5f, 0});
    album.add("sCutmanHead", [&] {
        return tired.body([](Part part) { return isSkin(part) || part == Part::Trunks; });
    });
    for (size_t face = 0; face < 5; ++face) {
        album.add("sCutmanFace" + std::to_string(face),
                  [&, face] { return tired.men[face].skin(isHead); });
        album.add("sCutmanWince" + std::to_string(face),
                  [&, face] { return wincing.men[face].skin(isHead); });
    }
    for (int cut = 1; cut <= 7; ++cut)
        album.add("sCutmanHair" + std::to_string(cut), [&, cut] { return sitter.man.hair(cut); });
    for (const Spot* spot : {&leftEye, &rightEye, &nose, &lips}) {
        const std::string name = spot->name;
        album.add("sCutmanCut" + name, [&, spot] { return sitter.cut(*spot); });
        for (int frame = 0; frame < 4; ++frame)
            album.add("sCutmanSwelling" + name,
                      [&, spot, frame] { return sitter.swelling(*spot, frame); });
        for (int frame = 0; frame < 4; ++frame)
            album.add("sCutmanBlood" + name,
                      [&, spot, frame] { return sitter.blood(*spot, frame); });
    }
    album.add("sCutmanBloodChest", [&] { return sitter.chestBlood(); });
    album.draw();
}

// ---- The title sequence ----

constexpr Colour fair{240, 192, 150, 255}, brown{166, 104, 72, 255}, soot{70, 52, 48, 255},
    red{221, 59, 58, 255}, blue{52, 139, 216, 255}, plain{255, 255, 255, 255};

Mood moodIn(const std::string& pose, size_t frame) {
    if (pose == "sOverIdle") return {0.85f, 0.5f, 0, 0};
    if (pose.starts_with("sOver")) return {0, 0.9f, 0.9f, 0};
    return {0.9f, 1, pose == "sUnderPunch" && frame > 2 ? 0.5f : 0, 0};
}

// In his own colours, and twice as large as drawn: he fills half of the screen.
void drawTitle(const std::string& name, const std::vector<Skeleton>& poses, Album album) {
    const bool over = name.starts_with("sOver");
    const Camera camera{128, 120, 2.7f, over ? 58.0f : 40.0f, 146, window};
    std::vector<Image> frames(poses.size(), Image(camera.width, camera.height));
    inParallel(poses.size(), [&](size_t i) {
        const Still man(Still(poses[i], camera), over ? 0 : 1, moodIn(name, i));
        draw(frames[i], man.skin(isSkin), 0, 0, over ? fair : brown);
        draw(frames[i], man.trunks(), 0, 0, over ? red : blue);
        draw(frames[i], man.waistband(), 0, 0, plain);
        draw(frames[i], man.hair(over ? 1 : 2), 0, 0, soot);
        draw(frames[i], man.gloves(), 0, 0, over ? red : blue);
    });
    for (const Image& frame : frames) album.add(name, [&frame] { return enlarge(frame, 2); });
    album.draw();
}

// ---- Where it hurts ----

// A man seen from the front, and the parts of him that can be injured, for the doctor's chart.
void drawVitals(const Skeleton& pose, Album album) {
    const Still man(Still(pose, {76, 154, 2.7f, 38, 148, window}), 0, calm);
    album.add("sVitalsBase", [&] { return man.painted([](Part, Vec) { return &nightRamp; }); });
    const auto highlight = [&](std::function<bool(Part, float)> holds) {
        album.add("sVitalsElements", [&, holds] {
            return man.painted([&](Part part, Vec at) {
                return holds(part, pose.head.local(at - pose.skull).y) ? &woundRamp : nullptr;
            });
        });
    };
    constexpr float mouth = -1.6f;
    highlight([](Part part, float y) { return part == Part::Head && y > mouth; });
    highlight([](Part part, float y) { return part == Part::Head && y <= mouth; });
    for (Part wanted :
         {Part::Torso, Part::RightArm, Part::LeftArm, Part::RightGlove, Part::LeftGlove})
        highlight([wanted](Part part, float) { return part == wanted; });
    album.draw();
}

}  // namespace

void drawStills(const std::vector<Pose>& poses, const std::string& out) {
    for (const Pose& pose : poses) {
        const std::vector<Skeleton> skeletons = buildSkeletons(pose.frames);
        if (pose.name == "tape") drawTape(skeletons, Album(out));
        if (pose.name == "winner") drawWinner(skeletons[0], Album(out));
        if (pose.name == "portrait") drawPortraits(skeletons[0], Album(out));
        if (pose.name == "corner") drawCorner(skeletons[0], Album(out));
        if (pose.name == "vitals") drawVitals(skeletons[0], Album(out));
        if (pose.name.starts_with("s")) drawTitle(pose.name, skeletons, Album(out));
    }
}
