// The screens of a career.

#include "activities/pupil.h"
#include "activities/steady_angler.h"
#include "activities/steady_trainee.h"
#include "activities/story_gate.h"
#include "activities/tourist.h"
#include "career/long/errands.h"
#include "career/mail_gate.h"
#include "career/screens/newspaper.h"
#include "career/screens/popup_window.h"
#include "career/screens/popups.h"
#include "career/screens/retirement.h"
#include "career/towel_boy_gate.h"
#include "data/career/booking.h"
#include "data/career/economy.h"
#include "data/career/people.h"
#include "data/career/progress.h"
#include "data/career/record.h"
#include "data/room_names.h"
#include "engine/batch.h"
#include "engine/drawn_texts.h"
#include "engine/screen.h"
#include "engine/utf8.h"
#include "shell/settings.h"
#include "shell/transition.h"
#include "stops.h"
#include "text/dialog.h"
#include "text/kit.h"
#include "text/labels.h"

// A rich professional with a long name and a bout ahead. Nobody watches him get there.
static void makeHisWay() {
    // The way up is played in English, and the language under test comes back before the career's
    // room is entered.
    const std::string language = LocGetLanguage();
    speak("en");
    engine::isDrawing = false;
    habits.roundSeconds = 1;
    habits.boxing = Boxing::computerAgainstTiredMan;
    beginCareer();
    growUp();
    // His name is kept in two places, here and in the global myName, and both need the long one.
    people.fighterPlayer->nameID = longName;
    set("myName", '"' + std::string(longName) + '"');
    economy.cash = 987'654;
    record.fans = 1'234'567;
    speak(language);
    goToRoom(rm_career);
    frames(1);
    // Drawing starts again only when he stands in the career's room and the language is the right
    // one, so nothing of the way there is proofread.
    engine::isDrawing = true;
    screen::remake(canvasWidth, canvasHeight);
    backToMenu();
    removeTowelBoyTips();
}

// Cards and the question of the screen before are cleared away first, or they would lie over the
// new one.
static void open(HubState screen) {
    for (Instance& card : all<oPopupInfo>()) card.destroy();
    ConfirmMenuEnable(hub(), false);
    hub().show(screen);
    look();
}

// The list of a screen, and what Select asks about each row.
static void askAboutEach(int rows, Button next = down) {
    while (rows-- > 0) {
        show({south});
        // Pressed only if a question has opened. Otherwise the button would go to the list itself.
        if (hub().confirmDisplay) press(east);
        leaf(next, 1);
    }
}

// Presses until the card is gone, so that the next one opens on a clear screen. A card that didn't
// open at all fails the visit.
static void readPopup() {
    require(popupIsOpen(), "no card has opened");
    look(100);
    repeat(
        "the card closed", [] { return !popupIsOpen(); }, [] { press(south), frames(4); });
}

void visitHome() {
    makeHisWay();
    leaf(down, MenuEntry::count);
    tryEach("^UI_Career_Rank.");
    tryEach("^UI_Career_MenuDesc");
    tryEach("^UI_Career_(Schedule|PickOpponent|FightDay|WeighIn|Banned)$");
    show({east});
    // The lookahead leaves out questions that don't belong here: UI_Confirm_HOF and whatever
    // follows it is skipped, as is a key with Info or Terms further on.
    tryEach("^UI_Confirm_(?!HOF|DeleteFighter|CleanUrine|.*(Info|Terms))");
    show({east});
    open(HubState::appearance);
    leaf(down, 3);
    tryEach("^UI_Char_Note(?!Locked)");
    show({r1});
    progress.skillPoints = 12;
    open(HubState::skills);
    leaf(down, 6), leaf(r1, 6);
    show({right, south});
    set("fighterPlayer.vitals[0][0]", 30);
    open(HubState::health);
    leaf(down, 7);
    open(HubState::fridge);
    open(HubState::mealPlan);
    for (const Button button : {r1, r1, r1, left, south, south}) press(button), frames(30);
    open(HubState::fridge);
    show({south, east, right});
    open(HubState::champions);
    show({r1});
    tryEach("^UI_Career_RecordMethod");
    tryEach("^UI_Career_RecordTag");
    tryEach("^UI_Month_");
    // Cleared only after the texts about the record have been tried, to see the screen without any
    // bouts.
    record.fightLog.clear();
    look();
    open(HubState::gym);
    // The presses may leave the gym's list, so it is shown anew and the row set by hand. The last
    // turn leaves gymIndex at sparringRow, which the next south then opens.
    for (int row = 0; row < sparringRow; ++row) {
        show({south, down, down, down, east, down});
        hub().show(HubState::gym);
        hub().gymIndex = row + 1;
    }
    show({south});
    for (int row = 0; row < 4; ++row) leaf(left, 4), leaf(right, 4), press(down);
    tryEach("^UI_Spar_(InfoRounds|InfoBegin|Lock|SetupInjured)");
    open(HubState::guides);
    for (const Manual& manual : labels.manuals) {
        // The first section is already on view, so a manual with three sections needs two steps,
        // and one with a single section none.
        leaf(right, int(manual.sections.size()) - 1);
        show({r1});
    }
    open(HubState::retirement);
    // This and the hidden hub below aren't undone, so the retirement has to stay at the end of the
    // visit.
    calendar.displayYear += 20;
    // Each text gets a broadcast of its own, destroyed after 60 frames, so that two never overlap.
    const auto retire = [] {
        oRetirementScreen& broadcast = create<oRetirementScreen>();
        look(60);
        broadcast.destroy();
    };
    hub().visible = false;
    tryEach("^UI_Retirement_Headline", retire);
    tryEach("^UI_Retirement_Body", retire);
    tryEach("^UI_Retirement_Record(?!Bare|KOs)", retire);
}

void visitComputer() {
    makeHisWay();
    for (const HubState screen :
         {HubState::desktop, HubState::shopHub, HubState::darkWeb, HubState::gambling}) {
        open(screen);
        leaf(down, 4);
    }
    // The desktop is opened again without the code, to meet the dark net's icon as a player who
    // hasn't entered it.
    economy.codeEntered = false;
    open(HubState::desktop);
    hub().computerIndex = DesktopIcon::darkNet;
    show({south, east});
    open(HubState::inbox);
    show({south, east, r1, east});

    // Together the three stocks hold the items 0 to 17, each of them once.
    economy.shopStock = {0, 1, 2, 3, 4, 5, 6, 7};
    economy.blackStock = {8, 9, 10, 11, 17};
    economy.pedStock = {12, 13, 14, 15, 16};
    for (const HubState shop : {HubState::itemShop, HubState::gearShop, HubState::drugShop}) {
        open(shop);
        // Eight steps suffice for the largest stock, which has eight items.
        for (int item = 0; item < 8; ++item) leaf(right, 1);
        show({south, east, l1, l1});
    }
    // Now the shop with nothing to sell.
    economy.shopStock.clear();
    open(HubState::itemShop);
    open(HubState::jobs);
    askAboutEach(3);
    open(HubState::licences);
    askAboutEach(3);
    // Set while the licences are still open, so the same screen is seen again with the ban.
    record.banned = true;
    look();
    open(HubState::mealPlan);
    leaf(r1, 8);
    show({south});
    leaf(down, 16);
    tryEach("^UI_Meal_");
    show({east, left, south});
}

void visitWeek() {
    makeHisWay();
    // Three bags of eight, eight and two bring the items 0 to 17 into view, each once.
    for (const std::vector<int>& bag :
         {std::vector{0, 1, 2, 3, 4, 5, 6, 7}, {8, 9, 10, 11, 12, 13, 14, 15}, {16, 17}}) {
        economy.inventory = bag;
        open(HubState::schedule);
        // The bag may still be open from the turn before, and the presses that open it would then
        // do something else.
        if (!hub().preMatchInventory) show({south, east, r1});
        askAboutEach(int(bag.size()), right);
    }
    press(r1);
    tryEach("^UI_Career_Advance");
    // The weigh-in is opened anew for each of its texts, instead of only being looked at.
    tryEach("^UI_Weighin_", [] { open(HubState::weighIn); });
    for (const HubState screen : {HubState::weighIn, HubState::urineTest, HubState::gearCheck})
        open(screen), look(100);
    open(HubState::menu);
    // The schedule once more, now without a bout ahead.
    booking.hasOpponent = false;
    open(HubState::schedule);
    leaf(up, 5);
    goToRoom(rm_champion);
    look(200);
    set("didIWin", 1);
    goToRoom(rm_aftermatch);
    look(200);
    // What follows the bout can have several pages, so south is pressed until the career's hub
    // exists again.
    repeat(
        "home", [] { return exists<oCareer>(); }, [] { press(south), look(60); });
}

void visitPopups() {
    makeHisWay();
    // He carries just the item that its card is about.
    for (int item = 0; item < std::ssize(labels.productName); ++item) {
        economy.inventory = {item};
        NewPopup(labels.productName[item], 12'000, economy.cash, nullptr, false, item);
        readPopup();
    }
    for (int item = itemPlasterOfParis; item < itemStanozolol; ++item)
        NewPopupContrabandApplied(item), readPopup();
    // A drug's number is its distance from itemStanozolol: that item itself gives Drug(0), the
    // next one Drug(1). This loop includes its last item, while the one above stops short of its
    // bound.
    for (int item = itemStanozolol; item <= itemEPO; ++item)
        NewPopupPedTaken(item, Drug(item - itemStanozolol)), readPopup();
    const StatChange changes[] = {{0, 1, 4}, {4, 20, 60}, {5, 20, 60}, {6, 50, 100}, {7, 50, 100}};
    NewPopupConsumed(nullptr, 0, std::pair{180.5, 181.25}, changes), readPopup();
    NewPopupFoodConsumed(180.5, 181.25, {}, {}), readPopup();
    NewPopupFish(Loc("UI_Fish_Salmon"), 12.5, 1200, nullptr, 1), readPopup();
    NewPopupBelts({true, true, true, true}, {12, 11, 1, 10}, 34), readPopup();
    NewPopupInjuries(std::array{0, 1, 2, 3, 4, 5, 6}), readPopup();
    // One point and several, as languages may word the two differently.
    for (const int points : {1, 3}) NewPopupSkillPoints(points), readPopup();
    for (const bool cheated : {false, true}) NewPopupUrineTestPassed(cheated), readPopup();
    for (const auto card :
         {NewPopupGearCheckPassed, NewPopupGearCheckFailed, NewPopupUrineTestFailed})
        card(), readPopup();
}

// Any text, with a name in each of its places.
static std::string filled(const std::string& key) {
    // Four names are handed over whatever the text has places for.
    return LocF(key, longName, longName, longName, longName);
}

void visitMail() {
    makeHisWay();
    open(HubState::inbox);
    int count = 0;
    for (const std::string& key : keysLike("^EMAIL_")) {
        // Emptied for each mail, so that the new one is the only one in the list.
        inbox.emailList.clear();
        // The senders go round from 0 to 7, so the ninth mail has the first sender again.
        emailAddKey(senderName(Sender(count++ % 8)), key, std::vector<LocArg>(4, longName));
        // count has already been raised above, so the longer look falls on the 16th mail, the 32nd
        // and so on.
        count % 16 ? frames(4) : look(4);
    }
    inbox.emailList.clear();
    look();
    // These mails come by number and are not cleared in between, so the list grows with each.
    for (int mail = 0; mail < std::ssize(inbox.emailMessage); ++mail) {
        emailAdd(senderName(Sender::paulie), mail, true);
        frames(4);
    }
}

void visitSunday() {
    makeHisWay();
    for (int event = 0; event < std::ssize(hub().scenarios); ++event) {
        playLifeEventAlone(hub(), event);
        frames(4);
        show({south});
        // The event isn't played to its end. Its status is set by hand, and then the needle is put
        // at 0 and at 50.
        hub().eventStatus = LifeEventPlay::Status::outcome;
        for (const int needle : {0, 50}) hub().karmaMeter = needle, frames(4);
    }
    look();
    open(HubState::menu);
    oNewspaper& paper = create<oNewspaper>(0, 0, "GUI");
    paper.showAdvance = true;
    frames(150);
    // One newspaper stays open and only its headline changes.
    for (const std::string& key : keysLike("^NEWS_")) paper.headline = filled(key), frames(5);
    look();
}

void visitStory() {
    makeHisWay();
    for (int scene = 0; scene <= int(lastScene); ++scene) {
        // Kept for the end of the visit, where it is paged through with a fixed number of presses
        // and nothing has to follow it.
        if (StoryScene(scene) == StoryScene::oCutsceneDeathInRing) continue;
        playSundayScene(hub(), StoryScene(scene));
        look(70);
        repeat(
            "the scene over", [] { return !storyScenePlays(); },
            [] {
                const Ref<pDialogBox> box = first<pDialogBox>();
                // The whole text is put up at once and its last wait dropped, so that the next
                // press can turn the page.
                if (box) box->displayNum = signCount(box->text), box->finalTextTimer = 0;
                // Without a box the scene is moving, and gets 60 frames instead of 4.
                box ? frames(4) : look(60);
                press(south), press(start), press(Button::l2);
            });
        backToMenu();
    }
    playSundayScene(hub(), StoryScene::oCutsceneDeathInRing);
    for (int page = 0; page < 8; ++page) look(200), press(south);
}

// Whatever somebody may say, in the box in which he says it.
void visitTalk() {
    constexpr double mostLines = 5;  // a higher panel hides too much of the scene
    makeHisWay();
    // The corner's lines are left out here, since the bout's stop tries them on their own screen.
    for (const std::string& key : keysLike("^D_(?!Corner|Event|Presser)")) {
        // Tips and the gym's lines appear as the towel boy's tip, not in the box of talk, so they
        // skip the measuring below.
        if (key.find("Tip") != key.npos || key.starts_with("D_Gym")) {
            TowelBoyTip(filled(key));
            frames(25);
            removeTowelBoyTips();
            continue;
        }
        CreateDialog(filled(key));
        // Meant to be beyond the length of any talk, so that the text stands there in full at
        // once.
        first<oDialogBox>()->displayNum = 10'000;
        frames(4);
        for (const drawnTexts::Text& text : drawnTexts::onScreen()) {
            // A line counts as 16 high, so five lines make 80. Only texts that end below 420 are
            // measured, which leaves out those higher up on the screen.
            if (text.box.bottom > 420 && heightOf(text.box) > 16 * mostLines)
                complain("too long for a page of talk: " + key);
        }
        // Otherwise first() could find this box again for the next key.
        first<oDialogBox>()->destroy();
    }
}

static void watchDrill() {
    // Waits for the transition to go as well, so that the trainee doesn't start behind it.
    await("to work", [] { return exists<pDrill>() && !exists<oTransition>(); });
    look(60);
    SteadyTrainee trainee;
    const Ref<pDrill> drill = first<pDrill>();
    while (!drill->isTraining()) trainee.playFrame();
    for (int frame = 1; drill->isTraining(); ++frame) {
        trainee.playFrame();
        // A look every 600 frames is enough, since the drill is drawn the whole time.
        if (frame % 600 == 0) look(0);
    }
    look(240);
    workOut();
    backToMenu();
    // Put back to 5 each time, as visitWork plays nine drills in a row, counting the two jobs.
    economy.energyBetweenMatch = 5;
}

void visitWork() {
    makeHisWay();
    constexpr int drillsInRow[] = {2, 3, 1, 1};  // of the gym's door
    for (int row = 0; row < std::ssize(drillsInRow); ++row) {
        for (int line = 0; line < drillsInRow[row]; ++line) {
            open(HubState::gym);
            hub().gymIndex = row;
            press(south);
            // The cursor may stand on another line from the time before, so it is steered rather
            // than counted down.
            steer(hub().drillIndex, line);
            press(south);
            watchDrill();
        }
    }
    for (const int job : {0, 1}) applyFor(job), watchDrill();
    // The third job is out on the boat and isn't a drill, so it has a player of its own and
    // watchDrill can't be used.
    applyFor(2);
    look(60);
    press(start);
    look(170);
    tryEach("^UI_Fish_Prompt");
    SteadyAngler angler(1);
    // Runs until the boat is gone, which ends the job.
    for (int frame = 1; exists<oBoat>(); ++frame) {
        angler.playFrame();
        if (frame % 100 == 0) look(0);
    }
    backToMenu();
    economy.energyBetweenMatch = 5;
    require(spar({.rounds = 2}), "nobody spars with him");
}

void visitCasino() {
    makeHisWay();
    const auto enter = [](int game) {
        open(HubState::gambling);
        set("oCareer.gamblingIndex", game);
        press(south);
        look(100);
    };
    enter(0);
    for (int hand = 0; hand < 6; ++hand) {
        show({down, down, south});
        look(260);
        // Every other hand, the second, fourth and sixth, chooses the entry below, so both are
        // seen.
        if (hand % 2) press(down);
        for (int card = 0; card < 4; ++card) press(south), frames(100);
    }
    // Leaves the game from whatever point it has reached, so that the next can be entered from the
    // hub.
    goToRoom(rm_career);
    backToMenu();
    enter(1);
    press(south);
    look(500);
    goToRoom(rm_career);
    backToMenu();
    // betOn is cleared before each entry, so the second bet doesn't find the first one still
    // standing.
    for (const bool onHimself : {true, false}) {
        set("betOn", "false");
        enter(2);
        show({south});
        if (!onHimself) press(down);
        show({south, down, down, south, south, south});
        look(90);
        goToRoom(rm_career);
        backToMenu();
    }
    set("betOn", "false");
    // Without an opponent there is nothing to bet on, and the page gives its reasons instead.
    booking.hasOpponent = false;
    enter(2);
    tryEach("^UI_Betting_(ProOnly|NoOpponent)");
}

void visitLesson() {
    makeHisWay();
    settings.progressTracking = {};
    for (const auto style : {BoxingStyle::balanced, BoxingStyle::slick, BoxingStyle::bully}) {
        // Set before the room is entered, so that the lesson begins with this style.
        people.fighterPlayer->boxingStyle = style;
        goToRoom(rm_gymTutorial);
        frames(2);
        show({start, down, south, down, south, start});
        Pupil pupil;
        for (int frame = 1; inRoom(rm_gymTutorial); ++frame) {
            // A lesson that hangs is looked at before the visit fails, so that the place where it
            // stopped can be seen.
            if (frame == 60'000) look(), fail("the lesson never ends");
            if (const auto box = first<pDialogBox>()) box->displayNum = signCount(box->text);
            pupil.act();
            runFrame();
            if (frame % 300 == 0) look(0);
        }
    }
}

void visitTour() {
    Tourist tourist;
    const std::string language = LocGetLanguage();
    for (const std::string& key :
         keysLike("^D_Tutorial|^UI_(Career_Menu|Career_Schedule|Computer_|Train_Title|Shop_Tab)")) {
        // The order counts: the text is read in the language under test, then its English, and the
        // language is put back for the next key. If two keys share a text, emplace keeps the
        // English of the first.
        const std::string text = LocRaw(key);
        LocSetLanguage("en");
        tourist.dictionary.emplace(text, LocRaw(key));
        LocSetLanguage(language);
    }
    settings.progressTracking = {.playedBully = true, .playedBalanced = true, .playedSlick = true};
    enterFirstSlot();
    press(south), press(start);
    repeat(
        "into the career", [] { return exists<oCareer>(); }, [] { press(south); });
    bool sawPresets = false;
    // For the first 60 frames tourIsOver() is not asked, so a tour that hasn't begun yet can't
    // pass for one that has ended.
    for (int frame = 1; frame < 60 || !tourIsOver(); ++frame) {
        // The exchange lets this happen once, on the first frame with a preset chosen. Until then
        // the conditions before it keep sawPresets untouched.
        if (exists<oCareer>() && hub().skillPreset > 0 && !std::exchange(sawPresets, true))
            tryEach("^UI_StylePreset_");
        require(frame < 200'000, "the tour never ends");
        if (const auto box = first<pDialogBox>()) box->displayNum = signCount(box->text);
        tourist.playFrame();
        if (frame % 150 == 0) look(0);
    }
}
