#include "input/tap_areas.h"

#include <array>
#include <utility>

#include "engine/devices.h"
#include "input/touch_pad.h"
#include "input/verbs.h"

static bool contains(const Rect& place, double x, double y) {
    return x >= place.left && x < place.right && y >= place.top && y < place.bottom;
}

int TapAreas::under(bool onlyNew) const {
    for (int point = 0; point < devices::touchPoints; ++point) {
        const auto [down, began, x, y] = devices::touch(point);
        if (!down || (onlyNew && !began) || touchPadHolds(point)) continue;
        for (const auto& [what, place] : areas) {
            if (contains(place, x, y)) return what;
        }
    }
    return -1;
}

int TapAreas::tapped() const { return under(true); }
int TapAreas::held() const { return under(false); }

// ---- Buttons ----

namespace {
struct Button {
    Verb verb;
    Rect place;
};
}  // namespace
static std::vector<Button> buttons;  // as they were drawn last

void tapButton(Verb verb, const Rect& place) { buttons.push_back({verb, place}); }

// What each finger presses, a bit for each verb. It has to come down on a button: the next
// screen's, which may appear under it, isn't meant.
static std::array<unsigned, devices::touchPoints> pressing{};

void pressTapButtons(int player) {
    const std::vector<Button> shown = std::exchange(buttons, {});
    for (int point = 0; point < devices::touchPoints; ++point) {
        const auto [down, began, x, y] = devices::touch(point);
        unsigned under = 0;
        for (const auto& [verb, place] : shown) {
            if (down && !touchPadHolds(point) && contains(place, x, y)) under |= 1u << int(verb);
        }
        pressing[point] = began ? under : under & pressing[point];
        for (int verb = 0; player >= 0 && verb < verbCount; ++verb) {
            if (pressing[point] >> verb & 1) binding::feed(player, verb, {.pressed = began});
        }
    }
}
