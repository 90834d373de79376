/*
 * Checks the wipe between two rooms: an oTransition covers the screen frame by frame, changes the
 * room once it is covered, uncovers it and then goes away. A request made while one is running is
 * ignored.
 */
#include "shell/transition.h"

#include <gtest/gtest.h>

#include "engine/frame.h"
#include "engine/world.h"

constexpr RoomId ring{901}, corridor{902};

TEST(Transition, CoversChangesTheRoomAndUncovers) {
    ASSERT_TRUE(addRooms("room 901 ring 800 450\nroom 902 corridor 800 450"));
    Transition(ring);
    Transition(corridor);  // one wipe is one committed change
    ASSERT_EQ(count<oTransition>(), 1);
    int covering = 0, uncovering = 0;
    // The limit of 200 ends the loop if the wipe never does.
    for (; exists<oTransition>() && covering + uncovering < 200; runFrame())
        ++(inRoom(ring) ? uncovering : covering);
    EXPECT_TRUE(inRoom(ring));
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
