// The labels of every screen, and the game's own texts: every label that is put together from
// pieces of keys has one, every button that a text shows exists, and the fonts have every letter.

#include "text/labels.h"

#include <gtest/gtest.h>

#include <set>
#include <sstream>

#include "engine/files.h"
#include "engine/letters.h"
#include "engine/utf8.h"
#include "text/fonts.h"
#include "text/labels/betting.h"
#include "text/labels/career.h"
#include "text/labels/control.h"
#include "text/labels/menu.h"
#include "text/labels/pause_menu.h"
#include "text/labels/pause_menu_training.h"
#include "text/labels/quick_game.h"
#include "text/labels/roster.h"
#include "text/terms.h"

// Installs the table of terms and also hands back its raw text, so that a test can look through
// the same rows that the game's lookups use.
static std::string readTexts() {
    const std::string texts = files::read(files::inGameData("loc/loc_terms.tsv")).value();
    useTermsFile(texts);
    return texts;
}

// What the log says meanwhile, with the game's texts freshly read.
template <class Do>
static std::string complaints(Do act) {
    // Read before the capture begins, so that anything logged while loading isn't counted as a
    // complaint.
    const std::string texts = readTexts();
    testing::internal::CaptureStderr();
    act(texts);
    return testing::internal::GetCapturedStderr();
}

// Screen is deduced from the parameter of the refresh function, so a call names only that
// function. The object lives for this one refresh.
template <class Screen>
static void fill(void (*refresh)(Screen*)) {
    struct Open final : Screen {
    } screen;
    refresh(&screen);
}

TEST(Texts, FillAllLabels) {
    // One capture spans all these refreshes, and a single logged line fails the test, with the log
    // shown as the difference.
    EXPECT_EQ(complaints([](const std::string&) {
                  MenuLabels menu;
                  LocRefreshAfterLanguageChange(&menu);
                  fill(CareerLocRefresh);
                  fill(BettingLocRefresh);
                  fill(PauseMenuLocRefresh);
                  fill(PauseMenuTrainingLocRefresh);
                  fill(QuickGameLocRefresh);
                  fill(RosterLocRefresh);
                  fill(ControlLocRefresh);
              }),
              "");
}

TEST(Texts, ShowButtonsThatExist) {
    // The whole file goes through as one text. The result is dropped, since only the log counts.
    EXPECT_EQ(complaints([](const std::string& texts) { LocExpandIcons(texts); }), "");
}

TEST(Texts, HaveFontsWithAllTheirLetters) {
    std::istringstream lines(readTexts());
    // The language at index n has column n + 1. A row may not have more cells than this, as use()
    // doesn't check its index.
    std::vector<std::set<char32_t>> used(allLanguages().size() + 1);  // by column; 0: the keys
    const auto use = [&](std::size_t column, const std::string& text) {
        // nextSign moves the position on itself, so the loop has no step of its own.
        for (std::size_t at = 0; at < text.size();) used[column].insert(nextSign(text, at));
    };
    for (std::string line, cell; std::getline(lines, line);) {
        std::istringstream cells(line);
        // An empty cell still counts as a column, which keeps the later cells with their
        // languages.
        for (std::size_t column = 0; std::getline(cells, cell, '\t'); ++column) use(column, cell);
    }
    for (std::size_t column = 1; column < used.size(); ++column) {
        const std::string& language = allLanguages()[column - 1];
        LocSetLanguage(language);
        use(column, LocGetLanguageNativeName(language));
        for (Font asked :
             {Font::large, Font::small, Font::caps, Font::body, Font::bodyBold, Font::title}) {
            // LocFont isn't told the language, so LocSetLanguage has to come before it.
            const FontData& font = fonts[LocFont(asked)];
            for (char32_t sign : used[column]) {
                const char32_t nobodyHas = sign < 0x250 ? 0x81 : 0xffff;
                EXPECT_NE(&engine::letter(font, sign), &engine::letter(font, nobodyHas))
                    << language << " in " << font.name << ": " << std::hex << int(sign);
            }
        }
    }
}

TEST(Labels, FollowTheLanguage) {
    readTexts();
    MenuLabels menu;
    QuickGameLabels quick;
    for (const auto& [language, sunday, yes] :
         {std::tuple("de", "Sonntag", "Ja"), std::tuple("ja", "日曜日", "はい")}) {
        LocSetLanguage(language);
        // Only menu is handed over, yet quick has to follow the language too.
        LocRefreshAfterLanguageChange(&menu);
        EXPECT_EQ(labels.daysOfWeek[0], sunday);
        EXPECT_EQ(menu.confirm[0], yes);
        EXPECT_EQ(quick.arena, labels.arenaName);
    }
    EXPECT_EQ(labels.productDescriptionInventory[8], labels.blackDescription[8]);
    EXPECT_EQ(labels.pedName[16], labels.productName[16]);
    EXPECT_EQ(labels.blackName[7] + labels.pedName[11], "") << "not sold there";
}

TEST(Labels, HangOnTheirScreen) {
    readTexts();
    QuickGameLabels quick;
    quick.hofBracket = 4;
    QuickGameLocRefresh(&quick);
    EXPECT_EQ(quick.bracket.back(), Loc("UI_Quick_BracketHOF"));
    quick.customBracket = 4;
    quick.hofBracket = 5;
    // Without an argument, the refresh must still reach the screen that is open.
    QuickGameLocRefresh();
    EXPECT_EQ(quick.bracket.size(), 6u);
    EXPECT_EQ(quick.bracket[4], Loc("UI_Quick_BracketCustom"));

    PauseMenuLabels pause;
    PauseMenuLocRefresh();
    EXPECT_EQ(pause.options.size(), 5u);
    EXPECT_TRUE(pause.options[4].ends_with(' '));
    pause.careerHub = true;
    PauseMenuLocRefresh();
    EXPECT_EQ(pause.options.size(), 4u);
}
