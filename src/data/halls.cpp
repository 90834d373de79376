#include "data/halls.h"

#include "data/room_names.h"

// clang-format off
static constexpr Hall halls[] = {
    //                  on air  comm.  large  roofless crowd
    {rm_streetArena,    false,  false, false, false,   false, Announcement::none},
    {rm_backyard,       false,  false, false, false,   false, Announcement::none},
    {rm_underground,    false,  false, false, false,   true,  Announcement::none},
    {rm_gymArena,       false,  false, false, false,   true,  Announcement::referee},
    {rm_matchEmpty,     false,  false, true,  true,    false, Announcement::referee},
    {rm_match,          true,   true,  true,  true,    true,  Announcement::names},
    {rm_matchDarkArena, true,   true,  true,  true,    true,  Announcement::names},
    {rm_matchCeasars,   true,   true,  true,  true,    true,  Announcement::names},
    {rm_matchAztec,     true,   true,  true,  true,    true,  Announcement::names},
    {rm_matchMSG,       true,   true,  true,  true,    true,  Announcement::names},
};
static constexpr Hall elsewhere =
    {RoomId::none,      false,  true,  true,  false,   true,  Announcement::names};
// clang-format on

const Hall& hallOf(RoomId room) {
    for (const Hall& hall : halls) {
        if (hall.room == room) return hall;
    }
    return elsewhere;
}
