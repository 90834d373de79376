/*
 * Scatters sweat and blood as separate drops and paints the flash over the whole canvas. The
 * create functions differ only in picture and number, and share spray; each drop then moves by
 * itself until its timer destroys it.
 */
#include "match/ring/ring_effects.h"

#include "data/sprites.h"
#include "engine/random.h"
#include "engine/screen.h"

class Drop : public Instance {
public:
    void onCreate() override {
        // The frame stands still, so a drop keeps the picture that spray picks for it at random.
        frameSpeed = 0;
        speed = fancy.real(0.5, 2);
        direction = fancy.real(30, 150);
        gravity = 0.12;
        dry.set(fancy.between(18, 30));
    }
    Timer dry{this, &Drop::destroy};
};

static void spray(Sprite picture, int count, double x, double y, double depth) {
    for (int i = 0; i < count; ++i) {
        Drop& drop = create<Drop>(x + fancy.real(-10, 10), y + fancy.real(-10, 10), depth);
        drop.sprite = picture;
        drop.frame = fancy.upTo(picture->frames - 1);
    }
}

void create_sweat(double x, double y, double depth) { spray(sSweat, 4, x, y, depth); }
void create_sweat_single(double x, double y, double depth) { spray(sSweat, 1, x, y, depth); }
void create_blood(double x, double y, int count, double depth, int override) {
    // An override of 0 means none, so it can't be used to ask for no drops.
    spray(sBlood, override ? override : count, x, y, depth);
}

void oFlash::onDrawScreen() {
    const KeepPen kept;
    draw::fill(rectangle(0, 0, canvasWidth, canvasHeight));
}
