#pragma once
// What the console can run. A command is a row of a table: its name, which is typed as one word or
// two ("add cash" runs addCash), and a function of the words that follow. It tests them before it
// changes anything.

#include <optional>
#include <span>
#include <string>
#include <vector>

#include "engine/rooms.h"

// A typed word, and what it can stand for.
struct Word {
    std::string text;                   // empty: it was left out
    std::optional<bool> truth = {};     // "true" and "false", in any case
    std::optional<double> number = {};  // nothing but digits
    RoomId room = RoomId::none;

    explicit operator bool() const { return !text.empty(); }
};
Word stringGetValue(const std::string& word);

struct Arguments {
    std::vector<Word> words;

    Word operator[](std::size_t place) const { return at(place, ""); }
    Word at(std::size_t place, const std::string& otherwise) const {
        return place < words.size() ? words[place] : stringGetValue(otherwise);
    }
};

// The command's answer in one line. None: it has said all by itself.
using Report = std::optional<std::string>;

struct Command {
    const char* name;
    Report (*run)(const Arguments&);
};
const Command* findCommand(const std::string& name);  // null when there is none

std::span<const Command> toolCommands();    // the tools, files and controls
std::span<const Command> playerCommands();  // the player's own numbers
std::span<const Command> worldCommands();   // rivals, the mob, the booked opponent

std::string resetCareer();  // deletes all three careers and the hall of fame, without asking

// ---- For commands ----

// Says in red why a command does nothing.
Report refuse(const std::string& reason);

// These say by themselves what is wrong. `name` is the command as it is typed.
bool consoleAmountValid(const std::string& name, const Word& amount, int max = 20);
bool careerIsLoaded(const std::string& name);

void turnProfessional();  // at once, and for nothing

std::string lowerCase(std::string text);

// "{0} of {1}", with values in their places.
struct Shown {
    Shown(std::string text) : text(std::move(text)) {}
    Shown(const char* text) : text(text) {}
    Shown(bool truth) : text(truth ? "true" : "false") {}
    Shown(double number);
    Shown(int number) : Shown(double(number)) {}
    Shown(std::size_t number) : Shown(double(number)) {}
    std::string text;
};
std::string filled(const std::string& pattern, std::initializer_list<Shown> values);
template <class... Values>
std::string filled(const std::string& pattern, const Values&... values) {
    return filled(pattern, std::initializer_list<Shown>{Shown(values)...});
}
