// The game's own texts: every label that a screen puts together from pieces of keys has one, and
// every button that a text shows exists.

#include "text/labels.h"

#include <gtest/gtest.h>

#include "engine/files.h"
#include "text/terms.h"

// What the log says meanwhile, with the game's texts freshly read.
template <class Do>
static std::string complaints(Do act) {
    const std::string texts = files::read(files::inGameData("loc/loc_terms.tsv")).value();
    LocUse(texts);
    testing::internal::CaptureStderr();
    act(texts);
    return testing::internal::GetCapturedStderr();
}

template <class Screen>
static void fill(void (*refresh)(Screen*)) {
    struct Open final : Screen {
    } screen;
    refresh(&screen);
}

TEST(Texts, FillAllLabels) {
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
    EXPECT_EQ(complaints([](const std::string& texts) { LocExpandIcons(texts); }), "");
}
