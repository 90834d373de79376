#pragma once
// The ways to all the game's screens. Each begins at the main menu of a game that has just been
// started, and may end anywhere.

#include <functional>
#include <initializer_list>
#include <string>
#include <string_view>
#include <vector>

#include "career/long/hands.h"
#include "proofreader.h"

// front_stops.cpp
void visitMenus();
void visitOptions();
void visitRoster();
void visitQuickFight();
void visitBout();

// career_stops.cpp
void visitHome();
void visitComputer();
void visitWeek();
void visitPopups();
void visitMail();
void visitSunday();
void visitStory();
void visitTalk();
void visitWork();
void visitCasino();
void visitLesson();
void visitTour();

// ---- On the way ----

inline constexpr Button south = Button::south, east = Button::east, west = Button::west,
                        up = Button::up, down = Button::down, left = Button::left,
                        right = Button::right, l1 = Button::l1, r1 = Button::r1,
                        start = Button::start;

inline constexpr const char* longName = "Maximilian Thunder";

// Changes something by its name, as a script does. The value is JSON.
void set(std::string_view name, std::string_view value);
void set(std::string_view name, double value);

void show(std::initializer_list<Button> buttons);  // a look after each press
void leaf(Button button, int times);               // through a list: one look, at the end

std::vector<std::string> keysLike(const char* pattern);  // of all texts; a regular expression
void speak(const std::string& language);

// For texts of which a screen shows one or the other: each in its turn stands in for all of them,
// and `act` shows it.
void tryEach(
    const char* pattern, const std::function<void()>& act = [] { frames(4); });
