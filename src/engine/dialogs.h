#pragma once
// Asks the player for a file or a number, with the dialogs of his desktop.
//
//     const std::string path = dialogs::save({.title = title, .name = "roster.json",
//                                             .kind = "Rosters", .patterns = "*.json"});
//     if (path.empty()) return;  // he changed his mind
//
// Meanwhile the world stands still, but the window is still drawn. On a desktop without such
// dialogs the file has a fixed place in the save area, and a message names it.

#include <string>

namespace dialogs {

struct Question {
    std::string title;
    std::string name;      // the file that is offered, in the save area
    std::string kind;      // what such files are called
    std::string patterns;  // and how their names end: "*.txt *.json"
};

std::string open(const Question& question);
std::string save(const Question& question);  // the name always ends as the first pattern does

int number(const std::string& title, int offered);  // what was offered, unless he gives another
void message(const std::string& text);              // waits until he has read it

// For scripts, which see no dialogs: answers the next one. Empty: cancelled, as without an answer.
void answerNext(const std::string& path);

}  // namespace dialogs
