#pragma once
// A front page that spins onto the screen. Whoever makes it writes its headline, and takes it away.
// After a bout it prints the photograph that was taken there.

#include <string>

#include "engine/draw.h"
#include "engine/instance.h"

class oNewspaper : public Instance {
public:
    std::string headline;      // empty: none yet
    int winnerPlace = -1;      // on the professional ladder, of the man in the picture; -1: a crowd
    bool showAdvance = false;  // says which button goes on

    double rot = -720;  // degrees
    bool settled() const;

    // The black panel beside the picture, and where it is.
    Rect drawSidePanel() const;

    void onCreate() override;
    void onUpdate() override;
    void onDraw() override;
    void onCleanUp() override;
    void fields(Fields& f) override;

private:
    void fitHeadline();
    void drawHeadline() const;
    void drawPicture() const;
    double underHeadline() const;

    std::string headlineFitText;  // what the next two were measured for
    double headlineScale = 1;
    double headlineHeight = 0;
    mutable Surface portrait;  // of the man in the picture
};
