// While hall of fame, fight tapes and credits are closed.

#include "frontend/archive_gate.h"

bool ArchiveIsOpen(Archive) { return false; }
void ArchiveEnter(oMenu&, Archive) {}
void ArchiveReturn(oMenu&) {}
bool ArchiveUpdate(oMenu&) { return false; }
bool ArchiveDraw(oMenu&) { return false; }
