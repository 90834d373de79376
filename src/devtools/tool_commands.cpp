// The console's commands for the tools, the player's files and his controls.

#include <charconv>

#include "career/hub/hub.h"
#include "career/hub/tour.h"
#include "data/career/people.h"
#include "data/career/training.h"
#include "data/new_career.h"
#include "devtools/commands.h"
#include "devtools/console.h"
#include "devtools/measuring_box.h"
#include "engine/binding.h"
#include "engine/clock.h"
#include "engine/files.h"
#include "engine/log.h"
#include "engine/world.h"
#include "input/custom_scheme.h"
#include "input/players.h"
#include "shell/gfx.h"
#include "shell/save_slots.h"
#include "shell/session.h"
#include "shell/settings.h"
#include "shell/settings_file.h"
#include "shell/transition.h"

// ---- Tools ----

static const char* onOrOff(bool on) { return on ? "Enabled" : "Disabled"; }

// Flips the flag first and then reads it back, so the report names the new state: a call while it
// is off answers "God mode Enabled".
static Report godMode(const Arguments&) {
    debug_godMode = !debug_godMode;
    return filled("God mode {0}", onOrOff(debug_godMode));
}

// debug_measuringBox does the switching. The report then tests dbg_measuring as a truth value, so
// it has to be built after that call.
static Report measureBox(const Arguments&) {
    debug_measuringBox();
    return filled("UI Measuring box {0}", onOrOff(bool(dbg_measuring)));
}

// Passes the opposite of the present view, then reads debug_bboxDrawEnabled again for the report
// instead of assuming that the request took effect.
static Report boundingBox(const Arguments&) {
    showBoundingBoxes(!debug_bboxDrawEnabled);
    return filled("Bounding box view {0}", onOrOff(debug_bboxDrawEnabled));
}

// Sets the height of the fight surface. With no argument it goes back to 540.
static Report fightRes(const Arguments& given) {
    const std::optional<double> height = given.at(0, "540").number;
    // An empty optional differs from each of the three heights, so a word that is no number is
    // refused here too, and *height below is sure to hold a value. The comparison is exact: 720.5
    // is refused.
    if (height != 540 && height != 720 && height != 900)
        return refuse("fight res takes 540, 720 or 900, e.g. fight res 720");
    // Only the height is stored. The width in the report is worked out at 16:9, multiplying before
    // dividing so that whole numbers lose nothing: 720 * 1600 / 900 = 1280, and 540 gives 960.
    gfx.fightSurfaceH = int(*height);
    return filled("Fight resolution now {0}x{1}", gfx.fightSurfaceH * 1600 / 900, *height);
}

// ---- Files ----

constexpr int slots = 3;

// Lays out one fighter as four lines, the last three indented by a tab. The skills are read by
// position, so the labels SPD, PWR, AGI, STA, HRT and CHN must stay in the order of indices 0 to
// 5.
static std::string _fighter_get_string(const Fighter& one) {
    const Skills& skill = one.skill;
    return filled("{0}, proRank: {1}, bkRank: {2}\n", one.nameID, one.ranking, one.rankingBK) +
           filled("\t>IQ: {0}, Age: {1}, Level: {2}\n", one.boxingIQ, one.age, one.level) +
           filled("\t>Purse: {0}, Weight/Height {1}/{2}, Scarring: {3}\n", one.purse, one.weight,
                  one.height, one.scarTissue) +
           filled("\t>SKILS: SPD:{0}, PWR:{1}, AGI:{2}, STA:{3}, HRT:{4}, CHN:{5}\n", skill[0],
                  skill[1], skill[2], skill[3], skill[4], skill[5]);
}

// Builds the whole text in memory and writes it in one go, with a blank line after each fighter.
// An empty ladder gives an empty text, which is still written.
static void exportLadder(const Ladder& ladder, const char* league, const char* stem) {
    std::string text;
    for (const FighterRef& fighter : ladder) text += _fighter_get_string(*fighter) + "\n";
    // The clock's milliseconds, cut to a whole number, go into the name so that a later export
    // gets a file of its own.
    const std::string path =
        files::inSaveArea(stem + std::to_string(long(gameClock.milliseconds())) + ".txt");
    // Success and failure are both reported here, as the caller gets nothing back.
    if (files::write(path, text)) {
        consoleOutput(filled("{0} fighters exported to {1} successfully", league, path));
    } else {
        refuse(filled("{0} fighters Could not be exported to {1}", league, path));
    }
}

// The two ladders are exported independently: if the first can't be written, the second is still
// tried. The report is empty because exportLadder has already told the outcome of each.
static Report exportFighters(const Arguments&) {
    exportLadder(people.proFighter, "Pro", "fighterExportPros_");
    exportLadder(people.bkFighter, "BK", "fighterExportBK_");
    return {};
}

// Wipes what belongs to careers and keeps the player's preferences. It isn't static and returns a
// plain string, so it can be called without the console's Arguments; the command table wraps it in
// a lambda that turns the string into a Report.
std::string resetCareer() {
    int cleared = 0;
    for (int slot = 0; slot < slots; ++slot) {
        // An empty slot is passed over without being counted or refused, so with saves in slots 0
        // and 2 only, the final report says 2.
        if (!saveExists(slot)) continue;
        if (deleteGame(slot)) {
            ++cleared;
        } else {
            // A slot that can't be deleted is reported, but the loop goes on to the next one.
            refuse(filled("Slot {0} could not be cleared - see the output log", slot));
        }
    }
    // These files are kept apart from the saves, so they are removed in a pass of their own, which
    // also covers slots that had no save.
    for (int slot = 0; slot < slots; ++slot)
        files::remove(filled("savedata/slot_md_{0}.json", slot));

    // These records live in the settings and not in a slot, so deleting the saves doesn't touch
    // them. They are emptied in memory first, and saveSettings then stores the emptied state.
    settings.progressTracking = {};
    settings.hallOfFameFighters.clear();
    settings.hallOfFamePending.clear();
    settings.totalHOF = 0;
    training.bestScores = {};
    saveSettings();

    for (const char* line :
         {"Style history cleared - the coach will teach the fundamentals again.",
          "Preferences kept - control config, Custom bindings, volume, language.",
          "Main Menu > Career > pick an empty slot to run the tutorial from the top."}) {
        // Each line goes to the console and to the log, so the reset can also be traced
        // afterwards.
        consoleOutput(line);
        logLine(line);
    }
    return filled(
        "Career reset: {0} slot(s) cleared (.backup kept), style history + HOF + best scores wiped",
        cleared);
}

// ---- Controls ----

constexpr std::string_view keyPrefix = "key:";

// A key's code is that of its capital letter or its digit.
static bool CustomKeyIsBindable(int code) {
    // Small letters fail this test: 'a' is 97, outside 65 to 90. Callers must turn a typed key
    // into its capital first, as bindKey does.
    return (code >= 'A' && code <= 'Z') || (code >= '0' && code <= '9');
}

// The stored form of a key, which boundKey reads back: 'A' has code 65 and becomes "key:65".
static std::string CustomKeyEntry(int code) {
    return std::string(keyPrefix) + std::to_string(code);
}

// Turns a stored entry back into a key, or gives nothing if the entry is for something other than
// a bindable key. Letters come back small, unlike the stored code: "key:65" gives 97, which is
// 'a', while "key:49" stays 49, the digit 1.
std::optional<int> boundKey(const std::string& entry) {
    if (!entry.starts_with(keyPrefix)) return {};
    int code = 0;
    // If no number follows the prefix, code keeps its 0, which isn't bindable, so the next test
    // turns the entry down.
    std::from_chars(entry.data() + keyPrefix.size(), entry.data() + entry.size(), code);
    if (!CustomKeyIsBindable(code)) return {};
    return std::tolower(code);
}

static std::string upperCase(std::string text) {
    // toupper is defined only for unsigned char values and EOF. The cast keeps a character beyond
    // ASCII from arriving as a negative number.
    for (char& letter : text) letter = char(std::toupper(static_cast<unsigned char>(letter)));
    return text;
}

// Looks through the actions in the order of their numbers and takes the first whose name matches
// exactly, capitals included.
static std::optional<Action> actionNamed(const std::string& name) {
    for (int i = 0; i < actionCount; ++i) {
        if (name == actionName(Action(i))) return Action(i);
    }
    return {};
}

// Players are counted from 0 here but from 1 in the reports. A word that isn't a number compares
// unequal to both and is refused like a 2. The refusal is made here, so callers answer an empty
// result with an empty report.
static std::optional<int> playerOf(const Word& index) {
    if (index.number == 0 || index.number == 1) return int(*index.number);
    refuse("The player is 0 or 1");
    return {};
}

// The checks run from action to player to key, and nothing is changed until those needed have
// passed. Without a key, the action's binding is cleared instead of set.
static Report bindKey(const Arguments& given) {
    const std::string name = given[0].text, key = given[1].text;
    if (name.empty()) return "bind key <action> <key char> [player] - see show binds";
    const std::optional<Action> action = actionNamed(name);
    if (!action) return filled("No Custom action called {0} - see show binds", name);
    const std::optional<int> player = playerOf(given.at(2, "0"));
    if (!player) return {};
    if (key.empty()) {
        CustomControlsSet(*action, {}, *player);
        return filled("{0} cleared", name);
    }
    // Only the first character counts, as a capital: "q" becomes 81, and is stored as "key:81".
    // The cast keeps the code from 0 to 255, so the message below never shows a negative one.
    const int code = static_cast<unsigned char>(upperCase(key)[0]);
    if (!CustomKeyIsBindable(code))
        return filled("Key {0} ({1}) is not bindable - no glyph for it, or it is reserved", key,
                      code);
    CustomControlsSet(*action, {CustomKeyEntry(code)}, *player);
    saveSettings();
    return filled("{0} bound to key {1} for player {2}", name, upperCase(key), *player + 1);
}

// Prints one line for each action, with several entries joined by " + " and "-" for an action
// without any.
static Report showBinds(const Arguments& given) {
    const std::optional<int> player = playerOf(given.at(0, "0"));
    if (!player) return {};
    for (int i = 0; i < actionCount; ++i) {
        std::string entries;
        for (const std::string& entry : customBinding(Action(i), *player)) {
            const std::optional<int> key = boundKey(entry);
            if (!entries.empty()) entries += " + ";
            // boundKey gives small letters, so they are raised again for display: "key:65" is
            // shown as "key A". An entry that is no key is printed as it stands.
            entries += key ? "key " + upperCase({char(*key)}) : entry;
        }
        consoleOutput(
            filled("  {0} = {1}", actionName(Action(i)), entries.empty() ? "-" : entries));
    }
    return filled("Custom map for player {0}", *player + 1);
}

// Shows the chain from device to player: the connected pads, then the versus settings, then for
// each player the pad given to him next to the one binding reads for him, so that a difference
// between the two can be seen.
static Report showInput(const Arguments&) {
    std::string pads;
    for (int slot = 0; slot < devices::padSlots; ++slot) {
        if (!devices::pad(slot).connected) continue;
        if (!pads.empty()) pads += ", ";
        pads += filled("{0} ({1})", slot, devices::pad(slot).nature.type);
    }
    // This must wait until the loop is done, since only then is an empty list known to mean that
    // no pad is connected.
    consoleOutput("  pads connected: " + (pads.empty() ? "none" : pads));
    consoleOutput(filled("  versus mode: {0} (player 2 keyboard fallback: {1})", inputs.inputVersus,
                         inputs.inputVersusKeyboard));
    for (const int player : {0, 1}) {
        consoleOutput(filled("  player {0}: was given pad {1}, reads pad {2}, touch screen: {3}",
                             player + 1, inputs.inputPadOwner[player], binding::padOf(player),
                             binding::usesTouch(player)));
    }
    return "Input source policy: a pad for each player, else the touch screen";
}

// ---- The game's own functions, by their names ----

static Report outcome(bool success) { return success ? Report("true") : refuse("false"); }

// The game's function is a template parameter and not an argument, so each one yields a plain
// function of the shape that the command table needs.
template <bool (*function)(int)>
static Report withSlot(const Arguments& given) {
    // Without an argument the command works on the slot in session.loadIndex.
    const std::optional<double> slot = given.at(0, std::to_string(session.loadIndex)).number;
    if (!slot || *slot >= slots) return refuse("The slot is 0, 1 or 2");
    // The number is cut to a whole one after the range test, so 2.5 means slot 2.
    return outcome(function(int(*slot)));
}

// The second word is optional: without a truth value, Transition gets false.
static Report transition(const Arguments& given) {
    if (given[0].room == RoomId::none) return refuse("Transition takes a room, e.g. rm_menu");
    Transition(given[0].room, given[1].truth.value_or(false));
    return {};
}

// The hub is tested for null before its state is read, so the order of these conditions matters.
static Report playScene(const Arguments& given) {
    const Ref<oCareer> hub = first<oCareer>();
    if (!hub || hub->state != HubState::menu || !tourIsOver())
        return refuse("playSundayScene needs the career hub open, and its tutorial finished");
    const std::optional<double> scene = given[0].number;
    // lastScene itself can be played, hence > where a count would need >=.
    if (!scene || *scene > int(lastScene))
        return refuse(filled("playSundayScene takes a scene from 0 to {0}", int(lastScene)));
    playSundayScene(*hub, StoryScene(int(*scene)));
    return filled("Scene {0} - close the console (Esc) to play it", *scene);
}

// A missing coordinate counts as 0, and a large one is held down to 1e6.
static Report createInstance(const Arguments& given) {
    const double x = std::min(given[1].number.value_or(0), 1e6);
    const double y = std::min(given[2].number.value_or(0), 1e6);
    if (createNamed(given[0].text, x, y)) return {};
    return refuse("create takes a type that rooms can place, e.g. create con_countdown 100 100");
}

// ---- Help ----

static Report help(const Arguments&) {
    // clang-format off
    static constexpr const char* lines[] = {
        "add cash {1-100000} - Adds that much cash",
        "add level {1-20} - Adds that many levels",
        "add skill {1-20} - Adds that many skillpoints and shows the skill points window on the Career Hub",
        "add week {1-20} - Adds that many weeks",
        "add win / add loss / add draw {am|pro|bk} {1-20} - Adds to that record",
        "add record {1-20} - Adds that many random fights, with random dates, to the top of the Records tab (the log only, not the record)",
        "remove record {1-20} - Removes that many of the most recent fights from the Records tab (default 1)",
        "remove ... - Every add command also works as remove, e.g. remove cash 500 (stops at 0)",
        "rank up {1-20} / rank down {1-20} - Moves the player on the pro ladder",
        "set weight {lbs} - Sets weight. With no number, sets the target weight",
        "skip week - Skip to Saturday",
        "go pro - Sets the player status to professional",
        "go banned - Sets the player status to banned",
        "bet placed [win|lose|stiff] [stake] - Fake fight bet settled at once, to test the casino/Paulie emails. No word = random",
        "mob skim - The mob takes its 35% cut now, with Paulie's email. mob skim status - Shows this week's roll",
        "mob drain - The mob drains all cash but $200 now, with Paulie's RED ALERT email",
        "mob happiness {-5 to 5} - Sets mob happiness (below 0 = unhappy, the mob can take cash; -5 sets off the time to kill cutscene). No number = show it",
        "mob happy / mob unhappy - Sets mob happiness to 3 / -3",
        "mob quests - Who holds each mob quest's ladder slot right now, what the mob wants and whether it was offered",
        "get code - Shows the black market code, and whether it has been entered",
        "web code - Paulie emails you this career's dark net code (also shown here)",
        "opponent dirty - Puts the booked pro opponent on PEDs (permanently), to test their gloat email on a loss",
        "flash taunt - The booked opponent emails you one of their flash KO taunts now",
        "trigger event {number} - Plays that random career event now, from the career hub. Its outcome is real",
        "war force {years|retire|none} - The next pro fight takes years off the opponent, or retires him on the spot (headline + emails). Once only",
        "war now {years|retire} - A war with the booked pro opponent happens now, no fight: years/injuries/emails, or his retirement (booking cancelled)",
        "war status - The booked opponent's age, years lost and vitals, plus every pro fighter carrying years lost",
        "rivals test - TEMP: fought all 4 amateur rivals, now pro, arrival years rolled",
        "skip year - TEMP: jumps to the end of the year",
        "rivals status - TEMP: rival arrival years, ladder rank, mob, PEDs, contraband",
        "god mode - Toggles godmode",
        "measure box - Shows ui debug measuring box",
        "bounding box - Toggles displaying instance bounding boxes",
        "export fighters - Exports all fighters to readable text file",
        "reset career - Clears all 3 slots + style history/HOF/best scores. Keeps preferences",
        "bind key {action} {key} [player] - Bind a Custom action to a keyboard key",
        "show binds [player] - Print a player's Custom binding map",
        "show input - Shows which device drives which player",
    };
    // clang-format on
    for (const char* line : lines) consoleOutput(line);
    // The text has been printed line by line, so there is nothing left to report.
    return {};
}

// The table is static, so the span returned stays valid after the call. Each entry pairs a name
// with a plain function or a lambda without captures, which can be stored in a constexpr table.
std::span<const Command> toolCommands() {
    static constexpr Command commands[] = {
        {"godMode", godMode},
        {"measureBox", measureBox},
        {"boundingBox", boundingBox},
        {"fightRes", fightRes},
        {"exportFighters", exportFighters},
        {"resetCareer", [](const Arguments&) -> Report { return resetCareer(); }},
        {"bindKey", bindKey},
        {"showBinds", showBinds},
        {"showInput", showInput},
        {"help", help},

        {"saveGame", withSlot<saveGame>},
        {"loadGame", withSlot<loadGame>},
        {"deleteGame", withSlot<deleteGame>},
        {"saveSettings", [](const Arguments&) { return outcome(saveSettings()); }},
        {"loadSettings", [](const Arguments&) { return outcome(loadSettings()); }},
        {"InitLoad", [](const Arguments&) { return InitLoad(), Report(); }},
        {"Transition", transition},
        {"playSundayScene", playScene},
        {"create", createInstance},
    };
    return commands;
}
