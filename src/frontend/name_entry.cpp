/*
 * Takes a boxer's name letter by letter, then puts three questions in a row: roster, difficulty
 * and destiny. While confirmDisplay is set the keys answer the prompt, otherwise they work the
 * letter grid. The name is edited in place in people.myName, but the answers wait in useRoster and
 * difficultyChoice until the last one is given. Only then are the difficulty applied, the settings
 * saved and the career built, so going back through the questions has changed no setting.
 */
#include "frontend/name_entry.h"

#include "ai/difficulty_menu_gate.h"
#include "career/world_gate.h"
#include "data/new_career.h"
#include "data/palette.h"
#include "data/room_names.h"
#include "data/sounds/interface.h"
#include "engine/fields.h"
#include "engine/screen.h"
#include "fight/difficulty.h"
#include "match/officials/judges.h"
#include "shell/save_slots.h"
#include "shell/session.h"
#include "shell/settings.h"
#include "shell/settings_file.h"
#include "shell/sfx.h"
#include "shell/transition.h"
#include "text/draw_text.h"
#include "text/hint_bars.h"

constexpr int withDestiny = 0, withoutDestiny = 1;

void oNameCreator::onCreate() {
    people.myName = Loc("UI_Name_DefaultPlaceholder");
    ConfirmMenuInit(*this, Loc("UI_Confirm_RosterMine"), Loc("UI_Confirm_RosterRandom"));
}

void oNameCreator::onUpdate() {
    // Taken before get_input overwrites it: comparing both frames turns a held key into a single
    // press, so holding it erases one letter and not one per frame.
    const bool wasErasing = keySquareHeld;
    get_input(*this);
    if (confirmDisplay) {
        // The grid gets a copy of the keys, so nothing it does to them can reach the prompt, which
        // reads the originals below.
        KeyState underPrompt = *this;  // a finger on a letter is no answer
        grid.move(underPrompt);
        const bool ofFour = promptStage == Question::difficulty;
        ConfirmMenuNavigate(*this, *this, ofFour ? PugilistMenuCount() : 2);
        if (keySelect) answer();
        return;
    }
    grid.move(*this);
    if (keySelect)
        press(grid.key());
    else if (keyStart)
        SaveName();
    else if (keySquareHeld && !wasErasing)
        DeleteChar();
}

// ---- The name ----

void oNameCreator::press(std::string_view key) {
    std::string& name = people.myName;
    if (key == "OK") return SaveName();
    // Below 0 the suggested name is still untouched, and the first key replaces it instead of
    // being appended. A key that has no letter, such as "<", leaves the name empty.
    if (capturedInput < 0) {
        capturedInput = 1;
        name = NameHasLetter(key) ? key : "";
        playUi(name.empty() ? back : snd_select);
    } else if (key == "<") {
        DeleteChar();
    } else if (NameFitsField(name + std::string(key))) {
        // The test above was made on the name as it would become, so the length limit holds after
        // this line.
        name += key;
        playUi(snd_select);
    } else {
        playUi(badSelect);
    }
}

void oNameCreator::DeleteChar() {
    std::string& name = people.myName;
    if (name.empty()) return;
    // A letter of the suggested name can be several bytes long.
    while (name.size() > 1 && (name.back() & 0xC0) == 0x80) name.pop_back();
    // What is left is a lead byte or a plain character. For é, the bytes C3 A9, the loop drops A9
    // and this drops C3.
    name.pop_back();
    playUi(back);
}

void oNameCreator::SaveName() {
    // Refusing shows the warning until warningEnd calls hideWarning. The prompt stays closed, so
    // the player goes on typing.
    if (!NameHasLetter(people.myName)) {
        playUi(badSelect);
        warning = true;
        warningEnd.set(80);
        return;
    }
    playUi(snd_select);
    people.myName = trimmed(people.myName);
    ConfirmMenuEnable(*this, true);
}

// ---- The questions ----

void oNameCreator::ask(Question question, int suggested) {
    // The suggestion is the answer the cursor starts on, so pressing select at once accepts it.
    promptStage = question;
    confirmIndex = suggested;
}

void oNameCreator::answer() {
    playUi(snd_select);
    if (promptStage == Question::roster) {
        useRoster = confirmIndex == 0;
        ask(Question::difficulty, PugilistMenuIndex());
    } else if (promptStage == Question::difficulty) {
        difficultyChoice = confirmIndex;
        ask(Question::destiny, withoutDestiny);
    } else {
        // PugilistMenuStep takes a distance, not a target: from index 1 to choice 3 it is +2. The
        // tuning follows the step because it depends on the new difficulty.
        PugilistMenuStep(difficultyChoice - PugilistMenuIndex());
        ApplyDifficultyTuning();
        saveSettings();
        StartNewCareer(confirmIndex == withDestiny);
    }
}

// Goes back one question with the earlier answer under the cursor. The prompt is closed only from
// the first one, so it opens there again.
void oNameCreator::NewCareerPromptBack() {
    if (promptStage == Question::destiny)
        ask(Question::difficulty, difficultyChoice);
    else if (promptStage == Question::difficulty)
        ask(Question::roster, useRoster ? 0 : 1);
    else
        ConfirmMenuEnable(*this, false);
}

void oNameCreator::StartNewCareer(bool destiny) {
    // A copy, put back after InitLoad, so that the name outlasts whatever that call does to
    // people.
    const std::string name = people.myName;
    InitLoad();
    people.myName = name;
    if (destiny) DestinyRoll();
    CareerLaddersNew(useRoster);
    people.fighterPlayer->nameID = name;
    // Saved after the ladders and the boxer's name are set, so the slot holds the finished career.
    saveGame(session.loadIndex);
    SetJudge();
    sound::play(audioSelected, {.gain = settings.UIGain / 2});
    Transition(rm_career);
    destroy();
}

// ---- Drawing ----

void oNameCreator::drawQuestion() const {
    if (promptStage == Question::roster) {
        ConfirmMenuDraw(*this, {.title = Loc("UI_Confirm_RosterChoice"),
                                .description = Loc("UI_Name_RosterInfo")});
    } else if (promptStage == Question::difficulty) {
        const std::string options[] = {Loc("UI_Options_DiffEasy"), Loc("UI_Options_DiffMedium"),
                                       Loc("UI_Options_DiffHard"), Loc("UI_Options_DiffPugilist")};
        ConfirmMenuDraw(*this, {.title = Loc("UI_Options_Difficulty"),
                                .options = options,
                                .description = Loc("UI_Name_DifficultyInfo")});
    } else {
        // The order is that of withDestiny and withoutDestiny, since answer() compares the bare
        // index.
        const std::string options[] = {Loc("UI_Options_Enabled"), Loc("UI_Options_Disabled")};
        ConfirmMenuDraw(*this, {.title = Loc("UI_Confirm_Destiny"),
                                .options = options,
                                .description = LocF("UI_Confirm_DestinyInfo", 15, 24)});
    }
}

void oNameCreator::onDrawScreen() {
    const KeepPen kept;
    grid.draw(people.myName, warning, Loc("UI_Name_Title"));
    if (!warning)
        TextShadowMarkup(canvasWidth / 2, 298, Align::centre, Align::middle, pal::fog, black,
                         Loc("UI_Name_Hints"), 1);
    Draw_Menu_Name();
    drawQuestion();
}

void oNameCreator::fields(Fields& f) {
    ConfirmState::fields(f);
    f.named("gridx", grid.gridx);
    f.named("gridy", grid.gridy);
    f("capturedInput", capturedInput);
    f("warning", warning);
    f("promptStage", promptStage);
    f("useRoster", useRoster);
    f("difficultyChoice", difficultyChoice);
}
