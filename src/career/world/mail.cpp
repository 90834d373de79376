#include "career/world/mail.h"

void emailDeleteAt(int) {}

void emailRemoveDarkNetCode() {}

void emailAddOpponentGloat() {}

void emailAddOpponentFlashKOTaunt() {}

void emailPingFlush(bool) {}

std::string senderName(Sender) { return {}; }

bool mailIsWanted(MailFilter) { return {}; }

void emailAdd(const std::string&, int, bool) {}

bool emailExists(int) { return {}; }

void emailAddKey(const std::string&, std::string_view, std::vector<LocArg>, std::string_view) {}

LocArg dayArg(int) { return {}; }

LocArg keyArg(std::string_view, std::vector<LocArg>) { return {}; }

LocArg listArg(std::vector<LocArg>) { return {}; }

void email_update() {}
