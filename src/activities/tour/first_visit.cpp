// The welcome, the skill points, and the way from the opponent to the computer's shop.

#include "activities/tour/scenes.h"
#include "career/hub/header.h"
#include "career/hub/hub.h"
#include "career/mail_gate.h"
#include "career/towel_boy_gate.h"
#include "career/world/meals.h"
#include "career/world/weight_edge.h"

using namespace tour;

// The last step comes on the call after he falls silent, and what it does depends on whether there
// is a boxer yet.
void oCutsceneTutorialIntro::play(oCareer& hub) {
    if (scene == opening) {
        sayClose({{"D_TutorialIntro_01", plain, 1}, {"D_TutorialIntro_02", lively, 1}});
        scene = waiting;
    } else if (scene == waiting) {
        if (!trainerTalks()) scene = TourStep::end;
    } else {
        // A boxer still to be made goes through DegradeRandomNutrition and on to the skills; one
        // already made skips it and goes to the menu.
        if (hub.boxerIsUnmade()) DegradeRandomNutrition();
        hub.show(hub.boxerIsUnmade() ? HubState::skills : HubState::menu);
        finish();
    }
}

// ---- The skill points ----

void oCutsceneTutorialShowSkillpoints::play(oCareer&) {
    if (scene == opening) {
        say({{"D_TutorialShowSkillpoints_01", explaining, 0},
             {"D_TutorialShowSkillpoints_02", explaining, 1}});
        scene = waiting;
    } else if (scene == waiting) {
        // Tip and step change happen in the same call, so the tip is queued once, after the last
        // line and not over it.
        if (trainerTalks()) return;
        tipLater("D_TutorialShowSkillpoints_Tip");
        scene = TourStep::end;
    } else {
        finish();
    }
}

void oCutsceneTutorialShowSkillpoints::point(const oCareer& hub) const {
    // The numbers follow the order in which play() queues the lines, so a line added or moved
    // there must be matched here.
    if (lineIs(0)) pointAt(hub, skillPointsPlace(), {1.2});
    if (lineIs(1)) pointAt(hub, skillListPlace(), {0.8});
}

// ---- The schedule and the opponent ----

void oCutsceneTutorialShowSchedule::play(oCareer& hub) {
    if (scene == opening) {
        say({{"D_TutorialShowSchedule_ManageLifeIntro", plain, 1},
             {"D_TutorialShowSchedule_CheckSchedule", plain, 0}});
        scene = waiting;
    } else if (scene == waiting) {
        // Hearing him out isn't enough: the step lasts until the schedule is the screen on show.
        if (heardOut(hub) && hub.state == HubState::schedule) scene = TourStep::end;
    } else {
        // The cursor is set as the scene ends, when the player has already opened the schedule, so
        // it rests on that entry in the menu.
        hub.careerIndex = MenuEntry::schedule;
        finish();
    }
}

void oCutsceneTutorialShowSchedule::point(const oCareer& hub) const {
    // The mark hangs on the step and not on a line, so it shows from the first line until the
    // schedule has been opened.
    if (scene == waiting) pointAtMenuEntry(hub, MenuEntry::schedule, {1.1});
}

void oCutsceneTutorialShowOpp::play(oCareer&) {
    if (scene == opening) {
        say({{"D_TutorialShowOpp_FindOpponent", lively, 0},
             {"D_TutorialShowOpp_InventoryTabMention", explaining, 1},
             {"D_TutorialShowOpp_MeetBackWeight", plain, 3}});
        scene = waiting;
    } else if (scene == waiting) {
        if (trainerTalks()) return;
        tipLater("D_TutorialShowOpp_ReturnToHubTip");
        scene = TourStep::end;
    } else {
        finish();
    }
}

void oCutsceneTutorialShowOpp::point(const oCareer& hub) const {
    // The third line, number 2, has no mark of its own.
    if (lineIs(0)) pointAt(hub, cardOpponentPlace(), {0.8});
    if (lineIs(1)) pointAt(hub, tabsPlace, {1.2});
}

// ---- Weight ----

void oCutsceneTutorialShowWeight::onCreate() {
    pTourScene::onCreate();
    // A tip can outlive the scene that gave it, as the return-to-hub tip does that ShowOpp queues
    // just before its end. It is cleared before the trainer speaks again.
    removeTowelBoyTips();
}

void oCutsceneTutorialShowWeight::play(oCareer& hub) {
    if (scene == opening) {
        if (makesWeight())
            say({{"D_TutorialShowWeight_OnWeightGood", lively, 0}});
        else
            say({{"D_TutorialShowWeight_HeavyWarning", lively, 0},
                 {"D_TutorialShowWeight_MissWeightCost", plain, 0}});
        // This line comes after one line or two, so its number isn't fixed; point() therefore goes
        // by the waiting step for the computer's mark.
        say({{"D_TutorialShowWeight_NextStopComputer", explaining, 1}});
        hub.careerIndex = MenuEntry::computer;
        scene = waiting;
    } else if (scene == waiting) {
        if (heardOut(hub) && hub.state == HubState::desktop) scene = TourStep::end;
    } else {
        finish();
    }
}

void oCutsceneTutorialShowWeight::point(const oCareer& hub) const {
    if (lineIs(0))
        pointAt(hub, weightPlace, {0.7});
    else if (scene == waiting)
        pointAtMenuEntry(hub, MenuEntry::computer, {1.3});
}

// ---- The desktop ----

void oCutsceneTutorialShowComp::onCreate() {
    pTourScene::onCreate();
    // Sent on creation, before the trainer speaks of the inbox, and left out when mail about jobs
    // isn't wanted.
    if (mailIsWanted(MailFilter::jobs)) emailAdd(senderName(Sender::john), Mail::jobsReminder);
}

void oCutsceneTutorialShowComp::play(oCareer& hub) {
    if (scene == opening) {
        say({{"D_TutorialShowComp_InboxIntro", plain, 1},
             {"D_TutorialShowComp_ClickInbox", plain, 2}});
        scene = waiting;
    } else if (scene == waiting) {
        // The tip belongs to the inbox, so it is held back until that screen is open and the
        // trainer has finished.
        if (!heardOut(hub) || hub.state != HubState::inbox) return;
        tipNow("D_TutorialShowComp_InboxTip");
        scene = TourStep::end;
    } else {
        finish();
    }
}

void oCutsceneTutorialShowComp::point(const oCareer& hub) const {
    if (scene == waiting) pointAt(hub, desktopIconPlace(DesktopIcon::inbox));
}

void oCutsceneTutorialShowComp2::play(oCareer& hub) {
    if (scene == opening) {
        say({{"D_TutorialShowComp2_ShopMention"}, {"D_TutorialShowComp2_ClickShop"}});
        // The desktop cursor moves to the shop at once, while the step still waits for the player
        // to open it.
        hub.computerIndex = DesktopIcon::shop;
        scene = waiting;
    } else if (scene == waiting) {
        if (heardOut(hub) && hub.state == HubState::shopHub) scene = TourStep::end;
    } else {
        finish();
    }
}

void oCutsceneTutorialShowComp2::point(const oCareer& hub) const {
    if (scene == waiting) pointAt(hub, desktopIconPlace(DesktopIcon::shop));
}
