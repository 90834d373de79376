#include "match/screens/injury_view.h"

#include <string>

#include "data/career/record.h"
#include "data/halls.h"
#include "data/sprites.h"
#include "data/tables.h"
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

// The upper lid, and the lower one as its mirror.
static void closeLids(Sprite lid, double x, double shut, draw::Look look) {
    draw::sprite(lid, 0, x, shut, look);
    look.yscale = -look.yscale;
    draw::sprite(lid, 0, x, GUIHeight - shut, look);
}

// Each eye has its half of the picture, and each lid closes so much of the height.
static void DisplaySwelling(const pBoxer& boxer, double closing) {
    constexpr double swollenShut = 80;
    constexpr double fringe = 40;  // flesh and lashes hang out further than the black
    struct Eye {
        int side;
        double damage;
    };
    const Eye eyes[] = {{-1, boxer.facialDamage.leftEye}, {1, boxer.facialDamage.rightEye}};
    const auto close = [&](Sprite lid, double place, const draw::Look& look) {
        for (const auto& [side, damage] : eyes) {
            const double share = num::clamp(damage / swollenShut, 0, 1);
            if (num::le(share, 0)) continue;
            draw::Look turned = look;
            turned.xscale *= -side;
            closeLids(lid, GUIWidth / 2 + side * place,
                      (GUIHeight * closing + fringe) * share - fringe, turned);
        }
    };
    // What one eye spreads over the other's half lies behind the other's lids.
    const int skin = tables.skinCol[boxer.fighter->skinCol];
    constexpr double middle = 234;
    close(sSwollenLidSide, 0, {.xscale = 2, .yscale = 2, .tint = skin});
    close(sSwellingBlack, middle, {.xscale = 6, .yscale = 3});
    close(sSwollenLid, middle, {.xscale = 2, .yscale = 2, .tint = skin});
}

void DrawInjuryView(oControl& control) {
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
