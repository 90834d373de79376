/*
 * Picks where a side's drug is kept and returns it for writing too.
 */
#include "data/drug.h"

#include "data/bout.h"
#include "data/career/body.h"

Drug& drugOf(int side) { return side == 0 ? body.currentDrug : bout.currentDrugP2; }
