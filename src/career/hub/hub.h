#pragma once
// The hub: all of a career that happens outside the ring. It shows one screen at a time, `state`.
//
// A screen is a header with a small struct, which is one of the hub's bases, and two functions,
// which stand in the table of hub.cpp:
//
//     void updateHealth(oCareer& hub) {
//         if (hub.keyBack) hub.backToMenu();
//     }
//
// An update runs only when the player may act: the keys are read, and no pop-up, pause menu or
// trainer holds the hub. The drawing runs in every frame, on the canvas, where letters stay sharp.
// The hub is made anew at each return to its room; what must last longer lives in the career's
// records.

#include "career/computer/desktop.h"
#include "career/computer/gambling.h"
#include "career/computer/inbox.h"
#include "career/computer/jobs.h"
#include "career/computer/licences.h"
#include "career/computer/meal_plan.h"
#include "career/computer/shop_page.h"
#include "career/computer/web_menus.h"
#include "career/home/appearance.h"
#include "career/home/champions.h"
#include "career/home/creation.h"
#include "career/home/fridge.h"
#include "career/home/gym_entry.h"
#include "career/home/health.h"
#include "career/home/manuals.h"
#include "career/home/skills.h"
#include "career/hub/bag.h"
#include "career/hub/card.h"
#include "career/hub/checks.h"
#include "career/hub/day_change.h"
#include "career/hub/menu.h"
#include "career/hub/retire_prompt.h"
#include "career/hub/schedule.h"
#include "career/hub/state.h"
#include "career/hub/sunday.h"
#include "career/hub/weigh_in.h"
#include "engine/instance.h"
#include "input/key_state.h"
#include "shell/menu_nav.h"
#include "text/labels/career.h"

class oCareer : public Instance,
                public KeyState,
                public CareerLabels,
                // The week
                public HubMenu,
                public DayChange,
                public SundaySequence,
                public ScheduleList,
                public FightCard,
                public BagTab,
                public WeighIn,
                public FightWeekChecks,
                public RetirePrompt,
                // At home
                public Creation,
                public SkillsScreen,
                public AppearanceScreen,
                public HealthScreen,
                public FridgeScreen,
                public GymEntry,
                public ChampionsScreen,
                public ManualsScreen,
                // At the computer
                public Desktop,
                public InboxScreen,
                public WebMenus,
                public ShopPages,
                public LicencePage,
                public MealPlanPage,
                public JobsBoard,
                public GamblingMenu {
public:
    HubState state = HubState::menu;

    // Frames until the keys are read again. The trainer keeps it full while he talks.
    static constexpr int inputTimerInit = 10;
    int inputTimer = inputTimerInit;
    bool canUseInput = false;
    int setupTimer = 15;  // and after those, once, frames until the first screen runs
    bool setupDone = false;

    // What the screens share
    NavRepeatState navUD, navLR;
    static constexpr double fullHold = 100;
    double skillHeld = 0;          // how long a button has been held, up to that
    bool playBlockedSound = true;  // this hold hasn't been refused yet
    double tick = 0;               // pulse of the tour's frames: 2 each second, then fading
    double tick2 = 1;              // of pips that blink: 1 twice a second
    double xscroll = 0;            // of the strip under the banner

    // Start asks whether to skip the guided tour.
    bool confirmDisplayPause = false;
    int confirmIndexPause = 0;

    void show(HubState screen);  // a hold begins anew there
    void backToMenu();           // with the sound of Back
    // Called in each frame for a button that must be held: true when `step` by step it has come to
    // a full hold.
    bool holds(bool key, double step);

    bool asks() const { return confirmDisplay || confirmDisplayPause; }  // a prompt shows
    // While the prompt shows: moves its cursor, and tells what the player has answered in this
    // frame. Back is a no. It stays open until ConfirmMenuEnable() closes it.
    enum class Answer { none, yes, no };
    Answer answer();

    // Saves, and leaves for the main menu; on the guided tour, skips the rest of it. Who can't be
    // saved stays the first time.
    void exitOrSkipTour();

    void onCreate() override;
    void onUpdate() override;
    void onDraw() override;
    void onDrawScreen() override;
    void onCleanUp() override;
    void labelsFilled() override;
    void fields(Fields& f) override;

    Timer dayEnd{this, &oCareer::endDay};
    Timer scrollPause{this, &oCareer::allowScroll};

private:
    void keepUp();
    bool takesInput();
    bool leavesUnsaved = false;  // when he asks once more

    void endDay();
    void allowScroll() { scrolling = true; }
    void pulseFrames();
    void pulsePips();
    void animateHacker();
    Timer framePulse{this, &oCareer::pulseFrames};
    Timer pipPulse{this, &oCareer::pulsePips};
    Timer hackerPulse{this, &oCareer::animateHacker};
};
