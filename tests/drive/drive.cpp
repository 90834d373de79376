// Plays the game from a script, frame by frame: pads, touches and keys go in, pictures and state
// come out. `drive --help` lists the commands.

#include <SDL.h>

#include <algorithm>
#include <cmath>
#include <cstdio>
#include <cstdlib>
#include <ctime>
#include <filesystem>
#include <fstream>
#include <functional>
#include <iostream>
#include <map>
#include <nlohmann/json.hpp>
#include <optional>
#include <sstream>

#include "app/game_state.h"
#include "app/start.h"
#include "career/hub/state.h"
#include "data/room_names.h"
#include "engine/batch.h"
#include "engine/clock.h"
#include "engine/devices.h"
#include "engine/dialogs.h"
#include "engine/drawn_texts.h"
#include "engine/fields.h"
#include "engine/files.h"
#include "engine/frame.h"
#include "engine/life.h"
#include "engine/names.h"
#include "engine/num.h"
#include "engine/random.h"
#include "engine/rooms.h"
#include "engine/screen.h"
#include "engine/sound.h"
#include "fight/boxer/state.h"
#include "fight/match_types.h"
#include "match/tapes/tape_player.h"
#include "own_saves.h"

using Json = nlohmann::ordered_json;
using devices::PadInput;

// Where the script stands, for messages.
struct Place {
    std::string script;
    int line = 0;
};
// Set by play() for each line. fail() prints it, and include() finds files from the folder of its
// script.
static Place place;

// As a player closes it.
[[noreturn]] static void quit(int status = 0) {
    devices::quitAsked = true;
    endGame();
    std::exit(status);
}

// Never returns, so callers go on without checking again. Standard output is flushed first, so
// that what `get` printed stands before the message where both go to one place. The game is still
// ended in order, through quit(), with status 1.
[[noreturn]] static void fail(const std::string& why) {
    std::fflush(stdout);
    std::fprintf(stderr, "%s:%d: %s\n", place.script.c_str(), place.line, why.c_str());
    quit(1);
}

// ---- Time ----

// The time that frames take on the processor. As soon as somebody asks for it, each frame goes to
// the GPU, as a player's would; otherwise only those that are looked at.
struct Stopwatch {
    const clockid_t clock;
    double milliseconds = 0;
    int frames = 0;

    // Processor time in milliseconds, so time spent sleeping doesn't count: 2 s and 500000000 ns
    // give 2500.
    double now() const {
        timespec time{};
        clock_gettime(clock, &time);
        return double(time.tv_sec) * 1000 + double(time.tv_nsec) / 1e6;
    }
    double perFrame();  // since the last question
};
static Stopwatch gameThread{CLOCK_THREAD_CPUTIME_ID}, allThreads{CLOCK_PROCESS_CPUTIME_ID};
static bool isMeasured = false;

double Stopwatch::perFrame() {
    // Stays on from the first question. The frames behind that first answer ran without present(),
    // so only later answers include its cost.
    isMeasured = true;
    const double mean = frames ? milliseconds / frames : 0;
    milliseconds = frames = 0;
    return mean;
}

// Subtracting the clock at the start and adding it at the end adds the difference: from 100 to 130
// ms, the sum grows by 30. Both watches count the same frames.
static void runFrames(int frames) {
    for (Stopwatch* watch : {&gameThread, &allThreads}) {
        watch->frames += frames;
        watch->milliseconds -= watch->now();
    }
    while (frames-- > 0) {
        if (isMeasured) devices::present();
        while (gameClock.payHitStop()) sound::update();
        // The hit stop was paid in the loop above, where only the sound moves on. Those turns are
        // not counted as frames, neither by the watches nor by the limit of `until`.
        runFrame();
        sound::update();
    }
    for (Stopwatch* watch : {&gameThread, &allThreads}) watch->milliseconds += watch->now();
}

// ---- State ----

namespace {

// One text on the canvas, its left upper corner and its size. The names given in fields() are
// those that a script writes, as in texts[0].w.
struct TextSeen {
    std::string text;
    double x = 0, y = 0, w = 0, h = 0;

    void fields(Fields& f) {
        f("text", text);
        f("x", x);
        f("y", y);
        f("w", w);
        f("h", h);
    }
};

// What can be told of a tape: its frames are only counted.
struct ClipSeen {
    // viewerSeen() fills these by position. A new field in another place there than here would
    // shift the numbers that follow, and between ints the compiler says nothing.
    int frames = 0, fps = 0, punch = 0, land = 0, round = 0;
    std::array<std::string, 2> names;
    std::string downed, room;
    double date = 0;
    bool saved = false;

    void fields(Fields& f) {
        f("frames", frames);
        f("fps", fps);
        f("punch", punch);
        f("land", land);
        f("round", round);
        f("names", names);
        f("downed", downed);
        f("room", room);
        f("date", date);
        f("saved", saved);
    }
};

// Filled by position too: the clip, then index and arena.
struct ViewerSeen {
    ClipSeen clip;
    int index = 0;
    RoomId arena = RoomId::none;

    void fields(Fields& f) {
        f("clip", clip);
        f("index", index);
        f("arena", arena);
    }
};

}  // namespace

static std::vector<TextSeen> textsSeen() {
    if (!engine::isDrawing) fail("there are no texts with --no-drawing");
    // Rounds to hundredths, so that scripts compare with short numbers: 12.3456 becomes 12.35.
    const auto tidy = [](double units) { return std::round(units * 100) / 100; };
    std::vector<TextSeen> seen;
    for (const drawnTexts::Text& one : drawnTexts::onScreen()) {
        const Rect& box = one.box;
        seen.push_back({one.text, tidy(box.left), tidy(box.top), tidy(box.right - box.left),
                        tidy(box.bottom - box.top)});
    }
    return seen;
}

// Empty while no tape is being viewed. The frames are left out but for their number, so asking
// costs little even for a long tape.
static std::optional<ViewerSeen> viewerSeen() {
    if (!tapeViewer) return {};
    const TapeClip& clip = *tapeViewer->clip;
    return ViewerSeen{{int(clip.frames.size()), clip.fps, clip.punch, clip.land, clip.round,
                       clip.names, clip.downed, clip.room, clip.date, clip.saved},
                      tapeViewer->index,
                      tapeViewer->arena};
}

// textsSeen() ends the run under --no-drawing and copies all texts, so it may be called only for
// names that need it. The last form is for questions such as length(texts[0].text).
static bool asksForTexts(const std::string& name) {
    return name == "texts" || name == "length(texts)" || name.starts_with("texts[") ||
           name.starts_with("length(texts[");
}

// A few names are worked out here; the others are looked up in the game's state, with texts and
// tapeViewer added to it. An unknown name gives nothing, and the caller decides whether that is a
// failure.
static std::optional<Json> valueOf(const std::string& name) {
    // Asking also starts the count anew, so two questions in a row don't give the same answer.
    if (name == "cpu") return gameThread.perFrame();
    if (name == "allCpu") return allThreads.perFrame();
    if (name == "draws") {
        engine::submit();
        return engine::drawCalls;
    }
    if (name == "sounds") {
        Json names = Json::array();
        for (const Sound sound : sound::playing()) names.push_back(sound->name);
        return names;
    }
    Fields globals;
    gameState(globals);
    // Copies, to be read only.
    std::vector<TextSeen> texts = asksForTexts(name) ? textsSeen() : std::vector<TextSeen>();
    std::optional<ViewerSeen> viewer = viewerSeen();
    globals("texts", texts);
    globals.named("tapeViewer", viewer);
    const std::optional<std::string> value = readName(globals, name);
    return value ? std::optional(Json::parse(*value)) : std::nullopt;
}

// The compiler's words for a value, which end with its name: "... = BoxerState::slip]"
template <auto value>
static constexpr const char* wordsFor() {
    // For a number that has no name in the enum, the words end in a cast such as (BoxerState)31,
    // which matches no state's name.
    return __PRETTY_FUNCTION__;
}

// Tries the numbers from the highest down to 0, each one an instance of this template. A state
// numbered above the limit is not found, so the limit must grow with the enum. The "::" in front
// makes the whole name count: "lip" doesn't match "slip".
template <class State, int highest = 31>
static std::optional<int> numberOf(const std::string& state) {
    if (std::string_view(wordsFor<State(highest)>()).ends_with("::" + state + "]")) return highest;
    if constexpr (highest > 0) return numberOf<State, highest - 1>(state);
    return {};
}

// A bare word is a text too: expect room == rm_menu. Of a boxer, a bout or the hub it can be a
// state: until oControl.state == fighting
static Json valueFrom(const std::string& text, const std::string& name) {
    // What reads as JSON is taken as such: 5 is a number, true a boolean, "5" in quotes a text.
    // Parsing doesn't throw here, so a bare word such as rm_menu comes back as discarded and goes
    // on below.
    const Json value = Json::parse(text, nullptr, false);
    if (!value.is_discarded()) return value;
    const bool isBoxer = name.starts_with("pBoxer") && name.ends_with(".state");
    const bool isBout = name == "oControl.state", isHub = name == "oCareer.state";
    if (!isBoxer && !isBout && !isHub) return text;
    // The hub's states are searched up to 63, the others up to 31.
    const std::optional<int> number = isBoxer  ? numberOf<BoxerState>(text)
                                      : isBout ? numberOf<decltype(MatchState::fighting)>(text)
                                               : numberOf<HubState, 63>(text);
    // A misspelt state ends the run here. Left as a text it would be compared with a number, and
    // `until` would wait in vain.
    if (!number) fail("there is no state " + text);
    return *number;
}

// Numbers and booleans are compared as numbers, so true == 1 holds. Anything else can only be
// equal or not, and a text is never equal to a number.
static bool holds(const Json& is, const std::string& op, const Json& wanted) {
    const auto isNumber = [](const Json& value) { return value.is_number() || value.is_boolean(); };
    const auto number = [](const Json& value) {
        return value.is_boolean() ? double(value.get<bool>()) : value.get<double>();
    };
    if (isNumber(is) && isNumber(wanted)) {
        const double one = number(is), other = number(wanted);
        if (op == "==") return num::eq(one, other);
        if (op == "!=") return !num::eq(one, other);
        if (op == "<") return num::lt(one, other);
        if (op == "<=") return num::le(one, other);
        if (op == ">") return num::gt(one, other);
        // Only >= is left: Condition has refused unknown operators.
        return num::ge(one, other);
    }
    if (op == "==") return is == wanted;
    if (op == "!=") return is != wanted;
    // Texts have no order here, so < and its like don't hold for them.
    return false;
}

// ---- Commands ----

// What is left of a line.
struct Words {
    // Begins at the next word: each reader takes its word and the blanks after it. From "2 south
    // 5", pad() takes 2 and leaves "south 5".
    std::string rest;

    bool atEnd() const { return rest.empty(); }
    std::string text(const std::string& what) {
        // Without a blank the search gives npos, and the word is all that is left. The same guard
        // below empties the rest after the last word.
        const auto end = std::min(rest.find_first_of(" \t"), rest.size());
        const std::string word = rest.substr(0, end);
        rest.erase(0, std::min(rest.find_first_not_of(" \t", end), rest.size()));
        if (word.empty()) fail("expected " + what);
        return word;
    }
    double real(const std::string& what) {
        const std::string word = text(what);
        char* end = nullptr;
        const double value = std::strtod(word.c_str(), &end);
        // The number must fill the whole word: "5x" is refused, and so are "inf" and "nan", which
        // strtod would accept.
        if (*end || !std::isfinite(value)) fail("expected " + what + ", is " + word);
        return value;
    }
    int whole(const std::string& what, int lowest, int highest) {
        const double value = real(what);
        // Checked while still a double, so the cast below can't overflow. 1e2 passes as 100; 2.5
        // is refused.
        if (value != std::floor(value) || value < lowest || value > highest)
            fail("expected " + what + " from " + std::to_string(lowest) + " to " +
                 std::to_string(highest));
        return int(value);
    }
    int frames(int otherwise) {
        return atEnd() ? otherwise : whole("a number of frames", 0, 1000000000);
    }
    int pad() { return whole("a pad", 0, 3); }
    // The place in padButtonNames is the number of the PadInput, so table and enum must keep the
    // same order.
    PadInput button() {
        const std::string word = text("a button");
        const auto* found =
            std::find(std::begin(devices::padButtonNames), std::end(devices::padButtonNames), word);
        if (found == std::end(devices::padButtonNames)) fail("there is no button " + word);
        return PadInput(found - devices::padButtonNames);
    }
};

static void hold(Words& words) {
    const int pad = words.pad();
    // At least one button is needed: a line without any fails in button(). No frame runs here, so
    // buttons named on one line go down together.
    do devices::padButton(pad, words.button(), true);
    while (!words.atEnd());
}

static void release(Words& words) {
    const int pad = words.pad();
    // Counts only as all that is left of the line; among other words, "all" is looked up as a
    // button.
    if (words.rest == "all") {
        for (int i = 0; i < devices::padButtons; ++i) devices::padButton(pad, PadInput(i), false);
        return;
    }
    do devices::padButton(pad, words.button(), false);
    while (!words.atEnd());
}

static void press(Words& words) {
    const int pad = words.pad();
    // Everything is read before the button goes down, so a wrong count fails without having
    // touched the pad.
    const PadInput button = words.button();
    const int frames = words.frames(2);
    devices::padButton(pad, button, true);
    runFrames(frames);
    devices::padButton(pad, button, false);
    // Lets the game see the button up, so that two presses in a row are two and not one long one.
    runFrames(1);
}

static void stick(Words& words) {
    const int pad = words.pad();
    const std::string side = words.text("left or right");
    if (side != "left" && side != "right") fail("expected left or right, is " + side);
    const double x = words.real("x"), y = words.real("y");
    // l3 and r3, the clicks of the sticks, stand for the sticks themselves. Nothing here brings
    // the stick back: that takes another `stick` with 0 0.
    devices::padStick(pad, side == "left" ? PadInput::l3 : PadInput::r3, {x, y});
}

static int finger(Words& words) { return words.whole("a finger", 0, devices::touchPoints - 1); }

// As a player does it: he aims at the middle of what he reads. Of equal texts, the one on top.
static void tap(Words& words) {
    // The object replacement character, which holds the place of a button's picture in a text.
    // With it and the leading spaces removed, a script writes only the words.
    constexpr std::string_view glyph = "\uFFFC";
    std::optional<Rect> found;
    for (const drawnTexts::Text& one : drawnTexts::onScreen()) {
        std::string text = one.text;
        // Each turn erases one glyph, by its length in bytes, until none is left.
        for (std::size_t at; (at = text.find(glyph)) != text.npos;) text.erase(at, glyph.size());
        text.erase(0, text.find_first_not_of(' '));
        if (text == words.rest) found = one.box;
    }
    if (!found) fail("expected the words " + words.rest + ", they are not on the screen");
    words.rest.clear();
    devices::touchAt(0, (found->left + found->right) / 2, (found->top + found->bottom) / 2);
    // Two frames with the finger down and two after it, so the game sees both. It is finger 0, so
    // one that `touch 0` has put down is moved and lifted by this.
    runFrames(2);
    devices::touchLifted(0);
    runFrames(2);
}

// Runs no frame, and the finger stays down until `lift`.
static void touch(Words& words) {
    const int point = finger(words);
    const double x = words.real("x"), y = words.real("y");
    devices::touchAt(point, x, y);
}

static int keyNamed(const std::string& name) {
    const int code = SDL_GetKeyFromName(name.c_str());
    // SDL gives 0 for a name it doesn't know.
    if (!code) fail("there is no key " + name);
    return code;
}

static void strike(int key, int frames) {
    devices::keyChanged(key, true);
    runFrames(frames);
    devices::keyChanged(key, false);
    // One frame with the key up, so that the same key can be struck again at once.
    runFrames(1);
}

static void type(Words& words) {
    // The whole rest of the line, spaces included, arrives at once and gets a frame of its own
    // before Enter.
    devices::textTyped(words.rest);
    runFrames(1);
    strike(devices::key::enter, 1);
}

static void mouse(Words& words) {
    if (words.rest == "down" || words.rest == "up")
        return devices::mouseButton(words.rest == "down");
    const double x = words.real("x"), y = words.real("y");
    devices::mouseAt(x, y);
}

static void key(Words& words) {
    // Names may hold spaces, "Left Shift", and a number may follow.
    std::string name = words.rest;
    int frames = 2;
    // The whole name is tried first, so "Left Shift" and "Keypad 5" stay keys. SDL doesn't know
    // "Left Shift 10", so what follows the last space is the number of frames.
    if (const auto space = name.rfind(' ');
        space != name.npos && !SDL_GetKeyFromName(name.c_str())) {
        Words number{name.substr(space + 1)};
        frames = number.frames(2);
        // Cuts the number and all blanks before it: "A  5" leaves "A".
        name.resize(name.find_last_not_of(' ', space) + 1);
    }
    strike(keyNamed(name), frames);
}

static Json existing(const std::string& name) {
    const std::optional<Json> value = valueOf(name);
    if (!value) fail("there is no " + name);
    return *value;
}

static void get(Words& words) {
    do {
        const Json value = existing(words.text("a name"));
        // Printed on one line. Bytes that are not valid UTF-8 are replaced; by default dump()
        // would throw on them.
        std::printf("%s\n", value.dump(-1, ' ', false, Json::error_handler_t::replace).c_str());
    } while (!words.atEnd());
    // A program that sends commands through a pipe gets its answer at once, while the script goes
    // on.
    std::fflush(stdout);
}

static void set(Words& words) {
    const std::string name = words.text("a name");
    // Called only for its message, so that a wrong name is told apart from a wrong value.
    existing(name);
    // Without the texts and tapeViewer that valueOf() adds: those are copies, and writing to them
    // would change nothing in the game.
    Fields globals;
    gameState(globals);
    if (!writeName(globals, name, valueFrom(words.rest, name).dump()))
        fail(name + " can't be " + words.rest);
}

struct Condition {
    std::string name, op, value;

    // Both initialisers take a word from the line, and members are initialised in the order of
    // their declaration. So name must stay declared before op. The value is all the rest and may
    // hold spaces.
    explicit Condition(Words& words)
        : name(words.text("a name")), op(words.text("== != < <= > or >=")) {
        const auto known = {"==", "!=", "<", "<=", ">", ">="};
        if (std::find(known.begin(), known.end(), op) == known.end())
            fail("expected == != < <= > or >=, is " + op);
        value = words.rest;
        if (value.empty()) fail("expected a value");
    }
    // Reads the value anew at each call, which is what lets until() wait for it. A name that isn't
    // there yet doesn't hold, even with !=, and is no failure by itself.
    bool holds() const {
        const std::optional<Json> is = valueOf(name);
        // The leading :: calls the function above; without it the name would mean this method.
        return is && ::holds(*is, op, valueFrom(value, name));
    }
    [[noreturn]] void failed(const std::string& more = "") const {
        const std::optional<Json> is = valueOf(name);
        fail("expected " + name + " " + op + " " + value + more + ", is " +
             (is ? is->dump(-1, ' ', false, Json::error_handler_t::replace) : "not there"));
    }
};

static void expect(Words& words) {
    const Condition condition(words);
    if (!condition.holds()) condition.failed();
}

static void until(Words& words) {
    // The last " within " counts, so the value may hold that word itself. Its 8 characters are
    // skipped to reach the number.
    const auto within = words.rest.rfind(" within ");
    if (within == words.rest.npos) fail("expected `within` and a number of frames");
    Words limit{words.rest.substr(within + 8)};
    const int most = limit.frames(0);
    words.rest.resize(within);
    const Condition condition(words);
    // Looks before the first frame and after each one: within 3 looks after 0, 1, 2 and 3 frames,
    // then fails. Within 0 looks once and runs nothing.
    for (int frame = 0; !condition.holds(); ++frame) {
        if (frame == most) condition.failed(" within " + std::to_string(most));
        runFrames(1);
    }
}

static void picture(Words& words) {
    if (!engine::isDrawing) fail("there are no pictures with --no-drawing");
    if (!screen::savePng(words.rest)) fail(words.rest + " can't be written");
}

// Filled from the options before the game starts. Afterwards `window` keeps the current size in
// it.
static StartUp game{.simulated = true};

static void window(Words& words) {
    // References, so a new size is remembered, and `window lost` remakes the screen in the size it
    // had last.
    int &width = game.windowWidth, &height = game.windowHeight;
    if (words.rest == "full") {
        screen::setFullscreen(true);
        width = 1920;
        height = 1080;
    } else if (words.rest != "lost") {
        width = words.whole("a width", 1, 8192);
        height = words.whole("a height", 1, 8192);
    }
    screen::remake(width, height);
    // Draws without running a frame, so that a picture can be taken at once and the game's state
    // hasn't moved on.
    drawFrame();
}

static void room(Words& words) {
    const RoomId room = findRoom(words.rest);
    if (room == RoomId::none) fail("there is no room " + words.rest);
    if (room == rm_init) return;  // there the game has begun, and can't begin again
    goToRoom(room);
    // Makes the change now instead of leaving it to a later frame, so the next command already
    // finds the new room.
    engine::changeRoom();
}

// Declared ahead because play() runs commands, and the command include() runs play().
static void play(std::istream& script, const std::string& name);

static void include(Words& words) {
    // From "tests/a.txt" the folder "tests/" is kept. Without a slash, as with standard input,
    // npos + 1 is 0 and the folder is empty, so the file is looked for in the working directory.
    const std::string file = place.script.substr(0, place.script.rfind('/') + 1) + words.rest;
    std::ifstream script(words.rest.starts_with('/') ? words.rest : file);
    if (!script) fail(file + " can't be read");
    play(script, file);
}

// play() looks up the first word of a line here and hands over the rest. Commands such as hold,
// touch and keydown only change the input; it takes a command that runs frames, such as frames or
// press, for the game to act on it.
static const std::map<std::string, std::function<void(Words&)>> commands{
    {"frames", [](Words& words) { runFrames(words.frames(1)); }},
    {"pad",
     [](Words& words) {
         const int pad = words.pad();
         if (words.rest != "on" && words.rest != "off") fail("expected on or off");
         words.rest == "on" ? devices::padFound(pad) : devices::padLost(pad);
     }},
    {"press", press},
    {"hold", hold},
    {"release", release},
    {"stick", stick},
    {"touch", touch},
    {"tap", tap},
    {"lift", [](Words& words) { devices::touchLifted(finger(words)); }},
    {"key", key},
    {"keydown", [](Words& words) { devices::keyChanged(keyNamed(words.rest), true); }},
    {"keyup", [](Words& words) { devices::keyChanged(keyNamed(words.rest), false); }},
    {"type", type},
    {"mouse", mouse},
    {"get", get},
    {"set", set},
    {"expect", expect},
    {"until", until},
    {"picture", picture},
    {"dialog", [](Words& words) { dialogs::answerNext(words.rest == "cancel" ? "" : words.rest); }},
    {"window", window},
    {"include", include},
    {"room", room},
    {"quit", [](Words&) { quit(); }},
};

// Also without the spaces at both ends. A # in a text or a file's name is none.
static std::string withoutComment(const std::string& line) {
    // After a quote that is never closed, the rest of the line counts as quoted, and a # in it
    // stays.
    bool isQuoted = false;
    std::size_t end = 0;
    for (; end < line.size(); ++end) {
        if (line[end] == '"') isQuoted = !isQuoted;
        // A # begins a comment only at the start or after a blank, so shot#2.png keeps its own.
        // The test for 0 comes first, since there is no character before the first. The & 255
        // keeps bytes above 127 from reaching isspace() as negative numbers.
        if (line[end] == '#' && !isQuoted && (end == 0 || std::isspace(line[end - 1] & 255))) break;
    }
    const auto first = line.find_first_not_of(" \t\r");
    // True for a line with nothing but blanks or a comment, and for npos, when the line has no
    // other character.
    if (first >= end) return "";
    // In "  frames 5  # go" first is 2, end is 12 and the last character kept is at 9, so 8
    // characters remain: "frames 5". The \r is for lines that end as on Windows.
    return line.substr(first, line.find_last_not_of(" \t\r", end - 1) + 1 - first);
}

static void play(std::istream& script, const std::string& name) {
    // Put back at the end, so that after an include messages name the outer script and its line
    // again.
    const Place before = place;
    place = {name, 0};
    for (std::string line; std::getline(script, line);) {
        // Counted before blank lines are skipped, so the number is that of the line in the file.
        ++place.line;
        Words words{withoutComment(line)};
        if (words.atEnd()) continue;
        const std::string command = words.text("a command");
        const auto found = commands.find(command);
        if (found == commands.end()) fail("there is no command " + command);
        found->second(words);
    }
    place = before;
}

// ---- The start ----

static constexpr const char* help =
    R"(drive [OPTION ...] [SCRIPT ...]      without a script, commands come from standard input

--saves DIR            the save area; a new empty folder if left out
--seed N               of the game's chance; 1 if left out
--date 2026-05-01T12:00:00
--language de
--no-drawing           for speed; there are no pictures then
--window WxH           1600x900 if left out

One command a line; # begins a comment. P is a pad from 0 to 3.
frames N               runs N frames, or one
pad P on               connects a gamepad, or removes it: off
press P BUTTON N       holds a button for N frames, or 2, lets go and runs one more
hold P BUTTON ...      south east west north up down left right l1 r1 l2 r2 l3 r3 select start
release P BUTTON ...   or all
stick P left X Y       or right; from -1 to 1, y down
touch ID X Y           a finger on the canvas of 800 x 450, ID 0 to 9; again: it moves
lift ID
tap WORDS              finger 0 taps the middle of this text (leave out its pictures of buttons)
key NAME N             a key of the keyboard, for N frames or 2
keydown NAME           holds a key, until keyup NAME
type TEXT              types a line, and Enter
mouse X Y              points there; or down, up: its button. As a finger, it is `touch`
get NAME ...           prints each value as JSON on a line of its own
set NAME VALUE         a number, a text, or a state: set oControl.state fighting
expect NAME OP VALUE   OP is == != < <= > >=
until NAME OP VALUE within N
picture FILE.png       what the window shows
dialog FILE            answers the next dialog, also one that asks for a number; or cancel
window W H             another size; or full, or lost: the GPU forgets everything
include FILE           runs another script, found from this one's folder
room NAME              goes there at once
quit

Names: cash, fighterPlayer.skill[0], oControl.p1.hitpoints, pBoxer[1].x, count(oTooltip),
length(existingFighter), room, frame, sounds, draws, cpu (the game thread's ms a frame since the last
question), allCpu (all threads'), texts (what the last frame wrote: text, and x, y, w, h on the
canvas), texts[0].text, fightTapes[0].round, tapeViewer.clip.downed, replayState.playing.
)";

// For mistakes in the options, before the game has started: there is nothing to end yet, so it
// exits directly and not through quit().
[[noreturn]] static void failAtStart(const std::string& why) {
    std::fprintf(stderr, "drive: %s\n\n%s", why.c_str(), help);
    std::exit(1);
}

// Days since 30 December 1899.
static double dateFrom(const std::string& text) {
    std::tm date{};
    const char* end = strptime(text.c_str(), "%Y-%m-%dT%H:%M:%S", &date);
    // strptime gives null when the text doesn't fit, and otherwise the place where it stopped,
    // which must be the end.
    if (!end || *end) failAtStart("the date isn't like 2026-05-01T12:00:00");
    // timegm takes the date as UTC, so the machine's time zone changes nothing. 25569 days lie
    // between that day and 1 January 1970: noon on 2 January 1970 gives 25570.5.
    return double(timegm(&date)) / (24 * 60 * 60) + 25569;
}

int main(int count, char** arguments) {
    std::vector<std::string> scripts;
    std::string saves, language = "en";
    int seed = 1;
    double date = dateFrom("2026-05-01T12:00:00");
    for (int i = 1; i < count; ++i) {
        const std::string option = arguments[i];
        // Moves i on, so that the loop doesn't take the value for an option or a script.
        const auto value = [&]() -> std::string {
            if (i + 1 == count) failAtStart(option + " needs a value");
            return arguments[++i];
        };
        if (option == "--help") {
            std::printf("%s", help);
            return 0;
        } else if (option == "--saves") {
            saves = value();
        } else if (option == "--seed") {
            seed = std::atoi(value().c_str());
        } else if (option == "--date") {
            date = dateFrom(value());
        } else if (option == "--language") {
            language = value();
        } else if (option == "--no-drawing") {
            game.drawing = false;
        } else if (option == "--window") {
            if (std::sscanf(value().c_str(), "%dx%d", &game.windowWidth, &game.windowHeight) != 2)
                failAtStart("a window is like 1600x900");
        } else if (option.starts_with("--")) {
            failAtStart("there is no option " + option);
        } else {
            scripts.push_back(option);
        }
    }

    saves.empty() ? useOwnSaveArea() : files::setSaveArea(std::filesystem::absolute(saves));

    // SDL reads this when its video starts, so it must be set before startGame(). The offscreen
    // driver needs no display.
    setenv("SDL_VIDEODRIVER", "offscreen", 1);
    // LC_ALL goes before the other locale variables, so the machine's own language has no say: de
    // gives de.UTF-8.
    setenv("LC_ALL", (language + ".UTF-8").c_str(), 1);
    // Both generators get the seed and the clock a fixed date before the game starts, so that a
    // script finds the same chance and the same day in each run.
    chance.seed(std::uint64_t(seed));
    fancy.seed(std::uint64_t(seed));
    gameClock.setDate(date);
    // Switched on before the first frame, since tap and texts depend on what is recorded while
    // drawing.
    drawnTexts::isWatched = true;
    startGame(game);

    for (const std::string& name : scripts) {
        std::ifstream script(name);
        place = {name, 0};
        if (!script) fail("can't be read");
        play(script, name);
    }
    // Scripts run one after another in the same game, each going on where the last one stopped.
    // Standard input is read only if none is named.
    if (scripts.empty()) play(std::cin, "input");
    quit();
}
