/*
 * Asks the player through zenity or kdialog, run as a child process whose standard output is the
 * answer. While the child runs, ask() keeps taking in events and drawing frames, so the window
 * stays alive although the caller waits. Nothing in the optional means that the program gave no
 * usable answer and another way should be tried; an empty string means that the player cancelled.
 * In simulated runs no dialog appears, and the text from answerNext() is used up by the next
 * question.
 */
#include "engine/dialogs.h"

#include <SDL.h>
#include <fcntl.h>
#include <spawn.h>
#include <sys/wait.h>
#include <unistd.h>

#include <charconv>
#include <csignal>
#include <cstdlib>
#include <optional>
#include <utility>
#include <vector>

#include "engine/clock.h"
#include "engine/devices.h"
#include "engine/files.h"
#include "engine/frame.h"
#include "engine/log.h"

using dialogs::Question;

static std::string answer;

void dialogs::answerNext(const std::string& path) { answer = path; }

// ---- The programs that show them. They get arguments and no command line, so that a file may
// ---- have any name.

static std::vector<std::string> zenity(const Question& question, bool saves) {
    std::vector<std::string> words{"zenity", "--file-selection", "--title=" + question.title,
                                   "--filename=" + files::inSaveArea(question.name),
                                   "--file-filter=" + question.kind + " | " + question.patterns};
    if (saves) words.insert(words.end(), {"--save", "--confirm-overwrite"});
    return words;
}

static std::vector<std::string> kdialog(const Question& question, bool saves) {
    // kdialog wants the patterns before the description, the other way round from zenity.
    return {"kdialog",
            "--title",
            question.title,
            saves ? "--getsavefilename" : "--getopenfilename",
            files::inSaveArea(question.name),
            question.patterns + "|" + question.kind};
}

// What the player chose, or nothing when this desktop lacks the program.
static std::optional<std::string> ask(std::vector<std::string> words) {
    // These point into the strings of `words`, which must stay unchanged until the program has
    // started. The list has to end with a null pointer.
    std::vector<char*> arguments;
    for (std::string& word : words) arguments.push_back(word.data());
    arguments.push_back(nullptr);

    int answers[2];
    // Both ends close themselves in the started program. Only the copy that adddup2 makes as its
    // standard output stays open there.
    if (pipe2(answers, O_CLOEXEC) != 0) return {};
    posix_spawn_file_actions_t actions;
    posix_spawn_file_actions_init(&actions);
    posix_spawn_file_actions_adddup2(&actions, answers[1], STDOUT_FILENO);
    pid_t program = 0;
    const bool started =
        posix_spawnp(&program, arguments[0], &actions, nullptr, arguments.data(), environ) == 0;
    posix_spawn_file_actions_destroy(&actions);
    // As long as this process held the writing end, the read loop below would never come to the
    // end of the data.
    close(answers[1]);

    int status = 0;
    // WNOHANG makes waitpid return 0 at once while the program runs, which leaves time to draw
    // between two looks.
    while (started && waitpid(program, &status, WNOHANG) == 0) {
        devices::pump();
        // Ended by this signal, the dialog counts as cancelled below, so no second program is
        // tried while the game quits.
        if (devices::quitAsked) kill(program, SIGTERM);
        drawFrame();
        devices::present();
        SDL_Delay(15);
    }
    // Presses made while the dialog was open must not reach the game in its next frame.
    devices::forgetPresses();

    std::string path;
    char part[4096];
    for (ssize_t length; started && (length = read(answers[0], part, sizeof part)) > 0;)
        path.append(part, std::size_t(length));
    close(answers[0]);
    // The programs end their answer with a line break, which isn't part of the name.
    if (path.ends_with('\n')) path.pop_back();
    // Exit status 1 is the cancel button. Any other end without output, such as status 127 for a
    // program that couldn't be run, counts as no answer.
    const bool cancelled = WIFSIGNALED(status) || WEXITSTATUS(status) == 1;
    if (!started || (!cancelled && path.empty())) return {};
    return cancelled ? "" : path;
}

static std::string ask(const Question& question, bool saves) {
    if (gameClock.simulated) return std::exchange(answer, "");
    const char* desktop = std::getenv("XDG_CURRENT_DESKTOP");
    const bool isKde = desktop && std::string(desktop).find("KDE") != std::string::npos;
    // The desktop's own program comes first and the other one second. The loop goes on only when
    // there was no answer, not when the player cancelled.
    for (const bool useKdialog : {isKde, !isKde}) {
        const auto path = ask((useKdialog ? kdialog : zenity)(question, saves));
        if (path) return *path;
    }
    const std::string path = files::inSaveArea(question.name);
    logLine("WARNING: No dialogs here, the file is " + path);
    SDL_ShowSimpleMessageBox(SDL_MESSAGEBOX_INFORMATION, question.title.c_str(), path.c_str(),
                             nullptr);
    return path;
}

std::string dialogs::open(const Question& question) { return ask(question, false); }

std::string dialogs::save(const Question& question) {
    const std::string path = ask(question, true);
    // From "*.txt *.json" this takes "*.txt", and then ".txt" as the ending. The first pattern
    // needs a dot, as substr() would throw without one.
    const std::string pattern = question.patterns.substr(0, question.patterns.find(' '));
    const std::string ending = pattern.substr(pattern.rfind('.'));
    if (path.empty() || path.ends_with(ending)) return path;
    const std::string whole = path + ending;
    // The dialog confirmed only the name as typed. For "roster" the file will be "roster.json",
    // which needs no question if it doesn't exist yet.
    if (!files::exists(whole)) return whole;
    // He was not asked whether this one may be replaced.
    Question again = question;
    // Offers the full name, so that the dialog itself asks about replacing it. Accepting it
    // returns at once, as the ending is already there.
    again.name = whole;
    return save(again);
}

int dialogs::number(const std::string& title, int offered) {
    const std::string shown = std::to_string(offered);
    std::optional<std::string> given =
        gameClock.simulated
            ? std::exchange(answer, "")
            : ask({"zenity", "--entry", "--text=" + title, "--entry-text=" + shown});
    if (!given) given = ask({"kdialog", "--inputbox", title, shown});
    // from_chars leaves `offered` as it was when the text doesn't start with a number or the
    // number doesn't fit, so cancelling keeps the offer. "12 points" gives 12.
    if (given) std::from_chars(given->data(), given->data() + given->size(), offered);
    return offered;
}

void dialogs::message(const std::string& text) {
    logLine("Message: " + text);
    if (gameClock.simulated) return;
    SDL_ShowSimpleMessageBox(SDL_MESSAGEBOX_INFORMATION, text.c_str(), text.c_str(), nullptr);
    // The box blocks until it is closed, and presses noted by then shouldn't act on the game.
    devices::forgetPresses();
}
