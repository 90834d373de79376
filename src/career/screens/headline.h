#pragma once
// What the morning paper makes of the player's bout.

#include <string>

#include "data/bout.h"

// How the bout went, as the paper has heard it.
struct NewspaperDetails {
    bool knockout = false, decision = false, stoppage = false, doctor = false;
    bool bloody = false, slugfest = false;

    void fields(Fields& f);
};
NewspaperDetails detailsOf(const LastBout& last);

// From the career's records. `variant`, 0 to 3, picks the words when nothing stands out.
std::string boutHeadline(BoutResult result, const NewspaperDetails& details, int variant);
