#pragma once
// The player's mail.

#include <array>
#include <optional>
#include <string>
#include <variant>
#include <vector>

class Fields;

// What stands in a placeholder of a mail's text, kept so that the mail can change its language: a
// number, a text, or something to look up.
struct LocArgRecord;
using LocArg = std::variant<double, std::string, LocArgRecord>;

// One of three: a day of the week; a list that is joined; a text with its own placeholders.
struct LocArgRecord {
    std::optional<int> day = {};
    std::optional<std::vector<LocArg>> list = {};
    std::optional<std::string> key = {};
    std::optional<std::vector<LocArg>> args = {};

    void fields(Fields& f);
};

struct Email {
    int msgid = -1;            // row of the catalogue; -1 when `locKey` has the text
    std::string name = {};     // the sender
    std::string nameKey = {};  // and his text's key, if he has one
    std::string content = {};
    bool status = false;  // read

    // Only some mails have these.
    std::optional<double> amount = {};
    std::optional<std::string> opponent = {};
    std::optional<double> reward = {};
    std::optional<std::string> locKey = {};
    std::optional<std::vector<LocArg>> locArgs = {};
    std::optional<std::string> image = {};  // a picture under the text

    void fields(Fields& f);
};

struct Inbox {
    std::vector<Email> emailList = {};  // newest first
    std::array<int, 5> filterEnabled = {1, 1, 1, 1,
                                        1};  // health, referee, jobs, casino, retirement
    bool vitalsEmailSent = false;
    int emailAmount = 0;                         // not saved
    bool emailPingPending = false;               // not saved
    std::vector<std::string> emailMessage = {};  // the catalogue in today's language; not saved

    void fields(Fields& f);
};

extern Inbox inbox;
