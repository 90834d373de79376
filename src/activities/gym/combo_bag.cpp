/*
 * Hangs the bag, swings it and judges what hits it. The boxer calls ComboBagPunch when his fist is
 * out; a hit pushes the bag and, during training, goes either to the called combination or to the
 * freestyle score. The freestyle flag makes the same choice for pacing, panel, results and gauges.
 * Each frame the drill runs first, then the swing, which reads the boxer's position to keep the
 * bag off his chest.
 */
#include "activities/gym/combo_bag.h"

#include <algorithm>

#include "activities/gym/bag_boxer.h"
#include "activities/gym/combo_cards.h"
#include "activities/gym/drill_overlay.h"
#include "data/pictures/training.h"
#include "engine/fields.h"
#include "engine/world.h"
#include "fight/hit_volume.h"
#include "fight/ring/ring_props.h"
#include "match/hall/camera_gate.h"
#include "shell/flash.h"
#include "shell/sfx.h"
#include "text/kit.h"
#include "text/terms.h"

static const Placeable<oHeavyBagCombo> placeable;

static double ComboBagPedMult() { return drugBoosts(powerSkill) ? 2 : 1; }
// The cap doubles along with the points, to 1000, so a boost doesn't make it come sooner.
static double FreeBagCap() { return 500 * ComboBagPedMult(); }

void oHeavyBagCombo::onCreate() {
    pDrill::onCreate();
    sprite = sHeavyBagCombo;
    depth -= 2;
    player = create<oComboBoxer>(x - 32, first<oMatt>()->box().top + 8, depth - 1);
    // The ladder is drawn first, since the opening call is taken from its first rung.
    ComboBagNewLadder();
    ComboBagNextCombo();
}

// ---- Punches ----

double oHeavyBagCombo::ComboBagNearX(double height, double halfWidth) const {
    // The sideways shift grows with the distance below the hanging point: 100 px down, a sine of
    // 0.1 moves the side by 10 px. The clamp keeps heights beyond the bag at its ends.
    return x + num::clamp(height - y, 0, sprite->height) * sine(angle) - halfWidth;
}

void oHeavyBagCombo::scoreCalled(AttackType type) {
    // While a verdict is shown, punches still move the bag but answer nothing. This also keeps
    // answerCall from reading past the last punch.
    if (callResult != open) return;
    // answerCall changes callResult, so the checks below see what this punch has brought about.
    // The points are 0 until the last punch.
    currentScore += answerCall(type) * ComboBagPedMult();
    if (callResult == broken) AudioFail();
    if (callResult != clean) return;
    AudioSuccess(true);
    HitFreeze(40);
    screenShake(0.125, 1.6);
    flash.bloom = 0.5;
}

bool oHeavyBagCombo::ComboBagPunch(const oComboBoxer& boxer, AttackType type, int kind) {
    constexpr PerAttack push = {0.15, 0.25, 0.3, 0.3, 0.2, 0.2};
    const double face = ComboBagNearX(boxer.y - boxer.punchHeight(type), 14);
    // The boxer pays the full stamina price for a false, a tenth for a true.
    if (num::lt(boxer.x + boxer.punchReach(type), face)) return false;
    takePunch(push[type]);
    screenShake(0.125, 1.1);
    // Before and after training a hit still swings the bag and counts as reached, but scores
    // nothing.
    if (!isTraining()) return true;
    if (freestyle) {
        const double points = FreeBagScore(kind, boxer.bodyPunch) * ComboBagPedMult();
        currentScore = std::min(currentScore + points, FreeBagCap());
    } else {
        scoreCalled(type);
    }
    return true;
}

// ---- Each frame ----

void oHeavyBagCombo::train() {
    if (freestyle)
        freePop = std::max(0.0, freePop - 0.03);
    else if (!paceCalls(player->state == BoxerState::free))
        AudioFail();
}

// A player who is still punching doesn't send the result away unseen.
void oHeavyBagCombo::trainingEnds() { startDelay = second; }

// On its way back it slows down before the boxer, and bounces off his chest.
void oHeavyBagCombo::swing() {
    fallBack();
    angleVel *= swingKept;
    // A negative velocity brings the bag towards him, and a gap of 0 or less means it touches his
    // chest.
    const double gap = ComboBagNearX(player->chestLine()) - (player->x + player->bodyFront);
    if (num::lt(angleVel, 0) && num::le(gap, 0)) {
        angleVel *= -0.5;
        squash = {0.9, 1.05};
    } else if (num::lt(angleVel, 0) && num::lt(gap, 10)) {
        // At a gap of 5 px it keeps 0.8 + 0.1 = 0.9 of its speed, and less the closer it comes.
        angleVel *= 0.8 + 0.2 * gap / 10;
    }
    angle += angleVel;
    squash.ease(0.125);
}

void oHeavyBagCombo::onUpdate() {
    pDrill::onUpdate();
    swing();
    // A flash of 1 falls below 0.05 after 36 frames.
    for (double& card : cardFlash) card *= 0.92;
}

// ---- What is shown ----

void oHeavyBagCombo::onDraw() { draw::sprite(sprite, 0, x, y, look()); }

std::array<DrillFigure, 3> oHeavyBagCombo::panelFigures() const {
    auto figures = pDrill::panelFigures();
    if (!freestyle) {
        figures[2] = {"UI_Train_ComboStreak", std::to_string(streak), drillInk::aside,
                      streak > 0 ? ComboBagStreakMult() : 0};
        return figures;
    }
    if (num::ge(currentScore, FreeBagCap())) figures[0].value = Loc("UI_Train_FreeMax");
    // The dash stands until a first punch has landed.
    figures[2] = {"UI_Train_FreeLast", freeLanded ? "+" + std::to_string(freeLastPoints) : "-",
                  drillInk::aside};
    return figures;
}

std::vector<DrillFigure> oHeavyBagCombo::resultCounters() const {
    const auto counter = [](const char* heading, int count) {
        return DrillFigure{heading, std::to_string(count), ink::good};
    };
    if (freestyle) {
        return {counter("UI_Train_FreeResultLanded", freeLanded),
                counter("UI_Train_FreeResultPower", freePowerShots),
                counter("UI_Train_FreeResultRepeats", freeRepeats)};
    }
    return {counter("UI_Train_ComboResultClean", cleanCombos),
            counter("UI_Train_ComboResultStreak", bestStreak),
            counter("UI_Train_ComboResultLongest", longestClean)};
}

void oHeavyBagCombo::drawGauges() const {
    if (!freestyle) return drawComboCalls(*this, *player);
    if (freePop > 0) {
        // As freePop falls from 1 to 0 the figure fades and climbs from 140 to 120.
        drawCallOut(400, 140 - (1 - freePop) * 20, "+" + std::to_string(freeLastPoints),
                    drillInk::gold, black, freePop);
    }
}

void oHeavyBagCombo::fields(Fields& f) {
    pDrill::fields(f);
    ComboCalls::fields(f);
    FreeBag::fields(f);
    f("freestyle", freestyle);
    f("player", player);
    f("angle", angle);
    f("angleVel", angleVel);
}
