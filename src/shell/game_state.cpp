#include "shell/game_state.h"

#include "engine/fields.h"

// One line a record: f.all(calendar);
void gameState(Fields&) {}
