/*
 * Learns your habits from weighted counts that fade, and says when one is strong enough to suspect
 * or to be sure of. The total is summed anew after every change to the counts, since the shares
 * are taken from it. Between rounds the review folds the plain round counts into the weighted ones
 * and empties them. A rhythm learns a length instead, from a running mean and the usual distance
 * from it.
 */
#include "ai/knowledge/tally.h"

#include <algorithm>
#include <numeric>

#include "ai/words.h"

// A sharp boxer learns twice as fast as a dull one.
static double weightOfASight(const Mind& ai) { return 0.6 + 0.6 * smarts(ai); }

static void addUp(PugilistTally& tally) {
    tally.total = std::accumulate(tally.counts.begin(), tally.counts.end(), 0.0);
}

void PugilistTallyAdd(const Mind& ai, PugilistTally& tally, int bucket) {
    // The fading comes first, so the new sight counts in full. An old one is worth half after
    // about 46 more.
    for (double& count : tally.counts) count *= 0.985;
    tally.counts[bucket] += weightOfASight(ai);
    addUp(tally);
    ++tally.roundCounts[bucket];
}

// On a tie the lowest bucket wins, and an empty tally gives 0, so look at the total first.
int PugilistTallyTop(const PugilistTally& tally) {
    return int(std::ranges::max_element(tally.counts) - tally.counts.begin());
}

double PugilistShare(const PugilistTally& tally, int bucket) {
    return num::gt(tally.total, 0) ? tally.counts[bucket] / tally.total : 0;
}

static int topWithAtLeast(const PugilistTally& tally, double total, double count, double share) {
    if (num::lt(tally.total, total)) return -1;
    const int top = PugilistTallyTop(tally);
    return num::ge(tally.counts[top], count) && num::ge(PugilistShare(tally, top), share) ? top
                                                                                          : -1;
}

int PugilistSuspectTop(const PugilistTally& tally) { return topWithAtLeast(tally, 4, 3, 0.5); }
// Sure asks for more sights but a smaller share: 5 out of 12 is enough here, though not for
// PugilistSuspectTop.
int PugilistSureTop(const PugilistTally& tally) { return topWithAtLeast(tally, 8, 5, 0.4); }

// The bout's average keeps a habit alive through a quiet round.
void PugilistTallyReview(PugilistTally& tally) {
    ++tally.rounds;
    for (int bucket = 0; bucket < tally.buckets; ++bucket) {
        double& count = tally.counts[bucket];
        tally.fight[bucket] += tally.roundCounts[bucket];
        // fight already holds this round. In the second review a count of 4, with 6 seen this
        // round and 10 in the bout, becomes 3 + 6 + 2.5 = 11.5.
        count = 0.75 * count + tally.roundCounts[bucket];
        if (tally.rounds >= 2) count += 0.5 * tally.fight[bucket] / tally.rounds;
        tally.roundCounts[bucket] = 0;
    }
    addUp(tally);
}

void PugilistRhythmAdd(const Mind& ai, PugilistRhythm& rhythm, double sample) {
    rhythm.n += weightOfASight(ai);
    if (num::eq(rhythm.mean, 0)) {
        rhythm.mean = sample;
        rhythm.dev = sample / 2;
        return;
    }
    // Early samples move it a lot, later ones never by less than a tenth, so it keeps following
    // you. dev goes first, to be measured from the mean as it was before this sample.
    const double gain = 1 / num::clamp(rhythm.n, 1, 10);
    moveToward(rhythm.dev, std::abs(sample - rhythm.mean), gain);
    moveToward(rhythm.mean, sample, gain);
}

bool PugilistRhythmSure(const PugilistRhythm& rhythm) {
    return num::ge(rhythm.n, 5) && num::le(rhythm.dev, 0.35 * rhythm.mean);
}
