// Records as data: saved, read back with checks, copied; and the files that hold them.

#include <gtest/gtest.h>
#include <sys/resource.h>
#include <sys/stat.h>

#include <csignal>

#include "engine/files.h"
#include "engine/json.h"

namespace {

struct Place {
    double nx = 0, ny = 0, s = 1;
    void fields(Fields& f) {
        f("nx", nx);
        f("ny", ny);
        // A value outside the range is moved to its nearest end when read: 99 becomes 1.8.
        f("s", s).in(0.6, 1.8);
    }
};

struct Odd {
    std::map<std::string, Place> touchLayout;
    std::map<std::string, std::vector<std::string>> map;
    // The kind of JSON value decides what is held: a number gives the double, an object the Place.
    std::array<std::variant<double, Place>, 2> meals{-1.0, -1.0};
    std::variant<bool, double> mobQuest = false;
    void fields(Fields& f) {
        f("touchLayout", touchLayout).upTo(3);
        f("map", map);
        f("meals", meals);
        f("mobQuest", mobQuest);
    }
};

TEST(Json, OddRecordsComeBackAsTheyWere) {
    Odd odd;
    odd.touchLayout["jab"] = {0.25, 0.5, 1.5};
    odd.map["hookL"] = {"buttonL1", "action"};
    odd.meals[1] = Place{1, 2, 1};
    odd.mobQuest = -1.0;
    const std::string text = toJson(odd, Layout::compact);
    EXPECT_EQ(text, R"({"touchLayout":{"jab":{"nx":0.25,"ny":0.5,"s":1.5}},)"
                    R"("map":{"hookL":["buttonL1","action"]},"meals":[-1,{"nx":1,"ny":2,"s":1}],)"
                    R"("mobQuest":-1})");
    Odd read;
    // An entry that the text does not have. It must be gone after reading, or the comparison below
    // would find it.
    read.touchLayout["gone"] = {};
    ASSERT_TRUE(fromJson(read, text));
    EXPECT_EQ(toJson(read, Layout::compact), text);
    EXPECT_EQ(toJson(clone(read)), toJson(odd));
}

TEST(Json, DamageCostsOnlyTheDamagedValue) {
    Odd odd;
    ASSERT_TRUE(fromJson(odd, R"({"touchLayout": {"a": 3, "b": {"s": 99}, "c": {}, "d": {}},
                                 "map": [], "meals": ["x", {"nx": 7}], "mobQuest": true})"));
    // Of the four entries three are left, which is also the most that upTo allows. The unusable
    // "a" does not stop "b" from being read.
    EXPECT_EQ(odd.touchLayout.size(), 3u);
    EXPECT_EQ(odd.touchLayout["b"].s, 1.8);
    // A string is neither a number nor a Place, so the default of -1 stays, while its neighbour in
    // the same array is still read.
    EXPECT_EQ(std::get<double>(odd.meals[0]), -1);
    EXPECT_EQ(std::get<Place>(odd.meals[1]).nx, 7);
    EXPECT_TRUE(std::get<bool>(odd.mobQuest));
    // A text that breaks off, or whose outermost value is no object, is refused as a whole.
    EXPECT_FALSE(fromJson(odd, "{\"mobQuest\": "));
    EXPECT_FALSE(fromJson(odd, "[1, 2]"));
}

class Files : public testing::Test {
protected:
    void SetUp() override {
        // An array and not a pointer to a literal, because mkdtemp writes the name it has chosen
        // over the six X. Each test gets a folder of its own.
        char folder[] = "/tmp/thudders-test-XXXXXX";
        files::setSaveArea(mkdtemp(folder));
    }
    void TearDown() override { std::system(("rm -r " + files::inSaveArea("")).c_str()); }
};

TEST_F(Files, WritingReplacesTheOldFileAndKeepsIt) {
    const std::string path = "savedata/slot_0.json", backup = "savedata/slot_0.backup";
    EXPECT_FALSE(files::read(path));
    EXPECT_TRUE(files::write(path, "one", backup));
    // The first write had no older file to keep, so there is no backup yet.
    EXPECT_FALSE(files::exists(backup));
    EXPECT_TRUE(files::write(path, "two", backup));
    EXPECT_TRUE(files::write(path, "three", backup));
    EXPECT_EQ(files::read(path), "three");
    // The backup goes back one write: "one" was kept when "two" came, and gave way to "two" when
    // "three" came.
    EXPECT_EQ(files::read(backup), "two");
    // Moves the file out of the way under a new ending, so "four" is written as if to an empty
    // place and the backup is left alone.
    files::setAside(path);
    EXPECT_TRUE(files::write(path, "four"));
    const std::vector<std::string> all{"slot_0.backup", "slot_0.json", "slot_0.json.damaged"};
    EXPECT_EQ(files::list("savedata"), all);
    // The filter looks at the end of the name, so "slot_0.json.damaged" does not count.
    EXPECT_EQ(files::list("savedata", ".json").size(), 1u);
}

TEST_F(Files, AFailedWriteLeavesEverythingAsItWas) {
    ASSERT_TRUE(files::write("old", "text"));
    // No file may grow beyond four bytes: as on a disk that is full.
    std::signal(SIGXFSZ, SIG_IGN);
    rlimit before{};
    getrlimit(RLIMIT_FSIZE, &before);
    // Lowers just the soft limit. An ordinary process could not raise the hard one again, and the
    // limit applies to the whole test program.
    const rlimit full{4, before.rlim_max};
    setrlimit(RLIMIT_FSIZE, &full);
    EXPECT_FALSE(files::write("old", "new and longer", "kept"));
    EXPECT_FALSE(files::write("other", "new and longer"));
    setrlimit(RLIMIT_FSIZE, &before);
    EXPECT_EQ(files::read("old"), "text");
    // Neither the backup "kept", nor "other", nor a half-written file may be left behind.
    EXPECT_EQ(files::list(""), std::vector<std::string>{"old"});

    EXPECT_FALSE(files::write("old/inside", "a file is no folder"));
    // A pipe has a name in the folder like a file but is none. Opening one to write can also wait
    // forever for a reader.
    ASSERT_EQ(mkfifo(files::inSaveArea("pipe").c_str(), 0600), 0);
    EXPECT_FALSE(files::write("pipe", "only files are replaced"));
}

TEST(FileNames, OnlyPlainOnesAreTaken) {
    EXPECT_TRUE(files::isPlainName("1234.tape"));
    for (const char* name : {"", ".", "..", "../x", "/etc/passwd", "a/b", "a\\b"}) {
        EXPECT_FALSE(files::isPlainName(name)) << name;
    }
}

TEST_F(Files, ServeOneGameAtATime) {
    EXPECT_TRUE(files::holdSaveArea());
    // The second call comes from the same process, so even there the first hold counts.
    EXPECT_FALSE(files::holdSaveArea());
}

}  // namespace
