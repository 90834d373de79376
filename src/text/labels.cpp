#include "text/labels.h"

#include <algorithm>

#include "career/hub_gate.h"
#include "data/career/people.h"
#include "engine/fields.h"
#include "text/terms.h"

Labels labels;

// Fills a list with the texts of the keys that begin and end alike.
template <std::size_t count>
static void fill(std::array<std::string, count>& texts, const char* begin,
                 const char* const (&words)[count], const char* end = "") {
    for (std::size_t i = 0; i < count; ++i) texts[i] = Loc(std::string(begin) + words[i] + end);
}

template <class Kind>
static void refresh(Kind* screen, void (*fillLabels)(Kind&)) {
    if (screen) return fillLabels(*screen);
    for (ScreenLabels<Kind>* one : ScreenLabels<Kind>::living) fillLabels(static_cast<Kind&>(*one));
}

// ---- Words that several screens use ----

static void fillSkills(Texts<6>& texts, const char* begin = "UI_Skill_") {
    fill(texts, begin, {"Speed", "Power", "Agility", "Stamina", "Heart", "Grit"});
}
static void fillStyles(Texts<3>& texts) {
    fill(texts, "UI_Style_", {"Balanced", "Slick", "Bully"});
}
static void fillPatterns(Texts<2>& texts) { fill(texts, "UI_Char_Pattern", {"Solid", "Stripe"}); }
static void fillYesNo(Texts<2>& texts) { fill(texts, "UI_Common_", {"Yes", "No"}); }
static void fillTypes(Texts<8>& texts) {
    for (int i = 0; i < 8; ++i) texts[i] = LocF("UI_Char_TypeNumber", i + 1);
}
static void fillDisplay(Texts<9>& texts) {
    fill(texts, "UI_Options_",
         {"ShowFrontRopes", "Screenshake", "Blood", "Grain", "ShowHUD", "TowelBoyFrequency",
          "Fullscreen", "GameResolution", "Replays"});
}
static void fillAudio(Texts<4>& texts) {
    fill(texts, "UI_Options_", {"MusicGain", "CommentaryGain", "SFXGain", "UIGain"});
}

// ---- The whole game ----

static constexpr const char* items[] = {"Soda",
                                        "Electrolyte",
                                        "ProteinBar",
                                        "ProteinShake",
                                        "IceBucket",
                                        "WaterSpray",
                                        "PetroleumJelly",
                                        "CottonBuds",
                                        "PlasterOfParis",
                                        "BeltReinforcement",
                                        "RemoveGlovePadding",
                                        "HazeOil",
                                        "Stanozolol",
                                        "Ephedrine",
                                        "HGH",
                                        "Nandrolone",
                                        "EPO",
                                        "CleanUrine"};

void GameLocRefresh() {
    static constexpr const char* days[] = {"Sunday",   "Monday", "Tuesday", "Wednesday",
                                           "Thursday", "Friday", "Saturday"};
    fill(labels.daysOfWeek, "UI_Day_", days);
    fill(labels.daysOfWeekShort, "UI_Day_", days, "Short");
    fill(labels.arenaName, "UI_Arena_",
         {"Street", "Park", "Mountain", "Basement", "Court", "Comp1", "Comp2", "Comp3", "Empty",
          "Def"});
    static constexpr const char* referees[] = {"Pike", "Okafor", "Lindqvist", "Marsh"};
    for (int i = 0; i < 4; ++i) {
        labels.refNameKey[i] = std::string("UI_Ref_Name") + referees[i];
        labels.refAttributeKey[i] = std::string("UI_Ref_Attr") + referees[i];
        labels.refName[i] = Loc(labels.refNameKey[i]);
        labels.refAttributes[i] = Loc(labels.refAttributeKey[i]);
    }
    fill(labels.emailNames, "UI_Email_Sender", {"Paulie", "Promoter", "Trainer", "John", "FOG"});

    fill(labels.productName, "UI_Item_", items);
    fill(labels.productDescription, "UI_Item_", items, "Desc");
    for (int i = 0; i < 18; ++i) {
        const std::string &name = labels.productName[i],
                          &description = labels.productDescription[i];
        labels.productDescriptionInventory[i] =
            i < 8 ? Loc(std::string("UI_Item_") + items[i] + "InvDesc") : description;
        const bool isDrug = i >= 12 && i <= 16;
        if (isDrug) {
            labels.pedName[i] = name;
            labels.pedDescription[i] = description;
        } else if (i >= 8) {
            labels.blackName[i] = name;
            labels.blackDescription[i] = description;
        }
    }
}

void ManualsLocRefresh() {
    labels.manuals.clear();
    InitManuals();
}

void LocRefreshAfterLanguageChange(MenuLabels* menu) {
    GameLocRefresh();
    email_update();
    ManualsLocRefresh();
    CareerLocRefresh();
    BettingLocRefresh();
    PauseMenuLocRefresh();
    PauseMenuTrainingLocRefresh();
    QuickGameLocRefresh();
    RosterLocRefresh();
    ControlLocRefresh();
    if (menu) MenuLocRefresh(*menu);
}

// ---- Career ----

static void fillLifeEvents(std::array<CareerLabels::LifeEvent, 10>& events) {
    static constexpr const char* words[] = {"Thug",      "Speeding",   "RoutineStop", "Aliens",
                                            "ManAtDoor", "MenInBlack", "CrazedFan",   "Cousin",
                                            "ToughGuy",  "Moon"};
    const std::string player = people.fighterPlayer ? people.fighterPlayer->nameID : "";
    for (int i = 0; i < 10; ++i) {
        const std::string key = std::string("D_Event_") + words[i];
        const bool namesPlayer = i == 5 || i == 6;
        events[i] = {Loc(key + "_Name"),
                     namesPlayer ? LocF(key + "_Story", player) : Loc(key + "_Story"),
                     Loc(key + "_Good"), Loc(key + "_Bad")};
    }
}

static void fillCareer(CareerLabels& hub) {
    fill(hub.career, "UI_",
         {"Career_Schedule", "Career_MenuEditAppearance", "Career_MenuUpgradeSkills",
          "Career_MenuComputer", "Career_MenuGym", "Career_MenuHealth", "Career_MenuNutrition",
          "Career_MenuChampions", "Menu_Options", "Career_MenuRetire"});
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
    fillSkills(hub.skill);
    fillSkills(hub.skillDescription, "UI_Skill_Desc");
    fill(hub.trainingTitle, "UI_Train_Title",
         {"SpeedBag", "HeavyBag", "SkippingRope", "Treadmill", "Sparring"});
    fill(hub.trainingDescription, "UI_Train_Desc",
         {"SpeedGym", "PowerGym", "SkippingRopeGym", "TreadmillGym", "Sparring"});
    static constexpr const char* parts[] = {"Head",     "Jaw",      "Body",     "LeftArm",
                                            "RightArm", "LeftHand", "RightHand"};
    fill(hub.vitalPart, "UI_Vitals_Part", parts);
    fill(hub.vitalDesc, "UI_Vitals_Desc", parts);
    static constexpr const char* jobs[] = {"Woodcutting", "AssemblyLine", "Fishing"};
    fill(hub.jobTitle, "UI_Jobs_Title", jobs);
    fill(hub.jobDescription, "UI_Jobs_Desc", jobs);
    fill(hub.computer, "UI_Computer_", {"Email", "OnlineShop", "BlackMarket", "Jobs"});
    for (Texts<2>* question : {&hub.emailDel, &hub.retire, &hub.confirm, &hub.confirmPause})
        fillYesNo(*question);
    fill(hub.filter, "UI_Email_Filter", {"Health", "Referee", "Jobs", "Casino", "Retirement"});
    fill(hub.buy, "UI_", {"Common_Cancel", "Shop_Buy"});
    hub.code[4] = Loc("UI_Shop_CodeEnter");
    fill(hub.licenseText, "UI_License_Row", {"Amateur", "Pro", "Bareknuckle"});
    fill(hub.licenseCost, "UI_License_Cost", {"Free", "Paid", "Paid"});
    hub.licenseLevel = {Loc("UI_License_ReqNone"), LocF("UI_License_ReqLevel", 7),
                        Loc("UI_License_ReqNone")};
    fill(hub.gambling, "UI_Gambling_", {"Blackjack", "Slots", "FightBetting"});
    fill(hub.mealName, "UI_Meal_",
         {"Nothing", "CheapPorridge", "Porridge", "TVDinnerMeat", "TVDinnerFish", "ChickenRice",
          "ChickenRiceH", "YoghurtFruit", "MacCheese", "Steak", "BurgerFries", "SalmonVeggies",
          "KaleSalad", "CucumberSalad", "CheapCheesecake", "Cheesecake"});
    fill(hub.mealSlotName, "UI_MealPlan_Slot", {"Breakfast", "Lunch", "Dinner", "Snack"});
    fillLifeEvents(hub.scenarios);
    hub.labelsFilled();
}

void CareerLocRefresh(CareerLabels* hub) {
    refresh(hub, fillCareer);
    fill(labels.shop, "UI_Shop_Tab", {"LicenseStatus", "MealPlan", "FightProducts"});
    fill(labels.blackMarket, "UI_Market_Category", {"Peds", "Products", "Betting"});
}

static void fillBetting(BettingLabels& screen) {
    fill(screen.winlose, "UI_Betting_", {"Win", "Lose"});
    fill(screen.terms, "UI_WinType_", {"Decision", "Knockout", "Stoppage"});
    fill(screen.final, "UI_Common_", {"Accept", "Cancel"});
}
void BettingLocRefresh(BettingLabels* screen) { refresh(screen, fillBetting); }

// ---- Menus ----

static void fillPauseMenu(PauseMenuLabels& menu) {
    fill(menu.main, "UI_", {"Menu_Options", "Pause_ThrowInTowel", "Menu_QuitGame"});
    Texts<4> options;
    fill(options, "UI_Options_", {"Display", "Graphics", "Audio", "Game"});
    menu.options.assign(options.begin(), options.end());
    if (!menu.careerHub) menu.options.push_back(Loc("UI_Pause_TuningPresets") + " ");
    fillDisplay(menu.display);
    fillAudio(menu.audioLev);
    fill(menu.game, "UI_Options_",
         {"Difficulty", "Locomotion", "Controller1", "Controller2", "Controller1Icons",
          "Controller2Icons", "Rumble"});
}
void PauseMenuLocRefresh(PauseMenuLabels* menu) { refresh(menu, fillPauseMenu); }

static void fillPauseMenuTraining(PauseMenuTrainingLabels& menu) {
    fill(menu.main, "UI_", {"Pause_ContinueTutorial", "Pause_SkipTutorial", "Menu_QuitGame"});
}
void PauseMenuTrainingLocRefresh(PauseMenuTrainingLabels* menu) {
    refresh(menu, fillPauseMenuTraining);
}

void MenuLocRefresh(MenuLabels& menu) {
    fill(menu.main, "UI_Menu_",
         {"MyCareer", "QuickPlay", "Options", "HallOfFame", "FightTapes", "QuitGame"});
    fill(menu.options, "UI_Options_",
         {"Display", "Graphics", "Audio", "Game", "EditRoster", "Credits", "ResetTutorial"});
    fillDisplay(menu.display);
    fillAudio(menu.audioLev);
    fill(menu.game, "UI_Options_",
         {"Difficulty", "Locomotion", "Controller1", "Controller2", "Controller1Icons",
          "Controller2Icons", "Rumble", "KDPreset", "BloodPreset", "Language"});
    fill(menu.saveTag, "UI_Menu_", {"Continue", "DeleteSave"});
    fillYesNo(menu.confirm);
}

// ---- Quick fight, roster, bout ----

static void fillQuickGame(QuickGameLabels& screen) {
    fill(screen.quick, "UI_Quick_Opt",
         {"Arena", "BoutType", "Referee", "Stoppages", "Doctor", "KDPreset", "BloodPreset",
          "RoundTime"});
    fill(screen.knockdownPreset, "UI_Options_Preset", {"BrickFists", "Balanced", "PillowFists"});
    static constexpr const char* blood[] = {"Squeamish", "Standard", "Guts", "Bloodbath"};
    fill(screen.bloodPreset, "UI_Options_Blood", blood);
    fill(screen.bloodDesc, "UI_Quick_BloodDesc", blood);
    screen.arena = labels.arenaName;
    fill(screen.arenaDesc, "UI_Quick_ArenaDesc",
         {"Street", "Park", "Mountain", "Basement", "Court", "Comp1", "Comp2", "Comp3", "Empty",
          "Def"});
    static constexpr const char* bouts[] = {"Bareknuckle", "Amateur", "Pro"};
    fill(screen.bout, "UI_License_Name", bouts);
    fill(screen.boutDesc, "UI_Quick_BoutDesc", bouts);

    Texts<4> brackets;
    fill(brackets, "UI_Quick_Bracket", {"Thudders", "Legends", "Modern", "Mythic"});
    screen.bracket.resize(std::max({4, screen.customBracket + 1, screen.hofBracket + 1}));
    std::ranges::copy(brackets, screen.bracket.begin());
    if (screen.customBracket >= 0)
        screen.bracket[screen.customBracket] = Loc("UI_Quick_BracketCustom");
    if (screen.hofBracket >= 0) screen.bracket[screen.hofBracket] = Loc("UI_Quick_BracketHOF");

    fillSkills(screen.skill);
    fill(screen.contrabandName, "UI_",
         {"Item_PlasterOfParis", "Quick_ContrabandIronBelt", "Quick_ContrabandRemovePadding",
          "Item_HazeOil"});
    for (std::string& name : screen.contrabandName) name += ": ";
    static constexpr const char* drugs[] = {"Stanozolol", "Ephedrine", "HGH", "Nandrolone", "EPO"};
    fill(screen.pedName, "UI_Item_", drugs);
    fill(screen.pedDescription, "UI_Quick_PedDesc", drugs);
    fillStyles(screen.style);
    screen.ref = labels.refName;
    for (Texts<2>* choice : {&screen.stoppages, &screen.doctor})
        fill(*choice, "UI_Options_", {"Disabled", "Enabled"});
    fill(screen.stoppagesDesc, "UI_Quick_DescStoppages", {"Off", "On"});
    fill(screen.doctorDesc, "UI_Quick_DescDoctor", {"Off", "On"});
}
void QuickGameLocRefresh(QuickGameLabels* screen) { refresh(screen, fillQuickGame); }

static void fillRoster(RosterLabels& editor) {
    fillSkills(editor.skill);
    fillStyles(editor.type);
    fill(editor.finish, "UI_Roster_", {"Save", "Load"});
    fill(editor.editTypeRow, "UI_Char_", {"Hair", "Face", "Pattern", "Style", "Height", "Fat"});
    fillTypes(editor.editTypeNum);
    fillPatterns(editor.editPattern);
    fill(editor.editFat, "UI_Common_", {"No", "Yes"});
    fill(editor.editColLabel, "UI_Char_",
         {"Hair", "Face", "Gloves", "Shorts", "Waistband", "PatternStripe", "Boots", "Laces",
          "Skin", "Wraps"});
    fill(editor.fighterOpt, "UI_Roster_Opt",
         {"EditName", "AddCustom", "UpdateCustom", "RemoveCustom"});
}
void RosterLocRefresh(RosterLabels* editor) { refresh(editor, fillRoster); }

static void fillControl(ControlLabels& control) {
    fill(control.winType, "UI_WinType_",
         {"Decision", "Knockout", "DoctorStoppage", "RefereeIntervention", "OpponentQuitting",
          "Disqualification"});
}
void ControlLocRefresh(ControlLabels* control) { refresh(control, fillControl); }

// ---- What scripts can read ----

void Manual::Section::fields(Fields& f) {
    f("title", title);
    f("body", body);
}

void Manual::fields(Fields& f) {
    f("title", title);
    f("sections", sections);
}

void Labels::fields(Fields& f) {
    f("daysOfWeek", daysOfWeek);
    f("daysOfWeekShort", daysOfWeekShort);
    f("arenaName", arenaName);
    f("refNameKey", refNameKey);
    f("refAttributeKey", refAttributeKey);
    f("refName", refName);
    f("refAttributes", refAttributes);
    f("emailNames", emailNames);
    f("productName", productName);
    f("productDescription", productDescription);
    f("productDescriptionInventory", productDescriptionInventory);
    f("blackName", blackName);
    f("blackDescription", blackDescription);
    f("pedName", pedName);
    f("pedDescription", pedDescription);
    f("shop", shop);
    f("blackMarket", blackMarket);
    f("manuals", manuals);
}

void CareerLabels::LifeEvent::fields(Fields& f) {
    f("name", name);
    f("story", story);
    f("good", good);
    f("bad", bad);
}

void CareerLabels::fields(Fields& f) {
    ConfirmState::fields(f);
    f("career", career);
    f("careerDescription", careerDescription);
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

void BettingLabels::fields(Fields& f) {
    f("winlose", winlose);
    f("terms", terms);
    f("final", final);
}

void PauseMenuLabels::fields(Fields& f) {
    f("careerHub", careerHub);
    f("main", main);
    f("options", options);
    f("display", display);
    f("audioLev", audioLev);
    f("game", game);
}

void PauseMenuTrainingLabels::fields(Fields& f) { f("main", main); }

void QuickGameLabels::fields(Fields& f) {
    f("customBracket", customBracket);
    f("hofBracket", hofBracket);
    f("quick", quick);
    f("knockdownPreset", knockdownPreset);
    f("bloodPreset", bloodPreset);
    f("bloodDesc", bloodDesc);
    f("arena", arena);
    f("arenaDesc", arenaDesc);
    f("bout", bout);
    f("boutDesc", boutDesc);
    f("bracket", bracket);
    f("skill", skill);
    f("contrabandName", contrabandName);
    f("pedName", pedName);
    f("pedDescription", pedDescription);
    f("style", style);
    f("ref", ref);
    f("stoppages", stoppages);
    f("stoppagesDesc", stoppagesDesc);
    f("doctor", doctor);
    f("doctorDesc", doctorDesc);
}

void RosterLabels::fields(Fields& f) {
    f("skill", skill);
    f("type", type);
    f("finish", finish);
    f("editTypeRow", editTypeRow);
    f("editTypeNum", editTypeNum);
    f("editPattern", editPattern);
    f("editFat", editFat);
    f("editColLabel", editColLabel);
    f("fighterOpt", fighterOpt);
}

void ControlLabels::fields(Fields& f) { f("winType", winType); }

void MenuLabels::fields(Fields& f) {
    ConfirmState::fields(f);
    f("main", main);
    f("options", options);
    f("display", display);
    f("audioLev", audioLev);
    f("game", game);
    f("saveTag", saveTag);
}
