#pragma once
// Where bouts are fought, and all that belongs to a bout there. A new hall is a row of halls.cpp, a
// room, its pictures and its texts.

#include <array>

#include "engine/rooms.h"
#include "engine/sound.h"
#include "engine/sprite.h"

// How a bout is announced in the ring.
enum class Announcement {
    none,     // the men walk straight to their marks
    referee,  // he asks for a clean fight, and that is all
    names,    // the ring announcer reads the names first
};

enum class Lamps { still, changing, stillInRounds };

struct Ambience {
    Sound loop = nullptr;
    double gain = 1, pitch = 1;
};

struct Hall {
    RoomId room;
    const char* key;          // ends those of its texts: "UI_Arena_...", "UI_Quick_ArenaDesc..."
    bool onAir = false;       // commercials, titles and a host, and the roar of a paying audience
    bool commentary = false;  // and with it, replays
    bool large = false;       // a professional has his cut-man there, and swollen eyes hide more
    bool roofless = false;    // a man on a parachute can get in
    bool crowd = false;       // enough people to cheer a knockout
    Announcement announcement = Announcement::none;
    int host = 0, outro = 0;  // on air: the sequences that greet the viewers and say goodbye
    Ambience ambience[2] = {};
    Sprite corner = nullptr;                 // behind the report between rounds; null: a court
    std::array<int, 2> cutmanRoom = {0, 1};  // frames of sCornerArenas, red and blue
    Lamps lamps = Lamps::still;
    bool shines = true;  // the floor mirrors the boxers
};

// Any other room, such as that of the lesson, gets a plain hall that is off the air.
const Hall& hallOf(RoomId room);
inline const Hall& currentHall() { return hallOf(currentRoom().id); }

inline constexpr int hallCount = 10;
// As players choose among them; the frames of sRings and `tables.arena` have the same order.
std::array<RoomId, hallCount> hallRooms();
