/*
 * Looks back on a career as a television broadcast and then ends it. When the screen is created it
 * takes the record, makes a headline, a body and a caption from it, and works out once how far
 * each must shrink to fit; drawing uses these results again in every frame. After a short wait
 * Start leads to retire, which lets endCareer store the record and close the career, then heads
 * for the menu. The film effect is shared with other screens, so it is set on creation and reset
 * on clean-up.
 */
#include "career/screens/retirement.h"

#include <algorithm>
#include <cmath>

#include "career/hub/hub.h"
#include "career/world/standing.h"
#include "data/career/booking.h"
#include "data/career/calendar.h"
#include "data/new_career.h"
#include "data/pictures/career.h"
#include "data/room_names.h"
#include "data/sounds/interface.h"
#include "engine/clock.h"
#include "engine/fields.h"
#include "engine/num.h"
#include "engine/random.h"
#include "engine/world.h"
#include "fight/art/figures.h"
#include "shell/film.h"
#include "shell/flash.h"
#include "shell/save_slots.h"
#include "shell/session.h"
#include "shell/settings_file.h"
#include "shell/sfx.h"
#include "shell/transition.h"
#include "text/draw_text.h"
#include "text/kit.h"
#include "text/labels.h"
#include "text/letters.h"
#include "text/toast.h"

// ---- What is said about him ----

static const char* verdictKey(const FightRecord& judged) {
    // Draws weigh as much as losses. The tests run from top to bottom and the first that fits
    // decides: 12 wins, 2 losses and 1 draw are 15 bouts with 3 setbacks, which is neither
    // lackluster nor short, and short of 20 bouts, so "Decent".
    const int setbacks = judged.losses + judged.draws;
    // As many wins as setbacks are not enough, and a record without bouts, 0 against 0, ends here
    // too.
    if (judged.wins <= setbacks) return "UI_Retirement_RecordLackluster";
    if (judged.bouts() <= 10) return "UI_Retirement_RecordShort";
    const bool full = judged.bouts() >= 20;
    if (setbacks == 0)
        return full ? "UI_Retirement_RecordPerfect" : "UI_Retirement_RecordPerfectPremature";
    if (setbacks < 5)
        return full ? "UI_Retirement_RecordExceptional" : "UI_Retirement_RecordDecent";
    return full ? "UI_Retirement_RecordRollercoaster" : "UI_Retirement_RecordHampered";
}

RetirementStory retirementStory(const RecordFighterHOF& career) {
    const FightRecord pro{career.wins, career.losses, career.draws};
    const FightRecord amateur{career.winsAmateur, career.lossesAmateur, career.drawsAmateur};
    // A single professional bout is enough for the verdict to rest on the professional record
    // alone.
    const std::string verdict = Loc(verdictKey(pro.bouts() > 0 ? pro : amateur));
    // The difference of two calendar years: from one year into the next counts as 1 however few
    // weeks lie between, and a career within one year counts as 0.
    const int years = career.displayYear - career.startYear;
    const std::string caption =
        years > 0 ? LocF("UI_Retirement_CareerSpan", years, career.startYear, career.displayYear)
                  : Loc("UI_Retirement_NoCareer");

    // Each story passes its body the same values in the same order: name, age, verdict, wins,
    // losses, draws. The terms depend on that order.
    const auto told = [&](const char* headline, const char* body, const FightRecord& bouts) {
        return RetirementStory{
            LocUpper(LocF(headline, career.namesake)),
            LocF(body, career.namesake, career.age, verdict, bouts.wins, bouts.losses, bouts.draws),
            caption};
    };
    // Asked before the professional bouts, so a career of no full year gets this story whether or
    // not he has turned professional.
    if (years <= 0)
        return told("UI_Retirement_HeadlineQuickQuit", "UI_Retirement_BodyQuickQuit", amateur);
    if (pro.bouts() > 0) return told("UI_Retirement_HeadlinePro", "UI_Retirement_BodyPro", pro);
    return told("UI_Retirement_HeadlineAmateur", "UI_Retirement_BodyAmateur", amateur);
}

// ---- The broadcast ----

constexpr Rect headlinePlace = area(196, 70, 288, 76), bodyPlace = area(196, 148, 290, 146);
constexpr Rect captionPlace = area(196, 298, 288, 18), nameCard = {504, 68, 690, 90};

// A new value between 0.33 and 0.37 at each call. The bloom gets one every update and so flickers;
// the chromatic one is drawn once, on creation.
static double flicker() { return 0.35 + fancy.real(-0.02, 0.02); }

static double scaleFor(std::string_view text, Font font, const Rect& place) {
    const KeepPen kept;
    // Measuring needs the font set, and this puts the pen back afterwards.
    LocSetFont(font);
    return TextFitScale(text, widthOf(place), heightOf(place));
}

void oRetirementScreen::onCreate() {
    depth = -99999;
    flash.chromatic = flicker();
    flash.bloom = flicker();
    film = {.noise = 0.09, .scanlines = 0.23, .vhs = 0.075, .crt = 3.8};
    // Weeks count from 1, and a month is taken as four of them: week 9 gives (9 - 1) / 4 = 2,
    // March. From week 49 on the result would be 12 or more, so it is held at December.
    thisMonth = std::clamp((calendar.activeWeek - 1) / 4, 0, 11);
    // The order matters: the story is told from the record, and the scales are measured on the
    // finished texts.
    career = RecordFighterHOF::ofCareer();
    story = retirementStory(career);
    headlineScale = scaleFor(story.headline, Font::large, headlinePlace);
    bodyScale = scaleFor(story.body, Font::caps, bodyPlace);
    captionScale = scaleFor(story.caption, Font::caps, captionPlace);
    // Starts a chain: each jump sets the timer again with a new random wait, so the picture keeps
    // jumping at uneven intervals.
    jitter.set(fancy.real(10, 60));
}

// Without this the noise and the scan lines would stay on after the screen has gone.
void oRetirementScreen::onCleanUp() { film = {}; }

void oRetirementScreen::jump() {
    yOff = fancy.real(-1, 2);
    jitter.set(fancy.real(10, 60));
}

void oRetirementScreen::onUpdate() {
    // Takes 2.4 percent off the offset at each update, so after a jump the picture drifts slowly
    // back into place.
    yOff = num::lerp(yOff, 0, 0.024);
    flash.bloom = flicker();
    get_input(*this);
    // Start is asked about before the countdown. With 40 on the timer the 40th update sets
    // canFinish, and Start counts from the 41st.
    if (canFinish && keyStart) return retire();
    if (!canFinish) canFinish = --canFinishTimer <= 0;
}

void endCareer(const RecordFighterHOF& career) {
    // The record has to be in the hall of fame before the settings are saved, for that save is
    // what makes it last. The slot is deleted only if it succeeds. If it fails, the slot stays and
    // the player is told, but the running career ends all the same.
    HallOfFameInduct(career);
    if (saveSettings()) {
        deleteGame(session.loadIndex);
    } else {
        NewMessage(Loc("MSG_SaveFailed"), true);
    }
    booking.hasOpponent = false;
    InitLoad();
    // The towel boy watches this too: his tips destroy themselves once it is false.
    session.careerMode = false;
}

void oRetirementScreen::retire() {
    // career is still read after this, so the object must outlive the call. onUpdate returns
    // straight after retire for the same reason.
    destroy();
    endCareer(career);
    session.creditsAfterRetire = true;
    Transition(rm_menu);
    playUi(back);
    for (oCareer& hub : all<oCareer>()) hub.destroy();
}

static std::string clockText() {
    // The date counts in days, so its fraction is the time of day: 0.5 gives 43200 seconds, noon.
    // The added thousandth keeps a value just under a whole second from being cut down to the one
    // before.
    const int seconds = int(std::fmod(gameClock.date(), 1) * 24 * 60 * 60 + 0.001);
    const auto sixtieths = [](int number) {
        return (number % 60 < 10 ? ":0" : ":") + std::to_string(number % 60);
    };
    // 3725 seconds read "1:02:05"; the hour gets no leading zero. The remainder by 24 turns a day
    // rounded up to 86400 seconds into hour 0.
    return std::to_string(seconds / 3600 % 24) + sixtieths(seconds / 60) + sixtieths(seconds);
}

void oRetirementScreen::drawTopLine() const {
    constexpr const char* months[] = {"UI_Month_Jan", "UI_Month_Feb", "UI_Month_Mar",
                                      "UI_Month_Apr", "UI_Month_May", "UI_Month_Jun",
                                      "UI_Month_Jul", "UI_Month_Aug", "UI_Month_Sep",
                                      "UI_Month_Oct", "UI_Month_Nov", "UI_Month_Dec"};
    drawWords(686, 52, Align::right, Font::body, pal::ice, clockText());
    // thisMonth was held between 0 and 11 on creation, which keeps it inside the table of months.
    drawWords(620, 52, Align::right, Font::caps, pal::lemon,
              labels.daysOfWeek[calendar.activeDay % 7] + " : " + Loc(months[thisMonth]) + " : " +
                  std::to_string(calendar.displayYear));
}

void oRetirementScreen::drawRecords() const {
    LocSetFont(Font::caps);
    TextShadowNameTicker(centreOf(nameCard), nameCard.top + 2, 178, pal::lemon, black,
                         LocUpper(career.namesake), true);

    const auto tally = [](int wins, int losses, int draws) {
        return std::to_string(wins) + "-" + std::to_string(losses) + "-" + std::to_string(draws);
    };
    // Each call of row writes at y and moves it down by 18, so the order of the calls is the order
    // on the screen: 101, 119, 137 and 155.
    double y = nameCard.bottom + 11;
    const auto row = [&](const char* key, const std::string& value) {
        drawWords(nameCard.left + 4, y, Align::left, Font::caps, ink::plain, Loc(key));
        drawWords(nameCard.right - 4, y, Align::right, Font::caps, pal::lemon, value);
        y += 18;
    };
    row("UI_License_NamePro", tally(career.wins, career.losses, career.draws));
    row("UI_License_NameAmateur",
        tally(career.winsAmateur, career.lossesAmateur, career.drawsAmateur));
    row("UI_Retirement_RecordBareknuckle", tally(career.winsBK, career.lossesBK, career.drawsBK));
    row("UI_Retirement_RecordKOs", std::to_string(career.knockouts));
}

void oRetirementScreen::drawStory() const {
    const auto write = [](const std::string& text, Font font, const Rect& place, double scale,
                          int colour) {
        LocSetFont(font);
        // The text is wrapped before it is scaled, so the width is divided by the scale: at 0.8 a
        // place 288 wide takes lines of 360, which come out 288 wide when drawn.
        const double width = widthOf(place) / scale;
        pen.halign = Align::left;
        pen.valign = Align::middle;
        pen.colour = colour;
        draw::markup(place.left, middleOf(place), wrapText(text, width),
                     {.width = width, .xscale = scale, .yscale = scale});
    };
    write(story.headline, Font::large, headlinePlace, headlineScale, pal::lemon);
    write(story.body, Font::caps, bodyPlace, bodyScale, white);
    write(story.caption, Font::caps, captionPlace, captionScale, pal::ice);
}

void oRetirementScreen::onDraw() {
    const KeepPen kept;
    draw::sprite(sRetirementTV, 0, 0, 0);
    // From here to the reset below everything jumps with the picture. The set behind it and the
    // prompt at the end stand still.
    pen.transform.y = yOff;
    drawTopLine();
    drawRecords();
    drawStory();
    draw::sprite(sRetirementMainText, 0, 0, 0);
    // Drawn from back to front: the background, the boxer, then the box over him.
    draw::sprite(sRetirementPhotoBG, 0, 500, 170);
    draw_winning_character(1.5, false, 600, 390);
    draw::sprite(sRetirementPhotoBox, 0, 500, 170);

    pen.transform.y = 0;
    LocSetFont(Font::caps);
    const std::string prompt = Loc("UI_Retirement_ConfirmPrompt");
    TextShadowMarkup(centreOf(room::spine), 376, Align::centre, Align::middle, white, black,
                     prompt);
    takeTapsOnPrompt(centreOf(room::spine), 368, Align::centre, prompt);
}

void oRetirementScreen::fields(Fields& f) {
    KeyState::fields(f);
    f.named("struct", career);
    f("thisMonth", thisMonth);
    f("canFinishTimer", canFinishTimer);
    f("canFinish", canFinish);
    f("yOff", yOff);
    f("headlineScale", headlineScale);
    f("captionScale", captionScale);
}
