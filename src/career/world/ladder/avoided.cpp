/*
 * Keeps an unbeaten young fighter on the professional ladder and sends the trainer's mails about
 * him. AvoidedEnsure lets a new one in only when the search finds none. Whether the warning has
 * gone out is stored on the fighter himself, so a successor gets a warning of his own.
 */
#include "career/world/ladder/avoided.h"

#include <algorithm>

#include "career/mail_gate.h"
#include "career/world/ladder/ladders.h"
#include "career/world/ladder/newcomers.h"
#include "career/world/standing.h"
#include "career/world_gate.h"
#include "data/career/booking.h"
#include "data/fighter_random.h"
#include "data/ladder.h"
#include "engine/log.h"
#include "engine/random.h"

static FighterRef AvoidedFind() {
    for (const FighterRef& fighter : people.proFighter) {
        if (fighterIsAvoided(*fighter)) return fighter;
    }
    return nullptr;
}

// The lowest man without a belt makes room for him.
static void AvoidedEnter() {
    Ladder& ladder = people.proFighter;
    // Climbs from the bottom past the player's entry and past champions, since the man found here
    // is about to be replaced.
    int vacancy = lastPlace;
    while (vacancy > 0 &&
           (vacancy == playersPlace(ladder) || LadderFighterHoldsBelt(*ladder[vacancy])))
        --vacancy;
    const int place = chance.between(5, 20);
    // Brings the leaving man up to `place` and moves those between down one. The newcomer then
    // overwrites him there.
    ladderMove(ladder, vacancy, place);
    ladder[place]->ranking = vacancy;  // if he was booked, whoever moves down there steps in
    // Without the type roll his skills can't be capped or replaced. The age, skills and record set
    // below overwrite what this call rolled.
    GenerateNewAIFighter(place, false);

    Fighter& fighter = *ladder[place];
    fighter.avoided = true;
    fighter.avoidedWarned = false;
    fighter.age = chance.between(20, 24);
    fighterRandomiseSkills(fighter, 18, 24);
    fighterSetFightRecord(fighter, chance.between(15, 25), 0, 0);

    // The move may have shifted the booked man too. His ranking is brought into line with the
    // ladder, because refreshOpponent() looks him up by it.
    if (booking.hasOpponent && isProfessional()) {
        if (const FighterRef booked = ladderFindFighter(ladder, *people.fighterOpponent))
            people.fighterOpponent->ranking = booked->ranking;
    }
    // ladderMove() changes the places but not the purses that depend on them.
    LadderPursesRefresh(ladder);
    logLine("AVOIDED " + fighter.nameID + " enters the pro ladder at " + std::to_string(place));
}

void AvoidedEnsure() {
    if (!AvoidedFind()) AvoidedEnter();
}

// ---- What the trainer thinks of him ----

static void mailAbout(const Fighter& fighter, const char* key) {
    emailAddKey(senderName(Sender::trainer), key, {fighter.nameID});
}

void AvoidedWarnCheck() {
    constexpr int reach = 5;  // places above him that the player may call out
    const FighterRef avoided = isProfessional() ? AvoidedFind() : nullptr;
    if (!avoided || avoided->avoidedWarned.value_or(false)) return;
    const int player = people.fighterPlayer->ranking;
    // A smaller ranking is a better one. With the player at 20, the warning comes for a man at 15
    // or anywhere below, but not at 14.
    if (avoided->ranking == player || avoided->ranking < player - reach) return;
    avoided->avoidedWarned = true;
    mailAbout(*avoided, "EMAIL_Trainer_AvoidedWarning");
}

void AvoidedBookedEmail() {
    const Fighter& opponent = *people.fighterOpponent;
    if (fighterIsAvoided(opponent)) mailAbout(opponent, "EMAIL_Trainer_AvoidedBooked");
}

bool AvoidedResultEmail() {
    // By BoutResult
    constexpr const char* keys[] = {"EMAIL_Trainer_AvoidedLoss", "EMAIL_Trainer_AvoidedWin",
                                    "EMAIL_Trainer_AvoidedDraw"};
    const Fighter& opponent = *people.fighterOpponent;
    // Has to come before the key is chosen, so that a bout against anybody else sends nothing.
    if (!isProfessional() || !fighterIsAvoided(opponent)) return false;
    mailAbout(opponent, keys[int(lastBout.didIWin)]);
    return true;
}
