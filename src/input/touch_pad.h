#pragma once
// The gamepad on the screen: sticks, d-pad and buttons under the player's thumbs. It presses verbs
// as a real pad does, so the rest of the game doesn't know the difference. On a desktop the mouse
// is a finger. The player may move and resize every control in its editor.

#include <array>
#include <string>
#include <string_view>
#include <vector>

#include "engine/draw.h"
#include "engine/instance.h"
#include "input/touch_layout.h"

enum class Verb;

enum class TouchKind { round, stick, dpad, pill };

struct TouchDef {
    std::string name;  // its key in the layout
    TouchKind kind = TouchKind::round;
    int icon = -1;  // a PadIcon; -2 back, -3 start
    int col = 0;

    // As laid out, in units of the canvas: centre, half sizes, and the larger of them.
    double cx = 0, cy = 0;
    double hw = 0, hh = 0, r = 0;

    // What the fingers do with it.
    bool held = false, wasHeld = false;
    bool fresh = false;          // only by fingers that have just come down
    int dev = -1;                // the finger that holds a stick or the d-pad
    double ox0 = 0, oy0 = 0;     // where a held stick's middle is
    double ax = 0, ay = 0;       // a stick's push, -1 to 1
    std::array<bool, 4> dirs{};  // the d-pad's directions: right, up, left, down

    // How it moves.
    double scale = 1, scaleVel = 0;  // springs when pressed
    double flash = 0, ripple = 1;    // light up and run out after a press
    double press = 0, appear = 0;    // how far down, how far popped in
    double baseX = 0, baseY = 0;     // where a stick is drawn
    double knobX = 0, knobY = 0;     // and its knob, or the d-pad's tilt
    std::array<double, 4> dirFlash{};

    void release();
    // Distance from its edge, below 0 inside.
    double distance(double x, double y) const;

    void fields(Fields& f);
};

class oTouchControls : public Instance {
public:
    std::vector<TouchDef> controls;

    void onCreate() override;
    void onBeginUpdate() override;
    void onUpdate() override;
    void onDrawScreen() override;
    void fields(Fields& f) override;

    // Finds what is under the fingers, and presses the player's verbs; -1: nobody's.
    void readFingers(int player);
    // Which fingers are on one of the controls.
    std::array<bool, 10> taken{};

    bool stepsBack = false;
    void paint();

    // The layout editor: the player drags the controls about. While it is open they press nothing.
    bool editing = false;
    void EditBegin();
    void EditEnd(bool save);

private:
    struct Plate {
        double x = 0, y = 0, radius = 0;
    };
    struct ToolButton {
        Rect place;
        int id;  // below 0: only a label
        std::string label;
    };

    TouchDef& control(std::string_view name);
    void layOut();
    void releaseAll();

    void claim(int point);
    void touchButtons(int point);
    void pressVerbs(int player);

    void animate();
    void drawControls(double opacity) const;

    void edit();
    bool editTouch(int point);  // true: the toolbar took it
    void EditPress(int id);
    void EditStore(int control, double x, double y, double size);
    double EditScaleOf(int control) const;
    std::vector<ToolButton> toolbar() const;
    void drawEditorPanel() const;
    void drawEditor() const;

    std::array<Plate, 2> plates;     // the discs under the left stick and the face buttons
    double layoutSize = -1;          // the size for which all was laid out
    std::array<int, 10> touchClaim;  // the stick or d-pad that each finger holds, or -1
    int backLatch = -1;              // what "back" does until it is let go: 0 cancel, 1 pause
    int backHoldFrames = 0;          // the same for the system's back key
    bool backHoldPause = false;
    double visibleT = 0;  // seconds since it was shown, at most 2
    double strength = 1;  // less while it steps back
    double lastTime = 0;

    TouchLayout editLayout;
    int editSel = -1;   // the chosen control
    int editDrag = -1;  // the one that a finger moves, and the finger
    int editDev = -1;
    double editGrabX = 0, editGrabY = 0;
    int editOpacity0 = 60;
    int editIgnoreFrames = 0;  // so that the press that opened it does nothing
};

// A bout is running, and no menu stands before it.
bool TouchInMatch();
bool TouchEditing();
bool touchPadIsSeen();  // then two of its buttons stand at the top of the screen, in the middle
// The screen has something to read where they stand: in this frame they are drawn now, and fainter,
// so that the words come to lie over them.
void touchPadStepsBack();
void touchPadStepsForward();    // after all they are needed, over everything
bool touchPadHolds(int point);  // the finger is on a control, or the player is moving them
