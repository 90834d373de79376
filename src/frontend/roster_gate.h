#pragma once
// What the rest of the game asks of the roster editor.

void RosterMarkSaved();  // the career roster as it is now has no unsaved changes

// For the options: it lies on the menu's layer, and closes by itself.
void RosterOpen(double depth);
bool RosterShows();
