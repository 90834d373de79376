#pragma once
// The player reads his mail, deletes it, and chooses what he wants no more of.

class Fields;
class oCareer;

// A mail that is too long for its pane moves down and up by itself, until the stick takes over.
struct ReadingPane {
    enum class Phase { atTop, goingDown, atBottom, goingUp, byStick = 5 };
    static constexpr int EMAIL_SCROLL_DELAY = 180, EMAIL_SCROLL_BOTTOM_HOLD = 60;  // frames
    static constexpr double EMAIL_SCROLL_SPEED = 0.15;                             // units a frame

    double email_scroll_offset = 0, email_scroll_max = 0;
    int email_scroll_timer = 0;
    Phase email_scroll_phase = Phase::atTop;
    int email_last_selection = 0;  // the mail that these belong to

    void rewindPane();
    void scrollPane(double stick);  // one frame; -1 to 1, down
};

struct InboxScreen : ReadingPane {
    static constexpr int listTab = 0, filterTab = 1;
    static constexpr int browsing = 0, deleting = 1;
    static constexpr int max_items_on_screen = 6, margin = 2;  // rows, and those around the cursor

    int emailMainIndex = listTab;
    int emailMode = browsing;
    int emailSelected = 0;  // the answer to "Delete?": 0 yes, 1 no

    int selection = 0, old_selection = 0;    // the mail under the cursor
    int list_position = 0;                   // the first that shows
    int emailHoldTimer = 0;                  // frames for which up or down has been held
    double topOffset = 0, bottomOffset = 0;  // the arrows give way when pressed

    int filterIndex = 0;

    void fields(Fields& f);
};

void updateInbox(oCareer& hub);
void drawInbox(oCareer& hub);
