// Save slots, what the pause menu may read again, and the letters of the studio's name.

#include "frontend/menu.h"

#include "../input/controls.h"
#include "../shell/kept_files.h"
#include "app/init.h"
#include "data/career/calendar.h"
#include "data/career/people.h"
#include "data/room_names.h"
#include "data/sounds/crowd.h"
#include "engine/life.h"
#include "engine/rooms.h"
#include "frontend/pause_gate.h"
#include "frontend/studio_logo.h"
#include "shell/session.h"

// Starts each slot test on the "load" page of the menu, with a paired pad and a fresh session, and
// works the page by button presses alone. Two numbers steer it: session.loadIndex is the slot,
// menu().saveIndex the thing to do with it. What a press has done is read from the menu, from the
// files in the save area and from the career's globals. The tests below the slots need no menu:
// they try the pause menu, an option page and the shapes of the logo directly.
class Slots : public KeptFiles {
protected:
    void SetUp() override {
        KeptFiles::SetUp();
        session = {};
        goToRoom(rm_menu);
        engine::changeRoom();
        create<oInput>();
        devices::padFound(0);
        press(PadInput::east);  // the pad finds its player
        press(PadInput::south);
        ASSERT_EQ(menu().state, "load");
    }

    static oMenu& menu() { return *first<oMenu>(); }
    // Takes several buttons so that they go down in the very same frame, which two single presses
    // can't do. The second frame sees them released, ready for the next press.
    static void press(std::initializer_list<PadInput> buttons) {
        for (const PadInput button : buttons) hold(0, button);
        runFrame();
        for (const PadInput button : buttons) release(0, button);
        runFrame();
    }
    static void press(PadInput button) { press({button}); }
};

// Neither press moves anything: there is no second choice below, and no slot to the left of the
// first.
TEST_F(Slots, AnEmptyOneHasOneThingToDo) {
    press(PadInput::down);
    EXPECT_EQ(menu().saveIndex, 0);
    press(PadInput::left);
    EXPECT_EQ(session.loadIndex, 0);
}

// In one frame the cursor is pushed beyond the last slot and confirmed. It must be brought back to
// 2 before the confirmation reads it, or the menu would act on slot 3.
TEST_F(Slots, TheCursorIsHeldBeforeItIsUsed) {
    people.myName = "Bo";
    ASSERT_TRUE(saveGame(2));
    session.loadIndex = 2;
    press({PadInput::right, PadInput::south});
    EXPECT_EQ(session.loadIndex, 2);
    EXPECT_FALSE(menu().confirmDisplay) << "it asks nothing of a slot that isn't there";
    EXPECT_TRUE(saveExists(2));
}

// The question opens on yes. Down and confirm therefore says no and keeps the file, while two
// plain confirms ask again and throw it out.
TEST_F(Slots, ACareerIsThrownOutAfterAQuestion) {
    ASSERT_TRUE(saveGame(1));
    press(PadInput::right);
    press(PadInput::down);
    press(PadInput::south);
    ASSERT_TRUE(menu().confirmDisplay);
    press(PadInput::down);
    press(PadInput::south);
    EXPECT_TRUE(saveExists(1)) << "he said no";
    press(PadInput::south);
    press(PadInput::south);
    EXPECT_FALSE(saveExists(1));
    // The slot is empty now and has one choice left, so the cursor can't stay on the second.
    EXPECT_EQ(menu().saveIndex, 0);
}

TEST_F(Slots, ADamagedOneSaysSoAndStays) {
    put("slot_0.json", "knocked out");
    // A mark from an earlier career: it shows whether the failed load really started afresh.
    calendar.activeWeek = 9;
    press(PadInput::south);
    EXPECT_TRUE(menu().loadFailed);
    EXPECT_TRUE(menu().confirmDisplay);
    // The first press takes away just the notice and stays with the slots; the second one leaves
    // them.
    press(PadInput::east);
    EXPECT_FALSE(menu().loadFailed);
    EXPECT_EQ(menu().state, "load");
    EXPECT_EQ(calendar.activeWeek, 0) << "the career is a new one";
    press(PadInput::east);
    EXPECT_EQ(menu().state, "menu");
}

// One step up from the entry for the slots reaches quitting. Backing out of the question must
// leave the game running.
TEST_F(Slots, QuittingIsAskedFor) {
    press(PadInput::east);
    press(PadInput::up);
    press(PadInput::south);
    press(PadInput::east);
    EXPECT_FALSE(devices::quitAsked);
    press(PadInput::south);
    press(PadInput::south);
    EXPECT_TRUE(devices::quitAsked);
    // The flag is global and would outlast this test.
    devices::quitAsked = false;
}

// File and memory are made to disagree on purpose. If opening the pause menu took everything from
// the file, newPlayer would turn true and moveType 1 in the middle of a career.
TEST_F(KeptFiles, APauseLeavesTheCareersTourAndFootworkAlone) {
    settings.newPlayer = true;
    settings.moveType = 1;
    saveSettings();
    settings.newPlayer = false;  // a career was loaded that knows better
    settings.moveType = 0;
    openPauseMenu(0);
    EXPECT_FALSE(settings.newPlayer);
    EXPECT_EQ(settings.moveType, 0);
    closePauseMenu();
}

// Opening the audio page during a bout must not silence the looping crowd.
TEST_F(KeptFiles, ThePausedBoutKeepsItsCrowd) {
    const Voice crowd = sound::play(audience, {.loop = true});
    OptionPages pages;
    pages.overGame = pages.inBout = true;
    updateOptionPage(pages, OptionPage::audio, {});
    EXPECT_TRUE(sound::isPlaying(crowd));
    // It loops, so it would play on into the next tests.
    sound::stop(crowd);
}

// Convex, and all turned the same way: else they would be filled wrongly.
TEST(StudioLogo, ItsShapesCanBeFilled) {
    // A shape is a flat list x, y, x, y, so it has half as many corners as numbers.
    ASSERT_EQ(PeltoLetters().size(), 5u);
    int shapes = 0;
    for (const PeltoLetter& letter : PeltoLetters()) {
        for (const auto& shape : letter.p) {
            ++shapes;
            const std::size_t corners = shape.size() / 2;
            EXPECT_GE(corners, 4u);
            EXPECT_LE(corners, 6u);
            for (std::size_t i = 0; i < corners; ++i) {
                // The corner k places after i, starting over at the end: with 4 corners, i = 3 and
                // k = 1 give corner 0.
                const auto x = [&](std::size_t k) { return shape[(i + k) % corners * 2]; };
                const auto y = [&](std::size_t k) { return shape[(i + k) % corners * 2 + 1]; };
                // The cross product of two edges that follow each other. Going (0,0), (1,0), (1,1)
                // gives 1 * 1 - 0 * 0 = 1; the other turn gives a negative number, and three
                // corners in a line give 0, which fails too.
                EXPECT_GT((x(1) - x(0)) * (y(2) - y(1)) - (y(1) - y(0)) * (x(2) - x(1)), 0)
                    << "shape " << shapes << ", corner " << i;
            }
        }
    }
    EXPECT_EQ(shapes, 17);
}
