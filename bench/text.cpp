// The texts of one frame of a full screen: looked up, filled, broken into lines.

#include <benchmark/benchmark.h>

#include "engine/files.h"
#include "engine/fonts.h"
#include "engine/pictures.h"
#include "engine/screen.h"
#include "text/draw_text.h"
#include "text/labels.h"

// Times the work on texts: the look-ups of a frame in two languages, a change of language, and
// taking in the whole table. This function loads pages and fonts once per process through a static
// initialiser and afterwards only sets the language. The first two kinds call it ahead of their
// timed loop, so either can run alone and the loading isn't counted.
static void open(const char* language) {
    static const bool opened = [] {
        screen::openNothing();
        pictures::open(files::inGameData("pages"));
        openFonts(files::inGameData("fonts"));
        return true;
    }();
    benchmark::DoNotOptimize(opened);
    LocSetLanguage(language);
}

static void lookUps(benchmark::State& state, const char* language) {
    open(language);
    for (auto _ : state) {
        for (int i = 0; i < 40; ++i) {
            // The font alternates between 20 and 21, so no two look-ups in a row share one.
            LocSetFont(20 + i % 2);
            benchmark::DoNotOptimize(Loc("UI_Quick_ArenaDescStreet"));
        }
        for (int i = 0; i < 20; ++i) benchmark::DoNotOptimize(LocF("UI_Char_TypeNumber", i));
        for (int i = 0; i < 10; ++i) benchmark::DoNotOptimize(Loc("UI_Nav_SelectBack"));
        for (int i = 0; i < 10; ++i)
            benchmark::DoNotOptimize(LocWrap(labels.productDescription[i], 188));
    }
}
BENCHMARK_CAPTURE(lookUps, english, "en");
BENCHMARK_CAPTURE(lookUps, japanese, "ja");

static void changeOfLanguage(benchmark::State& state) {
    open("en");
    int turn = 0;
    for (auto _ : state) {
        // The first turn picks "de" and the second "ru", so each pass is a real change.
        LocSetLanguage(++turn % 2 ? "de" : "ru");
        LocRefreshAfterLanguageChange();
    }
}
BENCHMARK(changeOfLanguage)->Unit(benchmark::kMicrosecond);

static void readingAllTexts(benchmark::State& state) {
    // Read outside the loop, so the disk isn't timed. The file must exist, as the result is
    // dereferenced unchecked.
    const std::string file = *files::read(files::inGameData("loc/loc_terms.tsv"));
    for (auto _ : state) LocUse(file);
}
BENCHMARK(readingAllTexts)->Unit(benchmark::kMicrosecond);
