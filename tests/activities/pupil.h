/*
 * Turns what the lesson shows into input, with one call of act() before each frame. Pupil reads
 * the current tip into shown, picks a grip from the step and the boxers' state, and times his taps
 * by a frame counter; Hands then carries the grip out as pad buttons and sticks or as touches. A
 * grip is the complete set of what is held, so a button missing from it is let go.
 */
#pragma once
// A new player in the ring lesson. He turns the trainer's pages, and presses nothing but the
// buttons that a tip shows him, on a pad or on the screen. So a wrong picture in a tip leaves him
// stuck.
//
//     Pupil pupil;  // pad 0 is connected
//     while (inRoom(rm_gymTutorial)) {
//         pupil.act();
//         runFrame();
//     }

#include <algorithm>
#include <cmath>
#include <regex>
#include <set>
#include <vector>

#include "activities/tutorial/lesson.h"
#include "career/towel_boy.h"
#include "engine/devices.h"
#include "engine/world.h"
#include "fight/boxer.h"
#include "input/touch_pad.h"
#include "text/dialog.h"
#include "text/terms.h"

// Two thumbs and some fingers: they hold what they are told to, and let go of the rest.
class Hands {
public:
    using Input = devices::PadInput;
    using Grip = std::set<Input>;

    explicit Hands(bool onScreen = false) : onScreen(onScreen) {}

    void hold(const Grip& grip) { onScreen ? touch(grip) : press(grip); }

private:
    static devices::Stick pushed(const Grip& grip, Input up) {
        // The four directions have to follow each other in PadInput. Holding leftUp and leftRight
        // gives {1, -1}, and opposite directions cancel out.
        const auto is = [&](int step) { return double(grip.count(Input(int(up) + step))); };
        return {is(3) - is(2), is(1) - is(0)};  // up, down, left, right
    }

    static void press(const Grip& grip) {
        for (int button = 0; button < devices::padButtons; ++button)
            devices::padButton(0, Input(button), grip.contains(Input(button)));
        devices::padStick(0, Input::l3, pushed(grip, Input::leftUp));
        devices::padStick(0, Input::r3, pushed(grip, Input::rightUp));
    }

    void touch(const Grip& grip) {
        const auto has = [&](Input input) { return grip.contains(input); };
        struct Finger {
            const char* control;
            bool down;
            devices::Stick push = {};
        };
        const auto pushing = [&](const char* control, Input up) {
            const devices::Stick push = pushed(grip, up);
            return Finger{control, push.x != 0 || push.y != 0, push};
        };
        // One thumb in the gap between the left shoulder and its trigger holds them both.
        const devices::Stick gap = {0, has(Input::l1) && has(Input::l2) ? -0.57 : 0};
        // The place in this array is the touch point's number, so a finger keeps its point from
        // frame to frame. l1 and l2 share one point, and on the right r1 goes before r2.
        const Finger fingers[devices::touchPoints] = {
            pushing("stickL", Input::leftUp),
            pushing("stickR", Input::rightUp),
            pushing("dpad", Input::up),
            {"a", has(Input::south)},
            {"b", has(Input::east)},
            {"x", has(Input::west)},
            {"y", has(Input::north)},
            {has(Input::l1) ? "lb" : "lt", has(Input::l1) || has(Input::l2), gap},
            {has(Input::r1) ? "rb" : "rt", has(Input::r1) || has(Input::r2)},
            {"start", has(Input::start)}};
        for (int point = 0; point < devices::touchPoints; ++point) {
            const Finger& finger = fingers[point];
            const TouchDef& control = *std::ranges::find(first<oTouchControls>()->controls,
                                                         finger.control, &TouchDef::name);
            // A thumb comes down on the middle of a stick before it pushes.
            const bool lands = control.kind == TouchKind::stick && !devices::touch(point).down;
            // A push reaches three quarters of the control's radius. The gap of -0.57 thus lands
            // 0.57 * 0.75 = 0.43 radii above the middle of lb.
            const double reach = lands ? 0 : 0.75 * control.r;
            if (finger.down)
                devices::touchAt(point, control.cx + finger.push.x * reach,
                                 control.cy + finger.push.y * reach);
            else
                devices::touchLifted(point);
        }
    }

    bool onScreen;
};

class Pupil {
public:
    explicit Pupil(bool byTouch = false) : hands(byTouch) {}

    // Sets his hands for the next frame.
    void act() {
        ++time;
        const Ref<oControlTutorial> lesson = first<oControlTutorial>();
        // Read before the choice below, so that work() has the buttons of the current tip. A
        // dialog or question goes before the drill and gets South for one frame in 8, so that each
        // page sees a fresh press.
        if (const Ref<oTowelBoy> tip = first<oTowelBoy>()) read(tip->textToShow);
        if (!lesson)
            hands.hold({});
        else if (exists<pDialogBox>() || lesson->confirmDisplay)
            hands.hold(time % 8 == 0 ? Grip{Input::south} : Grip{});
        else if (lesson->p1->state == BoxerState::inactive)
            hands.hold({});
        else
            hands.hold(work(*lesson));
    }

private:
    using Input = Hands::Input;
    using Grip = Hands::Grip;

    // The buttons whose pictures a tip shows; of several that will do, the first.
    void read(const std::string& text) {
        // The same text keeps the buttons already read, which spares running the regex again.
        if (text == lastTip) return;
        lastTip = text;
        using enum devices::PadInput;
        // Indexed by the number in a picture's tag, from 0 to 24: 9 is l1. none stands where there
        // is nothing for him to press.
        constexpr Input pictured[] = {north,  east,      south,      west,      none, up,   right,
                                      down,   left,      l1,         r1,        l2,   r2,   none,
                                      leftUp, leftRight, leftLeft,   leftRight, l3,   none, rightUp,
                                      none,   rightLeft, rightRight, r3};
        // Group 1 matches a slash or the word for "or" ahead of a picture, which marks it as an
        // alternative to the one before; the loop skips those. Group 3 is the picture's number.
        const std::regex picture(R"((\] / \[/f\]|\] )" + Loc("UI_Common_Or") +
                                 R"( )?(\[c_white\])?\[\w+, (\d+)\])");
        const std::string words = LocExpandIcons(text);
        shown.clear();
        for (std::sregex_iterator at(words.begin(), words.end(), picture), end; at != end; ++at) {
            if (!(*at)[1].matched) shown.push_back(pictured[std::stoi((*at)[3])]);
        }
        // shown is never left empty, because tap() and work() take its first or last entry without
        // asking.
        if (shown.empty()) shown = {none};
    }

    Grip holdAll() const { return {shown.begin(), shown.end()}; }

    // He holds all but the last, and taps that one.
    Grip tap(int every = 40, int frames = 3) const {
        // With the defaults the last button is down while time % 40 is 37, 38 or 39. tap(1, 0)
        // never presses it, since time % 1 is 0 and so less than 1.
        return time % every >= every - frames ? holdAll() : Grip(shown.begin(), shown.end() - 1);
    }

    static Grip walkTo(const pBoxer& player, double x, double y) {
        Grip grip;
        // Within 3 of the target an axis is left alone, so he does not step to and fro across it.
        if (std::abs(x - player.x) > 3)
            grip.insert(x > player.x ? Input::leftRight : Input::leftLeft);
        if (std::abs(y - player.y) > 3) grip.insert(y > player.y ? Input::leftDown : Input::leftUp);
        return grip;
    }

    Grip walkUpAndTap(const oControlTutorial& lesson) const {
        return lesson.distanceToOpponent > 26 ? walkTo(*lesson.p1, lesson.p2->x, lesson.p2->y)
                                              : tap();
    }

    Grip walk(const oControlTutorial& lesson) const {
        // He heads for the first marker still waiting; when there is none, he holds what the tip
        // shows.
        for (const oTutorialMarker& marker : all<oTutorialMarker>()) {
            if (marker.visible && !marker.activated && !marker.silent)
                return walkTo(*lesson.p1, marker.x, marker.y);
        }
        return holdAll();
    }

    Grip work(const oControlTutorial& lesson) const {
        using namespace lesson;
        // The timer counts down. In the slip and side step drills he holds the buttons but the
        // last until it reaches 4, and then adds that one.
        const bool thirdBeep = lesson.opponentAttackTimer <= 4;
        switch (lesson.state) {
            case LessonStep::footwork: return walk(lesson);
            case LessonStep::peekABoo: return holdAll();
            case LessonStep::slip:
            case LessonStep::sideStep: return thirdBeep ? holdAll() : tap(1, 0);
            case LessonStep::block:
                // Keeps the guard up for as long as he is under fire, and otherwise 10 frames on
                // and 10 off.
                return lesson.tutBlock.underFire() || time % 20 < 10 ? holdAll() : Grip{};
            case LessonStep::inside:
                return lesson.tutInside.progress == InsideWork::walkIn ? holdAll() : tap();
            case LessonStep::plantAndLean:
                if (lesson.tutPlant.progress != Planting::probe) return holdAll();
                // While probing, the first button stays down and the others join it for 10 frames
                // in 40.
                return time % 40 < 10 ? holdAll() : Grip{shown.front()};
            case LessonStep::pushAndClinch:
                return lesson.p1->state == BoxerState::free ? walkUpAndTap(lesson) : tap();
            case LessonStep::rocked: return walkUpAndTap(lesson);
            case LessonStep::knockdown:
                // One frame in four has a press, and the buttons take turns: the first at time 4,
                // the last at 8, the first at 12.
                return time % 4 ? Grip{} : Grip{time % 8 ? shown.front() : shown.back()};
            case LessonStep::spar: return time % 50 ? Grip{} : Grip{Input::west};
            default: return tap();
        }
    }

    Hands hands;
    int time = 0;
    std::string lastTip;
    std::vector<Input> shown = {Input::none};
};
