#include "activities/tour/scene.h"

#include <algorithm>
#include <utility>

#include "career/hub/hub.h"
#include "career/screens/popups.h"
#include "career/towel_boy_gate.h"
#include "data/pictures/interface.h"
#include "data/pictures/story.h"
#include "data/sounds/interface.h"
#include "engine/fields.h"
#include "frontend/pause_gate.h"
#include "shell/settings.h"
#include "text/kit.h"
#include "text/terms.h"

void oTourDialogBox::onDrawScreenLast() {
    drawSpeakerAside();
    drawPanel();
}

namespace tour {

static void addPages(std::initializer_list<Line> lines, double scale) {
    for (const Line& line : lines)
        CreateDialog<oTourDialogBox>(LocRaw(line.key), {.displayChar = true,
                                                        .frame = line.pose,
                                                        .sprite = sTrainerPortrait,
                                                        .gestures = sTrainerGestures,
                                                        .identity = line.identity,
                                                        .sound = scroll2,
                                                        .scale = scale});
}

void say(std::initializer_list<Line> lines) { addPages(lines, 1); }
void sayClose(std::initializer_list<Line> lines) { addPages(lines, 2); }
bool trainerTalks() { return exists<oDialogBox>(); }
bool lineIs(int identity) { return trainerTalks() && first<oDialogBox>()->identity[0] == identity; }
bool lineIsOrWasLast(int identity) { return !trainerTalks() || lineIs(identity); }

void tipNow(const char* key) { TowelBoyTip(LocRaw(key)); }
void tipLater(const char* key) { TowelBoyTip("", {.delay = true, .queuedText = LocRaw(key)}); }

void hold(oCareer& hub) { hub.inputTimer = oCareer::inputTimerInit; }

bool heardOut(oCareer& hub) {
    if (trainerTalks()) hold(hub);
    return !trainerTalks();
}

void pointAt(const oCareer& hub, const Rect& place, const Tick& tick) {
    const Rect outline = inset(place, -2);
    draw::stretched(sBoxHiYellThick, 0, outline.left, outline.top, widthOf(outline),
                    heightOf(outline), {.alpha = std::min(hub.tick, 1.0)});
    if (hub.tick > 1.75 && !sound::isPlaying(aUIClick))
        sound::play(aUIClick,
                    {.priority = 10, .gain = tick.gain * settings.UIGain, .pitch = tick.pitch});
}

void pointAtMenuEntry(const oCareer& hub, int entry, const Tick& tick) {
    if (hub.state == HubState::menu) pointAt(hub, menuEntryPlace(entry), tick);
}

Rect around(const Rect& first, const Rect& last) {
    return {first.left, first.top, last.right, last.bottom};
}

}  // namespace tour

void pTourScene::onCreate() { depth = -9999; }

// The trainer lets the player read a pop-up first: one press would answer them both.
void pTourScene::onUpdate() {
    const Ref<oCareer> hub = first<oCareer>();
    if (hub && !finished && !popupIsOpen()) play(*hub);
}

void pTourScene::onDrawScreen() {
    const Ref<oCareer> hub = first<oCareer>();
    if (!hub || hub->confirmDisplay || hub->confirmDisplayPause) return;
    if (popupIsOpen() || hubOptionsOpen()) return;
    const KeepPen kept;
    point(*hub);
}

void pTourScene::speakUpAt(oCareer& hub, int step) {
    tour::hold(hub);
    scene = step;
}

void pTourScene::finish() {
    finished = true;
    destroy();
}

void pTourScene::handOver(oCareer& hub, TourScene next, bool& begun) {
    if (!std::exchange(begun, true)) startTourScene(hub, next);
    tour::hold(hub);
    finish();
}

void pTourScene::fields(Fields& f) {
    f("scene", scene);
    f("finished", finished);
}
