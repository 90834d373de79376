// What a career's opponents remember of the player.

#include "ai/career_gate.h"
#include "ai/hooks.h"
#include "ai/knowledge/memory_file.h"
#include "data/career/inbox.h"
#include "data/career/record.h"
#include "engine/files.h"
#include "fourth.h"

// Every test plays in the career "this one", so a memory file counts as this career's own only if
// it carries that name.
class Memory : public Fourth {
protected:
    static constexpr const char* file = "savedata/pugilist_memory_0.json";

    void SetUp() override {
        Fourth::SetUp();
        people.careerID = "this one";
    }
    // After a restart of the game. Returns the log.
    std::string careerBoutWith(const char* name, int ranking = 40) {
        session.careerMode = true;
        // Emptying the cache stands for the restart: whatever he knows afterwards has to come from
        // the file.
        memoryCache = {};
        people.fighterOpponent->nameID = name;
        people.fighterOpponent->ranking = ranking;
        testing::internal::CaptureStderr();
        meet(BoxingStyle::slick);
        return testing::internal::GetCapturedStderr();
    }
    // The jabs are also the total, so he has seen nothing else. Three frames of the decision are
    // observed, yet the bout must be stored once: the rematch test finds one fight, not three.
    void endsHavingSeenJabs(double jabs) {
        pug().punches.counts[jab] = pug().punches.total = jabs;
        control->state = MatchState::decision;
        for (int frame = 0; frame < 3; ++frame) PugilistObserve(*blue);
    }
};

TEST_F(Memory, AQuickFightLeavesNone) {
    endsHavingSeenJabs(10);
    // The flag is set even where nothing gets written: it says that the bout has been dealt with.
    EXPECT_TRUE(pug().fightStored);
    EXPECT_FALSE(files::exists(file));
}

TEST_F(Memory, ARematchBringsBackHisOwnBoutAndStrangersStudyTapes) {
    careerBoutWith("First");
    endsHavingSeenJabs(10);
    memoryCache = {};
    const RememberedBouts stored = PugilistMemoryLoad().opponents->at("First").value();
    EXPECT_EQ(stored.fights, 1);
    EXPECT_EQ(stored.buckets.size(), 21u);
    EXPECT_EQ(stored.buckets.at("ropes").size(), 7u);

    careerBoutWith("Second", 31);
    // A stranger ranked 31 knows 15% of the ten jabs. From rank 30 it is 30%, and the tapes then
    // hold 0.6 * 10 + 0.4 * 20 = 14, so the newer bout weighs 0.4.
    EXPECT_DOUBLE_EQ(pug().punches.counts[jab], 1.5);
    endsHavingSeenJabs(20);
    careerBoutWith("Third", 30);
    EXPECT_DOUBLE_EQ(pug().punches.total, 0.3 * (0.6 * 10 + 0.4 * 20));

    careerBoutWith("Contender", 10);
    const double studied = pug().punches.total;
    // Only the floor for a contender is fixed, half of 14. Asking again after another restart must
    // give the same amount.
    EXPECT_GE(studied, 0.5 * 14);
    careerBoutWith("Contender", 10);
    EXPECT_EQ(pug().punches.total, studied);

    const std::string log = careerBoutWith("First");
    EXPECT_NE(
        log.find("PUGILIST First remembers you - fight number 2 between you: 75% of last time"),
        log.npos);
    // His own bout counts here, not the tapes: 75% of 10, where the tapes stand at 14.
    EXPECT_DOUBLE_EQ(pug().punches.counts[jab], 7.5);
}

TEST_F(Memory, OfADamagedFileHeTakesWhatMakesSense) {
    // In the first row only the 4 counts, and 75% of it is 3. In the second his own entry is no
    // use, so he falls back on the tapes: 15% of 20 is 3 again. Broken opponents, another career
    // or a text cut short leave him nothing.
    const std::pair<std::string, double> cases[] = {
        {R"("this one", "opponents": {"Him": {"buckets": {"punches": [4, -9, "x", 0, 0, 0, 50]}}})",
         3},
        {R"("this one", "opponents": {"Him": 5}, "player": {"punches": [20], "level": "x"})", 3},
        {R"("this one", "opponents": {}, "player": 7)", 0},
        {R"("this one", "opponents": 5, "player": {"punches": [20]})", 0},
        {R"("another", "opponents": {}, "player": {"punches": [20]})", 0},
        {R"("this one", "oppo)", 0},
    };
    for (const auto& [text, known] : cases) {
        files::write(file, "{\"career\": " + text + "}");
        careerBoutWith("Him");
        EXPECT_DOUBLE_EQ(pug().punches.total, known) << text;
        endsHavingSeenJabs(1);
        // Storing the next bout makes the level whole again, even where the file had "x" for it.
        EXPECT_EQ(PugilistMemoryLoad().player->at("level").size(), 2u);
    }
}

TEST_F(Memory, TheTrainerWarnsOnceOfTapesAndOfEveryRematch) {
    // Counts the mails that one call adds. The cache is emptied first, so a warning that isn't
    // repeated must be remembered elsewhere.
    const auto mailsFrom = [](void (*occasion)()) {
        const std::size_t before = inbox.emailList.size();
        memoryCache = {};
        occasion();
        return inbox.emailList.size() - before;
    };
    careerBoutWith("Him");
    record.professionalStatus = ProfessionalStatus::professional;
    people.fighterPlayer->ranking = 11;
    EXPECT_EQ(mailsFrom(PugilistCareerEmailsCheck), 0u);
    people.fighterPlayer->ranking = 10;
    EXPECT_EQ(mailsFrom(PugilistCareerEmailsCheck), 1u);
    // A title is an occasion of its own: it brings a mail although the one for the ranking has
    // gone out.
    record.champion[2] = true;
    EXPECT_EQ(mailsFrom(PugilistCareerEmailsCheck), 1u);
    EXPECT_EQ(mailsFrom(PugilistCareerEmailsCheck), 0u);

    EXPECT_EQ(mailsFrom(PugilistRematchEmail), 0u);
    // Without a stored bout there is no rematch to warn of.
    endsHavingSeenJabs(1);
    EXPECT_EQ(mailsFrom(PugilistRematchEmail), 1u);
    EXPECT_EQ(mailsFrom(PugilistRematchEmail), 1u);
    people.fighterOpponent->avoided = true;
    EXPECT_EQ(mailsFrom(PugilistRematchEmail), 0u);
}
