#pragma once
// The trainer watches the player choose his looks, shows him the whole man once more, and takes
// him to the lesson in the ring.

#include "activities/tour/scene.h"
#include "data/fighter.h"
#include "input/key_state.h"
#include "text/confirm.h"

class oCutsceneTutorialShowChar : public pTourScene, public KeyState, public ConfirmState {
public:
    enum Choice { editCharacter, goOn };

    bool showConfirmationPage = false;
    bool decided = false;              // he has chosen to go on
    std::array<std::string, 2> conPG;  // by Choice
    int conPGIndex = goOn;
    int inputTimer = 5;  // frames in which the page hears no key

    void openPage();

    void onCreate() override;
    void fields(Fields& f) override;

private:
    void play(oCareer& hub) override;
    void point(const oCareer& hub) const override;

    void readPage(oCareer& hub);
    void startOver(oCareer& hub);
    void givePepTalk();
    void askAboutLesson(oCareer& hub);
    void TutorialStart();
    void TutorialEnd(oCareer& hub);
    void drawPage(const oCareer& hub) const;
};

// False: the player has had all that the ring can teach this style, and is only asked.
bool ringLessonIsDue(BoxingStyle style);
