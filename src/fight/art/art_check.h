#pragma once
// Rules hang on the boxer's pictures: how long a punch takes, when and where it lands, how far he
// staggers. Art that breaks them would leave a boxer hanging in a state, or hit thin air.

#include <string>
#include <vector>

std::vector<std::string> boxerArtFaults();

// With the first boxer of a run: tells of all faults.
void checkBoxerArt();
