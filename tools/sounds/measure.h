#pragma once
// How loud a clip is, whether anything is wrong with it, and how it is brought to its loudness.

#include "clip.h"

struct Measures {
    double seconds, peakDb, truePeakDb, integrated, momentary, offset, attackMs, seamDb, centroid;
    double phoneDb;  // what a small loudspeaker takes away: all below 400 Hz
    int clipped;
};

double loudness(const Clip& clip, bool loudestMoment);  // in LUFS, as in ITU-R BS.1770
Measures measure(const Clip& clip);
// Brings a clip to a loudness and keeps its true peak under the ceiling.
void master(Clip& clip, double lufs, double ceilingDb, bool loop);
