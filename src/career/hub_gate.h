#pragma once
// What the rest of the game asks of a career's hub.

bool hubExists();  // the player is in it

// Whoever goes to work or to a bout, or closes the game, keeps what he has done at home.
void saveHome();

// The Sunday sequence is on: a story scene, a life event, then the new week.
bool hubPlaysSunday();

bool popupIsOpen();  // one of the cards of career/screens/popups.h

// Adds the three manuals to the labels, in the player's language.
void InitManuals();
