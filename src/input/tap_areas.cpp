#include "input/tap_areas.h"

#include "engine/devices.h"
#include "input/touch_pad.h"

int TapAreas::under(bool onlyNew) const {
    for (int point = 0; point < devices::touchPoints; ++point) {
        const auto [down, began, x, y] = devices::touch(point);
        if (!down || (onlyNew && !began) || TouchTaken(point)) continue;
        for (const auto& [what, place] : areas) {
            if (x >= place.left && x < place.right && y >= place.top && y < place.bottom) {
                return what;
            }
        }
    }
    return -1;
}

int TapAreas::tapped() const { return under(true); }
int TapAreas::held() const { return under(false); }
