// Kills the game at random moments of a career. Each time it is started again, the career loads,
// all is true in it, and it goes on.
//
//     test_killed_career 200      so many times

#include <fcntl.h>
#include <signal.h>
#include <sys/wait.h>
#include <unistd.h>

#include <random>

#include "career/world/ladder/ladders.h"
#include "career/world/ladder/matchmaking.h"
#include "career/world/standing.h"
#include "errands.h"
#include "hands.h"
#include "own_saves.h"
#include "shell/save_slots.h"
#include "truths.h"

static void liveDay() {
    for (int place = playersPlace() - 1; !hasBoutAhead(); --place)
        callOut((place + lastPlace) % lastPlace);
    seeDoctor();
    require(endDay(), "the career has ended");
}

// Tells which week he found, once he has lived a day of it, and goes on until he is killed.
[[noreturn]] static void play(int round, int tell) {
    dup2(open("/dev/null", O_WRONLY), STDERR_FILENO);
    switchOn();
    chance.seed(std::uint64_t(round));
    habits.roundSeconds = 3;
    habits.boxing = Boxing::computerAgainstTiredMan;
    habits.atMenu = checkAtMenu;
    if (round == 0) {
        beginCareer();
        growUp();
    } else {
        resumeCareer();
    }
    const int week = calendar.activeYear * 53 + calendar.activeWeek;
    liveDay();
    require(write(tell, &week, sizeof week) == sizeof week, "nobody listens");
    for (;;) liveDay();
}

int main(int count, char** words) {
    if (count == 4) {
        files::setSaveArea(words[1]);
        play(std::atoi(words[2]), std::atoi(words[3]));
    }
    const int rounds = count > 1 ? std::atoi(words[1]) : 10;
    useOwnSaveArea();
    std::mt19937 dice(1);
    int lastWeek = 0;
    for (int round = 0; round <= rounds; ++round) {
        int told[2];
        if (pipe(told) != 0) return 1;
        const pid_t child = fork();
        if (child == 0) {
            execl("/proc/self/exe", "killed_career", files::inSaveArea("").c_str(),
                  std::to_string(round).c_str(), std::to_string(told[1]).c_str(), nullptr);
            _exit(1);
        }
        close(told[1]);
        int week = -1, status = 0;
        const bool wentOn = read(told[0], &week, sizeof week) == sizeof week;
        close(told[0]);
        usleep(dice() % 150'000);
        kill(child, SIGKILL);
        waitpid(child, &status, 0);
        if (!wentOn || week < lastWeek || !WIFSIGNALED(status) || WTERMSIG(status) != SIGKILL) {
            std::printf("After %d kills the career doesn't go on\n", round);
            return 1;
        }
        lastWeek = week;
    }
    std::printf("%d kills in %d weeks\n", rounds, lastWeek);
}
