/*
 * Keeps careers in numbered slots: a file with the career itself, a small summary for the menu and
 * a backup. Saving and loading both go through careerFields, which ties names in the file to the
 * live globals, so one list serves both directions. Loading first proves that the text can be
 * read, then overwrites the running career, fills gaps from the one that stood there before and
 * repairs what older files lack or hold differently. Deleting turns a readable career into the
 * backup.
 */
#include "shell/save_slots.h"

#include <algorithm>
#include <utility>

#include "activities/tour_gate.h"
#include "career/mail_gate.h"
#include "career/world_gate.h"
#include "data/bout.h"
#include "data/career/booking.h"
#include "data/career/calendar.h"
#include "data/career/economy.h"
#include "data/career/inbox.h"
#include "data/career/people.h"
#include "data/career/progress.h"
#include "data/career/record.h"
#include "data/career/state.h"
#include "data/career/story.h"
#include "data/tables.h"
#include "engine/clock.h"
#include "engine/fields.h"
#include "engine/files.h"
#include "engine/json.h"
#include "engine/log.h"
#include "shell/session.h"
#include "shell/settings.h"
#include "shell/settings_file.h"
#include "text/terms.h"
#include "text/toast.h"

// Slot 1 gives savedata/slot_1.json, slot_1.backup and slot_md_1.json.
static std::string path(const char* kind, int slot, const char* ending) {
    return "savedata/slot_" + std::string(kind) + std::to_string(slot) + ending;
}
static std::string slotPath(int slot) { return path("", slot, ".json"); }
static std::string backupPath(int slot) { return path("", slot, ".backup"); }
static std::string summaryPath(int slot) { return path("md_", slot, ".json"); }

void SaveSlotMeta::fields(Fields& f) {
    f("version_id", version_id);
    f("save_name", save_name).asName();
    f("last_save", last_save);
}

// ---- What a career's file holds, in its order ----

// clang-format off
static constexpr const char* saveVarsGame[] = {
    "fighterPlayer", "fighterOpponent", "activeWeek", "vitalsRerollWeek", "activeYear",
    "activeDay", "displayYear", "level", "xp", "points", "xp_show", "level_show", "skillPoints",
    "skillPointsNew", "destiny", "skillCap", "skillCapRevealed", "cash", "energyBetweenMatch",
    "knockouts", "licenseOwned", "winsAmateur", "lossesAmateur", "drawsAmateur",
    "winsBareknuckle", "lossesBareknuckle", "drawsBareknuckle", "fightLog", "champion",
    "titleDefenses", "careerDefenses", "wentPro", "careerID", "wonProBelt", "mobDrained", "addOn",
    "pointShow", "xpSkill", "xpSkillShow", "filterEnabled", "myName", "professionalStatus",
    "nextGame", "loadSlot", "inventoryCapacity", "emailList", "marketCode", "marketCodeFirst",
    "codeEntered", "darkWebUsed", "shopStock", "blackStock", "pedStock", "shopStockDay",
    "mobSkimWeek", "mobSkimDay", "mobSkimRolled", "inventory", "email", "emailName",
    "emailStatus", "thisArena", "purseThisFight", "thisOpponentRecord", "moveType", "currentDrug",
    "dayTookDrug", "newPlayer", "hasOpponent", "mobWarning", "mobChampEmail", "mobLoseChamp",
    "weightToMake", "weightEdgeLocked", "weightAtWeighIn", "weightEdgeBonusLost",
    "oppWeightPlanName", "oppWeightPlanDay", "oppWeightStartOff", "oppWeightGoalOff", "mobAlly",
    "mobQuest", "mobReward", "banned", "urineCheckDay", "gearCheckDay", "urineCheckChance",
    "gearCheckChance", "checksDecided", "checksWarned", "urineCheckScheduled",
    "gearCheckScheduled", "foughtCrandle", "foughtJHardman", "foughtRivera", "foughtKHardman",
    "rivalMetYear", "rivalProDueYear", "rivalProEntered", "rivalsDueRolled", "proFighter",
    "bkFighter", "vitals", "vitalsMax", "betOn", "betReturn", "initialBet", "boxerBetOn",
    "betOnSelf", "winlose", "terms", "betsWon", "ateToday", "trainedToday", "sparInjuries",
    "sparTapeOpponent", "bestScores", "mealInventory", "mealPresetsCareer", "mealPresetsTipShown",
    "vitalsEmailSent", "mobStats", "casinoTurnaround", "eventIndex", "thisRef", "fans",
    "idealRestingHeart", "heartDamage", "heartrate", "heartRecoverySpeed",
    "thisMatchRestingHeartFactor", "nutrition", "cutsceneletsgo", "cutsceneVadazeResult",
    "cutsceneMobMoney", "cutsceneMobTimeToKill", "cutsceneMobWipedOut", "cutsceneMobHospital",
    "cutsceneDeathInRing", "cutsceneParachuteGuyNews", "cutsceneDadFirst", "cutsceneDadIntro",
    "cutsceneDadResult", "cutsceneIndex", "tutorial", "sundayEventDue",
    "vadazeWaits", "finishedMatch",
};
// clang-format on

static Fields careerFields() {
    // The fields refer to the globals themselves: reading a file through them changes the running
    // career at once. The settings are among them, which is why loadGame applies them at its end.
    Fields f;
    careerState(f);
    f.all(settings);
    f.named("sundayEventDue", session.sundayEventDue);
    f.named("finishedMatch", session.finishedMatch);
    return f;
}

// ---- Saving ----

bool saveGame(int slot) {
    Fields fields = careerFields();
    // One empty value stands in for seven names of saveVarsGame that have no variable any more. It
    // has to live until toJson is done, as the fields refer to it.
    std::optional<int> nothing;  // the first careers had these; their files keep their form
    for (const char* name : {"loadSlot", "email", "emailName", "emailStatus", "thisOpponentRecord",
                             "vitals", "vitalsMax"}) {
        fields(name, nothing);
    }
    // The career goes first. If that fails, the summary stays as it was and still fits the old
    // career.
    if (!files::write(slotPath(slot), toJson(fields, saveVarsGame), backupPath(slot))) {
        logLine("ERROR: Failed to save game file " + slotPath(slot));
        NewMessage(Loc("MSG_SaveFailed"), true);
        return false;
    }
    // The career counts as saved whatever becomes of the summary; without one, loadGameMeta
    // returns none.
    files::write(summaryPath(slot),
                 toJson(SaveSlotMeta{.save_name = people.myName, .last_save = gameClock.date()}));
    logLine("Game save file " + slotPath(slot) + " saved successfully");
    return true;
}

bool saveExists(int slot) { return files::exists(slotPath(slot)); }

// An empty slot, an unreadable summary and a damaged one all end the same way, with a line in the
// log and no value.
std::optional<SaveSlotMeta> loadGameMeta(int slot) {
    SaveSlotMeta meta;
    const auto text =
        files::exists(summaryPath(slot)) ? files::read(summaryPath(slot)) : std::nullopt;
    if (text && fromJson(meta, *text)) return meta;
    logLine("ERROR: Failed to load meta data file " + summaryPath(slot));
    return {};
}

// ---- Loading ----

namespace {

// What the files of older versions don't have.
struct Newer {
    // Only whether a value arrived matters here, not which: an empty optional means that the file
    // lacks the name. A plain bool couldn't tell that from false.
    std::optional<double> marketCodeFirst;
    std::optional<bool> vitalsEmailSent, betOnSelf;

    void fields(Fields& f) {
        f("marketCodeFirst", marketCodeFirst);
        f("vitalsEmailSent", vitalsEmailSent);
        f("betOnSelf", betOnSelf);
    }
};

}  // namespace

// Fighters come from the file alone; a place that it leaves empty keeps the one who stood there.
static void fill(Ladder& ladder, const Ladder& before) {
    // Afterwards no place is empty, provided that `before` had a fighter in each; the two calls
    // below rely on it.
    for (int place = 0; place < proFighterNum; ++place) {
        if (!ladder[place]) ladder[place] = before[place];
        fighterEnsureTraits(*ladder[place]);
        fighterEnsureVitals(*ladder[place]);
    }
}

// A file has the booked man twice. He is one again, so that his bout marks his place on the ladder.
static void rejoinOpponent() {
    // Reading makes two separate fighters of him, one as the opponent and one on the ladder. If
    // both have the same nameID at his ranking, the opponent becomes the ladder's entry, and
    // changes to one are changes to both. Amateurs are left alone, and so is a ranking equal to
    // the player's own.
    const bool pro = record.professionalStatus == ProfessionalStatus::professional;
    if (!booking.hasOpponent || record.professionalStatus == ProfessionalStatus::amateur) return;
    const int place = people.fighterOpponent->ranking;
    if (place == (pro ? people.fighterPlayer->ranking : people.fighterPlayer->rankingBK)) return;
    const FighterRef& entry = (pro ? people.proFighter : people.bkFighter)[place];
    // Someone else may stand at that place; then the opponent stays a fighter of his own.
    if (entry->nameID == people.fighterOpponent->nameID) people.fighterOpponent = entry;
}

// Runs when the whole file has been read and the ladders are filled: it compares loaded values
// with each other, and rejoinOpponent looks into ladder places that must not be empty.
static void repair(const Newer& inFile) {
    // Without a first code in the file, the current one is taken for it.
    if (!inFile.marketCodeFirst) economy.marketCodeFirst = economy.marketCode;
    if (!inFile.vitalsEmailSent) inbox.vitalsEmailSent = emailExists(Mail::vitalsExplainer);
    // Older files say only on whom the bet is, so the name decides whether it was the player
    // himself.
    if (economy.betOn && !inFile.betOnSelf) economy.betOnSelf = economy.boxerBetOn == people.myName;
    for (FightLogEntry& entry : record.fightLog) {
        // A negative month marks a fight without a date. It gets the month and year that the
        // loaded calendar shows now.
        if (entry.month >= 0) continue;
        entry.month = careerMonthIndex(calendar.activeWeek);
        entry.year = calendar.displayYear;
    }
    // The level on display may lag behind the real one but not lead it: 7 shown at level 5 becomes
    // 5.
    progress.level_show = std::min(progress.level_show, progress.level);
    // An arena that the table doesn't know is replaced by its first.
    if (std::ranges::count(tables.arena, booking.thisArena) == 0)
        booking.thisArena = tables.arena[0];
    LadderBeltsRepair(people.proFighter, 0, 2);
    LadderBeltsRepair(people.bkFighter, 3, 3);
    rejoinOpponent();
    AvoidedEnsure();
    story.repair();
    TutorialRepairInterrupted();
}

bool loadGame(int slot) {
    // The text is parsed into `inFile` before any global is touched, so a missing or damaged file
    // returns false with the running career whole.
    const auto text = files::exists(slotPath(slot)) ? files::read(slotPath(slot)) : std::nullopt;
    Newer inFile;
    if (!text || !fromJson(inFile, *text)) {
        logLine("ERROR: Failed to load game file " + slotPath(slot));
        return false;
    }
    // Whatever the file has: older versions saved more.
    Fields fields = careerFields();
    // Read but not written: saveGame uses careerFields without these.
    fields.all(lastBout);
    std::vector<const char*> names;
    for (const Field& field : fields) names.push_back(field.name);

    // The ladders are emptied before reading, so that an empty place afterwards means the file had
    // nobody for it. fill() then puts the former fighter back.
    const Ladder pros = std::exchange(people.proFighter, {});
    const Ladder bareKnuckles = std::exchange(people.bkFighter, {});
    // Held in case the file leaves either of them empty, since the code below uses both without
    // asking.
    const FighterRef player = people.fighterPlayer, opponent = people.fighterOpponent;
    fromJson(fields, names, *text);
    if (!people.fighterPlayer) people.fighterPlayer = player;
    if (!people.fighterOpponent) people.fighterOpponent = opponent;
    // The opponent needn't stand on a ladder, so fill() can't be relied on to reach him.
    fighterEnsureVitals(*people.fighterOpponent);
    fill(people.proFighter, pros);
    fill(people.bkFighter, bareKnuckles);
    repair(inFile);
    applySettings();
    logLine("Game save file " + slotPath(slot) + " loaded successfully");
    return true;
}

// ---- Deleting ----

bool deleteGame(int slot) {
    if (saveExists(slot)) {
        const auto text = files::read(slotPath(slot));
        Newer anything;
        // Each field of Newer is optional, so this asks only whether the text can be parsed. An
        // unreadable file is removed instead of renamed, and so doesn't take the place of a good
        // backup.
        const bool readable = text && fromJson(anything, *text);
        if (readable ? !files::rename(slotPath(slot), backupPath(slot))
                     : !files::remove(slotPath(slot)))
            return false;
    }
    // Reached only when the career's file is gone or never was, so a failed deletion keeps its
    // summary. An empty slot counts as deleted and loses a stray summary too.
    files::remove(summaryPath(slot));
    logLine("Save file " + slotPath(slot) + " deleted successfully");
    return true;
}
