/*
 * Plays one bout from the first bell to its ending and sums it up in a Course. fightBout() enters
 * the match room, skips the opening, and then runs frame after frame while it pushes the match
 * past the corner and the round card. After each frame it reads the boxers and the control object
 * for states, rocks and the figures of the current round. A bout whose clock stands still for 3600
 * frames is broken off and marked in wentOn. Each frame's cost is measured on the way and handed
 * to the caller's watch function, if there is one.
 */
#include "course.h"

#include <algorithm>
#include <cstdio>
#include <ctime>
#include <utility>

#include "data/room_names.h"
#include "engine/frame.h"
#include "engine/life.h"
#include "engine/rooms.h"
#include "engine/world.h"
#include "match/broadcast/sequences.h"

// Halves are added for both boxers, so the result is the average of the two: 40 and 60 punches
// thrown give 50.
static Round roundSoFar(const oControl& control) {
    Round round;
    for (const pBoxer* const boxer : {&*control.p1, &*control.p2}) {
        round.thrown += (boxer->jabsThrown + boxer->straightsThrown + boxer->hooksThrown +
                         boxer->uppercutsThrown) /
                        2.0;
        round.landed += (boxer->jabsLanded * 2 + boxer->straightsLanded + boxer->hooksLanded +
                         boxer->uppercutsLanded) /
                        2;
        round.stamina += boxer->maxStamina / 2;
        round.health += boxer->hitpoints / 2;
    }
    return round;
}

extern long requests;  // for memory, see bench/memory.cpp

static FrameCost runMeasuredFrame() {
    // Two numbers are needed: something made and removed within one frame leaves the size as it
    // was, but not the count of all ever made.
    const auto cast = [] { return std::pair(engine::everyone.size(), engine::everMade); };
    const long requestsBefore = requests;
    const auto castBefore = cast();
    runFrame();
    return {requests - requestsBefore, cast() == castBefore};
}

// Without the show before the first bell, and without the minute in the corner.
Course fightBout(const std::function<void(oControl&, const FrameCost&)>& watch) {
    goToRoom(rm_match);
    engine::changeRoom();  // at once, or the last bout's boxers would roll this one's dice
    runFrame();
    oControl& control = *first<oControl>();
    control.commercial = -1;
    control.state = MatchState::toMarks;
    endSequences();

    Course course;
    int quiet = 0;     // frames since anybody threw a punch
    int standing = 0;  // frames since the round's clock last moved
    double secondsBefore = 0;
    PerSide<int> rocksBefore = {};
    // The endings lie side by side in MatchState, from knockedOutOne to decision, so the bout goes
    // on as long as the state is outside that range.
    while (control.state < MatchState::knockedOutOne || control.state > MatchState::decision) {
        const FrameCost cost = runMeasuredFrame();
        if (watch) watch(control, cost);
        if (control.state == MatchState::corner) control.cornerOver = true;
        if (control.state == MatchState::roundCard) control.state = MatchState::toMarks;
        for (const pBoxer* const boxer : {&*control.p1, &*control.p2}) {
            course.reached.insert(boxer->state);
            if (boxer->state == BoxerState::punch) quiet = 0;
        }
        for (const int side : {0, 1}) {
            // The counter may fall back, and a fall must not be subtracted: 2, 0, 1 adds nothing
            // and then one.
            course.rocks += std::max(0, control.numberOfRocks[side] - rocksBefore[side]);
            rocksBefore[side] = control.numberOfRocks[side];
        }
        if (control.state == MatchState::fighting) {
            // The round's entry is overwritten in each fighting frame, so the figures of its last
            // one remain.
            course.rounds.resize(control.currentRound);
            course.rounds.back() = roundSoFar(control);
        }
        course.silentMinute |= ++quiet >= 60 * 60;
        // exchange() stores the new time and returns the old one, so any change of the clock
        // starts the count again.
        if (std::exchange(secondsBefore, control.countdown_seconds) != control.countdown_seconds)
            standing = 0;
        if (++standing < 60 * 60) continue;
        std::printf("hangs: match in state %d, boxers in %d and %d, %.0f px apart\n", control.state,
                    int(control.p1->state), int(control.p2->state),
                    control.p1->distanceToOpponent());
        course.wentOn = false;
        break;
    }
    // The loop ends as soon as the ending is set, so one more frame is needed before the winner is
    // read.
    runFrame();  // the judges' cards are read
    course.ending = control.state;
    course.stoppage = control.stoppageType;
    course.winner = control.winner;
    course.knockdowns = control.p1->fightKnockdownsScored + control.p2->fightKnockdownsScored;
    return course;
}

// Counts only the time in which this thread was really computing, so other programs and waiting
// hardly disturb the measurement.
double threadSeconds() {
    timespec now{};
    clock_gettime(CLOCK_THREAD_CPUTIME_ID, &now);
    return double(now.tv_sec) + double(now.tv_nsec) / 1e9;
}
