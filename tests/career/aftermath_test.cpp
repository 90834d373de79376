// The morning after a bout: the headline, the count of experience, and what the bout leaves behind.

#include "career/screens/aftermath.h"

#include "../shell/kept_files.h"
#include "career/mail_gate.h"
#include "career/screens/headline.h"
#include "data/career/body.h"
#include "data/career/booking.h"
#include "data/career/calendar.h"
#include "data/career/people.h"
#include "data/career/progress.h"
#include "data/career/record.h"
#include "data/career/story.h"
#include "data/cast.h"
#include "text/terms.h"

using enum BoutResult;

class Aftermath : public KeptFiles {
protected:
    // The kept files are set up first; names, vitals and levels are then laid over them. Shown and
    // real level start equal, so there is nothing to count up until a test changes one.
    void SetUp() override {
        KeptFiles::SetUp();
        people.myName = "Me";
        people.fighterOpponent = newFighter("Him");
        people.fighterPlayer->vitals = vitals_init(100, 100);
        progress.level = progress.level_show = 1;
    }
    static int mailsWith(const std::string& key) {
        return int(std::ranges::count(inbox.emailList, key, &Email::locKey));
    }
    // The call that reports the end isn't counted. The limit of 1000 lets a count that never ends
    // fail the test instead of hanging it.
    static int framesToCount() {
        int frames = 0;
        while (frames < 1000 && !countExperienceUp()) ++frames;
        return frames;
    }
};

TEST_F(Aftermath, HeadlineTellsHowItEndedAndNamesTheWinnerFirst) {
    const std::pair<NewspaperDetails, const char*> cases[] = {
        {{.knockout = true, .decision = true}, "NEWS_Fight_DecisionTactical"},
        {{.decision = true, .bloody = true}, "NEWS_Fight_DecisionBloody"},
        {{.knockout = true, .stoppage = true, .slugfest = true}, "NEWS_Fight_KOSlugfest"},
        {{.stoppage = true, .bloody = true, .slugfest = true}, "NEWS_Fight_StopBloodySlugfest"},
        {{.stoppage = true, .doctor = true, .bloody = true}, "NEWS_Fight_DoctorClean"},
        {{.stoppage = true, .doctor = true, .slugfest = true}, "NEWS_Fight_DoctorSlugfest"},
        {{.bloody = true}, "NEWS_Fight_GenericC"},
    };
    // Where several details are set, a decision goes before a knockout and a knockout before a
    // stoppage. After a doctor's stoppage blood changes nothing, so that row still reads
    // DoctorClean. The 2 picks the C among the generic headlines.
    for (const auto& [details, key] : cases) {
        EXPECT_EQ(boutHeadline(win, details, 2), LocF(key, "Me", "Him"));
        EXPECT_EQ(boutHeadline(loss, details, 2), LocF(key, "Him", "Me"));
        EXPECT_EQ(boutHeadline(draw, details, 2), Loc("NEWS_Fight_Draw"));
    }
}

TEST_F(Aftermath, BiggerNewsTakesTheHeadline) {
    const auto headline = [](BoutResult result) { return boutHeadline(result, {}, 0); };
    // Nothing is taken back between the steps, so each new piece of news has to beat all those set
    // before it. The street fight, set last, beats them all.
    story.cutsceneParachuteGuyNews.activated = true;
    EXPECT_EQ(headline(draw), Loc("NEWS_Event_Fanman"));
    lastBout.lastFightWarRetired = true;
    EXPECT_EQ(headline(win), LocF("NEWS_Fight_WarRetireWin", "Me", "Him"));
    EXPECT_EQ(headline(draw), LocF("NEWS_Fight_WarRetireOther", "Him", "Me"));
    people.fighterOpponent = cast.vadaze;
    EXPECT_EQ(headline(loss), LocF("NEWS_Event_VadazeLose", "Me"));
    story.cutsceneDeathInRing.activated = true;
    EXPECT_EQ(headline(loss), LocF("NEWS_Event_DeathInRing", "Me"));
    booking.nextGame = BoutKind::street;
    EXPECT_EQ(headline(loss), Loc("NEWS_Event_StreetFight"));
}

TEST_F(Aftermath, EachLevelOnTheBarGivesASkillPoint) {
    progress.skillPoints = 0;
    progress.xp_show = 60;
    progress.level = 3;
    progress.xp = 30;
    // The bar fills from 60 to the end of the first level in 40 frames, takes 100 for the second
    // level and 10 for the 30 points of the third. Each of the two level changes costs one frame
    // more, 152 in all.
    EXPECT_EQ(framesToCount(), 40 + 1 + 100 + 1 + 10);
    EXPECT_EQ(progress.level_show, 3);
    EXPECT_EQ(progress.skillPoints, 2);
    EXPECT_EQ(progress.skillPointsNew, 2);
    EXPECT_FALSE(emailExists(Mail::levelUp));
}

TEST_F(Aftermath, TheCountEndsAtLevelZeroToo) {
    progress.level = progress.level_show = 0;
    progress.xp = 20;
    // One point a frame at this level, so 20 points take 20 frames.
    EXPECT_EQ(framesToCount(), 20);
    EXPECT_GT(shownLevelLength(), 0);
}

TEST_F(Aftermath, OnlyAnAmateurInGoodStandingIsToldToTurnPro) {
    // The banned case has to come first: the mail of the other one would stay in the inbox and
    // spoil it.
    for (bool banned : {true, false}) {
        record.banned = banned;
        progress.level_show = 6;
        progress.level = 7;
        framesToCount();
        EXPECT_EQ(emailExists(Mail::turnProReady), !banned);
    }
}

TEST_F(Aftermath, TheToursFirstBoutRaisesNoLevel) {
    settings.newPlayer = true;
    story.tutorial.progress = 2;
    // Both bouts earn 150 points. The first is held at 99, one short of the 100 that fill level 1,
    // and the second is paid in full. The points are used up in both cases.
    for (auto [bouts, xp] : {std::pair{1, 99}, {2, 150}}) {
        record.winsAmateur = bouts;
        progress.xp = 0;
        progress.points = 150;
        bankExperience();
        EXPECT_EQ(progress.xp, xp);
        EXPECT_EQ(progress.points, 0);
    }
}

TEST_F(Aftermath, ABeatingStrainsTheHeartAndWorriesTheDoctor) {
    struct Case {
        int parts;
        double health, restingHeart;
        int mails;
    };
    // Seven parts at 75 do no harm, while two at 24 already take one off the resting heart. The
    // doctor writes when three parts are below 25: two at 24 or three at 25 aren't enough.
    for (auto [parts, health, restingHeart, mails] :
         {Case{7, 75, 60, 0}, Case{2, 24, 59, 0}, Case{3, 25, 59, 0}, Case{3, 24, 59, 1}}) {
        // Vitals and heart are made whole for each case, or the damage of one would carry over
        // into the next. The inbox isn't cleared, so the case with a mail stands last.
        people.fighterPlayer->vitals = vitals_init(100, 100);
        body.idealRestingHeart = 60;
        for (int part = 0; part < parts; ++part)
            fighterVitalsSet(*people.fighterPlayer, part, health);
        examineAfterBout();
        EXPECT_EQ(body.idealRestingHeart, restingHeart);
        EXPECT_EQ(mailsWith("EMAIL_DrDravel_Vitals"), mails);
    }
}

TEST_F(Aftermath, ARivalsMailStandsInForThatOfTheFirstWin) {
    people.fighterOpponent = cast.crandle;
    lastBout.didIWin = win;
    // The first meeting is noted with its year but brings no mail. A -1 marks a rival he hasn't
    // met, and this one has the third place.
    EXPECT_FALSE(noteRivalry());
    EXPECT_TRUE(people.foughtCrandle);
    EXPECT_EQ(people.rivalMetYear, (std::array{-1, -1, 2026, -1}));

    calendar.displayYear = 2031;
    record.professionalStatus = ProfessionalStatus::professional;
    people.rivalProEntered[2] = true;
    people.fighterPlayer->wins = 1;
    // Now both are professionals, and the win brings the rival's mail. The year of the first
    // meeting stays 2026 although the calendar shows 2031.
    EXPECT_TRUE(noteRivalry());
    EXPECT_EQ(people.rivalMetYear[2], 2026);
    EXPECT_EQ(mailsWith("EMAIL_Trainer_RivalWin"), 1);
    // With the rival's mail written, the one for the first professional win is left out. That case
    // runs first, because a mail once sent would still be found afterwards.
    for (bool written : {true, false}) {
        leaveBoutBehind(win, {}, written);
        EXPECT_EQ(emailExists(Mail::firstWinPro), !written);
    }
}

TEST_F(Aftermath, AnAmateursOneLossIsntMournedAgainLater) {
    record.professionalStatus = ProfessionalStatus::professional;
    // One amateur loss is on the record, but this loss came as a professional. The count of 1
    // alone must not bring the mail.
    record.lossesAmateur = 1;
    people.fighterPlayer->losses = 2;
    leaveBoutBehind(loss, {}, false);
    EXPECT_FALSE(emailExists(Mail::firstLossAmateur));
}

TEST_F(Aftermath, OnlyAProfessionalsDrugEndsWithTheBout) {
    body.currentDrug = Drug::epo;
    body.dayTookDrug = 2;
    // For an amateur the drug goes on and its day moves from 2 to 3. The same call for a
    // professional ends it.
    prepareNextFightWeek();
    EXPECT_EQ(body.currentDrug, Drug::epo);
    EXPECT_EQ(body.dayTookDrug, 3);
    record.professionalStatus = ProfessionalStatus::professional;
    prepareNextFightWeek();
    EXPECT_EQ(body.currentDrug, Drug::none);
}

TEST_F(Aftermath, ADeathInTheRingIsPlayedOnSunday) {
    story.cutsceneDeathInRing.activated = true;
    prepareNextFightWeek();
    EXPECT_EQ(story.cutsceneIndex, StoryScene::oCutsceneDeathInRing);
}
