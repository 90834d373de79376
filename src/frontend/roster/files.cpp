/*
 * Writes the roster as JSON, reads it back, and ties its fighters to the player's own. Whether
 * something is unsaved is found by comparing the roster's present text with the one kept at the
 * last mark, so no edit has to report itself. Loading takes either a whole JSON roster, which
 * replaces the fighters, or an older list of keys, which changes them in place. Both ways hold the
 * values to the editor's ranges and end by linking the fighters again through customID.
 */
#include "frontend/roster/files.h"

#include <algorithm>
#include <cmath>
#include <ctime>
#include <map>
#include <variant>
#include <vector>

#include "data/career/people.h"
#include "data/cast.h"
#include "engine/clock.h"
#include "engine/dialogs.h"
#include "engine/fields.h"
#include "engine/files.h"
#include "engine/json.h"
#include "engine/log.h"
#include "engine/names.h"
#include "engine/num.h"
#include "engine/random.h"
#include "engine/utf8.h"
#include "shell/settings.h"
#include "text/terms.h"

// ---- What is saved already ----

static std::string rosterSavedJson;

// Both sides of the comparison come from here, so it doesn't matter that the file itself is
// written in another layout.
static std::string asText() { return toJson(cast.rosterFighter, Layout::compact); }
void RosterMarkSaved() { rosterSavedJson = asText(); }
bool RosterUnsaved() { return asText() != rosterSavedJson; }

bool saveRoster(const std::string& path) {
    // A failed write returns before the mark, so the changes still count as unsaved.
    if (!files::write(path, toJson(cast.rosterFighter))) return false;
    RosterMarkSaved();
    return true;
}

// ---- Reading ----

// What the editor could not have made doesn't come in by a file either.
static void holdToEditor(Fighter& fighter) {
    // The same limits as in the editor's updateSkills and updateAttributes; change them together.
    // A skill of 30 comes in as 24, and one of 0 as 1.
    for (int& skill : fighter.skill) skill = std::clamp(skill, 1, 24);
    fighter.height = num::clamp(fighter.height, -0.1, 0.2);
    fighter.fat = std::clamp(fighter.fat, 0, 1);
    fighterEnsureTraits(fighter);
    fighterEnsureVitals(fighter);
}

static bool loadFighters(const std::string& text) {
    std::vector<std::variant<double, Fighter>> entries;  // a number is no fighter
    constexpr std::size_t places = proFighterNum - 1;
    // Every check is made before the roster is cleared, so a file with the wrong count or a number
    // among its entries leaves the present fighters untouched.
    if (!fromJson(entries, text) || entries.size() != places) return false;
    const auto isFighter = [](const auto& entry) { return entry.index() == 1; };
    if (!std::ranges::all_of(entries, isFighter)) return false;
    cast.rosterFighter.clear();
    for (const auto& entry : entries) {
        // These are new objects. A FighterRef taken before the load still holds the old fighter,
        // so look him up by his index again.
        const FighterRef fighter = std::make_shared<Fighter>(std::get<Fighter>(entry));
        holdToEditor(*fighter);
        cast.rosterFighter.push_back(fighter);
    }
    return true;
}

// The key is followed by the fighter's index in the list: rosterfighterspeed7 goes to skill[0] of
// fighter 7.
struct OldKey {
    const char *key, *member;
};
// clang-format off
static constexpr OldKey oldKeys[] = {
    {"rosterfighteriq",            "boxingIQ"},
    {"rosterfighterspeed",         "skill[0]"},
    {"rosterfighterpower",         "skill[1]"},
    {"rosterfighteragility",       "skill[2]"},
    {"rosterfighterstamina",       "skill[3]"},
    {"rosterfighterheart",         "skill[4]"},
    {"rosterfighterchin",          "skill[5]"},
    {"rosterfighterrank",          "ranking"},
    {"rosterfighterboots",         "bootsCol"},
    {"rosterfighterlaces",         "lacesCol"},
    {"rosterfightergloves",        "glovesCol"},
    {"rosterfightershorts",        "shortsCol"},
    {"rosterfighterskincol",       "skinCol"},
    {"rosterfighterhaircol",       "hairCol"},
    {"rosterfighterfacestyle",     "faceStyle"},
    {"rosterfighterhairstyle",     "hairStyle"},
    {"rosterfighterwrapscol",      "wrapsCol"},
    {"rosterfighterboxingstyle",   "boxingStyle"},
    {"rosterfighterpatternstyle",  "patternStyle"},
    {"rosterfighterpatterncol",    "patternCol"},
    {"rosterfighterwaistbandcol",  "waistbandCol"},
    {"rosterfighterfat",           "fat"},
};
// clang-format on

using OldValue = std::variant<double, std::string>;

// Some wrote their numbers as texts.
static double numberIn(const OldValue& value) {
    if (const double* number = std::get_if<double>(&value)) return *number;
    const std::string& text = std::get<std::string>(value);
    char* end = nullptr;
    const double number = std::strtod(text.c_str(), &end);
    // The whole text has to be a number: "12" gives 12, while "12a" gives NaN, which loadOldList
    // passes over.
    return end != text.c_str() && *end == '\0' ? number : std::nan("");
}

// Whoever isn't in it, or not in full, keeps what he had.
static bool loadOldList(const std::string& text) {
    std::map<std::string, OldValue> values;
    // Only the first line is read as JSON; without a line break it is the whole text.
    if (!fromJson(values, std::string_view(text).substr(0, text.find('\n')))) return false;
    bool found = false;
    for (int i = 0; i < int(cast.rosterFighter.size()); ++i) {
        Fighter& fighter = *cast.rosterFighter[i];
        const auto valueOf = [&](const char* key) -> const OldValue* {
            const auto place = values.find(key + std::to_string(i));
            return place == values.end() ? nullptr : &place->second;
        };
        if (const OldValue* name = valueOf("rosterfighter")) {
            if (const auto* typed = std::get_if<std::string>(name)) {
                fighter.nameID = nameFromFile(*typed);
                found = true;
            }
        }
        // The fighter names his members here, so that writeName can reach one by the text in
        // oldKeys.
        Fields members;
        fighter.fields(members);
        for (const auto& [key, member] : oldKeys) {
            const OldValue* value = valueOf(key);
            const double number = value ? numberIn(*value) : std::nan("");
            // NaN stands for a missing or unreadable value, and the member then keeps what it had.
            // One value written for any fighter is enough to count as a roster.
            if (std::isfinite(number)) found |= writeName(members, member, toJson(number));
        }
        holdToEditor(fighter);
    }
    return found;
}

bool loadRoster(const std::string& path) {
    const std::optional<std::string> text = files::read(path);
    if (!text) {
        logLine("ERROR: Json file " + path + " doesn't exist");
        return false;
    }
    const bool isNew = path.ends_with(".json");
    if (!(isNew ? loadFighters(*text) : loadOldList(*text))) {
        logLine("ERROR: Json file " + path + " could not be parsed: it holds no roster");
        return false;
    }
    // After an old list the mark stays as it was, because no JSON file holds this roster yet, and
    // leaving the editor can still ask.
    if (isNew) RosterMarkSaved();
    RosterRelinkCustom();
    return true;
}

// ---- Dialogs ----

static const std::string file = "savedata/roster.json";  // as they offer it

bool RosterSaveDialog() {
    const std::string path = dialogs::save({.title = Loc("UI_Roster_ExportTitle"),
                                            .name = file,
                                            .kind = Loc("UI_Roster_FilterJson"),
                                            .patterns = "*.json"});
    // An empty path counts as not saved. The editor's prompt relies on this to stay open.
    return !path.empty() && saveRoster(path);
}

bool loadRosterWithDialog() {
    const std::string path = dialogs::open({.title = Loc("UI_Roster_ImportTitle"),
                                            .name = file,
                                            .kind = Loc("UI_Roster_FilterAccepted"),
                                            .patterns = "*.txt *.json"});
    return !path.empty() && loadRoster(path);
}

// ---- The player's own fighters ----

static int findCustom(const auto& matches) {
    const auto& all = settings.customFighters;
    const auto found = std::ranges::find_if(all, matches);
    return found == all.end() ? -1 : int(found - all.begin());
}

int CustomFighterFind(const Fighter& fighter) {
    // Without this, a fighter with no ID could match one of the player's own who has none either.
    if (!fighter.customID) return -1;
    return findCustom([&](const FighterRef& own) { return own->customID == fighter.customID; });
}

// The parts are in UTC and aren't padded. 25569 is the day number of 1 January 1970, so a date of
// 25570.5 is 129600 seconds and the ID starts with 1970-1-2-12-0-0-. The random number at the end
// keeps apart two made in the same second.
std::string CustomFighterNewID() {
    // The date counts days from 30 December 1899.
    const auto seconds = std::time_t(std::llround((gameClock.date() - 25569) * 86400));
    std::tm now{};
    gmtime_r(&seconds, &now);
    std::string id;
    for (int part :
         {now.tm_year + 1900, now.tm_mon + 1, now.tm_mday, now.tm_hour, now.tm_min, now.tm_sec})
        id += std::to_string(part) + "-";
    return id + std::to_string(chance.upTo(999999));
}

// A link that still finds its copy is left alone. Otherwise the first of the player's own fighters
// with exactly the same name lends his ID, and without one the fighter stays as he is.
void RosterRelinkCustom() {
    for (const FighterRef& fighter : cast.rosterFighter) {
        if (CustomFighterFind(*fighter) >= 0) continue;
        const int own =
            findCustom([&](const FighterRef& other) { return other->nameID == fighter->nameID; });
        if (own >= 0) fighter->customID = settings.customFighters[own]->customID;
    }
}
