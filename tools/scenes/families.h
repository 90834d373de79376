#pragma once
// Every family of pictures that isn't an arena. Each has a file of its own, and a folder for what
// it draws.

#include "shelf.h"

// interface/: panels, pads, displays, menus
void drawPanels(const Shelf& shelf);
void drawMarks(const Shelf& shelf);
void drawPads(const Shelf& shelf);
void drawDisplays(const Shelf& shelf);
void drawMenus(const Shelf& shelf);
void drawTitle(const Shelf& shelf);
void drawHalls(const Shelf& shelf);
void drawDesktopIcons(const Shelf& shelf);

// things/: what one meets in the ring and round it
void drawFightThings(const Shelf& shelf);
void drawCorner(const Shelf& shelf);
void drawBroadcast(const Shelf& shelf);
void drawItems(const Shelf& shelf);

// story/: the mob, the grave and the room in which a career ends
void drawCollector(const Shelf& shelf);
void drawShootout(const Shelf& shelf);
void drawHospital(const Shelf& shelf);
void drawFuneral(const Shelf& shelf);
void drawLockerRoom(const Shelf& shelf);

// casino/: cards, reels and the rooms they are played in
void drawCasinoPieces(const Shelf& shelf);
void drawCardTable(const Shelf& shelf);
void drawArcade(const Shelf& shelf);
void drawBookmaker(const Shelf& shelf);

// story/: the veteran, the news and the father
void drawVeteran(const Shelf& shelf);
void drawNews(const Shelf& shelf);
void drawTelephone(const Shelf& shelf);
void drawFather(const Shelf& shelf);

// portraits/: people in close-up
void drawPortraits(const Shelf& shelf);
void drawLifeEvents(const Shelf& shelf);
Image sheetOfFaces();  // moods, turns and hands side by side, for the eye
