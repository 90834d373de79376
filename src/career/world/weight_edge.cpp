/*
 * Compares fighters' weights with the limit of the bout and turns a clear difference into changes
 * of skill. The player's zone is read live on the day of the weigh-in; on fight day the locked
 * zone counts, and drifting too far from the weighed figure costs the bonus. The opponent's weight
 * follows a plan rolled once per opponent and is written anew at each update. WeightEdgeTowelBoy()
 * tells the player of changes and makes a lost bonus permanent, so it has to run regularly.
 */
#include "career/world/weight_edge.h"

#include <algorithm>
#include <cmath>

#include "career/towel_boy_gate.h"
#include "career/world/calendar.h"
#include "career/world/standing.h"
#include "data/career/booking.h"
#include "data/career/calendar.h"
#include "data/career/people.h"
#include "data/career/story.h"
#include "engine/num.h"
#include "engine/random.h"
#include "fight/boxer/identity.h"
#include "text/terms.h"

static constexpr double margin = 5;  // pounds
static constexpr int fullEdge = 3;   // skill points, won or lost

// ---- Zones ----

static int zoneOf(double weight) {
    // Both borders belong to the zones: with a limit of 220, 225 is heavy and 215 is light.
    if (num::ge(weight, booking.weightToMake + margin)) return heavyZone;
    return num::le(weight, booking.weightToMake - margin) ? lightZone : onWeight;
}

// Stricter than the zones: at 223 with a limit of 220 he is in no zone, but misses the weight.
bool makesWeight() { return num::le(people.fighterPlayer->weight, booking.weightToMake); }
int WeightEdgeZone() { return zoneOf(people.fighterPlayer->weight); }

// Friday shows what the scales would say; on Saturday it counts what they did say.
static int WeightEdgeActiveZone() {
    if (calendar.activeDay == weighInDay) return WeightEdgeZone();
    // On all other days there is no edge.
    return calendar.activeDay == fightDay ? booking.weightEdgeLocked : onWeight;
}

static bool WeightEdgeBonusLost() {
    if (calendar.activeDay != fightDay || booking.weightEdgeLocked == onWeight) return false;
    // Drift counts in both directions: weighed at 225, he loses the bonus at 220 as well as at
    // 230.
    const double drift = std::abs(people.fighterPlayer->weight - booking.weightAtWeighIn);
    // Once the flag is set, going back to the old weight doesn't help.
    return booking.weightEdgeBonusLost || num::ge(drift, margin);
}

int OpponentWeightEdgeZone() {
    return calendar.activeDay == fightDay ? zoneOf(people.fighterOpponent->weight) : onWeight;
}

// ---- In the ring ----

static std::array<double, 6> WeightEdgeModsFor(const Skills& skills, int zone, int bonus) {
    std::array<double, 6> mods = {};
    // A cut never takes a skill below 1: 6 loses 3, 3 loses 2, and 1 loses nothing.
    const auto cut = [&](int skill) { mods[skill] = -std::clamp(skills[skill] - 1, 0, fullEdge); };
    if (zone == heavyZone) {
        // The bonus may be 0, and the cuts below apply all the same.
        mods[powerSkill] = bonus;
        cut(speedSkill);
        cut(staminaSkill);
    } else if (zone == lightZone) {
        mods[agilitySkill] = bonus;
        cut(powerSkill);
        cut(gritSkill);
    }
    return mods;
}

std::array<double, 6> WeightEdgeSkillMods(const Skills& skills) {
    // Losing the edge costs only the bonus; the penalties of the zone remain.
    return WeightEdgeModsFor(skills, WeightEdgeActiveZone(), WeightEdgeBonusLost() ? 0 : fullEdge);
}

std::array<double, 6> WeightEdgeSkillMods() {
    return WeightEdgeSkillMods(people.fighterPlayer->skill);
}

std::array<double, 6> OpponentWeightEdgeSkillMods() {
    // The opponent has no drift check, so his bonus is always the full one.
    return WeightEdgeModsFor(people.fighterOpponent->skill, OpponentWeightEdgeZone(), fullEdge);
}

WeightOffMod WeightOffMods(double weight) {
    // The two sides differ: being over starts right above the limit, while light needs the whole
    // margin of 5 pounds. Each is 1 or 0.
    const double over = num::gt(weight, booking.weightToMake), light = zoneOf(weight) == lightZone;
    return {.stun = over, .chinHalf = light, .speed = light};
}

// ---- The opponent's week ----

std::string OpponentWeightText() {
    if (calendar.activeDay != fightDay) return LocF("UI_Career_WeightLbs", "???");
    return LocF("UI_Career_WeightLbs", people.fighterOpponent->weight);
}

// Half of them hit the limit, 35 in a hundred come close, and 15 end up in a zone.
static int poundsOffAtWeighIn() {
    const int roll = chance.upTo(99);
    // Of the rolls 0 to 99, the fifty from 15 to 64 mean the exact limit.
    if (roll >= 15 && roll < 65) return 0;
    // 5 to 7 pounds reach the margin and so a zone; 1 to 4 stay inside it.
    const int pounds = roll < 15 ? chance.between(5, 7) : chance.between(1, 4);
    return pounds * chance.oneOf({-1, 1});
}

// On the guided tour he is always on the limit.
static void OpponentWeightPlan() {
    const bool strays = story.tutorial.progress >= Tutorial::finished;
    booking.oppWeightGoalOff = strays ? poundsOffAtWeighIn() : 0;
    booking.oppWeightStartOff = strays ? chance.between(-8, 8) : 0;
    // The name ties the plan to this opponent; a different one makes OpponentWeightUpdate() roll
    // again.
    booking.oppWeightPlanName = people.fighterOpponent->nameID;
    booking.oppWeightPlanDay = calendar.activeDay;
}

void OpponentWeightUpdate() {
    if (!hasBoutAhead()) return;
    Fighter& opponent = *people.fighterOpponent;
    if (booking.oppWeightPlanName != opponent.nameID) OpponentWeightPlan();
    const double day = calendar.activeDay, firstDay = booking.oppWeightPlanDay;
    double off = booking.oppWeightGoalOff;
    // A plan made on the weigh-in day or later has no days to spread over, and the division below
    // would be by zero or less; the goal then holds at once.
    if (day < weighInDay && firstDay < weighInDay) {
        const double done = (day - firstDay) / (weighInDay - firstDay);
        // He nears his goal evenly, in whole pounds: from +8 to 0, halfway to the weigh-in, he is
        // 4 over.
        off = num::round(num::lerp(booking.oppWeightStartOff, off, done));
    }
    // Measured from the present limit, so a changed limit moves him along with it.
    opponent.weight = booking.weightToMake + off;
}

// ---- The towel boy ----

void WeightEdgeTowelBoy() {
    if (story.tutorial.progress <= 1 || !hasBoutAhead()) return;
    if (WeightEdgeBonusLost() && !booking.weightEdgeBonusLost) {
        // Keeps the bonus lost for later calls, and the tip from coming twice.
        booking.weightEdgeBonusLost = true;
        TowelBoyTip(Loc("D_CareerTip_LostEdgeFightDay"));
    }
    const int zone = WeightEdgeZone();
    if (calendar.activeDay != weighInDay || zone == booking.weightEdgeZone) return;
    // A return to no zone is stored too, without a tip, so entering a zone again brings its tip
    // again.
    booking.weightEdgeZone = zone;
    if (zone == heavyZone) TowelBoyTip(Loc("D_CareerTip_HeavyWeighDay"));
    if (zone == lightZone) TowelBoyTip(Loc("D_CareerTip_LightWeighDay"));
}
