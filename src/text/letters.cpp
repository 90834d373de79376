/*
 * Writes text as the player's language does: letter case, digit groups, decimal sign, colon and
 * weekdays. Changes of case run sign by sign through changed(), which takes the rule as a function
 * and a flag for Turkish. The rest asks manner(), which finds the language's row at each call, so
 * nothing here needs a refresh when the language changes. The key tables at the end are indexed
 * unchecked, so callers must keep to the ranges in the header.
 */
#include "text/letters.h"

#include <algorithm>
#include <cmath>

#include "engine/utf8.h"
#include "text/labels.h"
#include "text/terms.h"

static bool isTurkish() { return LocGetLanguage() == "tr"; }

// In a text ß becomes SS, and ÿ stays small.
static char32_t upper(char32_t sign, bool turkish) {
    return sign == U'ß' || sign == U'ÿ' ? sign : capital(sign, turkish);
}

static char32_t lower(char32_t sign, bool turkish) {
    // Must come before the range A to Z, which would give Turkish a dotted i.
    if (sign == U'I' && turkish) return U'ı';
    if (sign >= U'A' && sign <= U'Z') return sign + 32;
    // The multiplication sign lies amid these capitals but is no letter; adding 32 would make it a
    // division sign.
    if (sign >= U'À' && sign <= U'Þ' && sign != U'×') return sign + 32;
    if (sign >= U'А' && sign <= U'Я') return sign + 32;
    if (sign == U'Ё') return U'ё';
    // These two have their small form right behind them, not 32 further on.
    if (sign == U'Ğ' || sign == U'Ş') return sign + 1;
    return sign == U'İ' ? U'i' : sign;
}

// Works on whole signs, not bytes, so letters of several bytes survive. The default for turkish is
// evaluated at each call and so follows the current language.
static std::string changed(std::string_view text, char32_t (*change)(char32_t, bool),
                           bool turkish = isTurkish()) {
    std::string result;
    for (std::size_t at = 0; at < text.size();)
        appendSign(result, change(nextSign(text, at), turkish));
    return result;
}

std::string LocUpper(std::string_view text) {
    std::string capitals = changed(text, upper);
    // A rule returns one sign for one sign, so the doubling has to happen afterwards: "Straße" is
    // "STRAßE" here and leaves as "STRASSE".
    for (std::size_t at = 0; (at = capitals.find("ß", at)) != capitals.npos;)
        capitals.replace(at, std::string_view("ß").size(), "SS");
    return capitals;
}
std::string LocLower(std::string_view text) { return changed(text, lower); }
// Passes false for Turkish, so the player's language has no influence on how a name looks.
std::string nameInCapitals(std::string_view name) { return changed(name, capital, false); }

struct Manner {
    std::string_view language;
    const char* thousands;
    std::string (*dayInSentence)(std::string_view day);
    const char* colon = ":";
    bool halfOfDayFirst = false;
};

// In Spanish, Portuguese, French and Italian only A to Z become small.
static std::string plainLower(std::string_view text) {
    std::string result(text);
    // Going byte by byte is fine in UTF-8: the bytes of longer signs lie outside A to Z and stay
    // as they are.
    for (char& sign : result) {
        if (sign >= 'A' && sign <= 'Z') sign += 32;
    }
    return result;
}
static std::string same(std::string_view text) { return std::string(text); }

// The language must match a row exactly; any other, English included, gets the last one, with
// commas and unchanged weekdays.
static const Manner& manner() {
    static constexpr Manner manners[] = {
        {"es", ".", plainLower},
        {"pt", ".", plainLower},
        {"fr", " ", plainLower, "\u00a0:"},
        {"it", ".", plainLower},
        {"de", ".", same},
        {"ru", " ", LocLower},
        {"tr", ".", LocLower, ":", true},
        {"zh-hans", ",", same, "：", true},
        {"zh-hant", ",", same, "：", true},
        {"ja", ",", same, "：", true},
        {"ko", ",", same, ":", true},
    };
    static constexpr Manner other = {"", ",", same};
    const std::string& language = LocGetLanguage();
    for (const Manner& one : manners) {
        if (one.language == language) return one;
    }
    return other;
}

const char* LocThousandsSep() { return manner().thousands; }

// Rounds down, also below zero: -1234.5 becomes -1,235. Separators go in from the right, so places
// still to come don't shift: 1234567 gets one at 4, then at 1. The minus is added last, so that it
// isn't counted as a digit.
std::string LocThousands(double number) {
    std::string digits = LocValue::written(std::abs(std::floor(number)));
    for (int at = int(digits.size()) - 3; at > 0; at -= 3) digits.insert(at, LocThousandsSep());
    return number < 0 ? "-" + digits : digits;
}

std::string tenthsText(double number) {
    // Even the largest double has 309 digits before the point, so this is long enough.
    char text[400];
    std::snprintf(text, sizeof text, "%.1f", number);
    std::string result = text;
    // The decimal sign follows from the separator: where thousands don't take a comma, 2.5 is
    // written 2,5.
    if (LocThousandsSep() != std::string_view(",")) std::ranges::replace(result, '.', ',');
    return result;
}

const char* colonSign() { return manner().colon; }
bool halfOfDayComesFirst() { return manner().halfOfDayFirst; }

// Takes the weekday from the global labels, which must be filled by then.
std::string LocDayInSentence(int day) { return manner().dayInSentence(labels.daysOfWeek[day]); }

// The order is that of fillSkills in fill.h, so one index fits both.
const char* skillKey(int skill) {
    static constexpr const char* keys[] = {"UI_Skill_Speed",   "UI_Skill_Power", "UI_Skill_Agility",
                                           "UI_Skill_Stamina", "UI_Skill_Heart", "UI_Skill_Grit"};
    return keys[skill];
}

std::string skillText(int skill) { return Loc(skillKey(skill)); }

std::string LocSkillShort(int skill) {
    static constexpr const char* keys[] = {"UI_Skill_SpeedShort",   "UI_Skill_PowerShort",
                                           "UI_Skill_AgilityShort", "UI_Skill_StaminaShort",
                                           "UI_Skill_HeartShort",   "UI_Skill_GritShort"};
    return Loc(keys[skill]);
}

std::string LocVitalPartShort(int part) {
    static constexpr const char* keys[] = {
        "UI_Vitals_PartHeadShort",     "UI_Vitals_PartJawShort",      "UI_Vitals_PartBodyShort",
        "UI_Vitals_PartLeftArmShort",  "UI_Vitals_PartRightArmShort", "UI_Vitals_PartLeftHandShort",
        "UI_Vitals_PartRightHandShort"};
    return Loc(keys[part]);
}
