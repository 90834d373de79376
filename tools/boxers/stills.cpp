/*
 * Turns named poses into strips of picture layers. For each pose drawStills builds the skeletons
 * and picks a drawing function by name, which gets an album of its own. The functions here first
 * build their men, then add callbacks that hold references to them, and call album.draw before
 * these locals go out of scope. Names that match nothing are passed over.
 */
#include "stills.h"

#include "still.h"

static void drawTape(const std::vector<Skeleton>& poses, Album album) {
    // The point between the feet falls at 150 + 24 * 4.4 = 255.6, well below the last row, so the
    // picture begins 24 units above it and shows the next 34.
    const Camera camera{150, 150, 4.4f, 75, 150 + 24 * 4.4f, window};
    std::vector<Quintet> frames;
    for (const Skeleton& pose : poses) frames.emplace_back(Still(pose, camera), calm);
    const auto add = [&](const std::string& name, auto picture) {
        // The callback keeps the address of a frame, so the vector must be complete before the
        // first add: growing it would move the men.
        for (const Quintet& frame : frames)
            album.add(name, [picture, &frame] { return picture(frame); });
    };
    const auto trunk = [](Part part) { return isSkin(part) && !isArm(part); };
    add("sTOTBase", [=](const Quintet& q) { return q.body(trunk); });
    add("sTOTShorts", [](const Quintet& q) { return q.men[0].trunks(); });
    add("sTOTWaistband", [](const Quintet& q) { return q.men[0].waistband(); });
    add("sTOTArms", [](const Quintet& q) { return q.men[0].skin(isArm); });
    add("sTOTGloves", [](const Quintet& q) { return q.men[0].gloves(); });
    add("sTOTGlovesLight", [](const Quintet& q) { return q.men[0].glovesLight(); });
    add("sTOTWraps", [](const Quintet& q) { return q.men[0].wraps(); });
    for (size_t face = 0; face < 5; ++face)
        add("sTOTFace" + std::to_string(face),
            [face](const Quintet& q) { return q.men[face].skin(isHead); });
    // All faces share one strip here, and the poses run fastest: with 4 poses, face 2 in pose 1 is
    // frame 2 * 4 + 1 = 9. The strips of hair light are ordered in the same way, by cut.
    for (size_t face = 0; face < 5; ++face)
        add("sTOTLight", [face](const Quintet& q) { return q.men[face].light(isSkin); });
    for (int cut = 1; cut <= 7; ++cut)
        add("sTOTHair" + std::to_string(cut),
            [cut](const Quintet& q) { return q.men[0].hair(cut); });
    for (int cut = 1; cut <= 7; ++cut)
        add("sTOTHairLight", [cut](const Quintet& q) { return q.men[0].hairLight(cut); });
    album.draw();
}

// ---- The winner, with his belt ----

static Figure buildBelt(const Skeleton& s) {
    Figure f;
    const Frame& p = s.pelvis;
    const Vec middle = s.hip + p.up * 5.2f;
    Shape& strap = addBall(f, Part::Belt, middle, p, {5.2f, 14, 6.3f}, 0);
    // Both cuts must come before the next addBall, which may move the shapes and leave strap
    // dangling. They keep a band 3.4 high of a ball so tall that its sides are almost upright
    // there.
    cut(strap, middle + p.up * 1.7f, p.up);
    cut(strap, middle - p.up * 1.7f, -p.up);
    addBall(f, Part::Belt, middle + p.forward * 5.0f, p, {1.0f, 3.6f, 4.4f}, 0.2f);
    for (float out : {1.0f, -1.0f})
        addBall(f, Part::Belt, middle + p.at(3.3f, 0, out * 4.9f), p, {1.4f, 2.4f, 1.6f}, 0.2f);
    return f;
}

static void drawWinner(const Skeleton& pose, Album album) {
    const Quintet winners(Still(pose, winnersCamera), triumphant);
    const Still& man = winners.men[0];
    album.add("weighinBodySuccess", [&] { return winners.body(isSkin); });
    album.add("weightinShorts", [&] { return man.trunks(); });
    album.add("weightinGlovesUp", [&] { return man.gloves(); });
    album.add("weighinGlovesLight", [&] { return man.glovesLight(); });
    album.add("weightinWrapsUp", [&] { return man.wraps(); });
    for (size_t face = 0; face < 5; ++face)
        album.add("weighinFace" + std::to_string(face + 1),
                  [&, face] { return winners.men[face].skin(isHead); });
    for (const Still& one : winners.men)
        album.add("weighinLight", [&one] { return one.light(isSkin); });
    for (int cut = 1; cut <= 7; ++cut)
        album.add("weighinHair" + std::to_string(cut), [&, cut] { return man.hair(cut); });
    for (int cut = 1; cut <= 7; ++cut)
        album.add("weighinHairLight", [&, cut] { return man.hairLight(cut); });
    album.add("beltCloseup", [&] {
        return man.worn(buildBelt(pose), [&](Vec at) {
            // Measured from the middle of the front plate, so the offsets and radii repeat those
            // in buildBelt and must change with them. On the plate 0 is the middle and 1 the rim:
            // 1.8 above the middle gives 0.5, which is gold, while 2.16 gives 0.6, in the ring
            // that keeps the strap's colour.
            const Vec q = pose.pelvis.local(at - pose.hip) - Vec{5, 5.2f, 0};
            const float plate = length(Vec{0, q.y / 3.6f, q.z / 4.4f});
            const bool side = std::abs(std::abs(q.z) - 4.9f) < 1.6f && std::abs(q.y) < 2.4f;
            if (plate < 0.3f) return &jewelRamp;
            return plate < 0.55f || (plate > 0.66f && plate < 1) || side ? &goldRamp : &strapRamp;
        });
    });
    album.draw();
}

// ---- Where it hurts ----

// A man seen from the front, and the parts of him that can be injured, for the doctor's chart.
static void drawVitals(const Skeleton& pose, Album album) {
    const Camera camera{76, 154, 2.7f, 38, 148, window};
    const Still man(Still(pose, camera, buildBody(pose, true)), 0, calm);
    album.add("sVitalsBase", [&] { return man.painted([](Part, Vec) { return &nightRamp; }); });
    // Each call adds one frame to the same strip, so the order of the calls is the order of the
    // frames. The test is copied into the callback because the parameter is gone by the time the
    // album draws.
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

void drawStills(const std::vector<Pose>& poses, const std::string& out) {
    for (const Pose& pose : poses) {
        const std::vector<Skeleton> skeletons = buildSkeletons(pose.frames);
        if (pose.name == "tape") drawTape(skeletons, Album(out));
        if (pose.name == "winner") drawWinner(skeletons[0], Album(out));
        if (pose.name == "weighIn") drawWeighIn(skeletons, Album(out));
        if (pose.name == "portrait") drawPortraits(skeletons[0], Album(out));
        if (pose.name == "corner") drawCorner(skeletons[0], Album(out));
        if (pose.name == "vitals") drawVitals(skeletons[0], Album(out));
        // This takes whatever begins with a small s, so a new pose with a function of its own
        // needs another initial.
        if (pose.name.starts_with("s")) drawTitle(pose.name, skeletons, Album(out));
    }
}
