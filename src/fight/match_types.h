#pragma once
// Words that everybody round the ring uses.

#include <array>

// One value for each corner: 0 red, the left boxer, player one; 1 blue.
template <class T>
using PerSide = std::array<T, 2>;

// The states of a bout. The control tutorial keeps its LessonStep in the same member.
namespace MatchState {
enum {
    announcer = 2,  // reads the names
    toMarks = 3,    // walk to the marks; the round starts
    fighting = 4,
    backToMarks = 5,  // after a clinch break, a foul, a count that was beaten
    toCorners = 6,
    corner = 7,
    roundCard = 8,
    countOne = 9,   // player one is down
    countTwo = 10,  // player two is down
    knockedOutOne = 11,
    knockedOutTwo = 12,
    stoppedTwo = 13,  // by the referee, the doctor, his corner or his own fouls
    stoppedOne = 14,
    decision = 15,
    presentation = 16,
};
constexpr bool isOver(int state) { return state >= knockedOutOne && state <= decision; }
}  // namespace MatchState

// What a hall that is on the air shows before the tale of the tape.
enum class IntroState { none = -1, titles = 0, host = 1, over = 2 };

// What it shows when the bout is over. Off the air there is only the last step, with the result in
// the place of the statistics.
enum class OutroState { result = -1, titles = 0, statistics = 1 };

enum class StoppageType { referee = 0, doctor = 1, quit = 2, disqualification = 3 };

// How a bout ended, for those who bet on it.
enum class Terms { decision = 0, knockout = 1, stoppage = 2 };

// How a bout ended, in the words of the result sheet: the controller's `winType`.
namespace WinType {
enum { decision, knockout, doctor, referee, quit, disqualification };
}
