/*
 * Shows a speaker and his pages of text, spelled out sign by sign. pDialogBox holds the pages, the
 * typing and the drawing; oDialogBox places the speaker in the room, oDialogBoxGUI on the screen.
 * add queues pages, and onEndUpdate types the current one, waits a moment and turns to the next on
 * Select, until the last is done and the box destroys itself. Poses and identities run parallel to
 * the pages, with the current one at index 0.
 */
#include "text/dialog.h"

#include <algorithm>
#include <cmath>

#include "data/pictures/interface.h"
#include "data/pictures/story.h"
#include "data/sounds/interface.h"
#include "engine/clock.h"
#include "engine/fields.h"
#include "engine/random.h"
#include "engine/rooms.h"
#include "engine/screen.h"
#include "engine/utf8.h"
#include "input/glyphs.h"
#include "input/key_state.h"
#include "input/players.h"
#include "input/tap_areas.h"
#include "input/verbs.h"
#include "shell/session.h"
#include "shell/settings.h"
#include "shell/sfx.h"
#include "text/draw_text.h"

constexpr double panelLeft = 128;

void pDialogBox::add(std::string_view page, const Speaker& who) {
    // No poses means no page yet. Only this first speaker is kept whole; later pages contribute
    // just their frame and identity.
    if (poses.empty()) {
        text = page;
        speaker = who;
        if (!speaker.sprite) speaker.sprite = cutscenePoses;
        if (!speaker.sound) speaker.sound = scroll2;
    } else {
        ++pendingNum;
        pendingText.emplace_back(page);
    }
    poses.push_back(who.frame);
    identity.push_back(who.identity);
}

void pDialogBox::onEndUpdate() {
    KeyState keys;
    get_input(keys);

    const int length = signCount(text);
    if (displayNum < length) {
        // Refilled as long as signs appear, so the pause before the page can be turned starts when
        // the last one shows.
        finalTextTimer = finalTextTimerInit;
        ++displayNum;
        if (!sound::isPlaying(speaker.sound))
            sound::play(speaker.sound,
                        {.gain = settings.UIGain, .pitch = 1 + fancy.real(-0.1, 0.1)});
    } else {
        --finalTextTimer;
    }

    if (!keys.keySelect) return;
    if (displayNum < length) {
        // The first 20 signs can't be skipped, so the press that opened or turned a page doesn't
        // also complete it; a page of 20 signs or fewer types itself out.
        if (displayNum <= 20) return;
        playUi(aUIClick);
        displayNum = length;
    } else if (finalTextTimer <= 0) {
        if (!pendingNum) return destroy();
        playUi(snd_select);
        // Waiting pages are read from index 1, so pendingText needs an element ahead of them at
        // index 0. pendingNum counts only the pages still to come.
        text = pendingText[1];
        pendingText.erase(pendingText.begin() + 1);
        --pendingNum;
        displayNum = 0;
        // Dropped together with the page; otherwise the next text would appear with the old pose
        // and identity.
        poses.erase(poses.begin());
        identity.erase(identity.begin());
    }
}

void SpeakerFigure::draw() const {
    if (!who.displayChar) return;
    const auto layer = [&](Sprite sprite, int frame, int tint) {
        if (sprite)
            draw::sprite(sprite, frame, x, y,
                         {.xscale = who.scale, .yscale = who.scale, .tint = tint});
    };
    // The layers go from back to front. A figure without clothes is complete after this one; a
    // dressed one gets its body again in skin colour, then face, hair and clothes over it.
    layer(who.sprite, pose, white);
    if (!who.clothes) return;
    layer(who.sprite, pose, who.skinCol);
    layer(who.faceStyle, who.faceFrame, who.skinCol);
    layer(who.faceDetails, who.faceFrame, white);
    layer(who.hairStyle, pose, who.hairCol);
    layer(who.clothes, pose, who.clothesCol);
}

double pDialogBox::panelHeight() const {
    const KeepPen kept;
    LocSetFont(Font::body);
    // Wraps the whole page, not just the signs shown, so the panel keeps its height while the text
    // types. The 32 are a margin of 16 above and below.
    return markupSize(wrapText(LocExpandIcons(text), textWidth()), {.width = textWidth()}).height +
           32;
}

SpeakerFigure pDialogBox::figureIn(double width, double height, bool standsBehind) const {
    if (poses.empty()) return {};
    // At scale 1, in a height of 360 with a panel of 80, the figure's y is 264; standing behind
    // the panel it is 344.
    const double lift = 16 * speaker.scale + (standsBehind ? 0 : panelHeight());
    return {speaker, poses[0], width / 2, height - lift};
}

void pDialogBox::drawSpeaker(double width, double height, bool standsBehind) const {
    if (!speaker.displayChar || poses.empty()) return;
    const SpeakerFigure figure = figureIn(width, height, standsBehind);
    // Gestures stand in for pose 0 only, and only until the pause after the text has run out; then
    // the still figure returns.
    if (!speaker.gestures || poses[0] != 0 || finalTextTimer <= 0) return figure.draw();

    // The page's length picks its gesture.
    constexpr int signsInSyllable = 7;
    // Frames come in pairs, open and shut. With 8 frames there are 4 gestures: a page of 50 signs
    // takes 50 % 4 = 2, thus frames 4 and 5. The sheet needs at least 2 frames, or the remainder
    // would divide by zero.
    const int length = signCount(text), gesture = length % (speaker.gestures->frames / 2);
    // The mouth is open for signs 0 to 6, shut for 7 to 13 and so on, and stays shut once the page
    // is complete.
    const bool shut = displayNum >= length || displayNum / signsInSyllable % 2;
    draw::sprite(speaker.gestures, 2 * gesture + shut, figure.x, figure.y,
                 {speaker.scale, speaker.scale});
}

// A speaker in the middle would hide what he talks about, so he stands left of the panel. From
// close by he has nothing to show.
void pDialogBox::drawSpeakerAside() const {
    if (speaker.scale > 1) return drawSpeaker(canvasWidth, canvasHeight, false);
    drawSpeaker(panelLeft, canvasHeight, true);
}

void pDialogBox::drawPanel() const {
    const double panel = panelHeight(), top = canvasHeight - panel;
    // A paused game leaves the panel on screen but takes no taps on it.
    if (!session.paused)
        tapButton(Verb::accept, {panelLeft, top, boxW - panelLeft, double(canvasHeight)});
    LocSetFont(Font::body);
    pen.halign = Align::centre;
    pen.valign = Align::top;
    pen.colour = white;
    // Through one coat of black, whatever is written behind it would show.
    for (int coat = 0; coat < 3; ++coat)
        draw::stretched(sBoxBlack, 0, panelLeft, top, boxW - 2 * panelLeft, panel);
    // The page is wrapped in full and then revealed up to displayNum, so no word jumps to the next
    // line while it is being typed.
    draw::markup(canvasWidth / 2, top + 16, wrapText(LocExpandIcons(text), textWidth()),
                 {.width = textWidth(), .reveal = displayNum});
    pen.halign = Align::left;
    LocSetFont(Font::caps);

    // The button appears when the page is complete and bobs 2 up and down, about once in 0.63
    // seconds.
    if (displayNum >= signCount(text))
        IconDraw(PadIcon::south, textWidth() + 160,
                 canvasHeight - 32 + 2 * std::sin(gameClock.microseconds() * 0.00001));
}

// ---- In the room ----

void oDialogBox::onCreate() {
    depth = -999000;
    boxW = currentRoom().width;
}

SpeakerFigure oDialogBox::figure() const {
    // moveChar lifts the speaker above the panel; without it he stands behind it.
    return figureIn(currentRoom().width, currentRoom().height, !speaker.moveChar);
}

void oDialogBox::onDraw() {
    drawSpeaker(currentRoom().width, currentRoom().height, !speaker.moveChar);
}

void oDialogBox::onDrawScreenLast() { drawPanel(); }

// ---- On the screen ----

void oDialogBoxGUI::onCreate() {
    depth = -9999;
    boxW = canvasWidth;
}

void oDialogBoxGUI::onEndUpdate() {
    // Pausing stops typing, countdown and Select alike, since all three happen in the base's
    // update.
    if (!session.paused) pDialogBox::onEndUpdate();
}

void oDialogBoxGUI::onDrawScreenLast() {
    drawSpeakerAside();
    drawPanel();
}

// ---- For scripts ----

void Speaker::fields(Fields& f) {
    f("displayChar", displayChar);
    f("faceFrame", faceFrame);
    f("skinCol", skinCol);
    f("hairCol", hairCol);
    f("clothesCol", clothesCol);
    f("scale", scale);
    f("moveChar", moveChar);
}

void pDialogBox::fields(Fields& f) {
    f("text", text);
    f("pendingNum", pendingNum);
    f("pendingText", pendingText);
    f.named("frame", poses);
    f("identity", identity);
    f("displayNum", displayNum);
    f("finalTextTimer", finalTextTimer);
    f("boxW", boxW);
    // The speaker's values join the box's own list without a level between, so no name may occur
    // in both.
    speaker.fields(f);
}
