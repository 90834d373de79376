#pragma once
// Everything that is heard.
//
//     sound::play(aBell);
//     crowd = sound::play(aCrowdLoop, {.loop = true, .gain = 0.4});
//     sound::setGain(crowd, 0.8);
//     if (!sound::isPlaying(aTheme)) ...
//
// Game code names sounds by the constants of data/sounds/. Questions and orders take a Voice, one
// playing of a sound, or the sound itself, which means every voice of it. A paused voice counts as
// playing. Lengths and positions run on the game's clock, so that rules that wait for a clip end
// without a sound device too.

#include <span>
#include <string>
#include <string_view>
#include <vector>

struct SoundData {
    const char* name = "";
    double seconds = 0;
    bool loops = false;  // made to be played in a loop: its end meets its beginning
    bool made = false;   // false: only planned, plays as silence of its length
    double level = 1;    // makes it fit into the mix at the gain that rules play it with
    int place = -1;      // in art::allSounds
};
using Sound = const SoundData*;         // null: no sound
using Sounds = std::span<const Sound>;  // a choice of sounds, for chance.oneOf()

// One playing of a sound; reads as none when it has ended.
struct Voice {
    int id = 0;
    explicit operator bool() const { return id != 0; }
    bool operator==(const Voice&) const = default;
};

namespace sound {

// What several emitters share: a low-pass filter.
struct Bus {
    double lowPass = 0;  // Hz; 0: none
};

// A place in the room from which sounds come. It pans them; how loud they are there is its gain.
struct Emitter {
    double x = 0, y = 0;
    double gain = 1;
    const Bus* bus = nullptr;
};

struct How {
    int priority = 10;  // when there are too many voices, the least important one ends
    bool loop = false;
    double gain = 1;  // above 1 too; the whole mix is limited
    double pitch = 1;
    double offset = 0;                 // seconds into the sound
    const Emitter* emitter = nullptr;  // must outlive the voice, or be let go of by release()
};

Voice play(Sound sound, const How& how = {});

bool isPlaying(Voice voice);
bool isPlaying(Sound sound);
bool isPaused(Voice voice);
void stop(Voice voice);
void stop(Sound sound);
void stopAll();
void pause(Voice voice);
void pause(Sound sound);
void resume(Voice voice);
void resume(Sound sound);

// At once, or over some milliseconds. A sound's gain and pitch also hold for its later plays.
void setGain(Voice voice, double gain, double milliseconds = 0);
void setGain(Sound sound, double gain, double milliseconds = 0);
void setPitch(Voice voice, double pitch);
void setPitch(Sound sound, double pitch);
double gain(Voice voice);
double gain(Sound sound);

double position(Voice voice);  // seconds
double position(Sound sound);
Sound soundOf(Voice voice);  // null when it has ended

void setListener(double x, double y);
void release(const Emitter& emitter);  // ends what it plays

Sound find(std::string_view name);  // null when there is no such sound
std::vector<Sound> playing();       // one entry for each voice

// Opens the sound device; without one the game runs on in silence. `file` holds all sounds.
void open(const std::string& file);
void close();
void update();         // once a frame: hands what changed to the loudspeakers
void hold(bool held);  // they wait, as the game's clock does

}  // namespace sound

// The build makes these from assets/sounds; data/sounds/fight.h names those of fight.txt.
namespace art {
extern const Sounds allSounds;  // by name
}
