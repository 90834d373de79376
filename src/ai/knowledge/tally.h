#pragma once
// How he learns a habit: a tally counts which of a few things you did, and forgets slowly; a rhythm
// follows how long something takes.

#include <array>

class Fields;
struct Mind;

struct PugilistTally {
    static constexpr int mostBuckets = 7;

    int buckets = 0;
    std::array<double, mostBuckets> counts = {};    // weighted and fading
    double total = 0;                               // their sum
    std::array<int, mostBuckets> roundCounts = {};  // plain, since the last review
    std::array<int, mostBuckets> fight = {};        // plain, of all reviewed rounds
    int rounds = 0;                                 // reviews so far

    void fields(Fields& f);
};

void PugilistTallyAdd(const Mind& ai, PugilistTally& tally, int bucket);
int PugilistTallyTop(const PugilistTally& tally);  // the fullest bucket
double PugilistShare(const PugilistTally& tally, int bucket);
int PugilistSuspectTop(const PugilistTally& tally);  // -1: none
int PugilistSureTop(const PugilistTally& tally);     // -1: none
void PugilistTallyReview(PugilistTally& tally);      // between rounds

struct PugilistRhythm {
    double n = 0;     // samples, weighted
    double mean = 0;  // 0: none yet
    double dev = 0;   // their mean distance from it
};

void PugilistRhythmAdd(const Mind& ai, PugilistRhythm& rhythm, double sample);
bool PugilistRhythmSure(const PugilistRhythm& rhythm);
