/*
 * Fills the texts of the roster editor, for one editor or for all living ones. Skills, styles,
 * types and patterns come from the helpers in fill.h, so their wording and order match other
 * screens that use them.
 */
#include "text/labels/roster.h"

#include "engine/fields.h"
#include "text/labels/fill.h"

static void fillRoster(RosterLabels& editor) {
    fillSkills(editor.skill);
    fillStyles(editor.type);
    fill(editor.finish, "UI_Roster_", {"Save", "Load"});
    fill(editor.editTypeRow, "UI_Char_", {"Hair", "Face", "Pattern", "Style", "Height", "Fat"});
    fillTypes(editor.editTypeNum);
    fillPatterns(editor.editPattern);
    // No comes first, the reverse of fillYesNo: index 0 reads No and 1 reads Yes.
    fill(editor.editFat, "UI_Common_", {"No", "Yes"});
    fill(editor.editColLabel, "UI_Char_",
         {"Hair", "Face", "Gloves", "Shorts", "Waistband", "PatternStripe", "Boots", "Laces",
          "Skin", "Wraps"});
    // The order of these words fixes which index each row has.
    fill(editor.fighterOpt, "UI_Roster_Opt",
         {"EditName", "AddCustom", "UpdateCustom", "RemoveCustom"});
}
void RosterLocRefresh(RosterLabels* editor) { refresh(editor, fillRoster); }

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
