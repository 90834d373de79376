/*
 * Resets the records of a career one after another by replacing each with a default one, then
 * fills in what a new career draws at random. What should outlive a career has to be named in the
 * call that renews its record; a member added later is reset unless it is named too.
 */
#include "data/new_career.h"

#include <cstdio>

#include "career/world_gate.h"
#include "data/career/body.h"
#include "data/career/booking.h"
#include "data/career/calendar.h"
#include "data/career/economy.h"
#include "data/career/inbox.h"
#include "data/career/mob.h"
#include "data/career/people.h"
#include "data/career/progress.h"
#include "data/career/record.h"
#include "data/career/story.h"
#include "data/career/training.h"
#include "data/cast.h"
#include "engine/clock.h"
#include "engine/log.h"
#include "engine/random.h"
#include "shell/settings.h"

// Begins a record anew, but for the members that outlive a career.
template <class Record, class... Members>
static void renew(Record& record, Members Record::*... kept) {
    // The kept members are copied into the fresh record first, as the last assignment overwrites
    // the old one whole. With none named, everything is reset.
    Record fresh;
    ((fresh.*kept = record.*kept), ...);
    record = fresh;
}

static std::string newCareerID() {
    char id[64];
    // The random number tells apart careers begun at the same clock time.
    std::snprintf(id, sizeof id, "%.8f_%d", gameClock.date(), chance.upTo(999999));
    return id;
}

void InitLoad() {
    logLine("Loading initialised, variables reset");
    renew(people, &People::myName, &People::proFighter, &People::bkFighter);
    // Only after the renewal, which would drop these new fighters again.
    people.fighterOpponent = newFighter("Opponent");
    people.fighterPlayer = newFighter("Player");
    people.careerID = newCareerID();

    renew(calendar, &Calendar::startYear);
    renew(progress);
    renew(record);
    renew(inbox, &Inbox::emailMessage);

    renew(economy, &Economy::fightEnergy);
    economy.marketCode = economy.marketCodeFirst = chance.between(1000, 9999);

    renew(mob);
    // The four ranges don't overlap, so no ally comes up twice.
    mob.mobAlly = {chance.between(5, 10), chance.between(11, 20), chance.between(21, 30),
                   chance.between(55, 59)};

    renew(booking, &Booking::thisArena, &Booking::newRef, &Booking::playerIsFat,
          &Booking::urineCheckDay, &Booking::gearCheckDay, &Booking::urineCheckChance,
          &Booking::gearCheckChance);
    // Needs the new player made above and the booking already renewed.
    booking.weightToMake = people.fighterPlayer->weight;
    booking.thisRef = tables.ref[chance.upTo(3)];

    renew(body, &Body::nutritionPercent, &Body::fishCaught, &Body::fishingHeartMessage);
    renew(training, &Training::heavyBagFreestyle);
    renew(story);
    settings.newPlayer = true;

    // The story's fighters go on as they are, but this one gets his old clothes back.
    cast.crandle->bootsCol = 16;
    cast.crandle->lacesCol = 16;
    cast.crandle->wrapsCol = 0;
    cast.crandle->tattooStyle = 1;

    InitRandomBareknuckleOpponent();
    InitRandomOpponent();
}
