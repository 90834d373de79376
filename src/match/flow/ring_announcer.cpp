/*
 * Runs the announcements before the bout as a chain of spoken lines, where `state` names the line
 * being said and `sound` is its voice. `onUpdate()` waits for that voice, then looks up what
 * follows; the referee's instructions close the chain and the round card takes over. A hall may
 * begin with the referee at once. Holding Start cuts the chain short at any point.
 */
#include "match/flow/ring_announcer.h"

#include <cmath>

#include "data/halls.h"
#include "data/sounds/ring.h"
#include "engine/fields.h"
#include "engine/num.h"
#include "engine/world.h"
#include "match/control.h"
#include "match/flow/flow.h"
#include "match/hall/ring_camera.h"
#include "match/officials/referee.h"
#include "shell/settings.h"
#include "shell/sfx.h"
#include "text/draw_text.h"

static Voice speak(Sound line) { return sound::play(line, {.gain = 0.2 * settings.SFXGain}); }

// The referee has the last word.
void oReadNames::cleanFight() {
    const Ref<pRef> referee = first<oControl>()->ref;
    if (referee) sound = referee->callFightIntro();
    state = "cleanfight";
}

void oReadNames::onCreate() {
    refereeTo(*first<oControl>(), RefState::announcing);
    if (currentHall().announcement == Announcement::referee) return cleanFight();
    sound = speak(intro);
    state = "intro";
}

static void showCard() {
    oControl& control = *first<oControl>();
    control.state = MatchState::roundCard;
    control.roundNumberX = -100;
}

void oReadNames::onUpdate() {
    // Three up for a frame held, one down for a frame released, never below 0. From nothing it
    // takes 34 frames to pass 100, and a short tap drains away again.
    skip = std::fmax(0, skip + (first<oControl>()->startHeld() ? 3 : -1));
    if (skip >= 100) {
        sound::stop(sound);
        showCard();
        for (oCamera& camera : all<oCamera>()) camera.startY = 0;
        return destroy();
    }

    // Each line begins just before the last one has died away.
    const Sound said = sound::soundOf(sound);
    // A line of 2.04 seconds gives way after 2. A voice that has already ended has no sound, and
    // doesn't hold up the next line.
    if (said && num::lt(sound::position(sound), said->seconds / 1.02)) return;
    struct Step {
        const char *after, *state;
        Sound line;
        bool crowd = false;
    };
    const Step steps[] = {
        {"intro", "redcorner", redcorner},       {"redcorner", "p1name", Player1, true},
        {"p1name", "bluecorner", bluecorner},    {"bluecorner", "p2nameFull", Player2, true},
        {"p2nameFull", "outro", AnnouncerOutro},
    };
    for (const Step& step : steps) {
        if (state != step.after) continue;
        sound = speak(step.line);
        state = step.state;
        if (step.crowd) Crowd(1.5, 2);
        // Leave at once: `state` has just changed and would match the next row too, running
        // through all the lines in one frame.
        return;
    }
    if (state == "outro") return cleanFight();
    // The referee is heard to the very end, unlike the lines before him.
    if (said) return;
    refereeTo(*first<oControl>(), RefState::follow);
    showCard();
    destroy();
}

void oReadNames::onDrawScreenLast() {
    const KeepPen kept;
    // The pie trembles more as it fills, by one unit at most.
    const double bob = std::sin(skip) * skip / 100;
    Draw_Pie(776, 426 + bob, skip, 100, white, 8, 1);
    LocSetFont(Font::caps);
    TextShadowMarkup(760, 420, Align::right, Align::top, white, black, Loc("UI_Nav_HoldToSkip"));
    takeTapsOnPrompt(760, 420, Align::right, Loc("UI_Nav_HoldToSkip"));
}

void oReadNames::fields(Fields& f) {
    f("skip", skip);
    f("state", state);
}
