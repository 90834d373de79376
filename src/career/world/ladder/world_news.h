#pragma once
// While the player fought, two other professionals did. Their bout is decided on paper.

#include <array>
#include <string>

class Fields;

struct NewsBout {
    std::array<int, 2> fighter = {};  // their places on the ladder
    std::array<double, 2> fighterPoints = {};
    int winner = -1, loser = -1;  // 0 or 1; both -1 after a draw
    bool simPending = false;      // it is decided, but not yet in their records

    void drawPair();
    // Neither is the player, his opponent or a champion. Who steps in is looked at in the next
    // call.
    void recheckPair();
    void simulate();
    void recordResult();  // once; the man whom all avoid never loses
    void moveLadder() const;

    bool makesThePaper() const { return fighter[0] <= 20 || fighter[1] <= 20; }
    std::string headline() const;

    void fields(Fields& f);
};
