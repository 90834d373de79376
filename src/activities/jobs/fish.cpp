/*
 * Stocks the lake for an outing and moves the fish until one is hooked. The spawner draws a list
 * of weights as it is created and makes one fish for each; the weight then settles the size, the
 * mask and the meal. While hooked is set a fish no longer steers itself, and its position is left
 * to whoever hooked it, until release puts it back just under the surface.
 */
#include "activities/jobs/fish.h"

#include <cmath>
#include <utility>

#include "activities/jobs/boat.h"
#include "data/palette.h"
#include "data/pictures/computer.h"
#include "engine/draw.h"
#include "engine/fields.h"
#include "engine/random.h"
#include "engine/world.h"
#include "text/terms.h"

static const Placeable<oFishSpawner> placeable;

// ---- Stocking ----

namespace {

struct Odds {
    int inHundred, least, most;
};

}  // namespace

// Takes each row's share off the roll and stops at the row that brings it below zero. With shares
// of 15, 35 and 25, a roll of 40 becomes 25, then -10, so the second row is drawn. The shares of a
// table must add up to 100, or a high roll runs off its end.
static int drawFrom(std::initializer_list<Odds> table) {
    int roll = chance.upTo(99);
    const Odds* row = table.begin();
    while ((roll -= row->inHundred) >= 0) ++row;
    return chance.between(row->least, row->most);
}

std::vector<int> stockLake() {
    constexpr int tiddler = 4;
    // A monster comes alone: the list ends here with one weight.
    if (chance.upTo(29) == 0) return {lake::monsterWeight};
    const int count =
        drawFrom({{15, 1, 1}, {35, 2, 2}, {25, 3, 3}, {13, 4, 4}, {8, 5, 5}, {4, 6, 6}});
    std::vector<int> weights;
    // The tiddler counts as one of the fish, so a count of 3 leaves one more to draw below.
    if (count >= 2 && chance.upTo(9) < 7)
        weights = {drawFrom({{76, 8, 12}, {24, 13, 18}}), tiddler};
    else
        weights = {drawFrom({{70, 8, 12}, {22, 13, 18}, {8, 19, 23}})};
    while (std::ssize(weights) < count)
        weights.push_back(drawFrom({{60, 5, 12}, {30, 13, 18}, {10, 19, 23}}));
    return weights;
}

static void addFish(int weight) {
    create<oFish>(chance.real(0, lake::width), lake::waterLine + 1, lake::underwater).weigh(weight);
}

void oFishSpawner::onCreate() {
    for (const int weight : stockLake()) addFish(weight);
}

void oFishSpawner::FishSpawnBackup() {
    // The flag is set in the same step that tests it, so a second call adds nothing.
    if (!std::exchange(backupDone, true)) addFish(chance.between(8, 12));
}

// ---- A fish ----

void oFish::onCreate() {
    sprite = sFishes;
    type = chance.upTo(5);
    turn();
}

// The name is looked up by type, so type has to be chosen before this runs.
void oFish::weigh(int pounds) {
    constexpr const char* names[] = {"UI_Fish_Carp", "UI_Fish_Salmon", "UI_Fish_Cod",
                                     "UI_Fish_Bass", "UI_Fish_Tuna",   "UI_Fish_Pike"};
    constexpr int fishDish = 11;
    weight = pounds;
    maskXscale = maskYscale = sizeScale();
    const int size = chance.between(4, 19);
    meal.weight = std::ceil(weight / 2.0);
    meal.calorie = 200 + chance.between(150, 600) + weight + size;
    meal.vitamin = chance.between(17, 62);
    meal.mineral = chance.between(35, 65);
    meal.water = chance.between(5, 15);
    meal.glucose = chance.between(2, 17);
    meal.names = {Loc(names[type])};
    meal.mealID = {fishDish};
}

void oFish::turn() {
    // The timer is set again even on the hook, so that he goes on turning after a release.
    if (!hooked) dir = chance.oneOf({-1, 1});
    whim.set(chance.between(120, 800));
}

void oFish::release() {
    hooked = false;
    visible = true;
    y = lake::waterLine + 1;
    depth = lake::underwater;
}

void oFish::onUpdate() {
    if (hooked) return;
    x += 0.2 * dir;
    if (x >= 0 && x <= lake::width) return;
    x = chance.real(0, lake::width);
    dir = chance.oneOf({-1, 1});
}

// A shadow under the water, the fainter the farther from the boat.
void oFish::onDraw() {
    const double scale = sizeScale();
    if (!hooked) {
        // Falls from 0.5 at the boat to 0.3 at 100 px and nothing at 250 px.
        const double alpha = 0.5 - 0.002 * std::abs(x - first<oBoat>()->x);
        draw::sprite(sprite, type, x, y + 14, {dir * scale, scale, 0, pal::navy, alpha});
    } else if (y < lake::waterLine) {
        draw::sprite(sprite, type, x, y, {dir * scale, scale});
    }
}

void oFish::fields(Fields& f) {
    f("type", type).index(6);
    f("weight", weight);
    f("hooked", hooked);
}
