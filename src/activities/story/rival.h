#pragma once
// Anton Vadaze, forty, wants one more night with lights. Twenty bouts later the news tells what
// came of the player's answer.

#include "activities/story/scene.h"

class pRivalVisit : public pChoiceScene {
public:
    void onDraw() override;

protected:
    pRivalVisit();
    void chosen(int answer) override;
};

// He introduces himself. What the player answers changes only his reply.
class oCutsceneLetsGoIntro : public pRivalVisit {
    void onCreate() override;
    void open() override;
    void agree() override;
    void refuse() override;
    void conclude() override;
};

class oCutsceneLetsGoProposition : public pRivalVisit {
    void onCreate() override;
    void open() override;
    void chosen(int answer) override;
    void agree() override;
    void refuse() override;
    void conclude() override;
};

class pRivalNews : public pNewsScene {
protected:
    using pNewsScene::pNewsScene;
    void drawInsert() const override;
    void conclude() override;
};

class oCutsceneVadazePositiveOutcome : public pRivalNews {
public:
    oCutsceneVadazePositiveOutcome();
    void report() override;
};

class oCutsceneVadazeNegativeOutcome : public pRivalNews {
public:
    oCutsceneVadazeNegativeOutcome();
    void report() override;
};
