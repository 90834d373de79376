#include "match/screens/injury_view.h"

#include <string>

#include "data/career/record.h"
#include "data/halls.h"
#include "data/sprites.h"
#include "engine/num.h"
#include "engine/rooms.h"
#include "fight/boxer.h"
#include "input/diagram.h"
#include "input/glyphs.h"
#include "match/control.h"
#include "match/tapes/replay_gate.h"
#include "shell/session.h"
#include "shell/settings.h"
#include "text/draw_text.h"

static void cover(Sprite picture, int frame, double alpha) {
    draw::stretched(picture, frame, 0, 0, GUIWidth, GUIHeight, {.alpha = num::clamp(alpha, 0, 1)});
}

// Blood over player one's eyes: first splashes at the edges, then it runs, and at last it lies over
// everything.
static void DisplayBlood(oControl& control) {
    cover(sBloodOverlay, 0, control.bloodAlpha);
    cover(sBloodRun, control.bloodFrame, control.bloodAlpha);
    control.bloodSecondaryAlpha = control.bloodAlpha - 1;
    cover(sBloodMax, 0, 1.5 * control.bloodSecondaryAlpha);
}

// Each eye has its half of the picture, and each lid closes so much of the height. The worse one
// lies over the other.
static void DisplaySwelling(const FacialDamage& face, double closing) {
    constexpr double swollenShut = 80, xscale = 6, yscale = 3;
    constexpr double bulge = 6 * yscale;  // the middle hangs deeper, and the corners close too
    const double length = sSwellingBlack->height * yscale;
    const auto close = [&](double damage, int side) {
        const double x = GUIWidth / 2 + side * 234;
        const double shut = (GUIHeight * closing + bulge) * num::clamp(damage / swollenShut, 0, 1);
        draw::sprite(sSwellingBlack, 0, x, shut - length, {.xscale = xscale, .yscale = yscale});
        draw::sprite(sSwellingBlack, 0, x, GUIHeight - shut + length,
                     {.xscale = xscale, .yscale = -yscale});
    };
    const bool leftIsWorse = face.leftEye > face.rightEye;
    if (leftIsWorse) close(face.rightEye, 1);
    close(face.leftEye, -1);
    if (!leftIsWorse) close(face.rightEye, 1);
}

void DrawInjuryView(oControl& control) {
    const bool alone = control.p1->controller == Controller::playerOne &&
                       control.p2->controller == Controller::computer;
    if (!settings.blood || !(session.careerMode || alone) || ReplayPlaying()) return;
    if (control.p1->cutOpen) DisplayBlood(control);
    const bool large =
        record.professionalStatus == ProfessionalStatus::professional && currentHall().large;
    DisplaySwelling(control.p1->facialDamage, large ? 0.5 : 0.2);
}

void DisplayWipePrompt(oControl& control) {
    if (ReplayPlaying()) return;
    if (!session.paused) {
        if (--control.wipePromptBounceTick <= 0) {
            control.wipePromptBounce = 3;
            control.wipePromptBounceTick = control.alphaTickInit;
        }
        control.wipePromptBounce = num::lerp(control.wipePromptBounce, 0, 0.2);
    }
    const std::optional<int> button = ControlActionIcon("UI_Controls_WipeBlood");
    const std::string lift = std::to_string(-int(num::round(control.wipePromptBounce)));
    const std::string glyph =
        "[offset, 0, " + lift + "]" + (button ? IconSprite(*button) : "?") + "[/offset]";
    LocSetFont(Font::caps);
    const KeepPen kept;
    pen.halign = pen.valign = Align::centre;
    const std::string text = LocF("HUD_WipeBloodPrompt", Markup{glyph});
    pen.colour = black;
    draw::markup(GUIWidth / 2, GUIHeight - 48 + 2, text, {.shadow = true});
    pen.colour = white;
    draw::markup(GUIWidth / 2, GUIHeight - 48, text);
}
