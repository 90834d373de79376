#pragma once
// Texts are UTF-8. A sign is one letter of any alphabet.

#include <string>
#include <string_view>

// The sign at a place, which moves behind it. Bytes that are no UTF-8 give the sign for that.
char32_t nextSign(std::string_view text, std::size_t& at);
void appendSign(std::string& text, char32_t sign);
// Of a Latin or Cyrillic letter; any other sign stays. A Turkish i keeps its dot.
char32_t capital(char32_t sign, bool turkish);

int signCount(std::string_view text);
// From one sign to another, counted from 0; the end is cut to the text's.
std::string_view signsOf(std::string_view text, int first, int count);
// A name as it is taken from a file: its first 32 signs, without line breaks and the like.
std::string nameFromFile(std::string_view text);
