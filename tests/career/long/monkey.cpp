// Random buttons and fingers from a professional's hub, drawn. Wherever they lead, the way back to
// the menu is open, and all is true there.
//
//     monkey 60 [SEED]      so many minutes of the game's time, not counting the ways back

#include <cstdlib>

#include "app/start.h"
#include "errands.h"
#include "hands.h"
#include "own_saves.h"
#include "truths.h"

int main(int count, char** words) {
    const long minutes = count > 1 ? std::atoi(words[1]) : 1;
    useOwnSaveArea();
    switchOn(true);
    if (count > 2) habits.luck.seed(std::uint64_t(std::atoi(words[2])));
    habits.roundSeconds = 3;
    habits.atMenu = checkAtMenu;

    int careers = 0;
    for (long left = minutes * 3600; left > 0; ++careers) {
        beginCareer();
        growUp();
        do {
            const auto before = gameClock.frame;
            monkeyAround(300);
            left -= long(gameClock.frame - before);
        } while (backToMenu() && left > 0);
    }
    std::printf("%ld minutes in %d careers, up to %d\n", minutes, careers, calendar.displayYear);
    endGame();
}
