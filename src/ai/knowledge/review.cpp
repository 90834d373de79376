/*
 * Judges the state that the player is in and keeps account of what the boxer has read in him.
 * PugilistUnlock is called with the key of a read: it sorts the key into a kind, counts it for the
 * round and logs the first time it occurs. Between rounds PugilistCornerAdvice turns the counts of
 * the round just ended into the key of a line for the player's corner.
 */
#include "ai/knowledge/review.h"

#include <algorithm>

#include "ai/family.h"
#include "ai/hooks.h"
#include "ai/pressure/situations.h"
#include "ai/words.h"
#include "engine/log.h"

// ---- The state you are in ----

// A slick or balanced boxer believes it only when your legs go.
bool PugilistOppHurt(Mind& ai) {
    // Being rocked convinces every style. For the others, low hitpoints do too: with a maximum of
    // 100, anything under 35.
    return isRocked(ai.you) ||
           (!PugilistSkDef(ai) && num::lt(ai.you.hitpoints, 0.35 * ai.you.maxHitpoints));
}

bool PugilistOppTired(Mind& ai) { return num::lt(ai.you.stamina, 45); }
bool PugilistPressing(Mind& ai) { return num::gt(yourStepIn(ai), 0.3); }

// ---- His reads ----

namespace {
// What a read is about: an index of `cornerActs`.
namespace Read {
// The order is fixed: the three families follow `straights` as offsets 0 to 2, the advice lines
// use the same indices, and the search for the commonest read runs from `straights` up to
// `general`.
enum { untold, straights, hooks, uppercuts, body, head, pattern, rhythm, counter, general };
}

struct ReadKind {
    std::string_view key;
    int kind;
};
}  // namespace

constexpr ReadKind namedReads[] = {
    {"levelStreak1", Read::body},   {"levelBody", Read::body},        {"levelStreak0", Read::head},
    {"splitStreak", Read::pattern}, {"levelPattern", Read::pattern},  {"rhythmRead", Read::rhythm},
    {"rhythmBeat", Read::rhythm},   {"counterWaiter", Read::counter}, {"trap", Read::straights},
    {"bodyHurt", Read::untold},     {"handsHurt", Read::untold},      {"jawHurt", Read::untold},
    {"blind", Read::untold},        {"yourBody", Read::untold},       {"setup", Read::untold},
    {"ropeADope", Read::untold},
};

// The key of a read of your punches ends in the digit of that punch, or of its family.
static int PugilistCornerKind(std::string_view key) {
    const auto beginsWith = [key](auto... words) { return (key.starts_with(words) || ...); };
    // The digit is already a family here, so "famStreak1" gives hooks. The keys below end in a
    // punch, which must first be turned into its family.
    if (beginsWith("famStreak")) return Read::straights + (key.back() - '0');
    if (beginsWith("streak", "opener", "most", "follow"))
        return Read::straights + int(PugilistFamily(AttackType(key.back() - '0')));
    if (beginsWith("cut", "sig")) return Read::untold;
    const ReadKind* named = std::ranges::find(namedReads, key, &ReadKind::key);
    // A key that is not listed is still worth a warning and counts as general.
    return named != std::end(namedReads) ? named->kind : int(Read::general);
}

static void PugilistCornerNote(Mind& ai, std::string_view key) {
    PugilistState& pug = ai.pug;
    // The counts belong to one round, so the first read of another round clears them.
    if (pug.cornerRound != ai.match.currentRound) pug.cornerActs = {};
    pug.cornerRound = ai.match.currentRound;
    const int kind = PugilistCornerKind(key);
    if (kind != Read::untold) ++pug.cornerActs[kind];
}

void PugilistUnlock(Mind& ai, std::string_view key, std::initializer_list<std::string_view> text) {
    // The note comes before the early return: a read that is repeated counts again for the corner,
    // though it is logged only once.
    PugilistCornerNote(ai, key);
    if (ai.pug.unlocked.contains(key)) return;
    ai.pug.unlocked.emplace(key);
    std::string line = "PUGILIST " + ai.me.fighter->nameID + " has you figured out (round " +
                       std::to_string(ai.match.currentRound) + "): ";
    for (const std::string_view piece : text) line += piece;
    logLine(line);
}

void PugilistUnlock(Mind& ai, std::string_view key, std::string_view text) {
    PugilistUnlock(ai, key, std::initializer_list<std::string_view>{text});
}

// ---- What your corner has seen of them ----

std::string PugilistCornerAdvice(pBoxer& boxer) {
    constexpr const char* advice[] = {
        "",
        "D_Corner_PugilistReadsStraights",
        "D_Corner_PugilistReadsHooks",
        "D_Corner_PugilistReadsUppercuts",
        "D_Corner_PugilistReadsBody",
        "D_Corner_PugilistReadsHead",
        "D_Corner_PugilistReadsPattern",
        "D_Corner_PugilistReadsRhythm",
        "D_Corner_PugilistReadsCounter",
        "D_Corner_PugilistReadsGeneral",
    };
    std::optional<Mind> ai = mindOf(boxer);
    if (!ai || !PugilistActive(boxer)) return "";
    if (ai->hasPlan && PugilistPFDesperate(*ai)) return "D_Corner_PugilistDesperate";
    // The number has already risen at the bell: after round 3 it is 4, and notes marked 3 are the
    // fresh ones. Older notes give no advice.
    if (ai->pug.cornerRound != ai->match.currentRound - 1) return "";

    // Once is chance; and your trainer would rather tell you something that you can change.
    const auto& notes = ai->pug.cornerActs;
    // General reads are left out of the search, so two hooks beat five general ones. In a tie the
    // earlier kind wins.
    const auto most =
        std::max_element(notes.begin() + Read::straights, notes.begin() + Read::general);
    if (*most >= 2) return advice[most - notes.begin()];
    return notes[Read::general] >= 2 ? advice[Read::general] : "";
}
