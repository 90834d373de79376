#include "career/computer/inbox.h"

#include "career/hub/hub.h"
#include "engine/fields.h"

void InboxScreen::fields(Fields& f) {
    f("emailMainIndex", emailMainIndex);
    f("selection", selection);
}

void updateInbox(oCareer& hub) {
    if (hub.keyBack) hub.backToMenu();
}

void drawInbox(oCareer&) {}
