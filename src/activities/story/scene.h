#pragma once
// What all scenes of the story share. The hub's Sunday makes the one that waits, watches its
// `finished`, and takes it away; the words are in assets/texts/story.tsv.

#include <array>
#include <initializer_list>
#include <string>

#include "data/story_flags.h"
#include "engine/instance.h"
#include "input/key_state.h"
#include "text/confirm.h"
#include "text/dialog.h"

enum class Verb;  // input/verbs.h

// One page of talk. "{0}" in its text is the player's name.
struct SpokenLine {
    const char* key;
    int pose = 0;
};
void say(std::initializer_list<SpokenLine> lines, Speaker who = {});
bool somebodyTalks();

// A scene's own music, which the hub's track waits for.
struct Theme {
    Sound sound = nullptr;  // none: the hub's track plays on
    bool loop = false;
    double gain = 1;  // of the music's volume
};
void playSting(Sound sting);  // as loud as the music

void drawBackdrop(Sprite picture, double frame = 0, int tint = white);  // over the whole room
// On a dark plate in the middle, the first of them at `y`. Gives the plate.
Rect drawSceneLines(std::initializer_list<const char*> keys, double y);
// On the canvas, between the thumbs: what a button does, which a finger can press there.
void drawSceneHint(const char* key, Verb verb);

class CUTSCENE : public Instance, public KeyState {
public:
    StoryScene id = StoryScene::none;
    int scene = 0;  // the step; each kind of scene names its own
    bool finished = false;

    // Who overrides these runs them too.
    void onCreate() override;
    void onCleanUp() override;
    void fields(Fields& f) override;

protected:
    explicit CUTSCENE(const Theme& theme) : theme(theme) {}

    const Theme theme;

    // The last step, however often it is called: the music is the hub's again, the queue is empty,
    // and conclude() does what the scene leaves behind.
    void finish();
    virtual void conclude() {}

private:
    void endTheme();
};

// Somebody has his say, the player gives one of two answers, and he replies.
class pChoiceScene : public CUTSCENE, public ConfirmState {
public:
    enum Step { opening, listening, choosing, agreeing, refusing, hearingReply, afterwards };

    std::array<std::string, 2> choice;  // the first one agrees

    void onUpdate() override;
    void onDrawScreen() override;
    void fields(Fields& f) override;

protected:
    using CUTSCENE::CUTSCENE;

    struct Question {
        std::string title, agree, refuse;
        std::string terms = "";  // what the answers cost
        // Where he who asks waits, so that the prompt leaves his face free: from the middle. And in
        // which pose; -1: as he spoke.
        double aside = 0;
        int waiting = -1;
    };
    void ask(const Question& question);  // in onCreate
    void drawAsker() const;              // who has had his say stays while he waits for the answer

    virtual void open() = 0;
    virtual void chosen(int /*answer*/) {}  // in the frame of the press
    virtual void agree() = 0;
    virtual void refuse() = 0;
    virtual void linger() { finish(); }  // each frame after the reply

private:
    std::string title, terms;
    SpeakerFigure asker;
    double aside = 0;
    int waiting = -1;
    int hurry = 0;          // frames for which Select may still be meant for the talk
    int tappedAnswer = -1;  // by the last finger

    bool answers();  // in this frame, with `confirmIndex`
};

// The evening news, on a worn tape.
class pNewsScene : public CUTSCENE {
public:
    enum Step { opening, listening, over };

    void onUpdate() override;
    void onDraw() override;
    void onCleanUp() override;

protected:
    using CUTSCENE::CUTSCENE;

    static const Speaker newsreader;
    virtual void report() = 0;
    virtual void drawInsert() const {}  // the picture beside the newsreader
};
