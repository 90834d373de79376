/*
 * Asks for a yes or no before retirement, with a backdrop that slides to suit the answer under the
 * cursor. Yes creates the retirement screen over the hub, and while that exists this prompt
 * neither updates nor draws. No, or the back key, returns to the menu.
 */
#include "career/hub/retire_prompt.h"

#include "career/hub/hub.h"
#include "career/screens/retirement.h"
#include "data/pictures/career.h"
#include "data/sounds/interface.h"
#include "engine/fields.h"
#include "engine/num.h"
#include "engine/screen.h"
#include "engine/world.h"
#include "shell/sfx.h"
#include "text/hint_bars.h"
#include "text/kit.h"
#include "text/terms.h"

void RetirePrompt::fields(Fields& f) {
    f("retireIndex", retireIndex);
    f("retirementX", retirementX);
}

void updateRetirePrompt(oCareer& hub) {
    if (exists<oRetirementScreen>()) return;
    // Both keys together cancel out. Down gives 1 and up gives 0 directly, so the cursor stops at
    // the ends and doesn't wrap.
    if (hub.keyDownPress != hub.keyUpPress) {
        hub.retireIndex = hub.keyDownPress;
        playUi(scroll2);
    }
    const bool retires = hub.retireIndex == 0;
    hub.retirementX = num::lerp(hub.retirementX, retires ? -385 : -9, 0.1);
    if (hub.keySelect && retires)
        create<oRetirementScreen>(0, 0, hub.depth - 1);
    else if (hub.keySelect || hub.keyBack)
        hub.backToMenu();
}

void drawRetirePrompt(oCareer& hub) {
    if (exists<oRetirementScreen>()) return;
    constexpr Rect box{240, 180, 560, 296};
    dimScreen(1);
    draw::tiled(sRetirementBG, 0, 0, 27, canvasWidth / 2, sRetirementBG->height,
                -hub.retirementX / 2, 0, {2, 2});
    drawPanel(box, hub.career[MenuEntry::retire]);
    drawParagraph({box.left + 12, box.top + 29, box.right - 12, box.top + 64},
                  Loc("UI_Career_RetireConfirm"), ink::plain, Align::centre);
    for (int row = 0; row < 2; ++row) {
        const bool chosen = row == hub.retireIndex;
        drawListRow(area(centreOf(box) - 70, box.top + 68 + 20 * row, 140, 20),
                    hub.retire[row] + (chosen ? " <" : ""), chosen);
    }
    Draw_Menu_No_Modify();
}
