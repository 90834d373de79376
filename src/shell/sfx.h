#pragma once
// Effects that anybody asks for by raising a flag; the next update plays them and lowers it.

class Fields;

struct Sfx {
    bool cornerSound = false;
    bool bloodSound = false;
    bool chopSound = false;
    bool tumbleSound = false;
    bool creakSound = false;
    bool bigwoodSound = false;
    bool sendSound = false;
    bool loadSound = false;
    bool newspaperSound = false;

    double crowdGain = 0.1;  // events push it up, then it falls back by itself
    double crowdGainSpd = 0.01;
    double refSFX = 0.25;  // the referees' voices

    void fields(Fields& f);
};

extern Sfx sfx;
