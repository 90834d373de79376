#pragma once
// What stands in every ring. Its measures are the same in all arenas.

#include "engine/draw.h"
#include "engine/instance.h"

// The canvas. Its box is the floor on which boxers walk; blood and sweat leave their stains on it.
class oMatt : public Instance {
public:
    Surface surface;  // the stains, as large as the room

    void onCreate() override;
    void onDraw() override;
    void onCleanUp() override { surface = {}; }
};

class oSolid : public Instance {  // the ropes at the sides
public:
    void onCreate() override;
};
class oSolidTops : public Instance {  // the ropes in front and behind
public:
    void onCreate() override;
};
class oCentre : public Instance {  // the middle of the ring
public:
    void onCreate() override;
};

class oFrontRopes : public Instance {
public:
    void onCreate() override;
    void onDraw() override;
};
