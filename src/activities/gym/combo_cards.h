#pragma once
// How a called combination is shown: a card for each punch, with the player's own buttons, and what
// the trainer makes of his answer.

struct ComboCalls;
class oComboBoxer;

void drawComboCalls(const ComboCalls& calls, const oComboBoxer& boxer);  // on the canvas
