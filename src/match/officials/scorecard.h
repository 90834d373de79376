#pragma once
// The scorecard: the judge's rounds, which decide the bout, and those of the broadcast's own
// scorer, which the viewers see in the breaks. It draws itself along the foot of the screen.

#include <vector>

#include "engine/instance.h"

constexpr int notScored = -4;

class oRoundPoints : public Instance {
public:
    // By round, from 0. "my" is the left boxer's.
    std::vector<int> myRoundPoints, opponentRoundPoints;
    std::vector<int> myPredictedRoundPoints, opponentPredictedRoundPoints;
    int myTotal = 0, opponentTotal = 0;
    int myPredictedTotal = 0, opponentPredictedTotal = 0;
    int ottoFavours = -1;  // whom the broadcast's scorer likes tonight; -1 nobody

    void onCreate() override;
    void onDraw() override {}
    void onDrawScreen() override;
    void fields(Fields& f) override;
};

// Both write the round that has just ended; Calculate_Points comes first.
void Score_Round(oRoundPoints& card);
void Score_Round_Predicted(oRoundPoints& card);
