// The career's records: each one's instance and its members. Numbers that choose from a table are
// held to it when a career is loaded.

#include <algorithm>

#include "data/career/body.h"
#include "data/career/booking.h"
#include "data/career/calendar.h"
#include "data/career/economy.h"
#include "data/career/inbox.h"
#include "data/career/mob.h"
#include "data/career/people.h"
#include "data/career/progress.h"
#include "data/career/record.h"
#include "data/career/state.h"
#include "data/career/story.h"
#include "data/career/training.h"
#include "engine/fields.h"

// Within this file these are constructed from top to bottom, but the language sets no such order
// between files, so the starting value of a global elsewhere must not depend on them.
People people;
Calendar calendar;
Progress progress;
Record record;
Booking booking;
Economy economy;
Mob mob;
Inbox inbox;
Body body;
Training training;
Story story;

// One entry point for the whole career: the eleven records above go through f in the order of
// their definitions. A twelfth needs its instance above and a line here, or a walk that starts
// here passes it by.
void careerState(Fields& f) {
    f.all(people);
    f.all(calendar);
    f.all(progress);
    f.all(record);
    f.all(booking);
    f.all(economy);
    f.all(mob);
    f.all(inbox);
    f.all(body);
    f.all(training);
    f.all(story);
}

Fridge emptyFridge() {
    Fridge fridge;
    // An unfilled FridgeSlot would hold its first alternative, a double of 0.0, which is not the
    // mark of an empty place. The literal is a double to match that alternative.
    fridge.fill(-1.0);
    return fridge;
}

// Each arc's scenes, in the order in which it plays or chooses them. Those with a result wait for
// the player's choice.
Story::Story() {
    using enum StoryScene;
    // A result of -1 means that no choice has been made yet. That it is there at all matters too:
    // repair() leaves a result just to the arcs that have one here, which are cutsceneletsgo,
    // cutsceneMobTimeToKill and cutsceneDadIntro.
    cutsceneletsgo = {.cutscenes = {oCutsceneLetsGoIntro, oCutsceneLetsGoProposition},
                      .result = -1};
    cutsceneVadazeResult = {
        .cutscenes = {oCutsceneVadazePositiveOutcome, oCutsceneVadazeNegativeOutcome}};
    cutsceneMobMoney = {.cutscenes = {oCutsceneMobMoneyVisit}};
    cutsceneMobTimeToKill = {.cutscenes = {oCutsceneMobShootout}, .result = -1};
    cutsceneMobWipedOut = {.cutscenes = {oCutsceneMobShootingPositiveOutcome}};
    cutsceneMobHospital = {.cutscenes = {oCutsceneHospitalBed}};
    cutsceneDeathInRing = {.cutscenes = {oCutsceneDeathInRing}};
    cutsceneDadFirst = {.cutscenes = {oCutsceneDadDissappointed}};
    cutsceneDadIntro = {
        .cutscenes = {oCutsceneDadIntro, oCutsceneDadProposition, oCutsceneDadHospitalPhoneCall},
        .result = -1};
    // cutsceneParachuteGuyNews is not set in this constructor and keeps what its declaration gives
    // it; repair() restores that as it does the scenes of the others.
    cutsceneDadResult = {.cutscenes = {oCutsceneDadPulledThrough, oCutsceneDadDied}};
}

void People::fields(Fields& f) {
    f("fighterPlayer", fighterPlayer);
    f("fighterOpponent", fighterOpponent);
    f("myName", myName).asName();
    f("careerID", careerID);
    f("proFighter", proFighter);
    f("bkFighter", bkFighter);
    f("foughtRivera", foughtRivera);
    f("foughtKHardman", foughtKHardman);
    f("foughtCrandle", foughtCrandle);
    f("foughtJHardman", foughtJHardman);
    f("rivalMetYear", rivalMetYear);
    f("rivalProDueYear", rivalProDueYear);
    f("rivalProEntered", rivalProEntered);
    f("rivalsDueRolled", rivalsDueRolled);
}

void Calendar::fields(Fields& f) {
    // Both ends of a range are allowed, so 7 passes as well as the weekdays 0 to 6, and a career
    // in the moment before the next week keeps its day.
    f("activeDay", activeDay).in(0, 7);
    // For example, 52 weeks added in week 52 give 104, which the 52 of an ordinary year would not
    // admit.
    f("activeWeek", activeWeek).in(0, 104);  // a year in hospital, before the year has rolled
    f("activeYear", activeYear).in(0, 9999);
    f("displayYear", displayYear).in(0, 9999);
    f("startYear", startYear);
    // Has no range because it starts at -1, which the limits of activeWeek would shut out.
    f("vitalsRerollWeek", vitalsRerollWeek);
}

void Progress::fields(Fields& f) {
    f("level", level).in(0, 9999);
    f("xp", xp);
    f("points", points);
    f("xp_show", xp_show);
    f("level_show", level_show).in(0, 9999);
    f("skillPoints", skillPoints);
    f("skillPointsNew", skillPointsNew);
    f("destiny", destiny);
    f("skillCap", skillCap).in(15, 24);
    f("skillCapRevealed", skillCapRevealed);
    f("addOn", addOn);
    f("pointShow", pointShow);
    f("xpSkill", xpSkill);
    f("xpSkillShow", xpSkillShow);
    f("ageThresh", ageThresh);
}

void Record::fields(Fields& f) {
    f("winsAmateur", winsAmateur);
    f("lossesAmateur", lossesAmateur);
    f("drawsAmateur", drawsAmateur);
    f("winsBareknuckle", winsBareknuckle);
    f("lossesBareknuckle", lossesBareknuckle);
    f("drawsBareknuckle", drawsBareknuckle);
    f("knockouts", knockouts);
    f("fightLog", fightLog);
    f("champion", champion);
    f("titleDefenses", titleDefenses);
    f("careerDefenses", careerDefenses);
    f("wentPro", wentPro);
    f("wonProBelt", wonProBelt);
    f("licenseOwned", licenseOwned);
    f("professionalStatus", professionalStatus)
        .in(ProfessionalStatus::bareKnuckle, ProfessionalStatus::professional);
    f("banned", banned);
    f("fans", fans);
}

void Booking::fields(Fields& f) {
    // The limits are the first and the last kind, 0 and 5, with four between them. A kind added
    // after titleDefence falls outside until the upper limit is moved.
    f("nextGame", nextGame).in(BoutKind::bareKnuckle, BoutKind::titleDefence);
    f("thisArena", thisArena);
    f("thisRef", thisRef).in(Referee::none, Referee::pRef4);
    // Listed although the header marks it as not saved, as are weightChangeFactor, playerIsFat and
    // weightEdgeZone: a line here is no proof that a member is saved.
    f("newRef", newRef).in(0, 3);
    f("purseThisFight", purseThisFight);
    f("hasOpponent", hasOpponent);
    f("weightToMake", weightToMake);
    f("weightChangeFactor", weightChangeFactor);
    f("playerIsFat", playerIsFat);
    f("weightEdgeZone", weightEdgeZone);
    f("weightEdgeLocked", weightEdgeLocked);
    f("weightAtWeighIn", weightAtWeighIn);
    f("weightEdgeBonusLost", weightEdgeBonusLost);
    f("oppWeightPlanName", oppWeightPlanName).asName();
    f("oppWeightPlanDay", oppWeightPlanDay);
    f("oppWeightStartOff", oppWeightStartOff);
    f("oppWeightGoalOff", oppWeightGoalOff);
    f("urineCheckDay", urineCheckDay).in(2, 4);
    f("gearCheckDay", gearCheckDay).in(2, 4);
    f("urineCheckChance", urineCheckChance);
    f("gearCheckChance", gearCheckChance);
    f("checksDecided", checksDecided);
    f("checksWarned", checksWarned);
    f("urineCheckScheduled", urineCheckScheduled);
    f("gearCheckScheduled", gearCheckScheduled);
}

void Economy::fields(Fields& f) {
    f("cash", cash);
    f("energyBetweenMatch", energyBetweenMatch);
    f("fightEnergy", fightEnergy);
    // The same 18 stands beside all four lists of item ids, so a change to it has to be made in
    // four places. The bag has a limit of 8 entries, each of the three shelves one of 7.
    f("inventory", inventory).index(18).upTo(8);
    // Lower and upper limit are equal, so 8 is the one capacity that passes. It has to agree with
    // the limit of the inventory above; a larger bag needs both changed.
    f("inventoryCapacity", inventoryCapacity).in(8, 8);
    f("shopStock", shopStock).index(18).upTo(7);
    f("blackStock", blackStock).index(18).upTo(7);
    f("pedStock", pedStock).index(18).upTo(7);
    f("shopStockDay", shopStockDay);
    f("marketCode", marketCode);
    f("marketCodeFirst", marketCodeFirst);
    f("codeEntered", codeEntered);
    f("darkWebUsed", darkWebUsed);
    f("casinoTurnaround", casinoTurnaround);
    f("betOn", betOn);
    f("betReturn", betReturn);
    f("initialBet", initialBet);
    f("boxerBetOn", boxerBetOn).asName();
    f("betOnSelf", betOnSelf);
    f("winlose", winlose).in(0, 1);
    f("terms", terms).in(0, 2);
    f("betsWon", betsWon);
}

void MobStats::fields(Fields& f) {
    f("friendliness", friendliness);
    f("casinoPayoutThreshold", casinoPayoutThreshold);
    f("casinoThreat", casinoThreat);
}

void Mob::fields(Fields& f) {
    f("mobDrained", mobDrained);
    f("mobSkimWeek", mobSkimWeek);
    f("mobSkimDay", mobSkimDay);
    f("mobSkimRolled", mobSkimRolled);
    f("mobWarning", mobWarning);
    f("mobChampEmail", mobChampEmail);
    f("mobLoseChamp", mobLoseChamp);
    f("mobTitleShotFight", mobTitleShotFight);
    f("mobAlly", mobAlly).in(0, 60);
    f("mobQuest", mobQuest).in(MobQuest::settled, MobQuest::open);
    f("mobReward", mobReward);
    f("mobStats", mobStats);
}

void LocArgRecord::fields(Fields& f) {
    // Stops at 6, unlike the calendar's 7, since this is a weekday to be put into a text.
    f("day", day).in(0, 6);
    // The items are LocArg again, so a list can hold, say, two records with the days 1 and 3, and
    // a record can have lists or args inside it to no fixed depth.
    f("list", list);
    f("key", key);
    f("args", args);
}

void Email::fields(Fields& f) {
    // The lower limit has to be -1, the msgid of a mail whose text comes from locKey; the rows of
    // the catalogue are 0 to 49.
    f("msgid", msgid).in(-1, 49);
    f("name", name).asName();
    f("nameKey", nameKey);
    f("content", content);
    f("status", status);
    f("amount", amount);
    f("opponent", opponent).asName();
    f("reward", reward);
    f("locKey", locKey);
    f("locArgs", locArgs);
    f("image", image);
}

void Inbox::fields(Fields& f) {
    f("emailList", emailList);
    f("filterEnabled", filterEnabled);
    f("vitalsEmailSent", vitalsEmailSent);
    f("emailAmount", emailAmount);
    f("emailPingPending", emailPingPending);
    f("emailMessage", emailMessage);
}

void Meal::fields(Fields& f) {
    f("weight", weight);
    f("calorie", calorie);
    f("vitamin", vitamin);
    f("mineral", mineral);
    f("water", water);
    f("glucose", glucose);
    f("names", names);
    // The limit is the shared dishKinds, as for mealPresetsCareer, mealDay and mealSelectIndex in
    // Body, so a new kind of dish moves all four together.
    f("mealID", mealID).index(dishKinds);
}

void Nutrition::fields(Fields& f) {
    f("calorie", calorie);
    f("vitamin", vitamin);
    f("mineral", mineral);
    f("water", water);
    f("glucose", glucose);
}

void Body::fields(Fields& f) {
    f("currentDrug", currentDrug).in(Drug::none, Drug::epo);
    f("dayTookDrug", dayTookDrug);
    f("nutrition", nutrition);
    f("nutritionPercent", nutritionPercent);
    f("mealInventory", mealInventory);
    f("mealPresetsCareer", mealPresetsCareer).index(dishKinds);
    f("mealPresetIndex", mealPresetIndex).in(0, 14);
    f("mealPresetsTipShown", mealPresetsTipShown);
    f("mealDay", mealDay).index(dishKinds);
    f("mealSelectIndex", mealSelectIndex).index(dishKinds);
    f("mealPerDayTotalCost", mealPerDayTotalCost);
    f("mealPerDayWeightIncrease", mealPerDayWeightIncrease);
    f("mealPerDayCalorieIncrease", mealPerDayCalorieIncrease);
    f("mealPerDayVitaminIncrease", mealPerDayVitaminIncrease);
    f("mealPerDayMineralIncrease", mealPerDayMineralIncrease);
    f("mealPerDayWaterIncrease", mealPerDayWaterIncrease);
    f("mealPerDayGlucoseIncrease", mealPerDayGlucoseIncrease);
    f("fishCaught", fishCaught);
    f("ateToday", ateToday);
    f("trainedToday", trainedToday);
    f("idealRestingHeart", idealRestingHeart);
    f("heartrate", heartrate);
    f("heartRecoverySpeed", heartRecoverySpeed);
    f("thisMatchRestingHeartFactor", thisMatchRestingHeartFactor);
    f("heartDamage", heartDamage);
    f("heartrateTimer", heartrateTimer);
    f("heartrateTimerInit", heartrateTimerInit);
    f("pulse", pulse);
    f("fishingHeartMessage", fishingHeartMessage);
}

void BestScores::fields(Fields& f) {
    f("scoreSpeedbag", scoreSpeedbag);
    f("scoreSpeedbagMash", scoreSpeedbagMash);
    f("scoreHeavybag", scoreHeavybag);
    f("scoreHeavybagCombo", scoreHeavybagCombo);
    f("scoreHeavybagFree", scoreHeavybagFree);
    f("scoreTreadmill", scoreTreadmill);
    f("scoreSkipping", scoreSkipping);
    f("scoreWood", scoreWood);
    f("scoreBottler", scoreBottler);
}

void TowelBoyPopups::fields(Fields& f) {
    f("speedbag", speedbag);
    f("speedbagMash", speedbagMash);
    f("heavybag", heavybag);
    f("heavybagAccuracy", heavybagAccuracy);
    f("heavybagFree", heavybagFree);
    f("skipping", skipping);
    f("treadmill", treadmill);
    f("chopWood", chopWood);
    f("bottler", bottler);
    f("fishing", fishing);
}

void Training::fields(Fields& f) {
    f("bestScores", bestScores);
    f("sparInjuries", sparInjuries);
    f("sparTapeOpponent", sparTapeOpponent).asName();
    f("towelBoyPopups", towelBoyPopups);
    f("heavyBagFreestyle", heavyBagFreestyle);
}

// Of a loaded arc, activated, completed and the choice in result outlast repair(). The scenes are
// listed here too, but repair() replaces them with those of a new Story.
void CutsceneFlags::fields(Fields& f) {
    f("activated", activated);
    f("cutscenes", cutscenes);
    f("result", result);
    f("completed", completed);
}

// Has to run once the loaded values are in the members, as loading afterwards would overwrite its
// work. What the player did stays as loaded, while the scenes come from a new Story, so a changed
// scene list also reaches careers saved before the change.
void Story::repair() {
    const Story own;
    // Pointers to members reach the same arc in the loaded story and in the new one. The list has
    // to match the eleven arcs of fields(); one left out would keep its loaded scenes.
    for (const auto arc :
         {&Story::cutsceneletsgo, &Story::cutsceneVadazeResult, &Story::cutsceneMobMoney,
          &Story::cutsceneMobTimeToKill, &Story::cutsceneMobWipedOut, &Story::cutsceneMobHospital,
          &Story::cutsceneDeathInRing, &Story::cutsceneParachuteGuyNews, &Story::cutsceneDadFirst,
          &Story::cutsceneDadIntro, &Story::cutsceneDadResult}) {
        CutsceneFlags& loaded = this->*arc;
        // A missing result counts as -1, and the rest are brought into -1 to 1: 5 gives 1, -7
        // gives -1, and 0 stays.
        const int choice = std::clamp(loaded.result.value_or(-1), -1, 1);
        loaded.cutscenes = (own.*arc).cutscenes;
        // Asks whether the new arc has a result, not what it is: -1 counts as having one. So an
        // arc without a choice drops a loaded result, and an arc with a choice gets one even if
        // none was loaded.
        loaded.result = (own.*arc).result ? std::optional(choice) : std::nullopt;
    }
    // Relies on the order of the enum: oCutsceneLetsGoIntro has to be the first scene and
    // lastScene the last. An index outside them becomes none, and an index of none stays none
    // either way.
    if (cutsceneIndex < StoryScene::oCutsceneLetsGoIntro || cutsceneIndex > lastScene)
        cutsceneIndex = StoryScene::none;
}

void Tutorial::fields(Fields& f) {
    // The upper limit is itself allowed, so a tutorial that is done can be loaded as done.
    f("progress", progress).in(0, finished);
    f("showIntro", showIntro);
    f("showSkills", showSkills);
    f("showChar", showChar);
    f("showSchedule", showSchedule);
    f("showOpp", showOpp);
    f("showWeight", showWeight);
    f("showComp", showComp);
    f("showInbox", showInbox);
    f("showComp2", showComp2);
    f("showShop", showShop);
    f("showMeal", showMeal);
    f("selectMeal", selectMeal);
    f("showGym", showGym);
    f("insideGym", insideGym);
    f("showEnergy", showEnergy);
    f("buySoda", buySoda);
    f("showInventory", showInventory);
    f("showAdvance", showAdvance);
    f("approachFight", approachFight);
    f("showVitals", showVitals);
    f("newSkillpoint", newSkillpoint);
    f("showChamp", showChamp);
    f("showLicense", showLicense);
}

void Story::fields(Fields& f) {
    f("cutsceneletsgo", cutsceneletsgo);
    f("cutsceneVadazeResult", cutsceneVadazeResult);
    f("cutsceneMobMoney", cutsceneMobMoney);
    f("cutsceneMobTimeToKill", cutsceneMobTimeToKill);
    f("cutsceneMobWipedOut", cutsceneMobWipedOut);
    f("cutsceneMobHospital", cutsceneMobHospital);
    f("cutsceneDeathInRing", cutsceneDeathInRing);
    f("cutsceneParachuteGuyNews", cutsceneParachuteGuyNews);
    f("cutsceneDadFirst", cutsceneDadFirst);
    f("cutsceneDadIntro", cutsceneDadIntro);
    f("cutsceneDadResult", cutsceneDadResult);
    // Has no range here; repair() holds it to the first and the last scene.
    f("cutsceneIndex", cutsceneIndex);
    f("vadazeWaits", vadazeWaits);
    f("lastSceneWeek", lastSceneWeek);
    f("eventIndex", eventIndex);
    f("tutorial", tutorial);
}
