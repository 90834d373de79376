/*
 * Picks one piece of advice for each corner from the counts kept in oControl, and draws it with
 * the trainers on both sides of the screen. cornerAdvice returns a text key and changes nothing;
 * the first match wins, so the order of its tests is the order of importance. DrawCornerMan stores
 * the translated texts in trainerMessage on each call, measures both, and only then draws, because
 * the two boxes share one height.
 */
#include "match/screens/corner_advice.h"

#include <algorithm>
#include <cmath>

#include "ai/hooks.h"
#include "data/palette.h"
#include "data/pictures/corner.h"
#include "data/pictures/interface.h"
#include "engine/num.h"
#include "fight/boxer.h"
#include "input/touch_pad.h"
#include "match/control.h"
#include "shell/session.h"
#include "text/draw_text.h"

// Knockdowns speak loudest, then wobbly legs, then breath; last come the finer points.
std::string cornerAdvice(const oControl& control, int side) {
    const int other = 1 - side;
    const bool down = control.numberOfTimesHitTheCanvas[side] > 0;
    const bool scored = control.numberOfTimesHitTheCanvas[other] > 0;
    const bool rocked = control.numberOfRocks[side] > 0;
    const bool hurtHim = control.numberOfRocks[other] > 0;
    const double breath = control.boxerOf(side).enduranceLong;

    const std::string read = PugilistCornerAdvice(control.boxerOf(other));
    // Advice about the opponent's style gives way to anything urgent, except the desperate one,
    // which goes before everything. The 0.55 is the limit of the last stamina test below, so quiet
    // also means that no stamina warning is due.
    const bool quiet = !down && !scored && !rocked && !hurtHim && num::ge(breath, 0.55);
    if (!read.empty() && (quiet || read == "D_Corner_PugilistDesperate")) return read;

    if (down) return "D_Corner_KnockedDown";
    // Being knocked down has already returned, so here he has scored without going down himself.
    if (scored)
        return rocked ? "D_Corner_KnockdownScoredButRocked" : "D_Corner_KnockdownScoredClean";
    if (rocked) return hurtHim ? "D_Corner_BothHurt" : "D_Corner_WeHurt";
    if (hurtHim) return "D_Corner_OpponentHurt";
    if (num::lt(breath, 0.2)) return "D_Corner_StaminaCritical";
    if (num::lt(breath, 0.35)) return "D_Corner_StaminaDropping";
    if (num::lt(breath, 0.55))
        return side == 0 ? "D_Corner_StaminaSlipping" : "D_Corner_StaminaSlippingOpponent";

    const int missed = control.missedPunches[side];
    // These two are 0 or 1 because they serve as indices into the tables below.
    const int took = control.gutShotsTaken[side] >= 10;
    const int ran = control.movementDrain[side] >= 10;
    constexpr const char* misses[2][2] = {
        {"D_Corner_MissesOnly", "D_Corner_MissesAndMovement"},
        {"D_Corner_MissesAndBody", "D_Corner_MissesBodyAndMovement"}};
    constexpr const char* accurate[2][2] = {
        {"D_Corner_AccurateClean", "D_Corner_AccurateButMovement"},
        {"D_Corner_AccurateButBody", "D_Corner_AccurateBodyAndMovement"}};
    if (missed >= 30) return "D_Corner_MissingWildly";
    // Between 21 and 29 misses use the first table, 20 or fewer the second. With 24 misses, 12 gut
    // shots and a movement drain of 3, the key is misses[1][0], D_Corner_MissesAndBody.
    return missed > 20 ? misses[took][ran] : accurate[took][ran];
}

void DrawCornerMan(oControl& control) {
    // A message about the other corner's bucket passes above them.
    constexpr double top = 132, margin = 32, width = adviceWidth + 2 * margin, breath = 28;
    const auto advice = [&](int side) {
        return wrapText(control.trainerMessage[side], adviceWidth);
    };
    double height = 0;  // both have as much to say as the one who says more
    // The font has to be set before the texts are wrapped and measured, or the height would belong
    // to another font.
    LocSetFont(Font::body);
    for (int side : {0, 1}) {
        control.trainerMessage[side] = Loc(cornerAdvice(control, side));
        const Size text = textSize(advice(side), {.width = adviceWidth});
        height = std::max(height, text.height + 28 + breath);
    }
    pen.colour = pal::ink;
    draw::fill(rectangle(GUIWidth / 2 - 1, top, 2, height));
    pen.colour = white;
    for (int side : {0, 1}) {
        const pBoxer& boxer = control.boxerOf(side);
        const double left = side == 0 ? 400 - 4 - width : 400 + 4, foot = top + height;

        // The trainers lean in from the sides, and the words come out of their mouths.
        const double inset = touchPadIsSeen() ? 46 : 64;  // the pad has its triggers beside them
        // inwards is the sign that points to the middle of the screen, so one formula serves both
        // sides.
        const double edge = side == 0 ? inset : GUIWidth - inset, inwards = side == 0 ? 1 : -1;
        draw::sprite(sTrainers, control.trainer[side], edge, 336, {.xscale = 1.25, .yscale = 1.25});
        draw::stretched(sBoxNew1, 0, left, top, width, height);
        pen.colour = pal::ink;
        draw::fill(rectangle(left + 2, foot - breath, width - 4, breath - 2));
        pen.colour = side == 0 ? pal::red : pal::blue;
        draw::fill(rectangle(left, foot - 3, width, 3));
        const double tail = side == 0 ? left : left + width;
        // The tip lies 18 px outside the box and 4 px below its foot, on the trainer's side.
        draw::fill(triangle(tail, foot - 24, tail, foot, tail - inwards * 18, foot + 4));
        pen.colour = white;

        // Set again for each side, since the line of recovery points leaves the caps font behind.
        LocSetFont(Font::body);
        pen.halign = pen.valign = Align::left;
        draw::text(left + margin, top + 14, advice(side), {.width = adviceWidth});
        LocSetFont(Font::caps);
        // Rounded down: a maxStamina of 80 and an enduranceLong of 0.7 give 5.6, shown as 5.
        const double points = std::floor(boxer.maxStamina * 0.1 * boxer.enduranceLong);
        TextShadowLocValue(left + margin, foot - breath + 3, Align::left,
                           "UI_Corner_RecoveryPoints", points, rgb(251, 187, 50));
    }
}
