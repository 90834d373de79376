#pragma once
// The screens of the hub. Scripts know them by these numbers.

enum class HubState {
    none = -1,
    appearance = 1,
    skills = 2,
    desktop = 3,
    gym = 4,
    health = 5,
    fridge = 6,
    champions = 7,
    menu = 8,
    schedule = 9,  // the list of opponents, or the card of the bout ahead
    inbox = 10,
    shopHub = 11,
    gearShop = 12,
    dayChange = 14,
    itemShop = 16,
    licences = 17,
    weighIn = 18,
    darkWeb = 19,
    drugShop = 20,
    mealPlan = 21,
    retirement = 23,
    urineTest = 24,
    gearCheck = 25,
    jobs = 26,
    gambling = 29,
    blackjack = 30,  // in these three a game of the casino has the screen
    slots = 31,
    betting = 32,
    sunday = 33,
    guides = 34,  // the trainer's welcome, later the manuals
};
