#pragma once
// How many follow the player. Each amount counts once for each of his levels.

void AddFans(double amount);
void RemoveFans(double amount);
