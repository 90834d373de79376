#pragma once
// The ten arenas, each in a file of its own. With `whole`, they keep what the camera in the ring
// never sees.

#include "../place.h"

Place street(bool whole = false);       // rm_streetArena
Place backyard(bool whole = false);     // rm_backyard
Place mountainGym(bool whole = false);  // rm_gymArena
Place cellar(bool whole = false);       // rm_underground
Place television(bool whole = false);   // rm_match
Place darkHall(bool whole = false);     // rm_matchDarkArena
Place openAir(bool whole = false);      // rm_matchCeasars
Place stadium(bool whole = false);      // rm_matchAztec
Place emptyHall(bool whole = false);    // rm_matchEmpty
Place greatHall(bool whole = false);    // rm_matchMSG
