#pragma once
// Every text that the player sees stands in assets/texts, in twelve languages, and is looked up
// by its key.
//
//     Loc("UI_Menu_Options")
//     LocF("UI_Career_Week", 7)      "{0}" in the text becomes 7
//
// A key without a text in the player's language gives the English one, and without that the key
// itself. "{icon:accept}" in a text becomes the picture of the player's own button: such texts are
// drawn as markup. LocF shows what it puts into a text as it is, since players' names may hold
// anything; what is to be obeyed goes in as Markup{...}.

#include <initializer_list>
#include <string>
#include <string_view>
#include <type_traits>
#include <vector>

std::string Loc(std::string_view key, int player = 0);

// What fills a place in a text: a number, a text, or markup that is to be obeyed.
struct Markup {
    std::string text;
};
struct LocValue {
    LocValue(std::string_view text);
    LocValue(const std::string& text) : LocValue(std::string_view(text)) {}
    LocValue(const char* text) : LocValue(std::string_view(text)) {}
    LocValue(Markup markup) : text(std::move(markup.text)) {}
    template <class Number>
    requires std::is_arithmetic_v<Number> LocValue(Number number) : text(written(double(number))) {}

    static std::string written(double number);  // 7, 2.5
    std::string text;
};
std::string LocF(std::string_view key, std::initializer_list<LocValue> values);
template <class... Values>
std::string LocF(std::string_view key, const Values&... values) {
    return LocF(key, std::initializer_list<LocValue>{LocValue(values)...});
}

std::string LocRaw(std::string_view key);  // without button pictures
std::string LocExpandIcons(std::string_view text, int player = 0);
std::string LocIconTag(std::string_view name, int player = 0);

// ---- Languages: "en", "de", "zh-hans" ----

// False when the game doesn't have this language. Who changes it refreshes the labels afterwards:
// LocRefreshAfterLanguageChange in text/labels.h.
bool LocSetLanguage(std::string_view code);
bool LocApplySavedLanguage();  // the one in the settings, if the player chose one
const std::string& LocGetLanguage();
int LocGetLanguageIndex(std::string_view code = "");  // the current one's when left out
std::string LocGetLanguageNativeName(std::string_view code);
const std::vector<std::string>& allLanguages();  // in the order of the options' row

// Reads the texts and chooses the system's language; the first lookup does it too.
void LocInit();
// Reads the text of another terms file instead, for tests.
void useTermsFile(std::string file);
