#include "career/screens/cash_particle.h"

void create_cash(double, double, int, double, double, double) {}
