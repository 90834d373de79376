// Fonts, line breaks, capitals and numbers of each language.

#include <gtest/gtest.h>

#include "engine/draw.h"
#include "text/fonts.h"
#include "text/labels.h"
#include "text/letters.h"
#include "text/terms.h"

// The table has headings and no texts: that is enough to make the languages known to
// LocSetLanguage().
class Writing : public testing::Test {
protected:
    void SetUp() override {
        useTermsFile(
            "Keys\tEnglish\tSpanish\tFrench\tGerman\tRussian\tTurkish\tChineseSimplified\tJapanese"
            "\tKorean\n");
    }
};

TEST_F(Writing, HasFontsOfItsOwn) {
    struct Case {
        const char* language;
        int asked, drawn;
    };
    // In some languages a font that is asked for is replaced by another. Pairs without a
    // replacement, such as German 20 or Japanese 15, come back as they were.
    const Case cases[] = {{"ru", 20, 8},  {"ru", 21, 3},  {"ru", 30, 15}, {"ru", 25, 10},
                          {"tr", 20, 9},  {"ja", 20, 16}, {"ko", 22, 5},  {"zh-hans", 0, 13},
                          {"de", 20, 20}, {"ja", 15, 15}, {"ja", 40, 40}, {"ko", 17, 17}};
    for (const Case& one : cases) {
        LocSetLanguage(one.language);
        EXPECT_EQ(LocFont(Font(one.asked)), one.drawn) << one.language << one.asked;
    }
    // The font is chosen before the language here, so the change of language has to look it up
    // anew.
    LocSetFont(Font::caps);
    LocSetLanguage("tr");
    EXPECT_EQ(pen.font, 9) << "the font follows the language";
}

TEST_F(Writing, BreaksLinesBetweenSigns) {
    LocSetLanguage("ja");
    LocSetFont(Font::body);
    // Widths are given in signs of the body font, so the cases hold whatever its size is.
    const double sign = textSize("拳").width;
    const std::pair<const char*, const char*> cases[] = {
        {"拳拳拳拳拳", "拳拳拳\n拳拳"},
        {"拳拳拳。拳", "拳拳\n拳。拳"},  // no full stop opens a line
        {"拳拳「拳」", "拳拳\n「拳」"},  // no bracket closes one
        {"拳\n\n拳", "拳\n\n拳"},
        {"拳 boxing 拳", "拳\nboxing\n拳"},              // words stay whole, spaces go
        {"拳[scale, 1]拳拳拳", "拳[scale, 1]拳拳\n拳"},  // tags too, and take no room
    };
    for (const auto& [text, lines] : cases) EXPECT_EQ(LocWrap(text, 3 * sign), lines);
    // A width of 0 means no limit.
    EXPECT_EQ(LocWrap("拳拳", 0), "拳拳");
    LocSetFont(Font::large);
    // The width is still that of three body signs, and two large ones don't fit into it.
    EXPECT_EQ(LocWrap("拳拳拳拳拳", 3 * sign), "拳\n拳\n拳\n拳\n拳") << "large signs";
    LocSetLanguage("ko");
    EXPECT_EQ(LocWrap("拳拳拳拳拳", 3 * sign), "拳拳拳拳拳");
}

TEST_F(Writing, KeepsSumsAndQuotesInOneLine) {
    LocSetFont(Font::body);
    // A width of 1 breaks a text wherever it may be broken, so an equal height proves that there
    // is no such place.
    for (const char* whole : {"5 000 $", "« oui »", "бой —"})
        EXPECT_EQ(textSize(whole, {.width = 1}).height, textSize(whole).height) << whole;
    EXPECT_GT(textSize("5 rounds", {.width = 1}).height, textSize("5 rounds").height);
}

TEST_F(Writing, ChangesLetters) {
    EXPECT_EQ(LocUpper("Größe œil"), "GRÖSSE ŒIL");
    // The signs ÷ and × stand among the accented letters, 32 apart like a small letter and its
    // capital, but are no such pair and must stay.
    EXPECT_EQ(LocUpper("jab ñÿ÷ ёж ğış i"), "JAB Ñÿ÷ ЁЖ ĞIŞ I");
    EXPECT_EQ(nameInCapitals("Žižka Wałęsa"), "ŽIŽKA WAŁĘSA");
    EXPECT_EQ(LocLower("JAB Ñ× ЁЖ ĞİŞ I"), "jab ñ× ёж ğiş i");
    LocSetLanguage("tr");
    EXPECT_EQ(LocUpper("ılık iş"), "ILIK İŞ");
    EXPECT_EQ(LocLower("ILIK İŞ"), "ılık iş");
}

TEST_F(Writing, GroupsDigits) {
    struct Case {
        const char* language;
        double number;
        const char* text;
    };
    // Numbers are rounded down before they are grouped: -0.5 gives -1 and 0.99 gives 0.
    const Case cases[] = {
        {"en", 999, "999"},           {"en", 1000, "1,000"},    {"en", -1234, "-1,234"},
        {"en", -0.5, "-1"},           {"en", 0.99, "0"},        {"de", 1234567, "1.234.567"},
        {"fr", 1234567, "1 234 567"}, {"ko", 100000, "100,000"}};
    for (const Case& one : cases) {
        LocSetLanguage(one.language);
        EXPECT_EQ(LocThousands(one.number), one.text) << one.language;
    }
    LocSetLanguage("ko");
    // As a double 2.55 lies just below its written value, so it rounds to 2.5. Tenths are rounded,
    // not cut, as -1234,6 shows, and they get no thousands sign.
    EXPECT_EQ(tenthsText(2.55), "2.5");
    LocSetLanguage("de");
    EXPECT_EQ(tenthsText(-1234.56), "-1234,6");
}

TEST_F(Writing, PutsDaysIntoSentences) {
    // Spanish lowers the first letter and leaves the Ñ, Turkish lowers the whole name by its own
    // rules, and English and German change nothing.
    const std::tuple<const char*, const char*, const char*> cases[] = {
        {"en", "Monday", "Monday"},
        {"de", "Montag", "Montag"},
        {"es", "Lunes Ñ", "lunes Ñ"},
        {"ru", "Понедельник", "понедельник"},
        {"tr", "Salı İ", "salı i"}};
    for (const auto& [language, day, inSentence] : cases) {
        LocSetLanguage(language);
        labels.daysOfWeek[1] = day;
        EXPECT_EQ(LocDayInSentence(1), inSentence);
    }
}
