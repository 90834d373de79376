#pragma once
// What the player chose in the options, and what outlives his careers: the hall of fame and his
// own fighters. Every change is saved at once.

#include <optional>
#include <string>
#include <vector>

#include "data/records.h"
#include "input/custom_scheme.h"
#include "input/touch_layout.h"

enum class Difficulty { easy, normal, hard };

// The options that potato mode switches off, as they were.
struct PotatoBackup {
    int res = 100;
    int ao = 1;
    int refl = 1;
    int bloom = 1;
    int fxaa = 1;
    int sharp = 0;
    int grade = 1;
    bool grain = true;

    void fields(Fields& f);
};

// With which boxing styles the control tutorial was played.
struct ProgressTracking {
    bool playedBully = false;
    bool playedBalanced = false;
    bool playedSlick = false;
    bool completedTutorial = false;

    void fields(Fields& f);
};

struct Settings {
    // Picture
    bool blood = true;
    bool grain = true;
    bool screenshake = true;
    bool ropeToggle = true;  // the ropes in front are drawn
    bool HUD = true;
    bool replays = true;  // of knockdowns
    bool fullscreen = false;
    bool fullscreenBorderless = false;
    bool fullscreenChosen = false;
    int fullscreenVer = 0;
    bool fightResLow = false;  // performance rather than fidelity
    bool fightResChosen = false;
    bool fightResChecked = false;
    int gfxResScale = 100;   // per cent
    int gfxAO = 1;           // 0 to 2
    int gfxReflections = 1;  // 0 or 1, as the rest
    int gfxBloom = 1;        // 0 to 2
    int gfxFXAA = 1;
    int gfxSharpen = 0;
    int gfxGrade = 1;
    int gfxPotato = 0;
    std::optional<PotatoBackup> gfxPotatoBackup;

    // Control
    int controllerConfig1 = 4;  // 4 Classic, 0 Thudders, 5 Custom
    int controllerConfig2 = 4;
    int controllerIcons1 = 0;  // 0 automatic
    int controllerIcons2 = 0;
    int rumble = 1;
    CustomScheme customControls1;
    CustomScheme customControls2;
    int touchOpacity = 60;  // per cent
    int touchSize = 100;    // per cent
    TouchLayout touchLayout = {{touchLayoutMark, {}}};

    // Sound
    double currentVol = 0.2;  // music
    double commentaryVol = 0.5;
    double SFXGain = 2;
    double UIGain = 2;

    // Play. A career brings a moveType and a newPlayer of its own.
    Difficulty difficulty = Difficulty::normal;
    int moveType = 1;           // 0 tap to move, 1 hold to move
    bool newPlayer = true;      // is guided
    int towelBoyFrequency = 0;  // 0 standard, 1 few tips
    ProgressTracking progressTracking;
    std::string locLanguage;  // empty: the system's

    // Keepsakes
    std::vector<RecordFighterHOF> hallOfFameFighters;  // at most 15
    std::vector<RecordFighterHOF> hallOfFamePending;   // wait because the hall was full
    int totalHOF = 10;
    std::vector<FighterRef> customFighters;

    void fields(Fields& f);
};

extern Settings settings;
