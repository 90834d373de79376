// What the lesson shows over the ring: displays, the count before a punch, and the way out.

#include "activities/tutorial/drills.h"
#include "data/pictures/interface.h"
#include "data/pictures/story.h"
#include "engine/screen.h"
#include "match/screens/health_bars.h"
#include "match/screens/overlays.h"
#include "match/screens/round_timer.h"
#include "text/draw_text.h"

using namespace lesson;

// Each display appears once the trainer has come to it.
static void drawDisplays(oControlTutorial& control) {
    // The steps are compared by their order, so the order of the values in LessonStep decides what
    // is on screen: a step placed before `displays` shows neither bars nor timer.
    if (control.state < LessonStep::displays) return;
    const bool sparring = control.state == LessonStep::spar;
    if (sparring && control.canSpar) DrawSparTimer(control.tutSpar.timer);
    // Both tests count. The drill's own progress keeps the partner's bar away while the player
    // still ducks on his own, and the step keeps that progress from being asked about too early.
    const bool partnerWasHit = control.state >= LessonStep::duckAndBody &&
                               control.tutBody.progress >= BodyWork::onThePartner;
    DrawHealthBars(control, true, sparring || partnerWasHit);
}

// `filled` is a share from 0 to 1 and isn't clamped here: 0.5 paints 100 of the 200 pixels. The
// outline comes after the blue, so that its edge stays visible.
static void drawPeekMeter(double filled) {
    constexpr double left = 300, top = 346, width = 200, height = 24;
    constexpr int blue = rgb(39, 108, 245);
    draw::stretched(sBlack, 0, left, top, width, height);
    draw::stretched(sPixel, 0, left, top, width * filled, height, {.tint = blue});
    draw::stretched(sBoxNew1Outline, 0, left, top, width, height);
    LocSetFont(Font::caps);
    TextShadow(left + width / 2, top + height / 2, Align::centre, Align::middle, white, black,
               Loc("UI_ControlTut_PeekABooMeter"));
}

// The text is drawn twice, dark red at 129 and then gold at 125, which leaves the red as a shadow
// four pixels below. Turned round, the red would lie on top of the gold.
static void drawCue(const std::string& text, double bob) {
    constexpr int gold = rgb(249, 213, 0), darkRed = rgb(169, 29, 0);
    const KeepPen kept;
    LocSetFont(Font::title);
    pen.halign = pen.valign = Align::centre;
    for (const auto& [colour, y] : {std::pair{darkRed, 129}, std::pair{gold, 125}}) {
        pen.colour = colour;
        draw::text(canvasWidth / 2, y + bob, text);
    }
}

// The last two beeps of a count from 180, and then the word.
static std::string counted(int left, const char* word = nullptr) {
    // A second is 60 here: 121 still gives nothing, 120 gives "2", 60 gives "1", and from 0
    // downwards comes the word, or an empty text if the caller has none.
    if (left > 0) return left > 120 ? "" : left > 60 ? "2" : "1";
    return word ? Loc(word) : "";
}

// While the trainer is silent.
static void drawDrill(oControlTutorial& control) {
    const int left = control.opponentAttackTimer;
    const double bob = control.yAnchor;
    switch (control.state) {
        case LessonStep::peekABoo:
            if (!control.tutPeek.finish) drawPeekMeter(control.tutPeek.peekCount / PeekABoo::full);
            break;
        case LessonStep::sideStep:
            // The cue ends with the last repetition, even if the step itself goes on for a while.
            if (control.tutSidestep.progress == 1 && control.tutSidestep.stepCount < fewReps)
                drawCue(counted(left, "UI_ControlTut_CueStep"), bob);
            break;
        case LessonStep::slip:
            if (control.tutSlipping.progress == 1 && control.tutSlipping.slipCountLeft < fewReps)
                drawCue(counted(left, "UI_ControlTut_CueSlip"), bob);
            break;
        case LessonStep::block:
            if (control.tutBlock.underFire()) drawCue(counted(left, "UI_ControlTut_CueBlock"), bob);
            break;
        // The count is over as soon as the player has been rocked; what he sees afterwards comes
        // from ouchShows().
        case LessonStep::rocked:
            if (control.tutRocked.progress != Rocked::chinOut || control.tutRocked.rockedPlayer)
                break;
            drawCue(control.p1->state == BoxerState::hurt ? Loc("UI_ControlTut_CueOuch")
                                                          : counted(left),
                    0);
            break;
        case LessonStep::knockdown:
            if (control.tutKnockdown.progress != Floored::downAndUp) break;
            // Once the player is down, the prompt for getting up takes the place of the count, so
            // the two don't overlap.
            control.tutKnockdown.knockedDown ? drawGetupPrompt(control, 0, 232, 58)
                                             : drawCue(counted(left), 0);
            break;
        case LessonStep::spar:
            // This count runs on newTimer, not on the partner's timer. counted() is silent above
            // 120, so the "3" is supplied here: 150 gives "3", 90 gives "2", 0 gives the word.
            if (!control.canSpar)
                drawCue(control.newTimer > 120
                            ? "3"
                            : counted(control.newTimer, "UI_ControlTut_CueFight"),
                        bob);
            break;
    }
}

// A negative rockedTimer means that there is nothing to show. While rocked, the drill must also
// have reached `survive`; in the knockdown step the timer alone decides.
static bool ouchShows(const oControlTutorial& control) {
    const bool hit =
        control.state == LessonStep::knockdown ||
        (control.state == LessonStep::rocked && control.tutRocked.progress == Rocked::survive);
    return hit && control.rockedTimer >= 0;
}

static void drawBlack(double alpha) {
    draw::stretched(sBlack, 0, 0, 0, canvasWidth, canvasHeight, {.alpha = alpha});
}

// The gym fades. One who is to be asked about the tour finds himself in the trainer's office.
static void drawWayOut(oControlTutorial& control) {
    const bool afterSpar = control.state == LessonStep::spar;
    // The fade moves on with each drawing by 3.5 percent of what remains: 0, 0.035, about 0.069.
    // It slows down towards 1, and it stands still while the trainer talks.
    if (afterSpar && !trainerTalks()) control.transAlpha = num::lerp(control.transAlpha, 1, 0.035);
    // Until canExit is set, the ring shows through the unfinished fade. After that the black is
    // full, whatever transAlpha has reached, and the office can be laid over it.
    if (afterSpar && !control.canExit) return drawBlack(control.transAlpha);
    drawBlack(1);
    if (control.skipEnd) draw::sprite(sIntroBGnew, 0, 0, 0);
    LocSetFont(Font::caps);
    if (control.state == LessonStep::closingQuestion)
        ConfirmMenuDraw(control, {.title = Loc("UI_Confirm_PlayCareerTutorial")});
}

void oControlTutorial::onDrawScreen() {
    const KeepPen kept;
    // A shader left on the pen by earlier drawing would otherwise apply to the displays too.
    pen.shader = nullptr;
    drawDisplays(*this);
    // Cues wait for the trainer to finish, but the "ouch" below doesn't. The way out is drawn
    // last, because its black has to cover all of the above.
    if (!trainerTalks()) drawDrill(*this);
    if (ouchShows(*this)) drawCue(Loc("UI_ControlTut_CueOuch"), yAnchor);
    if (tutSpar.finish) drawWayOut(*this);
}
