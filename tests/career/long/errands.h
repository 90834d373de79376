#pragma once
// What a player does in a career, by buttons. Each errand begins and ends at the hub's idle menu.

#include <functional>

#include "activities/gym/sparring.h"
#include "career/hub/hub.h"
#include "engine/random.h"

oCareer& hub();

// ---- In and out ----

void switchOn(bool drawn = false);  // starts the game, up to its main menu
void enterFirstSlot();              // from the main menu; what follows is the game's affair
void beginCareer();                 // from the main menu, in the first slot, without the tour
void resumeCareer();                // the same, when it is saved there
void leaveAndReturn();              // to the main menu, and into the saved career again
void retire();                      // up to the main menu

// A career's beginning, step by step.
void nameBoxer();  // from the main menu to the hub's first frame
void skipTour();   // as soon as his boxer is made
void takeTour();   // all of it: the lesson in the ring, and eight short bouts

// Who boxes for him when it comes to a bout.
enum class Boxing {
    computer,
    computerAgainstTiredMan,
    randomButtons,
};
struct Habits {
    Boxing boxing = Boxing::computer;
    int roundSeconds = 0;     // 0: as the game has them
    Random luck;              // his own, not the game's
    bool metLearner = false;  // in a bout, and not by running into the avoided man
    std::function<void()> atMenu = [] {};
};
extern Habits habits;

// Sits through whatever the game shows, a bout too. False: the career has ended meanwhile.
bool backToMenu();

// ---- The week ----

bool callOut(int place);  // false: that man isn't to be had
bool endDay();            // on the day of the bout, that is the bout; false as in backToMenu()
void spendSkillPoints();
void seeDoctor();
void orderMealAndEat();
// At the gym. False: it can't be had.
bool train(int row, int line);  // of the gym's door, and of its choice of drills
bool spar(const SparChoice& choice);
// Jobs by their rows on the board. False: he is turned away.
bool applyFor(int job);  // ends at the place of work
bool work(int job);

// ---- At the computer ----

void takeLicence(int licence);
void buyBackLicence();
void enterCodeFromMail();
bool buy(int item);  // false: none today, or he can't pay or carry it
void use(int item);

// ---- Short cuts ----

// A new boxer is given level and money, and becomes a professional with a past: a bout against the
// opponent who learns, the next one booked, the dark web open, things in bag and fridge.
void growUp();

// Random buttons and fingers, anywhere but in the options and at retirement's door.
void monkeyAround(int presses);
