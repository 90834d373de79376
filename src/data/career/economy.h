#pragma once
// Money and what it buys: the player's bag, the shops' shelves, the dark net's code, and his bets.

#include <string>
#include <vector>

class Fields;

struct Economy {
    double cash = 100;
    double energyBetweenMatch = 5;  // 0 to 5
    double fightEnergy = 5;         // what he takes into the bout; not saved

    std::vector<int> inventory;  // item ids, oldest purchase first
    int inventoryCapacity = 8;
    std::vector<int> shopStock;  // item ids on the shelves today
    std::vector<int> blackStock;
    std::vector<int> pedStock;
    int shopStockDay = -1;

    int marketCode = 1000;       // four digits; the dark net asks for it
    int marketCodeFirst = 1000;  // the career's first
    bool codeEntered = false;
    bool darkWebUsed = false;
    double casinoTurnaround = 0;

    // The bet on the next bout
    bool betOn = false;
    double betReturn = 0;   // paid out if it wins, besides the stake
    double initialBet = 0;  // the stake
    std::string boxerBetOn;
    bool betOnSelf = false;
    int winlose = 0;  // 0 the boxer wins, 1 he loses
    int terms = 0;    // 0 decision, 1 knockout, 2 stoppage
    int betsWon = 0;

    void fields(Fields& f);
};

extern Economy economy;
