#pragma once
// What the world's beginning asks of the roster editor.

void RosterMarkSaved();  // the career roster as it is now has no unsaved changes
