#pragma once
// What stands in every ring, and what hangs over it. Its measures are the same in all arenas.

#include "engine/draw.h"
#include "engine/instance.h"

// The canvas. Its box is the floor on which boxers walk; blood and sweat leave their stains on it.
class oMatt : public Instance {
public:
    Surface surface;  // the stains, as large as the room

    void stain(Sprite picture, double frame, double x, double y, const draw::Look& look);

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

// A coloured lamp. Some arenas play with theirs while no round is on.
class oLight : public Instance {
public:
    int thisCol = 0;

    void onCreate() override;
    void onDraw() override;
    void fields(Fields& f) override;

private:
    void change();
    Timer next{this, &oLight::change};
};

// Light and shade over the whole hall.
class oLight2 : public Instance {
public:
    void onDraw() override;
};

// Thrown in by a corner that has seen enough.
class Towel : public Instance {
public:
    double hspd = 0, vspd = -8;

    void onBeginUpdate() override;
    void onUpdate() override;
    void onDraw() override;
    void fields(Fields& f) override;
};
class oTowel : public Towel {  // player two's
public:
    void onCreate() override;
};
class oTowelPlayer : public Towel {  // player one's
public:
    void onCreate() override;
};
