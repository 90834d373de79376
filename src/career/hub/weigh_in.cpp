/*
 * Shows the player on the scales, gives the verdict and, when he steps down, settles what it
 * costs. The verdict is worked out on entry and again on each update, and the drawing and the
 * sound both read it from the hub. A countdown holds back the prompt and the Start key. Stepping
 * down fixes the weight edge for the bout, brings the music back and ends the day.
 */
#include "career/hub/weigh_in.h"

#include "career/hub/hub.h"
#include "career/world/calendar.h"
#include "career/world/weight_edge.h"
#include "data/career/booking.h"
#include "data/career/calendar.h"
#include "data/career/economy.h"
#include "data/career/people.h"
#include "data/pictures/career.h"
#include "data/sounds/career.h"
#include "engine/fields.h"
#include "engine/num.h"
#include "engine/screen.h"
#include "fight/art/figures.h"
#include "shell/music.h"
#include "shell/settings.h"
#include "text/draw_text.h"
#include "text/kit.h"

void WeighIn::fields(Fields& f) {
    f("madeWeight", madeWeight);
    f("madeWeightSound", madeWeightSound);
    f("weightTimer", weightTimer);
}

void stepOnTheScales(oCareer& hub) {
    hub.madeWeight = makesWeight();
    hub.show(HubState::weighIn);
}

void stepDown(oCareer& hub) {
    // With a purse of 1000, whoever missed the weight loses 500 here, before the bout is fought.
    if (!hub.madeWeight) economy.cash -= booking.purseThisFight / 2;
    // The edge and the weight are stored before the day ends, so they are those of the weigh-in.
    booking.weightEdgeLocked = WeightEdgeZone();
    booking.weightAtWeighIn = people.fighterPlayer->weight;
    booking.weightEdgeBonusLost = false;
    sound::stop(hub.mwSound);
    sound::resume(musicTracks[music.currentTrack]);

    // endWeighInDay comes next, so the day is kept first for the day change to show which one was
    // left.
    const int dayLeft = calendar.activeDay;
    endWeighInDay();
    showDayChange(hub, dayLeft);
}

void updateWeighIn(oCareer& hub) {
    ChangeCareerMenuNames(hub);
    sound::pause(musicTracks[music.currentTrack]);
    hub.madeWeight = makesWeight();
    // The exchange sets the flag and returns its old value, so the verdict sounds on the first
    // update only, though this runs every frame.
    if (!std::exchange(hub.madeWeightSound, true))
        hub.mwSound = sound::play(hub.madeWeight ? Made_Weight : Missed_Weight,
                                  {.priority = 1, .gain = 0.15 * settings.SFXGain});
    // Counted down before the test: from 120, the 120th update reaches 0 and can already take
    // Start.
    if (hub.weightTimer > 0) --hub.weightTimer;
    if (hub.weightTimer == 0 && hub.keyStart) stepDown(hub);
}

void drawCommissionsRoom() {
    draw::tiled(weighinbg, 0, 0, 0, canvasWidth, canvasHeight, 0, 0, {4, 4});
    dimScreen(0.5);
}

// What the scales say, beside what they may.
static void drawReading(const Rect& place, const char* key, double pounds, int colour) {
    drawPanel(place);
    drawFitted(inset(place, 8), Align::centre, Font::caps, colour, LocF(key, pounds));
}

void drawWeighIn(oCareer& hub) {
    drawCommissionsRoom();
    drawSpotlight(canvasWidth / 2, canvasHeight, 620, canvasHeight, pal::ice);
    drawOnScales(4, *people.fighterPlayer, hub.madeWeight, canvasWidth / 2, canvasHeight);

    const int colour = hub.madeWeight ? pal::mint : ink::bad;
    pen.halign = pen.valign = Align::centre;
    outline_transformed(canvasWidth / 2, 66, pal::ink, colour,
                        Loc(hub.madeWeight ? "UI_Weighin_MadeWeight" : "UI_Weighin_MissedWeight"),
                        1, 1, 0, Font::large);
    drawReading(area(40, 116, 170, 40), "UI_Career_Weight", people.fighterPlayer->weight, colour);
    drawReading(area(590, 116, 170, 40), "UI_Career_TargetWeight", booking.weightToMake,
                ink::plain);

    // Until the countdown ends, neither the prompt nor its tap area exists, which matches the
    // key's wait in updateWeighIn.
    if (hub.weightTimer > 0) return;
    constexpr Rect prompt{300, 408, 484, 438};
    const std::string text = Loc("UI_Init_PressContinue");
    drawPanel(prompt);
    LocSetFont(Font::caps);
    TextShadowMarkup(centreOf(prompt), prompt.top + 7, Align::centre, Align::top, white, black,
                     text);
    takeTapsOnPrompt(centreOf(prompt), prompt.top + 7, Align::centre, text);
}
