/*
 * Turns one frame's keys into changed settings and draws the four option pages. Most rows are
 * entries in tables: a Choice holds a range and the functions that read, set and write out its
 * value, and stepChoice and rowsOf need nothing else. updateOptionPage passes the input to the
 * page's own update, whose result tells whether the player leaves. Drawing also lays out the tap
 * areas in OptionPages::taps, and the next update reads touches against them, so a finger is
 * matched with the layout drawn last.
 */
#include "frontend/option_pages.h"

#include <algorithm>
#include <vector>

#include "ai/difficulty_menu_gate.h"
#include "data/sounds/commentary.h"
#include "data/sounds/crowd.h"
#include "data/sounds/fight.h"
#include "data/sounds/interface.h"
#include "data/tuning.h"
#include "engine/fields.h"
#include "engine/num.h"
#include "fight/difficulty.h"
#include "input/players.h"
#include "input/schemes.h"
#include "input/touch_pad.h"
#include "shell/fight_rules.h"
#include "shell/gfx.h"
#include "shell/gfx_options.h"
#include "shell/session.h"
#include "shell/settings.h"
#include "shell/settings_file.h"
#include "shell/sfx.h"
#include "text/draw_text.h"
#include "text/labels/menu.h"
#include "text/menu_pages.h"

void OptionPages::fields(Fields& f) {
    f("optionsIndex", optionsIndex);
    f("displayIndex", displayIndex);
    f("gfxIndex", gfxIndex);
    f("audioIndex", audioIndex);
    f("gameIndex", gameIndex);
    f("displayController", displayController);
    f("controllerIndexDisplay", controllerIndexDisplay);
    f("easyModeIndex", easyModeIndex);
    f("playerIndex", playerIndex);
    CustomBindState::fields(f);
}

// ---- Rows whose values stand side by side ----

namespace {

struct Choice {
    int highest;  // its values are 0 to this; 0: as many as the game has languages
    // Gives the value as an index from 0 to last(), whatever the setting itself stores; choose
    // takes the same index back.
    int (*now)();
    void (*choose)(int value);  // acts at once
    std::string (*text)(int value);

    // The languages are counted when asked, because the tables are constexpr. With 12 languages
    // the last index is 11.
    int last() const { return highest ? highest : int(allLanguages().size()) - 1; }
};

}  // namespace

// The arrows show which way there are more values.
static std::string arrows(const std::string& text, int value, int last) {
    // For values 0 to 2, 0 reads "text >", 1 reads "< text >" and 2 reads "< text".
    return (value > 0 ? "< " : "") + text + (value < last ? " >" : "");
}

static std::string onOrOff(int value) {
    return Loc(value ? "UI_Options_Enabled" : "UI_Options_Disabled");
}

// A row for a setting that is on or off. The member comes in as a template argument, so the
// lambdas capture nothing and convert to plain function pointers. apply runs after the value is
// stored and therefore finds the new one.
template <auto option, auto apply = [] {}>
constexpr Choice onOff = {1, [] { return int(settings.*option); },
                          [](int value) {
                              settings.*option = value;
                              apply();
                          },
                          [](int value) { return arrows(onOrOff(value), value, 1); }};

// The row counts in slots of ControlSchemeSelectable(), while the setting stores the scheme found
// there. now and choose translate between the two, so the slot number must not be written to the
// setting.
template <int Settings::*scheme, int player>
constexpr Choice controls = {
    2, [] { return ControlSchemeSlot(settings.*scheme); },
    [](int value) { settings.*scheme = ControlSchemeSelectable()[value]; },
    [](int value) { return ControlSchemeRowText(ControlSchemeSelectable()[value], player); }};

template <int Settings::*style>
constexpr Choice buttons = {4, [] { return settings.*style; },
                            [](int value) {
                                settings.*style = value;
                                ControllerIconsApply();
                            },
                            ControllerIconsDisplayName};

// clang-format off
static constexpr Choice displayRows[] = {
    onOff<&Settings::ropeToggle>,
    onOff<&Settings::screenshake>,
    onOff<&Settings::blood>,
    onOff<&Settings::grain>,
    onOff<&Settings::HUD>,
    {1, [] { return settings.towelBoyFrequency; },
     [](int value) { settings.towelBoyFrequency = value; },
     [](int value) {
         return arrows(Loc(value ? "UI_Options_TowelBoyMinimal" : "UI_Options_TowelBoyStandard"), value, 1);
     }},
    // The bar has room for one more kind of full screen than there is.
    {2, [] { return int(settings.fullscreen); },
     [](int value) { FullscreenApply(value > 0); },
     [](int value) {
         return arrows(onOrOff(value), value, 2);
     }},
    {1, [] { return int(!settings.fightResLow); },
     [](int value) {
         // The row runs the other way round than the setting: value 1 clears fightResLow and gives
         // a surface 900 high, value 0 sets it and gives 540.
         settings.fightResLow = value == 0;
         settings.fightResChosen = true;
         gfx.fightSurfaceH = settings.fightResLow ? 540 : 900;
     },
     [](int value) {
         return arrows(Loc(value ? "UI_Options_ResolutionFidelity" : "UI_Options_ResolutionPerformance"),
                       value, 1);
     }},
    onOff<&Settings::replays>,
};

// Names for the places in gameRows, in the same order. controls1 and controls2 must stay
// neighbours, since the player is found by subtracting controls1. rumble must stay the last row
// that can be reached over the game, and language the last of all, because the cursor's range is
// counted from them.
enum GameRow { difficulty, locomotion, controls1, controls2, icons1, icons2, rumble, knockdowns,
               bloodAmount, language };
static constexpr Choice gameRows[] = {
    {PugilistMenuCount() - 1, PugilistMenuIndex,
     [](int value) {
         // The menu moves by a distance, so the wanted index is turned into one: from 2 to 1 it is
         // -1.
         PugilistMenuStep(value - PugilistMenuIndex());
         ApplyDifficultyTuning();
     },
     [](int) { return PugilistDifficultyText(); }},
    {1, [] { return settings.moveType; },
     [](int value) { settings.moveType = value; },
     [](int value) {
         return arrows(Loc(value ? "UI_Options_HoldToMove" : "UI_Options_TapToMove"), value, 1);
     }},
    controls<&Settings::controllerConfig1, 0>,
    controls<&Settings::controllerConfig2, 1>,
    buttons<&Settings::controllerIcons1>,
    buttons<&Settings::controllerIcons2>,
    onOff<&Settings::rumble, RumbleApply>,
    {2, [] { return tuning.currentPreset; },
     ApplyKnockdownPreset,
     [](int value) {
         // Indexed by the preset's number, so the order here is the order of the presets. The
         // pause menu keeps a list of its own in the same order.
         constexpr const char* keys[] = {"UI_Options_PresetBrickFists", "UI_Options_PresetBalanced",
                                         "UI_Options_PresetPillowFists"};
         return arrows(Loc(keys[value]), value, 2);
     }},
    {3, [] { return tuning.currentBloodPreset; },
     [](int value) { tuning.currentBloodPreset = value; },
     [](int value) {
         constexpr const char* keys[] = {"UI_Options_BloodSqueamish", "UI_Options_BloodStandard",
                                         "UI_Options_BloodGuts", "UI_Options_BloodBloodbath"};
         return arrows(Loc(keys[value]), value, 3);
     }},
    {0, [] { return LocGetLanguageIndex(); },
     [](int value) {
         // The setting keeps the language itself; only the row works with its place in
         // allLanguages().
         settings.locLanguage = allLanguages()[value];
         LocSetLanguage(settings.locLanguage);
     },
     [](int value) {
         const std::string name = LocGetLanguageNativeName(allLanguages()[value]);
         return arrows(name, value, int(allLanguages().size()) - 1);
     }},
};
// clang-format on

// A row and its label belong together by their order alone.
static_assert(std::size(displayRows) == std::tuple_size_v<decltype(MenuLabels::display)>);
static_assert(std::size(gameRows) == std::tuple_size_v<decltype(MenuLabels::game)>);

static void stepChoice(const Choice& row, const ListInput& input) {
    if (!input.left && !input.right) return;
    // The two keys count as 1 or 0, so both together cancel out. Values stop at the ends and don't
    // wrap: at 2 of 2, right gives clamp(3, 0, 2), and choose is called with 2 again. A choose
    // function must therefore bear being given the value it already has.
    row.choose(std::clamp(row.now() + input.right - input.left, 0, row.last()));
    saveSettings();
}

// ---- Display ----

static bool updateDisplay(OptionPages& pages, const ListInput& input) {
    // The cursor moves before the value, so a sideways press in the same frame acts on the row
    // just reached.
    moveCursor(pages.displayIndex, int(std::size(displayRows)), input);
    if (input.left || input.right) playUi(scroll2);
    stepChoice(displayRows[pages.displayIndex], input);
    return input.back;
}

// ---- Graphics ----

static bool updateGraphics(OptionPages& pages, const ListInput& input) {
    // While the touch controls are being arranged, this page neither moves nor can be left.
    if (TouchEditing()) return false;
    // The renderer's information takes select and back for itself. Returning false keeps the same
    // press from also leaving the page or choosing a row.
    if (gfx.gfxRendererInfo && (input.select || input.back)) {
        gfx.gfxRendererInfo = false;
        playUi(back);
        return false;
    }
    // A tapped row has to become the current one before select is looked at, or the tap would set
    // off the row chosen earlier.
    if (input.row >= 0) pages.gfxIndex = input.row;
    // A true result means the row has used the press, and the frame ends here. Otherwise the rows
    // are moved and changed as usual.
    if (input.select && GfxMenuSelect(pages.gfxIndex)) {
        playUi(scroll2);
        saveSettings();
        return false;
    }
    moveCursor(pages.gfxIndex, GfxMenuCount, input);
    GfxMenuChange(pages.gfxIndex, input.right, input.left);
    if (input.left || input.right) {
        playUi(scroll2);
        saveSettings();
    }
    return input.back;
}

// ---- Sound ----

namespace {
struct Volume {
    double Settings::*gain;
    // The range starts at 0, and step is added once per update while a key is held. For the
    // effects, 2 / 0.025 makes 80 updates from silence to full.
    double most, step;
    Sound sample;
};
}  // namespace

static constexpr Volume volumes[] = {
    {&Settings::currentVol, 0.25, 0.0025, nullptr},  // the music that plays is its sample
    {&Settings::commentaryVol, commentaryVolMax, 0.005, comIntro2},
    {&Settings::SFXGain, 2, 0.025, hardhit1},
    {&Settings::UIGain, 2, 0.025, scroll2},
};

static bool updateAudio(OptionPages& pages, const ListInput& input) {
    moveCursor(pages.audioIndex, int(std::size(volumes)), input);
    if (input.left || input.right) playUi(scroll2);
    const Volume& row = volumes[pages.audioIndex];
    // A reference into settings, so the sum below changes the volume directly.
    double& gain = settings.*row.gain;
    const int direction = input.rightHeld - input.leftHeld;
    if (direction != 0) {
        gain = num::clamp(gain + direction * row.step, 0, row.most);
        saveSettings();
    }

    if (!pages.overGame) sound::stop(audience);  // a bout goes on before its crowd
    if (row.sample == comIntro2) {
        // Starts the speech again whenever it has ended, so there is always something to judge the
        // volume by. The voice is kept in pages, as later updates must change the gain of the one
        // already playing.
        if (!sound::isPlaying(comIntro2)) pages.sample = sound::play(comIntro2);
        sound::setGain(pages.sample, gain);
    } else {
        // Stopped on the other rows, so moving the cursor away silences the speech.
        sound::stop(comIntro2);
        // The short samples sound only while the value is being turned, and not before the last
        // one has ended, so a held key doesn't pile them up.
        const bool turned = input.leftHeld || input.rightHeld;
        if (row.sample && turned && !sound::isPlaying(row.sample))
            sound::play(row.sample, {.gain = gain});
    }
    // Must come after the block above, which may have started the speech in this very frame.
    if (input.back) sound::stop(comIntro2);
    return input.back;
}

// ---- Game ----

// Stepping down from medium to easy isn't left without a word. The next time it is another one.
static void teaseEasyMode(OptionPages& pages, const ListInput& input) {
    constexpr Sound remarks[] = {Easy_Mode_2_TR, Easy_Mode_3_TR, Easy_Mode_TR};
    const Sound remark = remarks[pages.easyModeIndex];
    // Works only ahead of stepChoice: the setting still has to hold the level that is being left.
    // Called later, it would already read easy.
    if (input.left && settings.difficulty == Difficulty::normal) {
        // A second step down while the remark is playing cuts it off instead of starting it over.
        if (sound::isPlaying(remark))
            sound::stop(remark);
        else
            sound::play(remark, {.gain = settings.commentaryVol / 2});
    }
    if (input.right) {
        sound::stop(remark);
        // Each press to the right moves on, and after the last remark comes the first: index 2 + 1
        // wraps to 0.
        pages.easyModeIndex = num::wrap(pages.easyModeIndex + 1, int(std::size(remarks)) - 1);
    }
}

static bool showsCustom(const OptionPages& pages) {
    // Keys can be rebound only while the diagram is open and shows the custom scheme.
    return pages.displayController && pages.controllerIndexDisplay == Scheme::custom;
}

static void updateControls(OptionPages& pages, const ListInput& input, const KeyState& keys) {
    // Called only for the rows controls1 and controls2, which gives 0 or 1.
    const int player = pages.gameIndex - controls1;
    const int Settings::*scheme =
        player ? &Settings::controllerConfig2 : &Settings::controllerConfig1;
    // While a new key is being waited for, the shoulder key must not close the diagram, since the
    // press belongs to the binding.
    if (keys.keyShoulderRightPress && !pages.customBindScanning) {
        pages.displayController = !pages.displayController;
        pages.controllerIndexDisplay = settings.*scheme;
    }
    CustomBindReset(pages, showsCustom(pages));
    if (showsCustom(pages))
        CustomBindTick(pages, keys, player, input.downHeld - input.upHeld, pages.playerIndex);
    // A press used by the binding ends the update here, or left and right would also switch the
    // scheme.
    if (pages.customBindConsumed) {
        saveSettings();  // the binding may be complete
        return;
    }
    stepChoice(gameRows[pages.gameIndex], input);
    // Read after the step, so the diagram shows the new scheme in the same frame.
    pages.controllerIndexDisplay = settings.*scheme;
}

static bool updateGame(OptionPages& pages, const ListInput& input, const KeyState& keys) {
    // Over the game, an open diagram holds the cursor on its row; elsewhere only the custom scheme
    // does, because up and down then serve the binding. The cursor covers 7 rows over the game, up
    // to rumble, and 10 otherwise.
    const bool diagramHoldsRow = pages.overGame ? pages.displayController : showsCustom(pages);
    if (!diagramHoldsRow)
        moveCursor(pages.gameIndex, pages.overGame ? rumble + 1 : language + 1, input);
    const int row = pages.gameIndex;
    const bool hasControls = row == controls1 || row == controls2;
    // The diagram belongs to the two control rows. Closing it elsewhere keeps the player's number,
    // derived from the row, at 0 or 1.
    if (!hasControls) pages.displayController = false;

    // In a bout the difficulty can be looked at but not changed: the step below is left out, and
    // over the game its sound as well.
    const bool locked = row == difficulty && pages.inBout;
    const bool silent = pages.overGame && (locked || pages.displayController);
    if ((input.left || input.right) && !silent) playUi(scroll2);
    if (hasControls) {
        updateControls(pages, input, keys);
    } else {
        // Tells the binding that its diagram is gone, so none is carried on from another row.
        CustomBindReset(pages, false);
        if (row == difficulty && !pages.overGame) teaseEasyMode(pages, input);
        if (!locked) stepChoice(gameRows[row], input);
    }
    // Back may have been meant for the binding, and then the page stays. Otherwise it leaves even
    // with the diagram open, which is closed first so that it doesn't cover the next screen.
    if (!input.back || pages.customBindConsumed) return false;
    pages.displayController = false;
    return true;
}

// ---- All of them ----

bool updateOptionPage(OptionPages& pages, OptionPage page, const KeyState& keys) {
    ListInput input(keys, pages.overGame);
    input.touch(pages.taps);
    bool leaves = false;
    switch (page) {
        case OptionPage::display: leaves = updateDisplay(pages, input); break;
        case OptionPage::graphics: leaves = updateGraphics(pages, input); break;
        case OptionPage::audio: leaves = updateAudio(pages, input); break;
        case OptionPage::game: leaves = updateGame(pages, input, keys); break;
    }
    if (leaves) saveSettings();
    return leaves;
}

// ---- Drawing ----

static std::vector<OptionRow> rowsOf(std::span<const Choice> choices,
                                     std::span<const std::string> labels) {
    std::vector<OptionRow> rows;
    // The labels decide how many rows there are, so there must not be more of them than choices.
    // The last number is the filled share of the bar: value 1 of 0 to 2 gives 0.5.
    for (std::size_t i = 0; i < labels.size(); ++i)
        rows.push_back({labels[i], choices[i].text(choices[i].now()),
                        double(choices[i].now()) / choices[i].last()});
    return rows;
}

static std::vector<OptionRow> volumeRows(std::span<const std::string> labels) {
    std::vector<OptionRow> rows;
    for (std::size_t i = 0; i < labels.size(); ++i) {
        // Shown against the row's own maximum, not as the raw gain: 0.125 of 0.25 reads 50%.
        const double share = settings.*volumes[i].gain / volumes[i].most;
        rows.push_back({labels[i], LocValue::written(num::round(share * 100)) + "%", share});
    }
    return rows;
}

static std::vector<OptionRow> gameRowsOf(const OptionPages& pages,
                                         std::span<const std::string> labels) {
    std::vector<OptionRow> rows = rowsOf(gameRows, labels);
    rows[difficulty].locked = pages.inBout;
    // A locked row shows the bare name of the difficulty in place of the text its Choice would
    // give.
    if (pages.inBout) rows[difficulty].value = PugilistDifficultyName();
    return rows;
}

static double shareOf(OptionPage page, int row) {
    if (page == OptionPage::graphics) return gfxRowFilled(row);
    if (page == OptionPage::audio) return 0.5;  // a slider always has both its halves
    // Only the display and game pages get this far, as the other two have returned.
    const Choice& choice = page == OptionPage::display ? displayRows[row] : gameRows[row];
    return double(choice.now()) / choice.last();
}

// A value that can move only one way does so wherever its bar is tapped.
static void placeTaps(TapAreas& taps, OptionPage page, int rows) {
    taps.clear();
    for (int i = 0; i < rows; ++i) {
        const auto& [label, bar] = optionRowPlace(i, rows);
        // The area is as high as the label and reaches 20 beyond the bar's right end, which makes
        // it easier to hit than the bar itself.
        const Rect place{bar.left, label.top, bar.right + 20, label.bottom};
        const double share = shareOf(page, i), middle = (bar.left + bar.right) / 2;
        addRow(taps, i, label);
        if (page == OptionPage::graphics && i == rows - 1) {  // "Arrange" is a button, no value
            addRow(taps, i, place);
            continue;
        }
        // The last argument is where the lowering side ends and the raising side begins. For a bar
        // from 200 to 300 it is 250; at share 0 it moves to 200, so every tap raises, and at share
        // 1 to 320, so every tap lowers.
        addValue(taps, i, place, share <= 0 ? place.left : share >= 1 ? place.right : middle);
    }
}

void drawOptionPage(OptionPages& pages, OptionPage page, std::span<const std::string> labels) {
    // The graphics page is drawn without labels, so its number of rows comes from GfxMenuCount.
    placeTaps(pages.taps, page, page == OptionPage::graphics ? GfxMenuCount : int(labels.size()));
    switch (page) {
        case OptionPage::display:
            return drawOptionRows(Loc("UI_Pause_HeaderDisplay"), rowsOf(displayRows, labels),
                                  pages.displayIndex);
        case OptionPage::graphics: return GfxMenuDraw(pages.gfxIndex);
        case OptionPage::audio:
            return drawOptionRows(Loc("UI_Pause_HeaderAudio"), volumeRows(labels),
                                  pages.audioIndex);
        case OptionPage::game:
            drawOptionRows(Loc("UI_Pause_HeaderGame"), gameRowsOf(pages, labels), pages.gameIndex);
    }
    // Only the game page gets here, the others having returned from the switch. The hint for the
    // diagram is drawn beside the two control rows alone.
    if (pages.gameIndex != controls1 && pages.gameIndex != controls2) return;
    const auto& [label, bar] = optionRowPlace(pages.gameIndex, int(labels.size()));
    const std::string hint = Loc("UI_Options_ShowControls", pages.playerIndex);
    const double right = bar.left - 18, gap = 20;
    // The space between the end of the label and the bar, less a gap, is all the hint may take.
    const double room = right - label.left - textSize(labels[pages.gameIndex]).width - gap;
    // The width is measured again after each change of font, so the small one is used only if the
    // body font is still too wide. A hint that fits at once keeps the current font.
    for (const Font smaller : {Font::body, Font::small})
        if (markupSize(hint).width > room) LocSetFont(smaller);
    TextShadowMarkup(right, (bar.top + bar.bottom) / 2, Align::right, Align::middle, white, black,
                     hint);
    // The hint may have changed font and alignment, so both are set again for whatever is drawn
    // next.
    LocSetFont(Font::caps);
    pen.halign = pen.valign = Align::left;
}

void drawControls(OptionPages& pages) {
    if (!pages.displayController) return;
    // The rows under the diagram must not answer to fingers. This works only if the page has been
    // drawn before, since drawOptionPage lays their areas out.
    pages.taps.clear();
    const int player = pages.gameIndex - controls1;
    DrawControlDiagram(pages.controlDiagramPan, {.player = player,
                                                 .scheme = pages.controllerIndexDisplay,
                                                 .arrows = true,
                                                 .selected = CustomBindAction(pages)});
    DrawControlDiagramPrompt(Loc("UI_Options_StopShowControls", pages.playerIndex));
    DrawCustomBindModal(pages, player);
}
