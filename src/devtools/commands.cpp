/*
 * Turns typed words into values, finds commands by name and holds the checks and text helpers that
 * commands share. The checks print their own refusal through `refuse`, so a command that fails one
 * can simply stop.
 */
#include "devtools/commands.h"

#include "devtools/console.h"
#include "shell/session.h"
#include "text/terms.h"

std::string lowerCase(std::string text) {
    for (char& letter : text) letter = char(std::tolower(static_cast<unsigned char>(letter)));
    return text;
}

Word stringGetValue(const std::string& word) {
    Word value{.text = word};
    const std::string small = lowerCase(word);
    if (small == "true" || small == "false") {
        value.truth = small == "true";
    } else if (value && word.find_first_not_of("0123456789") == word.npos) {
        value.number = std::strtod(word.c_str(), nullptr);
    } else {
        value.room = findRoom(word);
    }
    return value;
}

const Command* findCommand(const std::string& name) {
    // The tables are searched in this order, so the first of two equal names wins. Case matters.
    for (const auto commands : {toolCommands(), playerCommands(), worldCommands()}) {
        for (const Command& command : commands) {
            if (name == command.name) return &command;
        }
    }
    return nullptr;
}

Report refuse(const std::string& reason) {
    consoleOutput(reason, errorRed);
    // The empty report keeps `consoleInput` from printing a second answer.
    return {};
}

bool consoleAmountValid(const std::string& name, const Word& amount, int max) {
    // A word without a number fails here too, as an empty optional compares as less than any
    // value.
    if (amount.number >= 1 && amount.number <= max) return true;
    refuse(filled("{0} takes a number from 1 to {1}, e.g. {0} 5", name, max));
    return false;
}

bool careerIsLoaded(const std::string& name) {
    if (!session.careerMode) refuse(name + " needs a career loaded");
    return session.careerMode;
}

Shown::Shown(double number) : text(LocValue::written(number)) {}

std::string filled(const std::string& pattern, std::initializer_list<Shown> values) {
    std::string text;
    for (std::size_t i = 0; i < pattern.size(); ++i) {
        const bool isPlace = pattern[i] == '{' && i + 2 < pattern.size() && pattern[i + 2] == '}';
        // Without a place, -1 becomes the largest size_t, so the test fails and the character is
        // copied as it stands. "{7}" with two values also stays as typed.
        if (const auto place = std::size_t(isPlace ? pattern[i + 1] - '0' : -1);
            place < values.size()) {
            text += values.begin()[place].text;
            i += 2;
        } else {
            text += pattern[i];
        }
    }
    return text;
}
