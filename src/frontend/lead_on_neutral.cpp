// While there is no front end: its rooms lead on to the next, and Start in the last one to a fight.

#include "data/bout.h"
#include "data/room_names.h"
#include "engine/rooms.h"
#include "engine/world.h"
#include "input/key_state.h"
#include "shell/music.h"
#include "shell/transition.h"
#include "text/draw_text.h"

class oLeadOn : public Instance, public KeyState {
public:
    void onUpdate() override {
        if (inRoom(rm_intro)) {
            music.musicActive = true;
            goToRoom(rm_menu);
        }
        get_input(*this);
        if (!keyStart) return;
        bout.quickController1 = -1;
        Transition(rm_match);
    }
    void onDrawScreen() override { DrawNavHintRight("UI_Init_PressContinue"); }
};
static const Placeable<oLeadOn> placeable;
