#pragma once
// Plays a movie from a file: its picture, and its sound in step with it.
//
//     if (!movie.open(files::inGameData("splash.mp4"))) goToRoom(rm_intro);
//     ...
//     if (Surface frame = movie.picture()) draw::stretched(frame, 0, x, y, width, height);
//
// Whoever wants to skip the rest closes it.

#include <memory>
#include <string>

#include "engine/draw.h"

class Movie {
public:
    Movie();
    ~Movie();

    // False, with the reason in the log, when the file is missing, damaged or no movie.
    bool open(const std::string& file);
    void close();

    bool isPlaying() const;     // from open() until the last frame has had its time
    Surface picture();          // what is seen now; none before the first frame
    void setGain(double gain);  // also for what is opened later

private:
    double gain = 1;
    struct Player;
    std::unique_ptr<Player> player;
};
