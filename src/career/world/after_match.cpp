// The morning after a career bout: it goes into the books, and the fans, the opponent and the mob
// have their say.

#include "career/results_gate.h"
#include "career/screens/level_up.h"
#include "career/world/fans.h"
#include "career/world/fight_war.h"
#include "career/world/heart.h"
#include "career/world/mail.h"
#include "career/world/mob.h"
#include "career/world/standing.h"
#include "career/world_gate.h"
#include "data/career/progress.h"
#include "data/ladder.h"
#include "data/room_names.h"
#include "engine/random.h"
#include "engine/world.h"
#include "fight/ring/ring_effects.h"
#include "match/broadcast/audience.h"
#include "shell/session.h"

// A row of thumbs across the room, just outside it.
static constexpr int thumbScatter = 32;

static void thumbsUp(int spacing) {
    const Room& room = currentRoom();
    for (int x = 0; x < room.width; x += spacing)
        create_thumbs<oLikesParticle>(x, room.height + fancy.upTo(thumbScatter), 1);
}

static void thumbsDown(int spacing) {
    for (int x = 0; x < currentRoom().width; x += spacing)
        create_thumbs<oDislikesParticle>(x, -fancy.upTo(thumbScatter), 1);
}

// A cheat keeps quiet about a bout that was thrown for him.
static void winnerWrites() {
    if (lastBout.lastFightFlashKO)
        emailAddOpponentFlashKOTaunt();
    else if (isProfessional() && !mobWantsLoss() && fighterIsDirty(*people.fighterOpponent))
        emailAddOpponentGloat();
}

void careerRoomStart() {
    if (!session.careerMode || !inRoom(rm_aftermatch) || exists<oLevelUp>()) return;
    const BoutResult result = lastBout.didIWin;
    careerFightLogAdd(result);
    ladderOpponentRecord(result);
    FightWarApply();
    oLevelUp& screen = create<oLevelUp>();
    restHeart();

    const double level = progress.level;
    switch (result) {
        case BoutResult::win:
            AddFans(level * 100 + chance.between(1, 999));
            thumbsUp(16);
            screen.state = oLevelUp::Result::win;
            break;
        case BoutResult::loss:
            RemoveFans(level * 50 + chance.between(1, 99));
            thumbsDown(16);
            screen.state = oLevelUp::Result::loss;
            winnerWrites();
            break;
        case BoutResult::draw:
            AddFans(level * 30 + chance.between(1, 199));
            thumbsUp(8);
            screen.state = oLevelUp::Result::draw;
            break;
    }
    if (isProfessional() && MobActive()) mobSettlesUp(result);
}
