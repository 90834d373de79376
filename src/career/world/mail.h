#pragma once
// The inbox, as the career itself handles it. Mails are sent through career/mail_gate.h.

#include "career/mail_gate.h"

// The player deletes one. The dark net's code comes back as long as he hasn't used it.
void emailDeleteAt(int position);
void emailRemoveDarkNetCode();

// The opponent has the last word.
void emailAddOpponentGloat();
void emailAddOpponentFlashKOTaunt();

// However many have come, they chime once, when the hub is idle.
void emailPingFlush(bool hubIsIdle);
