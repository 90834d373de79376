// The player has won a belt, and shows it to the crowd until he has had enough.

#include "career/screens/continue_hint.h"
#include "data/room_names.h"
#include "data/sounds.h"
#include "engine/fields.h"
#include "engine/screen.h"
#include "engine/world.h"
#include "fight/art/figures.h"
#include "input/key_state.h"
#include "shell/ambience.h"
#include "shell/sfx.h"
#include "shell/transition.h"

class oChampion : public Instance, public KeyState {
public:
    void onCreate() override {
        stopHallAmbience();
        sound::play(audienceCheerLoop, {.loop = true, .gain = effectsGain()});
    }

    void onUpdate() override {
        get_input(*this);
        if (!keySelect) return;
        sound::stop(theChampionAudio);
        sound::stop(audienceCheerLoop);
        Transition(rm_aftermatch);
    }

    void onDraw() override { draw_winning_character(4, true); }

    void onDrawScreen() override {
        const KeepPen kept;
        drawContinueButton(canvasWidth / 2, canvasHeight - 24);
    }

    void fields(Fields& f) override { KeyState::fields(f); }
};

static const Placeable<oChampion> placeable;
