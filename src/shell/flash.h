#pragma once
// Flashes of the picture. Anybody sets them for a moment; the presentation shows and fades them.

class Fields;

struct Flash {
    double chromatic = 0;   // coloured edges; 0.125 to 3, fades by itself
    double bloom = 0.01;    // 0.25 to 1, fades by itself
    bool vignette = false;  // the player's health is low

    void fields(Fields& f);
};

extern Flash flash;
