#include "match/screens/injury_view.h"

#include <algorithm>
#include <cmath>
#include <string>
#include <utility>

#include "data/career/record.h"
#include "data/halls.h"
#include "data/pictures/displays.h"
#include "data/tables.h"
#include "engine/num.h"
#include "engine/rooms.h"
#include "engine/screen.h"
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

// Where the eyes' halves of the picture meet: in the middle, or past his own boxer, so that the
// better eye sees him. Far from his opponent he stands too near the edge of the picture for that.
static double edgeBetweenEyes(const pBoxer& boxer, double left, double right) {
    constexpr double middle = GUIWidth / 2, halfHisWidth = 45, farthest = 120;
    const double place = (boxer.x - view.x) * GUIWidth / view.width - middle;
    const int worse = left > right ? -1 : 1;
    const double pastHim = num::clamp(worse * place + halfHisWidth, 0, farthest);
    const double moved = std::min(4 * std::abs(left - right), 1.0);  // wholly from a quarter on
    return middle + worse * pastHim * moved;
}

// Each eye has its half of the picture, and each lid closes so much of the height.
static void DisplaySwelling(const pBoxer& boxer, double closing) {
    constexpr double swollenShut = 80;
    const auto shareOf = [](double damage) { return num::clamp(damage / swollenShut, 0, 1); };
    const double left = shareOf(boxer.facialDamage.leftEye);
    const double right = shareOf(boxer.facialDamage.rightEye);
    const double edge = edgeBetweenEyes(boxer, left, right);
    // `hangs`: how far it hangs out of the black. It comes in from the edge of the picture.
    const auto close = [&](Sprite lid, double aside, double hangs, const draw::Look& look) {
        for (const auto& [side, share] : {std::pair{-1, left}, {1, right}}) {
            if (num::le(share, 0)) continue;
            // Flesh hangs over the edge of the black, which lags behind until the eyes are shut.
            const double closed = GUIHeight * closing * share;
            const double black = closed - std::min({34.0, closed / 2, GUIHeight / 2 - closed});
            const double shut = std::min(black, 2 * black - hangs);
            const double x = edge + side * aside;
            draw::Look turned = look;
            turned.xscale *= side;
            turned.yscale *= -1;
            draw::sprite(lid, 1, x, GUIHeight - shut, turned);  // the upper lid closes over it
            turned.yscale *= -1;
            draw::sprite(lid, 0, x, shut, turned);
        }
    };
    // On the darkest skins the lid would be lost in the dark.
    const int skin = tables.skinCol[std::min(boxer.fighter->skinCol, 3)];
    constexpr double flesh = 28;
    // What one eye spreads over the other's half lies behind the other's lids.
    close(sSwollenLidSide, 0, flesh, {.xscale = -0.5, .yscale = 2, .tint = skin});
    close(sSwellingBlack, 273, 0, {.xscale = 7, .yscale = 3});
    close(sSwollenLid, 0, flesh, {.xscale = 2.25, .yscale = 2, .tint = skin});
}

void drawInjuryView(oControl& control) {
    const bool alone = control.p1->controller == Controller::playerOne &&
                       control.p2->controller == Controller::computer;
    if (!settings.blood || !(session.careerMode || alone) || ReplayPlaying()) return;
    if (control.p1->cutOpen) DisplayBlood(control);
    const bool large =
        record.professionalStatus == ProfessionalStatus::professional && currentHall().large;
    DisplaySwelling(*control.p1, large ? 0.5 : 0.2);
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
