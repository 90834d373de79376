// The main menu's three save slots, a career each.

#include <algorithm>

#include "data/career/people.h"
#include "data/new_career.h"
#include "data/palette.h"
#include "data/pictures/interface.h"
#include "data/pictures/menus.h"
#include "data/room_names.h"
#include "data/sounds/interface.h"
#include "engine/screen.h"
#include "engine/world.h"
#include "frontend/menu.h"
#include "frontend/name_entry.h"
#include "shell/menu_nav.h"
#include "shell/session.h"
#include "shell/sfx.h"
#include "shell/transition.h"
#include "text/dates.h"
#include "text/draw_text.h"
#include "text/hint_bars.h"
#include "text/kit.h"

// While the confirmation is up, answerSlot takes the input, so a key that answers it cannot also
// move the cursor. Otherwise taps and then arrows choose slot and row, and select is acted on only
// after both are clamped.
void oMenu::updateSlots() {
    if (confirmDisplay) return answerSlot();
    int& slot = session.loadIndex;
    ListInput input(*this);
    if (const int tapped = taps.tapped(); tapped >= 0) {
        // drawSlots gives each slot three numbers: 3 * slot for the box, then one for each row in
        // it. So 5 is slot 1 with action 1, the deletion, while 3 is only the box of slot 1, which
        // moves the choice and selects nothing.
        slot = tapped / 3;
        const int action = tapped % 3 - 1;  // -1: only the box
        if (action >= 0) saveIndex = action;
        input.select |= action >= 0;
        playUi(scroll2);
    }
    if (input.left || input.right) playUi(scroll2);
    slot = std::clamp(slot + input.right - input.left, 0, 2);
    // Needs the settled slot, since an empty one has only row 0. Going from row 1 of a used slot
    // to an empty one, or deleting the save, brings the cursor back to 0 before select is read.
    saveIndex = std::clamp(saveIndex + input.down - input.up, 0, saveExists(slot) ? 1 : 0);
    if (input.select) {
        saveIndex == 0 ? enterSlot() : ConfirmMenuEnable(*this, true);
    } else if (input.back) {
        InitLoad();
        session.careerMode = false;
        state = "menu";
        playUi(back);
    }
}

// An empty slot only raises the question here; answerSlot starts the new career once it is
// confirmed. A used slot is loaded at once, and a failed load opens the same box as a mere notice.
void oMenu::enterSlot() {
    if (!saveExists(session.loadIndex)) {
        ConfirmMenuEnable(*this, true);
        return;
    }
    InitLoad();
    if (!loadGame(session.loadIndex)) {
        loadFailed = true;
        ConfirmMenuEnable(*this, true);
    } else {
        people.fighterPlayer->nameID = people.myName;
        playUi(snd_select);
        Transition(rm_career);
    }
}

void oMenu::answerSlot() {
    ConfirmMenuNavigate(*this, *this);
    // With loadFailed set the box is a notice, so select must not count as a yes.
    if (!loadFailed && keySelect && confirmIndex == 0) {
        playUi(key1);
        if (saveIndex == 1) {
            deleteGame(session.loadIndex);
        } else if (!saveExists(session.loadIndex)) {
            if (!exists<oNameCreator>()) create<oNameCreator>(0, 0, depth);
            state = "name";
        }
    }
    // Select closes the box whichever answer was chosen, and so does back. Until then loadFailed
    // has to stay, because drawSlots takes the title from it.
    if (!keySelect && !keyBack) return;
    loadFailed = false;
    ConfirmMenuEnable(*this, false);
}

// The name entry takes all keys but Back.
void oMenu::updateName() {
    const auto entry = first<oNameCreator>();
    if (!keyBack || !entry) return;
    playUi(back);
    // While the entry shows a question of its own, Back belongs to that; only without one does
    // Back drop the entry.
    if (entry->confirmDisplay) return entry->NewCareerPromptBack();
    entry->destroy();
    session.careerMode = false;
    state = "menu";
}

// ---- Drawing ----

void oMenu::drawSlots() {
    constexpr double width = 128, height = 256, gap = 20, top = 76, actions = top + 186;
    constexpr double first = (canvasWidth - 3 * width - 2 * gap) / 2;
    for (int slot = 0; slot < 3; ++slot) {
        const double left = first + slot * (width + gap), middle = left + width / 2;
        const bool chosen = slot == session.loadIndex, used = saveExists(slot);
        const int colour = chosen ? ink::heading : pal::mist;
        taps.add(3 * slot, {left, top, left + width, top + height});
        draw::sprite(sBoxSlot, chosen ? 1 : used ? 0 : 2, left, top);
        draw::sprite(sLockerNail, used, middle, top + 114,
                     {.tint = chosen || !used ? white : rgb(120, 120, 150)});
        if (chosen) {
            draw::stretched(sBoxNew1Outline, 0, left - 2, top - 2, width + 4, height + 4);
            draw::sprite(sLogoTop, 0, middle, top - 6);
        }
        LocSetFont(Font::caps);
        const auto line = [&](double y, std::string_view text) {
            TextShadow(middle, y, Align::centre, Align::top, colour, black, text);
        };
        line(top + 7, LocF("UI_Menu_SlotNumber", slot + 1));
        if (used) {
            // A save can exist without its metadata; name, date and time then each fall back to a
            // text.
            const auto& about = gamefile_metadata[slot];
            TextShadowNameTicker(middle, top + 48, width - 16, colour, black,
                                 about ? about->save_name : Loc("UI_Menu_NoName"), chosen);
            LocSetFont(Font::body);
            line(top + 78, about ? dateText(about->last_save) : Loc("UI_Menu_NoDate"));
            line(top + 96, about ? timeText(about->last_save) : Loc("UI_Menu_NoTime"));
        } else {
            line(top + 48, Loc("UI_Common_Empty"));
        }
        // Two rows for a used slot and one for an empty one, matching the clamp in updateSlots.
        // They start at 262 and 292, inside the box, which ends at 332.
        for (int action = 0; chosen && action <= (used ? 1 : 0); ++action) {
            const double y = actions + 30 * action;
            const bool here = action == saveIndex;
            const std::string label =
                (used ? saveTag[action] : Loc("UI_Menu_NewSave")) + (here ? " <" : "");
            if (here) drawChosenRow(area(left + 6, y, width - 12, 26));
            setFontToFit(label, width - 24);
            TextShadow(middle, y + 13, Align::centre, Align::middle, rowColour(here), black, label);
            taps.add(3 * slot + 1 + action, {left, y, left + width, y + 28});
        }
    }
    const char* question = saveIndex == 1 ? "UI_Confirm_DeleteSave" : "UI_Confirm_StartNewGame";
    LocSetFont(Font::caps);
    ConfirmMenuDraw(*this, {.title = Loc(loadFailed ? "ERR_Menu_SaveDamaged" : question),
                            .infoOnly = loadFailed});
    Draw_Menu_Full_Navigate_No_Tab();
}
