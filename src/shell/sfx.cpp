/*
 * Plays the interface sounds, the trainer's remarks, the one-shot effects and the crowd. Other
 * code raises flags or pushes values in the shared sfx object, and oSFX works them off once per
 * update: first the raised effects, then the crowd's level and its stepping back. Interface sounds
 * scale with UIGain, effects and the trainer with SFXGain. The crowd's main loop starts and stops
 * with rooms whose hall is on air.
 */
#include "shell/sfx.h"

#include <algorithm>

#include "activities/tutorial_gate.h"
#include "data/halls.h"
#include "data/sounds/crowd.h"
#include "data/sounds/fight.h"
#include "data/sounds/interface.h"
#include "data/sounds/music.h"
#include "data/sounds/trainers.h"
#include "data/sounds/work.h"
#include "engine/fields.h"
#include "engine/num.h"
#include "engine/random.h"
#include "engine/rooms.h"
#include "engine/world.h"
#include "shell/settings.h"

static const Placeable<oSFX> placeable;

Sfx sfx;

static const sound::Bus corners{.lowPass = 1800}, centre{.lowPass = 3000};
sound::Emitter filterEmitterL{.bus = &corners};
sound::Emitter filterEmitterR{.bus = &corners};
sound::Emitter filterEmitterC{.bus = &centre};

// ---- The interface ----

void playUi(Sound sound) { sound::play(sound, {.gain = settings.UIGain}); }

// The trainer's next line. Several may be asked for in one frame.
static Sound nextLine(Sounds lines, int& index) {
    return lines[std::size_t(index++) % lines.size()];
}

void AudioSuccess(bool voice) {
    sound::play(audioSelected, {.gain = 0.5 * settings.UIGain});
    if (TrainerVoice* trainer = voice ? trainerVoice() : nullptr) {
        sound::stop(trainer->successSound);
        trainer->successSound = nextLine(trainer->success, trainer->successIndex);
        sound::play(trainer->successSound,
                    {.gain = 0.2 * settings.SFXGain, .pitch = fancy.real(0.95, 1.05)});
    }
}

void AudioTrainingGameFinish(bool chime) {
    if (chime)
        sound::play(audioSelected, {.priority = 1, .gain = 0.6 * settings.UIGain, .pitch = 0.89});
    if (TrainerVoice* trainer = trainerVoice()) {
        // A word of praise still being spoken gives way to the closing line.
        sound::stop(trainer->successSound);
        trainer->finishSound = nextLine(trainer->finish, trainer->finishIndex);
        sound::play(trainer->finishSound, {.gain = 0.2 * settings.SFXGain});
    }
}

void AudioFail(bool voice) {
    // Failures in quick succession count as one: while the tone sounds, neither it nor the trainer
    // starts again, and failIndex stays put.
    if (sound::isPlaying(badSelect)) return;
    sound::play(badSelect, {.gain = 0.5 * settings.UIGain, .pitch = 0.5});
    if (TrainerVoice* trainer = voice ? trainerVoice() : nullptr) {
        sound::stop(trainer->failSound);
        trainer->failSound = nextLine(trainer->fail, trainer->failIndex);
        sound::play(trainer->failSound,
                    {.gain = 0.2 * settings.SFXGain, .pitch = fancy.real(0.95, 1.05)});
    }
}

// ---- Effects ----

double effectsGain() { return sfx.hushed ? 0 : settings.SFXGain; }

void playEffect(Sound sound, double gain, double pitch, int priority) {
    // The gain is worked out once, at the start. An effect begun while hushed starts at 0, and
    // this function doesn't raise it later.
    sound::play(sound, {.priority = priority, .gain = gain * effectsGain(), .pitch = pitch});
}

void loopEffect(Sound sound, double gain) {
    sound::play(sound, {.loop = true, .gain = gain * effectsGain()});
}

static void playRaised() {
    struct Effect {
        bool& flag;
        Sounds sounds;
        double lowestGain, highestGain, lowestPitch, highestPitch;
    };
    // Built at the first call and kept. Each entry refers to a flag inside the global sfx, so it
    // sees every later change, and the flag can be lowered though the table is const. A blood
    // splat draws a gain from 0.1 to 0.3; at an SFXGain of 2 that makes 0.2 to 0.6.
    static const Effect effects[] = {
        {sfx.cornerSound, aCornerShout, 0.35, 0.35, 1, 1},
        {sfx.bloodSound, {&bloodSplat, 1}, 0.1, 0.3, 0.88, 1.2},
        {sfx.chopSound, {&aChop, 1}, 0.9, 1, 0.9, 1.1},
        {sfx.tumbleSound, {&aWoodTumble, 1}, 0.9, 1, 0.9, 1.1},
        {sfx.creakSound, {&aCreak, 1}, 0.9, 1, 0.9, 1.3},
        {sfx.bigwoodSound, {&aBigWood, 1}, 0.9, 1, 0.9, 1.1},
        {sfx.sendSound, {&aSendWheel, 1}, 0.9, 1, 0.9, 1.1},
        {sfx.loadSound, {&aWheelbarrowLoad, 1}, 0.9, 1, 0.9, 1.1},
        {sfx.newspaperSound, {&News_annoucement_short, 1}, 0.2, 0.2, 1, 1},
    };
    for (const Effect& effect : effects) {
        if (!effect.flag) continue;
        // However often a flag was raised since the last update, the effect plays once.
        effect.flag = false;
        sound::play(fancy.oneOf(effect.sounds),
                    {.gain = fancy.real(effect.lowestGain, effect.highestGain) * effectsGain(),
                     .pitch = fancy.real(effect.lowestPitch, effect.highestPitch)});
    }
}

// ---- The crowd ----

constexpr double crowdBaseGain = 0.1, crowdGainSpdInit = 0.01;

void Crowd(double gain, double speed) {
    // Pushes add up without a limit here; the next update clamps the sum to at most 1.2.
    sfx.crowdGain += gain;
    sfx.crowdGainSpd -= speed;
}

// The first moment of a cry, in which nobody talks it down.
static bool criesOut() {
    constexpr double moment = 0.75;  // seconds: by then it is at its loudest
    const Sound cries[] = {excitedcrowd, excitedcrowd2, audienceCheer};
    return std::any_of(std::begin(cries), std::end(cries), [](Sound cry) {
        return sound::isPlaying(cry) && sound::position(cry) < moment;
    });
}

// The crowd's loops go on for rounds, in which a paused player may turn them down.
static void balanceCrowd() {
    const double gain = sfx.crowdShare * effectsGain();
    // Only this loop follows the excitement in crowdGain; the other one follows just the share and
    // the player's volume. At rest, with a share of 1 and an SFXGain of 2, this one gets 0.1 * 2 =
    // 0.2.
    sound::setGain(aCrowdCrazyLoop, sfx.crowdGain * gain);
    sound::setGain(excitedcrowdloop, gain);
}

void oSFX::onUpdate() {
    playRaised();
    sfx.crowdGainSpd = crowdGainSpdInit;
    // Each update closes 0.5 per cent of the distance to the base: 1.1 becomes 1.095, and half the
    // distance is gone after about 138 updates.
    sfx.crowdGain = num::clamp(num::lerp(sfx.crowdGain, crowdBaseGain, 0.005), crowdBaseGain, 1.2);
    const bool steppingBack = sfx.crowdListens && !criesOut();
    // Moves 15 per cent of the way per update, so the change is heard as a fade: from 1 towards
    // 0.4 the first step gives 0.91.
    sfx.crowdShare = num::lerp(sfx.crowdShare, steppingBack ? 0.4 : 1, 0.15);
    // Lowered after use, so whoever wants the crowd quiet must ask again before the next update.
    sfx.crowdListens = false;
    balanceCrowd();
    for (const Sound cheer : {excitedcrowd, excitedcrowd2, audienceCheer})
        sound::setGain(cheer, sfx.crowdShare);
}

void oSFX::onRoomStart() {
    if (!currentHall().onAir) return;
    balanceCrowd();
    sound::play(aCrowdCrazyLoop, {.loop = true});
}

void oSFX::onRoomEnd() {
    if (!currentHall().onAir) return;
    sound::stop(aCrowdCrazyLoop);
    // The object outlives the room, so without this the next hall would inherit the excitement of
    // the last.
    sfx.crowdGain = crowdBaseGain;
    sfx.crowdGainSpd = crowdGainSpdInit;
}

void oSFX::onCleanUp() {
    for (const sound::Emitter* emitter : {&filterEmitterR, &filterEmitterL, &filterEmitterC})
        sound::release(*emitter);
}

void Sfx::fields(Fields& f) {
    f("cornerSound", cornerSound);
    f("bloodSound", bloodSound);
    f("chopSound", chopSound);
    f("tumbleSound", tumbleSound);
    f("creakSound", creakSound);
    f("bigwoodSound", bigwoodSound);
    f("sendSound", sendSound);
    f("loadSound", loadSound);
    f("newspaperSound", newspaperSound);
    f("crowdGain", crowdGain);
    f("crowdGainSpd", crowdGainSpd);
    f("crowdListens", crowdListens);
    f("crowdShare", crowdShare);
    f("refSFX", refSFX);
    f("hushed", hushed);
}
