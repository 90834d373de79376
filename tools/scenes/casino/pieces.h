/*
 * Declares the drawing of one reel symbol for the casino scenes.
 */
#pragma once

#include "../image.h"

Image reelSymbol(int symbol);  // 32 x 32
