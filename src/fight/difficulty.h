#pragma once
// All that the difficulty changes in a bout.

int PlayerParryWindow();          // frames in which a human's fresh guard parries the computer
double PlayerPunchStaminaMult();  // of what his punches cost him

double CPUParryChance();
double CPUEvadeChance();
