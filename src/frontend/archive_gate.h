#pragma once
// The main menu's doors to the hall of fame, the fight tapes and the credits.

class oMenu;

enum class Archive { hallOfFame, fightTapes, credits };
bool ArchiveIsOpen(Archive which);              // false: its row is grey
void ArchiveEnter(oMenu& menu, Archive which);  // the player has chosen it
// When the menu has just been made: the credits follow a retirement, the hall has somebody who
// waits, or a tape has been watched.
void ArchiveReturn(oMenu& menu);

// Each frame in the menu's states "halloffame" and "tapes", and while the credits roll over its
// options. False: none of them shows.
bool ArchiveUpdate(oMenu& menu);
bool ArchiveDraw(oMenu& menu);
