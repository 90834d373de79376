#pragma once
// Somebody who reads the screen after every frame, and prints what is wrong with its words. He
// judges the place only of texts that stand still: on its way in or out a text may be anywhere.

#include <string>

// `where` begins each line that he prints. With a folder he also leaves there a picture of each
// fault and of each look() that shows new words, and a list of all that he has read.
void beginProofreading(const std::string& where, const std::string& folder);
int faultsFound();

inline bool textsRoll = false;  // through the canvas, from its foot to its head

void look(int frames = 20);  // lets the screen come to rest
void complain(const std::string& fault);
