#pragma once
// Which picture a boxer shows, and how fast it plays. States that last as long as one movement end
// here.

class Instance;
class pBoxer;

void animation_control(pBoxer& boxer);  // once a frame, after his state and his hit volume
void BoxerFreeSprites(pBoxer& boxer);   // the free state's part of it

// True in the last frame before an animation begins anew; for referees too.
bool AnimationEnd(const Instance& one);
// True as soon as its last picture shows.
bool AnimationEndFrameSooner(const Instance& one);
