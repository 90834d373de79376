/*
 * Plays the father's part in the story as phone calls and one choice scene in a bar. The calls
 * differ in hour, music and lines, and hand these to the shared phone call base. What has to
 * outlast a scene goes into story: finished scenes, the scene to come and the answer given in the
 * bar. That answer costs money or doesn't, and grants experience in heart or grit; the two closing
 * calls grant twice as much, heart if he lives and grit if he dies.
 */
#include "activities/story/father.h"

#include "data/career/economy.h"
#include "data/career/people.h"
#include "data/career/story.h"
#include "data/pictures/story.h"
#include "data/sounds/music.h"
#include "engine/fields.h"
#include "text/letters.h"
#include "text/terms.h"

constexpr double valvePrice = 3000;
constexpr double answerExperience = 1000, outcomeExperience = 2000;

// ---- He calls the amateur ----

oCutsceneDadDissappointed::oCutsceneDadDissappointed() : pPhoneCall(Hour::evening) {}

void oCutsceneDadDissappointed::onCreate() {
    pPhoneCall::onCreate();
    // Both flags are set as the call is created, so it counts as completed before a line is
    // spoken.
    story.cutsceneDadFirst.activated = story.cutsceneDadFirst.completed = true;
}

void oCutsceneDadDissappointed::talk() {
    say({{"D_DadDisappointed_01"}, {"D_DadDisappointed_02"}, {"D_DadDisappointed_03"}}, caller);
}

// ---- He calls the professional ----

oCutsceneDadIntro::oCutsceneDadIntro() : pPhoneCall(Hour::sunset, {.sound = Dad_Sentimental}) {}

void oCutsceneDadIntro::talk() {
    say({{"D_DadIntro_01"}, {"D_DadIntro_02"}, {"D_DadIntro_03"}, {"D_DadIntro_04"}}, caller);
}

// Names the bar scene as the story's next one, which makes this call the way into it.
void oCutsceneDadIntro::conclude() { story.cutsceneIndex = StoryScene::oCutsceneDadProposition; }

// ---- In the bar ----

// The son takes after him.
static Speaker father() {
    const int skin = people.fighterPlayer->skinCol;
    // Tones 0 and 1 share the first set, 2 and 3 the second, and everything from 4 up takes the
    // last.
    const Sprite poses = skin < 2 ? sDadBase : skin < 4 ? sDadBaseAsian : sDadBaseBlack;
    return {.displayChar = true, .sprite = poses, .scale = 2};
}

constexpr int framesPerBarPicture = 10;

oCutsceneDadProposition::oCutsceneDadProposition()
    : pChoiceScene({.sound = Dad_Theme, .loop = true}) {}

void oCutsceneDadProposition::onCreate() {
    pChoiceScene::onCreate();
    // Starts the first round only; animateBar has to set the timer again each time, or the picture
    // would stop after one step.
    barFrame.set(framesPerBarPicture);
    // The terms quote the same constant that agree takes from the cash, so a new price changes
    // both.
    ask({.title = Loc("UI_Confirm_HelpDad"),
         .agree = Loc("D_DadProposition_ChoiceAccept"),
         .refuse = Loc("D_DadProposition_ChoiceDecline"),
         .terms = LocF("UI_Confirm_HelpDadTerms", LocThousands(valvePrice)),
         .aside = -294,
         .waiting = 5});
}

void oCutsceneDadProposition::animateBar() {
    ++frame;
    barFrame.set(framesPerBarPicture);
}

void oCutsceneDadProposition::open() {
    say({{"D_DadProposition_01", 0},
         {"D_DadProposition_02", 2},
         {"D_DadProposition_03", 1},
         {"D_DadProposition_04", 3}},
        father());
}

// The answer is kept in the record of the intro call, not in one named after this scene.
void oCutsceneDadProposition::chosen(int answer) { story.cutsceneDadIntro.result = answer; }

void oCutsceneDadProposition::agree() {
    say({{"D_DadProposition_Accept", 2}}, father());
    // This number and the skill granted below belong together: 0 with heart here, 1 with grit in
    // refuse. Change them as a pair.
    winningSkill = 0;
    // The cash isn't tested first: with 1,000 in hand he ends at -2,000.
    economy.cash -= valvePrice;  // into debt, if need be
    grant(heartSkill, answerExperience);
}

void oCutsceneDadProposition::refuse() {
    say({{"D_DadProposition_Decline", 4}}, father());
    winningSkill = 1;
    grant(gritSkill, answerExperience);
}

// Ends in two steps. When the count is up the scene only moves on to over, and the next call
// finishes it. The reward is drawn only during afterwards, so it is gone before the end.
void oCutsceneDadProposition::linger() {
    if (scene == over)
        finish();
    else if (countUp(*this))
        scene = over;
}

void oCutsceneDadProposition::onDraw() {
    drawBackdrop(sBackgroundBar, frame);
    drawAsker();
}

void oCutsceneDadProposition::onDrawScreen() {
    pChoiceScene::onDrawScreen();
    if (scene == afterwards) drawReward();
}

void oCutsceneDadProposition::fields(Fields& f) {
    pChoiceScene::fields(f);
    f("winningSkill", winningSkill);
    f("endTimer", endTimer);
}

// ---- The hospital calls ----

oCutsceneDadHospitalPhoneCall::oCutsceneDadHospitalPhoneCall() : pPhoneCall(Hour::rainyNight) {}

void oCutsceneDadHospitalPhoneCall::talk() {
    say({{"D_DadPhone_01"}, {"D_DadPhone_02"}, {"D_DadPhone_03"}}, caller);
}

// The sting begins once the caller has hung up, so it may still be sounding when the scene is
// cleaned up; onCleanUp stops it there, or it would run on into whatever follows.
void oCutsceneDadHospitalPhoneCall::callerHangsUp() { playSting(Fighter_Injury); }

void oCutsceneDadHospitalPhoneCall::onCleanUp() {
    pPhoneCall::onCleanUp();
    sound::stop(Fighter_Injury);
}

// ---- The good valve holds ----

oCutsceneDadPulledThrough::oCutsceneDadPulledThrough()
    : pPhoneCall(Hour::morning, {.sound = Dad_Pulls_Through, .loop = true}) {}

void oCutsceneDadPulledThrough::talk() {
    say({{"D_DadPulledThrough_01"},
         {"D_DadPulledThrough_02"},
         {"D_DadPulledThrough_03"},
         {"D_DadPulledThrough_04"}},
        caller);
    // Granted together with the lines, not when the call concludes.
    grant(heartSkill, outcomeExperience);
}

// Both endings complete this same record, so it tells that the matter is closed but not how it
// ended.
void oCutsceneDadPulledThrough::conclude() { story.cutsceneDadResult.completed = true; }

// ---- The free one doesn't ----

oCutsceneDadDied::oCutsceneDadDied() : pPhoneCall(Hour::beforeDawn, {.sound = Dad_Dies}) {}

void oCutsceneDadDied::talk() {
    say({{"D_DadDied_01"}, {"D_DadDied_02"}, {"D_DadDied_03"}, {"D_DadDied_04"}}, caller);
    // The counterpart of the heart granted when he pulls through, and the same amount, so neither
    // answer earns more experience than the other.
    grant(gritSkill, outcomeExperience);
}

void oCutsceneDadDied::conclude() { story.cutsceneDadResult.completed = true; }
