// What the frames of a career cost the game thread: a bout, every screen of the hub, the work.

#include <time.h>

#include <algorithm>

#include "ai/knowledge/mode.h"
#include "app/start.h"
#include "career/long/errands.h"
#include "career/long/hands.h"
#include "data/career/booking.h"
#include "data/room_names.h"
#include "engine/world.h"
#include "fight/boxer.h"
#include "match/control.h"
#include "own_saves.h"
#include "shell/save_slots.h"
#include "shell/session.h"
#include "shell/transition.h"

// Prints a line for each situation with the CPU milliseconds of a frame and their ratio to the
// first bout. main() starts one career and walks it through the rooms and hub screens, and
// measure() times whole frames there with costOf(). The order matters: the first call of measure()
// sets the yardstick, and later steps work on the career as earlier ones left it. The clock counts
// the CPU time of this thread alone, so waiting and the work of other threads are left out.
static double milliseconds() {
    timespec now;
    clock_gettime(CLOCK_THREAD_CPUTIME_ID, &now);
    return double(now.tv_sec) * 1e3 + double(now.tv_nsec) / 1e6;
}

// The middle one of five measurements, each of so many times.
static double costOf(auto work, int times) {
    double costs[5];
    for (double& cost : costs) {
        const double before = milliseconds();
        for (int i = 0; i < times; ++i) work();
        cost = (milliseconds() - before) / times;
    }
    // Sorting puts the median at index 2, so one or two disturbed batches can't shift the result
    // far.
    std::ranges::sort(costs);
    return costs[2];
}

// The first thing measured is the yardstick. In its first frames a screen makes the driver grow.
static void measure(const char* what, int times = 400) {
    const double cost = costOf([] { runFrame(), devices::present(); }, times);
    // Being static, this is set in the first call and kept: that line shows 1.00, and a screen of
    // 0.5 ms after a bout of 2 ms shows 0.25.
    static const double bout = cost;
    std::printf("%-28s %10.3f %10.2f\n", what, cost, cost / bout);
}

static void measureBout(const char* what, bool opponentLearns) {
    pugilistSwitch.pugilist = opponentLearns;
    goToRoom(rm_match);
    await("to the ring", [] { return exists<oControl>(); });
    // The condition is the state of the fight itself, so the number of presses needed for the
    // introduction needn't be known here.
    repeat(
        "to the bell", [] { return first<oControl>()->state == MatchState::fighting; },
        [] { press(Button::start), frames(15); });
    // The computer takes over player one, so the bout goes on without button presses while 200
    // frames are timed five times over.
    first<oControl>()->p1->controller = Controller::computer;
    frames(120);
    measure(what, 200);
    goToRoom(rm_career);
    frames(60);
}

static void measureHub() {
    using enum HubState;
    constexpr std::pair<const char*, HubState> screens[] = {{"hub menu", menu},
                                                            {"card", schedule},
                                                            {"appearance", appearance},
                                                            {"skills", skills},
                                                            {"gym", gym},
                                                            {"health", health},
                                                            {"fridge", fridge},
                                                            {"champions", champions},
                                                            {"manuals", guides},
                                                            {"desktop", desktop},
                                                            {"inbox", inbox},
                                                            {"shops", shopHub},
                                                            {"item shop", itemShop},
                                                            {"gear shop", gearShop},
                                                            {"drug shop", drugShop},
                                                            {"licences", licences},
                                                            {"meal plan", mealPlan},
                                                            {"jobs", jobs},
                                                            {"dark web", darkWeb},
                                                            {"gambling", gambling},
                                                            {"weigh-in", weighIn}};
    for (const auto& [name, screen] : screens) {
        hub().show(screen);
        // These frames go by untimed, which keeps the opening of a screen out of its figure.
        frames(30);
        measure(name);
    }
    // Without an opponent the schedule screen is measured a second time, as the ladder. The flag
    // isn't put back, so this has to follow the loop, whose screens are measured with the booking
    // as it was.
    booking.hasOpponent = false;
    hub().show(schedule);
    measure("ladder");
    hub().show(menu);
}

static void measureWork(const char* what, RoomId room) {
    goToRoom(room);
    frames(30);
    // Start is pressed once the room has run for 30 frames, and 240 more pass before the timing
    // begins.
    press(Button::start);
    frames(240);
    measure(what, 100);
}

int main() {
    useOwnSaveArea();
    switchOn(true);
    habits.roundSeconds = 1;
    beginCareer();
    growUp();

    measureBout("bout", false);
    measureBout("bout, opponent who learns", true);
    measureHub();
    // Five batches of four saves, 20 in all. It calls costOf() directly, so the line has no ratio
    // to the bout.
    std::printf("%-28s %10.3f\n", "saving the career", costOf([] { saveGame(0); }, 4));
    measureWork("heavy bag", rm_heavybagCombo);
    measureWork("lake", rm_fishing);
    endGame();
}
