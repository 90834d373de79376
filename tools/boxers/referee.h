#pragma once
// The four referees: one set of poses, four men.

#include "skeleton.h"

void drawReferees(const std::vector<Pose>&, const std::string& out);
