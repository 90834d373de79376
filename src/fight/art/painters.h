#pragma once
// Paints a boxer: his body and all that he wears, in his fighter's colours.

class pBoxer;

void BoxerDrawLayers(pBoxer& boxer);
