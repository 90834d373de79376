/*
 * Fans move by amount times level: 100 at level 3 makes 300.
 */
#include "career/world/fans.h"

#include "data/career/progress.h"
#include "data/career/record.h"

void AddFans(double amount) { record.fans += amount * progress.level; }
void RemoveFans(double amount) { record.fans -= amount * progress.level; }
