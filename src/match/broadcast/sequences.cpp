/*
 * Plays short films that are written as timelines in sequences.txt. The text is read once, at
 * first use, into numbered timelines that all playing films share; an oSequence holds only its
 * number, place and time. On each update it drops actors whose time is over, starts the lines due
 * on that frame, moves its cast and steps on by one, while pictures are worked out afresh in each
 * draw. A film owns its actors and voices and takes them along when it is destroyed.
 */
#include "match/broadcast/sequences.h"

#include <algorithm>
#include <map>
#include <sstream>
#include <string>

#include "engine/fields.h"
#include "engine/files.h"
#include "engine/log.h"
#include "engine/num.h"
#include "engine/pictures.h"
#include "engine/screen.h"
#include "engine/world.h"
#include "match/control.h"
#include "shell/settings.h"

// ---- The timelines ----

// One line: something that is there from one frame until another, or that happens in one.
struct Line {
    enum Sort { picture, actor, sound, talk, say } sort = picture;
    int from = 0, until = 0;
    double x = 0, y = 0, toX = 0, toY = 0;  // it moves evenly between the two
    double frame = 0, rate = 0;             // pictures a second; 0: stands still
    double size = 1, toSize = 1;
    double alpha = 1, toAlpha = 1;
    double gain = 1;
    std::string name;  // of the type of the actor; what is said
    Sprite sprite = nullptr;
    Sound clip = nullptr;

    // The end is left out: a line from 10 until 30 shows at 29 but not at 30.
    bool shows(int time) const { return time >= from && time < until; }
    // With from 10, until 30 and x=40>80, time 20 gives 60. The last frame shown, 29, gives 78,
    // just short of the end value. The maximum keeps a line without a length from dividing by 0.
    double at(int time, double start, double end) const {
        return num::lerp(start, end, double(time - from) / std::max(1, until - from));
    }
};

struct Timeline {
    int length = 0;
    std::string end;  // what its end calls
    std::vector<Line> lines;
};

// "x=40" or "x=40>80".
static bool setProperty(Line& line, const std::string& word) {
    struct Property {
        const char* name;
        double Line::*start;
        double Line::*end;
    };
    constexpr Property properties[] = {
        {"x", &Line::x, &Line::toX},          {"y", &Line::y, &Line::toY},
        {"size", &Line::size, &Line::toSize}, {"alpha", &Line::alpha, &Line::toAlpha},
        {"frame", &Line::frame, nullptr},     {"rate", &Line::rate, nullptr},
        {"gain", &Line::gain, nullptr},
    };
    const auto equals = word.find('='), arrow = word.find('>');
    for (const Property& property : properties) {
        if (word.substr(0, equals) != property.name) continue;
        // The reading stops at the first character that isn't part of a number, so "x=40>80" gives
        // 40 here and the part after the arrow is read below.
        line.*property.start = std::atof(word.c_str() + equals + 1);
        if (!property.end) return true;
        // Without an arrow the end equals the start, and the value stands still.
        line.*property.end =
            arrow == word.npos ? line.*property.start : std::atof(word.c_str() + arrow + 1);
        return true;
    }
    return false;
}

static bool readLine(Timeline& film, const std::string& sort, std::istringstream& words) {
    Line line;
    words >> line.name >> line.from;
    // The other sorts happen in a single frame and have no `until`; it stays 0 for them.
    if (sort == "picture" || sort == "actor") words >> line.until;
    if (words.fail()) return false;
    if (sort == "picture") {
        line.sprite = pictures::find(line.name);
        if (!line.sprite) return false;
    } else if (sort == "actor") {
        line.sort = Line::actor;
    } else if (sort == "sound" || sort == "talk") {
        line.sort = sort == "talk" ? Line::talk : Line::sound;
        line.clip = sound::find(line.name);
        if (!line.clip) return false;
    } else if (sort == "say") {
        line.sort = Line::say;
    } else {
        return false;
    }
    for (std::string word; words >> word;) {
        if (!setProperty(line, word)) return false;
    }
    // The line is added only when every word on it was understood, so a faulty row leaves nothing
    // behind in the timeline.
    film.lines.push_back(line);
    return true;
}

static std::map<int, Timeline> readTimelines() {
    std::map<int, Timeline> films;
    std::istringstream text(files::read(files::inGameData("sequences.txt")).value_or(""));
    Timeline* film = nullptr;
    for (std::string row; std::getline(text, row);) {
        // Everything after a # is a remark; a row with nothing else on it is skipped below.
        std::istringstream words(row.substr(0, row.find('#')));
        std::string sort;
        if (!(words >> sort)) continue;
        if (sort == "sequence") {
            int number = 0;
            words >> number;
            // The pointer stays good while more films are added, because a std::map doesn't move
            // its elements. If a number comes twice, the later lines join the earlier ones.
            film = &films[number];
            words >> film->length >> film->end;
        } else if (!film || !readLine(*film, sort, words)) {
            logLine("ERROR: sequences.txt: " + row);
        }
    }
    return films;
}

static const Timeline& timeline(int number) {
    static std::map<int, Timeline> films = readTimelines();
    // An unknown number gets an empty timeline of length 0, so such a film ends on its first
    // update.
    return films[number];
}

// ---- Playing one ----

oSequence& playSequence(int number, double x, double y, double scale) {
    oSequence& film = create<oSequence>(x, y, "GUI");
    film.number = number;
    film.scale = scale;
    return film;
}

void endSequences() {
    for (oSequence& film : all<oSequence>()) film.destroy();
}

void oSequence::onUpdate() {
    const Timeline& film = timeline(number);
    // A film of length 60 plays the times 0 to 59 and ends on the update after that. The three
    // named ends move the intro or outro on and destroy the films themselves; any other end just
    // destroys this one.
    if (time >= film.length) {
        const std::string end = film.end;
        if (end == "IntKill") return IntKill();
        if (end == "AnnoKill") return AnnoKill();
        if (end == "OutroKill") return OutroKill();
        return destroy();
    }
    // This comes before the messages, so an actor whose time is over doesn't hear one sent on this
    // frame. An actor may already be gone, hence the test.
    std::erase_if(cast, [&](const Cast& one) {
        if (film.lines[one.line].shows(time)) return false;
        if (one.actor) one.actor->destroy();
        return true;
    });
    for (int i = 0; i < int(film.lines.size()); ++i) {
        const Line& line = film.lines[i];
        // Each line starts on exactly one frame. Lines of the same frame run in the order of the
        // text, so an actor must stand before a `say` that is meant for him.
        if (line.from != time) continue;
        if (line.sort == Line::actor) {
            const Ref<Instance> newcomer = createNamed(line.name, x, y, depth - 1);
            if (!newcomer) continue;
            if (SequenceActor* const actor = dynamic_cast<SequenceActor*>(&*newcomer)) {
                actor->film = *this;
                cast.push_back({i, *actor});
            }
        } else if (line.sort == Line::sound) {
            voices.push_back(sound::play(line.clip, {.gain = line.gain * settings.SFXGain / 2}));
        } else if (line.sort == Line::talk) {
            voices.push_back(sound::play(line.clip, {.gain = line.gain * settings.commentaryVol}));
        } else if (line.sort == Line::say) {
            // Every actor in the cast hears the word, not just one.
            for (const Cast& one : cast) {
                if (one.actor) one.actor->onMessage(line.name);
            }
            // A word such as "kill" can destroy this film from within the call; without the return
            // it would go on to start sounds and move actors that it has already let go.
            if (!membership.alive) return;  // somebody has ended the film
        }
    }
    for (const Cast& one : cast) {
        if (!one.actor) continue;
        const Line& line = film.lines[one.line];
        // Places in the timeline are relative to the film and grow with its scale: a film at x 100
        // with scale 2 puts an actor whose line says 60 at 220.
        one.actor->x = x + line.at(time, line.x, line.toX) * scale;
        one.actor->y = y + line.at(time, line.y, line.toY) * scale;
        one.actor->scale = line.at(time, line.size, line.toSize) * scale;
        // The rate is in pictures a second at 60 updates a second: with rate 12, 30 updates after
        // the start are 6 pictures further.
        one.actor->frame = line.frame + line.rate * (time - line.from) / 60;
    }
    ++time;
}

void oSequence::onDraw() {
    const KeepPen kept;
    pen.colour = black;  // the rest of the television's screen
    draw::fill(rectangle(view.x, view.y, view.width, view.height));
    // Pictures are drawn in the order of the text, so a later line covers an earlier one.
    for (const Line& line : timeline(number).lines) {
        if (line.sort != Line::picture || !line.shows(time)) continue;
        const double size = line.at(time, line.size, line.toSize) * scale;
        draw::sprite(
            line.sprite, line.frame + line.rate * (time - line.from) / 60,
            x + line.at(time, line.x, line.toX) * scale,
            y + line.at(time, line.y, line.toY) * scale,
            {.xscale = size, .yscale = size, .alpha = line.at(time, line.alpha, line.toAlpha)});
    }
}

void oSequence::onCleanUp() {
    for (const Cast& one : cast) {
        if (one.actor) one.actor->destroy();
    }
    // Sounds run on their own once started, so a film that is ended early has to stop them here.
    for (const Voice voice : voices) sound::stop(voice);
}

void oSequence::fields(Fields& f) {
    f("number", number);
    f("time", time);
    f("scale", scale);
}

// ---- Ends ----

void IntKill() {
    // The state of the match control is what carries the intro on after the film; this needs an
    // oControl, as do the two ends below.
    first<oControl>()->introState = IntroState::host;
    endSequences();
}
void AnnoKill() {
    first<oControl>()->introState = IntroState::over;
    endSequences();
}
void OutroKill() {
    first<oControl>()->outroState = OutroState::statistics;
    endSequences();
}
