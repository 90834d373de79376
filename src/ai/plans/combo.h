#pragma once
// A combination, as a value:
//
//     {{jab}, {straight, Level::open}}                 a one-two, the right hand to what is open
//     {feintOf(jab), {leftHook, Level::body, 10}}      a feint, ten frames, a hook to the body

#include "engine/short_list.h"
#include "fight/attack_type.h"

// `open`: chosen when the punch is thrown. `none`: no guess, no wish.
enum class Level { none = -1, head, body, open };
constexpr Level levelOf(bool low) { return low ? Level::body : Level::head; }
constexpr Level otherLevel(Level level) { return levelOf(level != Level::body); }

constexpr AttackType noPunch{-1};
// In a combination these two stand in the place of a punch.
constexpr AttackType dashOutStep{-1};
constexpr AttackType offRopesStep{-3};  // a side step, taken only near the ropes

enum class Blow { plain, feint, haymaker };

struct ComboStep {
    AttackType type = jab;
    Level level = Level::head;
    int hold = 0;  // frames he waits before it
    Blow flag = Blow::plain;

    constexpr bool isMove() const { return type < jab; }
    constexpr bool isFeint() const { return flag == Blow::feint; }
    constexpr bool isHaymaker() const { return flag == Blow::haymaker; }
    constexpr bool operator==(const ComboStep&) const = default;
};

constexpr ComboStep feintOf(AttackType type, Level level = Level::head) {
    return {type, level, 0, Blow::feint};
}
constexpr ComboStep haymakerOf(AttackType type, Level level = Level::head) {
    return {type, level, 0, Blow::haymaker};
}

// The longest is the flurry that makes the most patient referee step in.
constexpr int longestCombo = 12;
using Combo = ShortList<ComboStep, longestCombo>;

// What he does when a combination is over.
enum class ComboExit {
    none = -1,  // not said: he leaves
    stay,
    leave,     // and changes to the other side of your line
    stepBack,  // with a dash when he is close
    pivot,     // off the ropes; else he leaves
    angleOut,
};

// The defence that a counter comes out of.
enum class CounterHow { slip, pull, catching, guard, side };

enum class PunchFamily { none = -1, straights, hooks, uppercuts };
constexpr PunchFamily PugilistFamily(AttackType type) {
    return type <= straight ? PunchFamily::straights : PunchFamily(type / 2);
}
constexpr const char* PugilistPunchName(AttackType type) {
    constexpr const char* names[] = {"jab",        "straight",      "left hook",
                                     "right hook", "left uppercut", "right uppercut"};
    return names[type];
}
