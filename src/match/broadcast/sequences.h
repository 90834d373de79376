#pragma once
// Short films of the broadcast: commercials, titles, the host, the closing titles. Each is a
// timeline in assets/sequences of pictures, sounds and actors, and of what is said to the actors.
// It plays in the room, so that the picture's film look falls on it too.
//
//     control.seq = playSequence(17, 303, 96, 0.6);
//
// At its end it calls what its file says, and is gone. Its sounds keep their own volume.

#include <string_view>
#include <vector>

#include "engine/draw.h"
#include "engine/instance.h"
#include "engine/sound.h"

class oSequence;

// Somebody who acts in a sequence. It places him in each frame, and ends him with itself.
class SequenceActor : public Instance {
public:
    double scale = 1;
    Ref<oSequence> film;

    virtual void onMessage(std::string_view /*text*/) {}
};

class oSequence : public Instance {
public:
    int number = 0;
    int time = 0;  // frames since its start
    double scale = 1;

    void onUpdate() override;
    void onDraw() override;
    void onCleanUp() override;
    void fields(Fields& f) override;

private:
    struct Cast {
        int line;  // of the timeline
        Ref<SequenceActor> actor;
    };
    std::vector<Cast> cast;
    std::vector<Voice> voices;
};

oSequence& playSequence(int number, double x, double y, double scale);
void endSequences();  // all of them, wherever they are

// What ends the titles, the host and the closing titles; the player's Start calls them too.
void IntKill();
void AnnoKill();
void OutroKill();
