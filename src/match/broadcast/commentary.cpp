/*
 * Turns cues from the match, and what the commentator notices himself, into spoken lines. The
 * functions for outside write a cue into his one `state`, where a later cue replaces an earlier
 * one. His update looks up the lines for it, plays one at random and goes idle. `currentSound`
 * stays set after a line has ended, so that the update can see what was said and choose a second
 * half. Only when he is silent and there is boxing does he look for a remark of his own.
 */
#include "match/broadcast/commentary.h"

#include <algorithm>
#include <cmath>

#include "data/bout.h"
#include "data/career/booking.h"
#include "data/halls.h"
#include "data/sounds/commentary.h"
#include "data/sounds/ring.h"
#include "data/sounds/trainers.h"
#include "engine/fields.h"
#include "engine/num.h"
#include "engine/random.h"
#include "engine/world.h"
#include "fight/boxer.h"
#include "match/control.h"
#include "match/hall/fanman.h"
#include "match/officials/judges.h"
#include "match/tapes/reel.h"
#include "shell/session.h"
#include "shell/settings.h"
#include "shell/sfx.h"

// ---- Cues from outside ----

void cue(int cue) {
    // This may also replace a cue that hasn't been spoken yet, or end his wait for the first
    // round's card. The line that is playing is cut off later, when `say` starts the new one.
    if (const Ref<oCommentary> commentator = first<oCommentary>()) commentator->state = cue;
}

// An idle state alone isn't enough, because `say` goes idle as soon as a line starts; hence the
// second test for silence.
void cueIfIdle(int cue) {
    if (const Ref<oCommentary> commentator = first<oCommentary>();
        commentator && commentator->state == Cue::idle)
        cueIfSilent(cue);
}

// Stricter than a test for silence: `currentSound` outlasts its line until `followUp` finds that
// nothing comes after it.
void cueIfQuiet(int cue) {
    if (const Ref<oCommentary> commentator = first<oCommentary>();
        commentator && !commentator->currentSound)
        commentator->state = cue;
}

// The parameter hides the function of the same name, so the call needs the `::`.
void cueIfSilent(int cue) {
    if (!commentatorSpeaks()) ::cue(cue);
}

// After fifteen of them, and only once.
void wonderAtHardBelly() {
    const Ref<oCommentary> commentator = first<oCommentary>();
    if (!commentator || commentator->bodyComment) return;
    // The count goes on while he has a line, but `bodyComment` is set only when the cue is really
    // placed. If the 16th punch finds him busy, the 17th tries again.
    if (++commentator->bodyCounter <= 15 || commentator->currentSound) return;
    commentator->state = Cue::hardBelly;
    commentator->bodyComment = true;
}

void wonderAtRecovery() {
    for (oCommentary& he : all<oCommentary>()) {
        // The 40th recovery is the first that can bring the remark. While he is busy the counter
        // stays at 40 or more, so the next recovery tries again; only a placed cue starts it from
        // 0.
        if (++he.weirdCounter < 40 || he.currentSound) continue;
        he.state = Cue::oddRecovery;
        he.weirdCounter = 0;
    }
}

bool commentatorSpeaks() {
    const Ref<oCommentary> commentator = first<oCommentary>();
    return commentator && commentator->speaks();
}

void hushCommentary() {
    if (const Ref<oCommentary> commentator = first<oCommentary>())
        sound::stop(commentator->currentSound);
}

bool CommentaryArena() { return hallOf(booking.thisArena).commentary; }

// ---- What he says to a cue ----

static Sounds only(const Sound& line) { return {&line, 1}; }

static bool isOneOf(Sounds lines, Sound line) {
    return std::find(lines.begin(), lines.end(), line) != lines.end();
}

// The order of the tests decides where they overlap. In a bout of 12 rounds (12 + 1) / 2 is 6, so
// round 6 gets the halfway line and not the one on the pace; in a bout of 10 halfway is round 5,
// and round 6 gets the pace. The table is reached only below round 12.
static Sounds roundLines(const oControl& control) {
    const int round = control.currentRound;
    if (round >= 12) return comLastRound;
    if (round == 1) return comIntro;
    if (round == (control.numberOfRounds + 1) / 2) return only(comHalfway);
    if (round == 6) return only(comPace);
    return only(comRounds[round - 1]);
}

// An empty result means that there is nothing to say, and the update then drops the cue. The
// states waiting, chosenLine, scorecard and idle are dealt with before this is called.
Sounds oCommentary::linesOf(int cue, const oControl& control) {
    const int round = control.currentRound;
    switch (cue) {
        case Cue::rightHand: return comStraight;
        // Before round 6 only the first seven lines can be drawn, from then on all of them.
        case Cue::jab: return round < 6 ? Sounds(comJab).first(7) : Sounds(comJab);
        case Cue::hook: return comHook;
        case Cue::uppercut: return only(comUppercut);
        case Cue::heavyShot: return round == 1 ? Sounds(comHeavyEarly) : Sounds(comHeavy);
        case Cue::rocked: return comRocked;
        case Cue::knockdown:
            // At a knockdown in the last round the commentator may, once, make a slip of the
            // tongue.
            if (slipUp || round != control.numberOfRounds || fancy.upTo(5) != 0)
                return comKnockdown;
            // Marked only when the draw came out at 0, so a knockdown without the slip leaves it
            // open for a later one in the same round.
            slipUp = true;
            return comSlipUp;
        case Cue::flashKnockout: return comFlashKnockout;
        case Cue::onTheRopes: return comRopes;

        case Cue::cut: return comCut;
        case Cue::suspiciousCut: return comEasyCut;
        case Cue::blood: return comBlood;
        case Cue::agility: return comAgile;
        case Cue::frustration: return comHolding;
        case Cue::headbutt: return comHeadbutt;
        case Cue::disqualification: return comDisqualified;
        case Cue::oddRecovery: return comWeird;
        case Cue::hardBelly: return only(comBodyShots);
        case Cue::suspiciousPower: return comTooStrong;

        case Cue::roundStarts: return roundLines(control);
        case Cue::banter: return comBanter;
        case Cue::corner: return comCorner;

        case Cue::stopTheFight: return comStopIt;
        case Cue::countOfEight: return comNotUp;
        case Cue::towel: return comTowel;
        case Cue::stoppage: return comRefereeSteps;
        case Cue::stoppedByDoctor: return only(comByDoctor);
        case Cue::stoppedByReferee: return only(comByReferee);
        case Cue::quits: return only(comQuits);
        case Cue::decision: return only(comDecision);
        case Cue::draw: return only(comDraw);
        case Cue::knockout: return only(comKnockout);
        default: return {};
    }
}

// ---- What he thinks of by himself ----

// Some lines have a second half.
void oCommentary::followUp(const oControl& control) {
    // Called when `currentSound` has ended. A second half is only put into `state` here; it is
    // spoken by a later update.
    if (isOneOf(comOpening, currentSound)) {
        state = Cue::roundStarts;
    } else if (currentSound == comHalfway) {
        state = Cue::banter;
    } else if (isOneOf(comRefereeSteps, currentSound) || isOneOf(comTowel, currentSound)) {
        state = control.stoppageType == StoppageType::doctor    ? Cue::stoppedByDoctor
                : control.stoppageType == StoppageType::referee ? Cue::stoppedByReferee
                                                                : Cue::quits;
    } else if (isOneOf(comCorner, currentSound) && control.state == MatchState::fighting) {
        // If the corner line ends before the fighting has begun again, the branch below drops it
        // and no line on the round follows.
        state = Cue::roundStarts;
    } else {
        // This marks him as having nothing to add, which opens the way for cueIfQuiet and keeps
        // the update from asking again.
        currentSound = nullptr;
    }
}

// The commentator's lines on how the bout stands, once in some of the rounds.
static Sounds roundFact(const oControl& control) {
    const auto knockdowns = [&]() -> Sounds {
        const auto& [one, two] = control.totalKnockdowns;
        return one && two ? Sounds(comBothDown) : one || two ? Sounds(comOneDown) : comNobodyDown;
    };
    // Both bounds belong to the window. In round 3 with 20 seconds on the countdown and knockdowns
    // of 1 and 0, the result is comOneDown; at 25 seconds it is empty.
    const auto between = [&](double from, double to) {
        return control.countdown_seconds >= from && control.countdown_seconds <= to;
    };
    switch (control.currentRound) {
        case 2: return between(5, 11) ? Sounds(comRoundEnds) : Sounds();
        case 3: return between(15, 24) ? knockdowns() : Sounds();
        case 4: return between(35, 39) ? Sounds(comDeadAir) : Sounds();
        case 8: return between(45, 49) ? knockdowns() : Sounds();
        case 10: return between(20, 29) ? Sounds(comLate) : Sounds();
        case 12: return between(20, 29) ? Sounds(comClosing) : Sounds();
        default: return {};
    }
}

// The commentator's lines on the first thing that strikes him and that he hasn't said yet.
Sounds oCommentary::remark(const oControl& control) {
    const auto either = [&](auto holds) { return holds(*control.p1) || holds(*control.p2); };
    // True at most once for each flag: the assignment is the last operand, so the flag is set only
    // when it was clear and the condition holds. The condition itself is worked out before the
    // call, even if the flag is already set.
    const auto notice = [](bool& said, bool holds) { return !said && holds && (said = true); };

    // A jab counts double on top of the punches: 9 punches and 6 jabs make 21, which is enough,
    // while 8 and 6 make 20, which isn't.
    if (notice(lotsOfPunches, either([](const pBoxer& boxer) {
                   return num::gt(boxer.punchesLanded + 2 * boxer.jabsLanded, 20);
               })))
        return comStamina;
    if (notice(heavyPunches, either([](const pBoxer& boxer) {
                   return boxer.criticalPunchesLanded > 5 || boxer.counterPunchesLanded > 5;
               })))
        return comSpeed;
    if (notice(haymaker,
               either([](const pBoxer& boxer) { return boxer.state == BoxerState::overhand; })))
        return comPower;
    // As long as this hasn't been said, a boxer on the floor ends the search here, with or without
    // a line, and the remarks further down wait.
    if (!lotsOfHeart) {
        for (const Ref<pBoxer> boxer : {control.p1, control.p2}) {
            if (boxer->state != BoxerState::down) continue;
            // He counts as rising a little before the target: with a target of 10.5, floor(8.5)
            // makes 8 enough.
            const bool rises = num::ge(boxer->recoverCurrent, std::floor(boxer->recoverTarget - 2));
            const bool hasHeart = boxer->fighter->skill[heartSkill] >= 15;
            return notice(lotsOfHeart, rises && hasHeart) ? Sounds(comHeart) : Sounds();
        }
    }
    if (notice(chipaway, either([](const pBoxer& boxer) { return boxer.headHitCount >= 30; })))
        return comChin;
    const int round = control.currentRound;
    // With hateJudgeRound 7 and hateJudgeAt 90 this holds in round 7 once the countdown is at 90
    // or less, and in any round after it.
    const bool enough = round > hateJudgeRound ||
                        (round == hateJudgeRound && control.countdown_seconds <= hateJudgeAt);
    if (notice(hateJudgeDone,
               bout.thisJudge == sloppyJudge && enough && control.state == MatchState::fighting))
        return only(comBadJudge);
    if (factSlot == round) return {};
    const Sounds fact = roundFact(control);
    // The round is marked only when there was a line, so the question is asked again on later
    // updates until the countdown enters the window.
    if (!fact.empty()) factSlot = round;
    return fact;
}

// Remarks on the boxing are made only while there is boxing: not in the corners, and not when the
// bout is over.
static bool theyBox(const oControl& control) {
    const auto states = {MatchState::fighting, MatchState::backToMarks, MatchState::countOne,
                         MatchState::countTwo};
    return std::count(states.begin(), states.end(), control.state) && !FightStoppageUnderway();
}

static bool isOnAPunch(int cue) {
    return cue == Cue::jab || cue == Cue::rightHand || cue == Cue::hook || cue == Cue::uppercut ||
           cue == Cue::heavyShot;
}

// ---- Each frame ----

void oCommentary::onCreate() {
    // The inner maximum keeps the range from running backwards in a short bout. With 4 rounds it
    // is 6 to 6, a round that isn't reached, so the judge is spared.
    hateJudgeRound = fancy.between(6, std::max(6, bout.numberOfRounds));
    // With a round of 180 seconds this falls between 36 and 144 on the countdown.
    hateJudgeAt = int(num::round(bout.roundTime * fancy.real(0.2, 0.8)));
}

// Every line he speaks goes through here. The old one is stopped first, so two never overlap, and
// `state` is freed at once for the next cue while this line still plays.
void oCommentary::say(Sound line) {
    sound::stop(currentSound);
    currentSound = line;
    sound::play(line, {.gain = settings.commentaryVol});
    state = Cue::idle;
}

void oCommentary::onUpdate() {
    if (!CommentaryArena()) return;
    // The `|=` can only set the flag, so a value set elsewhere isn't cleared when he is silent.
    sfx.crowdListens |= speaks();
    const Ref<oControl> control = first<oControl>();
    if (!control) return sound::stop(currentSound);
    if (exists<oFanman>()) {  // leaves him speechless
        // The flag stays set, so a second visit leaves him silent without the line. Returning here
        // also leaves a cue given meanwhile in `state` until the visitor has gone.
        if (!fanman) say(comFanman);
        fanman = true;
        return;
    }
    // The pause and the highlights have their own remarks. What he has in mind can wait.
    if (session.paused || TapeReelPlaying()) return;
    // Cues given while the commentary is held are thrown away, not kept for later; only the
    // scorecard passes.
    if (ReplayCommentaryHeld() && state != Cue::scorecard) {
        state = Cue::idle;
        return;
    }
    // A punch may land together with the last bell.
    if (control->state == MatchState::decision && isOnAPunch(state)) state = Cue::idle;
    switch (state) {
        // Until the card is there he makes no remarks of his own either, but a cue from outside
        // overwrites this state and so ends the wait.
        case Cue::waiting: {
            // The ring announcer calls the round; that takes him less time than the card is shown.
            const bool card = control->state == MatchState::roundCard && control->currentRound == 1;
            if (card && !sound::isPlaying(roundCalls[0])) say(fancy.oneOf(comOpening));
            return;
        }
        // The remark was picked on an earlier update. A cue that came in between has replaced this
        // state and is said instead.
        case Cue::chosenLine: return say(currentSound);
        case Cue::scorecard:
            // The trainers may still be talking, so each of these lines is stopped before the
            // scorecard is read.
            for (const Sounds lines :
                 {Sounds(trainer1Greeting), Sounds(trainer2Greeting).first(2), Sounds(trainer1Swap),
                  Sounds(trainer2Swap), Sounds(trainer1Sorry), Sounds(trainer2Sorry)})
                for (const Sound line : lines) sound::stop(line);
            return say(scorecardSound);
        case Cue::idle: break;
        default:
            // A cue without lines makes him idle again, and the rest of the update runs as if none
            // had been given.
            if (const Sounds lines = linesOf(state, *control); !lines.empty())
                return say(fancy.oneOf(lines));
            state = Cue::idle;
    }

    if (currentSound && !speaks()) followUp(*control);
    if (speaks() || !theyBox(*control)) return;
    const auto& [one, two] = control->totalPunchesLanded;
    // This comes before the other remarks and goes out as a cue, once a bout: at 250 landed
    // punches for either boxer nothing happens, at 251 it does.
    if (!tooMuchPunishment && std::max(one, two) > 250) {
        tooMuchPunishment = true;
        state = Cue::stopTheFight;
    } else if (const Sounds lines = remark(*control); !lines.empty()) {
        // The flag for the remark is already set, so the line is kept here for the chosenLine case
        // to play.
        currentSound = fancy.oneOf(lines);
        state = Cue::chosenLine;
    }
}

void oCommentary::fields(Fields& f) {
    f("state", state);
    f("weirdCounter", weirdCounter);
    f("bodyCounter", bodyCounter);
    f("bodyComment", bodyComment);
    f("slipUp", slipUp);
    f("fanman", fanman);
    f("tooMuchPunishment", tooMuchPunishment);
    f("lotsOfPunches", lotsOfPunches);
    f("heavyPunches", heavyPunches);
    f("haymaker", haymaker);
    f("lotsOfHeart", lotsOfHeart);
    f("chipaway", chipaway);
    f("hateJudgeDone", hateJudgeDone);
    f("hateJudgeRound", hateJudgeRound);
    f("hateJudgeAt", hateJudgeAt);
    f("factSlot", factSlot);
}
