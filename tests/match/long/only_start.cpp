// Hundreds of whole bouts in all halls, with different seeds, in which the player does nothing but
// press Start now and then. Each must come to an end and lead back to where it was booked.
//
//     only_start [COUNT [SEED]]

#include <cstdio>
#include <cstdlib>
#include <map>
#include <string>

#include "app/start.h"
#include "data/bout.h"
#include "data/career/booking.h"
#include "data/career/people.h"
#include "data/career/record.h"
#include "data/cast.h"
#include "data/room_names.h"
#include "data/tables.h"
#include "engine/devices.h"
#include "engine/frame.h"
#include "engine/random.h"
#include "engine/rooms.h"
#include "engine/world.h"
#include "fight/difficulty.h"
#include "match/control.h"
#include "own_saves.h"
#include "shell/session.h"
#include "shell/settings.h"

// Every kind of bout, by turns; the draws are the player's, not the game's.
static void book(int number, Random& luck) {
    // Bouts 3, 7, 11 and so on are career bouts, the other three in four quick ones; main expects
    // a different room after each kind.
    session.careerMode = number % 4 == 3;
    // The number of the bout, not luck, picks the hall, so a run as long as the table visits every
    // hall.
    booking.thisArena = tables.arena[number % tables.arena.size()];
    booking.nextGame =
        booking.thisArena == rm_streetArena ? BoutKind::street : BoutKind::professional;
    record.professionalStatus = ProfessionalStatus(luck.upTo(2));
    settings.difficulty = Difficulty(luck.upTo(2));
    ApplyDifficultyTuning();
    // Both ends can be drawn: one round is the shortest bout, twelve the longest.
    bout.numberOfRounds = luck.between(1, 12);
    bout.roundTime = luck.oneOf({20, 60, 120});
    bout.stoppages = luck.upTo(1);
    bout.doctor = luck.upTo(1);
    bout.quickRef = tables.ref[luck.upTo(3)];
    bout.quickController1 = -luck.upTo(1);  // he boxes, or he watches
    bout.quickController2 = 0;
    const auto anybody = [&] {
        // A clone for each side, so both can draw the same fighter and still be two separate
        // people. upTo counts its limit in, hence the minus one.
        return clone(cast.existingFighter[luck.upTo(cast.existingFighterBaseCount - 1)]);
    };
    people.fighterPlayer = anybody();
    people.fighterOpponent = anybody();
}

static const char* nameOf(int state) {
    switch (state) {
        case MatchState::knockedOutOne:
        case MatchState::knockedOutTwo: return "knockout";
        case MatchState::stoppedOne:
        case MatchState::stoppedTwo: return "stoppage";
        case MatchState::decision: return "decision";
        default: return "interrupted";
    }
}

int main(int count, char** words) {
    const int bouts = count > 1 ? std::atoi(words[1]) : 200;
    const std::uint64_t seed = count > 2 ? std::strtoull(words[2], nullptr, 10) : 1;
    useOwnSaveArea();
    startGame({.drawing = false, .simulated = true});
    devices::padFound(0);
    const auto frames = [](int many) {
        while (many-- > 0) runFrame();
    };
    while (!inRoom(rm_menu)) frames(1);  // the game begins by itself

    std::map<std::string, int> endings;
    bool good = true;
    for (int i = 0; i < bouts; ++i) {
        Random luck;
        // Each bout has its own seed, so what it draws doesn't depend on how the ones before it
        // went. With seed 1, bout 2 gets 1 + 2 * 104729 = 209459.
        luck.seed(seed + std::uint64_t(i) * 104729);
        // The game's own generator is seeded from the bout's, before book() draws from it;
        // changing that order changes every booking.
        chance.seed(luck.upTo(1 << 30));
        book(i, luck);
        const RoomId hall = booking.thisArena, home = session.careerMode ? rm_aftermatch : rm_quick;
        goToRoom(hall);
        frames(1);
        // 216000 frames, an hour at 60 a second. Only the pauses are taken off, not the two frames
        // of each press.
        int state = 0, limit = 60 * 60 * 60;
        while (inRoom(hall) && limit > 0) {
            // Read while the hall still stands, since the control belongs to it. After the loop
            // this is the state at the last press, not necessarily the very last one.
            state = first<oControl>()->state;
            const int pause = luck.between(10, 600);
            devices::padButton(0, devices::PadInput::start, true);
            frames(2);
            devices::padButton(0, devices::PadInput::start, false);
            // The wait ends as soon as the hall is left, so the next press doesn't fall into
            // another room.
            for (int wait = 0; wait < pause && inRoom(hall); ++wait) runFrame();
            limit -= pause;
        }
        ++endings[nameOf(state)];
        // A bout that used up its limit is still in its hall, which isn't home, so it fails here
        // as well.
        if (inRoom(home)) continue;
        std::printf("bout %d in %s: state %d, now in %s\n", i, currentRoom().name.c_str(), state,
                    limit > 0 ? currentRoom().name.c_str() : "an endless bout");
        good = false;
    }
    for (const auto& [name, many] : endings) std::printf("%-12s %d\n", name.c_str(), many);
    endGame();
    return good ? 0 : 1;
}
