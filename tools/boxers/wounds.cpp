/*
 * Paints the injuries of one boxer twice over: small portraits for the health bar and a large
 * close view for his corner. A Sitter holds the posed skeleton, the camera and two figures made
 * from them; its methods take a point of the figure back into the axes of the head or chest and
 * choose a ramp if it lies inside the wound. The two draw functions queue jobs under picture names
 * in the Album and call draw() as their last step. The jobs refer to locals such as the Sitter, so
 * these must still be alive when the jobs run.
 */
#include "still.h"

namespace {

// The constants below are told apart by their address in wound(), so hand them on by reference: a
// copy of an eye would get the wound of the lips.
struct Spot {
    const char* name;
    Vec at;  // from the middle of the skull
    float size;
};
constexpr Spot leftEye{"LeftEye", {3.6f, 0.2f, -1.8f}, 1.0f};  // as the viewer sees them
constexpr Spot rightEye{"RightEye", {3.6f, 0.2f, 1.8f}, 1.0f};
constexpr Spot nose{"Nose", {5.0f, -1.0f, 0}, 0.75f}, lips{"Lips", {4.2f, -3.0f, 0}, 0.95f};

// A man who can be beaten up.
struct Sitter {
    Skeleton pose;
    Camera camera;
    // body has to stay above man: members are built in the order of their declaration, and man is
    // made from body.
    Still body, man;

    Sitter(const Skeleton& pose, const Camera& camera)
        : pose(pose),
          camera(camera),
          body(pose, camera, buildBody(pose, true)),
          man(body, 0, calm) {}

    Vec onHead(Vec at) const { return pose.head.local(at - pose.skull); }

    // Grows in four steps, from nothing to a shut eye.
    Image swelling(const Spot& spot, int level) const {
        // Level 0 is an empty picture. After it the lump measures 1, 1.25 and 1.5 times the spot's
        // size.
        if (!level) return Image(camera.width, camera.height);
        const float size = spot.size * (0.75f + 0.25f * float(level));
        Figure lump;
        addBall(lump, Part::Head, pose.skull + pose.head.at(spot.at.x, spot.at.y, spot.at.z),
                pose.head, Vec{1.0f, 0.95f, 1.35f} * size, 0.8f);
        return Still(body, 0, calm, lump).painted([&](Part part, Vec at) -> const Ramp* {
            const Vec q = onHead(at) - spot.at;
            // Depth (x) is left out and z shrunk, so the sore patch is an ellipse, wider than
            // high. For an eye at level 3 the size is 1.5: it reaches 1.25 * 1.5 = 1.9 up and
            // down, but 2.6 sideways.
            const float far = length(Vec{0, q.y, q.z * 0.72f}) / size;
            if (part != Part::Head || far > 1.25f) return nullptr;
            // The slit sinks towards both ends. The limit of 0.76 keeps it off the nose, whose
            // size is 0.75.
            const bool slit = std::abs(q.y + 0.15f + 0.1f * q.z * q.z) < 0.17f;
            return slit && far < 0.9f && spot.size > 0.76f ? &rampOf(Ink) : &soreRamp;
        });
    }
    Image bruising(const Spot& spot, int level) const {
        const float size = 0.9f + 0.3f * float(level);
        return man.painted([&](Part part, Vec at) -> const Ramp* {
            // The 0.5 puts the middle of the bruise below the spot. The lid, from 0.45 below the
            // spot to 0.15 above it, stays free of colour.
            const Vec q = onHead(at) - spot.at + Vec{0, 0.5f, 0};
            const float far = length(Vec{0, q.y, q.z * 0.7f}) / size;
            const bool lid = std::abs(q.y - 0.35f) < 0.3f && far < 0.6f;
            return part == Part::Head && far < 1 && !lid ? &bruiseRamp : nullptr;
        });
    }
    Image cut(const Spot& spot) const {
        return man.painted([&](Part part, Vec at) -> const Ramp* {
            const Vec q = onHead(at) - spot.at, from = wound(spot);
            // A slanted line, 1.8 long. Its half thickness is 0.2 at the scales used below, 2.85
            // and 6; under a scale of 2.5 the other term takes over and keeps the line from
            // getting too thin for the pixels.
            const float along = q.z - from.z, across = q.y - from.y - 0.35f * along;
            return part == Part::Head && std::abs(along) < 0.9f &&
                           std::abs(across) < std::max(0.2f, 0.5f / camera.scale)
                       ? &bloodRamp
                       : nullptr;
        });
    }
    // Runs down from the cut, further in each frame.
    Image blood(const Spot& spot, int frame) const {
        // 1, 2.5, 4 and 5.5 for frames 0 to 3. Inside this method the name hides the function
        // length().
        const float length = 1.0f + 1.5f * float(frame);
        return man.painted([&](Part part, Vec at) -> const Ramp* {
            const Vec q = onHead(at) - spot.at - wound(spot);
            const float way = -q.y, wide = std::max(0.26f, 0.6f / camera.scale);
            if ((part != Part::Head && part != Part::Torso) || way < -0.1f || way > length)
                return nullptr;
            const float stray = 0.25f * std::sin(way * 1.9f);
            // A second trickle, 0.8 to the side, sways the opposite way and ends at 0.6 of the
            // length, which is 3.3 in frame 3.
            const bool second = way < length * 0.6f && std::abs(q.z - 0.8f + stray) < wide;
            return std::abs(q.z - stray) < wide * (way > length - 0.8f ? 1.4f : 1) || second
                       ? &bloodRamp
                       : nullptr;
        });
    }
    Image chestBlood() const {
        return man.painted([&](Part part, Vec at) -> const Ramp* {
            const Vec q = pose.chest.local(at - pose.ribs);
            // Three waves add up to 3 at most, and blood shows where they pass 1.7. That gives
            // irregular blots without random numbers.
            const float spots =
                std::sin(q.z * 2.1f + 1) + std::sin(q.y * 2.7f) + std::sin(q.z * 3.7f - q.y * 1.9f);
            return part == Part::Torso && std::abs(q.z) < 4.5f && spots > 1.7f ? &bloodRamp
                                                                               : nullptr;
        });
    }

private:
    static Vec wound(const Spot& spot) {  // where the skin breaks, from the middle of the spot
        if (&spot == &leftEye || &spot == &rightEye) return {0, 1.5f, spot.at.z > 0 ? 0.5f : -0.5f};
        return &spot == &nose ? Vec{0, -0.8f, 0.5f} : Vec{0, -0.2f, -0.7f};
    }
};

Camera lookAt(Vec p, int width, int height, float scale, float x, float y) {
    Camera camera{width, height, scale, 0, 0, window};
    // With the origin at 0 this is where p falls; the origin then makes up the difference. If p
    // falls on (10, -5) and belongs at (24, 23.5), the origin becomes (14, 28.5).
    const Vec seen = camera.seen(p);
    camera.originX = x - seen.x, camera.originY = y - seen.y;
    return camera;
}

}  // namespace

// The fighter in the health bar: well, just hit, and two faces of a man who is going.
void drawPortraits(const Skeleton& pose, Album album) {
    const Sitter sitter(pose, lookAt(pose.skull, 48, 48, 2.85f, 24, 23.5f));
    const Mood moods[] = {calm, {0, 1, 0.6f, 0}, {0.6f, -0.8f, 0.35f, 0}, {0.1f, -0.8f, 0.2f, 0}};
    const auto add = [&](const std::string& name, auto picture) {
        // One picture for each of the four moods. Hair and cuts ignore the frame and are simply
        // added four times.
        for (int frame = 0; frame < 4; ++frame)
            album.add(name, [picture, frame] { return picture(frame); });
    };
    for (int face = 0; face < 5; ++face)
        add(face ? "sPortrait" + std::to_string(face) : "ui_face",
            [&, face](int frame) { return Still(sitter.body, face, moods[frame]).skin(isSkin); });
    // The five faces share one name, so the order of adding counts: face f in mood m is number f *
    // 4 + m, and face 2 in mood 1 is number 9.
    for (int face = 0; face < 5; ++face)
        add("sPortraitLight",
            [&, face](int frame) { return Still(sitter.body, face, moods[frame]).light(isSkin); });
    for (int cut = 1; cut <= 7; ++cut)
        add("sPortraitHair" + std::to_string(cut), [&, cut](int) { return sitter.man.hair(cut); });
    for (int cut = 1; cut <= 7; ++cut)
        album.add("sPortraitHairLight", [&, cut] { return sitter.man.hairLight(cut); });
    for (const auto& [side, eye] : {std::pair{"Left", &leftEye}, {"Right", &rightEye}}) {
        const auto wound = [&](const char* name, Image (Sitter::*draw)(const Spot&, int) const) {
            // eye = eye copies the pointer, because the loop's variable is gone by the time the
            // job runs.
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
    const Sitter sitter(pose, lookAt(eyes, 168, 198, 6.0f, 85.5f, 62));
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
    // Ten pictures under one name: the tired faces are 0 to 4, the wincing ones 5 to 9. man refers
    // into a Quintet that lives to the end of the function.
    for (const Quintet* mood : {&tired, &wincing})
        for (const Still& man : mood->men)
            album.add("sCutmanLight", [&man] { return man.light(isSkin); });
    for (int cut = 1; cut <= 7; ++cut)
        album.add("sCutmanHair" + std::to_string(cut), [&, cut] { return sitter.man.hair(cut); });
    for (int cut = 1; cut <= 7; ++cut)
        album.add("sCutmanHairLight", [&, cut] { return sitter.man.hairLight(cut); });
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
