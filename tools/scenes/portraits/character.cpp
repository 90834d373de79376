/*
 * Draws a person from named patterns, with eyes set pixel by pixel. drawCharacter() makes a
 * Sitting for a single call. Its constructor turns the place of the eyes and the height of the
 * head into placings for head, hair and body, and draw() then traces the patterns from back to
 * front. Everything goes onto the easel's sketch first and reaches the picture only when that is
 * printed at the end, so the order of calls in draw() decides what covers what.
 */
#include "character.h"

#include <cmath>
#include <numbers>

#include "../drawings.h"
#include "pattern.h"

// Heads are written 40 units high, with y = 0 at the eyes. A head of 60 pixels therefore has a
// scale of 1.5.
constexpr double headUnits = 40, mouthY = 12, chinY = 20;
constexpr double boneUnits = 30;  // the length at which arms are written
// Points for one side only: x is the distance from the middle, and a side of -1 or 1 mirrors it.
constexpr Point shoulder{23.5, 38.5}, raisedShoulder{21, 33}, eye{6.4, 0};

// Patterns of two layers: one behind the head, the neck or what a hand holds, one before it.
constexpr std::size_t behind = 0, before = 1;
// The brows use their layers differently: as three kinds, of which drawFace() picks one.
constexpr std::size_t thickBrows = 0, fineBrows = 1, bushyBrows = 2;

static Materials materialsOf(const Character& person) {
    const Tones& skin = person.skin;
    const bool darkSkin = skin == skin::brown || skin == skin::dark;
    const Tones lips = !person.madeUp ? skin : darkSkin ? dyed::wine : dyed::red;
    // Stubble is the skin with its lighter tones moved one step down, so it suits every skin.
    const Tones stubble = {skin[0], skin[1], skin[1], skin[2], skin[2]};
    const Colour blush = skin == skin::fair ? Colour(pal::salmon) : skin[tone::base];
    // Patterns and drawEye() ask for these materials by name, so a name can't change here alone.
    return {{"skin", skin},
            {"lips", lips},
            {"stubble", stubble},
            {"blush", {skin[0], skin[1], skin[2], blush, blush}},
            {"iris", {pal::ink, pal::ink, person.iris, person.iris, person.iris}},
            {"hair", person.hairColour},
            {"beard", person.hairColour},
            {"hat", person.hatColour},
            {"cloth", person.cloth},
            {"shirt", person.shirt},
            {"trim", person.trim}};
}

// Eyes are set pixel by pixel, for heads of four sizes.
static const char* sizeOf(double headHeight) {
    // The limits belong to the larger size: 29 is already small, 43 medium and 56 large. The word
    // becomes part of the names of the eye drawings.
    if (headHeight < 29) return "tiny";
    if (headHeight < 43) return "small";
    return headHeight < 56 ? "medium" : "large";
}

namespace {
class Sitting {
public:
    Sitting(const Image& on, Point eyes, double headHeight, const Character& person,
            const Pose& pose);
    void draw(Image& on);

private:
    void trace(const char* kind, const std::string& name, const Placing& placing,
               std::size_t layer = 0);
    void drawEye(int side);
    void drawMouth();
    void drawFace();
    Placing bone(Point from, Point to, int side) const;
    void drawUpperArm(const Arm& arm, int side);
    void drawForearm(const Arm& arm, int side);

    // Both are references, so a Sitting must not outlive the person and the pose it was made from.
    const Character& person;
    const Pose& pose;
    Easel easel;
    double scale;
    std::string size;
    Placing head, hair, body;
};
}  // namespace

Sitting::Sitting(const Image& on, Point eyes, double headHeight, const Character& person,
                 const Pose& pose)
    : person(person),
      pose(pose),
      easel(on, materialsOf(person)),
      scale(headHeight / headUnits),
      size(sizeOf(headHeight)) {
    head = {eyes, scale, scale, pose.tilt, pose.turn * 4};
    const Point chin = head(0, chinY, -12);
    const double bodyScale = scale * person.stature;
    // The body hangs from the chin: its origin is set so that the height chinY + stoop falls on
    // the chin. With a scale and stature of 1 and a stoop of 4 it starts 24 above the chin, and
    // the head sinks between the shoulders. breadth stretches only the width.
    body = {{chin.x - pose.turn * scale, chin.y - (chinY + person.stoop) * bodyScale},
            bodyScale * person.breadth,
            bodyScale,
            0,
            pose.turn * 3,
            26,
            pose.hips,
            45};
    // Hair copies the finished head placing, so this must come after it. Only the swing is its
    // own.
    hair = head;
    hair.swing = pose.hair;
}

void Sitting::trace(const char* kind, const std::string& name, const Placing& placing,
                    std::size_t layer) {
    // An empty name means that the person has no such thing, and nothing is looked up.
    if (!name.empty()) easel.trace(kind + (" " + name), placing, layer);
}

void Sitting::drawEye(int side) {
    const Rows& lids = drawing("eye " + size + " " + pose.mood.eyes)[0];
    const Rows& iris = drawing("iris " + size)[0];
    const int width = int(lids[0].size()), height = int(lids.size());
    const Point middle = head(side * eye.x, eye.y);
    const int left = int(std::lround(middle.x - width / 2.0));
    const int top = int(std::lround(middle.y - height / 2.0));
    // Columns outside a row count as empty, so a shifted iris may run over the edge. Rows aren't
    // checked: the iris drawing needs at least as many as the lids.
    const auto letter = [](const Rows& rows, int x, int y) {
        const bool within = x >= 0 && std::size_t(x) < rows[std::size_t(y)].size();
        return within ? rows[std::size_t(y)][std::size_t(x)] : '.';
    };
    const std::map<char, const char*> paints = {{'l', ":ink"},   {'w', ":white"}, {'s', ":fog"},
                                                {'i', "iris"},   {'g', ":white"}, {'p', ":ink"},
                                                {'0', "skin.0"}, {'1', "skin.1"}, {'2', "skin.2"},
                                                {'3', "skin.3"}, {'b', "hair.2"}};
    // The lids are mirrored, the glint isn't: it stays on the side of the lamp.
    const std::string& widest = iris[iris.size() / 2];
    // This is twice the middle of the iris. If it fills columns 2 to 5 of 12, the sum is 8, and a
    // shift of 12 - 8 = 4 moves it to 6 to 9, its mirrored place. The middle row must not be
    // blank.
    const int offCentre = int(widest.find_first_not_of('.') + widest.find_last_not_of('.') + 1);
    const int irisShift = pose.gaze + (side > 0 ? width - offCentre : 0);
    for (int y = 0; y < height; ++y)
        for (int x = 0; x < width; ++x) {
            char pixel = letter(lids, side < 0 ? x : width - 1 - x, y);
            const char ofIris = letter(iris, x - irisShift, y);
            // The iris replaces only the white and its shade, so the lids cut it off.
            if ((pixel == 'w' || pixel == 's') && ofIris != '.') pixel = ofIris;
            // k is a lash that shows only on a face with make-up.
            if (pixel == 'k') pixel = person.madeUp ? 'l' : '.';
            // A dot leaves the sketch as it is. Any other letter must be in paints, since at()
            // throws for one that isn't.
            if (pixel != '.') easel.sketch.set(left + x, top + y, easel.paint(paints.at(pixel)));
        }
}

void Sitting::drawMouth() {
    if (size == "tiny") return trace("mouth", "tiny " + pose.mood.mouth, head);
    Placing mouth = head;
    if (person.madeUp) {
        // Lipstick adds to a mouth, so it is drawn smaller, round its middle.
        constexpr double share = 0.86;
        // Moving the origin down by 12 * 0.14 = 1.68 makes up for the smaller scale: 1.68 + 0.86 *
        // 12 = 12, so the mouth stays where it was.
        mouth.origin = head(0, mouthY * (1 - share), -12);
        mouth.xscale *= share;
        mouth.yscale *= share;
        mouth.shift /= share;
        trace("lips", pose.mood.mouth, mouth);
    }
    trace("mouth", pose.mood.mouth, mouth);
}

void Sitting::drawFace() {
    const bool tiny = size == "tiny";
    // The ear that turns away goes behind the cheek.
    for (const int side : {-1, 1}) {
        Placing ear = head;
        ear.origin = head(side * 14.5, 0, side * pose.turn > 0 ? -9 : 0);
        ear.xscale *= side;
        ear.shift = 0;
        easel.trace("face ear", ear);
    }
    // The skull follows the ears, to cover their inner edges, and everything else in the face lies
    // on it.
    trace("skull", person.skull, head);
    for (const std::string& mark : person.marks) trace("mark", mark, head);
    // The mouth goes between the two layers of the beard, so that a moustache can hang over it.
    trace("beard", person.beard, head, behind);
    drawMouth();
    trace("beard", person.beard, head, before);
    trace("nose", tiny ? "tiny" : person.nose, head);
    for (const int side : {-1, 1}) drawEye(side);
    const std::size_t brows = person.bushyBrows ? bushyBrows
                              : person.madeUp   ? fineBrows
                                                : thickBrows;
    if (!tiny) trace("brows", pose.mood.brows, head, brows);
}

// A pattern's y runs along the bone, its x away from the body.
Placing Sitting::bone(Point from, Point to, int side) const {
    const Point a = body(side * from.x, from.y), b = body(side * to.x, to.y);
    // Only the length is fitted to the bone, at 30 units for the whole of it, and the thickness
    // stays that of the body. The angle is 0 for a bone that points straight down and 90 for one
    // that points left.
    return {a, side * body.xscale, std::hypot(b.x - a.x, b.y - a.y) / boneUnits,
            std::atan2(a.x - b.x, b.y - a.y) * 180 / std::numbers::pi};
}

// An arm that is raised takes its shoulder along.
void Sitting::drawUpperArm(const Arm& arm, int side) {
    // y grows downwards, so a smaller y means that the elbow is above the shoulder.
    const Point joint = arm.elbow.y < shoulder.y ? raisedShoulder : shoulder;
    trace("sleeve", person.sleeves, bone(joint, arm.elbow, side), behind);
}

void Sitting::drawForearm(const Arm& arm, int side) {
    // The two layers of a sleeve are its two parts: the first is the upper arm, the second the
    // forearm.
    trace("sleeve", person.sleeves, bone(arm.elbow, arm.wrist, side), before);
    // Slight people have small hands, but stout ones hardly larger ones.
    const double handScale = body.yscale * std::min(person.breadth, 1.1) * 0.96;
    const Placing hand{body(side * arm.wrist.x, arm.wrist.y), side * handScale, handScale,
                       side * arm.twist};
    // The thing goes between the layers of the hand, so that the fingers close over it.
    trace("hand", arm.hand, hand, behind);
    trace("held", arm.holds, hand);
    trace("hand", arm.hand, hand, before);
}

void Sitting::draw(Image& on) {
    // Hat, hair and clothes each come in two halves, and the back ones must be down before neck
    // and face.
    trace("hat", person.hat, head, behind);
    trace("hair", person.hair, hair, behind);
    trace("clothes", person.clothes, body, behind);
    easel.trace("body neck", body);
    trace("clothes", person.clothes, body, before);
    drawUpperArm(pose.left, -1);
    drawUpperArm(pose.right, 1);
    for (const std::string& thing : person.wears) trace("worn", thing, body);
    drawFace();
    trace("glasses", person.glasses, head);
    trace("hair", person.hair, hair, before);
    trace("hat", person.hat, head, before);
    // Forearms come last, so that a hand can be held before the chest or the face.
    drawForearm(pose.left, -1);
    drawForearm(pose.right, 1);
    easel.sketch.print(on, pose.backlight);
}

void drawCharacter(Image& on, Point eyes, double headHeight, const Character& person,
                   const Pose& pose) {
    Sitting(on, eyes, headHeight, person, pose).draw(on);
}
