#pragma once
// The control schemes: which button does what in the ring. Each player has his own in the settings.

#include <array>
#include <string>

namespace Scheme {
enum { thudders = 0, classic = 4, custom = 5 };
}

int controlScheme(int player);

// In the order of the options.
constexpr std::array<int, 3> ControlSchemeSelectable() {
    return {Scheme::classic, Scheme::thudders, Scheme::custom};
}
int ControlSchemeSlot(int scheme);  // -1: not one of them
bool ControlSchemeHasPrev(int scheme);
bool ControlSchemeHasNext(int scheme);

const char* ControlSchemeNameKey(int scheme);
std::string ControlSchemeDisplayName(int scheme, int player = 0);
std::string ControlSchemeRowText(int scheme, int player = 0);  // "< Thudders >"

// After the settings were loaded: a scheme that doesn't exist becomes Classic.
void ControlSchemeApply();

// Older files know some more numbers of the two fixed families. What is neither is Classic.
bool ControlSchemeIsThudders(int player = 0);
bool ControlSchemeIsCustom(int player = 0);
