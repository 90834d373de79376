/*
 * Gathers the texts of the quick fight's screens, for one screen or for all living ones. Most are
 * looked up by key, but arena and referee names are copied from the global labels, which must
 * therefore be filled first. The two bracket places must also be set before a refresh, since they
 * decide how long the bracket list gets.
 */
#include "text/labels/quick_game.h"

#include <algorithm>

#include "data/tables.h"
#include "engine/fields.h"
#include "text/labels.h"
#include "text/labels/fill.h"
#include "text/letters.h"

static void fillQuickGame(QuickGameLabels& screen) {
    fill(screen.quick, "UI_Quick_Opt",
         {"Arena", "BoutType", "Referee", "Stoppages", "Doctor", "KDPreset", "BloodPreset",
          "RoundTime"});
    fill(screen.knockdownPreset, "UI_Options_Preset", {"BrickFists", "Balanced", "PillowFists"});
    // One list of words serves names and descriptions, so that both have the same order and one
    // index fits both.
    static constexpr const char* blood[] = {"Squeamish", "Standard", "Guts", "Bloodbath"};
    fill(screen.bloodPreset, "UI_Options_Blood", blood);
    fill(screen.bloodDesc, "UI_Quick_BloodDesc", blood);
    screen.arena = labels.arenaName;
    // The key comes from the hall that tables.arena[i] leads to, so the descriptions follow the
    // order of that table.
    for (int i = 0; i < hallCount; ++i)
        screen.arenaDesc[i] = Loc(std::string("UI_Quick_ArenaDesc") + hallOf(tables.arena[i]).key);
    static constexpr const char* bouts[] = {"Bareknuckle", "Amateur", "Pro"};
    fill(screen.bout, "UI_License_Name", bouts);
    fill(screen.boutDesc, "UI_Quick_BoutDesc", bouts);

    Texts<4> brackets;
    fill(brackets, "UI_Quick_Bracket", {"Thudders", "Legends", "Modern", "Mythic"});
    // The list must reach the highest place in use. With customBracket 4 and hofBracket 5 it gets
    // max(4, 5, 6) = 6 entries; with both at -1 it keeps the four fixed ones.
    screen.bracket.resize(std::max({4, screen.customBracket + 1, screen.hofBracket + 1}));
    std::ranges::copy(brackets, screen.bracket.begin());
    if (screen.customBracket >= 0)
        screen.bracket[screen.customBracket] = Loc("UI_Quick_BracketCustom");
    if (screen.hofBracket >= 0) screen.bracket[screen.hofBracket] = Loc("UI_Quick_BracketHOF");

    fillSkills(screen.skill);
    // These keys come from two families, so the beginning is empty and each is written out.
    fill(screen.contrabandName, "",
         {"UI_Item_PlasterOfParis", "UI_Quick_ContrabandIronBelt",
          "UI_Quick_ContrabandRemovePadding", "UI_Item_HazeOil"});
    // fill() has just overwritten the names, so a repeated refresh doesn't pile up colons.
    for (std::string& name : screen.contrabandName) name += colonSign();
    static constexpr const char* drugs[] = {"Stanozolol", "Ephedrine", "HGH", "Nandrolone", "EPO"};
    fill(screen.pedName, "UI_Item_", drugs);
    fill(screen.pedDescription, "UI_Quick_PedDesc", drugs);
    fillStyles(screen.style);
    screen.ref = labels.refName;
    // Index 0 is off and 1 is on, here and in the two lists of descriptions below.
    for (Texts<2>* choice : {&screen.stoppages, &screen.doctor})
        fill(*choice, "UI_Options_", {"Disabled", "Enabled"});
    fill(screen.stoppagesDesc, "UI_Quick_DescStoppages", {"Off", "On"});
    fill(screen.doctorDesc, "UI_Quick_DescDoctor", {"Off", "On"});
}
void QuickGameLocRefresh(QuickGameLabels* screen) { refresh(screen, fillQuickGame); }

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
