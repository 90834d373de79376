/*
 * Builds the world when the controller is created, and from then on passes updates and room starts
 * to the career's rules. makeWorld works on shared records: it clears the tuning and the bouts,
 * fills the rosters, draws the new career's chances, and only then gives out fight records. A
 * timer that winds itself up again keeps changing the opponent's mind.
 */
#include "app/game.h"

#include "career/hub_gate.h"
#include "career/mail_gate.h"
#include "career/world_gate.h"
#include "data/bout.h"
#include "data/career/body.h"
#include "data/career/booking.h"
#include "data/career/people.h"
#include "data/cast.h"
#include "data/fighter_random.h"
#include "data/new_career.h"
#include "data/roster.h"
#include "data/story_fighters.h"
#include "engine/fields.h"
#include "engine/log.h"
#include "engine/random.h"
#include "engine/world.h"
#include "fight/difficulty.h"
#include "frontend/roster/files.h"
#include "match/officials/judges.h"
#include "shell/fight_rules.h"
#include "shell/session.h"
#include "shell/settings.h"
#include "text/labels.h"

static const Placeable<oGame> placeable;

static void giveRecords(const char* whose, auto& fighters) {
    logLine(whose);
    for (const FighterRef& fighter : fighters) fighterInitialiseFightRecord(*fighter);
}

void makeWorld() {
    // The resets come before the preset and the difficulty; after them, they would wipe whatever
    // those had put into the same records.
    tuning = {};
    bout = {};
    lastBout = {};
    SetJudge();
    ApplyKnockdownPreset(1);
    ApplyDifficultyTuning();

    cast.existingFighter = quickFightRoster();
    cast.existingFighterBaseCount = int(cast.existingFighter.size());
    cast.rosterFighter = careerRoster();
    RosterMarkSaved();
    makeStoryFighters();

    // What a new career leaves as it is
    booking.thisArena = tables.arena[0];
    booking.newRef = chance.upTo(3);
    booking.urineCheckDay = chance.between(2, 4);
    booking.gearCheckDay = chance.between(2, 4);
    booking.urineCheckChance = chance.upTo(20);
    booking.gearCheckChance = chance.upTo(20);

    const bool newPlayer = settings.newPlayer;  // nothing here may change the player's settings
    InitLoad();
    settings.newPlayer = newPlayer;
    LaddersBuildNew();

    GameLocRefresh();
    ManualsLocRefresh();
    email_update();

    // Goes last, since it walks the lists as the steps above have left them; a fighter added later
    // gets no record here.
    giveRecords("---Base fighters---", cast.existingFighter);
    giveRecords("---Pro fighters---", people.proFighter);
    giveRecords("---Bare knuckle fighters---", people.bkFighter);
}

void oGame::onCreate() {
    persistent = true;
    makeWorld();
    opponentIQ.set(120);
}

void oGame::onUpdate() { careerUpdate(*this); }
void oGame::onRoomStart() { careerRoomStart(); }
void oGame::onCleanUp() { screenshot = {}; }

// Each run sets the timer for the next, so the one set in onCreate is enough to keep the changes
// coming.
void oGame::rethink() {
    rerollOpponentIQ();
    opponentIQ.set(120);
}

void oGame::fields(Fields& f) {
    f("heartDamageTimerInit", heartDamageTimerInit);
    f("heartDamageTimer", heartDamageTimer);
}
