/*
 * Takes the career from one day to the next. showDayChange resets the animation and opens the
 * screen on which the old day's name slides out and the new one in. finishDay settles the morning:
 * it gives the towel boy's tip, clears what was done the day before, works out the weight edge,
 * saves and returns to the menu. The tip depends on yesterday's ateToday and trainedToday, so it
 * has to be chosen before they are cleared.
 */
#include "career/hub/day_change.h"

#include "career/hub/hub.h"
#include "career/towel_boy_gate.h"
#include "career/world/calendar.h"
#include "career/world/drugs.h"
#include "career/world/fight_week.h"
#include "career/world/shop_stock.h"
#include "career/world/standing.h"
#include "career/world/weight_edge.h"
#include "data/career/body.h"
#include "data/career/booking.h"
#include "data/career/calendar.h"
#include "data/career/people.h"
#include "data/career/story.h"
#include "data/pictures/career.h"
#include "engine/clock.h"
#include "engine/fields.h"
#include "engine/num.h"
#include "engine/screen.h"
#include "shell/flash.h"
#include "shell/save_slots.h"
#include "shell/session.h"
#include "text/draw_text.h"
#include "text/kit.h"
#include "text/labels.h"
#include "text/terms.h"

void DayChange::fields(Fields& f) {
    f("lastDay", lastDay);
    f("advanceScreenBreakTimer", advanceScreenBreakTimer);
    f("xout", xout);
    f("xin", xin);
    f("advanceBgStart", advanceBgStart);
}

void showDayChange(oCareer& hub, int dayLeft) {
    // Assigns only the DayChange part of the hub. Fields not named here go back to their defaults,
    // so each change starts from the same positions and timer.
    static_cast<DayChange&>(hub) = {.lastDay = dayLeft, .advanceBgStart = gameClock.microseconds()};
    hub.show(HubState::dayChange);
    shop_stock_ensure();
    hub.dayEnd.set(second);
}

// The first match wins, and null means no tip. A weight edge on the day of the weigh-in comes
// before all else, even with the reminders off; then come missed meals and training, and weight
// only for a man who did both.
const char* morningTipKey() {
    const int day = calendar.activeDay;
    const bool weighsIn = day == weighInDay;
    if (const int zone = WeightEdgeZone(); weighsIn && zone != 0)
        return zone > 0 ? "D_CareerTip_HeavyWeighDay" : "D_CareerTip_LightWeighDay";
    if (!TowelBoyRemindersOn() || day > weighInDay) return nullptr;

    if (!body.ateToday && !body.trainedToday)
        return weighsIn ? "D_CareerTip_NoEatNoTrainWeighDay" : "D_CareerTip_NoEatNoTrain";
    if (!body.trainedToday) return weighsIn ? "D_CareerTip_NoTrainWeighDay" : "D_CareerTip_NoTrain";
    if (!body.ateToday) return weighsIn ? "D_CareerTip_NoEatWeighDay" : "D_CareerTip_NoEat";

    // With 147 to make, 150 is 3 over and brings a warning on either day. At 141 he is 6 under,
    // which is mentioned only on the day before the weigh-in; at 144 that day passes without a
    // tip.
    const double over = people.fighterPlayer->weight - booking.weightToMake;
    if (weighsIn)
        return num::gt(over, 0) ? "D_CareerTip_MakeWeightReminder" : "D_CareerTip_MadeWeight";
    if (day != weighInDay - 1) return nullptr;
    if (num::gt(over, 0)) return "D_CareerTip_OverWeight";
    return num::le(over, -5) ? "D_CareerTip_UnderWeight" : nullptr;
}

void finishDay(oCareer& hub) {
    // A Sunday's idleness costs nothing, so nobody talks of it on Monday. Neither does a banned
    // man's, and he has no weigh-in ahead.
    if (calendar.activeDay > 1 && story.tutorial.progress > 1 && hasBoutAhead()) {
        // The flash needs a tip as well as a missed meal or training, so idleness alone doesn't
        // set it off.
        if (const char* tip = morningTipKey()) TowelBoyTip(Loc(tip));
        if (calendar.activeDay < fightDay && !(body.ateToday && body.trainedToday))
            flash.chromatic = 2;
    }
    hub.madeWeightSound = false;
    // Resets the animation but keeps lastDay.
    static_cast<DayChange&>(hub) = {.lastDay = hub.lastDay};
    PedCycleCheck();
    ProBanApply();
    body.ateToday = body.trainedToday = false;
    booking.weightEdgeZone = WeightEdgeZone();
    if (calendar.activeDay == weighInDay) {
        // A new weigh-in day starts with no edge locked in and no bonus lost.
        booking.weightEdgeLocked = 0;
        booking.weightEdgeBonusLost = false;
    }
    // Saved after all the changes above, so that a loaded game doesn't go through the morning
    // again with yesterday's flags.
    saveGame(session.loadIndex);
    ChangeCareerMenuNames(hub);
    hub.show(HubState::menu);
    // The trainer waits at the menu in the tour's first week, and must see it before it is left.
    if (story.tutorial.progress == 1) hub.inputTimer = oCareer::inputTimerInit;
}

void updateDayChange(oCareer& hub) {
    ChangeCareerMenuNames(hub);
    // Each frame covers 0.3 of the distance left: 100 units become 70, then 49. The names start
    // fast and settle slowly.
    hub.xout = num::lerp(hub.xout, -256, 0.3);
    hub.xin = num::lerp(hub.xin, canvasWidth / 2, 0.3);
    if (--hub.advanceScreenBreakTimer > 0) return;
    // Set back for the next use, since this way out doesn't go through the reset in finishDay.
    hub.advanceScreenBreakTimer = DayChange::advanceScreenBreakTimerInit;
    hub.show(HubState::menu);
}

void drawDayChange(oCareer& hub) {
    constexpr double middle = canvasHeight / 2, daysY = middle - 128, unitsASecond = 100;
    drawTiledBackdrop(sDayAdvanceBG,
                      (gameClock.microseconds() - hub.advanceBgStart) / 1e6 * unitsASecond);
    fillPlace({0, daysY - 34, canvasWidth, daysY + 34}, pal::ink, 0.6);
    pen.halign = pen.valign = Align::centre;
    const auto poster = [](double x, double y, int colour, const std::string& text) {
        outline_transformed(num::round(x), y, pal::ink, colour, text, 1, 1, 0, Font::title);
    };
    // The remainder wraps the day into the seven names, so day 7 has the same name as day 0.
    poster(hub.xout, daysY, pal::mist, labels.daysOfWeek[hub.lastDay % 7]);
    if (hub.xin < DayChange::xinStart)  // a long name would show while it waits
        poster(hub.xin, daysY, ink::plain, labels.daysOfWeek[calendar.activeDay % 7]);
    poster(canvasWidth / 2, middle - 36, pal::gold,
           LocF("UI_Career_WeekNumber", calendar.activeWeek));
    outline_transformed(canvasWidth / 2, middle + 10, pal::ink, ink::plain,
                        std::to_string(calendar.displayYear), 1, 1, 0, Font::large);
}
