#pragma once
// A player at the drills and timed jobs, for tests and whole careers. He sees what is on the screen
// and only presses buttons: pad 0, in the Classic scheme, no finger sooner than every eighth frame.
// In a drill's room:
//
//     workOut();                // from the prompt to the wipe that takes him home
//     workOut(Effort::idle);    // the same, but he presses nothing except Start

#include <cmath>
#include <map>
#include <optional>
#include <set>

#include "activities/gym/bag_boxer.h"
#include "activities/gym/combo_bag.h"
#include "activities/gym/heavy_bag.h"
#include "activities/gym/skipping_rope.h"
#include "activities/gym/speed_bag.h"
#include "activities/gym/treadmill.h"
#include "activities/jobs/bottling.h"
#include "activities/jobs/woodcutting.h"
#include "engine/clock.h"
#include "engine/devices.h"
#include "engine/frame.h"
#include "engine/world.h"
#include "fight/human_input.h"

enum class Effort { idle, steady };

class SteadyTrainee {
public:
    explicit SteadyTrainee(Effort effort = Effort::steady) : effort(effort) {}

    // Plays one frame of the drill that is in the room.
    void playFrame() {
        const Ref<pDrill> drill = first<pDrill>();
        if (drill->state == DrillState::start || drill->finished) tap(Button::start);
        if (drill->isTraining() && effort == Effort::steady) train();
        runFrame();
        for (const Button button : down) devices::padButton(0, button, false);
        down.clear();
        devices::padStick(0, Button::l3, {});
    }

private:
    using Button = devices::PadInput;
    static constexpr Button jabButton = Button::west, straightButton = Button::north;

    void train() {
        if (const auto bag = first<oSpeedBag>()) punchSpeedBag(*bag);
        if (const auto bag = first<oHeavyBag>()) punchHeavyBag(*bag);
        if (const auto bag = first<oHeavyBagCombo>()) box(*bag, *bag->player);
        if (exists<oSkiprope>()) skip();
        if (const auto treadmill = first<oTreadmill>()) run(*treadmill);
        if (const auto block = first<oWoodBlock>()) chop(*block, *first<oAxe>());
        if (exists<oTread>()) bottle(*first<oSodaGun>(), *first<oCapper>());
    }

    void tap(Button button) {
        int& free = freeAt[button <= Button::north ? Button::south : button];  // one thumb for four
        if (gameClock.frame < free) return;
        free = gameClock.frame + 8;
        hold(button);
    }
    void hold(Button button) {
        devices::padButton(0, button, true);
        down.insert(button);
    }
    void punch(bool jab) { tap(jab ? jabButton : straightButton); }

    void punchSpeedBag(const oSpeedBag& bag) {
        constexpr Button asked[] = {Button::north, Button::east, Button::south, Button::west};
        if (bag.phase == oSpeedBag::buttonPhase) return tap(asked[bag.button]);
        if (const auto mash = first<oSpeedBagMash>()) return punch(mash->handToUse == 0);
        const int towards = bag.targetPos < bag.focusPos ? -1 : 1;
        if (towards != bag.focusDir) punch(towards < 0);
    }

    // He keeps the swing just wide enough: a jab pushes to the right.
    void punchHeavyBag(const oHeavyBag& bag) {
        const double swing = std::hypot(bag.angle, bag.angleVel / 0.059);  // degrees at its widest
        const bool goesRight = bag.angleVel >= 0;
        if (bag.phase == oHeavyBag::swingPhase)
            return punch(std::abs(bag.angle) >= 45 ? bag.angle > 0 : goesRight);
        const bool tooNarrow = swing < std::abs(bag.currentDir) + 2;
        if (tooNarrow || std::abs(bag.angle - bag.currentDir) <= 1) punch(goesRight == tooNarrow);
    }

    // What is called; in freestyle, uppercuts by turns.
    void box(const oHeavyBagCombo& bag, const oComboBoxer& boxer) {
        if (!bag.freestyle && bag.callResult != ComboCalls::open) return;
        const AttackType due = bag.freestyle ? withHand(leftUppercut, isLeft(boxer.attackType))
                                             : punchType(bag.combo.punches[bag.comboStep]);
        if (due >= leftUppercut) devices::padStick(0, Button::l3, {0, 1});
        if (!boxer.mayPunch() || !stickIsSetFor(boxer, due)) return;
        constexpr Button buttons[] = {jabButton,    straightButton, Button::south,
                                      Button::east, Button::south,  Button::east};
        tap(buttons[due]);
    }

    void skip() {
        constexpr Button directions[] = {Button::left, Button::right, Button::up};
        tap(Button::r1);
        for (const oFootConnector& zone : all<oFootConnector>()) {
            if (zone.activatedTimer <= 1 && touching<oFoot>(zone)) tap(directions[int(zone.foot)]);
        }
    }

    void run(const oTreadmill& treadmill) {
        const Ref<oTrainer> shoe = treadmill.nextShoe;
        if (shoe && shoe->fate == oTrainer::waiting && shoe->x <= treadmill.x)
            tap(shoe->foot == 0 ? Button::south : Button::west);
    }

    void chop(const oWoodBlock& block, const oAxe& axe) {
        if (axe.state == oAxe::State::stuck) tap(Button::south);
        if (axe.state == oAxe::State::raised && block.log) tap(Button::r1);
        if (first<oWheelbarrow>()->isFull()) devices::padStick(0, Button::l3, {1, 0});
    }

    // He fills the foremost bottle that has room, and aims a little ahead: drops take time to fall.
    void bottle(const oSodaGun& gun, const oCapper& capper) {
        Ref<oBottle> next;
        for (oBottle& one : all<oBottle>()) {
            if (one.capped) continue;
            if (std::abs(one.x - capper.x) < 3) tap(Button::l2);
            if (!next && one.z <= 0 && !one.isFull() && one.x > capper.x) next = one;
        }
        if (!next) return;
        const double mouth = next->x - 2 - oSodaGun::nozzleRight;
        if (std::abs(mouth - gun.xx) > 2)
            devices::padStick(0, Button::l3, {mouth > gun.xx ? 1.0 : -1.0, 0});
        if (std::abs(mouth - gun.x) < 4) hold(Button::r2);
    }

    const Effort effort;
    std::map<Button, int> freeAt;  // the frame from which he can press it again
    std::set<Button> down;
};

// Gives the score; none if he never gets out of the room.
inline std::optional<double> workOut(Effort effort = Effort::steady) {
    SteadyTrainee trainee(effort);
    double score = 0;
    for (int frames = 0; frames < 120 * second; ++frames) {
        const Ref<pDrill> drill = first<pDrill>();
        if (!drill) return score;
        score = drill->currentScore;
        trainee.playFrame();
    }
    return std::nullopt;
}
