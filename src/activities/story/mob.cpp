/*
 * Runs the collector's visit and the two endings of a shootout. The visit is a choice scene:
 * either answer changes the mob's friendliness at once, and paying also takes the money. The two
 * endings share one pattern: wounds are rolled when the scene is created, and conclude() takes
 * them off the player, moves the calendar on and marks that part of the story completed. Until
 * then the player's body and the date are untouched.
 */
#include "activities/story/mob.h"

#include <cmath>

#include "career/mail_gate.h"
#include "career/world/skills.h"
#include "data/career/calendar.h"
#include "data/career/economy.h"
#include "data/career/mob.h"
#include "data/career/people.h"
#include "data/career/story.h"
#include "data/pictures/story.h"
#include "data/sounds/fight.h"
#include "data/sounds/music.h"
#include "data/tables.h"
#include "engine/clock.h"
#include "engine/fields.h"
#include "engine/random.h"
#include "shell/sfx.h"
#include "text/letters.h"
#include "text/terms.h"

// ---- The collector ----

oCutsceneMobMoneyVisit::oCutsceneMobMoneyVisit()
    : pChoiceScene({.sound = Mob_Turned_against_You, .gain = 0.5}) {}

void oCutsceneMobMoneyVisit::onCreate() {
    pChoiceScene::onCreate();
    ask({.title = Loc("UI_Confirm_PayMoney"),
         .agree = LocF("D_MobVisit_ChoicePay", LocThousands(economy.casinoTurnaround)),
         .refuse = Loc("D_MobVisit_ChoiceIgnore"),
         .terms = Loc("UI_Confirm_PayMoneyTerms")});
}

void oCutsceneMobMoneyVisit::open() { say({{"D_MobVisit_01"}, {"D_MobVisit_02"}}); }

void oCutsceneMobMoneyVisit::agree() {
    // The money goes as soon as the answer is given, before the reply is heard. Friendliness moves
    // by the same amount either way: from 5 it becomes 7 here and 3 in refuse().
    economy.cash -= economy.casinoTurnaround;  // into debt, if need be
    mob.mobStats.friendliness += 2;
    temper = Temper::paid;
    say({{"D_MobVisit_Pay_01"}, {"D_MobVisit_Pay_02"}});
}

void oCutsceneMobMoneyVisit::refuse() {
    mob.mobStats.friendliness -= 2;
    temper = Temper::refused;
    say({{"D_MobVisit_Ignore_01"}, {"D_MobVisit_Ignore_02"}, {"D_MobVisit_Ignore_03"}});
}

void oCutsceneMobMoneyVisit::conclude() { story.cutsceneMobMoney.completed = true; }

// For each of his tempers the picture has a few beats, in which he strokes the cat.
void oCutsceneMobMoneyVisit::onDraw() {
    constexpr int beats = 4;
    // The clock gives three beats a second and wraps after four: at 1.5 seconds 4.5 becomes 0.5.
    // With Temper::paid, which is 1, the frame is then 4.5, within the second group of four.
    const double beat = std::fmod(gameClock.microseconds() * 0.000003, beats);
    drawBackdrop(sMobMoney, int(temper) * beats + beat);
}

// ---- After the shootout, either way ----

static Wounds rollWounds(int least, int most) {
    Wounds wounds;
    // Each part gets a roll of its own, so the wounds differ over the body.
    for (int& loss : wounds) loss = chance.between(least, most);
    return wounds;
}

static void suffer(const Wounds& wounds) {
    Fighter& player = *people.fighterPlayer;
    // The index into the wounds is also the number of the body part. A part at 95 with a wound of
    // 85 is set to 10.
    for (int part = 0; part < std::ssize(wounds); ++part)
        fighterVitalsSet(player, part, fighterVitals(player, part) - wounds[part]);
}

// The dark net has changed its code meanwhile, and nobody sends him the new one.
static void comeBackAfter(int weeks, int trainersMail) {
    calendar.activeWeek += weeks;
    emailAdd(senderName(Sender::trainer), trainersMail);
    // Starting at 1000 keeps the code at four digits. Clearing codeEntered makes an earlier entry
    // count no longer.
    economy.marketCode = chance.between(1000, 9999);
    economy.codeEntered = false;
}

// ---- In hospital ----

oCutsceneHospitalBed::oCutsceneHospitalBed()
    : CUTSCENE({.sound = Mob_Put_you_in_the_hospital, .gain = 0.5}) {}

void oCutsceneHospitalBed::onCreate() {
    CUTSCENE::onCreate();
    // The roll is made once, here, and listed in fields(), while conclude() merely applies it.
    vitalRemove = rollWounds(80, 90);
}

// Its line jumps in the room's first frame.
void oCutsceneHospitalBed::runMonitor() {
    // The frame climbs by ten a second and wraps at the sprite's length. It is smaller than before
    // only just after a wrap, say 0.1 after 19.9, so there is one beep for each round.
    const double before = frame;
    frame = std::fmod(gameClock.microseconds() * 0.00001, sHospitalRoom->frames);
    if (frame < before) sound::play(beeptraining, {.gain = 0.2 * effectsGain(), .pitch = 1.8});
}

void oCutsceneHospitalBed::onUpdate() {
    runMonitor();
    switch (scene) {
        // The first update only leaves the opening. The next 720 count the timer down, and the one
        // after them calls finish().
        case opening: scene = lying; break;
        case lying:
            if (--hospitalTimer <= 0) scene = over;
            break;
        default: finish();
    }
}

void oCutsceneHospitalBed::conclude() {
    suffer(vitalRemove);
    DegradeRandomSkillpoints(4, /*mail=*/false, /*aging=*/false);
    comeBackAfter(52, Mail::backFromHospital);
    story.cutsceneMobHospital.completed = true;
}

void oCutsceneHospitalBed::onDraw() {
    const Fighter& player = *people.fighterPlayer;
    // Painted from back to front: the room with its moving monitor, the player in his own skin and
    // hair colours, and the bed last, so that it covers him.
    drawBackdrop(sHospitalRoom, frame);
    drawBackdrop(sHospitalPlayer, 0, tables.skinCol[player.skinCol]);
    drawBackdrop(sHospitalHair, player.hairStyle, tables.hairCol[player.hairCol]);
    drawBackdrop(sHospitalBed);
}

void oCutsceneHospitalBed::fields(Fields& f) {
    CUTSCENE::fields(f);
    f("hospitalTimer", hospitalTimer);
    f("vitalRemove", vitalRemove);
}

// ---- At his aunt's ----

oCutsceneMobShootingPositiveOutcome::oCutsceneMobShootingPositiveOutcome()
    : pNewsScene({.sound = Mob_Defeated, .gain = 0.5}) {}

void oCutsceneMobShootingPositiveOutcome::onCreate() {
    pNewsScene::onCreate();
    // From 0 to 10 for each part, against 80 to 90 in hospital: the winner is hardly hurt.
    vitalRemove = rollWounds(0, 10);
}

void oCutsceneMobShootingPositiveOutcome::report() {
    // The number beside each key is the newsreader's pose for that line.
    say({{"D_MobNews_01", 1}, {"D_MobNews_02", 0}, {"D_MobNews_03", 2}, {"D_MobNews_04", 0}},
        newsreader);
}

void oCutsceneMobShootingPositiveOutcome::conclude() {
    suffer(vitalRemove);
    // He is away for 16 weeks instead of 52, and no skill points are taken.
    comeBackAfter(16, Mail::backFromShootout);
    story.cutsceneMobWipedOut.completed = true;
}

void oCutsceneMobShootingPositiveOutcome::fields(Fields& f) {
    pNewsScene::fields(f);
    f("vitalRemove", vitalRemove);
}
