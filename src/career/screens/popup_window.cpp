/*
 * Runs a pop-up window from opening through shown to closing, after which it destroys itself. boxH
 * carries the movement: onUpdate eases it towards targetH or 0, and drawing takes both the window
 * and the dimming behind it from the same number. Keys, the exit timer, the picture's frames and
 * the bars move on in the shown state alone, and only then is a card drawn. The rest lists the
 * fields of the pop-up and of the values it shows.
 */
#include "career/screens/popup_window.h"

#include <algorithm>
#include <cmath>

#include "career/screens/continue_hint.h"
#include "career/screens/popup_cards.h"
#include "data/pictures/interface.h"
#include "data/sounds/career.h"
#include "data/sounds/interface.h"
#include "data/sounds/work.h"
#include "engine/fields.h"
#include "engine/num.h"
#include "engine/screen.h"
#include "engine/world.h"
#include "shell/sfx.h"
#include "text/kit.h"

// Stays true while a window is still closing, since the instance exists until onUpdate destroys
// it.
bool popupIsOpen() { return exists<oPopupInfo>(); }

void oPopupInfo::playOpeningSound() {
    using enum PopupDisplayType;
    switch (displayType) {
        case none:
        case purchase:
        case drugTaken: return;
        case meal: return playUi(aChomp);
        case injuries: return playUi(aGrunt);
        case checkFailed: return playUi(skillBlocked);
        // A fish has two sounds: the splash, then by falling through the usual one as well.
        case fish: playUi(aSplash); [[fallthrough]];
        default: return playUi(audioSelected);
    }
}

void oPopupInfo::waitForPlayer() {
    get_input(*this);
    // An animation runs once and holds its last frame. Without one, or without a sprite, the frame
    // is set back to index at each update.
    frames = displayValues.animation && sprite ? std::min(frames + 1, sprite->frames - 1) : index;
    barAnim = std::min(barAnim + 1 / barFrames, 1.0);

    if (exitTimer > 0) --exitTimer;
    showExitButton = exitTimer == 0;
    // A press before the timer has run out is dropped, so a key still held from before can't close
    // the window at once. The bars needn't have finished.
    if (!showExitButton || !keySelect) return;
    state = State::closing;
    exitTimer = exitTimerInit;
    showExitButton = false;
}

void oPopupInfo::onUpdate() {
    constexpr double lerpSpd = 0.3;
    switch (state) {
        case State::opening:
            // Easing alone would only creep up on the target, so the last 8 are skipped. From 0 to
            // 300 the gap shrinks by 0.7 a time and is about 5.9 after eleven updates; the twelfth
            // sets the full height and shows the card.
            if (num::lt(boxH, targetH - 8)) {
                boxH = num::lerp(boxH, targetH, lerpSpd);
            } else {
                boxH = targetH;
                state = State::shown;
            }
            break;
        case State::shown: waitForPlayer(); break;
        case State::closing:
            // Closes at twice the rate, keeping 0.4 of the height each time: 300, 120, 48, 19.2,
            // 7.7, 3.1, so the fifth update destroys it.
            boxH = num::lerp(boxH, 0, 2 * lerpSpd);
            if (num::le(boxH, 4)) destroy();
            break;
    }
}

void oPopupInfo::onDrawScreen() {
    const KeepPen kept;
    // boxH is fractional while it moves; rounding keeps the edges on whole pixels.
    const Rect window = area((canvasWidth - boxW) / 2, std::floor((canvasHeight - boxH) / 2), boxW,
                             std::round(boxH));
    // The dimming follows the window: 0.275 at half height, 0.55 when open. targetH must not be 0.
    dimScreen(0.55 * boxH / targetH);
    fillPlace(inset(window, -2), pal::ink);
    fillPlace(inset(window, -1), pal::steel);
    fillPlace(window, pal::night);
    drawBox(sFeedbackWindow, window);
    // Cards are laid out for the full height, so a window on the move stays empty.
    if (state != State::shown) return;
    drawPopupCard(*this, window);
    // The first three cards are full to their foot: their button hangs on the edge.
    const bool full = displayType <= PopupDisplayType::meal;
    if (showExitButton) drawContinueButton(centreOf(window), window.bottom - (full ? -4 : 24));
}

void PopupStatRow::fields(Fields& f) {
    f("label", label);
    f("max", max);
    f("col", col);
    f("before", before);
    f("after", after);
    f("cap", cap);
    f("labelAfter", labelAfter);
    f("maxAfter", maxAfter);
    f("animFrom", animFrom);
    f("textBefore", textBefore);
    f("textAfter", textAfter);
}

void PopupInjuryRow::fields(Fields& f) {
    f("label", label);
    f("frame", frame);
}

void ItemInfoLine::fields(Fields& f) {
    f("text", text);
    f("col", col);
    f("newGroup", newGroup);
}

void CheckItem::fields(Fields& f) {
    f("item", item);
    f("grey", grey);
    f("passed", passed);
}

void PopupDisplayValues::fields(Fields& f) {
    f("title", title);
    f("nameID", nameID);
    f("imageIndex", imageIndex);
    f("animation", animation);
    f("cost", cost);
    f("moneyBefore", moneyBefore);
    f("fishWeight", fishWeight);
    f("fishCalorie", fishCalorie);
    f("showWeight", showWeight);
    f("weightBefore", weightBefore);
    f("weightAfter", weightAfter);
    // The two sets of nutrients are entered one number at a time, under flat keys that tell before
    // from after.
    f.named("foodCalorieBefore", foodBefore.calorie);
    f.named("foodVitaminBefore", foodBefore.vitamin);
    f.named("foodMineralBefore", foodBefore.mineral);
    f.named("foodWaterBefore", foodBefore.water);
    f.named("foodGlucoseBefore", foodBefore.glucose);
    f.named("foodCalorieAfter", foodAfter.calorie);
    f.named("foodVitaminAfter", foodAfter.vitamin);
    f.named("foodMineralAfter", foodAfter.mineral);
    f.named("foodWaterAfter", foodAfter.water);
    f.named("foodGlucoseAfter", foodAfter.glucose);
    f("stats", stats);
    f("injuries", injuries);
    f("belts", belts);
    f("defenses", defenses);
    f("careerDefenses", careerDefenses);
    f("lines", lines);
    f("items", items);
}

void oPopupInfo::fields(Fields& f) {
    KeyState::fields(f);
    f("displayType", displayType);
    f("displayValues", displayValues);
    f("state", state);
    f("boxW", boxW);
    f("boxH", boxH);
    f("targetH", targetH);
    f("exitTimer", exitTimer);
    f("showExitButton", showExitButton);
    f("index", index);
    f("frames", frames);
    f("barAnim", barAnim);
}
