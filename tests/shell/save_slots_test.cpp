/*
 * Takes careers through numbered save slots and feeds hand-written JSON to the loader, to pin down
 * what it keeps, mends or refuses. A test either saves with saveGame, alters the shared records
 * and calls loadGame, or puts text straight into the slot's file and loads that. The outcome is
 * read from global records such as people, economy, body and booking, which loadGame fills in
 * place. A slot has two files: slot_N.json with the career and slot_md_N.json with the summary
 * that loadGameMeta reads.
 */
#include "shell/save_slots.h"
#include "ai/knowledge/memory_file.h"
#include "career/world_gate.h"
#include "data/career/body.h"
#include "data/career/booking.h"
#include "data/career/calendar.h"
#include "data/career/economy.h"
#include "data/career/inbox.h"
#include "data/career/mob.h"
#include "data/career/people.h"
#include "data/career/progress.h"
#include "data/career/record.h"
#include "data/career/story.h"
#include "data/career/training.h"
#include "data/new_career.h"
#include "data/records.h"
#include "data/tables.h"
#include "engine/world.h"
#include "input/custom_scheme.h"
#include "match/tapes/tape_library.h"
#include "shell/kept_files.h"
#include "shell/session.h"
#include "shell/settings.h"
#include "shell/settings_file.h"
#include "text/toast.h"

class SaveSlots : public KeptFiles {
protected:
    void SetUp() override {
        KeptFiles::SetUp();
        // CareerComesBack expects this name as the save_name of the slot's summary.
        people.myName = "Bo";
    }
};

TEST_F(SaveSlots, CareerComesBack) {
    CareerLaddersNew(false);
    // A binary fraction holds 1234.5 exactly, so the value can be compared with EXPECT_EQ after
    // its way through text.
    economy.cash = 1234.5;
    people.fighterPlayer->wins = 7;
    people.proFighter[12]->nameID = "Iron Sid";
    body.mealInventory[2] = Meal{.weight = 0.5, .names = {"Trout"}, .mealID = {11}};
    ASSERT_TRUE(saveGame(2));
    const auto summary = loadGameMeta(2);
    ASSERT_TRUE(summary);
    EXPECT_EQ(summary->save_name, "Bo");
    EXPECT_GT(summary->last_save, 40000);

    // The name is overwritten and the ladders are built anew before loading, so the checks below
    // can't pass on what was left in memory.
    people.myName = "Default";
    LaddersBuildNew();
    InitLoad();
    ASSERT_TRUE(loadGame(2));
    EXPECT_EQ(people.myName, "Bo");
    EXPECT_EQ(economy.cash, 1234.5);
    EXPECT_EQ(people.fighterPlayer->wins, 7);
    EXPECT_EQ(people.proFighter[12]->nameID, "Iron Sid");
    // An entry of the inventory can hold other things than a meal; std::get throws if it came back
    // as one of those.
    EXPECT_EQ(std::get<Meal>(body.mealInventory[2]).names.at(0), "Trout");
}

TEST_F(SaveSlots, OldCareersAreBroughtUpToDate) {
    InitLoad();
    put("slot_0.json", R"({
        "myName": "Bo", "activeWeek": 26, "displayYear": 2031, "marketCode": 4711, "fishCaught": 5,
        "fightEnergy": 3, "thisArena": 77, "inventory": "soda", "betOn": true, "boxerBetOn": "Bo",
        "fighterPlayer": {"nameID": "Bo", "skinCol": 99, "ranking": 3},
        "fightLog": [{"name": "Sid"}, {"name": "Al", "month": 2, "year": 2029}],
        "emailList": [{"msgid": 35}],
        "proFighter": [{"nameID": "Top"}, null, {}, {"nameID": "Fourth", "belt": [1, -1, 0, -1]}, 5],
        "mealInventory": [{"weight": 1}, -1],
        "tutorial": {"progress": 2, "showVitals": true}, "email": null})");
    // The file has null at this place. The man who stood there before the load must stay, so he is
    // remembered here.
    const FighterRef second = people.proFighter[1];
    ASSERT_TRUE(loadGame(0));
    EXPECT_EQ(economy.marketCodeFirst, 4711);
    EXPECT_EQ(economy.fightEnergy, 3);  // no longer saved, but understood
    EXPECT_TRUE(economy.inventory.empty());
    // The file has no betOnSelf. It has to come from betOn and boxerBetOn, which here is the
    // player's own name.
    EXPECT_TRUE(economy.betOnSelf);
    EXPECT_EQ(booking.thisArena, tables.arena[0]);
    // The stored 99 lies past the end of the table, so the last valid index is taken.
    EXPECT_EQ(people.fighterPlayer->skinCol, tables.skinColCount - 1);
    EXPECT_EQ(people.fighterPlayer->weight, 200);
    // The first entry has no date and gets the one of the career, week 26 of 2031. The second
    // brings its own month and keeps it.
    EXPECT_EQ(record.fightLog.at(0).month, 5);
    EXPECT_EQ(record.fightLog.at(0).year, 2031);
    EXPECT_EQ(record.fightLog.at(1).month, 2);
    EXPECT_TRUE(inbox.vitalsEmailSent);
    EXPECT_EQ(people.proFighter[0]->nameID, "Top");
    EXPECT_GE(people.proFighter[0]->temper, 1);
    EXPECT_EQ(people.proFighter[0]->belt[0], 0);  // only the player's place had it
    EXPECT_EQ(people.proFighter[2]->belt[2], 2);
    EXPECT_EQ(people.proFighter[1], second);
    // A belt's number must stand at the index of the same value. The stored {1, -1, 0, -1} names
    // belts 1 and 0, so they move to belt[1] and belt[0], and -1 fills the rest.
    EXPECT_EQ(people.proFighter[3]->belt, (std::array{0, 1, -1, -1}));
    // The list in the file ends after five entries, but the places beyond it must still be filled.
    EXPECT_TRUE(people.proFighter[60]);
    EXPECT_FALSE(story.tutorial.showVitals);  // plays again
}

TEST_F(SaveSlots, BookedManIsTheLaddersOwnAgain) {
    using enum ProfessionalStatus;
    // The last column tells whether the opponent must again be the very man on the ladder after
    // loading. That takes a booking, and a man of the same name still at his place.
    const struct {
        ProfessionalStatus status;
        bool booked, hasRetired, rejoined;
    } cases[] = {
        {professional, true, false, true},
        {bareKnuckle, true, false, true},
        {professional, true, true, false},
        {professional, false, false, false},
    };
    for (const auto& [status, booked, hasRetired, rejoined] : cases) {
        CareerLaddersNew(false);
        // This refers to the global ladder itself, so after loadGame it shows the loaded men. The
        // bare-knuckle case passes only if the opponent is looked for on that ladder.
        Ladder& ladder = status == professional ? people.proFighter : people.bkFighter;
        record.professionalStatus = status;
        booking.hasOpponent = booked;
        people.fighterOpponent = ladder[57];
        // The opponent was taken from the ladder before this, so he remains the old man while
        // place 57 now holds someone with another name.
        if (hasRetired) ladder[57] = newFighter("His successor", 7, {}, 57);
        ASSERT_TRUE(saveGame(0));
        InitLoad();
        ASSERT_TRUE(loadGame(0));
        EXPECT_EQ(people.fighterOpponent == ladder[57], rejoined) << booked << hasRetired;
    }
}

TEST_F(SaveSlots, WhatScreensCountWithIsHeldInRange) {
    put("slot_0.json", R"({
        "level": 3, "level_show": 900, "inventoryCapacity": 2000000000, "skillCap": [0, 99],
        "mealPresetsCareer": [[99, -4, 3, 0]], "mealInventory": [{"mealID": [16]}],
        "mobQuest": [false, true, -1, 7]})");
    ASSERT_TRUE(loadGame(0));
    EXPECT_EQ(progress.level_show, 3);
    EXPECT_EQ(economy.inventoryCapacity, 8);
    // The range is 15 to 24: 0 is raised, 99 is cut, and the four entries that the file lacks are
    // 24.
    EXPECT_EQ(progress.skillCap, (std::array{15, 24, 24, 24, 24, 24}));
    // Meal numbers end at 15: 99 becomes 15, -4 becomes 0, and 3 and 0 stay. The 16 in the
    // inventory below is just one too many.
    EXPECT_EQ(body.mealPresetsCareer[0], (std::array{15, 0, 3, 0}));
    EXPECT_EQ(std::get<Meal>(body.mealInventory[0]).mealID, std::vector{15});
    using enum MobQuest;
    // Old files have false and true here, which read as notOffered and open. -1 is settled, and 7,
    // which is out of range, becomes open.
    EXPECT_EQ(mob.mobQuest, (std::array{notOffered, open, settled, open}));
}

// Men are matched by name, so a name too long for any screen must be cut alike wherever it stands.
TEST_F(SaveSlots, EndlessNamesAreCutAlike) {
    // One single-byte letter is followed by letters of two bytes each in UTF-8, so name(32) has 32
    // letters but 63 bytes. A cut that counted bytes would give another text.
    const auto name = [](int letters) {
        std::string text = "x";
        while (--letters > 0) text += "\u0436";
        return text;
    };
    const std::string endless = name(9000), cut = name(32);
    CareerLaddersNew(false);
    session.loadIndex = 0;
    // The opponent and the man at place 57 are one object, so the long name given below reaches
    // both.
    Fighter& opponent = *(people.fighterOpponent = people.proFighter[57]);
    opponent.nameID = people.myName = economy.boxerBetOn = endless;
    booking.oppWeightPlanName = training.sparTapeOpponent = endless;
    // This must follow the renaming, so that the log's entry is made from the long name.
    careerFightLogPush(opponent, RecordResult::win, FightEnding::knockout, 1, League::amateur);
    ASSERT_TRUE(saveGame(0));
    // This file and the next are written by hand with the full name, so it has to be cut while
    // reading them.
    put("pugilist_memory_0.json",
        R"({"career": ")" + people.careerID + R"(", "opponents": {")" + endless + R"(": {}}})");
    put("fighttapes.json", R"({"tapes": [{"file": "a.tape", "names": ["Al", ")" + endless +
                               R"("], "downed": ")" + endless + R"("}]})");
    InitLoad();
    ASSERT_TRUE(loadGame(0));
    EXPECT_EQ(loadGameMeta(0)->save_name, cut);
    EXPECT_EQ(people.proFighter[57]->nameID, cut);
    EXPECT_EQ(people.fighterOpponent->nameID, cut);
    EXPECT_EQ(people.myName, cut);
    EXPECT_EQ(economy.boxerBetOn, cut);
    EXPECT_EQ(booking.oppWeightPlanName, cut);
    EXPECT_EQ(training.sparTapeOpponent, cut);
    EXPECT_EQ(record.fightLog.back().name, cut);
    EXPECT_TRUE(PugilistMemoryLoad().opponents->contains(cut));
    EXPECT_EQ(TapeLibrary().at(0).names[1], cut);
    EXPECT_EQ(TapeLibrary().at(0).downed, cut);
}

TEST_F(SaveSlots, ForeignFilesChangeNothing) {
    economy.cash = 5;
    // None of these is a complete JSON object. The third breaks off after a valid cash of 9, so
    // cash staying at 5 shows that nothing is taken from a file that can't be read to its end.
    for (const char* text : {"", "[]", "{\"cash\": 9", "7"}) {
        put("slot_1.json", text);
        EXPECT_FALSE(loadGame(1)) << text;
        put("slot_md_1.json", text);
        EXPECT_FALSE(loadGameMeta(1)) << text;
    }
    EXPECT_EQ(economy.cash, 5);
    // A slot counts as taken even if its career can't be read.
    EXPECT_TRUE(saveExists(1));
    EXPECT_FALSE(saveExists(2));
}

TEST_F(SaveSlots, FailedSaveKeepsTheOldCareerAndTellsThePlayer) {
    economy.cash = 5;
    ASSERT_TRUE(saveGame(0));
    economy.cash = 6;
    // A save goes through this temporary file first. With its name blocked, saving fails before
    // slot_0.json is touched.
    block("slot_0.json.tmp");
    EXPECT_FALSE(saveGame(0));
    EXPECT_TRUE(exists<oTooltipMiddle>());
    ASSERT_TRUE(loadGame(0));
    EXPECT_EQ(economy.cash, 5);
    unblock("slot_0.json.tmp");
}

TEST_F(SaveSlots, DeletedCareerStaysAsBackup) {
    saveGame(0);
    const std::string career = *files::read("savedata/slot_0.json");
    ASSERT_TRUE(deleteGame(0));
    EXPECT_FALSE(saveExists(0));
    EXPECT_FALSE(files::exists("savedata/slot_md_0.json"));
    EXPECT_EQ(files::read("savedata/slot_0.backup"), career);
    // A broken career can be deleted too, but it must not replace the good backup from the first
    // deletion.
    put("slot_0.json", "{broken");
    ASSERT_TRUE(deleteGame(0));
    EXPECT_FALSE(saveExists(0));
    EXPECT_EQ(files::read("savedata/slot_0.backup"), career);
}

TEST_F(SaveSlots, BindingsAreRepairedWhereverTheyComeFrom) {
    // Of five inputs for one action the first two remain. Without a version, or with a text in its
    // place, the whole map is ignored and jab has no binding.
    const std::pair<std::string, Binding> cases[] = {
        {R"({"v": 3, "map": {"jab": ["action"]}})", {"action"}},
        {R"({"v": 3, "map": {"jab": ["action", "accept", "cancel", "special", "updpad"]}})",
         {"action", "accept"}},
        {R"({"map": {"jab": ["action"]}})", {}},
        {R"({"v": "x", "map": {"jab": ["action"]}})", {}},
    };
    for (const auto& [stored, jab] : cases) {
        put("slot_0.json", R"({"customControls1": )" + stored + "}");
        ASSERT_TRUE(loadGame(0));
        EXPECT_EQ(customBinding(Action::jab), jab) << stored;
        // The same text now goes through the settings file and into the second set of controls,
        // which customBinding reads with index 1.
        put("settings.json", R"({"customControls2": )" + stored + "}");
        ASSERT_TRUE(loadSettings());
        EXPECT_EQ(customBinding(Action::jab, 1), jab) << stored;
    }
}

TEST_F(SaveSlots, WhatIsNoFighterIsLeftOutAndWhoHasNoVitalsGetsThem) {
    const FighterRef first = people.proFighter[0];
    // Entries that aren't objects are dropped from the two lists, while on the ladder such a place
    // keeps its man. An empty object in the hall of fame does count, and even gets a fighter.
    put("slot_0.json", R"({"proFighter": [17, {"nameID": "Sid"}],
        "customFighters": [5, {"nameID": "Al"}, "x"], "hallOfFameFighters": [1, "x", {}]})");
    ASSERT_TRUE(loadGame(0));
    EXPECT_EQ(people.proFighter[0], first);
    ASSERT_EQ(settings.customFighters.size(), 1u);
    EXPECT_EQ(settings.customFighters[0]->nameID, "Al");
    ASSERT_EQ(settings.hallOfFameFighters.size(), 1u);
    for (const FighterRef& fighter : {people.proFighter[1], settings.customFighters[0],
                                      settings.hallOfFameFighters[0].fighter}) {
        for (const auto& [value, maximum] : fighter->vitals) {
            EXPECT_TRUE(value >= 80 && value <= 100) << value;
            EXPECT_EQ(maximum, 100);
        }
    }
}

TEST_F(SaveSlots, FileCannotInventScenes) {
    // The stored index is accepted only if it stands for a scene: 14 does, while 15 and -1 give
    // none.
    const std::pair<int, StoryScene> cases[] = {{14, StoryScene::oCutsceneDadDied},
                                                {0, StoryScene::oCutsceneLetsGoIntro},
                                                {15, StoryScene::none},
                                                {-1, StoryScene::none}};
    for (const auto& [stored, read] : cases) {
        put("slot_0.json", R"({"cutsceneletsgo": {"cutscenes": [8], "result": 7, "completed": true},
                               "cutsceneDadIntro": {"cutscenes": [], "result": -9},
                               "cutsceneIndex": )" +
                               std::to_string(stored) + "}");
        ASSERT_TRUE(loadGame(0));
        EXPECT_EQ(story.cutsceneIndex, read) << stored;
    }
    // Which scenes belong to a sequence is never taken from the file: both the stored [8] and the
    // empty list give way to those of a new Story.
    EXPECT_EQ(story.cutsceneletsgo.cutscenes, Story().cutsceneletsgo.cutscenes);
    EXPECT_EQ(story.cutsceneDadIntro.cutscenes, Story().cutsceneDadIntro.cutscenes);
    EXPECT_TRUE(story.cutsceneletsgo.completed);
    // Whether a sequence was completed is kept, but its result is held between -1 and 1, so 7
    // becomes 1 and -9 becomes -1.
    EXPECT_EQ(story.cutsceneletsgo.result, 1);
    EXPECT_EQ(story.cutsceneDadIntro.result, -1);
}
