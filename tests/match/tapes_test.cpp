// The tape that runs along with a bout: what is on it, which part of it is kept, and what becomes
// of it in files.

#include <filesystem>

#include "data/pictures/boxer.h"
#include "data/pictures/fight.h"
#include "data/sounds/fight.h"
#include "engine/files.h"
#include "engine/rooms.h"
#include "engine/screen.h"
#include "fight/art/masked.h"
#include "fight/landed_hit.h"
#include "match/bout.h"
#include "match/tapes/reel.h"
#include "match/tapes/replay_gate.h"
#include "match/tapes/tape_draw_gate.h"
#include "match/tapes/tape_file.h"
#include "match/tapes/tape_library.h"
#include "match/tapes/tape_player.h"
#include "match/tapes/tape_recorder.h"
#include "shell/presentation.h"
#include "text/toast.h"

// Puts a bout with two passive boxers in the ring, so that nothing happens but what a test does
// itself. The tests drive the tape by hand and then look into tapeState, which the recorder, the
// knockdowns and the clips share.
class Tapes : public Ring {
protected:
    void SetUp() override {
        Ring::SetUp();
        enter(Controller::passive, Controller::passive);
        // The tape stands still during the closing titles, as OnlyRunOnTelevision shows, so the
        // outro is set to a state in which it runs.
        control->outroState = OutroState::result;
    }
    // So many frames of the tape, without the rest of the bout.
    static void record(int frames) {
        // TapeStep and TapeFrameEnd go in pairs, in this order, and each pair moves
        // tapeState.frameNo on by one, unless the tape is halted.
        for (; frames > 0; --frames) {
            TapeStep();
            TapeFrameEnd();
        }
    }
    static std::vector<int> kinds(const TapeFrame& frame) {
        std::vector<int> kinds;
        eachCommand(frame, [&](int kind, const TapeValue*) {
            // Layer offsets are left out, so the expected lists name just the commands that a test
            // causes.
            if (kind != TapeCommand::layerOffset) kinds.push_back(kind);
        });
        return kinds;
    }
    // Between two calls of record() the current frame is still open: what is drawn or played now
    // can be read from it at once.
    static std::vector<int> kindsNow() { return kinds(*tapeState.frame); }

    // He goes down after so many frames.
    TapeClipRef knockdown(int before = 300) {
        record(before);
        TapeKnockdown(1);
        // A clip is cut 90 frames after the knockdown, so this is just long enough. If none came
        // of it the result is null, which callers have to expect.
        record(90);
        return tapeState.clips.empty() ? nullptr : tapeState.clips.back();
    }
};

TEST_F(Tapes, HoldTheFallAndTheSecondsBeforeIt) {
    // A clip has 240 frames before the fall, the fall itself and 90 frames after the landing: 240
    // + 40 + 90 = 370. Up to the landing there are at most 390 frames, so a fall of 180 leaves 210
    // before it, and 480 in all. A fall of 181 frames counts as unseen, and then 36 are assumed:
    // 240 + 36 + 90 = 366. A tape of 60 frames has no more to give: the fall of 40 begins at 20,
    // and 60 + 90 = 150.
    struct Case {
        const char* name;
        int recorded, falls;  // frames before he is found down, -1: nobody saw him fall
        int frames, punch, land;
    };
    constexpr Case cases[] = {
        {"as usual", 1040, 40, 370, 240, 280},
        {"slowly", 2000, 180, 480, 210, 390},
        {"too slowly to be true", 1000, 181, 366, 240, 276},
        {"unseen", 1000, -1, 366, 240, 276},
        {"in the first second", 60, 40, 150, 20, 60},
    };
    for (const Case& one : cases) {
        SCOPED_TRACE(one.name);
        tapeState = {};
        // The standing part and the fall together make up one.recorded. For an unseen fall, -1
        // becomes 0 here, and he is down without ever having been in the falling state.
        record(one.recorded - std::max(one.falls, 0));
        if (one.falls >= 0) blue->state = BoxerState::falling;
        record(std::max(one.falls, 0));
        blue->state = BoxerState::down;
        const int first = tapeState.frameNo;
        EXPECT_EQ(first, one.recorded);
        TapeKnockdown(1);
        // The limit is tried from both sides: after 89 frames there is no clip yet, and the 90th
        // cuts it.
        record(89);
        EXPECT_TRUE(tapeState.clips.empty()) << "he has hardly landed";
        record(1);
        ASSERT_EQ(tapeState.clips.size(), 1u);
        const TapeClip& clip = *tapeState.clips[0];
        EXPECT_EQ(int(clip.frames.size()), one.frames);
        EXPECT_EQ(clip.punch, one.punch);
        EXPECT_EQ(clip.land, one.land);
        // Pointers are compared here, not contents: the clip holds the very frame that is in the
        // ring. The newest finished one is at frameNo - 1, taken modulo the size of the ring.
        EXPECT_EQ(clip.frames.back(), tapeState.ring[(tapeState.frameNo - 1) % TapeRingSize]);
        EXPECT_EQ(clip.names, (std::array<std::string, 2>{"Red", "Blue"}));
        EXPECT_EQ(clip.downed, "Blue");
        EXPECT_EQ(clip.room, "rm_match");
    }
}

TEST_F(Tapes, AreCutEarlyWhenTheHighlightsBegin) {
    record(5);
    TapeKnockdown(0);
    record(6);
    TapeKnockdown(1);
    // 5 + 6 + 18 = 29 frames are on the tape, one less than a clip needs.
    record(18);
    TapeClipCutPending();
    EXPECT_TRUE(tapeState.clips.empty()) << "half a second is too short to look at";
    record(1);
    // This knockdown comes at frame 30 with nothing recorded after it and still gives a clip. So
    // the whole length decides, not the time since the fall. The two knockdowns that were dropped
    // before don't come back: there is one clip, not three.
    TapeKnockdown(1);
    TapeClipCutPending();
    ASSERT_EQ(tapeState.clips.size(), 1u);
    EXPECT_EQ(tapeState.clips[0]->frames.size(), 30u);
    EXPECT_TRUE(tapeState.pending.empty());
}

TEST_F(Tapes, HoldWhatIsSeenAndHeard) {
    record(1);
    TapeSprite(sBlood, 0, 1, 2);
    TapeSprite(sBlood, 0, 1, 2, 1, 1, 0, white, 0);  // nobody sees it
    TapeSound(bellRound, 10, false, 0.5, 0, 1.25);
    // The loop does play, so it has to be stopped, but it leaves no command in the frame.
    sound::stop(TapeSound(bellRound, 10, true));  // a loop belongs to the hall
    TapeRecordShortsFlag({.shorts = sBlood, .flag = flags});
    TapeRecordBloodMask({.body = sBlood});
    // Six calls leave four commands, in the order of the calls. The sprite with alpha 0 and the
    // looping sound are missing.
    EXPECT_EQ(kindsNow(), (std::vector<int>{TapeCommand::sprite, TapeCommand::sound,
                                            TapeCommand::shortsFlag, TapeCommand::bloodMask}));
    settings.gfxReflections = 1;
    // Without gfxReflections this would be refused, and the sprite below would be drawn as an
    // ordinary one and recorded.
    ASSERT_TRUE(GfxReflectBegin(200));
    TapeSprite(sBlood, 0, 1, 2);
    GfxReflectEnd();
    EXPECT_EQ(kindsNow().size(), 4u) << "a reflection is no boxer";

    // Flashes of gloves draw themselves, at the glove that is seen.
    oAttackFX& burst = create<oAttackFX>(10, 20);
    burst.aside = 7;
    burst.rise = 4;
    create<oAttackFX>(10, 20).visible = false;
    // Held before record() goes on to the next frame. The visible flash is added while this frame
    // is being finished, as its fifth command; the invisible one adds nothing.
    const auto frame = tapeState.frame;
    record(1);
    EXPECT_EQ(kinds(*frame).size(), 5u);
    double x = 0, y = 0;
    eachCommand(*frame, [&](int kind, const TapeValue* values) {
        // Values 2 and 3 of a sprite command are its place. Later sprites overwrite earlier ones,
        // so what remains is the flash, not the blood at 1, 2. It is at 10 + 7 = 17 and 20 - 4 =
        // 16, as rise counts upwards.
        if (kind == TapeCommand::sprite) x = values[2].number(), y = values[3].number();
    });
    EXPECT_EQ(x, 17);
    EXPECT_EQ(y, 16);
    EXPECT_EQ(frame->viewWidth, float(view.width));
}

TEST_F(Tapes, WaitWhileTheGameIsPaused) {
    record(10);
    session.paused = true;
    // Ten seconds' worth of calls while paused add no frame, and afterwards the count goes on from
    // 10 without a gap.
    record(600);
    EXPECT_EQ(tapeState.frameNo, 10);
    session.paused = false;
    record(1);
    EXPECT_EQ(tapeState.frameNo, 11);
}

TEST_F(Tapes, OnlyRunOnTelevision) {
    struct Case {
        const char* name;
        std::function<void()> change;
    };
    const Case cases[] = {
        {"nobody wants replays", [] { settings.replays = false; }},
        {"no television", [] { booking.thisArena = rm_gymArena; }},
        {"closing titles", [&] { control->outroState = OutroState::titles; }},
        {"highlights", [] { tapeState.reelPlaying = true; }},
    };
    for (const Case& one : cases) {
        SCOPED_TRACE(one.name);
        // Everything that a case changes is set back first, or the next case would pass because of
        // the one before it. The new tapeState also clears reelPlaying.
        tapeState = {};
        settings.replays = true;
        booking.thisArena = rm_match;
        control->outroState = OutroState::result;
        record(5);
        // The change comes in the middle of a running tape: five frames count, the next five
        // don't, and a knockdown is not even noted.
        one.change();
        record(5);
        EXPECT_EQ(tapeState.frameNo, 5);
        TapeKnockdown(0);
        EXPECT_TRUE(tapeState.pending.empty());
    }
}

// ---- Files ----

TEST_F(Tapes, ComeOutOfAFileAsTheyWent) {
    // Flags on the shorts and open cuts on both, and then 40 frames of the real bout, so that the
    // file has to carry more than empty frames.
    blue->myShortsFlag = red->myShortsFlag = 3;
    blue->cutOpen = red->cutOpen = true;
    place(50);
    red->state = BoxerState::punch;
    frames(40);
    const TapeClipRef clip = knockdown(10);
    ASSERT_TRUE(clip);
    // The whole way of a file, packed, deflated and back, but without a disk.
    const std::optional<std::string> body = inflated(deflated(TapePack(*clip)));
    ASSERT_TRUE(body);
    const std::optional<TapeClip> back = TapeUnpack(*body);
    ASSERT_TRUE(back);
    EXPECT_EQ(back->fps, 60);
    EXPECT_EQ(back->punch, clip->punch);
    EXPECT_EQ(back->land, clip->land);
    ASSERT_EQ(back->frames.size(), clip->frames.size());
    for (std::size_t i = 0; i < clip->frames.size(); ++i) {
        // A copy, because its layer numbers are about to be changed.
        TapeFrame frame = *back->frames[i];
        // The file may number its layers differently from the clip, so each number is translated
        // by way of its name before the frames are compared. If a layer is 2 in one table and 0 in
        // the other, 2 becomes 0. A name that the clip lacks gets a number past the end of its
        // table, and the comparison fails.
        const auto changeNames = [&](int kind, const TapeValue* value) {
            if (kind != TapeCommand::layerOffset) return;
            const std::string& name = back->layers[std::size_t(value->whole)];
            const auto place = std::find(clip->layers.begin(), clip->layers.end(), name);
            // eachCommand hands out const values, but they lie in the local copy, which isn't
            // const, so writing to them is allowed.
            const_cast<TapeValue*>(value)->whole = int(place - clip->layers.begin());
        };
        eachCommand(frame, changeNames);
        ASSERT_EQ(frame, *clip->frames[i]);
    }
}

// A file with one frame, in which one sprite is drawn.
static std::string tapeWith(const std::string& name, int version = 2, int frames = 1) {
    const auto number = [](unsigned value, int size) {
        std::string bytes;
        // The lowest byte goes first: 60 in two bytes is 3C 00. A count of -1 becomes FF FF FF FF,
        // which is 4294967295 frames.
        for (; size > 0; --size, value >>= 8) bytes += char(value & 255);
        return bytes;
    };
    const std::string one = number(std::bit_cast<unsigned>(1.f), 4);
    std::string body = number(unsigned(version), 2) + number(60, 2) + number(unsigned(frames), 4) +
                       number(0, 4) + number(0, 4) + number(1, 2) + name + '\0';
    for (int i = 0; i < 6; ++i) body += one;
    // The command byte, then the number of the name in the table, here the first and only one.
    body += number(0, 1) + number(0, 2);
    for (int i = 0; i < 6; ++i) body += one;
    // The byte 255 ends the commands of the frame.
    return body + number(0xffffff, 4) + one + number(255, 1);
}

TEST_F(Tapes, AreRefusedWhenTheyAreNone) {
    EXPECT_TRUE(TapeUnpack(tapeWith("sBlood")));
    // Tapes of version 1 must still open.
    EXPECT_TRUE(TapeUnpack(tapeWith("sBlood", 1)));
    const std::optional<TapeClip> strange = TapeUnpack(tapeWith("sNotMadeYet"));
    ASSERT_TRUE(strange) << "a picture that the game lacks is no reason";
    eachCommand(*strange->frames[0],
                [](int, const TapeValue* value) { EXPECT_EQ(spriteAt(value[0]), nullptr); });

    const std::string good = tapeWith("sBlood");
    // Each file that breaks off early has to be refused, from the empty one to the one that lacks
    // just its last byte.
    for (std::size_t length = 0; length < good.size(); ++length)
        EXPECT_FALSE(TapeUnpack(good.substr(0, length))) << length << " bytes";
    const auto changed = [&](std::size_t place, std::string_view bytes) {
        std::string bad = good;
        return bad.replace(place, bytes.size(), bytes);
    };
    // Header and table take 25 bytes, with 7 for "sBlood" and its zero. Six floats of 4 bytes
    // follow, so the command is at 49 and its name number at 50. This has to be kept in step with
    // tapeWith.
    const std::size_t firstNumber = 2 + 2 + 4 + 4 + 4 + 2 + 7, command = firstNumber + 6 * 4;
    const std::pair<const char*, std::string> cases[] = {
        {"version 0", tapeWith("sBlood", 0)},
        {"version 3", tapeWith("sBlood", 3)},
        {"no frames", tapeWith("sBlood", 2, 0)},
        {"billions of frames", tapeWith("sBlood", 2, -1)},
        {"no speed", changed(2, {"\0\0", 2})},
        {"no number", changed(firstNumber, "\xff\xff\xff\x7f")},
        {"unknown command", changed(command, "\x05")},
        {"name outside of the table", changed(command + 1, "\x01")},
    };
    for (const auto& [name, body] : cases) EXPECT_FALSE(TapeUnpack(body)) << name;
    EXPECT_FALSE(inflated("no tape"));
    // 100 MB of the same letter deflate to very little, so it is the size of the result that has
    // to be limited, not that of the file.
    EXPECT_FALSE(inflated(deflated(std::string(100 << 20, 'x')))) << "far too long";
}

// ---- The library ----

static const std::string indexFile = "savedata/fighttapes.json";

TEST_F(Tapes, AreKeptInALibrary) {
    const TapeClipRef clip = knockdown();
    clip->date = 46000.25;
    ASSERT_TRUE(TapeLibraryAdd(*clip));
    // The same clip with another round becomes a second tape with a file of its own.
    clip->round = 7;
    ASSERT_TRUE(TapeLibraryAdd(*clip));
    EXPECT_EQ(files::list("savedata/tapes", ".tape").size(), 2u);

    // Drops the list in memory, so that TapeLibrary() has to read the index again.
    fightTapes.reset();  // the next run
    ASSERT_EQ(TapeLibrary().size(), 2u);
    // Both tapes have the same date, so it is the order of adding that counts.
    EXPECT_EQ(TapeLibrary()[0].round, 7) << "the newest first";
    const std::optional<TapeClip> back = TapeUnpack(TapeLibrary()[0]);
    ASSERT_TRUE(back);
    EXPECT_EQ(back->frames.size(), clip->frames.size());
    // Names, room and date aren't in the tape's own bytes, as tapeWith shows; they come from the
    // entry in the index.
    EXPECT_EQ(back->names, clip->names);
    EXPECT_EQ(back->downed, "Blue");
    EXPECT_EQ(back->room, "rm_match");
    EXPECT_EQ(back->date, 46000.25);
    EXPECT_TRUE(back->saved);

    // Copied first, as the entry is gone after the deletion.
    const std::string file = TapeLibrary()[0].file;
    TapeLibraryDelete(0);
    EXPECT_FALSE(files::exists("savedata/tapes/" + file));
    // Read again, to see that the deletion has reached the index on the disk and not just the list
    // in memory.
    fightTapes.reset();
    EXPECT_EQ(TapeLibrary().size(), 1u);
}

TEST_F(Tapes, ThatCannotBeWrittenLeaveNothingBehind) {
    const TapeClipRef clip = knockdown();
    // The tape itself can be written here, but its entry can't. The tape file must then go again,
    // or it would lie there without belonging to any entry.
    std::filesystem::create_directories(files::inSaveArea(indexFile));  // stands in its way
    EXPECT_FALSE(TapeLibraryAdd(*clip));
    EXPECT_TRUE(TapeLibrary().empty());
    EXPECT_TRUE(files::list("savedata/tapes").empty());
    std::filesystem::remove_all(files::inSaveArea(indexFile));
    // Now the other half fails: the tape can't be written, and no index may appear that names it.
    // The folder has to go first, to make room for a file of the same name.
    std::filesystem::remove_all(files::inSaveArea("savedata/tapes"));
    files::write("savedata/tapes", "a file where the folder should be");
    EXPECT_FALSE(TapeLibraryAdd(*clip));
    EXPECT_FALSE(files::exists(indexFile));
}

TEST_F(Tapes, AStrangeLibraryHarmsNobody) {
    files::write("savedata/precious.tape", "somebody else's");
    // Of six entries two remain. A bare number, a path that leads out of the folder, a file that
    // is no .tape and a name that isn't text are dropped. A single name or a date in words is no
    // reason to drop a tape.
    files::write(indexFile, R"({"version": 2, "tapes": [
        7, {"file": "../precious.tape", "room": "rm_match"}, {"file": "settings.json"}, {"file": 3},
        {"file": "gone.tape", "names": ["A"], "date": "today", "round": 2, "room": "rm_match"},
        {"file": "old.tape", "names": ["A", "B"], "room": "rm_menu"}]})");
    fightTapes.reset();
    ASSERT_EQ(TapeLibrary().size(), 2u);
    EXPECT_EQ(TapeLibrary()[0].round, 2);
    EXPECT_FALSE(TapeViewerOpen(0)) << "the tape is gone";
    // A good tape this time, so nothing but its room can be the reason for the refusal.
    files::write("savedata/tapes/old.tape", deflated(tapeWith("sBlood")));
    EXPECT_FALSE(TapeViewerOpen(1)) << "the menu is no arena";
    EXPECT_FALSE(tapeViewer);
    // Deleting an entry whose file is already gone has to work too.
    TapeLibraryDelete(0);
    EXPECT_TRUE(files::exists("savedata/precious.tape"));

    // JSON that breaks off. The index is moved to a name with .damaged instead of being deleted,
    // and the library starts empty.
    files::write(indexFile, "{\"tapes\": [");
    fightTapes.reset();
    EXPECT_TRUE(TapeLibrary().empty());
    EXPECT_FALSE(files::exists(indexFile)) << "it is kept aside";
    EXPECT_EQ(files::list("savedata", ".damaged").size(), 1u);
}
