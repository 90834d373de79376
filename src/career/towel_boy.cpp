/*
 * Shows the towel boy's tips, a speech bubble with or without the boy beside it. TowelBoyTip puts
 * a new tip in place of the old one, and the other free functions close, remove, change or ask
 * about it. In each frame onUpdate settles in dir whether the tip is open (1) or closed (-1),
 * onEndUpdate wraps the words and moves the bubble towards its size, and onDrawScreenLast draws
 * the result. The size also acts back: a tip with fade set is destroyed once its bubble has shrunk
 * to nothing.
 */
#include "career/towel_boy.h"

#include <algorithm>
#include <cmath>

#include "career/hub/hub.h"
#include "career/hub/tour.h"
#include "career/screens/popups.h"
#include "career/towel_boy_gate.h"
#include "data/palette.h"
#include "data/pictures/career.h"
#include "data/room_names.h"
#include "data/sounds/trainers.h"
#include "engine/clock.h"
#include "engine/fields.h"
#include "engine/num.h"
#include "engine/random.h"
#include "engine/screen.h"
#include "engine/world.h"
#include "input/glyphs.h"
#include "input/players.h"
#include "input/touch_pad.h"
#include "shell/session.h"
#include "shell/settings.h"
#include "text/dialog.h"
#include "text/draw_text.h"

constexpr double wordsWidth = 200, margin = 16, aboveWords = 25, belowWords = 9;
constexpr double lowestFeet = 464;  // lower, and only his hair would show

// In his corner he would hide the buttons of the gamepad on the screen, among them the one that
// sends him away. Then he looks over the lower edge, and his bubble lies between the thumbs, under
// the lists that he talks about.
double usualTipX() { return touchPadIsSeen() ? 533 : 718; }
double usualTipY() { return touchPadIsSeen() ? 482 : 385; }

void TowelBoyTip(const std::string& text, const TipManner& manner) {
    // The old tip goes first, because tipLiesOnHints and tipTop look only at the first one they
    // find.
    removeTowelBoyTips();
    oTowelBoy& tip = create<oTowelBoy>();
    tip.textToShow = text;
    tip.currentX = manner.x;
    tip.currentY = manner.y;
    tip.showTowelBoy = manner.showBoy;
    tip.delay = manner.delay;
    tip.textToQueue = manner.queuedText;
    tip.showStatusToQueue = manner.showBoyWhenQueued;
    tip.fade = manner.fade;
}

// A frequency of 0 keeps the reminders on for good; with any other they end with the tour.
bool TowelBoyRemindersOn() { return settings.towelBoyFrequency == 0 || !tourIsOver(); }

bool TowelBoyCanReopen() {
    const auto hub = first<oCareer>();
    return inRoom(rm_career) && hub && hub->state != HubState::blackjack &&
           hub->state != HubState::slots && hub->state != HubState::betting;
}

bool tipLiesOnHints() {
    const auto tip = first<oTowelBoy>();
    // The usual height of 482 with the touch pad lies below lowestFeet, 464, and counts; the usual
    // 385 without it does not.
    return tip && tip->isSeen() && tip->dir == 1 && tip->currentY > lowestFeet;
}

double tipTop() { return tipLiesOnHints() ? first<oTowelBoy>()->top() : canvasHeight; }

void dismissTowelBoyTips() {
    // Only turns the tip round, so that it shrinks. One with fade set then goes for good; another
    // stays closed and can be opened again. removeTowelBoyTips destroys it at once.
    for (oTowelBoy& tip : all<oTowelBoy>()) tip.dir = -1;
}

void removeTowelBoyTips() {
    for (oTowelBoy& tip : all<oTowelBoy>()) tip.destroy();
}

void changeTowelBoyTip(const std::string& text) {
    for (oTowelBoy& tip : all<oTowelBoy>()) tip.textToShow = text;
}

// The pictures of the d-pad, and the lesson's sticks and triggers, are taller than a line of words.
static draw::TextLook linesOf(const std::string& tip) {
    if (inRoom(rm_gymTutorial)) return {.width = wordsWidth, .separation = 25};
    // Looks for the icon's mark, so it needs the text before the icons are expanded. Measuring and
    // drawing both pass textToShow; with different spacing the words would not fit the box.
    return {.width = wordsWidth, .separation = tip.find("dpad}") != std::string::npos ? 22.0 : 0};
}

void oTowelBoy::onCreate() {
    introduction = "[slant]" +
                   Loc(fancy.oneOf({"D_TowelBoy_GreetYo", "D_TowelBoy_GreetHi",
                                    "D_TowelBoy_GreetPartner", "D_TowelBoy_GreetWassup"})) +
                   "[/slant]  ";  // its last letter leans into the first blank
    // greet depends on delay and showTowelBoy, which TowelBoyTip fills in only after create has
    // returned, so the greeting has to wait a little.
    greeting.set(3);
}

void oTowelBoy::greet() {
    if (!delay && showTowelBoy) sound::play(aYo, {.gain = settings.SFXGain});
}

void oTowelBoy::dropQueue() {
    delay = false;
    delayTimer = queueDelay;
    textToQueue.clear();
    showStatusToQueue = true;
}

// False: the player has left the screen that the tip was about.
bool oTowelBoy::followPage(HubState page) {
    // A tip belongs to the first page it sees. When that page changes it closes and forgets it, so
    // the next update binds it to the new page, where it can be opened again.
    if (currentPage == HubState::none) {
        currentPage = page;
    } else if (currentPage != page) {
        dropQueue();
        dir = -1;
        currentPage = HubState::none;
        return false;
    } else if (delay) {
        // Holds the tip closed while the queue waits. When the timer reaches 0, the queued text
        // takes over and the tip opens.
        dir = --delayTimer > 0 ? -1 : 1;
        if (dir == 1) {
            textToShow = textToQueue;
            showTowelBoy = showStatusToQueue;
            // Last, since it empties the text that has just been copied.
            dropQueue();
        }
    }
    return true;
}

void oTowelBoy::onUpdate() {
    // An open pop-up halts everything below, the countdown of the queue included.
    if (popupIsOpen()) return;
    if (!session.careerMode) return destroy();
    if (const auto hub = first<oCareer>(); hub && !followPage(hub->state)) return;

    if (dir == 1) {
        alpha = 1;
        towelBoyX = num::lerp(towelBoyX, 0, 0.1);
    } else {
        alpha = num::lerp(alpha, 0, 0.25);
        if (fade && num::eq(boxWidthCurrent, 0)) return destroy();
    }
    // The key is heeded neither by a tip that fades by itself nor while dismissalTimer still runs.
    if (fade || dismissalTimer > 0) return;
    KeyState keys;
    get_input(keys);
    // One key does both. Where reopening is not allowed it sets -1 again, which leaves a closed
    // tip closed.
    if (keys.keyDismissP) dir = dir == -1 && TowelBoyCanReopen() ? 1 : -1;
}

// He lets the trainer finish first.
bool oTowelBoy::isSeen() const {
    return activated && !popupIsOpen() && !exists<oDialogBox>() && !delay && !textToShow.empty();
}

// Reckons with the full height, not the current one, so the upper edge stays put while the bubble
// grows downwards. At 385 with a box 100 high it lies at 251.
double oTowelBoy::top() const { return std::round(currentY - 34 - box.height); }
bool oTowelBoy::isOpen() const { return num::eq(boxHeightCurrent, box.height); }

// The bubble grows and shrinks whether frames are drawn or not: the player's button waits for it.
void oTowelBoy::onEndUpdate() {
    if (!isSeen()) return;
    // Cleared for good: a queued text that brings the boy in later comes without a greeting.
    if (!showTowelBoy) introduction.clear();
    const KeepPen kept;
    LocSetFont(Font::body);
    words = wrapText(introduction + LocExpandIcons(textToShow), wordsWidth);
    // Words 150 wide make a box of 182; the widest is 200 plus both margins, 232.
    box = {std::min(markupSize(words).width, wordsWidth) + 2 * margin,
           markupSize(words, linesOf(textToShow)).height + aboveWords + belowWords};

    const bool shown = dir == 1;
    boxWidthCurrent = num::lerp(boxWidthCurrent, shown ? box.width : 0, shown ? 0.55 : 0.85);
    boxHeightCurrent = num::lerp(boxHeightCurrent, shown ? box.height : 0, shown ? 0.55 : 0.75);
    // Counts only while the bubble stands fully open, so the player gets that time with the words
    // in view.
    if (isOpen() && !fade && dismissalTimer > 0) --dismissalTimer;
}

void oTowelBoy::onDrawScreenLast() {
    if (!isSeen() || words.empty()) return;
    const double left = std::round(currentX - 15 - box.width), top = this->top();
    const double seconds = gameClock.milliseconds() / 1000;
    const bool boyShows = dir == 1 && showTowelBoy;
    if (boyShows)
        draw::sprite(sTowelBoy, seconds * sTowelBoy->rate, currentX + towelBoyX,
                     std::min(currentY, lowestFeet));
    if (boxHeightCurrent < 1) return;
    draw::stretched(sBoxSpeechTowelBoy, 0, left, top, boxWidthCurrent, boxHeightCurrent,
                    {.alpha = alpha});
    // The words wait for the full height, or they would hang out of a bubble that is still
    // growing. On closing they go first.
    if (!isOpen()) return;

    const KeepPen kept;
    LocSetFont(Font::caps);
    Text(left + margin, top + 5, Align::left, Align::top, pal::red, Loc("UI_TowelBoy_TipLabel"));
    LocSetFont(Font::body);
    pen.colour = black;
    draw::markup(left + margin, top + aboveWords, words, linesOf(textToShow));
    // The button is shown under the conditions in which onUpdate heeds it, and bobs 2 up and down.
    if (boyShows && !fade && dismissalTimer == 0)
        IconDrawExt(PadIcon::north, left - 16, top - 16 + 2 * std::sin(10 * seconds));
}

// words and box are not listed, since onEndUpdate works them out again from textToShow.
void oTowelBoy::fields(Fields& f) {
    f("textToShow", textToShow);
    f("introduction", introduction);
    f("currentX", currentX);
    f("currentY", currentY);
    f("showTowelBoy", showTowelBoy);
    f("fade", fade);
    f("dir", dir);
    f("activated", activated);
    f("delay", delay);
    f("delayTimer", delayTimer);
    f("textToQueue", textToQueue);
    f("showStatusToQueue", showStatusToQueue);
    f("currentPage", currentPage);
    f("dismissalTimer", dismissalTimer);
    f("alpha", alpha);
    f("boxWidthCurrent", boxWidthCurrent);
    f("boxHeightCurrent", boxHeightCurrent);
    f("towelBoyX", towelBoyX);
}
