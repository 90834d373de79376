#pragma once
// The four referees: one set of poses, four men.

#include <string>

void drawReferees(const std::string& poses, const std::string& out);
