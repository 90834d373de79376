/*
 * Finds the places where the game's files lie, and reads, lists, replaces and locks them. Plain
 * paths become full ones in inSaveArea(), while makeFoldersFor() and writeAll() expect paths that
 * are finished already. A write goes to a new file beside the old one; keepAs() then gives the old
 * one its second name if a backup is wanted, and a rename puts the new one in place. The save area
 * is settled at its first use and kept in one variable, so setSaveArea() has to come before that.
 */
#include "engine/files.h"

#include <dirent.h>
#include <fcntl.h>
#include <sys/file.h>
#include <sys/stat.h>
#include <unistd.h>

#include <algorithm>
#include <cerrno>
#include <cstdio>
#include <cstdlib>
#include <cstring>

#include "engine/log.h"

namespace files {

static std::string saveArea;

// Reads errno, so it has to come before any call that could change it. The result is false, so
// that a caller can report and return at once.
static bool failed(const std::string& what, const std::string& path) {
    logLine("ERROR: " + path + " " + what + ": " + std::strerror(errno));
    return false;
}

// ---- Places ----

static std::string findSaveArea() {
    // Only full paths count, or the saves would move with the folder that the game is started in.
    const char* data = std::getenv("XDG_DATA_HOME");
    if (data && data[0] == '/') return std::string(data) + "/thudders/";
    const char* home = std::getenv("HOME");
    return std::string(home ? home : "") + "/.local/share/thudders/";
}

// Beside the program, as it is built, or where it was installed.
static std::string findGameData() {
    std::string program(4096, '\0');
    // readlink() writes no zero at the end and gives -1 on failure, so the text is cut to the
    // reported length or to nothing. Without a slash, npos + 1 is 0 and the folder stays empty.
    program.resize(
        std::max<ssize_t>(readlink("/proc/self/exe", program.data(), program.size()), 0));
    const std::string folder = program.substr(0, program.rfind('/') + 1);
    const std::string built = folder + "game/";
    return access(built.c_str(), F_OK) == 0 ? built : folder + "../share/thudders/";
}

void setSaveArea(const std::string& folder) { saveArea = folder + "/"; }

std::string inSaveArea(const std::string& path) {
    if (path.starts_with('/')) return path;
    if (saveArea.empty()) saveArea = findSaveArea();
    return saveArea + path;
}

std::string inGameData(const std::string& path) {
    static const std::string folder = findGameData();
    return folder + path;
}

bool isPlainName(std::string_view name) {
    // The length 3 is given because the last of these characters is a zero, where a plain literal
    // would end.
    return !name.empty() && name != "." && name != ".." &&
           name.find_first_of(std::string_view("/\\\0", 3)) == name.npos;
}

// ---- Reading ----

bool exists(const std::string& path) { return access(inSaveArea(path).c_str(), F_OK) == 0; }

std::optional<std::string> read(const std::string& path) {
    const std::string place = inSaveArea(path);
    struct stat about {};
    if (stat(place.c_str(), &about) != 0) return {};
    std::FILE* file = S_ISREG(about.st_mode) ? std::fopen(place.c_str(), "rb") : nullptr;
    if (!file) {
        failed("can't be opened", place);
        return {};
    }
    std::string text(std::size_t(about.st_size), '\0');
    // The size from stat() is an upper bound here: files under /sys claim a whole page and give a
    // few bytes, so the text shrinks to what came.
    text.resize(std::fread(text.data(), 1, text.size(), file));
    const bool good = !std::ferror(file);
    if (!good) failed("can't be read", place);
    std::fclose(file);
    return good ? std::optional(std::move(text)) : std::nullopt;
}

std::vector<std::string> list(const std::string& folder, std::string_view ending) {
    std::vector<std::string> names;
    DIR* entries = opendir(inSaveArea(folder).c_str());
    if (!entries) return names;
    while (const dirent* entry = readdir(entries)) {
        const std::string_view name = entry->d_name;
        if (!name.starts_with('.') && name.ends_with(ending)) names.emplace_back(name);
    }
    closedir(entries);
    std::sort(names.begin(), names.end());
    return names;
}

// ---- Writing ----

static void makeFoldersFor(const std::string& path) {
    // Starts behind the root's slash. "/a/b/c.json" makes "/a" and "/a/b"; what follows the last
    // slash is not made.
    for (auto end = path.find('/', 1); end != path.npos; end = path.find('/', end + 1)) {
        mkdir(path.substr(0, end).c_str(), 0777);  // those that are missing; open() tells the rest
    }
}

static bool writeAll(const std::string& path, std::string_view text) {
    const int file = open(path.c_str(), O_WRONLY | O_CREAT | O_TRUNC | O_CLOEXEC, 0666);
    if (file < 0) return failed("can't be written", path);
    bool good = true;
    while (good && !text.empty()) {
        const ssize_t written = ::write(file, text.data(), text.size());
        if (written > 0) text.remove_prefix(std::size_t(written));
        // A short write goes on with the rest, and one that a signal interrupted is tried again.
        good = written > 0 || (written < 0 && errno == EINTR);
    }
    // The text has to reach the disk before write() renames the file, or a power cut could leave
    // the final name on an unfinished one.
    good = good && fsync(file) == 0;
    if (!good) failed("can't be written", path);
    if (close(file) != 0 && good) good = failed("can't be closed", path);
    return good;
}

// Gives the old file a second name, so that it never lacks its own; where a disk knows no second
// names, a copy.
static bool keepAs(const std::string& backup, const std::string& path) {
    // link() refuses a name that exists, so an older backup has to go first.
    if (!remove(backup)) return false;
    if (link(inSaveArea(path).c_str(), inSaveArea(backup).c_str()) == 0) return true;
    const std::optional<std::string> old = read(path);
    return old && writeAll(inSaveArea(backup), *old);
}

bool write(const std::string& path, std::string_view text, const std::string& backup) {
    const std::string place = inSaveArea(path);
    const std::string fresh = place + ".tmp";
    struct stat old {};
    if (stat(place.c_str(), &old) == 0 && !S_ISREG(old.st_mode)) {
        logLine("ERROR: " + place + " is no file that could be replaced");
        return false;
    }
    makeFoldersFor(place);
    bool good = writeAll(fresh, text);
    if (good && !backup.empty() && exists(path)) good = keepAs(backup, path);
    if (good && rename(fresh, place)) return true;
    unlink(fresh.c_str());
    return false;
}

bool holdSaveArea() {
    makeFoldersFor(inSaveArea(""));
    // Where it can't be held at all, the game must still start.
    const int folder = open(inSaveArea("").c_str(), O_RDONLY | O_CLOEXEC);
    // The folder stays open, since closing it would give up the lock. Only a lock held elsewhere
    // counts as a refusal.
    return folder < 0 || flock(folder, LOCK_EX | LOCK_NB) == 0 || errno != EWOULDBLOCK;
}

void setAside(const std::string& path) {
    std::string name = path + ".damaged";
    // rename() would replace an earlier damaged file, so the first free name is taken:
    // "a.damaged", "a.damaged2", "a.damaged3".
    for (int number = 2; exists(name); ++number) name = path + ".damaged" + std::to_string(number);
    if (rename(path, name)) logLine("ERROR: " + path + " is damaged and is now " + name);
}

bool rename(const std::string& from, const std::string& to) {
    return std::rename(inSaveArea(from).c_str(), inSaveArea(to).c_str()) == 0 ||
           failed("can't be renamed", from);
}

bool remove(const std::string& path) {
    return unlink(inSaveArea(path).c_str()) == 0 || errno == ENOENT ||
           failed("can't be deleted", path);
}

}  // namespace files
