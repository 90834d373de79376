#pragma once
// The first pictures: the studio's name on black, then the publisher's film. Meanwhile the pictures
// of title and menu are loaded, but never while something moves.

#include <string_view>

#include "engine/instance.h"
#include "engine/movie.h"
#include "input/key_state.h"

class oSplash : public Instance, public KeyState {
public:
    double introT = 0;     // seconds of the studio's name
    int introPhase = 0;    // 0 the name, 1 black, 2 the film, or a still where films are too much
    bool useVideo = true;  // false on a handheld PC
    bool videoFailed = false;
    bool gotFrame = false;
    int frameWaitTimer = 300;  // for the film's first picture
    int stillTimer = 180;
    double prefetchHold = 0;  // seconds that black has waited for the loading

    void onCreate() override;
    void onUpdate() override;
    void onDrawScreen() override;
    void fields(Fields& f) override;

    // A word from an animation, and the sound that goes with it: "whoosh1", "splat", "thud".
    void onMessage(std::string_view word);

private:
    void showName();
    void SplashBegin();
    void leave();

    Movie movie;
};
