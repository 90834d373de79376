#include "match/ring/ring_props.h"

#include "data/sprites.h"
#include "engine/rooms.h"
#include "engine/world.h"
#include "shell/session.h"
#include "shell/settings.h"

static const Placeable<oMatt> matt;
static const Placeable<oSolid> sides;
static const Placeable<oSolidTops> ropes;
static const Placeable<oCentre> centre;
static const Placeable<oFrontRopes> frontRopes;

void oMatt::onCreate() { mask = sMatt; }
void oMatt::onDraw() {}

void oSolid::onCreate() { mask = sSolid; }
void oSolidTops::onCreate() { mask = sSolid; }
void oCentre::onCreate() { mask = sCentre; }

// The ropes are the picture of their layer, which would show it in full.
void oFrontRopes::onCreate() {
    depth = 698;  // just in front of the boxers
    if (Layer* layer = findLayer("FrontRopes")) {
        sprite = layer->picture;
        layer->visible = false;
    }
}

void oFrontRopes::onDraw() {
    if (!settings.ropeToggle) return;
    draw::sprite(sprite, 0, x, y, {.alpha = session.ropeAlpha});
    draw::sprite(sprite, 0, x, y, {.tint = black, .alpha = session.ropeAlpha - 0.2});
}
