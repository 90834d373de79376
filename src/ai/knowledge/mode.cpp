/*
 * Decides whether the fourth difficulty is in force and which boxers the advanced opponent drives.
 * The choice is a switch on top of the ordinary difficulty, read from its own file on first need
 * and written when a menu step changes it. Sparring puts the mode in force whatever the switch
 * says, and the avoided professional of a career is driven even without it. From these answers
 * follow the computer's punching values, the rounds to pace for and how smart a fighter is.
 */
#include "ai/knowledge/mode.h"

#include <algorithm>

#include "activities/sparring_gate.h"
#include "activities/tutorial_gate.h"
#include "ai/difficulty_menu_gate.h"
#include "ai/state.h"
#include "data/career/booking.h"
#include "data/ladder.h"
#include "data/tuning.h"
#include "engine/files.h"
#include "engine/json.h"
#include "engine/log.h"
#include "engine/world.h"
#include "fight/boxer.h"
#include "fight/control.h"
#include "shell/session.h"
#include "shell/settings.h"
#include "text/terms.h"

// ---- The switch and its file ----

PugilistModeSwitch pugilistSwitch;

void PugilistModeSwitch::fields(Fields& f) {
    f("pugilist", pugilist);
    f("pugilistLoaded", pugilistLoaded);
}

namespace {
struct PugilistSettingsRecord {
    std::optional<bool> on;

    void fields(Fields& f) { f("on", on); }
};
}  // namespace

constexpr const char* settingsFile = "savedata/pugilist.json";

void PugilistSettingsLoad() {
    if (pugilistSwitch.pugilistLoaded) return;
    // This is set before the read, so a missing or broken file is not tried again on every call;
    // the switch then keeps the value it has.
    pugilistSwitch.pugilistLoaded = true;
    const std::optional<std::string> text = files::read(settingsFile);
    PugilistSettingsRecord stored;
    if (!text || !fromJson(stored, *text) || !stored.on) return;
    pugilistSwitch.pugilist = *stored.on;
    PugilistTuning();
}

static void PugilistSettingsSave() {
    files::write(settingsFile, toJson(PugilistSettingsRecord{pugilistSwitch.pugilist}));
}

// The switch counts only on top of Hard.
static bool isChosen() {
    return pugilistSwitch.pugilist && settings.difficulty == Difficulty::hard;
}

// Every sparring partner learns.
static bool isInForce() { return SparActive() || isChosen(); }

// ---- The menus ----

constexpr int lastEntry = PugilistMenuCount() - 1;

int PugilistMenuIndex() {
    PugilistSettingsLoad();
    // Hard is 2, so the switch makes it 3. On a lower difficulty isChosen() is false and adds
    // nothing.
    return int(settings.difficulty) + isChosen();
}

void PugilistMenuStep(int step) {
    const int index = std::clamp(PugilistMenuIndex() + step, 0, lastEntry);
    const bool was = pugilistSwitch.pugilist;
    // The entry past Hard is no difficulty of its own: a step up from 2 gives 3, which turns the
    // switch on and is capped to Hard below. A step back to 2 turns it off and leaves Hard.
    pugilistSwitch.pugilist = index == lastEntry;
    settings.difficulty = std::min(Difficulty(index), Difficulty::hard);
    if (pugilistSwitch.pugilist != was) PugilistSettingsSave();
}

std::string PugilistDifficultyName() {
    constexpr const char* keys[] = {"UI_Options_DiffEasy", "UI_Options_DiffMedium",
                                    "UI_Options_DiffHard", "UI_Options_DiffPugilist"};
    return Loc(keys[PugilistMenuIndex()]);
}

std::string PugilistDifficultyText() {
    const int index = PugilistMenuIndex();
    return (index > 0 ? "< " : "") + PugilistDifficultyName() + (index < lastEntry ? " >" : "");
}

// ---- How hard the computer's boxers punch ----

constexpr double modeDrain = 1.5, modeDamage = 1.1, modeResistance = 1.4;

void PugilistTuning() {
    // Values are only set here. When the mode is not in force the tuning stays as it was, and
    // nothing is put back.
    if (!isInForce()) return;
    tuning.cpuPunchOutput = 1.1;
    tuning.cpuStaminaDrain = modeDrain;
    tuning.cpuPunchDamage = modeDamage;
    tuning.cpuPunchResistance = modeResistance;
}

double PugilistCPUValue(pBoxer& boxer, CpuValue value) {
    // The avoided fighter brings the mode's values along. Only a bully needs help to be dangerous.
    const bool own = !PugilistModeOn() && PugilistAvoidedRun(boxer);
    // This is tested before `own`, so an avoided slick man who is driven outside the mode punches
    // at 1 and resists at 1, and takes only the drain of 1.5. An avoided bully gets 1.1, 1.4 and
    // 1.5.
    const bool even = PugilistActive(boxer) && boxer.fighter->boxingStyle != BoxingStyle::bully;
    switch (value) {
        case CpuValue::punchDamage: return even ? 1 : own ? modeDamage : tuning.cpuPunchDamage;
        case CpuValue::punchResistance:
            return even ? 1 : own ? modeResistance : tuning.cpuPunchResistance;
        case CpuValue::staminaDrain: return own ? modeDrain : tuning.cpuStaminaDrain;
    }
    return 1;
}

// ---- Who is driven ----

bool PugilistModeOn() {
    // Other code may ask before a menu has been opened, so the file is read here too.
    PugilistSettingsLoad();
    return isInForce() && !controlTutorial();
}

bool PugilistAvoidedRun(const pBoxer& boxer) {
    return session.careerMode && boxer.fighter && fighterIsAvoided(*boxer.fighter);
}

bool PugilistActive(pBoxer& boxer) {
    PugilistSettingsLoad();
    // This concerns one boxer, where PugilistModeOn concerns the bout: an avoided fighter passes
    // although the mode is off.
    if (!isInForce() && !PugilistAvoidedRun(boxer)) return false;
    return boxer.controller == Controller::computer && !controlTutorial() && exists<pControl>();
}

bool PugilistOwns(pBoxer& boxer) { return PugilistActive(boxer) && boxer.pug && boxer.pug->owned; }

bool PugilistStyleRules(const pBoxer& boxer) { return boxer.controller == Controller::computer; }

// ---- The bout and the fighter ----

int PugilistRounds() {
    // A balanced partner falls through to the match's own number of rounds.
    if (SparActive() && sparPartnerStyle() != BoxingStyle::balanced) return 12;
    return first<pControl>()->numberOfRounds;
}

bool SparSlickAhead(const pBoxer& boxer) {
    return SparActive() && boxer.controller == Controller::computer &&
           boxer.fighter->boxingStyle == BoxingStyle::slick;
}

const std::string& PugilistMindName(const Fighter& fighter) {
    return fighter.mindName ? *fighter.mindName : fighter.nameID;
}

double PugilistSmarts(const Fighter& fighter) {
    // A higher boxingIQ makes him duller here: 3 or less gives smarts of 1, 9.5 gives 0.5, and 16
    // or more gives 0. The floor then lifts the low ones, so a career fighter ranked 40th without
    // a belt has at least 0.6 in a professional bout.
    const double dullness = num::clamp((fighter.boxingIQ - 3) / 13, 0, 1);
    return std::max(1 - dullness, PugilistSmartsFloor(fighter));
}

double PugilistSmartsFloor(const Fighter& fighter) {
    // The first match wins, so the order matters. A belt holder in an amateur bout gets 0.5, not
    // 0.9, and a ranking counts only for a man without a belt; -1 marks an empty place.
    if (SparActive()) return SparSmartsFloor();
    if (!session.careerMode) return 0.75;
    if (fighterIsAvoided(fighter)) return 1;
    if (booking.nextGame == BoutKind::amateur) return 0.5;
    if (std::ranges::any_of(fighter.belt, [](int belt) { return belt != -1; })) return 0.9;
    if (fighter.ranking <= 10) return 0.8;
    return fighter.ranking <= 30 ? 0.7 : 0.6;
}
