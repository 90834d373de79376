// Every screen in every language, under the proofreader's eyes.
//
//     fit                       all of it
//     fit mail de               one stop, or "all"; one language
//     fit mail de /tmp/seen     and pictures, into that folder
//
// Each stop is played in each language in a game of its own, so that no text is left over from
// another language.

#include <sys/wait.h>
#include <unistd.h>

#include <filesystem>
#include <map>
#include <regex>
#include <sstream>

#include "app/game_state.h"
#include "app/start.h"
#include "career/long/errands.h"
#include "data/room_names.h"
#include "engine/clock.h"
#include "engine/fields.h"
#include "engine/files.h"
#include "engine/life.h"
#include "engine/names.h"
#include "own_saves.h"
#include "stops.h"
#include "text/labels.h"
#include "text/terms.h"

// The name is what the command line asks for and what a visit is reported under.
static constexpr struct Stop {
    std::string_view name;
    void (*visit)();
} stops[] = {
    {"menus", visitMenus},       {"options", visitOptions}, {"roster", visitRoster},
    {"quick", visitQuickFight},  {"bout", visitBout},       {"home", visitHome},
    {"computer", visitComputer}, {"week", visitWeek},       {"popups", visitPopups},
    {"mail", visitMail},         {"sunday", visitSunday},   {"story", visitStory},
    {"talk", visitTalk},         {"work", visitWork},       {"casino", visitCasino},
    {"lesson", visitLesson},     {"tour", visitTour},
};

// ---- On the way ----

void set(std::string_view name, std::string_view value) {
    // The game's globals are gathered anew for each call and written by name. An unknown name or a
    // value that doesn't fit stops the visit, so a renamed field can't go unnoticed.
    Fields globals;
    gameState(globals);
    require(writeName(globals, name, value), std::string(name) + " can't be " + std::string(value));
}

void set(std::string_view name, double value) { set(name, LocValue::written(value)); }

void show(std::initializer_list<Button> buttons) {
    for (const Button button : buttons) press(button), look();
}

// Looks only once, at the end, unlike show(). With no times at all it still looks.
void leaf(Button button, int times) {
    while (times-- > 0) press(button), frames(3);
    look(3);
}

// Read once and left unchanged. tryEach alters copies of it and needs this one to go back to.
static const std::string& termsFile() {
    static const std::string file = files::read(files::inGameData("loc/loc_terms.tsv")).value();
    return file;
}

std::vector<std::string> keysLike(const char* pattern) {
    const std::regex wanted(pattern);
    std::vector<std::string> keys;
    std::istringstream rows(termsFile());
    for (std::string row; std::getline(rows, row);) {
        // Only the key is matched, not the texts. The search finds a pattern anywhere in it, hence
        // the ^ in most patterns.
        row = row.substr(0, row.find('\t'));
        if (std::regex_search(row, wanted)) keys.push_back(row);
    }
    // A pattern that finds nothing would otherwise pass as a visit without faults.
    require(!keys.empty(), std::string("no key is like ") + pattern);
    return keys;
}

void speak(const std::string& language) {
    LocSetLanguage(language);
    LocRefreshAfterLanguageChange();
}

// Gives all keys of the group the same text, one text after another. With keys A, B and C, the
// second turn makes all three say what B says, so whichever the screen shows, B's text is seen in
// its place.
void tryEach(const char* pattern, const std::function<void()>& act) {
    const std::string language = LocGetLanguage();
    const std::vector<std::string> keys = keysLike(pattern);
    for (const std::string& key : keys) {
        // The newline and the tab around the key keep it from matching a part of a longer one. The
        // position found is that of the tab, so row holds the cells of all languages and can be
        // put behind any key.
        const std::size_t cells = termsFile().find('\n' + key + '\t') + 1 + key.size();
        const std::string row = termsFile().substr(cells, termsFile().find('\n', cells) - cells);
        std::string file = termsFile();
        for (const std::string& other : keys) file += '\n' + other + row;  // the last row counts
        useTermsFile(file);
        speak(language);
        act();
    }
    // Without this, the group would go on saying its last text in the rest of the visit.
    useTermsFile(termsFile());
    speak(language);
}

// ---- The run ----

static std::string nameOf(const Stop& stop, const std::string& language) {
    return language + "-" + std::string(stop.name);
}

[[noreturn]] static void play(const Stop& stop, const std::string& language,
                              const std::string& folder) {
    if (folder.empty()) setenv("GALLIUM_NOOP", "1", 1);  // nobody looks at the pixels
    useOwnSaveArea();
    LocSetLanguage(language);
    // Both seeds and the date are fixed, so that a fault found once can be found again.
    chance.seed(1);
    fancy.seed(1);
    gameClock.setDate(46143.5);  // noon of 1 May 2026
    startGame({.windowWidth = 800, .windowHeight = 450, .simulated = true});
    beginProofreading(nameOf(stop, language), folder);
    devices::padFound(0);
    look(70);
    press(Button::south);
    set("oInit.state", 1);
    goToRoom(rm_menu);
    frames(5);
    // The language was chosen before the start, and starting could have changed it.
    require(LocGetLanguage() == language, "the game speaks another language");
    stop.visit();
    endGame();
    // Leaves the child process here, so that it never returns to main's loop. The exit code tells
    // the parent whether there were faults.
    std::exit(faultsFound() > 0);
}

int main(int count, char** arguments) {
    const auto argument = [&](int i, const char* otherwise) -> std::string {
        return i < count ? arguments[i] : otherwise;
    };
    const auto isAsked = [&](int i, std::string_view name) {
        // A missing argument and "all" both mean each of them.
        return argument(i, "all") == "all" || argument(i, "") == name;
    };
    if (count > 3) std::filesystem::create_directories(arguments[3]);
    int played = 0, failed = 0;
    std::map<pid_t, std::string> running;
    const auto waitForOne = [&] {
        int status = 0;
        const auto visit = running.extract(wait(&status));
        // Not only a visit with faults gives another status than 0, but also one ended by a
        // signal.
        if (status == 0) return;
        ++failed;
        std::printf("%s: went wrong\n", visit.mapped().c_str());
        std::fflush(stdout);  // or the next game would print it again
    };
    for (const Stop& stop : stops) {
        for (const std::string& language : allLanguages()) {
            if (!isAsked(1, stop.name) || !isAsked(2, language)) continue;
            // No more than four games run at once.
            if (running.size() == 4) waitForOne();
            const pid_t game = fork();
            if (game == 0) play(stop, language, argument(3, ""));
            running[game] = nameOf(stop, language);
            ++played;
        }
    }
    while (!running.empty()) waitForOne();
    std::printf("%d of %d visits went wrong\n", failed, played);
    // Nothing played is a failure too, as with a misspelt stop or language.
    return failed > 0 || played == 0;
}
