/*
 * Fills the labels of the career hub and its pages, and names them for scripts. CareerLocRefresh
 * passes fillCareer to the common refresh and then fills the two lists of page names that live in
 * the shared `labels`. Many lists run in parallel: a title and its description are found by the
 * same index, so their names must stay in the same order.
 */
#include "text/labels/career.h"

#include "engine/fields.h"
#include "text/labels.h"
#include "text/labels/fill.h"

static void fillCareer(CareerLabels& hub) {
    // Keys are given whole here, because Options has one of the main menu's and not of the
    // career's.
    fill(hub.career, "",
         {"UI_Career_Schedule", "UI_Career_MenuEditAppearance", "UI_Career_MenuUpgradeSkills",
          "UI_Career_MenuComputer", "UI_Career_MenuGym", "UI_Career_MenuHealth",
          "UI_Career_MenuNutrition", "UI_Career_MenuChampions", "UI_Menu_Options",
          "UI_Career_MenuRetire"});
    // Ten descriptions in the order of the ten entries above, although the names differ:
    // MenuEditAppearance goes with Appearance, MenuUpgradeSkills with Skills.
    fill(hub.careerDescription, "UI_Career_MenuDesc",
         {"Schedule", "Appearance", "Skills", "Computer", "Gym", "Health", "Nutrition", "Champions",
          "Options", "Retire"});
    fill(hub.chars, "UI_Char_",
         {"Hair", "Face", "Gloves", "Shorts", "Waistband", "Pattern", "Boots", "Laces", "Skin",
          "Wraps"});
    fill(hub.charStyle, "UI_Char_", {"Hair", "Face", "Pattern", "Style", "Height"});
    fillTypes(hub.type);
    fillStyles(hub.boxingStyleType);
    fillPatterns(hub.patternType);
    fill(hub.mode, "UI_Char_Tab", {"Type", "Colour"});
    // One helper fills both lists, which keeps a skill and its description at the same index.
    fillSkills(hub.skill);
    fillSkills(hub.skillDescription, "UI_Skill_Desc");
    fill(hub.trainingTitle, "UI_Train_Title",
         {"SpeedBag", "HeavyBag", "SkippingRope", "Treadmill", "Sparring"});
    // Paired with the titles by position and not by name: HeavyBag, at 1, is described by
    // PowerGym.
    fill(hub.trainingDescription, "UI_Train_Desc",
         {"SpeedGym", "PowerGym", "SkippingRopeGym", "TreadmillGym", "Sparring"});
    static constexpr const char* parts[] = {"Head",     "Jaw",      "Body",     "LeftArm",
                                            "RightArm", "LeftHand", "RightHand"};
    // Both lists are made from the same names, so index 3 is the left arm in each.
    fill(hub.vitalPart, "UI_Vitals_Part", parts);
    fill(hub.vitalDesc, "UI_Vitals_Desc", parts);
    static constexpr const char* jobs[] = {"Woodcutting", "AssemblyLine", "Fishing"};
    fill(hub.jobTitle, "UI_Jobs_Title", jobs);
    fill(hub.jobDescription, "UI_Jobs_Desc", jobs);
    fill(hub.computer, "UI_Computer_", {"Email", "OnlineShop", "BlackMarket", "Jobs"});
    // Four separate questions with the same two answers. A further yes or no question has to be
    // added here to get its texts.
    for (Texts<2>* question : {&hub.emailDel, &hub.retire, &hub.confirm, &hub.confirmPause})
        fillYesNo(*question);
    fill(hub.filter, "UI_Email_Filter", {"Health", "Referee", "Jobs", "Casino", "Retirement"});
    // Cancel is 0 and Buy is 1.
    fill(hub.buy, "", {"UI_Common_Cancel", "UI_Shop_Buy"});
    // Only this entry of `code` is a label set here; the others are left alone.
    hub.code[4] = Loc("UI_Shop_CodeEnter");
    fill(hub.licenseText, "UI_License_Row", {"Amateur", "Pro", "Bareknuckle"});
    fill(hub.licenseCost, "UI_License_Cost", {"Free", "Paid", "Paid"});
    // The third list by licence, after text and cost. Index 1, Pro, is paid and has 7 put into its
    // text as the level; Bareknuckle, at 2, is paid too but asks for no level.
    hub.licenseLevel = {Loc("UI_License_ReqNone"), LocF("UI_License_ReqLevel", 7),
                        Loc("UI_License_ReqNone")};
    fill(hub.gambling, "UI_Gambling_", {"Blackjack", "Slots", "FightBetting"});
    // Index 0 is the meal Nothing, so real meals start at 1.
    fill(hub.mealName, "UI_Meal_",
         {"Nothing", "CheapPorridge", "Porridge", "TVDinnerMeat", "TVDinnerFish", "ChickenRice",
          "ChickenRiceH", "YoghurtFruit", "MacCheese", "Steak", "BurgerFries", "SalmonVeggies",
          "KaleSalad", "CucumberSalad", "CheapCheesecake", "Cheesecake"});
    fill(hub.mealSlotName, "UI_MealPlan_Slot", {"Breakfast", "Lunch", "Dinner", "Snack"});
    // Comes last, so that the lists above are already filled when it runs.
    hub.labelsFilled();
}

void CareerLocRefresh(CareerLabels* hub) {
    refresh(hub, fillCareer);
    // These belong to `labels` and not to a hub, so they are filled whether or not one is given.
    fill(labels.shop, "UI_Shop_Tab", {"LicenseStatus", "MealPlan", "FightProducts"});
    fill(labels.blackMarket, "UI_Market_Category", {"Peds", "Products", "Betting"});
}

void CareerLabels::LifeEvent::fields(Fields& f) {
    f("name", name);
    f("story", story);
    f("good", good);
    f("bad", bad);
}

void CareerLabels::fields(Fields& f) {
    // The fields of ConfirmState are given first, then the hub's own.
    ConfirmState::fields(f);
    f("career", career);
    f("careerDescription", careerDescription);
    // Scripts know this list as `char`, a reserved word in C++ that no member can be called; hence
    // a name that differs from the member's.
    f.named("char", chars);
    f("charStyle", charStyle);
    f("type", type);
    f("boxingStyleType", boxingStyleType);
    f("patternType", patternType);
    f("mode", mode);
    f("skill", skill);
    f("skillDescription", skillDescription);
    f("trainingTitle", trainingTitle);
    f("trainingDescription", trainingDescription);
    f("vitalPart", vitalPart);
    f("vitalDesc", vitalDesc);
    f("jobTitle", jobTitle);
    f("jobDescription", jobDescription);
    f("computer", computer);
    f("emailDel", emailDel);
    f("retire", retire);
    f("confirmPause", confirmPause);
    f("filter", filter);
    f("buy", buy);
    f("code", code);
    f("licenseText", licenseText);
    f("licenseCost", licenseCost);
    f("licenseLevel", licenseLevel);
    f("gambling", gambling);
    f("mealName", mealName);
    f("mealSlotName", mealSlotName);
    f("scenarios", scenarios);
}
