#pragma once
// A new career begins: the player spells his boxer's name and answers three questions. Back belongs
// to the main menu, which opened this.

#include "engine/instance.h"
#include "input/key_state.h"
#include "text/confirm.h"
#include "text/letter_grid.h"

class oNameCreator : public Instance, public KeyState, public ConfirmState {
public:
    enum class Question { roster, difficulty, destiny };

    LetterGrid grid;
    int capturedInput = -1;  // 1 once a key has replaced the suggested name
    bool warning = false;    // a name needs a letter

    Question promptStage = Question::roster;
    bool useRoster = true;
    int difficultyChoice = 0;

    void NewCareerPromptBack();

    void onCreate() override;
    void onUpdate() override;
    void onDrawScreen() override;
    void fields(Fields& f) override;

private:
    void press(std::string_view key);
    void DeleteChar();
    void SaveName();
    void ask(Question question, int suggested);
    void answer();
    void StartNewCareer(bool destiny);
    void drawQuestion() const;

    void hideWarning() { warning = false; }
    Timer warningEnd{this, &oNameCreator::hideWarning};
};
