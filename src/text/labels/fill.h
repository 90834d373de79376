#pragma once
// How labels get their texts. For the sources that fill them; screens don't need it.

#include "text/labels/screen_labels.h"
#include "text/terms.h"

// Fills a list with the texts of the keys that begin and end alike.
template <std::size_t count>
void fill(std::array<std::string, count>& texts, const char* begin,
          const char* const (&words)[count], const char* end = "") {
    for (std::size_t i = 0; i < count; ++i) texts[i] = Loc(std::string(begin) + words[i] + end);
}

// Fills the labels of one screen, or without one those of all of its kind.
template <class Kind>
void refresh(Kind* screen, void (*fillLabels)(Kind&)) {
    if (screen) return fillLabels(*screen);
    for (ScreenLabels<Kind>* one : ScreenLabels<Kind>::living) fillLabels(static_cast<Kind&>(*one));
}

// ---- Words that several screens use ----

inline void fillSkills(Texts<6>& texts, const char* begin = "UI_Skill_") {
    fill(texts, begin, {"Speed", "Power", "Agility", "Stamina", "Heart", "Grit"});
}
inline void fillStyles(Texts<3>& texts) {
    fill(texts, "UI_Style_", {"Balanced", "Slick", "Bully"});
}
inline void fillPatterns(Texts<2>& texts) { fill(texts, "UI_Char_Pattern", {"Solid", "Stripe"}); }
inline void fillYesNo(Texts<2>& texts) { fill(texts, "UI_Common_", {"Yes", "No"}); }
inline void fillTypes(Texts<8>& texts) {
    for (int i = 0; i < 8; ++i) texts[i] = LocF("UI_Char_TypeNumber", i + 1);
}
inline void fillDisplay(Texts<9>& texts) {
    fill(texts, "UI_Options_",
         {"ShowFrontRopes", "Screenshake", "Blood", "Grain", "ShowHUD", "TowelBoyFrequency",
          "Fullscreen", "GameResolution", "Replays"});
}
inline void fillAudio(Texts<4>& texts) {
    fill(texts, "UI_Options_", {"MusicGain", "CommentaryGain", "SFXGain", "UIGain"});
}
