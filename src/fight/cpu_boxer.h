#pragma once
// The standard computer opponent: what it does in its free state.

class pBoxer;

void CpuFreeStep(pBoxer& boxer);
