/*
 * Runs the scene in which the player looks over his new boxer, agrees on him and is offered a
 * lesson in the ring. play() moves the steps; openPage() brings up the review page, and readPage()
 * takes the keys for it once the talk and the tips have led to the review step. Going back refunds
 * the points and ends the scene, while going on sets decided, which holds the hub through the pep
 * talk until the ring or the menu. point() draws from the same fields and changes none of them.
 */
#include "activities/tour/review.h"

#include <algorithm>
#include <cmath>

#include "activities/tutorial/drills.h"
#include "career/hub/header.h"
#include "career/hub/hub.h"
#include "career/hub/skill_pips.h"
#include "career/towel_boy.h"
#include "career/towel_boy_gate.h"
#include "data/career/people.h"
#include "data/career/progress.h"
#include "data/career/story.h"
#include "data/fighter_looks.h"
#include "data/pictures/career.h"
#include "data/pictures/interface.h"
#include "data/pictures/story.h"
#include "data/room_names.h"
#include "data/sounds/interface.h"
#include "engine/clock.h"
#include "engine/fields.h"
#include "engine/screen.h"
#include "shell/save_slots.h"
#include "shell/session.h"
#include "shell/settings.h"
#include "shell/sfx.h"
#include "shell/transition.h"
#include "text/hint_bars.h"
#include "text/kit.h"
#include "text/terms.h"

using namespace tour;

namespace CharStep {
// They share a switch with the TourStep values in play(), so they must keep clear of those
// numbers.
enum { pepTalk = 5, offerLesson, question };
}

static Fighter& player() { return *people.fighterPlayer; }

// Between them, the two other styles cover everything that a balanced boxer does.
bool ringLessonIsDue(BoxingStyle style) {
    using enum BoxingStyle;
    using lesson::played;
    // For a balanced boxer, having played slick and bully counts as having played his own lesson.
    // It doesn't work the other way: a slick boxer's lesson stays due until slick itself is
    // played.
    return !played(style) && !(style == balanced && played(slick) && played(bully));
}

void oCutsceneTutorialShowChar::onCreate() {
    pTourScene::onCreate();
    // The order must match editCharacter and goOn, which drawPage() uses as indices.
    conPG = {Loc("UI_TutorialReview_EditCharacter"), Loc("UI_Menu_Continue")};
    ConfirmMenuInit(*this);
}

void oCutsceneTutorialShowChar::play(oCareer& hub) {
    switch (scene) {
        case opening:
            say({{"D_TutorialShowChar_01", explaining, 0},
                 {"D_TutorialShowChar_02", plain, 1},
                 {"D_TutorialShowChar_03", explaining, 2},
                 {"D_TutorialShowChar_04", plain, 3}});
            scene = waiting;
            break;
        case waiting:
            if (!heardOut(hub)) break;
            tipNow("D_TutorialShowChar_TipStyles");
            scene = TourStep::closeTip;
            break;
        case TourStep::closeTip:
            // The second tip waits until the first has its dir at -1. With no towel boy present
            // the step waits as well.
            if (const auto tip = first<oTowelBoy>(); !tip || tip->dir != -1) break;
            tipLater("D_TutorialShowChar_TipConfirm");
            scene = TourStep::review;
            break;
        case TourStep::review: readPage(hub); break;
        case CharStep::pepTalk:
            removeTowelBoyTips();
            // With no pep talk queued the trainer is already silent, and the step passes straight
            // on.
            if (!trainerTalks()) scene = CharStep::offerLesson;
            break;
        case CharStep::offerLesson:
            // The same test decided in readPage() whether to give the pep talk. So a boxer whose
            // lesson is due hears the talk and goes to the ring unasked, and one whose lesson
            // isn't due gets a question instead.
            if (ringLessonIsDue(player().boxingStyle)) {
                TutorialStart();
            } else {
                say({{"D_TutorialShowChar_05", plain, 3}});
                scene = CharStep::question;
            }
            break;
        case CharStep::question: askAboutLesson(hub); break;
    }
    // The screen behind him would go on changing the boxer who has just been agreed on.
    if (decided) hold(hub);
}

// ---- The last look ----

void oCutsceneTutorialShowChar::openPage() {
    // Once the boxer is agreed on, the page can't be opened again.
    if (decided) return;
    // readPage() lets ten calls go by before it reads a key, so that the press which opened the
    // page doesn't answer it too. The count runs in the review step alone.
    inputTimer = 10;
    showConfirmationPage = true;
    removeTowelBoyTips();
}

void oCutsceneTutorialShowChar::readPage(oCareer& hub) {
    if (inputTimer > 0) {
        --inputTimer;
        return;
    }
    if (!showConfirmationPage) return;
    get_input(*this);
    const int before = conPGIndex;
    // Down adds one and up takes one away, held between the two choices. Comparing with the old
    // index keeps the sound from playing at either end.
    conPGIndex = std::clamp<int>(conPGIndex + keyDownPress - keyUpPress, editCharacter, goOn);
    if (conPGIndex != before) playUi(scroll2);
    if (!keySelect) return;
    // Leaves before decided is set, since the boxer is about to be changed again.
    if (conPGIndex == editCharacter) return startOver(hub);

    showConfirmationPage = false;
    decided = true;
    // The talk has to be queued before the step changes: pepTalk moves on as soon as the trainer
    // is silent.
    if (ringLessonIsDue(player().boxingStyle)) givePepTalk();
    playUi(skillup);
    scene = CharStep::pepTalk;
}

// Back to the skills, where the points lie as he had placed them, but unspent.
void oCutsceneTutorialShowChar::startOver(oCareer& hub) {
    hub.charScale = 3;
    hub.charModeIndex = hub.charIndex = 0;
    hub.displayTutorial = {false, true};
    hub.charReEdit = true;
    // The spent points move to tempPoint and leave zeros behind, so the same points can't be
    // refunded twice.
    hub.tempPoint = std::exchange(hub.tutorialPointsSpent, {});
    for (std::size_t skill = 0; skill < hub.tempPoint.size(); ++skill) {
        // A skill of 6 with 2 points spent on it goes back to 4, pointShow follows to 4 and
        // skillPoints grows by 2, while tempPoint still remembers the 2.
        player().skill[skill] -= hub.tempPoint[skill];
        progress.pointShow[skill] = player().skill[skill];
        progress.skillPoints += hub.tempPoint[skill];
    }
    settings.newPlayer = true;
    // With the flag down, the scene can be given again after the new edit.
    story.tutorial.showChar = false;
    hub.show(HubState::skills);
    ConfirmMenuEnable(hub, false);
    playUi(back);
    finish();
}

// ---- To the ring ----

void oCutsceneTutorialShowChar::givePepTalk() {
    const auto talk = [](std::initializer_list<const char*> keys) {
        // Each key is a call of its own, so the lines queue up one after the other in the order of
        // the list.
        for (const char* key : keys) sayClose({{key, plain, 1}});
    };
    switch (player().boxingStyle) {
        case BoxingStyle::slick:
            talk({"D_TutorialStylePepTalk_Slick01", "D_TutorialStylePepTalk_Slick02",
                  "D_TutorialStylePepTalk_Slick03", "D_TutorialStylePepTalk_Slick04"});
            break;
        case BoxingStyle::bully:
            talk({"D_TutorialStylePepTalk_Bully01", "D_TutorialStylePepTalk_Bully02",
                  "D_TutorialStylePepTalk_Bully03", "D_TutorialStylePepTalk_Bully04",
                  "D_TutorialStylePepTalk_Bully05"});
            break;
        case BoxingStyle::balanced:
            talk({"D_TutorialStylePepTalk_Balanced01", "D_TutorialStylePepTalk_Balanced02",
                  "D_TutorialStylePepTalk_Balanced03", "D_TutorialStylePepTalk_Balanced04"});
            break;
    }
    // Added last, after the lines of whichever style he has.
    talk({"D_TutorialStylePepTalk_Closer"});
}

void oCutsceneTutorialShowChar::askAboutLesson(oCareer& hub) {
    if (trainerTalks()) return;
    // The first call after the trainer falls silent just opens the menu; keys are read from the
    // next call on.
    if (!confirmDisplay) return ConfirmMenuEnable(*this, true);
    get_input(*this);
    ConfirmMenuNavigate(*this, *this);
    // The index is read after ConfirmMenuNavigate has had its turn with this call's keys. 0 starts
    // the lesson, anything else declines it.
    if (keySelect) confirmIndex == 0 ? TutorialStart() : TutorialEnd(hub);
}

void oCutsceneTutorialShowChar::TutorialStart() {
    celebrate();
    Transition(rm_gymTutorial, true);
    finish();
}

void oCutsceneTutorialShowChar::TutorialEnd(oCareer& hub) {
    celebrateAndLeaveFor(hub, HubState::menu);
    finish();
    saveGame(session.loadIndex);  // as when he comes from the lesson
}

// ---- Drawing ----

constexpr Rect skillsPanel{16, 94, 466, 168}, fighterPanel{150, 172, 466, 240},
    choicePanel{196, 248, 604, 322};

// Of a panel's two columns.
static Rect cellOf(const Rect& panel, int column, int row, double height) {
    // The 14 taken off each half pays for the margins and the gap. In the skills panel, 450 wide,
    // each column gets 211: they start at 25 and 246, and the second ends at 457, 9 short of the
    // right edge, as the first begins 9 from the left.
    const double width = widthOf(panel) / 2 - 14;
    return area(panel.left + 9 + column * (width + 10), panel.top + titleHeight + 3 + row * height,
                width, height);
}

static void drawSkills(const oCareer& hub) {
    constexpr double pipsWidth = 5 * mostPips;
    drawPanel(skillsPanel, Loc("UI_Common_Skills"));
    for (int skill = 0; skill < 6; ++skill) {
        // Filled column by column: skill 4 lands in column 1, row 1.
        const auto [left, top, right, bottom] = cellOf(skillsPanel, skill / 3, skill % 3, 15);
        drawFitted({left, top, right - pipsWidth - 4, bottom}, Align::left, Font::body, ink::label,
                   hub.skill[skill]);
        drawSkillPips({right - pipsWidth, top + 3, right, bottom - 3}, {player().skill[skill]});
    }
}

static void drawFighter(const oCareer& hub) {
    constexpr double valueWidth = 80;
    const std::pair<const char*, std::string> facts[] = {
        {"UI_TutorialReview_Name", player().nameID},
        {"UI_TutorialReview_Age", std::to_string(player().age)},
        {"UI_Char_Height", CharEditHeightText(player().height)},
        {"UI_Char_Style", hub.boxingStyleType[int(player().boxingStyle)]}};
    drawPanel(fighterPanel, Loc("UI_TutorialReview_HeaderFighter"));
    for (int fact = 0; fact < 4; ++fact) {
        // Two facts to a column: name over age, then height over style.
        const auto [left, top, right, bottom] = cellOf(fighterPanel, fact / 2, fact % 2, 19);
        drawFitted({left, top, right - valueWidth - 2, bottom}, Align::left, Font::body, ink::label,
                   Loc(facts[fact].first));
        drawFitted({right - valueWidth, top, right, bottom}, Align::left, Font::caps, ink::plain,
                   facts[fact].second);
    }
}

// His room again, over the rows of looks: all but the header and the window in which the hub shows
// the boxer.
static void clearRoom() {
    const Rect window = reviewFiguresPlace();
    const KeepPen kept;
    // The backdrop is drawn whole three times, but the clip lets through one strip each time: left
    // of the window, right of it, and all that lies below.
    for (const Rect& beside : {Rect{0, window.top, window.left, window.bottom},
                               Rect{window.right, window.top, canvasWidth, window.bottom},
                               Rect{0, window.bottom, canvasWidth, canvasHeight}}) {
        pen.clip = beside;
        drawDriftingBackdrop(sApartmentBG);
        dimScreen(0.35);
    }
    // Without this the outline would be cut off by the last strip, which begins at the window's
    // lower edge.
    pen.clip = everywhere;
    drawBox(sBoxNew1Outline, window);
}

void oCutsceneTutorialShowChar::drawPage(const oCareer& hub) const {
    // This must come first, as it paints over the places where the panels go.
    clearRoom();
    drawSkills(hub);
    drawFighter(hub);
    drawPanel(choicePanel, Loc("UI_TutorialReview_HeaderFinalReview"));
    const double top = choicePanel.top + titleHeight + 3;
    drawParagraph(area(choicePanel.left + 9, top, 196, 48), Loc("UI_TutorialReview_Instructions"));
    for (const int choice : {editCharacter, goOn}) {
        const bool chosen = choice == conPGIndex;
        // The sine is rounded to -1, 0 or 1, so the chosen row moves by whole pixels. Rows are 20
        // high and 22 apart, which leaves room for that one pixel.
        const double bob = chosen ? std::round(std::sin(gameClock.frame / 12.0)) : 0;
        drawListRow(area(choicePanel.right - 184, top + 2 + 22 * choice + bob, 176, 20),
                    conPG[choice], chosen);
    }
    LocSetFont(Font::caps);
    Draw_Menu_No_Modify_No_Back();
}

void oCutsceneTutorialShowChar::point(const oCareer& hub) const {
    constexpr int styleRow = 3, lastRow = 4;
    if (scene == waiting) {
        // The first line takes in all the rows of looks, 0 to 4, as one frame.
        if (lineIs(0))
            pointAt(hub, around(appearanceRowPlace(0), appearanceRowPlace(lastRow)), {0.8});
        if (lineIs(1)) pointAt(hub, appearanceRowPlace(styleRow));
        if (lineIs(2)) pointAt(hub, tabsPlace, {1.2});
    }
    if (showConfirmationPage) drawPage(hub);
    const bool pepTalkShows = scene == CharStep::pepTalk || scene == CharStep::offerLesson;
    // Covers the hub during the pep talk. When no lesson is due there is no talk, and the hub
    // stays in view.
    if (pepTalkShows && ringLessonIsDue(player().boxingStyle)) draw::sprite(sIntroBGnew, 0, 0, 0);
    LocSetFont(Font::caps);
    ConfirmMenuDraw(*this, {.title = Loc("UI_Confirm_PlayTutorialShort")});
}

void oCutsceneTutorialShowChar::fields(Fields& f) {
    pTourScene::fields(f);
    // The scene is a confirm menu as well, so that part's fields are listed beside those of the
    // tour scene.
    ConfirmState::fields(f);
    f("showConfirmationPage", showConfirmationPage);
    f("decided", decided);
    f("conPG", conPG);
    f("conPGIndex", conPGIndex);
    f("inputTimer", inputTimer);
}
