// The inbox: what arrives, what it says, and what can't be deleted.

#include "career/world/mail.h"

#include "data/sounds/interface.h"
#include "running_career.h"
#include "text/labels.h"
#include "text/terms.h"

// Fills the inbox of a running career and reads it back. The newest mail stands at index 0, which
// the tests below rely on.
class Post : public RunningCareer {
protected:
    // The sender is the same whatever the number, because these tests are about the text that
    // belongs to msgid. With force, a number may enter a second time.
    static void send(int msgid, bool force = false) {
        emailAdd(senderName(Sender::paulie), msgid, force);
    }
    std::vector<Email>& list = inbox.emailList;
};

TEST_F(Post, EveryNumberedMailHasItsWholeText) {
    for (int msgid = 0; msgid <= Mail::betVoid; ++msgid) {
        send(msgid);
        const std::string& text = list[0].content;
        // Numbers 18 and 21 are expected to have no text. Comparing for equality also fails if
        // either of them gains one.
        EXPECT_EQ(text.empty(), msgid == 18 || msgid == 21) << msgid;
        EXPECT_EQ(text.find("EMAIL_"), text.npos) << text;
        // A brace left in the text is a place that got no argument.
        EXPECT_EQ(text.find('{'), text.npos) << text;
    }
}

TEST_F(Post, NamesItsFigures) {
    economy.marketCodeFirst = 4711;
    economy.initialBet = 1200;
    economy.betReturn = 6000;
    people.fighterOpponent->nameID = "Iron Sid";
    email_update();
    // The code, the opponent's name and the bet's sums come from the values set above. The mob's
    // four sums are fixed, and they are the basic payments that MobPaysWhatItsMailSays expects in
    // results_test.cpp.
    const std::pair<int, const char*> cases[] = {
        {Mail::mobWelcome, "4711"},
        {Mail::blackMarketWarning, "4711"},
        {Mail::welcomePro, "Bo!"},
        {Mail::keepTitleOffer, "Iron Sid"},
        {Mail::throwFightOffer, "$10,000"},
        {Mail::beatOpponentOffer, "$20,000"},
        {Mail::opponentPaysOffer, "$16,000"},
        {Mail::secondThrowFightOffer, "$15,000"},
        {Mail::betWin, "$6,000"},
        {Mail::betLose, "$1,200"},
        {Mail::betVoid, "$1,200"},
    };
    for (const auto& [msgid, words] : cases) {
        send(msgid);
        EXPECT_TRUE(newestMailSays(words)) << list[0].content;
    }
}

TEST_F(Post, NumberedMailStandsOnceUnlessForced) {
    send(Mail::firstDraw);
    send(Mail::firstDraw);
    EXPECT_EQ(inbox.emailAmount, 1);
    send(Mail::firstDraw, true);
    EXPECT_EQ(inbox.emailAmount, 2);
    // With two mails the valid positions are 0 and 1. Positions just outside must delete nothing.
    for (const int position : {-1, 2}) emailDeleteAt(position);
    EXPECT_EQ(inbox.emailAmount, 2);
    for (const int position : {1, 0}) emailDeleteAt(position);
    // What counts is whether the mail stands in the inbox now, not whether it was ever sent. Once
    // deleted, it may come again.
    send(Mail::firstDraw);
    EXPECT_EQ(inbox.emailAmount, 1);
}

// A mail must keep the figures and names of the day it was sent, while its wording follows the
// language in use.
TEST_F(Post, ChangesItsLanguageButNotItsFacts) {
    economy.betReturn = 500;
    people.fighterOpponent->nameID = "Iron Sid";
    send(Mail::betWin, true);
    send(Mail::throwFightOffer);
    send(Mail::levelUp);
    // The arguments are nested: a list joins a translated term and a plain slash, and the weekday
    // is kept as a number. Each part can thus be put into another language later.
    emailAddKey("Iron Sid", "EMAIL_Ref_Scouting",
                {listArg({keyArg("UI_Career_RecordRound", {3.0}), std::string("/")}), dayArg(2)});

    // The sources change after sending. A mail that looked them up again would now say 0 and
    // Somebody Else.
    economy.betReturn = 0;
    people.fighterOpponent->nameID = "Somebody Else";
    // The new wording of the offer puts {1} before {0}, so arguments must be matched by number and
    // not by the order in which they appear.
    useTermsFile(
        "Keys\tEnglish\nUI_Email_SenderPaulie\tPaolo\nEMAIL_Casino_BetWin\tvinto {0}\n"
        "EMAIL_Paulie_ThrowFightOffer\t{1} per {0}\nEMAIL_Trainer_LevelUp\tlivello\n"
        "EMAIL_Ref_Scouting\t{0} {1}\nUI_Career_RecordRound\tripresa "
        "{0}\nUI_Day_Tuesday\tmartedi\n");
    GameLocRefresh();
    // The terms have to be reloaded first, because this rebuilds the mails already in the inbox
    // from them.
    email_update();
    EXPECT_EQ(list[0].content, "ripresa 3/ martedi");
    EXPECT_EQ(list[1].content, "livello");
    EXPECT_EQ(list[2].content, "10,000 per Iron Sid");
    EXPECT_EQ(list[3].content, "vinto 500");
    // A sender given as a plain name stays as it is, while Paulie's comes from a key and becomes
    // Paolo.
    EXPECT_EQ(list[0].name, "Iron Sid");
    EXPECT_EQ(list[1].name, "Paolo");
}

TEST_F(Post, CodeComesBackUntilItIsOfNoUse) {
    send(Mail::mobWelcome);
    list[0].status = true;
    send(Mail::levelUp);
    inbox.emailPingPending = false;
    // Position 1 is the older mail, the one with the code. Deleting it while the code is valid
    // puts it back in front with its status cleared and a new chime due, so the count stays at
    // two.
    emailDeleteAt(1);
    ASSERT_EQ(list.size(), 2u);
    EXPECT_EQ(list[0].msgid, Mail::mobWelcome);
    EXPECT_FALSE(list[0].status);
    EXPECT_TRUE(inbox.emailPingPending);

    // Once the market's code has moved on, the mail holds an outdated one, and deleting it is
    // final.
    ++economy.marketCode;
    emailDeleteAt(0);
    EXPECT_FALSE(emailExists(Mail::mobWelcome));

    send(Mail::mobWelcome);
    send(Mail::blackMarketWarning);
    // Both mails that give the code go at once, whatever their position, and only the level-up
    // mail is left.
    emailRemoveDarkNetCode();
    ASSERT_EQ(inbox.emailAmount, 1);
    EXPECT_EQ(list[0].msgid, Mail::levelUp);
}

TEST_F(Post, ChimesOnceWhenTheHubIsIdle) {
    emailAddOpponentGloat();
    // While the hub is busy the chime is put off, not lost. The first idle flush plays it and uses
    // it up, so the last one stays silent.
    emailPingFlush(false);
    EXPECT_FALSE(sound::isPlaying(aNewmail));
    emailPingFlush(true);
    EXPECT_TRUE(sound::isPlaying(aNewmail));
    sound::stopAll();
    emailPingFlush(true);
    EXPECT_FALSE(sound::isPlaying(aNewmail));
}
