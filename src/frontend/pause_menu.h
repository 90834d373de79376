#pragma once
// The pause menu over a bout, for the player who paused it, and the options over the career's hub.

#include "engine/instance.h"
#include "engine/sound.h"
#include "frontend/option_pages.h"
#include "input/key_state.h"
#include "text/confirm.h"
#include "text/labels/pause_menu.h"

class oPauseMenu : public Instance,
                   public KeyState,
                   public ConfirmState,
                   public PauseMenuLabels,
                   public OptionPages {
public:
    enum {
        mainScreen = 0,
        optionsList = 1,
        displayPage = 2,
        audioPage = 3,
        gamePage = 4,
        graphicsPage = 50
    };
    int state = mainScreen;
    int mainIndex = 0;
    bool skipInputFrame = false;  // so that the press that opened it does nothing more
    bool padLost = false;         // by the one who paused, so the other one can close it, too

    // Who leaves a bout alone for too long is missed, once.
    static constexpr int pauseFunnyTimerInit = 2400;
    int pauseFunnyTimer = pauseFunnyTimerInit;
    bool pauseFunnyGag = false;  // he was, or nobody misses him
    Voice pauseSound, pausedABunchSound;

    void onCreate() override;
    void onPadLost(int pad) override;
    void onUpdate() override;
    void onDraw() override {}
    void onDrawScreen() override;
    void onCleanUp() override;
    void fields(Fields& f) override;

    void showOverHub();

private:
    void missPlayer();
    void resume();
    void updateMain();
    void updateOptions();
    void throwTowel();

    void drawMain();
    void drawOptions();
};
