#pragma once
// The ten arenas, each in a file of its own.

#include "../place.h"

Place street();                        // rm_streetArena
Place backyard();                      // rm_backyard
Place mountainGym();                   // rm_gymArena
Place cellar();                        // rm_underground
Place television(bool whole = false);  // rm_match
Place darkHall();                      // rm_matchDarkArena
Place openAir();                       // rm_matchCeasars
Place stadium();                       // rm_matchAztec
Place emptyHall();                     // rm_matchEmpty
Place greatHall();                     // rm_matchMSG
