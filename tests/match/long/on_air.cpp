// Whole television bouts, from the first card to the result, and what is said in them. Never do two
// of the broadcast's voices speak at once, and each line fits what is happening.
//
//     on_air [COUNT [SEED]]        a table of what was said
//     on_air script [SEED]         one bout, line by line

#include <algorithm>
#include <cstdio>
#include <cstdlib>
#include <cstring>
#include <map>
#include <string>
#include <vector>

#include "app/start.h"
#include "data/bout.h"
#include "data/career/booking.h"
#include "data/career/people.h"
#include "data/career/record.h"
#include "data/cast.h"
#include "data/room_names.h"
#include "data/sounds/commentary.h"
#include "data/tables.h"
#include "engine/clock.h"
#include "engine/frame.h"
#include "engine/random.h"
#include "engine/rooms.h"
#include "engine/world.h"
#include "fight/boxer.h"
#include "fight/difficulty.h"
#include "match/broadcast/commentary.h"
#include "match/broadcast/sequences.h"
#include "match/control.h"
#include "match/officials/referee.h"
#include "own_saves.h"

namespace {

bool contains(Sounds lines, Sound line) {
    return std::find(lines.begin(), lines.end(), line) != lines.end();
}

template <class Holds>
bool either(const oControl& control, Holds holds) {
    return holds(*control.p1) || holds(*control.p2);
}

bool boxing(const oControl& control) {
    // The counts and the way back to the marks belong to the boxing, so lines spoken over a fall
    // are in order.
    return control.state == MatchState::fighting || control.state == MatchState::backToMarks ||
           control.state == MatchState::countOne || control.state == MatchState::countTwo;
}

bool over(const oControl& control) {
    // Relies on the order of MatchState: all the endings must lie between knockedOutOne and
    // decision. An ending added outside that range would keep the loop in main from finishing.
    return control.state >= MatchState::knockedOutOne && control.state <= MatchState::decision;
}

// When a line fits. What isn't listed has only to be said while they box.
struct Moment {
    Sounds lines;
    bool (*fits)(const oControl& control);
};
// fits asks the first group that contains a line and no other, so a line found in two groups is
// judged by the earlier one.
const Moment moments[] = {
    {comOpening, [](auto& c) { return c.currentRound == 1 && c.state == MatchState::roundCard; }},
    {comIntro, [](auto& c) { return c.currentRound == 1; }},
    {comLastRound, [](auto& c) { return c.currentRound >= 12; }},
    {comKnockdown, [](auto& c) { return either(c, [](auto& b) { return b.isDown(); }); }},
    {comSlipUp, [](auto& c) { return c.currentRound == c.numberOfRounds; }},
    {comRocked, [](auto& c) { return either(c, [](auto& b) { return b.isVulnerable; }); }},
    {comCut, [](auto& c) { return either(c, [](auto& b) { return b.cutOpen; }); }},
    {comBlood, [](auto& c) { return either(c, [](auto& b) { return b.cutOpen; }); }},
    {comNotUp, [](auto& c) { return c.ref->refCount == 8; }},
    {comCorner, [](auto& c) { return c.state == MatchState::corner; }},
    {comTowel, [](auto& c) { return FightStoppageUnderway() || over(c); }},
    {comRefereeSteps, [](auto&) { return FightStoppageUnderway(); }},
    {comRoundEnds, [](auto& c) { return boxing(c) && c.countdown_seconds <= 11; }},
    {comNobodyDown, [](auto& c) { return c.totalKnockdowns == PerSide<double>{}; }},
};
struct End {
    Sound line;
    bool (*fits)(const oControl& control);
};
const End ends[] = {
    {comKnockout, [](auto& c) { return c.state <= MatchState::knockedOutTwo; }},
    {comDecision, [](auto& c) { return c.state == MatchState::decision && c.winner < 2; }},
    {comDraw, [](auto& c) { return c.state == MatchState::decision && c.winner == 2; }},
    {comByDoctor, [](auto& c) { return c.stoppageType == StoppageType::doctor; }},
    {comByReferee, [](auto& c) { return c.stoppageType == StoppageType::referee; }},
    {comQuits, [](auto& c) { return c.stoppageType == StoppageType::quit; }},
};

// The tables come first, then the special cases, and last the general rule that a line must not
// come after the end.
bool fits(Sound line, const oControl& control) {
    for (const Moment& one : moments)
        if (contains(one.lines, line)) return one.fits(control);
    for (const End& one : ends)
        if (one.line == line) return one.fits(control);
    const Sounds rounds = comRounds;
    // The first line of comRounds gives 1. A line that isn't in the list gets one more than the
    // list's length, which must be over 11 so that it falls through to the general rule.
    const int round = int(std::find(rounds.begin(), rounds.end(), line) - rounds.begin()) + 1;
    // Rounded up for odd numbers: the 6th of 12, the 2nd of 3.
    if (line == comHalfway) return control.currentRound == (control.numberOfRounds + 1) / 2;
    if (line == comPace) return control.currentRound == 6;
    if (round <= 11) return control.currentRound == round;
    return !over(control);
}

bool isSaid(Sound sound) {
    // Voices are known by the beginnings of their names alone. A recording named differently would
    // go unnoticed, and the trainer's cries of pain are left out on purpose.
    const std::string_view name = sound->name;
    return name.starts_with("com") || name.starts_with("Scorecards") ||
           (name.starts_with("trainer") && !name.ends_with("Hurt") &&
            name.find("Hurt") == std::string_view::npos);
}

// Follows the broadcast frame by frame. It acts when the spoken line changes, counts it, notes
// whether the one before was cut off, and checks that the new one fits. good turns false at the
// first complaint and never back.
struct Listener {
    bool good = true, prints = false;
    std::map<std::string, int> said, cutShort;
    Sound last = nullptr;
    double lastBegan = 0;

    void listen(const oControl& control) {
        std::vector<Sound> now = sound::playing();
        std::erase_if(now, [](Sound one) { return !isSaid(one); });
        if (now.size() > 1) complain(control, now[0], now[1]->name);
        const Sound line = now.empty() ? nullptr : now[0];
        if (line == last) return;
        const double time = gameClock.milliseconds() / 1000;
        // Drops the digits at the end of a name, so that variants share a row: "line12" becomes
        // "line".
        const auto set = [](Sound one) {
            const std::string name = one->name;
            return name.substr(0, name.find_last_not_of("0123456789") + 1);
        };
        // A tenth of a second is forgiven, as times are only seen frame by frame. A line of 3 s
        // that stops after 2.95 s counts as finished, after 2.8 s as cut off.
        if (last && time - lastBegan < last->seconds - 0.1) {
            ++cutShort[set(last)];
            if (prints) std::printf("            (cut off after %.1f s)\n", time - lastBegan);
        }
        // Silence is remembered too, before the return below. Otherwise the same line repeated
        // after a pause would not count as a new one.
        last = line;
        lastBegan = time;
        if (!line) return;
        ++said[set(line)];
        if (prints) {
            std::printf("%7.1f  round %2d, %3.0f s left, state %2d  %s\n", time,
                        control.currentRound, control.countdown_seconds, control.state, line->name);
        }
        // Tested only as a line begins, since it may well outlast the moment it speaks of.
        if (!fits(line, control)) complain(control, line, "at the wrong moment");
    }
    void complain(const oControl& control, Sound line, const char* what) {
        std::printf("%s %s: round %d of %d, %.0f s left, state %d\n", line->name, what,
                    control.currentRound, control.numberOfRounds, control.countdown_seconds,
                    control.state);
        good = false;
    }
};

void book(Random& luck) {
    const auto halls = {rm_match, rm_matchDarkArena, rm_matchCeasars, rm_matchAztec, rm_matchMSG};
    booking.thisArena = luck.oneOf(halls);
    booking.nextGame = BoutKind::professional;
    record.professionalStatus =
        luck.upTo(2) == 0 ? ProfessionalStatus::amateur : ProfessionalStatus::professional;
    // Twelve is listed twice to make it twice as likely as the other lengths.
    bout.numberOfRounds = luck.oneOf({3, 6, 10, 12, 12});
    bout.roundTime = luck.oneOf({60, 120});
    bout.stoppages = luck.upTo(1);
    bout.doctor = luck.upTo(1);
    bout.quickRef = tables.ref[luck.upTo(3)];
    bout.quickController1 = bout.quickController2 = 0;
    const auto anybody = [&] {
        // A copy, so the bout doesn't work on the cast's own entry, and the two corners stay
        // separate men even when the same one is drawn twice.
        return clone(cast.existingFighter[luck.upTo(cast.existingFighterBaseCount - 1)]);
    };
    people.fighterPlayer = anybody();
    people.fighterOpponent = anybody();
}

}  // namespace

// Plays the bouts one after another without a picture, and passes the control to the listener
// after each frame. The exit status is 1 if there was any complaint, so a script can use it as a
// test.
int main(int count, char** words) {
    Listener listener;
    listener.prints = count > 1 && !std::strcmp(words[1], "script");
    // A first word that is neither "script" nor a number becomes 0, and no bout is played.
    const int bouts = listener.prints ? 1 : count > 1 ? std::atoi(words[1]) : 20;
    const std::uint64_t seed = count > 2 ? std::strtoull(words[2], nullptr, 10) : 1;
    // Comes before startGame, so that the game starts with this save area already in place.
    useOwnSaveArea();
    startGame({.drawing = false, .simulated = true});
    while (!inRoom(rm_menu)) runFrame();

    for (int i = 0; i < bouts; ++i) {
        Random luck;
        // Each bout has a seed of its own, independent of how much luck the earlier ones used.
        // Bout 2 of seed 1 is drawn from 104730, so "script 104730" draws the same halls, men and
        // rules.
        luck.seed(seed + std::uint64_t(i) * 104729);
        // The game's own generators are seeded from luck, so their course follows from the seed as
        // well.
        chance.seed(luck.upTo(1 << 30));
        fancy.seed(luck.upTo(1 << 30));
        book(luck);
        goToRoom(booking.thisArena);
        runFrame();
        oControl& control = *first<oControl>();
        // Skips what comes before the round card; sequences already under way are ended too.
        control.commercial = -1;
        control.state = MatchState::roundCard;
        endSequences();
        // Ten seconds at the result.
        for (int after = 0; after < 600; after += over(control)) {
            runFrame();
            listener.listen(control);
        }
    }
    // Looking up a line that was never cut off adds a zero, which is then printed.
    for (const auto& [name, many] : listener.said)
        std::printf("%-20s %4d, cut off %d\n", name.c_str(), many, listener.cutShort[name]);
    endGame();
    return listener.good ? 0 : 1;
}
