#pragma once
// How the rest of the game writes to the player. A mail keeps what its text was made of, so that
// it can change its language.
//
//     emailAdd(senderName(Sender::trainer), Mail::levelUp);
//     emailAddKey(senderName(Sender::paulie), "EMAIL_Paulie_GearCheckWarning", {dayArg(3)});

#include <string>
#include <string_view>
#include <vector>

#include "data/career/inbox.h"

enum class Sender { paulie, promoter, trainer, john, fog, health, casino, commissioner };
std::string senderName(Sender sender);  // in the player's language

// The catalogue. Careers store these numbers; nobody sends 18 and 21.
// clang-format off
namespace Mail {
enum {
    mobWelcome = 0, welcomePro, firstWinAmateur, bareKnuckleRedirect, firstWinPro,
    firstWinBareKnuckle = 5, firstLossPro, firstLossAmateur, firstLossBareKnuckle, firstDraw,
    mobRumour = 10, jobsReminder, throwFightOffer, keepTitleOffer, beatOpponentOffer,
    champHappy = 15, familyDisappointed, drawNotEnough, levelUp = 19,
    turnProReady = 20, blackMarketWarning = 22, notGoodLook, lackOfLoyalty,
    notWisestChoice = 25, bossUnhappy, bossHappy, rememberLoyalty, wiseChoice,
    complyAppreciated = 30, secondThrowFightOffer, opponentPaysOffer, betWin, betLose,
    vitalsExplainer = 35, payoutCanvas, payoutCanvasAndBlood, payoutBlood, backFromShootout,
    backFromHospital = 40, tipSketchyCrowd, tipSmokeFire, tipOldContact, tipGrainOfSalt,
    tipPlaster = 45, tipPadding, tipBelt, tipOil, betVoid,
};
}
// clang-format on

// The player's switches, `inbox.filterEnabled`. Whoever sends such a mail asks first.
enum class MailFilter { health, referee, jobs, casino, retirement };
bool mailIsWanted(MailFilter filter);

// A mail of the catalogue, unless it is in the inbox already and isn't forced.
void emailAdd(const std::string& sender, int msgid, bool force = false);
bool emailExists(int msgid);

// Any other, as often as it is sent. `image` names a picture that stands under its text.
void emailAddKey(const std::string& sender, std::string_view key, std::vector<LocArg> args = {},
                 std::string_view image = "");
// What fills the places of its text, besides numbers and names.
LocArg dayArg(int day);                                              // "on Tuesday"
LocArg keyArg(std::string_view key, std::vector<LocArg> args = {});  // another text
LocArg listArg(std::vector<LocArg> lines);                           // joined, nothing between

// Writes the catalogue and the inbox anew: in today's language, and about today's opponent.
void email_update();
