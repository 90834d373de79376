#include "shell/settings.h"

#include "engine/fields.h"

Settings settings;

void PotatoBackup::fields(Fields& f) {
    f("res", res).in(50, 100);
    f("ao", ao).in(0, 2);
    f("refl", refl).in(0, 1);
    f("bloom", bloom).in(0, 2);
    f("fxaa", fxaa).in(0, 1);
    f("sharp", sharp).in(0, 1);
    f("grade", grade).in(0, 1);
    f("grain", grain);
}

void ProgressTracking::fields(Fields& f) {
    f("playedBully", playedBully);
    f("playedBalanced", playedBalanced);
    f("playedSlick", playedSlick);
    f("completedTutorial", completedTutorial);
}

// Numbers that a rule of their own brings back into range have none here.
void Settings::fields(Fields& f) {
    f("blood", blood);
    f("grain", grain);
    f("screenshake", screenshake);
    f("ropeToggle", ropeToggle);
    f("HUD", HUD);
    f("replays", replays);
    f("fullscreen", fullscreen);
    f("fullscreenBorderless", fullscreenBorderless);
    f("fullscreenChosen", fullscreenChosen);
    f("fullscreenVer", fullscreenVer);
    f("fightResLow", fightResLow);
    f("fightResChosen", fightResChosen);
    f("fightResChecked", fightResChecked);
    f("gfxResScale", gfxResScale);
    f("gfxAO", gfxAO);
    f("gfxReflections", gfxReflections);
    f("gfxBloom", gfxBloom);
    f("gfxFXAA", gfxFXAA);
    f("gfxSharpen", gfxSharpen);
    f("gfxGrade", gfxGrade);
    f("gfxPotato", gfxPotato).in(0, 1);
    f("gfxPotatoBackup", gfxPotatoBackup);

    f("controllerConfig1", controllerConfig1);
    f("controllerConfig2", controllerConfig2);
    f("controllerIcons1", controllerIcons1);
    f("controllerIcons2", controllerIcons2);
    f("rumble", rumble).in(0, 1);
    f("customControls1", customControls1);
    f("customControls2", customControls2);
    f("touchOpacity", touchOpacity);
    f("touchSize", touchSize);
    f("touchLayout", touchLayout);

    f("currentVol", currentVol).in(0, 1);
    f("commentaryVol", commentaryVol).in(0, 1);
    f("SFXGain", SFXGain).in(0, 2);
    f("UIGain", UIGain).in(0, 2);

    f("difficulty", difficulty).in(Difficulty::easy, Difficulty::hard);
    f("moveType", moveType).in(0, 1);
    f("newPlayer", newPlayer);
    f("towelBoyFrequency", towelBoyFrequency).in(0, 1);
    f("progressTracking", progressTracking);
    f("locLanguage", locLanguage);

    f("hallOfFameFighters", hallOfFameFighters).upTo(hallOfFameSize);
    f("hallOfFamePending", hallOfFamePending);
    f("totalHOF", totalHOF);
    f("customFighters", customFighters);
}
