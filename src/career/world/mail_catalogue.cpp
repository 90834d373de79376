/*
 * Gives the numbered mails their words and figures. A mail's number is its position in the table,
 * where an entry names the text and what fills its places. emailCatalogue writes them all out from
 * the career's present state, while emailBetBody and emailPaulieOfferBody take their figures from
 * the caller, so that an old mail can be written again with its own.
 */
#include "career/world/mail_catalogue.h"

#include <iterator>

#include "career/mail_gate.h"
#include "data/career/economy.h"
#include "data/career/mob.h"
#include "data/career/people.h"
#include "text/letters.h"
#include "text/terms.h"

namespace {

// What stands in the places of a mail's text.
enum Filling { plain, code, playersName, offer, winnings, stake };

// An entry without a key is a number that nobody sends; 18 and 21 are such gaps, and they keep the
// later numbers in place.
struct Entry {
    const char* key = nullptr;
    Filling filling = plain;
};

// clang-format off
constexpr Entry catalogue[] = {
    /*  0 */ {"EMAIL_Paulie_Welcome",                  code},
             {"EMAIL_Promoter_WelcomePro",             playersName},
             {"EMAIL_Trainer_FirstWinAmateur"},
             {"EMAIL_Promoter_BareknuckleRedirect",    playersName},
             {"EMAIL_Trainer_FirstWinPro"},
    /*  5 */ {"EMAIL_Trainer_FirstWinBareknuckle"},
             {"EMAIL_Trainer_LossComeback"},
             {"EMAIL_Trainer_LossAmateur"},
             {"EMAIL_Trainer_LossBareknuckleWarning"},
             {"EMAIL_Trainer_Draw"},
    /* 10 */ {"EMAIL_Promoter_MobRumour"},
             {"EMAIL_John_JobsReminder"},
             {"EMAIL_Paulie_ThrowFightOffer",          offer},
             {"EMAIL_Paulie_KeepTitleOffer",           offer},
             {"EMAIL_Paulie_BeatOpponentOffer",        offer},
    /* 15 */ {"EMAIL_Paulie_ChampHappy"},
             {"EMAIL_Paulie_FamilyDisappointed"},
             {"EMAIL_Paulie_DrawNotEnough"},
             {},
             {"EMAIL_Trainer_LevelUp"},
    /* 20 */ {"EMAIL_Trainer_TurnProReady"},
             {},
             {"EMAIL_Paulie_BlackMarketWarning",       code},
             {"EMAIL_Paulie_NotGoodLook"},
             {"EMAIL_Paulie_LackOfLoyalty"},
    /* 25 */ {"EMAIL_Paulie_NotWisestChoice"},
             {"EMAIL_Paulie_BossUnhappy"},
             {"EMAIL_Paulie_BossHappy"},
             {"EMAIL_Paulie_RememberLoyalty"},
             {"EMAIL_Paulie_WiseChoice"},
    /* 30 */ {"EMAIL_Paulie_ComplyAppreciated"},
             {"EMAIL_Paulie_ThrowFightOffer",          offer},
             {"EMAIL_Paulie_ThrowFightOpponentPays",   offer},
             {"EMAIL_Casino_BetWin",                   winnings},
             {"EMAIL_Casino_BetLose",                  stake},
    /* 35 */ {"EMAIL_Health_VitalsExplainer"},
             {"EMAIL_Paulie_PayoutCanvas"},
             {"EMAIL_Paulie_PayoutLoyaltyCanvasBlood"},
             {"EMAIL_Paulie_PayoutMincemeat"},
             {"EMAIL_Trainer_WelcomeBackShootout"},
    /* 40 */ {"EMAIL_Trainer_WelcomeBackHospital"},
             {"EMAIL_Trainer_ContrabandTipSketchyCrowd"},
             {"EMAIL_Trainer_ContrabandTipSmokeFire"},
             {"EMAIL_Trainer_ContrabandTipOldContact"},
             {"EMAIL_Trainer_ContrabandTipGrainOfSalt"},
    /* 45 */ {"EMAIL_Trainer_ContrabandTipPlaster"},
             {"EMAIL_Trainer_ContrabandTipPadding"},
             {"EMAIL_Trainer_ContrabandTipBelt"},
             {"EMAIL_Trainer_ContrabandTipOil"},
             {"EMAIL_Casino_BetVoid",                  stake},
};
// clang-format on
constexpr int catalogueSize = int(std::size(catalogue));
// Catches an entry added or lost, but not two that have changed places. Since mails refer to
// entries by number, new ones belong at the end, and `Mail::betVoid` then no longer marks the
// last.
static_assert(catalogueSize == Mail::betVoid + 1);

// Any number off the table, such as the -1 of a mail made from a key, gets an empty entry. So it
// counts as neither a bet nor an offer.
Entry entryOf(int msgid) {
    return msgid >= 0 && msgid < catalogueSize ? catalogue[msgid] : Entry{};
}

std::string bodyOf(int msgid) {
    // Reads the table without a check; emailCatalogue, which calls it, stays within the bounds.
    const auto [key, filling] = catalogue[msgid];
    switch (filling) {
        case code: return LocF(key, economy.marketCodeFirst);
        case playersName: return LocF(key, people.myName);
        case offer:
            // The catalogue is also written when no opponent is set, and the offers then get an
            // empty name.
            return emailPaulieOfferBody(
                msgid, people.fighterOpponent ? people.fighterOpponent->nameID : "",
                emailPaulieOfferReward(msgid));
        case winnings:
        // Both kinds take the same path, as emailBetAmount picks the right sum by the number.
        case stake: return emailBetBody(msgid, emailBetAmount(msgid));
        case plain: break;
    }
    // Reached by plain texts and by the gaps, which come out empty.
    return key ? Loc(key) : "";
}

}  // namespace

std::vector<std::string> emailCatalogue() {
    std::vector<std::string> bodies;
    // The gaps are pushed too. Left out, they would shift every later text away from its number.
    for (int msgid = 0; msgid < catalogueSize; ++msgid) bodies.push_back(bodyOf(msgid));
    return bodies;
}

// ---- Bets ----

bool emailIsAboutBet(int msgid) {
    const Filling filling = entryOf(msgid).filling;
    return filling == winnings || filling == stake;
}

double emailBetAmount(int msgid) {
    // A win, number 33, tells what comes back; a loss or a void bet, 34 and 49, tells what was
    // staked. Other numbers get the stake as well, so ask emailIsAboutBet first.
    return entryOf(msgid).filling == winnings ? economy.betReturn : economy.initialBet;
}

std::string emailBetBody(int msgid, double amount) {
    // The check also guards the table, since a number outside it is never about a bet.
    return emailIsAboutBet(msgid) ? LocF(catalogue[msgid].key, LocThousands(amount)) : "";
}

// ---- The mob's offers ----

bool emailIsPaulieOffer(int msgid) { return entryOf(msgid).filling == offer; }

// Entries 12 and 31 share one text, so only the number can tell their rewards apart. An offer
// without a case here is worth 0.
double emailPaulieOfferReward(int msgid) {
    switch (msgid) {
        case Mail::throwFightOffer: return mob.mobReward[0];
        case Mail::beatOpponentOffer: return mob.mobReward[1];
        case Mail::secondThrowFightOffer: return mob.mobReward[2];
        case Mail::opponentPaysOffer: return mob.mobReward[3];
        default: return 0;
    }
}

std::string emailPaulieOfferBody(int msgid, const std::string& opponent, double reward) {
    // Anything but an offer gives an empty text, and the table is read only after this check.
    if (!emailIsPaulieOffer(msgid)) return "";
    return LocF(catalogue[msgid].key, opponent, LocThousands(reward));
}
