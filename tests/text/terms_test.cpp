// Looking up texts, and choosing the language.

#include "text/terms.h"

#include <gtest/gtest.h>

#include <cstdlib>

#include "engine/draw.h"
#include "engine/files.h"
#include "input/glyphs.h"
#include "shell/settings.h"
#include "text/labels.h"

// The texts come from small tables that each test writes itself. Messages are caught from stderr
// and counted, since a fault in a text should be logged once and not at each lookup.
class Terms : public testing::Test {
protected:
    // What the log said meanwhile.
    template <class Do>
    static std::string logged(Do act) {
        testing::internal::CaptureStderr();
        act();
        return testing::internal::GetCapturedStderr();
    }
    static int times(std::string_view text, std::string_view part) {
        int count = 0;
        // Goes on one byte after each find, so finds that overlap count too: "aa" is twice in
        // "aaa".
        for (std::size_t at = 0; (at = text.find(part, at)) != text.npos; ++at) ++count;
        return count;
    }
};

TEST_F(Terms, ComeFromCells) {
    useTermsFile(
        "\uFEFFKeys\tContext\tEnglish\tGerman\n"
        "LINES\t\tone\\ntwo\\tthree\t\"eins\" \n"
        "SHORT\t\tleft jab\n"
        "\n"
        "\t\tno key\tohne\n"
        "TWICE\t\tfirst\terstens\n"
        "TWICE\t\tsecond\t\n"
        "EMPTY\t\t\t\n"
        " SPACE\t\tspace\tRaum\tmore\tcells\n");
    // The mark at the start of the file doesn't spoil the first heading, and Context isn't taken
    // for a language.
    EXPECT_EQ(allLanguages(), (std::vector<std::string>{"en", "de"}));
    // Backslash and n in a cell become a line break, while backslash and t stay two signs.
    EXPECT_EQ(Loc("LINES"), "one\ntwo\\tthree");
    ASSERT_TRUE(LocSetLanguage("de"));
    // An empty or absent German cell falls back to English, and without that to the key. Of two
    // rows with one key the later counts as a whole: TWICE gives "second", not the "erstens" of
    // the row before. Quotes and spaces are kept, in keys as well.
    const std::pair<const char*, const char*> cases[] = {
        {"LINES", "\"eins\" "}, {"SHORT", "left jab"}, {"TWICE", "second"},   {"EMPTY", "EMPTY"},
        {" SPACE", "Raum"},     {"SPACE", "SPACE"},    {"NOWHERE", "NOWHERE"}};
    for (const auto& [key, text] : cases) EXPECT_EQ(Loc(key), text);
    EXPECT_EQ(logged([] { Loc("NOWHERE"), Loc("NOWHERE"); }), "") << "it was logged before";
}

TEST_F(Terms, WithoutTextsShowTheirKeys) {
    const std::string log = logged([] {
        useTermsFile("Key\tGerman\nHELLO\tHallo\n");
        Loc("HELLO");
        Loc("HELLO");
    });
    EXPECT_EQ(times(log, "LOC ERROR: no 'Keys' column in loc/loc_terms.tsv"), 1);
    EXPECT_EQ(times(log, "LOC MISSING: HELLO"), 1);
    EXPECT_EQ(Loc("HELLO"), "HELLO");
    EXPECT_EQ(LocGetLanguage(), "en");
}

TEST_F(Terms, FindTheLanguage) {
    struct Case {
        const char *system, *file, *saved, *expected;
    };
    // The saved setting goes before the file, the file before the system, and English comes last.
    // Only the first line of the file counts, without its spaces and whatever its capitals, so " Z
    // H-Hant" is zh-hant, while an empty first line leaves the choice to the system. A language
    // that the table lacks is passed over: saved "fr" ends at "de".
    const Case cases[] = {
        {"de_DE.UTF-8", "", "", "de"},
        {"fr_FR.UTF-8", "", "", "en"},  // the texts lack it
        {"zh_HK.UTF-8", "", "", "zh-hant"},
        {"zh_SG.UTF-8", "", "", "zh-hans"},
        {"de", " Z H-Hant\r\nja", "", "zh-hant"},
        {"de", "\nja", "", "de"},
        {"de", "zh", "", "zh-hans"},
        {"de", "ja", "zh-hans", "zh-hans"},
        {"de", "", "fr", "de"},
    };
    for (const Case& one : cases) {
        setenv("LC_ALL", one.system, 1);
        // The file outlives a case, so it has to go before the next one, which may want none.
        files::remove("loc_language.txt");
        if (*one.file) files::write("loc_language.txt", one.file);
        settings.locLanguage = one.saved;
        useTermsFile("Keys\tEnglish\tGerman\tJapanese\tChineseSimplified\tChineseTraditional\n");
        LocApplySavedLanguage();
        EXPECT_EQ(LocGetLanguage(), one.expected) << one.system << one.file << one.saved;
    }
    EXPECT_EQ(LocGetLanguageIndex("ja"), 2);
    // An unknown language gets the index of English, the first column.
    EXPECT_EQ(LocGetLanguageIndex("fr"), 0);
    EXPECT_EQ(LocGetLanguageNativeName("tr"), "Türkçe");
    EXPECT_EQ(LocGetLanguageNativeName("xx"), "xx");
}

TEST_F(Terms, TakeValues) {
    useTermsFile(
        "Keys\tEnglish\n"
        "BOTH\t{0} beats {1}, {0}!\n");
    EXPECT_EQ(LocF("BOTH", "Kid", 7), "Kid beats 7, Kid!");
    EXPECT_EQ(LocF("BOTH", 2.5), "2.5 beats {1}, 2.5!");
    // Values go in one after the other: {0} becomes "{1}", and that is then filled with "Kid" like
    // the one in the text.
    EXPECT_EQ(LocF("BOTH", "{1}", "Kid"), "Kid beats Kid, Kid!");
    EXPECT_EQ(LocF("BOTH", 1e6, -0.0), "1000000 beats 0, 1000000!");
}

TEST_F(Terms, ShowButtons) {
    useTermsFile("Keys\tEnglish\nTWO\t{icon:accept} or {icon:cancel}.\n");
    EXPECT_EQ(Loc("TWO"), Icon(Verb::accept) + " or " + Icon(Verb::cancel) + ".");
    EXPECT_EQ(LocExpandIcons("{icon:triggerLeft}"), IconSprite(11));
    EXPECT_EQ(LocExpandIcons("{icon:tut_jab}"), ControlTutorialGlyph("jab"));
    // An empty name is marked with a question mark, and a brace that never closes is left as it
    // stands.
    EXPECT_EQ(LocExpandIcons("{icon:}{icon:accept"), "{icon:?}{icon:accept");
    const std::string log = logged([] {
        EXPECT_EQ(LocExpandIcons("{icon:knee}"), "{icon:knee?}");
        LocExpandIcons("{icon:knee}");
    });
    EXPECT_EQ(times(log, "LOC ICON UNKNOWN: knee"), 1);
}

// A boxer may call himself what he likes.
TEST_F(Terms, ObeyNoNames) {
    useTermsFile("Keys\tEnglish\nHELLO\tHello [c_gold]{0}[/c]\n");
    for (const char* name : {"[c_red]Kid", "{icon:accept}", "[sGlove, 0]"}) {
        const std::string text = LocExpandIcons(LocF("HELLO", name));
        // The name must not be found letter for letter, for then its tag would be obeyed. The
        // equal width shows that it is still drawn in full.
        EXPECT_EQ(text.find(name), text.npos);
        EXPECT_EQ(markupSize(text).width, textSize("Hello " + std::string(name)).width) << name;
    }
    // A value wrapped in Markup goes in unchanged, for text whose tags are meant.
    EXPECT_EQ(LocF("HELLO", Markup{"[c_red]Kid"}), "Hello [c_gold][c_red]Kid[/c]");
}
