// Before the first bell: commercial, titles, host, tale of the tape, and how to box. Each part ends
// by itself or on Start, but for the last two, which wait for the player.

#include "activities/sparring_gate.h"
#include "data/career/booking.h"
#include "data/halls.h"
#include "data/room_names.h"
#include "data/sounds/television.h"
#include "engine/world.h"
#include "match/broadcast/presenters.h"
#include "match/broadcast/sequences.h"
#include "match/flow/flow.h"
#include "match/flow/ring_announcer.h"
#include "match/flow/tale_of_tape.h"
#include "match/officials/referee.h"
#include "shell/music.h"
#include "shell/settings.h"
#include "shell/sfx.h"

// Whether Start skips this part. It is ignored until `guard` has counted its frames down.
static bool skipped(const oControl& control, int& guard, int guardInit) {
    // Start is read only once the count has run down. With a guard of 30 the first 29 calls return
    // false, and from the 30th on a press counts. The guard is then wound back, because a timer
    // can serve twice: `controllerTimer` guards both the commercial and the last page.
    if (--guard > 0 || !control.startPressed()) return false;
    guard = guardInit;
    return true;
}

static void showCommercial(oControl& control) {
    struct Spot {
        int sequence;
        double x = 303, y = 90;
    };
    // `control.commercial` picks the row, not the sequence: 1 plays sequence 3 at 337, 116, while
    // 3 plays sequence 1 at the default 303, 90. Only 0 to 3 have a row, so `presentation()` has
    // to turn -1 away first.
    constexpr Spot spots[] = {{0}, {3, 337, 116}, {2}, {1}};
    if (!control.commercialStart) {
        const Spot& spot = spots[control.commercial];
        playSequence(spot.sequence, spot.x, spot.y, 0.4);
        control.commercialStart = true;
        return;
    }
    if (skipped(control, control.controllerTimer, control.controllerTimerInit)) endCommercial();
}

static void showStatic(oControl& control) {
    // Start can't shorten the static. The timer is wound back at the end, ready for another burst.
    if (--control.whiteNoiseTimer > 0) return;
    control.whiteNoise = false;
    control.whiteNoiseTimer = control.whiteNoiseTimerInit;
    sound::stop(aTVstatic);
}

constexpr double filmX = 303, filmY = 96, filmScale = 0.6;

static void showTitles(oControl& control) {
    constexpr int titles = 17;
    if (!control.introStarted) {
        playSequence(titles, filmX, filmY, filmScale);
        control.introStarted = true;
    } else if (skipped(control, control.introTimer, control.introTimerInit)) {
        IntKill();
    }
}

static void showHost(oControl& control) {
    if (!control.announcerStarted) {
        playSequence(control.intVid, filmX, filmY, filmScale);
        control.announcerStarted = true;
    } else if (skipped(control, control.annoTimer, control.annoTimerInit)) {
        AnnoKill();
    }
}

static void showTape(oControl& control) {
    // The card is made on the first frame and looked for on the later ones, so that there is never
    // a second. From the frame on which Start begins to count, no new one is made.
    if (control.taleTapeTimer > 1 && !exists<oTot>()) create<oTot>(0, 0, "GUI");
    if (!skipped(control, control.taleTapeTimer, control.taleTapeTimerInit)) return;
    for (oTot& tape : all<oTot>()) tape.destroy();
    control.taleTape = true;
}

// ---- And now the bout ----

void balanceAmbience() {
    for (const Ambience& one : currentHall().ambience) {
        if (one.loop) sound::setGain(one.loop, settings.SFXGain);
    }
}

static void playAmbience() {
    balanceAmbience();
    for (const Ambience& one : currentHall().ambience) {
        if (one.loop) sound::play(one.loop, {.loop = true, .gain = one.gain, .pitch = one.pitch});
    }
}

static void enterHall(oControl& control) {
    music.musicActive = false;
    sound::stop(musicTracks[music.currentTrack]);
    sfx.hushed = music.muted = false;
    if (!SparActive()) playAmbience();
    const bool announced = currentHall().announcement != Announcement::none;
    // There is no referee to be seen in the street, though he still exists and keeps his state.
    if (control.ref) control.ref->visible = !inRoom(rm_streetArena);
    // With nobody to announce, the boxers go straight to their marks. Otherwise `oReadNames` holds
    // the bout until it hands over to the round card.
    control.state = announced ? MatchState::announcer : MatchState::toMarks;
    if (announced) create<oReadNames>(0, 0, "GUI");
}

// The order of the tests is the running order. Each call serves one part, which keeps the later
// ones waiting until its own condition no longer holds.
void presentation(oControl& control) {
    if (control.commercial != -1) return showCommercial(control);
    if (control.whiteNoise) return showStatic(control);
    if (control.introState == IntroState::titles) return showTitles(control);
    if (control.introState == IntroState::host) return showHost(control);
    if (!control.taleTape) return showTape(control);
    if (skipped(control, control.controllerTimer, control.controllerTimerInit)) enterHall(control);
}
