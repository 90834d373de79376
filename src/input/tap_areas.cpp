#include "input/tap_areas.h"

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
        if (!down || (onlyNew && !began) || TouchTaken(point)) continue;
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

void pressTapButtons(int player) {
    for (const auto& [verb, place] : std::exchange(buttons, {})) {
        for (int point = 0; player >= 0 && point < devices::touchPoints; ++point) {
            const auto [down, began, x, y] = devices::touch(point);
            if (down && !TouchTaken(point) && contains(place, x, y))
                binding::feed(player, int(verb), {.pressed = began});
        }
    }
}
