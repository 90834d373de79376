/*
 * Runs the career's world frame by frame without playing through it. SetUp readies the kept files
 * and then calls beginAgain, which fills the shared globals that tests set by hand, pass through
 * careerUpdate with tick, and read back. Anything a frame should notice, such as a bout from book,
 * must be in place before that tick. Results are read from the same globals or from the inbox.
 */
#pragma once
// Each test begins in a new career, after its first frame: an amateur of level 1, the tour behind
// him and nothing in his inbox.

#include <algorithm>

#include "../shell/kept_files.h"
#include "career/mail_gate.h"
#include "career/world/ladder/ladders.h"
#include "career/world/ladder/rankings.h"
#include "career/world_gate.h"
#include "data/bout.h"
#include "data/career/body.h"
#include "data/career/booking.h"
#include "data/career/calendar.h"
#include "data/career/economy.h"
#include "data/career/mob.h"
#include "data/career/progress.h"
#include "data/career/record.h"
#include "data/career/story.h"
#include "data/new_career.h"
#include "engine/random.h"
#include "shell/session.h"

class RunningCareer : public KeptFiles {
protected:
    void SetUp() override {
        KeptFiles::SetUp();
        beginAgain();
    }

    // Tests also call this between the rows of a table, to undo what the last row did. It leaves
    // strain as it is.
    void beginAgain() {
        InitLoad();
        CareerLaddersNew(false);
        lastBout = {};
        session.careerMode = true;
        settings.newPlayer = false;
        story.tutorial.progress = Tutorial::finished;
        people.myName = player().nameID = "Bo";
        people.proFighter[lastPlace]->nameID = people.bkFighter[lastPlace]->nameID = "Bo";
        player().vitals = vitals_init(100, 100);
        email_update();
        tick();
    }

    void tick(int frames = 1) {
        while (frames-- > 0) careerUpdate(strain);
    }
    static Fighter& player() { return *people.fighterPlayer; }

    // Under that ladder's licence, at one place and booked against the man at another.
    static void book(Ladder& ladder, int playerAt, int opponentAt) {
        // The licence is chosen by the ladder's address, so pass the ladder in people itself: a
        // copy would count as bare knuckle.
        record.professionalStatus = &ladder == &people.proFighter ? ProfessionalStatus::professional
                                                                  : ProfessionalStatus::bareKnuckle;
        // The swap comes before the opponent is looked up, because it changes who stands where.
        RankPlayerSwap(ladder, playerAt);
        people.fighterOpponent = ladder[opponentAt];
        booking.hasOpponent = true;
    }

    // Counts by key and not by wording, so the text of a mail can change freely.
    static int mails(const std::string& key) {
        return int(std::ranges::count(inbox.emailList, std::optional(key), &Email::locKey));
    }
    // The newest mail is at the front. An empty inbox gives false instead of reading past its end.
    static bool newestMailSays(const std::string& words) {
        return !inbox.emailList.empty() &&
               inbox.emailList[0].content.find(words) != std::string::npos;
    }

    // Handed to careerUpdate on every frame, so what it gathers lasts from one tick call to the
    // next within a test.
    HeartStrain strain;
};
