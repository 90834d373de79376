// Kills the game while it saves, again and again. Each time, the career and the settings must be
// there, as they were or as they were to become.
//
//     test_killed 200      so many times

#include <fcntl.h>
#include <signal.h>
#include <sys/wait.h>
#include <unistd.h>

#include <cstdio>
#include <cstdlib>
#include <filesystem>
#include <random>

#include "app/game.h"
#include "app/start.h"
#include "data/career/economy.h"
#include "data/career/people.h"
#include "engine/files.h"
#include "shell/save_slots.h"
#include "shell/settings.h"
#include "shell/settings_file.h"

constexpr int slot = 1;

// For both processes: the one that saves and is killed, and the one that loads afterwards.
static void start(const char* saveArea) {
    files::setSaveArea(saveArea);
    startGame({.drawing = false, .simulated = true, .empty = true});
    makeWorld();
}

// Saves a richer and richer player, and says so after each time, until it is killed.
static int save(const char* saveArea, int cash, int tell) {
    start(saveArea);
    for (;;) {
        // One number goes into the career twice and into the settings once, so parts of different
        // saves can't be taken for one.
        economy.cash = settings.fullscreenVer = ++cash;
        people.myName = std::to_string(cash);
        if (!saveGame(slot) || !saveSettings()) return 1;
        // Told only after both files are saved. A number that has arrived is therefore certainly
        // on the disk.
        if (write(tell, &cash, sizeof cash) != sizeof cash) return 1;
    }
}

static int fail(int round, const char* what) {
    std::fprintf(stderr, "After kill %d: %s\n", round, what);
    return 1;
}

int main(int count, char** arguments) {
    // With three arguments this is the child, started below: save area, last number and the pipe
    // to tell it through.
    if (count == 4) return save(arguments[1], std::atoi(arguments[2]), std::atoi(arguments[3]));
    const int rounds = count > 1 ? std::atoi(arguments[1]) : 10;
    char saveArea[] = "/tmp/thudders-killed-XXXXXX";
    if (!mkdtemp(saveArea)) return 1;
    start(saveArea);

    std::mt19937 dice(1);
    int saved = 0, newer = 0;  // what was certainly saved; how often even more was
    for (int round = 1; round <= rounds; ++round) {
        int told[2];
        if (pipe(told) != 0) return 1;
        const pid_t child = fork();
        if (child == 0) {
            close(told[0]);
            const int nothing = open("/dev/null", O_WRONLY);
            dup2(nothing, STDERR_FILENO);
            // The program starts itself afresh, instead of going on with a copy of the parent's
            // game. The pipe stays open across execl, so its number is enough.
            execl("/proc/self/exe", "killed", saveArea, std::to_string(saved).c_str(),
                  std::to_string(told[1]).c_str(), nullptr);
            _exit(1);
        }
        // If the parent kept this end open, the reading after the kill would wait forever for an
        // end that never comes.
        close(told[1]);
        const int before = saved;
        // Waits for the first complete save, so each kill hits a game that has something to lose.
        // A child that couldn't start shows up here, as the pipe just ends.
        if (read(told[0], &saved, sizeof saved) != sizeof saved) return fail(round, "no save");
        // Less than 30 ms, at random, so that the kill comes at another point of the saving each
        // time.
        usleep(dice() % 30000);
        kill(child, SIGKILL);
        waitpid(child, nullptr, 0);
        // Takes what was told before the kill; the last number remains in saved.
        while (read(told[0], &saved, sizeof saved) == sizeof saved) {
        }
        close(told[0]);

        // An older number than any that the child saved, so a load that changes nothing is found
        // out.
        economy.cash = settings.fullscreenVer = before;
        if (!loadGame(slot)) return fail(round, "the career is lost");
        const int cash = int(economy.cash);
        // The kill may come between saving and telling: 41 was told, but 42 is already in the
        // file. Anything else is lost or mixed up.
        if (cash != saved && cash != saved + 1) return fail(round, "the career is an old one");
        if (people.myName != std::to_string(cash)) return fail(round, "the career is mixed up");
        if (!loadSettings()) return fail(round, "the settings are lost");
        // Checked apart from the career, which is saved first: it may be at 42 while the settings
        // are still at 41.
        if (settings.fullscreenVer != saved && settings.fullscreenVer != saved + 1)
            return fail(round, "the settings are old ones");
        newer += cash > saved;
    }
    std::printf("%d kills, %d saves, %d of them just before the end\n", rounds, saved, newer);
    std::filesystem::remove_all(saveArea);
    endGame();
}
