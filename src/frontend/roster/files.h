#pragma once
// The career's roster as a file of the player's, and the ties between its fighters and his own ones
// of the quick fight. The roster lasts until the game ends; whoever wants to keep it saves it.

#include <string>

struct Fighter;

// A file that ends in ".json" holds the sixty fighters. Any other one is a list of the older kind:
// its first line is an object with keys such as "rosterfighterspeed12".
bool saveRoster(const std::string& path);
bool loadRoster(const std::string& path);  // false: there was nothing to read, and nothing changed

// With the dialogs of the player's desktop. False: he changed his mind, or it went wrong.
bool RosterSaveDialog();
bool loadRosterWithDialog();

bool RosterUnsaved();    // something differs from the last file
void RosterMarkSaved();  // the roster as it is now has no unsaved changes

// ---- A fighter of the roster and his copy in settings.customFighters have the same customID ----

int CustomFighterFind(const Fighter& fighter);  // his copy's place; -1: none
std::string CustomFighterNewID();
void RosterRelinkCustom();  // by their names, for fighters that come from a file
