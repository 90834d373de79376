#include "match/officials/scorecard.h"

#include "data/bout.h"
#include "engine/fields.h"
#include "engine/num.h"
#include "engine/world.h"
#include "fight/boxer.h"
#include "match/control.h"

void oRoundPoints::onCreate() {
    for (auto* const card : {&myRoundPoints, &opponentRoundPoints, &myPredictedRoundPoints,
                             &opponentPredictedRoundPoints})
        card->assign(bout.numberOfRounds + 2, notScored);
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

// Ten to the better man; what he is given for knockdowns already is a score.
static PerSide<int> score(const oControl& control) {
    const pBoxer &one = *control.p1, &two = *control.p2;
    PerSide<int> round = {10, 10};
    if (!one.numberOfOpponentKO != !two.numberOfOpponentKO)
        round = {int(one.pointsThisRound), int(two.pointsThisRound)};
    else if (num::gt(one.pointsThisRound, two.pointsThisRound))
        round[1] = 9;
    else if (num::lt(one.pointsThisRound, two.pointsThisRound))
        round[0] = 9;
    for (int side : {0, 1})
        round[side] -=
            std::max(0, control.clinchWarnings[side] - 1) + control.headbuttDeductions[side];
    return round;
}

void Score_Round(oRoundPoints& card) {
    const oControl& control = *first<oControl>();
    const auto [mine, his] = score(control);
    card.myTotal += card.myRoundPoints[control.currentRound - 1] = mine;
    card.opponentTotal += card.opponentRoundPoints[control.currentRound - 1] = his;
}

void Score_Round_Predicted(oRoundPoints& card) {
    const oControl& control = *first<oControl>();
    const auto [mine, his] = score(control);
    card.myPredictedTotal += card.myPredictedRoundPoints[control.currentRound - 1] = mine;
    card.opponentPredictedTotal += card.opponentPredictedRoundPoints[control.currentRound - 1] =
        his;
}
