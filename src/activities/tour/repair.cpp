/*
 * Mends a tour that stopped in the middle of a scene, going by tour.progress: the scene's begun
 * flag is cleared so that it can play again. An approachFight broken off on a day other than
 * Friday is counted as done instead.
 */
#include "activities/tour_gate.h"
#include "data/career/calendar.h"
#include "data/career/story.h"
#include "engine/log.h"
#include "shell/settings.h"

void TutorialRepairInterrupted() {
    constexpr int friday = 5;
    Tutorial& tour = story.tutorial;
    if (tour.progress == 1 && tour.approachFight && calendar.activeDay != friday) {
        logLine("Tutorial repair: approachFight was interrupted off a Friday, completing it");
        // The switch below already sees the 2, so it looks at showVitals and leaves approachFight
        // set.
        tour.progress = 2;
        settings.progressTracking.completedTutorial = true;
    }
    const auto replay = [&](const std::string& name, bool& begun) {
        const std::string when =
            tour.progress > 0 ? " at progress " + std::to_string(tour.progress) : "";
        if (begun)
            logLine("Tutorial repair: " + name + " was interrupted" + when + ", replaying it");
        begun = false;
    };
    switch (tour.progress) {
        case 0:
            // Once showAdvance has begun, the tour is past the inventory, which mustn't be
            // replayed.
            if (!tour.showAdvance) replay("showInventory", tour.showInventory);
            break;
        case 1: replay("approachFight", tour.approachFight); break;
        case 2: replay("showVitals", tour.showVitals); break;
        case 3: replay("newSkillpoint", tour.newSkillpoint); break;
        case 4: replay("showChamp", tour.showChamp); break;
        case 5: replay("showLicense", tour.showLicense); break;
    }
}
