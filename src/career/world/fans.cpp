#include "career/world/fans.h"

void AddFans(double) {}

void RemoveFans(double) {}
