#pragma once
// What a player's controls ask for, in the words of menus and of the ring. An instance that reads
// input inherits from KeyState and fills it in its update:
//
//     class oMenu : public Instance, public KeyState { ... };
//     void oMenu::onUpdate() {
//         get_input(*this);
//         if (keySelect) ...
//
// Each variable is 0 or 1, so that `keyRight - keyLeft` is a direction. "Held" is 1 in every frame,
// "pressed" only in the first. Nothing clears them between two calls.

class Fields;

struct KeyState {
    // Directions held: on the left stick; on stick or d-pad.
    int keyLeft = 0, keyRight = 0, keyUp = 0, keyDown = 0;
    int keyLeftBoth = 0, keyRightBoth = 0, keyUpBoth = 0, keyDownBoth = 0;
    // Directions pressed: on stick or d-pad (get_input_ring only); on the stick (get_input: or the
    // d-pad); on the d-pad.
    int keyLeftBothP = 0, keyRightBothP = 0, keyUpBothP = 0, keyDownBothP = 0;
    int keyLeftPress = 0, keyRightPress = 0, keyUpPress = 0, keyDownPress = 0;
    int keyUpPressUI = 0, keyDownPressUI = 0;
    // D-pad held. Not written in the Thudders scheme.
    int keyUpUI = 0, keyDownUI = 0;

    // Punches, pressed. The hooks are not written in the Thudders scheme: there the stick turns a
    // jab or a straight into one.
    int keyJab = 0, keyStraight = 0;
    int keyHookL = 0, keyHookR = 0;
    int keyUppercutL = 0, keyUppercutR = 0;
    int keyChordPunch = 0;  // one that is bound to two buttons
    int keyOverhand = 0, keyHeadbutt = 0;

    int keyPush = 0, keyClinch = 0;               // pressed
    int keyBlock = 0, keyDuck = 0, keyPlant = 0;  // held
    int keyBlockPressed = 0;                      // get_input_ring only
    int keySlipUp = 0, keySlipDown = 0;           // held
    int keySlipLeft = 0, keySlipRight = 0;        // dashes, held
    int keySideStepUp = 0, keySideStepDown = 0;   // pressed
    int keyWipeBlood = 0;                         // pressed

    int keySelect = 0, keySelectHeld = 0;  // south
    int keyBack = 0;                       // east, pressed
    int keyCancel = 0;                     // north, pressed
    int keySquareHeld = 0;                 // west
    int keyShoulderLeftPress = 0, keyShoulderRightPress = 0;
    int keyStart = 0, keyStartHeld = 0;
    int keyPause = 0;          // pressed
    int keyR2 = 0, keyL2 = 0;  // right trigger held, left trigger pressed
    int keyR2P = 0;            // pressed; get_input only
    int keyDismissP = 0;       // north, pressed; get_input only

    void fields(Fields& f);
};

// For menus, scenes and minigames: player 0. Silent while the wipe between two rooms is on screen.
void get_input(KeyState& keys);

// For the ring and for screens that two players share. Never silent.
void get_input_ring(KeyState& keys, int player);
