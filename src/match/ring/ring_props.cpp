#include "match/ring/ring_props.h"

#include "data/sprites.h"
#include "engine/world.h"

static const Placeable<oMatt> matt;
static const Placeable<oSolid> sides;
static const Placeable<oSolidTops> ropes;
static const Placeable<oCentre> centre;

void oMatt::onCreate() { mask = sMatt; }
void oMatt::onDraw() {}

void oSolid::onCreate() { mask = sSolid; }
void oSolidTops::onCreate() { mask = sSolid; }
void oCentre::onCreate() { mask = sCentre; }
