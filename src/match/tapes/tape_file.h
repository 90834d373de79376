#pragma once
// Fight tapes as files: a zlib stream, all numbers little-endian.
//
//     u16 version   u16 fps   u32 frames   u32 punch   u32 land   u16 names
//     names         UTF-8, each with a zero byte behind it
//     frames        six f32: the camera's view, bloom and chromatic; the commands; a byte 255
//     a command     u8 its kind, then its values as tapeValues lists them: a name is a u16, its
//                   place among the names; a number an f32; a colour a u32
//
// The rest of what is known of a tape stands in the library (match/tapes/tape_library.h).

#include <optional>

#include "match/tapes/tape.h"

// What is in the stream.
std::string TapePack(const TapeClip& clip);
// None for everything that isn't a whole tape. Pictures and sounds that the game doesn't have are
// left out.
std::optional<TapeClip> TapeUnpack(std::string_view body);

// The stream itself.
std::string deflated(const std::string& body);
// None when it is damaged, or far too long for a tape.
std::optional<std::string> inflated(const std::string& file);
