/*
 * Plays out one event at the hub as a small state machine that advances each frame and is drawn
 * from the same state. chooseLifeEvent picks a row of the table, and runLifeEvent takes it from
 * its sound through the story and the swinging needle to the outcome. Where the needle stops
 * selects the row's hit or miss; befall applies it and stores the following row in
 * story.eventIndex, so the rows form a branching chain. fillLifeEvents must run before
 * drawLifeEvent, since the row number indexes both the table and hub.scenarios.
 */
#include "career/hub/life_event.h"

#include <algorithm>
#include <cmath>
#include <iterator>

#include "career/hub/hub.h"
#include "career/screens/cash_particle.h"
#include "career/screens/continue_hint.h"
#include "career/world/fans.h"
#include "career/world_gate.h"
#include "data/career/booking.h"
#include "data/career/economy.h"
#include "data/career/people.h"
#include "data/career/progress.h"
#include "data/career/story.h"
#include "data/pictures/career.h"
#include "data/sounds/career.h"
#include "data/sounds/interface.h"
#include "engine/fields.h"
#include "engine/num.h"
#include "engine/random.h"
#include "engine/screen.h"
#include "fight/ring/ring_effects.h"
#include "match/broadcast/audience.h"
#include "shell/flash.h"
#include "shell/settings.h"
#include "shell/transition.h"
#include "text/draw_text.h"
#include "text/kit.h"
#include "text/letters.h"
#include "text/terms.h"

using Status = LifeEventPlay::Status;

namespace {
enum Effect { nothing, cash, rested, drained, fans, streetFight };
enum Caller { nobody = -1, fan, cousin, toughGuy };  // seen through the spyhole

// The sign of amount tells gain from loss: 100 in cash is won, -200 is taken. Effects that need no
// figure leave it at 0. A next of 10 is one past the last row, so isEvent refuses it and the chain
// ends there.
struct Outcome {
    Effect effect;
    double amount;  // of cash, or of fans for each level
    int next;       // event
};

// The caller is a frame of sCallers laid over the picture, which is how three events can share
// picture 6.
struct Event {
    const char* key;  // of its texts, between "D_Event_" and "_Name", "_Story", "_Good" or "_Bad"
    int picture;
    Sound sound;
    Outcome hit, miss;
    Caller caller = nobody;
};
}  // namespace

// clang-format off
static constexpr Event events[] = {
    {"Thug",        0, aThug,  {fans,  500,  1}, {streetFight, 0,  2}},
    {"Speeding",    1, aSiren, {nothing, 0,  3}, {cash,     -200,  3}},
    {"RoutineStop", 2, aSiren, {nothing, 0,  3}, {drained,     0,  3}},
    {"Aliens",      3, aAlien, {rested,  0,  4}, {drained,     0,  5}},
    {"ManAtDoor",   4, aKnock, {cash,  100,  5}, {fans,     -200,  5}},
    {"MenInBlack",  5, aKnock, {rested,  0,  6}, {drained,     0,  6}},
    {"CrazedFan",   6, aKnock, {fans,  500,  7}, {fans,     -200,  8}, fan},
    {"Cousin",      6, aKnock, {fans,  500,  9}, {fans,     -200,  8}, cousin},
    {"ToughGuy",    6, aKnock, {fans,  500,  9}, {streetFight, 0,  9}, toughGuy},
    {"Moon",        7, aHowl,  {rested,  0, 10}, {fans,      200, 10}},
};
// clang-format on

void fillLifeEvents(oCareer& hub) {
    // The name goes into the story text and stays empty while there is no player. Clearing the
    // list first lets this be called again without doubling it.
    const std::string player = people.fighterPlayer ? people.fighterPlayer->nameID : "";
    hub.scenarios.clear();
    for (const Event& event : events) {
        const std::string key = std::string("D_Event_") + event.key;
        hub.scenarios.push_back({Loc(key + "_Name"), LocF(key + "_Story", player),
                                 Loc(key + "_Good"), Loc(key + "_Bad")});
    }
}

void LifeEventPlay::fields(Fields& f) {
    f("eventType", eventType);
    f("eventStatus", eventStatus);
    f("eventImageAlpha", eventImageAlpha);
    f("diceTimer", diceTimer);
    f("karmaMeter", karmaMeter);
    f("karmaDir", karmaDir);
}

// Guards the table against row numbers outside it: noEvent (-4) and the 10 that ends the chain
// both fail here. std::ssize is signed, so a negative row compares as negative.
static bool isEvent(int row) { return row >= 0 && row < std::ssize(events); }

int chooseLifeEvent() {
    // The roll is made even while a cutscene is set, because it stands first in the condition.
    // When nothing happens story.eventIndex is left alone, so the same event waits for another
    // time.
    const bool happens = chance.upTo(9) == 9 && story.cutsceneIndex == StoryScene::none;
    return happens && isEvent(story.eventIndex) ? story.eventIndex : LifeEventPlay::noEvent;
}

// ---- How it ends ----

static void play(Sound sound, bool loop = false) {
    sound::play(sound, {.loop = loop, .gain = settings.SFXGain});
}

static void acrossTheRoom(void (*shower)(double x)) {
    for (double x = 0; x < canvasWidth; x += 16) shower(x);
}

static void goToStreetFight() {
    // Both energies are emptied for this bout. The arena has to be chosen before Transition, which
    // is handed it.
    InitRandomBareknuckleOpponent();
    booking.nextGame = BoutKind::street;
    booking.thisArena = tables.arena[0];
    economy.energyBetweenMatch = economy.fightEnergy = 0;
    Transition(booking.thisArena);
}

static void befall(const Outcome& outcome) {
    // The chain moves on whatever the effect, even nothing: row 1 leads to row 3 on a hit and on a
    // miss alike.
    story.eventIndex = outcome.next;
    switch (outcome.effect) {
        case nothing: break;
        case cash:
            // A loss is added as a negative number and brings no shower.
            economy.cash += outcome.amount;
            if (outcome.amount > 0) acrossTheRoom([](double x) { create_cash(x, -16, 1); });
            break;
        case rested: economy.energyBetweenMatch = 5; break;
        case drained:
            economy.energyBetweenMatch -= 5;
            flash.bloom = 3;
            flash.chromatic = 0.5;
            break;
        case fans:
            if (outcome.amount > 0) {
                AddFans(outcome.amount);
                acrossTheRoom(
                    [](double x) { create_thumbs<oLikesParticle>(x, canvasHeight + 16, 1); });
            } else {
                // RemoveFans gets the size of the loss as a positive number, so -200 is passed as
                // 200.
                RemoveFans(-outcome.amount);
                acrossTheRoom([](double x) { create_thumbs<oDislikesParticle>(x, -16, 1); });
            }
            break;
        case streetFight: goToStreetFight(); break;
    }
}

// A lost needle that means a street fight stays in Status::needle until he confirms, and a
// diceTimer of 0 tells it from one still swinging. The update and the drawing both ask here, so
// the text shown and the key's effect agree.
static bool endsInStreetFight(const oCareer& hub) {
    return hub.diceTimer == 0 && !hub.needleIsTrue() &&
           events[hub.eventType].miss.effect == streetFight;
}

// From 50 in steps of 4 the needle swings between -2 and 102, because it turns only after passing
// an end. It is true at 46, 50 and 54. Left alone from its starting values it makes 179 moves and
// stops at 62, a miss.
static void runNeedle(oCareer& hub) {
    constexpr int karmaSpd = 4;
    // When the time runs out, the event is settled in this same frame. A key press only zeroes the
    // timer and leaves the settling to the next frame, so the press that stops the needle isn't
    // read in that frame as agreeing to a street fight too.
    if (hub.diceTimer > 0 && --hub.diceTimer > 0) {
        if (hub.karmaMeter >= 100) hub.karmaDir = -1;
        if (hub.karmaMeter <= 0) hub.karmaDir = 1;
        hub.karmaMeter += hub.karmaDir * karmaSpd;
        if (hub.keySelect) hub.diceTimer = 0;
        return;
    }
    sound::stop(aTicktock);
    const Event& event = events[hub.eventType];
    if (endsInStreetFight(hub)) {
        if (hub.keySelect) befall(event.miss);
        return;
    }
    play(hub.needleIsTrue() ? audioSelected : aWrong);
    befall(hub.needleIsTrue() ? event.hit : event.miss);
    hub.eventStatus = Status::outcome;
    // With the timer off zero, endsInStreetFight says no again and the count is full for another
    // event.
    hub.diceTimer = LifeEventPlay::diceTimerInit;
}

bool runLifeEvent(oCareer& hub) {
    if (!isEvent(hub.eventType)) return true;
    switch (hub.eventStatus) {
        case Status::unheard:
            play(events[hub.eventType].sound);
            hub.eventStatus = Status::story;
            break;
        case Status::story:
            // Each frame covers a twentieth of the remaining way, so the fade never quite arrives;
            // confirming sets it to full.
            hub.eventImageAlpha = num::lerp(hub.eventImageAlpha, 1, 0.05);
            if (!hub.keySelect) break;
            hub.eventImageAlpha = 1;
            play(aTicktock, true);
            hub.eventStatus = Status::needle;
            break;
        case Status::needle: runNeedle(hub); break;
        case Status::outcome:
            hub.eventImageAlpha = hub.keySelect ? 0 : num::lerp(hub.eventImageAlpha, 0, 0.1);
            return hub.keySelect;
    }
    return false;
}

// ---- Drawing ----

void drawLifeEventPicture(const oCareer& hub) {
    if (!isEvent(hub.eventType)) return;
    // The picture only steps back for the outcome, and a faint enlargement fills the screen.
    const Event& event = events[hub.eventType];
    // In the outcome eventImageAlpha falls towards 0, but what is drawn stops at 0.6: 0.9, 0.81,
    // 0.73, 0.66, then 0.6.
    const double alpha =
        std::max(hub.eventImageAlpha, hub.eventStatus == Status::outcome ? 0.6 : 0);
    constexpr Rect frame = area(200, 40, 400, 225);
    draw::sprite(BGs, event.picture, canvasWidth / 2, canvasHeight / 2, {.alpha = 0.25 * alpha});
    fillPlace(inset(frame, -2), pal::ink);
    constexpr double x = centreOf(frame), y = canvasHeight / 2 - 72;
    draw::sprite(BGs, event.picture, x, y, {0.5, 0.5});
    if (event.caller != nobody) draw::sprite(sCallers, event.caller, x, y);
    // The cover is drawn last so that it fades picture and caller together. At alpha 0 it hides
    // both, and at 0.6 it lies over them at 0.4.
    fillPlace(inset(frame, -1), pal::ink, 1 - alpha);
}

// What the story's end means in figures.
static std::string effectText(const Outcome& outcome) {
    const bool gains = outcome.amount > 0;
    const double amount = std::abs(outcome.amount);
    switch (outcome.effect) {
        case cash:
            return LocF(gains ? "UI_Event_CashGained" : "UI_Event_CashLost", LocThousands(amount));
        case fans:
            // The table holds fans for each level, so 500 at level 3 reads as 1500.
            return LocF(gains ? "UI_Event_FansGained" : "UI_Event_FansLost",
                        LocThousands(amount * progress.level));
        case rested: return Loc("UI_Event_Rested");
        case drained: return Loc("UI_Event_Drained");
        case streetFight: return Loc("UI_Event_StreetFight");
        case nothing: break;
    }
    return Loc("UI_Event_NoHarm");
}

static void drawOutcome(const Rect& place, const std::string& story, const Outcome& outcome) {
    // Colour follows the effect and not the needle: the miss of "Moon" brings 200 fans and is
    // shown as good. Drained and street fight have an amount of 0 and so count as bad.
    const bool isGood = outcome.amount > 0 || outcome.effect == rested || outcome.effect == nothing;
    const double split = place.bottom - 18;
    drawParagraph({place.left, place.top, place.right, split}, story);
    drawFitted({place.left, split, place.right, place.bottom}, Align::right, Font::caps,
               isGood ? pal::mint : ink::bad, effectText(outcome));
}

void drawLifeEvent(const oCareer& hub) {
    if (!isEvent(hub.eventType)) return;
    constexpr double centre = canvasWidth / 2;
    constexpr Rect box{200, 238, 600, 322};
    const CareerLabels::LifeEvent& words = hub.scenarios[hub.eventType];
    // A street fight shows its ending while the status is still needle; the other endings wait for
    // Status::outcome.
    const bool decided = hub.eventStatus == Status::outcome || endsInStreetFight(hub);
    const bool swings = hub.eventStatus == Status::needle && !decided;

    drawPanel(box, words.name);
    const Rect text{box.left + 12, box.top + 28, box.right - 12, box.bottom - 4};
    if (!decided)
        drawParagraph(text, words.story);
    else if (hub.needleIsTrue())
        drawOutcome(text, words.good, events[hub.eventType].hit);
    else
        drawOutcome(text, words.bad, events[hub.eventType].miss);

    if (swings || decided) {
        draw::sprite(sEventNeedleScale, 0, centre - 50, 342);
        // The meter is used directly as pixels, so 50 puts the hand on the screen's centre line.
        // It stays drawn after the stop to show why the event ended as it did.
        draw::sprite(sEventNeedleHand, 0, centre - 50 + hub.karmaMeter, 338);
    }
    if (!swings) return drawContinueHint(centre, 400);
    drawSelectHint(centre, 400, Loc("UI_Career_EventNeedlePrompt"));
}
