#pragma once
// What the rest of the game asks of a career's hub.

bool hubIsOpen();  // false: what lies behind the save slots is grey
bool hubExists();  // the player is in it

// The Sunday sequence is on: a story scene, a life event, then the new week.
bool hubPlaysSunday();

// For a change of language: writes all e-mails anew, and adds the manuals to the labels.
void email_update();
void InitManuals();
