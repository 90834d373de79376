#pragma once
// State of the presentation that lasts for one run. The options themselves are in settings.h.

class Fields;

struct Gfx {
    int fightSurfaceH = 900;       // rows of the room's picture in a fight: 900 or 540
    bool gfxReflectPass = false;   // the floor's reflection is being drawn
    bool gfxRendererInfo = false;  // the options show the renderer's name

    void fields(Fields& f);
};

extern Gfx gfx;
