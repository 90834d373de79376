/*
 * Runs the schedule screen, whose content depends on the booking. Without a bout it is a ladder
 * where the player moves a cursor and calls out an opponent; with one it hands over to the card or
 * the bag. moveCursor changes opponentPickIndex, and followCursor copies it to selectionF and
 * scrolls the list by at most a row a frame, so the picture runs one frame behind the choice.
 * callOut books the man chosen and saves. Update and drawing test the same conditions in the same
 * order, and must keep doing so.
 */
#include "career/hub/schedule.h"

#include <algorithm>
#include <vector>

#include "career/hub/header.h"
#include "career/hub/hub.h"
#include "career/hub/skill_pips.h"
#include "career/hub/tour.h"
#include "career/towel_boy_gate.h"
#include "career/world/ladder/matchmaking.h"
#include "career/world/ladder/rankings.h"
#include "career/world/skills.h"
#include "career/world/standing.h"
#include "data/career/booking.h"
#include "data/career/calendar.h"
#include "data/pictures/career.h"
#include "data/pictures/poses.h"
#include "data/sounds/interface.h"
#include "engine/clock.h"
#include "engine/fields.h"
#include "fight/art/figures.h"
#include "shell/save_slots.h"
#include "shell/session.h"
#include "shell/sfx.h"
#include "text/draw_text.h"
#include "text/hint_bars.h"
#include "text/kit.h"
#include "text/letters.h"
#include "text/toast.h"

constexpr int maxOnScreen = 18, marginF = 2, scrollTimerInit = 10;
constexpr double firstRowY = 112, rowHeight = 16;
// The ladder's last place is drawn but can't be picked, since the cursor stops one short of it.
constexpr int lastBookable = proFighterNum - 2;
// Serves as index into the player's and the fighters' belts and as the frame in the belt pictures,
// after the three professional belts at 0 to 2.
constexpr int bareKnuckleBelt = 3;

void ScheduleList::fields(Fields& f) {
    f("opponentPickIndex", opponentPickIndex);
    f("selectionF", selectionF);
    f("list_positionF", list_positionF);
    f("scrollTimer", scrollTimer);
    f("canScroll", canScroll);
    f("scrolling", scrolling);
}

// Both are set, so the highlight is right before the first update. The list's position is left
// alone and glides there.
void pointAtOwnPlace(oCareer& hub) { hub.opponentPickIndex = hub.selectionF = playersPlace(); }

// The result tells the caller whether the screen was left. While the tour holds the schedule the
// back key does nothing.
bool CareerGoBackToMenuHub(oCareer& hub) {
    if (!hub.keyBack || tourHoldsSchedule()) return false;
    hub.backToMenu();
    return true;
}

static bool mayNotBox() { return isBareKnuckle() && !record.licenseOwned[bareKnuckleLicence]; }

// While the towel boy talks, the list ends above his bubble.
static int rowsOnScreen() { return std::min(maxOnScreen, int((tipTop() - firstRowY) / rowHeight)); }

// A row a frame, so that the list glides to the cursor.
static void followCursor(oCareer& hub) {
    hub.selectionF = hub.opponentPickIndex;
    int& first = hub.list_positionF;
    // Two rows are kept between the cursor and the list's edges. With 18 rows and first at 0, a
    // cursor on 16 pushes first to 1, and then it rests.
    if (hub.selectionF < first + marginF) --first;
    if (hub.selectionF >= first + rowsOnScreen() - marginF) ++first;
    // The ends of the ladder win over the margin: there the cursor may reach the edge, but no
    // empty rows are shown.
    first = std::clamp(first, 0, proFighterNum - rowsOnScreen());
}

static void moveCursor(oCareer& hub) {
    const bool held = hub.keyDownBoth || hub.keyUpBoth;
    // The timer falls only while a key is held and starts again from 10 when both are up, so a
    // short tap never turns into scrolling.
    hub.scrollTimer = held ? hub.scrollTimer - 1 : scrollTimerInit;
    hub.canScroll = hub.scrollTimer <= 0;
    int step = 0;
    if (!hub.canScroll) {
        // Opposite keys cancel out to 0. Until the timer has run down only fresh presses count,
        // and scrolling is made ready for the first repeated step.
        step = hub.keyDownPress - hub.keyUpPress;
        hub.scrolling = true;
    } else if (std::exchange(hub.scrolling, false)) {
        step = hub.keyDownBoth - hub.keyUpBoth;
        hub.scrollPause.set(5);
        if (isProfessional()) playUi(scroll2);
    }
    // The cursor stops at the ends and doesn't wrap. If his own place is the last one, this also
    // pulls the cursor up from it.
    hub.opponentPickIndex = std::clamp(hub.opponentPickIndex + step, 0, lastBookable);
}

static void callOut(oCareer& hub, int place) {
    // Only the contender rule is explained to the player; other refusals pass without a message.
    const Challenge reply = challenge(place);
    if (reply == Challenge::notTheContender) NewMessage(Loc("MSG_MustBeNumberOneContender"));
    if (reply != Challenge::accepted) return;
    // Read before bookBout, because showDayChange needs the day as it was before the booking.
    const int dayLeft = calendar.activeDay;
    bookBout(place);
    showDayChange(hub, dayLeft);
    saveGame(session.loadIndex);
}

void updateSchedule(oCareer& hub) {
    // The order is that of precedence: the tour's scene freezes everything, a missing licence ends
    // the day, and a booked bout replaces the ladder.
    if (tourSceneExists(TourScene::showOpp)) return;
    if (mayNotBox()) return callItADay(hub);
    if (hasBoutAhead()) return hub.preMatchInventory ? updateBag(hub) : updateCard(hub);

    followCursor(hub);
    moveCursor(hub);
    // The man under the cursor becomes the opponent every frame, after the move and before
    // callOut, so the two agree on who is meant.
    people.fighterOpponent = playersLadder()[hub.opponentPickIndex];
    booking.purseThisFight = 0;
    if (hub.keySelect)
        callOut(hub, hub.opponentPickIndex);
    else if (!isProfessional())
        CareerGoBackToMenuHub(hub);
    else if (hub.keyBack)
        hub.backToMenu();
}

// ---- The ladder. It runs down between the player's thumbs, and so does the glove. ----

static std::vector<int> beltsAt(int place) {
    if (isProfessional()) return ProFighterBelts(place);
    // The player's own belt is read from his record, that of the others from the fighter, where a
    // negative number means he doesn't hold it.
    const bool holds = place == playersPlace() ? record.champion[bareKnuckleBelt]
                                               : playersLadder()[place]->belt[bareKnuckleBelt] >= 0;
    return holds ? std::vector{bareKnuckleBelt} : std::vector<int>{};
}

static void drawSmallBelts(const std::vector<int>& belts, double x, double y) {
    // Several belts are halved to fit, and x is the middle of the group: three belts start one
    // pitch to its left and end one pitch to its right.
    const double size = belts.size() > 1 ? 0.5 : 1, pitch = sBeltsSmall->width * size + 2;
    x -= pitch * double(belts.size() - 1) / 2;
    for (const int belt : belts) {
        draw::sprite(sBeltsSmall, belt, x, y, {size, size});
        x += pitch;
    }
}

static void drawRow(const Rect& row, int place, bool chosen) {
    const Fighter& fighter = *playersLadder()[place];
    const bool farOff = !isWithinReach(place) && !chosen;
    if (chosen)
        drawChosenRow(area(row.left, row.top, widthOf(row), rowHeight));
    else
        fillPlace({row.left, row.top, row.right, row.bottom - 1}, farOff ? pal::night : pal::navy);

    // The first match wins: the cursor's colour covers his own yellow, and that covers the grey of
    // men out of reach. The purse is mint only beside a white name.
    const int colour = chosen                    ? ink::heading
                       : place == playersPlace() ? rgb(255, 255, 0)
                       : farOff                  ? ink::off
                                                 : white;
    const int shadow = pal::ink, purseColour = colour == white ? pal::mint : colour;
    const std::string purse = LocF("UI_Shop_PriceTag", LocThousands(fighter.purse));
    // The font has to be set before textSize measures the purse further down.
    LocSetFont(Font::body);
    const std::vector<int> belts = beltsAt(place);
    // Three belts need 12 more pixels than the place number or a smaller group.
    const double nameLeft = row.left + (belts.size() > 2 ? 44 : 32);
    const double y = row.top + 1, purseRight = row.right - 4;
    if (belts.empty())
        TextShadow(nameLeft - 6, y, Align::right, Align::top, colour, shadow, std::to_string(place),
                   1);
    else
        drawSmallBelts(belts, (row.left + nameLeft) / 2, middleOf(row));
    TextShadow(purseRight, y, Align::right, Align::top, purseColour, shadow, purse, 1);
    // The name gets what the purse leaves over, less a gap of 4, so a long purse shortens the name
    // and the two never overlap.
    const double nameWidth = purseRight - textSize(purse).width - 4 - nameLeft;
    TextShadow(nameLeft, y, Align::left, Align::top, colour, shadow,
               NameTickerText(fighter.nameID, nameWidth, chosen), 1);
}

static void drawLadder(const oCareer& hub) {
    // Limited again because the number of rows may have changed since the last update. If a tip
    // closes and 10 rows become 18, the old position at the bottom would run 8 places past the
    // ladder's end.
    const int rows = rowsOnScreen(), first = std::min(hub.list_positionF, proFighterNum - rows);
    const Rect listPanel{302, 92, 522, firstRowY + rows * rowHeight + 3};
    drawPanel(listPanel);
    drawWords(centreOf(listPanel), listPanel.top + 11, Align::centre, Font::caps, ink::plain,
              Loc("UI_Career_PickOpponent"));
    for (int row = 0; row < rows; ++row) {
        const int place = first + row;
        drawRow(area(listPanel.left + 3, firstRowY + row * rowHeight, widthOf(listPanel) - 12,
                     rowHeight),
                place, place == hub.selectionF);
    }
    drawScrollBar(listPanel.right - 7, firstRowY, listPanel.bottom - 4, first, rows, proFighterNum);
}

// ---- The man under the cursor ----

static void drawBeltCase(int place) {
    constexpr Rect shelf{8, 92, 298, 152};
    drawPanel(shelf);
    const std::vector<int> held = beltsAt(place);
    for (int hook = 0; hook < 3; ++hook) {
        // Professional belts take one hook each. Otherwise the first hook has the bare-knuckle
        // belt, and the other two get -1, which nobody holds, so they show their professional
        // belts in grey.
        const int belt = isProfessional() ? hook : hook == 0 ? bareKnuckleBelt : -1;
        const bool his = std::ranges::count(held, belt) > 0;
        draw::sprite(sBelts, belt >= 0 ? belt : hook, centreOf(shelf) + 92 * (hook - 1),
                     middleOf(shelf), {0.5, 0.5, 0, his ? white : pal::steel, his ? 1 : 0.7});
    }
}

static void drawFile(const oCareer& hub, const Fighter& fighter, bool isPlayer) {
    constexpr Rect file{526, 92, 794, 160}, skills{526, 159, 660, 244};
    drawPanel(file, " ");
    drawFitted({file.left + 10, file.top, file.right - 38, file.top + titleHeight}, Align::left,
               Font::caps, ink::heading, nameInCapitals(fighter.nameID));
    const auto cell = [&](int column, int row) {
        return area(file.left + 10 + 124 * column, file.top + 26 + 19 * row, 124, 18);
    };
    drawFitted(cell(0, 0), Align::left, Font::body, ink::plain, LocF("UI_Career_Age", fighter.age));
    drawFitted(area(centreOf(file) - 48, cell(0, 0).top, 96, 18), Align::centre, Font::bodyBold,
               pal::gold, LocF("UI_Career_Overall", fighterGetOverallRating(fighter)));
    drawFitted(cell(0, 1), Align::left, Font::body, ink::plain,
               LocF("UI_Career_StyleValue", hub.boxingStyleType[int(fighter.boxingStyle)]));
    // The player's figures come from his own record, and his skill bars take their own limit;
    // others are shown against mostPips.
    drawFitted(cell(1, 0), Align::right, Font::bodyBold, ink::plain,
               (isPlayer ? playersRecord() : recordOf(fighter)).text());
    const Rect scars = cell(1, 1);
    drawFitted({scars.left, scars.top, scars.right - 46, scars.bottom}, Align::right, Font::body,
               ink::label, Loc("UI_Career_ScarTissue"));
    drawBar(area(scars.right - 42, scars.top + 5, 42, 9), fighter.scarTissue / 10.0, pal::scarlet);

    // One pixel over the panel above, so that the two share a border.
    drawPanel(skills);
    for (int skill = 0; skill < 6; ++skill)
        drawSkillRow(area(skills.left + 10, skills.top + 4 + 13 * skill, 120, 13), skill, 90,
                     {fighter.skill[skill], isPlayer ? SkillBarPips(skill) : mostPips});
}

static void drawShowcase(const Fighter& fighter) {
    constexpr Rect frame{150, 156, 286, 344}, picture = inset(frame, 3);
    constexpr double floor = picture.bottom - 14;
    // The clip is undone when this returns, or what is drawn next would be cut to this picture.
    // The frame is drawn before the clip because it lies outside it.
    const KeepPen kept;
    drawPanel(frame);
    pen.clip = picture;
    fillPlace(picture, pal::dusk);
    fillPlace({picture.left, floor - 8, picture.right, picture.bottom}, pal::steel);
    drawSpotlight(centreOf(frame), picture.bottom, 220, heightOf(picture), pal::ice);
    drawBoxerFigure(fighter,
                    {.body = sBoxerIdle,
                     .frame = gameClock.frame * sBoxerIdle->rate / 60,
                     .xscale = 3,
                     .yscale = 3,
                     .pigment = fighter.pigment,
                     .tattoo = true,
                     .bareFists = isBareKnuckle()},
                    centreOf(frame) - 13, floor);
}

static void drawList(oCareer& hub) {
    // The highlighted row decides, not the newer choice, so file, belts and ladder describe the
    // same man in each frame.
    const bool isPlayer = hub.selectionF == playersPlace();
    // His own file is read from people.fighterPlayer and not from his row on the ladder.
    const Fighter& fighter = isPlayer ? *people.fighterPlayer : *playersLadder()[hub.selectionF];
    if (!isPlayer) drawShowcase(fighter);
    drawBeltCase(hub.selectionF);
    drawFile(hub, fighter, isPlayer);
    drawLadder(hub);
    drawHeader(hub);
    // Set after the rest is drawn, because the shift applies to whatever follows it.
    pen.transform = placed(0, 20);  // under the list's last row
    Draw_Menu_No_Modify();
}

void drawSchedule(oCareer& hub) {
    // The backdrop moves an eighth of a unit a frame; the divisor is a double, so it glides
    // without steps.
    drawTiledBackdrop(sCityBG, gameClock.frame / 8.0);
    // Without the licence the update is ending the day, so only the backdrop is shown.
    if (mayNotBox()) return;
    if (!hasBoutAhead()) return drawList(hub);
    hub.preMatchInventory ? drawBag(hub) : drawCard(hub);
}
