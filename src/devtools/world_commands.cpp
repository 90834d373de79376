// The console's commands for the career's world: they bring at once what a career reaches only
// after many weeks.

#include <algorithm>
#include <cmath>

#include "career/hub/hub.h"
#include "career/hub/tour.h"
#include "career/results_gate.h"
#include "career/world/bets.h"
#include "career/world/fight_war.h"
#include "career/world/ladder/ladders.h"
#include "career/world/ladder/retirements.h"
#include "career/world/ladder/rivals.h"
#include "career/world/mail.h"
#include "career/world/mob.h"
#include "career/world/standing.h"
#include "data/career/booking.h"
#include "data/career/calendar.h"
#include "data/career/economy.h"
#include "data/career/mob.h"
#include "data/cast.h"
#include "data/ladder.h"
#include "devtools/commands.h"
#include "devtools/console.h"
#include "engine/random.h"
#include "engine/world.h"
#include "shell/session.h"

// The two gates for commands about the next opponent. The first lets amateur bouts through as
// well; the second is for commands that need a professional one. Those commands read
// people.fighterOpponent only once their gate has let them pass.
static bool boutIsBooked() { return session.careerMode && booking.hasOpponent; }
static bool proBoutIsBooked() { return boutIsBooked() && isProfessional(); }

// Null when he doesn't stand on the professional ladder.
static FighterRef opponentsEntry() {
    // Searches anew on each call and keeps nothing, so warNow can call it again after a war to
    // learn whether the opponent is still there.
    return ladderFindFighter(people.proFighter, *people.fighterOpponent);
}

// ---- The rivals ----

static std::string whereaboutsOf(int rival) {
    // The flag has to be asked first. Absence from the ladder has two meanings: before a rival has
    // entered it means that he is still to come, and afterwards that he has retired.
    if (!people.rivalProEntered[rival]) return "not joined yet";
    const FighterRef entry = ladderFindFighter(people.proFighter, *cast.rivals[rival]);
    if (!entry) return "joined, now retired";
    const auto& carries = entry->contraband;
    // Mob ties are printed as a yes or no: an affiliation of 7 counts, 6 doesn't.
    return filled("ON LADDER rank {0}, age {1}, mob {2}, PEDs {3}, contraband: ", entry->ranking,
                  entry->age, entry->mobAffiliated > 6, entry->onPeds) +
           filled("plaster {0}, belt {1}, padding {2}, oil {3}", carries[plasterOfParis],
                  carries[ironBelt], carries[paddingRemoved], carries[hazeOil]);
}

// Only reads the career. For each rival it prints the year he was met, the year he is due and his
// whereabouts, so it can be run before and after skipping a year to compare.
static Report rivalsStatus(const Arguments&) {
    consoleOutput(
        filled("Year {0} - player rank {1}", calendar.displayYear, people.fighterPlayer->ranking));
    for (int rival = 0; rival < int(cast.rivals.size()); ++rival) {
        consoleOutput(filled("{0}: met {1}, due {2} - {3}", cast.rivals[rival]->nameID,
                             people.rivalMetYear[rival], people.rivalProDueYear[rival],
                             whereaboutsOf(rival)));
    }
    return "Rivals status";
}

// Puts the career in the state after all four amateur rivals have been fought, with the player
// turned professional and no bout booked.
static Report rivalsTest(const Arguments&) {
    if (!careerIsLoaded("rivals test")) return {};
    people.foughtRivera = people.foughtKHardman = true;
    people.foughtCrandle = people.foughtJHardman = true;
    // All rivals are marked as met this year and as not yet entered before RivalsRollProDue is
    // called, so no value from the earlier career is left for them.
    people.rivalMetYear.fill(calendar.displayYear);
    people.rivalProEntered.fill(false);
    booking.nextGame = BoutKind::professional;
    booking.hasOpponent = false;
    booking.purseThisFight = 0;
    turnProfessional();
    RivalsRollProDue();
    // Called for the lines it prints, which show the new years; its own closing report is dropped
    // for the one below.
    rivalsStatus({});
    return filled("Rivals met in {0}, player now pro. Use skip year to move on.",
                  calendar.displayYear);
}

// ---- Bets ----

static Report betPlaced(const Arguments& given) {
    // Settles a made-up bet at once through the same functions that end a lost or a won one. It
    // borrows the real bet's fields, so it refuses to run while a real bet is on: that bet's stake
    // and return would be overwritten here and then set to 0.
    if (!careerIsLoaded("bet placed")) return {};
    if (economy.betOn)
        return refuse(
            "bet placed: a real bet is already riding on the next fight - settle it first");
    // Both words may be left out. "bet placed 500" has the stake first and a random result, "bet
    // placed win 500" has it second, and "bet placed" alone stakes 100.
    const bool stakeComesFirst = given[0].number.has_value();
    std::string kind = stakeComesFirst ? "" : given[0].text;
    if (!kind.empty() && kind != "win" && kind != "lose" && kind != "stiff")
        return refuse("bet placed takes win, lose or stiff, e.g. bet placed win 500");
    const Word amount = given.at(stakeComesFirst ? 0 : 1, "100");
    if (!consoleAmountValid("bet placed", amount, 100000)) return {};
    const double stake = *amount.number, before = economy.cash;
    if (stake > before)
        return refuse(filled("bet placed: stake {0} is more than your cash ({1})", stake, before));

    // The draw is between win and lose only; being stiffed has to be asked for by name.
    if (kind.empty()) kind = chance.upTo(1) ? "win" : "lose";
    // The stake leaves the cash first and the return is twice the stake, so a paid win gains
    // exactly one stake: with 1000 cash and a stake of 200, cash falls to 800, and a return of 400
    // brings it to 1200.
    economy.cash -= stake;
    economy.initialBet = stake;
    economy.betReturn = 2 * stake;
    email_update();
    if (kind == "lose") {
        betIsLost();
    } else {
        BetPayout(kind == "stiff");
    }
    // With the bet settled, its amounts are cleared so that they don't linger as a bet on the next
    // fight.
    economy.betReturn = economy.initialBet = 0;

    // Judged by the cash and not by the word given, so the report tells what was really paid. In
    // the example above, 1200 is more than 1000 and counts as paid; 800 doesn't.
    const char* const won = economy.cash > before ? "won and paid" : "won but STIFFED by Paulie";
    return filled("Fake bet of {0}: {1} - cash {2} -> {3}", stake, kind == "lose" ? "lost" : won,
                  before, economy.cash);
}

// ---- The mob ----

static Report mobTakes(void (*take)(), const char* report) {
    // Measures the cash on both sides of the call, so the amount reported is what really went. The
    // text given must have its places in the order taken, before, after: a fall from 1000 to 650
    // fills in 350, 1000 and 650.
    const double before = economy.cash;
    take();
    return filled(report, before - economy.cash, before, economy.cash);
}

static Report mobDrain(const Arguments&) {
    if (!careerIsLoaded("mob drain")) return {};
    return mobTakes(MobDrainTake, "Mob drained {0} - cash {1} -> {2}");
}

// Explains whether the weekly roll can do anything at present, without making one. All three
// conditions must hold: the code entered, the mob involved and its friendliness below 0. A drain
// also needs more than 1000 cash, so exactly 1000 is not enough.
static std::string skimStatus() {
    constexpr const char* days[] = {"Sunday",   "Monday", "Tuesday", "Wednesday",
                                    "Thursday", "Friday", "Saturday"};
    const double happiness = mob.mobStats.friendliness;
    const bool live = economy.codeEntered && MobInvolved() && happiness < 0;
    return filled(
        "Mob skim roll {0} - this week's day {1}, rolled {2}, 1 in 20 (mob happiness {3}, needs "
        "below 0). Drain {4} (needs cash over 1000), 1 in 100",
        live ? "LIVE"
             : "off (no business done on the dark net yet, the mob is gone, or the mob is not "
               "unhappy)",
        days[std::clamp(mob.mobSkimDay, 0, 6)], mob.mobSkimRolled, happiness,
        live && economy.cash > 1000 ? "possible" : "not possible");
}

static Report mobSkim(const Arguments& given) {
    if (!careerIsLoaded("mob skim")) return {};
    // The status comes before the test for cash, so it can be asked for with nothing in hand.
    if (given[0].text == "status") return skimStatus();
    if (economy.cash <= 0) return refuse("mob skim: no cash to take");
    return mobTakes(MobSkimTake, "Mob took {0} (35%) - cash {1} -> {2}");
}

// Without a word it only shows the value. The reference leads straight into the mob's stats, so
// the assignment below changes the career itself.
static Report mobHappiness(const Arguments& given) {
    if (!careerIsLoaded("mob happiness")) return {};
    double& happiness = mob.mobStats.friendliness;
    if (const Word word = given[0]) {
        char* end = nullptr;
        const double value = std::strtod(word.text.c_str(), &end);
        // Any text left after the number makes it invalid, as in "3x". Infinity and NaN are turned
        // down here too; NaN would pass through floor and clamp unchanged.
        if (*end || !std::isfinite(value))
            return refuse("mob happiness: give a number from -5 to 5");
        // Rounds down and then limits, so 2.7 becomes 2, -0.5 becomes -1 and 9 becomes 5. A value
        // just below 0 therefore counts as a full step of unhappiness.
        happiness = std::clamp(std::floor(value), -5.0, 5.0);
    }
    const char* const mood = happiness < 0    ? "unhappy - the mob can take cash"
                             : happiness == 0 ? "neutral - the mob leaves cash alone"
                                              : "happy - the mob leaves cash alone";
    return filled("Mob happiness {0} ({1}){2}", happiness, mood,
                  happiness == -5 ? ". At -5 the mob's time to kill cutscene plays" : "");
}

// These two build an argument list of one word and hand it to mobHappiness, so its check for a
// loaded career and its report apply here as well.
static Report mobHappy(const Arguments&) { return mobHappiness({{stringGetValue("3")}}); }
static Report mobUnhappy(const Arguments&) { return mobHappiness({{stringGetValue("-3")}}); }

// The place serves both as a rank to compare with the player's and as an index into the ladder, so
// the ladder must have a fighter at each place asked for. Place 0 is the champion. An amateur's
// rank is ignored, since it isn't one on this ladder.
static std::string holderOf(int place, const char* whenPlayer) {
    const bool isPlayer = isProfessional() && people.fighterPlayer->ranking == place;
    return isPlayer ? whenPlayer : people.proFighter[place]->nameID;
}

// A quest's number is the position of its rank in mobAlly: if the third entry equals the place,
// the answer is "quest 2". The title shot is tried only when no quest has that place.
static std::string questAt(int place) {
    const auto quest = std::ranges::find(mob.mobAlly, place);
    if (quest != mob.mobAlly.end()) return filled("quest {0}", int(quest - mob.mobAlly.begin()));
    return place == 0 ? "the title shot" : "no mob quest";
}

// Prints the general state, then each quest, then the title shot, and closes with the booked
// opponent if the bout is a professional one. It changes nothing.
static Report mobQuests(const Arguments&) {
    if (!careerIsLoaded("mob quests")) return {};
    // MobInvolved is asked before MobActive to tell three cases apart: offers are live, the story
    // is active but no business has been done yet, or it is over.
    consoleOutput(filled("Mob offers {0} - player is {1}",
                         MobInvolved() ? "LIVE"
                         : MobActive() ? "OFF - no business done on the dark net yet"
                                       : "OFF - the mob storyline is over",
                         isProfessional() ? filled("pro, rank {0}", people.fighterPlayer->ranking)
                                          : "not pro (offers come with pro bookings)"));
    // The position in this list is the quest's number, and its length sets how many quests are
    // printed. It must keep step with mobAlly, mobReward and mobQuest, which are read with the
    // same index.
    constexpr const char* wishes[] = {
        "THROW the fight (lose)", "BEAT them (x2 by TKO, x4 by TKO in a bloodfest)",
        "THROW the fight (lose)", "THROW the fight (lose) - the opponent pays"};
    for (int quest = 0; quest < int(std::size(wishes)); ++quest) {
        const MobQuest state = mob.mobQuest[quest];
        consoleOutput(filled("Quest {0}: rank {1} - {2} - {3} for {4} cash - {5}", quest,
                             mob.mobAlly[quest],
                             holderOf(mob.mobAlly[quest], "YOU (the player holds this slot)"),
                             wishes[quest], mob.mobReward[quest],
                             state == MobQuest::settled ? "done"
                             : state == MobQuest::open  ? "OFFERED - fight booked"
                                                        : "not offered yet"));
    }
    // The title shot isn't among the numbered quests but has two flags of its own. The one for
    // done is tested first, so a finished one isn't shown as still on offer.
    consoleOutput(filled("Title shot: rank 0 - {0} - THROW the fight (lose) for 1000000 cash - {1}",
                         holderOf(0, "YOU (the player is champion)"),
                         mob.mobLoseChamp    ? "done"
                         : mob.mobChampEmail ? "OFFERED"
                                             : "not offered yet"));
    if (!proBoutIsBooked()) return "Mob quests";
    const Fighter& opponent = *people.fighterOpponent;
    return filled("Booked: {0} (rank {1}) - {2}", opponent.nameID, opponent.ranking,
                  questAt(opponent.ranking));
}

// Shows the code without marking it as entered.
static Report getCode(const Arguments&) {
    if (!careerIsLoaded("get code")) return {};
    return filled("Black market code: {0} ({1})", economy.marketCode,
                  economy.codeEntered ? "already entered" : "not entered yet");
}

// Mails the same number that get code shows. It is converted because the mail takes its values as
// doubles, and a braced list doesn't allow the narrowing by itself.
static Report webCode(const Arguments&) {
    if (!careerIsLoaded("web code")) return {};
    emailAddKey(senderName(Sender::paulie), "EMAIL_Paulie_Welcome", {double(economy.marketCode)});
    return filled("Dark net code {0} - emailed from Paulie", economy.marketCode);
}

// ---- The opponent, and what happens on Sundays ----

static Report opponentDirty(const Arguments&) {
    // The mark is set on the opponent himself and not on the booking, so it isn't undone by
    // cancelling the bout.
    if (!proBoutIsBooked()) return refuse("opponent dirty needs a pro career with a fight booked");
    people.fighterOpponent->onPeds = true;
    return people.fighterOpponent->nameID + " is on PEDs - lose to them for the gloat email";
}

static Report flashTaunt(const Arguments&) {
    // This needs only a booked bout, so unlike the command above it also works for an amateur.
    if (!boutIsBooked()) return refuse("flash taunt needs a career with a fight booked");
    emailAddOpponentFlashKOTaunt();
    return people.fighterOpponent->nameID + " sent a flash KO taunt";
}

// Requires the hub at its menu with the tutorial over, and refuses each missing condition with its
// own message. The null test comes first because the state is read through the hub.
static Report triggerEvent(const Arguments& given) {
    const Ref<oCareer> hub = first<oCareer>();
    if (!hub || hub->state != HubState::menu)
        return refuse("trigger event needs the career hub open");
    if (!tourIsOver()) return refuse("trigger event needs the career tutorial finished");
    // The size is made signed before 1 is taken away, so an empty list gives -1 and number 0 is
    // refused. Unsigned, the subtraction would wrap round to a huge value.
    const int last = int(hub->scenarios.size()) - 1;
    if (!given[0].number || given[0].number > last)
        return refuse(filled(
            "trigger event takes an event number from 0 to {0}, e.g. trigger event 3", last));

    // A fraction is cut off, so 3.5 plays event 3.
    const int event = int(*given[0].number);
    playLifeEventAlone(*hub, event);
    return filled("Event {0}: {1} - close the console (Esc) to play it", event,
                  hub->scenarios[event].name);
}

// ---- Wars ----

static std::optional<WarForce> forceNamed(const Word& word) {
    // Anything but these two words gives an empty result, "none" included. It is up to the caller
    // to tell a wish to clear from a mistyped word.
    if (word.text == "years") return WarForce::years;
    if (word.text == "retire") return WarForce::retire;
    return {};
}

static Report warForce(const Arguments& given) {
    const std::optional<WarForce> force = forceNamed(given[0]);
    if (!force && given[0].text != "none")
        return refuse("war force takes years, retire or none, e.g. war force retire");
    // An empty force clears the one set earlier, so "none" needs no branch of its own for the
    // assignment, only for the report.
    warDebugForce = force;
    if (!force) return "War force cleared";
    return filled("The next pro fight will {0}", force == WarForce::retire
                                                     ? "retire the opponent on the spot"
                                                     : "take years off the opponent");
}

// Runs the aftermath of a hard fight without the fight. All refusals come first, so nothing is
// altered until the bout, the word and the opponent's place on the ladder are known to be good.
static Report warNow(const Arguments& given) {
    if (!proBoutIsBooked()) return refuse("war now needs a pro career with a fight booked");
    if (!forceNamed(given[0])) return refuse("war now takes years or retire, e.g. war now retire");
    const FighterRef man = opponentsEntry();
    if (!man)
        return refuse(
            filled("war now: {0} is not on the pro ladder", people.fighterOpponent->nameID));

    // Both values must be read before FightWarApply, or the report would have nothing to set
    // against the new ones.
    const int yearsBefore = man->careerYearsLost;
    const double headBefore = fighterVitals(*man, headPart);
    // FightWarApply takes no arguments, so the made-up war and the force below have to be in place
    // before it is called. This replaces the record of the last fight's war.
    lastBout.lastFightWar = {.damage = 400,
                             .health = 0,
                             .injury = 200,
                             .injuryGained = {40, 40, 40, 40, 40, 40, 40},
                             .knockdowns = 4,
                             .bleedShare = 0.5,
                             .maxStamina = 40,
                             .stopped = true};
    warDebugForce = forceNamed(given[0]);
    FightWarApply();
    lastBout.lastFightWarRetired = false;  // no headline

    // A retired opponent is no longer found on the ladder, which cancels the booking. If he only
    // lost years he is still found, and the bout stands. The report below picks its ending by the
    // same flag.
    booking.hasOpponent = opponentsEntry() != nullptr;
    return filled("{0}: years lost {1} -> {2}, career age {3}, head vital {4} -> {5} - {6}",
                  man->nameID, yearsBefore, man->careerYearsLost, fighterCareerAge(*man),
                  headBefore, fighterVitals(*man, headPart),
                  booking.hasOpponent
                      ? "check the inbox for the trainer's email"
                      : "RETIRED, off the ladder. Booking cancelled - check the inbox");
}

// The names must stay in the order of the part numbers that fighterVitals takes, since the index
// is used for both.
static std::string vitalsOf(Fighter& fighter) {
    constexpr const char* parts[] = {"head", "jaw", "body", "Larm", "Rarm", "Lhand", "Rhand"};
    std::string vitals;
    for (int part = 0; part < int(std::size(parts)); ++part)
        vitals += filled("{0} {1} ", parts[part], fighterVitals(fighter, part));
    return vitals;
}

static Report warStatus(const Arguments&) {
    if (!careerIsLoaded("war status")) return {};
    // The ladder is searched only if a bout is booked. An opponent who isn't on the professional
    // ladder, such as an amateur, gives null, and the line about him is left out.
    if (const FighterRef man = booking.hasOpponent ? opponentsEntry() : nullptr) {
        consoleOutput(
            filled("Booked: {0}, rank {1}, age {2} + {3} lost = career age {4} (retires at 36). "
                   "Vitals: {5}",
                   man->nameID, man->ranking, man->age, man->careerYearsLost,
                   fighterCareerAge(*man), vitalsOf(*man)));
    }
    int worn = 0;
    for (const FighterRef& man : people.proFighter) {
        // The player's own entry is passed over, so the count is of other fighters only, and of
        // those just the ones with years lost above 0.
        if (man == playersEntry(people.proFighter) || man->careerYearsLost <= 0) continue;
        ++worn;
        consoleOutput(filled("  rank {0}: {1}, age {2} + {3} lost = {4}", man->ranking, man->nameID,
                             man->age, man->careerYearsLost, fighterCareerAge(*man)));
    }
    const std::string count = filled("{0} pro fighter(s) carrying years lost", worn);
    // A force still waiting is added to the count, so that one set earlier and forgotten doesn't
    // come as a surprise in the next professional fight.
    if (!warDebugForce) return count;
    return count + filled(" - war force {0} is set for the next pro fight",
                          warDebugForce == WarForce::retire ? "retire" : "years");
}

// As with the tools' commands, the table is static because the caller receives only a view of it.
std::span<const Command> worldCommands() {
    static constexpr Command commands[] = {
        {"rivalsTest", rivalsTest}, {"rivalsStatus", rivalsStatus},
        {"betPlaced", betPlaced},   {"mobDrain", mobDrain},
        {"mobSkim", mobSkim},       {"mobHappiness", mobHappiness},
        {"mobHappy", mobHappy},     {"mobUnhappy", mobUnhappy},
        {"mobQuests", mobQuests},   {"getCode", getCode},
        {"webCode", webCode},       {"opponentDirty", opponentDirty},
        {"flashTaunt", flashTaunt}, {"triggerEvent", triggerEvent},
        {"warForce", warForce},     {"warNow", warNow},
        {"warStatus", warStatus},
    };
    return commands;
}
