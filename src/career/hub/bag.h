#pragma once
// The player's bag before a bout: he uses what is in it, or throws it away.

#include "engine/sprite.h"

class Fields;
class oCareer;

struct BagTab {
    enum class Page { useOrDiscard, discard, notice };

    int inventoryIndex = 0;
    Page inventoryConfirmPage = Page::useOrDiscard;  // of the prompt

    void fields(Fields& f);
};

bool PreGameInventoryNeverUsable(int item);
const char* PreGameInventoryNoticeKey(int item);  // why it can't be used now; null: it can

void updateBag(oCareer& hub);
void drawBag(oCareer& hub);
Rect bagSlotPlace(int slot);
