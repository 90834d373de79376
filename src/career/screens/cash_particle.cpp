/*
 * Drops banknotes that either fall and fade or fly to a point, and rings a till for them. Scale
 * alone chooses between the two, so a note meant to fly must not have scale 1, and its target
 * counts for nothing if it has. Each note removes itself, once invisible or once arrived.
 */
#include "career/screens/cash_particle.h"

#include <cmath>
#include <numbers>

#include "career/hub_gate.h"
#include "data/pictures/fight.h"
#include "data/sounds/interface.h"
#include "engine/draw.h"
#include "engine/fields.h"
#include "engine/num.h"
#include "engine/random.h"
#include "engine/screen.h"
#include "engine/world.h"
#include "shell/settings.h"
#include "shell/sfx.h"

class oCashParticle : public Instance {
public:
    double scale = 1;
    double targetX = 0, targetY = 0;
    double rotation = 0, alpha = 1;
    int dir = 1;          // of the spin
    double floatSpd = 0;  // how soon it picks up speed towards the target

    void onCreate() override {
        sprite = sCash;
        gravity = fancy.real(0.075, 0.12);
        rotation = fancy.upTo(360);
        dir = fancy.oneOf({-1, 1});
        floatSpd = fancy.real(0.0075, 0.025);
        // A separate wait of 1 to 50 for each note spreads the ringing of a shower.
        till.set(fancy.between(1, 50));
    }

    void onUpdate() override {
        rotation += 4 * dir;
        if (num::eq(scale, 1))
            fade();
        else
            flyToTarget();
    }

    // The hub's screens lie on the canvas, and would hide a note in the room.
    void onDraw() override {
        if (!hubExists()) drawNote();
    }
    void onDrawScreen() override {
        if (hubExists()) drawNote();
    }
    void drawNote() const {
        draw::sprite(sprite, frame, x, y, {scale, scale, rotation, white, alpha});
    }

    void fields(Fields& f) override {
        f("targetX", targetX);
        f("targetY", targetY);
        f("dir", dir);
        f("floatSpd", floatSpd);
    }

private:
    void fade() {
        // From full strength to nothing takes about 200 updates.
        alpha -= 0.005;
        if (num::le(alpha, 0)) destroy();
    }

    void flyToTarget() {
        // The pull downwards dies away by a tenth each update, so a note dips first and then homes
        // in on its target.
        gravity = num::lerp(gravity, 0, 0.1);
        if (num::gt(std::hypot(targetX - x, targetY - y), 8)) {
            // The difference in y is turned round because y grows downwards while the angle counts
            // upwards: a target straight above gives 90.
            direction = std::atan2(y - targetY, targetX - x) * 180 / std::numbers::pi;
            speed = num::lerp(speed, 3, floatSpd);
            return;
        }
        // A second ring, besides the timed one, marks the arrival.
        ring();
        destroy();
    }

    void ring() {
        sound::play(kaching, {.gain = fancy.real(0.25, 0.5) * settings.UIGain,
                              .pitch = fancy.real(0.95, 1.1)});
    }
    Timer till{this, &oCashParticle::ring};
};

void create_cash(double x, double y, int count, double scale, double targetX, double targetY) {
    for (int i = 0; i < count; ++i) {
        oCashParticle& note = create<oCashParticle>(x, y, -99999);
        note.scale = scale;
        note.targetX = targetX;
        note.targetY = targetY;
    }
}

void rainCash() {
    playUi(kaching);
    // They start 24 above the top edge, out of sight.
    for (int note = 0; note < 20; ++note) create_cash(fancy.between(0, canvasWidth), -24, 1);
}
