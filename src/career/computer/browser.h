#pragma once
// The browser's window, in which the licences, the shops, the meal plan and the jobs show.

#include <string_view>

#include "engine/sprite.h"

struct WebPage {
    std::string_view title, address;
    Sprite logo = nullptr;
    bool dark = false;  // of the dark web
};
// Gives the room that is left for the page.
Rect drawBrowser(const WebPage& page);
