#pragma once
// Pictures in memory, and the ways of drawing on them.
//
// A picture knows where it stands: `left` and `top` are the coordinates of its first pixel. So a
// layer of an arena is drawn in the units of the room, whatever part of the room it covers.

#include <cstdint>
#include <filesystem>
#include <initializer_list>
#include <vector>

struct Colour {
    std::uint8_t r = 0, g = 0, b = 0, a = 0;  // a 0: nothing there

    constexpr Colour() = default;
    constexpr Colour(int rgb, int alpha = 255)  // red in the low byte, as in data/palette.h
        : r(std::uint8_t(rgb)),
          g(std::uint8_t(rgb >> 8)),
          b(std::uint8_t(rgb >> 16)),
          a(std::uint8_t(alpha)) {}
    constexpr Colour(Colour c, int alpha) : Colour(c.rgb(), alpha) {}
    constexpr int rgb() const { return r | g << 8 | b << 16; }
    bool operator==(const Colour&) const = default;
};
Colour faded(Colour c, double opacity);
Colour mixed(Colour from, Colour to, double share);

struct Point {
    double x, y;
    template <class X, class Y>  // whole numbers and reals, without a word
    constexpr Point(X x, Y y) : x(double(x)), y(double(y)) {}
};

class Image {
public:
    Image() = default;
    Image(int width, int height, Colour fill = {}) : Image(0, 0, width, height, fill) {}
    Image(int left, int top, int width, int height, Colour fill = {});

    int left = 0, top = 0, width = 0, height = 0;
    int right() const { return left + width; }
    int bottom() const { return top + height; }
    bool inside(int x, int y) const {
        return x >= left && y >= top && x < left + width && y < top + height;
    }

    Colour at(int x, int y) const { return inside(x, y) ? pixels[index(x, y)] : Colour{}; }
    void set(int x, int y, Colour c) {
        if (inside(x, y)) pixels[index(x, y)] = c;
    }
    void blend(int x, int y, Colour c);

    void rect(int x, int y, int w, int h, Colour c);
    void frame(int x, int y, int w, int h, Colour c);
    void line(double x0, double y0, double x1, double y1, Colour c, int thick = 1);
    void ellipse(double cx, double cy, double rx, double ry, Colour c);
    void polygon(const std::vector<Point>& corners, Colour c);

    void draw(const Image& top, int x, int y, double opacity = 1, bool mirrored = false);
    // Cut into nine parts: corners keep their size, edges and middle are repeated.
    void drawPanel(const Image& panel, int border, int x, int y, int w, int h);

    Image part(int x, int y, int w, int h) const;  // its first pixel is at 0, 0 again
    Image enlarged(int times) const;
    Image mirrored() const;

    // Calls change(x, y, colour) for each pixel that isn't empty, and keeps what comes back.
    template <class Change>
    void change(Change change) {
        for (int y = top; y < bottom(); ++y)
            for (int x = left; x < right(); ++x)
                if (Colour& c = pixels[index(x, y)]; c.a) c = change(x, y, c);
    }

private:
    std::size_t index(int x, int y) const {
        return std::size_t(y - top) * std::size_t(width) + std::size_t(x - left);
    }
    std::vector<Colour> pixels;
};

// Frames side by side, as the tables of pictures want them.
Image strip(const std::vector<Image>& frames);

void savePng(const Image& picture, const std::filesystem::path& file);
Image readPng(const std::filesystem::path& file);
