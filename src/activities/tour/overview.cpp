/*
 * Plays one long talk with a picture or frame for most of its topics, then asks whether the player
 * got it. play() leads from the talk through the choice to the reply and back to the hub, while
 * takeAnswer() changes choiceIndex and point() draws it. The pictures are picked by the number of
 * lines still pending, so the talk and the table in drawAid() must change together.
 */
#include "activities/tour/overview.h"

#include <algorithm>

#include "career/hub/header.h"
#include "career/hub/hub.h"
#include "data/pictures/interface.h"
#include "data/pictures/story.h"
#include "data/sounds/interface.h"
#include "engine/clock.h"
#include "engine/fields.h"
#include "engine/screen.h"
#include "shell/sfx.h"
#include "text/kit.h"
#include "text/terms.h"

using namespace tour;

static const Placeable<oCutsceneTutorial> placeable;

// These must differ from opening and waiting, which play() tests in the same chain.
constexpr int choosing = 2, hearingReply = 3;

void oCutsceneTutorial::play(oCareer& hub) {
    // Comes before the steps, so the hub is held on every call, the last one included.
    hold(hub);
    if (scene == opening) {
        say({{"D_TutorialIntro_01"},
             {"D_TutorialOverview_Energy", lively, 1},
             {"D_TutorialOverview_Vitals", explaining, 2},
             {"D_TutorialOverview_Weight", lively, 3},
             {"D_TutorialOverview_Gym", explaining, 4},
             {"D_TutorialOverview_SkillPoints", explaining, 5},
             {"D_TutorialOverview_Champions", plain, 6},
             {"D_TutorialOverview_Computer", explaining, 7},
             {"D_TutorialOverview_Schedule", explaining, 8},
             {"D_TutorialOverview_Retire", plain, 9},
             {"D_TutorialOverview_License", plain, 10}});
        scene = waiting;
    } else if (trainerTalks()) {
        // This one test covers all the steps below: the choice waits for the talk, and the end
        // waits for the reply.
        return;
    } else if (scene == waiting) {
        scene = choosing;
    } else if (scene == choosing) {
        takeAnswer();
    } else {
        hub.show(hub.boxerIsUnmade() ? HubState::skills : HubState::menu);
        finish();
    }
}

void oCutsceneTutorial::takeAnswer() {
    get_input(*this);
    // Both keys at once cancel out to 0, and then neither the choice nor the sound is touched.
    if (const int move = keyDownPress - keyUpPress) {
        // The choice stops at either end and doesn't wrap round; the sound plays there all the
        // same.
        choiceIndex = std::clamp<int>(choiceIndex + move, gotIt, lost);
        playUi(scroll2);
    }
    if (!keySelect) return;
    playUi(snd_select);
    say({{choiceIndex == gotIt ? "D_TutorialOverview_YesReaction"
                               : "D_TutorialOverview_NoReaction"},
         {"D_TutorialOverview_FinalAdvice"}});
    scene = hearingReply;
}

// ---- Drawing ----

static void drawAid(int linesLeft) {
    struct Aid {
        // What an entry leaves out comes from these defaults: the schedule alone sets its own
        // size, 0.25.
        std::optional<Rect> framed;
        Sprite picture = nullptr;
        double x = 196, y = 96, size = 0.5;
    };
    // From the last line but one back to the second.
    const Aid aids[] = {{{}, sTutRetire},
                        {{}, sTutSchedule, 296, 96, 0.25},
                        {{}, sTutComputerIcons, 246},
                        {{}, sTutChamps},
                        {{}, sTutSkillMenu},
                        {{}, sTutTraining},
                        {weightPlace},
                        {formPlace, sTutVitalsMenu},
                        {energyPlace}};
    // Of the 11 lines, the first leaves 10 pending and the last 0, and both go without a picture.
    // The energy line leaves 9 and takes aids[8], the retirement line leaves 1 and takes aids[0].
    if (linesLeft < 1 || linesLeft > std::ssize(aids)) return;
    const Aid& aid = aids[linesLeft - 1];
    dimScreen(0.5);
    if (aid.picture) draw::sprite(aid.picture, 0, aid.x, aid.y, {aid.size, aid.size});
    // Not an alternative to the picture: the vitals have both. The frame's animation moves on
    // every ten game frames.
    if (const std::optional<Rect> place = aid.framed)
        draw::stretched(sBoxHiYellFrames, gameClock.frame / 10, place->left, place->top,
                        widthOf(*place), heightOf(*place));
}

void oCutsceneTutorial::point(const oCareer&) const {
    // trainerTalks() is asked first because the dialog box is read here without a test of its own.
    if (scene == waiting && trainerTalks()) drawAid(first<oDialogBox>()->pendingNum);
    if (scene != choosing) return;
    constexpr const char* keys[] = {"D_TutorialOverview_ChoiceGotIt",
                                    "D_TutorialOverview_ChoiceLost"};
    drawPanel(area(canvasWidth / 2 - 130, canvasHeight / 2 - 32, 260, 64));
    for (const int answer : {gotIt, lost}) {
        const bool chosen = answer == choiceIndex;
        // The rows lie evenly about the middle: gotIt, 0, is 11 above it and lost, 1, is 11 below.
        drawWords(canvasWidth / 2, canvasHeight / 2 - 11 + 22 * answer, Align::centre, Font::caps,
                  chosen ? pal::lemon : ink::off, Loc(keys[answer]) + (chosen ? " <<<" : ""));
    }
}

void oCutsceneTutorial::fields(Fields& f) {
    pTourScene::fields(f);
    f("choiceIndex", choiceIndex);
}
