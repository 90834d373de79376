#pragma once
// Fighters as menus show them, from their records alone. No boxer has to exist.

#include <optional>
#include <span>
#include <string>
#include <string_view>
#include <vector>

#include "engine/draw.h"

class TapAreas;  // input/tap_areas.h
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
};
void draw_figure(const Fighter& fighter, const Figure& figure, double x, double y);

// ---- The tale of the tape, the hall of fame ----

// Poses: 0 on guard, 1 arms crossed, 2 fists together.
void draw_char_pose(double scale, const Fighter& fighter, int pose, double x, double y,
                    bool silhouette = false);
void draw_char_pose(double scale, const Fighter& fighter, int pose = 0);  // at the room's foot

// As a statue in one tint, and only where `clip` lets it be seen. An amount below 1 lets his
// colours through.
void draw_char_pose_gilded(double scale, const Fighter& fighter, int pose, double x, double y,
                           int tint, double amount = 1, std::optional<Rect> clip = {});

// ---- The winner, as on the scales ----

void draw_winning_character(double scale, bool belt, double x, double y);  // the player
void draw_winning_character(double scale, bool belt);                      // at the room's foot
// A professional by his rank, before his crowd.
void draw_newspaper_character(double scale, bool belt, int index, double x, double y);

// ---- The editor of fighters ----

void DrawCharEditPreview(const Fighter& fighter);  // standing and jabbing

// Rows of labels with a value or a colour each; a row without gets none.
struct CharEditRows {
    std::span<const std::string> labels;
    int selected = 0;
    std::span<const std::string> values = {};
    std::span<const int> swatches = {};
    std::span<const int> valueColours = {};
};
void DrawCharEditRows(const CharEditRows& rows);

// A titled list as large as its texts; -1 centres it. A finger can choose its rows when `taps` gets
// them.
void DrawPopupMenu(std::string_view title, std::span<const std::string> rows, int selected,
                   double x = -1, double y = -1, TapAreas* taps = nullptr);
