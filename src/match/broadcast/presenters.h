#pragma once
// Who speaks on television. A commercial's sequence tells its man "on" and "off" round his speech,
// and "kill" at its end. All of them hold the picture in the look of an old set while they live.

#include "match/broadcast/sequences.h"

class oCommercialGuy : public SequenceActor {
public:
    bool showMouth = false;  // he talks
    int mouthSine = 0;       // 1: his mouth is open
    int mouthTimerInit = 8, mouthTimer = 8;

    void onUpdate() override;
    void onMessage(std::string_view text) override;
    void onDraw() override;
    void onCleanUp() override;
    void fields(Fields& f) override;

protected:
    void enter(Sprite man, Sprite openMouth);

private:
    void babble();
    Timer rhythm{this, &oCommercialGuy::babble};
    Sprite mouth = nullptr;
};
class oCommercialGuy1 : public oCommercialGuy {
public:
    void onCreate() override;
};
class oCommercialGuy2 : public oCommercialGuy {
public:
    void onCreate() override;
};
class oCommercialGuy3 : public oCommercialGuy {
public:
    void onCreate() override;
};
class oCommercialGuy4 : public oCommercialGuy {
public:
    void onCreate() override;
};

// Ends the commercial, with a burst of static; the player's Start calls it too.
void endCommercial();

// An invisible actor: the titles flicker while he is there.
class oIntroFight : public SequenceActor {
public:
    void onUpdate() override;
    void onDraw() override {}
    void onCleanUp() override;
};
