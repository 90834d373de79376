#pragma once
// The wall between the world and the machine. Pads, touches and keys report here at any time; the
// frame reads a picture of them that holds still until the next one. A press that began and ended
// between two frames, or during a hit-stop, still shows in the next frame.

#include <array>
#include <string>
#include <vector>

namespace devices {

// ---- For the frame ----

struct PadChange {
    int pad;
    bool found;  // false: lost
};

extern bool quitAsked;  // the player closed the window

void open();  // looks for pads; without it, only reports made below count

void forgetPresses();                 // those that no frame has seen yet
void pump();                          // takes in what window, pads and touches report
std::vector<PadChange> beginFrame();  // fixes all devices for one frame; the pads found and lost
void readVerbs();                     // what every player presses, see engine/binding.h
void drawToRoom();                    // what follows is drawn into the room's picture
void drawToScreen();                  // what follows is drawn on the canvas of 800 x 450
void present();

// ---- Pads, by slot ----

constexpr int padSlots = 12;

// Face buttons by their place. The triggers l2 and r2 count as buttons too. The last eight are the
// directions of the two sticks.
// clang-format off
enum class PadInput : signed char {
    none = -1,
    south, east, west, north,
    up, down, left, right,
    l1, r1, l2, r2, l3, r3, select, start,
    leftUp, leftDown, leftLeft, leftRight,
    rightUp, rightDown, rightLeft, rightRight,
};
// clang-format on
constexpr int padButtons = 16, padInputs = 24;

// The buttons' names, in the same order, for scripts.
constexpr const char* padButtonNames[padButtons] = {
    "south", "east", "west", "north", "up", "down", "left",   "right",
    "l1",    "r1",   "l2",   "r2",    "l3", "r3",   "select", "start"};

struct Stick {
    double x = 0, y = 0;  // -1 to 1, y down
};

// What the system says of a pad.
struct PadNature {
    std::string description = "Gamepad";
    std::string type = "unknown";  // "xbox one", "xbox 360", "ps5", "ps4", "switch" and others
    int buttons = 16, hats = 0;
};

struct Pad {
    bool connected = false;
    PadNature nature;
    Stick leftStick, rightStick;  // as the pad reports them
    std::array<bool, padInputs> isHeld{}, isPressed{};
    std::array<double, padInputs> values{}, raws{};

    bool held(PadInput input) const { return input >= PadInput{} && isHeld[int(input)]; }
    bool pressed(PadInput input) const { return input >= PadInput{} && isPressed[int(input)]; }
    // 0 to 1, past the dead zone, and as the pad reports it.
    double value(PadInput input) const { return input >= PadInput{} ? values[int(input)] : 0; }
    double raw(PadInput input) const { return input >= PadInput{} ? raws[int(input)] : 0; }
};
const Pad& pad(int slot);  // a slot without a pad reads as one at rest

// From the game: some machines report fingerprint readers as pads. These never connect.
bool isPhantom(const PadNature& nature);

// Held in both hands, with its controls at the sides of the screen: as its maker tells the system.
bool onHandheldPc();

void rumble(int slot, double strength, double milliseconds);  // strength 0 to 1

// ---- Fingers on the canvas of 800 x 450; the mouse with its left button is number 0 ----

constexpr int touchPoints = 10;

struct Touch {
    bool down = false;
    bool began = false;  // in this frame, also when the finger had only been lifted for an instant
    double x = 0, y = 0;
};
const Touch& touch(int point);

// The mouse itself: where it points, also without a button, and its left one.
const Touch& mouse();
extern bool mouseIsFinger;  // false: a click touches nothing

// ---- Keys ----

// Characters stand for themselves ('a'). These are the others that the game knows.
namespace key {
constexpr int backspace = 8, tab = 9, enter = 13, escape = 27, space = 32;
constexpr int f1 = 1 << 30 | 58, f9 = 1 << 30 | 66;
constexpr int leftAlt = 1 << 30 | 226, rightAlt = 1 << 30 | 230;
}  // namespace key

bool keyHeld(int key);
bool keyPressed(int key);
void consumeKey(int key);    // nobody else sees its press in this frame
const std::string& typed();  // what the keys of this frame wrote, by the keyboard's layout

// ---- Reports. Real devices come in here through pump(), those of a script directly. ----

void padFound(int slot, const PadNature& nature = {});
void padLost(int slot);
void padButton(int slot, PadInput button, bool down);
void padTrigger(int slot, PadInput trigger, double value);  // l2 or r2, 0 to 1
void padStick(int slot, PadInput click, Stick place);       // l3 for the left one, r3 for the right
void touchAt(int point, double x, double y);                // comes down there, or moves there
void touchLifted(int point);
void mouseAt(double x, double y);
void mouseButton(bool down);
void keyChanged(int key, bool down);
void textTyped(const std::string& text);

}  // namespace devices
