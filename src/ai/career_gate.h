#pragma once
// What the career's hub asks of the advanced opponent: the trainer's warnings about him.

// In every frame of the hub. Once in the top ten and once as champion, the player is told that
// his opponents study his tapes.
void PugilistCareerEmailsCheck();
// Right after a bout is booked: a man who has fought the player before remembers him.
void PugilistRematchEmail();
