/*
 * Gives the referee his manner, voice and pictures, then moves and draws him frame by frame. His
 * `state` picks one branch of onUpdate: following the fight, walking to a downed boxer and
 * counting, or walking to a beaten one and ending the bout. Where he stands is settled before that
 * branch, because it decides which set of pictures the branch takes from. The drawing then uses
 * the shade that the update has eased.
 */
#include "match/officials/referee.h"

#include <algorithm>
#include <cmath>

#include "activities/sparring_gate.h"
#include "data/bout.h"
#include "data/career/progress.h"
#include "data/pictures/boxer.h"
#include "data/pictures/referee.h"
#include "data/sounds/ring.h"
#include "data/tuning.h"
#include "engine/fields.h"
#include "engine/num.h"
#include "engine/random.h"
#include "engine/world.h"
#include "fight/art/animation.h"
#include "fight/boxer.h"
#include "match/control.h"
#include "match/officials/punch_stats.h"
#include "match/officials/stop_rules.h"
#include "match/tapes/tape_draw_gate.h"
#include "shell/presentation.h"
#include "shell/session.h"
#include "shell/settings.h"
#include "shell/sfx.h"

// ---- The four ----

struct Persona {
    RefereeManner manner;
    // A pointer to a member and not a number, because the limit comes from whichever blood preset
    // is current when become() runs.
    int BloodPreset::*cuts;  // how many hits on a cut he lets pass
    bool reflects;           // in the canvas
};
// Indexed by `who`, as are the pictures below and the tables of his calls, so all of them must
// keep the same order of referees.
constexpr Persona personas[] = {
    // This referee wants to see a beaten face, and a man who has been down or is worn.
    {{.stoppageThresh = 7,
      .careAboutKnockdowns = true,
      .careAboutStamina = true,
      .careAboutGeneralWear = true,
      .knockdownsWholeFight = true,
      .stopKnockdowns = 1,
      .stopWornStamina = 65,
      .stopEitherOf = {0, 1},
      .countSpd = 1},
     &BloodPreset::refCutLenient,
     true},
    // This one lets boxers bleed, but spares tired men.
    {{.stoppageThresh = 6,
      .careAboutStamina = true,
      .stopKnockdowns = 2,
      .stopWornStamina = 80,
      .stopAnyoneFlurry = 9,
      .countSpd = 0.75},
     &BloodPreset::refCutSuperLenient,
     false},
    // This one lets them fight until two knockdowns, but can't bear the sight of blood.
    {{.stoppageThresh = 9,
      .careAboutKnockdowns = true,
      .careAboutStamina = true,
      .knockdownsWholeFight = true,
      .stopKnockdowns = 2,
      .stopWornStamina = 60,
      .doctorAnyCut = true,
      .countSpd = 1.25},
     &BloodPreset::refCutSuperCaution,
     false},
    // This one stops a bout for a worn man or for a beaten face.
    {{.stoppageThresh = 6,
      .careAboutStamina = true,
      .careAboutGeneralWear = true,
      .stopKnockdowns = 2,
      .stopWornStamina = 70,
      .stopEitherOf = {1, 2},
      .countSpd = 0.75},
     &BloodPreset::refCutCaution,
     false},
};

// Each referee's pictures: from the side, and from behind for when he stands in front of both
// boxers.
constexpr RefereePictures pictures[][2] = {
    {{sRefBreak1, sRefCount1, sRefIdle1, sRefMove1, sRefOneHand1, sRefWaveOff},
     {sRefBreakUp1, sRefCount1Up1, sRefIdleUp1, sRefMoveUp1, sRefOneHandUp1, sRefWaveOffUp1}},
    {{sRefBreak2, sRefCount2, sRefIdle2, sRefMove2, sRefOneHand2, sRefWaveOff2},
     {sRefBreakUp2, sRefCount1Up2, sRefIdleUp2, sRefMoveUp2, sRefOneHandUp2, sRefWaveOffUp2}},
    {{sRefBreak3, sRefCount3, sRefIdle3, sRefMove3, sRefOneHand3, sRefWaveOff3},
     {sRefBreakUp3, sRefCount1Up3, sRefIdleUp3, sRefMoveUp3, sRefOneHandUp3, sRefWaveOffUp3}},
    {{sRefBreak4, sRefCount4, sRefIdle4, sRefMove4, sRefOneHand4, sRefWaveOff4},
     {sRefBreakUp4, sRefCount1Up4, sRefIdleUp4, sRefMoveUp4, sRefOneHandUp4, sRefWaveOffUp4}},
};

// The type carries the choice: the onCreate of each class calls become() with its own referee. Any
// value without a case gets pRef.
pRef& createReferee(Referee who, double x, double y) {
    switch (who) {
        case Referee::pRef2: return create<pRef2>(x, y, "Ring");
        case Referee::pRef3: return create<pRef3>(x, y, "Ring");
        case Referee::pRef4: return create<pRef4>(x, y, "Ring");
        default: return create<pRef>(x, y, "Ring");
    }
}

void pRef::become(Referee referee) {
    who = int(referee);
    const Persona& persona = personas[who];
    static_cast<RefereeManner&>(*this) = persona.manner;
    // Must follow the copy of the manner, which carries 0 for this field and would wipe the limit.
    cutCallOffAmount = tables.bloodPreset[tuning.currentBloodPreset].*persona.cuts;
    static_cast<RefereePictures&>(*this) = pictures[who][0];
    sprite = spriteBreak;
    mask = spriteCount;  // his feet, whatever his arms do
    // standBetween overwrites depth on every frame, so the depth he was created with is kept for
    // when he is behind both boxers.
    startDepth = depth;
    fightIntroIndex = chance.upTo(1);
    // His "ten" is settled once for the bout. The :: is needed because the member refCount hides
    // the table of the same name.
    ten = who == 1 && chance.upTo(1) ? ref2Ten : ::refCount[who][9];
}

void pRef::fields(Fields& f) {
    f("state", state);
    f("hspd", hspd);
    f("vspd", vspd);
    f("moveSpd", moveSpd);
    f("facing", facing);
    f("startDepth", startDepth);
    f("stoppageThresh", stoppageThresh);
    f("cutCallOffAmount", cutCallOffAmount);
    f("careAboutKnockdowns", careAboutKnockdowns);
    f("careAboutStamina", careAboutStamina);
    f("careAboutGeneralWear", careAboutGeneralWear);
    f("knockdownsWholeFight", knockdownsWholeFight);
    f("stopKnockdowns", stopKnockdowns);
    f("stopWornStamina", stopWornStamina);
    f("stopEitherOf", stopEitherOf);
    f("stopAnyoneFlurry", stopAnyoneFlurry);
    f("doctorAnyCut", doctorAnyCut);
    f("countSpd", countSpd);
    f("refCount", refCount);
    f("refCountInit", refCountInit);
    f("refCountMax", refCountMax);
    f("refLastFrame", refLastFrame);
    f("breakItIpIndex", breakItIpIndex);
    f("deductionIndex", deductionIndex);
    f("warningIndex", warningIndex);
    f("fightIntroIndex", fightIntroIndex);
}

// ---- His voice ----

static Voice call(Sound line, const sound::Emitter* from = &filterEmitterC) {
    return sound::play(line, {.gain = sfx.refSFX * settings.SFXGain, .emitter = from});
}

// `next` refers to the index of one kind of line, so warnings, deductions and break calls each go
// on from where they stopped. The list must hold at least one line, since it is read before the
// index moves.
static void callNext(Sounds lines, int& next) {
    call(lines[next]);
    next = num::wrap(next + 1, int(lines.size()) - 1);
}

void pRef::callCount() {
    ++refCount;
    call(refCount == 10 ? ten : ::refCount[who][refCount - 1]);
}
void pRef::callWarning() { callNext(refWarning[who], warningIndex); }
void pRef::callDeduction() { callNext(refDeduction[who], deductionIndex); }
void pRef::callBreakItUp() { callNext(refBreakItUp[who], breakItIpIndex); }
void pRef::callBackToCorner() { call(refBackToCorner[who], nullptr); }
void pRef::callSecondsOut() { call(refSecondsOut[who]); }
Voice pRef::callFightIntro() { return call(refFightIntro[who][fightIntroIndex]); }

// ---- His feet ----

// The referee is drawn in front of both boxers, between them or behind them, as his feet stand.
void pRef::standBetween(const oControl& control) {
    const pBoxer &one = *control.p1, &two = *control.p2;
    const bool oneIsNear = one.depth < two.depth;
    const pBoxer &near = oneIsNear ? one : two, &far = oneIsNear ? two : one;
    const double feet = box().bottom;
    // A lower depth is nearer the viewer. With the near boxer at y 150 and the far one at 140,
    // feet at 155 give 699, in front of both; 145 gives 700.5, between them; 135 gives startDepth.
    depth = num::gt(feet, near.y) ? 699 : num::gt(feet, far.y) ? 700.5 : startDepth;
    const bool inFront = num::gt(feet, one.y) && num::gt(y, two.y);
    static_cast<RefereePictures&>(*this) = pictures[who][inFront];
}

// One frame of the referee's walk: he gathers speed, up to 2 px a frame each way.
void pRef::walkTo(double toX, double toY) {
    // He must not already stand on the target, because the distance divides. stopBout calls this
    // only from more than 32 px away. A target 30 px right and 40 px down is 50 px off and adds
    // 0.3 to hspd and 0.4 to vspd on each frame.
    const double distance = std::hypot(toX - x, toY - y);
    hspd = num::clamp(hspd + 0.5 * (toX - x) / distance, -2, 2);
    vspd = num::clamp(vspd + 0.5 * (toY - y) / distance, -2, 2);
    x += hspd;
    y += vspd;
    sprite = spriteMove;
}

// Only the distance along x counts here, and he moves only along x. If nobody is down, he stays
// where he is and in this state.
void pRef::goToDowned(const oControl& control) {
    for (int side : {0, 1}) {
        const pBoxer& boxer = control.boxerOf(side);
        if (boxer.state != BoxerState::down) continue;
        if (num::gt(std::abs(boxer.x - x), 32)) {
            hspd = num::clamp(hspd + 0.5 * num::sign(boxer.x - x), -2, 2);
            x += hspd;
            sprite = spriteMove;
        } else {
            state = RefState::counting;
            // The walk's leftover speed would go on turning him, since onUpdate takes his facing
            // from hspd.
            frame = hspd = 0;
        }
    }
}

// Runs on each frame of toOne or toTwo until he is within 32 px of the loser. The rest then
// happens once, because wavingOff no longer leads here.
void pRef::stopBout(oControl& control, int loser) {
    pBoxer& stopped = control.boxerOf(loser);
    if (num::gt(std::hypot(stopped.x - x, stopped.y - y), 32)) return walkTo(stopped.x, stopped.y);
    // The round ends here before its bell, so its punches have to join the totals now. Done while
    // he was still walking, this would add them again on each frame.
    CompuAddRoundTotals();
    control.state = loser == 0 ? MatchState::stoppedOne : MatchState::stoppedTwo;
    BoxerToCutsceneUnlessDown(stopped);
    control.p1->hspd = control.p2->hspd = 0;
    state = RefState::wavingOff;
    frame = hspd = vspd = 0;
    screenshot = AppSurfaceScreenshot();
    lastBout.didIWin = loser == 0 ? BoutResult::loss : BoutResult::win;
    // The bonus grows by a third of the award per level: at level 3 a win brings 400 and a loss
    // 100.
    const double award = loser == 0 ? 50 : 200;
    progress.points += award + award * progress.level / 3;
}

// ---- Each frame ----

void pRef::onUpdate() {
    oControl& control = *first<oControl>();
    // Comes before the pause check, so he keeps his place in the drawing order while paused. It
    // also comes before the switch, whose sprites are read from the set chosen here.
    standBetween(control);
    if (session.paused) return;

    // Plays the picture up to frame `last` and then freezes it by setting the speed to 0. The
    // state that follows has to start the frames again, as follow does.
    const auto hold = [&](Sprite picture, int last) {
        sprite = picture;
        frameSpeed = num::ge(frame, last) ? 0 : 1;
    };
    switch (state) {
        case RefState::follow:
            if (num::eq(frameSpeed, 0)) frameSpeed = 1;  // he held a pose
            RefSetNavPoints(*this, *control.p1, *control.p2);
            // Walks reach 2 px a frame, so speed left over from one is cut to moveSpd here as
            // well.
            hspd = num::clamp(hspd, -moveSpd, moveSpd);
            vspd = num::clamp(vspd, -moveSpd, moveSpd);
            x += hspd;
            y += vspd;
            break;
        case RefState::opening:
        case RefState::breaking: hold(spriteBreak, spriteBreak->frames - 1); break;
        case RefState::counting:
            frameSpeed = countSpd;
            // When the count reaches refCountMax he goes back to following; until then
            // RefCountTick runs once a frame.
            if (refCount < refCountMax) {
                sprite = spriteCount;
                RefCountTick(*this);
            } else {
                state = RefState::follow;
                frame = 0;
            }
            break;
        case RefState::signal:
            sprite = spriteOneHand;
            frameSpeed = 1;
            if (AnimationEnd(*this)) state = RefState::follow;
            break;
        case RefState::toDowned: goToDowned(control); break;
        case RefState::announcing: break;
        case RefState::wavingOff:
            sprite = spriteWaveOff;
            frameSpeed = 1;
            break;
        case RefState::toOne: stopBout(control, 0); break;
        case RefState::toTwo: stopBout(control, 1); break;
        case RefState::warning: hold(spriteCount, 4); break;
    }
    // At rest he keeps his last facing. The sign of 0 would make the horizontal scale 0, and he
    // would vanish.
    if (state != RefState::announcing && !num::eq(hspd, 0)) facing = num::sign(hspd);
    // Covers 0.3 of the remaining way each frame, 0 to 0.3 to 0.51, so he fades in and out instead
    // of flickering when a boxer crosses the 30 px limit.
    shade = num::lerp(shade, hides(*control.p1) || hides(*control.p2) ? 1 : 0, 0.3);
}

// While they fight. Whoever is counted or parted wants to see him.
bool pRef::hides(const pBoxer& boxer) const {
    return state == RefState::follow && depth < boxer.depth && std::abs(x - boxer.x) < 30;
}

void pRef::onDraw() {
    if (session.paused || SparActive()) return;
    // The end call belongs to a begin that returned true, so both stay inside this test.
    if (personas[who].reflects && GfxReflectBegin(y + 1)) {
        draw::sprite(sprite, frame, x, y, {.xscale = double(facing)});
        GfxReflectEnd();
    }
    TapeSprite(sBoxerShadow, frame, x, y, facing, 1, 0, black, 0.2);
    // In front of both he stoops, and only their legs are behind him: a dark man, through whom one
    // still sees where they stand. Upright in front of one, he lets the gloves shine through.
    const bool stoops = spriteIdle == pictures[who][1].spriteIdle;
    // Fully shaded he is 159, 171, 189: darker, and slightly blue because blue loses least. His
    // opacity is then 0.7 when he stoops and 0.35 upright.
    const int colour = rgb(int(255 - 96 * shade), int(255 - 84 * shade), int(255 - 66 * shade));
    TapeSprite(sprite, frame, x, y, facing, 1, 0, colour, 1 - (stoops ? 0.3 : 0.65) * shade);
}
