/*
 * Retires fighters by age and fills their places. retire() takes the belts, closes the gap, puts
 * in a newcomer and hands the belts on, in that order. The yearly sweep collects the newcomers and
 * reports the leavers in one mail.
 */
#include "career/world/ladder/retirements.h"

#include <utility>

#include "career/mail_gate.h"
#include "career/world/ladder/ladders.h"
#include "career/world/ladder/newcomers.h"

static constexpr int retirementAge = 36;

int fighterCareerAge(const Fighter& fighter) { return fighter.age + fighter.careerYearsLost; }

static FighterRef retire(Ladder& ladder, int place) {
    std::vector<int> belts;
    // Taken off before he is replaced, or the belts would leave with him.
    for (int& belt : ladder[place]->belt) {
        if (belt != noBelt) belts.push_back(std::exchange(belt, noBelt));
    }
    const int player = playersPlace(ladder);
    // Keeps the player from moving up for free. If 5 retires with the player at 20, those at 6 to
    // 19 move up and the newcomer gets 19. Below the player the gap closes down to the last place.
    const int vacancy = place < player ? player - 1 : lastPlace;
    ladderMove(ladder, place, vacancy);
    ladder[vacancy]->ranking = place;  // if he was booked, whoever moves up there steps in
    if (&ladder == &people.proFighter)
        GenerateNewAIFighter(vacancy);
    else
        GenerateNewAIFighterBK(vacancy);
    // Comes after the newcomer is in, so the ladder is complete when the belts find new holders.
    LadderHandOffBelts(ladder, belts, player);
    return ladder[vacancy];
}

FighterRef ProLadderRetire(int place) { return retire(people.proFighter, place); }

// From the bottom up, so that those who move up have been looked at already.
static std::vector<FighterRef> retireTheOld(Ladder& ladder) {
    std::vector<FighterRef> joiners;
    std::vector<LocArg> lines;
    for (int place = lastPlace; place >= 0; --place) {
        const Fighter& fighter = *ladder[place];
        if (place == playersPlace(ladder) || fighterCareerAge(fighter) < retirementAge) continue;
        // Written before retire(), which takes the man off the ladder that `fighter` refers into.
        lines.push_back(
            keyArg("EMAIL_Commissioner_RetiredFighter", {fighter.nameID, double(fighter.age)}));
        joiners.push_back(retire(ladder, place));
    }
    // The filter stops only the mail; the retirements have happened by then.
    if (!lines.empty() && mailIsWanted(MailFilter::retirement)) {
        emailAddKey(senderName(Sender::commissioner), "EMAIL_Commissioner_Retirements",
                    {listArg(std::move(lines))});
    }
    return joiners;
}

std::vector<FighterRef> ProcessAIRetirements() { return retireTheOld(people.proFighter); }
void ProcessAIRetirementsBK() { retireTheOld(people.bkFighter); }
