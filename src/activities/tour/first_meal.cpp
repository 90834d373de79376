// The trainer stands the player a bowl of porridge: from the shops' window to the empty fridge.

#include <algorithm>

#include "activities/tour/scenes.h"
#include "career/hub/hub.h"
#include "career/towel_boy_gate.h"
#include "career/world/meals.h"
#include "data/career/booking.h"
#include "data/career/people.h"
#include "data/career/story.h"
#include "data/pictures/computer.h"
#include "engine/fields.h"
#include "input/glyphs.h"
#include "text/kit.h"

using namespace tour;

// One step goes by per call: the lines are queued, then the scene waits, then it finishes. The
// last branch takes any step that is neither opening nor waiting, so a step set through
// setTourStep can end the scene too.
void oCutsceneTutorialShowShop::play(oCareer& hub) {
    if (scene == opening) {
        say({{"D_TutorialShowShop_HeadToMealPlan", plain, 1},
             {"D_TutorialShowShop_ClickMealPlan", plain, 1}});
        // The shop cursor is put on the same icon that point() marks, so the player has just to
        // confirm it.
        hub.shopIndex = ShopIcon::mealPlan;
        scene = waiting;
    } else if (scene == waiting) {
        // Both must hold: opening the meal plan while the trainer still speaks doesn't end the
        // step at once. heardOut stands first so that it runs on every waiting call, whatever the
        // hub shows.
        if (heardOut(hub) && hub.state == HubState::mealPlan) scene = TourStep::end;
    } else {
        finish();
    }
}

void oCutsceneTutorialShowShop::point(const oCareer& hub) const {
    if (scene == waiting) pointAt(hub, shopIconPlace(ShopIcon::mealPlan));
}

// Unlike the shop scene, this one asks nothing of the player. It waits for the trainer to fall
// silent, then hands over to selectMeal together with that scene's story flag.
void oCutsceneTutorialShowMealplan::play(oCareer& hub) {
    if (scene == opening) {
        say({{"D_TutorialShowMealplan_FourMealsIntro", plain, 0},
             {"D_TutorialShowMealplan_LoseWeightWarning", plain, 1},
             {"D_TutorialShowMealplan_SaveMealPlans", plain, 2},
             {"D_TutorialShowMealplan_FigureWeightFirst", plain, 3}});
        scene = waiting;
    } else if (scene == waiting) {
        if (!trainerTalks()) scene = TourStep::end;
    } else {
        handOver(hub, TourScene::selectMeal, story.tutorial.selectMeal);
    }
}

// ---- Choosing, ordering and eating ----

constexpr int snackSlot = 3, cheapPorridge = 1;

// The first bout's limit is cut to fit him.
void oCutsceneTutorialSelectMeal::onCreate() {
    pTourScene::onCreate();
    // The limit is his own weight, but at least 200: at 187 he gets 200, at 231 he gets 231. It
    // must be set before the next line, which puts the opponent exactly on it.
    booking.weightToMake = std::max(200.0, people.fighterPlayer->weight);
    people.fighterOpponent->weight = booking.weightToMake;
}

// Each case does its work and names the next step. No assignment here leads out of orderMeal or
// goToFridge: mealOrdered and atFridge have to be set from outside the scene, which setTourStep
// allows.
void oCutsceneTutorialSelectMeal::play(oCareer& hub) {
    using namespace TourStep;
    // These share one switch with the TourStep values, so they must differ from them; a clash
    // would be a duplicate case and wouldn't compile.
    constexpr int snackFound = 2, eat = 9, eaten = 10;
    switch (scene) {
        case opening:
            say({{"D_TutorialSelectMeal_ScrollToSnack"}});
            scene = findSnack;
            break;
        case findSnack:
            if (!heardOut(hub)) break;
            // A negative towelBoy means that the scroll tip is still to be given. The exchange
            // sets 0 in the same breath, so the tip isn't queued again on the next call, and
            // orderMeal finds the 0 it looks for.
            if (std::exchange(towelBoy, 0) < 0)
                tipLater("D_TutorialSelectMeal_ScrollToLastSlotTip");
            if (hub.mealDayIndex == snackSlot) speakUpAt(hub, snackFound);
            break;
        case snackFound:
            removeTowelBoyTips();
            say({{"D_TutorialSelectMeal_OpenSlotFindPorridge", plain, 1}});
            scene = pickDish;
            break;
        case pickDish:
            // Just the snack slot's choice is read: porridge picked for another slot doesn't
            // count.
            if (heardOut(hub) && body.mealSelectIndex[snackSlot] == cheapPorridge)
                speakUpAt(hub, dishFound);
            break;
        case dishFound:
            say({{"D_TutorialSelectMeal_ConfirmOrderMeal", plain, 1}});
            scene = orderMeal;
            break;
        case orderMeal:
            if (!heardOut(hub) || hub.mealMenuState != MealPlanPage::choosingSlot) break;
            // The first pass gets 0, shows the tip and leaves 1; later passes get 1 and do
            // nothing.
            if (std::exchange(towelBoy, 1) == 0) tipNow("D_TutorialSelectMeal_TotalWeightTip");
            break;
        case mealOrdered:
            removeTowelBoyTips();
            say({{"D_TutorialSelectMeal_FreeMealFridge", plain, 1}});
            // The order may have come before the weight tip, which leaves 0 here, so the value is
            // set whichever way he came.
            towelBoy = 1;
            scene = goToFridge;
            break;
        // The result goes unused: heardOut is called for its effect, and the step stays as it is.
        case goToFridge: heardOut(hub); break;
        case atFridge:
            say({{"D_TutorialSelectMeal_MealPackedReady", plain, 1},
                 {"D_TutorialSelectMeal_EatToGainWeight", plain, 1}});
            scene = eat;
            break;
        case eat:
            // The fridge has to be on screen as well as empty, so that the scene doesn't move on
            // from another page.
            if (!heardOut(hub) || hub.state != HubState::fridge || !CheckIfMealInventoryIsEmpty())
                break;
            tipLater("D_TutorialSelectMeal_ReturnToHubTip");
            towelBoy = 2;
            scene = eaten;
            break;
        case eaten: finish(); break;
    }
}

// Three marks that lead away from a point, and slide on as the frame fades.
static void drawArrows(const oCareer& hub, double x, double y, int dx, int dy) {
    for (int i = 1; i <= 3; ++i) {
        // With tick at 1 the marks stand 4, 12 and 20 from the point; at 0 they have reached 8, 16
        // and 24 and their alpha is 0.
        const double along = 8 * i - 4 * hub.tick;
        // Ink goes first, one pixel down and to the right, so that the lemon mark drawn next lies
        // over its own shadow.
        for (const int tint : {pal::ink, pal::lemon}) {
            const double shade = tint == pal::ink;
            draw::sprite(sEmailArrowWhite, 0, x + dx * along + shade, y + dy * along + shade,
                         {.yscale = -1,
                          .angle = dx ? 270.0 : 0.0,
                          .tint = tint,
                          .alpha = std::min(hub.tick, 1.0)});
        }
    }
}

static void drawAcceptButton(const oCareer& hub, double x, double y) {
    const Glyph glyph = glyphOf(Verb::accept);
    // Without a picture for the key nothing is drawn, and the lines below may read the sheet's
    // size.
    if (!glyph.sheet) return;
    // The button shrinks from 1.25 to 1 as tick falls from 1 to 0. Half the scaled size is taken
    // off x and y, so a glyph 16 wide starts at x - 10 when tick is 1.
    const double size = 1 + hub.tick / 4;
    draw::sprite(glyph.sheet, glyph.frame, x - size * glyph.sheet->width / 2,
                 y - size * glyph.sheet->height / 2, {size, size});
}

// The order of the branches matters: the first three marks show even while the trainer speaks, and
// those after the trainerTalks() test wait until he is done.
void oCutsceneTutorialSelectMeal::point(const oCareer& hub) const {
    using namespace TourStep;
    const Rect snack = mealSlotPlace(snackSlot);
    const bool listIsOpen = hub.mealMenuState == MealPlanPage::choosingDish;
    const auto askForAccept = [&](double pitch) {
        pointAt(hub, snack, {pitch});
        drawAcceptButton(hub, snack.left - 4, middleOf(snack));
    };
    if (scene == findSnack) {
        pointAt(hub, snack, {1.2});
    } else if (scene == pickDish && listIsOpen) {
        pointAt(hub, snack, {.pitch = 0.5, .gain = 0.75});
        drawArrows(hub, centreOf(snack), snack.bottom - 14, 0, 1);
    } else if (scene == goToFridge) {
        pointAt(hub, mealButtonPlace(MealPlanPage::fridgeButton));
    } else if (trainerTalks()) {
        return;
    } else if (scene == pickDish) {
        askForAccept(1.1);
    } else if (scene == orderMeal && listIsOpen) {
        askForAccept(1);
    } else if (scene == orderMeal) {
        pointAt(hub, mealButtonPlace(MealPlanPage::orderButton), {1.1});
        if (hub.mealDayIndex == snackSlot) drawArrows(hub, snack.left - 4, middleOf(snack), -1, 0);
    }
}

void oCutsceneTutorialSelectMeal::fields(Fields& f) {
    pTourScene::fields(f);
    // The step alone doesn't tell which tips were given: orderMeal can stand with 0 or 1 here.
    f("towelBoy", towelBoy);
}
