#pragma once
// Where bouts are fought, and what belongs to a bout there.

#include "engine/rooms.h"

// How a bout is announced in the ring.
enum class Announcement {
    none,     // the men walk straight to their marks
    referee,  // he asks for a clean fight, and that is all
    names,    // the ring announcer reads the names first
};

struct Hall {
    RoomId room;
    bool onAir;       // commercials, titles and a host, and the roar of a paying audience
    bool commentary;  // and with it, replays
    bool large;       // a professional has his cut-man there, and swollen eyes hide more
    bool roofless;    // a man on a parachute can get in
    bool crowd;       // enough people to cheer a knockout
    Announcement announcement;
};

// Any other room, such as that of the lesson, gets a plain hall that is off the air.
const Hall& hallOf(RoomId room);
inline const Hall& currentHall() { return hallOf(currentRoom().id); }
