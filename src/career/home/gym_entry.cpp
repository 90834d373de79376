/*
 * Runs the gym's list of workouts and decides which layer gets the keys: the sparring setup, the
 * drill panel, the tiredness notice, the trainer's question, or the list itself. A row that is
 * chosen opens one of these, and the update hands over to it until it closes. While the trainer's
 * lesson is on, the list can be left for nothing but the heavy bag. The notice and the trainer's
 * question share the hub's confirm box, and the energyNotice flag tells them apart.
 */
#include "career/home/gym_entry.h"

#include <algorithm>

#include "activities/gym_gate.h"
#include "activities/tour_gate.h"
#include "career/hub/header.h"
#include "career/hub/hub.h"
#include "data/career/body.h"
#include "data/career/economy.h"
#include "data/career/training.h"
#include "data/pictures/computer.h"
#include "data/pictures/interface.h"
#include "data/room_names.h"
#include "data/sounds/interface.h"
#include "data/tables.h"
#include "engine/fields.h"
#include "engine/num.h"
#include "engine/world.h"
#include "shell/sfx.h"
#include "shell/transition.h"
#include "text/dialog.h"
#include "text/draw_text.h"
#include "text/hint_bars.h"
#include "text/kit.h"
#include "text/labels.h"
#include "text/terms.h"

// noGymRow is the value after the last row, so it doubles as their number.
constexpr int rowCount = noGymRow;

// ---- Too tired ----

void openEnergyNotice(oCareer& hub) {
    // Both flags go up together: the first opens the confirm box, the second makes it a notice and
    // not a question.
    ConfirmMenuEnable(hub, true);
    hub.energyNotice = true;
}

void updateEnergyNotice(oCareer& hub) {
    ConfirmMenuNavigate(hub, hub, 1);
    // The question about the tour may have pushed the notice aside.
    if (hub.confirmDisplay && !hub.keySelect && !hub.keyBack) return;
    // Reached by either key, or at once if the box was already closed elsewhere, so the flag can't
    // be left standing without its box.
    ConfirmMenuEnable(hub, false);
    hub.energyNotice = false;
    // The press that closes the notice is used up, so that nothing later in the frame takes it for
    // a new choice.
    hub.keySelect = hub.keyBack = 0;
    playUi(key2);
}

// The caller names its own question, and the notice replaces it while energyNotice is set.
void drawWorkPrompt(const oCareer& hub, const char* questionKey) {
    ConfirmMenuDraw(hub,
                    {.title = Loc(hub.energyNotice ? "UI_Confirm_NotEnoughEnergy" : questionKey),
                     .infoOnly = hub.energyNotice});
}

// ---- Choosing ----

static bool inLesson() { return tourSceneExists(TourScene::showInTheGym); }

// The trainer's question, before the first workout of a career.
static void answerTrainer(oCareer& hub) {
    // Any answer closes the box. A no goes back to the list with the lesson still on; a yes ends
    // the tour step, marks the day as trained and leaves for the heavy bag.
    const oCareer::Answer answer = hub.answer();
    if (answer != oCareer::Answer::none) ConfirmMenuEnable(hub, false);
    if (answer != oCareer::Answer::yes) return;
    playUi(key1);
    playUi(snd_select);
    setTourStep(TourScene::showInTheGym, TourStep::end);
    body.trainedToday = true;
    training.heavyBagFreestyle = false;
    Transition(rm_heavybagCombo);
}

// The trainer takes no excuses: a player who has tired himself out at a job couldn't go to bed
// either.
static void chooseRow(oCareer& hub) {
    // In the lesson the other rows do nothing, and energy isn't looked at.
    if (inLesson()) {
        if (hub.gymIndex == heavyBagRow) ConfirmMenuEnable(hub, true);
    } else if (num::le(economy.energyBetweenMatch, 0)) {
        openEnergyNotice(hub);
    } else {
        hub.gymIndex == sparringRow ? GymSparSetupOpen(hub) : GymDrillPanelOpen(hub);
    }
}

// The order of these early returns is the order of the layers, and at most one of them acts in a
// frame.
void updateGymEntry(oCareer& hub) {
    if (inLesson() && exists<pDialogBox>()) return;
    // The repeated step is worked out once, ahead of the panels, and passed to whichever is open,
    // so they share one hold counter.
    const int step = nav_repeat(hub.keyDownBoth, hub.keyUpBoth, hub.navUD);
    if (hub.sparSetup) return GymSparSetupStep(hub, step);
    if (hub.drillPick) return GymDrillPanelStep(hub, step);
    // This must come before the test of confirmDisplay, which the notice sets too. The other way
    // round, select on the notice would be taken as an answer to the trainer.
    if (hub.energyNotice) return updateEnergyNotice(hub);
    if (hub.confirmDisplay) return answerTrainer(hub);

    // The list runs round: a step past one end comes in at the other.
    hub.gymIndex = num::wrap(hub.gymIndex + step, rowCount - 1);
    if (step) playUi(scroll2);
    if (hub.keySelect)
        chooseRow(hub);
    else if (hub.keyBack && !inLesson())
        hub.backToMenu();
}

// ---- Drawing ----

constexpr Rect drugPlace{160, 281, 306, 343}, aboutPlace{309, 281, 622, 343};

Rect gymListPlace() { return {160, 96, 306, 278}; }
Rect gymSkillsPlace() { return {309, 96, 650, 278}; }
// Rows are 36 apart and 26 high, which leaves 10 between them; row 2 starts at 174.
Rect gymRowPlace(int row) { return area(gymListPlace().left + 8, 102 + 36 * row, 132, 26); }

static void drawDrug() {
    const auto& [left, top, right, bottom] = drugPlace;
    drawPanel(drugPlace);
    // Returns before `drug` is used as an index, so none never reaches the name table or the
    // pictures.
    if (body.currentDrug == Drug::none) {
        drawFitted({left + 10, top + 4, right - 6, top + 22}, Align::left, Font::bodyBold,
                   ink::label, Loc("UI_Gym_PedNone"));
        return drawParagraph({left + 10, top + 24, right - 6, bottom - 3},
                             Loc("UI_Gym_PedNoneBody"), ink::label);
    }
    const int drug = int(body.currentDrug);
    GymPedBadgeDraw(left + 10, top + 7);
    // Names are counted on from itemStanozolol, while the picture below takes the drug's number as
    // it is, so the order of Drug has to suit both.
    drawFitted({left + 28, top + 4, right - 6, top + 22}, Align::left, Font::caps, ink::heading,
               labels.pedName[itemStanozolol + drug]);
    draw::sprite(sPedStore, drug, centreOf(drugPlace), bottom - 22, {0.5, 0.5});
}

static void drawAbout(const oCareer& hub) {
    const auto& [left, top, right, bottom] = aboutPlace;
    const GymRow row = GymRow(hub.gymIndex);
    const std::string cost =
        LocF(row == sparringRow ? "UI_Train_WeightBurnRound" : "UI_Train_WeightBurn",
             GymWeightLoss(row));
    // The cost takes the width it needs, up to 200, and the title gets the rest. A cost 80 wide
    // puts the split at 532, and the title runs from 319 to 524.
    const double split = right - 10 - std::min(LocStringWidth(cost, Font::bodyBold), 200.0);
    drawPanel(aboutPlace);
    drawFitted({left + 10, top + 4, split - 8, top + 22}, Align::left, Font::caps, ink::heading,
               hub.trainingTitle[row]);
    drawFitted({split, top + 4, right - 10, top + 22}, Align::right, Font::bodyBold, pal::lemon,
               cost);
    drawParagraph({left + 10, top + 24, right - 14, bottom - 3}, hub.trainingDescription[row]);
    // The frame marks a workout that the drug now in use helps.
    if (drugHelps(row)) drawBox(sBoxHiYell, aboutPlace);
}

static void drawChoices(oCareer& hub) {
    drawPanel(gymListPlace());
    for (int row = 0; row < rowCount; ++row)
        drawListRow(gymRowPlace(row), hub.trainingTitle[row], row == hub.gymIndex);
    drawDrug();
    GymSkillsDraw(hub, gymSkillsPlace());
    drawAbout(hub);
}

void drawGymEntry(oCareer& hub) {
    if (!hub.sparSetup) drawChoices(hub);  // their words would look out round the spar's panel
    drawHeader(hub);
    Draw_Menu_No_Modify();
    // The prompt is drawn after the list and header so that it lies over them.
    drawWorkPrompt(hub, "UI_Confirm_TrainAtGym");
    GymDrillPanelDraw(hub);
    GymSparSetupDraw(hub);
}

void GymEntry::fields(Fields& f) {
    f("gymIndex", gymIndex).index(rowCount);
    f("energyNotice", energyNotice);
    f("drillPick", drillPick);
    f("drillIndex", drillIndex);
    f("sparSetup", sparSetup);
    f("sparSetupIndex", sparSetupIndex);
    f("sparSkill", sparSkill);
    f("sparStyle", sparStyle);
    f("sparRounds", sparRounds);
    f("gymXpBarShow", gymXpBarShow);
    f("gymXpBarLevel", gymXpBarLevel);
}
