/*
 * Draws a bar for each nutrient, showing what the player holds now and what a meal would add. One
 * table ties each label to its field in the body's store and in the meal, so the forecast and the
 * bars run over the same rows. A default Nutrition serves as the measure of full.
 */
#include "career/home/nutrition_bars.h"

#include <cmath>

#include "career/computer/window.h"
#include "data/career/body.h"
#include "engine/num.h"
#include "text/terms.h"

// clang-format off
static constexpr struct {
    const char* key;
    double Nutrition::*held;
    double Meal::*eaten;
} nutrients[] = {
    {"UI_Nutrient_Calorie", &Nutrition::calorie, &Meal::calorie},
    {"UI_Nutrient_Vitamin", &Nutrition::vitamin, &Meal::vitamin},
    {"UI_Nutrient_Mineral", &Nutrition::mineral, &Meal::mineral},
    {"UI_Nutrient_Water",   &Nutrition::water,   &Meal::water},
    {"UI_Nutrient_Glucose", &Nutrition::glucose, &Meal::glucose},
};
// clang-format on
constexpr Nutrition full;

Nutrition nutritionAfter(const Meal& meal) {
    Nutrition after;
    // A sum of 90 + 30 against a limit of 100 ends at 100, and nothing falls below 1.
    for (const auto& [key, held, eaten] : nutrients)
        after.*held = num::clamp(body.nutrition.*held + meal.*eaten, 1, full.*held);
    return after;
}

void drawNutritionBars(const Rect& place, const Meal& meal, int labelColour) {
    // Rounded down, so the rows together never outgrow the place.
    const double pitch = std::floor(heightOf(place) / double(std::size(nutrients)));
    const double labelWidth = std::round(0.45 * widthOf(place));
    const Nutrition after = nutritionAfter(meal);
    double top = place.top;
    for (const auto& [key, held, eaten] : nutrients) {
        const Rect track{place.left + labelWidth, top, place.right, top + pitch - 1};
        const auto bar = [&](double amount, int colour) {
            const double share = num::clamp(amount / full.*held, 0, 1);
            Rect filled = inset(track, 1);
            filled.right = filled.left + std::round(widthOf(filled) * share);
            fillPlace(filled, colour);
        };
        printLine({place.left, top, track.left - 3, track.bottom}, Align::left, Font::body,
                  labelColour, Loc(key));
        drawFramed(track, black, pal::slate);
        // The forecast goes first and the present amount over it, which leaves just the gain in
        // blue.
        bar(after.*held, pal::blue);
        bar(body.nutrition.*held, body.nutrition.*held < full.*held / 3 ? pal::red : pal::moss);
        drawFitted(
            track, Align::centre, Font::body, white,
            LocValue(std::floor(body.nutrition.*held)).text + "/" + LocValue(full.*held).text);
        top += pitch;
    }
}
