/*
 * Chooses what a pressure fighter does next and runs it frame by frame. Each beat and ring move
 * gets a weight from its fit to his pace, its fit to the fight and what he has learned of it, and
 * a weighted pick starts one. PugilistPFMoveStep drives this: it keeps the current move until it
 * is done or a hit lands either way, and lets the counter trap cut in. Starting a move first
 * judges the last one of its kind.
 */
#include "ai/pressure/ring_moves.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <utility>

#include "ai/family.h"
#include "ai/knowledge/habits.h"
#include "ai/plans/identity.h"
#include "ai/pressure/beats.h"
#include "ai/pressure/craft.h"
#include "ai/pressure/fight_read.h"
#include "ai/pressure/intents.h"
#include "ai/pressure/ring_use.h"
#include "ai/pressure/situations.h"
#include "ai/ring/ring_sense.h"
#include "ai/slick/reads.h"
#include "ai/words.h"

using namespace pressure;

namespace {
struct PugilistPFMoveSpec {
    double pace;  // that it suits best
    double weight;
    int frames;
    double forBully = 1;  // a factor on the weight

    // A low move is one he can be called out of when things go quiet; see checksIn.
    bool isLow() const { return pace < 0.4; }
};

// What tilts his choice.
struct Tilts {
    double caught;  // 0 to 1, by his discipline
    double wear;
    bool losesAtRange, losesInside;
    bool justLanded, roundOne, jabber;
};
}  // namespace

// clang-format off
constexpr PugilistPFMoveSpec beatSpecs[] = {
    {0.85, 1.4,  120, 2  },  // pocket
    {0.65, 0.9,  120, 1.3},  // edge combination
    {0.45, 0.8,  120, 1  },  // edge jab
    {0.35, 0.7,   55, 0.6},  // out and wait
    {0.5,  0.8,   55, 1  },  // lurk
    {0.15, 0.7,  120, 0.6},  // step away
    {0.5,  0.9,  160, 1  },  // stalk
};
// Rows are found by the enum's number, so both tables must keep the order of PFBeat and
// PFRingMove. A row out of place would lend its pace, weight and frames to another move.
constexpr PugilistPFMoveSpec ringSpecs[] = {
    {0.2,  0.7,  150},       // take the centre
    {0.7,  1,    150},       // walk you down
    {0.45, 0.7,  150},       // step and jab
    {0.3,  0.6,  150},       // draw you in
    {0.4,  0.15, 240},       // bait you to the ropes
    {0.25, 0.6,  150},       // back and jab
    {0.35, 0.8,  150},       // feel you out
    {0.2,  1,    210},       // settle
};
// clang-format on
constexpr int beats = std::size(beatSpecs), ringMoves = std::size(ringSpecs);

// ---- Which move is next ----

static double when(bool condition, double factor) { return condition ? factor : 1; }

// A bell curve around his pace.
static double fitToPace(Mind& ai, const PugilistPFMoveSpec& move) {
    const double off = move.pace - PugilistPFPaceNow(ai);
    // A move 0.22 away from his pace keeps about 0.61 of its weight, and one 0.44 away about 0.14.
    // Low moves shrink further once he has been kept out long enough.
    return move.weight * std::exp(-off * off / 0.0968) * when(PugilistPFBully(ai), move.forBully) *
           when(move.isLow() && keptOutLongEnough(ai), 0.3);
}

// The factors multiply and 1 is neutral: a pocket beat with losesAtRange and justLanded set gets
// 1.4 times 1.6, or 2.24, before the other tilts.
static double fitToFight(const Mind& ai, const Tilts& is, PFBeat beat) {
    switch (beat) {
        case PFBeat::pocket:
            return when(youArePinned(ai), 1.2) * when(is.losesAtRange, 1.4) *
                   when(is.losesInside, 0.6) * (1 - 0.3 * is.caught) * when(is.justLanded, 1.6) *
                   (1 + 0.3 * is.wear) * when(is.roundOne, 0.7);
        case PFBeat::edgeJab:
            return when(is.losesAtRange, 0.7) * when(is.roundOne, 1.4) * when(is.jabber, 0.7);
        case PFBeat::outAndWait: return (1 + is.wear) * when(is.justLanded, 1.4);
        case PFBeat::lurk: return (1 + is.wear) * when(is.losesAtRange, 1.2);
        case PFBeat::stepAway:
            return when(is.losesInside, 1.5) * (1 + 0.5 * is.caught) * (1 - 0.4 * is.wear);
        case PFBeat::stalk:
            // Stalking hangs mostly on pfYouAway: at 0 the base is 0.5, and at 1 it is 2.7.
            return (0.5 + 2.2 * ai.pug.pfYouAway) * when(is.losesInside, 1.3) *
                   (1 + 0.3 * is.caught) * when(is.roundOne, 1.2) * when(is.jabber, 1.8);
        default: return 1;
    }
}

// With no read of the fight to hand, danger does not hold him back; breath, guard and room still
// must pass.
static bool canAffordRopes(const Mind& ai) {
    return staminaOver(ai.me, 0.75) && guardOver(ai.me, 0.6) &&
           num::gt(PugilistRoomBehind(ai), 90) && (!ai.pug.rd || num::lt(ai.pug.rd->danger, 0.3));
}

static double fitToFight(Mind& ai, const Tilts& is, PFRingMove move) {
    const PugilistState& pug = ai.pug;
    const bool bully = PugilistPFBully(ai);
    const bool littleRoom = num::lt(PugilistRoomBehind(ai), 90);
    const bool drivenBack = bully && num::lt(PugilistRoomBehind(ai), ownHalfRoom());
    switch (move) {
        case PFRingMove::takeCentre:
            // Zero rules the move out, since the other factors only multiply it.
            if (bully && within(ai, PugilistOppReach(ai) + 20)) return 0;
            // A bully short of room and driven back gets both boosts, 1.6 times 2.5, which is four
            // times the weight.
            return when(littleRoom, 1.6) * when(is.losesInside, 1.4) * (1 + 0.5 * is.caught) *
                   (1 - 0.3 * is.wear) * when(drivenBack, 2.5);
        case PFRingMove::walkDown:
            return when(drivenBack, 1.8) * (1 - 0.3 * pug.pfYouAway) *
                   when(num::lt(roomBehindYou(ai), 60), 1.3) * when(is.losesAtRange, 1.3) *
                   (1 + 0.6 * is.wear) * when(is.roundOne, 0.6) * when(is.jabber, 1.4);
        case PFRingMove::stepAndJab: return when(is.roundOne, 1.4) * when(is.jabber, 0.6);
        case PFRingMove::drawIn:
        case PFRingMove::backAndJab: return when(littleRoom, 0.4) * when(is.justLanded, 1.4);
        case PFRingMove::baitRopes: return canAffordRopes(ai) ? 1 : 0;
        case PFRingMove::feelOut:
            return when(is.losesAtRange, 0.7) * when(is.losesInside, 1.3) * when(is.roundOne, 1.4);
        case PFRingMove::settle:
            // Settling gains weight for 120 frames after the later of his last landed punch and
            // lastHitClock.
            return when(since(ai, std::max(pug.pfLastLand, pug.lastHitClock)) < 120, 1.6) *
                   when(is.roundOne, 1.4) * (1 + 0.5 * is.caught) * (1 + 0.5 * pug.pfLowRead) *
                   (1 - 0.3 * is.wear);
    }
    return 1;
}

// Stalking and walking a man down are his trade: he never gives them up altogether.
static double byExperience(double learned, bool hisTrade) {
    // A lesson of -1 cuts a move to 0.6 of its weight, but a trade move stops at -0.25 and keeps
    // 0.9.
    return 1 + 0.4 * (hisTrade ? std::max(learned, -0.25) : learned);
}

static void avoidRepeating(const PugilistState& pug, PFMoveWeights& weights) {
    // On first arriving in the pocket he is cut to 0.45, not 0.15, so a second spell there is more
    // likely than repeating another beat.
    const bool justArrived = pug.pfBeat == PFBeat::pocket && pug.pfBeatPrev != PFBeat::pocket;
    if (pug.pfMoveKind == PFMoveKind::beat) weights.beats[pug.pfBeat] *= justArrived ? 0.45 : 0.15;
    if (pug.pfMoveKind == PFMoveKind::ringMove) weights.ringMoves[pug.pfRing] *= 0.15;
}

PFMoveWeights moveWeights(Mind& ai) {
    const PugilistState& pug = ai.pug;
    const Tilts tilts{.caught = caughtLately(ai) * PugilistPFTemperament(ai).disc,
                      .wear = PugilistPFWear(ai),
                      .losesAtRange = losesAtRange(ai),
                      .losesInside = losesInside(ai),
                      .justLanded = since(ai, pug.pfLastLand) < 40,
                      .roundOne = PugilistPFRoundOne(ai),
                      .jabber = PugilistSlickJabber(ai)};
    // Everything is multiplied, so a move must suit his pace, the fight and his experience
    // together to score high. The cut for repeating comes last, on the finished weights.
    PFMoveWeights weights;
    for (int row = 0; row < beats; ++row) {
        const auto beat = PFBeat(row);
        weights.beats[beat] = fitToPace(ai, beatSpecs[row]) * fitToFight(ai, tilts, beat) *
                              byExperience(pug.pfBeatLearn[beat], beat == PFBeat::stalk);
    }
    for (int row = 0; row < ringMoves; ++row) {
        const auto move = PFRingMove(row);
        weights.ringMoves[move] = fitToPace(ai, ringSpecs[row]) * fitToFight(ai, tilts, move) *
                                  byExperience(pug.pfRingLearn[move], move == PFRingMove::walkDown);
    }
    avoidRepeating(pug, weights);
    return weights;
}

// ---- Starting one ----

static void PugilistPFMoveStart(Mind& ai, PFMoveKind kind, const PugilistPFMoveSpec& move) {
    ai.pug.pfMoveKind = kind;
    ai.pug.pfMoveLow = move.isLow();
    startQuietSpell(ai);
    // Half the time there is no angle at all.
    ai.pug.pfAngleSide = roll(0.5) ? eitherSide() : 0;
}

// A beat gets the credit for all that happens until the next beat, and so does a ring move.
static void PugilistPFBeatStart(Mind& ai, PFBeat beat) {
    PugilistState& pug = ai.pug;
    const PugilistPFMoveSpec& spec = beatSpecs[int(beat)];
    // Must run while pfBeat still names the old beat, because that picks the learning entry to be
    // judged. The ring version keeps the same order with pfRing.
    judgeSpell(ai, pug.pfBeatLearn[pug.pfBeat], pug.pfBeatL0, pug.pfBeatT0);
    pug.pfBeatPrev = std::exchange(pug.pfBeat, beat);
    pug.pfBeatThrew = false;
    // Starting a beat closes the ring move, and starting a ring move clears pfBeatThrew.
    pug.pfRingDone = true;
    pug.pfBeatEnd = fromNow(ai, PugilistVary(spec.frames));
    pug.pfStkLeft = 0;
    pug.pfStkSeen = pug.lastOppPunchClock;
    pug.pfStkGo = Pounce::none;
    pug.pfOffSide = sideOrBelowYou(ai);
    // Three times in four he goes to the roomier side.
    pug.pfAwaySide = PugilistRoomySide(ai) * (roll(0.75) ? 1 : -1);
    PugilistPFMoveStart(ai, PFMoveKind::beat, spec);
}

static void PugilistPFRingStart(Mind& ai, PFRingMove move) {
    PugilistState& pug = ai.pug;
    const PugilistPFMoveSpec& spec = ringSpecs[int(move)];
    judgeSpell(ai, pug.pfRingLearn[pug.pfRing], pug.pfRingL0, pug.pfRingT0);
    pug.pfRing = move;
    pug.pfRingDone = pug.pfBeatThrew = false;
    pug.pfRingEnd = fromNow(ai, PugilistVary(spec.frames));
    if (move == PFRingMove::settle) PugilistPFSettleStart(ai);
    PugilistPFMoveStart(ai, PFMoveKind::ringMove, spec);
}

static void PugilistPFMovePick(Mind& ai) {
    const PFMoveWeights weights = moveWeights(ai);
    std::array<double, beats + ringMoves> all;
    // The beats fill places 0 to 6 and the ring moves 7 to 14, so a pick of 9 is ring move 2, step
    // and jab.
    std::ranges::copy(weights.ringMoves, std::ranges::copy(weights.beats, all.begin()).out);
    // If the pick comes back negative, he falls back on the first beat, so some move is started.
    const int pick = std::max(0, PugilistPick(all));
    if (pick < beats)
        PugilistPFBeatStart(ai, PFBeat(pick));
    else
        PugilistPFRingStart(ai, PFRingMove(pick - beats));
}

// ---- From move to move ----

// Walked back, he drops whatever he was doing and waits for his counter. Keeps books.
static bool sitsOnTrap(Mind& ai) {
    PugilistState& pug = ai.pug;
    if (pug.pfMoveKind != PFMoveKind::counterTrap) {
        if (!isWalkedBack(ai) || before(ai, pug.pfTurnUntil)) return false;
        pug.pfMoveKind = PFMoveKind::counterTrap;
        setCounterTrap(ai);
        return true;
    }
    // With pfBackNeed at 40 he stays on the trap while pfBackFrames is 12 or more and the time has
    // not run out.
    if (num::ge(pug.pfBackFrames, 0.3 * pug.pfBackNeed) && before(ai, pug.pfTrapUntil)) return true;
    pug.pfTrapUntil = -1;
    pug.pfMoveKind = PFMoveKind::beat;
    // Leaving the trap poses as a beat that has already thrown, so moveIsDone is true and a new
    // move starts in the same frame.
    pug.pfBeatThrew = true;
    return false;
}

// A beat ends at its first combination or when its time is up; a ring move ends when pfRingDone is
// set or its time is up.
static bool moveIsDone(const Mind& ai) {
    const PugilistState& pug = ai.pug;
    return pug.pfMoveKind == PFMoveKind::beat ? pug.pfBeatThrew || !before(ai, pug.pfBeatEnd)
                                              : pug.pfRingDone || !before(ai, pug.pfRingEnd);
}

// Step and jab is not a low move, so starting it clears pfMoveLow and this cannot fire again on
// the next frame.
static bool checksIn(const Mind& ai) {
    return ai.pug.pfMoveLow && !isSettling(ai) && !within(ai, ai.plan.punchRange) &&
           itHasBeenQuiet(ai);
}

bool PugilistPFMoveStep(Mind& ai) {
    PugilistState& pug = ai.pug;
    if (!PugilistPFStyle(ai) || pug.pfIntent != PFIntent::pressure || pug.bLast || !hasRingFloor())
        return false;
    // The pace is updated before the two early returns below, so it keeps moving while he goes in
    // or is mid-combination.
    PugilistPFPaceUpdate(ai);
    if (PugilistPFBully(ai) && before(ai, pug.pfGoInUntil)) return false;
    if (pug.combo) {
        if (pug.pfMoveKind == PFMoveKind::beat) pug.pfBeatThrew = true;
        return false;
    }
    if (sitsOnTrap(ai)) return PugilistPFCounterTrapStep(ai);

    // Both questions are asked up front, since inside the condition below an earlier true would
    // skip the later calls.
    const bool landed = isNews(pug.pfLastLand, pug.pfMoveEvLand);
    const bool caught = isNews(pug.pfCaughtAt, pug.pfMoveEvCaught);
    if (checksIn(ai))
        PugilistPFRingStart(ai, PFRingMove::stepAndJab);
    else if (moveIsDone(ai) || landed || caught)
        PugilistPFMovePick(ai);
    if (pug.pfMoveLow) countFrameOutOfRange(ai);
    return pug.pfMoveKind == PFMoveKind::beat ? PugilistPFBeatStep(ai) : PugilistPFRingStep(ai);
}
