// What plays, where it is and when it ends, all on the game's clock.

#include "engine/sound.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <tuple>

#include "engine/clock.h"
#include "engine/log.h"
#include "engine/speakers.h"

// A value that moves to another one in a given time.
struct Fader {
    double from = 1, to = 1, start = 0, length = 0;

    double now() const {
        const double passed = gameClock.milliseconds() - start;
        return passed >= length ? to : from + (to - from) * passed / length;
    }
    void move(double target, double milliseconds) {
        from = now();
        to = target;
        start = gameClock.milliseconds();
        length = milliseconds;
    }
};

// What is set on a sound holds for all its voices.
struct Kept {
    Fader gain;
    double pitch = 1;
    bool missed = false;
};

struct Place {
    int id = 0;     // 0: free
    int start = 0;  // counts all starts, so a greater one is younger
    Sound sound = nullptr;
    sound::How how;
    Fader gain;
    bool paused = false;
    double position = 0, since = 0;  // seconds into the sound, at this time of the clock
    speakers::Order told;            // what the loudspeakers know
};

static std::array<Place, speakers::places> all;
static std::vector<Kept> kept;
static int plays = 0;
static double listenerX = 0;
static bool audible = false;
static int device = 0;

static Kept& keptOf(Sound sound) {
    if (kept.empty()) kept.resize(art::allSounds.size());
    return kept[std::size_t(sound->place)];
}

static double positionOf(const Place& place) {
    double seconds = place.position;
    if (!place.paused) {
        seconds += (gameClock.milliseconds() - place.since) / 1000 * place.how.pitch *
                   keptOf(place.sound).pitch;
    }
    return place.how.loop ? std::fmod(seconds, place.sound->seconds) : seconds;
}

// Called before anything that changes how fast a voice runs.
static void settle(Place& place) {
    place.position = positionOf(place);
    place.since = gameClock.milliseconds();
}

static bool lives(const Place& place) {
    return place.id && (place.how.loop || positionOf(place) < place.sound->seconds - 1e-9);
}

static Place* find(Voice voice) {
    if (!voice) return nullptr;
    Place& place = all[std::size_t(voice.id) % all.size()];
    return place.id == voice.id && lives(place) ? &place : nullptr;
}

template <class Work>
static void each(Sound sound, Work work) {
    for (Place& place : all) {
        if ((!sound || place.sound == sound) && lives(place)) work(place);
    }
}

// The place that was free for longest, so that the last breath of an ended sound isn't cut off.
// When all are taken, the least important one gives way: a loop later than a single sound, a new
// one later than an old one.
static Place* freePlace(int priority) {
    Place* best = nullptr;
    for (Place& place : all) {
        if (!lives(place) && (!best || place.start < best->start)) best = &place;
    }
    if (best) return best;
    const auto worth = [](const Place& place) {
        return std::tuple(place.how.priority, place.how.loop, place.start);
    };
    best = &*std::min_element(all.begin(), all.end(), [&](const Place& one, const Place& other) {
        return worth(one) < worth(other);
    });
    return best->how.priority <= priority ? best : nullptr;
}

Voice sound::play(Sound sound, const How& how) {
    if (!sound) return {};
    if (!sound->made && !keptOf(sound).missed) {
        keptOf(sound).missed = true;
        logLine(std::string("MISSING SOUND: ") + sound->name);
    }
    Place* place = freePlace(how.priority);
    if (!place) return {};
    ++plays;
    place->start = plays;
    place->id = plays * int(all.size()) + int(place - all.data());
    place->sound = sound;
    place->how = how;
    place->gain = {how.gain, how.gain};
    place->paused = false;
    place->position = std::max(how.offset, 0.0);
    place->since = gameClock.milliseconds();
    return {place->id};
}

bool sound::isPlaying(Voice voice) { return find(voice); }

bool sound::isPlaying(Sound sound) {
    return sound && std::any_of(all.begin(), all.end(), [&](const Place& place) {
               return place.sound == sound && lives(place);
           });
}

bool sound::isPaused(Voice voice) {
    const Place* place = ::find(voice);
    return place && place->paused;
}

static void end(Place& place) {
    place.id = 0;
    place.start = plays;  // others have been free for longer
}

static void halt(Place& place) {
    settle(place);
    place.paused = true;
}

static void goOn(Place& place) {
    settle(place);
    place.paused = false;
}

static void apply(void (*work)(Place&), Voice voice) {
    if (Place* place = find(voice)) work(*place);
}

static void apply(void (*work)(Place&), Sound sound) {
    if (sound) each(sound, work);
}

void sound::stop(Voice voice) { apply(end, voice); }
void sound::stop(Sound sound) { apply(end, sound); }
void sound::stopAll() { each(nullptr, end); }
void sound::pause(Voice voice) { apply(halt, voice); }
void sound::pause(Sound sound) { apply(halt, sound); }
void sound::resume(Voice voice) { apply(goOn, voice); }
void sound::resume(Sound sound) { apply(goOn, sound); }

void sound::setGain(Voice voice, double gain, double milliseconds) {
    if (Place* place = ::find(voice)) place->gain.move(gain, milliseconds);
}

void sound::setGain(Sound sound, double gain, double milliseconds) {
    if (sound) keptOf(sound).gain.move(gain, milliseconds);
}

void sound::setPitch(Voice voice, double pitch) {
    if (Place* place = ::find(voice)) {
        settle(*place);
        place->how.pitch = pitch;
    }
}

void sound::setPitch(Sound sound, double pitch) {
    if (!sound) return;
    each(sound, settle);
    keptOf(sound).pitch = pitch;
}

double sound::gain(Voice voice) {
    const Place* place = ::find(voice);
    return place ? place->gain.now() : 0;
}

double sound::gain(Sound sound) { return sound ? keptOf(sound).gain.now() : 0; }

double sound::position(Voice voice) {
    const Place* place = ::find(voice);
    return place ? positionOf(*place) : 0;
}

double sound::position(Sound sound) {
    double seconds = 0;
    if (sound) each(sound, [&](const Place& place) { seconds = positionOf(place); });
    return seconds;
}

Sound sound::soundOf(Voice voice) {
    const Place* place = ::find(voice);
    return place ? place->sound : nullptr;
}

void sound::setListener(double x, double) { listenerX = x; }

void sound::release(const Emitter& emitter) {
    each(nullptr, [&](Place& place) {
        if (place.how.emitter == &emitter) end(place);
    });
}

Sound sound::find(std::string_view name) {
    const auto found =
        std::lower_bound(art::allSounds.begin(), art::allSounds.end(), name,
                         [](Sound one, std::string_view other) { return one->name < other; });
    return found != art::allSounds.end() && (*found)->name == name ? *found : nullptr;
}

std::vector<Sound> sound::playing() {
    std::vector<Sound> sounds;
    each(nullptr, [&](const Place& place) { sounds.push_back(place.sound); });
    return sounds;
}

void sound::open(const std::string& file) {
    audible = speakers::open(file);
    if (!audible) logLine("NO SOUND DEVICE: the game is silent");
}

void sound::close() {
    stopAll();
    speakers::close();
    audible = false;
}

void sound::hold(bool held) { speakers::hold(held); }

// How far to the side an emitter is heard: half way when it is 160 pixels off.
static float sideOf(const sound::Emitter& emitter) {
    const double off = emitter.x - listenerX;
    return float(off / (std::abs(off) + 160));
}

static speakers::Order orderFor(const Place& place, int number, bool newDevice) {
    speakers::Order order;
    order.place = number;
    order.start = place.start;
    order.sound = place.sound;
    // A sound starts with its first moment, however late it is: that's where a punch cracks. Only a
    // new device joins in the middle.
    order.position = newDevice ? positionOf(place) : place.position;
    order.loop = place.how.loop;
    order.paused = place.paused;
    order.gain = float(place.gain.now() * keptOf(place.sound).gain.now() * place.sound->level);
    order.pitch = float(place.how.pitch * keptOf(place.sound).pitch);
    if (const sound::Emitter* emitter = place.how.emitter) {
        order.gain *= float(emitter->gain);
        order.side = sideOf(*emitter);
        order.lowPass = emitter->bus ? float(emitter->bus->lowPass) : 0;
    }
    return order;
}

std::vector<speakers::Order> speakers::wanted() {
    std::vector<Order> orders;
    each(nullptr, [&](const Place& place) {
        orders.push_back(orderFor(place, int(&place - all.data()), true));
    });
    return orders;
}

void sound::update() {
    if (!audible) return;
    const int now = speakers::device();
    const bool newDevice = now != device;
    for (int i = 0; i < int(all.size()); ++i) {
        Place& place = all[std::size_t(i)];
        speakers::Order& told = place.told;
        if (newDevice) told = {};
        speakers::Order order;
        order.place = i;
        if (place.id) {
            // What has ended by itself rings out.
            if (!place.sound->made || !lives(place)) continue;
            order = orderFor(place, i, newDevice);
            if (order.start == told.start && order.paused == told.paused &&
                order.gain == told.gain && order.pitch == told.pitch && order.side == told.side &&
                order.lowPass == told.lowPass)
                continue;
        } else if (!told.sound) {
            continue;
        }
        // What is cut off clicks, so it fades out within a few frames.
        const bool isCutOff = !order.sound || (order.paused && order.start == told.start);
        if (isCutOff && !told.paused && told.gain > 0.01f) {
            order = told;
            order.gain *= 0.3f;
        }
        speakers::add(order);
        told = order;
    }
    device = now;
    speakers::send();
}
