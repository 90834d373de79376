#pragma once
// The bar at the foot of a menu: which buttons do what there. A screen ends its drawing with the
// one that fits it.

void Draw_Menu_No_Modify_No_Back();  // the main menu's first screen
void Draw_Menu_No_Modify(bool taskbar = false, bool noTaskbarArt = false, bool maySkipTour = true);
void drawHubMenuHints();  // the hub's menu, once it offers them
void Draw_Menu_No_ModifyLR();
void Draw_Menu_Navigate_Back();
void Draw_Menu_Health();
void drawManualHints();
void Draw_Menu_Name();
void Draw_Menu_Skills(bool mayContinue);
void Draw_Edit_Char_Icons(bool tipFirst = false);  // values that left and right change
void Draw_Menu_Full_Navigate(double yOffset = 0);
void Draw_Menu_Full_Navigate_No_Tab(double yOffset = 0);
void Draw_Menu_No_Modify_AdvanceScreen(bool mayGoOn);
void drawTapeHints(bool some);  // the library: there are some

// No screen has these at present.
void Draw_Menu_Lic();
void Draw_Menu_Email();
void Draw_Just_Back();
void Draw_Menu_Icons();

// The quick fight's, with `edit` while a fighter of the player's own can be changed.
void Draw_Menu_Quick(double yOffset = 0, bool edit = false);
