#pragma once
// The pictures of the career, a file for each place or family.

#include "../shelf.h"

namespace career {

// For the folder "career".
void drawHomes(const Shelf& shelf);
void drawGyms(const Shelf& shelf);
void drawRooms(const Shelf& shelf);
void drawStreets(const Shelf& shelf);
void drawBelts(const Shelf& shelf);
void drawIcons(const Shelf& shelf);
void drawManualPlates(const Shelf& shelf);
void drawBanners(const Shelf& shelf);
void drawNewspaper(const Shelf& shelf);
void drawFarewell(const Shelf& shelf);

// For "computer".
void drawWallpaper(const Shelf& shelf);
void drawDesktop(const Shelf& shelf);
void drawBrowser(const Shelf& shelf);
void drawSigns(const Shelf& shelf);
void drawWorkplaces(const Shelf& shelf);
void drawFishes(const Shelf& shelf);
void drawLicences(const Shelf& shelf);
void drawKitchen(const Shelf& shelf);
void drawDishes(const Shelf& shelf);

// For "training".
void drawSpeedBagRooms(const Shelf& shelf);
void drawHeavyBagRooms(const Shelf& shelf);
void drawFootworkRooms(const Shelf& shelf);
void drawEquipment(const Shelf& shelf);
void drawTrainee(const Shelf& shelf);
void drawTraineeFromBehind(const Shelf& shelf);
void drawDrillMarks(const Shelf& shelf);

// For "jobs".
void drawWoodYard(const Shelf& shelf);
void drawBottlingHall(const Shelf& shelf);
void drawLake(const Shelf& shelf);
void drawAngler(const Shelf& shelf);
void drawFishingCues(const Shelf& shelf);

// For "story".
void drawOffice(const Shelf& shelf);
void drawGuidePictures(const Shelf& shelf);

// What the guide's pictures show again, in art pixels.
Image infirmary();
Image hall();
Image trainersWall();
Image emptyCorner();
Image fightNight();
Image wallpaper();
std::vector<Image> menuIcons();
std::vector<Image> desktopIcons();

}  // namespace career
