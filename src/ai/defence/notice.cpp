#include "ai/defence/notice.h"

int PugilistPerceiveFrames(const Mind&) { return 12; }
void PugilistNotice(Mind&) {}
Level PugilistGuessLevel(Mind&) { return Level::none; }
bool PugilistReactDue(Mind&) { return false; }
bool PugilistPunchSeen(Mind&) { return false; }
