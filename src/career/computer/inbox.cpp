/*
 * Lets the player read and delete his mails and switch the mail filters. updateInbox passes the
 * frame to one of three modes: the filter tab, the delete prompt or the list. In the list,
 * moveCursor settles the selection first and read then marks that mail, measures it and scrolls
 * the pane. Measuring and drawing share bodyOf, scaleOf and the same text look, so the scroll
 * range fits what drawBody shows. The mails and filter switches live in the global inbox, while
 * cursor, mode and scroll state live in the hub.
 */
#include "career/computer/inbox.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "career/computer/window.h"
#include "career/hub/hub.h"
#include "career/towel_boy_gate.h"
#include "career/world/mail.h"
#include "data/pictures/career.h"
#include "data/pictures/computer.h"
#include "data/sounds/interface.h"
#include "engine/clock.h"
#include "engine/devices.h"
#include "engine/fields.h"
#include "engine/num.h"
#include "engine/pictures.h"
#include "input/players.h"
#include "input/verbs.h"
#include "shell/sfx.h"
#include "text/draw_text.h"

// Counts on retirement being the last of the enum; a filter added behind it would not be shown.
constexpr int filterCount = int(MailFilter::retirement) + 1;

constexpr Rect windowPlace{228, 94, 634, 348};
constexpr Rect listPlace{233, 117, 351, 343}, letterPlace{354, 117, 629, 343};
// Leaves 23 units above for the letter's head and 9 at the right, where drawScrollTrack puts its
// track. The text gets 258 by 201.
constexpr Rect panePlace{letterPlace.left + 8, letterPlace.top + 23, letterPlace.right - 9,
                         letterPlace.bottom - 2};
// Wrapping, measuring and drawing must use the same look, or the end of a long mail would be cut
// off or scrolled past.
constexpr draw::TextLook lines{.width = widthOf(panePlace), .separation = 16};
constexpr double abovePicture = 16;

static int mailCount() { return int(inbox.emailList.size()); }

// ---- The reading pane ----

static std::string bodyOf(const Email& mail) {
    // Both callers set the body font before they call this, so that the lines break alike when
    // measured and when drawn.
    return wrapText(mail.content.empty() ? Loc("UI_Email_NoBody") : mail.content, lines.width);
}
static Sprite pictureOf(const Email& mail) { return pictures::find(mail.image.value_or("")); }
// Shrinks a picture that is too wide and never enlarges one: 516 wide gives 0.5 in a pane of 258,
// 100 wide stays at 1.
static double scaleOf(Sprite picture) { return std::min(1.0, lines.width / picture->width); }

// Must add up the same parts as drawBody: the text, then a gap of 16 and the scaled picture if
// there is one.
static double heightOf(const Email& mail) {
    const KeepPen kept;
    LocSetFont(Font::body);
    const Sprite picture = pictureOf(mail);
    return markupSize(bodyOf(mail), lines).height +
           (picture ? abovePicture + picture->height * scaleOf(picture) : 0);
}

void ReadingPane::rewindPane() {
    email_scroll_offset = 0;
    email_scroll_timer = 0;
    email_scroll_phase = Phase::atTop;
}

// One frame of a small state machine: wait at the top, creep down, wait at the bottom, creep up,
// and again. The stick breaks in from any phase, and 60 frames after its release the pane creeps
// down from where it stands. At 0.15 a frame, 30 units take about 200 frames. A mail that fits has
// a maximum of 0 and runs through the phases without moving.
void ReadingPane::scrollPane(double stick) {
    constexpr double deadZone = 0.25, stickSpeed = 4;
    constexpr int afterStick = 60;  // frames
    // The timer counts frames within a phase, so each change of phase must restart it.
    const auto begin = [this](Phase phase) {
        email_scroll_phase = phase;
        email_scroll_timer = 0;
    };
    double& offset = email_scroll_offset;
    ++email_scroll_timer;
    if (std::abs(stick) > deadZone) {
        offset += stickSpeed * stick;
        // Repeated on each frame that the stick is held, which keeps the timer at 0 until it is
        // let go.
        begin(Phase::byStick);
    }
    switch (email_scroll_phase) {
        case Phase::byStick:
            if (email_scroll_timer >= afterStick) begin(Phase::goingDown);
            break;
        case Phase::atTop:
            if (email_scroll_timer >= EMAIL_SCROLL_DELAY) begin(Phase::goingDown);
            break;
        case Phase::goingDown:
            offset += EMAIL_SCROLL_SPEED;
            if (num::ge(offset, email_scroll_max)) begin(Phase::atBottom);
            break;
        case Phase::atBottom:
            if (email_scroll_timer >= EMAIL_SCROLL_BOTTOM_HOLD) begin(Phase::goingUp);
            break;
        case Phase::goingUp:
            offset -= EMAIL_SCROLL_SPEED;
            if (num::le(offset, 0)) begin(Phase::atTop);
            break;
    }
    // The stick and the last creeping step can overshoot either end.
    offset = num::clamp(offset, 0, email_scroll_max);
}

// Needs a valid selection, so browse calls it just when there are mails. The height is measured
// anew each frame, since the scroll range depends on the mail shown.
static void read(oCareer& hub) {
    Email& mail = inbox.emailList[hub.selection];
    mail.status = true;
    hub.email_scroll_max = std::max(0.0, heightOf(mail) - heightOf(panePlace));
    // Stores the new selection and compares the old one in a single step. Another mail starts at
    // its top, and its scrolling begins on the next frame.
    if (std::exchange(hub.email_last_selection, hub.selection) != hub.selection)
        return hub.rewindPane();
    // Without a gamepad the stick counts as centred, and the pane scrolls by itself.
    const std::optional<int> slot = PlayerLiveGamepad();
    hub.scrollPane(slot ? devices::pad(*slot).rightStick.y : 0);
}

// ---- The list ----

static int cursorStep(oCareer& hub) {
    // Up and down held together cancel out and reset the timer.
    const int held = hub.keyDownBoth - hub.keyUpBoth;
    const int frames = hub.emailHoldTimer = held ? hub.emailHoldTimer + 1 : 0;
    // A press moves at once. When held, the cursor repeats at frames 24, 30 and so on up to 60,
    // then on every second frame from 62.
    const bool repeats = frames > 18 && frames % (frames > 60 ? 2 : 6) == 0;
    return repeats ? held : hub.keyDownPress - hub.keyUpPress;
}

// Moves the cursor and lets the list follow by one row a call, keeping two rows visible beyond the
// cursor where the list has them. From position 0, selection 4 reaches 0 + 6 - 2, so the list
// moves to 1. With ten mails the position ends at 4. A step of 0 just brings both values back into
// range; in an empty list the selection is 0, so users must check the count.
static void moveCursor(oCareer& hub, int step) {
    constexpr int rows = InboxScreen::max_items_on_screen, margin = InboxScreen::margin;
    hub.old_selection = hub.selection;
    hub.selection = std::clamp(hub.selection + step, 0, std::max(0, mailCount() - 1));
    if (hub.selection < hub.list_position + margin) --hub.list_position;
    if (hub.selection >= hub.list_position + rows - margin) ++hub.list_position;
    hub.list_position = std::clamp(hub.list_position, 0, std::max(0, mailCount() - rows));
}

static void browse(oCareer& hub) {
    constexpr double nudge = 4;
    moveCursor(hub, cursorStep(hub));
    if (mailCount() > 0) read(hub);
    // A press pushes the arrow out by 4, and it then loses a tenth of the rest each frame: 4, 3.6,
    // 3.24.
    hub.topOffset = hub.keyUpPress ? nudge : num::lerp(hub.topOffset, 0, 0.1);
    hub.bottomOffset = hub.keyDownPress ? nudge : num::lerp(hub.bottomOffset, 0, 0.1);
    if (hub.keyUpPress || hub.keyDownPress) playKeyClick();

    if (hub.keySelect && mailCount() > 0) {
        removeTowelBoyTips();
        playUi(key1);
        hub.emailMode = InboxScreen::deleting;
        hub.emailSelected = 0;
    } else if (hub.keyShoulderRightPress) {
        hub.emailMainIndex = InboxScreen::filterTab;
    } else if (hub.keyBack) {
        playUi(key1);
        hub.show(HubState::desktop);
    }
}

// Built anew from the hub's fields on each call, so answerDeletePrompt has to copy the moved
// cursor back.
static ConfirmState deletePrompt(const oCareer& hub) {
    return {hub.emailDel, hub.emailMode == InboxScreen::deleting, hub.emailSelected};
}

static void answerDeletePrompt(oCareer& hub) {
    ConfirmState prompt = deletePrompt(hub);
    ConfirmMenuNavigate(prompt, hub);
    hub.emailSelected = prompt.confirmIndex;
    // The pane isn't scrolled while the prompt is open, and this makes its current wait start over
    // afterwards.
    hub.email_scroll_timer = 0;
    if (!hub.keySelect && !hub.keyBack) return;
    hub.emailMode = InboxScreen::browsing;
    playUi(key1);
    // Back, or select on the second answer, keeps the mail.
    if (!hub.keySelect || hub.emailSelected != 0) return playUi(back);
    emailDeleteAt(hub.selection);
    playUi(badSelect);
    // The list is one shorter now: if the last of five mails was deleted, selection 4 becomes 3.
    moveCursor(hub, 0);
    // The same index may now mean another mail, which read can't notice by comparing selections,
    // so the pane is rewound here.
    hub.rewindPane();
}

static void chooseFilters(oCareer& hub) {
    if (hub.keyShoulderLeftPress || hub.keyBack) hub.emailMainIndex = InboxScreen::listTab;
    moveInColumn(hub, hub.filterIndex, filterCount);
    if (!hub.keySelect) return;
    // A reference into inbox, so the switch takes effect at once. It is stored as an int and
    // becomes 0 or 1.
    int& wanted = inbox.filterEnabled[hub.filterIndex];
    wanted = !wanted;
    playUi(key1);
}

// The filter tab is asked first, so it takes the keys whatever emailMode says.
void updateInbox(oCareer& hub) {
    if (hub.emailMainIndex == InboxScreen::filterTab)
        chooseFilters(hub);
    else if (hub.emailMode == InboxScreen::deleting)
        answerDeletePrompt(hub);
    else
        browse(hub);
}

// ---- Drawing ----

// At the right end of a title bar.
static void drawButtonHint(const Rect& bar, Verb button, const char* key) {
    // The text gives way to keep 30 units of the bar for the button, which is drawn just left of
    // it.
    const double width = std::min(LocWidth(key, Font::body), widthOf(bar) - 30);
    drawFitted({bar.right - width, bar.top, bar.right, bar.bottom}, Align::right, Font::body, white,
               Loc(key));
    drawButtonAt(margins(bar, 0, width + 2), Align::right, button);
}

static void drawOtherTab(Verb shoulder, const char* key) {
    drawButtonHint(margins(titleBarOf(windowPlace), 150, 58), shoulder, key);
}

// They tell one mail of a sender from his others.
static std::string openingWords(const Email& mail, double width) {
    const KeepPen kept;
    LocSetFont(Font::small);
    const std::string& text = mail.content;
    std::string words;
    for (std::size_t end = 1; end <= text.size() && text[end - 1] != '\n'; ++end) {
        // In UTF-8 the later bytes of a sign look like 10xxxxxx. If one follows, the cut would
        // split a sign, so it is skipped: for a sign of two bytes, end 1 is passed over and end 2
        // is tried. At the end of the text, text[end] is the string's closing zero, which is legal
        // to read.
        const bool insideSign = (text[end] & 0xC0) == 0x80;
        if (insideSign) continue;
        std::string longer = text.substr(0, end) + "...";
        if (textSize(longer).width > width) break;
        words = std::move(longer);
    }
    return words;
}

static void drawMailRow(const Rect& row, const Email& mail, bool chosen) {
    constexpr Livery livery;
    if (chosen)
        drawChosenBar(row);
    else
        fillPlace({row.left + 4, row.bottom - 1, row.right - 4, row.bottom}, livery.ground);
    const Rect name{row.left + 4, row.top + 1, row.right - 2, row.top + 17};
    // An unread mail leaves 16 units at the right for its mark.
    const Rect opening{name.left, name.bottom, row.right - (mail.status ? 2 : 16), row.bottom - 2};
    if (chosen)
        drawFitted(name, Align::left, Font::bodyBold, white, mail.name);
    else
        printLine(name, Align::left, Font::body, mail.status ? livery.faint : livery.words,
                  mail.name);
    printLine(opening, Align::left, Font::small, chosen ? livery.words : livery.faint,
              openingWords(mail, widthOf(opening)));
    if (!mail.status) draw::sprite(sNewMailMark, 0, row.right - 8, middleOf(opening));
}

static void drawList(const oCareer& hub) {
    constexpr Livery livery;
    // Six rows of 32 and 17 at each end for the arrows add up to 226, the height of listPlace;
    // change one and the others must follow.
    constexpr double rowHeight = 32, ends = 17;
    drawFramed(listPlace, livery.paper, livery.rule);
    for (int row = 0; row < InboxScreen::max_items_on_screen; ++row) {
        const int mail = hub.list_position + row;
        if (mail >= mailCount()) break;
        drawMailRow(area(listPlace.left + 2, listPlace.top + ends + row * rowHeight,
                         widthOf(listPlace) - 4, rowHeight),
                    inbox.emailList[mail], mail == hub.selection);
    }
    if (mailCount() == 0) return;
    const double x = centreOf(listPlace);
    if (hub.selection > 0)
        draw::sprite(sEmailArrowWhite, 0, x, listPlace.top + 10 - hub.topOffset,
                     {.tint = livery.accent});
    if (hub.selection == 0 || hub.selection < mailCount() - 1)
        draw::sprite(sEmailArrowWhite, 0, x, listPlace.bottom - 10 + hub.bottomOffset,
                     {.yscale = -1, .tint = livery.accent});
}

static void drawBody(const Email& mail, double offset) {
    const KeepPen kept;
    // Clips to the pane, since scrolled text starts above it and would run over the letter's head.
    GuiScissorSet(letterPlace.left, panePlace.top - 3, widthOf(letterPlace),
                  heightOf(panePlace) + 3);
    LocSetFont(Font::body);
    pen.halign = Align::left;
    pen.valign = Align::top;
    pen.colour = pal::ink;
    const std::string body = bodyOf(mail);
    const double top = panePlace.top - offset;
    draw::markup(panePlace.left, top, body, lines);
    if (const Sprite picture = pictureOf(mail)) {
        const double scale = scaleOf(picture);
        draw::stretched(picture, 0, panePlace.left,
                        top + markupSize(body, lines).height + abovePicture, picture->width * scale,
                        picture->height * scale);
    }
}

static void drawScrollTrack(const ReadingPane& pane) {
    if (pane.email_scroll_max <= 0) return;
    const Rect track{letterPlace.right - 6, panePlace.top - 2, letterPlace.right - 2,
                     panePlace.bottom};
    // Scales pane plus hidden part onto the track. With 201 hidden, the bar is half the track
    // long, and at the largest offset it ends exactly at the track's bottom.
    const double perUnit = heightOf(track) / (heightOf(panePlace) + pane.email_scroll_max);
    fillPlace(track, pal::chalk);
    fillPlace(area(track.left, track.top + pane.email_scroll_offset * perUnit, widthOf(track),
                   heightOf(panePlace) * perUnit),
              pal::blue);
}

static void drawLetter(const oCareer& hub) {
    constexpr Livery letter{.accent = pal::steel};
    // Also catches the empty list, where the selection is 0, before the mail is looked up.
    if (hub.selection >= mailCount()) {
        drawFramed(letterPlace, letter.paper, letter.rule);
        if (mailCount() == 0)
            printLine(margins(letterPlace, 8, 8), Align::centre, Font::body, letter.faint,
                      Loc("UI_Email_NoMail"));
        return;
    }
    const Email& mail = inbox.emailList[hub.selection];
    drawSection(letterPlace, "", letter);
    const Rect head = headOf(letterPlace);
    drawFitted(margins(head, 0, 100), Align::left, Font::bodyBold, white, mail.name);
    drawButtonHint({head.right - 100, head.top, head.right, head.bottom}, Verb::accept,
                   "UI_Email_Delete");
    drawBody(mail, hub.email_scroll_offset);
    drawScrollTrack(hub);
}

static void drawFilters(const oCareer& hub) {
    constexpr Livery livery;
    constexpr double rowHeight = 32;
    const Rect inside = drawWindow(windowPlace, Loc("UI_Email_FilterList"));
    drawOtherTab(Verb::buttonL1, "UI_Email_Header");
    drawFramed(inside, livery.paper, livery.rule);
    for (int filter = 0; filter < filterCount; ++filter) {
        const Rect row = area(inside.left + 8, inside.top + 8 + filter * rowHeight,
                              widthOf(inside) - 16, rowHeight - 2);
        const Rect label = margins(row, 32, 6);
        if (filter == hub.filterIndex) {
            drawChosenBar(row);
            drawFitted(label, Align::left, Font::caps, white, hub.filter[filter]);
        } else {
            printLine(label, Align::left, Font::caps, livery.words, hub.filter[filter]);
        }
        draw::sprite(sCheckBox, inbox.filterEnabled[filter] != 0, row.left + 9, middleOf(row) - 7);
    }
    // The note has a fixed place: the filter rows above have room for five, and a sixth would run
    // into the rule.
    const Rect note{inside.left + 16, inside.top + 178, inside.right - 26, inside.bottom - 4};
    fillPlace({note.left - 8, note.top - 6, inside.right - 8, note.top - 5}, livery.ground);
    drawParagraph(note, Loc("UI_Email_FilterNote"), livery.faint);
}

void drawInbox(oCareer& hub) {
    drawWallpaper();
    drawCoveredDesktop();
    if (hub.emailMainIndex == InboxScreen::filterTab) {
        drawFilters(hub);
    } else {
        drawWindow(windowPlace, Loc("UI_Email_Header"));
        drawOtherTab(Verb::buttonR1, "UI_Email_FilterList");
        drawList(hub);
        drawLetter(hub);
    }
    drawHeaderAndTaskbar(hub, sBannerMail);
    // Comes last, so that the prompt lies over the window and the taskbar.
    ConfirmMenuDraw(deletePrompt(hub), {.title = Loc("UI_Confirm_DeleteEmail")});
}

// The fields with a fixed number of choices state it; selection and list_position depend on the
// number of mails, and moveCursor clamps them.
void InboxScreen::fields(Fields& f) {
    f("emailMainIndex", emailMainIndex).index(2);
    f("emailMode", emailMode).index(2);
    f("emailSelected", emailSelected).index(2);
    f("selection", selection);
    f("old_selection", old_selection);
    f("list_position", list_position);
    f("emailHoldTimer", emailHoldTimer);
    f("topOffset", topOffset);
    f("bottomOffset", bottomOffset);
    f("filterIndex", filterIndex).index(filterCount);
    f("email_scroll_offset", email_scroll_offset);
    f("email_scroll_max", email_scroll_max);
    f("email_scroll_timer", email_scroll_timer);
    f("email_scroll_phase", email_scroll_phase);
    f("email_last_selection", email_last_selection);
}
