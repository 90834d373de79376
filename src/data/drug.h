#pragma once
// What a boxer may have in his blood, one at a time.

// In the order in which shops sell them; careers store these numbers.
enum class Drug { none = -1, stanozolol, ephedrine, growthHormone, nandrolone, epo };
inline constexpr int drugKinds = 5;

// The drug of one side of the bout: 0 player one's, 1 his opponent's.
Drug& drugOf(int side);
