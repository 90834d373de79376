/*
 * Fills the shared `labels` with texts in the current language and names them for scripts. Keys
 * are put together from a prefix, a name and sometimes a suffix. Since the texts are stored, they
 * go stale when the language changes; LocRefreshAfterLanguageChange then runs the refresh of each
 * group again, the shared labels first.
 */
#include "text/labels.h"

#include "career/hub_gate.h"
#include "career/mail_gate.h"
#include "data/tables.h"
#include "engine/fields.h"
#include "text/labels/betting.h"
#include "text/labels/career.h"
#include "text/labels/control.h"
#include "text/labels/fill.h"
#include "text/labels/menu.h"
#include "text/labels/pause_menu.h"
#include "text/labels/pause_menu_training.h"
#include "text/labels/quick_game.h"
#include "text/labels/roster.h"
#include "text/terms.h"

Labels labels;

// The position is the item's index in the product lists, and GameLocRefresh picks out groups by
// position: 0 to 7 are ordinary goods, 8 to 17 the black market's, 12 to 16 of those the drugs. An
// item put in between shifts these limits.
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
    // The same names with a suffix, so Sunday has UI_Day_Sunday and UI_Day_SundayShort.
    fill(labels.daysOfWeekShort, "UI_Day_", days, "Short");
    // The key comes from the hall that the arena table names, so the table has to be filled before
    // this runs.
    for (int i = 0; i < hallCount; ++i)
        labels.arenaName[i] = Loc(std::string("UI_Arena_") + hallOf(tables.arena[i]).key);
    static constexpr const char* referees[] = {"Pike", "Okafor", "Lindqvist", "Marsh"};
    for (int i = 0; i < 4; ++i) {
        // The key is stored beside its text because it stays the same in every language:
        // UI_Ref_NamePike can be looked up again later.
        labels.refNameKey[i] = std::string("UI_Ref_Name") + referees[i];
        labels.refAttributeKey[i] = std::string("UI_Ref_Attr") + referees[i];
        labels.refName[i] = Loc(labels.refNameKey[i]);
        labels.refAttributes[i] = Loc(labels.refAttributeKey[i]);
    }
    fill(labels.emailNames, "UI_Email_Sender", {"Paulie", "Promoter", "Trainer", "John", "FOG"});

    fill(labels.productName, "UI_Item_", items);
    fill(labels.productDescription, "UI_Item_", items, "Desc");
    // Copies from the two product lists, so it must come after they are filled.
    for (int i = 0; i < 18; ++i) {
        const std::string &name = labels.productName[i],
                          &description = labels.productDescription[i];
        // The first eight have a text of their own for the inventory, such as UI_Item_SodaInvDesc;
        // the others repeat the shop's.
        labels.productDescriptionInventory[i] =
            i < 8 ? Loc(std::string("UI_Item_") + items[i] + "InvDesc") : description;
        // Drugs go to the ped lists, the rest from 8 on to the black ones. Items keep their index,
        // which leaves gaps: nothing is written to pedName below 12. Those lists end at 16, so
        // item 17 must not count as a drug.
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
    // Emptied first so that no manual in the former language remains. References to manuals taken
    // before this are no longer valid.
    labels.manuals.clear();
    InitManuals();
}

// Without a menu, the main menu's labels are left as they are. CareerLocRefresh has to be among
// the calls for the shared labels too: it fills `shop` and `blackMarket`, which GameLocRefresh
// leaves out.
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

// ---- What scripts can read ----

void Manual::Section::fields(Fields& f) {
    f("title", title);
    f("body", body);
}

void Manual::fields(Fields& f) {
    f("title", title);
    f("sections", sections);
}

// The strings are the names scripts use, so renaming a member needs no change to them, while
// changing a string breaks the scripts that read it.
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
