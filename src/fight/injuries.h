#pragma once
// How a boxer's injuries heal while he stands.

struct Fighter;
struct Injuries;

// One frame. An injury never falls below what he brought along (`lowest`, if given). One that has
// reached 100 stays, and costs his fighter the use of that part.
void InjuryUpdate(Fighter& fighter, Injuries& status, const Injuries* lowest = nullptr);
