/*
 * Covers the screen with growing black squares, changes the room and uncovers it again. Transition
 * creates one persistent oTransition, whose single counter subImageIndex climbs while covering and
 * falls while uncovering; the drawing derives each square's size from it.
 */
#include "shell/transition.h"

#include "career/towel_boy_gate.h"
#include "data/pictures/interface.h"
#include "engine/draw.h"
#include "engine/fields.h"
#include "engine/num.h"
#include "engine/world.h"
#include "shell/session.h"

constexpr Sprite square = sTransSquare;

// The grid has one more square each way, so that it covers the edges too.
static const int columns = GUIWidth / square->width;
static const int rows = GUIHeight / square->height;

void Transition(RoomId room, bool fullCol) {
    removeTowelBoyTips();
    if (exists<oTransition>()) return;
    oTransition& wipe = create<oTransition>(0, 0, "Transition");
    wipe.targetRoom = room;
    wipe.fullCol = fullCol;
}

void oTransition::onUpdate() {
    const double step = square->rate / 60;
    if (state == 0) {
        // Each column lags one frame behind its left neighbour, so the count runs on past the
        // frames. With 8 frames and 10 columns the last column is full at 17 and the room changes
        // at 18, behind solid black.
        if (num::lt(subImageIndex, square->frames + columns)) {
            subImageIndex += step;
        } else {
            state = 1;
            goToRoom(targetRoom);
        }
    } else if (num::gt(subImageIndex, 0)) {
        // Uncovering has no lag. In that example the squares stay full from 18 down to 7, then
        // shrink together.
        subImageIndex -= step;
    } else {
        destroy();
    }
}

void oTransition::onDrawScreen() {
    const KeepPen kept;
    pen.colour = black;
    pen.alpha = 1;
    if (state == 0 && fullCol) draw::fill(rectangle(0, 0, GUIWidth, GUIHeight));
    for (int row = 0; row <= rows; ++row) {
        for (int column = 0; column <= columns; ++column) {
            const double behind = state == 0 ? column : 0;
            const double size = num::clamp(subImageIndex - behind, 0, square->frames - 1);
            draw::sprite(square, size, column * square->width, row * square->height,
                         {.tint = black});
        }
    }
}

void oTransition::fields(Fields& f) {
    f("state", state);
    f("targetRoom", targetRoom);
    f("fullCol", fullCol);
    f("subImageIndex", subImageIndex);
}
