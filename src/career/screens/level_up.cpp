/*
 * Shows the paper after a bout while the experience bar counts up, then hands the career on to its
 * next fight week. Creation settles what is due at once and keeps the rolled wear and the
 * trainer's answer; each update moves the count by a step; Select, heard only after the count,
 * applies what was kept and destroys the screen, and the destruction prepares the coming week.
 * Drawing only reads the shared progress and record, comparing them with the values noted at the
 * start.
 */
#include "career/screens/level_up.h"

#include <cmath>

#include "career/screens/continue_hint.h"
#include "data/career/progress.h"
#include "data/career/record.h"
#include "data/pictures/career.h"
#include "data/room_names.h"
#include "data/sounds/interface.h"
#include "engine/clock.h"
#include "engine/fields.h"
#include "engine/num.h"
#include "engine/random.h"
#include "engine/world.h"
#include "shell/ambience.h"
#include "shell/flash.h"
#include "shell/music.h"
#include "shell/session.h"
#include "shell/settings.h"
#include "shell/transition.h"
#include "text/kit.h"
#include "text/letters.h"
#include "text/terms.h"

void oLevelUp::onCreate() {
    // Kept until the player leaves, when it holds back the mail about a first result.
    trainerResultEmailSent = noteRivalry();
    newspaperDetails = detailsOf(lastBout);
    news = create<oNewspaper>(0, 0, "Lighting");
    depth = news->depth - 1;
    stopHallAmbience();
    flash.vignette = false;

    beginSundayAfterBout();
    // Noted before the count begins, as the later drawing tells a gain only by the difference.
    levelBefore = progress.level_show;
    fansBefore = record.fans;
    bankExperience();
    chooseHead = chance.upTo(3);
    examineAfterBout();
    vitalRemove = rollWear();
    setNextWeightLimit();
}

BoutResult oLevelUp::result() const {
    return state == Result::win    ? BoutResult::win
           : state == Result::loss ? BoutResult::loss
                                   : BoutResult::draw;
}

void oLevelUp::onUpdate() {
    // Filled once and then left alone, for the opponent it names may be replaced when the player
    // leaves.
    if (news && news->headline.empty())
        news->headline = boutHeadline(result(), newspaperDetails, chooseHead);
    get_input(*this);
    timer += 0.01;
    if (countExperienceUp()) {
        finished = true;
        music.musicActive = false;
    }

    if (finished) {
        sound::stop(XP);
        // Waiting for the end of the count makes sure that every level passed has given its skill
        // point.
        if (keySelect) leave();
        // Returning here keeps the sound just stopped from being started again below.
        return;
    }
    if (!sound::isPlaying(counting))
        counting = sound::play(XP, {.loop = true, .gain = settings.UIGain});
    // The timer grows by 0.01 each update, so the tone climbs as the count goes on.
    sound::setPitch(counting, timer);
}

void oLevelUp::leave() {
    leaveBoutBehind(result(), vitalRemove, trainerResultEmailSent);
    Transition(rm_career);
    destroy();
}

// Follows leaveBoutBehind, because leave destroys the screen only after calling it.
void oLevelUp::onDestroy() {
    prepareNextFightWeek();
    screenshot = {};
}

// Silences the loop if the screen goes before the count is done.
void oLevelUp::onCleanUp() { sound::stop(XP); }

// What all the thumbs on the page come to.
static void drawFansWon(double x, double y, double fans) {
    // Rounded before the test, so a change of 0.3 shows no line at all instead of a gain of 0.
    const double shown = num::round(fans);
    if (shown == 0) return;
    drawWords(x, y, Align::centre, Font::bodyBold, shown > 0 ? ink::good : ink::bad,
              LocF(shown > 0 ? "UI_Event_FansGained" : "UI_Event_FansLost",
                   LocThousands(std::abs(shown))));
}

static void drawExperienceBar(double x, double y) {
    // Held to 1, since a last step past the end would stretch the filling beyond its frame.
    const double share = num::clamp(progress.xp_show / shownLevelLength(), 0, 1);
    draw::sprite(sSpinBarBG, gameClock.frame * sSpinBarBG->rate / 60, x, y);
    draw::stretched(sSpinBarInside, 0, x, y, std::round(share * sSpinBarBG->width),
                    sSpinBarInside->height);
    draw::sprite(sSpinBarOutline, 0, x, y);
}

void oLevelUp::onDraw() {
    // The count runs on from the first update even while the page is still moving and nothing of
    // it shows.
    if (!news || !news->settled()) return;
    const KeepPen kept;
    const Rect panel = news->drawSidePanel();
    const double middle = centreOf(panel);
    const bool risen = progress.level_show > levelBefore;
    drawWords(middle, panel.top + 15, Align::centre, Font::caps, risen ? pal::gold : ink::plain,
              LocF("UI_Career_Level", progress.level_show));
    drawExperienceBar(middle - sSpinBarBG->width / 2, panel.top + 28);
    // The count may run a step past what he has.
    drawWords(middle, panel.top + 61, Align::centre, Font::body, ink::plain,
              LocF("UI_LevelUp_Experience", LocThousands(finished ? progress.xp : progress.xp_show),
                   LocThousands(shownLevelLength())));
    if (risen)
        drawWords(middle, panel.top + 76, Align::centre, Font::bodyBold, pal::gold,
                  Loc("UI_LevelUp_Risen"));
    // Moves down by 8 when the line about the new level stands above it.
    drawFansWon(middle, panel.top + (risen ? 91 : 83), record.fans - fansBefore);
    if (finished) drawContinueHint(middle, panel.top + 112);
}

void oLevelUp::fields(Fields& f) {
    KeyState::fields(f);
    f("state", state);
    f("news", news);
    f("newspaperDetails", newspaperDetails);
    f("chooseHead", chooseHead);
    f("trainerResultEmailSent", trainerResultEmailSent);
    f("vitalRemove", vitalRemove);
    f("finished", finished);
    f("timer", timer);
}
