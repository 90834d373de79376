/*
 * Keeps the fixed properties of the fight locations in one table and looks them up by room. What
 * an entry does not name keeps the default from Hall, so an entry lists only where it differs.
 * hallOf() answers for every room, with a common fallback for those outside the table, while
 * hallRooms() gives the table's rooms alone, in its order.
 */
#include "data/halls.h"

#include <algorithm>

#include "data/pictures/corner.h"
#include "data/room_names.h"
#include "data/sounds/crowd.h"

// clang-format off
static constexpr Hall halls[] = {
    {.room = rm_streetArena, .key = "Street",
     .ambience = {{a_nightambience}, {bassloop, 0.3, 0.8}}},
    {.room = rm_backyard, .key = "Park",
     .ambience = {{aDayAmbience}}, .corner = sCornerBackyard, .shines = false},  // it is sand
    {.room = rm_gymArena, .key = "Mountain",
     .crowd = true, .announcement = Announcement::referee,
     .ambience = {{undergroundCrowd}}, .corner = sCornerGym},
    {.room = rm_underground, .key = "Basement",
     .crowd = true,
     .ambience = {{undergroundCrowd}}, .corner = sCornerUnderground},
    {.room = rm_match, .key = "Court",
     .onAir = true, .commentary = true, .large = true, .roofless = true, .crowd = true,
     .announcement = Announcement::names, .host = 16, .outro = 10,
     .ambience = {{audience}}, .lamps = Lamps::stillInRounds},
    {.room = rm_matchDarkArena, .key = "Comp1",
     .onAir = true, .commentary = true, .large = true, .roofless = true, .crowd = true,
     .announcement = Announcement::names, .host = 15, .outro = 9,
     .ambience = {{audience}}, .cutmanRoom = {3, 3}, .lamps = Lamps::stillInRounds},
    {.room = rm_matchCeasars, .key = "Comp2",
     .onAir = true, .commentary = true, .large = true, .roofless = true, .crowd = true,
     .announcement = Announcement::names, .host = 12, .outro = 6,
     .ambience = {{audience}}, .cutmanRoom = {4, 5}, .lamps = Lamps::changing},
    {.room = rm_matchAztec, .key = "Comp3",
     .onAir = true, .commentary = true, .large = true, .roofless = true, .crowd = true,
     .announcement = Announcement::names, .host = 14, .outro = 8,
     .ambience = {{audience}}, .cutmanRoom = {6, 6}},
    {.room = rm_matchEmpty, .key = "Empty",
     .large = true, .roofless = true, .announcement = Announcement::referee,
     .ambience = {{emptyArena}}},
    {.room = rm_matchMSG, .key = "Def",
     .onAir = true, .commentary = true, .large = true, .roofless = true, .crowd = true,
     .announcement = Announcement::names, .host = 13, .outro = 7,
     .ambience = {{audience}}, .cutmanRoom = {2, 2}},
};
// Stands in for rooms without an entry, so callers need no check for a missing hall. It has
// commentary and a crowd but does not set onAir.
static constexpr Hall elsewhere =
    {.room = RoomId::none, .key = "",
     .commentary = true, .large = true, .crowd = true, .announcement = Announcement::names};
// clang-format on

const Hall& hallOf(RoomId room) {
    // A plain search in which the first match wins, so a second entry for the same room would
    // never be found. The reference points into static data and stays valid while the program
    // runs.
    for (const Hall& hall : halls) {
        if (hall.room == room) return hall;
    }
    return elsewhere;
}

std::array<RoomId, hallCount> hallRooms() {
    // Stops the build when an entry is added or removed without changing hallCount. Otherwise the
    // copy below would write past the array or leave rooms unset.
    static_assert(std::size(halls) == hallCount);
    std::array<RoomId, hallCount> rooms;
    std::ranges::transform(halls, rooms.begin(), &Hall::room);
    return rooms;
}
