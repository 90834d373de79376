#pragma once
// A box on the canvas that tells its place and size: for laying out screens. The mouse moves it by
// its middle and stretches it by its edges. The console's "measure box" shows and removes it.

#include <string>

#include "engine/instance.h"

class oMeasuringBox : public Instance {
public:
    std::string state = "none";  // "centre": it is moved; "edge": it is stretched
    double spriteW = 64, spriteH = 64;

    bool hasTheMouse() const;  // a click would take hold of it, or has

    void onCreate() override { persistent = true; }
    void onEndUpdate() override;
    void onDrawScreenLast() override;
    void fields(Fields& f) override;

private:
    bool colL = false, colR = false, colT = false, colB = false;  // the mouse is over an edge
    bool colCent = false, colCorner = false;  // over the middle, or the lower right corner
    bool activeL = false, activeR = false, activeT = false, activeB = false;  // edges that follow
    double xOffset = 0, yOffset = 0;  // from the mouse to the top left corner, while it is moved

    double right() const { return x + spriteW; }
    double bottom() const { return y + spriteH; }
    Rect centreZone() const { return {x + 16, y + 16, right() - 16, bottom() - 16}; }

    void hover();
    void takeHold();
    void stretch();
    void drawHandles() const;
    void drawLabel() const;
};

extern Ref<oMeasuringBox> dbg_measuring;
void debug_measuringBox();  // shows it at the mouse, or removes it
