#pragma once
// All shared records of the game under one roof: files, the play driver and the console find their
// members here by name. No two records may have a member of the same name.

class Fields;

void gameState(Fields& f);

// Of these, what belongs to the running career.
void careerState(Fields& f);
