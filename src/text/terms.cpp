/*
 * Keeps the texts of the known languages in memory at once and finds them by key. The first lookup
 * loads a tab-separated file, whose header says which column holds which language. The texts stay
 * in that one string, and the table holds views into it, so changing the language means no more
 * than reading another column. On top of the plain lookup, one layer exchanges icon tags for the
 * player's buttons and another fills the numbered places. They share one static state, which also
 * remembers what has been reported as missing.
 */
#include "text/terms.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <cstdio>
#include <cstdlib>
#include <optional>
#include <unordered_map>
#include <unordered_set>

#include "engine/draw.h"
#include "engine/files.h"
#include "engine/log.h"
#include "input/glyphs.h"
#include "input/verbs.h"
#include "shell/settings.h"
#include "text/fonts.h"

struct Language {
    std::string_view column;  // in the terms file
    std::string_view code;
    std::string_view nativeName;
};
// A row's position here is also its position in a Term and the value of LoadedTerms::column. If
// the English row moves, `english` must change with it.
static constexpr Language known[] = {
    {"English", "en", "English"},
    {"Spanish", "es", "Español"},
    {"Portuguese", "pt", "Português"},
    {"French", "fr", "Français"},
    {"Italian", "it", "Italiano"},
    {"German", "de", "Deutsch"},
    {"Russian", "ru", "Русский"},
    {"Turkish", "tr", "Türkçe"},
    {"ChineseSimplified", "zh-hans", "简体中文"},
    {"ChineseTraditional", "zh-hant", "繁體中文"},
    {"Japanese", "ja", "日本語"},
    {"Korean", "ko", "한국어"},
};
constexpr int english = 0;

// A key's text in each known language.
using Term = std::array<std::string_view, std::size(known)>;

struct LoadedTerms {
    // byKey holds views into this string, so it can't be replaced or resized while the table is in
    // use.
    std::string file;  // where all keys and texts lie
    std::unordered_map<std::string_view, Term> byKey;
    // English is listed even when the file has no column for it; the others follow in the order of
    // the header.
    std::vector<std::string> languages = {"en"};
    std::string language = "en";
    int column = english;  // of the current language, among the known ones
    // What was already logged, so that a text drawn in every frame is reported once.
    std::unordered_set<std::string> missing, missingIcons;
};
static LoadedTerms terms;
static bool isLoaded = false;
static const std::string termsPath = "loc/loc_terms.tsv";

// ---- Reading the texts ----

// Takes the part of a text before a sign off it, and the sign.
static std::string_view cut(std::string_view& rest, char sign) {
    // Without the sign, the whole rest is the part and nothing remains. "a\tb" gives "a" and
    // leaves "b".
    const std::size_t end = std::min(rest.find(sign), rest.size());
    const std::string_view part = rest.substr(0, end);
    rest.remove_prefix(std::min(end + 1, rest.size()));
    return part;
}

static std::string_view nextLine(std::string_view& rest) {
    std::string_view line = cut(rest, '\n');
    if (line.ends_with('\r')) line.remove_suffix(1);
    return line;
}

static std::vector<std::string_view> cells(std::string_view line) {
    // One cell more than there are tabs, so empty cells keep their column: "a\t\tb" gives "a", ""
    // and "b".
    std::vector<std::string_view> all(std::size_t(std::ranges::count(line, '\t')) + 1);
    for (std::string_view& cell : all) cell = cut(line, '\t');
    return all;
}

// Makes each \n of a cell a line break, in the place where the cell lies.
static std::string_view withLineBreaks(std::string_view cell) {
    if (cell.find("\\n") == cell.npos) return cell;
    // The offset leads from the read-only view to the same place in the writable file. Since two
    // signs become one, writing never overtakes reading, and the shorter text fits where the cell
    // was.
    char* const begin = terms.file.data() + (cell.data() - terms.file.data());
    char* end = begin;
    for (std::size_t i = 0; i < cell.size(); ++i) {
        const bool isBreak = cell.substr(i).starts_with("\\n");
        *end++ = isBreak ? '\n' : cell[i];
        i += isBreak;
    }
    return {begin, std::size_t(end - begin)};
}

static void useLanguage(std::string_view code) {
    terms.language = code;
    // The code must be a known one, or the column would lie past the end of a Term. Callers first
    // look it up in terms.languages, which holds none but known codes.
    terms.column = int(std::ranges::find(known, code, &Language::code) - known);
}

// "de" of de_DE.UTF-8. Chinese is written in two ways, and the region says which.
static std::string preferredLanguage() {
    std::string_view locale;
    // The last one that is set and not empty wins, so LC_ALL goes before LC_MESSAGES, and that
    // before LANG.
    for (const char* name : {"LANG", "LC_MESSAGES", "LC_ALL"}) {
        const char* value = std::getenv(name);
        if (value && *value) locale = value;
    }
    // de_DE.UTF-8 becomes de_DE; the cut then takes "de" as the code and leaves "DE", the region,
    // in `locale` for the choice at the end.
    locale = locale.substr(0, locale.find_first_of(".@"));
    std::string code(cut(locale, '_'));

    const std::string choice = "loc_language.txt";
    logLine("LOC: debug language file checked at " + files::inSaveArea(choice));
    // The first file that can be read ends the search, the save area's before the game's. If its
    // first line is empty, the code from the environment stays.
    for (const std::string& path : {files::inSaveArea(choice), files::inGameData(choice)}) {
        const std::optional<std::string> text = files::read(path);
        if (!text) continue;
        std::string wanted = text->substr(0, text->find('\n'));
        std::erase_if(wanted, [](char sign) { return sign == '\r' || sign == ' '; });
        for (char& sign : wanted) sign += sign >= 'A' && sign <= 'Z' ? 'a' - 'A' : 0;
        if (!wanted.empty()) {
            logLine("LOC: language override from " + path + " = " + wanted);
            code = wanted;
        }
        break;
    }
    // A bare "zh" from the override file also comes here and takes its region from the
    // environment. zh_TW gives zh-hant, zh_CN or no region zh-hans.
    if (code != "zh") return code;
    return locale == "TW" || locale == "HK" || locale == "MO" ? "zh-hant" : "zh-hans";
}

// Reads the file's first line: which languages there are, and in which columns.
struct Columns {
    int key = -1;
    std::vector<int> language;  // of each column; -1: none
};
static Columns readColumns(std::string_view header) {
    Columns columns;
    for (std::string_view name : cells(header)) {
        // Each cell adds one entry to `language`, known or not, so its size is the index of the
        // column being read.
        if (name == "Keys") columns.key = int(columns.language.size());
        const Language* found = std::ranges::find(known, name, &Language::column);
        const bool isLanguage = found != std::end(known);
        columns.language.push_back(isLanguage ? int(found - known) : -1);
        if (isLanguage && !std::ranges::count(terms.languages, found->code))
            terms.languages.emplace_back(found->code);
    }
    return columns;
}

static void readTerms(std::string_view wantedLanguage) {
    std::string_view rest = terms.file;
    // The byte order mark takes three bytes in UTF-8. Left in place it would belong to the first
    // column's name, and "Keys" would not be recognised there.
    if (rest.starts_with("\uFEFF")) rest.remove_prefix(3);
    const Columns columns = readColumns(nextLine(rest));
    if (columns.key < 0) return logLine("LOC ERROR: no 'Keys' column in " + termsPath);

    int count = 0;
    while (!rest.empty()) {
        const std::vector<std::string_view> row = cells(nextLine(rest));
        // Skips blank lines and rows that end before the key column.
        if (int(row.size()) <= columns.key || row[columns.key].empty()) continue;
        Term term;
        // Cells beyond the header are ignored. Cells that a short row lacks stay empty, which the
        // lookup treats as untranslated.
        for (std::size_t i = 0; i < std::min(row.size(), columns.language.size()); ++i) {
            if (columns.language[i] >= 0) term[columns.language[i]] = withLineBreaks(row[i]);
        }
        const std::string_view key = row[columns.key];
        // A repeated key replaces the whole earlier row, its other languages included, and both
        // rows are counted.
        const bool isNew = terms.byKey.insert_or_assign(key, term).second;
        if (!isNew) logLine("LOC WARNING: duplicate key " + std::string(key));
        ++count;
    }
    // A language that the file doesn't have, such as the "C" of a plain locale, leaves English in
    // use.
    if (std::ranges::count(terms.languages, wantedLanguage)) useLanguage(wantedLanguage);
    logLine("LOC: loaded " + std::to_string(count) + " terms, language=" + terms.language);
}

void LocInit() {
    if (isLoaded) return;
    // Set before reading, so that a missing file is tried and logged once and not at every lookup.
    isLoaded = true;
    const std::string wanted = preferredLanguage();
    std::optional<std::string> file = files::read(files::inGameData(termsPath));
    if (!file) return logLine("LOC ERROR: " + termsPath + " not found - falling back to term keys");
    // The string must be in its final place before it is read, since the table's views point into
    // it.
    terms.file = std::move(*file);
    readTerms(wanted);
}

void useTermsFile(std::string file) {
    // Drops the old table together with its string, and the lists of what was missing. isLoaded
    // then keeps LocInit from reading the game's own file over this one.
    terms = {};
    terms.file = std::move(file);
    isLoaded = true;
    readTerms(preferredLanguage());
}

// ---- Looking up ----

std::string LocRaw(std::string_view key) {
    LocInit();
    if (const auto found = terms.byKey.find(key); found != terms.byKey.end()) {
        const Term& term = found->second;
        const std::string_view text =
            term[terms.column].empty() ? term[english] : term[terms.column];
        if (!text.empty()) return std::string(text);
    }
    // A key that is in the file but has neither text comes here as well.
    if (terms.missing.emplace(key).second) logLine("LOC MISSING: " + std::string(key));
    return std::string(key);
}

std::string Loc(std::string_view key, int player) {
    std::string text = LocRaw(key);
    return text.find("{icon:") == text.npos ? text : LocExpandIcons(text, player);
}

std::string LocValue::written(double number) {
    // The largest double has 309 digits before the point, so even that fits with sign and
    // decimals.
    char text[400];
    std::snprintf(text, sizeof text, "%.2f", number);
    // "2.50" becomes "2.5". In "100.00" the point stops the removal of zeros, so 100 remains.
    // -0.001 is printed as "-0.00" and ends as "0".
    std::string_view digits = text;
    while (digits.ends_with('0')) digits.remove_suffix(1);
    if (digits.ends_with('.')) digits.remove_suffix(1);
    return std::string(digits == "-0" ? "0" : digits);
}

LocValue::LocValue(std::string_view typed) : text(asTyped(typed)) {}

std::string LocF(std::string_view key, std::initializer_list<LocValue> values) {
    // Icons are expanded here, for player 0 and before the values go in, so an icon tag inside a
    // value is not expanded.
    std::string text = Loc(key);
    int number = 0;
    for (const LocValue& value : values) {
        const std::string place = "{" + std::to_string(number++) + "}";
        // Fills every occurrence of the place. The search goes on behind the inserted value, so a
        // value that itself contains "{0}" can't make it loop for ever.
        for (std::size_t at = 0; (at = text.find(place, at)) != text.npos; at += value.text.size())
            text.replace(at, place.size(), value.text);
    }
    return text;
}

// ---- Pictures of buttons ----

std::string LocIconTag(std::string_view name, int player) {
    static constexpr Verb verbs[] = {Verb::special,  Verb::cancel,    Verb::accept,
                                     Verb::action,   Verb::updpad,    Verb::downdpad,
                                     Verb::leftdpad, Verb::rightdpad, Verb::buttonL1,
                                     Verb::buttonR1, Verb::start,     Verb::slipModifier};
    static constexpr std::pair<std::string_view, int> frames[] = {
        {"triggerLeft", PadIcon::leftTrigger}, {"triggerRight", PadIcon::rightTrigger},
        {"axisLeftAll", PadIcon::leftStick},   {"axisLeftH", PadIcon::leftStickH},
        {"axisRightAll", PadIcon::rightStick},
    };
    // Names of verbs are tried first, then the sticks and triggers, then the tut_ names, which go
    // on without their prefix: "tut_jab" asks for "jab".
    for (Verb verb : verbs) {
        if (name == verbName(verb)) return Icon(verb, player);
    }
    for (const auto& [word, frame] : frames) {
        if (name == word) return IconSprite(frame, player);
    }
    if (name.starts_with("tut_")) return ControlTutorialGlyph(name.substr(4), player);
    if (terms.missingIcons.emplace(name).second) logLine("LOC ICON UNKNOWN: " + std::string(name));
    return "{icon:" + std::string(name) + "?}";
}

std::string LocExpandIcons(std::string_view text, int player) {
    constexpr std::string_view opening = "{icon:";
    std::string expanded;
    // `text` shrinks to what follows the last tag. If a tag then stands at 0 and something was
    // already written, two tags are side by side, and a button shown as a word needs a space
    // between them.
    for (std::size_t at; (at = text.find(opening)) != text.npos;) {
        const std::size_t end = text.find('}', at);
        // A tag that is never closed stays in the text as it is.
        if (end == text.npos) break;
        const std::size_t name = at + opening.size();
        const std::string button = LocIconTag(text.substr(name, end - name), player);
        // On some pads it is a word, which doesn't stick to the one before.
        if (at == 0 && !expanded.empty() && !button.starts_with('[')) expanded += ' ';
        expanded.append(text.substr(0, at)).append(button);
        // What was put in isn't searched again, so the "{icon:...?}" of an unknown name can't be
        // expanded endlessly.
        text.remove_prefix(end + 1);
    }
    return expanded += text;
}

// ---- Languages ----

bool LocSetLanguage(std::string_view code) {
    // Before loading, the list holds only "en" and other languages would be refused.
    LocInit();
    if (!std::ranges::count(terms.languages, code)) return false;
    useLanguage(code);
    refreshFonts();
    return true;
}

bool LocApplySavedLanguage() {
    return !settings.locLanguage.empty() && LocSetLanguage(settings.locLanguage);
}

const std::string& LocGetLanguage() {
    LocInit();
    return terms.language;
}

int LocGetLanguageIndex(std::string_view code) {
    const auto found = std::ranges::find(terms.languages, code.empty() ? terms.language : code);
    // An unknown code gives 0, which is English, since the list begins with it.
    return found == terms.languages.end() ? 0 : int(found - terms.languages.begin());
}

std::string LocGetLanguageNativeName(std::string_view code) {
    const Language* found = std::ranges::find(known, code, &Language::code);
    return std::string(found == std::end(known) ? code : found->nativeName);
}

const std::vector<std::string>& allLanguages() {
    LocInit();
    return terms.languages;
}
