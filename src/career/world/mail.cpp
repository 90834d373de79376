/*
 * Keeps the inbox: mails arrive, are put into words, chime and are deleted. A mail stores what its
 * text was made of, a number or a key with its arguments, as well as the finished text. So
 * email_update can write the whole inbox anew after a change of language. New mails run through
 * deliver, which fills in sender and text, and then putOnTop, which also keeps the count and asks
 * for the chime.
 */
#include "career/world/mail.h"

#include <algorithm>
#include <utility>

#include "career/world/mail_catalogue.h"
#include "data/career/economy.h"
#include "data/career/people.h"
#include "data/sounds/interface.h"
#include "engine/log.h"
#include "engine/random.h"
#include "shell/sfx.h"
#include "text/letters.h"
#include "text/terms.h"

// ---- Senders ----

// By Sender
static constexpr const char* senderKeys[] = {
    "UI_Email_SenderPaulie", "UI_Email_SenderPromoter",   "UI_Email_SenderTrainer",
    "UI_Email_SenderJohn",   "UI_Email_SenderFOG",        "UI_Email_SenderHealth",
    "UI_Email_SenderCasino", "EMAIL_Sender_Commissioner",
};

std::string senderName(Sender sender) { return Loc(senderKeys[int(sender)]); }

// Empty for those who sign with their own name in every language.
static std::string emailSenderKey(const std::string& sender) {
    // The sender arrives as finished text, so it is compared with each name in the present
    // language. A fighter's name matches none and gets no key, and email_update then leaves it
    // alone.
    for (const char* key : senderKeys) {
        if (Loc(key) == sender) return key;
    }
    return "";
}

bool mailIsWanted(MailFilter filter) { return inbox.filterEnabled[int(filter)]; }

// ---- Texts ----

LocArg dayArg(int day) { return LocArgRecord{.day = day}; }
LocArg listArg(std::vector<LocArg> lines) { return LocArgRecord{.list = std::move(lines)}; }
LocArg keyArg(std::string_view key, std::vector<LocArg> args) {
    LocArgRecord text{.key = std::string(key)};
    // Without arguments the field stays unset, and the places in the text are then shown as they
    // are.
    if (!args.empty()) text.args = std::move(args);
    return text;
}

// Declared ahead because the two call each other: an argument may itself be a text with arguments.
static std::string emailResolveBody(std::string_view key,
                                    const std::optional<std::vector<LocArg>>& args);

static LocValue emailResolveArg(const LocArg& arg) {
    if (const auto* number = std::get_if<double>(&arg)) return *number;
    if (const auto* text = std::get_if<std::string>(&arg)) return *text;
    const auto& lookUp = std::get<LocArgRecord>(arg);
    // A record is read as a day first, then as a key, and as a list if it has one.
    if (lookUp.day) return LocDayInSentence(*lookUp.day);
    if (!lookUp.list) return Markup{emailResolveBody(lookUp.key.value_or(""), lookUp.args)};
    std::string lines;
    // The lines are joined with nothing between them, so each must bring its own break.
    for (const LocArg& line : *lookUp.list) lines += emailResolveArg(line).text;
    return Markup{lines};
}

// A mail's text has three places at most; one without a value stays as it is.
static std::string emailResolveBody(std::string_view key,
                                    const std::optional<std::vector<LocArg>>& args) {
    const auto value = [&](std::size_t place) {
        // With one argument given, places 1 and 2 come back as "{1}" and "{2}".
        if (args && place < args->size()) return emailResolveArg((*args)[place]);
        return LocValue(Markup{"{" + std::to_string(place) + "}"});
    };
    return LocF(key, {value(0), value(1), value(2)});
}

// In today's language; empty when the mail doesn't say what it was made of.
static std::string bodyOf(const Email& mail) {
    // The order matters. Bets and offers have a number too, but must be written from the figures
    // they carry and not from the catalogue, which speaks of today's bet and opponent. A mail made
    // from a key has to carry the number -1, or its key is never reached.
    if (mail.amount) return emailBetBody(mail.msgid, *mail.amount);
    if (mail.opponent)
        return emailPaulieOfferBody(mail.msgid, *mail.opponent, mail.reward.value_or(0));
    if (mail.msgid != -1) {
        const bool listed = mail.msgid >= 0 && mail.msgid < std::ssize(inbox.emailMessage);
        return listed ? inbox.emailMessage[mail.msgid] : "";
    }
    return mail.locKey ? emailResolveBody(*mail.locKey, mail.locArgs) : "";
}

void email_update() {
    // The catalogue must be renewed first, since bodyOf takes the numbered texts from it.
    inbox.emailMessage = emailCatalogue();
    for (Email& mail : inbox.emailList) {
        // A mail that yields no text keeps the one it has.
        if (std::string text = bodyOf(mail); !text.empty()) mail.content = std::move(text);
        if (!mail.nameKey.empty()) mail.name = Loc(mail.nameKey);
    }
}

// ---- Arriving ----

static void recount() { inbox.emailAmount = int(inbox.emailList.size()); }

static void putOnTop(Email mail) {
    // Needed for a mail that emailDeleteAt sends back, whose status may have changed.
    mail.status = false;
    inbox.emailList.insert(inbox.emailList.begin(), std::move(mail));
    recount();
    inbox.emailPingPending = true;
}

// The mail must already hold its number, key and figures, because the text is made from them here.
static void deliver(const std::string& sender, Email mail) {
    mail.name = sender;
    mail.nameKey = emailSenderKey(sender);
    mail.content = bodyOf(mail);
    putOnTop(std::move(mail));
}

bool emailExists(int msgid) {
    return std::ranges::count(inbox.emailList, msgid, &Email::msgid) > 0;
}

void emailAdd(const std::string& sender, int msgid, bool force) {
    // A number that is already in the inbox is refused and logged, unless the caller insists.
    // Mails sent by key have no such check.
    if (!force && emailExists(msgid))
        return logLine("Email " + std::to_string(msgid) + " could not be added");
    Email mail{.msgid = msgid};
    // The figures are copied into the mail as it arrives. When email_update rewrites it weeks
    // later, it still names the old stake, opponent and reward.
    if (emailIsAboutBet(msgid)) mail.amount = emailBetAmount(msgid);
    if (emailIsPaulieOffer(msgid)) {
        // An offer can be sent only while there is an opponent, since his name is read here.
        mail.opponent = people.fighterOpponent->nameID;
        mail.reward = emailPaulieOfferReward(msgid);
    }
    deliver(sender, std::move(mail));
}

void emailAddKey(const std::string& sender, std::string_view key, std::vector<LocArg> args,
                 std::string_view image) {
    Email mail{.locKey = std::string(key), .locArgs = std::move(args)};
    if (!image.empty()) mail.image = std::string(image);
    deliver(sender, std::move(mail));
}

void emailAddOpponentGloat() {
    constexpr const char* gloats[] = {
        "EMAIL_Opponent_DirtyGloat1", "EMAIL_Opponent_DirtyGloat2", "EMAIL_Opponent_DirtyGloat3",
        "EMAIL_Opponent_DirtyGloat4", "EMAIL_Opponent_DirtyGloat5", "EMAIL_Opponent_DirtyGloat6",
        "EMAIL_Opponent_DirtyGloat7", "EMAIL_Opponent_DirtyGloat8", "EMAIL_Opponent_DirtyGloat9",
    };
    emailAddKey(people.fighterOpponent->nameID, chance.oneOf(gloats));
}

void emailAddOpponentFlashKOTaunt() {
    constexpr const char* taunts[] = {
        "EMAIL_Opponent_FlashKOTaunt1", "EMAIL_Opponent_FlashKOTaunt2",
        "EMAIL_Opponent_FlashKOTaunt3", "EMAIL_Opponent_FlashKOTaunt4",
        "EMAIL_Opponent_FlashKOTaunt5", "EMAIL_Opponent_FlashKOTaunt6",
        "EMAIL_Opponent_FlashKOTaunt7", "EMAIL_Opponent_FlashKOTaunt8",
    };
    emailAddKey(people.fighterOpponent->nameID, chance.oneOf(taunts));
}

void emailPingFlush(bool hubIsIdle) {
    // While the hub is busy the request stays open, so the chime is put off and not lost.
    if (!inbox.emailPingPending || !hubIsIdle) return;
    inbox.emailPingPending = false;
    playUi(aNewmail);
    playUi(aNewmailChime);
}

// ---- Deleting ----

static bool emailHoldsDarkNetCode(const Email& mail) {
    // The same mails can come by number or by key, so both are checked.
    return mail.msgid == Mail::mobWelcome || mail.msgid == Mail::blackMarketWarning ||
           mail.locKey == "EMAIL_Paulie_Welcome" ||
           mail.locKey == "EMAIL_Paulie_BlackMarketWarning";
}

void emailDeleteAt(int position) {
    std::vector<Email>& mails = inbox.emailList;
    if (position < 0 || position >= std::ssize(mails)) {
        return logLine("Could not delete email at position " + std::to_string(position) +
                       ", out of bounds email count: " + std::to_string(mails.size()));
    }
    // Taken out before the erase, because it may have to go back in.
    Email mail = std::move(mails[position]);
    mails.erase(mails.begin() + position);
    recount();
    // The code still matters if none has been entered and the market uses its first one. The mail
    // then returns to the top of the inbox and chimes like a new one.
    const bool codeIsNeeded = !economy.codeEntered && economy.marketCode == economy.marketCodeFirst;
    if (codeIsNeeded && emailHoldsDarkNetCode(mail)) putOnTop(std::move(mail));
}

void emailRemoveDarkNetCode() {
    // Goes around emailDeleteAt, which might put these mails straight back.
    std::erase_if(inbox.emailList, emailHoldsDarkNetCode);
    recount();
}
