#pragma once
// The player's heart. It beats in every room: punches speed it up, rest slows it down, and while it
// races it takes lasting damage. `body.heartrate` counts the frames between two beats.

struct HeartStrain;

void beatHeart(HeartStrain& strain);  // one frame
void restHeart();                     // the bout is over
