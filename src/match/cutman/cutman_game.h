#pragma once
// The cut-man's twenty seconds between two rounds of a professional bout. Each corner moves a tool
// over its boxer's face and presses it on what is swollen or cut. The right tool with the right
// pressure heals, all else hurts. Where nobody plays, the computer's cut-man does the work.
//
// The corner (match/flow/breaks.cpp) creates the game, counts its seconds and ends it. What stays
// are the wounds that it leaves on the boxers.

#include <array>
#include <string>

#include "engine/instance.h"
#include "engine/num.h"
#include "engine/sound.h"
#include "fight/boxer/wounds.h"
#include "input/tap_areas.h"
#include "match/match_record.h"

class pBoxer;

// ---- The face ----

struct FacePart {
    const char* name;   // in the boxer's wounds
    const char* label;  // the key of what it is called
    double x, y;        // from the neck
    Sprite zone;        // where it can be touched
    double FacialDamage::*damage;
    bool FacialBleeding::*bleeding;
    PerSide<double> EyeBlood::*bloodFrame;  // how far it has run
    Sprite swelling, cut, blood;
};
extern const std::array<FacePart, 4> faceParts;  // in the order in which a cut-man looks at them

class oDamageArea : public Instance {
public:
    int part = 0;
    void onDraw() override {}
    void fields(Fields& f) override;
};

class oCornerPlayer : public Instance {
public:
    int side = 0;
    int skinCol = 0, hairCol = 0, faceStyle = 0, hairStyle = 0;
    double winceOff = 0;      // it hurts: he jerks up and down
    bool alreadyCut = false;  // a cut was seen: the blood on his chest stays
    std::array<Ref<oDamageArea>, 4> damageAreas;

    void sitDown(int side);
    void onUpdate() override;
    void onDraw() override;
    void onDestroy() override;
    void fields(Fields& f) override;

private:
    void placeAreas();
};

// ---- The tools ----

namespace CutmanTool {
enum { swell, cut };  // cold iron and cotton
}

// What a corner does with its tool in one frame.
struct CutmanInput {
    double xinput = 0, yinput = 0;  // only the direction counts
    int swapmode = 0;
    bool applyinput = false, disposeinput = false;
};

class oCornerArm : public Instance {
public:
    static constexpr double maxSpd = 0.95, accel = 0.3, drag = 0.2, radius = 4;
    static constexpr double pressureMax = 100, saturationMax = 10;
    static constexpr double touches = 20, heals = 40, hurts = 75;  // from this pressure on
    static constexpr int disposeTimerInit = 60;

    int side = 0;
    int state = 0;  // 0 in use, 1 a fresh one is taken
    double hspd = 0, vspd = 0;
    int mode = CutmanTool::swell;
    double pressure = 0;
    std::array<double, 2> saturation = {};  // how used up each tool is
    int disposeTimer = disposeTimerInit;
    bool blinking = false;
    int area = -1;  // the part of the face under it

    void takeSide(int side);
    void onUpdate() override;
    void onDraw() override;
    void onCleanUp() override;
    void fields(Fields& f) override;

    void obey(const CutmanInput& input);
    bool usedUp() const { return num::ge(saturation[mode], saturationMax); }

private:
    void blink();
    void greet();
    void feel();   // what pressing it does, wherever it is
    void treat();  // and what it does to the part under it
    void noteBleeding();
    void complain();
    void remind(Sounds lines, int& next);
    void sizzle(bool on);

    Timer blinkTimer{this, &oCornerArm::blink};
    Timer greetTimer{this, &oCornerArm::greet};
    int swapLine = 0, sorryLine = 0, gruntLine = 0, bloodLine = 0;
    int gruntTimer = 100, bloodTimer = 60;
    bool firstContact = false, firstTouchedFace = false;
    Voice sizzling, grunting;

    double opacity = 0.15, pressureJitter = 0, yadd = 0;
};

// ---- The game ----

// The computer's cut-men, one for each corner.
struct CutmanMind {
    PerSide<double> aiSkill = {0.75, 0.75};
    PerSide<std::string> aiTargetKey;  // the part he treats, by name
    PerSide<int> aiRetargetTimer = {}, aiSwapCooldown = {};
    PerSide<double> aiAimOffX = {}, aiAimOffY = {};
    PerSide<double> aiPressureTarget = {60, 60}, aiPressPhase = {};
    PerSide<int> aiPressHold = {}, aiLeanTimer = {};  // now and then he leans on it

    void fields(Fields& f);
};

class oCornerMiniGame : public Instance, public CutmanMind {
public:
    Ref<pBoxer> p1, p2;
    PerSide<Ref<oCornerPlayer>> player;
    PerSide<Ref<oCornerArm>> cornerArm;
    PerSide<double> startHeld = {};  // who agrees to skip the rest; 100: for good
    bool playSong = false;
    TapAreas ready;  // where a finger ends the lesson

    void onCreate() override;
    void onUpdate() override;
    void onDraw() override;        // what lies behind the faces
    void onDrawScreen() override;  // what the players have to know
    void onDestroy() override;
    void fields(Fields& f) override;

    pBoxer& boxerOf(int side) const { return side == 0 ? *p1 : *p2; }
    bool cm_is_cpu(int side) const;
    // A computer's corner with nothing to do hides its tool.
    bool isIdle(int side) const;

private:
    bool explain();
    void CornerGame(int side);
    void agreeToSkip(int side);
    void skip();
};

// ---- Its rules ----

// The part of the face that a tool touches; -1: none.
int partUnder(const oCornerArm& arm);
// What a frame of pressure adds to a part's damage.
double damageFromPressure(double damage, bool bleeding, double damageThresh, int mode,
                          double pressure);

CutmanInput cm_ai_input(oCornerMiniGame& game, int side);
// What the computer's cut-man would have healed in the frames that were skipped.
void cm_skip_heal(oCornerMiniGame& game, int side, int frames);
