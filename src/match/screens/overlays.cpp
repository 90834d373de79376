#include "match/screens/overlays.h"

#include "engine/screen.h"
#include "fight/boxer.h"
#include "input/diagram.h"
#include "match/control.h"
#include "match/officials/referee.h"
#include "match/screens/corner_screen.h"
#include "match/screens/result_sheet.h"
#include "shell/settings.h"
#include "text/draw_text.h"

static void drawMeters(const oControl& control) {
    for (int side : {0, 1}) {
        const pBoxer& boxer = control.boxerOf(side);
        const double left = side == 0 ? 24 : 526;
        Text(left, 24, Align::left, Align::top, white, boxer.fighter->nameID);
        pen.colour = rgb(180, 30, 40);
        draw::fill(rectangle(left, 44, boxer.hitpoints * 2.5, 8));
        pen.colour = rgb(60, 160, 200);
        draw::fill(rectangle(left, 54, boxer.stamina * 2.5, 5));
        pen.colour = white;
    }
    Text(400, 24, Align::centre, Align::top, white,
         std::to_string(control.currentRound) + " / " + std::to_string(control.numberOfRounds) +
             "   " + std::to_string(int(control.countdown_seconds)));
}

void drawOverlays(oControl& control) {
    const KeepPen kept;
    LocSetFont(20);
    switch (control.state) {
        case MatchState::presentation:
            if (!control.taleTape || control.introState < 2 || control.commercial != -1) return;
            pen.colour = black;
            draw::fill(rectangle(0, 0, canvasWidth, canvasHeight));
            pen.colour = white;
            DrawControlDiagram(control.controlDiagramPan);
            if (control.controllerTimer <= 0)
                DrawControlDiagramStartPrompt(Loc("UI_Nav_PressToStart"));
            return;
        case MatchState::countOne:
        case MatchState::countTwo:
            LocSetFont(24);
            if (control.ref && control.ref->refCount > 0)
                Text(400, 160, Align::centre, Align::top, white,
                     std::to_string(control.ref->refCount));
            LocSetFont(20);
            [[fallthrough]];
        case MatchState::fighting:
            if (settings.HUD) drawMeters(control);
            return;
        case MatchState::corner: return drawCorner(control);
        case MatchState::knockedOutOne:
        case MatchState::knockedOutTwo: return DrawWinner(control, 90, WinType::knockout);
        case MatchState::stoppedOne:
        case MatchState::stoppedTwo: {
            constexpr int byStoppage[] = {WinType::referee, WinType::doctor, WinType::quit,
                                          WinType::disqualification};
            return DrawWinner(control, 90, byStoppage[int(control.stoppageType)]);
        }
        case MatchState::decision: return DrawWinner(control, 90, WinType::decision);
    }
}
