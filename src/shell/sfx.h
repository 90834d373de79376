#pragma once
// Sound effects that belong to no place of their own. Raise a flag, and the next update plays the
// effect and lowers it:
//
//     sfx.newspaperSound = true;

#include "engine/instance.h"
#include "engine/sound.h"

struct Sfx {
    bool cornerSound = false;
    bool bloodSound = false;
    bool chopSound = false;
    bool tumbleSound = false;
    bool creakSound = false;
    bool bigwoodSound = false;
    bool sendSound = false;
    bool loadSound = false;
    bool newspaperSound = false;

    double crowdGain = 0.1;  // events push it up, then it falls back by itself
    double crowdGainSpd = 0.01;
    bool crowdListens = false;  // it steps back; asked for in each frame
    double crowdShare = 1;      // how much of its noise is left meanwhile
    double refSFX = 0.25;       // the referees' voices
    bool hushed = false;        // while television has the word

    void fields(Fields& f);
};

extern Sfx sfx;

// The crowd roars louder.
void Crowd(double gain, double speed = 0);

// The player's volume for effects; 0 while they are hushed.
double effectsGain();

// As loud as the player wants them: effects, and the sounds of the menus.
void playEffect(Sound sound, double gain = 1, double pitch = 1, int priority = 10);
void loopEffect(Sound sound, double gain = 1);
void playUi(Sound sound);

// Where voices round the ring come from; the ring's camera moves them. The count for the left and
// the right boxer, and the referee.
extern sound::Emitter filterEmitterL, filterEmitterR, filterEmitterC;

// A menu's yes and no, and the end of a drill. In the control tutorial the trainer has a word too.
void AudioSuccess(bool voice = false);
void AudioTrainingGameFinish(bool chime = true);
void AudioFail(bool voice = true);

class oSFX : public Instance {
public:
    void onCreate() override { persistent = true; }
    void onUpdate() override;
    void onRoomStart() override;
    void onRoomEnd() override;
    void onCleanUp() override;
};
