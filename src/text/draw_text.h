#pragma once
// How screens draw their texts.
//
//     LocSetFont(Font::caps);
//     TextShadow(400, 120, Align::centre, Align::top, white, black, Loc("UI_Menu_Options"));
//     DrawNavHintRight("UI_Nav_SelectBack", 407);
//
// A text stands one unit above the y that it is given, its shadow two units below the text's y.
// All leave the pen's alignment as they set it, and its colour white, unless they say otherwise.

#include <optional>
#include <string_view>

#include "engine/draw.h"
#include "text/fonts.h"
#include "text/terms.h"

enum class Verb;  // input/verbs.h

// The text with line breaks for this width, where LocWrap puts them or the pen would, but so that
// no word or sign stands alone on a paragraph's last line. It has as many lines as it had; what is
// drawn is also what is measured.
std::string wrapText(std::string_view text, double width);

void Text(double x, double y, Align halign, Align valign, int colour, std::string_view text);
void TextShadow(double x, double y, Align halign, Align valign, int colour, int shadowColour,
                std::string_view text, double offset = 2);
// Wrapped to a width; a separation of 0 or less is the font's own.
void TextShadowExt(double x, double y, Align halign, Align valign, int colour, int shadowColour,
                   std::string_view text, double separation, double width, double offset = 2);
// With pictures of buttons, colours and all other markup.
void TextShadowMarkup(double x, double y, Align halign, Align valign, int colour, int shadowColour,
                      std::string_view text, double offset = 2);

// The line "[start] Step inside" can itself be pressed, by a finger or the mouse. Asked right after
// it was drawn there, in the same font; y is its top.
void takeTapsOnPrompt(double x, double y, Align halign, std::string_view text);

// A text with one "{0}", and in its place a value of another colour: "Cash: $250".
void TextShadowLocValue(double x, double y, Align halign, std::string_view key,
                        const LocValue& value, int valueColour, int textColour = white,
                        int shadowColour = black);
// A row with its label at the left and its value at the right, in the pen's colour, which stays.
void DrawLabelValueRow(double x1, double x2, double y, std::string_view key, const LocValue& value,
                       Font font = Font::body);

// One line that moves to and fro when it is too long for its field. Speed in units a second, hold
// in milliseconds.
constexpr int noShadow = -1;
void TextScrollFit(double x, double y, double width, int colour, std::string_view text,
                   int shadowColour = noShadow, double speed = 20, double hold = 1500);
// The largest scale at which a wrapped text fits a box. Ask when the text changes, not each frame.
double TextFitScale(std::string_view text, double width, double height, double minScale = 0.4,
                    double step = 0.05, double separation = -1);

double LocWidth(std::string_view key, Font font = Font::caps);
double LocStringWidth(std::string_view text, Font font = Font::caps);

// ---- Pictures of buttons, and the line of hints at the foot of a menu ----

// The button that a player presses for a verb. Both give its width, 0 when there is no picture.
double DrawVerbIcon(Verb verb, double x, double y, double yOffset = 0, int player = 0,
                    double alpha = 1);
double VerbIconWidth(Verb verb, Font font = Font::caps, int player = 0);
void DrawNavLabelWithIcon(double x, double y, std::string_view key, Verb verb, double gap = 4,
                          double iconYOffset = -10, Font font = Font::caps,
                          std::optional<Verb> verb2 = {}, int player = 0);

constexpr double navHintY = 450 - 64 + 21;
void DrawNavHintLeftString(std::string_view text, double y = navHintY, double x = 48);
void DrawNavHintRightString(std::string_view text, double y = navHintY, double x = 750);
void DrawNavHintRight(std::string_view key, double y = navHintY, double x = 750);

// ---- Captions and gauges ----

// A text with a thick edge, scaled and turned, aligned as the pen is.
void outline_transformed(double x, double y, int outlineColour, int fillColour,
                         std::string_view text, double xscale, double yscale, double angle,
                         Font font);
// How long a button has been held: a disc that fills from the top, to the left. The pen keeps the
// colour.
void Draw_Pie(double x, double y, double value, double max, int colour, double radius,
              double alpha);
