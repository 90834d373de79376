#pragma once
// What the career's rules ask of the player's inbox.

#include <string>
#include <string_view>

void emailAddKey(const std::string& sender, std::string_view key);
