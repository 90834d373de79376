/*
 * Carries what a computer boxer has learnt of the player from one career bout to the next. Before
 * a bout, PugilistMemoryApply adds stored counts to the fresh tallies in ai.pug: a share of the
 * last meeting if there was one, otherwise a share of the blended profile of the player's bouts.
 * Afterwards PugilistMemoryStore takes a snapshot of the tallies, files it under the opponent and
 * blends it into the profile. The trainer's mails draw on the same record, which comes from
 * PugilistMemoryLoad and is changed in place, so a change lasts only once savePugilistMemory has
 * run.
 */
#include "ai/knowledge/memory.h"

#include <algorithm>

#include "ai/career_gate.h"
#include "ai/hooks.h"
#include "ai/knowledge/log_text.h"
#include "ai/knowledge/memory_file.h"
#include "ai/mode_switch.h"
#include "ai/words.h"
#include "career/mail_gate.h"
#include "data/career/people.h"
#include "data/career/record.h"
#include "data/cast.h"
#include "data/ladder.h"
#include "engine/log.h"
#include "shell/session.h"

// ---- The habits that outlast a bout ----

static std::map<std::string, PugilistTally*> PugilistMemoryBuckets(PugHabits& habits) {
    // The names are the keys in the saved file, so a renamed tally no longer finds its old counts.
    // The pointers lead into `habits` and must not outlive it.
    std::map<std::string, PugilistTally*> tallies = {
        {"punches", &habits.punches},
        {"level", &habits.level},
        {"opener", &habits.opener},
        {"afterExchange", &habits.afterExchange},
        {"afterLand", &habits.afterLand},
        {"ropes", &habits.ropes},
        {"hurt", &habits.hurt},
        {"tired", &habits.tired},
        {"guard", &habits.guard},
        {"pressure", &habits.pressure},
        {"feints", &habits.feints},
        {"counterHabit", &habits.counterHabit},
        {"counterPunch", &habits.counterPunch},
        {"waits", &habits.waits},
        {"masher", &habits.masher},
    };
    for (int punch = 0; punch < attackTypes; ++punch)
        tallies["follow" + std::to_string(punch)] = &habits.follow[punch];
    return tallies;
}

static BucketSnapshot PugilistMemorySnapshot(PugHabits& habits) {
    // Only the buckets in use are copied, so the length of a stored list is the number of buckets
    // its tally had.
    BucketSnapshot snapshot;
    for (const auto& [name, tally] : PugilistMemoryBuckets(habits))
        snapshot[name].assign(tally->counts.begin(), tally->counts.begin() + tally->buckets);
    return snapshot;
}

// It fades like anything he has seen, unless you show it again.
static void PugilistMemoryAdd(PugHabits& habits, const BucketSnapshot& snapshot, double share) {
    for (const auto& [name, tally] : PugilistMemoryBuckets(habits)) {
        if (!snapshot.contains(name)) continue;
        const std::vector<double>& stored = snapshot.at(name);
        // A stored list may be shorter or longer than the tally, so only the buckets that both
        // have are filled. The total grows with the counts to stay their sum: a stored 8 at a
        // share of 0.75 adds 6 to both.
        for (int bucket = 0; bucket < std::min(tally->buckets, int(stored.size())); ++bucket) {
            tally->counts[bucket] += stored[bucket] * share;
            tally->total += stored[bucket] * share;
        }
    }
}

static const RememberedBouts* boutsWith(const Fighter& opponent) {
    const auto& opponents = *PugilistMemoryLoad().opponents;
    const auto met = opponents.find(opponent.nameID);
    // An entry that the file left empty counts as never having met. The pointer leads into the
    // cached record, so it must not be kept past a reload.
    return met != opponents.end() && met->second ? &*met->second : nullptr;
}

// ---- Before the bout ----

bool PugilistPlayerIsChamp() {
    return record.champion[0] || record.champion[1] || record.champion[2];
}

// Drawn once for the whole career.
static double PugilistScoutTop10(const std::string& name) {
    std::optional<double>& share = PugilistMemoryLoad().scout[name];
    // The reference is to the entry itself, so the draw lands in the record. It is saved at once,
    // or a restart would draw another share.
    if (!share) {
        share = chance.real(0.5, 0.75);
        savePugilistMemory();
    }
    return *share;
}

// How much of your tapes he has studied.
static double scoutingShare(const Fighter& fighter) {
    if (!PugilistMemoryLoad().player) return 0;
    double share = fighter.ranking <= 10   ? PugilistScoutTop10(fighter.nameID)
                   : fighter.ranking <= 30 ? 0.3
                                           : 0.15;
    // These two raise a share and never lower it: against a champion, a man ranked 20th goes from
    // 0.3 to 0.7, while a top-ten man who drew 0.72 keeps it.
    if (PugilistPlayerIsChamp()) share = std::max(share, 0.7);
    if (fighterIsAvoided(fighter)) share = std::max(share, 0.75);
    return share;
}

// No tape is worth as much as having been in there with you.
void PugilistMemoryApply(Mind& ai) {
    constexpr double rematchShare = 0.75;
    if (!session.careerMode) return;
    const Fighter& fighter = *ai.me.fighter;
    const std::string who = "PUGILIST " + fighter.nameID;
    const std::string ranked = who + " (ranked " + std::to_string(fighter.ranking);
    logLine(ranked + ", IQ " + withDecimals(fighter.boxingIQ, 1) + "): smarts " +
            withDecimals(smarts(ai), 2) + " (floor " +
            withDecimals(PugilistSmartsFloor(fighter), 2) + ")");

    // This is worked out even for a rematch, so a top-ten man's share can be drawn and saved here
    // although the remembered bout then takes precedence.
    const double scouted = scoutingShare(fighter);
    if (const RememberedBouts* bouts = boutsWith(fighter)) {
        PugilistMemoryAdd(ai.pug, bouts->buckets, rematchShare);
        logLine(who + " remembers you - fight number " + std::to_string(bouts->fights + 1) +
                " between you: " + percentText(rematchShare) + " of last time");
    } else if (scouted > 0) {
        PugilistMemoryAdd(ai.pug, *PugilistMemoryLoad().player, scouted);
        logLine(ranked + ") has studied tape on you: " + percentText(scouted) + " of your habits");
    }
}

// ---- After it ----

static void blendIn(BucketSnapshot& profile, const BucketSnapshot& bout) {
    for (const auto& [name, counts] : bout) {
        std::vector<double>& known = profile[name];
        // The first bout is taken over whole, since blending it with nothing would understate the
        // habit.
        if (known.empty()) {
            known = counts;
            continue;
        }
        for (std::size_t bucket = 0; bucket < std::min(known.size(), counts.size()); ++bucket)
            moveToward(known[bucket], counts[bucket], 0.4);
    }
}

void PugilistMemoryStore(Mind& ai) {
    if (!session.careerMode) return;
    const Fighter& fighter = *ai.me.fighter;
    PugilistMemoryRecord& memory = PugilistMemoryLoad();
    // The tallies still hold whatever is left of the counts that PugilistMemoryApply added, so
    // older bouts live on in the new snapshot.
    const BucketSnapshot snapshot = PugilistMemorySnapshot(ai.pug);
    // The new entry replaces this one, so its count is carried over: after one remembered bout it
    // becomes 2, and with no usable entry it starts at 1.
    const RememberedBouts* earlier = boutsWith(fighter);
    (*memory.opponents)[fighter.nameID] =
        RememberedBouts{earlier ? earlier->fights + 1 : 1, snapshot};
    if (!memory.player) memory.player.emplace();
    blendIn(*memory.player, snapshot);
    savePugilistMemory();
    logLine("PUGILIST " + fighter.nameID + " will remember this fight");
}

// ---- The trainer's warnings ----

static void warnOnce(std::optional<bool>& sent, const char* mail) {
    // This asks whether a value is present, not whether it is true, so a stored false also counts
    // as sent.
    if (sent) return;
    sent = true;
    emailAddKey(senderName(Sender::trainer), mail);
    savePugilistMemory();
}

void PugilistCareerEmailsCheck() {
    if (!session.careerMode || record.professionalStatus != ProfessionalStatus::professional ||
        !PugilistModeOn())
        return;
    WarningsSent& sent = PugilistMemoryLoad().emails;
    if (people.fighterPlayer->ranking <= 10) warnOnce(sent.top10, "EMAIL_Trainer_PugilistTop10");
    if (PugilistPlayerIsChamp()) warnOnce(sent.champ, "EMAIL_Trainer_PugilistChamp");
}

// The rivals and the man whom everybody avoids have stories of their own.
void PugilistRematchEmail() {
    // No flag is kept for this mail, unlike the warnings above: it can come before every rematch
    // with the same man.
    if (!session.careerMode || !PugilistModeOn()) return;
    const Fighter& opponent = *people.fighterOpponent;
    const bool rival = std::ranges::any_of(
        cast.rivals, [&](const FighterRef& one) { return one->nameID == opponent.nameID; });
    if (fighterIsAvoided(opponent) || rival || !boutsWith(opponent)) return;
    const char* mail =
        chance.oneOf({"EMAIL_Trainer_PugilistRematch1", "EMAIL_Trainer_PugilistRematch2"});
    emailAddKey(senderName(Sender::trainer), mail, {opponent.nameID});
}
