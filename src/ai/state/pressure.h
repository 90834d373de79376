#pragma once
// The pressure fighter: any bully, and the balanced boxer while he presses.

#include <optional>

#include "ai/short_list.h"
#include "ai/state/core.h"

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

// How the fight is going, as he reads it.
struct PugilistReadRecord {
    double ex = 0, exIn = 0, exOut = 0;      // -1 to 1: who wins the exchanges; inside; outside
    double dmg = 0;                          // health lost lately
    double danger = 0, caught = 0;           // 0 to 1: he is in trouble; you keep catching him
    double open = 0;                         // 0 to 1: you are
    double race = 0;                         // -1 to 1: his legs will outlast yours
    double raceMine = 100, raceYours = 100;  // long-term stamina at the last bell
    double yourRate = 0, myRate = 0;         // punches, fading
};

struct PugPressHands {
    double flurryCool = 0;  // frames until his next attack up close
    // Timers: jab; half a step out; timed haymaker; shove.
    int pfJabCool = 0, pfMid = 0, pfTimeCool = 0, pfPushCool = 0;
    int pfRangeCool = 0, ohCool = 0;  // no combination from range before then; no overhand
    // He owes a jab on the way in; skips it; doubles it.
    bool pfEntryNeed = false, pfEntrySkip = false, pfEntryDouble = false;
    int pfInsideSince = longAgo;
    bool pfWasInside = false;
    ChasedArm armChase = ChasedArm::none;
    bool pfBurstOn = false;  // three punches or more are under way
    bool pfCapBig = false;   // you are pinned or quiet: his combinations may be long
    bool bigSixGo = false;   // only while the big six starts

    // Weaving.
    int weaveLeft = 0, weaveEnd = 0;  // slips to come, and until when
    int weaveCool = 0;                // timer
    int pfWeaveAgainUntil = -1;
};

struct PugPressMind {
    std::optional<PugilistReadRecord> rd;  // from his first read on
    PFIntent pfIntent = PFIntent::pressure;
    int pfThinkAt = 0;
    double pfPace = 0.4, pfSpike = 0;  // 0 to 1; a short lift on top
    double pfLowRead = 0;              // 0 to 1: how low he is on stamina
    // Patient: at his punch line; this round has cost enough.
    bool pfLow = false, pfBurnPatient = false;
    bool pfPushOn = false;  // your health is low, and he pushes for it
    int pfTrapUntil = -1;   // he waits to counter
};

struct PugBully {
    bool bLast = false;               // behind in the last rounds: his last stand
    bool bPace = false;               // at this rate his legs won't last
    bool bBurnt = false;              // he has burnt them in this round
    int bHuntOff = -100000;           // when he last gave up a hunt
    double bSpot = 0, bSpotNeed = 0;  // how badly it goes on the ropes; at this he gets out
};

struct PugHunts {
    bool bhOn = false;        // for blood,
    int bhLeft = 0;           // with so many combinations to go;
    bool bhCounting = false;  // those that start now count
    bool pfBloodWas = false;  // it was on at his last step
    int pfBloodCool = 0;      // no combination of it before then
    bool pfStillKO = false;   // you just stand there, and he goes for the knockout
};
