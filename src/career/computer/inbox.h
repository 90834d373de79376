#pragma once
// The player reads his mail, deletes it, and chooses what he wants no more of.

class Fields;
class oCareer;

struct InboxScreen {
    int emailMainIndex = 0;  // the tab: 0 mails, 1 filters
    int selection = 0;       // the mail under the cursor

    void fields(Fields& f);
};

void updateInbox(oCareer& hub);
void drawInbox(oCareer& hub);
