#pragma once
// The files that the game keeps, and those that it came with.
//
// A plain path such as "savedata/settings.json" lies in the save area, the game's own folder in the
// player's account. A path from the root, as the open and save dialogs give it, is taken as it is.
// Nothing here throws; what fails is in the log, and the game goes on.

#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace files {

bool exists(const std::string& path);

// The whole file; none when it is missing or can't be read.
std::optional<std::string> read(const std::string& path);

// The one way to write a file. Whatever happens, a power cut included, the path holds the old text
// or the new one, never half of either; missing folders are made. With `backup`, the old file stays
// under that name. False when nothing was written. Waits for the disk, so not for every frame.
bool write(const std::string& path, std::string_view text, const std::string& backup = "");

// A file whose text is damaged goes aside before anything is written in its place: the player, or
// somebody who helps him, may still save what it holds.
void setAside(const std::string& path);

bool rename(const std::string& from, const std::string& to);  // replaces what is there
bool remove(const std::string& path);                         // true also if there was nothing

// The names of the files in a folder that end like this (".tape"), by the alphabet.
std::vector<std::string> list(const std::string& folder, std::string_view ending = "");

// Whether a name that was read from a file is nothing but a file's name: no folders, no "..".
bool isPlainName(std::string_view name);

// Where things are, for libraries that open files by themselves. Both are full paths.
std::string inSaveArea(const std::string& path);
std::string inGameData(const std::string& path);  // read-only: "fonts", "sounds/bell.ogg"

// Two games would undo each other's saves. False while another one has the save area; otherwise
// this one has it until it ends.
bool holdSaveArea();

// Another save area than the player's, for tests. Before anything is read.
void setSaveArea(const std::string& folder);

}  // namespace files
