#pragma once
// Television looks back on the career. Start ends it for good, and the hub with it.

#include "engine/instance.h"

class oRetirementScreen : public Instance {};
