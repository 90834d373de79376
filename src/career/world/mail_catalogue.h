#pragma once
// The texts of the numbered mails, in the player's language.

#include <string>
#include <vector>

// By their numbers, about today's opponent, bet and code. Those that nobody sends are empty.
std::vector<std::string> emailCatalogue();

// Two kinds of mail keep their own figures, so that they stay true when the career moves on.
bool emailIsAboutBet(int msgid);
double emailBetAmount(int msgid);  // of the bet that rides
std::string emailBetBody(int msgid, double amount);

bool emailIsPaulieOffer(int msgid);
double emailPaulieOfferReward(int msgid);
std::string emailPaulieOfferBody(int msgid, const std::string& opponent, double reward);
