// The screens outside a career.

#include "career/long/errands.h"
#include "data/room_names.h"
#include "engine/screen.h"
#include "engine/world.h"
#include "fight/boxer.h"
#include "frontend/menu.h"
#include "frontend/quick/fight.h"
#include "match/control.h"
#include "shell/save_slots.h"
#include "shell/session.h"
#include "shell/settings.h"
#include "shell/transition.h"
#include "stops.h"
#include "text/terms.h"
#include "text/toast.h"

// Puts the menu on its main page and on the row by hand, so it works from whichever page was open
// before.
static void openFromMenu(int row) {
    set("oMenu.state", "\"menu\"");
    set("oMenu.mainIndex", row);
    show({south});
}

// Each row of a page, with each of its values.
static void tryValues(int rows, int values) {
    // Goes left and then right by the given number of steps, and then down a row. With values that
    // stop at both ends, the way right passes them all if there are no more steps between the ends
    // than that.
    while (rows-- > 0) {
        for (const Button way : {left, right})
            for (int i = 0; i < values; ++i) press(way), frames(3);
        press(down);
    }
    look();
}

void visitMenus() {
    look();
    openFromMenu(5);  // quit?
    press(east);
    openFromMenu(4);  // no tapes
    openFromMenu(3);  // nobody famous
    set("hallOfFameFighters", R"([{"namesake": "Maximilian Thunder", "wins": 48, "losses": 12,
        "winsAmateur": 20, "winsBK": 11, "knockouts": 44, "titleDefenses": 12, "age": 41,
        "startYear": 1990, "displayYear": 2012}])");
    // A copy, since assign() replaces the very element it is taken from.
    const RecordFighterHOF great = settings.hallOfFameFighters[0];
    settings.hallOfFameFighters.assign(15, great);
    look();
    show({south, east});
    // One more is waiting to be let in, first with a free choice and then with the hall said to be
    // full.
    settings.hallOfFamePending = {great};
    first<oMenu>()->hofInduct = true;
    show({south, east, east, east});
    set("oMenu.hofConfirm", 1);  // the hall is full
    set("oMenu.confirmDisplay", "true");
    look();
    press(east);
    // Both are taken back, or the menu would still have somebody to induct when the career is
    // begun.
    settings.hallOfFamePending.clear();
    first<oMenu>()->hofInduct = false;

    openFromMenu(0);
    show({south, south, start, south, south, south});
    await("into the career", [] { return inRoom(rm_career); });
    // Now the first slot is taken, so the next visit to the slots shows a game in it.
    saveGame(0);
    goToRoom(rm_menu);
    frames(90);
    openFromMenu(0);
    show({down, south});
    // The messages are handed over one right after the other, so the 2000 frames below give them
    // time to pass.
    for (const std::string& key : keysLike("^MSG_SaveFailed|^ERR_|^UI_Tapes_.*(Msg|Failed)"))
        NewMessage(LocF(key, 30));
    frames(2000);
}

void visitOptions() {
    openFromMenu(2);
    constexpr struct {
        int rows, values;
    } pages[] = {{9, 2}, {11, 4}, {4, 1}, {9, 6}};  // all but the touch pad's and the language's
    for (const auto [rows, values] : pages) {
        show({south});
        if (first<oMenu>()->state == "graphics")
            show({down, south, east, up, up, south, east, down});
        tryValues(rows, values);
        // The values tried may have changed the window, so it goes back to its usual size before
        // the next page.
        screen::setFullscreen(false);
        screen::remake(canvasWidth, canvasHeight);
        show({east, down});
    }
    set("oMenu.state", "\"game\"");
    set("oMenu.gameIndex", 2);
    press(r1);
    for (int scheme = 0; scheme < 6; ++scheme) show({left});
    leaf(right, 6);
    leaf(down, 20);
    show({south});
    frames(400);

    set("oMenu.displayController", "false");
    set("oMenu.state", "\"options\"");
    set("oMenu.optionsIndex", 6);
    show({south, east, up});  // the lesson anew?
    textsRoll = true;
    show({south});
    // Shows the credits at ten places, from a tenth of the way down to the very end.
    for (int part = 1; part <= 10; ++part) {
        first<oMenu>()->creditsScroll = first<oMenu>()->creditsScrollMax * part / 10;
        look();
    }
}

// Row 2 of the main page leads to the options, and the roster is reached from there by its index.
static void openRoster() {
    openFromMenu(2);
    set("oMenu.optionsIndex", 4);
    press(south);
    look(60);
}

void visitRoster() {
    openRoster();
    show({south, south, start});
    goToRoom(rm_menu);  // and again, for what else can be done with him
    frames(5);
    openRoster();
    show({south, down, south, south, east});
    // The options are opened with south and closed with east again for each text.
    tryEach("^UI_Roster_Opt", [] { show({south, east}); });
    for (int page = 0; page < 4; ++page) {
        show({r1});
        tryValues(10, 3);
    }
    show({east});

    goToRoom(rm_quick);  // where he is now the player's own
    look();
    show({l1, start, south, south, up, south, start, down, south});
}

void visitQuickFight() {
    goToRoom(rm_quick);
    look();
    leaf(r1, 4);
    show({south, south});
    // Both corners get the same presses, so each fighter is chosen and confirmed in turn.
    for (int side = 0; side < 2; ++side) {
        show({south, right, down, left});
        press(start);
    }
    for (int side = 0; side < 2; ++side) {
        leaf(down, 2), leaf(down, 2);
        press(south);
    }
    show({right, left, left, south, south, south});
    // Makes sure of the page before its rows are tried, as the presses above would be just as
    // quiet on a wrong one.
    require(first<oQuickGame>()->state == "selectArena", "he doesn't get to the bout's rules");
    for (int row = 0; row < 8; ++row) {
        // One row at a time, because the first has more values than the others: ten steps each way
        // instead of five.
        tryValues(1, row == 0 ? 10 : 5);
    }
}

// Only lets time pass and presses nothing, so the bout has to get there by itself.
static void awaitBout(int state) {
    repeat(("the bout to its state " + std::to_string(state)).c_str(),
           [=] { return first<oControl>()->state == state; }, [] { frames(5); });
}

void visitBout() {
    set("fighterPlayer.nameID", '"' + std::string(longName) + '"');
    set("quickController1", -1);
    set("quickController2", 0);
    set("thisArena", 14);
    set("professionalStatus", 2);
    set("numberOfRounds", 12);
    // The globals above have to be set before the room is entered, so that the bout starts with
    // them.
    goToRoom(rm_match);
    frames(3);
    // Good only while the bout lasts. The last wait below therefore asks whether oControl exists
    // instead of using this.
    oControl& match = *first<oControl>();
    // The announcer gets a longer press than the other scenes, 40 instead of 1.
    repeat(
        "to the bell", [&] { return match.state == MatchState::fighting; },
        [&] { look(120), press(start, match.state == MatchState::announcer ? 40 : 1); });

    frames(30);
    // Were the game already paused, the start below would end the pause instead of opening it.
    if (session.paused) press(start);
    show({start, down, south, east, up, south});  // the pause, and its options
    for (int page = 0; page < 4; ++page) show({south, east, down});
    show({up, east, east});

    set("pBoxer.facialDamage.leftEye", 70);
    set("pBoxer[1].state", int(BoxerState::inactive));
    set("pBoxer.facialDamage.rightEye", 40);
    // The other boxer was made inactive above and is set free again only after the warnings, so
    // the wait isn't disturbed by him.
    repeat(
        "told to wipe the blood off", [&] { return match.wipePromptTimer >= 60; },
        [] { frames(5); });
    look();
    match.warningName = longName;
    match.takePoint = true;
    // The state is set by hand to bring up the referee's words, here with the longest name, and
    // goes back to fighting before the round runs on.
    match.state = MatchState::backToMarks;
    tryEach("^UI_Fight_(Warning|PointDeduction)", [] { look(4); });
    match.state = MatchState::fighting;
    set("pBoxer[1].state", int(BoxerState::free));
    // One second is left, so the round soon ends and leads to the corner.
    match.countdown_seconds = 1;
    awaitBout(MatchState::corner);
    look(60);  // the cut-man's lesson
    press(start);
    look(60);
    set("oCornerArm.x", 252);  // on the swollen eye
    set("oCornerArm.y", 218);
    look();
    tryEach("^UI_CornerGame_Zone(Left|Right|Nose|Lips)");
    tryEach("^UI_CornerGame_Cond");
    tryEach("^UI_CornerGame_(Use|InGood)");
    // Held down until the second call, as the prompts belong to work under way, which a short
    // press wouldn't show.
    devices::padButton(0, west, true);
    look(80);
    set("oCornerArm.saturation[0]", 0);
    look();
    devices::padButton(0, west, false);
    show({r1});
    repeat(
        "to the corner", [&] { return match.cornerGameIndex == 1; }, [] { frames(5); });
    // The corner's words are tried on each of the three tabs, since the space they have may
    // differ.
    for (int tab = 0; tab < 3; ++tab) {
        look();
        tryEach("^D_Corner_");
        press(r1);
    }
    press(start, 60);
    awaitBout(MatchState::fighting);

    frames(200);
    set("pBoxer.state", int(BoxerState::falling));
    set("pBoxer.cleanKO", "true");
    set("pBoxer.pugFlashKO", "true");
    // The fall and what follows are seen at four moments, 150 frames apart, before the end of the
    // bout is awaited.
    for (int i = 0; i < 4; ++i) look(150);
    awaitBout(MatchState::knockedOutOne);
    look(120);
    tryEach("^UI_WinType_");
    show({start, west, start});
    // Goes through the pages after the bout, looking at each, until the ring is gone.
    repeat(
        "out of the ring", [] { return !exists<oControl>(); },
        [] {
            look(90), show({r1, start});
        });

    goToRoom(rm_menu);
    frames(90);
    // After a bout this row has something to show, while visitMenus sees it empty.
    openFromMenu(4);  // the tape
    show({west, east, south});
    look(120);
    show({south});
}
