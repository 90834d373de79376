#pragma once
// How a pressure fighter holds a distance without standing like a post.

#include "ai/mind.h"

// His hands in your reach: down, or up and down in spells.
enum class BandGuard { down, inSpells };

// He keeps between two distances, on your line, and walks.
void PugilistPFBandWalk(Mind& ai, double nearEdge, double farEdge, BandGuard guard);
// The same with his hands down, a little off your line.
void bandWalkOffLine(Mind& ai, double nearEdge, double farEdge);
// Small steps for a man whom the frame has left standing. Sets his speeds; the caller walks.
void PugilistPFAlive(Mind& ai);
