/*
 * Walks a Fields visitor through the game's shared records, so that one call can reach them by
 * name. A new record must be added here by hand, or no walk through this function will meet it.
 */
#include "app/game_state.h"

#include "activities/gym/sparring.h"
#include "ai/knowledge/memory_file.h"
#include "ai/mode_switch.h"
#include "data/bout.h"
#include "data/career/economy.h"
#include "data/career/state.h"
#include "data/cast.h"
#include "engine/fields.h"
#include "input/players.h"
#include "match/tapes/instant_replay.h"
#include "match/tapes/tape_library.h"
#include "shell/film.h"
#include "shell/flash.h"
#include "shell/gfx.h"
#include "shell/music.h"
#include "shell/session.h"
#include "shell/settings.h"
#include "shell/sfx.h"
#include "text/labels.h"

void gameState(Fields& f) {
    f.all(settings);
    careerState(f);
    f.named("shopInventory", economy.shopStock);  // the shelves, as the shops' pages call them
    f.named("blackInventory", economy.blackStock);
    f.named("pedInventory", economy.pedStock);

    f.all(pugilistSwitch);
    f.all(sparring);
    f.all(memoryCache);
    f.all(session);
    f.all(flash);
    f.all(film);
    f.all(gfx);
    f.all(music);
    f.all(sfx);
    f.all(bout);
    f.all(lastBout);
    // These two go in whole, each under one name, instead of member by member.
    f("replayState", replayState);
    f("fightTapes", fightTapes);

    f.all(tuning);
    f.all(cast);
    f.all(labels);
    f.all(inputs);
    f.all(const_cast<Tables&>(tables));  // by name only; the game never changes them
}
