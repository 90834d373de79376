#pragma once
// The morning after a bout: the paper, the experience it has brought, and all that follows from it.

#include "career/screens/aftermath.h"
#include "career/screens/headline.h"
#include "career/screens/newspaper.h"
#include "engine/sound.h"
#include "input/key_state.h"

class oLevelUp : public Instance, public KeyState {
public:
    enum class Result { none = -4, win = 0, loss, draw };
    Result state = Result::none;  // written by whoever makes it

    Ref<oNewspaper> news;
    NewspaperDetails newspaperDetails;
    int chooseHead = 0;  // which headline, when nothing stands out
    bool trainerResultEmailSent = false;
    Wear vitalRemove = {};

    bool finished = false;  // the bar has counted all experience
    double timer = 1;       // the pitch of its sound

    void onCreate() override;
    void onUpdate() override;
    void onDraw() override;
    void onDestroy() override;
    void onCleanUp() override;
    void fields(Fields& f) override;

private:
    BoutResult result() const;
    void leave();

    int levelBefore = 0;
    double fansBefore = 0;
    Voice counting;
};
