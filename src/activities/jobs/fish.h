#pragma once
// The lake and what swims in it.

#include <vector>

#include "data/career/body.h"
#include "engine/instance.h"

namespace lake {
constexpr double waterLine = 300, width = 1200;  // fish keep between 0 and this
constexpr double underwater = 2100;              // a depth
constexpr int monsterWeight = 24;                // pounds
}  // namespace lake

std::vector<int> stockLake();  // the weights of an outing's fish

class oFish : public Instance {
public:
    int type = 0;  // carp, salmon, cod, bass, tuna, pike: only name and picture
    int weight = 0;
    Meal meal;  // what he is worth in the fridge
    bool hooked = false;

    void weigh(int pounds);
    void release();  // he swims on from where he is

    void onCreate() override;
    void onUpdate() override;
    void onDraw() override;
    void fields(Fields& f) override;

private:
    int dir = 1;

    double sizeScale() const { return weight >= lake::monsterWeight ? 1.6 : 1; }
    void turn();
    Timer whim{this, &oFish::turn};
};

class oFishSpawner : public Instance {
public:
    void FishSpawnBackup();  // once: so that a lost monster doesn't spoil the day

    void onCreate() override;

private:
    bool backupDone = false;
};
