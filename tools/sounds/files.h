#pragma once
// Clips as files: Ogg Vorbis for the game, WAV for other programs.

#include "clip.h"

void writeWav(const std::string& path, const Clip& clip, int channels);
void writeOgg(const std::string& path, const Clip& clip, int channels, double quality);
Clip readOgg(const std::string& path, int& channels);
