// The main menu's hall of fame, its long lists and the credits.

#include "../input/controls.h"
#include "../shell/kept_files.h"
#include "data/room_names.h"
#include "data/sounds/music.h"
#include "engine/life.h"
#include "engine/rooms.h"
#include "frontend/menu.h"
#include "input/list_input.h"
#include "shell/music.h"
#include "shell/session.h"

// Drives the real menu with a pad and checks what it does to the hall of fame, to the lists and to
// the credits. A test first fills the settings and the session, then calls enterMenu(), since the
// menu decides on entry whether to open with the credits, with a retired fighter who waits or with
// its plain page. From there press() moves it along, and the tests read the menu's own fields and
// the settings it changes. The long lists are tried without a menu, on moveWindow() alone.
class Archive : public KeptFiles {
protected:
    void SetUp() override {
        KeptFiles::SetUp();
        session = {};
        create<oInput>();
        devices::padFound(0);
    }
    // The settings are written first, so that file and memory agree when the menu opens.
    // goToRoom() asks for the room, and changeRoom() carries it out at once. Its first press goes
    // to pairing the pad.
    static void enterMenu() {
        saveSettings();
        goToRoom(rm_menu);
        engine::changeRoom();
        press(PadInput::north);  // the pad finds its player
    }
    static oMenu& menu() { return *first<oMenu>(); }
    // Two frames: one with the button down, one with it up. Without the second, pressing the same
    // button twice would look like holding it.
    static void press(PadInput button) {
        hold(0, button);
        runFrame();
        release(0, button);
        runFrame();
    }
    static void retire(std::vector<RecordFighterHOF>& where, const std::string& name) {
        where.emplace_back().namesake = name;
    }
    // Names run from "No 0" upwards, so a test can tell from a name who has moved up.
    static void fillHall() {
        for (int i = 0; i < hallOfFameSize; ++i)
            retire(settings.hallOfFameFighters, "No " + std::to_string(i));
    }
};

// Two wait and the hall is full. Ann takes the place of No 1, Bob is turned away, and the menu
// lets nobody leave before both are settled.
TEST_F(Archive, WhoeverWaitsIsHungUpOrSentAway) {
    fillHall();
    retire(settings.hallOfFamePending, "Ann");
    retire(settings.hallOfFamePending, "Bob");
    enterMenu();
    EXPECT_EQ(menu().state, "halloffame");
    // -1 stands for the one who waits, above the hall's own entries from 0 on.
    EXPECT_EQ(menu().hofIndex, -1);
    ASSERT_TRUE(menu().confirmDisplay) << "the hall is full";
    press(PadInput::east);
    press(PadInput::east);
    ASSERT_TRUE(menu().confirmDisplay) << "there is no way out before they are seen to";
    press(PadInput::down);
    press(PadInput::south);
    // Moving down before confirming picks the answer that changes nothing, so both still wait.
    EXPECT_EQ(settings.hallOfFamePending.size(), 2u);

    press(PadInput::down);
    press(PadInput::down);  // No 1 makes room
    press(PadInput::south);
    press(PadInput::south);
    // One out and one in keeps it at 15. The rest move up, which puts "No 2" at index 1, and Ann
    // joins at the end.
    EXPECT_EQ(settings.hallOfFameFighters.size(), 15u);
    EXPECT_EQ(settings.hallOfFameFighters[1].namesake, "No 2");
    EXPECT_EQ(settings.hallOfFameFighters.back().namesake, "Ann");
    ASSERT_TRUE(menu().confirmDisplay) << "Bob is next";
    EXPECT_EQ(menu().hofIndex, -1);

    // Confirming without moving down stays on Bob himself, so it is he who goes and the hall keeps
    // its fifteen.
    press(PadInput::south);
    press(PadInput::south);
    press(PadInput::south);
    EXPECT_TRUE(settings.hallOfFamePending.empty());
    EXPECT_EQ(settings.hallOfFameFighters.back().namesake, "Ann");
    EXPECT_FALSE(menu().hofInduct);
    EXPECT_EQ(menu().hofIndex, 0);
    press(PadInput::east);
    EXPECT_EQ(menu().state, "menu");
    // Emptied first, so that what is found afterwards can only come from the file.
    settings = {};
    ASSERT_TRUE(loadSettings());
    EXPECT_EQ(settings.hallOfFameFighters.size(), 15u) << "it was saved";
    EXPECT_TRUE(settings.hallOfFamePending.empty());
}

// Takes down Bob at index 1 and then Ann at 0. The cursor must come back to 0 both times, even
// when no entry is left under it.
TEST_F(Archive, TheLastOneCanBeTakenDown) {
    retire(settings.hallOfFameFighters, "Ann");
    retire(settings.hallOfFameFighters, "Bob");
    // The total is kept apart from the list, and both have to fall together.
    settings.totalHOF = 2;
    enterMenu();
    menu().mainIndex = 3;
    press(PadInput::south);
    press(PadInput::down);
    for (int left : {1, 0}) {
        press(PadInput::south);
        press(PadInput::south);
        EXPECT_EQ(settings.hallOfFameFighters.size(), std::size_t(left));
        EXPECT_EQ(settings.totalHOF, left);
        EXPECT_EQ(menu().hofIndex, 0);
    }
    press(PadInput::south);
    EXPECT_FALSE(menu().confirmDisplay) << "nobody is there";
}

TEST_F(Archive, LongListsRunWhileADirectionIsHeld) {
    int index = 0, top = 0, hold = 0;
    // The window works on index, top and hold through references, so they carry over from one call
    // to the next. The list has 30 entries, 9 of them in view.
    const ListWindow list{index, top, hold, 30, 9};
    KeyState keys;
    std::vector<int> steps;
    for (int frame = 1; frame <= 28; ++frame) {
        // The press is true in the first frame only, while the held key stays on; the repeats come
        // from the second.
        keys.keyDownPress = frame == 1;
        keys.keyDownBoth = 1;
        const int before = index;
        ListInput input(keys);
        moveWindow(list, keys, input);
        if (index != before) steps.push_back(frame);
    }
    // One step at once, the next after 19 frames, then one every 4.
    EXPECT_EQ(steps, (std::vector<int>{1, 20, 24, 28}));
    struct Case {
        int right, left, index, top;
    };
    // The shoulder buttons leaf by nine. Starting from 4: 13 becomes the lowest row, so top is 13
    // - 8 = 5; then 22 with top 14; then 31 is cut to 29, with top 30 - 9 = 21. Going back, 20
    // lies above the window and becomes its first row.
    for (const Case& one : {Case{1, 0, 13, 5}, {1, 0, 22, 14}, {1, 0, 29, 21}, {0, 1, 20, 20}}) {
        keys = {};
        keys.keyShoulderRightPress = one.right;
        keys.keyShoulderLeftPress = one.left;
        ListInput input(keys);
        moveWindow(list, keys, input);
        EXPECT_EQ(index, one.index);
        EXPECT_EQ(top, one.top);
    }
}

// ---- Credits ----

TEST_F(Archive, CreditsFollowARetirementAndThenTheHall) {
    fillHall();
    retire(settings.hallOfFamePending, "Ann");
    // Both the credits and a waiting fighter want the menu on entry. The credits come first, with
    // the menu's music silent, and closing them leads on to Ann.
    session.creditsAfterRetire = true;
    enterMenu();
    EXPECT_TRUE(menu().displayCredits);
    EXPECT_EQ(menu().state, "options");
    EXPECT_FALSE(music.musicActive);
    press(PadInput::east);
    EXPECT_FALSE(menu().displayCredits);
    EXPECT_TRUE(music.musicActive);
    EXPECT_EQ(menu().state, "halloffame");
    EXPECT_TRUE(menu().hofInduct);
}

// The speed follows from the song's length, so that the scroll is through after nine tenths of it.
// A scroll of 2700 with a song of 100 seconds would move 2700 / 90 = 30 a second.
TEST_F(Archive, CreditsArriveShortlyBeforeTheirSongEnds) {
    enterMenu();
    menu().state = "options";
    menu().optionsIndex = 5;
    press(PadInput::south);
    ASSERT_TRUE(menu().displayCredits);
    const double end = menu().creditsScrollMax, before = menu().creditsScroll;
    EXPECT_GT(end, 2000);
    for (int i = 0; i < 60; ++i) runFrame();
    const double second = menu().creditsScroll - before;
    EXPECT_NEAR(second, end / (0.9 * Retirement_->seconds), 0.01);
    // Holding the button makes it four times as fast.
    hold(0, PadInput::south);
    const double from = menu().creditsScroll;
    for (int i = 0; i < 60; ++i) runFrame();
    EXPECT_NEAR(menu().creditsScroll - from, 4 * second, 0.01);
    release(0, PadInput::south);
    // Less than one frame's way from the end: the scroll has to stop exactly there, not run past
    // it.
    menu().creditsScroll = end - 0.01;
    for (int i = 0; i < 10; ++i) runFrame();
    EXPECT_EQ(menu().creditsScroll, end);
    press(PadInput::east);
    EXPECT_EQ(menu().state, "options");
}
