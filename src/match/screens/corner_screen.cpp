#include "match/screens/corner_screen.h"

#include "engine/screen.h"
#include "match/control.h"
#include "text/draw_text.h"

void drawCorner(oControl& control) {
    const KeepPen kept;
    LocSetFont(20);
    const int seconds = int(control.cornerTimeSeconds);
    TextShadow(400, 40, Align::centre, Align::top, white, black,
               LocF("HUD_CornerTime", control.cornerTimeMinutes,
                    (seconds < 10 ? "0" : "") + std::to_string(seconds)));
    TextShadowMarkup(400, 410, Align::centre, Align::top, white, black, Loc("UI_Nav_SkipCorner"));
}
