#pragma once
// What the save slots ask of the beginning of a career.

// The player writes his name, unless he is doing it already.
void NameEntryOpen();
