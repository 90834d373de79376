#pragma once
// The people of television: who presents the fights, and who sells something in between.

#include "../image.h"

enum class Presenter { anchor, reporter, analyst, hostess, veteran, showman };
void drawPresenter(Image& on, Point eyes, Presenter who, bool talking);

// 110 x 120. He leans over in the second of his two poses.
enum class Salesman { cars, surf, soda, ice };
Image salesman(Salesman who, int pose, bool talking);
// What stands behind him, 230 x 147.
Image shop(Salesman whose);
