#pragma once
// Fighters as menus show them, from their records alone. No boxer has to exist.

#include <optional>

#include "engine/draw.h"

struct Fighter;

// ---- As in the ring, at any size ----

struct Figure {
    Sprite body;  // any picture of a boxer's body, sBoxerIdle or sBoxerJab: the rest follows it
    double frame = 0;
    double xscale = 2, yscale = 2;  // xscale below 0: he faces left
    double pigment = 1;             // of his hair: it fades with age
    bool flag = false;              // on his trunks
    bool tattoo = false;
    bool silhouette = false;  // who he is stays secret
    bool bareFists = false;
};
void drawBoxerFigure(const Fighter& fighter, const Figure& figure, double x, double y);

// The light on hair of this colour, in the larger figures.
int litHair(int colour);

// ---- The tale of the tape, the hall of fame ----

// Poses: 0 on guard, 1 arms crossed, 2 fists together.
void draw_char_pose(double scale, const Fighter& fighter, int pose, double x, double y,
                    bool silhouette = false);
void draw_char_pose(double scale, const Fighter& fighter, int pose = 0);  // at the room's foot

extern Shader greyscale;

// As a statue in one tint, and only where `clip` lets it be seen. An amount below 1 lets his
// colours through.
void draw_char_pose_gilded(double scale, const Fighter& fighter, int pose, double x, double y,
                           int tint, double amount = 1, std::optional<Rect> clip = {});

// ---- The winner, as on the scales ----

void draw_winning_character(double scale, bool belt, double x, double y);  // the player
void draw_winning_character(double scale, bool belt);                      // at the room's foot
// On the scales, in triumph or in shame.
void drawOnScales(double scale, const Fighter& fighter, bool madeWeight, double x, double y);
// A professional by his rank, before his crowd.
void draw_newspaper_character(double scale, bool belt, int index, double x, double y);
