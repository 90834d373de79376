/*
 * Takes a bout from the challenge to the arena. bookBout() fixes the opponent, weight and purse,
 * moves the calendar on and then sends the mails that depend on the booking. setUpNextBout() later
 * looks at the ladder again, since places may have changed in between, and picks rounds and hall.
 * callOffBout() undoes the agreements around a booking.
 */
#include "career/world/ladder/matchmaking.h"

#include <algorithm>
#include <utility>
#include <vector>

#include "ai/career_gate.h"
#include "career/mail_gate.h"
#include "career/world/bets.h"
#include "career/world/calendar.h"
#include "career/world/fight_week.h"
#include "career/world/ladder/avoided.h"
#include "career/world/ladder/ladders.h"
#include "career/world/ladder/rivals.h"
#include "career/world/mob.h"
#include "career/world/standing.h"
#include "data/bout.h"
#include "data/career/booking.h"
#include "data/career/calendar.h"
#include "data/career/economy.h"
#include "data/career/mob.h"
#include "data/career/story.h"
#include "data/room_names.h"
#include "engine/random.h"

Ladder& playersLadder() { return isProfessional() ? people.proFighter : people.bkFighter; }

int playersPlace() { return playersPlace(playersLadder()); }

// ---- Booking ----

bool isWithinReach(int place) { return place >= playersPlace() - 5; }

// Smaller places are better. From 12 the player reaches 7 and everybody below, while 6 ignores
// him. From 3 he reaches the champion at 0 but isn't the contender; from 1 he is accepted.
Challenge challenge(int place) {
    if (place == playersPlace() || !isWithinReach(place)) return Challenge::ignored;
    return place == 0 && playersPlace() > 1 ? Challenge::notTheContender : Challenge::accepted;
}

// Collects the mail for each piece of gear the man carries and draws one of them, so each true tip
// is equally likely.
int contrabandEmailPick(const Fighter& fighter) {
    constexpr std::pair<Contraband, int> tips[] = {{plasterOfParis, Mail::tipPlaster},
                                                   {paddingRemoved, Mail::tipPadding},
                                                   {ironBelt, Mail::tipBelt},
                                                   {hazeOil, Mail::tipOil}};
    std::vector<int> trueTips;
    for (const auto& [gear, mail] : tips)
        if (fighter.contraband[gear]) trueTips.push_back(mail);
    return trueTips.empty() ? -1 : chance.oneOf(trueTips);
}

// Nine times in ten the trainer has only heard a rumour.
static void warnOfMobsMan(const Fighter& opponent) {
    email_update();
    // A man who carries nothing gives -1 as well, so he too ends up with a rumour.
    int tip = chance.upTo(9) == 0 ? contrabandEmailPick(opponent) : -1;
    if (tip < 0) tip = chance.between(Mail::tipSketchyCrowd, Mail::tipGrainOfSalt);
    emailAdd(senderName(Sender::trainer), tip);
}

static void makeMobOffer(int place) {
    constexpr int offerAboutAlly[] = {Mail::throwFightOffer, Mail::beatOpponentOffer,
                                      Mail::secondThrowFightOffer, Mail::opponentPaysOffer};
    const auto offer = [](int mail) {
        email_update();
        emailAdd(senderName(Sender::paulie), mail);
    };
    // The exchange marks the title offer as made, so it goes out once. It doesn't return, and an
    // offer about an ally can follow.
    if (place == 0 && !std::exchange(mob.mobChampEmail, true)) offer(Mail::keepTitleOffer);
    // The index also picks the mail from offerAboutAlly. The first ally at this place who has had
    // no offer ends the search, so a booking opens one quest at most.
    for (const int ally : {0, 2, 1, 3}) {
        if (place != mob.mobAlly[ally] || mob.mobQuest[ally] != MobQuest::notOffered) continue;
        mob.mobQuest[ally] = MobQuest::open;
        return offer(offerAboutAlly[ally]);
    }
}

void bookBout(int place) {
    // Set first, because the weight, the purse and the mails below all read the opponent.
    people.fighterOpponent = playersLadder()[place];
    Fighter& opponent = *people.fighterOpponent;
    if (isProfessional() && opponent.mobAffiliated > 6) warnOfMobsMan(opponent);

    // Both men get the same weight: the player's present one plus the agreed change.
    booking.weightToMake = people.fighterPlayer->weight + booking.weightChangeFactor;
    opponent.weight = booking.weightToMake;
    // A copy, so later changes on the ladder don't alter what was agreed.
    booking.purseThisFight = opponent.purse;
    calendar.activeWeek += 10;
    calendar.activeDay = sunday;
    booking.hasOpponent = true;

    RefNextBoutAssign();
    if (isProfessional()) AvoidedBookedEmail();
    PugilistRematchEmail();
    if (isProfessional() && MobInvolved()) makeMobOffer(place);
}

// The stake comes back, and the mob has no wish about the next man. Vadaze will ask again.
void callOffBout() {
    // The exchange clears the booking and tells whether there was one. Without a booking, an old
    // opponent can't set vadazeWaits.
    if (std::exchange(booking.hasOpponent, false) && opponentIsVadaze()) story.vadazeWaits = true;
    if (economy.betOn) BetVoid();
    // A settled quest is no longer notOffered, so makeMobOffer() won't bring it up again.
    std::ranges::replace(mob.mobQuest, MobQuest::open, MobQuest::settled);
    mob.mobLoseChamp |= mob.mobChampEmail;
}

// ---- The night ----

void refreshOpponent() {
    if (isAmateur()) return;
    int place = std::clamp(people.fighterOpponent->ranking, 0, proFighterNum - 1);
    // Nobody can meet himself. At place 8 the man at 7 steps in; at the top it is the one at 1.
    if (place == playersPlace()) place += place == 0 ? 1 : -1;
    people.fighterOpponent = playersLadder()[place];
}

// A hall that stands twice comes up twice as often.
static void stage(int rounds, std::initializer_list<RoomId> halls) {
    booking.thisArena = chance.oneOf(halls);
    bout.numberOfRounds = rounds;
}

void setUpNextBout() {
    const BoutKind kind = booking.nextGame;
    // An amateur opponent doesn't come from a ladder, and Vadaze must not be swapped for whoever
    // stands on his place.
    const bool keepsOpponent =
        kind == BoutKind::amateur ||
        (kind == BoutKind::professional && isProfessional() && opponentIsVadaze());
    // Before the switch, since the level chosen there must go to the man who really fights.
    if (!keepsOpponent) refreshOpponent();

    switch (kind) {
        case BoutKind::street:
            // Level 0 is listed twice and comes up two times in five, the others once in five.
            people.fighterOpponent->level = chance.oneOf({0, 0, 3, 1, 2});
            return stage(10, {rm_streetArena});
        case BoutKind::bareKnuckle:
            // Level 3 comes up half the time and 0 not at all. rerollOpponentIQ() uses the level
            // to choose its bounds.
            people.fighterOpponent->level = chance.oneOf({3, 1, 2, 3});
            return stage(
                10, {rm_underground, rm_gymArena, rm_matchDarkArena, rm_backyard, rm_backyard});
        case BoutKind::amateur: return stage(5, {rm_gymArena, rm_gymArena, rm_matchEmpty});
        case BoutKind::professional:
            return stage(12, {rm_matchDarkArena, rm_matchMSG, rm_match, rm_matchCeasars});
        case BoutKind::titleShot: return stage(12, {rm_matchCeasars, rm_matchMSG});
        case BoutKind::titleDefence:
            return stage(12, {rm_matchAztec, rm_matchCeasars, rm_matchMSG});
    }
}
