// How the on-screen gamepad moves and looks.

#include <algorithm>
#include <cmath>
#include <numbers>
#include <utility>

#include "data/pictures/interface.h"
#include "engine/clock.h"
#include "engine/num.h"
#include "engine/still.h"
#include "frontend/splash_gate.h"
#include "input/touch_pad.h"
#include "shell/session.h"
#include "shell/settings.h"

// ---- Movement. All speeds are those of a sixtieth of a second. ----

static void approach(double& value, double target, double share) {
    // Covers a share of the gap that is left, so movement slows towards the target. The limit of 1
    // keeps a long frame from overshooting: 0.45 at a time of 3 would be 1.35.
    value = num::lerp(value, target, std::min(share, 1.0));
}

// The base glides to where the finger came down and, once it is free, back to its own place. The
// knob is kept as an offset from the base, up to 0.62 of the radius, and follows a finger faster
// than it returns.
static void moveStick(TouchDef& stick, double time) {
    const bool touched = stick.dev >= 0;
    approach(stick.baseX, touched ? stick.ox0 : stick.cx, 0.45 * time);
    approach(stick.baseY, touched ? stick.oy0 : stick.cy, 0.45 * time);
    const double speed = (touched ? 0.6 : 0.25) * time;
    approach(stick.knobX, stick.ax * 0.62 * stick.r, speed);
    approach(stick.knobY, stick.ay * 0.62 * stick.r, speed);
}

static void tiltDpad(TouchDef& dpad, double time) {
    // The order right, up, left, down is shared with dirFlash, towards() and drawArrowheads.
    const auto& [right, up, left, down] = dpad.dirs;
    for (int k = 0; k < 4; ++k) {
        double& glow = dpad.dirFlash[k];
        // Lights up within 2 sixtieths and takes about 9 to go dark, so that even a short tap is
        // seen.
        glow = dpad.dirs[k] ? std::min(glow + 0.5 * time, 1.0) : std::max(glow - 0.12 * time, 0.0);
    }
    // Opposite directions cancel out. Down is positive, as y grows downwards.
    approach(dpad.knobX, (right - left) * 0.08 * dpad.r, 0.5 * time);
    approach(dpad.knobY, (down - up) * 0.08 * dpad.r, 0.5 * time);
}

void oTouchControls::animate() {
    const double now = gameClock.milliseconds();
    // In sixtieths of a second: about 2 at 30 frames a second. The upper limit keeps a long pause
    // from throwing the springs far off; the lower one keeps things moving when the clock has
    // hardly advanced.
    const double time = num::clamp((now - lastTime) / Clock::sixtieth, 0.25, 3);
    lastTime = now;

    for (std::size_t i = 0; i < controls.size(); ++i) {
        TouchDef& control = controls[i];
        // The first frame of a press gives the kick, the flash and a new ripple. wasHeld is
        // updated right after, so a longer hold doesn't repeat them.
        if (control.held && !control.wasHeld) {
            control.scaleVel = -0.18;
            control.flash = 1;
            control.ripple = 0;
        }
        control.wasHeld = control.held;

        const double target = control.held ? 0.88 : 1;
        // A damped spring. On a press from rest with time 1 the speed becomes (-0.18 - 0.12 *
        // 0.34) * 0.66, about -0.146, so the scale drops to 0.854, below its target of 0.88, and
        // swings back. The power of time makes the damping fit the length of the frame.
        control.scaleVel += (target - control.scale) * 0.34 * time;
        control.scaleVel *= std::pow(0.66, time);
        control.scale += control.scaleVel * time;

        // The flash is gone after about 15 sixtieths and the ripple after about 19.
        control.flash = std::max(control.flash - 0.07 * time, 0.0);
        control.ripple = std::min(control.ripple + 0.055 * time, 1.0);
        approach(control.press, control.held, (control.held ? 0.6 : 0.22) * time);
        // The controls come in one after another: number 10 starts at 0.35 seconds and is complete
        // at 0.7. As visibleT stops at 2, this works up to number 47; later ones would stay
        // unfinished.
        control.appear = num::clamp((visibleT - 0.035 * double(i)) / 0.35, 0, 1);

        if (control.kind == TouchKind::stick) moveStick(control, time);
        if (control.kind == TouchKind::dpad) tiltDpad(control, time);
    }
    // The exchange clears the request, so stepsBack has to be set again in each frame for which
    // the pad should stay dim. Strength then glides between 0.4 and 1.
    approach(strength, std::exchange(stepsBack, false) ? 0.4 : 1, 0.2 * time);
    // Held at 0 under the splash, so that the controls pop in once it is gone.
    visibleT = splashCoversScreen() ? 0 : std::min(visibleT + time / 60, 2.0);
}

// ---- Shapes ----

constexpr int rim = rgb(220, 226, 236), accent = rgb(255, 154, 60), body = rgb(34, 37, 44),
              bodyHighlight = rgb(58, 63, 74), ink = rgb(11, 12, 15);

// Blends each byte by itself, so that no channel carries into the next. The share must lie between
// 0 and 1: black to white at 0.6 gives 153 in all three.
static int mix(int from, int to, double share) {
    const auto part = [&](int shift) {
        return int(num::round(num::lerp(from >> shift & 255, to >> shift & 255, share))) << shift;
    };
    return part(0) | part(8) | part(16);
}

// Sets the pen in any case, and tells whether the shape is strong and large enough to be worth
// drawing.
static bool choose(int colour, double alpha, double size) {
    pen.colour = colour;
    pen.alpha = alpha;
    return alpha > 0.002 && size > 0.5;
}

// A soft edge of less than a unit hides the corners of the shape.
constexpr double soft = 0.9;

static void disc(double x, double y, double radius, int colour, double alpha, double gloss = 0) {
    // The wider, fainter shape goes first and the true one over it. The test uses the fainter
    // alpha, so a disc below about 0.006 is left out altogether.
    if (!choose(colour, alpha * 0.35, radius)) return;
    draw::fill(circle(x, y, radius + soft));
    pen.alpha = alpha;
    draw::fill(circle(x, y, radius));
    if (gloss > 0.01 && choose(white, alpha * gloss * 0.22, radius)) {
        draw::fill(ellipse(x, y - 0.53 * radius, 0.62 * radius, 0.33 * radius));
    }
}

static void ring(double x, double y, double radius, double width, int colour, double alpha) {
    // Rounded up to whole units: a width of 1.4 is drawn as 2.
    if (choose(colour, alpha, radius)) draw::outline(circle(x, y, radius), std::ceil(width));
}

// Takes the centre and half sizes. The corner is limited to the smaller half, so passing
// halfHeight for a wide pill gives fully round ends.
static Shape pillShape(double x, double y, double halfWidth, double halfHeight, double corner) {
    return rounded(x - halfWidth, y - halfHeight, 2 * halfWidth, 2 * halfHeight,
                   num::clamp(corner, 0, std::min(halfWidth, halfHeight)));
}

static void pill(double x, double y, double halfWidth, double halfHeight, double corner, int colour,
                 double alpha) {
    if (!choose(colour, alpha * 0.35, std::min(halfWidth, halfHeight))) return;
    // The corner grows with the sides, which keeps the soft edge equally wide around the bends.
    draw::fill(pillShape(x, y, halfWidth + soft, halfHeight + soft, corner + soft));
    pen.alpha = alpha;
    draw::fill(pillShape(x, y, halfWidth, halfHeight, corner));
}

static void pillRing(double x, double y, double halfWidth, double halfHeight, double corner,
                     double width, int colour, double alpha) {
    if (!choose(colour, alpha, std::min(halfWidth, halfHeight))) return;
    draw::outline(pillShape(x, y, halfWidth, halfHeight, corner), std::ceil(width));
}

static void glyph(int icon, double x, double y, double size, double alpha) {
    // The picture counts as 32 units square. A size of 64 gives scale 2, and the shift by 32 puts
    // its middle on x, y.
    const double scale = size / 32;
    draw::sprite(sButtonIconsGamepadXbox, icon, x - 16 * scale, y - 16 * scale,
                 {.xscale = scale, .yscale = scale, .alpha = alpha});
}

// ---- The controls ----

static bool isFace(const TouchDef& control) {
    // Round controls in the rim's colour are the plain ones; another colour marks a face button,
    // which tints its body, rim and ripple.
    return control.kind == TouchKind::round && control.col != rim;
}
static bool isTrigger(const TouchDef& control) {
    return control.name == "lt" || control.name == "rt";
}

// Pops in a little larger than it stays.
static double pop(double appear) {
    // Starts at 0, passes 1 before the end, peaks at about 1.1 when appear is 0.58, and comes back
    // to exactly 1.
    const double left = appear - 1;
    return 1 + 2.70158 * left * left * left + 1.70158 * left * left;
}

static void drawRound(const TouchDef& c, double size, double alpha) {
    // A press moves the body down while the shadow stays 3 units below the centre. The gap shrinks
    // from 3 to 1.5, which makes the button look pushed in.
    const double radius = c.r * size, y = c.cy + 1.5 * c.press;
    const bool face = isFace(c);
    disc(c.cx, c.cy + 3, radius, ink, alpha * 0.35);
    disc(c.cx, y, radius, face ? mix(c.col, ink, 0.62) : body, alpha * 0.9, 0.55);
    if (c.press > 0.01) disc(c.cx, y, radius, c.col, alpha * c.press * (face ? 0.55 : 0.35));
    ring(c.cx, y, radius, std::max(1.4, radius * (face ? 0.13 : 0.09)),
         mix(c.col, white, 0.6 * c.flash), alpha * (face ? 0.95 : 0.55));
}

static void drawStick(const TouchDef& c, double size, double alpha) {
    // The base takes just a tenth of the change in size, and the spring of a press goes to the
    // knob alone, so the base holds still under the finger.
    const double radius = c.r * (0.9 + 0.1 * size), x = c.baseX, y = c.baseY;
    disc(x, y + 3, radius, ink, alpha * 0.3);
    disc(x, y, radius, ink, alpha * 0.62);
    ring(x, y, radius, 1.5, rim, alpha * (0.28 + 0.4 * c.press));
    ring(x, y, radius * 0.78, 1, rim, alpha * 0.08);
    // A dot on the edge shows the direction and grows with the push. Dividing by push gives a
    // direction of length 1; the threshold also keeps a centred stick from dividing by 0.
    if (const double push = std::hypot(c.ax, c.ay); push > 0.05) {
        disc(x + 0.86 * radius * c.ax / push, y + 0.86 * radius * c.ay / push,
             radius * (0.14 + 0.1 * push), accent, alpha * push * 0.9);
    }
    const double knob = radius * 0.52 * (c.held ? 0.94 : 1) * c.scale;
    const double knobX = x + c.knobX, knobY = y + c.knobY;
    disc(knobX, knobY + 3, knob, ink, alpha * 0.45);
    disc(knobX, knobY, knob, mix(body, accent, 0.5 * c.flash), alpha * 0.97, 0.6);
    disc(knobX, knobY, knob, mix(bodyHighlight, accent, c.press), alpha);
    ring(knobX, knobY, knob, std::max(1.5, knob * 0.12),
         mix(rim, accent, std::max(c.flash, c.press)), alpha * 0.35);
}

// Direction k, as right, up, left, down.
static Shape::Point towards(int k, double distance) {
    // Up is -1, as y grows downwards.
    constexpr int x[] = {1, 0, -1, 0}, y[] = {0, -1, 0, 1};
    return {float(x[k] * distance), float(y[k] * distance)};
}

static void drawDpad(const TouchDef& c, double size, double alpha) {
    const double radius = c.r * size, arm = 0.36 * radius;
    const double x = c.cx + c.knobX, y = c.cy + c.knobY;
    // Has a y of its own, so that the same cross can serve as the shadow 3 units lower.
    const auto cross = [&](double y, int colour, double alpha) {
        pill(x, y, radius, arm, 0.35 * arm, colour, alpha);
        pill(x, y, arm, radius, 0.35 * arm, colour, alpha);
    };
    cross(y + 3, ink, alpha * 0.35);
    cross(y, body, alpha * 0.92);
    for (int k = 0; k < 4; ++k) {
        if (c.dirFlash[k] <= 0.01) continue;
        const auto [dx, dy] = towards(k, 0.62 * radius);
        // For up and down, where k is odd, the two lengths change places. The lit part reaches
        // from 0.26 to 0.98 of the radius and so ends just inside the arm.
        const double along = 0.36 * radius, across = 0.92 * arm;
        pill(x + dx, y + dy, k % 2 ? across : along, k % 2 ? along : across, 0.3 * arm, accent,
             alpha * c.dirFlash[k] * 0.85);
    }
    pillRing(x, y, radius, arm, 0.35 * arm, 1.3, rim, alpha * 0.3);
    pillRing(x, y, arm, radius, 0.35 * arm, 1.3, rim, alpha * 0.3);
    disc(x, y, 0.42 * arm, ink, alpha * 0.5);
}

static void drawPill(const TouchDef& c, double size, double alpha) {
    const double wide = c.hw * size, high = c.hh * size, y = c.cy + 2 * c.press;
    // Half the height gives round ends; triggers are a little squarer.
    const double corner = isTrigger(c) ? 0.75 * high : high;
    pill(c.cx, c.cy + 3, wide, high, corner, ink, alpha * 0.35);
    pill(c.cx, y, wide, high, corner, mix(body, accent, 0.55 * c.press), alpha * 0.92);
    pillRing(c.cx, y, wide, high, corner, 1.4, mix(rim, accent, std::max(c.flash, c.press)),
             alpha * (0.4 + 0.5 * c.press));
    // Half the length of the bar in a trigger, which grows from the middle with the press. With
    // wide 40 and high 16 it ends at 32, clear of the corners.
    const double filled = (wide - 0.5 * high) * c.press;
    if (isTrigger(c) && filled > 0.5) {
        const double thick = std::max(1.0, 0.12 * high);
        pill(c.cx, y + 0.62 * high, filled, thick, thick, accent, alpha * 0.9);
    }
}

static void drawRipple(const TouchDef& c, double opacity) {
    // The ring runs out fast and slows down while it fades evenly: at ripple 0.5 it has gone 0.875
    // of its way and has half of its alpha left.
    const double left = 1 - c.ripple, grown = 1 - left * left * left;
    const int colour = isFace(c) ? c.col : accent;
    const double alpha = opacity * left * 0.75;
    if (c.kind == TouchKind::pill) {
        const double high = c.hh + 10 * grown;
        pillRing(c.cx, c.cy, c.hw + 10 * grown, high, high, 1.6, colour, alpha);
    } else {
        ring(c.cx, c.cy, c.r * (1 + 0.6 * grown), 1.6, colour, alpha);
    }
}

static void drawArrowheads(const TouchDef& c, double size, double alpha) {
    const double radius = c.r * size;
    for (int k = 0; k < 4; ++k) {
        const auto [dx, dy] = towards(k, 0.66 * radius);
        const double x = c.cx + c.knobX + dx, y = c.cy + c.knobY + dy;
        const auto corner = [&](double turn) {
            // Angles turn anticlockwise from the right, hence the minus before the sine. With 90
            // degrees for each k the tip points the way that towards(k) goes; the other two
            // corners lie 125 degrees to either side of it.
            const double angle = (90 * k + turn) * std::numbers::pi / 180;
            return Shape::Point{float(x + 0.15 * radius * std::cos(angle)),
                                float(y - 0.15 * radius * std::sin(angle))};
        };
        const auto tip = corner(0), one = corner(125), other = corner(-125);
        if (choose(mix(rim, white, c.dirFlash[k]), alpha * (0.75 + 0.25 * c.dirFlash[k]), radius)) {
            draw::fill(triangle(tip.x, tip.y, one.x, one.y, other.x, other.y));
        }
    }
}

static void drawGlyph(const TouchDef& c, double size, double alpha) {
    // The same shift as in drawPill, and 1.5 for round ones as in drawRound, so that the picture
    // sinks together with its button.
    const double y = c.cy + 2 * c.press, high = c.hh * size, unit = 0.36 * high;
    switch (c.kind) {
        case TouchKind::round:
            return glyph(c.icon, c.cx, c.cy + 1.5 * c.press, c.r * size * (isFace(c) ? 1.62 : 1.9),
                         alpha);
        case TouchKind::stick:
            return glyph(c.icon, c.baseX + c.knobX, c.baseY + c.knobY,
                         c.r * (0.9 + 0.1 * size) * 0.78 * c.scale, alpha);
        case TouchKind::dpad: return drawArrowheads(c, size, alpha);
        case TouchKind::pill: break;
    }
    if (c.icon >= 0) {
        // The picture of a trigger sits a little higher, to leave room for the bar below it.
        return glyph(c.icon, c.cx, y - (isTrigger(c) ? 0.12 * c.hh : 0), 2.5 * high, alpha);
    }
    if (!choose(rim, alpha, high)) return;
    // Negative icons are drawn as shapes: -2 is two overlapping frames, another negative number
    // three lines.
    if (c.icon == -2) {
        draw::outline(rectangle(c.cx - 1.3 * unit, y - 0.9 * unit, 1.8 * unit, 1.4 * unit));
        draw::outline(rectangle(c.cx - 0.5 * unit, y - 0.4 * unit, 1.8 * unit, 1.4 * unit));
    } else {
        for (const double line : {-0.8, 0.0, 0.8}) {
            draw::line(c.cx - 1.2 * unit, y + line * unit, c.cx + 1.2 * unit, y + line * unit,
                       std::max(1.2, 0.32 * unit));
        }
    }
}

void oTouchControls::drawControls(double opacity) const {
    const KeepPen kept;
    const double grown = num::clamp(visibleT / 0.4, 0, 1);
    for (const Plate& plate : plates) {
        const double radius = plate.radius * (0.85 + 0.15 * grown);
        disc(plate.x, plate.y, radius, ink, opacity * 0.3 * grown);
        ring(plate.x, plate.y, radius, 1.2, rim, opacity * 0.1 * grown);
    }
    for (const TouchDef& control : controls) {
        if (control.appear <= 0) continue;
        const double size = pop(control.appear);
        // Fully opaque from appear 0.625 on, while the size is still settling.
        const double alpha = opacity * std::min(1.0, 1.6 * control.appear);
        switch (control.kind) {
            case TouchKind::round: drawRound(control, control.scale * size, alpha); break;
            case TouchKind::stick: drawStick(control, size, alpha); break;
            case TouchKind::dpad: drawDpad(control, control.scale * size, alpha); break;
            case TouchKind::pill: drawPill(control, control.scale * size, alpha); break;
        }
        // A ripple of 1 has run out. Sticks show none, as their knob and dot already answer the
        // touch.
        if (control.kind != TouchKind::stick && control.ripple < 1) drawRipple(control, opacity);
    }
    // Pictures get a pass of their own after all the bodies, so that a neighbour's body or ripple
    // can't cover one. Size and alpha must match the first pass.
    for (const TouchDef& control : controls) {
        if (control.appear <= 0) continue;
        const double size = pop(control.appear);
        drawGlyph(control, control.kind == TouchKind::stick ? size : control.scale * size,
                  opacity * std::min(1.0, 1.6 * control.appear) * (0.85 + 0.15 * control.flash));
    }
}

void oTouchControls::onDrawScreen() {
    // When the pad has stepped back it isn't painted at this point of the drawing; paint() can
    // still be called on its own.
    if (!stepsBack) paint();
}

void oTouchControls::paint() {
    if (splashCoversScreen()) return;
    double opacity = num::clamp(settings.touchOpacity, 0, 100) / 100;
    // Up to 75 percent the option counts as it is; above that it climbs faster, so 90 gives 0.99
    // and full opacity comes just after.
    if (opacity > 0.75) opacity = std::min(0.75 + (opacity - 0.75) * 1.6, 1.0);
    opacity *= strength;
    if (editing) {
        const KeepPen kept;
        pen.colour = black;
        pen.alpha = 0.62;
        draw::fill(rectangle(0, 0, GUIWidth, GUIHeight));
        drawEditorPanel();
        // Comes after strength was applied, so that even a pad set to invisible, or one that
        // stepped back, can be seen while it is arranged.
        opacity = std::max(opacity, 0.9);
    }
    static Still still;
    if (opacity > 0.01) still.show([&] { drawControls(opacity); });
    // Over the controls, while the dark cover and the panel above went under them.
    if (editing) drawEditor();
}
