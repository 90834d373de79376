#pragma once
// All shared records of the game under one roof: the play driver and the console find their members
// here by name, and each test finds them as new. No two records may have a member of the same name.

class Fields;

void gameState(Fields& f);
