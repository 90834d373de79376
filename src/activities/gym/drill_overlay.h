#pragma once
// What lies over the room of a drill or a job: score panel, prompt, countdown and result. Each such
// room places one, beside its drill.

#include <optional>
#include <string>
#include <string_view>

#include "activities/gym/drill_result.h"
#include "data/palette.h"
#include "engine/instance.h"
#include "text/fonts.h"

class oTrainingController : public Instance {
public:
    std::optional<ResultSnap> resultSnap;

    void onEndUpdate() override;
    void onDraw() override {}
    void onDrawScreen() override;
    void fields(Fields& f) override;
};

// Where a job's pay shows on the canvas, for the banknotes that fly there.
inline constexpr Rect payPlace{350, 95, 450, 119};
void sendCashToPay(double x, double y, int notes);  // from a place in the room

// ---- For the drills' own displays ----

namespace drillInk {
inline constexpr int green = pal::lime, yellow = pal::lemon, red = pal::coral, gold = pal::gold;
inline constexpr int aside = pal::canvas;  // the third figure of the score panel
}  // namespace drillInk

std::string wholeText(double score);  // scores keep their fractions, and never show them

// A word or two in the largest letters, about a point of the canvas.
void drawCallOut(double x, double y, std::string_view text, int colour, int shadow,
                 double alpha = 1);
void drawDrillVignette();
void drawStartLabel(const Rect& place, std::string_view text);  // a finger on it presses Start
void drawPay(double x, double y, Font font, double dollars);    // about that point
