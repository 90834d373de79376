#pragma once
// Banknotes that flutter over the screen when money changes hands.

// At scale 1 they fall and fade; at any other they fly to the target.
void create_cash(double x, double y, int count, double scale = 1, double targetX = 0,
                 double targetY = 0);
void rainCash();  // over the whole screen, with the sound of a till: the player has paid
