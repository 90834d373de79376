#include "shell/transition.h"

#include <gtest/gtest.h>

#include "data/room_names.h"
#include "engine/frame.h"
#include "engine/world.h"

TEST(Transition, CoversChangesTheRoomAndUncovers) {
    Transition(rm_aftermatch);
    Transition(rm_menu);  // one wipe is one committed change
    ASSERT_EQ(count<oTransition>(), 1);
    int covering = 0, uncovering = 0;
    for (; exists<oTransition>() && covering + uncovering < 200; runFrame())
        ++(inRoom(rm_aftermatch) ? uncovering : covering);
    EXPECT_TRUE(inRoom(rm_aftermatch));
    EXPECT_EQ(covering, 42);  // 16 sizes, and 25 columns that begin one after the other
    EXPECT_EQ(uncovering, 42);
}

TEST(Transition, WithoutSuchARoomNothingChanges) {
    const RoomId before = currentRoom().id;
    Transition(RoomId(4711));
    for (int frame = 0; frame < 100; ++frame) runFrame();
    EXPECT_TRUE(inRoom(before));
    EXPECT_FALSE(exists<oTransition>());
}
