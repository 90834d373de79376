#include "match/broadcast/presenters.h"

#include "data/sprites.h"
#include "engine/world.h"
#include "match/control.h"

static const Placeable<oCommercialGuy1> one;
static const Placeable<oCommercialGuy2> two;
static const Placeable<oCommercialGuy3> three;
static const Placeable<oCommercialGuy4> four;

void oCommercialGuy1::onCreate() { sprite = sCommercialGuy1; }
void oCommercialGuy2::onCreate() { sprite = sCommercialGuy2; }
void oCommercialGuy3::onCreate() { sprite = sCommercialGuy3; }
void oCommercialGuy4::onCreate() { sprite = sCommercialGuy4; }

void oCommercialGuy::onMessage(std::string_view text) {
    if (text != "kill") return;
    oControl& control = *first<oControl>();
    control.commercial = -1;
    control.whiteNoise = true;
    control.whiteNoiseTimer = control.whiteNoiseTimerInit;
    endSequences();
}

void oCommercialGuy::onDraw() { draw::sprite(sprite, 0, x, y, {.xscale = scale, .yscale = scale}); }
