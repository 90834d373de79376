#pragma once
// The game controller: placed in the first room, it lives for the whole run. It makes the world at
// the start, and the career's rules (career/world_gate.h) keep it going.

#include "career/world_gate.h"
#include "engine/instance.h"

class oGame : public Instance, public HeartStrain {
public:
    void onCreate() override;
    void onUpdate() override;
    void onRoomStart() override;
    void onCleanUp() override;
    void fields(Fields& f) override;

private:
    void rethink();
    Timer opponentIQ{this, &oGame::rethink};  // a booked opponent's mind changes
};

// Everything that a start of the game finds: fighters, ladders, and a career that hasn't begun.
void makeWorld();
