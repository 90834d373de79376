/*
 * Asks for a length of time, counts it down through a timer that each tick sets again, and draws
 * what is left.
 */
#include "devtools/countdown.h"

#include "devtools/commands.h"
#include "devtools/console.h"
#include "engine/devices.h"
#include "engine/dialogs.h"
#include "engine/world.h"
#include "shell/session.h"

static const Placeable<con_countdown> placeable;

void con_countdown::onUpdate() {
    if (!devices::keyPressed('c') || consoleIsOpen()) return;
    countdown_minutes = dialogs::number("How many MINUTES?", 1);
    countdown_seconds = dialogs::number("How many SECONDS?", 10);
    nextSecond.set(second);
}

// A tick at 1:00 borrows a minute and leaves 0:59. At 0:00 it returns before the timer is set,
// which ends the chain.
void con_countdown::countOne() {
    if (countdown_seconds > 0) {
        --countdown_seconds;
    } else if (countdown_minutes > 0) {
        --countdown_minutes;
        countdown_seconds = 59;
    } else {
        return dialogs::message("DONE");
    }
    nextSecond.set(second);
}

std::string con_countdown::shown() const {
    return filled("Countdown: {0}:{1}{2}", countdown_minutes, countdown_seconds <= 9 ? "0" : "",
                  countdown_seconds);
}

void con_countdown::onDraw() {
    const KeepPen kept;
    pen.colour = black;
    draw::text(x, y, shown());
}
