#include "match/officials/referee.h"

#include <cmath>

#include "data/bout.h"
#include "data/career_progress.h"
#include "data/sounds.h"
#include "data/sprites.h"
#include "engine/fields.h"
#include "engine/num.h"
#include "engine/random.h"
#include "engine/world.h"
#include "fight/boxer.h"
#include "match/control.h"
#include "match/officials/punch_stats.h"
#include "match/tapes/tape_draw.h"
#include "shell/presentation.h"
#include "shell/session.h"
#include "shell/settings.h"
#include "shell/sfx.h"

void pRef::fields(Fields& f) {
    f("state", state);
    f("hspd", hspd);
    f("vspd", vspd);
    f("stoppageThresh", stoppageThresh);
    f("cutCallOffAmount", cutCallOffAmount);
    f("refCount", refCount);
    f("refCountMax", refCountMax);
    f("breakItIpIndex", breakItIpIndex);
    f("deductionIndex", deductionIndex);
    f("warningIndex", warningIndex);
    f("fightIntroIndex", fightIntroIndex);
}

void pRef::onCreate() {
    sprite = sRefIdle1;
    fightIntroIndex = chance.upTo(1);
}

void pRef::become(Referee referee) { who = std::max(0, int(referee)); }

// ---- His voice ----

static Voice call(Sound line, const sound::Emitter* from = &filterEmitterC) {
    return sound::play(line, {.gain = sfx.refSFX * settings.SFXGain, .emitter = from});
}

static void callNext(Sounds lines, int& next) {
    call(lines[next % lines.size()]);
    next = (next + 1) % int(lines.size());
}

void pRef::callWarning() { callNext(refWarning[who], warningIndex); }
void pRef::callDeduction() { callNext(refDeduction[who], deductionIndex); }
void pRef::callBreakItUp() { callNext(refBreakItUp[who], breakItIpIndex); }
void pRef::callBackToCorner() { call(refBackToCorner[who], nullptr); }
void pRef::callSecondsOut() { call(refSecondsOut[who]); }
Voice pRef::callFightIntro() { return call(refFightIntro[who][fightIntroIndex]); }

// ---- His work ----

void pRef::walkTo(double target) {
    hspd = num::clamp(hspd + num::sign(target - x) * 0.5, -2, 2);
    x += hspd;
    sprite = sRefMove1;
}

void pRef::count() {
    sprite = sRefCount1;
    if (refCount >= refCountMax) {
        state = RefState::follow;
        frame = 0;
    } else if (num::ge(frame, 6) && num::lt(frame, 6 + sprite->rate / 60)) {
        call(::refCount[who][refCount++]);
    }
}

void pRef::onUpdate() {
    if (session.paused) return;
    oControl& control = *first<oControl>();
    switch (state) {
        case RefState::follow:
            walkTo(control.cameraIcon->x);
            hspd = num::clamp(hspd, -0.8, 0.8);
            break;
        case RefState::signal:
            sprite = sRefOneHand1;
            if (num::ge(frame, sprite->frames - 1)) state = RefState::follow;
            break;
        case RefState::counting: count(); break;
        case RefState::toDowned:
            for (const pBoxer& boxer : all<pBoxer>()) {
                if (boxer.state != BoxerState::down) continue;
                if (num::gt(std::abs(boxer.x - x), 32)) return walkTo(boxer.x);
                state = RefState::counting;
                frame = hspd = 0;
            }
            break;
        case RefState::breaking: sprite = sRefBreak1; break;
        case RefState::wavingOff: sprite = sRefWaveOff; break;
        case RefState::toOne:
        case RefState::toTwo: {
            const bool one = state == RefState::toOne;
            pBoxer& stopped = one ? *control.p1 : *control.p2;
            if (num::gt(std::abs(stopped.x - x), 32)) return walkTo(stopped.x);
            CompuAddRoundTotals();
            control.state = one ? MatchState::stoppedOne : MatchState::stoppedTwo;
            BoxerToCutsceneUnlessDown(stopped);
            control.p1->hspd = control.p2->hspd = 0;
            state = RefState::wavingOff;
            frame = hspd = vspd = 0;
            screenshot = AppSurfaceScreenshot();
            lastBout.didIWin = one ? BoutResult::loss : BoutResult::win;
            const double award = one ? 50 : 200;
            progress.points += award + award * progress.level / 3;
            break;
        }
        case RefState::warning: sprite = sRefCount1; break;
    }
}
