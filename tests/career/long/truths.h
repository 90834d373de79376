#pragma once
// What must hold in any career, whatever the player has done. Each ends the program if it doesn't.

#include <string>

void checkNewCareer();  // it is like the first of this run, and has inherited nothing
void checkAtMenu();     // whenever the hub's menu is idle

// The slot, loaded by a new process and saved at once, gives the same file.
void checkSaveComesBack(const char* kind);
int loadAndSave(const std::string& saveArea);  // is that process
