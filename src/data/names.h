#pragma once
// Names for made-up fighters: a first name, and a surname joined of two halves. Any two halves read
// as one name.

#include <string>

struct RandomName {
    std::string text;
    int soundFirst, soundMiddle, soundLast;  // the announcer's clips of the three pieces
};
RandomName randomName();
