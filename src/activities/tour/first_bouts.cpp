// The talks around the first eight bouts. Each moves the tour one stage on, and saves.

#include <utility>

#include "activities/tour/scenes.h"
#include "career/hub/hub.h"
#include "career/towel_boy_gate.h"
#include "career/world/calendar.h"
#include "career/world/standing.h"
#include "career/world/weight_edge.h"
#include "data/career/calendar.h"
#include "data/career/record.h"
#include "data/career/story.h"
#include "engine/fields.h"
#include "shell/save_slots.h"
#include "shell/session.h"
#include "shell/settings.h"

using namespace tour;

// The stage is set before the save, so that a reloaded game stands at the new one.
static void reachStage(int stage) {
    story.tutorial.progress = stage;
    saveGame(session.loadIndex);
}

// ---- The first Friday and Saturday ----

namespace FirstFightStep {
// These values share `scene` and its switch with opening and waiting, so they must differ from
// both; two equal cases wouldn't compile.
enum { weighed = 2, lastWords, end };
}

// Runs once a frame and does the work of one step. It speaks at the menu, waits for the day of the
// fight, speaks again at the menu, and then closes the stage.
void oCutsceneTutorialApproachFirstFight::play(oCareer& hub) {
    const bool atMenu = hub.state == HubState::menu;
    switch (scene) {
        case opening:
            if (!atMenu) break;
            // Both versions end on a page numbered 1, the number that point() asks for, so the
            // pointer works whichever is spoken.
            if (makesWeight())
                say({{"D_TutorialApproachFight_OnWeightGood", lively, 0},
                     {"D_TutorialApproachFight_NotAlwaysEasy", explaining, 1}});
            else
                say({{"D_TutorialApproachFight_AlmostThere", lively, 0},
                     {"D_TutorialApproachFight_HeavyShedPounds", plain, 0},
                     {"D_TutorialApproachFight_FinishStrong", explaining, 1}});
            scene = waiting;
            break;
        case waiting:
            // heardOut() stands first so that it is called in each frame of the wait, whatever the
            // day.
            if (heardOut(hub) && calendar.activeDay == fightDay)
                speakUpAt(hub, FirstFightStep::weighed);
            break;
        case FirstFightStep::weighed:
            // The day may turn while another page of the hub is open; the step holds until he is
            // back at the menu.
            if (!atMenu) break;
            say({{"D_TutorialApproachFight_MomentIntro"}, {"D_TutorialApproachFight_KnockEmDead"}});
            scene = FirstFightStep::lastWords;
            break;
        case FirstFightStep::lastWords:
            if (heardOut(hub)) scene = FirstFightStep::end;
            break;
        case FirstFightStep::end:
            settings.progressTracking.completedTutorial = true;
            reachStage(2);
            finish();
            break;
    }
}

void oCutsceneTutorialApproachFirstFight::point(const oCareer& hub) const {
    if ((scene == waiting && lineIsOrWasLast(1)) || scene == FirstFightStep::lastWords)
        pointAtMenuEntry(hub, MenuEntry::schedule, {1.1});
}

// ---- What the first bout has done to him ----

namespace VitalsStep {
// Numbered from 2 to stay clear of opening and waiting. TourStep::end is handled in the same
// switch, so a step added here must not reach its value.
enum { atHealth = 2, goThroughParts, atLastPart, heart };
}

// Reads the amateur totals, not the last bout, so it holds while there has been just one. A win
// outranks a draw, and with neither the loss is spoken.
static const char* verdictKey() {
    if (record.winsAmateur > 0) return "D_TutorialShowVitals_WinIntro";
    return record.drawsAmateur > 0 ? "D_TutorialShowVitals_DrawIntro"
                                   : "D_TutorialShowVitals_LossIntro";
}

void oCutsceneTutorialShowVitals::play(oCareer& hub) {
    switch (scene) {
        case opening:
            say({{verdictKey()},
                 {"D_TutorialShowVitals_HealthIntro"},
                 {"D_TutorialShowVitals_HealthHubDirect", plain, 1}});
            // Puts the menu's cursor on the entry that the talk is about; the player still has to
            // open it himself, and the waiting step watches for that.
            hub.careerIndex = MenuEntry::health;
            scene = waiting;
            break;
        case waiting:
            if (heardOut(hub) && hub.state == HubState::health)
                speakUpAt(hub, VitalsStep::atHealth);
            break;
        case VitalsStep::atHealth:
            say({{"D_TutorialShowVitals_ManageHealth"},
                 {"D_TutorialShowVitals_RepairVitals"},
                 {"D_TutorialShowVitals_MoneyForFood"},
                 {"D_TutorialShowVitals_ScrollCheck", plain, 1}});
            scene = VitalsStep::goThroughParts;
            break;
        case VitalsStep::goThroughParts:
            if (!heardOut(hub)) break;
            // exchange() gives the old value and leaves 1 behind, so the tip comes in the first
            // frame after the talk and not again: 0 the first time, 1 from then on.
            if (std::exchange(towelBoy, 1) == 0) tipNow("D_TutorialShowVitals_ScrollTip");
            // Tested after heardOut(), so scrolling to the last part during the talk doesn't cut
            // it short; the step moves on once the talk is over.
            if (hub.vitalsIndex >= rightHandPart) speakUpAt(hub, VitalsStep::atLastPart);
            break;
        case VitalsStep::atLastPart:
            // The scroll tip has served its purpose here and goes before the next talk begins.
            removeTowelBoyTips();
            say({{"D_TutorialShowVitals_HeartRateScarIntro"},
                 {"D_TutorialShowVitals_HeartRateFightTraining"},
                 {"D_TutorialShowVitals_HeartRateRockedRisk"},
                 {"D_TutorialShowVitals_HeartDeteriorate"},
                 {"D_TutorialShowVitals_ScarTissueBuildUp", plain, 1},
                 {"D_TutorialShowVitals_PatchUp", plain, 2}});
            scene = VitalsStep::heart;
            break;
        case VitalsStep::heart:
            if (!heardOut(hub)) break;
            tipLater("D_TutorialShowVitals_FridayReminderTip");
            scene = TourStep::end;
            break;
        case TourStep::end:
            reachStage(3);
            finish();
            break;
    }
}

// The number asked for is the last one given with a page in play(). In the heart step the first
// four pages have none and match 0, the scar tissue page has 1, and the closing page has 2, for
// which nothing is pointed at.
void oCutsceneTutorialShowVitals::point(const oCareer& hub) const {
    if (scene == waiting && lineIsOrWasLast(1)) pointAtMenuEntry(hub, MenuEntry::health, {1.1});
    if (scene == VitalsStep::goThroughParts && lineIs(1))
        pointAt(hub, vitalDescriptionPlace(), {1.1});
    if (scene == VitalsStep::heart && lineIs(0)) pointAt(hub, heartPanelPlace(), {0.8});
    if (scene == VitalsStep::heart && lineIs(1)) pointAt(hub, scarTissuePlace(), {0.8});
}

void oCutsceneTutorialShowVitals::fields(Fields& f) {
    pTourScene::fields(f);
    // Kept with the step, since without it a scene restored in goThroughParts would give its tip
    // again.
    f("towelBoy", towelBoy);
}

// ---- The first level, and the men at the top ----

void oCutsceneTutorialNewSkillpoint::play(oCareer& hub) {
    if (scene == opening) {
        say({{"D_TutorialNewSkillpoint_01", explaining, 0},
             {"D_TutorialNewSkillpoint_02", explaining, 1}});
        hub.careerIndex = MenuEntry::skills;
        scene = waiting;
    } else if (scene == waiting) {
        if (!heardOut(hub)) return;
        tipLater("D_TutorialNewSkillpoint_Tip");
        // The end gets a frame of its own: the tip is queued now, and the save and finish() come
        // with the next call.
        scene = TourStep::end;
    } else {
        reachStage(4);
        finish();
    }
}

void oCutsceneTutorialNewSkillpoint::point(const oCareer& hub) const {
    // Needs no test of the step: this scene has a single talk, and one page of it is numbered 1.
    if (lineIs(1)) pointAtMenuEntry(hub, MenuEntry::skills, {1.1});
}

void oCutsceneTutorialShowChamps::play(oCareer& hub) {
    if (scene == opening) {
        say({{"D_TutorialShowChamps_WatchRankings", explaining},
             {"D_TutorialShowChamps_StudyNames", explaining}});
        hub.careerIndex = MenuEntry::champions;
        scene = waiting;
    } else if (scene == waiting) {
        // No page has to be opened, unlike in the talks about health and licences; hearing it out
        // is enough.
        if (heardOut(hub)) scene = TourStep::end;
    } else {
        reachStage(5);
        finish();
    }
}

void oCutsceneTutorialShowChamps::point(const oCareer& hub) const {
    // Neither page is given a number, so 0 fits both and the pointer stays through the whole talk.
    if (lineIs(0)) pointAtMenuEntry(hub, MenuEntry::champions, {1.1});
}

// ---- Turning professional. The player goes and looks whenever he likes. ----

void oCutsceneTutorialShowLicense::play(oCareer& hub) {
    // Local to this method, as point() needs no step but waiting.
    enum { atLicences = 2, lastWords, end };
    switch (scene) {
        case opening:
            say({{"D_TutorialShowLicense_ProLicenseIntro", explaining, 0},
                 {"D_TutorialShowLicense_StayCleanWarning", explaining, 0},
                 {"D_TutorialShowLicense_UndergroundConsequence", explaining, 0},
                 {"D_TutorialShowLicense_NavigateToLicense", explaining, 1}});
            hub.careerIndex = MenuEntry::computer;
            scene = waiting;
            break;
        case waiting:
            // The way there leads over the desktop and the shop, and no step tracks it: this waits
            // for the licence page itself, however long he takes.
            if (heardOut(hub) && hub.state == HubState::licences) speakUpAt(hub, atLicences);
            break;
        case atLicences:
            say({{"D_TutorialShowLicense_RecordExplain", explaining, 1},
                 {"D_TutorialShowLicense_ComeBackChallenge", explaining, 1},
                 {"D_TutorialShowLicense_FinalAdvice", explaining, 1}});
            scene = lastWords;
            break;
        case lastWords:
            if (heardOut(hub)) scene = end;
            break;
        case end:
            // Uses the named last stage where the earlier talks pass a number; it is the same
            // value that the last checkpoint sets.
            reachStage(Tutorial::finished);
            finish();
            break;
    }
}

void oCutsceneTutorialShowLicense::point(const oCareer& hub) const {
    // Points once the trainer is silent, and then follows the player: the menu entry, the shop on
    // the desktop, the licences in the shop. Which of these applies is read from hub.state each
    // frame, so going back a page moves the pointer back too.
    if (scene != waiting || trainerTalks()) return;
    pointAtMenuEntry(hub, MenuEntry::computer, {1.1});
    if (hub.state == HubState::desktop && !hub.showCode)
        pointAt(hub, desktopIconPlace(DesktopIcon::shop));
    if (hub.state == HubState::shopHub) pointAt(hub, shopIconPlace(ShopIcon::licences), {0.9});
}
