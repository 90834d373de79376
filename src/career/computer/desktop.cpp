/*
 * Runs the computer's desktop: a column of icons that open programs, and a keypad that guards the
 * dark net until its code has been entered. The cursors and the digits live in oCareer, where
 * showCode decides which of the two gets the keys and which is drawn. A right code leads on to the
 * dark web, and stepping back from the first digit returns to the icons. economy.codeEntered
 * outlasts the keypad, so that a later visit goes straight in.
 */
#include "career/computer/desktop.h"

#include <algorithm>
#include <utility>

#include "career/computer/icons.h"
#include "career/hub/hub.h"
#include "career/hub/tour.h"
#include "career/world/mail.h"
#include "data/career/economy.h"
#include "data/career/mob.h"
#include "data/pictures/computer.h"
#include "data/sounds/career.h"
#include "data/sounds/interface.h"
#include "engine/fields.h"
#include "shell/sfx.h"
#include "text/terms.h"

// Holds as long as jobs is the last of the icons.
constexpr int iconCount = DesktopIcon::jobs + 1;
constexpr int keysInRow = 3, lastKey = Desktop::numberDigitAmount - 1;

void switchOnComputer(oCareer& hub) {
    hub.show(HubState::desktop);
    playUi(key1);
    playUi(logout);
    // The hum loops, so a second start would lay another one over it.
    if (!sound::isPlaying(computerhum))
        sound::play(computerhum, {.loop = true, .gain = effectsGain()});
}

// ---- The keypad ----

int keypadMove(int key, int dx, int dy) {
    // The keys stand in rows of three, with the last alone under the middle. Up from 9 goes to 7,
    // since 9 - 3 would give 6, in the left column. Down from 8 gives 11, which the clamp brings
    // back to 9. Sideways steps run on over the end of a row, from 2 to 3.
    constexpr int aboveLastKey = 7;
    if (dy > 0) key += keysInRow;
    if (dy < 0 && key >= keysInRow) key = key == lastKey ? aboveLastKey : key - keysInRow;
    return std::clamp(key + dx, 0, lastKey);
}

static void tryCode(oCareer& hub) {
    // Compared as text, so marketCode needs four digits without a leading 0: 42 would not equal
    // 0042. A wrong code leaves the digits as they are.
    if (hub.currentCode != std::to_string(economy.marketCode)) return playUi(aUIError);
    playUi(aUIEnter);
    // Reads the old flag and raises it in one go, so the mail goes out only if the flag was still
    // down.
    if (!std::exchange(mob.mobWarning, true))
        emailAdd(senderName(Sender::promoter), Mail::mobRumour);
    economy.codeEntered = true;
    emailRemoveDarkNetCode();
    hub.showCode = false;
    hub.show(HubState::darkWeb);
}

static void stepBack(oCareer& hub) {
    playUi(aUINavigate);
    // Clears the place under the cursor and then moves left, so the digit it lands on stays for
    // now. After 4 and 7 the cursor is at 2: one step back leaves the 7 standing, the second
    // clears it. The enter field holds its own text, not a digit, and is left alone.
    if (hub.digitIndex < Desktop::enterField) hub.code[hub.digitIndex] = "0";
    if (hub.digitIndex > 0)
        --hub.digitIndex;
    else
        hub.showCode = false;
}

static void updateKeypad(oCareer& hub) {
    if (++hub.textBlinkTimer >= Desktop::textBlinkMax) {
        hub.textBlinkTimer = 0;
        hub.textBlink = !hub.textBlink;
    }
    const int dx = hub.keyRightPress - hub.keyLeftPress, dy = hub.keyDownPress - hub.keyUpPress;
    hub.myCodeIndex = keypadMove(hub.myCodeIndex, dx, dy);
    if (dx || dy) playUi(aUINavigate2);

    // Must be asked first: on the enter field the branch below would write a digit over its text
    // and move the cursor beyond the last place.
    if (hub.keySelect && hub.digitIndex == Desktop::enterField) {
        tryCode(hub);
    } else if (hub.keySelect) {
        hub.code[hub.digitIndex++] = std::to_string(hub.myCodeIndex);
        playUi(aUIClick);
    } else if (hub.keyBack) {
        stepBack(hub);
    }
    // Put together after the keys, so tryCode sees the code as an earlier update left it. That is
    // enough, as the fourth digit and the press on the enter field can't fall into the same
    // update.
    hub.currentCode = hub.code[0] + hub.code[1] + hub.code[2] + hub.code[3];
}

// ---- The icons ----

static void openIcon(oCareer& hub) {
    // In the order of the icons, since computerIndex picks from it.
    constexpr HubState programs[] = {HubState::inbox, HubState::shopHub, HubState::darkWeb,
                                     HubState::jobs};
    playUi(key1);
    if (hub.computerIndex == DesktopIcon::darkNet && !economy.codeEntered)
        hub.showCode = true;
    else
        hub.show(programs[hub.computerIndex]);
}

void updateDesktop(oCareer& hub) {
    // While the keypad is up it takes all keys, so the icon behind it can't change.
    if (hub.showCode) return updateKeypad(hub);
    moveInColumn(hub, hub.computerIndex, iconCount);
    if (hub.keySelect && tourAllowsDesktopIcon(hub.computerIndex)) {
        openIcon(hub);
    } else if (hub.keyBack && !tourHoldsDesktop()) {
        // Opening a program leaves the hum on; going back to the menu ends it.
        sound::stop(computerhum);
        playUi(key1);
        playUi(login);
        hub.show(HubState::menu);
    }
}

// ---- Drawing ----

Rect desktopIconPlace(int icon) { return area(160, 95 + 66 * icon, 64, 64); }

void drawCoveredDesktop() {
    for (int icon = 0; icon < iconCount; ++icon)
        drawIcon(sComputerIcons, icon, desktopIconPlace(icon), IconState::covered);
}

static void drawUnreadCount() {
    // Counts the mails whose status is false, that is, those not yet read.
    const auto unread = std::ranges::count(inbox.emailList, false, &Email::status);
    if (unread == 0) return;
    const Rect icon = desktopIconPlace(DesktopIcon::inbox);
    const Rect badge = area(icon.right - 20, icon.top + 1, 22, 16);
    const KeepPen kept;
    pen.colour = pal::scarlet;
    draw::fill(rounded(badge.left, badge.top, widthOf(badge), heightOf(badge), 7));
    printLine(badge, Align::centre, Font::bodyBold, white, std::to_string(unread));
}

static void drawBalloon(const oCareer& hub) {
    const Rect icon = desktopIconPlace(hub.computerIndex);
    // The tops would be 97, 163, 229 and 295; the last is cut to 280. The tip isn't cut, so it
    // still points at the lowest icon, 35 px below the balloon's top.
    const Rect balloon = area(icon.right + 16, std::min(icon.top + 2, 280.0), 236, 62);
    const double tip = icon.top + 22;
    fillPlace(area(balloon.left + 3, balloon.top + 3, 236, 62), black, 0.35);
    drawFramed(balloon, pal::cream, pal::ink);
    const KeepPen kept;
    pen.colour = pal::cream;
    // Starts 1 px inside the balloon to paint over its edge, so that the two look like one shape.
    draw::fill(triangle(balloon.left + 1, tip - 7, balloon.left + 1, tip + 7, icon.right + 7, tip));
    describeIcon(sComputerIcons, hub.computerIndex, hub.computer[hub.computerIndex],
                 margins(balloon, 10, 8), {});
}

static void drawKeypad(const oCareer& hub) {
    constexpr double keySize = 32, pitch = 35;
    constexpr Livery door{.accent = pal::violet, .ground = pal::night};
    const Rect inside = drawWindow({306, 100, 494, 346}, hub.computer[DesktopIcon::darkNet], door);
    const double centre = centreOf(inside);

    const Rect display = area(centre - 76, inside.top + 4, 152, 64);
    drawFramed(display, pal::ink, pal::steel);
    for (int digit = 0; digit < Desktop::enterField; ++digit) {
        // Four places, 16 and 48 px to either side of the centre.
        const double x = centre + (digit - 1.5) * 32;
        const bool atCursor = digit == hub.digitIndex;
        const int colour = atCursor ? ink::heading : digit < hub.digitIndex ? white : pal::steel;
        if (!atCursor || hub.textBlink)
            drawWords(x, display.top + 21, Align::centre, Font::large, colour, hub.code[digit]);
        fillPlace(area(x - 11, display.top + 38, 22, 2), colour);
    }
    const Rect enter{display.left + 4, display.bottom - 22, display.right - 4, display.bottom - 2};
    if (hub.digitIndex == Desktop::enterField)
        drawFitted(enter, Align::centre, Font::caps, ink::heading, hub.code[Desktop::enterField]);
    else
        drawFitted(enter, Align::centre, Font::small, ink::label, Loc("UI_Shop_CodePrompt"));

    for (int key = 0; key <= lastKey; ++key) {
        const int column = key == lastKey ? 1 : key % keysInRow;
        // The whole division must come before the pitch: keys 6 to 8 all give row 2, 70 px down.
        const Rect place = area(centre - keySize / 2 + (column - 1) * pitch,
                                display.bottom + 8 + key / keysInRow * pitch, keySize, keySize);
        const bool chosen = key == hub.myCodeIndex;
        draw::sprite(sKeypadKey, chosen, place.left, place.top);
        drawWords(centreOf(place), middleOf(place), Align::centre, Font::caps,
                  chosen ? ink::heading : ink::plain, std::to_string(key));
    }
}

void drawDesktop(oCareer& hub) {
    drawWallpaper();
    for (int icon = 0; icon < iconCount; ++icon)
        drawIcon(sComputerIcons, icon, desktopIconPlace(icon),
                 icon == hub.computerIndex ? IconState::chosen : IconState::plain);
    drawUnreadCount();
    hub.showCode ? drawKeypad(hub) : drawBalloon(hub);
    drawHeaderAndTaskbar(hub, nullptr);
}

void Desktop::fields(Fields& f) {
    f("computerIndex", computerIndex).index(iconCount);
    f("showCode", showCode);
    // One more than the digits, because the cursor may also stand on the enter field.
    f("digitIndex", digitIndex).index(enterField + 1);
    f("myCodeIndex", myCodeIndex).index(numberDigitAmount);
    f("currentCode", currentCode);
    f("textBlink", textBlink);
    f("textBlinkTimer", textBlinkTimer);
}
