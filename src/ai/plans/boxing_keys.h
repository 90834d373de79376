#pragma once
// The figures that every plan has, with the slick boxer's values; plans.cpp says where the others
// differ. Distances are px between the boxers, times are frames, chances run from 0 to 1. A key
// that begins with `w` is a weight among others. A share of stamina is one of `maxStamina`, the
// long-term stamina, which itself counts in points up to 100.

#include <array>

#include "ai/plans/combo.h"

// Both ends belong to it.
struct WholeRange {
    int least = 0, most = 0;
};

// clang-format off

// Where he stands and how he walks.
struct DistanceKeys {
    double rangeOut = 54;          // distance he keeps when out of range
    double rangeIn = 42;           // distance he closes to when he steps in
    double punchRange = 42;        // his reach; a tall man's is longer
    double tooClose = 34;          // closer than this he wants out
    double clinchRange = 34;       // least distance that the habit answers set
    double clinchStart = 20;       // distance at which a clinch can start
    double closeRange = 32;        // the inside distance
    double midRange = 39;          // border between the long and the middle range bands
    double insideMargin = 6;       // slack added to the inside distance when he holds inside
    // while hurt, closer than this he retreats; farther, he holds off the line
    double hurtRange = 64;
    double dashInMin = 46;         // shortest distance for a dash in
    double dashInMax = 64;         // longest distance for a dash in
    // after a combo that ends with a dash out, dash only when closer than this
    double hitAndLeaveDashRange = 38;
    double walkSpeed = 1;          // walking speed a frame
    // true: a walker: dashes only to hunt or by surprise, side-steps only when pinned, never
    // circles out, dash-clinches or dash-feints
    bool walkOnly = true;
    double dashInSpeed = 3.5;      // dash-in speed before the agility bonus (agility / 15 is added)
    double dashOutSpeed = 4;       // dash-out speed before the agility bonus
    double offLine = 9;            // vertical offset of his stance off your line
    double offLineChance = 0.75;   // chance, scaled by smartness, that he works off the line
    int offLineHitMin = 50;  // least frames between step-in punches while he sits off the line
    int offLineHitMax = 110;       // most frames between those punches
    double footCalmDead = 3;       // dead zone of his footwork while calm
    int footSettleMin = 40;        // least frames he settles at his spot when unthreatened
    int footSettleMax = 75;        // most frames he settles at his spot when unthreatened
    int footSettlePressMin = 12;   // least settle frames under threat
    int footSettlePressMax = 20;   // most settle frames under threat
    double footInMargin = 2;       // how far inside his reach a step-in goes
    double footOutMargin = 3;      // how far outside his reach a step-out goes
    int footHoldMax = 6;           // most frames he holds a foot position
    double pressForward = 0.5;     // share of his forward walk kept while he presses
    double aheadForward = 0.5;     // factor on his forward walk when ahead on the cards
    double centerRoom = 70;        // room behind him under which he works back to the centre
    double centerGive = 30;        // room he gives away to you before he works back to the centre
    int readyHoldMax = 30;         // most frames he stands with a ready guard
    int readyRestMin = 20;         // least frames before the next ready guard
    int readyRestMax = 40;         // most frames before the next ready guard
    double dodgeOff = 9;           // vertical offset of a dodge off your line
    double retreatBack = 1;        // factor of walking speed when he retreats straight back
    double retreatLateral = 1;     // factor of walking speed on the vertical part of a retreat
    // chance of retreating on an angle (doubled against a presser)
    double retreatAngleChance = 0.7;
    // chance of a pull-back with the ropes behind him (0.6 for the slick plan's boxer)
    double edgePullChance = 0.45;
    int edgePullFrames = 14;       // frames of that pull
    int probeJabAfter = 90;        // quiet frames of probing before a jab
    // frames you may stay beyond dash range while he still follows in a study round
    int studyFollowFrames = 180;
    double studyFootBack = 12;     // extra step-out distance in a study round
    double studyRangeAdd = 6;      // extra distance kept in a study round
    double studyStepIn = 4;        // extra distance before he steps in during a study round
    double resetRangeAdd = 8;      // extra distance kept while resetting or resting
    int preyPhaseMin = 8;          // least frames of one phase of the lying-in-wait walk
    int preyPhaseMax = 20;         // most frames of one phase of that walk
    int preyGapMin = 120;          // least frames between those phases
    int preyGapMax = 240;          // most frames between those phases
    double preyEndHit = 0.6;       // chance he ends lying in wait with a punch
    double expectPull = 0.35;      // chance a slick man pulls back when he expects you to step in
    double expectRange = 48;       // distance within which he expects a punch
    // chance, scaled 0.6 + 0.4 x smartness, that he reads a coming punch
    double expectChance = 0.85;
    double expectSlip = 0.5;       // chance he slips an expected punch
    int expectFrames = 30;         // frames an expectation lasts
};

// What he chooses to do next.
struct ThinkingKeys {
    int thinkMin = 8;              // least frames between decisions
    int thinkMax = 34;             // most frames between decisions
    double studyThink = 1.5;       // extra share of thinking time in study rounds
    double paceMin = 0.4;          // lowest factor on his work from the two boxers' pace ratio
    double paceMax = 1.6;          // highest such factor
    double wJab = 4;               // weight of a lone jab
    double wCombo = 3;             // weight of a combo
    double wDashIn = 3;            // weight of a dash in
    double studyDash = 0.05;       // factor on dash-in weight at full study
    double dashWorks = 1.8;        // factor on dash-in weight when dashes have been landing
    double dashFails = 0.4;        // factor when dashes have been failing
    double wProbe = 4;             // weight of probing
    double wProbeFind = 2;         // weight of probing to find the range
    double studyProbe = 1;         // extra probe weight at full study
    double wPunchFeint = 2.5;      // weight of a punch feint
    double studyFeintBoost = 2;    // extra feint weight at full study
    // false: he throws no punch feints (feint steps and the double feint are dropped)
    bool punchFeints = false;
    double feintLead = 0.2;        // chance a combo opens with a feint of his first punch
    double wFootFeint = 3;         // weight of a foot feint
    double studyFootFeint = 1.5;   // extra foot-feint weight at full study
    double wDashOut = 4;           // weight of a dash out
    double wSideStep = 2;          // weight of a side step
    double wWait = 3;              // weight of waiting
    double studyWait = 2;          // extra wait weight at full study
    double studyJabBoost = 1;      // extra jab weight at full study
    double pressComboBoost = 1.5;  // extra combo weight at full pressure
    double wCircleOut = 5;         // weight of circling out
    double wCheckHook = 3;         // weight of a check hook
    double wSetup = 3;             // weight of the set-up (his seed)
    double wDoubleFeint = 3;       // weight of a double feint
    double wPrey = 2.5;            // weight of lying in wait
    double wHandsDown = 1.5;       // weight of showing his hands down
    // chance, times mistakes, that a jab or combo intent is thrown on instinct
    double instinct = 0.05;
    double setTrapChance = 0.6;    // chance of setting a trap for your surest opener
    int feintWatch = 24;           // frames of a bait
    double repeatChance = 0.15;    // chance of throwing a picked combo twice
    int seedRounds = 3;            // rounds in which he shows his set-up punch
    double seedChance = 0.45;      // chance of showing the set-up punch
    double signatureChance = 0.25;  // chance of throwing a signature combo
    int preyMin = 60;              // least frames of lying in wait
    int preyMax = 150;             // most frames of lying in wait
    int handsMin = 30;             // least frames of hands down
    int handsMax = 50;             // most frames of hands down
    double dashFeint = 0.25;       // chance that a dash in after the study rounds is a feint
    // chance of a dash in to clinch (doubled against a rhythmic opponent)
    double dashClinch = 0.12;
    // the combo thrown when he dashes in to chase or springs a bait: a jab to the head, then a
    // straight at a level chosen when thrown
    Combo catchCombo = {{jab}, {straight, Level::open}};
};

// The rounds in which he studies you, and quiet spells.
struct StudyKeys {
    int studyRounds = 2;           // rounds spent studying you
    double studyPress = 0.15;      // factor on pressure at full study
    int idleFrames = 180;          // frames without a punch of yours after which you count as idle
    double idleStudy = 1;          // study level while you idle
    double studyRushHits = 3;      // hits taken in a study round that end the study
    int studyRushFrames = 300;     // frames the study stays ended after that
    int idleMax = 70;              // most idle frames before he acts
    int studyIdleMax = 100;        // the same in a study round
    double openRange = 56;         // distance that ends the opening walk
    int openFrames = 240;          // frames of the opening at the start of a round
    double openJab = 3;            // weight of a jab as the opening move
    double openFootFeint = 3;      // weight of a foot feint as the opening move
    double openFeints = 3;         // weight of feints as the opening move
    int idleAttackFrames = 120;    // idle frames in open ring after which he attacks
    int idleAttackGap = 50;        // frames between such attacks
};

// What he keeps in the tank.
struct StaminaKeys {
    // punch line (share under which he holds his punches) in the first quarter of the rounds
    double lineEarly = 0.65;
    double lineMid = 0.55;         // punch line until two thirds of the rounds
    double lineLate = 0.5;         // punch line after that
    double linePush = 0.4;         // late punch line while he pushes on
    double resetStamina = 0.45;    // share under which he resets
    double slipStaminaMin = 0.35;  // share needed to slip
    double dashStaminaMin = 0.3;   // share needed to dash
    double comboStaminaMin = 0.2;  // share needed to start a combo
    double probeStaminaMin = 0.3;  // share needed to probe
    double probeFindStamina = 0.6;  // share needed to probe for the range
    double extraStamina = 0.5;     // share needed for an extra dash or a blitz
    double reserveNormal = 0.28;   // share a move must leave
    double reserveCritical = 0.15;  // share a critical move must leave
    double enduranceSpare = 0.05;  // endurance a normal move must leave above the dash floor
    double dashEnduranceMin = 0.3;  // short-term endurance floor for dashes
    double restEndurance = 0.55;   // that floor while resting in a round
    double tiredEndurance = 0.2;   // short-term endurance under which he is tired
    double tiredStamina = 12;      // stamina points under which he is tired
    double pressStaminaStart = 0.7;  // your stamina share at which his pressure starts to rise
    double pressStaminaFull = 0.4;  // your stamina share at full pressure
    double stealPress = 0.75;      // pressure while he steals a round
    double cutPress = 0.15;        // extra pressure on a cut opponent
    double blindPress = 0.25;      // extra pressure on a blinded opponent
};

// Round plans and the scorecards.
struct CardKeys {
    // live points of lead that count as ahead when the cards are level
    double aheadRoundMargin = 3;
    double aheadJab = 0.8;         // factor on jabs when ahead
    double aheadCombo = 0.5;       // factor on combos when ahead
    double aheadDashIn = 0.4;      // factor on dash-ins when ahead
    double aheadWait = 1.5;        // factor on waiting when ahead
    double aheadCounter = 1.3;     // factor on counter chances when ahead
    double aheadPull = 1.5;        // factor on pull-backs when ahead
    // seconds left at which he tries to steal a round of 60 seconds or less
    double stealSecondsShort = 10;
    double stealSecondsLong = 10;  // the same for longer rounds
    int stealMaxPunches = 4;       // most landed punches he will chase to steal a round
    int stealMaxAhead = 2;         // the same when ahead on the cards
    double stealMargin = 1;        // points of margin he wants when stealing
    double restMaxStamina = 70;    // long-term stamina under which he is spent
    double restEnduranceLong = 0.6;  // long-term endurance under which he is spent
    int chaseRounds = 3;           // rounds left in which a trailing man chases
    int bankLead = 2;              // lead he banks in the last rounds
    // share of the rounds from which a level or trailing man takes over
    double takeOverShare = 0.5;
    int restLead = 2;              // lead needed to take a resting round
    int restFrom = 3;              // first round he may rest
    double restFloor = 20;         // long-term stamina he wants at the final bell
    double koTired = 50;           // your stamina under which he goes for the knockout
    double koOwnStamina = 70;      // his own stamina needed for that
    int beatMin = 28;              // least frames of his rhythm beat
    int beatMax = 44;              // most frames of his rhythm beat
    double surgeChance = 0.25;     // chance of a surge round
    double coastMargin = 6;        // live-point margin for coasting
    int signatureRound = 3;        // first round of his signature combos
};

// Reading and answering punches.
struct DefenceKeys {
    double guardRange = 46;        // distance within which he guards
    int guardHoldFrames = 20;      // frames he keeps the guard after a punch of yours
    double guardCounterChance = 0.6;  // chance of countering off the guard
    double readSlip = 3;           // weight of slipping a read punch
    double readBlock = 2;          // weight of blocking a read punch
    double readDashOut = 3;        // weight of dashing out from a read punch
    double readLean = 4;           // weight of leaning back from a read punch
    double lateBlock = 3;          // weight of a late block
    double lateDashOut = 1.5;      // weight of a late dash out
    double lateLean = 3;           // weight of a late lean
    double counterChance = 0.8;    // chance of countering after he catches, slips or leans
    int pullCounterFrames = 24;    // frames of the counter window after a pull
    int punishFrames = 40;         // frames of the window to punish a miss
    double restSlip = 0.5;         // factor on slipping in a resting round
    double hurtArmBlock = 0.4;     // factor on blocking with a hurt arm
    double ownGuardShare = 0.35;   // share of his full guard above which his guard counts as up
    double guardResetUntil = 0.5;  // guard share at which a guard reset ends
    double guardResetClinch = 0.35;  // chance of clinching to reset the guard (doubled for bully)
    double anticipate = 0.5;       // factor on his reaction frames
    double leanWindow = 11;        // reach window within which a lean clears a punch
    int leanFrames = 14;           // frames of a lean
    double preyRead = 1.25;        // factor on reading while lying in wait
    double baitRead = 1.5;         // extra read factor while baiting with a lean
    double baitAnswer = 2;         // factor on the lean answer to a baited punch
    double pinRead = 1.4;          // factor on reading while pinned
    double pinReact = 1;           // factor on reaction frames while pinned
    double pinSlip = 2.5;          // factor on slipping while pinned
    double pinLateSlip = 0.55;     // late-slip chance while pinned or boxed at an edge
    double trapSlip = 3;           // factor on slipping while trapped
    double trapLateSlip = 0.4;     // late-slip chance while trapped
    int ropeDodgeWindow = 5;  // frames to impact within which a dodge off the ropes still works
    double tiredGuardSkip = 0.35;  // chance, times mistakes, that he skips the guard when tired
    double finishOvercommit = 0.5;  // chance, times mistakes, that he over-commits to a finish
    double mistakes = 1;           // scale of all his mistake chances
    double ownCutGuard = 6;        // extra guard distance while cut
    double defAnswer = 0.5;        // chance used to answer your defence
};

// Combinations and aim.
struct ComboKeys {
    double bodyChance = 0.35;      // chance of aiming a punch at the body
    int bodyInvestRounds = 4;      // rounds in which he invests in the body
    double bodyInvest = 0.15;      // extra body chance in those rounds
    double yourBodyStamina = 70;   // your long-term stamina under which he goes to the body
    double yourBody = 0.2;         // extra body chance then
    // chance he aims at the level he read open (1 against a blocking opponent)
    double levelRead = 0.85;
    double levelMix = 0.5;         // chance a combo mixes levels
    double brokenRhythm = 0.3;     // chance of a pause inside a combo
    int pauseMin = 8;              // least frames of such a pause
    int pauseMax = 16;             // most frames of such a pause
    double injuryAim = 0.75;       // chance of aiming at an injury
    double injuryBroken = 30;      // arm health under which an arm counts as broken
    double injuryHurt = 60;        // arm health under which an arm counts as hurt
    double spareBroken = 0.85;     // chance he spares a broken arm
    double spareHurt = 0.4;        // chance he spares a hurt arm
    int feintBlockMin = 2;         // least frames of the block after a feint
    int feintBlockMax = 3;         // most frames of that block
    int feintBlockCombo = 2;       // frames of that block when a combo follows
    double dashFeintAt = 2;        // animation frame at which a feinted dash punch is called off
    // frames before a library entry is fully available again (0.2 at once, rising)
    int comboCooldown = 300;
    double cutShare = 0.75;        // share of the cut threshold at which a cut counts
    double blindAlpha = 1;         // blood level at which you count as blinded
    double stepInHit = 0.6;        // chance of a punch as he steps in
    double lazyJab = 0.4;          // chance, times mistakes, of a lazy jab after a jab
    int lazyFrames = 25;           // frames of that lazy spell
    // recent hits taken that make him clinch (divided by his clinch factors)
    double clinchMomentum = 2;
    int clinchCooldown = 150;      // frames between clinches
    // the over-committed finishing combo, all to the head: jab, straight, left hook, right
    // uppercut, straight
    Combo overcommitFinish = {{jab}, {straight}, {leftHook}, {rightUppercut}, {straight}};
};

// Mood, learning, and answers to your habits.
struct MoodKeys {
    double frustrationMiss = 0.07;  // frustration added by a miss
    double frustrationBlocked = 0.05;  // frustration added by a blocked punch
    double frustrationCountered = 0.12;  // frustration added when he is countered
    double frustrationLand = 0.12;  // frustration removed by a landed punch
    double frustrationDecay = 0.001;  // frustration lost each frame
    int cautionFrames = 240;       // frames over which caution wears off
    int resetLoss = 2;             // exchange deficit that makes him reset to the centre
    int resetFrames = 90;          // frames of that reset
    double momentumBreak = 3;      // your momentum at which he slows the fight down
    int momentumFrames = 180;      // frames he slows down after that
    double momentumDecay = 0.994;  // factor on your momentum each frame
    double styleShift = 0.25;      // share by which the style blend moves at each review
    int styleEvery = 60;           // frames between style reviews
    double styleLearn = 0.6;       // weight of what worked in the style review
    double styleSnap = 0.8;        // share of a snap review after corner advice
    double cornerBest = 1.8;       // factor on the style the corner favours
    double cornerWorst = 0.5;      // factor on the style the corner disfavours
    double cornerAdjustLean = 1.4;  // factor on leaning back after corner advice
    double busyLull = 70;          // mean frames between your punches under which you count as busy
    // factor on combos in that habit answer while water is left (0.4 without)
    double waterRelax = 0.75;
    double feintFloor = 0.6;       // least feint factor in the habit answers
    int shellFrames = 30;          // your guard frames after which he works on the shell
    double shellJab = 1.5;         // factor on jabs against a shell
    double handsCloser = 4;        // distance the habit answers take off his range
    double restClinch = 1.5;       // factor on clinching set by the habit answers
    double guardBreakShare = 0.4;  // your guard share under which the guard counts as broken
};

// Ropes, corners and traps.
struct RopeKeys {
    double ropeSense = 40;         // distance behind him at which he feels the ropes
    double ropesWorkSense = 28;    // distance behind you at which he works you on the ropes
    double cornerEdge = 4;         // vertical margin at a lane end that makes a rope spot a corner
    double squeezeEdge = 4;        // vertical margin for being squeezed at a lane end
    double laneMargin = 8;         // vertical margin kept from a lane end when retreating
    double pinRange = 56;          // distance under which he counts as pinned on the ropes
    int trapTries = 1;             // failed escapes that make him trapped
    int trapPunches = 2;           // punches taken pinned that make him trapped
    int trapFrames = 45;           // frames stuck that make him trapped
    int trapCyclesMax = 2;         // most trap cycles
    int trapEvery = 40;            // frames between trap cycles
    double trapClinch = 5;         // weight of clinching out of a trap
    double trapPush = 4;           // weight of pushing out of a trap
    double trapClinchRange = 40;   // distance for clinching out of a trap
    int cornerShellMin = 60;       // least frames shelled in a corner
    int cornerShellMax = 120;      // most frames shelled in a corner
    int clinchCap = 5;             // clinches he allows himself (else the game's CPU clinch limit)
    double pinSlipCounter = 0.5;   // chance of countering off a slip on the ropes
    int ropeBreakRetry = 60;       // frames before he retries breaking off the ropes
    int ropeStay = 0;              // extra frames he stays on the ropes
    int ropeRetry = 30;            // frames before he retries a rope exit
    int insideStepGap = 45;        // frames between side steps inside on the ropes
    int jabChainFrames = 20;       // frames within which jabs count as one chain
    double pushedShare = 0.3;      // your pressure share at which he answers being pushed
    double wPushTurn = 3;          // weight of turning you when pushed
    double wPushShell = 2;         // weight of shelling when pushed
    double wPushKeepOff = 3;       // weight of keeping you off when pushed
    int keepOffGapMin = 25;        // least frames between keep-off jabs
    int keepOffGapMax = 55;        // most frames between keep-off jabs
    double keepOffWorks = 1.6;     // factor when keeping off works
    double keepOffFails = 0.4;     // factor when keeping off fails
    int pushShellFrames = 75;      // frames of shelling when pushed
    int dopeRound = 4;             // first round of rope-a-dope
    double dopeShare = 0.35;       // share of the fight after which rope-a-dope is allowed
    double dopeChance = 0.08;      // chance of starting rope-a-dope
    double dopeOppStamina = 60;    // your stamina under which he may start rope-a-dope
    double dopeOwnStamina = 80;    // his own stamina needed for that
    int dopeMax = 1;               // rope-a-dope spells a fight
    int dopeFrames = 300;          // frames of a spell
    int dopeQuiet = 40;            // quiet frames that end a spell after 3 punches taken
    double dopeGuardMin = 0.5;     // guard share needed for rope-a-dope
    double dopeRead = 1.6;         // read factor during rope-a-dope
    double dopeReact = 1;          // reaction factor during rope-a-dope
    double dopeSlip = 3;           // weight of slipping during rope-a-dope
    double dopeLean = 3;           // weight of leaning
    double dopeDuck = 1.5;         // weight of ducking
    double dopeBlock = 2;          // weight of blocking
    double dopePull = 1.5;         // weight of pulling off the ropes
    int dopeLeanFrames = 16;       // frames of a lean during rope-a-dope
    double ropesWorkBlood = 0.25;  // your blood at which he works you on the ropes
    double ropesWorkPress = 0.5;   // pressure at which he works you on the ropes
    double ropesWorkRange = 5;     // distance past the inside range he wants for that
    int ropesComboMin = 3;         // least punches of a combo on the ropes
    int ropesComboMax = 6;         // most punches of a combo on the ropes
    int ropesGapMin = 40;          // least frames between those combos
    int ropesGapMax = 80;          // most frames between those combos
    double ropesBlindGap = 0.6;    // factor on that gap against a blinded opponent
    // your blood levels of blood-hunt tiers 1 to 3
    std::array<double, 3> bloodTiers = {0.25, 0.5, 0.7};
    // least and most punches of a rope combo per blood tier
    std::array<WholeRange, 3> bloodCombo = {{{1, 2}, {2, 4}, {4, 6}}};
    // least and most frames between rope combos per blood tier
    std::array<WholeRange, 3> bloodGap = {{{50, 65}, {35, 55}, {25, 40}}};
    // share of 100 long-term stamina under which a man ahead saves himself
    double bloodAheadStamina = 0.5;
    double bloodAheadGap = 1.5;    // factor on the gap when ahead
    double bloodFloor = 40;        // long-term stamina needed to hunt blood
    double stopDoctorShare = 0.6;  // share of the doctor's cut limit at which a stoppage is close
    int stopFlurryExtra = 2;  // punches beyond the referee's stoppage threshold in a rope combo
};

// Side steps, circling, crossing and getting away.
struct EvasionKeys {
    int stepsRound = 2;            // most side steps a round
    int stepsFight = 8;            // most side steps a fight
    int stepGap = 300;             // least frames between side steps
    int stepCornerPin = 30;        // frames pinned in a corner before a walker may side-step
    // frames pinned on a rope, with one escape tried, before a walker may side-step (twice this
    // without)
    int stepRopePin = 90;
    int lateralFrames = 60;        // frames of a lateral move
    int switchGap = 20;            // frames before he may circle again
    int switchFailGap = 30;        // frames before he may circle again after a failed turn
    int switchJabFrames = 40;      // frames of the jab window while he turns you
    double pushEscape = 0.5;       // chance of pushing off to escape
    double turnPast = 16;          // distance past you that completes a turn
    int crossCommitFrames = 50;    // frames he stays committed to a cross
    double crossDashBoost = 1.3;   // speed factor of a crossing dash
    int crossDashTries = 2;        // dashes a cross may use
    double crossWalkLeft = 12;     // distance left that he walks instead of dashing
    double crossRoomNeed = 34;     // room needed beyond you to cross
    double crossSafety = 0.9;      // share of dash travel he counts on
    double crossLand = 4;          // spare distance a cross must reach
    int crossAfterDash = 45;       // frames after an attacking dash before a cross
    int evadeFrames = 240;         // frames of an evasion
    double evadeClear = 12;        // vertical clearance he seeks when evading
    double evadeNear = 10;         // distance for flipping the evasion side
    int evadeJabGap = 30;          // frames between jabs while evading
    int evadeStepGap = 45;         // frames between evasion side flips
    int evadeJabBeat = 12;         // frames of the jab beat while evading
    double evadeJabNear = 6;       // vertical offset within which he jabs while evading
    double lowRingRoom = 62;       // room behind under which he is low on ring
    double ropesNearRoom = 68;     // room behind under which the ropes are near
    double lowRingRange = 90;      // distance within which low ring matters
    int lowRingRetry = 60;         // frames before retrying a low-ring evasion
    int leaveFrames = 30;          // frames of leaving after a combo
    double escapeFeint = 0.4;      // chance of a feint to escape
    double huntPivot = 0.6;        // chance of pivoting while hunted
    double huntRange = 40;         // distance within which he pivots
    int huntChainMax = 2;          // most pivots in a row
    int huntChainGap = 20;         // frames between chained pivots
    int huntGapMin = 120;          // least frames between pivot chains
    int huntGapMax = 240;          // most frames between pivot chains
    int huntDashGap = 120;         // frames between hunting dashes
    int footStepsMin = 2;          // least steps of a foot feint
    int footStepsMax = 4;          // most steps of a foot feint
    int footGapMin = 120;          // least frames between foot feints
    int footGapMax = 300;          // most frames between foot feints
    double studyFootGap = 0.5;     // factor on that gap at full study
    double footThrow = 0.75;       // chance a foot feint pays off with a punch
    double blitzShare = 0.35;      // share of those payoffs that are a blitz
    double probeRange = 33;        // distance of probing; grown by the reach bonus
    int probeMin = 25;             // least frames of a probe
    int probeMax = 60;             // most frames of a probe
};

// clang-format on
