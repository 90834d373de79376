/*
 * Plays a career the way a player does, with buttons on the first pad, while reading the game's
 * own state to decide what to press next. An errand opens an entry of the hub's menu, steers a
 * cursor to its place and chooses; then backToMenu() takes over and lets goOn() answer whatever
 * the game shows, a bout or a story scene included, until the hub is idle again. The global habits
 * steer all this: who boxes, how long rounds last, which luck is drawn on and what is called at
 * the menu. Errands count on an idle hub menu to start from, so one has to finish before the next
 * begins. A wait that runs too long, or a wrong bill, ends the test through require().
 */
#include "errands.h"

#include <algorithm>

#include "activities/sparring_gate.h"
#include "activities/steady_angler.h"
#include "activities/steady_trainee.h"
#include "activities/story_gate.h"
#include "activities/tourist.h"
#include "ai/knowledge/mode.h"
#include "app/start.h"
#include "career/hub/tour.h"
#include "career/screens/popups.h"
#include "career/screens/retirement.h"
#include "career/world/ladder/ladders.h"
#include "career/world/ladder/matchmaking.h"
#include "career/world/meals.h"
#include "career/world/standing.h"
#include "data/career/booking.h"
#include "data/career/economy.h"
#include "data/career/inbox.h"
#include "data/career/progress.h"
#include "data/career/record.h"
#include "data/room_names.h"
#include "data/tables.h"
#include "fight/boxer.h"
#include "frontend/menu.h"
#include "frontend/pause_gate.h"
#include "hands.h"
#include "match/control.h"
#include "shell/fight_rules.h"
#include "shell/session.h"
#include "shell/settings.h"
#include "shell/transition.h"

Habits habits;

// The hub doesn't exist while he is at a drill or a job, so ask for it anew after anything that
// may leave it. Without a hub this ends the test.
oCareer& hub() {
    require(exists<oCareer>(), "there is no hub");
    return *first<oCareer>();
}

// May be asked at any time: existence is tested first, since hub() would end the test.
static bool hubShows(HubState screen) { return exists<oCareer>() && hub().state == screen; }
static void choose() { press(Button::south); }

// ---- In the ring ----

static void pressAnything() {
    using enum Button;
    // Start is left out, for boxOn() keeps it for moving on when the boxing has stopped.
    press(habits.luck.oneOf({south, east, west, north, west, north, l1, r1, l2, r2, left, right}),
          habits.luck.between(1, 12));
}

// In the street no bell ends a bout, and two worn men can drag it out for hours.
static void throwTowel() {
    press(Button::start);
    press(Button::down);
    choose();
    choose();
}

// One short step of a bout, which goOn() repeats until the match is gone. The limits below are set
// again at each step, so they hold in later rounds too.
static void boxOn(oControl& match) {
    if (habits.roundSeconds) {
        // The clock is only ever shortened: with roundSeconds 3, a countdown of 180 becomes 3, and
        // one of 2.4 stays.
        match.countdown_seconds = std::min<double>(match.countdown_seconds, habits.roundSeconds);
    }
    if (match.p1 && match.p2 && habits.boxing != Boxing::randomButtons) {
        match.p1->controller = Controller::computer;
        if (habits.boxing == Boxing::computerAgainstTiredMan) {
            // A cap and not a fixed value: what he recovers above 5 is taken away at the next
            // step, while 3 stays 3.
            match.p2->hitpoints = std::min(match.p2->hitpoints, 5.0);
            match.p2->stamina = std::min(match.p2->stamina, 5.0);
        }
    }
    const bool boxing = match.state == MatchState::fighting && !session.paused;
    if (!boxing) press(Button::start);
    // Twenty minutes, counted in frames. Once the towel is thrown this no longer holds, and the
    // bout is stepped through as usual.
    if (boxing && IsStreetFight() && match.warFightFrames > 20 * 60 * second && !match.towelThrown)
        return throwTowel();
    // Once true it stays true over later bouts, until a caller clears it.
    habits.metLearner |=
        boxing && !SparActive() && PugilistOwns(*match.p2) && !PugilistAvoidedRun(*match.p2);
    // The pause is read afresh here, because the start pressed above may have changed it since
    // boxing was worked out.
    if (habits.boxing == Boxing::randomButtons && !session.paused) pressAnything();
    frames(boxing && habits.boxing == Boxing::randomButtons ? 2 : 15);
}

// ---- Whatever comes ----

static bool hubIsIdle() {
    // The menu's state alone isn't enough: a question, a pop-up, a finished match or new skill
    // points may still be waiting on top of it, and would swallow an errand's first button.
    return hubShows(HubState::menu) && hub().setupDone && hub().inputTimer == 0 &&
           !hub().confirmDisplay && !hub().confirmDisplayPause && !popupIsOpen() &&
           !hubOptionsOpen() && !session.finishedMatch && progress.skillPointsNew == 0 &&
           !exists<oTransition>();
}

// At a drill or job that he hasn't planned he presses anything for a while, and then sits it out.
static void muddleThrough() {
    using enum Button;
    Random& luck = habits.luck;
    for (int presses = luck.upTo(400); presses > 0 && !exists<oTransition>(); --presses) {
        devices::padStick(0, luck.oneOf({l3, r3}), {luck.real(-1, 1), luck.real(-1, 1)});
        luck.upTo(30) == 0 ? press(start) : pressAnything();
    }
    // A stick stays where it was last put, so both are centred before he sits the rest out.
    for (const Button stick : {l3, r3}) devices::padStick(0, stick, {});
    // Both calls are made whether it was a drill or the boat, so each must get by with nothing to
    // do.
    require(workOut(Effort::idle).has_value(), "a drill never ends");
    require(goFishing(0), "he never gets off the lake");
}

// The order matters. A bout and a drill come before the hub, and a missing hub must be caught
// before the switch, where hub() would end the test. Each call does one small thing, so that
// backToMenu() can look again in between.
static void goOn() {
    if (const auto match = first<oControl>()) return boxOn(*match);
    if (exists<oTransition>()) return frames(1);
    if (exists<pDrill>() || exists<oBoat>()) return muddleThrough();
    if (popupIsOpen() || !exists<oCareer>()) return choose();
    switch (hub().state) {
        case HubState::sunday:
            return press(
                storyScenePlays() && habits.luck.upTo(3) == 0
                    ? habits.luck.oneOf({Button::down, Button::start, Button::l2, Button::r2})
                    : Button::south);
        case HubState::weighIn: return press(Button::start);
        case HubState::menu:
            // An undisturbed menu gets a frame and no button, or it would never be idle for long
            // enough. With a question or the options open, east backs out.
            if (!hub().confirmDisplay && !hubOptionsOpen()) return frames(1);
            [[fallthrough]];
        default: return press(Button::east);
    }
}

constexpr int settlingFrames = 3;  // a test of the week calls him only in the menu's first frames

// Counts idle frames in a row: idle, idle, busy, idle, idle, idle counts 1, 2, 0, 1, 2, 3, and
// only then is he back. The limit is in steps of goOn(), not frames, as one step of a bout may run
// 15 frames.
bool backToMenu() {
    int idleFrames = 0;
    repeat(
        "back to the hub's menu", [&] { return idleFrames == settlingFrames || inRoom(rm_menu); },
        [&] {
            idleFrames = hubIsIdle() ? idleFrames + 1 : 0;
            goOn();
        },
        100'000);
    // At the main menu the career is over, so atMenu isn't called: there is no hub for it to look
    // at.
    if (inRoom(rm_menu)) return false;
    habits.atMenu();
    return true;
}

// The hub must be at its menu. If the cursor doesn't follow the buttons, steer() gives up after
// 600 presses and the test fails.
static void open(int entry) {
    steer(hub().careerIndex, entry);
    choose();
}

// ---- In and out ----

void switchOn(bool drawn) {
    startGame({.drawing = drawn, .simulated = true});
    devices::padFound(0);
    while (!inRoom(rm_menu)) frames(1);  // the game begins by itself
    press(Button::r3);                   // the pad becomes his
}

void enterFirstSlot() {
    await("the main menu", [] { return exists<oMenu>() && !exists<oTransition>(); });
    // East backs out of whatever list is open, and ten frames pass before the state is looked at
    // again.
    repeat(
        "the main list", [] { return first<oMenu>()->state == "menu"; },
        [] { press(Button::east), frames(10); });
    require(!session.careerMode, "the career runs on behind the main menu");
    steer(first<oMenu>()->mainIndex, 0);
    choose();
    steer(session.loadIndex, 0, Button::left, Button::right);
    choose();
}

void nameBoxer() {
    enterFirstSlot();
    choose();
    press(Button::start);  // the name that is offered
    repeat(
        "into the career", [] { return exists<oTransition>(); }, choose);
    await("into his career", [] { return exists<oCareer>(); });
}

// He has had the lesson in the ring before, and so is spared its wear.
void skipTour() {
    settings.progressTracking = {.playedBully = true, .playedBalanced = true, .playedSlick = true};
    Tourist tourist;
    repeat(
        "his boxer made",
        [] {
            return tourStep(TourScene::showSchedule) > 0 && !exists<oDialogBox>() &&
                   hub().inputTimer == 0;
        },
        [&] { tourist.playFrame(); }, 100'000);
    // Lets go of whatever the tourist still holds, so that the presses below begin from free
    // hands.
    Hands().hold({});
    press(Button::start);
    choose();
    await("to the hub's menu", tourIsOver);
    backToMenu();
}

void takeTour() {
    // Cleared so that the check at the end proves something: one of the three styles must have
    // been set during this very tour.
    settings.progressTracking = {};
    Tourist tourist;
    int idleFrames = 0;
    repeat(
        "to the tour's end", tourIsOver,
        [&] {
            tourist.playFrame();
            require(tourist.puzzled == 0, "the trainer has left him puzzled");
            idleFrames = hubIsIdle() ? idleFrames + 1 : 0;
            // The count runs on past three, so atMenu is called once for each idle spell and not
            // at every further frame.
            if (idleFrames == settlingFrames) habits.atMenu();
        },
        60 * 60 * second);
    require(settings.progressTracking.playedBalanced || settings.progressTracking.playedSlick ||
                settings.progressTracking.playedBully,
            "the tour has left out the lesson in the ring");
    Hands().hold({});
    backToMenu();
}

void beginCareer() {
    nameBoxer();
    skipTour();
}

void resumeCareer() {
    enterFirstSlot();
    await("into his career", [] { return inRoom(rm_career); });
    backToMenu();
}

// East at the menu raises the question whether to leave, and south agrees. The wait for the main
// menu is in enterFirstSlot().
void leaveAndReturn() {
    press(Button::east);
    choose();
    resumeCareer();
}

void retire() {
    // He may land in either list, so the two are summed: 4 shown and 1 pending must become 6 in
    // all.
    const std::size_t famous =
        settings.hallOfFameFighters.size() + settings.hallOfFamePending.size();
    open(MenuEntry::retire);
    choose();
    repeat(
        "to retire", [] { return inRoom(rm_menu); }, [] { press(Button::start); });
    require(settings.hallOfFameFighters.size() + settings.hallOfFamePending.size() == famous + 1,
            "he isn't in the hall of fame");
}

// ---- The week ----

bool callOut(int place) {
    open(MenuEntry::schedule);
    // If something else came up instead of the schedule, no place is picked, and backToMenu()
    // deals with it.
    if (hubShows(HubState::schedule)) {
        steer(hub().opponentPickIndex, place);
        choose();
    }
    // Any booking counts, one made earlier too, so call this while nobody is booked if the answer
    // is to mean this man.
    return backToMenu() && booking.hasOpponent;
}

bool endDay() {
    open(MenuEntry::schedule);
    // The two presses need a bout ahead, so book one first. If this is its day, the bout is boxed
    // inside backToMenu().
    if (hubShows(HubState::schedule) && hasBoutAhead()) {
        choose();
        choose();
    }
    return backToMenu();
}

void spendSkillPoints() {
    if (progress.skillPoints == 0) return;
    open(MenuEntry::skills);
    const Skills& skills = people.fighterPlayer->skill;
    // The weakest skill gets the points, and the first of equals: 5, 3, 3 gives index 1.
    steer(hub().skillIndex, int(std::ranges::min_element(skills) - skills.begin()));
    for (int i = 0; i < progress.skillPoints; ++i) press(Button::right);
    choose();
    choose();
    backToMenu();
}

void seeDoctor() {
    open(MenuEntry::health);
    for (int part = headPart; part <= rightHandPart; ++part) {
        steer(hub().vitalsIndex, part);
        // Cash and price are noted before the press, since treatment may change both.
        const double before = economy.cash,
                     price = fighterVitalsTreatCost(*people.fighterPlayer, part);
        press(Button::south, 60);
        // Either nothing was paid, or exactly the price and he could afford it. With 100 in cash
        // and a price of 30, 100 and 70 pass and 80 fails.
        require(economy.cash == before || (economy.cash == before - price && price <= before),
                "the doctor's bill is wrong");
    }
    backToMenu();
}

static void closePopup() {
    repeat(
        "the pop-up closed", [] { return !popupIsOpen(); }, choose);
}

static void openOnComputer(int icon) {
    open(MenuEntry::computer);
    steer(hub().computerIndex, icon);
    choose();
}

static void openShop(int icon) {
    openOnComputer(DesktopIcon::shop);
    steer(hub().shopIndex, icon);
    choose();
}

// Ordering and eating are two visits: he has to be back at the menu before nutrition can be
// opened.
void orderMealAndEat() {
    openShop(ShopIcon::mealPlan);
    steer(body.mealPresetIndex, 0, Button::l1, Button::r1);
    press(Button::left);
    choose();
    choose();
    backToMenu();
    open(MenuEntry::nutrition);
    choose();
    choose();
    backToMenu();
}

// To be asked right after the last press: if no transition has begun by then, he was turned away.
// If one has, it waits until the hub is gone and the wipe is over, so that he stands at his work.
static bool leavesTheHub() {
    if (!exists<oTransition>()) return false;
    await("to work", [] { return !exists<oCareer>() && !exists<oTransition>(); });
    return true;
}

// The row is steered by the hub's cursor, but the line is a plain count of downs from where the
// list opens.
bool train(int row, int line) {
    open(MenuEntry::gym);
    steer(hub().gymIndex, row);
    choose();
    while (line-- > 0) press(Button::down);
    choose();
    const bool trains = leavesTheHub();
    if (trains) require(workOut().has_value(), "a drill never ends");
    backToMenu();
    return trains;
}

bool spar(const SparChoice& choice) {
    open(MenuEntry::gym);
    steer(hub().gymIndex, sparringRow);
    choose();
    if (hub().sparSetup) {
        // The order of the rows is that of the screen, as a single down leads from each to the
        // next.
        for (const auto& [row, wish] : {std::pair{&oCareer::sparSkill, choice.skill},
                                        {&oCareer::sparStyle, choice.style},
                                        {&oCareer::sparRounds, choice.rounds}}) {
            steer(hub().*row, wish, Button::left, Button::right);
            press(Button::down);
        }
        choose();
    }
    const bool sparred = leavesTheHub();
    // The sparring itself is boxed in backToMenu(), which stands first so that it runs even when
    // he was refused.
    return backToMenu() && sparred;
}

bool applyFor(int job) {
    openOnComputer(DesktopIcon::jobs);
    steer(hub().jobIndex, job);
    choose();
    choose();
    return leavesTheHub();
}

bool work(int job) {
    const bool hired = applyFor(job);
    // Both calls are made even if he was turned away, and whatever the job was.
    require(workOut().has_value(), "a shift never ends");
    require(goFishing(1), "he never gets off the lake");
    return backToMenu() && hired;
}

// ---- At the computer ----

void takeLicence(int licence) {
    openShop(ShopIcon::licences);
    steer(hub().licenseIndex, licence);
    choose();
    choose();
    backToMenu();
}

void buyBackLicence() {
    const double before = economy.cash;
    openShop(ShopIcon::licences);
    press(Button::west, 200);
    // The ban is read after the press: if it still stands, nothing may have been paid; if it is
    // lifted, 20,000 must be gone. So he has to be banned when this is called.
    require(economy.cash == before - (record.banned ? 0 : 20000), "the buy-back's bill is wrong");
    backToMenu();
}

void enterCodeFromMail() {
    std::string code;
    for (const Email& mail : inbox.emailList) {
        if (mail.content.find(std::to_string(economy.marketCode)) != std::string::npos)
            code = std::to_string(economy.marketCode);
    }
    // No mail with the code yet: he goes without it, and buy() keeps refusing what isn't legal.
    if (code.empty()) return;
    openOnComputer(DesktopIcon::darkNet);
    // Digits left from an earlier try would spoil the code, so east takes them away first.
    repeat(
        "the keypad empty", [] { return hub().digitIndex == 0; }, [] { press(Button::east); });
    for (const char digit : code) {
        steer(hub().myCodeIndex, digit - '0', Button::left, Button::right);
        choose();
    }
    choose();
    require(economy.codeEntered, "the code from the mail doesn't open the dark web");
    backToMenu();
}

static void openOnDarkWeb(int icon) {
    openOnComputer(DesktopIcon::darkNet);
    steer(hub().marketIndex, icon);
    choose();
}

bool buy(int item) {
    // The kind follows from the item's number: below the plaster it is legal, within the drugs'
    // range a drug, and otherwise from the black shelf.
    const bool isDrug = item >= itemStanozolol && item <= itemEPO,
               isLegal = item < itemPlasterOfParis;
    const auto& stock = isLegal  ? economy.shopStock
                        : isDrug ? economy.pedStock
                                 : economy.blackStock;
    const auto place = std::ranges::find(stock, item);
    if (place == stock.end() || (!isLegal && !economy.codeEntered)) return false;

    const double cash = economy.cash;
    const std::size_t carried = economy.inventory.size();
    isLegal ? openShop(ShopIcon::products) : openOnDarkWeb(isDrug ? 0 : 1);
    steer(isLegal  ? hub().productIndex
          : isDrug ? hub().pedIndex
                   : hub().blackProductIndex,
          int(place - stock.begin()), Button::left, Button::right);
    choose();
    press(Button::down);
    press(Button::south, 30);
    // The bag tells whether the purchase went through. The bill must agree: the full cost if one
    // thing was added, and nothing if not.
    const bool bought = economy.inventory.size() == carried + 1;
    require(economy.cash == cash - (bought ? tables.productCost[item] : 0),
            "a shop's bill is wrong");
    backToMenu();
    return bought;
}

void use(int item) {
    const auto slot = std::ranges::find(economy.inventory, item);
    // Does nothing, without a word, if he doesn't carry it or has no bout ahead.
    if (slot == economy.inventory.end() || !hasBoutAhead()) return;
    open(MenuEntry::schedule);
    press(Button::r1);
    steer(hub().inventoryIndex, int(slot - economy.inventory.begin()), Button::left, Button::right);
    choose();
    choose();
    closePopup();
    backToMenu();
}

// ---- Short cuts ----

static void bookSomebody() {
    // Tries the places below his own number one by one: from 40 he asks 39, then 38, and the test
    // fails once 0 has refused too. With a bout already booked nothing happens.
    for (int place = playersPlace() - 1; !booking.hasOpponent; --place) {
        require(place >= 0, "nobody will box him");
        callOut(place);
    }
}

// The steps build on each other: money before the shops, a booking before endDay() can get on to
// the bout, and the code before the drug and the black item, which buy() refuses without it.
void growUp() {
    settings.difficulty = Difficulty::hard;
    pugilistSwitch.pugilist = true;
    progress.level = progress.level_show = 8;
    economy.cash = 90'000;
    takeLicence(proLicence);
    bookSomebody();
    while (record.fightLog.empty()) endDay();
    enterCodeFromMail();
    for (const int item : {economy.shopStock[0], economy.pedStock[0], economy.blackStock[0]})
        buy(item);
    bookSomebody();
    orderMealAndEat();
    endDay();
}

// ---- Without a plan ----

static void touchAnywhere() {
    devices::touchAt(0, habits.luck.real(0, 800), habits.luck.real(0, 450));
    frames(habits.luck.between(1, 4));
    devices::touchLifted(0);
    // One frame with the finger up, so that the game sees it lifted before the next touch.
    frames(1);
}

void monkeyAround(int presses) {
    using enum Button;
    Random& luck = habits.luck;
    // Stops early once the hub is gone or a transition begins; the caller sees to what follows.
    while (presses-- > 0 && exists<oCareer>() && !exists<oTransition>()) {
        // South would agree to leave the career here, so the question is answered with east.
        const bool wouldLeave = hubShows(HubState::menu) && hub().confirmDisplay;
        if (hubOptionsOpen() || hubShows(HubState::retirement) || wouldLeave) {
            press(east);
        } else if (luck.upTo(7) == 0) {
            touchAnywhere();
        } else {
            // South and down are listed more than once to come up more often, south 3 times in 14.
            // Now and then a button is held for 110 frames, long enough for the doctor, where
            // seeDoctor() holds south for 60.
            press(luck.oneOf({south, south, south, east, west, north, up, down, down, left, right,
                              l1, r1, start}),
                  luck.upTo(20) == 0 ? 110 : luck.between(1, 3));
        }
    }
}
