// A spar, from its panel and back to the gym's door.

#include <sstream>

#include "activities/gym/spar_prices.h"
#include "activities/sparring_gate.h"
#include "ai/knowledge/mode.h"
#include "ai/mode_switch.h"
#include "at_the_gym.h"
#include "career/screens/popups.h"
#include "data/sounds/crowd.h"
#include "data/tuning.h"
#include "engine/files.h"
#include "engine/json.h"
#include "fight/difficulty.h"
#include "match/control.h"
#include "shell/save_slots.h"
#include "shell/settings_file.h"

// The helpers are static, so a test can hold hearLastBell, throwInTowel and floorPartner as plain
// function pointers. order has to run at the hub, one of the ends follows in the ring, and goHome
// presses on until the hub is back.
class Spars : public AtTheGym {
protected:
    void SetUp() override {
        AtTheGym::SetUp();
        book(people.proFighter, 50, 45);
        booking.purseThisFight = 2000;
        economy.cash = 5000;
        frames(2);
    }

    // The choice is written straight into the hub's panel, but opening the row and starting go
    // through buttons, so that a refusal is the hub's own.
    static void order(const SparChoice& choice) {
        oCareer& hub = *first<oCareer>();
        hub.sparSetup = false;
        hub.sparSkill = choice.skill;
        hub.sparStyle = choice.style;
        hub.sparRounds = choice.rounds;
        hub.show(HubState::gym);
        hub.gymIndex = sparringRow;
        press(Button::south);
        press(Button::up);
        press(Button::south);
    }

    // Start sends every screen on.
    static void pressOnUntil(auto isThere) {
        // Counts presses and plain frames alike, so a screen that never gives way fails the test
        // instead of hanging it.
        for (int presses = 0; !isThere(); ++presses) {
            ASSERT_LT(presses, 5000);
            const Ref<oControl> match = first<oControl>();
            // While a round is being fought only time may pass: Start would open the menu that
            // throwInTowel uses.
            match && match->state != MatchState::fighting ? press(Button::start) : runFrame();
        }
    }
    static oControl& toRound(int round) {
        pressOnUntil([&] {
            const Ref<oControl> match = first<oControl>();
            // Rounds before the wanted one are ended by emptying their clock, for toRound(3)
            // rounds 1 and 2. If the wanted round is already being fought, the call returns
            // without a press.
            if (match && match->currentRound < round) match->countdown_seconds = 0;
            return match && match->currentRound == round && match->state == MatchState::fighting;
        });
        return *first<oControl>();
    }
    static void goHome() {
        pressOnUntil([] { return exists<oCareer>(); });
        arrive();
    }

    static void hearLastBell() { toRound(3).countdown_seconds = 0; }
    static void throwInTowel() {
        toRound(2);
        for (const Button button : {Button::start, Button::down, Button::south, Button::south})
            press(button);
    }
    static void floorPartner() {
        oControl& match = toRound(1);
        pBoxer& partner = *match.p2;
        partner.controller = Controller::passive;
        while (match.state == MatchState::fighting) {
            match.p1->x = partner.x - 22;
            match.p1->y = partner.y;
            partner.isVulnerable = true;
            partner.rotation = 5;
            press(Button::south);
        }
        sound::play(excitedcrowdloop, {.loop = true});  // as when he falls into another punch, cut
    }
};

// The slot's file, by its outermost names.
static std::map<std::string, std::string> savedCareer() {
    std::istringstream file(files::read("savedata/slot_0.json").value());
    std::map<std::string, std::string> members;
    // The column of the first quote marks the outermost names; deeper lines are added to the
    // member above them. In a line with two spaces and then "cash": the quote is at 2 and the
    // colon at 8, so 8 - 2 - 2 gives the four letters of the name.
    std::size_t outermost = 0;
    for (std::string line, name; std::getline(file, line);) {
        const std::size_t quote = line.find('"');
        if (outermost == 0 && quote != line.npos) outermost = quote;
        if (quote == outermost) name = line.substr(quote + 1, line.find(':') - quote - 2);
        members[name] += line;
    }
    return members;
}

TEST_F(Spars, EachEndChangesOnlyWhatItShould) {
    struct End {
        void (*comeAbout)();
        int rounds;
        double experience, fine, jawLost;
    };
    // The end that injures the partner stands last: the other two expect the outboxer uninjured,
    // and the three spars share one career.
    const End ends[] = {
        {hearLastBell, 3, 90, 0, 0}, {throwInTowel, 2, 0, 0, 10}, {floorPartner, 1, 7.5, 750, 0}};
    body.currentDrug = Drug::ephedrine;
    progress.points = 7;
    lastBout.TKOWin = true;
    for (const End& end : ends) {
        SCOPED_TRACE(end.rounds);
        player().vitals = vitals_init(100, 100);
        progress.xpSkill = {};
        // The baseline is written here, and the test doesn't save after the spar, so the later
        // reading shows only what the game itself has put in the slot.
        saveGame(0);
        const auto before = savedCareer();
        const std::string rules = toJson(bout) + toJson(lastBout) + toJson(tuning);
        const FighterRef opponent = people.fighterOpponent, boxer = clone(people.fighterPlayer);
        const double cash = economy.cash, energy = economy.energyBetweenMatch;
        // Read before the spar, since nutrition is among the things it may change. At 80 percent
        // the 90 points of a full spar come to 72.
        const double fed = body.nutritionPercent / 100;

        order({.rounds = 3});
        end.comeAbout();
        goHome();

        EXPECT_FALSE(sparring.spar);
        EXPECT_TRUE(session.careerMode && !session.paused);
        EXPECT_EQ(first<oCareer>()->state, HubState::gym);
        for (const Sound sound : sound::playing()) EXPECT_FALSE(sound->loops) << sound->name;
        EXPECT_EQ(toJson(bout) + toJson(lastBout) + toJson(tuning), rules);
        EXPECT_EQ(people.fighterOpponent, opponent);
        const std::set<std::string> named = {"fighterPlayer", "cash",        "energyBetweenMatch",
                                             "xpSkill",       "xpSkillShow", "nutrition",
                                             "trainedToday",  "sparInjuries"};
        // at throws for a name that the first save didn't have, so a new member fails the test as
        // surely as a changed one.
        for (const auto& [name, value] : savedCareer())
            EXPECT_TRUE(named.contains(name) || value == before.at(name)) << value.substr(0, 200);

        EXPECT_EQ(economy.cash, cash - 600 - end.fine);
        EXPECT_EQ(economy.energyBetweenMatch, energy - 1);
        EXPECT_EQ(SparStyleInjured(SparPartner::outboxer), end.fine > 0);
        for (int skill = speedSkill; skill <= gritSkill; ++skill)
            EXPECT_NEAR(progress.xpSkill[skill], (skill >= heartSkill) * end.experience * fed,
                        1e-6);
        EXPECT_NEAR(fighterVitals(player(), jawPart), 100 - end.jawLost, 2);
        // The vitals were checked above, so they are copied over; the weight drops by one for each
        // round begun. The rest of the boxer has to match the clone exactly.
        boxer->vitals = player().vitals;
        boxer->weight -= end.rounds;
        EXPECT_EQ(toJson(player()), toJson(*boxer));

        // Left open, the pop-up would take the presses of the next order.
        ASSERT_TRUE(popupIsOpen());
        while (popupIsOpen()) press(Button::south);
        frames(30);
    }
}

TEST_F(Spars, SomeOfTheWearComesHome) {
    order({.rounds = 2});
    pBoxer& boxer = *toRound(2).p1;
    // Expected of this wear: head 30 costs 10, jaw 12 costs 6, and the body, without wear but once
    // down, costs 10. The arm set to 40 below ends at 100, while the hand at 0 stays at 0.
    boxer.sparWearPeak = SparWear{.head = 30, .jaw = 12, .body = 0};
    boxer.sparDownBody = true;
    fighterVitalsSet(player(), leftArmPart, 40);
    fighterVitalsSet(player(), rightHandPart, 0);
    throwInTowel();
    goHome();
    constexpr double left[] = {90, 94, 90, 100, 100, 100, 0};
    for (int part = headPart; part <= rightHandPart; ++part)
        EXPECT_EQ(fighterVitals(player(), part), left[part]) << part;
}

TEST_F(Spars, ItIsHardWhileTheSettingsStayEasy) {
    settings.difficulty = Difficulty::easy;
    saveSettings();
    ApplyDifficultyTuning();
    const std::string easy = toJson(tuning);
    order({});
    const oControl& match = toRound(1);
    const std::string hard = toJson(tuning);
    EXPECT_NE(hard, easy);

    press(Button::start);
    press(Button::start);
    // Saving and loading in mid-spar must neither write the hard setting to the file nor let the
    // easy one reach the tuning of the running bout.
    ASSERT_TRUE(saveSettings() && loadSettings());
    applySettings();
    EXPECT_EQ(settings.difficulty, Difficulty::easy);
    EXPECT_FALSE(pugilistSwitch.pugilist);
    EXPECT_EQ(toJson(tuning), hard);
    EXPECT_TRUE(PugilistActive(*match.p2));

    toRound(1).countdown_seconds = 0;
    goHome();
    EXPECT_EQ(toJson(tuning), easy);
    EXPECT_FALSE(PugilistModeOn());
}

// ---- Ordering one ----

TEST_F(Spars, PricesFollowThePlayersStanding) {
    using enum ProfessionalStatus;
    using namespace SparSkill;
    // Rounds after the first are charged apart: two more cost an amateur 50 and a professional
    // ranked 90 120. The professional fines fit 15 * (100 - ranking), so 1335 at 11 and 1350 at
    // 10, while the elite price jumps there from 6675 to 10000.
    struct Case {
        ProfessionalStatus status;
        int ranking;
        SparChoice choice;
        double total, fine;
    };
    // clang-format off
    constexpr Case cases[] = {
        {amateur,      90, {yours,     0, 1},                     0,   50},
        {amateur,      90, {opponents, 0, 3},              50 + 125,   50},
        {bareKnuckle,   5, {elite,     0, 2},             25 + 1000,   50},
        {professional, 90, {opponents, 0, 3},             120 + 375,  150},
        {professional, 90, {elite,     SparPartner::tape}, 1000 + 200, 150},
        {professional, 11, {elite},                            6675, 1335},
        {professional, 10, {elite},                           10000, 1350},
    };
    // clang-format on
    for (const Case& one : cases) {
        record.professionalStatus = one.status;
        player().ranking = one.ranking;
        EXPECT_EQ(SparPrice(one.choice).total(), one.total) << &one - cases;
        EXPECT_EQ(fineForPartner(), one.fine) << &one - cases;
    }
}

TEST_F(Spars, WhatIsRefusedCostsNothing) {
    const auto expectRefused = [](const SparChoice& choice) {
        const double cash = economy.cash;
        order(choice);
        EXPECT_FALSE(sparring.spar || body.trainedToday);
        EXPECT_EQ(economy.cash, cash);
    };
    training.sparInjuries["tape"] = calendar.activeWeek;
    expectRefused({.style = SparPartner::tape});
    booking.hasOpponent = false;
    expectRefused({.skill = SparSkill::opponents});
    economy.cash = 999;
    expectRefused({.skill = SparSkill::elite});
}

TEST_F(Spars, AManInDebtMaySparForNothingAndStaysInDebt) {
    economy.cash = -5000;
    order({});
    ASSERT_TRUE(sparring.spar);
    floorPartner();
    goHome();
    EXPECT_TRUE(SparStyleInjured(SparPartner::outboxer));
    EXPECT_EQ(economy.cash, -5000);
}

TEST_F(Spars, TheTapeIsPaidForOnceAndBoxesLikeTheBookedMan) {
    const Fighter& booked = *people.fighterOpponent;
    const SparChoice tape{SparSkill::opponents, SparPartner::tape};
    order(tape);
    EXPECT_EQ(economy.cash, 5000 - 375 - 200);
    const Fighter& partner = *toRound(1).p2->fighter;
    EXPECT_EQ(partner.mindName, booked.nameID);
    EXPECT_NE(partner.nameID, booked.nameID);
    EXPECT_EQ(partner.skill, booked.skill);

    toRound(1).countdown_seconds = 0;
    goHome();
    EXPECT_EQ(SparPrice(tape).tape, 0);
    // The tape stays paid for only while the same man is booked: for another opponent it costs 200
    // again.
    people.fighterOpponent = people.proFighter[44];
    EXPECT_EQ(SparPrice(tape).tape, 200);
}
