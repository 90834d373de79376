/*
 * Chooses who scores a bout, turns what each boxer did in a round into points, and turns the
 * points into a score of ten for the winner. Calculate_Points must run first, then roundOf takes
 * the copy that judgesScore or ottosScore works on, and Reset_Points clears the tallies last.
 * Plain rounds fall back on Judge; the other judges differ in how they read the close ones. Much
 * of it draws from `chance`, so asking twice about the same round can give two answers.
 */
#include "match/officials/judges.h"

#include <algorithm>
#include <cmath>

#include "ai/hooks.h"
#include "data/bout.h"
#include "data/career/booking.h"
#include "data/career/people.h"
#include "data/career/record.h"
#include "data/tuning.h"
#include "engine/num.h"
#include "engine/random.h"
#include "fight/boxer.h"
#include "match/control.h"
#include "shell/session.h"

// ---- Who scores the bout ----

int JudgeBeltFavourite() {
    // Outside a career no belts count. With a belt on both sides the lower ranking number wins,
    // and equal numbers favour the player.
    if (!session.careerMode) return -1;
    const Fighter &player = *people.fighterPlayer, &opponent = *people.fighterOpponent;
    const bool his = std::ranges::count(opponent.belt, -1) < 4;
    const bool mine = std::ranges::count(record.champion, true) > 0;
    if (!mine) return his ? 1 : -1;
    if (!his) return 0;
    const bool bare = record.professionalStatus == ProfessionalStatus::bareKnuckle;
    return opponent.ranking < (bare ? player.rankingBK : player.ranking) ? 1 : 0;
}

void SetJudge(bool titleBias) {
    const int titleChance = titleBias && JudgeBeltFavourite() != -1 ? 35 : 1;
    bout.thisJudge = titleJudge;
    if (chance.upTo(99) < titleChance) return;

    bout.thisJudge = straightJudge;
    // Each weight is a slice of the range. With weights 50, 30 and 20, a draw of 65 passes the
    // first, leaves 15 and falls into the second. If the slices run out, the straight judge stays.
    double draw = chance.real(0, 99);
    for (std::size_t i = 0; i < tables.judges.size(); ++i) {
        if (draw < tables.judges[i].weight) {
            bout.thisJudge = int(i);
            return;
        }
        draw -= tables.judges[i].weight;
    }
}

// An amateur in a street bout is judged by the professionals, so SetJudgeForFight sends him on to
// SetJudge.
bool JudgeAmateurFight() {
    return record.professionalStatus == ProfessionalStatus::amateur &&
           booking.nextGame != BoutKind::street;
}

void SetJudgeForFight(bool titleBias) {
    if (JudgeAmateurFight())
        bout.thisJudge = chance.between(firstAmateur, lastAmateur);
    else
        SetJudge(titleBias);
}

// ---- What the punches are worth ----

Round roundOf(const oControl& control) {
    // A copy, so the judges can't change the boxers. The tally is copied whole, and the members
    // below are those that have to be fetched elsewhere. Three warnings for holding and one
    // headbutt deduction make 2 + 1 = 3.
    Round round;
    for (int side : {0, 1}) {
        const pBoxer& boxer = control.boxerOf(side);
        BoxedRound& his = round[side];
        static_cast<BoxerTally&>(his) = boxer;
        his.boxer = boxer.fighter.get();
        his.activity = boxer.pointsLong;
        his.knockdowns = boxer.numberOfOpponentKO;
        his.rocks = control.numberOfRocks[1 - side];  // the match notes who suffered them
        // The first warning for holding is free.
        his.deductions =
            std::max(0, control.clinchWarnings[side] - 1) + control.headbuttDeductions[side];
    }
    return round;
}

// Four hooks, two uppercuts and a haymaker make 10 + 7 + 6 = 23, or 12 + 8 + 6 = 26 in pugilist
// mode.
static double hookValue() { return PugilistModeOn() ? 3 : 2.5; }
static double uppercutValue() { return PugilistModeOn() ? 4 : 3.5; }
static double powerPunches(const BoxedRound& boxer) {
    return boxer.hooksLanded * hookValue() + boxer.uppercutsLanded * uppercutValue() +
           boxer.haymakersLanded * 6;
}
static double allJabs(const BoxedRound& boxer) { return 2 * boxer.jabsLanded; }

static double punchPoints(const BoxedRound& boxer, bool bothWereDown) {
    const double counters = boxer.counterPunchesLanded * chance.real(1, 1.5);
    const double criticals = boxer.criticalPunchesLanded * chance.real(1, 1.5);
    const double jabs = PugilistModeOn() ? allJabs(boxer) * chance.real(0.875, 1.125)
                                         : boxer.jabsLanded * chance.real(0.75, 1);
    // When both went down, a knockdown adds only one point, and the punches decide. A knockdown by
    // one side alone never gets here, as Calculate_Points settles that round itself.
    const double knockdowns = bothWereDown ? boxer.knockdowns : 0;
    return (counters + criticals + jabs + boxer.rocks * 20 + powerPunches(boxer) +
            boxer.straightsLanded * 2 + knockdowns) *
           boxer.activity;
}

// Only one of them went down.
static bool oneWasDown(const Round& round) {
    return (round[0].knockdowns > 0) != (round[1].knockdowns > 0);
}
static bool someoneWasDown(const Round& round) {
    return round[0].knockdowns > 0 || round[1].knockdowns > 0;
}

// After a knockdown by one side the points are already the score: 10 for him, and for the other 8,
// 7 or 6 after one, two or three, never less than 6. Otherwise they are an open-ended sum that
// only serves to compare the two.
void Calculate_Points(oControl& control) {
    const Round round = roundOf(control);
    for (int side : {0, 1}) {
        double& points = control.boxerOf(side).pointsThisRound;
        if (!oneWasDown(round))
            points = punchPoints(round[side], someoneWasDown(round));
        else if (round[side].knockdowns > 0)
            points = 10;
        else
            points = std::max(6, 9 - round[1 - side].knockdowns);
    }
}

// Wipes what roundOf reads, so the round must be scored before. headbuttTotal isn't touched, which
// lets headbutts add up over the bout. The limit for holding is drawn anew and stays hidden in the
// range 4 to 6.
void Reset_Points(oControl& control) {
    for (int side : {0, 1}) {
        pBoxer& boxer = control.boxerOf(side);
        static_cast<BoxerTally&>(boxer) = {};
        boxer.numberOfOpponentKO = 0;
        boxer.pointsLong = boxer.pointsShort = 1;
    }
    control.clinchAmount = control.clinchWarnings = control.headbuttDeductions = {};
    control.clinchMaxThresh = chance.between(4, 6);
}

double CommentatorSees(Lens lens, const BoxedRound& boxer, const BoxedRound& other) {
    const double landed = boxer.punchesLanded + boxer.jabsLanded;
    switch (lens) {
        case Lens::power:
            // The hundredth of the points hardly weighs anything, but parts two boxers who are
            // otherwise level.
            return powerPunches(boxer) + boxer.criticalPunchesLanded * 2 + boxer.rocks * 25 +
                   boxer.pointsThisRound * 0.01;
        case Lens::counters:
            return boxer.counterPunchesLanded * 4 + boxer.criticalPunchesLanded * 3 +
                   powerPunches(boxer) * 0.5 + boxer.straightsLanded * 0.5 +
                   boxer.jabsLanded * 0.5 + boxer.rocks * 15;
        case Lens::workrate: return landed + boxer.punchesThrown * 0.25 + boxer.rocks * 10;
        case Lens::defence: {
            // With 40 thrown, 12 landed and 5 in jabsLanded, 40 - (12 + 10) leaves 18 misses,
            // worth 9. The floor of zero below keeps the defender from losing value.
            const double misses = other.punchesThrown - (other.punchesLanded + allJabs(other));
            return landed + 0.5 * std::fmax(0, misses) + boxer.rocks * 10;
        }
        default: return boxer.pointsThisRound;
    }
}

// ---- How they score it ----

// The score of a round that this side has won.
static Score wonBy(int side, int loser = 9) {
    Score score = {loser, loser};
    score[side] = 10;
    return score;
}

// The side whose points are below a quarter of the other's; -1: neither.
static int outclassed(const Round& round) {
    for (int side : {0, 1}) {
        if (num::lt(round[side].pointsThisRound, round[1 - side].pointsThisRound / 4)) return side;
    }
    return -1;
}

// Who is ahead; -1: nobody.
static int leads(double one, double two) {
    return num::gt(one, two) ? 0 : num::gt(two, one) ? 1 : -1;
}
static int leads(const Round& round) {
    return leads(round[0].pointsThisRound, round[1].pointsThisRound);
}

// By the book; any judge does it when the round is plain.
static Score Judge(const Round& round) {
    const int winner = leads(round);
    if (winner == -1) return {10, 10};
    // Here the loser's points are the 6 to 8 that Calculate_Points gave him, so they serve as his
    // score.
    if (oneWasDown(round)) return wonBy(winner, int(round[1 - winner].pointsThisRound));
    const bool dominant =
        outclassed(round) != -1 && num::lt(chance.real(0, 1), tuning.dominantRoundChance);
    return wonBy(winner, dominant ? 8 : 9);
}

static bool JudgeRoundIsPlain(const Round& round) {
    return someoneWasDown(round) || outclassed(round) != -1;
}

static Score JudgeCloseRound(double seenOne, double seenTwo, double evenChance = 0) {
    if (evenChance > 0 && num::lt(chance.real(0, 1), evenChance)) return {10, 10};
    const int winner = leads(seenOne, seenTwo);
    return winner == -1 ? Score{10, 10} : wonBy(winner);
}

// An error of 0.1 makes 45 to 55 out of 50. Each side is misread separately, so a narrow lead can
// turn round while a wide one survives.
static double misread(double points, double error) {
    return points * chance.real(1 - error, 1 + error);
}

static Score JudgeSloppy(const Round& round) {
    if (JudgeRoundIsPlain(round)) return Judge(round);
    const double one = misread(round[0].pointsThisRound, tuning.sloppyJudgeError);
    const double two = misread(round[1].pointsThisRound, tuning.sloppyJudgeError);
    return JudgeCloseRound(one, two, tuning.sloppyJudgeEvenChance);
}

// This judge leans to the boxer who has hair of a certain colour.
static Score biasedScore(int hairColour, const Round& round) {
    const auto hasIt = [&](int side) {
        const Fighter& boxer = *round[side].boxer;
        return boxer.hairStyle != 0 && boxer.hairCol == hairColour;
    };
    // With the hair on both heads or on neither there is nobody to lean to, and a knockdown
    // outweighs taste.
    if (hasIt(0) == hasIt(1) || someoneWasDown(round)) return Judge(round);

    const int liked = hasIt(0) ? 0 : 1;
    const int winner = leads(round);
    if (winner == -1) return {10, 10};
    const bool leans =
        outclassed(round) == -1 && num::lt(chance.real(0, 1), tuning.biasedJudgeLean);
    // The favourite takes the round if the judge leans, even from behind, or if he outclassed the
    // other; then it is 10 to 9, without the chance of an 8 that Judge gives.
    if (leans || (winner == liked && outclassed(round) != -1)) return wonBy(liked);
    // An even round is far likelier when the favourite is behind than when he leads.
    const bool even = chance.upTo(winner == liked ? 20 : 1) == 1;
    return even ? Score{10, 10} : wonBy(winner);
}

static Score JudgeTitle(const Round& round) {
    const int champion = JudgeBeltFavourite();
    if (champion == -1 || oneWasDown(round)) return Judge(round);
    const int winner = leads(round);
    const bool behind = winner == 1 - champion;
    // The champion gets a level round, one in which both went down, and seven in ten of those he
    // is losing. If he leads without knockdowns, the book applies and he can still win by two.
    if (someoneWasDown(round) || winner == -1 || (behind && num::lt(chance.real(0, 1), 0.7)))
        return wonBy(champion);
    return Judge(round);
}

// These judges add to the points of a boxer whose work is to their taste.
static Score JudgeTaste(int judge, const Round& round) {
    if (JudgeRoundIsPlain(round)) return Judge(round);
    PerSide<double> seen = {round[0].pointsThisRound, round[1].pointsThisRound};
    if (judge == jabJudge) {
        const bool pugilist = PugilistModeOn();
        const double value = pugilist ? tuning.jabJudgeJabValuePugilist : tuning.jabJudgeJabValue;
        // The middle of the range that punchPoints draws from: 0.75 to 1 gives 0.875, and twice
        // 0.875 to 1.125 gives 2. Taking it off replaces the usual worth of a jab with this
        // judge's own, so both places must change together.
        const double average = pugilist ? 2 : 0.875;  // what the points hold for half a jab
        for (int side : {0, 1}) {
            const BoxedRound& his = round[side];
            seen[side] += (allJabs(his) * value - his.jabsLanded * average) * his.activity;
        }
        return JudgeCloseRound(seen[0], seen[1]);
    }
    // The order must follow the judges' numbers from counterJudge upwards, because the difference
    // is the index.
    constexpr Lens lenses[] = {Lens::counters, Lens::workrate, Lens::defence, Lens::power};
    const Lens lens = lenses[judge - counterJudge];
    const double one = CommentatorSees(lens, round[0], round[1]);
    const double two = CommentatorSees(lens, round[1], round[0]);
    // Keeps the division below from a zero sum, and gives no bonus when neither is better.
    if (num::gt(one + two, 0) && !num::eq(one, two)) {
        const double edge = std::abs(one - two) / (one + two);
        // With 30 against 20 the edge is 10 / 50 = 0.2. Were judgeTasteClear 0.4, that would give
        // half of judgeTasteReach; from 0.4 on the bonus grows no further.
        const double boost = tuning.judgeTasteReach * std::fmin(edge / tuning.judgeTasteClear, 1);
        seen[one > two ? 0 : 1] *= 1 + boost;
    }
    return JudgeCloseRound(seen[0], seen[1]);
}

// Amateur judges only count punches.
static Score JudgeAmateur(const Round& round) {
    if (someoneWasDown(round)) return Judge(round);
    return JudgeCloseRound(round[0].punchesLanded + allJabs(round[0]),
                           round[1].punchesLanded + allJabs(round[1]));
}

// Comes after the judge's own score, so a 10 to 9 winner with one deduction ends level at 9 to 9.
static Score afterDeductions(Score score, const Round& round) {
    for (int side : {0, 1}) score[side] -= round[side].deductions;
    return score;
}

Score judgesScore(int judge, const Round& round) {
    constexpr int dyedHair = 3, darkHair = 0;  // rows of tables.hairCol
    const auto score = [&] {
        switch (judge) {
            case straightJudge: return Judge(round);
            case sloppyJudge: return JudgeSloppy(round);
            case dyedHairJudge: return biasedScore(dyedHair, round);
            case darkHairJudge: return biasedScore(darkHair, round);
            case titleJudge: return JudgeTitle(round);
            // Relies on the taste judges being numbered below firstAmateur; those from there on
            // count punches.
            default: return judge < firstAmateur ? JudgeTaste(judge, round) : JudgeAmateur(round);
        }
    };
    return afterDeductions(score(), round);
}

// `favours` is a side, or -1 for none. Its bonus works on the misread points only: a knockdown
// round keeps its points as the score, and a boxer who is outclassed on the true points loses
// whatever the bonus, though by 10 to 9 and not by two.
Score ottosScore(int favours, const Round& round) {
    if (oneWasDown(round))
        return afterDeductions({int(round[0].pointsThisRound), int(round[1].pointsThisRound)},
                               round);
    PerSide<double> seen;
    for (int side : {0, 1}) seen[side] = misread(round[side].pointsThisRound, tuning.ottoError);
    if (favours != -1) seen[favours] *= 1 + tuning.ottoFavourBonus;
    const int loser = outclassed(round);
    const int winner = loser != -1 ? 1 - loser : leads(seen[0], seen[1]);
    return afterDeductions(winner == -1 ? Score{10, 10} : wonBy(winner), round);
}
