#pragma once
// The browser's window, in which the licences, the shops, the meal plan and the jobs show.

#include <string_view>

#include "career/computer/window.h"

struct WebSite {
    const char* titleKey;
    std::string_view address;
    Sprite logo;  // null: it would rather not be recognised
    Livery livery;
    bool sells = true;  // the toolbar has a cart
};

// The room for a page. The site's sign hangs under it, between the player's thumbs.
inline constexpr Rect webPage{157, 139, 643, 344};

void drawBrowser(const WebSite& site);  // with the wallpaper behind it
