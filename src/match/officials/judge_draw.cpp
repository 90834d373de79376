/*
 * Picks the judge's number for the next bout and stores it in the shared `bout`. SetJudge tries
 * the title judge first, with a threshold of 35 instead of 1 when bias is asked for and
 * JudgeBeltFavourite finds a belt, and otherwise draws by the weights in the tables.
 */
#include "match/officials/judge_draw.h"

#include <algorithm>

#include "data/bout.h"
#include "data/career_people.h"
#include "data/career_record.h"
#include "engine/random.h"
#include "shell/session.h"

int JudgeBeltFavourite() {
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
    constexpr int title = 4;
    const int titleChance = titleBias && JudgeBeltFavourite() != -1 ? 35 : 1;
    bout.thisJudge = title;
    if (chance.upTo(99) < titleChance) return;

    // Stays in force if the draw outlasts all the weights.
    bout.thisJudge = 0;
    double draw = chance.real(0, 99);
    for (std::size_t i = 0; i < tables.judges.size(); ++i) {
        if (draw < tables.judges[i].weight) {
            bout.thisJudge = int(i);
            return;
        }
        draw -= tables.judges[i].weight;
    }
}
