// While there is no quick fight: Start in its room leads to a bout.

#include "data/bout.h"
#include "data/room_names.h"
#include "engine/world.h"
#include "input/key_state.h"
#include "shell/transition.h"
#include "text/draw_text.h"

class oLeadOn : public Instance, public KeyState {
public:
    void onUpdate() override {
        get_input(*this);
        if (!keyStart) return;
        bout.quickController1 = -1;
        Transition(rm_match);
    }
    void onDrawScreen() override { DrawNavHintRight("UI_Init_PressContinue"); }
};
static const Placeable<oLeadOn> placeable;
