/*
 * Keeps the one Settings object and lists its values by name for a Fields visitor. saveSettings
 * builds the file's text from this list, with the keys in the order of the calls; PotatoBackup and
 * ProgressTracking list the values nested under their own keys. The names are the file's keys, so
 * a renamed one no longer matches files already written.
 */
#include "shell/settings.h"

#include "engine/fields.h"

Settings settings;

// The key "grain" occurs in Settings too; the two stay apart because these values sit under
// gfxPotatoBackup.
void PotatoBackup::fields(Fields& f) {
    f("res", res);
    f("ao", ao);
    f("refl", refl);
    f("bloom", bloom);
    f("fxaa", fxaa);
    f("sharp", sharp);
    f("grade", grade);
    f("grain", grain);
}

void ProgressTracking::fields(Fields& f) {
    f("playedBully", playedBully);
    f("playedBalanced", playedBalanced);
    f("playedSlick", playedSlick);
    f("completedTutorial", completedTutorial);
}

// In the order of the settings file.
void Settings::fields(Fields& f) {
    // Moving a line changes the text that saveSettings compares, so the next save writes the file
    // again though no value changed.
    f("blood", blood);
    f("grain", grain);
    f("screenshake", screenshake);
    f("moveType", moveType);
    f("newPlayer", newPlayer);
    f("ropeToggle", ropeToggle);
    f("difficulty", difficulty).in(Difficulty::easy, Difficulty::hard);
    f("controllerConfig1", controllerConfig1);
    f("controllerConfig2", controllerConfig2);
    f("controllerIcons1", controllerIcons1);
    f("controllerIcons2", controllerIcons2);
    f("rumble", rumble);
    f("towelBoyFrequency", towelBoyFrequency).in(0, 1);
    f("fullscreen", fullscreen);
    f("fullscreenBorderless", fullscreenBorderless);
    f("fullscreenChosen", fullscreenChosen);
    f("fullscreenVer", fullscreenVer);
    f.whole("customControls1", customControls1);
    f.whole("customControls2", customControls2);
    f("currentVol", currentVol);
    f("commentaryVol", commentaryVol);
    f("SFXGain", SFXGain);
    f("UIGain", UIGain);
    f("hallOfFameFighters", hallOfFameFighters).upTo(hallOfFameSize);
    // Shares its upper bound with hallOfFameFighters, so both follow a change of hallOfFameSize.
    f("totalHOF", totalHOF).in(0, hallOfFameSize);
    f("hallOfFamePending", hallOfFamePending);
    f("customFighters", customFighters);
    f("progressTracking", progressTracking);
    f("locLanguage", locLanguage);
    f("HUD", HUD);
    f("fightResLow", fightResLow);
    f("fightResChosen", fightResChosen);
    f("fightResChecked", fightResChecked);
    f("replays", replays);
    f("gfxResScale", gfxResScale);
    f("gfxAO", gfxAO);
    f("gfxReflections", gfxReflections);
    f("gfxBloom", gfxBloom);
    f("gfxFXAA", gfxFXAA);
    f("gfxSharpen", gfxSharpen);
    f("gfxGrade", gfxGrade);
    f("touchOpacity", touchOpacity);
    f("touchSize", touchSize);
    f("gfxPotato", gfxPotato);
    f("gfxPotatoBackup", gfxPotatoBackup);
    f("touchLayout", touchLayout);
}
