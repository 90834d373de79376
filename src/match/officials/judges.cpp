#include "match/officials/judges.h"

#include <algorithm>

#include "data/bout.h"
#include "data/career_booking.h"
#include "data/career_people.h"
#include "data/career_record.h"
#include "engine/random.h"
#include "fight/boxer.h"
#include "match/control.h"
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

bool JudgeAmateurFight() {
    return record.professionalStatus == ProfessionalStatus::amateur &&
           booking.nextGame != BoutKind::street;
}

void SetJudgeForFight(bool titleBias) {
    constexpr int firstAmateur = 10, lastAmateur = 14;
    if (JudgeAmateurFight())
        bout.thisJudge = chance.between(firstAmateur, lastAmateur);
    else
        SetJudge(titleBias);
}

static double points(const pBoxer& boxer, const pBoxer& other, int timesHeRocked) {
    if (boxer.numberOfOpponentKO && !other.numberOfOpponentKO) return 10;
    if (other.numberOfOpponentKO && !boxer.numberOfOpponentKO)
        return std::max(6, 9 - other.numberOfOpponentKO);
    return (boxer.jabsLanded + boxer.straightsLanded * 2 + boxer.hooksLanded * 2.5 +
            boxer.uppercutsLanded * 3.5 + boxer.haymakersLanded * 6 + boxer.counterPunchesLanded +
            boxer.criticalPunchesLanded + timesHeRocked * 20) *
           boxer.pointsLong;
}

void Calculate_Points(oControl& control) {
    pBoxer &one = *control.p1, &two = *control.p2;
    one.pointsThisRound = points(one, two, control.numberOfRocks[1]);
    two.pointsThisRound = points(two, one, control.numberOfRocks[0]);
}

void Reset_Points(oControl& control) {
    for (pBoxer* const boxer : {&*control.p1, &*control.p2}) {
        static_cast<BoxerTally&>(*boxer) = {.comboCounter = boxer->comboCounter,
                                            .flurryCount = boxer->flurryCount,
                                            .flurryJabRun = boxer->flurryJabRun,
                                            .flurryBlocked = boxer->flurryBlocked,
                                            .comboTimer = boxer->comboTimer};
        boxer->numberOfOpponentKO = 0;
        boxer->pointsLong = boxer->pointsShort = 1;
    }
    control.clinchAmount = control.clinchWarnings = control.headbuttDeductions = {};
    control.clinchMaxThresh = chance.between(4, 6);
}
