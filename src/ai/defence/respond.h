#pragma once
// His answer to the punch that is coming: a slip, a catch, a block, a lean or a pull, and the
// counter that it arms. ai/defence/notice.h has decided when it falls due, and whether he read the
// punch.

#include "ai/mind.h"

bool PugilistRespond(Mind& ai, bool resetting = false);  // false: he has none

// A man who leads on the cards waits for counters, and takes more of them.
double keenerWhenAhead(Mind& ai, double counterChance);
