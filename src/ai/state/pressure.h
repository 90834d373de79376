#pragma once
// The pressure fighter: any bully, and the balanced boxer while he presses. A side is -1 up the
// ring or 1 down. A `...Cool` that is no timer is the clock value before which that thing doesn't
// happen.

#include <optional>

#include "ai/state/core.h"
#include "engine/short_list.h"

enum class PFIntent { pressure, probe, trap, hunt, reset, allIn };
using PFScores = PerKind<PFIntent, 6>;

enum class PFMoveKind { beat, ringMove, counterTrap };
enum class PFBeat { none = -1, pocket, edgeCombo, edgeJab, outAndWait, lurk, stepAway, stalk };
enum class PFRingMove {
    takeCentre,
    walkDown,
    stepAndJab,
    drawIn,
    baitRopes,
    backAndJab,
    feelOut,
    settle
};
enum class PFOffence { none = -1, range, inside };
enum class ChasedArm { none = -1, left, right };

enum class PFAttack { none = -1, flurry, haymaker, midRange };
enum class Shadowing { atTheEdge, inReach, farOff };
enum class Pounce { none = -1, onYourMiss, onYourStep, unprovoked };
enum class FeelPhase { halfStepIn, stepBack, drift, stand, stepIn };
enum class BackAndJab { backOff, stand, circle, stepIn };
enum class Settling { hold, holdLoose, changeLine, jab };

// How the fight is going, as he reads it.
struct PugilistReadRecord {
    double ex = 0, exIn = 0, exOut = 0;      // -1 to 1: who wins the exchanges; inside; outside
    double dmg = 0;                          // health lost lately
    double danger = 0, caught = 0;           // 0 to 1: he is in trouble; you keep catching him
    double open = 0;                         // 0 to 1: you are
    double race = 0;                         // -1 to 1: his legs will outlast yours
    double raceMine = 100, raceYours = 100;  // long-term stamina at the last bell
    double yourRate = 0, myRate = 0;         // punches, fading; 0.3 of it is punches a second

    // At the read before.
    int round = 0, lastClock = 0;
    double hp = 0;                 // his health
    int l = 0, t = 0, jt = 0;      // `roundLanded`, `roundTaken`, `pfJabTk`
    int yourSeen = 0, mySeen = 0;  // `lastOppPunchClock`, `pfThrown`
};

// What he throws.
struct PugPressHands {
    double flurryCool = 0;                              // frames until his next attack up close
    int pfJabCool = 0, pfTimeCool = 0, pfPushCool = 0;  // timers: jab; timed haymaker; shove
    int pfMid = 0;                  // timer: half a step out, for a combination from there
    int ohCool = 0, pfGasCool = 0;  // overhand; a combination at your empty tank
    bool pfEntryNeed = false;       // he owes a jab on the way in;
    bool pfEntrySkip = false, pfEntryDouble = false;             // skips it; doubles it
    int pfInsideSince = longAgo;                                 // when he last got inside
    bool pfWasInside = false;                                    // a frame ago
    PFAttack pfLast = PFAttack::none, pfLast2 = PFAttack::none;  // his last attack; the one before
    ChasedArm armChase = ChasedArm::none;
    bool pfBurstOn = false;  // three punches or more are under way
    bool pfCapBig = false;   // you are pinned or quiet: his combinations may be long
    bool bigSixGo = false;   // only while the big six starts
    bool fastRolled = false, fastStart = false;  // whether he comes out fast in this bout

    // From range, or inside?
    int pfRangeCool = 0, pfGoInUntil = 0;    // until the latter he has chosen the inside
    PerKind<PFOffence, 2> pfModeLearn = {};  // -1 to 1: what each has brought
    PFOffence pfModeOn = PFOffence::none;    // the one he is trying,
    int pfModeL0 = 0, pfModeT0 = 0;          // since these totals of landed and taken

    // Weaving.
    int weaveLeft = 0, weaveEnd = 0;               // slips to come, and until when
    int weaveCool = 0;                             // timer
    int pfWeaveCycle = 0, pfWeaveAgainUntil = -1;  // weaves in a row; he may add one until then
    int pbRolledFor = -1;  // the jab of yours after which he has thought of bobbing
};

// His read, his pace and his intent.
struct PugPressMind {
    std::optional<PugilistReadRecord> rd;   // from his first read on
    int pfRoundL0 = 0, pfRoundT0 = 0;       // totals of landed and taken at the bell
    bool pfR2Worked = false;                // stepping it up in round 2 paid
    int pfBackFrames = 0, pfBackNeed = 45;  // you have walked him back; so long, and he reacts

    double pfPace = 0.4, pfPaceT = 0.4;  // 0 to 1, and where it is heading
    double pfSpike = 0;                  // a short lift on top,
    int pfSpikeLand = longAgo;           // last for his punch that landed then
    double pfYouAway = 0;                // 0 to 1: how much of the time you back away

    PFIntent pfIntent = PFIntent::pressure;
    PFScores pfLearn = {};               // -1 to 1: how each has gone
    int pfIntentL0 = 0, pfIntentT0 = 0;  // totals of landed and taken when this one began
    int pfThinkAt = 0;                   // he thinks again then, if nothing happens sooner
    int pfEvCaught = longAgo, pfEvLand = longAgo;  // the last blows that made him think
    bool pfEvStill = false, pfEvHurt = false;  // when he last looked: you stood still; were rocked;
    bool pfEvLow = false, pfEvBack = false;    // he was out of breath; was being walked back
    double pfLowRead = 0;                      // 0 to 1: how low he is on stamina

    // Patience.
    bool pfLow = false;                   // he is down to his punch line
    bool pfBurnPatient = false;           // this round has cost his legs enough
    int pfRound = -1;                     // the round of the next two:
    double pfMax0 = 100, pfBurnCap = 12;  // long-term stamina at its start, and what he may burn
};

// Probing and resetting, out of your reach.
struct PugRangeWork {
    int pfTempoBack = 0;                    // timer: he backs out
    int pfQuietFrom = 0, pfQuietNeed = 72;  // after so many quiet frames from then
    bool pfCheckIn = false;                 // he looks in on you with a jab
    int pfFlank = 0, pfFlankDir = 1;        // timer: he drifts to this side
    int pfJabRange = 0;                     // no single shot before then
    int pfFoot = 0, pfFootCool = 0;         // timer: a foot feint
    int pfOutRound = -1;                    // in this round
    int pfOutFrames = 0, pfOutCap = 1200;   // he has kept out so long, and allows himself so long
};

// The beats and ring moves by which he walks you down.
struct PugRingMoves {
    PFMoveKind pfMoveKind = PFMoveKind::beat;
    bool pfMoveLow = false;                                // it is one for a slow pace
    int pfMoveEvLand = longAgo, pfMoveEvCaught = longAgo;  // the last blows that ended one
    int pfAngleSide = 0;  // he walks in from this side; 0: straight

    PFBeat pfBeat = PFBeat::pocket, pfBeatPrev = PFBeat::none;
    int pfBeatEnd = 0;
    bool pfBeatThrew = false;             // that ends it early
    int pfBeatL0 = 0, pfBeatT0 = 0;       // totals of landed and taken when it began
    PerKind<PFBeat, 7> pfBeatLearn = {};  // -1 to 1: how each has gone
    int pfOffSide = 1, pfAwaySide = 1;    // of your line, where he waits; to which he steps away

    PFRingMove pfRing = PFRingMove::walkDown;
    int pfRingEnd = 0;
    bool pfRingDone = true;
    int pfRingL0 = 0, pfRingT0 = 0;           // totals of landed and taken when it began
    PerKind<PFRingMove, 8> pfRingLearn = {};  // -1 to 1: how each has gone

    Shadowing pfStkAct = Shadowing::atTheEdge;  // while he stalks
    int pfStkLeft = 0;                          // timer
    int pfStkSeen = -1;                         // your last punch that he has weighed up
    Pounce pfStkGo = Pounce::none;
    int pfStkGoUntil = 0;  // the pounce lapses then

    int pfCircleDir = 1, pfCircleFlip = 0;  // the side he circles to, and when he chooses again
    FeelPhase pfFeelPhase = FeelPhase::halfStepIn;
    int pfFeelLeft = 0, pfFeelV = 0;  // timer; the side he drifts to
    BackAndJab pfBJMove = BackAndJab::backOff;
    int pfBJLeft = 0;  // timer

    Settling pfSetAct = Settling::hold;
    int pfSetLeft = 0;      // timer
    bool pfSetFar = false;  // he settles well out of reach,
    double pfSetY = 0;      // on this line,
    int pfSetP0 = 0;        // until `lastOppPunchClock` is no longer this

    // Small steps, so that he never stands like a post.
    int pfAlive = 0;                 // timer
    int pfAliveH = 0, pfAliveV = 0;  // 1 in, -1 back; a side
    bool pfAliveCircle = false;
};

// Spots that the fight puts him in.
struct PugSituations {
    // Walked back, he waits to counter.
    int pfTrapUntil = -1;
    int pfTrapLand = longAgo;  // his last landed punch before it
    int pfTrapCool = 0;
    int pfTurnUntil = -1;               // the counter landed: it is his turn
    int trRef = -2;                     // the `pfTrapUntil` that the next four belong to
    int trStart = 0, trCap = 90;        // it lasts so many frames at most,
    int trQuiet = 0, trQuietNeed = 45;  // or until you haven't come on for so many

    bool pfDesperateWas = false;  // when he last asked himself
    int pfDespCool = 0;

    // Tired and hit, he slides off.
    int pfCOHit = 0;                   // the last hit that he answered
    int pfCOUntil = -1, pfCOSide = 1;  // the slide's end, and its side

    // Cutting the ring off.
    int pfAroundF = 0;  // frames you have gone round him, less those you haven't
    bool pfAroundOn = false;
    int pfCutStart = 0, pfCutLimit = 90;  // after so many frames he may let it be
    int pfCutCool = 0, pfCutHookCool = 0;
    bool pfCutYMove = false;         // he follows your line,
    int pfCutDir = 0, pfCutRev = 0;  // to this side; frames you have gone to the other

    // Your health is low, and he pushes for it. Bands: PugilistPFHealthBand.
    bool pfPushOn = false;
    int pfPushClock = -1;                    // when he last looked
    int pfPushBand = 0, pfPushSeenBand = 0;  // the deepest of this push; the last he saw
    int pfPushIgnore = 0;                    // down to this one he has tried in vain,
    int pfPushRetryAt = 0;                   // and tries again then; 0: never
    int pfPushCheckAt = 0;                   // he asks whether it works; last time:
    double pfPushCheckHP = 0;                // your health,
    int pfPushCheckLand = 0;                 // and his landed total
    int pfPushCaught0 = 0;                   // `pfCaughtTot` when it began

    bool pfYMove = false;         // walking in, he changes line
    int sbNeed = 0, sbUntil = 0;  // after so many quiet frames he breaks a stand-off, until then
};

struct PugBully {
    bool bLast = false;        // behind in the last rounds: his last stand
    bool bPace = false;        // at this rate his legs won't last
    double bMax0 = 100;        // long-term stamina at the bell
    bool bBurnt = false;       // he has burnt too much of it in this round
    int bHuntOff = -100000;    // when he last gave up a hunt
    int bSegClock = 0;         // the stretch of the round that he reviews next began then,
    int bSegL = 0, bSegT = 0;  // with this `roundLanded` and `roundTaken`
    int bSegSwitches = 0;      // stretches he has lost in this round

    // On the ropes.
    double bSpot = 0, bSpotNeed = 0;  // how badly it goes there; at this he gets out; 0: not drawn
    int bSpotClock = 0;               // when that was last reckoned
    int bEscUntil = -1;               // he slides out until then; -2: as soon as the clinch is over
    int bEscSide = 1, bEscCool = 0;
};

// The bully who wants it over early.
struct PugEarlyKO {
    std::optional<bool> ekoRockPlan;        // a plain hook of his is to rock you; none: not drawn
    int ekoRockRound = 0, ekoRockSkip = 0;  // from this round on; after so many others in it

    double ekoTrackY = 0;  // your line as he last saw it,
    int ekoTrackAt = -1;   // and when he looks again
    int ekoJabCool = 0;
    int ekoBrLen = 0;                    // steps of the combination under way
    int ekoBrCount = 0, ekoBrAfter = 0;  // long ones thrown; so many earn a breather; 0: not drawn
    int ekoBackUntil = -1, ekoBackCool = -1;  // his guard spent, he steps back
    int ekoOutUntil = -1;                     // only until then does he give ground
    int ekoIn = 0;                            // timer: he works his way inside
    int ekoTurn = -1;                         // the `pfBloodCool` for which he has thought of it
};

struct PugHunts {
    // For blood.
    bool bhOn = false;
    int bhLeft = 0;                // with so many combinations to go;
    bool bhCounting = false;       // those that start now count
    bool bhArmed = false;          // you wiped it off: he comes again when it is back
    std::optional<bool> bhCutWas;  // your cut was open a frame ago
    bool pfBloodWas = false;       // it was on at his last step
    int pfBloodCool = 0;
    bool pfBloodBreath = false;  // he breaks off to get his breath

    // You just stand there, and he goes for the knockout.
    bool pfStillKO = false;
    int pfStillF = 0, pfStillNeed = 180;  // frames you have touched nothing; so many start it
    int pfStillSeen = -1;                 // when he will have seen you move
    int pfStillDowns = 0;                 // your knockdowns when it began
    bool pfStillBlock = false;            // your guard a frame ago
    int pfStillKnock = 0;                 // until then it is he who moves you
    bool pfStillBreath = false;
    int pfStillCool = 0;
};
