// What the commentator says, and when he keeps it to himself.

#include "match/broadcast/commentary.h"

#include <algorithm>

#include "data/sounds/commentary.h"
#include "fight/ring.h"
#include "match/hall/fanman.h"
#include "match/officials/referee.h"
#include "match/tapes/tape_recorder.h"

// Offers cues to the commentator, lets frames run, and compares the line he speaks with the list
// it has to come from. Most cases go through answerTo() for the first line and next() for what
// follows it; others change the match and wait for a remark of his own. Both helpers run frames
// and change what he is saying, so the order of calls within a case matters. The fixture begins
// with him idle and plenty of time on the clock, and shares the boxers and the match control with
// Ring.
class Commentary : public Ring {
protected:
    void SetUp() override {
        Ring::SetUp();
        he = first<oCommentary>();
        he->state = Cue::idle;
        control->countdown_seconds = 60;
        control->roundClock.set(100000);
    }
    // Offers a cue, and gives the line that he says to it.
    Sound answerTo(int offered) {
        // A cue by itself makes no sound yet: it takes the frame after it for him to begin.
        cue(offered);
        runFrame();
        // Whether he speaks decides, since currentSound alone doesn't tell if the line is still
        // being heard.
        return he->speaks() ? he->currentSound : nullptr;
    }
    void finish() {
        // Cuts the line short, so that a test needn't run for as long as the recording lasts.
        sound::stop(he->currentSound);
        runFrame();
    }
    // What comes after his last word.
    Sound next() {
        finish();
        // finish() has run one frame in which he notices the silence; this one lets him begin what
        // follows.
        runFrame();
        return he->speaks() ? he->currentSound : nullptr;
    }
    static bool isOneOf(Sounds lines, Sound line) {
        return std::find(lines.begin(), lines.end(), line) != lines.end();
    }

    Ref<oCommentary> he;
};

TEST_F(Commentary, TheMiddleRoundIsHalfway) {
    struct Case {
        int round, rounds;
        Sounds lines;
    };
    // Takes the address of the sound it is given, so pass it one that outlives the table, not a
    // temporary.
    const auto line = [](const Sound& one) { return Sounds(&one, 1); };
    // The middle is (rounds + 1) / 2 in whole numbers: 3 of 5, 5 of 10, 6 of 12. Being halfway
    // goes before a round's own line, so round 6 gets comPace of 10 but comHalfway of 12.
    const Case cases[] = {
        {1, 12, comIntro},
        {2, 12, line(comRoundTwo)},
        {3, 5, line(comHalfway)},
        {5, 10, line(comHalfway)},
        {6, 10, line(comPace)},
        {6, 12, line(comHalfway)},
        {7, 12, line(comRoundSeven)},
        {11, 12, line(comRoundEleven)},
        {12, 12, comLastRound},
    };
    for (const Case& one : cases) {
        control->currentRound = one.round;
        control->numberOfRounds = one.rounds;
        EXPECT_TRUE(isOneOf(one.lines, answerTo(Cue::roundStarts)))
            << one.round << " of " << one.rounds << ": " << he->currentSound->name;
        if (he->currentSound == comHalfway) {
            EXPECT_TRUE(isOneOf(comBanter, next()));
        }
    }
}

TEST_F(Commentary, SomeRemarksWaitForSilenceAndSomeCutHimOff) {
    const Sound jab = answerTo(Cue::jab);
    // The three polite ways to offer a cue leave the running line alone, while cue(), used by
    // answerTo() below, cuts it off.
    cueIfIdle(Cue::hook);
    cueIfQuiet(Cue::onTheRopes);
    cueIfSilent(Cue::roundStarts);
    runFrame();
    EXPECT_EQ(he->currentSound, jab) << "dropped, not delayed";
    EXPECT_TRUE(isOneOf(comRocked, answerTo(Cue::rocked)));
    EXPECT_FALSE(sound::isPlaying(jab));

    // A line that something follows is no silence for those who wait for quiet.
    answerTo(Cue::stoppage);
    // No frame runs after this stop, so what follows the stoppage is still to come although his
    // state is idle already. That is enough for cueIfIdle(), but not for cueIfQuiet().
    sound::stop(he->currentSound);
    cueIfQuiet(Cue::onTheRopes);
    EXPECT_EQ(he->state, Cue::idle);
    cueIfIdle(Cue::hook);
    EXPECT_EQ(he->state, Cue::hook);
}

TEST_F(Commentary, TheVerdictFollowsTheTowel) {
    for (const auto& [type, verdict] : {std::pair(StoppageType::doctor, comByDoctor),
                                        {StoppageType::quit, comQuits},
                                        {StoppageType::referee, comByReferee}}) {
        // The verdict is chosen by this type, so it has to be set before the towel's line is over.
        control->stoppageType = type;
        EXPECT_TRUE(isOneOf(comTowel, answerTo(Cue::towel)));
        EXPECT_EQ(next(), verdict);
        EXPECT_EQ(next(), nullptr);
    }
}

TEST_F(Commentary, HeRepeatsNoRemarkOfHisOwn) {
    // No cue is offered in this case. The punch and the 30 hits to the head each give him a reason
    // to speak, and each reason is good for one remark.
    red->state = BoxerState::overhand;
    blue->headHitCount = 30;
    finish();
    runFrame();
    EXPECT_TRUE(isOneOf(comPower, he->currentSound));
    EXPECT_TRUE(isOneOf(comChin, next()));
    EXPECT_EQ(next(), nullptr);
    // Ends the punch, so that what comes next is due to the round and the knockdowns.
    red->state = BoxerState::free;

    control->currentRound = 3;
    control->countdown_seconds = 24;
    control->totalKnockdowns = {0, 2};
    EXPECT_TRUE(isOneOf(comOneDown, next()));
    EXPECT_EQ(next(), nullptr) << "one fact a round";
}

TEST_F(Commentary, NothingIsSaidAboutABoutThatIsOver) {
    control->currentRound = 12;
    // Time and round would call for a remark on the last seconds, if the fight weren't over.
    control->countdown_seconds = 25;
    control->state = MatchState::knockedOutTwo;
    control->endComment = true;
    he->currentSound = nullptr;
    runFrame();
    EXPECT_EQ(next(), nullptr) << "last seconds of a fight that has ended";
}

TEST_F(Commentary, HeFindsNoWordsForAParachute) {
    answerTo(Cue::jab);
    create<oFanman>(632, -32, "Instances");
    runFrame();
    EXPECT_EQ(he->currentSound, comFanman);
    // Elsewhere this cue cuts him off. During the parachute line it is dropped, and the silence
    // afterwards shows that it wasn't kept for later.
    EXPECT_EQ(answerTo(Cue::rocked), comFanman);
    EXPECT_EQ(next(), nullptr);
}

// A pause that lasts has its own remarks, and so have the highlights.
TEST_F(Commentary, HeLetsOthersFinish) {
    control->stoppageType = StoppageType::doctor;
    // Pointers, so that the loop switches the real flags of the game on and off.
    for (bool* const others : {&session.paused, &tapeState.reelPlaying}) {
        answerTo(Cue::towel);
        *others = true;
        // The towel's line is over, but the verdict waits. It is kept, not lost, and comes as soon
        // as the flag is cleared.
        EXPECT_EQ(next(), nullptr);
        *others = false;
        EXPECT_EQ(next(), comByDoctor);
    }
}

TEST_F(Commentary, OnlyHallsOnTheAirAreCommented) {
    booking.thisArena = rm_matchEmpty;
    EXPECT_EQ(answerTo(Cue::knockdown), nullptr);
}

// A man who stands up at eight has made it.
TEST_F(Commentary, HeDoesntWriteOffWhoGetsUp) {
    blue->state = BoxerState::down;
    while (control->state != MatchState::countTwo) runFrame();
    blue->controller = Controller::playerTwo;
    control->ref->refCount = 8;
    blue->recoverCurrent = blue->recoverTarget;
    // Clears what the count has made him say so far, so that a cue for the eight would show below.
    he->state = Cue::idle;
    runFrame();
    EXPECT_EQ(control->state, MatchState::backToMarks);
    EXPECT_NE(he->state, Cue::countOfEight);
    EXPECT_FALSE(isOneOf(comNotUp, he->currentSound));
}
