/*
 * Checks how saveSettings and loadSettings carry the global settings record to
 * savedata/settings.json and back, also when the file is missing, damaged or can't be written. The
 * usual path is to set members, save, reset the record with an empty one and load, so that
 * whatever survives must come from the file. Some tests create oInit, oTouchControls or oGame as
 * well, since these read, change or save the same record at the start.
 */
#include <sys/stat.h>

#include "app/init.h"
#include "engine/devices.h"
#include "engine/world.h"
#include "input/touch_pad.h"
#include "shell/gfx_options.h"
#include "shell/kept_files.h"

class SettingsFile : public KeptFiles {};

static std::string file() { return *files::read("savedata/settings.json"); }

TEST_F(SettingsFile, KeepsEverythingInItsOrder) {
    settings.touchSize = 130;
    settings.locLanguage = "de";
    ASSERT_TRUE(saveSettings());
    const std::string text = file();
    // The members stand in a fixed order with version_id first, indented by four spaces.
    EXPECT_TRUE(text.starts_with("{\n    \"version_id\": 1,\n    \"blood\": true,\n    \"grain\""));
    EXPECT_NE(text.find("\"gfxPotatoBackup\": null"), text.npos);
    settings = {};
    ASSERT_TRUE(loadSettings());
    EXPECT_EQ(settings.touchSize, 130);
    EXPECT_EQ(settings.locLanguage, "de");
}

TEST_F(SettingsFile, StandsAsideWhenDamaged) {
    EXPECT_FALSE(loadSettings());  // none at all
    settings.touchSize = 120;
    // The list and the bare text are valid JSON but no object; the last entry isn't even valid
    // UTF-8.
    for (const char* text : {"", "{", "[1, 2]", "\"blood\"", "{\"blood\": true", "\xff\xfe"}) {
        put("settings.json", text);
        EXPECT_FALSE(loadSettings()) << text;
        EXPECT_EQ(settings.touchSize, 120) << text;
    }
    // Six damaged texts were put in place and six files are there, so each is kept under a name of
    // its own.
    EXPECT_EQ(files::list("savedata").size(), 6u);  // none is lost
    EXPECT_TRUE(saveSettings());
    EXPECT_TRUE(loadSettings());
}

TEST_F(SettingsFile, IsMadeSound) {
    // Numbers out of range go to the nearest limit, as touchSize from 64 to 70 and gfxBloom from 9
    // to 2. A value of the wrong type, such as the list for blood, leaves the member at its
    // default.
    put("settings.json", R"({
        "strange": 7, "gfxResScale": 73, "touchOpacity": "strong", "touchSize": 64, "gfxBloom": 9,
        "controllerConfig1": 3, "difficulty": 8, "blood": [], "SFXGain": null,
        "touchLayout": {"a": {"nx": 0.5, "ny": 0.5, "s": 1}},
        "customFighters": [null, {"nameID": "Bo", "skinCol": 99, "skill": [7]}],
        "hallOfFameFighters": [{"wins": 3}]})");
    ASSERT_TRUE(loadSettings());
    EXPECT_EQ(settings.gfxResScale, 75);
    EXPECT_EQ(settings.touchOpacity, 60);
    EXPECT_EQ(settings.touchSize, 70);
    EXPECT_EQ(settings.gfxBloom, 2);
    EXPECT_EQ(settings.controllerConfig1, 4);
    EXPECT_EQ(settings.difficulty, Difficulty::hard);
    EXPECT_EQ(settings.blood, true);
    EXPECT_EQ(settings.SFXGain, 2);
    EXPECT_FALSE(settings.touchLayout.contains("a"));  // an older gamepad's
    ASSERT_EQ(settings.customFighters.size(), 1u);
    // The file gives him no ID, so one is made from his name.
    EXPECT_EQ(settings.customFighters[0]->customID, "name:Bo");
    EXPECT_EQ(settings.customFighters[0]->skill, (Skills{7, 2, 2, 2, 2, 2}));
    EXPECT_TRUE(settings.hallOfFameFighters.at(0).fighter);

    // The brackets are balanced and a wrong type alone would be tolerated, as above. It is the
    // depth that must be refused, before it can exhaust the stack.
    put("settings.json",
        "{\"gfxResScale\": " + std::string(300000, '[') + std::string(300000, ']') + "}");
    EXPECT_FALSE(loadSettings());
}

TEST_F(SettingsFile, IsWrittenOnlyWhenSomethingChanged) {
    // A save replaces the file with a new one, which has another inode. The same inode therefore
    // means that nothing was written.
    const auto written = [] {
        struct stat about {};
        stat(files::inSaveArea("savedata/settings.json").c_str(), &about);
        return about.st_ino;
    };
    ASSERT_TRUE(saveSettings());
    const auto first = written();
    ASSERT_TRUE(saveSettings());
    EXPECT_EQ(written(), first);
    settings.blood = false;
    ASSERT_TRUE(saveSettings());
    EXPECT_NE(written(), first);
}

// The main menu loads what the first start has saved, then the player moves a control.
TEST_F(SettingsFile, KeepsTheFirstTouchLayout) {
    create<oInit>();
    create<oTouchControls>();
    ASSERT_TRUE(loadSettings());
    settings.touchLayout["a"] = {0.5, 0.5, 1.2};
    ASSERT_TRUE(saveSettings());

    // Plays a second start: the record is empty again, so the control's place can only come from
    // the file.
    closeWorld();
    settings = {};
    create<oInit>();
    create<oTouchControls>();
    EXPECT_TRUE(settings.touchLayout.contains("a"));
}

// A menu that loads the settings must not undo a choice that couldn't be saved.
TEST_F(SettingsFile, FailedChangesAreTriedAgain) {
    ASSERT_TRUE(saveSettings());
    settings.blood = false;
    block("settings.json.tmp");
    EXPECT_FALSE(saveSettings());
    EXPECT_FALSE(loadSettings());
    EXPECT_FALSE(settings.blood);
    unblock("settings.json.tmp");
    // Nobody calls saveSettings after the failure, yet the file has the new value below. Loading
    // writes the pending change first.
    EXPECT_TRUE(loadSettings());
    EXPECT_FALSE(settings.blood);
    EXPECT_NE(file().find("\"blood\": false"), std::string::npos);
}

// The world is made after the settings were loaded, and the player may save them at once.
TEST_F(SettingsFile, KeepsTheHallOfFameThroughTheStart) {
    settings.hallOfFameFighters.emplace_back().namesake = "Old Bo";
    settings.controllerConfig1 = 0;
    settings.moveType = 0;
    settings.newPlayer = false;
    // The first start leaves this same number behind, so the start below isn't taken for the
    // first.
    settings.fullscreenVer = 3;
    ASSERT_TRUE(saveSettings());
    settings = {};
    create<oInit>();
    create<oGame>();
    FullscreenToggle();
    // There is no saveSettings before this, so fullscreen comes back only if the toggle has saved
    // it.
    settings = {};
    ASSERT_TRUE(loadSettings());
    EXPECT_TRUE(settings.fullscreen);
    EXPECT_EQ(settings.hallOfFameFighters.at(0).namesake, "Old Bo");
    EXPECT_EQ(settings.controllerConfig1, 0);
    EXPECT_EQ(settings.moveType, 0);
    EXPECT_FALSE(settings.newPlayer);
    FullscreenToggle();
}

TEST_F(SettingsFile, FirstStartIsWindowedAndSaved) {
    create<oInit>();
    EXPECT_EQ(settings.fullscreenVer, 3);
    EXPECT_FALSE(settings.fullscreen);
    EXPECT_NE(file().find("\"fullscreenChosen\": true"), std::string::npos);
}

TEST_F(SettingsFile, PotatoModeGivesEverythingBack) {
    settings.gfxResScale = 85;
    settings.gfxSharpen = 1;
    settings.grain = true;
    GfxPotatoSet(true);
    // Switching it on twice must not replace the backup with the lowered values, or 85 would be
    // lost.
    GfxPotatoSet(true);
    EXPECT_EQ(settings.gfxResScale, 60);
    EXPECT_EQ(settings.gfxBloom, 0);
    EXPECT_FALSE(settings.grain);
    // What is changed while the mode is on is dropped: bloom returns to 1, its value from before.
    settings.gfxBloom = 2;
    GfxPotatoSet(false);
    EXPECT_EQ(settings.gfxResScale, 85);
    EXPECT_EQ(settings.gfxSharpen, 1);
    EXPECT_EQ(settings.gfxBloom, 1);
    EXPECT_TRUE(settings.grain);
    EXPECT_FALSE(settings.gfxPotatoBackup);
}
