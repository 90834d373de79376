// The people who stand by themselves: trainers, the ring girl, the towel boy, the hacker.

#include <cmath>
#include <numbers>

#include "../families.h"
#include "../lettering.h"
#include "cast.h"
#include "pattern.h"
#include "television.h"

// ---- The corner ----

// clang-format off
static const Character youngTrainer = {
    .skin = skin::dark, .skull = "long", .nose = "broad", .hair = "cropped",
    .hairColour = dyed::black, .clothes = "tracksuit", .cloth = dyed::green};
static const Character trainingWoman = {
    .skin = skin::olive, .skull = "oval", .nose = "fine", .madeUp = true, .hair = "bun",
    .breadth = 0.86, .stoop = 3, .clothes = "tracksuit", .cloth = dyed::red,
    .wears = {"stopwatch"}};
// clang-format on

// They look into the ring: the first from the left, the last from the right.
static std::vector<Image> cornerTrainers() {
    // One fist serves both sides: an arm is written for the right of the picture and mirrored when
    // it is given as `left`.
    const Arm fist = {{30, 72}, {26, 52}, "fist", -8};
    const std::pair<Character, Pose> trainers[] = {
        {cast::trainer, {.mood = {"raised", "open", "talk"}, .turn = 0.7, .right = fist}},
        {youngTrainer, {.turn = 0.5}},
        {trainingWoman, {.mood = {.mouth = "smile"}, .turn = -0.5}},
        {cast::otherTrainer, {.mood = {"stern", "open", "talk"}, .turn = -0.7, .left = fist}}};
    std::vector<Image> frames;
    // Person and pose are copies, so the backlight set below stays out of the table.
    for (auto [person, pose] : trainers) {
        // Drawn at 70 by 90 and doubled here. The eyes are 5 pixels off the middle: at x 30 for
        // those who turn to the right, at 40 for the others.
        Image on(70, 90);
        pose.backlight = pal::steel;
        // Outwards, so that the buttons on the screen leave the face free.
        drawCharacter(on, {pose.turn > 0 ? 30 : 40, 27}, 39, person, pose);
        frames.push_back(on.enlarged(2));
    }
    return frames;
}

// A hand drawn in towards the chest, shared by the portrait and the gestures. A change here moves
// both hands in the first portrait and one hand in several other poses.
static const Arm onTowel = {{31, 74}, {19, 64}, "grip", -22};

// He waits for it to sink in, he explains, he warns.
static void trainerPortrait(Image& on, int frame) {
    // The frame number picks the pose directly, so there must be as many poses as drawPortraits
    // asks for frames.
    const Pose poses[] = {
        {.mood = {"wry", "open", "shut"}, .turn = 0.3, .left = onTowel, .right = onTowel},
        {.mood = {"wry", "open", "talk"},
         .turn = 0.5,
         .tilt = -3,
         .left = onTowel,
         .right = {{31, 70}, {29, 42}, "point", 4}},
        {.mood = {"stern", "wide", "talk"},
         .turn = 0.15,
         .tilt = 3,
         .left = {{32, 72}, {22, 54}, "fist", -16},
         .right = {{32, 68}, {27, 42}, "fist", -8}}};
    // trainerGesture uses the same point, head height and picture size, so his head stays in place
    // when one sprite takes over from the other. Change them together.
    drawCharacter(on, {64, 48}, 62, cast::trainer, poses[frame]);
}

// He can't say a thing without his hands. Two frames each: the mouth open, and shut.
static void trainerGesture(Image& on, int frame) {
    const Arm guard = {{30, 72}, {20, 50}, "fist", -14};
    // The moods leave the mouth out, because it is set below for each frame.
    const Pose poses[] = {{.mood = {"raised"},
                           .turn = 0.5,
                           .tilt = 4,
                           .left = onTowel,
                           .right = {{30, 72}, {26, 52}, "open", 8}},
                          {.mood = {"stern"},
                           .turn = 0.4,
                           .tilt = -4,
                           .left = onTowel,
                           .right = {{31, 70}, {27, 44}, "point", 0}},
                          {.mood = {"stern", "stern"},
                           .turn = 0.7,
                           .tilt = 5,
                           .gaze = 1,
                           .left = guard,
                           .right = {{31, 68}, {27, 42}, "fist", -6}},
                          {.mood = {"level", "heavy"},
                           .turn = -0.2,
                           .tilt = -5,
                           .gaze = 1,
                           .left = {{30, 72}, {26, 54}, "open", 8},
                           .right = onTowel},
                          {.mood = {"raised", "wide"},
                           .turn = 0.2,
                           .left = {{30, 72}, {25, 56}, "open", 10},
                           .right = {{30, 72}, {25, 56}, "open", 10}}};
    // Two frames share a pose: frames 6 and 7 both take the fourth, 6 with the mouth open and 7
    // with it shut. Five poses therefore need a count of ten in drawPortraits.
    Pose pose = poses[frame / 2];
    pose.mood.mouth = frame % 2 ? "shut" : "talk";
    drawCharacter(on, {64, 48}, 62, cast::trainer, pose);
}

// ---- Between the rounds ----

// The number is what everybody looks at.
static void roundCard(Image& on, int frame) {
    trace(on, "prop round card");
    // Frames count from 0 and rounds from 1, so the twelve frames show 1 to 12.
    drawText(on, Type::larger, on.width / 2, 1, std::to_string(frame + 1), pal::red, Align::centre);
}

// She holds it up beside her head. Eight frames are two steps: her hips lead, her hair follows.
static void ringGirl(Image& on, int frame) {
    // clang-format off
    const Character girl = {
        .skin = skin::tan, .skull = "oval", .nose = "fine", .iris = pal::leather, .madeUp = true,
        .marks = {"stage light", "earrings"},
        .hair = "swinging", .hairColour = {pal::ink, pal::soot, pal::umber, pal::rust, pal::amber},
        .breadth = 0.86, .stature = 0.94, .stoop = 0,
        .clothes = "parade jacket", .sleeves = "parade", .cloth = dyed::red, .trim = dyed::gold,
        .wears = {"epaulettes"}};
    // clang-format on
    const double step = (frame - 0.5) * std::numbers::pi / 4;
    // Eight frames of 45 degrees make one full circle, so the walk loops without a jump. The half
    // frame in `step` puts the widest swing between two frames: the hips are at about 3.8 in both
    // frame 2 and frame 3. The hair lags by 1 radian, a little over a frame, and is furthest out
    // in frame 4.
    drawCharacter(on, {46, 34}, 43, girl,
                  {.mood = {"level", "open", "young grin"},
                   .turn = 0.4,
                   .tilt = -4,
                   .left = {{45, 60}, {29, 78}, "on hip"},
                   .right = {{62, 56}, {92, 27}, "carrying"},
                   .hips = 1 + 3 * std::sin(step),
                   .hair = 4 * std::sin(step - 1),
                   .backlight = pal::amber});
}

// He listens, then he has a point to make.
static void towelBoy(Image& on, int frame) {
    // Only frames 2 and 3 use this; in the first two the arm hangs as a default Arm does. The
    // mouth goes by odd and even, so each position of the arm has a smile and a word.
    const Arm raised = {{35, 58}, {41, 32}, "waving", 6};
    drawCharacter(on, {15, 14}, 19, cast::towelBoy,
                  {.mood = {"raised", "open", frame % 2 ? "talk" : "smile"},
                   .turn = -0.4,
                   .left = frame < 2 ? Arm{} : raised});
}

// ---- The Commission ----

// He holds a sample to the light, or looks into a glove.
static void inspector(Image& on, int checksGear) {
    // clang-format off
    const Character official = {
        .skin = skin::olive, .skull = "long", .nose = "fine", .marks = {"wrinkles"}, .hair = "parted",
        .beard = "pencil", .hairColour = dyed::silver, .glasses = "round", .breadth = 0.94,
        .stoop = 4, .clothes = "suit", .cloth = checksGear ? dyed::brown : dyed::white};
    // clang-format on
    drawCharacter(on, {120, 44}, 66, official,
                  {.mood = {"wry", "heavy", "frown"},
                   .turn = -0.6,
                   .tilt = -6,
                   .gaze = -1,
                   .left = {{38, 70}, {50, 48}, "grip", 0, checksGear ? "glove" : "sample"},
                   .right = {{28, 74}, {2, 62}, "grip", -34, checksGear ? "lens" : "pad"}});
}

// ---- The computer ----

static void hacker(Image& on, int frame) {
    // clang-format off
    const Character person = {
        .skin = skin::tan, .skull = "long", .iris = pal::green, .marks = {"stubble"}, .hairColour = dyed::black,
        .hat = "hood", .hatColour = dyed::grey, .clothes = "hoodie", .cloth = dyed::grey};
    // clang-format on
    drawCharacter(on, {64, 42}, 56, person,
                  {.mood = {"wry", "heavy", frame ? "laugh" : "smirk"}, .backlight = pal::lime});
    // The laptop comes after him, so it covers what is behind it.
    trace(on, "scene laptop");
}

static void postcard(Image& on, int) {
    trace(on, "scene beach");
    trace(on, "scene yacht");
    stamp(on, "prop cloud", {{206, 34}, 0.7, 0.7});
    stamp(on, "prop palm", {{26, 160}});
    trace(on, "scene takings");
    // A copy of the cast's mobster, dressed for the beach. What isn't set here, such as his face
    // and build, follows the cast.
    Character person = cast::mobster;
    person.glasses = "dark";
    person.clothes = "holiday shirt";
    person.sleeves = "short";
    person.cloth = dyed::red;
    person.shirt = dyed::gold;
    person.wears = {"chain"};
    drawCharacter(on, {150, 58}, 62, person,
                  {.mood = {"raised", "open", "grin"},
                   .turn = 0.3,
                   .tilt = -5,
                   .left = {{33, 72}, {34, 50}, "grip", 8, "banknotes"},
                   .right = {{33, 72}, {35, 50}, "grip", 4, "cocktail"}});
    // Six frames, one inside the other, make a border 6 pixels wide: the outermost is fog and the
    // other five are white. It comes last, so it trims whatever reaches the edge.
    for (int border = 0; border < 6; ++border)
        on.frame(border, border, on.width - 2 * border, on.height - 2 * border,
                 border ? pal::white : pal::fog);
}

// ---- For the eye ----

Image sheetOfFaces() {
    // One mood for each column. The arms below are read with the same index, so both lists must
    // have the same length.
    const Mood moods[] = {{},
                          {"level", "smiling", "smile"},
                          {"raised", "open", "talk"},
                          {"raised", "shut", "laugh"},
                          {"wry", "heavy", "smirk"},
                          {"stern", "stern", "shout"},
                          {"worried", "wide", "frown"}};
    const Arm arms[] = {
        {},        arm::thumbUp,   arm::openHand, arm::holding("can"), arm::fingerUp,
        arm::fist, arm::microphone};
    // Each person with the height of his head in pixels, so the sheet also shows how the drawing
    // holds up from 62 down to 26.
    const std::pair<Character, int> rows[] = {{cast::trainer, 62},
                                              {trainingWoman, 62},
                                              {cast::mobster, 48},
                                              {youngTrainer, 40},
                                              {cast::towelBoy, 26}};
    constexpr int cell = 128;
    // The sheet grows with the lists: seven moods and five people make 896 by 640.
    Image sheet(cell * int(std::size(moods)), cell * int(std::size(rows)), pal::slate);
    for (int row = 0; row < int(std::size(rows)); ++row)
        for (int column = 0; column < int(std::size(moods)); ++column) {
            // Each figure gets a picture of its own, so that an arm reaching out is cut at the
            // cell's edge and doesn't spill into the next one.
            Image one(cell, cell);
            drawCharacter(
                one, {60, 44}, rows[row].second, rows[row].first,
                {.mood = moods[column], .turn = (3 - column) / 3.0, .right = arms[column]});
            // The turn has gone from 1 in the first column through 0 in the fourth to -1 in the
            // last, so the columns differ in angle as well as in mood and arm.
            sheet.draw(one, column * cell, row * cell);
        }
    return sheet;
}

void drawPortraits(const Shelf& shelf) {
    // These frames come ready made and enlarged. The other sprites give a width, a height, a
    // number of frames and a function that is told which frame to draw.
    shelf.put("sTrainers", cornerTrainers());
    shelf.put("sTrainerPortrait", 130, 170, 3, trainerPortrait);
    shelf.put("sTrainerGestures", 130, 170, 10, trainerGesture);
    // The counts must fit the functions: twelve cards, one for each round, and below them eight
    // frames, which are one full cycle of the walk.
    shelf.put("sRingGirl", 56, 49, 12, roundCard);
    shelf.put("sRingGirlWalks", 138, 132, 8, ringGirl);
    shelf.put("sTowelBoy", 30, 60, 4, towelBoy);
    shelf.put("sInspector", 190, 180, 2, inspector);
    shelf.put("sHackerFigure", 128, 129, 2, hacker);
    // A single frame, which is why postcard leaves its number unused.
    shelf.put("sPaulieFlorida", 300, 170, 1, postcard);
}
