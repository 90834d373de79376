#pragma once
// The figures of a man who presses, with the bully's values; units as in boxing_keys.h. Where a
// rule asks whether a plan has a figure at all, that one is optional.

#include <optional>

#include "ai/plans/boxing_keys.h"

using LengthWeights = ShortList<double, 4>;  // of combinations of one punch, of two, and so on

// clang-format off

// The knockout window, rounds 1 to `koRounds`: its perks, and lucky blows.
struct KnockoutKeys {
    int koRounds = 3;              // last round of the knockout window; 0 for none
    int koDefRounds = 2;           // rounds of his early defence (answers and weaves in the window)
    double koLateSlip = 0.35;      // late-slip chance in those rounds
    double koWeave = 0.02;         // weave chance a frame in those rounds (times 0.05 outside)
    double koFloor = 45;           // long-term stamina needed to go all out
    double koJab = 4.2;            // damage factor of his jab in the window
    double koInsideHay = 0.27;     // least haymaker chance of a flurry inside in the window
    int koHayMax = 2;              // most haymakers a flurry in the window
    std::optional<double> perkDamage = 1.2;  // damage factor of his punches in the window
    // factor on damage he takes in the window, fading after
    std::optional<double> perkDurable = 0.85;
    // chance factor of his own hand and arm injuries in the window
    std::optional<double> perkInjury = 0.5;
    // factor on the stamina cost of his punches in the window, fading after
    std::optional<double> perkStamina = 0.935;
    // second factor on his long-term cost in the window, fading after
    std::optional<double> perkDrain = 0.935;
    int perkFadeRounds = 2;        // rounds over which the perks fade after the window
    double hayPower = 1;           // damage factor of his haymakers
    double dropCounter = 1;        // factor on the knockdown roll of his counters
    double dropHay = 1;            // factor on the knockdown roll of his haymakers
    // your hitpoints at or under which his counters and haymakers may knock down
    double dropHP = 20;
    int dropLucky = 60;            // one chance in this many that a counter or haymaker knocks down
    int koDropLucky = 40;          // the same in the window
    // the same when desperate, all out at the end or in an early-knockout start
    int desperateDrop = 30;
    int flashKO = 500;             // one chance in this many of a flash knockout
    // the same when desperate, all out at the end or in an early-knockout start
    int desperateFlash = 350;
    int rockLucky = 150;  // one chance in this many that a landed punch other than a jab rocks
    int koRockLucky = 90;          // the same in the window
    int lateInsideRock = 40;       // the same inside in the late rounds
};

// Tempo, intents and reads.
struct TempoKeys {
    int tempoOut = 24;             // frames he backs out after a burst
    double tempoHold = 6;          // distance beyond your reach within which he backs out
    int tempoJabGap = 45;          // frames between range jabs
    double tempoJabGapPatient = 70;  // the same when patient
    int tempoFootGap = 80;         // frames between foot feints
    double tempoFootChance = 0.4;  // chance of a foot feint
    int checkInQuietMin = 60;      // least quiet frames before a check-in jab
    int checkInQuiet = 72;         // most quiet frames before a check-in jab
    double checkInOneTwo = 0.3;    // chance the check-in is a one-two
    int rethinkOut = 60;           // frames he backs out to rethink
    double rethinkHoldIn = 12;     // distance he holds inside while rethinking
    double rethinkHoldOut = 24;    // distance he holds outside while rethinking
    int rethinkFlank = 45;         // frames he flanks while rethinking
    int rethinkCap = 2;            // longest combo while rethinking
    int rethinkFootGap = 40;       // frames between foot feints while rethinking
    double rethinkFootChance = 0.7;  // chance of a foot feint while rethinking
    int outCap = 1500;             // frames out of range before he must come in
    double outCapStamina = 0.5;    // stamina share needed for that to count
    double pinnedRoom = 30;        // room behind you under which you count as pinned
    int backFootFrames = 45;       // frames of being walked back before he reacts
    double counterTrapHay = 0.6;   // chance his counter trap is a haymaker
    int counterTrapGap = 50;       // frames between counter traps
    int turnFrames = 300;          // frames he turns you after a trap
    int stepUpFrom = 2;            // first round he steps up the pressure
    int stepUpTo = 3;              // last round he steps up the pressure
    double stepUpPressure = 0.5;   // extra pressure score while stepping up
    double stepUpExDown = 0.5;     // factor on the exchange deficit while stepping up
    double stepUpPush = 1.6;       // factor on the push chance while stepping up
    // long-term stamina at or under which a losing pressure fighter turns desperate
    double desperateMax = 40;
    int desperateBehind = 6;       // exchange deficit that counts as losing on level cards
    int desperateGap = 90;         // frames between desperate shots
    double patientRecover = 0.65;  // stamina share at which a patient spell ends
    double patientLineMargin = 0.03;  // share over his punch line that starts a patient spell
    // least long-term stamina he burns in a round before he turns patient (times 1.3 down to 0.8
    // by his patience)
    double patientBurnMin = 9;
    // most long-term stamina he burns in a round before he turns patient
    double patientBurnMax = 15;
    int caughtRun = 2;             // hits in a run that count as being caught
    int caughtGap = 30;            // most frames between hits of such a run
    double cautiousMult = 1.33;    // factor on the gap between flurries while cautious
};

// Blood, wear and an empty tank.
struct HuntKeys {
    // factor on his long-term punch cost while hunting blood or in an early-knockout start
    double bloodStamina = 0.5;
    double bloodFull = 0.95;       // blood level, over 1.6667, that means a full red screen
    double bloodStop = 0.6;        // stamina share at which he takes a breather from the hunt
    double bloodResume = 0.9;      // stamina share at which the hunt resumes
    double bloodStopTemper = 0.05;  // shift of the breather line by his temperament
    double bloodStopAhead = 0.1;   // shift of the breather line when ahead in the race
    // least and most punches of a blood combo per tier
    std::array<WholeRange, 3> pfBloodCombo = {{{3, 4}, {4, 5}, {4, 6}}};
    // least and most frames between blood combos per tier
    std::array<WholeRange, 3> pfBloodGap = {{{55, 75}, {40, 60}, {30, 45}}};
    double wearFrom = 60;          // your long-term stamina under which his wear-down counts
    double wearSpan = 35;          // span over which the wear-down grows
    double wearLead = 25;          // long-term lead over you for full wear-down
    double wearBody = 0.45;  // chance, times the wear-down, that a head punch goes to the body
    double gasShare = 0.3;         // your stamina share under which he goes for the gassed opponent
    int gasComboMin = 2;           // least punches of that combo
    int gasComboMax = 3;           // most punches of that combo
    int gasGap = 50;               // frames between those combos
};

// Flurries and combinations.
struct FlurryKeys {
    double entryJab = 0.9;         // chance he comes in behind a jab
    int wayInJabGap = 35;          // frames between jabs on the way in
    int comboCap = 4;              // longest combo
    double comboCapFour = 0.25;    // chance of one punch more
    int comboCapPinned = 6;        // longest combo on a pinned opponent (at least 5)
    // weights of combo lengths 1, 2, 3, ... inside
    std::optional<LengthWeights> insideLens = LengthWeights{0, 0.3, 0.4, 0.3};
    int insideFirstFrames = 45;    // frames after getting inside with shorter combos
    int insideFirstMax = 3;        // longest combo in those frames
    double pfHold = 29;            // distance he holds at when pressing
    double cutLead = 14;           // frames of opponent movement he leads when cutting off
    int flurryMin = 3;             // least punches of a flurry
    int flurryMax = 6;             // most punches of a flurry
    int flurryGapMin = 45;         // least frames between flurries
    int flurryGapMax = 90;         // most frames between flurries
    int fadeFlurryMin = 3;         // least punches of a flurry when faded
    int fadeFlurryMax = 5;         // most punches of a flurry when faded
    int fadeGapMin = 35;           // least frames between flurries when faded
    int fadeGapMax = 70;           // most frames between flurries when faded
    std::optional<int> trapFlurryMin = 4;  // least punches on a trapped opponent
    int trapFlurryMax = 6;         // most punches on a trapped opponent
    int cornerFlurryMin = 5;       // least punches on a cornered opponent
    std::optional<int> trapGapMin = 22;  // least frames between flurries on a trapped opponent
    int trapGapMax = 45;           // most frames between flurries on a trapped opponent
    double offCombo = 0.25;        // chance of an off-beat pause in a combo
    int offHoldMin = 14;           // least frames of that pause
    int offHoldMax = 45;           // most frames of that pause
    double offLevelMix = 0.5;      // chance the off-beat punch changes level
    double mixInside = 1;          // weight of an inside combo
    double mixHay = 0.47;          // weight of a haymaker combo
    double mixOut = 1;             // weight of an outside combo
    double mixRepeat = 0.25;       // factor on repeating the last kind
    int midFrames = 50;            // frames of a mid-range spell
    double pfBody = 0.45;          // body chance in the window
    std::optional<double> bArmChase = 80;  // your arm damage at which he chases the hurt arm
    double bArmHand = 0.6;         // chance of using the hand on the hurt arm's side
};

// Haymakers and weaves.
struct HaymakerKeys {
    double hayChance = 0.13;       // haymaker chance a flurry punch while lit
    double hayGuard = 0.33;        // least haymaker chance against a guard
    double hayHurt = 0.45;         // least haymaker chance on a hurt opponent
    double fadeHay = 0.08;         // haymaker chance when faded
    int hayMax = 2;                // most haymakers a flurry
    double timeHay = 0.33;         // chance of a timed haymaker as you step in, while lit
    double fadeTimeHay = 0.15;     // the same when faded
    int timeHayGap = 150;          // frames between timed haymakers
    double timeHayLead = 8;        // distance beyond his reach at which he times the haymaker
    double slipHay = 0.3;          // chance of a haymaker off a slip (a third when faded)
    int weaveMin = 2;              // least weaves of a weave run
    int weaveMax = 2;              // most weaves of a weave run
    double weaveExtra = 0.2;       // chance of one weave more
    int weaveFrames = 60;          // frames of a weave
    int weaveGap = 120;            // frames between weave runs
    int weavePunches = 0;          // punches thrown in a weave run
    int weaveRepeats = 0;          // weave cycles repeated
    double weaveRange = 16;        // distance past your reach within which he weaves in
    double weaveLit = 0.6;         // weave chance factor while lit
    double quickGuard = 0.15;      // chance of a quick guard early in the fight
    double quickGuardLate = 0.25;  // that chance late in the fight
    double jabBob = 0.25;          // chance of bobbing under a read jab
};

// Shoves and clinches.
struct ShoveKeys {
    int pushGap = 120;             // frames between shoves
    double pushChance = 0.5;       // chance of a shove
    double pushRoom = 45;          // room behind you needed for a shove
    double ropesPushRange = 30;    // distance under which he shoves off the ropes
    int ropesClinchPunches = 2;    // punches taken on the ropes before he clinches
    double pfClinchHits = 3;       // recent hits that make him clinch
    double fadeClinch = 0.012;     // clinch chance a frame when faded and under half stamina
    double bTiredClinch = 0.4;     // stamina share under which a tired bully clinches
    double bTiredWalkIn = 14;      // distance past the clinch start he walks in to clinch
};

// How a bully reviews his rounds.
struct BullyRoundKeys {
    int bSmartFrom = 3;            // first round of his gear logic
    int bWorkMargin = 4;           // landed-minus-taken margin that counts as out-working
    double bFadeYou = 50;          // your long-term stamina under which you are fading
    int bHuntCalm = 300;           // calm frames that end a hunt
    int bSegFrames = 600;          // frames of one review segment
    int bSegMargin = 4;            // hits-taken margin that switches gear in a segment
    int bPaceSegMargin = 2;        // that margin while pacing himself
    int bSegSwitchMax = 2;         // most gear switches a round
    double bBurnCap = 15;          // long-term stamina burnt in a round that ends the bullying
    double bHuntFloor = 40;        // long-term stamina needed to hunt a nearly hurt opponent
    int bHuntRetry = 900;          // frames before he hunts again
    int bLastRounds = 2;           // last rounds in which a trailing bully goes all out
    double bLastHay = 0.3;         // least haymaker chance then
    double bLastMix = 1.5;         // haymaker weight factor then
    int bLastTimeGap = 90;         // frames between timed haymakers then
    double bLastSlipHay = 0.7;     // haymaker chance off a slip then
    double bLastAim = 1;           // chance of aiming at an injury then
    double bStormRoom = 80;        // your room behind under which he storms
    double bStormBack = 0.4;       // your retreat share at which he storms
    int bStormTrade = 45;  // frames since your last punch within which a trade makes him storm
    int bStormStill = 120;         // frames you stand still that make him storm
    int bStormHold = 180;          // frames a storm lasts
    double bCenterHold = 38;       // distance he holds in the centre
    int bCenterGapMin = 30;        // least frames between flurries in the centre
    int bCenterGapMax = 55;        // most frames between flurries in the centre
};

// What only some plans set. These values change nothing.
struct OwnKeys {
    double overhandCounter = 0;             // chance of an overhand over a jab or straight
    std::optional<double> pressStaminaMin;  // stamina share under which he holds his punches
    int balSwitchGap = 360;                 // frames between changes from boxing to pressing
    int lateRounds = 0;                     // last rounds in which he drains faster,
    double lateDrain = 1;                   // by this factor
    std::optional<double> wayInOneTwo;      // chance of a one-two on the way in,
    double wayInDouble = 0.35;              // and of a double jab
    double durable = 1;                     // factor on the damage he takes,
    double power = 1;                       // and on the damage he deals
    std::optional<double> powerClose;       // power punches only this far beyond `closeRange`,
    std::optional<double> powerTrapRoom;    // or with less room than this behind you;
    double powerTrapBoost = 1;              // then they are so much likelier
};

// The thinking gear of the bully's twin.
struct ThinkingGearKeys {
    double bFreshCombo = 0;
    int midMax = 0;
    int bThinkMin = 0;
    double bResetEnter = 0, bResetOut = 0, bResetBack = 0, bResetJab = 0;  // his breather
    int bResetHits = 0, bResetMin = 0, bResetMax = 0, bResetGap = 0, bResetJabGap = 0;
    double bPaceSlow = 1, bPaceReset = 0, bPacePower = 1;                  // pacing himself
};
// clang-format on
