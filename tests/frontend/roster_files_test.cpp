// Rosters in files: our own, those of long ago, and those that are none.

#include "frontend/roster/files.h"

#include "../shell/kept_files.h"
#include "data/cast.h"
#include "engine/fields.h"
#include "engine/json.h"

// Saves and loads whole rosters through real files in the save area and compares what is in memory
// before and after. Files of our own replace the roster completely or, if they don't fit, not at
// all; old text lists change just the values they hold. RosterUnsaved() is watched along the way,
// as it tells whether memory differs from the last roster file. The last test turns to the links
// between the roster and the custom fighters.
class RosterFiles : public KeptFiles {
protected:
    static std::string path(const char* name) {
        return files::inSaveArea(std::string("savedata/") + name);
    }
    static Fighter& fighter(int place) { return *cast.rosterFighter[place]; }
    // The whole roster as one text, so a single comparison notices a change in any saved field of
    // any fighter.
    static std::string everybody() { return toJson(cast.rosterFighter, Layout::compact); }
};

TEST_F(RosterFiles, WhatIsSavedComesBack) {
    EXPECT_FALSE(RosterUnsaved());
    // The quotes have to survive being written into JSON and read back.
    fighter(7).nameID = "Quill \"the Pen\"";
    EXPECT_TRUE(RosterUnsaved());
    ASSERT_TRUE(saveRoster(path("mine.json")));
    EXPECT_FALSE(RosterUnsaved());
    const std::string saved = everybody();
    fighter(7).nameID = "Somebody";
    fighter(9).skill = {1, 1, 1, 1, 1, 1};
    ASSERT_TRUE(loadRoster(path("mine.json")));
    EXPECT_EQ(everybody(), saved);
    EXPECT_FALSE(RosterUnsaved());

    fighter(7).nameID = "Somebody";
    // Makes the writing fail. The changes then still count as unsaved, or they could be lost
    // without a question.
    block("blocked.json");
    EXPECT_FALSE(saveRoster(path("blocked.json")));
    EXPECT_TRUE(RosterUnsaved());
}

TEST_F(RosterFiles, OnlySixtyFightersAreARoster) {
    const std::string before = everybody();
    // Sixty entries, so the count is right, but none of them is a fighter.
    std::string numbers = "[1";
    for (int i = 1; i < 60; ++i) numbers += ",1";
    for (const std::string& text : {std::string("{}"), std::string("[{},{}]"), std::string("[{"),
                                    std::string(), numbers + "]"}) {
        put("foreign.json", text);
        EXPECT_FALSE(loadRoster(path("foreign.json"))) << text;
        EXPECT_EQ(everybody(), before);
    }
    EXPECT_FALSE(loadRoster(path("missing.json")));

    // One fighter with values out of range and 59 empty ones make a valid roster. Values are cut
    // to their limits: 99 gloves to 14, skills 99 and -5 to 24 and 1. The four skills not given
    // become 2, and an empty entry gets the name "name".
    std::string foreign = "[{\"nameID\":\"Ana\",\"gloves\":3,\"glovesCol\":99,\"skill\":[99,-5]}";
    for (int i = 1; i < 60; ++i) foreign += ",{}";
    put("foreign.json", foreign + "]");
    ASSERT_TRUE(loadRoster(path("foreign.json")));
    EXPECT_EQ(fighter(0).nameID, "Ana");
    EXPECT_EQ(fighter(0).glovesCol, 14);
    EXPECT_EQ(fighter(0).skill, (Skills{24, 1, 2, 2, 2, 2}));
    EXPECT_EQ(fighter(59).nameID, "name");
    for (const auto& [value, maximum] : fighter(59).vitals) {
        EXPECT_GE(value, 80);
        EXPECT_EQ(maximum, 100);
    }
}

TEST_F(RosterFiles, AnOldListFillsWhatItKnows) {
    // Two values the list doesn't supply in a usable form: "strong" is no number, so the 9 stays,
    // and the face isn't mentioned.
    fighter(12).skill[1] = 9;
    fighter(12).faceStyle = 2;
    // Numbers may come as text, as "17" does, or plain, as 400, which is cut to 14. Whatever
    // follows the closing brace is ignored.
    put("old.txt", R"({"rosterfighter12":"Old Hand","rosterfighterspeed12":"17",)"
                   R"("rosterfighterpower12":"strong","rosterfightergloves12":400}
                   what follows is nobody's)");
    ASSERT_TRUE(loadRoster(path("old.txt")));
    EXPECT_EQ(fighter(12).nameID, "Old Hand");
    EXPECT_EQ(fighter(12).skill[0], 17);
    EXPECT_EQ(fighter(12).skill[1], 9);
    EXPECT_EQ(fighter(12).faceStyle, 2);
    EXPECT_EQ(fighter(12).glovesCol, 14);
    EXPECT_TRUE(RosterUnsaved()) << "it is in no file of ours";

    // Nothing at all, a list without entries and a bare key are refused.
    for (const char* text : {"", "{}", "rosterfighter12"}) {
        put("old.txt", text);
        EXPECT_FALSE(loadRoster(path("old.txt"))) << text;
    }
    EXPECT_FALSE(loadRoster(path("missing.txt")));
}

TEST_F(RosterFiles, FightersFindTheirCopiesAgain) {
    settings.customFighters = {newFighter("Ana"), newFighter("Bo")};
    applySettings();
    // Taking the name alone makes no link. RosterRelinkCustom() has to run, and then he is found
    // at index 1, where Bo stands among the custom fighters.
    fighter(3).nameID = "Bo";
    EXPECT_EQ(CustomFighterFind(fighter(3)), -1);
    RosterRelinkCustom();
    EXPECT_EQ(CustomFighterFind(fighter(3)), 1);
    EXPECT_EQ(CustomFighterFind(fighter(4)), -1);
}
