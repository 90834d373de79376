#include "ai/slick/finish_recover.h"

bool PugilistFinishMode(Mind&) { return false; }
bool PugilistRecoverMode(Mind&) { return false; }
int PugilistSkCuts(Mind&) { return {}; }
bool PugilistSkDropRoll(Mind&) { return false; }
