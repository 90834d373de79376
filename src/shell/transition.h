#pragma once
// The wipe that covers a change of room.

#include "engine/instance.h"

class oTransition : public Instance {};
