#pragma once
// Television looks back on the career. Start ends it for good, and the hub with it.

#include <string>

#include "data/records.h"
#include "engine/instance.h"
#include "input/key_state.h"

struct RetirementStory {
    std::string headline;
    std::string body;  // markup
    std::string caption;
};
RetirementStory retirementStory(const RecordFighterHOF& career);

// For good, here and at the funeral. The slot goes only when the hall of fame is safe in its file.
void endCareer(const RecordFighterHOF& career);

class oRetirementScreen : public Instance, public KeyState {
public:
    RecordFighterHOF career;  // as it will stand in the hall of fame
    int thisMonth = 0;
    int canFinishTimer = 40;  // frames until Start counts
    bool canFinish = false;
    double yOff = 0;  // the old set's picture jumps

    void retire();  // what Start does

    void onCreate() override;
    void onUpdate() override;
    void onDraw() override;
    void onCleanUp() override;
    void fields(Fields& f) override;

private:
    void drawTopLine() const;
    void drawRecords() const;
    void drawStory() const;

    RetirementStory story;
    double headlineScale = 1, bodyScale = 1, captionScale = 1;

    void jump();
    Timer jitter{this, &oRetirementScreen::jump};
};
