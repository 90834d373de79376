// While nobody writes to the player.

#include "career/mail_gate.h"

void emailAddKey(const std::string&, std::string_view) {}
