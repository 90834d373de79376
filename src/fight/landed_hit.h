#pragma once
// What a punch that lands does to both boxers, and to all who watch.

#include "engine/instance.h"

struct Hit;

// What the struck boxer was doing when the punch landed, or what kind of blow it was.
enum class HitCategory {
    counter,   // late in a punch of his own
    trade,     // early in it
    critical,  // stunned by a parry, or dashing in
    heavy,     // with an overhand, a haymaker or a head
    plain,
};

// True when the volume is spent; a knockdown leaves it. `shrugsOff`: he hardly flinches.
bool landHit(const Hit& hit, HitCategory category, bool shrugsOff);

void puffAtGuard(const Hit& hit);  // of a blocked punch

// A punch at a man on his way down keeps him up a little longer, or sends him down at once.
void hitFallingBoxer(const Hit& hit);

// The first contact after a cut has opened: now everybody sees it.
void openFreshCut(const Hit& hit);

bool crowdWatches();  // a hall with an audience

// What flashes where the glove meets him. Its picture tells how hard.
class oAttackFX : public Instance {
public:
    double xscale = 1;
    double aside = 0, rise = 0;  // from the place of the rules to the glove that is seen

    // Where it is drawn, in the bout as on tape.
    double shownX() const { return x + aside; }
    double shownY() const { return y - rise; }

    void onCreate() override;
    void onBeginUpdate() override;
    void onUpdate() override;
    void onDraw() override;
    void fields(Fields& f) override;
};
