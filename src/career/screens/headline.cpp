/*
 * Turns a bout's result into one line of the paper. The flags are copied out of the last bout
 * first, so the way it was won survives a later reset; names, story and booking are read live, so
 * the line has to be made while the opponent is still the man just fought. Special events are
 * tried first, and only an ordinary win or loss gets as far as being worded by its method.
 */
#include "career/screens/headline.h"

#include "career/world/ladder/rivals.h"
#include "data/career/booking.h"
#include "data/career/people.h"
#include "data/career/story.h"
#include "engine/fields.h"
#include "text/terms.h"

NewspaperDetails detailsOf(const LastBout& last) {
    return {.knockout = last.TKOWin,
            .decision = last.decision,
            .stoppage = last.itWasStopped,
            .doctor = last.doctorStopped,
            .bloody = last.bloodfest,
            .slugfest = last.multiKO};
}

static const char* keyByMethod(const NewspaperDetails& details, int variant) {
    // Neither, bloody, a slugfest, both.
    using Keys = const char* const[4];
    constexpr Keys decision = {"NEWS_Fight_DecisionTactical", "NEWS_Fight_DecisionBloody",
                               "NEWS_Fight_DecisionSlugfest", "NEWS_Fight_DecisionBloodySlugfest"};
    constexpr Keys knockout = {"NEWS_Fight_KOClean", "NEWS_Fight_KOBloody", "NEWS_Fight_KOSlugfest",
                               "NEWS_Fight_KOBloodySlugfest"};
    constexpr Keys stoppage = {"NEWS_Fight_StopClean", "NEWS_Fight_StopBloody",
                               "NEWS_Fight_StopSlugfest", "NEWS_Fight_StopBloodySlugfest"};
    constexpr Keys generic = {"NEWS_Fight_GenericA", "NEWS_Fight_GenericB", "NEWS_Fight_GenericC",
                              "NEWS_Fight_GenericD"};
    // Makes an index of two flags: bloody adds 1, slugfest 2, so a bout with both picks entry 3.
    const int kind = details.bloody + 2 * details.slugfest;
    // The first match wins, so a decision outranks a knockout if both are set.
    if (details.decision) return decision[kind];
    if (details.knockout) return knockout[kind];
    // Asked before the plain stoppage, which would otherwise swallow it. Blood makes no difference
    // here.
    if (details.doctor)  // a stoppage too
        return details.slugfest ? "NEWS_Fight_DoctorSlugfest" : "NEWS_Fight_DoctorClean";
    if (details.stoppage) return stoppage[kind];
    return generic[variant];
}

std::string boutHeadline(BoutResult result, const NewspaperDetails& details, int variant) {
    const std::string &player = people.myName, &opponent = people.fighterOpponent->nameID;
    const bool won = result == BoutResult::win, drawn = result == BoutResult::draw;

    // The order is the ranking: a street fight hides everything below it, and a death in the ring
    // hides even the result.
    if (booking.nextGame == BoutKind::street) return Loc("NEWS_Event_StreetFight");
    if (story.cutsceneDeathInRing.activated) return LocF("NEWS_Event_DeathInRing", player);
    if (opponentIsVadaze()) {
        if (drawn) return Loc("NEWS_Event_VadazeDraw");
        return LocF(won ? "NEWS_Event_VadazeWin" : "NEWS_Event_VadazeLose", player);
    }
    // Stands before the draw, so a drawn bout takes the second text, with the opponent named
    // first.
    if (lastBout.lastFightWarRetired)
        return won ? LocF("NEWS_Fight_WarRetireWin", player, opponent)
                   : LocF("NEWS_Fight_WarRetireOther", opponent, player);
    if (drawn) {
        const CutsceneFlags& fan = story.cutsceneParachuteGuyNews;
        // The fan makes the headline only until his story is marked completed.
        return Loc(fan.activated && !fan.completed ? "NEWS_Event_Fanman" : "NEWS_Fight_Draw");
    }
    // These texts take the winner first and the loser second, whoever the player was.
    return LocF(keyByMethod(details, variant), won ? player : opponent, won ? opponent : player);
}

void NewspaperDetails::fields(Fields& f) {
    f("knockout", knockout);
    f("decision", decision);
    f("stoppage", stoppage);
    f("doctor", doctor);
    f("bloody", bloody);
    f("slugfest", slugfest);
}
