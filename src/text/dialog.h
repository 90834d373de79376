#pragma once
// Somebody talks: a black panel at the bottom on which his words are typed, with his figure on
// top. Select, or a finger on the panel, shows the whole page, and turns it.
//
//     CreateDialog(Loc("D_Trainer_Hello"), {.displayChar = true, .sprite = sTrainerPortrait});
//     if (!exists<oDialogBox>()) ...                       // he has finished
//     CreateDialog<oDialogBoxGUI>(Loc("D_Tutorial_Jab"));  // over everything, stops in a pause
//
// While a box is open, further pages queue behind the first one, and keep its figure, looks and
// sound.

#include <string>
#include <string_view>
#include <vector>

#include "engine/draw.h"
#include "engine/sound.h"
#include "engine/world.h"

// Who talks, and how he looks.
struct Speaker {
    bool displayChar = false;
    int frame = 0;            // his pose on this page
    Sprite sprite = nullptr;  // the poses; left out: cutscenePoses
    // In place of pose 0 while his words are typed: pairs of frames, the mouth open and shut.
    Sprite gestures = nullptr;
    // In neutral poses, what he wears; without clothes the poses are painted already.
    Sprite faceStyle = nullptr, faceDetails = nullptr;
    int faceFrame = -1;
    Sprite hairStyle = nullptr;
    int hairCol = white, skinCol = white;
    Sprite clothes = nullptr;
    int clothesCol = white;
    int identity = 0;       // for scenes that move whoever talks; -1: on the phone
    Sound sound = nullptr;  // of the typing; left out: scroll2
    double scale = 4;
    bool moveChar = true;  // false: he stands behind the panel

    void fields(Fields& f);
};

// A speaker as he stands on one page.
struct SpeakerFigure {
    Speaker who;
    int pose = 0;
    double x = 0, y = 0;

    void draw() const;
};

class pDialogBox : public Instance {
public:
    std::string text;                             // the page that is shown
    int pendingNum = 0;                           // how many wait
    std::vector<std::string> pendingText = {""};  // from 1
    std::vector<int> poses;     // of this page and those that wait; "frame" for scripts
    std::vector<int> identity;  // likewise: who talks
    Speaker speaker;            // as the first page had him

    int displayNum = 0;  // letters typed so far
    static constexpr int finalTextTimerInit = 20;
    int finalTextTimer = finalTextTimerInit;  // frames until a finished page can be turned
    double boxW = 0;

    void add(std::string_view page, const Speaker& who);
    void onEndUpdate() override;
    void onDraw() override {}
    void fields(Fields& f) override;

protected:
    SpeakerFigure figureIn(double width, double height, bool standsBehind) const;
    void drawSpeaker(double width, double height, bool standsBehind) const;
    void drawSpeakerAside() const;  // on the canvas
    void drawPanel() const;         // likewise

private:
    double textWidth() const { return boxW - 256 - 64; }
    double panelHeight() const;
};

// The speaker stands in the room. His words lie over the gamepad on the screen, and are sharp
// whatever the film does to him.
class oDialogBox : public pDialogBox {
public:
    SpeakerFigure figure() const;

    void onCreate() override;
    void onDraw() override;
    void onDrawScreenLast() override;
};

class oDialogBoxGUI : public pDialogBox {  // on the screen
public:
    void onCreate() override;
    void onEndUpdate() override;
    void onDrawScreenLast() override;
};

template <class Box = oDialogBox>
void CreateDialog(std::string_view text, const Speaker& who = {}) {
    const Ref<Box> open = first<Box>();
    (open ? *open : create<Box>()).add(text, who);
}
