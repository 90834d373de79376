#pragma once
// Keeps the game running in real time.

// Sixty frames a second until the player closes the game. While nobody can see the window, the
// game waits.
void runGame();

// Spreads the frames over real time. Screens of 60 Hz are never quite that: there, each picture is
// one frame, none shown twice and none left out. After a hold-up the game catches up at most four
// frames and forgets the rest.
class Pace {
public:
    int due(double milliseconds);  // frames to run now, so long after the last question
    double untilNext() const;      // milliseconds, when none was due

private:
    double owed = 0;
};
