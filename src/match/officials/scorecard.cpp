/*
 * Keeps two cards of the bout, the judge's and the one predicted by the broadcast's scorer, and
 * draws one of them as a strip along the bottom of the screen. At the bell Score_Round fills the
 * first and Score_Round_Predicted the second. They must run in that order, because the log line of
 * the second reads the judge's points for the same round. The strip only reads the cards and
 * totals, and picks the card by the state of the match.
 */
#include "match/officials/scorecard.h"

#include <algorithm>
#include <cmath>
#include <string>

#include "activities/sparring_gate.h"
#include "data/bout.h"
#include "data/palette.h"
#include "data/pictures/displays.h"
#include "data/pictures/interface.h"
#include "data/tuning.h"
#include "engine/fields.h"
#include "engine/log.h"
#include "engine/random.h"
#include "engine/screen.h"
#include "engine/world.h"
#include "fight/boxer.h"
#include "input/touch_pad.h"
#include "match/control.h"
#include "match/officials/judges.h"
#include "match/screens/stats_report.h"
#include "match/tapes/reel.h"
#include "shell/fight_rules.h"
#include "text/draw_text.h"

void oRoundPoints::onCreate() {
    // Round 1 is at index 0, and every entry starts as notScored so that the strip can tell an
    // unboxed round from a scored one. A bout of 12 rounds gets 14 entries.
    for (auto* const card : {&myRoundPoints, &opponentRoundPoints, &myPredictedRoundPoints,
                             &opponentPredictedRoundPoints})
        card->assign(bout.numberOfRounds + 2, notScored);
    if (chance.real(0, 1) < tuning.ottoFavourChance) ottoFavours = chance.upTo(1);
}

void oRoundPoints::fields(Fields& f) {
    f("myRoundPoints", myRoundPoints);
    f("opponentRoundPoints", opponentRoundPoints);
    f("myPredictedRoundPoints", myPredictedRoundPoints);
    f("opponentPredictedRoundPoints", opponentPredictedRoundPoints);
    f("myTotal", myTotal);
    f("opponentTotal", opponentTotal);
    f("myPredictedTotal", myPredictedTotal);
    f("opponentPredictedTotal", opponentPredictedTotal);
    f("ottoFavours", ottoFavours);
}

// ---- At the bell ----

void Score_Round(oRoundPoints& card) {
    const oControl& control = *first<oControl>();
    const auto [mine, his] = judgesScore(bout.thisJudge, roundOf(control));
    // Stores the round and adds it to the total in one go. Scoring the same round twice would
    // overwrite the entry but add to the total again.
    card.myTotal += card.myRoundPoints[control.currentRound - 1] = mine;
    card.opponentTotal += card.opponentRoundPoints[control.currentRound - 1] = his;
}

void Score_Round_Predicted(oRoundPoints& card) {
    const oControl& control = *first<oControl>();
    const int round = control.currentRound - 1;
    // The same round as the judge saw, but scored with the side drawn in onCreate, so the two
    // cards may differ.
    const auto [mine, his] = ottosScore(card.ottoFavours, roundOf(control));
    card.myPredictedTotal += card.myPredictedRoundPoints[round] = mine;
    card.opponentPredictedTotal += card.opponentPredictedRoundPoints[round] = his;
    const auto pair = [](double one, double two) {
        return LocValue::written(one) + "-" + LocValue::written(two);
    };
    logLine("round " + std::to_string(control.currentRound) + ": points " +
            pair(control.p1->pointsThisRound, control.p2->pointsThisRound) + ", " +
            tables.judges[bout.thisJudge].nameID + " " +
            pair(card.myRoundPoints[round], card.opponentRoundPoints[round]) + ", Otto " +
            pair(mine, his) + ", he favours " + std::to_string(card.ottoFavours));
}

// ---- The strip ----

constexpr double rowHeight = 22, stripTop = canvasHeight - 4 * rowHeight;
constexpr double nameX = 16, nameWidth = 160, lastColumn = 700, columnWidth = 44, narrowColumn = 27,
                 totalX = canvasWidth - 44;

// With the pad on the screen, eight rounds stand between its d-pad and its right stick, and the
// rest beyond the stick.
static double columnOf(int round, int rounds) {
    // Counted back from the right edge, so the last round is at 700 whatever the length: of 12
    // rounds the first stands at 216, clear of the names, which end at 176.
    if (!touchPadIsSeen()) return lastColumn - (rounds - 1 - round) * columnWidth;
    constexpr int between = 8;
    if (round >= between) return 612 + (round - between) * narrowColumn;
    // Centres up to eight rounds on the screen. With eight, the first is 3.5 columns or 94.5 px
    // left of the middle; with three, the second is exactly in the middle. Dividing by 2.0 keeps
    // the half column.
    return canvasWidth / 2 + (round - (std::min(rounds, between) - 1) / 2.0) * narrowColumn;
}

// What the viewers may see now: nothing while a film runs, or the cut-man works.
static bool isShown(const oControl& control) {
    // These hide the strip even when the bout is over, so they are tested first.
    if (IsStreetFight() || SparActive() || control.outroState == OutroState::titles ||
        TapeReelPlaying() || exists<oCompuBruise>())
        return false;
    return MatchState::isOver(control.state) ||
           (control.state == MatchState::corner && control.cornerGameIndex != 0);
}

void oRoundPoints::onDrawScreen() {
    const Ref<oControl> control = first<oControl>();
    if (!control || !isShown(*control)) return;

    // Between rounds the judge keeps his card to himself; amateurs needn't.
    const bool official = control->state != MatchState::corner || JudgeAmateurFight();
    struct Row {
        // A reference into the card, not a copy, so a Row must not outlive this draw.
        const std::vector<int>& rounds;
        int total;
        std::string name;
        int colour;
    };
    const Row rows[] = {
        {official ? myRoundPoints : myPredictedRoundPoints, official ? myTotal : myPredictedTotal,
         control->p1->fighter->nameID, pal::salmon},
        {official ? opponentRoundPoints : opponentPredictedRoundPoints,
         official ? opponentTotal : opponentPredictedTotal, control->p2->fighter->nameID, pal::sky},
    };

    const KeepPen kept;
    LocSetFont(Font::caps);
    constexpr Sprite bars[] = {sBoxScorecardTop, sBoxScorecardMid, sBoxScorecardBottom,
                               sBoxScorecardBottom};
    for (int bar = 0; bar < 4; ++bar)
        draw::stretched(bars[bar], 0, 0, stripTop + bar * rowHeight, canvasWidth, rowHeight);
    const auto write = [](double x, int row, Align align, int colour, const std::string& text) {
        TextShadow(x, stripTop + (row + 0.5) * rowHeight + 1, align, Align::middle, colour, black,
                   text, 1);
    };
    write(canvasWidth / 2, 0, Align::centre, white,
          Loc(official ? "UI_Score_Scorecard" : "UI_Score_PredictedScorecard"));
    write(nameX, 1, Align::left, white, Loc("UI_Score_Rounds"));
    write(totalX, 1, Align::centre, white, Loc("UI_Score_Total"));
    const int rounds = control->numberOfRounds;
    for (int round = 0; round < rounds; ++round) {
        // An even number of centred rounds falls on half pixels; rounding down puts the box and
        // its figures on whole ones.
        const double x = std::floor(columnOf(round, rounds));
        draw::stretched(sBoxRow, 0, x - 12, stripTop + rowHeight, 25, 3 * rowHeight);
        write(x, 1, Align::centre, white, std::to_string(round + 1));
        // Both sides need points before either is shown, so the marker value never reaches the
        // strip as a number.
        const bool scored =
            rows[0].rounds[round] != notScored && rows[1].rounds[round] != notScored;
        for (int i : {0, 1}) {
            const int his = rows[i].rounds[round], other = rows[1 - i].rounds[round];
            // Who won a round has it in his colour.
            const int colour = !scored || his < other ? pal::mist
                               : his > other          ? rows[i].colour
                                                      : white;
            write(x, 2 + i, Align::centre, colour, scored ? std::to_string(his) : "-");
        }
    }
    for (int i : {0, 1}) {
        TextScrollFit(nameX, stripTop + (2 + i) * rowHeight + 2, nameWidth, rows[i].colour,
                      rows[i].name, black);
        // Here white marks the man who is behind. The leader is gold, and with level totals both
        // are.
        write(totalX, 2 + i, Align::centre, rows[i].total < rows[1 - i].total ? white : pal::gold,
              std::to_string(rows[i].total));
    }
}
