#pragma once
// The beginning of a career.

// Puts all that belongs to one career back to its beginning. The ladders, the story's fighters and
// whatever the settings keep stay as they are. Also runs before a saved career is loaded, so that
// an old file's gaps read as new.
void InitLoad();
