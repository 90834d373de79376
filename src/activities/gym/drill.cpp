/*
 * Runs a gym drill or timed job through four states: prompt, countdown, training and result.
 * onUpdate reads the input, then lets one state do its work for the frame, so a change of state
 * takes effect in the next frame. The concrete drill joins in through virtual methods and moves
 * currentScore, which endTraining turns into a best score and experience. Energy, weight and pay
 * are booked later, when Start closes the result.
 */
#include "activities/gym/drill.h"

#include <algorithm>
#include <cmath>
#include <limits>

#include "activities/gym/drill_overlay.h"
#include "career/towel_boy_gate.h"
#include "career/world/drugs.h"
#include "career/world/skills.h"
#include "data/career/body.h"
#include "data/career/economy.h"
#include "data/career/people.h"
#include "data/career/progress.h"
#include "data/palette.h"
#include "data/room_names.h"
#include "data/sounds/career.h"
#include "data/sounds/crowd.h"
#include "data/sounds/fight.h"
#include "data/sounds/interface.h"
#include "data/tables.h"
#include "engine/fields.h"
#include "engine/num.h"
#include "input/diagram.h"
#include "input/players.h"
#include "input/touch_pad.h"
#include "shell/flash.h"
#include "shell/music.h"
#include "shell/save_slots.h"
#include "shell/sfx.h"
#include "shell/transition.h"
#include "text/letters.h"
#include "text/terms.h"

// Here the towel boy's bubble hides neither the prompt, nor the result, nor the player's thumbs.
static const TipManner aboveThePrompt{528, 428}, underTheResult{528, 440};

// ---- Before it ----

// The towel boy explains each drill once in a sitting.
static void explain(const DrillSpec& drill) {
    // tipShown points to a member, so shown refers to this drill's own flag. With reminders off
    // the flag stays unset, and the tip can still come once they are on again.
    bool& shown = training.towelBoyPopups.*drill.tipShown;
    if (shown || !TowelBoyRemindersOn()) return dismissTowelBoyTips();
    shown = true;
    const bool inHisCorner = drill.room == rm_heavybagCombo && !touchPadIsSeen();
    TowelBoyTip(LocRaw(drill.tip), inHisCorner ? TipManner{} : aboveThePrompt);
}

void pDrill::onCreate() {
    sound::stop(computerhum);
    if (!spec.isJob()) loopEffect(aGymLoop, 0.3);
    if (spec.room != rm_heavybagCombo) GymDrillVitalsBoost(spec.row);
    explain(spec);
}

void pDrill::waitForStart() {
    if (!keyStart || startDelay > 0) return;
    sound::pause(aGymLoop);
    removeTowelBoyTips();
    state = DrillState::timer;
    countdownBegins();
}

void pDrill::countDown() {
    // Steps of 2 from 180 meet 120, 60, 0 and -60 exactly, at frames 30, 60, 90 and 120, which the
    // test for a multiple of 60 needs.
    timerNew -= 2;
    if (timerNew <= -60) {
        music.musicActive = true;
        state = DrillState::training;
        playEffect(beeptraining);
        trainingBegins();
    }
    if (timerNew % 60 == 0) playEffect(beeptraining, 0.5, 2, 1);
}

// ---- Training ----

void pDrill::runClock() {
    --timeLeft;
    // Rounds up, so that the clock reads 0 only when no frame is left: 1,740 frames give 29, 1,741
    // give 30, and a single frame gives 1.
    timer = (timeLeft + second - 1) / second;
    if (timeLeft == 9 * second) playEffect(a10Second);
}

void pDrill::losePoints(double points) { currentScore = std::max(0.0, currentScore - points); }

// Which skill rises next, and after how many more like this one. Nothing when none will.
static std::string gainedBy(const DrillSpec& drill, double experience) {
    if (num::le(experience, 0)) return "";
    double fewest = std::numeric_limits<double>::infinity();
    SkillIndex nearest = drill.skills.front();
    for (const SkillIndex skill : drill.skills) {
        const int value = people.fighterPlayer->skill[skill];
        // xpSkill already holds this drill's experience. With a price of 100, 70 gathered and 12 a
        // drill, 30 / 12 = 2.5 makes 3 more drills; 0 or less means that the price is met.
        const double more = std::ceil((skillPrice(value) - progress.xpSkill[skill]) / experience);
        // A skill at its cap is passed over, and on a tie the one listed first in the drill stays.
        if (value >= SkillCap(skill) || more >= fewest) continue;
        fewest = more;
        nearest = skill;
    }
    if (std::isinf(fewest)) return "";
    if (fewest <= 0) return LocF("D_Gym_SkillRose", skillText(nearest)) + "\n";
    // experienceOf grows with nutrition, so better food can shorten the wait; with one drill to go
    // there is nothing to shorten.
    const bool foodHelps = fewest > 1 && num::lt(body.nutritionPercent, 50);
    return LocF(foodHelps ? "D_Gym_SkillRisesHungry" : "D_Gym_SkillRises", fewest,
                skillText(nearest)) +
           "\n";
}

void pDrill::endTraining() {
    sound::resume(aGymLoop);
    music.musicActive = false;
    sound::stop(musicTracks[music.currentTrack]);  // it would play on under the result
    playEffect(beeptraining);

    if (num::gt(currentScore, spec.bestScore())) spec.bestScore() = currentScore;
    const double experience = drillExperience(spec, currentScore);
    // Each skill gets the whole experience, not a share. This must come before gainedBy, which
    // counts from the new totals.
    for (const SkillIndex skill : spec.skills) progress.xpSkill[skill] += experience;
    NandroloneXP(experience);
    TowelBoyTip(gainedBy(spec, experience) + Loc("D_Gym_DrillComplete"), underTheResult);
    state = DrillState::result;
    trainingEnds();
}

// ---- The result ----

void pDrill::showResult() {
    bool allShown = true;
    // &= does not short-circuit, so each bar moves on in this frame even while one before it is
    // still counting.
    for (const SkillIndex skill : spec.skills) allShown &= countUpSkillBar(skill);
    finished |= allShown;
    if (!finished) {
        if (!sound::isPlaying(click)) loopEffect(click);
        return;
    }
    sound::stop(click);
    if (!keyStart || startDelay > 0) return;  // under the wipe no key is heard
    if (spec.row == speedBagRow) flash.vignette = false;
    // Pay and costs are both booked before saveGame, or the saved career would lack them.
    if (spec.isJob()) economy.cash += pay();
    payForDrill(spec);
    saveGame(session.loadIndex);
    Transition(rm_career);
}

// ---- Each frame ----

void pDrill::onUpdate() {
    get_input(*this);
    if (startDelay > 0) --startDelay;
    if (--flickerTimer <= 0) {
        flickerTimer = flickerTimerInit;
        showButton = !showButton;
    }

    if (state == DrillState::start) {
        waitForStart();
    } else if (state == DrillState::timer) {
        countDown();
    } else if (state == DrillState::training) {
        runClock();
        train();
        // train() has run for this frame too, so the last one is played with the clock at 0 and
        // still counts.
        if (timeLeft <= 0) endTraining();
    } else {
        settle();
        showResult();
    }
}

void pDrill::onCleanUp() {
    sound::stop(aGymLoop);
    sound::stop(click);
}

std::array<DrillFigure, 3> pDrill::panelFigures() const {
    const int urgency = timer > 20   ? drillInk::green
                        : timer > 10 ? drillInk::yellow
                                     : drillInk::red;
    return {{{"UI_Common_Score", wholeText(currentScore), pal::white},
             {"UI_Common_Time", std::to_string(timer), urgency},
             {"UI_Common_Best", wholeText(spec.bestScore()), drillInk::aside}}};
}

void pDrill::fields(Fields& f) {
    f("state", state);
    f("startDelay", startDelay);
    f("timerNew", timerNew);
    f("timeLeft", timeLeft).in(1, 30 * second);
    f("timer", timer);
    f("currentScore", currentScore);
    f("moneyBase", moneyBase);
    f("moneyMade", moneyMade);
    f("finished", finished);
    f("showButton", showButton);
}

// ---- Buttons ----

void drawDrillButton(int icon, double x, double y) {
    const Sprite sheet = player_get_icon_sprite();
    IconDraw(icon, x - sheet->width / 2, y - sheet->height / 2);
}

void drawPunchButton(int hand, double x, double y) {
    if (const auto icon = ControlActionIcon(hand == 0 ? "UI_Controls_Jab" : "UI_Controls_Straight"))
        drawDrillButton(*icon, x, y);
}

void drawTrainee(Sprite picture, int pose, double x, double y, draw::Look look) {
    const Fighter& him = *people.fighterPlayer;
    const int layers[traineeLayers] = {white, tables.clothingCol[him.shortsCol],
                                       tables.glovesCol[him.glovesCol],
                                       tables.skinCol[him.skinCol]};
    // A pose fills four frames in a row: pose 3 takes 12 to 15. The colours must keep the order of
    // the frames, and the whole shape comes first so as not to cover the others. Each layer
    // replaces the tint in the caller's look; its other settings hold for all four.
    int frame = pose * traineeLayers;
    for (const int colour : layers) {
        look.tint = colour;
        draw::sprite(picture, frame++, x, y, look);
    }
}
