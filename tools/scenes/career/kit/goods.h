#pragma once
// Everyday things for icons, banners and signs. Each is drawn round its middle, and at scale 1 fits
// a square of 40.

#include "gear.h"

namespace career {

void envelope(const Pen& pen);
void banknote(const Pen& pen);
void coin(const Pen& pen);  // 12 wide
void shoppingBag(const Pen& pen, const Tones& t);
void trolley(const Pen& pen);
void parcel(const Pen& pen);
void briefcase(const Pen& pen);
void hardHat(const Pen& pen);
void axe(const Pen& pen);
void firstAidKit(const Pen& pen);
void pillBottle(const Pen& pen);
void capsule(const Pen& pen, const Tones& t);  // 18 long
void die(const Pen& pen);                      // 20 wide
void playingCard(const Pen& pen, bool hearts);
void hatAndShades(const Pen& pen);
void apple(const Pen& pen, const Tones& t);  // 20 wide
void carrot(const Pen& pen);
void cloche(const Pen& pen);
void fork(const Pen& pen);
void knife(const Pen& pen);
void cog(const Pen& pen, const Tones& t);
void rosette(const Pen& pen, const Tones& t, const Tones& ribbon);
void laurels(const Pen& pen, const Tones& t);
void scales(const Pen& pen);
void bolt(const Pen& pen);
void sparkle(const Pen& pen, Colour c);  // 10 wide
// Wedges from the pen to far beyond any picture's edge.
void rays(const Pen& pen, int count, Colour c);

// In this order in their sheets.
enum class Licence { amateur, professional, bareKnuckle };
void licenceCard(const Pen& pen, Licence which);  // 240 x 150 from its corner

enum class Dish {
    none,
    cheapPorridge,
    porridge,
    meatTray,
    fishTray,
    chickenAndRice,
    roastChicken,
    yoghurt,
    macaroni,
    steak,
    burger,
    salmon,
    kaleSalad,
    cucumberSalad,
    cheapCheesecake,
    cheesecake,
    count
};
void dish(const Pen& pen, Dish which);  // 62 wide

}  // namespace career
