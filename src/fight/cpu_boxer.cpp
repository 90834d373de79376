/*
 * Gives the computer's boxer a free state that changes nothing in him.
 */
#include "fight/cpu_boxer.h"

void CpuFreeStep(pBoxer&) {}
