// Knockdowns are shown again: at once, while the referee counts, and after the last bell.

#include <filesystem>

#include "data/sounds/commentary.h"
#include "data/sounds/fight.h"
#include "engine/files.h"
#include "engine/screen.h"
#include "fight/fight_sound.h"
#include "fight/heard.h"
#include "match/bout.h"
#include "match/broadcast/commentary.h"
#include "match/tapes/instant_replay.h"
#include "match/tapes/reel.h"
#include "match/tapes/replay_gate.h"
#include "match/tapes/tape_library.h"
#include "match/tapes/tape_player.h"
#include "match/tapes/tape_recorder.h"
#include "shell/presentation.h"
#include "text/toast.h"

using devices::PadInput;

// Whole bouts in the television hall with two passive boxers, so the only falls are those that
// knockDown() brings about.
class Replays : public WholeBout {
protected:
    void SetUp() override {
        WholeBout::SetUp();
        bout.numberOfRounds = 12;
        create<oGfxPipeline>();
        begin(rm_match);
        red->controller = blue->controller = Controller::passive;
        commentary = first<oCommentary>();
    }

    // Sets the fall directly and runs one frame, in which the bout notices it. Both flags are
    // written each time, so an ordinary knockdown also clears those of an earlier knockout.
    void knockDown(int side, bool out = false) {
        pBoxer& boxer = control->boxerOf(side);
        boxer.cleanKO = boxer.pugFlashKO = out;
        boxer.state = BoxerState::down;
        runFrame();
    }
    // The bout is over, and its result is read.
    void finish() {
        knockDown(1, true);
        until(MatchState::knockedOutTwo);
        // A second more, so that the result is up and Start leads on from it.
        frames(60);
    }
    static oTapePlayer& player() { return *first<oTapePlayer>(); }

    Ref<oCommentary> commentary;
};

// ---- At once ----

TEST_F(Replays, TakeSixSecondsAndOneToOpenAndClose) {
    // More than the 180 pictures a replay takes, so its length is full and not cut short by a
    // young bout.
    frames(200);
    knockDown(1);
    EXPECT_TRUE(ReplayPlaying());
    EXPECT_EQ(replayState.length, 180);
    frames(30);
    EXPECT_DOUBLE_EQ(replayState.inset, 1);
    // Half a picture for each frame: 15 after 30 frames, so all 180 take 360 frames.
    EXPECT_DOUBLE_EQ(replayState.playhead, 15);
    // 30 + 329 is one frame short of those 360; the next one begins the closing, which lasts 30
    // more.
    frames(329);
    EXPECT_FALSE(replayState.closing);
    frames(1);
    EXPECT_TRUE(replayState.closing);
    frames(29);
    EXPECT_TRUE(ReplayPlaying());
    frames(1);
    EXPECT_FALSE(ReplayPlaying());
    // The store was emptied at the end and has taken one picture since, so the next replay can't
    // show this one's.
    EXPECT_EQ(replayState.count, 1) << "the next one begins anew";
}

TEST_F(Replays, NeedHalfASecond) {
    struct Case {
        int captured;
        bool plays;
    };
    for (const Case& one : {Case{29, false}, {30, true}, {60, true}}) {
        // One picture short, because ReplayCapture below adds the last. Case 29 thus begins at 28
        // and case 30 at 29.
        replayState.count = one.captured - 1;  // and this frame
        control->state = MatchState::fighting;
        replayState.playing = false;
        ReplayStart();
        // Bites only in the case of 29; with 30 or 60 either answer is accepted before the last
        // picture is in.
        EXPECT_FALSE(replayState.requested && one.captured < 30);
        replayState.requested = false;
        ReplayCapture();
        ReplayStart();
        EXPECT_EQ(replayState.requested, one.plays) << one.captured;
        replayState.requested = false;
    }
}

TEST_F(Replays, EndWhenTheBoutGoesOnWithoutThem) {
    frames(100);
    knockDown(1);
    ASSERT_TRUE(ReplayPlaying());
    control->state = MatchState::knockedOutTwo;
    frames(1);
    EXPECT_FALSE(ReplayPlaying()) << "he is out";

    // As if he had got up, with a new stretch of pictures, so that a second replay can begin.
    control->state = MatchState::fighting;
    blue->state = BoxerState::free;
    frames(100);
    knockDown(1);
    ASSERT_TRUE(ReplayPlaying());
    session.paused = true;
    const double before = replayState.playhead;
    frames(20);
    // In a pause the replay stands still but isn't over.
    EXPECT_EQ(replayState.playhead, before);
    // Switching replays off has to work while the game is paused, and it throws the stored
    // pictures away too.
    settings.replays = false;  // in the pause menu
    frames(2);
    EXPECT_FALSE(ReplayPlaying());
    EXPECT_EQ(replayState.head, 0) << "nothing is kept";
    session.paused = false;
}

TEST_F(Replays, StartEndsThemAndTheBoutWaitsForThat) {
    frames(100);
    knockDown(1);
    frames(40);
    press(PadInput::start);
    EXPECT_TRUE(replayState.closing);
    control->state = MatchState::backToMarks;
    blue->state = red->state = BoxerState::inactive;
    const double x = red->x = 200;
    // Fewer than the 30 frames of closing, so the picture is still shrinking and red may not set
    // off yet.
    frames(20);
    EXPECT_EQ(red->x, x) << "he stands until the picture is whole again";
    until(MatchState::fighting);
    EXPECT_FALSE(ReplayPlaying());
}

TEST_F(Replays, AreShownFromTheirPictures) {
    // Everything is red, and then blue.
    const auto fill = [](int colour) {
        const DrawOn on(roomPicture);
        draw::clear(colour, 1);
    };
    // Drops what the bout has captured, so pictures 0 to 29 are red, 30 to 59 blue and nothing
    // else is there.
    replayState = {};
    for (int i = 0; i < 60; ++i) {
        fill(i < 30 ? rgb(255, 0, 0) : rgb(0, 0, 255));
        ReplayCapture();
    }
    ReplayStart();
    // ReplayStart leaves a request behind, so one more capture follows before anything is looked
    // at.
    ReplayCapture();
    // Green is on no stored picture, so wherever it shows it is the live one.
    fill(rgb(0, 255, 0));
    const auto pixel = [](int x, int y) {
        // Only the three colour bytes count; the top byte is masked out.
        return ReplayCompose(1600, 900).pixels()[std::size_t(y * 1600 + x)] & 0xffffff;
    };
    EXPECT_EQ(pixel(10, 10), rgb(0, 255, 0)) << "the live picture still covers all";
    replayState.inset = 1;
    EXPECT_EQ(pixel(10, 10), rgb(255, 0, 0));
    EXPECT_EQ(pixel(1168, 643), rgb(0, 255, 0)) << "now it is in its corner";
    // The white edge runs from 1164 to 1167, between the replay at 1163 and the live picture at
    // 1168.
    EXPECT_EQ(pixel(1167, 643), white);
    EXPECT_EQ(pixel(1164, 640), white);
    EXPECT_EQ(pixel(1163, 643), rgb(255, 0, 0));
    // Past the 30 red pictures, so the background has to turn blue.
    replayState.playhead = 45;
    EXPECT_EQ(pixel(10, 10), rgb(0, 0, 255));
}

// ---- What is said ----

TEST_F(Replays, HaveTheirOwnComment) {
    const auto isOneOf = [](Sounds lines, Sound line) {
        return std::find(lines.begin(), lines.end(), line) != lines.end();
    };
    // Empties both places by hand, so that a line found there later is a new one and not a
    // leftover.
    const auto listen = [&] {  // the commentary takes what it is given
        commentary->currentSound = nullptr;
        commentary->scorecardSound = nullptr;
    };
    frames(100);
    listen();
    knockDown(1);
    frames(2);
    EXPECT_TRUE(isOneOf(comReplay, commentary->scorecardSound));
    EXPECT_TRUE(ReplayCommentaryHeld());
    listen();
    press(PadInput::start);
    // Long enough for the 30 frames of closing.
    frames(40);
    EXPECT_FALSE(ReplayPlaying());
    // The hold outlasts the replay. It ends only when the bout goes back to its marks and the line
    // for afterwards is given.
    EXPECT_TRUE(ReplayCommentaryHeld()) << "there is something to say when he is up";
    EXPECT_EQ(commentary->scorecardSound, nullptr);
    control->state = MatchState::backToMarks;
    frames(2);
    EXPECT_TRUE(isOneOf(comAfterReplay, commentary->scorecardSound));
    EXPECT_FALSE(ReplayCommentaryHeld());
}

TEST_F(Replays, WaitForTheCommentatorButNotForEver) {
    struct Case {
        const char* name;
        Sound onAir;
        bool said;
    };
    const Case cases[] = {{"any line", comReelWar, true},
                          {"a slip of the tongue", comSlipUp1, false}};
    for (const Case& one : cases) {
        SCOPED_TRACE(one.name);
        control->state = MatchState::fighting;
        blue->state = BoxerState::free;
        frames(100);
        knockDown(1);
        commentary->currentSound = one.onAir;
        commentary->scorecardSound = nullptr;
        // Looped, so that the commentator never finishes by himself and the replay's line can only
        // come by running out of patience.
        const Voice voice = sound::play(one.onAir, {.loop = true});
        // With the frame in knockDown() that makes 89, and 93 after the next four: the wait is
        // about a second and a half. After a slip of the tongue no line comes even then.
        frames(88);
        EXPECT_EQ(commentary->scorecardSound, nullptr);
        frames(4);
        EXPECT_EQ(commentary->scorecardSound != nullptr, one.said);
        sound::stop(voice);
        // A knockout ends the replay, so the next case doesn't begin inside this one.
        control->state = MatchState::knockedOutTwo;
        frames(2);
    }
}

// ---- After the last bell ----

TEST_F(Replays, HighlightsFollowTheResult) {
    frames(100);
    // Red falls and gets up, then finish() puts blue down for good: two falls, so two clips, red's
    // first.
    knockDown(0);
    until(MatchState::fighting);
    frames(60);
    finish();
    EXPECT_FALSE(exists<oTapePlayer>());
    press(PadInput::start);
    ASSERT_TRUE(exists<oTapePlayer>());
    EXPECT_TRUE(TapeReelPlaying());
    EXPECT_FALSE(red->visible);
    EXPECT_FALSE(control->ref->visible);
    frames(4);
    ASSERT_EQ(player().clips.size(), 2u);
    EXPECT_EQ(player().clips[0]->downed, red->fighter->nameID);

    press(PadInput::l1);
    // One back from clip 0 of two wraps to clip 1, and one forward wraps to 0 again.
    EXPECT_EQ(player().clipIndex, 1) << "round to the last one";
    EXPECT_GT(player().noise, 0);
    press(PadInput::r1);
    EXPECT_EQ(player().clipIndex, 0);

    press(PadInput::west);
    EXPECT_EQ(TapeLibrary().size(), 1u);
    EXPECT_EQ(count<oTooltipMiddle>(), 1);
    press(PadInput::west);
    EXPECT_EQ(TapeLibrary().size(), 1u) << "it is saved already";

    // Compared after the reel is closed: the recorder must not tape the highlights themselves.
    const int recorded = tapeState.frameNo;
    press(PadInput::start);
    EXPECT_FALSE(exists<oTapePlayer>());
    EXPECT_TRUE(red->visible);
    EXPECT_EQ(control->outroState, OutroState::titles);
    EXPECT_EQ(tapeState.frameNo, recorded);
    EXPECT_FALSE(TapeReelStart()) << "once is enough";
}

// A tape keeps how loud the effects were, and somebody may have turned them down since.
TEST_F(Replays, HighlightsAreNoLouderThanTheEffects) {
    frames(100);
    // Puts the sound on the tape while the effects are still at their old level.
    fightSound(canvasHit);
    finish();
    // Silences what is left of the bout, so that any canvasHit heard below comes from the tape.
    sound::stopAll();
    settings.SFXGain = 0.5;
    press(PadInput::start);
    double fall = 0;
    // Waits for the first frame in which the sound is heard, for five seconds at most.
    for (int frame = 0; frame < 300 && fall == 0; ++frame) {
        runFrame();
        fall = gainOf(canvasHit);
    }
    // The setting is applied once, to the present value; the level from the day of the recording
    // isn't added to it.
    EXPECT_NEAR(fall, 0.5, 1e-6);
}

TEST_F(Replays, ABoutWithoutKnockdownsHasNoHighlights) {
    frames(60);
    control->state = MatchState::decision;
    frames(60);
    // With no clip there is nothing to open, and the same press leads straight to the titles.
    press(PadInput::start);
    EXPECT_FALSE(exists<oTapePlayer>());
    EXPECT_EQ(control->outroState, OutroState::titles);
}

TEST_F(Replays, TheShelfHoldsThirtyTapes) {
    frames(100);
    finish();
    // Room for exactly one more.
    TapeLibrary().resize(29);
    press(PadInput::start);
    frames(4);
    press(PadInput::west);
    EXPECT_EQ(TapeLibrary().size(), 30u);
    // Makes the clip look unsaved, so that the second press really tries. The full shelf refuses
    // it, and the clip must not be marked as saved.
    player().clips[0]->saved = false;
    press(PadInput::west);
    EXPECT_EQ(TapeLibrary().size(), 30u);
    EXPECT_FALSE(player().clips[0]->saved);
}

TEST_F(Replays, AFallIsSeenSlowly) {
    frames(300);
    finish();
    press(PadInput::start);
    const TapeClip& clip = *player().clips[0];
    // Puts the playhead somewhere, runs one frame and returns how far it moved, which is the speed
    // there.
    const auto speedAt = [&](double playhead) {
        player().playhead = playhead;
        frames(1);
        return player().playhead - playhead;
    };
    EXPECT_DOUBLE_EQ(speedAt(clip.punch - 36), 1);
    // Halfway between 36 and 15 before the punch, and so halfway between the speeds: (1 + 0.3) / 2
    // = 0.65.
    EXPECT_NEAR(speedAt(clip.punch - 25.5), 0.65, 1e-9);
    EXPECT_NEAR(speedAt(clip.punch - 15), 0.3, 1e-9);
    EXPECT_NEAR(speedAt(clip.land + 24), 0.3, 1e-9);
    EXPECT_DOUBLE_EQ(speedAt(clip.land + 45), 1);
    // Half a picture before the end, so the next step goes over it and the clip starts from 0.
    player().playhead = double(clip.frames.size()) - 0.5;
    frames(1);
    EXPECT_EQ(player().playhead, 0) << "and again";
}

// ---- From the library ----

TEST_F(Replays, ATapeIsWatchedOnTheTelevision) {
    frames(100);
    finish();
    press(PadInput::start);
    frames(4);
    press(PadInput::west);
    goToRoom(rm_menu);
    frames(2);
    // Another hall than the tape's, so that it shows whether the viewer borrows the booking and
    // gives it back.
    booking.thisArena = rm_backyard;
    ASSERT_TRUE(TapeViewerOpen(0));
    EXPECT_EQ(booking.thisArena, rm_match);
    for (int i = 0; i < 200 && !exists<oTapePlayer>(); ++i) runFrame();
    ASSERT_TRUE(exists<oTapePlayer>());
    // The room is the one for bouts, but neither a control nor boxers may be made in it while a
    // tape is on.
    EXPECT_FALSE(exists<oControl>());
    EXPECT_FALSE(exists<pBoxer>());

    ASSERT_TRUE(exists<oTransition>());
    press(PadInput::east);
    EXPECT_FALSE(player().closing) << "nobody sees it yet";
    while (exists<oTransition>()) runFrame();

    press(PadInput::south);
    EXPECT_TRUE(player().paused);
    // The pause can fall between two pictures. A step goes from the whole one, so right gives + 1
    // and two steps left from there give - 1.
    const double playhead = std::floor(player().playhead);
    press(PadInput::right);
    EXPECT_EQ(player().playhead, playhead + 1);
    press(PadInput::left);
    press(PadInput::left);
    EXPECT_EQ(player().playhead, playhead - 1);
    press(PadInput::north);
    EXPECT_TRUE(player().hideText);

    press(PadInput::east);
    EXPECT_TRUE(player().closing);
    // The booking is given back as soon as the closing begins, not when the menu is reached.
    EXPECT_EQ(booking.thisArena, rm_backyard);
    for (int i = 0; i < 200 && !inRoom(rm_menu); ++i) runFrame();
    EXPECT_TRUE(inRoom(rm_menu));
    // Watching must leave nothing behind that would turn the next visit to this room into a tape
    // too.
    goToRoom(rm_match);
    frames(1);
    EXPECT_TRUE(exists<oControl>()) << "the next bout is a bout";
}
