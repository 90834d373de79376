#pragma once
// How many follow the player. Each amount counts once for each of his levels.

void AddFans(double amount);
void RemoveFans(double amount);

// What the player is told: the books may be below zero, but nobody has fewer than none.
double shownFans();
