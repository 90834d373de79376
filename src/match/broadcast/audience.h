#pragma once
// The people round the ring.

#include "engine/instance.h"

class oCrowd : public Instance {};
