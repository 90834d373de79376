/*
 * Stages the two visits of an old fighter and the news that later tells his fate. The greeting
 * leads straight to the proposition through the story's scene index, whatever the answer. In the
 * proposition a yes books the bout the moment it is chosen, and either answer is stored as the
 * result. Both visits share their theme, stings and backdrop, and both news scenes share an
 * inserted picture and their ending.
 */
#include "activities/story/rival.h"

#include "career/world/calendar.h"
#include "career/world/fight_week.h"
#include "career/world/ladder/matchmaking.h"
#include "career/world/shop_stock.h"
#include "career/world/weight_edge.h"
#include "data/career/body.h"
#include "data/career/booking.h"
#include "data/career/calendar.h"
#include "data/career/people.h"
#include "data/career/story.h"
#include "data/cast.h"
#include "data/pictures/story.h"
#include "data/sounds/music.h"
#include "data/tables.h"
#include "shell/save_slots.h"
#include "shell/session.h"
#include "text/letters.h"
#include "text/terms.h"

enum class Mood { calm, hurt, pleased };  // the frames of his face

static Speaker vadaze(Mood mood) {
    // Only the face depends on the mood. The body's pose comes from the number beside each line,
    // which say() sets.
    return {.displayChar = true,
            .sprite = cutscenePoses,
            .faceStyle = sVadazeFace,
            .faceDetails = sVadazeFaceDetails,
            .faceFrame = int(mood),
            .hairStyle = sVadazeHair,
            .hairCol = tables.hairCol[6],
            .skinCol = tables.skinCol[4],
            .clothes = sVadazeVest,
            .moveChar = false};
}

// drawAsker() adds this to his x while the choice is open, so he stands to the side of the prompt.
constexpr double besideThePrompt = 304;
constexpr int holdingHisVest = 0;  // a pose

pRivalVisit::pRivalVisit() : pChoiceScene({.sound = Vadaze_Theme, .loop = true}) {}

void pRivalVisit::chosen(int answer) {
    // The theme is only paused here, so that the sting is heard alone; endTheme() stops it when
    // the scene finishes. Answer 0 is the agreeing one.
    sound::pause(theme.sound);
    playSting(answer == 0 ? Vadaze_Positive_Response : Vadaze_Negative_Response);
}

void pRivalVisit::onDraw() {
    drawBackdrop(sIntroBGnew);
    drawAsker();
}

// ---- The greeting ----

void oCutsceneLetsGoIntro::onCreate() {
    pRivalVisit::onCreate();
    ask({.title = Loc("UI_Confirm_RespondToOldFighter"),
         .agree = Loc("D_LetsGoIntro_ChoiceThanks"),
         .refuse = Loc("D_LetsGoIntro_ChoiceOkay"),
         .aside = besideThePrompt,
         .waiting = holdingHisVest});
}

void oCutsceneLetsGoIntro::open() {
    say({{"D_LetsGoIntro_01", 1}, {"D_LetsGoIntro_02", 0}}, vadaze(Mood::calm));
}

void oCutsceneLetsGoIntro::agree() {
    say({{"D_LetsGoIntro_ReplyAccept", 2}}, vadaze(Mood::pleased));
}

void oCutsceneLetsGoIntro::refuse() {
    say({{"D_LetsGoIntro_ReplyDecline", 1}}, vadaze(Mood::hurt));
}

void oCutsceneLetsGoIntro::conclude() {
    // finish() resets the index to none before it calls conclude(), so this value stays and names
    // the next scene.
    story.cutsceneIndex = StoryScene::oCutsceneLetsGoProposition;
}

// ---- The proposition ----

constexpr int boutWeight = 215, boutPurse = 10000, weeksOfCamp = 10;

// It takes the place of any bout that was booked.
static void bookVadaze() {
    // The old bout has to go first, before the fields of the new one are filled in.
    callOffBout();
    people.fighterOpponent = cast.vadaze;
    // Both weights become 215, so he comes in exactly at the limit that the player has to make.
    people.fighterOpponent->weight = booking.weightToMake = boutWeight;
    booking.purseThisFight = boutPurse;
    // The camp is skipped in one go: agreed in week 20, the bout finds the calendar at Sunday of
    // week 30. The shop's stock is seen to after that jump, and eating and training start afresh
    // for the new day.
    calendar.activeWeek += weeksOfCamp;
    calendar.activeDay = sunday;
    shop_stock_ensure();
    body.ateToday = body.trainedToday = false;
    // The zone is worked out after the weights and the date are set. The bout is marked as booked
    // only then, and assigned last.
    booking.weightEdgeZone = WeightEdgeZone();
    booking.hasOpponent = true;
    RefNextBoutAssign();
}

void oCutsceneLetsGoProposition::onCreate() {
    pRivalVisit::onCreate();
    std::string terms = LocF("UI_Confirm_AcceptFightTerms", boutWeight, LocThousands(boutPurse));
    // The warning about losing a bout appears only if there is one to lose.
    if (booking.hasOpponent) terms += "\n" + Loc("UI_License_TerminatesFight");
    ask({.title = Loc("UI_Confirm_AcceptFight"),
         .agree = Loc("UI_Common_Yes"),
         .refuse = Loc("UI_Common_No"),
         .terms = terms,
         .aside = besideThePrompt,
         .waiting = holdingHisVest});
}

void oCutsceneLetsGoProposition::open() {
    say({{"D_LetsGoProp_01", 0},
         {"D_LetsGoProp_02", 1},
         {"D_LetsGoProp_03", 0},
         {"D_LetsGoProp_04", 2}},
        vadaze(Mood::pleased));
}

void oCutsceneLetsGoProposition::chosen(int answer) {
    pRivalVisit::chosen(answer);
    // The booking is done here and not in agree(), so it stands before his reply begins. The
    // result keeps the answer itself: 0 for yes, 1 for no.
    if (answer == 0) bookVadaze();
    story.cutsceneletsgo.result = answer;
}

void oCutsceneLetsGoProposition::agree() {
    say({{"D_LetsGoProp_Accept", 1}}, vadaze(Mood::pleased));
}

void oCutsceneLetsGoProposition::refuse() {
    say({{"D_LetsGoProp_Decline", 2}}, vadaze(Mood::hurt));
}

void oCutsceneLetsGoProposition::conclude() {
    // The flag is set before saving, so that the saved game already knows the scene as done.
    story.cutsceneletsgo.completed = true;
    saveGame(session.loadIndex);
}

// ---- What became of him ----

void pRivalNews::drawInsert() const {
    constexpr int faded = 2;
    constexpr double x = 632, y = 94;  // above the shoulder buttons of the pad on the screen
    draw::sprite(sVadazeNews, faded, x, y, {.xscale = 1.5, .yscale = 1.5});
}

// Either outcome ends here, so the same flag closes the story whichever news was shown.
void pRivalNews::conclude() { story.cutsceneVadazeResult.completed = true; }

oCutsceneVadazePositiveOutcome::oCutsceneVadazePositiveOutcome()
    : pRivalNews({.sound = Vadaze_Positive_Reveal}) {}

void oCutsceneVadazePositiveOutcome::report() {
    say({{"D_VadazeNews_Pos_01", 1},
         {"D_VadazeNews_Pos_02", 0},
         {"D_VadazeNews_Pos_03", 2},
         {"D_VadazeNews_Pos_04", 0}},
        newsreader);
}

oCutsceneVadazeNegativeOutcome::oCutsceneVadazeNegativeOutcome()
    : pRivalNews({.sound = Vadaze_Negative_Reveal}) {}

void oCutsceneVadazeNegativeOutcome::report() {
    say({{"D_VadazeNews_Neg_01", 2},
         {"D_VadazeNews_Neg_02", 0},
         {"D_VadazeNews_Neg_03", 0},
         {"D_VadazeNews_Neg_04", 1}},
        newsreader);
}
