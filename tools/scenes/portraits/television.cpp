#include "television.h"

#include "cast.h"

// clang-format off
static const Character presenters[] = {
    {.iris = pal::blue, .hair = "parted", .hairColour = dyed::brown, .clothes = "suit"},
    {.skin = skin::brown, .skull = "oval", .nose = "fine", .madeUp = true, .marks = {"earrings"},
     .hair = "curls", .hairColour = dyed::coffee, .breadth = 0.84,
     .clothes = "blazer", .cloth = dyed::gold, .trim = dyed::blue},
    {.skin = skin::dark, .skull = "long", .nose = "broad", .hair = "cropped",
     .hairColour = dyed::black, .clothes = "suit", .cloth = dyed::silver, .trim = dyed::violet},
    {.skull = "oval", .nose = "fine", .iris = pal::green, .madeUp = true,
     .hair = "waves", .hairColour = dyed::gold, .breadth = 0.84,
     .clothes = "blazer", .cloth = dyed::red, .trim = dyed::blue},
    {.skull = "round", .nose = "bulb", .marks = {"wrinkles"}, .hair = "fringe",
     .hairColour = dyed::silver, .glasses = "round", .breadth = 1.1,
     .clothes = "dinner jacket", .cloth = dyed::brown},
    {.skin = skin::tan, .hair = "slick", .beard = "moustache", .hairColour = dyed::black,
     .clothes = "dinner jacket", .cloth = dyed::white}};

struct Pitch {
    Character person;
    Arm arm;
};
static const Pitch pitches[] = {
    {{.skull = "long", .iris = pal::green, .hair = "parted", .beard = "moustache",
      .hairColour = dyed::ginger, .clothes = "suit", .cloth = dyed::gold, .trim = dyed::green},
     arm::holding("keys")},
    {{.skin = skin::tan, .iris = pal::blue, .hair = "mane", .hairColour = dyed::gold,
      .clothes = "holiday shirt", .sleeves = "short", .cloth = dyed::pink, .shirt = dyed::gold,
      .trim = dyed::white},
     arm::thumbUp},
    {{.skin = skin::brown, .nose = "broad", .hair = "cropped", .hairColour = dyed::black,
      .hat = "cap", .hatColour = dyed::green, .clothes = "star tee", .sleeves = "short",
      .cloth = dyed::white, .trim = dyed::green},
     arm::holding("can")},
    {{.skull = "round", .nose = "bulb", .iris = pal::blue, .beard = "full",
      .hairColour = dyed::ginger, .hat = "woolly", .hatColour = dyed::blue, .breadth = 1.05,
      .clothes = "parka", .cloth = dyed::red, .shirt = dyed::straw, .trim = dyed::white},
     arm::holding("ice")}};
// clang-format on

void drawPresenter(Image& on, Point eyes, Presenter who, bool talking) {
    drawCharacter(
        on, eyes, 70, presenters[int(who)],
        {.mood = talking ? Mood{"raised", "open", "talk"} : Mood{"level", "open", "smile"},
         .turn = 0.35,
         .right = arm::microphone,
         .backlight = pal::steel});
}

Image salesman(Salesman who, int pose, bool talking) {
    const Pitch& pitch = pitches[int(who)];
    const bool leans = pose == 1;
    Image on(110, 120);
    drawCharacter(on, {50 + pose * 2, 42}, 46, pitch.person,
                  {.mood = {leans ? "wry" : "raised", leans ? "smiling" : "open",
                            talking ? "laugh" : "smile"},
                   .turn = leans ? 0.5 : 0.15,
                   .tilt = leans ? 6.0 : 0.0,
                   .left = leans ? arm::fingerUp : Arm{},
                   .right = pitch.arm});
    return on;
}
