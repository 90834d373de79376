/*
 * Maps scheme numbers to places in the options' list, to names and to the row's text with its
 * arrows, and tells which scheme a player has. The order in ControlSchemeSelectable decides both
 * the places and the arrows.
 */
#include "input/schemes.h"

#include <algorithm>

#include "shell/settings.h"
#include "text/terms.h"

// Any player but 0 reads the second setting.
int controlScheme(int player) {
    return player == 0 ? settings.controllerConfig1 : settings.controllerConfig2;
}

static constexpr auto schemes = ControlSchemeSelectable();

int ControlSchemeSlot(int scheme) {
    const auto found = std::find(schemes.begin(), schemes.end(), scheme);
    return found == schemes.end() ? -1 : int(found - schemes.begin());
}

bool ControlSchemeHasPrev(int scheme) { return ControlSchemeSlot(scheme) > 0; }
bool ControlSchemeHasNext(int scheme) {
    return ControlSchemeSlot(scheme) < int(schemes.size()) - 1;
}

const char* ControlSchemeNameKey(int scheme) {
    switch (scheme) {
        case Scheme::thudders: return "UI_Options_ConfigThudders";
        case Scheme::custom: return "UI_Options_ConfigCustom";
        default: return "UI_Options_ConfigClassic";
    }
}

std::string ControlSchemeDisplayName(int scheme, int player) {
    return Loc(ControlSchemeNameKey(scheme), player);
}

// Classic, in slot 0, has just the right arrow; Custom, in slot 2, just the left one.
std::string ControlSchemeRowText(int scheme, int player) {
    return (ControlSchemeHasPrev(scheme) ? "< " : "") + ControlSchemeDisplayName(scheme, player) +
           (ControlSchemeHasNext(scheme) ? " >" : "");
}

// Changes the settings in place. A number without a slot, such as 3, becomes Classic.
void ControlSchemeApply() {
    for (int* scheme : {&settings.controllerConfig1, &settings.controllerConfig2}) {
        if (ControlSchemeSlot(*scheme) < 0) *scheme = Scheme::classic;
    }
}

bool ControlSchemeIsThudders(int player) {
    return controlScheme(player) == Scheme::thudders || controlScheme(player) == 2;
}
bool ControlSchemeIsCustom(int player) { return controlScheme(player) == Scheme::custom; }
