/*
 * Runs and draws the hub's main menu. Each frame updateMenu renames the first entry to suit the
 * day, then deals with what must come before the menu: the news after a bout, new skill points,
 * due checks and an open question about leaving. Only when none of these holds it does it move the
 * cursor and open entries. The news comes one popup at a time, with flags in the hub and
 * session.finishedMatch remembering how far it has got. The drawing reads the names, cursor and
 * slide that the update left behind.
 */
#include "career/hub/menu.h"

#include <algorithm>
#include <cmath>

#include "activities/story_gate.h"
#include "career/hub/header.h"
#include "career/hub/hub.h"
#include "career/hub/skill_pips.h"
#include "career/hub/tour.h"
#include "career/mail_gate.h"
#include "career/screens/popups.h"
#include "career/towel_boy_gate.h"
#include "career/world/calendar.h"
#include "career/world/ladder/ladders.h"
#include "career/world/ladder/matchmaking.h"
#include "career/world/standing.h"
#include "data/career/body.h"
#include "data/career/calendar.h"
#include "data/career/economy.h"
#include "data/career/mob.h"
#include "data/career/progress.h"
#include "data/career/story.h"
#include "data/pictures/career.h"
#include "data/sounds/career.h"
#include "data/sounds/interface.h"
#include "engine/clock.h"
#include "engine/fields.h"
#include "engine/num.h"
#include "engine/world.h"
#include "frontend/pause_gate.h"
#include "input/verbs.h"
#include "shell/save_slots.h"
#include "shell/session.h"
#include "shell/sfx.h"
#include "shell/transition.h"
#include "text/dialog.h"
#include "text/draw_text.h"
#include "text/hint_bars.h"
#include "text/kit.h"
#include "text/letters.h"

void HubMenu::fields(Fields& f) {
    f("careerIndex", careerIndex);
    f("beltsCheck", beltsCheck);
    f("sundayCheck", sundayCheck);
    f("bgx", bgx);
}

namespace {
// Name and description travel as a pair, so both always come from the same case.
struct EntryKeys {
    const char *name, *description;
};
}  // namespace

// The menu's first entry is whatever the day asks of him.
static EntryKeys firstEntry() {
    constexpr EntryKeys schedule{"UI_Career_Schedule", "UI_Career_MenuDescSchedule"},
        banned{"UI_Career_Banned", "UI_Career_MenuDescBanned"},
        pickOpponent{"UI_Career_PickOpponent", "UI_Career_MenuDescPickOpponent"},
        weighIn{"UI_Career_WeighIn", "UI_Career_MenuDescWeighIn"},
        fight{"UI_Career_FightDay", "UI_Career_MenuDescFightDay"};
    // A ban is tested before the bout and the weekday, so it outranks them. A banned professional
    // sees it even with a bare-knuckle licence, while a banned amateur with that licence keeps the
    // plain schedule. A banned man who is neither goes on to the usual tests below.
    if (record.banned && (isProfessional() || !record.licenseOwned[bareKnuckleLicence]))
        return banned;
    if (record.banned && isAmateur()) return schedule;
    // The weekday counts only once a bout is booked; without one even a fight day asks for an
    // opponent.
    if (!hasBoutAhead()) return pickOpponent;
    if (calendar.activeDay == fightDay) return fight;
    return calendar.activeDay == weighInDay ? weighIn : schedule;
}

// Only the first entry changes. updateMenu calls this every frame, so a booking or a new day shows
// at once.
void ChangeCareerMenuNames(oCareer& hub) {
    const EntryKeys keys = firstEntry();
    hub.career[MenuEntry::schedule] = Loc(keys.name);
    hub.careerDescription[MenuEntry::schedule] = Loc(keys.description);
}

void CareerHubBackgroundUpdate() {
    // Both flags are or-ed in and never cleared here, so a lost belt doesn't cost him the home it
    // earned.
    record.wentPro |= record.licenseOwned[proLicence];
    record.wonProBelt |= PlayerHoldsBelt(proBelts);
}

// ---- What greets him ----

// The belts in one frame, the injuries in the next that the hub runs.
static void comeHomeFromBout(oCareer& hub) {
    // std::exchange raises the flag and tells whether it was down, so each part runs once. The
    // first call shows the belts and returns with finishedMatch still set, which brings updateMenu
    // back here once that popup has closed.
    if (!std::exchange(hub.beltsCheck, true))
        return NewPopupBelts(record.champion, record.titleDefenses, record.careerDefenses);
    if (!std::exchange(hub.sundayCheck, true)) {
        NewPopupInjuries(GetInjuredParts(10));
        if (calendar.activeDay == sunday && TowelBoyRemindersOn())
            TowelBoyTip(Loc("D_CareerTip_SundayNoPenalty"));
    }
    // Reached only when both parts are done, so the save doesn't hold a half-told homecoming.
    session.finishedMatch = false;
    saveGame(session.loadIndex);
}

static bool isUndisturbed() {
    return !popupIsOpen() && !exists<pDialogBox>() && !storyScenePlays();
}

// ---- The entries ----

static void openSchedule(oCareer& hub) {
    // The bout is prepared before the branches, since either may go on to use it.
    setUpNextBout();
    if (record.banned && !record.licenseOwned[bareKnuckleLicence]) {
        // The day has to be read before passBannedDay moves the calendar, because showDayChange is
        // told which day was left.
        const int dayLeft = calendar.activeDay;
        passBannedDay();
        showDayChange(hub, dayLeft);
    } else {
        hub.show(HubState::schedule);
        // Each opening of the schedule adds to the factor, even if he turns straight back.
        body.thisMatchRestingHeartFactor += 0.1;
    }
    if (story.tutorial.progress > 0 && economy.energyBetweenMatch <= 2 && TowelBoyRemindersOn())
        TowelBoyTip(Loc("D_CareerTip_LowEnergy"));
}

static void openHealth(oCareer& hub) {
    hub.vitalsIndex = 0;
    hub.show(HubState::health);
    // The flag is raised before the filter is asked, so the first visit uses up the mail even when
    // health mail is unwanted. Allowing it later doesn't bring it back.
    if (!std::exchange(inbox.vitalsEmailSent, true) && mailIsWanted(MailFilter::health))
        emailAdd(senderName(Sender::health), Mail::vitalsExplainer);
}

static void openEntry(oCareer& hub) {
    // The ladder's cursor is put on his own place for whichever entry is opened, so the schedule
    // starts there and not where it was last left.
    pointAtOwnPlace(hub);
    switch (hub.careerIndex) {
        case MenuEntry::schedule: openSchedule(hub); break;
        case MenuEntry::appearance: hub.show(HubState::appearance); break;
        case MenuEntry::skills: hub.show(HubState::skills); break;
        case MenuEntry::computer: switchOnComputer(hub); break;
        case MenuEntry::gym: hub.show(HubState::gym); break;
        case MenuEntry::health: openHealth(hub); break;
        case MenuEntry::nutrition: hub.show(HubState::fridge); break;
        case MenuEntry::champions:
            // Assigning an empty value to this base part of the hub puts the champions screen back
            // to its starting values and leaves the rest of the hub untouched.
            static_cast<ChampionsScreen&>(hub) = {};
            hub.show(HubState::champions);
            break;
        case MenuEntry::options: openHubOptions(hub.depth - 1); break;
        case MenuEntry::retire: hub.show(HubState::retirement); break;
    }
    playUi(snd_select);
}

// The key and the hint bar both ask this, so guides are never advertised while the key is dead.
static bool manualsAreOffered() { return story.tutorial.progress > 1; }

void updateMenu(oCareer& hub) {
    ChangeCareerMenuNames(hub);
    if (session.finishedMatch) comeHomeFromBout(hub);
    // While finishedMatch is set the points wait behind the belts, and isUndisturbed then keeps
    // them from opening over the injuries. The exchange hands over the count and zeroes it, so the
    // popup comes once.
    if (progress.skillPointsNew > 0 && !session.finishedMatch && isUndisturbed())
        NewPopupSkillPoints(std::exchange(progress.skillPointsNew, 0));
    if (popupIsOpen()) return;
    // A due check takes the whole frame, so the key that is down can't also open an entry.
    if (!hub.confirmDisplay && isUndisturbed() && openDueCheck(hub)) return;
    sound::stop(computerhum);

    // While the question stands the menu below takes no input. Either answer closes it, and yes
    // also leaves the hub or skips the tour.
    if (hub.confirmDisplay) {
        const oCareer::Answer answer = hub.answer();
        if (answer != oCareer::Answer::none) ConfirmMenuEnable(hub, false);
        if (answer == oCareer::Answer::yes) hub.exitOrSkipTour();
        return;
    }
    if (const int step = nav_repeat(hub.keyDownBoth, hub.keyUpBoth, hub.navUD)) {
        // The limit is the last index, 9, so a step down from the last entry lands on the first.
        hub.careerIndex = num::wrap(hub.careerIndex + step, MenuEntry::count - 1);
        playUi(scroll2);
    }
    // The room shifts 16 pixels for each entry, up to 144 to the left, covering 15 percent of the
    // remaining distance each frame.
    hub.bgx = num::lerp(hub.bgx, -16 * hub.careerIndex, 0.15);

    if (hub.keySelect) {
        // An entry the tour forbids swallows the press without a sound.
        if (tourAllowsMenuEntry(hub.careerIndex)) openEntry(hub);
    } else if (hub.keyBack && !exists<oTransition>()) {
        ConfirmMenuEnable(hub, true);
    } else if (hub.keySquareHeld && manualsAreOffered() && isUndisturbed()) {
        hub.show(HubState::guides);
        playUi(snd_select);
    }
}

// ---- Drawing ----

constexpr Rect entriesPanel{190, 96, 342, 320}, detailsPanel{346, 96, 784, 168},
    statusPanel{346, 172, 612, 320};

// Rows are 19 high and the first starts at 123. The last, entry 9, starts at 294 and ends at 313,
// inside the panel's bottom of 320.
Rect menuEntryPlace(int entry) {
    return area(entriesPanel.left + 4, entriesPanel.top + 27 + 19 * entry,
                widthOf(entriesPanel) - 8, 19);
}

// The champion's home needs a professional belt won at some time and a mob that is not drained;
// once it is drained he is back in the ordinary professional home.
static Sprite playersHome() {
    if (!record.wentPro) return sMenuBGTest;
    return record.wonProBelt && !mob.mobDrained ? sMenuBGChamp : sMenuBGPro;
}

void drawPlayersHome(oCareer& hub) { draw::sprite(playersHome(), 0, hub.bgx, 0); }

static void drawEntries(const oCareer& hub) {
    drawPanel(entriesPanel, Loc("UI_Career_HeaderManagement"));
    for (int entry = 0; entry < MenuEntry::count; ++entry)
        drawListRow(menuEntryPlace(entry), hub.career[entry], entry == hub.careerIndex);
    // An empty inbox also passes this test, so the envelope appears only when at least one mail
    // has a status of zero.
    if (std::ranges::all_of(inbox.emailList, &Email::status)) return;
    const Rect row = menuEntryPlace(MenuEntry::computer);
    draw::sprite(sEnvelope, gameClock.frame * sEnvelope->rate / 60, row.right - 16, middleOf(row));
}

static void drawDetails(const oCareer& hub) {
    const auto& [left, top, right, bottom] = detailsPanel;
    drawPanel({left, top, left + 72, bottom});
    draw::sprite(sCareerObjectiveIcons, hub.careerIndex, left + 36, top + 36);
    // The second panel starts one pixel inside the first, so that they share a border.
    drawPanel({left + 71, top, right, bottom}, Loc("UI_Career_HeaderObjective"));
    drawParagraph({left + 81, top + 29, right - 10, bottom - 4},
                  hub.careerDescription[hub.careerIndex]);
}

// Its middle is indifference.
static void drawMobMood(const Rect& bar) {
    const double mood = num::clamp(mob.mobStats.friendliness, -5, 5), middle = centreOf(bar);
    // The bar is 96 wide, so half of it less the edge is 47: a friendliness of -5 or lower reaches
    // 47 pixels left of the middle, and 0 fills nothing.
    const double end = middle + num::round(mood / 5 * (widthOf(bar) / 2 - 1));
    drawBar(bar, 0, black);
    // The end may lie on either side of the middle, so the two are sorted to keep left before
    // right.
    fillPlace({std::min(middle, end), bar.top + 1, std::max(middle, end), bar.bottom - 1},
              mood < 0 ? pal::scarlet : pal::lime);
    fillPlace({middle, bar.top - 1, middle + 1, bar.bottom + 1}, pal::chalk);
}

static void drawStatusPanel() {
    drawPanel(statusPanel, Loc("UI_Career_HeaderStatus"));
    drawRecordBoxes(statusPanel.right - 38, statusPanel.top + 2, playersRecord());
    const double left = statusPanel.left + 8, width = widthOf(statusPanel) - 16;
    const auto line = [&](int row) {
        return area(left, statusPanel.top + 26 + 16 * row, width, 16);
    };

    drawLabelled(line(0), Loc("UI_Career_StatusLabel"), Loc(rankTitleKey()), ink::heading);
    drawLabelled(line(1), Loc("UI_Career_Fans"), LocThousands(record.fans));
    // The size is formatted without its sign and the minus put in front, so that it stands before
    // the whole price tag.
    drawLabelled(line(2), Loc("UI_Career_CasinoEarnings"),
                 (economy.casinoTurnaround < 0 ? "-" : "") +
                     LocF("UI_Shop_PriceTag", LocThousands(std::abs(economy.casinoTurnaround))),
                 economy.casinoTurnaround < 0 ? ink::bad : ink::plain);
    const Rect mood = line(3);
    drawLabelled({mood.left, mood.top, mood.right - 96, mood.bottom}, Loc("UI_Career_MobHappiness"),
                 "");
    drawMobMood(area(mood.right - 96, mood.top + 4, 96, 9));

    fillPlace(area(left, mood.bottom + 3, width, 1), pal::slate);
    // The skills fill two columns of three from top to bottom: skill 4 is in column 1, row 1, at
    // 127 across and 15 down. The integer division must come before the multiplication.
    for (int skill = 0; skill < 6; ++skill)
        drawSkillRow(area(left + skill / 3 * 127, mood.bottom + 7 + skill % 3 * 15, 123, 15), skill,
                     96, playersPips(skill));
}

void drawMenu(oCareer& hub) {
    drawEntries(hub);
    drawDetails(hub);
    drawStatusPanel();
    drawHeader(hub, {.calendar = true});
    manualsAreOffered() ? drawHubMenuHints() : Draw_Menu_No_Modify();
    // The question is drawn last so that it lies over the panels. Its title depends on whether
    // leaving would only skip the tour.
    ConfirmMenuDraw(hub, {.title = Loc(leavingSkipsTour() ? "UI_Confirm_SkipCareerTutorial"
                                                          : "UI_Confirm_ExitToMenu")});
}
