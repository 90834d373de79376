/*
 * Turns the verbs of a player's controls into the variables of KeyState, which menus and boxers
 * then read. get_input_ring and get_input both go through readPlain, which doesn't depend on the
 * scheme, and then through readFight, which picks one reader by the player's scheme. After that
 * each adds the presses that differ between ring and menus. The values live in the caller's
 * KeyState, and what a reader leaves out keeps its value from the call before. While an
 * oTransition exists, get_input reads no verbs and silences the variables instead.
 */
#include "input/key_state.h"

#include "engine/fields.h"
#include "engine/world.h"
#include "input/custom_scheme.h"
#include "input/schemes.h"
#include "input/verbs.h"
#include "shell/transition.h"

// Pairs each variable of KeyState with its own name, so a variable added to the struct needs a
// line here too.
void KeyState::fields(Fields& f) {
    f("keyLeft", keyLeft);
    f("keyRight", keyRight);
    f("keyUp", keyUp);
    f("keyDown", keyDown);
    f("keyLeftBoth", keyLeftBoth);
    f("keyRightBoth", keyRightBoth);
    f("keyUpBoth", keyUpBoth);
    f("keyDownBoth", keyDownBoth);
    f("keyLeftBothP", keyLeftBothP);
    f("keyRightBothP", keyRightBothP);
    f("keyUpBothP", keyUpBothP);
    f("keyDownBothP", keyDownBothP);
    f("keyLeftPress", keyLeftPress);
    f("keyRightPress", keyRightPress);
    f("keyUpPress", keyUpPress);
    f("keyDownPress", keyDownPress);
    f("keyUpPressUI", keyUpPressUI);
    f("keyDownPressUI", keyDownPressUI);
    f("keyUpUI", keyUpUI);
    f("keyDownUI", keyDownUI);
    f("keyJab", keyJab);
    f("keyStraight", keyStraight);
    f("keyHookL", keyHookL);
    f("keyHookR", keyHookR);
    f("keyUppercutL", keyUppercutL);
    f("keyUppercutR", keyUppercutR);
    f("keyChordPunch", keyChordPunch);
    f("keyOverhand", keyOverhand);
    f("keyHeadbutt", keyHeadbutt);
    f("keyPush", keyPush);
    f("keyClinch", keyClinch);
    f("keyBlock", keyBlock);
    f("keyDuck", keyDuck);
    f("keyPlant", keyPlant);
    f("keyBlockPressed", keyBlockPressed);
    f("keySlipUp", keySlipUp);
    f("keySlipDown", keySlipDown);
    f("keySlipLeft", keySlipLeft);
    f("keySlipRight", keySlipRight);
    f("keySideStepUp", keySideStepUp);
    f("keySideStepDown", keySideStepDown);
    f("keyWipeBlood", keyWipeBlood);
    f("keySelect", keySelect);
    f("keySelectHeld", keySelectHeld);
    f("keyBack", keyBack);
    f("keyCancel", keyCancel);
    f("keySquareHeld", keySquareHeld);
    f("keyShoulderLeftPress", keyShoulderLeftPress);
    f("keyShoulderRightPress", keyShoulderRightPress);
    f("keyStart", keyStart);
    f("keyStartHeld", keyStartHeld);
    f("keyPause", keyPause);
    f("keyR2", keyR2);
    f("keyL2", keyL2);
    f("keyR2P", keyR2P);
    f("keyDismissP", keyDismissP);
}

// ---- What menus and boxers have in common ----

static int anyHeld(Verb stick, Verb dpad, int player) {
    // The || gives 0 or 1 even if stick and d-pad are on together. A sum would give 2 there and
    // spoil directions like keyRightBoth - keyLeftBoth.
    return held(stick, player) || held(dpad, player);
}
static int anyPressed(Verb stick, Verb dpad, int player) {
    return pressed(stick, player) || pressed(dpad, player);
}

static void readPlain(KeyState& keys, int p) {
    keys.keyR2 = held(Verb::buttonR2, p);
    keys.keyL2 = pressed(Verb::buttonL2, p);
    keys.keyLeftBoth = anyHeld(Verb::left, Verb::leftdpad, p);
    keys.keyRightBoth = anyHeld(Verb::right, Verb::rightdpad, p);
    keys.keyUpBoth = anyHeld(Verb::up, Verb::updpad, p);
    keys.keyDownBoth = anyHeld(Verb::down, Verb::downdpad, p);

    keys.keyLeft = held(Verb::left, p);
    keys.keyRight = held(Verb::right, p);
    keys.keyUp = held(Verb::up, p);
    keys.keyDown = held(Verb::down, p);
    // Stick alone, and so it stays for the ring. get_input writes these four again afterwards with
    // the d-pad included.
    keys.keyLeftPress = pressed(Verb::left, p);
    keys.keyRightPress = pressed(Verb::right, p);
    keys.keyUpPress = pressed(Verb::up, p);
    keys.keyDownPress = pressed(Verb::down, p);
    keys.keyUpPressUI = pressed(Verb::updpad, p);
    keys.keyDownPressUI = pressed(Verb::downdpad, p);

    // Two verbs can select, but keySelectHeld follows accept alone. A press of uiConfirm can
    // therefore give keySelect = 1 with keySelectHeld = 0.
    keys.keySelect = pressed(Verb::accept, p) || pressed(Verb::uiConfirm, p);
    keys.keySelectHeld = held(Verb::accept, p);
    keys.keyBack = pressed(Verb::cancel, p);
    keys.keyCancel = pressed(Verb::special, p);
    keys.keySquareHeld = held(Verb::action, p);
    keys.keyShoulderRightPress = pressed(Verb::buttonR1, p);
    keys.keyShoulderLeftPress = pressed(Verb::buttonL1, p);
    keys.keyStart = pressed(Verb::start, p);
    keys.keyStartHeld = held(Verb::start, p);
    keys.keyPause = pressed(Verb::pause, p);
}

// ---- What a boxer does with them, by scheme ----

static void readSlips(KeyState& keys, int p) {
    // A slip has two ways in: aiming, or the slip modifier together with a direction. The
    // direction isn't taken away from keyUp and its like, which readPlain reads separately, so one
    // push can show up in both.
    keys.keySlipUp = held(Verb::aim_up, p) || check_chord(Verb::slipModifier, Verb::up, p);
    keys.keySlipDown = held(Verb::aim_down, p) || check_chord(Verb::slipModifier, Verb::down, p);
    keys.keySlipLeft = held(Verb::aim_left, p) || check_chord(Verb::slipModifier, Verb::left, p);
    keys.keySlipRight = held(Verb::aim_right, p) || check_chord(Verb::slipModifier, Verb::right, p);
}

// These need buttons that only the Custom scheme has free.
static void clearCustom(KeyState& keys) {
    // Nothing else zeroes these for the two fixed schemes. Without it, a 1 left by readCustom
    // would stay after a change of scheme.
    keys.keyUppercutL = keys.keyUppercutR = 0;
    keys.keyChordPunch = 0;
    keys.keySideStepUp = keys.keySideStepDown = 0;
}

// Doesn't touch keyHookL, keyHookR, keyUpUI or keyDownUI, so those keep whatever they held before.
static void readThudders(KeyState& keys, int p) {
    clearCustom(keys);
    readSlips(keys, p);
    keys.keyJab = pressed(Verb::action, p);
    keys.keyStraight = pressed(Verb::accept, p);
    keys.keyOverhand = pressed(Verb::buttonR1, p);
    keys.keyPush = pressed(Verb::special, p);
    keys.keyClinch = pressed(Verb::cancel, p);
    // One trigger feeds two variables: keyBlock for as long as it is down, keyBlockPressed for the
    // first frame. get_input throws the second away.
    keys.keyBlock = held(Verb::buttonL2, p);
    keys.keyBlockPressed = pressed(Verb::buttonL2, p);
    keys.keyDuck = held(Verb::buttonR2, p);
    keys.keyPlant = held(Verb::buttonL1, p);
    keys.keyHeadbutt = pressed(Verb::updpad, p);
    keys.keyWipeBlood = pressed(Verb::leftdpad, p);
}

// Unlike readThudders, this one writes the hooks and the held d-pad as well.
static void readClassic(KeyState& keys, int p) {
    clearCustom(keys);
    readSlips(keys, p);
    keys.keyJab = pressed(Verb::action, p);
    keys.keyStraight = pressed(Verb::special, p);
    keys.keyHookL = pressed(Verb::accept, p);
    keys.keyHookR = pressed(Verb::cancel, p);
    keys.keyOverhand = pressed(Verb::buttonR1, p);
    keys.keyPush = pressed(Verb::rightdpad, p);
    keys.keyClinch = pressed(Verb::leftdpad, p);
    keys.keyBlock = held(Verb::buttonR2, p);
    keys.keyBlockPressed = pressed(Verb::buttonR2, p);
    keys.keyDuck = held(Verb::buttonL1, p);
    keys.keyPlant = held(Verb::buttonL2, p);
    // Needs the trigger that also plants the feet, so keyPlant is 1 in the frame of a headbutt.
    // D-pad up without it gives just keyUpUI and the menu directions.
    keys.keyHeadbutt = pressed(Verb::updpad, p) && held(Verb::buttonL2, p);
    keys.keyWipeBlood = pressed(Verb::analogRPush, p);
    keys.keyUpUI = held(Verb::updpad, p);
    keys.keyDownUI = held(Verb::downdpad, p);
}

static void readCustom(KeyState& keys, int p) {
    // Resolved once, so that all actions of this call come from the same answer. No clearCustom is
    // needed here, because this reader writes all five of those variables itself.
    const CustomInput input = CustomInputResolve(p);
    const auto isPressed = [&](Action action) { return int(input.pressed[int(action)]); };
    const auto isHeld = [&](Action action) { return int(input.held[int(action)]); };
    keys.keyJab = isPressed(Action::jab);
    keys.keyStraight = isPressed(Action::straight);
    keys.keyHookL = isPressed(Action::hookL);
    keys.keyHookR = isPressed(Action::hookR);
    keys.keyUppercutL = isPressed(Action::uppercutL);
    keys.keyUppercutR = isPressed(Action::uppercutR);
    // Comes as a value of its own, not from the arrays indexed by Action.
    keys.keyChordPunch = input.chordPunch;
    keys.keyOverhand = isPressed(Action::overhand);
    keys.keyPush = isPressed(Action::push);
    keys.keyClinch = isPressed(Action::clinch);
    keys.keyBlock = isHeld(Action::block);
    keys.keyBlockPressed = isPressed(Action::block);
    keys.keyDuck = isHeld(Action::duck);
    keys.keyPlant = isHeld(Action::plant);
    keys.keyHeadbutt = isPressed(Action::headbutt);
    // Slips aren't looked up among the actions. They come from aiming alone, without the modifier
    // chord that readSlips accepts.
    keys.keySlipUp = held(Verb::aim_up, p);
    keys.keySlipDown = held(Verb::aim_down, p);
    keys.keySlipLeft = held(Verb::aim_left, p);
    keys.keySlipRight = held(Verb::aim_right, p);
    keys.keySideStepUp = isPressed(Action::sideStepUp);
    keys.keySideStepDown = isPressed(Action::sideStepDown);
    keys.keyWipeBlood = isPressed(Action::wipeBlood);
    keys.keyUpUI = held(Verb::updpad, p);
    keys.keyDownUI = held(Verb::downdpad, p);
}

// The scheme is asked for in each call, so a change takes effect with the next one. A new Scheme
// needs a case here, or its fight variables would keep their old values.
static void readFight(KeyState& keys, int player) {
    switch (controlScheme(player)) {
        case Scheme::thudders: return readThudders(keys, player);
        case Scheme::classic: return readClassic(keys, player);
        case Scheme::custom: return readCustom(keys, player);
    }
}

void get_input_ring(KeyState& keys, int player) {
    readPlain(keys, player);
    readFight(keys, player);
    // The ring keeps stick and d-pad apart in keyLeftPress and its like, where the d-pad can be a
    // move of its own, such as the headbutt. Screens over a bout that want either one read these
    // four.
    keys.keyLeftBothP = anyPressed(Verb::left, Verb::leftdpad, player);
    keys.keyRightBothP = anyPressed(Verb::right, Verb::rightdpad, player);
    keys.keyUpBothP = anyPressed(Verb::up, Verb::updpad, player);
    keys.keyDownBothP = anyPressed(Verb::down, Verb::downdpad, player);
}

// ---- Menus ----

// Nothing is chosen, cancelled or skipped behind the wipe. No menu reads the variables that stay.
static void silence(KeyState& keys) {
    // keyBlockPressed and the four that end in BothP are on the list because get_input leaves them
    // alone in other frames too. The rest keep their last value: a keyHookL that was 1 when the
    // wipe began is still 1 in the next silent frame.
    constexpr int KeyState::*stay[] = {
        &KeyState::keyUpUI,       &KeyState::keyDownUI,       &KeyState::keyHookL,
        &KeyState::keyHookR,      &KeyState::keyUppercutL,    &KeyState::keyUppercutR,
        &KeyState::keySideStepUp, &KeyState::keySideStepDown, &KeyState::keyChordPunch,
        &KeyState::keyR2P,        &KeyState::keyBlockPressed, &KeyState::keyLeftBothP,
        &KeyState::keyRightBothP, &KeyState::keyUpBothP,      &KeyState::keyDownBothP};
    // Starts with zeros from the defaults in KeyState, so a new variable goes silent unless it is
    // put on the list above.
    KeyState silent;
    for (const auto key : stay) silent.*key = keys.*key;
    // Replaces only the KeyState part of the instance that called; its other members aren't
    // touched.
    keys = silent;
}

void get_input(KeyState& keys) {
    if (exists<oTransition>()) return silence(keys);
    // readFight overwrites keyBlockPressed in all three schemes. The old value is kept and put
    // back, so this call has no effect on it.
    const int guard = keys.keyBlockPressed;
    readPlain(keys, 0);
    readFight(keys, 0);
    keys.keyBlockPressed = guard;
    // Has to come after readPlain, which has just set these from the stick alone. With a press of
    // left on the d-pad, readPlain writes keyLeftPress = 0 and this line makes it 1, while keyLeft
    // stays 0.
    keys.keyLeftPress = anyPressed(Verb::left, Verb::leftdpad, 0);
    keys.keyRightPress = anyPressed(Verb::right, Verb::rightdpad, 0);
    keys.keyUpPress = anyPressed(Verb::up, Verb::updpad, 0);
    keys.keyDownPress = anyPressed(Verb::down, Verb::downdpad, 0);
    // get_input_ring writes neither this nor keyDismissP. An instance that calls only that one
    // finds both at 0.
    keys.keyR2P = pressed(Verb::buttonR2);
    keys.keyDismissP = pressed(Verb::special);
}
