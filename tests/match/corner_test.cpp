// Between the rounds.

#include "match/screens/corner_advice.h"

#include "engine/draw.h"
#include "fight/ring.h"
#include "text/fonts.h"
#include "text/terms.h"

// Fills in the figures of one round, asks for the advice to the first corner, and expects the key
// of one text. Each text is then laid out in every language at the width of the advice box, and
// mustn't be higher than the box. English is set again after each row.
TEST_F(Ring, TheTrainerSpeaksOfWhatMattersMost) {
    struct Case {
        int downs, scored, rocks, rocked;
        double breath;
        int missed, gut, moves;
        const char* advice;
    };
    // The rows go from the gravest to the mildest: the first has every trouble at once, and the
    // knockdown wins. Neighbours mark the limits: breath 0.19 is critical and 0.2 is not, 20
    // misses still count as accurate and 21 don't, 30 are wild, and body shots or movement matter
    // from 10 on.
    const Case cases[] = {
        {1, 1, 2, 2, 0, 40, 20, 20, "KnockedDown"},
        {0, 1, 0, 1, 0, 40, 20, 20, "KnockdownScoredClean"},
        {0, 1, 1, 0, 0, 40, 20, 20, "KnockdownScoredButRocked"},
        {0, 0, 1, 0, 0, 40, 20, 20, "WeHurt"},
        {0, 0, 1, 1, 0, 40, 20, 20, "BothHurt"},
        {0, 0, 0, 1, 0, 40, 20, 20, "OpponentHurt"},
        {0, 0, 0, 0, 0.19, 40, 20, 20, "StaminaCritical"},
        {0, 0, 0, 0, 0.2, 40, 20, 20, "StaminaDropping"},
        {0, 0, 0, 0, 0.35, 40, 20, 20, "StaminaSlipping"},
        {0, 0, 0, 0, 0.55, 30, 20, 20, "MissingWildly"},
        {0, 0, 0, 0, 0.55, 29, 9, 9, "MissesOnly"},
        {0, 0, 0, 0, 1, 21, 10, 9, "MissesAndBody"},
        {0, 0, 0, 0, 1, 21, 9, 10, "MissesAndMovement"},
        {0, 0, 0, 0, 1, 21, 10, 10, "MissesBodyAndMovement"},
        {0, 0, 0, 0, 1, 20, 9, 9, "AccurateClean"},
        {0, 0, 0, 0, 1, 0, 10, 9, "AccurateButBody"},
        {0, 0, 0, 0, 1, 0, 9, 10, "AccurateButMovement"},
        {0, 0, 0, 0, 1, 0, 10, 10, "AccurateBodyAndMovement"},
    };
    for (const Case& one : cases) {
        control->numberOfTimesHitTheCanvas = {one.downs, one.scored};
        // Index 0 is the corner that gets the advice, 1 the opponent: {1, 0} gives WeHurt, {0, 1}
        // gives OpponentHurt.
        control->numberOfRocks = {one.rocks, one.rocked};
        control->missedPunches[0] = one.missed;
        control->gutShotsTaken[0] = one.gut;
        control->movementDrain[0] = one.moves;
        red->enduranceLong = one.breath;
        const std::string key = std::string("D_Corner_") + one.advice;
        EXPECT_EQ(cornerAdvice(*control, 0), key);
        for (const std::string& language : allLanguages()) {
            LocSetLanguage(language);
            LocSetFont(Font::body);
            EXPECT_LE(textSize(Loc(key), {.width = adviceWidth}).height, adviceHeight)
                << language << ": " << Loc(key);
        }
        LocSetLanguage("en");
    }
}
