// Damages fight tapes at random, and watches those that still look like one. Whatever is on them,
// the game plays on.
//
//     test_damaged_tape 120      so many seconds

#include <chrono>
#include <cstdio>
#include <cstdlib>
#include <cstring>
#include <random>

#include "app/init.h"
#include "app/start.h"
#include "data/pictures/boxer.h"
#include "data/pictures/poses.h"
#include "data/room_names.h"
#include "data/sounds/fight.h"
#include "engine/devices.h"
#include "engine/files.h"
#include "engine/frame.h"
#include "engine/rooms.h"
#include "engine/world.h"
#include "match/tapes/tape_file.h"
#include "match/tapes/tape_player.h"
#include "own_saves.h"

// Builds one good tape, damages copies of it until the time is up, and hands them to the reader,
// which may refuse them but mustn't bring the game down. One in eight is damaged in its deflated
// form, the others in the plain one. Of the plain ones that can still be read, every fiftieth is
// played and drawn in a running hall. The dice start from a fixed seed, so a run repeats the same
// damage in the same order, and only the time decides how far it gets.
static std::mt19937 dice(1);
// The highest value is included. It mustn't be the largest size_t, as adding 1 would give a
// division by zero.
static std::size_t upTo(std::size_t highest) { return dice() % (highest + 1); }

// A short one with a bit of everything.
static std::string soundTape() {
    TapeClip clip{.punch = 3, .land = 6};
    clip.layers = {"People", "Crowd"};
    const int body = placeOf(sBoxerJab), shorts = placeOf(back_floorShorts);
    const int flag = placeOf(flags), bell = placeOf(bellRound);
    for (int i = 0; i < 12; ++i) {
        TapeFrame frame{.viewX = 160, .viewY = 150, .viewWidth = 320, .viewHeight = 180};
        const double x = 300 + i, y = 280;
        // Commands of different lengths go one after the other into a single flat list of values,
        // each led by its kind.
        for (std::initializer_list<TapeValue> command : {
                 std::initializer_list<TapeValue>  //
                 {TapeCommand::sprite, body, double(i), x, y, 1., 1., 0., 0xffffff, 1.},
                 {TapeCommand::shortsFlag, shorts, double(i), flag, 2., 51., 12., x, y, 1., 1., 0.,
                  1.},
                 {TapeCommand::bloodMask, body, double(i), 11., -10., x, y, 1., 1., 0., 1., 0.8},
                 {TapeCommand::sound, bell, 0.5, 1.},
                 {TapeCommand::layerOffset, i % 2, 10., 0.},
             })
            frame.commands.insert(frame.commands.end(), command);
        clip.frames.push_back(std::make_shared<TapeFrame>(frame));
    }
    return TapePack(clip);
}

static std::string damaged(std::string tape) {
    // One to seven damages: a 6 leaves one pass, a 0 leaves seven. An emptied tape ends the loop,
    // because size() - 1 would wrap around below.
    for (std::size_t i = upTo(6); i < 7 && !tape.empty(); ++i) {
        const std::size_t place = upTo(tape.size() - 1), length = upTo(tape.size() - place);
        // Eight results for seven branches: 6 and 7 both come to the default, so odd numbers are
        // twice as likely as any other damage.
        switch (upTo(7)) {
            case 0: tape[place] = char(dice()); break;
            case 1: tape[place] = char(tape[place] ^ 1 << upTo(7)); break;
            case 2: tape.resize(place); break;
            case 3: tape.erase(place, upTo(8)); break;
            case 4:
                tape.insert(place, tape.substr(upTo(place), std::min<std::size_t>(length, 99)));
                break;
            // Aims at the first 41 bytes, which a random place in a long tape would seldom hit.
            case 5: tape[upTo(std::min<std::size_t>(tape.size() - 1, 40))] = char(dice()); break;
            default: {  // a number that nobody expects
                static constexpr unsigned odd[] = {0,          0xffffffff, 0x7fffffff, 0x80000000,
                                                   0x7f800000, 0x7f7fffff, 0xff7fffff, 0x00000001,
                                                   0x7fc00000, 0x4f000000, 0xcf000000, 0x461c4000};
                // Four whole bytes must be left, so near the end this pass changes nothing. They
                // are copied bytewise because the place needn't be aligned for a number.
                if (place + 4 <= tape.size())
                    std::memcpy(&tape[place], &odd[upTo(std::size(odd) - 1)], 4);
            }
        }
    }
    return tape;
}

int main(int count, char** arguments) {
    const int seconds = count > 1 ? std::atoi(arguments[1]) : 2;
    // A second argument replaces the seed, for another series of damages.
    if (count > 2) dice.seed(unsigned(std::atoi(arguments[2])));
    useOwnSaveArea();
    startGame({.windowWidth = 160, .windowHeight = 90, .simulated = true});
    const std::string body = soundTape(), file = deflated(body);
    // If the undamaged tape can't be read, the rest would prove nothing.
    if (!TapeUnpack(body)) return 1;

    // A television on which one tape after the other is seen.
    tapeViewer = {std::make_shared<TapeClip>(*TapeUnpack(body)), 0, RoomId::none};
    first<oInit>()->state = 1;  // the welcome has been read
    goToRoom(rm_match);
    runFrame();
    // This reference is used until the loop ends, so the player has to live that long.
    oTapePlayer& player = *first<oTapePlayer>();

    long tapes = 0, watched = 0;
    const auto end = std::chrono::steady_clock::now() + std::chrono::seconds(seconds);
    for (; std::chrono::steady_clock::now() < end; ++tapes) {
        if (tapes % 8 == 0) {
            // The result is dropped on purpose: here it is enough that unpacking comes back. These
            // tapes aren't counted as watched.
            if (const auto inside = inflated(damaged(file))) TapeUnpack(*inside);
            continue;
        }
        std::optional<TapeClip> clip = TapeUnpack(damaged(body));
        if (!clip) continue;
        ++watched;
        if (watched % 50) continue;  // drawing takes a thousand times as long as reading
        player.clips = {std::make_shared<TapeClip>(std::move(*clip))};
        // The tape before has moved the playhead, so each one starts from its first frame.
        player.playhead = 0;
        for (int i = 0; i < 3; ++i) runFrame();
        devices::present();
    }
    std::printf("%ld damaged tapes, %ld of them still tapes\n", tapes, watched);
    endGame();
    // A run in which no damaged tape could be read counts as a failure, since nothing was ever
    // played.
    return watched > 0 ? 0 : 1;
}
