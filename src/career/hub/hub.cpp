#include "career/hub/hub.h"

#include <algorithm>

#include "activities/casino_gate.h"
#include "activities/gym_gate.h"
#include "activities/story_gate.h"
#include "ai/career_gate.h"
#include "career/hub/tour.h"
#include "career/hub_gate.h"
#include "career/screens/popups.h"
#include "career/towel_boy_gate.h"
#include "career/world/calendar.h"
#include "career/world/ladder/avoided.h"
#include "career/world/mail.h"
#include "career/world/meals.h"
#include "career/world/shop_stock.h"
#include "career/world/standing.h"
#include "career/world/weight_edge.h"
#include "data/career/booking.h"
#include "data/career/calendar.h"
#include "data/career/people.h"
#include "data/career/progress.h"
#include "data/career/story.h"
#include "data/pictures/career.h"
#include "data/room_names.h"
#include "data/sounds/career.h"
#include "data/sounds/interface.h"
#include "data/sounds/music.h"
#include "engine/fields.h"
#include "engine/num.h"
#include "engine/random.h"
#include "engine/screen.h"
#include "engine/world.h"
#include "frontend/pause_gate.h"
#include "shell/save_slots.h"
#include "shell/session.h"
#include "shell/settings.h"
#include "shell/sfx.h"
#include "shell/transition.h"
#include "text/kit.h"
#include "text/terms.h"
#include "text/toast.h"

static const Placeable<oCareer> placeable;

// ---- The screens ----

namespace {
struct Screen {
    HubState state;
    void (*update)(oCareer&);
    void (*draw)(oCareer&);
    void (*scenery)(oCareer&) = nullptr;  // in the room, where the picture's flashes reach it
};
}  // namespace

template <const Sprite& picture>
static void drifting(oCareer&) {
    drawDriftingBackdrop(picture);
}

// clang-format off
static constexpr Screen screens[] = {
    {HubState::appearance, updateAppearance,   drawAppearance, drifting<sApartmentBG>},
    {HubState::skills,     updateSkills,       drawSkills,     drifting<sSkillsBG>},
    {HubState::desktop,    updateDesktop,      drawDesktop},
    {HubState::gym,        updateGymEntry,     drawGymEntry,   drifting<sGymEntryBG>},
    {HubState::health,     updateHealth,       drawHealth,     drifting<sInfirmaryBG>},
    {HubState::fridge,     updateFridge,       drawFridge},
    {HubState::champions,  updateChampions,    drawChampions},
    {HubState::menu,       updateMenu,         drawMenu,       drawPlayersHome},
    {HubState::schedule,   updateSchedule,     drawSchedule},
    {HubState::inbox,      updateInbox,        drawInbox},
    {HubState::shopHub,    updateShopHub,      drawShopHub},
    {HubState::gearShop,   updateShopPage,     drawShopPage},
    {HubState::dayChange,  updateDayChange,    drawDayChange},
    {HubState::itemShop,   updateShopPage,     drawShopPage},
    {HubState::licences,   updateLicences,     drawLicences},
    {HubState::weighIn,    updateWeighIn,      drawWeighIn},
    {HubState::darkWeb,    updateDarkWeb,      drawDarkWeb},
    {HubState::drugShop,   updateShopPage,     drawShopPage},
    {HubState::mealPlan,   updateMealPlan,     drawMealPlan},
    {HubState::retirement, updateRetirePrompt, drawRetirePrompt},
    {HubState::urineTest,  updateUrineTest,    drawUrineTest},
    {HubState::gearCheck,  updateGearCheck,    drawGearCheck},
    {HubState::jobs,       updateJobs,         drawJobs},
    {HubState::gambling,   updateGambling,     drawGambling},
    {HubState::blackjack,  updateCasinoWait,   nullptr},
    {HubState::slots,      updateCasinoWait,   nullptr},
    {HubState::betting,    updateCasinoWait,   nullptr},
    {HubState::sunday,     updateSunday,       drawSunday,     drawSundayScenery},
    {HubState::guides,     updateGuides,       drawGuides},
};
// clang-format on

static const Screen* screenOf(HubState state) {
    const auto found = std::ranges::find(screens, state, &Screen::state);
    return found == std::end(screens) ? nullptr : found;
}

void oCareer::show(HubState screen) {
    state = screen;
    skillHeld = 0;
    playBlockedSound = true;
}

bool oCareer::holds(bool key, double step) {
    if (!key) playBlockedSound = true;
    skillHeld = key ? std::min(skillHeld + step, fullHold) : 0;
    return skillHeld >= fullHold;
}

void oCareer::backToMenu() {
    playUi(back);
    show(HubState::menu);
}

oCareer::Answer oCareer::answer() {
    if (!confirmDisplay) return Answer::none;
    ConfirmMenuNavigate(*this, *this);
    if (keySelect) return confirmIndex == 0 ? Answer::yes : Answer::no;
    return keyBack ? Answer::no : Answer::none;
}

// ---- Coming home ----

static HubState firstScreen() {
    const bool isSunday = calendar.activeDay == sunday;
    if (!settings.newPlayer)
        return isSunday && !session.skipSundayEvent ? HubState::sunday : HubState::menu;
    if (!story.tutorial.showIntro) return HubState::guides;
    return isSunday && tourIsOver() ? HubState::sunday : HubState::menu;
}

static void greetNewPlayer() {
    const Tutorial& tour = story.tutorial;
    if (tour.progress == 0 && !tour.showChar) people.fighterPlayer->weight = booking.weightToMake;
    if (tour.progress == 2 && tour.approachFight) {
        if (calendar.activeDay == weighInDay) TowelBoyTip(Loc("D_CareerTip_WeighInComing"));
        if (calendar.activeDay == fightDay) TowelBoyTip(Loc("D_CareerTip_FightDay"));
    }
    if (tour.progress == 4 && tour.newSkillpoint && progress.skillPoints > 0)
        TowelBoyTip(Loc("D_CareerTip_NewSkillPoint"));
}

void oCareer::onCreate() {
    framePulse.set(second);
    pipPulse.set(second / 2);
    hackerPulse.set(2 * second);

    if (booking.thisRef != Referee::none && !std::ranges::count(tables.ref, booking.thisRef))
        booking.thisRef = Referee::pRef;
    storeCaughtFish();
    email_update();
    CareerHubBackgroundUpdate();
    prepareSunday(*this);
    ConfirmMenuInit(*this);
    shop_stock_ensure();
    MealInit();
    pointAtOwnPlace(*this);
    displayTutorial.fill(settings.newPlayer && !story.tutorial.showChar);

    state = firstScreen();
    session.skipSundayEvent = false;
    eventsDue = session.sundayEventDue;
    CareerLocRefresh(this);
    if (settings.newPlayer) greetNewPlayer();
    // A bout counts before the Sunday's scenes, and so does the boxer who comes from his lesson.
    const bool comesFromLesson = story.tutorial.showChar && !story.tutorial.showSchedule;
    if (!saveExists(session.loadIndex) || session.finishedMatch || comesFromLesson)
        saveGame(session.loadIndex);
    session.sundayEventDue = false;  // in the file it stays, should he leave before they come

    SparFinish(*this);
    if (std::exchange(body.fishingHeartMessage, false))
        NewMessage(Loc("MSG_FishingRestingHeartDecrease"));
}

void oCareer::labelsFilled() {
    ChangeCareerMenuNames(*this);
    fillLifeEvents(*this);
}

// ---- Each frame ----

// What goes on whether the player may act or not.
void oCareer::keepUp() {
    const Fighter& player = *people.fighterPlayer;
    people.proFighter[player.ranking]->nameID = player.nameID;
    people.bkFighter[player.rankingBK]->nameID = player.nameID;
    inbox.emailAmount = int(inbox.emailList.size());
    if (state != HubState::dayChange) WeightEdgeTowelBoy();
    OpponentWeightUpdate();
    CareerHubBackgroundUpdate();
    AvoidedWarnCheck();
    // It notes at once that it has warned him, and a Sunday may still be played anew.
    if (state != HubState::sunday) PugilistCareerEmailsCheck();
    shop_stock_ensure();
    emailPingFlush(!exists<oTransition>() && state != HubState::dayChange &&
                   state != HubState::sunday && state != HubState::guides);

    if (confirmDisplay || confirmDisplayPause) {
        tick = 0;
        tick2 = confirmDisplay ? 1 : 0;
    } else {
        if (num::ge(tick, 0.1)) tick = num::lerp(tick, 0, 0.025);
        if (num::ge(tick2, 0.1)) tick2 -= 0.02;
    }
}

bool oCareer::takesInput() {
    if (popupIsOpen()) return false;
    if (hubOptionsOpen()) {
        inputTimer = inputTimerInit;
        return false;
    }
    if (inputTimer > 0) {
        --inputTimer;
        return false;
    }
    canUseInput = true;
    get_input(*this);
    return true;
}

static void bounce(double& place, double& speed, double most) {
    place += 0.2 * speed;
    if (place > 0 && place < most) return;
    speed = place <= 0 ? std::abs(speed) : -std::abs(speed);
    place = num::clamp(place, 0, most);
}

void oCareer::onUpdate() {
    keepUp();
    if (!takesInput()) return;
    planChecks(*this);
    recheckPair();
    if (!setupDone && --setupTimer > 0) return;
    setupDone = true;
    if (!runTourTriggers(*this)) return;

    if (confirmDisplayPause) {
        updateSkipPrompt(*this);
    } else if (const Screen* screen = screenOf(state)) {
        screen->update(*this);
        if (keyStart) offerTourSkip(*this);
    }
    bounce(hacker_x, hacker_vx, canvasWidth - 128);
    bounce(hacker_y, hacker_vy, canvasHeight - 129);
}

void oCareer::onDraw() {
    if (const Screen* screen = screenOf(state); screen && screen->scenery) screen->scenery(*this);
}

void oCareer::onDrawScreen() {
    if (const Screen* screen = screenOf(state); screen && screen->draw) {
        const KeepPen kept;
        screen->draw(*this);
    }
    drawSkipPrompt(*this);
}

void oCareer::endDay() { finishDay(*this); }

void oCareer::pulseFrames() {
    if (!confirmDisplay || !confirmDisplayPause) tick = 2;
    framePulse.set(second);
}

void oCareer::pulsePips() {
    if (!confirmDisplay || !confirmDisplayPause) tick2 = 1;
    pipPulse.set(second / 2);
}

void oCareer::animateHacker() {
    using enum HubState;
    constexpr HubState haunted[] = {darkWeb, drugShop, gearCheck, HubState::gambling, gearShop};
    if (hackerFrame == 0 && std::ranges::count(haunted, state))
        sound::play(aHacker, {.gain = 0.025 * settings.UIGain, .pitch = fancy.real(0.9, 1.2)});
    hackerFrame = !hackerFrame;
    hackerPulse.set(2 * second);
}

// ---- Leaving ----

static void skipTour() {
    const int reached = story.tutorial.progress;
    if (reached <= 2)
        InitTutorialFlags2();
    else if (reached == 3)
        InitTutorialFlags3();
    else if (reached <= 5)
        InitTutorialFlags4();
    else
        InitTutorialFlags6();
    calendar.activeDay = sunday;
    session.skipSundayEvent = true;
}

void oCareer::exitOrSkipTour() {
    const bool staysInCareer = leavingSkipsTour();
    if (staysInCareer) skipTour();
    settings.newPlayer = false;
    const bool saved = saveGame(session.loadIndex);
    // Outside, what isn't saved is lost. He has been told, and may try again.
    if (!saved && !staysInCareer && !std::exchange(leavesUnsaved, true)) return;
    Transition(staysInCareer ? rm_career : rm_menu);
    playUi(back);
    destroy();
}

// What is half done isn't saved. On the tour's first day that is everything: the file doesn't know
// how far the trainer has come in a talk, and the career would wait for its end for ever.
void saveHome() {
    using enum HubState;
    constexpr HubState halfDone[] = {urineTest, gearCheck, HubState::sunday};
    const Ref<oCareer> hub = first<oCareer>();
    if (!hub || exists<oTransition>() || story.tutorial.progress == 0) return;
    if (hub->state == weighIn) stepDown(*hub);
    if (hub->state == dayChange) return finishDay(*hub);
    if (hub->state == HubState::sunday) endSundayOnClosing(*hub);
    if (std::ranges::count(halfDone, hub->state)) return;
    leaveCardTable();
    saveGame(session.loadIndex);
}

void oCareer::onCleanUp() {
    startOrderedSpar();
    endStoryScenes();
    sound::stop(computerhum);
    sound::stop(Dark_Web_Menu);
    sound::stop(aTicktock);
}

bool hubExists() { return exists<oCareer>(); }
bool hubPlaysSunday() { return hubExists() && first<oCareer>()->state == HubState::sunday; }

void oCareer::fields(Fields& f) {
    KeyState::fields(f);
    CareerLabels::fields(f);
    HubMenu::fields(f);
    DayChange::fields(f);
    SundaySequence::fields(f);
    ScheduleList::fields(f);
    FightCard::fields(f);
    BagTab::fields(f);
    WeighIn::fields(f);
    FightWeekChecks::fields(f);
    RetirePrompt::fields(f);
    Creation::fields(f);
    SkillsScreen::fields(f);
    AppearanceScreen::fields(f);
    HealthScreen::fields(f);
    FridgeScreen::fields(f);
    GymEntry::fields(f);
    ChampionsScreen::fields(f);
    ManualsScreen::fields(f);
    Desktop::fields(f);
    InboxScreen::fields(f);
    WebMenus::fields(f);
    ShopPages::fields(f);
    LicencePage::fields(f);
    MealPlanPage::fields(f);
    JobsBoard::fields(f);
    GamblingMenu::fields(f);
    f("state", state);
    f("inputTimer", inputTimer);
    f("canUseInput", canUseInput);
    f("setupTimer", setupTimer);
    f("setupDone", setupDone);
    f("skillHeld", skillHeld);
    f("playBlockedSound", playBlockedSound);
    f("tick", tick);
    f("tick2", tick2);
    f("xscroll", xscroll);
    f("confirmDisplayPause", confirmDisplayPause);
    f("confirmIndexPause", confirmIndexPause);
}
